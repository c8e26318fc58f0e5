import { amount, day, number } from '#backend/ai/hub/text-tools/times-and-amounts.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial } from '#backend/ai/hub/words/verbs.ts'

type Matter = 'offer' | 'price' | 'delivery' | 'time' | 'place' | 'phone' | 'other'

export interface Fact {
  text: string
  about: Matter
  /** What a film shows with it: a few words, and a picture. */
  written?: string
  picture?: string
}

/** "۳ میلیون و ۸۰۰ هزار تومان"; most people say "تومن". */
export const money = `(?:(?:${number}|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده) (?:میلیون|میلیارد) و )?(?:${amount}|${number}(?:[.,٬٫]${number})*(?: ?هزار| میلیون| میلیارد)? ?(?:تومن|تومان|ت)(?!\\p{L})|${number}(?:[.,٬٫]${number})* (?:میلیون|میلیارد)(?: و ${number})?(?=$|[،.]| (?:با|و|فقط|به)(?!\\p{L})))`

/** «یک و ۸۵۰», «۳۸۰», «دو میلیون و نیم»: whoever sells something leaves the unit out. */
const bare =
  /^(?:(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|[\d۰-۹]{1,3})(?: میلیون)? و (?:نیم|صد|دویست|سیصد|چهارصد|پانصد|پونصد|ششصد|شیشصد|هفتصد|هشتصد|نهصد|[\d۰-۹]{2,3})(?: میلیون)?|(?!(?:1[34]|۱[۳۴])[\d۰-۹]{2}$)[\d۰-۹]{2,4})$/u

/** «متری ۳۹۰», «پرسی از ۲۲۰» */
const byTheUnit =
  '^(?:کیلو|متر|نفر|ساعت|شب|روز|ماه|ترم|پرس|جفت|گرم|مثقال|لیوان|اسکوپ|لیتر|سیخ|برش|(?:دو?نه|دانه|جلسه|بسته|شیشه|جعبه|شاخه|اصله|صفحه|کاسه|شانه)‌?ا?)یی? (?:از )?[\\d۰-۹]{2,4}$'

const time = new RegExp(
  `(?<!\\p{L})(?:${day}|${number} (?:روز|ساعت|هفته)|ساعت(?! ?‌?(?:مچی|دیواری|هوشمند))|امروز|امشب|تا (?:آخر|پایان)|until|today|tomorrow)(?!\\p{L})`,
  'iu',
)

const matters: [Matter, RegExp][] = [
  // A card has sixteen figures.
  ['phone', /(?<![\d۰-۹][ -]?)(?:\+|00|۰۰)?[\d۰-۹][\d۰-۹ -]{8,13}[\d۰-۹](?![ -]?[\d۰-۹])/],
  ['delivery', /(?<!\p{L})(?:ارسال|پیک(?!\p{L})|تحویل|پست می|shipping|delivery)/iu],
  [
    'offer',
    /(?<!(?:بدون|بی) )تخفیف|حراج|رایگان|اشانتیون|(?<!(?:بیعانه|اجرت|کارمزد|پیش‌?پرداخت|سود|الکل|نخ|پنبه).*)(?:درصد(?!ی)|[٪%])|(?<!\p{L})آف(?!\p{L})|\boff\b|\bfree\b|\bsale\b/iu,
  ],
  [
    'price',
    new RegExp(
      `${money}|${byTheUnit}|(?<!\\p{L})(?:قیمت|(?:شبی|روزی|ماهی|ساعتی|نفری|متری|کیلویی) ${number} (?:هزار|میلیون))|\\$|\\d tomans?\\b`,
      'u',
    ),
  ],
  ['place', /آدرس|نشانی|خیابان|میدان|پاساژ|پلاک|(?<!(?:[\d۰-۹]|یک|دو|سه|چهار|پنج|شش) )طبقه/],
  ['time', time],
]

const without = ['بدون', 'بی']

/** «ارسال نداریم» and «تعویض نمی‌شود»; «بدون شکر» praises. */
export const isDenied = (text: string): boolean =>
  readWords(text).list.some(({ text: word }) => !without.includes(word) && isDenial(word))

export const matterOf = (text: string): Matter =>
  bare.test(text) ? 'price' : isDenied(text) ? 'other' : (matters.find(([, words]) => words.test(text))?.[0] ?? 'other')

export const factOf = (text: string): Fact => ({ text, about: matterOf(text) })

/** Many leave the unit out: «کیلویی ۹۸۰». */
export const isPriced = (text: string): boolean =>
  text.split(/\n|، /).some((piece) => bare.test(piece)) ||
  /[\d۰-۹] ?(?:هزار|میلیون|میلیارد|تومن|تومان|ت)(?!\p{L})|(?:یی|ای) [\d۰-۹]{2,}(?![\d۰-۹]| (?:سال|نفر|متر|روز|ماه|دقیقه))/u.test(
    text,
  )
