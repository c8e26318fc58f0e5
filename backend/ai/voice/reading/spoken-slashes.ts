import { digitWords, numberWords, ordinalWords } from '#backend/core/number-words.ts'
import { alone, noMeasure, type SpokenRule } from './spoken-rule.ts'

const fractions: Record<string, string> = {
  '1/2': 'یک‌دوم',
  '1/3': 'یک‌سوم',
  '2/3': 'دو‌سوم',
  '1/4': 'یک‌چهارم',
  '3/4': 'سه‌چهارم',
  '50/50': 'پنجاه پنجاه',
  '60/40': 'شصت چهل',
  '70/30': 'هفتاد سی',
  '80/20': 'هشتاد بیست',
  '24/7': 'بیست و چهار ساعته در هفت روز هفته',
}

/** Of what has parts with numbers of their own: «کلاس ۷/۲». */
export const inParts =
  '(?:پلاک|کوچهٔ?|شیفت|دادنامهٔ?|پروندهٔ?|بخشنامهٔ?|کلاس|پایهٔ?|فصل|بخش|پارت|طبقهٔ?|درس|تمرین|بند|شکل|شمارهٔ?|ویندوز|اندروید)(?:\u200c?های)?\\s(?:\\d+/\\d+\\s?(?:و|،|تا)\\s)?'

const fractionWords = (part: string, whole: string) => `${numberWords(Number(part))}‌${ordinalWords(Number(whole), 'م')}`

/** "/" between two numbers, where it is no decimal sign. */
export const spokenSlashes: SpokenRule[] = [
  // Memory of telephones.
  {
    type: 'number',
    pattern: new RegExp(
      `(?<=(?<![\\d.,/])(?:[23468]|12|16))/(?=(?:32|64|128|256|512)(?!\\s?(?:تومان|تومن|ریال|نفر))${noMeasure})`,
      'g',
    ),
    say: () => '، ',
  },
  {
    type: 'number',
    pattern:
      /(?<=(?:مرحلهٔ?|گام|اسلاید|صفحهٔ?)\s\d+|(?:امتیاز|نمره)[^\d]{0,12}\d+|نظر[^/]{0,20}\s|\d[.٫]\d)\/(?=(?:5(?<=(?<!\d)[0-5](?:[.٫]\d)?\/5)|10|20|100)(?!\d)|(?<=(?:مرحلهٔ?|گام|اسلاید|صفحهٔ?)\s\d+\/)\d)/g,
    say: () => ' از ',
  },
  { type: 'number', pattern: new RegExp(`(?<=(?<![\\d./,])\\d{2})/(?=100${noMeasure})`, 'g'), say: () => ' از ' },
  // «۸۵/۱۰۰ گرفتم»
  {
    type: 'number',
    pattern: /(?<=(?<![\d/])\d{1,3})\/(?=[1-9]0{1,2}\s(?:\p{L}+\s)?(?:گرفت|درست|شد))/gu,
    say: () => ' از ',
  },
  {
    type: 'number',
    pattern: alone("\\d{1,3}([./٫،'])\\d{3}(?:\\1\\d{3})*(?!\\1\\d)(?=(\\s?(?:تومان|تومن|ریال|نفر|عدد))?)"),
    say([all, sign, unit], { before, after }) {
      const parts = all!.split(sign!)
      const isWhole =
        unit || all!.endsWith('000') || /(?:قیمت|مبلغ|هزینهٔ?|دلار|یورو|سکه|طلا|رتبهٔ?|جمعیت|تعداد)\s$/.test(before)
      if (isWhole && !/^\s?(?:میلیون|میلیارد)/.test(after)) return numberWords(Number(parts.join('')))
      return parts.map(digitWords).join(sign === '،' || parts.length > 2 ? '، ' : ' ممیز ')
    },
  },
  {
    type: 'fraction',
    pattern: alone(`(?<!${inParts})(?:[12]/3|[13]/4|1/2|50/50|60/40|70/30|80/20|24/7)${noMeasure}`),
    say: ([all]) => fractions[all!],
  },
  // Inches.
  {
    type: 'fraction',
    pattern: /(?<=(?:پیچ|مهره|لوله|شیلنگ|اتصال|آچار|شیر)ٔ?\s)([1357])\/(4|8|16)(?!\d)/g,
    say: ([, part, whole]) => fractionWords(part!, whole!),
  },
  { type: 'number', pattern: alone(`(10|20|100)/\\1${noMeasure}`), say: ([, all]) => `${all} از ${all}` },
  { type: 'number', pattern: alone(`([1-9])/10${noMeasure}`), say: ([, part]) => `${part} از 10` },
  { type: 'date', pattern: alone(`(\\d{1,2})/(1[12])${noMeasure}`), say: ([, one, other]) => `${one}، ${other}` },
  // «۱/۵ از بودجه»
  {
    type: 'fraction',
    pattern: alone('([1-8])/([2-9])(?=\\s(?:از\\s(?!\\d)|کل\\s))'),
    say: ([, part, whole]) => (Number(part) < Number(whole) ? fractionWords(part!, whole!) : undefined),
  },
  {
    type: 'range',
    pattern: alone('(\\d{1,2})/(\\d{1,2})(?=\\s?نفر)'),
    say: ([, from, to]) =>
      Number(from) < Number(to) ? `${numberWords(Number(from))} تا ${numberWords(Number(to))}` : undefined,
  },
  { type: 'number', pattern: /(?<=مقیاس\s1)\/(?=\d)/g, say: () => ' به ' },
  // Tyres.
  { type: 'number', pattern: /(?<=\d{3})\/(?=\d\d\s?Z?R\s?\d)/g, say: () => '، ' },
  // Blood pressure.
  {
    type: 'number',
    pattern: new RegExp(`(?<=(?<![\\d.,/])1[0-8]0)/(?=(?:[6-9]0|1[01]0)${noMeasure})`, 'g'),
    say: () => ' روی ',
  },
  {
    type: 'number',
    pattern: /(?<=فشار[^\d.]{0,20}\d{1,3})\/(?=\d)(?!\d+\s?(?:بار|اتمسفر|پاسکال|psi))|(?<=\d)\/(?=\d{1,3}\sفشار)/g,
    say: () => ' روی ',
  },
]
