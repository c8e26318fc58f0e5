import { plainQuestion, withDecimals } from '../plain-question.ts'
import { withoutCourtesy } from '../question-words.ts'
import type { Told } from './scenes/telling.ts'
import { stemOf } from './stories/nouns.ts'

interface Unit {
  /** What it measures; a thing measures itself, and «تا» any thing. */
  kind: string
  size: number
  name: string
}

interface Amount {
  value: string
  unit: Unit
}

/** «هر بسته ۱۲ مداد» */
interface Rate {
  per: Amount
  amount: Amount
}

const measures: [kind: string, units: Record<string, number>][] = [
  ['زمان', { ثانیه: 1, دقیقه: 60, ساعت: 3600, روز: 86_400, هفته: 604_800 }],
  ['ماه', { ماه: 1, سال: 12 }],
  ['جرم', { گرم: 1, کیلو: 1000, کیلوگرم: 1000, تن: 1_000_000 }],
  ['حجم', { سی‌سی: 1, میلی‌لیتر: 1, لیتر: 1000 }],
  ['طول', { سانت: 1, سانتی‌متر: 1, متر: 100, کیلومتر: 100_000 }],
  ['مساحت', { 'متر مربع': 1 }],
  ['پول', { تومان: 1, تومن: 1 }],
  ['ریال', { ریال: 1 }],
]
const anything = 'تا'

function unitOf(written: string): Unit {
  const plain = written.replace(/[ \u200c]/g, '')
  for (const [kind, units] of measures)
    for (const [name, size] of Object.entries(units))
      if (new RegExp(`^${name.replace(/[ \u200c]/g, '')}(?:ه|ی|یی|ست|ش|ئه|م)?$`).test(plain))
        return { kind, size, name: name.replace('تومن', 'تومان') }
  return /^(?:تا|عدد|دانه|دونه)(?:یی|ی|ست|ش|ه)*$/.test(plain)
    ? { kind: anything, size: 1, name: '' }
    : { kind: stemOf(written), size: 1, name: written }
}

const isThing = ({ kind }: Unit) => kind !== anything && !measures.some(([one]) => one === kind)
const isAlike = (one: Unit, other: Unit) =>
  one.kind === other.kind || (one.kind === anything && isThing(other)) || (other.kind === anything && isThing(one))

const value = String.raw`(?<![\d./])(?<value>\d+(?:\.\d+)?)(?![\d/]|\.\d)`
const unit = String.raw`(?:(?:تا|عدد|دونه|دانه) )?(?<unit>متر ?مربع|سانتی ?متر|میلی ?لیتر|سی ?سی|کیلو ?(?:متر|گرم)|\p{L}{2,})`
const between = String.raw`[^\d.;?]{0,25}?`
const patterns = {
  /** «هر ۸ ساعت ۱ قرص» */
  each: new RegExp(
    String.raw`(?<!\p{L})هر (?:(?<count>\d+) )?(?<per>\p{L}{2,})(?!\p{L})${between}${value} ?${unit}`,
    'u',
  ),
  /** «کیلویی ۴۰ هزار تومان» */
  every: new RegExp(
    String.raw`(?<!\d ?|\p{L})(?<per>کیلو|متر|لیتر|ساعت|روز|شب|ماه|سال|ترم|جلسه|نفر|هفته|دانه|دونه|عدد)(?:یی| ?ای|انه|ی)(?!\p{L})${between}${value} ?${unit}`,
    'u',
  ),
  /** «کیسه‌های ۲۵ کیلویی» */
  kind: new RegExp(
    String.raw`(?<per>\p{L}{2,}?)(?: ?های?)?(?: ی)? ${value} ?(?<unit>کیلو|گرم|لیتر|متر|سانتی ?متر|سانت|نفر|تا|عدد|صفحه|میلی ?لیتر|سی ?سی)(?:یی|ی|ه)+(?!\p{L})`,
    'u',
  ),
  amount: new RegExp(`${value} ?${unit}`, 'u'),
  asked: new RegExp(String.raw`(?<!\p{L})چند ?${unit}`, 'u'),
}

