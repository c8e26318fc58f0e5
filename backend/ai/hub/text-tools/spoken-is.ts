import { isAdjective, isEntry, isLookalike, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual } from '../words/everyday-words.ts'
import { isParticiple } from '../words/predicates.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { count, howLong } from './how-long.ts'
import { asWord, type Wording } from './reworded.ts'
import { owners, writtenForm } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, doubtful, isName, spokenWords, units } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

const number = '[\\d۰-۹]|(?<!\\p{L})(?:دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده)'
export const clauseEnd = String.raw`(?=\s*(?:[،؛:.!؟\n)»]|$)| (?:و|یا|ولی|اما|که|چون|تا|پس|اگه|اگر|باید|لطفاً?|دیگ[هر](?= ن))(?![\p{L}‌]))`
const atEnd = new RegExp(`^${clauseEnd}`, 'u')

/** «همه وسایله.»: at the end of a clause «ه» mostly is «است». */
export const stillIs = /(?<![\p{L}\p{M}‌])(?!خوابه|(?<=هی\p{L}{1,2} )مدیره)(\p{L}{2,})ه(?=[.،؛!؟\n]|$)/gu
export const isThingThatIs = (word: string, thing: string): boolean =>
  everydayRank(word) === undefined &&
  everydayRank(thing) !== undefined &&
  isNoun(thing) &&
  // «درآمده»
  !isParticiple(word.replace(/^(?:در|بر|باز)(?=..)/, '')) &&
  !isParticiple(word) &&
  !isPastStem(thing) &&
  !isName(word)

/** «قطعه» and «سبزه» are things too, «راضیه» a name: they say what something is only behind that thing. */
const isWordToo = (word: string) =>
  isEntry(word.replace(/^بی‌/, '')) ||
  // «سعدیه», «جوادیه»
  (/یه$/.test(word) && isName(word.slice(0, -2))) ||
  isWritten(word) ||
  everydayRank(word) !== undefined ||
  isCommon(word) ||
  isName(word) ||
  isLookalike(word)

const isKnownSpoken = (word: string) => spokenWords.has(word) || writtenVerb(word) !== undefined

/** «پسرم», but «سیستم» */
const isOwned = (word: string) =>
  isNoun(word.replace(/‌?(?:ا?[متش]|[متش][وا]ن)$/, '')) && !isNoun(word) && everydayRank(word) === undefined

const placed =
  /^(?:در|تو|توی|روی?|جلوی?|پشت|کنار|دم|پیش|دست|زیر|مال|همان|همون|کدام|کدوم|آخر|اول|وسط|برای|واسه|با|از|نوبت|ضد)$/
