import { reworded, type Wording } from '#backend/ai/hub/text-tools/reworded.ts'

const digit = '[\\d۰-۹٠-٩]'
const sign = (pattern: string) => new RegExp(pattern.replaceAll('D', digit), 'giu')
const key = '(?:کلید|دکمهٔ?|علامت|عدد)\\s?'

/** What voices would say in English, or leave out. */
const signs: Wording[] = [
  [/ـ/g, ''],
  // «خ انقلاب، ک ۸، پ ۱۲، ط ۳»
  [sign('(?<!\\p{L})پ\\.?\\s?(?=D)'), 'پلاک '],
  [sign('(?<!\\p{L})ک\\.?\\s?(?=D)'), 'کوچهٔ '],
  [sign('(?<!\\p{L})ط\\.?\\s?(?=D)'), 'طبقهٔ '],
  [/(?<!\p{L})(?<!حرف )خ\.?\s(?=\p{L}{3})/gu, 'خیابان '],
  // «۷,۶ درصد»
  [sign('(?<=(?<!D|,)D+),(?=D{1,2}\\s?(?:درصد|[%٪]|کیلو|متر|لیتر|میلی))'), '٫'],
  // What is pressed on a telephone: "*۷۲۴#", "کلید *".
  [sign(`(?<=D|${key})#|#(?=\\sر[او]\\s)`), ' مربع '],
  [sign(`(?<!D\\s?)\\*(?=D)|(?<=\\*D+)\\*(?=D)|(?<=${key})\\*|\\*(?=\\sر[او]\\s)`), ' ستاره '],
  [sign('(?<=D\\s?)[*×x](?=\\s?D)'), ' در '],
  [/°\s?C(?!\p{L})|℃/gu, ' درجهٔ سانتی‌گراد'],
  [/°/g, ' درجه '],
  [sign('(?<=D)\\s?½'), ' و نیم'],
  [/½/g, 'نیم'],
  [/¼/g, 'یک‌چهارم'],
  [/¾/g, 'سه‌چهارم'],
  [/\s?&\s?/g, ' و '],
  [/\s?=\s?/g, ' مساوی '],
  [sign('(?<=D)\\s?\\+\\s?(?=D)'), ' به‌علاوهٔ '],
  [sign('(?<=از\\sD+)\\+'), ''],
  [sign('(?<!D|از\\s)(D{1,4})\\+'), 'بیش از $1'],
  [sign('(?<!D)\\+(?=D)(?!98|۹۸)'), 'مثبت '],
  [/(?<![a-z+]\s?)\s?\+\s?(?=\p{Script=Arabic})/giu, ' به‌علاوهٔ '],
  [/(?<=تومان|تومن|ریال)\s?\/\s?(?=\p{L})/gu, ' برای هر '],
  [/(?<=(?<!\p{L})و)\s?\/\s?(?=یا(?!\p{L}))/gu, ' '],
  [/(?<=\p{Script=Arabic}\s?)(?<![۰-۹٠-٩])\s?\/\s?|\s?\/\s?(?=\p{L})(?![a-z])/giu, '، '],
]

export const spokenSigns = (text: string): string => reworded(text, signs).replace(/ {2,}/g, ' ')
