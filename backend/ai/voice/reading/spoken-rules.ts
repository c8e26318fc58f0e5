import { isNamed, type Place } from './named-digits.ts'
import { digitWords, numberWords, ordinalWords } from './number-words.ts'
import { spokenDays } from './spoken-days.ts'
import { amountWords, inGroups, phoneWords } from './spoken-numbers.ts'
import { alone, dash, noMeasure, type SpokenRule } from './spoken-rule.ts'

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
const fractions: Record<string, string> = {
  '1/2': 'یک‌دوم',
  '1/3': 'یک‌سوم',
  '2/3': 'دو‌سوم',
  '1/4': 'یک‌چهارم',
  '3/4': 'سه‌چهارم',
  '50/50': 'پنجاه پنجاه',
  '24/7': 'بیست و چهار ساعته در هفت روز هفته',
}
const siteEndings: Record<string, string> = { ir: 'آی آر', com: 'کام', net: 'نِت', org: 'اُرگ' }

const isSet = ({ before, after }: Place) =>
  /(?<!\p{L})(?:والیبال|تنیس|پینگ‌?پنگ|بدمینتون|ست|ست‌ها)(?!\p{L})/u.test(before) &&
  (/\d[-–]\d+،\s$/.test(before) || /^،\s\d+[-–]\d/.test(after))

const isScore = (place: Place) => isSet(place) || isResult(place)

const isResult = ({ before, after }: Place) =>
  /(?<!\p{L})(?:برد|بردیم|باخت|باختیم|نتیجهٔ?|بازی|شکست|مساوی|تساوی|پیروز|برنده|پنالتی|دربی|فینال|مسابقه)(?!\p{L})/u.test(
    `${/[^.،؟!\n]*$/.exec(before)} ${/^[^.،؟!\n]*/.exec(after)}`,
  )

function pairWords(from: string, to: string, place: Place): string {
  if (isNamed(from, place)) return inGroups(from) + (to.length < 3 ? ' تا ' : '، ') + inGroups(to)
  // «۴-۸۸۷۷۶۶۵۱» are four numbers.
  if (isNamed(to, place) && from.length === 1 && to.length > 6) return `${inGroups(to)} تا ${numberWords(Number(from))}`
  if (isNamed(to, place)) return `${inGroups(from)}، ${inGroups(to)}`
  const [first, last] = [from, to].map((number) => Number(number.replace(/[,٬]/g, '').replace(/[/٫]/, '.')))
  const isRange = first! < last! && !isScore(place)
  const sign = isRange || /ساعت\s$/.test(place.before) ? ' تا ' : isScore(place) ? ' بر ' : '، '
  return amountWords(from) + sign + amountWords(to)
}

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
      `(?:(?:\\+|00)?98[- ]?(?:\\(0\\))?|0)9(?:[- ]?\\d){9}\\+?|(?:\\+|00)98[- ]?\\d{2}[- ]?${local}|\\(0\\d{2,3}\\)\\s?${local}|0\\d{2,3}(?:${dash}| )${local}|021\\d{4,5}`,
    ),
    say: ([all]) => phoneWords(all!),
  },
  {
    type: 'ordinal',
    pattern: /(\d+)[\s\u200c]?ا?(م|مین)(?!\p{L})(?<!\d\s?م)/gu,
    say: ([, number, ending]) => ordinalWords(Number(number), ending!),
  },
  // Somebody has typed it from right to left.
  {
    type: 'phone',
    pattern: alone(`(${local})${dash}(0\\d{2})`),
    say: ([, number, area]) => phoneWords(area! + number!),
  },
  // Several lines of one office.
  { type: 'phone', pattern: /(?<=\d{6})-(?=\d{1,2}(?![\d-]))/g, say: () => '، ' },
  ...spokenDays,
  {
    type: 'code',
    pattern: alone('\\d+(?:-\\d+){2,}'),
    say: ([all]) => all!.split('-').map(inGroups).join('، '),
  },
  {
    type: 'number',
    pattern:
      /(?<=(?:مرحلهٔ?|گام|اسلاید|صفحهٔ?)\s\d+|(?:امتیاز|نمره)[^\d]{0,12}\d+|نظر[^/]{0,20}\s|\d[.٫]\d)\/(?=(?:5|10|20|100)(?!\d)|(?<=(?:مرحلهٔ?|گام|اسلاید|صفحهٔ?)\s\d+\/)\d)/g,
    say: () => ' از ',
  },
  {
    type: 'number',
    pattern: alone("\\d{1,3}([./٫،'])\\d{3}(?:\\1\\d{3})*(?=(\\s?(?:تومان|تومن|ریال|نفر|عدد))?)"),
    say([all, sign, unit], { before }) {
      const parts = all!.split(sign!)
      const isWhole = unit || all!.endsWith('000') || /(?:قیمت|مبلغ|هزینهٔ?|دلار|یورو|سکه|طلا)\s$/.test(before)
      if (isWhole) return numberWords(Number(parts.join('')))
      return parts.map(digitWords).join(sign === '،' || parts.length > 2 ? '، ' : ' ممیز ')
    },
  },
  {
    type: 'fraction',
    pattern: alone(`(?<!(?:پلاک|کلاس)\\s)(?:[12]/3|[13]/4|1/2|50/50|24/7)${noMeasure}`),
    say: ([all]) => fractions[all!],
  },
  // Blood pressure.
  { type: 'number', pattern: /(?<=فشار[^\d.]{0,20}\d{1,3})\/(?=\d)|(?<=\d)\/(?=\d{1,3}\sفشار)/g, say: () => ' روی ' },
  {
    type: 'money',
    pattern: new RegExp(`([%٪$€£﷼])\\s?(${amount})`, 'g'),
    say: ([, sign, number]) => `${amountWords(number!)} ${signs[sign!]}`,
  },
  { type: 'money', pattern: /(?<=\d)\s?([%٪$€£﷼])/g, say: ([, sign]) => ` ${signs[sign!]}` },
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
  { type: 'number', pattern: /(\d+)-(?=\s?درجه)/g, say: ([, number]) => `منفی ${number}` },
  {
    type: 'number',
    pattern: alone(amount),
    say([number], place) {
      const parts = number!.split('/')
      if (parts.length > 2) return parts.map(amountWords).join('، ')
      if (
        parts.some((part) => isNamed(part, place)) ||
        (parts[1] && /شمارهٔ?\s$/.test(place.before)) ||
        (/^\d\d$/.test(parts[1] ?? '') && /سایز\s$/.test(place.before)) ||
        (parts[1] && /(?:کلاس|پلاک)\s$/.test(place.before))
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
  { type: 'address', pattern: /(?<=[a-z\d])\.(?=[a-z])/gi, say: () => ' دات ' },
  { type: 'address', pattern: /(?<=[a-z\d]\.[a-z]{2,})\/(?=[a-z\d])/gi, say: () => ' اسلش ' },
  { type: 'address', pattern: /@(?=[a-z\d])/gi, say: () => ' اَت ' },
  { type: 'address', pattern: /(?<=[a-z\d])_(?=[a-z\d])/gi, say: () => ' آندرلاین ' },
  { type: 'address', pattern: /(?<=[a-z\d])-(?=[a-z\d-]+\.(?:ir|com|net|org))/gi, say: () => ' خط تیره ' },
]
