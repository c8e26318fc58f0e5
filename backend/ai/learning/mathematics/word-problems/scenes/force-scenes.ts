import type { Scene } from './telling.ts'

const squared = '# ?متر بر (?:مجذور|مربع) ثانیه'

/** Physics told in sentences: each amount is known by its unit. */
export const forceScenes: readonly Scene[] = [
  {
    about: /ولت.*آمپر|آمپر.*ولت|اهم.*(?:ولت|آمپر|جریان|پتانسیل)|(?:ولت|آمپر|جریان|پتانسیل).*(?:اهم|مقاومت)/,
    not: /موازی|سری|متوالی|وات|توان|ثانیه|دقیقه|ساعت|انرژی|گرما|درونی|محرکه|برابر|2 مقاومت|بیش|کم|دیگر/,
    read(telling) {
      telling.take('# سر')
      const [ohms, volts, amperes] = ['اهم', 'ولت', 'آمپر'].map((unit) => telling.one(`# ?${unit}`))
      if (ohms && amperes && !volts)
        return { formula: `${ohms}*${amperes}`, reason: 'ولتاژ = مقاومت × جریان.', unit: 'ولت' }
      if (volts && amperes && !ohms)
        return { formula: `${volts}:${amperes}`, reason: 'مقاومت = ولتاژ ÷ جریان.', unit: 'اهم' }
      return volts && ohms && !amperes
        ? { formula: `${volts}:${ohms}`, reason: 'جریان = ولتاژ ÷ مقاومت.', unit: 'آمپر' }
        : undefined
    },
  },
  {
    about: /وزن.*نیوت[و]?ن|نیوت[و]?ن.*وزن/,
    not: /ماه|مریخ|مشتری|سیاره|شتاب|نیرو|سطح|فشار|آسانسور|آب(?!\p{L})|\d نیوت/u,
    read(telling) {
      const gravity = telling.one('g ?= ?#') ?? '10'
      const mass = telling.one('# ?کیلو')
      return mass ? { formula: `${mass}*${gravity}`, reason: 'وزن = جرم × شتاب گرانش.', unit: 'نیوتن' } : undefined
    },
  },
  {
    // With an even change of speed the way is that of half the speed.
    about: /سکون|از صفر|ترمز/,
    not: /اولیه|واکنش|برابر|نصف|کیلومتر|ثانیه (?:ی )?(?:سوم|دوم|چهارم|پنجم|آخر)|نیرو|جرم|کیلو|سپس|بعد با/,
    read(telling) {
      const acceleration = telling.one(squared)
      const speed = telling.one('# ?متر بر ثانیه')
      const time = telling.one('# ?ثانیه')
      const way = telling.one('# ?متر')
      if (way) return undefined
      const asksForWay = telling.says('چند متر(?! بر)|مسافت|جابه ?جایی|رفته|می ?ر[وه]|جلو|طی')
      // Of a brake it is below zero.
      const asksForAcceleration = telling.says(telling.says('ترمز') ? 'اندازه(?: ی)? شتاب' : 'شتاب')
      if (acceleration && time && !speed)
        return asksForWay === telling.says('سرعت|تندی')
          ? undefined
          : asksForWay
            ? { formula: `${acceleration}*${time}*${time}:2`, reason: 'مسافت = شتاب × زمان × زمان ÷ ۲.', unit: 'متر' }
            : { formula: `${acceleration}*${time}`, reason: 'سرعت = شتاب × زمان.', unit: 'متر بر ثانیه' }
      if (!speed || !time || acceleration || asksForWay === asksForAcceleration) return undefined
      return asksForWay
        ? {
            formula: `${speed}*${time}:2`,
            reason: 'سرعت متوسط نصف این سرعت است؛ مسافت = سرعت متوسط × زمان.',
            unit: 'متر',
          }
        : { formula: `${speed}:${time}`, reason: 'اندازهٔ شتاب = تغییر سرعت ÷ زمان.', unit: 'متر بر مجذور ثانیه' }
    },
  },
  {
    about: /فنر/,
    not: /2 فنر|برابر|طول|جرم|وزنه|گرم|آویز|کیلو|انرژی|ژول|کار/,
    read(telling) {
      const stiffness = telling.one('# ?نیوت[و]?ن بر متر')
      const small = telling.one('# ?سانت')
      const stretch = small ? `${small}:100` : telling.one('# ?متر')
      return stiffness && stretch
        ? { formula: `${stiffness}*${stretch}`, reason: 'نیروی فنر = ثابت فنر × تغییر طول (متر).', unit: 'نیوتن' }
        : undefined
    },
  },
  {
    // «سایهٔ درختی ۶ متر است و سایهٔ چوبی ۱ متری ۱٫۵ متر»
    about: /سایه.*سایه/,
    not: /زاویه|درجه|بیش|کم|برابر|بعد/,
    read(telling) {
      // «یک چوب ۱ متری»
      const [, height] = /(\d+(?:\.\d+)?) ?متری/.exec(telling.text) ?? []
      const [shadow] = telling.take('(?:\\d+ ?)?متری~# ?متر') ?? []
      const long = telling.one('سایه\\p{L}*~# ?متر')
      const question = telling.text.slice(telling.text.lastIndexOf(long ?? ''))
      return height && shadow && long && /ارتفاع|بلندی|قد(?!\p{L})/u.test(question)
        ? {
            formula: `${long}*${height}:${shadow}`,
            reason: 'در یک لحظه نسبت ارتفاع به سایه برای همه یکی است.',
            unit: 'متر',
          }
        : undefined
    },
  },
  {
    about: /پتانسیل.*ژول|پتانسیل گرانشی/,
    not: /فنر|برابر|سرعت|بیش|کم|الکتریکی|اختلاف|طبقه|سانت/,
    read(telling) {
      const gravity = telling.one('g ?= ?#') ?? '10'
      const [mass, height] = [telling.one('# ?کیلو'), telling.one('# ?متر')]
      return mass && height
        ? {
            formula: `${mass}*${gravity}*${height}`,
            reason: 'انرژی پتانسیل گرانشی = جرم × شتاب گرانش × ارتفاع.',
            unit: 'ژول',
          }
        : undefined
    },
  },
  {
    about: /نیوت[و]?ن.*متر ?مربع.*(?:فشار|پاسکال)|فشار.*نیوت[و]?ن.*متر ?مربع/,
    not: /سانت|آب|مایع|عمق|برابر|کیلو|بیش|کم|دیگر/,
    read(telling) {
      const [force, area] = [telling.one('# ?نیوت[و]?ن'), telling.one('# ?متر ?مربع')]
      return force && area ? { formula: `${force}:${area}`, reason: 'فشار = نیرو ÷ مساحت.', unit: 'پاسکال' } : undefined
    },
  },
  {
    about: /چگالی/,
    not: /مخلوط|آلیاژ|آب|شناور|بیش|کم|برابر|کیلو|لیتر/,
    read(telling) {
      const density = telling.one('# ?گرم بر سانتی ?متر ?مکعب')
      const [volume, mass] = [telling.one('# ?سانتی ?متر ?مکعب'), telling.one('# ?گرم')]
      const reason = 'چگالی = جرم ÷ حجم.'
      if (mass && volume && !density) return { formula: `${mass}:${volume}`, reason, unit: 'گرم بر سانتی‌متر مکعب' }
      if (mass && density && !volume) return { formula: `${mass}:${density}`, reason, unit: 'سانتی‌متر مکعب' }
      return volume && density && !mass ? { formula: `${volume}*${density}`, reason, unit: 'گرم' } : undefined
    },
  },
  {
    about:
      /(?:استخر|مخزن|حوض|تانکر|منبع|بشکه).*لیتر.*لیتر.*(?:پر|خالی)|لیتر.*(?:مخزن|استخر|تانکر|حوض|منبع|بشکه).*لیتر.*(?:پر|خالی)/,
    not: /نصف|نیمه|سوراخ|نشت|%|\d\/\d|هم ?زمان|2 شیر|دیگر|دوم|بعد از \d|چند لیتر/,
    read(telling) {
      const [unit, rate] = telling.take('(?:هر|در) (دقیقه|ساعت|ثانیه)~# ?لیتر') ?? []
      const all = telling.one('# ?لیتر')
      const [, asked = unit] = /چند (دقیقه|ساعت|ثانیه)/.exec(telling.text) ?? []
      return rate && all && asked === unit
        ? { formula: `${all}:${rate}`, reason: `گنجایش را بر آب هر ${unit} تقسیم می‌کنیم.`, unit }
        : undefined
    },
  },
]
