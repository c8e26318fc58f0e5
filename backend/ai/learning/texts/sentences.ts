import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { hasVerb, isBroken, isToUs, type Passage } from './lines.ts'
import { turnedOrder } from './turn-sentence.ts'

/** Ends of sentences, but not the point of "3.5", "ه.ق." or "Dr." */
const end = /(?<=[.!?؟؛])(?<!(?<!\p{L})(?=\p{L})\p{Script=Arabic}\.|\b(?:Dr|Mr|Mrs|St)\.)(?=\s)|(?<=[؟!؛])/u

/** «آب سه حالت دارد: جامد، مایع و گاز» */
const beforeList = /(?<=\S \S+ \S+ (?:دارد|دارند|داره|دارن|است|هستند|تاست)): .*$/

/** All sentences; those that stand there twice come once. */
export function sentencesOf(lines: readonly Passage[]): { sentences: Passage[]; doubles: number } {
  const all = lines.flatMap((line) =>
    line.text
      .split(end)
      .map((part) => ({
        ...line,
        text: part
          .replace(beforeList, '')
          .replace(/\s*[.؛]?\s*$/, '')
          .trim(),
      }))
      .filter(({ text }) => /\p{L}/u.test(text)),
  )
  const sentences = [...new Map(all.toReversed().map((sentence) => [sentence.text, sentence])).values()].toReversed()
  return { sentences, doubles: all.length - sentences.length }
}

export const wordCount = (text: string) => text.split(/\s+/).length

/** Sentences that begin so say nothing without the one before. */
const leaning =
  /^(?:خیر|بله|(?:اول|دوم|سوم) اینکه|آری|معمولاً? [\d۰-۹]+|\S+ (?:سال|ماه|روز|هفته) بعد|همین|همچنین|همان|بنابراین|پس|اما|ولی|زیرا|چون|که|و|یا|سپس|آنگاه|بعد|بعدها|بعدا|ناگهان|البته|منظور|مقصود|مفهوم|پیام|شاعر|نویسنده|\S+ (?:محترم|عزیز|گرامی)|مثلاً?|یعنی|یکی(?! از)|دیگری|هر دو|در نتیجه|در مقابل|برای (?:مثال|نمونه)|علاوه|بدین|چنین|ابتدا|سرانجام|it|they|this|that|these|those|he|she|we|you|i|my|our|your|his|her|its|their|there|but|so|because|therefore|also|however|then|finally)(?=[\s،,\u200c]|$)/i
/** Whom or what they mean stands in another sentence. */
const pointing =
  'او، وی، این، همان، همین، اینها، اینا، اون، اونا، آنها، آنان، ایشان، شما، من، تو، نیز، فردا، امروز، دیروز، امشب، دیشب، پدرش، مادرش، پسرش، دخترش، برادرش، خواهرش، همسرش، شاگردش، استادش، خانواده‌اش'.split(
    '، ',
  )

/** «بهتر است پیش از نماز پرداخت شود», «قند اضافه را هم ذخیره می‌کند», «به کسانی که … سود می‌دهد»: what, or who? */
function isWithoutActor(text: string): boolean {
  const [, thing, kind] =
    /^(\S+)(?: (\S+))? را (?:هم )?\S+ می\u200c(?:کند|زند|گیرد|دهد|سازد|برد|رساند)$/.exec(text) ?? []
  return (
    /^(?:بهتر|لازم|ممکن) است (?:پیش|قبل|بعد|پس|در|به|از|تا|با) .*شو(?:د|ند)$|^به \S+ی که .*می\u200c(?:ده|گوی|گیر)د$/.test(
      text,
    ) ||
    (thing !== undefined && (!kind || isAdjective(kind)))
  )
}

/** Says nothing without the sentence before. */
export const leansOnOthers = ({ text }: Passage): boolean =>
  leaning.test(text) || isWithoutActor(text) || readWords(text).has(...pointing) || isOwned(text.split(' ')[0]!)

/** «خاکش باید سبک باشد», but not «ورزش» */
const isOwned = (word: string) => /..ش$/.test(word) && !isNoun(word) && isNoun(word.replace(/(?:\u200c?های|ان)?ش$/, ''))

/** «به همدان رفت», «هند را فتح کرد»: the one who did it may be missing. */
const withoutSubject =
  /^(?:به|در|از|با|بر|برای|تا|هنگام|پس از|پیش از|بعد از|قبل از|طبق)\s|^(?:همهٔ? )?\S+(?: و \S+(?: \S+)?)? را (?:(?:به|در|از|با|بر)\s|\S+(?: \S+)?$)/
