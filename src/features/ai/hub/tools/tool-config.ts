import { isJsonMap, isNumber, type JsonMap } from '#core/api/json.ts'
import type { ToolOption } from './tool-option.ts'

// How a studio reads its own section of a tool's definition, beside `readToolOptions`.

/** The names of what is switched on: only a real true counts. */
export const readFlags = (json: JsonMap): ReadonlySet<string> =>
  new Set(Object.keys(json).filter((name) => json[name] === true))

/** Whole numbers by name; what is no number sets no limit. */
export const readLimits = (json: JsonMap): ReadonlyMap<string, number> =>
  new Map(Object.entries(json).flatMap(([name, value]) => (isNumber(value) ? [[name, Math.trunc(value)]] : [])))

/** Texts by name, such as labels; blank ones are left out. */
export const readTexts = (json: unknown): ReadonlyMap<string, string> =>
  new Map(
    Object.entries(isJsonMap(json) ? json : {}).flatMap(([name, text]) =>
      typeof text === 'string' && text.trim() !== '' ? [[name, text]] : [],
    ),
  )

/** Whether this user may have the tool do that. */
export const hasAction = ({ actions }: { readonly actions: readonly ToolOption[] }, key: string): boolean =>
  actions.some((action) => action.key === key)
