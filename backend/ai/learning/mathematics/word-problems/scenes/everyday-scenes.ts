import type { Scene } from './telling.ts'

const older = 'پدر|بابا|مادر|مامان'
const groups = 'پسر|دختر|زن|مرد|خانم|آقا'

/** What people tell in whole sentences though one rule answers it. */
export const everydayScenes: readonly Scene[] = [
  {
    about: /قائم.*وتر|وتر.*قائم/,
    not: /وتر\p{L}* ?(?:آن |اش |= ?)?\d|دیگر|دیگه|زاویه (?:ی )?\d|محیط|مساحت|ارتفاع|میانه|درجه/u,
    read(telling) {
      const [a, b] = telling.take('#(?: ?سانت\\p{L}*(?: ?متر)?| متر)? ?(?:و|،) ?#') ?? []
      return a && b
        ? { formula: `√(${a}^2+${b}^2)`, reason: 'وتر = جذر مجموع مربع‌های دو ضلع دیگر (فیثاغورس).' }
        : undefined
    },
  },
  {
    about: /کیلومتر (?:بر|در) ساعت.*چند متر (?:بر|در) ثانیه/,
    read(telling) {
      const speed = telling.one('# ?کیلومتر (?:بر|در) ساعت')
      return speed
        ? {
            formula: `${speed}*1000:3600`,
            reason: 'هر کیلومتر ۱۰۰۰ متر و هر ساعت ۳۶۰۰ ثانیه است.',
            unit: 'متر بر ثانیه',
          }
        : undefined
    },
  },
  {
    about: /\d[^\d]*درجه[^\d]*فارنهایت[^\d]*(?:چند|چقد)/,
    read(telling) {
      const heat = telling.one('# ?درجه')
      return heat
        ? { formula: `${heat}*9:5+32`, reason: 'فارنهایت = سلسیوس × ۹ ÷ ۵ + ۳۲.', unit: 'درجهٔ فارنهایت' }
        : undefined
    },
  },
  {
    about: /^مالیات[^\d]*\d+(?:\.\d+)? ?%[^\d]*\d+[^\d]*(?:چند|چقد)/,
    not: /با مالیات|جمع|سر ?جمع|در کل|نهایی|معاف|بد(?:م|ه|یم|هم|هیم)(?!\p{L})|پرداخت/u,
    read(telling) {
      const share = telling.one('# ?%')
      const sum = telling.one('#')
      return { formula: `${share}/100*${sum}`, reason: 'مالیات = درصد × مبلغ.', unit: telling.coin }
    },
  },
  {
    // «خریدم ۲۲ میلیون فروختم ۱۹ میلیون»
    about: /خرید\p{L}* \d+.*فروخت\p{L}* \d+.*چند ?% ?(?:سود|ضرر)/u,
    not: /\d ?%|تا |عدد|کیلو|هزینه|کرایه|کارمزد/,
    read(telling) {
      const [cost, price] = [telling.one('خرید\\p{L}* #'), telling.one('فروخت\\p{L}* #')]
      if (!cost || !price) return undefined
      const apart = telling.says('ضرر') ? `${cost}-${price}` : `${price}-${cost}`
      return { formula: `(${apart}):${cost}*100`, reason: 'درصد = اختلاف دو قیمت ÷ قیمت خرید × ۱۰۰.', unit: 'درصد' }
    },
  },
  {
    // «ماهی ۱۲ میلیون می‌گیره، ۵ میلیون اجاره میده و ۳ میلیون خرج خونه»
    about:
      /(?:می ?گیر|حقوق|درآمد).*\d.*\d.*(?:چند|چقد)\p{L}* (?:براش |برام |از حقوق\p{L}* )?(?:می ?مون|می ?مان|مونده|مانده)/u,
    not: /%|\d\/\d|نصف|قرض|اضافه|پاداش|پس ?انداز داشت|برابر|روزی|هفته|ساعتی|نفر/,
    read(telling) {
      const [income, ...costs] = telling.takeAll('#').flat()
      if (!income || costs.length === 0 || [income, ...costs].some((sum) => Number(sum) < 10000)) return undefined
      return {
        formula: [income, ...costs].join('-'),
        reason: 'خرج‌ها را از درآمد کم می‌کنیم.',
        unit: telling.coin || 'تومان',
      }
    },
  },
  {
    about:
      /هر (\p{L}+) \d+ ?تا.*\d+ (?:تا )?\1.*\d+ ?تا(?:ش|شو|یش|شون).*(?:چند|چقد)\p{L}* ?(?:تا )?(?:مونده|مانده|می ?مونه|می ?ماند|موند)/u,
    not: /%|نصف|دیگر|دیگه|نفر/,
    read(telling) {
      const [, thing = ''] = /هر (\p{L}+) \d/u.exec(telling.text) ?? []
      const each = telling.one(`هر ${thing} # ?تا`)
      const count = telling.one(`# (?:تا )?${thing}`)
      const gone = telling.one('# ?تا(?:ش|یش)')
      if (!each || !count || !gone) return undefined
      return {
        formula: `${count}*${each}-${gone}`,
        reason: 'اول همه را حساب می‌کنیم، بعد آنچه رفت کم می‌شود.',
        isCounted: true,
      }
    },
  },
  {
    about: /(?:بدون|قبل از|پیش از) تخفیف[^\d]*(?:چند|چقد)[^\d]*\d+ ?% تخفیف[^\d]*\d/,
    read(telling) {
      const [share, price] = [telling.one('# ?%'), telling.one('#')]
      if (!share || !price) return undefined
      return {
        formula: `${price}:(1-${share}/100)`,
        reason: 'قیمت پس از تخفیف همین قسمت از قیمت اول است.',
        unit: telling.coin,
      }
    },
  },
  {
    // Nobody tells how many legs a cow has.
    about: /(?:چند|چقد)\p{L}* ?(?:تا |عدد )?پا(?!\p{L})/u,
    not: /رفت|فروخت|مرد|بیش|کم|برابر/,
    read(telling) {
      const four = telling.takeAll('# (?:تا )?(?:گوسفند|گاو|خرگوش|بز|اسب|سگ|گربه|الاغ|شتر)').flat()
      const two = telling.takeAll('# (?:تا )?(?:مرغ|خروس|اردک|غاز|بوقلمون|جوجه|کبوتر)').flat()
      const formula = [...four.map((count) => `4*${count}`), ...two.map((count) => `2*${count}`)].join('+')
      return formula
        ? { formula, reason: 'هر چهارپا چهار پا و هر پرنده دو پا دارد.', unit: 'پا', isCounted: true }
        : undefined
    },
  },
  {
    about: /\d+ ?متر\p{L}*[^\d]*متری \d+[^\d]*(?:قیمت|چند|چقد)[^\d]*$/u,
    not: /ارتفاع|طول|عرض|عمق/,
    read(telling) {
      const price = telling.one('متری #')
      const size = telling.one('# ?متر')
      return price && size
        ? { formula: `${size}*${price}`, reason: 'متراژ را در قیمت هر متر ضرب می‌کنیم.', unit: telling.coin }
        : undefined
    },
  },
  {
    about: /\d+ سال[^\d]*\d+ سال از من (?:بزرگ|کوچ)\p{L}* ?(?:تر\p{L}*)?[^\d]*من چند سال/u,
    read(telling) {
      const apart = telling.one('# سال از من')
      const age = telling.one('# سال')
      if (!apart || !age) return undefined
      const sign = telling.says('از من بزرگ') ? '-' : '+'
      return {
        formula: `${age}${sign}${apart}`,
        reason: 'اختلاف سن را از سن او کم یا به آن اضافه می‌کنیم.',
        unit: 'سال',
      }
    },
  },
  {
    about:
      /\d+ صفحه.*\d+ صفحه\p{L}* (?:ر[او] |از آن |ازش )?(?:خون|خواند)\p{L}*[^\d]*چند ?% ?\p{L}* ?(?:ر[او] )?(?:خون|خواند)/u,
    read(telling) {
      const [all, read] = telling.takeAll('# صفحه').flat()
      return all && Number(read) <= Number(all)
        ? { formula: `${read}:${all}*100`, reason: 'درصد = قسمت ÷ کل × ۱۰۰.', unit: 'درصد' }
        : undefined
    },
  },
  {
    about: /کیلویی \d+[^\d]*خرید[^\d]*کیلویی \d+[^\d]*فروخت[^\d]*\d+ کیلو[^\d]*سود/,
    not: /%|خراب|کرایه|هزینه/,
    read(telling) {
      const [cost, price] = telling.takeAll('کیلویی #').flat()
      const weight = telling.one('# کیلو')
      return {
        formula: `${weight}*(${price}-${cost})`,
        reason: 'سود هر کیلو را در وزن ضرب می‌کنیم.',
        unit: telling.coin,
      }
    },
  },
  {
    about: /^\d+ ?(?:تومان|تومن)?[^\d]*بین \d+ نفر[^\d]*(?:مساوی|برابر)[^\d]*(?:پخش|تقسیم)[^\d]*$/,
    read(telling) {
      const count = telling.one('بین # نفر')
      const sum = telling.one('#')
      return { formula: `${sum}:${count}`, reason: 'همه را بر تعداد نفرها تقسیم می‌کنیم.', unit: telling.coin }
    },
  },
  {
    about: /(?:دنیا|متولد|زاده).*(?:فوت|درگذشت|مرد(?!\p{L})|رفت).*چند سال/u,
    read(telling) {
      const [born, died] = telling.takeAll('(?<!\\d)#').flat()
      const isYears = /^1[2-4]\d\d$/.test(born ?? '') && /^1[2-4]\d\d$/.test(died ?? '')
      return isYears
        ? { formula: `${died}-${born}`, reason: 'سال تولد را از سال درگذشت کم می‌کنیم.', unit: 'سال' }
        : undefined
    },
  },
  {
    about:
      /\d\/\d.*\d\/\d.*(?:مونده|مانده|باقی)[^\d]*کتاب\p{L}* چند صفحه|\d\/\d.*\d\/\d.*\d صفحه[^\d]*(?:مونده|مانده|باقی).*کتاب\p{L}* چند صفحه/u,
    not: /بقیه|باقی ?مانده (?:ا?ش|را|رو)|نصف/,
    read(telling) {
      const [one, other] = telling.takeAll('(?<![\\d.])(\\d+/\\d+)(?![\\d/])').flat()
      const left = telling.one('# صفحه')
      if (!one || !other || !left) return undefined
      return {
        formula: `${left}:(1-${one}-${other})`,
        reason: 'صفحه‌های مانده همان قسمتی از کتاب‌اند که هنوز خوانده نشده است.',
        unit: 'صفحه',
        isCounted: true,
      }
    },
  },
  {
    about: /سال (?:دیگر|دیگه|بعد).*(?:مجموع|جمع) سن|(?:مجموع|جمع) سن.*سال (?:دیگر|دیگه|بعد)/,
    not: /برابر|پیش|قبل|بزرگ|کوچ|\d.*(?:مجموع|جمع)[^\d]*\d+ ?سال (?:است|ه|می)/,
    read(telling) {
      const years = telling.one('# سال (?:دیگر|دیگه|بعد)')
      const [one, other, ...more] = telling.takeAll('# ?سال').flat()
      if (!years || !one || !other || more.length > 0) return undefined
      return { formula: `${one}+${other}+2*${years}`, reason: 'هر دو نفر به همان اندازه بزرگ‌تر می‌شوند.', unit: 'سال' }
    },
  },
  {
    about: new RegExp(`سن (?:${older})[^\\d]*\\d+ برابر.*(?:مجموع|جمع)`, 'u'),
    not: /بعد|دیگر|دیگه|پیش|قبل|بزرگ|کوچ|اختلاف/,
    read(telling) {
      const times = telling.one('# برابر')
      const sum = telling.one('(?:مجموع|جمع)~#')
      if (!times || !sum) return undefined
      const part = `${sum}:(${times}+1)`
      const isOlder = telling.says(`(?:${older})\\p{L}*(?: \\p{L}+)? چند ?سال`)
      const reason = 'سن کوچک‌تر یک سهم و سن بزرگ‌تر چند برابر آن است؛ مجموع را بر همهٔ سهم‌ها تقسیم می‌کنیم.'
      return { formula: isOlder ? `${part}*${times}` : part, reason, unit: 'سال', isCounted: true }
    },
  },
  {
    about: new RegExp(
      `(?:${groups})\\p{L}* \\d+ (?:نفر|تا) (?:بیش ?تر|کم ?تر) از .*چند (?:تا|نفر) ?(?:${groups})`,
      'u',
    ),
    not: /%|برابر|رفت|آمد|اومد|غایب/,
    read(telling) {
      const [, first, way, asked] =
        new RegExp(`(${groups})\\p{L}* \\d+ (?:نفر|تا) (بیش|کم) ?تر از .*چند (?:تا|نفر) ?(${groups})`, 'u').exec(
          telling.text,
        ) ?? []
      const apart = telling.one('# (?:نفر|تا) (?:بیش ?تر|کم ?تر)')
      const all = telling.one('# ?(?:نفر|تا)')
      if (!apart || !all) return undefined
      const isLarger = (first === asked) === (way === 'بیش')
      return {
        formula: `(${all}${isLarger ? '+' : '-'}${apart}):2`,
        reason: 'اگر اختلاف را کنار بگذاریم، دو گروه برابرند.',
        unit: 'نفر',
        isCounted: true,
      }
    },
  },
  {
    about: /(?:استخر|مخزن|حوض|تانکر|منبع).*هر (?:دقیقه|ساعت).*لیتر.*(?:چند|چقد).*پر/,
    not: /خالی|تخلیه|نصف|نیمه|سوراخ|نشت|%|\d\/\d/,
    read(telling) {
      const [length, width, depth] = [
        telling.one('طول~#(?: متر)?'),
        telling.one('عرض~#(?: متر)?'),
        telling.one('(?:عمق|ارتفاع|گودی)~#(?: متر)?'),
      ]
      const perMinute = telling.one('هر دقیقه~# لیتر')
      const rate = perMinute ?? telling.one('هر ساعت~# لیتر')
      const inHours = telling.says('چند ساعت')
      if (!length || !width || !depth || !rate || telling.says('سانت') || inHours === telling.says('چند دقیقه'))
        return undefined
      const time = perMinute ? (inHours ? ':60' : '') : inHours ? '' : '*60'
      return {
        formula: `${length}*${width}*${depth}*1000:${rate}${time}`,
        reason: 'حجم استخر را به لیتر می‌نویسیم (هر متر مکعب ۱۰۰۰ لیتر) و بر آبی که می‌آید تقسیم می‌کنیم.',
        unit: inHours ? 'ساعت' : 'دقیقه',
      }
    },
  },
  {
    // «هر دفتر ۳۵ هزار تومنه. علی ۴ تا دفتر و یه خودکار ۱۲ هزار تومنی خریده»
    about: /هر (\p{L}+) \d+ ?(?:تومان|تومن).*\d (?:تا |عدد )?\1.*\d+ ?(?:تومان|تومن)ی.*(?:چند|چقد)/u,
    not: /%|تخفیف|پس|بقیه|داشت|داد|نصف|اسکناس|برمی/,
    read(telling) {
      const [, thing = ''] = /هر (\p{L}+) \d/u.exec(telling.text) ?? []
      const price = telling.one(`هر ${thing} # ?(?:تومان|تومن)`)
      const count = telling.one(`# (?:تا |عدد )?${thing}`)
      const other = telling.one('(?<!\\d (?:تا |عدد )?\\p{L}{1,12} )# ?(?:تومان|تومن)ی')
      if (!price || !count || !other) return undefined
      return {
        formula: `${count}*${price}+${other}`,
        reason: 'قیمت هر چیز را در تعدادش ضرب و همه را جمع می‌کنیم.',
        unit: telling.coin,
      }
    },
  },
]
