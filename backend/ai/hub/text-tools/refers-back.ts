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

const people =
  /(?<!\p{L})(?:پسر|دختر|مادر|پدر|مامان|بابا|شوهر|خانم|همسر|آقا|دکتر|برادر|خواهر|نامزد|داداش|رئیس|مدیر|معلم|بچه|نوزاد|عمو|دایی|خاله|عمه|همسایه)/u

/** «زعفران تقلبی معمولاً رنگش …», «خانم فرجی افتاد و پاش شکست», but «مشاور با مادرش …», «دکتر گفت حالش …» */
function hasOwner(before: readonly { text: string; clause: number }[], clause: number): boolean {
  const words = before.map(({ text }) => text)
  if (/^(?:با|به|از)$/.test(words.at(-1) ?? '')) return false
  return (
    (before.some((word) => word.clause === clause && isNoun(word.text) && !besides.has(word.text)) &&
      !before.some((word) => word.clause === clause && isVerb(word.text))) ||
    (people.test(words.join(' ')) && !words.some((word) => /^(?:می)?‌?گ(?:فت|ه|وی)/.test(word)))
  )
}

/** «او گفت …», «پرطرفدارترینِ آن‌ها»; but «نور بد است، پس آن را …» names it before. */
const person = /^(?:او|وی|ایشان|(?:ان|این|اون)‌?(?:ها|ا)(?:ست|یی)?)$/

/** Whether a sentence speaks of somebody whom one before it has named. */
function refersBack(sentence: string): boolean {
  // «کسایی که نمیان پولشون رو می‌گیرن»
  if (/^(?:هر |کس|اگ[هر] کس)/.test(sentence)) return false
  const { list } = readWords(sentence)
  const words = list.map(({ text }) => text)
  return (
    hasNobody(words) ||
    (isVerb(words[0] ?? '') && !/(?:م|ی|ید|ین|ش(?:ه|ود))$/.test(words[0]!)) ||
    words.some(
      (word, at) =>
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

/** «ساعت ۹ اونجا باشید», «باد یکی رو شکست», «اگه موافقی …» */
const said = /(?<!\p{L})(?:(?:اون|آن)‌?جا|یکی ر[وا])(?!\p{L})|^اگ[هر] (?:موافق|قبول)/u

/** «کارشناسان دلیل آن را … می‌دانند»: of what was said last. */
const reason = /(?<!\p{L})(?:دلیل|علت|نتیجهٔ?) (?:آن|این)(?! \p{L}+ (?:است|را))(?!\p{L})/u

/** «رطوبت هم باید …», «سارا هم نمودارها رو میکشه»: the first half of a list, or what is said to come with it. */
const too = /^(?:\S+ ){1,3}(?:هم|نیز)(?!\p{L})/u

/** «ببرمش دکتر», «بهش بگو» */
const ofPerson = /(?<!\p{L})(?:به|با|باها|برا|پیش)‌?ش(?!\p{L})|(?<!\p{L})(?:ن?می‌?|ب)\p{L}+[مید]ش(?!\p{L})/u

/** «این طرح» is what the whole text is about. */
const ofText = /^(?:طرح|قانون|موضوع|خبر|برنامه|تغییر|تصمیم|مشکل|کار|مورد|دوره|روش|اتفاق|حادثه)$/

const isNamedIn = (sentence: string, thing: string) => readWords(sentence).has(thing)

/** «او», «این طرح»: where somebody or something was named, and not only spoken of again. */
function firstOf(sentences: readonly string[], before: number, isAgain: (sentence: string) => boolean): number {
  let at = before
  while (at > 0 && isAgain(sentences[at]!)) at--
  return at
}

/**
 * The sentences without which another one can't be understood. What speaks of «آن» speaks of the text's own subject as
 * long as the sentences between them do.
 */
function antecedentsOf(sentences: readonly string[], at: number): number[] {
  if (at === 0) return []
  const sentence = sentences[at]!.replace(joining, '')
  const before = sentences.slice(0, at)
  // «به نظرت بدیم؟»
  const isShortQuestion = sentence.length < 22 && sentence.endsWith('؟')
  if (isShortQuestion || leaning.test(sentence) || said.test(sentence) || too.test(sentence) || reason.test(sentence))
    return [at - 1]
  if (refersBack(sentence)) {
    const named = ofPerson.test(sentence) ? before.findLastIndex((one) => people.test(one)) : -1
    return [named < 0 ? firstOf(sentences, at - 1, refersBack) : named]
  }
  return [...sentence.matchAll(pointing)].flatMap(({ 0: all, 1: thing, index }) => {
    if (thing && !isVerb(thing)) {
      const again = new RegExp(`(?<!\\p{L})(?:این|آن|همین|همان|اون|همون) ${thing}`, 'u')
      const itself = new RegExp(`(?<!\\p{L})${thing}`, 'u')
      const named = before.findIndex((one) => itself.test(one) && !again.test(one))
      if (named >= 0) return named
      return ofText.test(thing) ? 0 : Math.max(0, sentences.findIndex((one) => again.test(one)) - 1)
    }
    const opening = sentence.slice(0, index).replace(/^(?:قرار|مقرر|تصویب) شد |(?<!\p{L})باید /gu, '')
    if (thing || /^(?:این|همین)/.test(all) || readWords(opening).hasVerb()) return []
    const subject = readWords(sentences[0]!).list.find(({ text }) => isNoun(text))?.text
    const isOfSubject = (one: string) => (subject && isNamedIn(one, subject)) || /(?<!\p{L})آن(?!\p{L})/u.test(one)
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

/** «اول اینکه …», «دوم …» */
const counted = /^(?:اول|دوم|سوم|چهارم|یکی)(?:ی|ین|ین مورد)?(?:ش)? (?:اینکه|این که|آنکه|هم)(?!\p{L})/u

const belief = /(?:بعضی|برخی|بسیاری|خیلی|مردم|قدیم)\S* (?:\S+ ){0,4}(?:فکر|تصور|گمان|خیال) می‌?کن/u

/** The sentences without which one can't be understood, or says only a part of what they say together. */
export function neededFor(sentences: readonly string[], one: number): number[] {
  const sentence = sentences[one]!
  const antecedents = antecedentsOf(sentences, one)
  const words = readWords(sentence)
  return [...sentences.keys()].filter((other) =>
    other < one
      ? antecedents.includes(other) ||
        // «بخاری خرابه.» «دوربین هم.» «هر دو رو درست کنید»
        together.test(sentence) ||
        (counted.test(sentence) && counted.test(sentences[other]!)) ||
        introducedIn(sentences[other]!).some((thing) => words.has(thing))
      : other > one &&
        ((counted.test(sentence) && counted.test(sentences[other]!)) ||
          // «از همه چیز راضی بودم. ولی این ترم …», «بعضی فکر می‌کنند …»: alone it would say the opposite.
          (other === one + 1 &&
            (/^(?:ولی|اما|با این حال)(?!\p{L})/u.test(sentences[other]!) || belief.test(sentence)))),
  )
}
