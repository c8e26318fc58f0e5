import { latinDigits } from '#backend/core/digits.ts'

const slashes = /(?<![\d۰-۹/٫.])([۰-۹]+)\/([۰-۹]+)(?![\d۰-۹/])/g
/** «۲/۵ ساعت» is two and a half hours, but «۱/۲ ساعت» half an hour. */
const measured =
  /^[\s\u200c]*(?:ثانیه|دقیقه|ساعت|روز|هفته|ماه|سال|میلی|سانت|متر|کیلو|مایل|گرم|مثقال|تن(?!\p{L})|لیتر|میلیون|میلیارد|درصد|[٪%])/u
const usualParts = ['1/2', '1/3', '2/3', '1/4', '3/4']

/** On Persian keyboards "/" stands for the decimal point as well as for a fraction's line. */
export function readSlashes(text: string): { text: string; note?: string; unclear?: string } {
  const written = [...text.matchAll(slashes)].map(({ 0: whole, 1: top, 2: bottom, index }) => {
    const [above, below] = [latinDigits(top!), latinDigits(bottom!)]
    const isMeasured = measured.test(text.slice(index + whole.length)) && !usualParts.includes(`${above}/${below}`)
    return { whole, above, below, isMeasured, isImproper: Number(above) > Number(below) }
  })
  if (written.length === 0) return { text }
  // «نمره‌های ۱۸ و ۱۵/۵ و ۲۰»: reports write marks so.
  const isMark = ({ above, below }: (typeof written)[number]) =>
    /نمره|معدل|میانگین/.test(text) && Number(above) > 4 && Number(above) < 20 && /^(?:5|25|50|75)$/.test(below)
  const decimal = written.every(isMark)
    ? written[0]
    : written.find(({ above, below, isMeasured }) => isMeasured || /^0/.test(above) || /^(?:0|1$)/.test(below))
  if (decimal) {
    const note = `خط کج را ممیز خواندیم: «${decimal.whole}» یعنی $${decimal.above}.${decimal.below}$.`
    return { text: text.replace(slashes, '$1.$2'), note }
  }
  const isAlone = written.length === 1 && !/[\d۰-۹a-z]/i.test(text.replace(slashes, ''))
  const improper = written.find(({ isImproper, above }) => isImproper && above.length > 1)
  const doubtful = improper ?? (written.every(({ isImproper }) => isImproper) ? written[0] : undefined)
  const isInBrackets = doubtful && text.includes(`(${doubtful.whole})`)
  if (doubtful && !isAlone && !isInBrackets) {
    const { whole } = doubtful
    const unclear = `«${whole}» می‌تواند کسر باشد یا عدد اعشاری. عدد اعشاری را با نقطه بنویسید (${whole.replace('/', '.')}) و کسر را در پرانتز: (${whole}).`
    return { text, unclear }
  }
  return { text, note: 'خط کج را خط کسری خواندیم؛ عدد اعشاری را با ممیز بنویسید، مانند ۳٫۵.' }
}

/** "3:20" is no division by twenty. */
export function timeIn(text: string): string | undefined {
  return text.match(/(?<![\d۰-۹:.])(?:[01۰۱]?[\d۰-۹]|[2۲][0-3۰-۳]):[0-5۰-۵][\d۰-۹](?![\d۰-۹:])/)?.[0]
}

/**
 * The question's own number, as in "5) 2 + 3" or "5- 3x = 9". In "12- 5" it is part of the sum; "12- 5 + 3" may be
 * either, unless its digits differ from the others'.
 */
export function withoutListNumber(formula: string, text: string, notes: string[]): string | undefined {
  const [start, bracketed, listed] = /^(?:\(?(\d{1,3})\s?\)|(\d{1,3})[.-](?=\s))\s*(?=\S)/.exec(formula) ?? []
  if (!start || (formula.startsWith('(') && /^[-+*/:^=)]/.test(formula.slice(start.length)))) return formula
  const rest = formula.slice(start.length)
  if (start.includes('-')) {
    if (!/[-+*/:^√=]/.test(rest)) return formula
    const hasTwoKinds = /[۰-۹]/.test(text) && /[0-9]/.test(text)
    if (!hasTwoKinds && (!/[a-z]/.test(rest) || /\d- /.test(rest))) return undefined
  }
  notes.push(`${bracketed ?? listed} را شمارهٔ سؤال خواندیم، نه بخشی از آن.`)
  return rest
}

/** An "x" between numbers is a times sign, a number behind an "x" its power: as it is typed, and as photos are read. */
export function withPowersAndTimes(signs: string, notes: string[]): string {
  const letters = signs.match(/x/g)?.length ?? 0
  const between = signs.match(/(?<=\d\s*)x(?=\s*\d)/g)?.length ?? 0
  const isEquation = /=\s*[^\s?=]/.test(signs)
  if (letters > 0 && letters === between && !isEquation) return signs.replaceAll('x', '*')
  // "3x2 = 12" may be either.
  if (letters === between) return signs
  const withPowers = signs.replace(/x([23])(?![\d.x(])/g, 'x^$1')
  if (withPowers !== signs) notes.push('x2 را x به توان ۲ خواندیم.')
  return withPowers
}
