import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import { veryWords } from '../words/english-sentences.ts'
import type { Quality } from './parts.ts'

const joints: Record<string, string> = { and: 'و', but: 'ولی', or: 'یا', ',': 'و' }

/** "ready", "very cold", "soft and warm", "big enough" */
export function qualitiesAt(tokens: readonly Token[], at: number): { quality: Quality[]; next: number }[] {
  const token = tokens[at]
  if (!token || isSign(token)) return []
  // "right in front of the house"
  if (
    token.plain === 'right' &&
    /^(in|next|behind|near|opposite|at|on|here|there|now)$/.test(tokens[at + 1]?.plain ?? '')
  )
    return []
  // "a little too small"
  const isLittle = token.plain === 'a' && tokens[at + 1]?.plain === 'little'
  // "much faster"
  const isMuch =
    /^(much|far)$/.test(token.plain) && /تر$/.test(englishAdjectiveOf(tokens[at + 1]?.plain ?? '')?.fa ?? '')
  // "I have never been so tired"
  const isSoFar = token.plain === 'so' && tokens.slice(0, at).some(({ plain }) => /^(never|not)$/.test(plain))
  const very = isLittle ? 'کمی' : isMuch ? 'خیلی' : isSoFar ? 'این‌قدر' : veryWords[token.plain]
  const start = isLittle ? at + (tokens[at + 2]?.plain === 'too' ? 3 : 2) : very ? at + 1 : at
  for (const count of [4, 3, 2, 1]) {
    const row = tokens.slice(start, start + count)
    const found = row.length === count ? englishAdjectiveOf(row.map(({ plain }) => plain).join(' ')) : undefined
    if (!found) continue
    const next = start + count
    // "a cold drink" is no cold.
    const one: Quality = { fa: found.fa, en: found.en, very }
    const joint = joints[tokens[next]?.plain ?? '']
    const rest = joint ? qualitiesAt(tokens, next + 1) : []
    const alone = { quality: [one], next }
    return [
      ...rest
        .filter((more) => !englishNounOf(tokens[more.next]?.plain ?? ''))
        .map((more) => ({ quality: [one, { ...more.quality[0]!, joint }, ...more.quality.slice(1)], next: more.next })),
      alone,
    ]
  }
  return []
}