/** «چند می‌شود» */
const verbs = /^(?:می|در|است|شد|بود|باید|بد|خرید|تمام|تموم|هزینه|خرج|پول)/
const question = /(?<!\p{L})(?:چند|چقد|چه )/gu
/** These make it more than a way from one unit to the next. */
const other = new RegExp(
  `%|(?:بیش|کم|بزرگ|کوچک|گران|گرون|ارزان|ارزون|بلند|کوتاه|سنگین|سبک) ?تر|(?<!\\p{L})(?:${[
    'نصف\\p{L}*|خالی\\p{L}*|سالم\\p{L}*|شکست\\p{L}*|سوخت\\p{L}*|مجانی\\p{L}*|رایگان|یکی(?:ش|شون|شان|مون|مان)|تخفیف|بقیه|باقی|مانده|مونده|می ?مون|می ?مان|اضافه|دیگر|دیگه|برابر|سود|ضرر|خراب\\p{L}*|به? ?جز|غیر|یا|بین|کم|پیش|ثابت|ورودی',
    'احتمال|فاصله|در ?می[او]ن|درخت|نهال|تیر|چراغ|ستون|متوسط|میانگین|سرعت|برگشت|برمی|برگرد|با هم|روی هم|حداقل|حداکثر|از اول|وزن هر',
  ].join('|')})(?!\\p{L})|(?<!\\p{L})ن(?:می|دار|بود|یست)`,
  'u',
)
/** «… ماهی چندتا؟» asks for a month's, and «و یه لیوان آب» is an amount without a number. */
const unseen =
  /(?:سالی|سالانه|ماهی|ماهانه|هفته ?ای|هفتگی|روزی|روزانه|ساعتی|هر (?:سال|ماه|هفته|روز|ساعت))(?!\p{L})[^\d]*(?:چند|چقد)| و (?:یه|یک|1) /u
const longest = 300

/**
 * From what is known to what is asked, by what each unit has of the next: «۴۵۰ کیلو گندم» in «کیسه‌های ۲۵ کیلویی», «هر
 * کیسه ۶۰۰ هزار تومان». Each amount is needed once, and there is but one way.
 */
export function byRates(text: string): Told | undefined {
  const plain = text.length <= longest ? plainQuestion(text) : undefined
  if (plain?.match(question)?.length !== 1 || other.test(plain) || unseen.test(plain)) return undefined
  let rest = withDecimals(withoutCourtesy(plain))
    .replace(/(?<!\p{L})یکی(?!\p{L})/gu, '1 عدد ;')
    .replace(/(?<!\d )شبانه ?روز/g, '1 روز')
  const take = (pattern: RegExp) => {
    const match = pattern.exec(rest)
    if (match) rest = `${rest.slice(0, match.index)} ; ${rest.slice(match.index + match[0].length)}`
    return match?.groups
  }
  const amountOf = ({ value = '1', unit = '' }: Record<string, string | undefined>): Amount => ({
    value,
    unit: unitOf(unit),
  })

  const word = take(patterns.asked)?.unit ?? ''
  const asked = verbs.test(word) ? '' : word
  const rates: Rate[] = []
  for (const pattern of [patterns.each, patterns.every, patterns.kind])
    for (let found = take(pattern); found; found = take(pattern))
      rates.push({ per: amountOf({ value: found.count, unit: found.per }), amount: amountOf(found) })
  const found = take(patterns.amount)
  // «بستهٔ ۳۰ تایی» alone is one of them.
  const known = found ? amountOf(found) : rates.length > 1 ? rates.pop()?.amount : undefined
  const money = rates.find(({ amount }) => amount.unit.kind === 'پول')?.amount.unit
  // «کیلویی ۱۲۵ تومن» means thousands.
  const sums = [known, ...rates.flatMap(({ per, amount }) => [per, amount])].filter((one) => one?.unit.kind === 'پول')
  if (sums.some((one) => Number(one!.value) < 1000) && /\d{5}/.test(plain)) return undefined
  const wanted = asked
    ? unitOf(asked)
    : /طول|وقت|زمان|مدت/.test(plain)
      ? undefined
      : (money ?? (rates.length === 1 ? rates[0]!.amount.unit : undefined))
  return known && wanted && rates.length > 0 && !/\d/.test(rest) ? alongRates(known, rates, wanted) : undefined
}

const converted = (formula: string, from: Unit, to: Unit) =>
  from.size === to.size
    ? formula
    : from.size > to.size
      ? `${formula}*${from.size / to.size}`
      : `${formula}:${to.size / from.size}`
const times = (sign: string, value: string) => (value === '1' ? '' : `${sign}${value}`)

function alongRates(known: Amount, rates: readonly Rate[], wanted: Unit): Told | undefined {
  let [formula, at, left] = [known.value, known.unit, [...rates]]
  while (left.length > 0) {
    const steps = left.flatMap((rate) => [
      ...(isAlike(at, rate.per.unit) ? [{ rate, from: rate.per, to: rate.amount }] : []),
      ...(isAlike(at, rate.amount.unit) ? [{ rate, from: rate.amount, to: rate.per }] : []),
    ])
    const [step, ...others] = steps
    if (!step || others.length > 0) return undefined
    formula = `${converted(formula, at, step.from.unit)}${times(':', step.from.value)}${times('*', step.to.value)}`
    at = step.to.unit
    left = left.filter((rate) => rate !== step.rate)
  }
  if (!isAlike(at, wanted) || isAlike(known.unit, wanted)) return undefined
  return {
    formula: converted(formula, at, wanted),
    reason: 'از مقدار معلوم شروع می‌کنیم و با هر نسبت یک قدم به واحد خواسته‌شده نزدیک می‌شویم.',
    unit: wanted.name || known.unit.name,
    isCounted: isThing(wanted) || wanted.kind === anything,
  }
}
