import { isNoun } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'

/** «بهش», «باهاشون» */
const withPreposition = /^(?:به|از|با|باها|برا|روی?|توی?|پیش|دنبال|کنار|جلوی?|بدون)‌?(?:ش|شون|شان|اش)$/
const ownedBy = /^(.{2,}?)‌?(?:[ای]?ش|شون|شان)$/
/** «درستش», «آخرش», «همه‌شون»: nobody's. */
const nobodys = /^(?:اخر|اول|اصل|راست|درست|بیشتر|همه|خود|کل|بعد|کاش)/

/** «شوهرش», «بردمش»: of somebody or something that was named before. */
function isOfOther(word: string): boolean {
  if (withPreposition.test(word)) return true
  const [, thing = ''] = ownedBy.exec(word) ?? []
  if (!thing || nobodys.test(word)) return false
  if (/‌ا?ش(?:ون|ان)?$/.test(word)) return true
  return (
    everydayRank(word) === undefined &&
    !isNoun(word) &&
    [
      isNoun(thing),
      isNoun(`${thing}ی`),
      isVerb(thing),
      isPastStem(thing.replace(/ی?م$/, '')),
      everydayRank(thing) !== undefined,
    ].some(Boolean)
  )
}

/** Says when, how much and how, and not of whom. */
const besides = wordSet(`
یه یک کم کمی دیروز امروز فردا دیشب امشب پریروز صبح ظهر عصر شب روز هفته ماه سال پارسال امسال بعد قبل اول اخر اخرش اولش هنوز دیگه دیگر دوباره بازم باز هم فقط خیلی
بالاخره سرانجام تازه تا از به با در تو توی و که ولی اما چند بار دفعه هر این ان اون بیشتر کمتر
`)

/** «یه کم اومد پایین»: who? */
function hasNobody(words: readonly string[]): boolean {
  const verb = words.findIndex(isVerb)
  if (verb < 0 || !words.slice(0, verb).every((word) => besides.has(word))) return false
  const word = joined(words[verb]!)
  return !/(?:م|یم|ید|ین|ی)$/.test(word) && !/^(?:باید|نباید|بود|هست|است|میشه|می‌شه)$/.test(word)
}

/** «استعفا دادم»: what somebody did follows from what was before. */
const isMyDeed = (word: string) => {
  const [, stem = ''] = /^(?:ن?می)?(.+?)ی?م$/.exec(joined(word)) ?? []
  return stem !== 'بود' && isPastStem(stem) && isVerb(word)
}

/** «زعفران تقلبی معمولاً رنگش …», but «مشاور با مادرش …» */
const hasOwner = (before: readonly { text: string; clause: number }[], clause: number) =>
  before.some((word) => word.clause === clause && isNoun(word.text) && !besides.has(word.text)) &&
  !before.some((word) => word.clause === clause && isVerb(word.text)) &&
  !besides.has(before.at(-1)!.text)

/** «او گفت …», «پرطرفدارترینِ آن‌ها»; but «نور بد است، پس آن را …» names it before. */
const person = /^(?:او|وی|ایشان|(?:ان|این|اون)‌?(?:ها|ا)(?:ست|یی)?)$/

/** Whether a sentence can't be understood without the one before it. */
function refersBack(sentence: string): boolean {
  const { list } = readWords(sentence)
  const words = list.map(({ text }) => text)
  return (
    hasNobody(words) ||
    (isVerb(words[0] ?? '') && !/(?:م|ید|ین)$/.test(words[0]!)) ||
    words.some(
      (word, at) =>
        isMyDeed(word) ||
        (person.test(word) && !words.slice(0, at).some(isVerb)) ||
        (isOfOther(word) && !hasOwner(list.slice(0, at), list[at]!.clause)),
    )
  )
}

/** «بنابراین», «همچنین»: only joins a sentence to the one before it, and goes with that. */
export const joining =
  /^(?:اما|ولی|البته|از (?:سوی|طرف) دیگر|در مقابل|برعکس|با این (?:حال|همه|وجود)|بنابراین|پس(?! از)|در نتیجه|به همین (?:دلیل|خاطر|علت)|(?:برای|واسه) همین|از این رو|همچنین|ضمناً?|علاوه بر این|سپس|بعد(?! از)|ابتدا)(?![\p{L}‌])،? /u

