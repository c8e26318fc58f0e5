import { persianDigits } from '#backend/core/digits.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const days = ['شنبه', 'یکشنبه', 'دوشنبه', 'سه‌شنبه', 'چهارشنبه', 'پنجشنبه', 'جمعه']
/** Number words have become digits by now. */
const written = '(?<day>شنبه|(?:یک|1) ?شنبه|(?:دو|2) ?شنبه|(?:سه|3) ?شنبه|(?:چهار|4) ?شنبه|(?:پنج|5) ?شنبه|جمعه)'
const dayOf = (text = '') => {
  const plain = text
    .replace(/ /g, '')
    .replace(/^[1-5]/, (digit) => ['یک', 'دو', 'سه', 'چهار', 'پنج'][Number(digit) - 1]!)
  return days.findIndex((day) => day.replace('\u200c', '') === plain)
}
const which = '(چند شنبه|چندشنبه|چه روزی|چه روزی از هفته)'
const is = '[است|ه|بود|می‌شود|می‌شه|هست]'

const clock = (name: string) => String.raw`(?<${name}>\d{1,2}(?::\d{2})?(?: و (?:1\/[24]|\d+ دقیقه))?)`
const minutesOf = (text = '') => {
  const [, hour, minute = '0', part, more = '0'] = /^(\d+)(?::(\d+))?(?: و (?:1\/([24])|(\d+) دقیقه))?$/.exec(text)!
  return Number(hour) * 60 + Number(minute) + (part ? 60 / Number(part) : 0) + Number(more)
}
const clockText = (minutes: number) => {
  const [hour, minute] = [Math.floor(minutes / 60) % 24, minutes % 60]
  return persianDigits(minute ? `${hour}:${String(minute).padStart(2, '0')}` : hour)
}

/** Days of the week and hours of the day. */
export const daysAndHours: readonly Topic[] = [
  {
    wordings: [
      `${worded('(اگر|اگه)? امروز')} ${written} ${worded(`${is} {count} روز (?<side>بعد|دیگر|دیگه|پیش|قبل) ${which} ${is}`)}`,
      `${worded('{count} روز (?<past>پیش|قبل)')} ${written} ${worded(`${is} امروز ${which} ${is}`)}`,
    ],
    solve({ day, count, side, past }) {
      const [from, apart] = [dayOf(day), Number(count)]
      if (from < 0 || !Number.isInteger(apart) || apart > 100_000) return undefined
      const isBack = !past && /پیش|قبل/.test(side ?? '')
      const rest = apart % 7
      const result = days[(from + (isBack ? 7 - rest : rest)) % 7]!
      return shortAnswer(
        'روزهای هفته',
        `${persianDigits(apart)} روز ${isBack ? 'پیش از' : 'پس از'} ${days[from]} چه روزی است؟`,
        result,
        [],
        [
          'باقی‌مانده بر ۷',
          `باقی‌ماندهٔ تقسیم $${apart}$ بر $7$ برابر $${rest}$ است؛ پس ${persianDigits(rest)} روز ${isBack ? 'عقب' : 'جلو'} می‌رویم.`,
          'هفته ۷ روز دارد؛ فقط باقی‌ماندهٔ تقسیم بر ۷ مهم است.',
        ],
        `هر ${persianDigits(7)} روز دوباره همان روز هفته است.`,
      )
    },
  },
  {
    wordings: [
      `(?:از )?(?:ساعت )?(?:کار(?:ی)?(?: من|م|مون)? )?(?:از )?(?:ساعت )?${clock('from')}(?: صبح)? تا (?:ساعت )?${clock('to')}(?: ظهر|(?<late> (?:عصر|بعد ?از ?ظهر|شب)))?${worded('[است|ه] (چند|چقدر) [دقیقه|ساعت|وقت] [است|ه|می‌شود|می‌شه|طول می‌کشد]')}`,
      `${worded('~ ساعت')} ${clock('from')}${worded(' [صبح] (حرکت کرد|راه افتاد|شروع شد|رفت|حرکت کردیم|راه افتادیم|شروع می‌شود|شروع می‌شه) و [ساعت]')} ${clock('to')}${worded(' [ظهر] (رسید|رسیدیم|تمام شد|تموم شد|تمام می‌شود|تموم می‌شه) (چند|چقدر) [دقیقه|ساعت] [در راه|تو راه|طول] [بود|بودیم|کشید|کشیده|می‌کشد|است]')}`,
    ],
    solve({ from, to, late }) {
      const [start, written] = [minutesOf(from), minutesOf(to)]
      const end = late && written < 12 * 60 ? written + 12 * 60 : written
      if (end <= start || end > 24 * 60) return undefined
      const [hours, minutes] = [Math.floor((end - start) / 60), (end - start) % 60]
      const told = [hours && `${persianDigits(hours)} ساعت`, minutes && `${persianDigits(minutes)} دقیقه`]
        .filter(Boolean)
        .join(' و ')
      return shortAnswer(
        'فاصلهٔ دو ساعت',
        `از ساعت ${clockText(start)} تا ${clockText(end)} چقدر است؟`,
        hours && minutes ? `${told} (${persianDigits(end - start)} دقیقه)` : told,
        end - start,
        ['کم کردن دقیقه‌ها', `$${end} - ${start} = ${end - start}$ دقیقه`, 'هر دو ساعت را به دقیقه تبدیل کنید.'],
        `${told} بعد از ${clockText(start)} ساعت ${clockText(end)} است.`,
      )
    },
  },
  {
    wordings: [
      `${worded('~ ساعت')} ${clock('from')}${worded(' [صبح] (راه افتادیم|راه افتادم|راه افتاد|حرکت کردم|حرکت کرد|حرکت کردیم|شروع شد|شروع می‌شود|شروع شده|رفت|راه بیفتیم) [و|اگر] {long} (?<unit>ساعت|دقیقه) [بعد|در راه|تو راه|توی راه|طول] [بود|بودم|بودیم|باشیم|کشید|بکشد|می‌کشد|رسید|رسیدیم] [و] (چه ساعتی|ساعت چند|کی) [می‌رسیم|رسیدیم|رسیدم|می‌رسم|می‌رسد|رسید|تمام شد|تمام می‌شود|تموم می‌شه]')}`,
    ],
    solve({ from, long, unit }) {
      const start = minutesOf(from)
      const end = start + Number(long) * (unit === 'ساعت' ? 60 : 1)
      if (!Number.isInteger(end) || end >= 24 * 60) return undefined
      return shortAnswer(
        'ساعت رسیدن',
        `${persianDigits(long!)} ${unit} بعد از ساعت ${clockText(start)} چه ساعتی است؟`,
        `ساعت ${clockText(end)}`,
        [],
        [
          'جمع ساعت‌ها',
          `${clockText(start)} به‌اضافهٔ ${persianDigits(long!)} ${unit}: ساعت ${clockText(end)}`,
          'مدت را به ساعت شروع اضافه کنید.',
        ],
        `از ساعت ${clockText(start)} تا ${clockText(end)} همان ${persianDigits(long!)} ${unit} است.`,
      )
    },
  },
]
