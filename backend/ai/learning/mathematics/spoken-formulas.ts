import { withoutNumberWords } from './number-words.ts'
import type { Asked } from './steps.ts'
import { withAngles } from './topics/functions.ts'
import { Request } from './word-problems/request.ts'
import { unitOf } from './word-problems/word-problem.ts'
import { wordProblems } from './word-problems/word-problems.ts'

/** Beside these a request is only a part of something longer. A colon may also end what introduces it. */
const before = String.raw`[-+*/^%=\d(]\s*|\d\s*:\s*|[.\p{L}]`
const after = String.raw`\p{L}|\d|\.\d|\s*[-+*/:^%)]| (?:(?:به|ب|با) ?(?:علاوه|اضافه)|منها|ضرب|تقسیم|به توان)`
const number = String.raw`(\d+(?:\.\d+)?)`
const fraction = String.raw`(\d+\/\d+)`
const amount = String.raw`(\d+(?:[./]\d+)?)`
const numbers = '(?: (?:2 )?(?:عدد|اعداد|کسر)(?: ?های)?)'
const of = '(?: از | عدد | of | )'

const wordings: [string, string][] = [
  [`${number} چند ?%(?: از| عدد)? ${number}`, '$1/$2*100'],
  [`${number} ?%${of}?${number}`, '$1/100*$2'],
  [`${fraction}(?: از | عدد | of | از عدد )${fraction}`, '($1)*($2)'],
  [`${fraction}(?: از | عدد | of | از عدد )${number}`, '$1*$2'],
  [`${amount} برابر(?: عدد)? ${number}`, '$1*$2'],
  [`(?:مربع|مجذور|توان دوم)(?: عدد)? ${number}`, '$1^2'],
  [`(?:حاصل ?)?ضرب${numbers}? ${amount} (?:در|و|ضربدر) ${amount}`, '$1*$2'],
  [`(?:حاصل )?تقسیم${numbers}? ${amount} (?:بر|به) ${amount}`, '$1:$2'],
  [`(?:حاصل ?)?(?:جمع|مجموع)${numbers}? ${amount} (?:و|با) ${amount}(?! و)`, '$1+$2'],
  [`(?:حاصل )?تفریق ${amount} از ${amount}`, '$2-$1'],
  [`${amount} (?:را |رو )?(?:بر|به) ${amount} تقسیم`, '$1:$2'],
  [`${amount} (?:را |رو )?(?:در|و) ${amount} (?:را |رو )?(?:در هم )?ضرب`, '$1*$2'],
  [`${amount} (?:را |رو )?(?:با|به|و) ${amount} (?:را |رو )?(?:با هم )?(?:جمع|اضافه)`, '$1+$2'],
  [`${amount} (?:را |رو )?از ${amount} کم`, '$2-$1'],
]

/** Whole requests in words. Within a longer formula their order would be anyone's guess. */
const asRequest = (wording: string) => ({
  asked: new RegExp(`(?<!${before})${wording}(?!${after})`, 'gu'),
  // "3- 20% 350": nobody takes a request from a number.
  listNumber: new RegExp(`^\\(?\\d{1,3}(?:-|\\s?[.):])+\\s+(?=${wording}(?!${after}))`, 'u'),
})
const requests = wordings.map(([wording, formula]) => ({ ...asRequest(wording), formula }))
const problems = wordProblems.flatMap(({ wordings, ...problem }) =>
  wordings.map((wording) => ({ request: new Request(wording, { before, after }), ...problem })),
)

const signWords: [RegExp, string][] = [
  [/(?<=جذر|رادیکال|ریشه دوم) (?:تقریبی|تقریبا)(?= )/g, ''],
  [/\|- ?(\d+(?:\.\d+)?)\|(?= ?[-+*:/^])|(?<=[-+*:/] ?)\|- ?(\d+(?:\.\d+)?)\|/g, '$1$2'],
  [/عدد پی(?!\p{L})|π/gu, '3.14'],
  [/ (?:را|رو) (?=تقسیم|ضرب|به توان|منها)/g, ' '],
  [/ضرب ?در|(?<=\d )ضرب(?= \d)|(?<=\d) times (?=\d)/g, '*'],
  [/تقسیم (?:بر|به)|(?<=\d )تقسیم(?= \d)|divided by/g, ':'],
  [/(?:به|ب|با) ?(?:علاوه|اضافه)(?: ?ی)?(?!\p{L})|(?<=\d )جمع(?= \d)|(?<=\d) plus (?=\d)/gu, '+'],
  [/منها(?: ?ی)?(?!\p{L})|منفی(?= ?[\d(])|(?<=\d) minus (?=\d)/gu, '-'],
  [/(?<![\d.)] ?)(\d+) به توان 1\/2(?!\d)/g, '√$1'],
  [/به توان (\d+\/\d+)/g, '^($1)'],
  [/به توان/g, '^'],
  [/(?:مساوی|برابر)(?: است)? (?:با|است با)(?!\p{L})|مساوی(?: است)?(?!\p{L})/gu, '='],
  [/(?<=[a-z)]) برابر (?=-?\d)/g, '='],
  [/رادیکال|جذر|ریشه دوم/g, '√'],
  [/ایکس/g, 'x'],
  [/(?<=\d)\s*در\s*(?=\d)/g, '*'],
]

