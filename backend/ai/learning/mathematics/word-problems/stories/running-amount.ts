import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainQuestion, withDecimals } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { article, type Told } from '../scenes/telling.ts'

const left = 'بقیه|باقی ?مانده|باقی ?مونده|باقی|مابقی|(?:آن|اون|ان)چه|چیزی که|مانده|مونده'
/** «یک سوم بقیه» */
const ofRest = new RegExp(`^ ?(?:از )?(?:${left})(?!\\p{L})`, 'u')
/** «یک چهارمش»: of the thing itself. */
const ofAll = /^ ?(?:آن|اون|اش|ش|رو|را|پولم|پول)(?!\p{L})/u
const asksWhatIsLeft =
  /(?:چند|چقد).*(?:مانده|مونده|ماند|موند|می ?مان|می ?مون|باقی)|(?:الان|حالا|آخر).*(?:چند|چقد)|(?:چند|چقد).*(?:(?:دارم|داره|دارد|داریم)(?!\p{L})|پس ?انداز می)/u
const asksElse =
  /(?<!\p{L})(?:کل|اول|قبل\p{L}*|هر|بین|سهم|نفری|جمعا|روی هم|%|بیشتر|کمتر|کدام|کدوم|لازم|روز دیگ\p{L}*|هفته|هزینه|سود|با هم)(?!\p{L})/u
const gone =
  /خورد|خوند|خواند|داد|می ?د[مه]|فروخ|خراب|خرج|گم|شکس|برداشت|مصرف|استفاده|هدیه|بخشید|باخت|پیاده|ترکید|سوخ|پوسید|گندید|قسط|اجاره|پرداخت|رفت|کنار گذاشت/u
const come = /(?<!\p{L})(?:برگشت|پس|برد|گرفت|پیدا|اضافه|سوار|جایزه|خرید|چید|آمد|اومد)/u
const given = /(?:به(?:ش|م|شون|مون)|به من) (?:\S+ )?داد|داد(?:ن|ند)? به(?:ش|م)(?!\p{L})/u
const bought = /خرید|کتاب|خوراکی|لباس/u

interface Step {
  amount: string
  /** What is said from there to the next amount. */
  said: string
}

const amounts = /(?<![\d./])(\d+\/\d+|\d+(?:\.\d+)? ?%|\d+(?:\.\d+)?(?: برابر)?)(?![\d/])/g

function stepsOf(told: string): Step[] {
  const found = [...told.matchAll(amounts)]
  return found.map(({ 0: amount, index }, at) => ({
    amount,
    said: told.slice(index + amount.length, found[at + 1]?.index),
  }))
}

const isMoney = (said: string) => /^ ?(?:توم|ریال)/.test(said)
/** «۶ تاش», «۵۰ صفحه» of a book's pages. */
function isAlike(first: string, said: string): boolean {
  if (isMoney(first) || isMoney(said)) return isMoney(first) && isMoney(said)
  const [thing = '', other = ''] = [first, said].map((one) => /^ ?(\p{L}+)/u.exec(one)?.[1]?.slice(0, 3))
  return /^(?:تا|عدد|دان|دون)/.test(other) || thing === other
}

/** Whether it is more or less then; told by the next verb, or by the last where none follows: «… و یک سوم بقیه رو قسط». */
function directionOf(steps: readonly Step[], at: number, hasMoney: boolean): 1 | -1 | undefined {
  // «علی ۱۲ سیب داشت و رضا ۳ سیب. علی ۴ سیب داد»: what comes next says nothing of these three.
  const isShare = /[/%]/.test(steps[at]!.amount)
  const near = [steps[at]!, ...(isShare ? steps.slice(at + 1) : []), ...steps.slice(1, at).reverse()]
  for (const { said } of near) {
    if (given.test(said)) return 1
    const isLess = gone.test(said) || (hasMoney && bought.test(said))
    const isMore = come.test(said) && !(hasMoney && bought.test(said))
    if (isLess !== isMore) return isLess ? -1 : 1
    if (isLess || said.split(/[ ،,.]+/).some((word) => isVerb(word) && !/^(?:بود|مانده|مونده|هست|است)/.test(word)))
      return undefined
  }
  return undefined
}

/** Whether somebody takes a share of what was left: then no formula for shares of one whole may answer. */
export const takesOfRest = (text: string): boolean =>
  new RegExp(`(?:\\d/\\d+|\\d ?%) (?:از )?(?:${left})(?!\\p{L})`, 'u').test(plainQuestion(text) ?? '')

/** What is left of something that grows and shrinks, step by step: «یک چهارمش را خواندم و بعد یک سوم بقیه را». */
export function runningAmount(text: string): Told | undefined {
  const plain = text.length < 300 ? plainQuestion(text) : undefined
  const [, told = '', question = ''] =
    /^(.*[.،؛?])([^.،؛]*(?:چند|چقد)[^.،؛]*)$/su.exec(withDecimals(withoutCourtesy(plain ?? ''))) ?? []
  if (!asksWhatIsLeft.test(question) || asksElse.test(question) || /\d/.test(question)) return undefined
  if (
    /(?<!\p{L})(?:هر|روزی|ماهی|هفته ?ای|نفری|کیلویی|متری|دونه ?ای|دانه ?ای|تایی|سود|تخفیف|قیمت|یا|جز|بجز|دوباره)(?!\p{L})/u.test(
      told,
    )
  )
    return undefined
  const steps = stepsOf(told.replace(article, ''))
  const [first, ...others] = steps
  if (!first || others.length < 2 || /[/%]|برابر/.test(first.amount)) return undefined
  const hasMoney = isMoney(first.said)
  let now = first.amount
  let isWhole = true
  for (const [index, { amount, said }] of others.entries()) {
    const way = directionOf(steps, index + 1, hasMoney)
    if (!way) return undefined
    const share = amount.includes('%') ? `${amount.replace(/ ?%/, '')}/100` : amount
    if (/برابر/.test(amount)) {
      if (!ofRest.test(said) || way < 0) return undefined
      now = `(${now}+${amount.replace(/ برابر/, '')}*${now})`
    } else if (/[/%]/.test(amount)) {
      if (way > 0) return undefined
      // «۴۰ درصدش اجاره، ۳۰ درصدش خوراک», but «نصف مسافرا» of those who are there then.
      const isOfFirst = !ofRest.test(said) && (isWhole || ofAll.test(said))
      if (isOfFirst && !isWhole) return undefined
      now = isOfFirst ? `(${now}-${share}*${first.amount})` : `${now}*(1-${share})`
      if (!isOfFirst) isWhole = false
    } else {
      if (!isAlike(first.said, said)) return undefined
      now = `(${now}${way > 0 ? '+' : '-'}${amount})`
      isWhole = false
    }
  }
  const [, unit = ''] = /^ ?(\p{L}{2,})/u.exec(first.said) ?? []
  const isMeasured = hasMoney || /^(?:کیلو|لیتر|متر|گرم)/.test(unit)
  return {
    formula: now,
    reason: 'قدم‌به‌قدم پیش می‌رویم؛ «بقیه» یعنی آنچه تا آن وقت مانده است.',
    unit: unit === 'تا' ? undefined : unit.replace('تومن', 'تومان').replace(/^کیلو$/, 'کیلوگرم'),
    isCounted: !isMeasured,
  }
}
