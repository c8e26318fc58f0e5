import { neededWords } from './needed-words.ts'
import type { Found } from './word-problem.ts'

/** All letters of the world would make each pattern slow to begin with. */
const usualLetters = (pattern: string) =>
  pattern.replaceAll(String.raw`[\p{L}`, '[a-zآ-ی').replaceAll(String.raw`\p{L}`, '[a-zآ-ی]')

/** Where a pattern's first group ends, with what says how often it may stand there. */
function groupEnd(pattern: string): number {
  let [depth, isInClass] = [0, false]
  for (let at = 0; at < pattern.length; at += 1) {
    const sign = pattern[at]
    if (sign === '\\') at += 1
    else if (isInClass) isInClass = sign !== ']'
    else if (sign === '[') isInClass = true
    else if (sign === '(') depth += 1
    else if (sign === ')' && --depth === 0) return at + 1
  }
  return pattern.length
}

/** "(?:…)?(?:…){0,5}?(…)" begins with two groups that may be missing. */
function splitOptional(pattern: string): [optional: string, rest: string] {
  let [optional, rest] = ['', pattern]
  while (rest.startsWith('(?:')) {
    const end = groupEnd(rest)
    const [often] = /^(?:\{0,\d\}\??|\?)/.exec(rest.slice(end)) ?? []
    if (!often) break
    optional += rest.slice(0, end + often.length)
    rest = rest.slice(end + often.length)
  }
  return [optional, rest]
}

/**
 * Finds a request within a text. What may stand before its first certain word is looked for backwards from there: looked
 * for at each word, it would keep the back end busy with a long text.
 */
export class Request {
  readonly #needed: readonly string[]
  #patterns: { certain: RegExp; optional: RegExp; before: RegExp } | undefined

  constructor(
    private readonly wording: string,
    private readonly edges: { before: string; after: string },
  ) {
    this.#needed = neededWords(wording)
  }

  find(text: string): { start: number; end: number; found: Found } | undefined {
    if (!this.#needed.some((word) => text.includes(word))) return undefined
    const { certain, optional, before } = (this.#patterns ??= this.#compile())
    const match = certain.exec(text)
    if (!match) return undefined
    const start = optional.exec(text.slice(0, match.index))!.index
    const end = match.index + match[0].length
    const [space] = /^[،,.؛:? ]*/.exec(text.slice(start, end))!
    if (before.test(text.slice(0, start) + space)) return undefined
    return { start, end, found: match.groups ?? {} }
  }

  #compile() {
    const [optional, certain] = splitOptional(usualLetters(this.wording))
    const { before, after } = this.edges
    return {
      certain: new RegExp(`(?:${certain})(?!${usualLetters(after)})`),
      optional: new RegExp(`${optional}$`),
      before: new RegExp(`(?:${usualLetters(before)})$`),
    }
  }
}