/** «بشمارید», «دارید», but not «می‌آید». */
export const isOrder = (word: string) => isVerb(word) && !isPastStem(word) && /[^اآو]ید$|^ب.*ید$|ین$/.test(word)
/** But «سوخت فسیلی …» */
const isSaid = (word: string) => isVerb(word) && !isPastStem(word)

/** «روی سوختگی یخ نگذارید»: what a text tells its readers to do. */
function isInstruction({ text }: Passage): boolean {
  const last = text.split(' ').at(-1)!
  const isAsked = turnedOrder(last) !== undefined && wordCount(text) > 2 && wordCount(text) <= 30
  return (
    isAsked &&
    !leaning.test(text) &&
    !/[؟?!:=]/.test(text) &&
    !isBroken(text) &&
    !isToUs(text) &&
    !/^(?:همین|این|آن|اون|او)(?= )/.test(text)
  )
}

/** The sentence, or its first part where only the second leans on others: «آرامگاه فردوسی در توس است و از آن …». */
export function clearPart(sentence: Passage): Passage | undefined {
  const isClear = (one: Passage) => standsAlone(one) || isInstruction(one)
  if (isClear(sentence)) return sentence
  const words = sentence.text.split(' ')
  const end = words.findIndex((word, index) => index > 2 && isVerb(word) && words[index + 1] === 'و')
  const first = { ...sentence, text: words.slice(0, end + 1).join(' ') }
  return end > 0 && isClear(first) ? first : undefined
}

/** «ستاره‌ای که خوابش نمی‌برد», «وزیری که مدرسه ساخت و کشته شد»: somebody is named, and nothing told. */
function isPhrase(text: string): boolean {
  const [before = '', after, more] = text.replace(/ \S+[دت]ه(?= (?:است|بود|بودند)(?!\S))/g, '').split(/،? که /)
  const isTold = (word: string) => isSaid(word) || happened(`و ${word}`)
  if (!after || more || before.split(' ').some(isTold)) return false
  // Only what follows a verb without «و» can tell something about them.
  const parts = after.split(after.includes(' و ') ? / و |، / : '، و ')
  return isTold(parts.at(-1)!.split(' ').at(-1)!) && parts.every((part) => part.split(' ').filter(isTold).length < 2)
}

/** Can be asked about by itself: it says of whom or what, and asks nobody to do something. */
export function standsAlone({ text }: Passage): boolean {
  const count = wordCount(text)
  // «خون اکسیژن می‌برد»: what always happens takes three words.
  const least = /\sن?می\u200c\S+$/.test(text) ? 3 : 4
  if (count < least || count > 30 || /[؟?!:=+×÷]/.test(text) || isBroken(text) || isToUs(text)) return false
  if (leansOnOthers({ text }) || (withoutSubject.test(text) && happened(text) && !/باید /.test(text))) return false
  if (!/\p{Script=Arabic}/u.test(text)) return true
  if (isPhrase(text)) return false
  const words = readWords(text)
  const last = words.list.at(-1)!.text
  // «ساخت» and «رسید» may as well be nouns.
  const isPast = isPastStem(last) && words.has('را', 'به', 'از', 'در', 'برای', 'با')
  // «که غذا در آن …» points back within its own sentence.
  const pointsBack = words.has('آن') && !/ که .*آن/.test(text)
  // «شارژ هر ماه ۵۰۰ هزار تومنه»
  const isSpoken = /..ه$/.test(last) && words.hasVerb()
  // «پلاستیک نارساناست», «قطرهای لوزی بر هم عمودند»
  const isJoined = /..[اوی]ست$/.test(last) || (/ند$/.test(last) && isAdjective(last.slice(0, -2)))
  return (
    (hasVerb(text) || isPast || isSpoken || isJoined) &&
    (!isSaid(words.list[0]!.text) || /^ن?باید .*یم$/.test(text)) &&
    !isOrder(last) &&
    !pointsBack
  )
}

/** «رازی الکل را کشف کرد»: it is told of one day, not of all. */
export function happened(text: string): boolean {
  const [, before = '', last = ''] = /(\S*) (\S+)$/.exec(text) ?? []
  return (
    isPastStem(last.replace(/ند$/, '')) ||
    (/[دت]ه$/.test(before) && /^(?:است|بود|بودند)$/.test(last)) ||
    /[دت]ه\u200c?اند$/.test(last)
  )
}
