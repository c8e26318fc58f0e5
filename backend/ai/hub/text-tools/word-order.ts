import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'
import { months } from './times-and-amounts.ts'

const person = '(?:م|ی|یم|ید|ند)'
/** What stands behind the verb only where people speak ends here. */
const end = '(?=\\s*(?:[.،؛:!؟\\n)]|$)| (?:و|ولی|اما|(?<!ی )که|چون|تا|یا|اگر|گفت|گفتند|دیدم|دیدیم)(?!\\p{L}))'
const few = '(?: (?!(?:و|یا|ولی|اما|که|چون|تا|اگر|را)(?!\\p{L}))[\\p{L}\\p{N}‌ٔ]+)'

/** «رفتم», «نمی‌آیند», «ببریدش» */
const goes = `(?:ن?(?:رفت|آمد|رسید|برگشت|برد|آورد|فرستاد)|نیامد|نیاورد|(?:برن?|ن)?می‌(?:رو|رفت|آی|آمد|رس|گرد|بر|برد|آور|فرست)|ب(?:رو|یای|رس|رگرد|بر|یاور|فرست)|ن(?:رو|یای|بر|یاور|فرست))(?:${person}|د|ه|ه (?:بود|باش)${person}?)?[تش]?`
const puts = `(?:ن?می‌|[بن])?(?:گذاشت|گذار|انداخت|انداز|ینداز|ریخت|ریز|افتاد|افت|یفت)(?:${person}|د|ه)?`
const places =
  'خانه|مدرسه|نمایشگاه|بیمارستان|درمانگاه|داروخانه|دفتر|باشگاه|پارک|کلاس|اردو|پناهگاه|شرکت|اداره|بانک|بنگاه|محضر|مغازه|فروشگاه|بازار|شهرستان|شهر|خیابان|میدان|سفر|مسافرت|مرخصی|مهمانی|عروسی|مطب|سالن|انبار|کارگاه|کارخانه|رستوران|هتل|فرودگاه|ایستگاه|ترمینال|روستا|دانشگاه|استخر|سینما|مسجد|جلسه|خارج|محل|ناهار|تهران|مشهد|اصفهان|شیراز|تبریز|شمال|بندر|کیش|قشم|قم|کرج|رشت|یزد|ترکیه|استانبول|دبی|تعمیرگاه|آزمایشگاه|خوابگاه|رستوران|فرودگاه|اورژانس'
const owner = '(?:م|ت|ش|مان|تان|شان)'

/** «زنگ زدم» is "I called", «زنگ زده» mostly rusty. */
const called = new Map([
  ['زد', 'گرفت'],
  ['نزد', 'نگرفت'],
  ['بزن', 'بگیر'],
  ['نزن', 'نگیر'],
  ['می‌زن', 'می‌گیر'],
  ['نمی‌زن', 'نمی‌گیر'],
])
const offices =
  'پلیس|آتش‌نشانی|اورژانس|شهرداری|بانک|پشتیبانی|فروشگاه|دفتر|شرکت|مغازه|مدرسه|بیمارستان|درمانگاه|مطب|اداره|انبار'
const call = `زنگ (${[...called.keys()].join('|')})(${person}|(?<=زد)(?= به ))`

const word = (pattern: string) => new RegExp(asWord(pattern), 'gu')
const hasVerb = (text: string) =>
  text.split(' ').some((part) => isVerb(part) || isPastStem(part) || /^(?:است|را)$/.test(part))

/** A verb and the place that was said behind it change places, but «خوش آمدید به کافه» stays. */
const placeFirst = (verb: string, place: string, before = ''): Wording => [
  word(`(?<!(?:خوش|راه|(?<!\\p{L})جا) )(${verb}) (${place})${end}`),
  (all, verb, place) => (hasVerb(place!) ? all : `${before}${place} ${verb}`),
]

/** «رفتم خانه» is written «به خانه رفتم». */
export const verbLast: Wording[] = [
  placeFirst(goes, `سر (?:کار|کلاس|جلسه)|(?:پیش|نزد)${few}{1,2}|(?:دنبال|سراغ|پیش|نزد)${owner}`),
  placeFirst(goes, `بالا|پایین|بیرون|داخل|جلو|اینجا|آنجا|به${few}{1,3}`),
  placeFirst(goes, `برای(?:${owner}| (?:شما|من|ما|او))`),
  placeFirst(goes, 'دکتر', 'نزد '),
  placeFirst(`(?<!خواب\\S+ )${goes}`, `(?:${places})(?!‌ا(?:یم|ید|ند))(?:‌?[\\p{L}ٔ]+)?${few}{0,3}`, 'به '),
  // «ببرید تو خانه»
  [
    word(`(?<!خواب\\S* |خوش )(${goes}) در(${few}{1,2})${end}`),
    (all, verb, place) => (hasVerb(place!.trim()) ? all : `به${place} ${verb}`),
  ],
  placeFirst(puts, `(?:در|روی|داخل|به|کنار|جلوی)${few}{1,3}|بیرون|داخل|پایین`),
  // «افتاد ۲۰ مهر»
  placeFirst(
    '(?:ن?(?:می‌)?افت(?:اد|د)ه?|(?:ن|بی?)نداز(?:ید|یم))',
    `[\\d۰-۹]+ [\\p{L}]+|هفتهٔ? [\\p{L}]+|(?:(?:یک|دو|سه|چهار|پنج)?‌?شنبه(?:‌ها)?|جمعه(?:‌ها)?|(?:پس ?‌?)?فردا|عصر|صبح|ظهر)(?: ساعت [\\d۰-۹:]+)?`,
    'به ',
  ),
  placeFirst(`(?:ن?(?:می‌)?خورد|ن?می‌خور|ن?بخور)(?:${person}|د|ه)?`, 'زمین'),
  placeFirst(goes, 'مصاحبه|ملاقات|خرید|عیادت', 'برای '),
  placeFirst(puts, 'زمین', 'به '),
  // «افتاد ۱۵ مرداد تالار …»
  [word(`افتاد ([\\d۰-۹]+ (?:${months.join('|')}))`), 'به $1 افتاد'],
  // «افتاد در آب روشن نمی‌شود»
  [word('(افتاد(?:م|ه)?) در (آب|چاه|چاله|استخر|رودخانه)'), 'در $2 $1'],
  // «زنگ زدم به علی», «به علی زنگ زدم»
  [
    word(`${call} (?:به )?((?:${offices}|[\\d۰-۹]+|(?<=به )[\\p{L}\\p{N}‌]+)${few}{0,2})${end}`),
    (all, past, ending, whom) => (hasVerb(whom!) ? all : `با ${whom} تماس ${called.get(past!)}${ending}`),
  ],
  [
    word(`${call} به ([\\p{L}‌]{2,}(?:م|ش|شان|تان|مان))`),
    (_, past, ending, whom) => `با ${whom} تماس ${called.get(past!)}${ending}`,
  ],
  [
    word(`به ((?:(?!به |و )[\\p{L}‌]+ ){1,3})((?:هم )?)${call}`),
    (all, whom, too, past, ending) =>
      hasVerb(whom!.trim()) ? all : `با ${whom}${too}تماس ${called.get(past!)}${ending}`,
  ],
  [
    word(`${call} (${offices})(?= (?:گفت|بگو|بپرس|کسی|هیچ|جواب))`),
    (_, past, ending, whom) => `با ${whom} تماس ${called.get(past!)}${ending}`,
  ],
  [word(`${call}(?! به )`), (_, past, ending) => `تماس ${called.get(past!)}${ending}`],
]
