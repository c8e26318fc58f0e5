import { persianDigits } from '#backend/core/digits.ts'
import { numberWords } from '#backend/core/number-words.ts'
import { persianNumber } from '../amount-text.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const told = persianDigits
const isUsual = (text = '') => /^\d{1,9}$/.test(text)

/** What is learned of numbers in the first years of school. */
export const firstNumbers: readonly Topic[] = [
  {
    wordings: [worded('(?<which>بزرگ|کوچک)‌ترین عدد [طبیعی] {places} رقمی [(?<kind>زوج|فرد)]')],
    solve({ which, places: written, kind }) {
      const places = Number(written)
      if (!(places >= 1 && places <= 9)) return undefined
      const [first, last] = [places === 1 ? 1 : 10 ** (places - 1), 10 ** places - 1]
      const isOdd = kind === 'فرد' ? 1 : 0
      const start = which === 'بزرگ' ? last : first
      const value = !kind || start % 2 === isOdd ? start : which === 'بزرگ' ? start - 1 : start + 1
      return shortAnswer(
        'عددهای چند رقمی',
        `${which}‌ترین عدد ${told(places)} رقمی${kind ? ` ${kind}` : ''}`,
        `$${value}$`,
        value,
        [
          'پر کردن جای رقم‌ها',
          which === 'بزرگ'
            ? `در هر جا بزرگ‌ترین رقمی که می‌شود می‌نویسیم: $${value}$`
            : `رقم اول نمی‌تواند صفر باشد؛ در بقیهٔ جاها کوچک‌ترین رقم را می‌نویسیم: $${value}$`,
          'از چپ شروع کنید.',
        ],
        `این عدد ${told(places)} رقم دارد.`,
      )
    },
  },
  {
    wordings: [worded('عدد (?<side>قبل از|قبلی|پیش از|بعد از|بعدی|پس از) [عدد] {a}')],
    solve({ side = '', a }) {
      if (!isUsual(a)) return undefined
      const isBefore = /قبل|پیش/.test(side)
      const value = Number(a) + (isBefore ? -1 : 1)
      return shortAnswer(
        'عدد قبل و بعد',
        `عدد ${isBefore ? 'قبل' : 'بعد'} از ${told(a!)}`,
        `$${value}$`,
        value,
        [isBefore ? 'یکی کمتر' : 'یکی بیشتر', `$${a} ${isBefore ? '-' : '+'} 1 = ${value}$`, 'یکی کم یا اضافه کنید.'],
        'این دو عدد پشت سر هم‌اند.',
      )
    },
  },
  {
    wordings: [worded('(مجموع|جمع) (ارقام|رقم‌های) [عدد] {a}')],
    solve({ a = '' }) {
      if (!isUsual(a)) return undefined
      const value = [...a].reduce((sum, digit) => sum + Number(digit), 0)
      return shortAnswer(
        'مجموع رقم‌ها',
        `مجموع رقم‌های ${told(a)}`,
        `$${value}$`,
        value,
        ['جمع رقم‌ها', `$${[...a].join(' + ')} = ${value}$`, 'رقم‌ها را یکی‌یکی جمع کنید.'],
        'رقم‌ها دوباره جمع شدند.',
      )
    },
  },
  {
    wordings: [worded('ارزش مکانی [رقم] {digit} در [عدد] {a}'), worded('در عدد {a} ارزش مکانی [رقم] {digit}')],
    solve({ digit = '', a = '' }) {
      const places = [...a].flatMap((one, at) => (one === digit ? [a.length - 1 - at] : []))
      if (!isUsual(a) || places.length !== 1 || digit.length !== 1) return undefined
      const value = Number(digit) * 10 ** places[0]!
      const name = ['یکان', 'دهگان', 'صدگان', 'یکان هزار', 'دهگان هزار', 'صدگان هزار', 'یکان میلیون', 'دهگان میلیون'][
        places[0]!
      ]
      return shortAnswer(
        'ارزش مکانی',
        `ارزش مکانی ${told(digit)} در ${told(a)}`,
        `$${value}$${name ? ` (${name})` : ''}`,
        value,
        ['پیدا کردن جای رقم', `$${digit} \\times ${10 ** places[0]!} = ${value}$`, 'رقم‌ها را از راست بشمارید.'],
        'جای رقم از راست شمرده شد.',
      )
    },
  },
  {
    wordings: [worded('(گسترده|گسترده‌نویسی) [ی] [عدد] {a}'), worded('[عدد] {a} [را|رو] [به صورت] گسترده')],
    solve({ a = '' }) {
      if (!isUsual(a) || a.length < 2) return undefined
      const parts = [...a].map((digit, at) => Number(digit) * 10 ** (a.length - 1 - at)).filter(Boolean)
      return shortAnswer(
        'گسترده‌نویسی',
        `گستردهٔ ${told(a)}`,
        `$${a} = ${parts.join(' + ')}$`,
        [],
        ['ارزش هر رقم', `$${parts.join(' + ')}$`, 'هر رقم را با ارزش جایش بنویسید.'],
        'مجموع این عددها همان عدد است.',
      )
    },
  },
  {
    wordings: [worded('[عدد] {a} [را|رو] به (حروف|حرف)'), worded('{a} به حروف')],
    solve({ a = '' }) {
      if (!isUsual(a)) return undefined
      const words = numberWords(Number(a))
      return shortAnswer(
        'نوشتن به حروف',
        `${persianNumber(a)} به حروف`,
        words,
        [],
        ['سه رقم سه رقم خواندن', `${persianNumber(a)}: ${words}`, 'از راست سه رقم سه رقم جدا کنید.'],
        'عدد دوباره از روی حروف نوشته شد.',
      )
    },
  },
]
