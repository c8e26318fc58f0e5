import type { JsonMap } from '#core/api/json.ts'

// How a studio reads its own section of a tool's definition, beside `readToolOptions`.

/** The names of what is switched on: only a real true counts. */
export const readFlags = (json: JsonMap): ReadonlySet<string> =>
  new Set(Object.keys(json).filter((name) => json[name] === true))

/** Whole numbers by name; what is no number sets no limit. */
export const readLimits = (json: JsonMap): ReadonlyMap<string, number> =>
  new Map(
    Object.entries(json).flatMap(([name, value]) => (typeof value === 'number' ? [[name, Math.trunc(value)]] : [])),
  )
