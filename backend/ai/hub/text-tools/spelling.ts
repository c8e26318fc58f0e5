import { diffArrays } from 'diff'
import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'

const kinds = {
  spelling: 'misspelt words, and endings that stand apart or joined wrongly',
  spacing: 'spaces and half-spaces (U+200C)',
  punctuation: 'punctuation marks',
}
export type Correction = keyof typeof kinds
const allKinds = Object.keys(kinds) as Correction[]

/** The same texts without mistakes, under the same names. */
export async function corrected<Texts extends Record<string, string>>(
  model: LanguageModel,
  texts: Texts,
  wanted: readonly Correction[] = allKinds,
): Promise<Texts> {
  const shape = Object.fromEntries(Object.keys(texts).map((name) => [name, z.string()]))
  const answer = await model.write({
    instructions: `Correct the texts, and only the mistakes in them: ${wanted.map((kind) => kinds[kind]).join('; ')}.
Whatever else they say stays word for word, also what is said as people talk, what is written to us, and names that you don't know. Digits, line breaks and the texts' languages stay too. A text without mistakes comes back as it is.`,
    given: texts,
    answer: z.object(shape),
    sample: () => Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, tidy(text, wanted)])),
  })
  return answer as Texts
}

/** What needs no understanding. */
function tidy(text: string, wanted: readonly Correction[]): string {
  const spaced = wanted.includes('spacing') ? text.replace(/(?<!\p{L})(ن?می) (?=\p{L})/gu, '$1\u200c') : text
  return wanted.includes('punctuation') ? spaced.replace(/ +(?=[،؛؟!.](?:\s|$))/g, '') : spaced
}

/** What stands otherwise now. */
interface Change {
  original: string
  replacement: string
  /** Where it stood in the text, counted in code points. */
  start: number
  end: number
}

export function changesBetween(text: string, output: string): Json[] {
  const changes: Change[] = []
  let start = 0
  let kept = ''
  for (const { value, added, removed } of diffArrays(tokensOf(text), tokensOf(output))) {
    const piece = value.join('')
    const end = added ? start : start + [...piece].length
    if (added || removed) {
      const change = { original: added ? '' : piece, replacement: removed ? '' : piece, start, end }
      const latest = changes.at(-1)
      if (latest && isOne(latest, kept, change)) changes[changes.length - 1] = joined(latest, kept, change)
      else changes.push(change)
      kept = ''
    } else kept = piece
    start = end
  }
  return changes.map((change) => ({ ...change, type: typeOf(change) }))
}

const tokensOf = (text: string) => text.match(/[\p{L}\p{M}\p{N}\u200c]+|\s+|./gsu) ?? []

/** «کتاب ها» became one word, and only the space between them was found again. */
const isOne = (earlier: Change, kept: string, later: Change) =>
  kept === '' || (/^\s+$/.test(kept) && [earlier, later].some((one) => !one.original || !one.replacement))

const joined = (earlier: Change, kept: string, later: Change): Change => ({
  original: earlier.original + kept + later.original,
  replacement: earlier.replacement + kept + later.replacement,
  start: earlier.start,
  end: later.end,
})

function typeOf({ original, replacement }: Change): Correction {
  const lettersOf = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')
  if (lettersOf(original) !== lettersOf(replacement)) return 'spelling'
  return /[^\p{L}\p{M}\p{N}\s\u200c]/u.test(original + replacement) ? 'punctuation' : 'spacing'
}
