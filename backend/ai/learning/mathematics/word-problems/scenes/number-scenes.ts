import { persianDigits } from '#backend/core/digits.ts'
import type { Scene, Told } from './telling.ts'

const named = 'عدد خواسته‌شده را $x$ نامیدیم.'
const never = /(?!)/

/** What stands right before and right behind a number tells what is done with it. */
const doings: [before: RegExp, after: RegExp, done: (all: string, value: string) => string][] = [
  // «عددی را از ۵۰ کم کردیم»
  [/ از$/, never, (all, value) => `${value}-${all}`],
  [/(?:ضرب ?در|ضربدر)$/, /^برابر|^(?:را |رو )?ضرب|^(?:از )?عدد/, (all, value) => `${value}*${all}`],
  [/تقسیم (?:بر|به)$/, /^(?:را |رو )?تقسیم/, (all, value) => `${all}:${value}`],
  [/(?:علاوه|اضافه)(?: ی)?$/, /^(?:تا |واحد )?(?:به \S+ |بهش )?(?:اضافه|جمع|افزود)/, (all, value) => `${all}+${value}`],
  // «نصف کردم»
  [
    never,
    /^کرد\p{L}* و|^کرد\p{L}* (?=.*شد)|^(?:می ?)?کن\p{L}*/u,
    (all, value) => (value.includes('/') ? `${value}*${all}` : 'y'),
  ],
  [/منها(?: ?ی)?$/, /^(?:تا |واحد )?(?:از \S+ |ازش )?کم(?!تر)/, (all, value) => `${all}-${value}`],
]

const apart = String.raw`(\d+) (?:تا |واحد )?`
/** «۱۲ تا از ۴۷ کمتر» is 35. */
const compared = new RegExp(`${apart}از (\\d+) (بیش|کم) ?تر|${apart}(بیش|کم) ?تر از (\\d+)`, 'g')
const settled = (text: string) =>
  text.replace(compared, (_, a?: string, b?: string, way?: string, c?: string, other?: string, d?: string) => {
    const [by, from] = [Number(a ?? c), Number(b ?? d)]
    return String((way ?? other) === 'کم' ? from - by : from + by)
  })

/** «عددی را در ۴ ضرب کردم و ۷ تا به آن اضافه کردم، شد ۳۱» as "4x + 7 = 31". */
function riddle(text: string): Told | undefined {
  const plain = settled(text.replace(/(?<![\p{L}\d])(?:1|یه) (?=عدد)/gu, ''))
    // «به علاوهٔ ۷ برابر ۲۱ است»
    .replace(/برابر (?:با )?(?=\d+[^\d]*$)/, 'می‌شود ')
  if (/(?:بیش|کم) ?تر/.test(plain)) return undefined
  const [first = '', ...pieces] = plain.split(/(\d+(?:[./]\d+)?)/)
  let [all, before] = ['x', first.trim()]
  while (pieces.length > 2) {
    const [value, after] = pieces.splice(0, 2) as [string, string]
    const doing = doings.find(([ahead, behind]) => ahead.test(before) || behind.test(after.trim()))
    if (!doing) return undefined
    all = doing[2](/[-+:]/.test(all) ? `(${all})` : all, value.includes('/') ? `(${value})` : value)
    before = after.trim()
  }
  const [result, end = ''] = pieces
  // «… می‌شود ۴۰، عدد چند است؟»
  const rest = end.trim().replace(/^(?:آن |اون |این )?عدد .*/, '')
  const isDone = doings.every(([ahead, behind]) => !ahead.test(before) && !behind.test(rest))
  return result && all !== 'x' && isDone ? { formula: `${all}=${result}`, reason: named } : undefined
}

