import { isGreeting, withoutCourtesy } from './courtesy.ts'
import { isAddition, isNeeded, isStep, leans, limiting, longestNotice, outcome, toReaders } from './needed-sentences.ts'
import { sentencesOf } from './rewrite-text.ts'

const wordsOf = (text: string) => text.match(/[\p{L}‌]{4,}/gu) ?? []

/** The sentences that say most of what the text keeps coming back to, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const weights = weightsOf(sentences)
  const heaviest = [...weights].sort((a, b) => b - a).slice(0, count)
  return sentences.filter((_, index) => heaviest.includes(weights[index]!)).slice(0, count)
}

/** Why something happened, or what matters most. */
const weighty =
  /(?<!\p{L})(?:کتاب|کشف|اختراع|بنیان‌گذار|پایه‌گذار) |(?:دلیل|علت|مشکل|هدف|نکته)[ٔی]? (?:اصلی|مهم)|مهم‌ترین|در نتیجه|خسارت|خطر/u

function weightsOf(sentences: readonly string[]): number[] {
  const frequencies = new Map<string, number>()
  for (const word of sentences.flatMap(wordsOf)) frequencies.set(word, (frequencies.get(word) ?? 0) + 1)
  return sentences.map((sentence, index) => {
    const words = wordsOf(sentence)
    const weight = words.reduce((sum, word) => sum + frequencies.get(word)!, 0) / Math.sqrt(words.length || 1)
    if (outcome.test(sentence) || weighty.test(sentence)) return weight * 1.4
    // A text says at its beginning what it is about.
    return index === 0 ? weight * 1.5 : weight
  })
}

const past =
  'شد|کرد|رفت|بود|گفت|داشت|گرفت|زد|آمد|اومد|داد|دید|رسید|خرید|ماند|موند|خواست|خورد|پخت|فهمید|کشید|ترسید|گشت|خندید'
const endsInPast = new RegExp(`(?:${past})(?:م|یم|ند|ن)?[.!]?$`, 'u')
const ofMine = new RegExp(
  `(?:${past})ی?م(?!\\p{L})|(?<!\\p{L})(?:خواهر|برادر|مادر|پدر|بابا|مامان|دوست|پسر|دختر|همسر|عمو|خاله|دایی|عمه|خواهرزاده|برادرزاده|پدربزرگ|مادربزرگ)(?:‌?ا|ی)?م(?!\\p{L})`,
  'u',
)
/** What somebody has lived through follows from what was before, sentence by sentence. */
const isShortStory = (sentences: readonly string[]) =>
  sentences.length < 9 &&
  sentences.filter((sentence) => endsInPast.test(sentence)).length > sentences.length / 2 &&
  sentences.some((sentence) => ofMine.test(sentence))

/** A text of which more has to stay is short already. */
const mostKept = 0.85

/** Some sentences of a text that can stand for all of it; nothing where none can be spared. */
export function summaryOf(text: string, longest: number): string[] | undefined {
  const sentences = sentencesOf(text)
    .map((sentence) => (limiting.test(sentence) ? sentence : withoutCourtesy(sentence)))
    .filter((sentence) => sentence && !isGreeting(sentence))
  const isGuide = sentences.filter(isStep).length > sentences.length / 2
  if (sentences.length < 4 || isGuide || isShortStory(sentences)) return undefined
  const chosen = withNeighbours(
    chosenOf(sentences, Math.min(longest + Math.floor(sentences.length / 4), Math.ceil(sentences.length / 2))),
    sentences,
  )
  const kept = sentences.filter((_, index) => chosen.has(index))
  return kept.join(' ').length <= sentences.join(' ').length * mostKept ? kept : undefined
}

/** Whether a text comes to its subject with its second sentence only: «قهوه نوشیدنی محبوبی است.» says little. */
function beginsWithTwo([first = '', second = '', ...others]: readonly string[]): boolean {
  const later = others.flatMap(wordsOf)
  const isIntroduction = first.split(' ').length < 9 && /(?:است|هستند)[.!]?$/.test(first)
  // «زنبورها فقط عسل نمی‌سازند»: and what else?
  return (
    isIntroduction ||
    /(?:فقط|تنها) .*ن(?:می|یست)/.test(first) ||
    wordsOf(second).some((word) => !/^سال/.test(word) && !first.includes(word) && later.includes(word))
  )
}

/**
 * The beginning, which says what all others are about, the end, to which they lead, whatever is needed, and the heaviest
 * as far as there is room.
 */
function chosenOf(sentences: readonly string[], count: number): Set<number> {
  const isShort = sentences.length <= longestNotice
  const isNotice = isShort && sentences.some((sentence) => toReaders.test(sentence))
  const chosen = new Set([0])
  if (beginsWithTwo(sentences)) chosen.add(1)
  if (!isAddition(sentences.at(-1)!)) chosen.add(sentences.length - 1)
  // A story closes with what came of it, and a word on that.
  if (sentences.length > 6 && sentences.slice(-2).some((sentence) => today.test(sentence)))
    chosen.add(sentences.length - 2)
  for (const [index, sentence] of sentences.entries()) if (isNeeded(sentence, isShort, isNotice)) chosen.add(index)
  const weights = weightsOf(sentences)
  for (const index of [...weights.keys()].sort((a, b) => weights[b]! - weights[a]!)) {
    if (chosen.size < count && !leans(sentences[index]!)) chosen.add(index)
  }
  return chosen
}

const today = /(?<!\p{L})(?:حالا|الان|اکنون|هنوز)(?!\p{L})/u

/** Also what limits a chosen sentence, and what one leans on. */
function withNeighbours(chosen: ReadonlySet<number>, sentences: readonly string[]): Set<number> {
  const all = new Set(chosen)
  for (const [index, sentence] of sentences.entries()) if (all.has(index - 1) && limiting.test(sentence)) all.add(index)
  for (let index = sentences.length - 1; index > 0; index--) {
    if (all.has(index) && leans(sentences[index]!)) all.add(index - 1)
  }
  return all
}