/** «این طرح», «همان روش», and «آن» alone */
const pointing =
  /(?<![\p{L}‌])(?:این|آن|همین|همان|اون|همون)(?![\p{L}‌])(?: (?:دو|سه|چهار|چند) (?=\p{L}))?(?: ?(?!را|رو|است|هم|و|به|از|در|با|که|قدر|طور|زمان|موقع|وقت|سال|ماه|هفته|روز|شب|مدت|امروز|امشب|الان|فردا|حالا)(\p{L}{2,}))?/gu

/** «سه مشکل», «دلیل آن», «گفتن»: says of what was before */
const leaning =
  /^(?:(?:هنوز|تا (?:امروز|الان|حالا))(?: هم)? (?:هیچ|کسی|جوابی?|خبری?|پاسخی?)|گفتند?|دیگری|بقیه|بقیه‌ش|ماجرا|اولش|اوایلش|بعدش|آخرش|هر (?:دو|سه)|به جاش|به جای (?:آن|این)|(?:هفته|روز|ماه|سال|شب) (?:بعد|قبل)ش|در غیر این|وگرنه|یعنی|زیرا|چون|(?!تا )\S+ دیگر)(?![\p{L}‌])/u

/**
 * The sentences without which another one can't be understood. What speaks of «آن» speaks of the text's own subject as
 * long as the sentences between them do.
 */
function antecedentsOf(sentences: readonly string[], at: number): number[] {
  if (at === 0) return []
  const sentence = sentences[at]!.replace(joining, '')
  const before = sentences.slice(0, at)
  if (leaning.test(sentence) || refersBack(sentence)) return [at - 1]
  return [...sentence.matchAll(pointing)].flatMap(({ 0: all, 1: thing, index }) => {
    if (thing && !isVerb(thing)) {
      const named = before.findLastIndex((one) => readWords(one).has(thing))
      return named < 0 ? at - 1 : named
    }
    if (thing || /^(?:این|همین)/.test(all) || readWords(sentence.slice(0, index)).hasVerb()) return []
    const subject = readWords(sentences[0]!).list.find(({ text }) => isNoun(text))?.text
    const isOfSubject = (one: string) => (subject && readWords(one).has(subject)) || /(?<!\p{L})آن(?!\p{L})/u.test(one)
    return Math.max(
      0,
      before.findLastIndex((one) => !isOfSubject(one)),
    )
  })
}

/** «هر دو رو درست کنید» */
const together = /(?<!\p{L})هر (?:دو|سه|چهار|دوتا\S*|سه‌تا\S*) ?(?:ر[وا]|شون|تاش\S*|مشکل|مورد)(?!\p{L})/u

/** «خواب گنجی را می‌بیند», «یه ربات ساخته»: from then on it is known. */
const introducedIn = (sentence: string): string[] => [
  ...[...sentence.matchAll(/(?<!\p{L})ی[که] ([\p{L}‌]{3,})/gu)].map(([, thing]) => thing!),
  ...(sentence.match(/\p{L}{3,}(?=ی(?: را| رو| که)(?!\p{L}))/gu) ?? []).filter((thing) => isNoun(thing)),
]

/** «لوله درست رو بفرسته»: the one that was spoken of. */
const knownIn = (sentence: string): string[] =>
  [...sentence.matchAll(/(\p{L}{3,})(?: \p{L}{3,})? ر[وا](?!\p{L})/gu)].map(([, thing]) => thing!).filter(isNoun)

/** Whether a later sentence speaks of what an earlier one has introduced. */
export const leansOn = (sentences: readonly string[], later: number, at: number): boolean =>
  antecedentsOf(sentences, later).includes(at) ||
  // «بخاری خرابه.» «دوربین هم.» «هر دو رو درست کنید»
  together.test(sentences[later]!) ||
  introducedIn(sentences[at]!).some((thing) => readWords(sentences[later]!).has(thing)) ||
  knownIn(sentences[later]!).some((thing) => sentences.findIndex((one) => readWords(one).has(thing)) === at)
