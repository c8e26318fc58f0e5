export type Chance = () => number

/** Numbers from 0 to 1 that look like chance and are the same for the same name. */
export function chance(name: string): Chance {
  let state = 2166136261
  for (const char of name) state = Math.imul(state ^ char.codePointAt(0)!, 16777619)
  return () => {
    state = Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32
  }
}

export const range = (count: number) => Array.from({ length: count }, (_, i) => i)
