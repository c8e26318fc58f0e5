import { readWords } from '../words/read-words.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { neededFor } from './refers-back.ts'
import { sentencesOf } from './rewrite-text.ts'
import { chancesOfBeingMissed } from './sentence-worth.ts'
import { isStory, needsAll } from './untold-texts.ts'

/** Who types «میخوام» means «می‌خوام», and reads it again as it was typed. */
const asMeant = (sentence: string) => correctPersian(sentence, ['spacing']).output

const chancesOf = (sentences: readonly string[]) => chancesOfBeingMissed(sentences.map(asMeant))
const leastMissed = (chances: readonly number[]) => [...chances.keys()].sort((a, b) => chances[a]! - chances[b]!)

/** The sentences that say most of what a text says, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const key = leastMissed(chancesOf(sentences)).toReversed().slice(0, count)
  return sentences.filter((_, at) => key.includes(at))
}

/** «مالکین گرامی برج آفتاب» */
const isAddress = (line: string) =>
  line.length < 50 &&
  /(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|ارجمند|گل|مهربان|خوب)(?!\p{L})/u.test(line) &&
  !/[.!؟\d]$/.test(line) &&
  !readWords(line).hasVerb()

/** What a text says, without greetings and thanks; all else stays as it was written. */
const saidIn = (text: string) =>
  sentencesOf(text).flatMap((sentence) =>
    isGreeting(sentence) || isAddress(sentence) || !withoutCourtesy(sentence) ? [] : withoutGreeting(sentence),
  )

/** A sentence without what only leads up to it: «همکاران گرامی، …», «به گزارش ایسنا، …». */
const briefly = (sentence: string) =>
  (withoutCourtesy(sentence) || sentence)
    .replace(/^(?:\S+ ){1,3}(?:گرامی|محترم|عزیز|ارجمند)[،,:] */u, '')
    .replace(/^(?:بدین ?‌?وسیله )?به (?:اطلاع|آگاهی) .{3,60}? می[ ‌]?رسان(?:د|م|یم)(?: که)?[،:]? /u, '')
    .replace(/^(?:به گزارش|به نقل از) [^،,.]{2,50}[،,] */u, '')
    .replace(/ \([^()\d۰-۹]+\)/g, '')

/** Is read in a moment. */
const shortest = 120
/** Hardly anybody misses what has so small a chance of it, and most readers what has a great one. */
const idle = 0.22
const needed = 0.65
/** So much of a text is a summary of it; a gist may be longer where that much is worth telling, but not nearly the text. */
const share = 0.68
const gistShare = 0.76
const most = 0.82
/** Says that a gist is no summary of the whole: whoever acts on it has to read on. */
export const onlyGist = 'فقط اصل مطلب:'

/** «پس قبول هستید.», «تو می‌تونی؟»: what a text comes to, and what it asks. */
const outcome = /^(?:پس(?! از)|بنابراین|در نتیجه|خلاصه|نتیجه)(?!\p{L})|[؟?]$/u

interface Brief {
  sentences: string[]
  /** Only what hardly anybody misses is left out. */
  isWhole: boolean
}

/** What matters most in a text, in its own sentences; nothing where nearly each of them is needed. */
export function inBrief(text: string, stays = (_: string) => false): Brief | undefined {
  const sentences = saidIn(text)
  if (sentences.length < 4 || text.length < shortest || isStory(sentences) || needsAll(sentences)) return undefined
  const meant = sentences.map(asMeant)
  const brief = sentences.map(briefly)
  const shareOf = (some: ReadonlySet<number>) =>
    brief.filter((_, at) => some.has(at)).join(' ').length / text.trim().length
  const chances = chancesOfBeingMissed(meant).map((chance, at) =>
    stays(sentences[at]!) || (chance > idle / 2 && outcome.test(meant[at]!)) ? 1 : chance,
  )
  const told = leastMissed(chances)
    .toReversed()
    .filter((at) => chances[at]! > idle)
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...told]) {
    const more = withNeeded(meant, at, kept)
    if (chances[at]! > needed || shareOf(more) <= (chances[at]! > 0.5 ? gistShare : share)) kept = more
  }
  if (shareOf(kept) > most) return undefined
  const isWhole = shareOf(kept) <= share && told.every((at) => kept.has(at))
  return { sentences: brief.filter((_, at) => kept.has(at)), isWhole }
}

/** Some sentences, one more, and what that can't be understood without. */
function withNeeded(sentences: readonly string[], one: number, some: ReadonlySet<number>): ReadonlySet<number> {
  if (some.has(one)) return some
  const more: ReadonlySet<number> = new Set([...some, one])
  return neededFor(sentences, one).reduce((all, other) => withNeeded(sentences, other, all), more)
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...leastMissed(chancesOf(sentences)).toReversed()]) {
    const more = withNeeded(sentences, at, kept)
    if (more.size <= most) kept = more
  }
  return kept.size > 1 && kept.size < sentences.length ? sentences.filter((_, at) => kept.has(at)) : undefined
}
