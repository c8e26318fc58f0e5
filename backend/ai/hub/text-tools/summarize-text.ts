import { isAdjective } from '../words/dictionary.ts'
import { everydayRank, withoutEnding } from '../words/everyday-words.ts'
import { readWords } from '../words/read-words.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import { isGreeting, withoutCourtesy } from './courtesy.ts'
import {
  fee,
  hasMoney,
  isAddition,
  isNeeded,
  isStep,
  isTelling,
  leans,
  limiting,
  longestNotice,
  outcome,
  toReaders,
} from './needed-sentences.ts'
import { correctPersian } from './persian-corrections.ts'
import { refersBack } from './refers-back.ts'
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
  /(?<!\p{L})(?:کتاب|کشف|اختراع|بنیان‌گذار|پایه‌گذار) |(?:دلیل|دلایل|علت|مشکل|هدف|نکته)[ٔی]? (?:اصلی|مهم)|مهم‌ترین|در نتیجه|خسارت|خطر/u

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
/** Somebody's own matter: its facts explain one another, and its end is what it is told for. */
const isPersonal = (sentences: readonly string[]) =>
  // Who asks wants an answer to all of it.
  /[؟?]$/.test(sentences.at(-1)!) || sentences.filter((sentence) => ofMine.test(sentence)).length > 1

/** «با اتوکد کار کرده‌ام», «سه روز می‌توانم بیایم» */
const offer = /می‌ت[او]?[او]نم|ه‌ام[.!]?$/u

/** What somebody has lived through follows from what was before, sentence by sentence. */
const isShortStory = (sentences: readonly string[]) =>
  sentences.length < 9 &&
  sentences.filter((sentence) => endsInPast.test(sentence)).length >= sentences.length / 2 &&
  sentences.some((sentence) => ofMine.test(sentence) || /(?<!\p{L})(?:منو?|یادم)(?!\p{L})/u.test(sentence))

/** A text of which more has to stay is short already. */
const mostKept = 0.9

/** Some sentences of a text that can stand for all of it; nothing where none can be spared. */
export function summaryOf(text: string, longest: number): string[] | undefined {
  // Who types «میخوام» means «می‌خوام».
  const sentences = sentencesOf(correctPersian(text, ['spacing']).output)
    .map((sentence) => (limiting.test(sentence) ? sentence : withoutCourtesy(sentence)))
    .filter((sentence) => sentence && !isGreeting(sentence))
  const isGuide = sentences.filter(isStep).length > sentences.length / 2
  if (sentences.length < 4 || isGuide || isShortStory(sentences)) return undefined
  const most = Math.min(longest + Math.floor(sentences.length / 4), Math.ceil(sentences.length * 0.65))
  const kept = withoutLeast(sentences, most)
  const isShort = (some: readonly string[]) => lengthOf(some) <= lengthOf(sentences) * mostKept
  return [kept, kept.map(withoutAsides)].find(isShort)
}

const lengthOf = (sentences: readonly string[]) => sentences.join(' ').length

/** Why, for example, and what stands in brackets: a summary goes without, where the sentence says something before. */
const asides = /[،,]? (?:چون|زیرا|چرا که|مثلاً?) [^.!؟]*(?=[.!]?$)|\s*\([^()\d۰-۹]*\)/gu
const withoutAsides = (sentence: string) =>
  sentence.replace(asides, (aside, at: number) => (readWords(sentence.slice(0, at)).hasVerb() ? '' : aside))

/** «هر دو رو درست کنید» */
const together = /(?<!\p{L})هر (?:دو|سه|چهار|دوتا\S*|سه‌تا\S*) ?(?:ر[وا]|شون|تاش\S*|مشکل|مورد)(?!\p{L})/u

/** What nobody may miss, and what goes only where the rest is still too long. */
const must = 2
const should = 1

/**
 * Leaves out one sentence after the other, the least important first, until few enough are left. One that others lean on
 * goes with them, and what limits a sentence stays as long as that does.
 */
