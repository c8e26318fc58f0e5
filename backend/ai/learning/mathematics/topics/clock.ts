import { persianDigits } from '#backend/core/digits.ts'
import { article } from '../word-problems/scenes/telling.ts'
import { shortAnswer, type TopicAnswer } from './topic.ts'

const day = 24 * 60
const part = '(صبح|ظهر|بعد ?از ?ظهر|عصر|غروب|شب|نیمه ?شب)'
/** «۹ و ربع شب», «۴ و نیم بعد از ظهر», «۱۰ و ۴۰ دقیقه», «۷:۳۰» */
const time = new RegExp(
  String.raw`(?<before>ساعت )?(?<![\d.:/])(?<hour>\d{1,2})(?:(?::| و )(?<minute>\d{1,2})(?: ?دقیقه)?(?![\d/])| و (?<quarter>1\/4|1\/2|15 دقیقه)|\.5)?(?! ?(?:ساعت|دقیقه|روز|نفر|کیلو|متر|تا (?!(?:ساعت )?\d)|%|\d))(?: (?<part>${part}))?`,
  'gu',
)

interface Moment {
  minutes: number
  part?: string
}

function momentOf({ hour, minute, quarter, part }: Record<string, string | undefined>, written: string): Moment {
  const more = quarter ? (quarter === '1/2' ? 30 : 15) : written.includes('.5') ? 30 : Number(minute ?? 0)
  const own = Number(hour)
  if (own === 12 && /شب/.test(part ?? '')) return { minutes: day, part }
  const isLate = (/بعد|عصر|غروب|شب/.test(part ?? '') && own < 12) || (part === 'ظهر' && own < 5)
  return { minutes: (own + (isLate ? 12 : 0)) * 60 + more, part }
}

const clockText = (minutes: number) => {
  const [hour, minute] = [Math.floor(minutes / 60) % 24, minutes % 60]
  return persianDigits(minute ? `${hour}:${String(minute).padStart(2, '0')}` : hour)
}
const longText = (minutes: number) =>
  [
    minutes >= 60 && `${persianDigits(Math.floor(minutes / 60))} ساعت`,
    minutes % 60 && `${persianDigits(minutes % 60)} دقیقه`,
  ]
    .filter(Boolean)
    .join(' و ')

const long = String.raw`(?<![\d./])(?:(?<hours>\d+(?:\.\d+)?) ساعت(?: و (?<rest>\d+) دقیقه| و (?<half>1\/2))?|(?<alone>\d+) دقیقه)`
const lasting = new RegExp(long, 'u')
const asksLength = /(?:چند|چقد)\p{L}* ?(?:ساعت|دقیقه|وقت|طول|زمان|مدت|در راه|تو راه|خواب|کار)/u
const asksTime = /(?:چه ساعتی|ساعت چند|چه ساعت|(?<!\p{L})کی(?!\p{L}))/u
const other =
  /سرعت|(?<!\p{L})هر |(?:اول|دوم|سوم|چهارم|آخر)ی|کیلومتر|تومان|تومن|%|نفر|روز(?!ه)|هفته|استراحت|توقف|ناهار|نهار|زودتر|جلو|عقب|دیر/u

/** How long it is from one hour to another, and when something is over. */
export function clock(text: string): TopicAnswer | undefined {
  if (!/ساعت|صبح|شب|عصر|ظهر/.test(text) || other.test(text)) return undefined
  const isTimeAsked = asksTime.test(text)
  const length = isTimeAsked ? lasting.exec(text) : undefined
  // «یک قطار»
  const story = (length ? text.replace(length[0], ' ; ') : text).replace(article, '')
  const moments = [...story.matchAll(time)].map((match) => momentOf(match.groups!, match[0]))
  const [from, to, ...more] = moments
  if (!from || from.minutes >= day || /\d/.test(story.replace(time, ''))) return undefined
  if (isTimeAsked) return length && !to ? endOf(from, length.groups!) : undefined
  if (!to || more.length > 0 || !asksLength.test(text)) return undefined
  // «از ۸ تا ۴ و نیم» may be the same half of a day or not.
  const isOverNight = /شب|عصر|غروب/.test(from.part ?? '') && /صبح/.test(to.part ?? '')
  const apart = to.minutes - from.minutes + (isOverNight ? day : 0)
  if (apart <= 0 || apart >= day) return undefined
  const told = longText(apart)
  return shortAnswer(
    'فاصلهٔ دو ساعت',
    `از ساعت ${clockText(from.minutes)} تا ${clockText(to.minutes)} چقدر است؟`,
    apart % 60 && apart > 60 ? `${told} (${persianDigits(apart)} دقیقه)` : told,
    apart,
    [
      'کم کردن دقیقه‌ها',
      `$${to.minutes + (isOverNight ? day : 0)} - ${from.minutes} = ${apart}$ دقیقه`,
      'هر دو ساعت را به دقیقه تبدیل کنید.',
    ],
    `${told} بعد از ${clockText(from.minutes)} ساعت ${clockText(to.minutes)} است.`,
  )
}

function endOf({ minutes }: Moment, { hours = '0', rest = '0', half, alone }: Record<string, string | undefined>) {
  const apart = alone ? Number(alone) : Number(hours) * 60 + Number(rest) + (half ? 30 : 0)
  const end = minutes + apart
  if (!Number.isInteger(end) || end >= 2 * day) return undefined
  return shortAnswer(
    'ساعت پایان',
    `${longText(apart)} بعد از ساعت ${clockText(minutes)} چه ساعتی است؟`,
    `ساعت ${clockText(end)}${end >= day ? ' روز بعد' : ''}`,
    [],
    [
      'جمع ساعت‌ها',
      `${clockText(minutes)} به‌اضافهٔ ${longText(apart)}: ساعت ${clockText(end)}`,
      'مدت را به ساعت شروع اضافه کنید.',
    ],
    `از ساعت ${clockText(minutes)} تا ${clockText(end)} همان ${longText(apart)} است.`,
  )
}
