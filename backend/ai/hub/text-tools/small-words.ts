import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'
import { inPlural } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { isName } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

/** Invisible; a word that has it is known to no rule. */
export const asItStands = '\u2060'

/** «حالم رو به بهبود است», «پنجرهٔ رو به کوچه», «رو به زیاد شدن» */
const towards =
  '(?:بهبود|پایین|بالا|جلو|عقب|رشد|افزایش|کاهش|اتمام|پایان|تمام|خیاب[او]ن|دریا|جنگل|کوه|پارک|قبله|آفتاب|نور|حیاط|کوچه|شمال|جنوب|شرق|غرب|مرگ|موت|گسترش|آینده|پیشرفت|بیرون|دیوار|دوربین|رو|خورشید|باد|نابودی|هدف|وسط|داخل|سربالایی|راه)(?!\\p{L})|[\\p{L}‌]+ (?:شدن|رفتن|بودن)(?!\\p{L})|[\\p{L}‌]+تر(?!\\p{L})'

const isThingIn = (thing: string, word: string) =>
  /^(?:روز|شب|وقت|کار|ماه)$/.test(thing) || (isNoun(thing) && !isWritten(word) && !isName(word))

/** Small words that mean one thing or another, as the words beside them tell. */
export const smallWords: Wording[] = [
  [/(?<!\p{L})تو ?رو خدا(?!\p{L})/gu, 'شما را به خدا'],
  // «از رو بند», «رو جعبه نوشته»
  [/(?<=(?:^|[.!؟\n]\s*|(?<!\p{L})از ))رو(?= (?!به |در |هم |ب\p{L}+ید)\p{L})/gu, 'روی'],
  // «می‌رسونم کار رو،» isn't written in this order.
  [new RegExp(`(?<=[^ش] رو)(?=\\s*(?:[.،؛!؟\\n]|$))|(?<=(?<!\\p{L})رو)(?= به (?:${towards}))`, 'gu'), asItStands],
  [
    new RegExp(
      `${asWord('یکم')}(?=\\s\\p{L})(?! (?:${months.join('|')}|ژانویه|ماه|تا|هر|دوم|در|آن|و)(?!\\p{L}))|${asWord('ی[هک] ?کم')}(?=\\s\\p{L}|[.!؟]|$)`,
      'gu',
    ),
    'کمی',
  ],
  // «تو راهم», «بیاین تو.», «اون تو»
  [/(?<![\p{L}‌])تو(?= راه(?:م|یم|ن|ه|ست)?(?![\p{L}‌]))/gu, 'در'],
  [
    /(?<=([\p{L}‌]+) )تو(?=\s*(?:[.،!؟]|$)| و )/gu,
    (word, verb) => (isVerb(writtenVerb(verb!) ?? verb!.replace(/(?<=..)[تش]$/, '')) || isVerb(verb!) ? 'داخل' : word),
  ],
  // «اسم یکی دیگه روشه», but «بهترین روشه»
  [/(?<!(?<!\p{L})(?:این|آن|اون|\p{L}+ترین|یه|یک|بهتر|همین) )(?<=\p{L} )روشه(?!\p{L})/gu, 'رویش است'],
  // «این کفشا», «بعضی شبا», «این کارو»
  [
    /(?<=(?<!\p{L})(?:این|اون|همین|همون|بعضی|همه|بیشتر|بقیه) )(\p{L}{2,})([او])(?![\p{L}‌])/gu,
    (word, thing, ending) => (isThingIn(thing!, word) ? (ending === 'و' ? `${thing} را` : inPlural(thing!)) : word),
  ],
  // «رقما رو», «سیبایی که»
  [
    /(?<![\p{L}‌])(\p{L}{3,})ا(یی)?(?= (?:ر[وا]|که) )/gu,
    (word, thing, some = '') =>
      isThingIn(thing!, some ? `${thing}ا` : word) &&
      !(some && isAdjective(thing!)) &&
      everydayRank(thing!) !== undefined &&
      everydayRank(word) === undefined &&
      everydayRank(`${thing}ا`) === undefined
        ? inPlural(thing!) + some
        : word,
  ],
  [/(?<=پشت[ ‌])بوم(?!\p{L})/gu, 'بام'],
  [new RegExp(asWord('هر چی'), 'gu'), 'هر چه'],
  [/(?<=(?<!\p{L})همه ?)چی(?!\p{L})/gu, 'چیز'],
  // «همش خرابه», «همش خاموش میشه»
  [/(?<![\p{L}‌])همش(?= (?:خواب|مریض|خسته|ناراحت|عصبی|نگران|دعوا|(?:[\p{L}‌]+ )?ن?می))/gu, 'مدام'],
  [new RegExp(asWord('تو ر[وا] (?:به )?خدا'), 'gu'), 'خواهش می‌کنم'],
  // «چی بپوشم», «با چی», «چی یاد گرفته»
  [/(?<=(?<!\p{L})با )چی(?= [\p{L}‌]+)/gu, 'چه چیزی'],
  [
    new RegExp(`${asWord('چی')}(?= ([\\p{L}‌]+))`, 'gu'),
    (word, next) => (isVerb(next!) || /^(?:کار|فکر)$/.test(next!) ? 'چه' : word),
  ],
  [
    /(?<![\p{L}‌])چی(?= ([\p{L}‌]+) ([\p{L}‌]+))/gu,
    (word, next, verb) => (!isVerb(next!) && (isVerb(verb!) || verb!.endsWith('ه')) ? 'چه چیزی' : word),
  ],
  // «کیا میان؟», and «کیا اسپورتیج» is a car.
  [
    /(?<!(?:ماشین|خودرو|خودروی|شرکت|یه|یک|این) )(?<![\p{L}‌])کیا(?= (?!ر[وا] |سراتو|اسپورتیج|اپتیما|سورنتو)[^.!\n]*(?:؟|ن(?!\p{L})))/gu,
    'چه کسانی',
  ],
  // «کی نوبت منه»: «نزدیکترین وقتتون کیه؟», «مهلتش تا کیه»
  [
    /(?<=(?<!\p{L})(?:تا|(?:وقت|نوبت|تاریخ|جلسه|امتحان|کلاس|عروسی|تولد|مراسم|پرواز|مصاحبه|سررسید|مهلت|تعطیلی|تحویل|آزمون|مرحله)\S*(?: (?:بعدی?|نهایی|اول|آخر))?) )کیه(?!\p{L})/gu,
    'چه زمانی است',
  ],
  [
    /(?<=(?:تک|یک|یه|دو|سه|چهار|[\d۰-۹]) ?)خوابه(?!\p{L})|(?<=(?:در|از|با) )بهت(?!\p{L})|بتونه(?= (?:کن|کرد|کار|کش|زد|را |رو ))|بدم(?= (?:ن?می‌?[اآ]|ن?[یا]?ومد|آمد|نیامد))|بدین(?=[ ‌](?:ترتیب|وسیله|منظور|صورت|جهت|گونه|سان|شرح|معنا|معنی))/gu,
    (word) => `${word}${asItStands}`,
  ],
]
