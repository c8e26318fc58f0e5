import type { Scene } from './telling.ts'

const each = '(?:دونه ?ای|دانه ?ای|کیلویی|عددی|متری|هر \\p{L}+)'
const less = 'تخفیف|ارزان|ارزون|کاهش|کم شد|افت|کسر'

/** What was bought and sold, what it cost before, and what is left of one's money. */
export const tradeScenes: readonly Scene[] = [
  {
    // «۲۰ درصد حقوقم می‌شود ۳ میلیون، حقوقم چقدر است؟»
    about: /\d ?% (?:از )?(\p{L}{3,}) (?:می ?شه|می ?شود|شد|شده|است) \d+[^\d]* \1[^\d]*(?:چند|چقد)/u,
    not: /کم|اضافه|زیاد|تخفیف|گران|گرون|ارزان|ارزون|سود|مالیات|بیشتر|افزایش|کاهش|رشد/,
    read(telling) {
      const [share, sum] = [telling.one('# ?%'), telling.one('#')]
      return share && sum
        ? { formula: `${sum}:(${share}/100)`, reason: 'این مقدار فقط همین درصد است؛ پس بر همان درصد تقسیم می‌کنیم.' }
        : undefined
    },
  },
  {
    about: /(?:\d ?%|\d\/\d).*(?:مانده|مونده?|ماند|باقی).*(?:کل|همه|اول)\p{L}*[^\d]*(?:چند|چقد)/u,
    not: /بقیه|باقی ?مانده(?: ی)? پول|دوباره|تخفیف|سود/,
    read(telling) {
      const percent = telling.one('# ?%')
      const share = percent ? `${percent}/100` : telling.take('(\\d+/\\d+)')?.[0]
      const rest = telling.one('#')
      return share && rest
        ? { formula: `${rest}:(1-${share})`, reason: 'آنچه مانده، همه منهای همین قسمت است؛ پس بر سهم آن تقسیم می‌کنیم.' }
        : undefined
    },
  },
  {
    about: /\d ?%.*قیمت (?:اول|اصلی|قبل)[^\d]*(?:چند|چقد)|\d ?%.*(?:قبلا?|قبلش|اولش|اصلیش)[^\d]*(?:چند|چقد)/,
    not: /\d ?%.*\d ?%|نفر|سود/,
    read(telling) {
      const [share, price] = [telling.one('# ?%'), telling.one('#')]
      if (!share || !price || Number(price) < 1000) return undefined
      return telling.says(less)
        ? {
            formula: `${price}:(1-${share}/100)`,
            reason: 'آنچه مانده، قیمت اول منهای همین درصد است؛ پس بر همان قسمت تقسیم می‌کنیم.',
          }
        : {
            formula: `${price}:(1+${share}/100)`,
            reason: 'قیمت تازه، قیمت اول به‌علاوهٔ همین درصد است؛ پس بر آن تقسیم می‌کنیم.',
          }
    },
  },
  {
    about: /خرید.*فروخت.*(?:سود|ضرر)/,
    not: /%|خراب|گندید|کرایه|هزینه|بقیه|نصف|کارمزد/,
    read(telling) {
      const [count] = telling.take('# (?:تا|عدد|کیلو|متر|جفت|دانه|دونه|جعبه|بسته)(?!\\p{L}*ی)') ?? []
      const costEach = telling.one(`${each} # ?(?:تومان|تومن)?~خرید`)
      const cost = costEach ? `${count}*${costEach}` : telling.one('#~خرید')
      const priceEach = telling.one(`${each} # ?(?:تومان|تومن)?~فروخت`)
      const price = priceEach ? `${count}*${priceEach}` : telling.one('#~فروخت')
      if (!count || !cost || !price || Boolean(costEach) === Boolean(priceEach)) return undefined
      return telling.says('ضرر')
        ? { formula: `${cost}-${price}`, reason: 'ضرر = همهٔ قیمت خرید − همهٔ قیمت فروش.' }
        : { formula: `${price}-${cost}`, reason: 'سود = همهٔ قیمت فروش − همهٔ قیمت خرید.' }
    },
  },
  {
    // All shares are of the first sum, unless somebody speaks of the rest.
    about: /(?:\d ?%|\d\/\d).*(?:می ?مان|می ?مون|مانده|مونده|موند)/,
    not: /بقیه|باقی|دوباره|نفر|کیلو|متر|لیتر|اول چقد|داشت|بوده|سود|تخفیف/,
    read(telling) {
      const shares = [
        ...telling.takeAll('# ?%').map(([share]) => `${share}/100`),
        ...telling.takeAll('(\\d+/\\d+)').flat(),
      ]
      const [sum, ...costs] = telling.takeAll('#').flat()
      if (!sum || Number(sum) < 1000 || shares.length + costs.length < 2 || costs.some((cost) => Number(cost) < 1000))
        return undefined
      return {
        formula: [sum, ...shares.map((share) => `${share}*${sum}`), ...costs].join('-'),
        reason: 'هر قسمت را از همهٔ پول حساب می‌کنیم و از آن کم می‌کنیم.',
      }
    },
  },
  {
    // «۴ ساندویچ و ۴ نوشابه ۶۸۰ هزار تومان؛ هر نوشابه ۳۰ هزار»
    about: /\d (?:تا )?\p{L}+ و \d+ (?:تا )?\p{L}+.*چند/u,
    not: /%|نفر|نسبت|بلندتر|بیشتر/,
    read(telling) {
      const name = '(?:تا |عدد |کیلو )?(\\p{L}{2,}(?: کن)?)'
      const [a, one = '', b, other = '', whole] = telling.take(`# ${name} و # ${name}~# ?(?:تومان|تومن)`) ?? []
      const known = [one, other].find((thing) =>
        telling.says(`(?:هر |قیمت |\\. ?|، ?)${thing}(?: \\p{L}+ای| کیلویی)? \\d`),
      )
      const price = known && telling.one(`${known}(?: \\p{L}+ای| کیلویی)? #`)
      const wanted = known === one ? other : one
      if (!price || !telling.says(`${wanted}[^\\d]*(?:چند|چقد)`)) return undefined
      const [count, rest] = known === one ? [b, a] : [a, b]
      return {
        formula: `(${whole}-${rest}*${price}):${count}`,
        reason: 'قیمت آنچه می‌دانیم را کم و بقیه را بر تعداد تقسیم می‌کنیم.',
      }
    },
  },
  {
    about: /(\p{L}+) .*هر \1.*هر \p{L}+/u,
    not: /%|بیشتر|کمتر|تقسیم|بقیه/,
    read(telling) {
      const [a, one, b, other, c] =
        telling.take('# (\\p{L}+)~هر (?=\\p{L}+)(?:\\p{L}+) # (?:تا )?(\\p{L}+)~هر (?:\\p{L}+) # ') ?? []
      const isChain = one && other && telling.says(`هر ${one} .*هر ${other} `)
      return isChain && c
        ? {
            formula: `${a}*${b}*${c}`,
            reason: 'هر کدام از بزرگ‌ترها چند کوچک‌تر دارد؛ پس همه در هم ضرب می‌شوند.',
            unit: '',
          }
        : undefined
    },
  },
]
