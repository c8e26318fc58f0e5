import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { Answerer } from './answer.ts'

const units: Record<string, number> = { هزار: 1e3, میلیون: 1e6, ملیون: 1e6, میلیارد: 1e9 }
const counts = ['دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت', 'هشت', 'نه', 'ده']
const anyCount = `(\\d+|${counts.join('|')}|شیش)`
const countOf = (said: string): number =>
  /\d/.test(said) ? Number(said) : counts.indexOf(said.replace('شیش', 'شش')) + 2

const sum =
  /(\d+(?:[.,]\d+)*) ?(هزار|میلیون|ملیون|میلیارد)?(?: ?و ?(\d+) ?(هزار)?)? ?(?:توما?ن)?(?!\p{L}| ?(?:نفر|تا |درصد|سال|روز|ماه))/gu
const people = new RegExp(
  `(?:بین|میان|تقسیم بر|تقسیم به) (?:ما )?${anyCount} ?(?:نفر|تا)|(?<!\\p{L})${anyCount} نفر(?:یم|ی|ه|ن| بودیم| هستیم| شدیم|یم؟)?(?!\\p{L})`,
  'u',
)
const asksShare = /نفری|هر ?(?:نفر|کس|کدوم)|سهم|دنگ|تقسیم/u
const half = /(?:(یکی|یه نفر|یک نفر|دو نفر|دوتا)(?:مون|شون|مان|شان|\S*)? )(?:\S+ )?نصف/u
const missing =
  /(?<!\p{L})(یکی|یه نفر|یک نفر|دو نفر|دوتا)(?:مون|شون)? (?:\S+ )?(?:نده|نمی ?ده|نداد|نیاد|نیومد|نیست|مهمون)/u
const added = /(?<!\p{L})(یکی|یه نفر|یک نفر|دو نفر|دوتا)(?: دیگه| هم)* (?:بیاد|بیان|اضافه|اومد)/u

const asTold = (amount: number) => persianDigits(Math.round(amount).toLocaleString('en')).replaceAll(',', '٬')

/** «۲ میلیون و ۷۵۰» of money leaves the thousand unsaid. */
function amountsIn(text: string): number[] {
  return [...text.matchAll(sum)].map(([, first, unit, second, thousand]) => {
    const whole = Number(first!.replaceAll(',', '')) * (units[unit ?? ''] ?? 1)
    const rest = Number(second ?? 0) * (thousand || (unit && unit !== 'هزار') ? 1e3 : 1)
    return whole + rest
  })
}

/** «۳ میلیون و ۷۵۰ رو بین ۴ نفر تقسیم کن», and then «یکیمون نصف بقیه میده» */
export const sharedSum: Answerer = ({ text, earlierMessages, earlierReplies }) => {
  const read = (said: string) => latinDigits(plainText(said)).replace(/[\u200c\s]+/g, ' ')
  const own = read(text)
  const goesOn =
    /^(?:در )?نفری|^سهم هر نفر/.test(earlierReplies.at(-1) ?? '') &&
    [half, missing, added].some((change) => change.test(own))
  const asked = goesOn ? `${read(earlierMessages.findLast((said) => people.test(read(said))) ?? '')} ${own}` : own
  const [, between, are] = people.exec(asked) ?? []
  const amounts = amountsIn(asked.replace(people, ' ')).filter((amount) => amount >= 1000)
  if (
    !(between ?? are) ||
    amounts.length !== 1 ||
    !(between || asksShare.test(asked)) ||
    /درصد|ضربدر|تخفیف/.test(asked)
  )
    return undefined
  const several = (said?: string) => (said ? (/دو/.test(said) ? 2 : 1) : 0)
  const halves = several(half.exec(asked)?.[1])
  const shares =
    countOf((between ?? are)!) + several(added.exec(asked)?.[1]) - several(missing.exec(asked)?.[1]) - halves / 2
  if (shares < 1) return undefined
  const share = amounts[0]! / shares
  const whole = `جمع: ${asTold(amounts[0]!)} تومان`
  if (halves === 0) return { text: `نفری ${asTold(share)} تومان\n\n${whole}، ${persianDigits(shares)} نفر.` }
  const those = halves === 1 ? 'آن که نصف می‌دهد' : 'هر کدام از آن دو که نصف می‌دهند'
  return { text: `نفری ${asTold(share)} تومان و ${those} ${asTold(share / 2)} تومان\n\n${whole}.` }
}
