/*
 * Reads phrases of time and rate at one position in a row of Persian tokens, such as how long,
 * since when, how much longer or how often. Each reader returns the English text and the index of
 * the first token behind the phrase, or undefined where its pattern does not fit, and leaves the
 * tokens as they are. The position given must exist, since the readers look at its token
 * unchecked. Some patterns overlap, so the caller picks the order or compares two results with
 * longest. Texts for what still goes on end in the soFar mark, by which isSince in tenses.ts finds
 * them and the tense is chosen.
 */
import { countAt } from '../grammar/amounts.ts'
import { isSomebody } from '../grammar/english-things.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { isNumber, type Token } from '../grammar/tokens.ts'
import { monthIn, timeAt } from '../phrases/when.ts'
import { plainPersian } from '../words/read-words.ts'
import { soFar } from './parts.ts'
import { readingsOf } from './word-readings.ts'

const unitWords: Record<string, string> = {
  وقت: 'long',
  روز: 'many days',
  هفته: 'many weeks',
  ماه: 'many months',
  سال: 'many years',
  ساعت: 'many hours',
}

/**
 * Gives the index behind «است» and a «که» that may follow it. «است» as the last token does not
 * count, since then no clause follows that the time could belong to.
 */
const behindBeing = (tokens: readonly Token[], at: number) =>
  tokens[at]?.plain === 'است' && at + 1 < tokens.length ? (tokens[at + 1]!.plain === 'که' ? at + 2 : at + 1) : undefined

/** "چند وقت است (که)", «چند ساله» */
export function howLongAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  if (tokens[at]!.plain !== 'چند') return undefined
  const word = tokens[at + 1]?.plain ?? ''
  // «چند وقت است» needs its «است», while in «چند ساله» the ending stands for it, so one «ه» is cut
  // off to find «سال». «هفته» ends in that letter by itself and is found before anything is cut.
  const next = unitWords[word]
    ? behindBeing(tokens, at + 2)
    : unitWords[word.replace(/ه$/, '')] && at + 2 < tokens.length
      ? at + 2
      : undefined
  return next ? { text: `how ${unitWords[word] ?? unitWords[word.replace(/ه$/, '')]}`, next } : undefined
}

const edges: Record<string, string> = {
  اول: 'at the beginning of',
  اوایل: 'at the beginning of',
  وسط: 'in the middle of',
  اواسط: 'in the middle of',
  آخر: 'at the end of',
  آخرای: 'at the end of',
  اواخر: 'at the end of',
  پایان: 'at the end of',
}

/** "آخر این ماه", "اوایل سال آینده" */
export function edgeAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  const edge = edges[tokens[at]!.plain]
  const isThis = /^(این|هر)$/.test(tokens[at + 1]?.plain ?? '')
  const unit = { هفته: 'week', ماه: 'month', سال: 'year' }[tokens[at + (isThis ? 2 : 1)]?.plain ?? '']
  // "آخر هفته" is the weekend.
  if (!edge || !unit || (unit === 'week' && !isThis && edge.includes('end of'))) return undefined
  // Only looked for without «این» or «هر», as the unit then stands one token earlier. «اوایل سال
  // آینده» gives "at the beginning of next year" and takes three tokens; «آخر ماه» falls back to
  // "the" and takes two.
  const which = isThis
    ? undefined
    : { آینده: 'next', بعد: 'next', دیگر: 'next', گذشته: 'last', پیش: 'last', قبل: 'last' }[tokens[at + 2]?.plain ?? '']
  return {
    text: `${edge} ${isThis ? (tokens[at + 1]!.plain === 'هر' ? 'every' : 'this') : (which ?? 'the')} ${unit}`,
    next: at + (isThis || which ? 3 : 2),
  }
}

/** "تا آخر سال" */
export function untilEdgeAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  const edge = tokens[at]!.plain === 'تا' && tokens[at + 1] ? edgeAt(tokens, at + 1) : undefined
  // "at the end of the year" becomes "by the end of the year". The index is kept, as edgeAt
  // already counts from the start of the row.
  return edge && { ...edge, text: edge.text.replace(/^(at|in) /, 'by ') }
}