const units = 'تومان|تومن|ریال|دلار|کیلو ?متر|سانتی ?متر|متر|کیلو ?گرم|کیلو|گرم|لیتر|نفر|دقیقه|روز'

/** What is said in words as a formula: "یک سوم ۲۷", "۲۵ را بر ۵ تقسیم کن", "۳ به توان ۲". */
export function spokenFormulas(text: string, notes: string[], told: Asked = {}): string {
  let signs = withAngles(withoutMixedNumbers(withoutNumberWords(text), notes), notes)
    .replace(/درصد(?:ه(?!\p{L}))?|percent/gu, '%')
    .replace(/(?<!(?:\d|چند)\s?)%\s?(\d+)/g, '$1%')
  if (/\d ?چند ?% ?(?:از|عدد|\d)/.test(signs)) told.unit = 'درصد'
  const unnumbered = signs.replace(/^\(?\d{1,3}(?:-|\s?[.):])+\s+(?=\p{L}{2})/u, '')
  for (const { request, formula, reason, unit = unitOf } of problems) {
    const match = request.find(unnumbered)
    const asked = match && formula(match.found)
    if (!asked) continue
    signs = `${unnumbered.slice(0, match.start)} ${asked}${unnumbered.slice(match.end)}`
    told.reason = typeof reason === 'function' ? reason(match.found) : reason
    told.unit = typeof unit === 'function' ? unit(match.found) : unit
    break
  }
  for (const { asked, listNumber, formula } of requests) signs = signs.replace(listNumber, '').replace(asked, formula)
  for (const [word, plain] of signWords) signs = signs.replace(word, plain)
  // "350 × 20%"; what a percentage after a plus means is anyone's guess.
  signs = signs.replace(/(\d+(?:\.\d+)?) ?%(?= ?\*)|(?<=\* ?)(\d+(?:\.\d+)?) ?%/g, (_, one = '', other = '') => {
    return `(${one || other}/100)`
  })
  return withoutUnit(signs, told)
}

/** "2 1/2" is 5/2. */
function withoutMixedNumbers(text: string, notes: string[]): string {
  return text.replace(
    /(?<![\d./^]\s*)(\d+) (?:و )?(\d+)\/(\d+)(?![\d.]|\s*[\^/])/g,
    (written, whole: string, top: string, bottom: string) => {
      if (Number(top) >= Number(bottom)) return written
      const value = `${Number(whole) * Number(bottom) + Number(top)}`
      notes.push(`عدد مخلوط را به کسر تبدیل کردیم: $${whole} \\frac{${top}}{${bottom}} = \\frac{${value}}{${bottom}}$.`)
      return `${value}/${bottom}`
    },
  )
}

/** One unit that all amounts of a sum share, or the only amount of a product has, is the result's too. */
function withoutUnit(signs: string, told: Asked): string {
  const united = new RegExp(`(\\d)\\s?(${units})(?!\\p{L})`, 'gu')
  const found = [...signs.matchAll(united)].map(([, , unit]) => unit!)
  const [unit] = found
  if (!unit || found.some((other) => other !== unit)) return signs
  const plain = signs.replace(united, '$1')
  const isSum = !/[*/:^%]/.test(plain) && found.length === plain.match(/\d+(?:\.\d+)?/g)?.length
  const isDivisor = new RegExp(`[:/]\\s*[\\d.]+\\s?(?:${units})`).test(signs)
  const isProduct = found.length === 1 && !isDivisor && !/[-+^%]/.test(plain)
  if (!isSum && !isProduct) return signs
  told.unit = unitOf({ unit })
  return plain
}
