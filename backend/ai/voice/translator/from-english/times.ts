import { countAt } from '../grammar/amounts.ts'
import type { Token } from '../grammar/tokens.ts'
import { monthIn, timeAt } from '../phrases/when.ts'

interface FoundTime {
  text: string
  next: number
}

const units: Record<string, string> = {
  second: 'ثانیه',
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
  'at weekends': 'آخر هفته‌ها',
  'at dawn': 'سپیده‌دم',
  'until then': 'تا آن موقع',
  'the next day': 'روز بعد',
  'the day after': 'روز بعد',
  'another time': 'یک وقت دیگر',
  'every half hour': 'هر نیم ساعت',
  'every half an hour': 'هر نیم ساعت',
  'since morning': 'از صبح',
  'since the morning': 'از صبح',
  'since noon': 'از ظهر',
  'since midnight': 'از نیمه‌شب',
  'by then': 'تا آن موقع',
  'since then': 'از آن موقع',
  'around midnight': 'حدود نیمه‌شب',
  'about midnight': 'حدود نیمه‌شب',
  'around midday': 'حدود ظهر',
  'by night': 'شب',
  'by day': 'روز',
  'at dusk': 'غروب',
  'at sunset': 'غروب',
  'at sunrise': 'طلوع آفتاب',
  'at lunchtime': 'وقت ناهار',
  'at bedtime': 'وقت خواب',
  'in time': 'به‌موقع',
  'every other day': 'یک روز درمیان',
  'around noon': 'حدود ظهر',
  'in a minute': 'یک دقیقهٔ دیگر',
  'in a moment': 'یک لحظهٔ دیگر',
  'at first': 'اولش',
  'at last': 'بالاخره',
  'in the end': 'در نهایت',
  'from now on': 'از این به بعد',
  'one day': 'یک روز',
  'some day': 'یک روز',
  'in those days': 'آن روزها',
  'a long time ago': 'خیلی وقت پیش',
  'not long ago': 'چند وقت پیش',
  'next time': 'دفعهٔ بعد',
  'last time': 'دفعهٔ قبل',
  'this time': 'این بار',
  'the whole day': 'تمام روز',
  'the whole time': 'تمام مدت',
  'the whole night': 'تمام شب',
  'once or twice a week': 'هفته‌ای یکی دو بار',
  'once or twice a month': 'ماهی یکی دو بار',
  'the day before yesterday': 'پریروز',
  'at the end of the month': 'آخر ماه',
  'at the end of the week': 'آخر هفته',
  'at the end of the year': 'آخر سال',
  'at the beginning of the month': 'اول ماه',
  'all the time': 'همیشه',
  'for a long time': 'مدت زیادی',
  'in the meantime': 'در این فاصله',
  'so far': 'تا حالا',
  'in the past': 'در گذشته',
  'right now': 'الان',
  'at the same time': 'هم‌زمان',
  'on time': 'به‌موقع',
  'after a while': 'بعد از مدتی',
  'a few days ago': 'چند روز پیش',
  'a few weeks ago': 'چند هفته پیش',
  'a few months ago': 'چند ماه پیش',
  'a few years ago': 'چند سال پیش',
  'a few minutes ago': 'چند دقیقه پیش',
  'in a few days': 'چند روز دیگر',
  'in a few minutes': 'چند دقیقهٔ دیگر',
  'in a few weeks': 'چند هفتهٔ دیگر',
  'for a few days': 'چند روز',
  'for a few minutes': 'چند دقیقه',
  'for a few weeks': 'چند هفته',
  'for a few hours': 'چند ساعت',
  'this year': 'امسال',
  'for a moment': 'یک لحظه',
  'for hours': 'ساعت‌ها',
  'for days': 'روزها',
  'for weeks': 'هفته‌ها',
  'for months': 'ماه‌ها',
  'for years': 'سال‌ها',
  'for a while': 'مدتی',
  'for a minute': 'یک دقیقه',
  'once a day': 'روزی یک بار',
  'once a week': 'هفته‌ای یک بار',
  'once a month': 'ماهی یک بار',
  'once a year': 'سالی یک بار',
  'this month': 'این ماه',
  'this week': 'این هفته',
  'at this time': 'در حال حاضر',
  'every weekend': 'هر آخر هفته',
  'before bed': 'قبل از خواب',
  'before dark': 'قبل از تاریکی هوا',
  'after dark': 'بعد از تاریکی هوا',
  'after work': 'بعد از کار',
  'after school': 'بعد از مدرسه',
  'on cold nights': 'در شب‌های سرد',
  'on cold days': 'در روزهای سرد',
  'on hot days': 'در روزهای گرم',
  'on rainy days': 'در روزهای بارانی',
  'over the weekend': 'آخر هفته',
  'at the weekend': 'آخر هفته',
  'on the first day of each month': 'روز اول هر ماه',
  'on the first day of every month': 'روز اول هر ماه',
  'on the first of each month': 'اول هر ماه',
  'on the first of every month': 'اول هر ماه',
  'on the first of the month': 'اول ماه',
  'on the first of next month': 'اول ماه آینده',
  'for ages': 'مدت زیادی',
  'in ages': 'مدت زیادی',
  'at all times': 'همیشه',
  'for the first time': 'برای اولین بار',
  'for the last time': 'برای آخرین بار',
  'on the same day': 'در یک روز',
  'all my life': 'تمام عمرم',
  'my whole life': 'تمام عمرم',
  'at any moment': 'هر لحظه',
  'for too long': 'مدت زیادی',
  'during this time': 'در این مدت',
  'during that time': 'در آن مدت',
  'the evening before': 'شب قبل',
  'the day before': 'روز قبل',
  'the night before': 'شب قبل',
  'every time': 'هر بار',
  'each time': 'هر بار',
  'just now': 'همین الان',
  'in an emergency': 'در مواقع اضطراری',
  'for the rest of your life': 'تا آخر عمر',
  'for the rest of my life': 'تا آخر عمر',
  'for the rest of his life': 'تا آخر عمر',
  'for the rest of her life': 'تا آخر عمر',
  'for the rest of the day': 'بقیهٔ روز',
  'for the rest of the week': 'بقیهٔ هفته',
  'at lunch': 'سر ناهار',
  'at dinner': 'سر شام',
  'at breakfast': 'سر صبحانه',
  'on the way home': 'در راه خانه',
  'on the way back': 'در راه برگشت',
  'on the way to work': 'در راه محل کار',
  'on the way to school': 'در راه مدرسه',
  'one hour before': 'یک ساعت قبل',
  'an hour before': 'یک ساعت قبل',
  'in that case': 'در این صورت',
  'in this case': 'در این مورد',
  'by accident': 'اتفاقی',
  'by chance': 'اتفاقی',
  'by mistake': 'به اشتباه',
  'by air': 'با هواپیما',
  'every other week': 'یک هفته در میان',
  'on the weekend': 'آخر هفته',
  'on weekdays': 'روزهای هفته',
}

