import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, withoutEnding } from '../words/everyday-words.ts'
import { isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { isThingThatIs, stillIs } from './spoken-is.ts'
import { isName } from './spoken-words.ts'

/** They mean one thing or another, and where no neighbour told which, they stayed. */
const unsure = wordSet('بهش ازش باهاش یه یکم اون فایلو اینو اونو بهم بهت چی تو هی')

/** «در مورد تو», «تو شامت را بخور»: here it is "you". */
const surelyYou = /(?<=(?<!\p{L})(?:با|برای|مورد|بدون|مثل) )تو(?!\p{L})|(?<!\p{L})تو(?= (?:\S+ و )?\S+ت را )/gu

/** «ویترینه», «کلاسو», «کامنتا», «منوتون» */
const ending = /(?:[هواسن]|[تمش]ون)$/

/** «میخاره», «بسپرین», «افشو» */
const verbEnding = /^ن?می‌?\p{L}{2,}(?:ه|[^ا]ن)$|^[بن]\p{L}{3,}ین$|^[\p{L}‌]{2,}[متش]و$/u

const looksSpoken = (word: string) =>
  // «گردونین», «همیشگی‌تونیم»
  (/..ین$/.test(word) && (isVerb(word) || isVerb(`ب${word}`)) && !isWritten(word)) ||
  /‌[متش]ون(?!د)/.test(word) ||
  ((word.length > 4 || verbEnding.test(word)) &&
    // «آپارتمان دو خوابه»
    word !== 'خوابه' &&
    // «دوختشم», «فتوشاپو», «ریموتای»
    (verbEnding.test(word) ||
      /[تش]م$|..رو$|.وند(?:م|ی|ن|یم|ید|ه)$|.{3}(?<!ه‌)ای$/.test(word) ||
      (ending.test(word) && isNoun(word.replace(ending, '').replace(/‌$/, ''))) ||
      // «موتوریا»
      (/..یا$/.test(word) && isAdjective(word.slice(0, -1))) ||
      (/..یه$/.test(word) && isWritten(word.slice(0, -1)))) &&
    !isWritten(word) &&
    // «نیمه‌وقتم»
    !isWritten(word.replace(/^.+‌(?=.{4})/, '')) &&
    everydayRank(withoutEnding(word)[0]) === undefined &&
    (!isVerb(word) || verbEnding.test(word)) &&
    !isName(word))

/** Said so only among friends: «سه شب پشت سر هم نمی‌کشم», but «سیگار نمی‌کشم». */
const idioms =
  /(?<!(?:سیگار|قلیان|زحمت|درد|طول|خجالت|انتظار|نفس|نقشه|نقاشی|دست|رنج|سختی|عذاب|منت|داد|فریاد|عقب|کنار|را|دراز)\S* (?:دیگر |هم )?)(?<![\p{L}‌])نمی‌کشی?م(?=\s*[.،!؟\n]|$| (?:و|ولی|چون) )|(?<![\p{L}‌])(?:لنگ(?:م|مان) نگذار(?:ید)?|لنگ ن?(?:می‌|ب)?مان\p{L}*|(?:خیلی|بسیار)(?: هم)? دقیقه|(?<=(?:^|[.،!؟\n]\s*| و ))کلی(?= \p{L})|دم(?:ت|تان) گرم|بی‌?خیال|خدایی(?:ش)?|هوای(?:م|مان|ش|شان) را داشت\p{L}*|حال نمی‌کن\p{L}+|گند زد\p{L}*|سر کار(?:م|مان) گذاشت\p{L}*|خودم گیرم|رو اعصاب\p{L}*|روی اعصاب\p{L}*|ضد ?حال|خفن|ردیفش کن\p{L}*|بپیچان\p{L}*|پیچاند\p{L}*|(?<!(?:را|پیچ) )می‌پیچان\p{L}+)(?![\p{L}‌])/gu

const governing =
  'برای|از|به|بدون|با|و|یا|تا|در|جهت|بابت|قبل|بعد|هنگام|موقع|حال|اجازه|امکان|حق|وقت|قصد|مشغول|روش|طرز|نحوه|بلد'
/** «هر بار گفتن فردا بیا»: did they say it, or does one speak of saying? */
const infinitivesInDoubt = new RegExp(
  `(?<!(?<!\\p{L})(?:${governing}) (?:\\S+ ){0,3})(?:(?<=\\S \\S+ )|(?=ن))ن?(?:فرستاد|انداخت|ریخت|داد|گذاشت|برد|آورد|کرد|زد|گرفت|گفت)ن(?= (?!(?:است|را|و|یا|سخت|ممنوع|ممکن|لازم|مشکل|به (?:صورت|طور))(?!\\p{L}))\\p{L})`,
  'gu',
)
/** «آب گرم نداریم سه روزه», «الان سه روزه» */
const lasting = /(?<=(?:م|ید|ند|ست|اکنون) \S+ )(?:روز|ماه|سال|ساعت)ه(?=[.،!؟\n]|$)/gu

/** «نفهمیدم فصل سه رو، …» */
const objectBehind = /(?<!(?:پیاده|رو به|از|زیر و) )(?<=\p{L} )رو(?=[.،؟!\n]|$)/gu

/** The words of a written text that are still as one speaks: «پشت ویترینه». */
export const spokenWordsIn = (text: string): string[] => [
  ...new Set([
    ...(text.replace(surelyYou, '').match(/[\p{L}\p{M}‌]+/gu) ?? []).filter(
      (word) => unsure.has(word) || looksSpoken(word),
    ),
    ...[idioms, infinitivesInDoubt, lasting, objectBehind].flatMap((pattern) => text.match(pattern) ?? []),
    ...[...text.matchAll(stillIs)].flatMap(([word, thing = '']) => (isThingThatIs(word, thing) ? [word] : [])),
  ]),
]
