import type { Scene } from './telling.ts'

const kin = 'برادر|خواهر|نفر|دوست|بچه|فرزند'
const gone = 'داد|بخش|خور|فروخ|هدیه'

/** Families, shops and kitchens. */
export const homeScenes: readonly Scene[] = [
  {
    // «۲۴ شکلات دارد؛ یک سوم آن را به خواهرش و ۵ تا به برادرش داد»
    about: new RegExp(
      `\\d+ .*(?:دار|داشت).*\\d/\\d (?:آن|اون|شکلات|ش).*\\d+ (?:تا|عدد).*(?:${gone}).*(?:مانده|مونده|ماند|می ?مون|می ?مان|باقی)`,
      'u',
    ),
    not: /%|بقیه|باقی ?مانده (?:را|رو)|(?<!\p{L})هر |برابر|نصف|هزار|تومان|بیش|کم|\d\/\d.*\d\/\d/u,
    read(telling) {
      const share = telling.take('(?<![\\d.])(\\d+/\\d+)(?![\\d/])')?.[0]
      const [all, more, ...others] = telling.takeAll('#').flat()
      return share && all && more && others.length === 0
        ? { formula: `${all}-${all}*${share}-${more}`, reason: 'هر دو قسمت را از همه کم می‌کنیم.', isCounted: true }
        : undefined
    },
  },
  {
    // «پدر ۳۵ سال دارد؛ علی ۲۸ سال از او کوچک‌تر است»
    about: /\d+ سال.*\p{L}+ \d+ سال از .*(?:بزرگ|کوچ|جو|مسن)\p{L}* ?تر.*چند سال/u,
    not: /برابر|مجموع|جمع|دیگر|دیگه|بعد|پیش|قبل|اختلاف|نصف/,
    read(telling) {
      const [, who = '', by = '', way = ''] =
        /(\p{L}+) (\d+) سال از [^.]*?(بزرگ|کوچ|جو|مسن)\p{L}* ?تر/u.exec(telling.text) ?? []
      const [age, apart, ...others] = telling.takeAll('# سال').flat()
      const question = telling.text
        .split(/[.؛،;]/)
        .at(-1)!
        .trim()
      if (!who || apart !== by || others.length > 0 || !question.startsWith(who)) return undefined
      return {
        formula: `${age}${/بزرگ|مسن/.test(way) ? '+' : '-'}${apart}`,
        reason: 'اختلاف سن را به سن معلوم اضافه یا از آن کم می‌کنیم.',
        unit: 'سال',
      }
    },
  },
  {
    about: new RegExp(`مجموع سن.*\\d+ (?:${kin}).*\\d+ سال (?:دیگر|دیگه|بعد).*مجموع`, 'u'),
    not: /برابر|پیش|قبل|میانگین/,
    read(telling) {
      const count = telling.one(`# (?:${kin})`)
      const years = telling.one('# سال (?:دیگر|دیگه|بعد)')
      const sum = telling.one('# سال')
      return count && years && sum
        ? { formula: `${sum}+${count}*${years}`, reason: 'هر نفر به همان اندازه بزرگ‌تر می‌شود.', unit: 'سال' }
        : undefined
    },
  },
  {
    about: /نمره.*(?:معدل|میانگین)[^\d]*(?:چند|چقد)/,
    not: /%|ضریب|واحد|باید|برس|حذف|اضافه|دیگر|بعدی/,
    read(telling) {
      const [list = ''] = /\d+(?:\.\d+)?(?:(?: ?(?:و|،|,) ?| )\d+(?:\.\d+)?){2,}/.exec(telling.text) ?? []
      const marks = list.match(/\d+(?:\.\d+)?/g) ?? []
      const [count = marks.length, ...others] = telling.text.replace(list, '').match(/\d+/g) ?? []
      telling.takeAll('#')
      return marks.length > 2 && Number(count) === marks.length && others.length === 0
        ? { formula: `(${marks.join('+')}):${marks.length}`, reason: 'میانگین = مجموع نمره‌ها ÷ تعداد آن‌ها.', unit: '' }
        : undefined
    },
  },
  {
    // «هر دستگاه در ساعت ۴۰ قطعه می‌سازد؛ ۳ دستگاه در ۸ ساعت چند قطعه؟»
    about: /هر (\p{L}+) (?:در|تو|توی) (?:هر |1 )?(ساعت|روز|دقیقه|هفته|ماه) \d+.*\d+ \1.*\d+ \2.*چند/u,
    not: /%|بیش|کم|خراب|دیگر|استراحت|تومان هزینه/,
    read(telling) {
      const [, thing = '', time = ''] = /هر (\p{L}+) (?:در|تو|توی) (?:هر |1 )?(\p{L}+)/u.exec(telling.text) ?? []
      const each = telling.one(`هر ${thing}~#`)
      const [count, long] = [telling.one(`# ${thing}`), telling.one(`# ${time}`)]
      const [, unit = ''] = /چند (\p{L}+)/u.exec(telling.text) ?? []
      return each && count && long
        ? {
            formula: `${count}*${long}*${each}`,
            reason: 'کار هر کدام را در تعداد و زمان ضرب می‌کنیم.',
            unit: unit === 'تا' ? '' : unit,
          }
        : undefined
    },
  },
  {
    about: /مربع ?(?:شکل|ی).*\d+ ?متر ?مربع.*(?:نرده|حصار|سیم خاردار|دور(?: تا دور)? آن)/,
    not: /در \d|دایره|(?<!\p{L})هر |تومان|درخت/u,
    read(telling) {
      const area = telling.one('# ?متر ?مربع')
      return area
        ? { formula: `4*√${area}`, reason: 'ضلع مربع جذر مساحت است و محیط چهار برابر ضلع.', unit: 'متر' }
        : undefined
    },
  },
  {
    about: /\d در \d+ ?متر\p{L}*.*متر\p{L}*(?: مربع\p{L}*)? \d+ ?(?:تومان|تومن).*(?:چند|چقد)/u,
    not: /%|دور|نرده|ارتفاع|سانت|تخفیف/,
    read(telling) {
      const [a, b] = telling.take('# (?:متر )?در # ?متر') ?? []
      const price = telling.one('#')
      return a && b && price
        ? { formula: `${a}*${b}*${price}`, reason: 'مساحت را در قیمت هر متر مربع ضرب می‌کنیم.', unit: telling.coin }
        : undefined
    },
  },
  {
    about:
      /\d+ کیلو.*خرید.*کیلویی \d+.*کیلویی \d+.*فروخ.*(?:چند|چقد)\p{L}* سود|\d+ کیلو.*کیلویی \d+.*خرید.*کیلویی \d+.*فروخ.*(?:چند|چقد)\p{L}* سود/u,
    not: /%|خراب|کرایه|هزینه|\d+ کیلو(?!یی).*\d+ کیلو(?!یی)/,
    read(telling) {
      const [cost, price] = telling.takeAll('کیلویی #').flat()
      const weight = telling.one('# کیلو')
      return cost && price && weight
        ? { formula: `${weight}*(${price}-${cost})`, reason: 'سود هر کیلو را در وزن ضرب می‌کنیم.', unit: telling.coin }
        : undefined
    },
  },
  {
    about: /2 زاویه.*(?:مکمل|متمم)/,
    not: /برابر|بیش|کم|نسبت|اختلاف/,
    read(telling) {
      telling.take('2 زاویه')
      const angle = telling.one('# ?درجه')
      return angle
        ? {
            formula: `${telling.says('مکمل') ? 180 : 90}-${angle}`,
            reason: 'دو زاویهٔ مکمل با هم ۱۸۰ و دو زاویهٔ متمم با هم ۹۰ درجه‌اند.',
            unit: 'درجه',
          }
        : undefined
    },
  },
  {
    about: /سکه.*احتمال|احتمال.*سکه/,
    not: /بار|مرتبه|تاس|هر|همه|[2-9]/,
    read(telling) {
      const sides = ['شیر', 'خط', 'رو(?!ی)', 'پشت'].filter((side) => telling.says(`(?<!\\p{L})${side}(?!\\p{L})`))
      telling.take('#')
      return sides.length === 1
        ? { formula: '1/2', reason: 'سکه دو رو دارد و هر دو به یک اندازه محتمل‌اند.' }
        : undefined
    },
  },
  {
    // «۳ نوع غذا و ۴ نوع نوشیدنی؛ یک غذا و یک نوشیدنی»
    about: /\d+ (?:نوع|مدل|رنگ|جور)? ?\p{L}+ و \d+ .*چند (?:حالت|جور|روش|طریق|مدل|دست|ست)/u,
    not: /رقم|عدد|نفر|دانش ?آموز|صف|ردیف|کنار|یا(?!\p{L})|تاس|سکه/u,
    read(telling) {
      const isPair = / 1 \p{L}+ و 1 /u.test(telling.text) || telling.says('پیراهن|بلوز|تی ?شرت|شلوار')
      const kinds = telling.takeAll('(?<!\\p{L})([2-9]|\\d\\d)(?!\\d)').flat()
      telling.takeAll('(?<!\\d)1(?!\\d)')
      return isPair && kinds.length > 1
        ? { formula: kinds.join('*'), reason: 'اصل ضرب: هر کدام با همهٔ دیگری‌ها جور می‌شود.', unit: 'حالت' }
        : undefined
    },
  },
  {
    // «در ۱۰۰ گرم شیر ۳ گرم چربی است؛ در ۲۵۰ گرم؟»
    about: /(?:در|هر) \d+ گرم.*\d+ گرم.*\d+ گرم.*چند گرم/,
    not: /%|محلول|آب|بیش|کم|مخلوط/,
    read(telling) {
      const [whole, part] = telling.take('(?:در|هر) # گرم~# گرم') ?? []
      const other = telling.one('# گرم')
      return whole && part && other && Number(part) < Number(whole)
        ? { formula: `${part}*${other}:${whole}`, reason: 'نسبت در هر دو مقدار یکی است.', unit: 'گرم' }
        : undefined
    },
  },
  {
    about: /بالا پرتاب|بالا می ?انداز/,
    not: /ساختمان|بام|برج|ارتفاع \d|برگرد|برمی|زمین/,
    read(telling) {
      const gravity = telling.one('g ?= ?#') ?? '10'
      const speed = telling.one('# ?متر بر ثانیه')
      return speed && telling.says('چه ارتفاعی|چند متر|ارتفاع اوج|چقدر بالا')
        ? {
            formula: `${speed}*${speed}:(2*${gravity})`,
            reason: 'ارتفاع اوج = مربع سرعت ÷ (۲ × شتاب گرانش).',
            unit: 'متر',
          }
        : undefined
    },
  },
]