/**
 * Looked up before any pattern in fixedAt. «تا آخر هفته» has to stand here because edgeAt turns
 * down «آخر هفته», and untilEdgeAt with it.
 */
const fixedTimes = new Map(
  `
سال‌ها پیش = many years ago
بعد از سال‌ها، پس از سال‌ها = after many years
پارسال این موقع، پارسال همین موقع = this time last year
این روزها = these days
تا اطلاع بعدی، تا اطلاع ثانوی = until further notice
هر وقت خواستی، هر وقت خواستید، هر وقت بخواهید، هر وقت بخوای = whenever you want
چند لحظه پیش = a few moments ago
چند دقیقه پیش = a few minutes ago
چند ساعت پیش = a few hours ago
از بچگی، از کودکی، از کوچکی = since childhood
از این به بعد، از حالا به بعد = from now on
تمام روز، کل روز، همه روز = all day
تمام شب، کل شب = all night
تمام هفته، کل هفته = all week
سر شب = early in the evening
سر ظهر = at noon
آخر شب = late at night
از صبح تا شب = from morning to night
یک روز در میان = every other day
هر چند وقت یک بار = every now and then
تابستان‌ها = in summer
زمستان‌ها = in winter
بعضی شب‌ها = some nights
بعضی روزها = some days
بیشتر روزها = most days
تا آخر هفته = by the end of the week
تا دیروقت = until late
به مدت کوتاهی = for a short time
برای همیشه = forever
در چند روز آینده = in the next few days
در روزهای آینده = in the coming days
در آینده نزدیک = in the near future
در حال حاضر = at the moment
این وقت شب = at this time of night
وسط هفته = in the middle of the week
`
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [fa = '', en = ''] = line.split(' = ')
      return fa.split('، ').map((one): [string, string] => [plainPersian(one).replaceAll(' ', ''), en])
    }),
)

/** "سال‌ها پیش" */
export function fixedAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  for (const length of [6, 5, 4, 3, 2, 1]) {
    // Near the end a slice is shorter than asked for. Without the check on its length, two
    // remaining tokens could match at length six and the index would point past the end.
    const row = tokens.slice(at, at + length)
    const text = row.length === length ? fixedTimes.get(row.map(({ plain }) => plain).join('')) : undefined
    if (text) return { text, next: at + length }
  }
  // «از مهر»
  const span = { از: 'from', تا: 'until', در: 'in' }[tokens[at]!.plain]
  // Digits behind the month make this give up, so that a year is not cut off from its month.
  const isYear = /^\d+$/.test(tokens[at + 2]?.plain ?? '')
  const month = span && tokens[at + 1] && !isYear && monthIn('fa')([tokens[at + 1]!])
  return month ? { text: `${span} ${month}`, next: at + 2 } : undefined
}