/** Numbers that are looked for, and averages that change. */
export const numberScenes: readonly Scene[] = [
  {
    about: /چند ?(?:جور|حالت|طریق|روش|صورت).*|به چند/,
    not: /حداقل|حداکثر|باش(?:د|ه|ن)|نباش|دایره|دور|رئیس|رییس|مدیر|معاون|رمز|رقم|حرف|تکرار|جایزه|یا(?!\p{L})/u,
    read(telling) {
      const isRow = telling.says('صف|ردیف|کنار هم|پشت سر هم|نیمکت|قفسه|بچین|چید')
      const all = Number(isRow ? telling.one('#') : (telling.one('(?:از|بین|میان)~#') ?? telling.one('# ?نفره')))
      const some = isRow ? all : Number(telling.one('#'))
      if (!(some >= 1 && some <= all && all <= 30) || isRow === telling.says('انتخاب|برداشت|بردار|دست ?چین'))
        return undefined
      const falling = (from: number) => Array.from({ length: some }, (_, at) => from - at).join('*')
      return isRow
        ? {
            formula: falling(all),
            reason: 'برای جای اول همه می‌توانند بیایند، برای هر جای بعدی یکی کمتر.',
            unit: 'حالت',
          }
        : {
            formula: `(${falling(all)}):(${falling(some)})`,
            reason: 'ترتیب انتخاب مهم نیست؛ پس بر جابه‌جایی‌ها تقسیم می‌کنیم.',
            unit: 'حالت',
          }
    },
  },
  {
    // University entrance: every three wrong answers cost a right one.
    about: /(?:سوال|تست).*(?:درست|صحیح)|(?:درست|صحیح).*(?:سوال|تست)/,
    read(telling) {
      const wrong = telling.one('# (?:تا |تاشو |سوال |تست )?(?:غلط|اشتباه|نادرست)')
      const right = telling.one('# (?:تا |تاشو |تاش |سوال |تست )?(?:را |رو )?(?:درست|صحیح)')
      const all = telling.one('# (?:تا )?(?:سوال|تست)')
      telling.take('1/3')
      if (!all || !right || !telling.says('%')) return undefined
      return wrong && telling.says('منفی|نمره(?: ی)? -|کنکور')
        ? {
            formula: `(3*${right}-${wrong})/(3*${all})*100`,
            reason: 'هر سه جواب غلط یک جواب درست را از بین می‌برد: (۳ × درست − غلط) ÷ (۳ × کل) × ۱۰۰.',
            unit: 'درصد',
          }
        : { formula: `${right}/${all}*100`, reason: 'درست‌ها را بر کل تقسیم و در ۱۰۰ ضرب می‌کنیم.', unit: 'درصد' }
    },
  },
  {
    about: /(?:اختلاف|تفاوت|فاصله) سن|(?:به دنیا|متولد) .*چند سال/,
    not: /برابر|مجموع|بعد|پیش|قبل|سال 1[34]\d\d|1[34]\d\d/,
    read(telling) {
      const ages = telling.takeAll('# ?سال').flat().map(Number)
      if (ages.length !== 2) return undefined
      return {
        formula: `${Math.max(...ages)}-${Math.min(...ages)}`,
        reason: 'سن کوچک‌تر را از سن بزرگ‌تر کم می‌کنیم.',
        unit: 'سال',
      }
    },
  },
  {
    about: /عدد.*%/,
    not: /بیشتر|کمتر|میانگین/,
    read(telling) {
      telling.take('(?:به|از|با) # عدد')
      const share = telling.one('# ?%')
      const result = telling.one('#')
      const way = telling.says('اضافه|جمع|بیفزا') ? '+' : telling.says('کم (?:کن|شو|بش|کرد)') ? '-' : undefined
      return share && result && way ? { formula: `x${way}${share}/100*x=${result}`, reason: named } : undefined
    },
  },
  {
    about: /عدد.*در خودش.*ضرب|عدد.*(?:مربع|مجذور)ش/,
    not: /اضافه|کم|جمع|برابر/,
    read(telling) {
      const result = telling.one('#')
      return result ? { formula: `x^2=${result}`, reason: named } : undefined
    },
  },
  {
    about: /سال (?:دیگر|دیگه|بعد).*برابر.*سال/,
    not: /مجموع|با هم|چند سال (?:بعد|دیگر|دیگه)/,
    read(telling) {
      const years = telling.one('# سال (?:دیگر|دیگه|بعد)')
      const times = telling.one('# برابر')
      const age = telling.one('من # سال')
      if (!years || !times || !age || telling.says('من چند|چند سالمه')) return undefined
      return {
        formula: `${times}*(${age}+${years})-${years}`,
        reason: 'سن دیگری را در آن سال حساب می‌کنیم و سال‌ها را دوباره کم می‌کنیم.',
        unit: 'سال',
      }
    },
  },
  {
    about: /^(?=.*عدد).*(?:ضرب|اضافه|جمع|کم|منها|علاوه|برابر|تقسیم|\d\/\d)/,
    not: /(?<!\/)2 عدد|عدد\p{L}* (?:اول|زوج|فرد|متوالی)|خود|مربع|مجذور|توان|رقم|جذر|%|میانگین/u,
    read(telling) {
      telling.takeAll('\\d+')
      return riddle(telling.text)
    },
  },
  {
    about: /(?:میانگین|معدل|متوسط).*(?:اضافه|وارد|بیاید|بیاد|بیایند|جدید|بگیر)/,
    not: /%|حذف|باید|خارج|هر کدام|\d (?:نفر|عدد) (?:جدید|دیگر|دیگه)/,
    read(telling) {
      const joining =
        telling.take('(?:اگر|اگه|و) (?:1 |یه )?(?:نفر|عدد|نمره|دانش ?آموز|بازیکن|کارمند)~#') ??
        telling.take('(?:عدد|نمره)~#~اضافه')
      const added = joining?.at(-1)
      const count = telling.one('# (?:نفر|عدد|نمره|دانش ?آموز|بازیکن|کارمند|درس|تا)')
      const mean = telling.one('#')
      if (!added || !count || !mean) return undefined
      return {
        formula: `(${count}*${mean}+${added}):(${count}+1)`,
        reason: 'مجموع قبلی را پیدا می‌کنیم، مقدار تازه را اضافه و بر تعداد تازه تقسیم می‌کنیم.',
      }
    },
  },
  {
    // Whoever says who has to be among them asks for something else.
    about: /\d (?:پسر|مرد|آقا)\p{L}* و \d+ (?:دختر|زن|خانم)|\d (?:دختر|زن|خانم)\p{L}* و \d+ (?:پسر|مرد|آقا)/u,
    not: /حداقل|حداکثر|باشد|باشه|باشند|باشن|صف|ردیف|احتمال|کنار|چند (?:نفر|دختر|پسر)/,
    read(telling) {
      const some = Number(telling.one('# (?:نفر|عضو)\\p{L}*~(?:انتخاب|برگز)|(?:تیم|گروه|کمیته) # نفر'))
      const all = telling
        .takeAll('#')
        .flat()
        .reduce((sum, one) => sum + Number(one), 0)
      if (!(some >= 1 && some < all && all <= 30)) return undefined
      const falling = (from: number) => Array.from({ length: some }, (_, at) => from - at).join('*')
      return {
        formula: `(${falling(all)}):(${falling(some)})`,
        reason: `همه با هم ${persianDigits(all)} نفرند و ترتیب انتخاب مهم نیست.`,
        unit: 'حالت',
      }
    },
  },
  {
    about: /سال (?:پیش|قبل).*سال (?:دیگر|دیگه|بعد).*چند/,
    read(telling) {
      const before = telling.one('# سال (?:پیش|قبل)')
      const later = telling.one('# سال (?:دیگر|دیگه|بعد)')
      const age = telling.one('# ?سال')
      if (!before || !later || !age) return undefined
      return {
        formula: `${age}+${before}+${later}`,
        reason: 'سال‌هایی را که گذشته و می‌گذرد به سن آن زمان اضافه می‌کنیم.',
        unit: 'سال',
      }
    },
  },
  {
    about: /حروف (?:کلمه|واژه).*چند/,
    not: /شروع|آخر|کنار|تکرار/,
    read(telling) {
      const places = telling.one('# ?حرفی')
      const [, word = ''] = /(?:کلمه|واژه)(?: ی)? ?["«']?(\p{L}{2,8})/u.exec(telling.text) ?? []
      const counts = [...new Set(word)].map((letter) => word.split(letter).length - 1)
      const falling = (from: number) => Array.from({ length: from - 1 }, (_, at) => from - at).join('*')
      const repeated = counts.filter((count) => count > 1).map(falling)
      if (word.length < 2 || (places && Number(places) !== word.length)) return undefined
      return {
        formula: `${falling(word.length)}${repeated.map((one) => `:(${one})`).join('')}`,
        reason:
          repeated.length > 0
            ? 'جای حرف‌ها را عوض می‌کنیم؛ جابه‌جایی حرف‌های یکسان کلمهٔ تازه‌ای نمی‌سازد، پس بر آن تقسیم می‌کنیم.'
            : 'برای جای اول همهٔ حرف‌ها می‌توانند بیایند، برای هر جای بعدی یکی کمتر.',
        unit: 'کلمه',
      }
    },
  },
  {
    about: /(?:رئیس|رییس|مدیر|نماینده|کاپیتان).*(?:معاون|منشی|دبیر|خزانه|نایب|کاپیتان)/,
    read(telling) {
      const all = Number(telling.one('# (?:نفر|دانش ?آموز|عضو|کارمند|بازیکن)\\p{L}*'))
      const roles = telling.text.match(/رئیس|رییس|مدیر|نماینده|کاپیتان|معاون|منشی|دبیر|خزانه ?دار|نایب/g)!.length
      if (!(all > roles && all <= 50)) return undefined
      return {
        formula: Array.from({ length: roles }, (_, at) => all - at).join('*'),
        reason: 'هر سِمت جداست، پس ترتیب مهم است؛ برای هر سمت بعدی یک نفر کمتر می‌ماند.',
        unit: 'حالت',
      }
    },
  },
]
