import { veryWords } from '../words/english-sentences.ts'
import { people } from './english-things.ts'
import { englishAdjectiveOf, englishNounOf } from './english-words.ts'
import type { Quality } from './meaning.ts'
import type { Token } from './tokens.ts'

/** "ready", "out of stock" */
export function qualityAt(tokens: readonly Token[], at: number): { quality: Quality; next: number } | undefined {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count).map(({ plain }) => plain)
    // "I will be late" is about one's coming.
    const quality = row.length === count && row[0] !== 'late' ? englishAdjectiveOf(row.join(' ')) : undefined
    // "The best time is spring"
    if (/^(spring|summer|autumn|fall|winter)$/.test(row[0]!) && at + 1 === tokens.length) return undefined
    // "I am student": somebody, not how he is.
    if (quality && (!people.test(row.join(' ')) || row[0] === 'patient')) return { quality, next: at + count }
  }
  return undefined
}

const color = /^(white|black|red|blue|green|yellow|orange|pink|gr[ae]y|brown|purple|gold|silver|beige|cream)$/

export function colorsAt(tokens: readonly Token[], at: number): { fa: string; next: number } | undefined {
  const names: string[] = []
  let next = at
  while (color.test(tokens[next]?.plain ?? '')) {
    names.push(englishAdjectiveOf(tokens[next]!.plain)?.fa ?? '')
    next += 1
    if (/^(,|and|or)$/.test(tokens[next]?.plain ?? '') && color.test(tokens[next + 1]?.plain ?? '')) next += 1
    else if (tokens[next]?.plain === ',' && color.test(tokens[next + 2]?.plain ?? '')) next += 2
  }
  if (names.length === 0 || englishNounOf(tokens[next]?.plain ?? '') || names.includes('')) return undefined
  const [only, ...more] = names
  const last = more.pop()
  return { fa: last ? `در رنگ‌های ${[only, ...more].join('، ')} و ${last}` : `به رنگ ${only}`, next }
}

/** "very cold", "a little tight" */
export function veryAt(tokens: readonly Token[], at: number): { very?: string; from: number } {
  const two = `${tokens[at]?.plain} ${tokens[at + 1]?.plain}`
  // "a bit too small"
  const isToo = tokens[at + 2]?.plain === 'too'
  if (/^a (little|bit)$/.test(two)) return { very: 'کمی', from: at + (isToo ? 3 : 2) }
  const very = veryWords[tokens[at]?.plain ?? '']
  return { very, from: very ? at + 1 : at }
}

/** "to clean skin", "to clean, dry skin" */
export const isDescribed = (tokens: readonly Token[], at: number): boolean =>
  englishAdjectiveOf(tokens[at]?.plain ?? '') !== undefined &&
  (englishNounOf(tokens[at + 1]?.plain ?? '') !== undefined ||
    (tokens[at + 1]?.plain === ',' && isDescribed(tokens, at + 2)))

/** "(light), strong and cheap" */
export function moreQualities(tokens: readonly Token[], at: number): { quality: Quality; next: number } | undefined {
  const joint = { and: 'و', but: 'ولی', ',': '،' }[tokens[at]?.plain ?? '']
  // "strong, and cheap"
  const isLast = joint === '،' && /^(and|but)$/.test(tokens[at + 1]?.plain ?? '')
  if (isLast) return moreQualities(tokens, at + 1)
  const { very: much, from } = veryAt(tokens, at + 1)
  const found = joint ? qualityAt(tokens, from) : undefined
  if (!found) return undefined
  const by = (word: string | undefined) => (much ? `${word} ${much}` : word)
  const more = moreQualities(tokens, found.next)
  // "It is soft, warm and has a hood"
  const isEnd = found.next === tokens.length
  if (joint === '،' && !more && !isEnd) return undefined
  const very = more || !isEnd ? joint : joint!.replace('،', 'و')
  return { quality: { ...found.quality, very: by(very), also: more?.quality }, next: more?.next ?? found.next }
}
