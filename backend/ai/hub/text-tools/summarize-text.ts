import { readWords } from '../words/read-words.ts'
import { isDenial } from '../words/verbs.ts'
import { isGreeting, withoutCourtesy } from './courtesy.ts'
import { sentencesOf } from './rewrite-text.ts'
import { day } from './times-and-amounts.ts'

const wordsOf = (text: string) => text.match(/[\p{L}‌]{4,}/gu) ?? []

/** The sentences that say most of what the text keeps coming back to, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const weights = weightsOf(sentences)
  const heaviest = [...weights].sort((a, b) => b - a).slice(0, count)
  return sentences.filter((_, index) => heaviest.includes(weights[index]!)).slice(0, count)
}

/** What became of a thing, and why. */
const weighty =
  /(?:کم|زیاد|بیشتر|کمتر|گران|ارزان|خراب|بسته|تعطیل) (?:شد|می‌ش)|افزایش|کاهش|(?:دلیل|علت|مشکل|هدف|نکته)[ٔی]? (?:اصلی|مهم)|مهم‌ترین|در نتیجه|خسارت|خطر/u

function weightsOf(sentences: readonly string[]): number[] {
  const frequencies = new Map<string, number>()
  for (const word of sentences.flatMap(wordsOf)) frequencies.set(word, (frequencies.get(word) ?? 0) + 1)
  return sentences.map((sentence, index) => {
    const words = wordsOf(sentence)
    const weight = words.reduce((sum, word) => sum + frequencies.get(word)!, 0) / Math.sqrt(words.length || 1)
    if (weighty.test(sentence)) return weight * 1.4
    // A text says at its beginning what it is about.
    return index === 0 ? weight * 1.5 : weight
  })
}

/** Whom to call, where to look and until when: whoever reads only the summary needs it too. */
const needed = /[\d۰-۹][\d۰-۹ -]{6,}|[a-z\d]\.[a-z]{2,}|مهلت|(?<!\p{L})ن?باید(?!\p{L})|ممنوع|هرگز|لطفا|خواهشمند/iu
const months = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'
const fact = new RegExp(
  `[\\d۰-۹]|(?<!نیم |چند )ساعت|درصد|تومان|رایگان|فقط|(?:از|تا|اول|آخر|در) (?:${months})(?!\\p{L})|${day}`,
  'u',
)
/** An article is read for what it is about, a notice for each price, day and «نداریم». */
const longestNotice = 12

/** Of «سه مشکل» none may be missing. */
const counted = /^(?:اول|دوم|سوم|چهارم|پنجم|نخست|یکی)(?:ین)?(?!\p{L})/u

/** «به خانم نجفی بگویند» */
const isAsked = (sentence: string) =>
  /(?<!\p{L})ب\p{L}+ند[.!]?$/u.test(sentence) && !/بتوان|خواسته|(?<!\p{L})تا /u.test(sentence)

const isNeeded = (sentence: string, isNotice: boolean) =>
  needed.test(sentence) ||
  counted.test(sentence) ||
  (isNotice && (fact.test(sentence) || isAsked(sentence) || readWords(sentence).list.some(({ text }) => forbids(text))))

/** «نخورید», «نمی‌پذیریم», and not «نبودم», of which stories tell. */
const forbids = (word: string) =>
  isDenial(word) && /^ن(?:می|دار|یست|کن|خر|ده|رو|زن|گو|خور|گیر|ذار|شو)|(?:ید|ین|یم)$/.test(word)

/** Says little without the sentence before it. */
const leaning =
  /^(?:اما|ولی|البته|بنابراین|پس|در نتیجه|به همین|برای همین|از این|این|آن|او|آنها|آن‌ها|اینها|این‌ها|همچنین|در غیر این|وگرنه|زیرا|چون|یعنی)(?![\p{L}‌])/u

/** Takes back a part of the sentence before it, which must not stand alone then. */
const limiting = /^(?:اما|ولی|البته|مگر|به جز|به‌جز)(?![\p{L}‌])/u

/** In a recipe or a guide every sentence is a step. */
const isStep = (sentence: string) => /(?:کنید|دهید|(?<!\p{L})ب\p{L}{2,}ید|کنین|بدید)[.!]?$/u.test(sentence)

/** Some sentences of a text that can stand for all of it; nothing where none can be spared. */
export function summaryOf(text: string, longest: number): string[] | undefined {
  const sentences = sentencesOf(text)
    .map(withoutCourtesy)
    .filter((sentence) => sentence && !isGreeting(sentence))
  if (sentences.length < 4 || sentences.filter(isStep).length > sentences.length / 2) return undefined
  const chosen = withNeighbours(chosenOf(sentences, Math.min(longest, Math.ceil(sentences.length / 2))), sentences)
  return chosen.size < sentences.length ? sentences.filter((_, index) => chosen.has(index)) : undefined
}

/** The first sentence, which says what all others are about, whatever is needed, and the heaviest as far as there is room. */
function chosenOf(sentences: readonly string[], count: number): Set<number> {
  const isNotice = sentences.length <= longestNotice
  const chosen = new Set([0])
  for (const [index, sentence] of sentences.entries()) if (isNeeded(sentence, isNotice)) chosen.add(index)
  const weights = weightsOf(sentences)
  for (const index of [...weights.keys()].sort((a, b) => weights[b]! - weights[a]!)) {
    if (chosen.size < count && !leaning.test(sentences[index]!)) chosen.add(index)
  }
  return chosen
}

/** Also what limits a chosen sentence, and what one leans on. */
function withNeighbours(chosen: ReadonlySet<number>, sentences: readonly string[]): Set<number> {
  const all = new Set(chosen)
  for (const [index, sentence] of sentences.entries()) if (all.has(index - 1) && limiting.test(sentence)) all.add(index)
  for (let index = sentences.length - 1; index > 0; index--) {
    if (all.has(index) && leaning.test(sentences[index]!)) all.add(index - 1)
  }
  return all
}
