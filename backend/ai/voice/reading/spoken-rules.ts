import { latinDigits } from '#backend/core/digits.ts'
import { digitWords, months, numberWords } from './number-words.ts'

interface SpokenRule {
  type: string
  pattern: RegExp
  /** Nothing where the voices already read it well. */
  say: (match: string, ...parts: string[]) => string | undefined
}

const d = '[\\d۰-۹٠-٩]'
const alone = (pattern: string) => new RegExp(`(?<![\\d۰-۹٠-٩.,٫٬])${pattern}(?![\\d۰-۹٠-٩])`, 'g')
const amount = `${d}+(?:[,٬]${d}{3})*(?:[.٫]${d}+)?`

function amountWords(written: string): string {
  const [whole = '', fraction] = latinDigits(written).replace(/[,٬]/g, '').split(/[.٫]/)
  if (whole.length > 15) return digitWords(whole)
  return numberWords(Number(whole)) + (fraction ? ` ممیز ${digitWords(fraction)}` : '')
}

/** "0912", "123", "45", "67": the way people say phone numbers. */
function phoneWords(written: string): string {
  const digits = latinDigits(written).replace(/\D/g, '')
  const first = digits.startsWith('09') ? 4 : 3
  const rest = digits.slice(first)
  const groups = [digits.slice(0, first), ...(rest.match(rest.length % 2 ? /^\d{3}|\d{2}/g : /\d{2}/g) ?? [])]
  return groups.map(digitWords).join('، ')
}

const siteEndings: Record<string, string> = { ir: 'آی آر', com: 'کام', net: 'نِت', org: 'اُرگ' }

/** What would be read wrong as it is written; where two want the same signs, the first one has them. */
export const spokenRules: SpokenRule[] = [
  { type: 'phone', pattern: alone(`[0۰٠]${d}{2,3}[- ]?${d}{3,4}[- ]?${d}{2}[- ]?${d}{2}`), say: phoneWords },
  {
    type: 'date',
    pattern: alone(`(${d}{4})/(${d}{1,2})/(${d}{1,2})`),
    say(_, ...parts) {
      const [year, month, day] = parts.slice(0, 3).map((part) => Number(latinDigits(part)))
      const name = year! < 1600 ? months[month! - 1] : undefined
      return name && `${numberWords(day!)} ${name} ${numberWords(year!)}`
    },
  },
  {
    type: 'time',
    pattern: alone(`(${d}{1,2}):(${d}{2})`),
    say(_, hour, minute) {
      const [hours, minutes] = [Number(latinDigits(hour!)), Number(latinDigits(minute!))]
      return numberWords(hours) + (minutes ? ` و ${numberWords(minutes)} دقیقه` : '')
    },
  },
  { type: 'percent', pattern: alone(`(${amount})\\s?[%٪]`), say: (_, number) => `${amountWords(number!)} درصد` },
  { type: 'percent', pattern: alone(`[%٪]\\s?(${amount})`), say: (_, number) => `${amountWords(number!)} درصد` },
  { type: 'money', pattern: new RegExp(`\\$\\s?(${amount})`, 'g'), say: (_, number) => `${amountWords(number!)} دلار` },
  {
    type: 'range',
    pattern: alone(`(${amount})\\s?[–-]\\s?(${amount})`),
    say: (_, from, to) => `${amountWords(from!)} تا ${amountWords(to!)}`,
  },
  {
    type: 'number',
    pattern: alone(amount),
    say: (number) => (/^\p{N}{1,3}$/u.test(number) ? undefined : amountWords(number)),
  },
  {
    type: 'address',
    pattern: /(?<=[a-z\d])\.(ir|com|net|org)(?![\p{L}\d])/giu,
    say: (_, ending) => ` دات ${siteEndings[ending!.toLowerCase()]}`,
  },
]