/** «سه روزه», "سه ماه است (که)": it has been so for that long. */
export function soFarAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  // "از شش ماه پیش بسته است"
  const ago = tokens[at]!.plain === 'از' ? timeAt(tokens, at + 1, 'fa') : undefined
  const [, since] = /^(.+) ago$/.exec(ago?.text ?? '') ?? []
  // "six months ago" behind «از» becomes "for six months" with the mark, provided that more
  // follows.
  if (since && ago!.next < tokens.length) return { text: `for ${since}${soFar}`, next: ago!.next }
  // "خیلی وقت است ندیدمت"
  const long =
    /^(خیلی|مدت)$/.test(tokens[at]!.plain) && /^(وقت|هاست)$/.test(tokens[at + 1]?.plain ?? '')
      ? behindBeing(tokens, at + 2)
      : undefined
  if (long) return { text: `for a long time${soFar}`, next: long }
  if (tokens[at]!.plain === 'از' && tokens[at + 1]?.plain === 'سالها' && tokens[at + 2]?.plain === 'پیش')
    return { text: `for many years${soFar}`, next: at + 3 }
  // Despite its name this holds any of the five units. howLongAt takes the same «چند سال است» as a
  // question, "how many years"; here it is a statement, "for a few years".
  const weeks =
    tokens[at]!.plain === 'چند'
      ? { روز: 'days', هفته: 'weeks', ماه: 'months', سال: 'years', ساعت: 'hours' }[tokens[at + 1]?.plain ?? '']
      : undefined
  const behind = weeks ? behindBeing(tokens, at + 2) : undefined
  if (behind) return { text: `for a few ${weeks}${soFar}`, next: behind }
  const few =
    tokens[at]!.plain === 'چند'
      ? { روزه: 'days', هفتهست: 'weeks', ماهه: 'months', ساله: 'years', ساعته: 'hours', وقته: 'weeks' }[
          tokens[at + 1]?.plain ?? ''
        ]
      : undefined
  if (few && at + 2 < tokens.length) return { text: `for a few ${few}${soFar}`, next: at + 2 }
  // «بچهٔ سه‌ساله» is that old.
  const isOld =
    at > 0 &&
    readingsOf(tokens[at - 1]!.plain).some(
      ({ as, en, owner, cost }) => as === 'noun' && owner === undefined && cost === 0 && isSomebody(en),
    )
  const [, number = '', unit = ''] =
    (isOld ? undefined : /^(.+?)(سال|ماه|هفته|روز|ساعت)ه$/.exec(tokens[at]!.plain)) ?? []
  const joined = number
    ? timeAt(
        [
          { plain: number, written: number },
          { plain: unit, written: unit },
        ],
        0,
        'fa',
      )
    : undefined
  if (joined) return { text: `${joined.text}${soFar}`, next: tokens[at + 1]?.plain === 'که' ? at + 2 : at + 1 }
  const time = timeAt(tokens, at, 'fa')
  // «سه ماه است که» counts only if timeAt reads a length of time, «است» comes right behind it and
  // more follows.
  if (!time?.text.startsWith('for ') || tokens[time.next]?.plain !== 'است' || time.next + 1 >= tokens.length)
    return undefined
  return { text: `${time.text}${soFar}`, next: tokens[time.next + 1]!.plain === 'که' ? time.next + 2 : time.next + 1 }
}

/**
 * Takes the reading that reaches further; on a tie the second wins, and a missing one gives way to
 * the other.
 */
export const longest = (one: { text: string; next: number } | undefined, other: typeof one) =>
  one && other && one.next <= other.next ? other : (one ?? other)

/** "یک شب بیشتر بمانیم" */
export function longerAt(tokens: readonly Token[], at: number): { text: string; next: number } | undefined {
  const few =
    tokens[at]!.plain === 'چند' && /^(بیشتر|دیگر)$/.test(tokens[at + 2]?.plain ?? '')
      ? { روز: 'days', شب: 'nights', هفته: 'weeks', ماه: 'months', ساعت: 'hours', دقیقه: 'minutes' }[
          tokens[at + 1]!.plain
        ]
      : undefined
  // «چند روز دیگر» is "in a few days" unless a form of «ماندن» stands anywhere in the row; then it
  // is "for a few more days". «بیشتر» is the latter in either case.
  const isIn =
    few && tokens[at + 2]!.plain === 'دیگر' && !tokens.some(({ plain }) => verbFormOf(plain)?.infinitive === 'ماندن')
  if (few) return { text: isIn ? `in a few ${few}` : `for a few more ${few}`, next: at + 3 }
  const time = timeAt(tokens, at, 'fa')
  // "یک شب دیگر بمانم" is one more, "دو روز دیگر می‌آیم" in two days.
  const isStay =
    tokens[at + 1]?.plain === 'شب' || tokens.slice(at).some(({ plain }) => verbFormOf(plain)?.infinitive === 'ماندن')
  // «دیگر» is cut off before timeAt reads the span, so that "for one night" comes out and can
  // become "for one more night". The index then counts «دیگر» in again.
  const span = tokens[at + 2]?.plain === 'دیگر' && isStay ? timeAt(tokens.slice(0, at + 2), at, 'fa') : undefined
  if (span?.text.startsWith('for ')) return { text: span.text.replace(/^for (\S+)/, 'for $1 more'), next: at + 3 }
  // "دو روز زودتر رسیدید"
  const early = { زودتر: 'early', دیرتر: 'late' }[tokens[time?.next ?? -1]?.plain ?? '']
  if (time?.text.startsWith('for ') && early) return { text: `${time.text.slice(4)} ${early}`, next: time.next + 1 }
  const isMore = time?.text.startsWith('for ') && /^(بیشتر|اضافه)$/.test(tokens[time.next]?.plain ?? '')
  return isMore ? { text: time!.text.replace(/^for (\S+)/, 'for $1 more'), next: time!.next + 1 } : undefined
}