const leads = /^(?:[\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|ده|بیست|سی|چند|هر|و|یا|به|از|با|در|برای|دربارهٔ?|هیچ|همه)$/
const intensifies = /^(?:خیلی|واقعاً?|کاملاً?|چقدر|هم|هنوز|الان|زیادی|یکم|کمی)$/
/** «همسرم آزاده» */
const introduces =
  /^(?:خانو?م|اسم\S*|نام\S*|دختر\S*|مادر\S*|همسر\S*|خواهر\S*|خاله\S*|عمه\S*|این|آن|اون|پیاز|مغز|مرغ|ماهی|سیر|بادام|گردو|پسته|فلفل|لیمو|چرخ)$/

/** Whether «ه» behind a word is «است», as the words beside it tell. */
function saysIs(word: string, stem: string, at: number, text: string): boolean {
  const before = text.slice(Math.max(0, at - 40), at)
  const behind = text.slice(at + word.length, at + word.length + 20)
  if (
    /^ ر[وا] (?!به )|^ٔ/.test(behind) ||
    // «باغچه رو کنده», but «سایت کنده»
    (isParticiple(word) && (stem !== 'کند' || /(?:ر[او]|[متش]و) $/.test(before))) ||
    isVerb(word) ||
    (isVerb(stem) && stem !== 'کند') ||
    isKnownSpoken(word) ||
    /خونه$/.test(word)
  )
    return false
  const previous = /([\p{L}\p{N}‌]+) $/u.exec(before)?.[1] ?? ''
  const isQuality = adjectives.has(stem) || (isAdjective(stem) && isUsual(stem)) || /..تر$/.test(stem)
  const ends = atEnd.test(behind)
  // «اسمم رضا رحیمیه»
  if (/یه$/.test(word) && isName(previous)) return true
  // «کلید دست مریمه»
  if (isName(stem) && !isWordToo(word) && /^(?:دست|مال|پیش|با|اسم.*|خاله.*)$/.test(previous)) return ends
  if (!isWordToo(word))
    return (
      isQuality ||
      isOwned(stem) ||
      // «اون پسره که», «یه طرفه»
      ((isUsual(stem) || spokenWords.has(stem) || isAdjective(stem) || stem.length > 5) &&
        !(
          /^(?:طرف|تخت|نفر|خواب|سر|دست|روز|شب|واحد|ردیف|مرحله|بار)$/.test(stem) &&
          /^(?:[\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند)$/.test(previous)
        ) &&
        /^\S+$/.test(writtenForm(stem) ?? (/‌.+ی$/.test(stem) ? stem : '')) &&
        !/ها$/.test(writtenForm(stem) ?? '') &&
        !behind.startsWith(' که ') &&
        (ends || placed.test(previous)))
    )
  if (adjectives.has(stem)) return !/:\s*$/.test(before) && !/^(?:به|از|با|برای)$/.test(previous)
  // «در بازه», «از ۹ تا ۱۲ قطعه»; «در بازهٔ …», «۱۲ قطعه»
  if (leads.test(previous) && !(ends && (/ تا \S+ $/.test(before) || (previous === 'در' && stem === 'باز'))))
    return false
  const isSaidOf =
    doubtful.has(stem) || (isQuality && !isAdjective(word) && (intensifies.test(previous) || isOwned(previous)))
  // «گربه‌ام گم شده. سفیده و …»
  if (/^(?:سفید|سبز|سیاه|نرم)$/.test(stem) && /[.!؟،]\s*$/.test(before) && /^ (?:و|ولی|با) /.test(behind)) return true
  return (
    isSaidOf &&
    (ends || (doubtful.has(stem) && /^ ن?می/.test(behind))) &&
    (previous !== '' || /^[؟!]/.test(behind)) &&
    !introduces.test(previous)
  )
}

/** «مشتریه», «ترافیکه»: no written text has such a word. */
export const hasSpokenIs = (text: string): boolean =>
  [...text.matchAll(/(?<![\p{L}\p{M}‌])([\p{L}‌]{3,})ه(?![\p{L}\p{M}‌])/gu)].some(
    ({ 0: word, 1: stem, index }) => !isWordToo(word) && saysIs(word, stem!, index, text),
  )

/** Whoever speaks says «است» with a letter at the end of the word before it: «خرابه», «آمادس». */
export const spokenIs: Wording[] = [
  howLong,
  // «من ۳۰ سالمه»; «سالمه» alone is "healthy".
  [
    /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|\p{L}+زده|هفده|هجده|چند)) ?)(سال|ماه|روز|هفته)([متش])ه(?!\p{L})/gu,
    (_, unit, owner) => `${unit} ${{ م: 'دارم', ت: 'داری', ش: 'دارد' }[owner!]}`,
  ],
  // «۴۵۲ئه», «سه و نیمه», «بار چهارمه», «ساعت پنجه», «۲۵ بهمنه», «هشت شبه»
  [
    new RegExp(
      `(?<=[\\d۰-۹])‌?ئ?ه(?!\\p{L})|(?<=[\\d۰-۹\\p{L}] و نیم)ه(?![\\p{L}\\p{M}‌])|(?<=(?<!\\p{L})(?:بار|دفعه|دست|روز|طبقه|سال|ترم|ماه|کلاس|پایه) (?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|آخر))ه(?!\\p{L})|(?<=(?<!\\p{L})(?:درجه|شماره|نمره|ردیف|طبقه|واحد|پلاک|ساعت) (?:یک|دو|سه|چهار|پنج|شش|هشت|نه|ده|یازده|دوازده))ه(?!\\p{L})|(?<=[\\d۰-۹] (?:${months.filter((month) => month !== 'مهر').join('|')}))ه(?![\\p{L}‌])|(?<=(?:${number}) (?:صبح|ظهر|عصر|شب))ه${clauseEnd}|(?<=(?<!\\p{L})(?:${[...units].filter((unit) => !/متر|کیلو/.test(unit)).join('|')}))ه(?![\\p{L}\\p{M}‌])|(?<=(?:[\\d۰-۹]|چند|سانتی) (?:سانت|گرم|لیتر|کیلومتر|متر|کیلو))ه(?!\\p{L})`,
      'gu',
    ),
    ' است',
  ],
  // «دستم ورم کرده. دو روزه.»
  [new RegExp(`(?<=(?:^|[.!؟\\n]\\s*)${count} (?:سال|ماه|روز|هفته|شب))ه(?=[.،؟!]|$)`, 'gu'), ' است'],
  // «تازه‌ان», «سه نفرن», «نرفته‌یم»
  [/(?<=\p{L}ه‌)ا?ن(?!\p{L})|(?<=\p{L}{2}ی‌)ان(?!\p{L})/gu, 'اند'],
  [/(?<=(?:[\d۰-۹]|(?<!\p{L})(?:دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند)) ?نفر)ن(?!\p{L})/gu, ' هستند'],
  [/(?<=\p{L}ه‌)(?=ی[مد](?!\p{L}))/gu, 'ا'],
  // «منتظر جوابتونم»
  [
    /(?<=(?<!\p{L})(?:منتظر|نگران|مدیون|ممنون|شرمنده‌?|مزاحم|خدمت|در خدمت|دلتنگ|مخلص)(?: \p{L}{2,})?[تش])ون(ی?م)(?!\p{L})/gu,
    (_, person) => `ان هست${person}`,
  ],
  // «جدیده رو بیار»
  [
    /(?<![\p{L}‌])(\p{L}{3,})ه(?= ر[وا] (?!به ))/gu,
    (word, quality) => (adjectives.has(quality!) || (isAdjective(quality!) && !isWordToo(word)) ? quality! : word),
  ],
  // «اولین باره ازتون خرید می‌کنم»
  [
    /(?<=(?<!\p{L})(?:اولین|دومین|سومین|آخرین) بار)ه(?![\p{L}‌])(?=( (?!که)\p{L})?)/gu,
    (_, more) => (more ? ' است که' : ' است'),
  ],
  // «پسریه که»
  [
    /(?<![\p{L}‌])(\p{L}{2,})یه(?= که )/gu,
    (word, thing) => (isNoun(thing!) && !isWordToo(word) ? `${thing}ی است` : word),
  ],
  [
    /(?<=(?:خیلی|واقعاً?|اوضاع|(?<!\p{L})(?:حال|دوخت|کیفیت|وضع|رنگ|طعم|مزه|بو|رفتار|اخلاق|صدا|جنس)\S*) )بده(?![\p{L}‌])/gu,
    'بد است',
  ],
  [new RegExp(`(?<!(?:ره|زاد|یک|این|و) )(?<=\\S )${asWord('توشه')}${clauseEnd}`, 'gu'), 'در آن است'],
  [new RegExp(`(?<=(?<!\\p{L})ضد[ ‌]?(?!ضرب|گلول|حمل)\\p{L}{2,})ه${clauseEnd}`, 'gu'), ' است'],
  [/(?<=(?<!\p{L})(?:دست|مال|پیش|کار|اسم|نام|حق|با|تقصیر|مقصر|مسئول|نوبت) )اونه(?!\p{L})/gu, 'اوست'],
  [/(?<=\p{L} )منه(?![\p{L}‌])/gu, 'من است'],
  // «بسته س», «آمادس»
  [/(?<=\p{L}{2}ه)(?:[ ‌]?س|‌ست| ست(?=\s*(?:[.،؛!؟\n]|$)| (?:و|ولی|که) ))(?![\p{L}‌])/gu, ' است'],
  // «مال خودتونه», «منتظرشه»
  [
    new RegExp(`${asWord('(\\p{L}{3,}?|مال|خود|با)([متش]ون|[متش])ه')}(?! ر[وا] )`, 'gu'),
    (word, thing, owner) =>
      !isWordToo(word) &&
      !isParticiple(word) &&
      !isKnownSpoken(word) &&
      (isNoun(thing!) || isAdjective(thing!) || /^(?:خود|با|برای|پیش)$/.test(thing!)) &&
      !isNoun(thing! + owner!)
        ? `${thing}${/[^او]ی$/.test(thing!) && owner!.length === 1 ? '‌ا' : ''}${owners.get(owner!)} است`
        : word,
  ],
  [
    new RegExp(asWord('([\\p{L}‌]{2,})ه'), 'gu'),
    (word, stem, at, text) => (saysIs(word, stem!, Number(at), text!) ? `${writtenForm(stem!) ?? stem} است` : word),
  ],
]