function withoutLeast(sentences: readonly string[], most: number): string[] {
  const values = valuesOf(sentences)
  const things = sentences.map(thingsIn)
  const kept = new Set(sentences.keys())
  const isOwn = isPersonal(sentences)
  const needs = (later: number, at: number) =>
    (later === at + 1 && (leans(sentences[later]!, sentences[0]) || refersBack(sentences[later]!))) ||
    // «بخاری خرابه.» «دوربین هم.» «هر دو رو درست کنید»
    (later > at && together.test(sentences[later]!)) ||
    // «خواب گنجی را می‌بیند.» «گنج …»
    things[later]!.some((thing) => things.findIndex((some) => some.includes(thing)) === at)
  /** A sentence with those that can't be understood without it. */
  const groupOf = (at: number): number[] => {
    const group = [at]
    for (const one of group)
      for (const later of kept) if (later > one && !group.includes(later) && needs(later, one)) group.push(later)
    return group
  }
  /** Two can go together where enough is left; more would be a whole part of what is told. */
  const isSpare = (group: readonly number[]) =>
    !isOwn && group.length === 2 && !group.includes(sentences.length - 1) && kept.size > most + 1
  const length = () => lengthOf(sentences.filter((_, at) => kept.has(at))) / lengthOf(sentences)
  const leaveOut = (limit: number, isEnough: () => boolean) => {
    while (!isEnough()) {
      const [least] = [...kept]
        .filter((at) => !(kept.has(at - 1) && limiting.test(sentences[at]!)))
        .map((at) => ({ group: groupOf(at), value: Math.max(...groupOf(at).map((one) => values[one]!)) }))
        .filter(({ group, value }) => value < limit && (group.length === 1 || (limit === should && isSpare(group))))
        .sort((a, b) => a.value - b.value)
      if (!least) return
      for (const at of least.group) kept.delete(at)
    }
  }
  leaveOut(should, () => (kept.size <= most || sentences.length < 9) && length() < 0.86)
  if (!isOwn) leaveOut(must, () => length() <= mostKept)
  return sentences.filter((_, at) => kept.has(at))
}

/** The things of which not every text speaks, without their endings, and pairs of words: «فشار خون», «فصل دوم». */
function thingsIn(sentence: string): string[] {
  const words = readWords(sentence)
    .list.filter(({ text }) => !isVerb(text) && text.length > 2 && text !== 'این')
    .map(({ text }) => text)
  const pairs = words.slice(1).map((word, at) => `${words[at]} ${word}`)
  const things = words
    .filter((word) => !isAdjective(word))
    .map((word) => withoutEnding(word)[0])
    .filter((thing) => thing.length > 2 && (everydayRank(thing) ?? 5000) > 400)
  return [...things, ...pairs]
}

/** How much a summary would miss each sentence. */
function valuesOf(sentences: readonly string[]): number[] {
  const weights = weightsOf(sentences)
  const heaviest = Math.max(...weights)
  const isOwn = isPersonal(sentences)
  const asked = sentences.filter((sentence) => toReaders.test(sentence)).length
  const isNotice =
    sentences.length <= longestNotice && (asked > sentences.length / 4 || sentences.some((one) => fee.test(one)))
  return sentences.map((sentence, at) => {
    if (
      at === 0 ||
      (at === 1 && beginsWithTwo(sentences)) ||
      isNeeded(sentence, isNotice) ||
      /[؟?]$/.test(sentence) ||
      (isOwn && offer.test(sentence))
    )
      return must
    const weight = (weights[at]! / heaviest) * 0.9
    if (hasMoney(sentence)) return must - 0.05
    // The end, to which the others lead, goes as the last.
    if (at === sentences.length - 1 && (isOwn || !isAddition(sentence))) return isOwn ? must : must - 0.1
    return weight + (isTurning(sentence) || isTelling(sentence) ? should : 0)
  })
}

/** «سرفه ندارد، ولی گوشش را می‌گیرد»: what isn't as it should be is often what a text is about. */
const isTurning = (sentence: string) =>
  / (?:ولی|اما) /.test(sentence) || readWords(sentence).list.some(({ text }) => isVerb(text) && isDenial(text))

/** Whether a text comes to its subject with its second sentence only: «قهوه نوشیدنی محبوبی است.» says little. */
function beginsWithTwo([first = '', second = '', ...others]: readonly string[]): boolean {
  const later = others.flatMap(wordsOf)
  const isIntroduction = first.split(' ').length < 9 && /(?:است|هستند)[.!]?$/.test(first)
  // «زنبورها فقط عسل نمی‌سازند»: and what else?
  return (
    isIntroduction ||
    // «سهمیهٔ نان تغییر می‌کند»: how?
    /(?<!\p{L})(?:تغییر|عوض)(?!\p{L}).{0,15}$/u.test(first) ||
    /(?:فقط|تنها) .*ن(?:می|یست)/.test(first) ||
    wordsOf(second).some((word) => !/^سال/.test(word) && !first.includes(word) && later.includes(word))
  )
}
