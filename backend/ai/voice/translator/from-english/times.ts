import { countAt } from '../grammar/amounts.ts'
import type { Token } from '../grammar/tokens.ts'
import { monthIn, timeAt } from '../phrases/when.ts'

interface FoundTime {
  text: string
  next: number
}

const units: Record<string, string> = {
  minute: 'دقیقه',
  hour: 'ساعت',
  day: 'روز',
  night: 'شب',
  week: 'هفته',
  month: 'ماه',
  year: 'سال',
}
const periods: Record<string, string> = { day: 'روزی', week: 'هفته‌ای', month: 'ماهی', year: 'سالی' }
const unitOf = (token: Token | undefined) => units[token?.plain.replace(/s$/, '') ?? '']

/** "20 minutes", "an hour", "two and a half hours" */
export function spanAt(tokens: readonly Token[], at: number): FoundTime | undefined {
  const isOne = /^an?$/.test(tokens[at]?.plain ?? '')
  const count = isOne ? { pair: { fa: 'یک' }, next: at + 1 } : countAt(tokens, at, 'en')
  const isHalf =
    count &&
    tokens
      .slice(count.next, count.next + 3)
      .map(({ plain }) => plain)
      .join(' ') === 'and a half'
  const next = count ? count.next + (isHalf ? 3 : 0) : at
  const unit = count && unitOf(tokens[next])
  return unit ? { text: `${count.pair.fa} ${unit}${isHalf ? ' و نیم' : ''}`, next: next + 1 } : undefined
}

const befores: Record<string, string> = {
  from: 'از',
  since: 'از',
  until: 'تا',
  till: 'تا',
  by: 'تا',
  in: 'در',
  before: 'قبل از',
  after: 'بعد از',
}

const others: Record<string, string> = {
  'at this time': 'در حال حاضر',
  'every weekend': 'هر آخر هفته',
  'before bed': 'قبل از خواب',
  'before dark': 'قبل از تاریکی هوا',
  'after dark': 'بعد از تاریکی هوا',
  'after work': 'بعد از کار',
  'after school': 'بعد از مدرسه',
  'on weekdays': 'روزهای هفته',
}

/** When, how long or how often, the longest first. */
export function timesAt(tokens: readonly Token[], at: number): FoundTime[] {
  const word = tokens[at]?.plain ?? ''
  const found: FoundTime[] = []
  const known = at < tokens.length ? timeAt(tokens, at, 'en') : undefined
  if (known) found.push(known)
  for (const count of [3, 2]) {
    const text =
      others[
        tokens
          .slice(at, at + count)
          .map(({ plain }) => plain)
          .join(' ')
      ]
    if (text) found.push({ text, next: at + count })
  }
  const span = spanAt(tokens, at)
  if (span) {
    const [first, second] = [tokens[span.next]?.plain, tokens[span.next + 1]?.plain ?? '']
    // "three days a week"
    if (/^(an?|per)$/.test(first ?? '') && periods[second])
      found.push({ text: `${periods[second]} ${span.text}`, next: span.next + 2 })
    const way = { earlier: 'زودتر', early: 'زودتر', later: 'بعد', late: 'دیرتر', ago: 'پیش' }[first ?? '']
    if (way) found.push({ text: `${span.text} ${way}`, next: span.next + 1 })
  }
  // "for the last three years"
  if (
    /^(for|in|over|during)$/.test(word) &&
    tokens[at + 1]?.plain === 'the' &&
    /^(last|past|next)$/.test(tokens[at + 2]?.plain ?? '')
  ) {
    const long = spanAt(tokens, at + 3)
    if (long)
      found.push({ text: `در ${long.text} ${tokens[at + 2]!.plain === 'next' ? 'آینده' : 'گذشته'}`, next: long.next })
  }
  if (word === 'for') {
    const long = spanAt(tokens, at + 1)
    if (long) found.push({ text: long.text, next: long.next })
  }
  const month = befores[word] ? monthIn('en')(tokens.slice(at + 1, at + 2)) : undefined
  if (month) found.push({ text: `${befores[word]} ${month === 'مه' ? 'ماه مه' : month}`, next: at + 2 })
  const longest = new Map<number, FoundTime>()
  for (const time of found) if (!longest.has(time.next)) longest.set(time.next, time)
  return [...longest.values()].sort((one, other) => other.next - one.next)
}
