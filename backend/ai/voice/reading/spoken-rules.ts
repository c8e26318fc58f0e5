import { digitWords, ordinalWords } from '#backend/core/number-words.ts'
import { isNamed } from './named-digits.ts'
import { months, spokenDays } from './spoken-days.ts'
import { amountWords, inGroups, phoneWords } from './spoken-numbers.ts'
import { pairWords } from './spoken-pairs.ts'
import { alone, dash, type SpokenRule } from './spoken-rule.ts'
import { inParts, spokenSlashes } from './spoken-slashes.ts'

const amount = '\\d+(?:[,٬]\\d{3})*(?:[./٫]\\d+)*'

const local =
  '(?:\\d{4}[- ]\\d{4}|\\d{2}(?:[- ]\\d{2}){3}|\\d{3}[- ]\\d{3}[- ]\\d{2}|\\d{4}[- ]\\d{2}[- ]\\d{2}|\\d{4,8})'

const signs: Record<string, string> = {
  '%': 'درصد',
  '٪': 'درصد',
  $: 'دلار',
  '€': 'یورو',
  '£': 'پوند',
  '﷼': 'ریال',
}
const siteEndings: Record<string, string> = { ir: 'آی آر', com: 'کام', net: 'نِت', org: 'اُرگ' }

/** What would be read wrong as it is written; where two want the same signs, the first one has them. */
export const spokenRules: SpokenRule[] = [
  {
    type: 'card',
    pattern: alone('(?:\\d{4}[- ]?){3}\\d{4}|IR[- ]?\\d{2}(?:[- ]?\\d){22}'),
    say: ([all]) => (all!.startsWith('IR') ? 'آی آر، ' : '') + inGroups(all!.replace(/\D/g, '')),
  },
  {
    type: 'phone',
    pattern: alone(
      `(?:(?:\\+|00)?98[- ]?(?:\\(0\\))?|0)9(?:[- .]?\\d){9}\\+?|(?:\\+|00)98[- ]?\\d{2}[- ]?${local}|\\(0\\d{2,3}\\)\\s?${local}|0\\d{2,3}(?:${dash}| )${local}|021\\d{4,5}`,
    ),
    say: ([all]) => phoneWords(all!),
  },
  // «شمارهٔ ۰۹۱۲ خود»
  { type: 'phone', pattern: alone('09\\d\\d'), say: ([all]) => digitWords(all!) },
  {
    type: 'ordinal',
    pattern: new RegExp(
      `(\\d+)[\\s\\u200c]?ا?(م|مین)(?!\\p{L})(?<!(?<!(?:قرن|تا|از|روز|کوچهٔ?|چاپ|(?:نفر|رتبهٔ?|مقام|جلسهٔ?|امام|فرزند|دورهٔ?)(?:\\s\\d+م\\s(?:و|یا))?)\\s)(?<!\\d)\\d+\\s?م(?!\\s(?:${months.join('|')})))`,
      'gu',
    ),
    say: ([, number, ending]) => ordinalWords(Number(number), ending!),
  },
  // Somebody has typed it from right to left.
  {
    type: 'phone',
    pattern: alone(`(${local})${dash}(0\\d{2})`),
    say: ([, number, area]) => phoneWords(area! + number!),
  },
  // Several lines of one office.
  { type: 'phone', pattern: /(?<=\d{6})(?<!\d-\d+-\d+)-(?=\d{1,2}(?![\d-]))/g, say: () => '، ' },
  ...spokenDays,
  {
    type: 'code',
    pattern: alone('\\d+(?:-\\d+){2,}'),
    say: ([all]) => all!.split('-').map(inGroups).join('، '),
  },
  ...spokenSlashes,
  // Spectacles and weather.
  {
    type: 'number',
    pattern:
      /(?<=(?:چشم|عینک|لنز|دمای?|طبقهٔ?|پارکینگ)[^\d\n]{0,12}(?:[-−]\s?\d+(?:[./٫]\d+)?\s(?:و|تا)\s)?)[-−]\s?(?=\d)|(?<=(?:چپ|راست):?\s)[-−](?=\d+[./٫]\d)/g,
    say: () => 'منفی ',
  },
  {
    type: 'number',
    pattern: /(?<=(?:چشم|عینک|لنز|چپ|راست|دمای?)[^\d\n]{0,12}(?:\d+-?\s(?:تا|الی|و)\s)?)(\d+(?:[./٫]\d+)?)-(?!\s?\d)/g,
    say: ([, number]) => `منفی ${amountWords(number!)}`,
  },
  {
    type: 'money',
    pattern: new RegExp(`(?<!\\d\\s?)([%٪$€£﷼])\\s?(${amount})(\\s(?:هزار|میلیون|میلیارد)(?!\\p{L}))?`, 'gu'),
    say: ([, sign, number, scale = '']) => `${amountWords(number!)}${scale} ${signs[sign!]}`,
  },
  { type: 'money', pattern: /(?<=\d-?)\s?([%٪$€£﷼])/g, say: ([, sign]) => ` ${signs[sign!]}` },
  {
    type: 'range',
    pattern: alone(`(${amount})${dash}(${amount})`),
    say: ([, from, to], place) => pairWords(from!, to!, place),
  },
  {
    type: 'number',
    pattern: /(?<![\d%٪]\s?)[-−](?=\d+(?:[./٫]\d+)?(?:\s(?:تا|الی|و)\s[-−]?\d+)?\s?(?:درجه|درصد|[%٪]))|−(?=\d)/g,
    say: () => 'منفی ',
  },
  // What a bank writes before an amount, or behind it.
  {
    type: 'number',
    pattern: /(?<=(?:برداشت|انتقال|حساب|مانده|موجودی|تراز)\s?:?\s?)[-−](?=\d{1,3}(?:,\d{3})+(?!\d))/g,
    say: () => 'منفی ',
  },
  {
    type: 'number',
    pattern: /(?<![\d,])(\d{1,3}(?:,\d{3})+)-(?=\s*(?:\n|$))/g,
    say: ([, number]) => `منفی ${amountWords(number!)}`,
  },
  {
    type: 'number',
    pattern: /(?<![\d./٫])(\d+(?:[./٫]\d+)?)-(?=\s?(?:(?:تا|الی|و)\s[-−]?\d+-?\s?)?(?:درجه|درصد|[%٪]))/g,
    say: ([, number]) => `منفی ${amountWords(number!)}`,
  },
  {
    type: 'number',
    pattern: alone(amount),
    say([number], place) {
      const parts = number!.split('/')
      const areYears = parts.length > 1 && parts.every((part) => part.length > 3)
      if (parts.length > 2 || areYears) return parts.map(amountWords).join('، ')
      if (
        parts.some((part) => isNamed(part, place)) ||
        (/^\d\d$/.test(parts[1] ?? '') && /سایز\s$/.test(place.before)) ||
        (parts[1] && new RegExp(`(?<!(?:میانگین|معدل|نمرهٔ?)\\s)${inParts}$`).test(place.before)) ||
        (/^\d\d\/\d\d$/.test(number!) && /(?<!\p{L})سال(?: تحصیلی)?\s$/u.test(place.before))
      ) {
        return parts.map(inGroups).join('، ') + (/^ \d/.test(place.after) ? '،' : '')
      }
      return /^\d{1,3}$/.test(number!) ? undefined : amountWords(number!)
    },
  },
  { type: 'address', pattern: /(?:https?:\/\/)(?:www\.)?|(?<![a-z\d])www\./gi, say: () => '' },
  {
    type: 'address',
    pattern: /(?<=[a-z\d])\.(ir|com|net|org)(?![\p{L}\d])/giu,
    say: ([, ending]) => ` دات ${siteEndings[ending!.toLowerCase()]}`,
  },
  // "M.D." is said as it is.
  { type: 'address', pattern: /(?<=[a-zA-Z\d])(?<!(?<![a-zA-Z])[A-Z])\.(?=[a-zA-Z])/g, say: () => ' دات ' },
  { type: 'address', pattern: /(?<=[a-z\d]\.[a-z]{2,})\/(?=[a-z\d])/gi, say: () => ' اسلش ' },
  { type: 'address', pattern: /@(?=[a-z\d])/gi, say: () => ' اَت ' },
  { type: 'address', pattern: /(?<=[a-z\d])_(?=[a-z\d])/gi, say: () => ' آندرلاین ' },
  { type: 'address', pattern: /(?<=[a-z\d])-(?=[a-z\d-]+\.(?:ir|com|net|org))/gi, say: () => ' خط تیره ' },
]