const spans: Record<string, string> = {
  ساعتی: 'an hour',
  روزی: 'a day',
  شبی: 'a night',
  هفتهای: 'a week',
  ماهی: 'a month',
  سالی: 'a year',
  نفری: 'per person',
  کیلویی: 'a kilo',
  متری: 'a meter',
}

/** "ماهی ۸۰۰ یورو", "شبی چند است؟" */
export const perAt = (tokens: readonly Token[], at: number) => {
  // "سه بار در هفته"
  const times = countAt(tokens, at, 'fa')
  const unit = { روز: 'a day', هفته: 'a week', ماه: 'a month', سال: 'a year' }[
    tokens[(times?.next ?? 0) + 2]?.plain ?? ''
  ]
  // In «سه بار در هفته» the count ends before «بار», so the unit is two tokens further on and the
  // result is "three times a week". Without a count the unit read above means nothing, hence the
  // test for both.
  if (times && unit && tokens[times.next]?.plain === 'بار' && tokens[times.next + 1]?.plain === 'در')
    return {
      text: `${{ one: 'once', two: 'twice' }[times.pair.en] ?? `${times.pair.en} times`} ${unit}`,
      next: times.next + 3,
    }
  if (tokens[at]!.plain === 'آن' && /^(روز|شب)$/.test(tokens[at + 1]?.plain ?? ''))
    return { text: tokens[at + 1]!.plain === 'روز' ? 'that day' : 'that night', next: at + 2 }
  if (tokens[at]!.plain === 'روزها') return { text: 'during the day', next: at + 1 }
  const season = { تابستان: 'summer', زمستان: 'winter', پاییز: 'autumn', بهار: 'spring' }
  const isYear = tokens[at]!.plain === 'امسال'
  // Spoken «تابستون» is turned into «تابستان» first. After «امسال» the season is one token later.
  const name = season[(tokens[isYear ? at + 1 : at]?.plain ?? '').replace('ستون', 'ستان') as keyof typeof season]
  if (name && !/^(گذشته|آینده|پیش)$/.test(tokens[at + 1]?.plain ?? ''))
    return { text: isYear ? `this ${name}` : `in the ${name}`, next: isYear ? at + 2 : at + 1 }
  // "ماهی یک بار"
  const often = spans[tokens[at]!.plain] ? countAt(tokens, at + 1, 'fa') : undefined
  if (often && tokens[often.next]?.plain === 'بار')
    return {
      text: `${{ one: 'once', two: 'twice' }[often.pair.en] ?? `${often.pair.en} times`} ${spans[tokens[at]!.plain]}`,
      next: often.next + 1,
    }
  const text = spans[tokens[at]!.plain]
  const next = tokens[at + 1]
  // «ماهی» is also a fish, so the word counts as a rate only before a number or a question for
  // one. Only the word itself is taken: in «ماهی ۸۰۰ یورو» the amount is left for the caller.
  return text && next && (isNumber(next) || /^(چند|چقدر|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده)$/.test(next.plain))
    ? { text, next: at + 1 }
    : undefined
}