/** When, how long or how often, the longest first. */
export function timesAt(tokens: readonly Token[], at: number): FoundTime[] {
  const word = tokens[at]?.plain ?? ''
  const found: FoundTime[] = []
  // "I have been awake since four"
  const hour = word === 'since' ? countAt(tokens, at + 1, 'en') : undefined
  if (
    hour &&
    hour.next === at + 2 &&
    /^(?:two|three|four|five|six|seven|eight|nine|ten|eleven|twelve)$/.test(tokens[at + 1]!.plain) &&
    (!tokens[at + 2] || /^[,.]|^(and|but|so|this|yesterday)$/.test(tokens[at + 2]!.plain))
  )
    found.push({ text: `از ساعت ${hour.pair.fa}`, next: at + 2 })
  const known = at < tokens.length ? timeAt(tokens, at, 'en') : undefined
  if (known) found.push(known)
  for (const count of [6, 5, 4, 3, 2]) {
    const text =
      others[
        tokens
          .slice(at, at + count)
          .map(({ plain }) => plain)
          .join(' ')
      ]
    if (text) found.push({ text, next: at + count })
  }
  // "at the age of sixty"
  const age = /^at the age of$/.test(
    tokens
      .slice(at, at + 4)
      .map(({ plain }) => plain)
      .join(' '),
  )
    ? countAt(tokens, at + 4, 'en')
    : undefined
  if (age) found.push({ text: `در ${age.pair.fa} سالگی`, next: age.next })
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
  // "from twelve to two"
  const [from, until] = [at + 1, at + 3].map((place) => countAt(tokens, place, 'en'))
  const isHours =
    word === 'from' &&
    /^(to|until|till)$/.test(tokens[at + 2]?.plain ?? '') &&
    from?.next === at + 2 &&
    until?.next === at + 4 &&
    !/^(?!(?:and|but|on|every|so|because)$)[a-z]/.test(tokens[at + 4]?.plain ?? '')
  if (isHours) found.push({ text: `از ساعت ${from!.pair.fa} تا ${until!.pair.fa}`, next: at + 4 })
  const named = (one: string) => (one === 'مه' ? 'ماه مه' : one)
  if (month) found.push({ text: `${befores[word]} ${named(month)}`, next: at + 2 })
  // "from May to September"
  const isRange = month && word === 'from' && /^(to|until|till)$/.test(tokens[at + 2]?.plain ?? '')
  const end = isRange ? monthIn('en')(tokens.slice(at + 3, at + 4)) : undefined
  if (month && end) found.push({ text: `از ${named(month)} تا ${named(end)}`, next: at + 4 })
  // "every day except Sunday"
  for (const { text, next } of [...found]) {
    const other = tokens[next]?.plain === 'except' ? timeAt(tokens, next + 1, 'en', 'moment') : undefined
    if (other) found.push({ text: `${text} به جز ${other.text}`, next: other.next })
  }
  // "in the afternoons and at weekends"
  for (const { text, next } of [...found]) {
    const more = /ها$/.test(text) && tokens[next]?.plain === 'and' ? timesAt(tokens, next + 1)[0] : undefined
    if (more && /ها$/.test(more.text)) found.push({ text: `${text} و ${more.text}`, next: more.next })
  }
  const longest = new Map<number, FoundTime>()
  for (const time of found) if (!longest.has(time.next)) longest.set(time.next, time)
  return [...longest.values()].sort((one, other) => other.next - one.next)
}
