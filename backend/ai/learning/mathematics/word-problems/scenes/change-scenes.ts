import type { Scene } from './telling.ts'

const time = '(سال|ماه|هفته|روز|ساعت)'
const less = 'کم|خرج|مصرف|لاغر|سبک|کوچک|برمی ?دار|پایین|آب می ?ر|بدهی|پس می ?د'
const more = 'بلند|قد می ?کش|زیاد|اضافه|رشد|پس ?انداز|بزرگ|چاق|سنگین|واریز|بالا|جمع'

/** What was and what is now: how much it changed, how many times as much it is, what it will be. */
export const changeScenes: readonly Scene[] = [
  {
    // «قدش ۱۱۰ سانت است و سالی ۶ سانت بلند می‌شود؛ ۵ سال دیگر قدش چند است؟»
    about: /(?:سالی|ماهی|هفته ?ای|روزی|ساعتی|هر (?:سال|ماه|هفته|روز|ساعت)).*(?:دیگر|دیگه|بعد)/,
    not: /%|برابر|نصف|کی |چند (?:سال|ماه|هفته|روز|ساعت)|نفر|چقدر (?:خرج|مصرف|پس ?انداز|جمع)/,
    read(telling) {
      const [per, step] = telling.take(`(?:هر )?${time}(?:ی| ?ای)?[^\\d]{0,12}?#`) ?? []
      const [count, unit] = telling.take(`# ${time}(?: (?:دیگر|دیگه|بعد))?`) ?? []
      const start = telling.one('#')
      const isLess = telling.says(`(?:${less})`)
      // «۳۰ سانتی‌متر» and «۲ متر» don't add up.
      const units = new Set(telling.text.match(/(?<=\d ?)(?:سانت|متر|گرم|کیلو|لیتر)/g))
      if (units.size > 1 || !start || !step || !count || per !== unit || isLess === telling.says(`(?:${more})`))
        return undefined
      return {
        formula: `${start}${isLess ? '-' : '+'}${count}*${step}`,
        reason: `تغییر هر ${per} را در تعداد ضرب و ${isLess ? 'از مقدار اول کم' : 'به مقدار اول اضافه'} می‌کنیم.`,
        unit: telling.coin || /سانت|متر|کیلو|لیتر|گرم/.exec(telling.text)?.[0]?.replace('سانت', 'سانتی‌متر') || '',
      }
    },
  },
  {
    // «وزنم ۹۲ کیلو بود، الان ۸۵ کیلو هستم؛ چند کیلو کم کردم؟»
    about:
      /(?:بود|قبلا|پارسال|پیش).*(?:الان|حالا|امسال|شده|شدم).*چند (?:تا |\p{L}+ )(?:کم|لاغر|سبک|اضافه|چاق|بلند|زیاد|قد)/u,
    not: /%|برابر|هر |درصد/,
    read(telling) {
      const [from, to, ...others] = telling.takeAll('#').flat().map(Number)
      const isLess = telling.says('چند (?:تا |\\p{L}+ )(?:کم|لاغر|سبک)')
      if (!from || !to || others.length > 0 || from === to || isLess !== to < from) return undefined
      return {
        formula: isLess ? `${from}-${to}` : `${to}-${from}`,
        reason: 'مقدار کوچک‌تر را از مقدار بزرگ‌تر کم می‌کنیم.',
        unit: /کیلو|سانت|متر|تومان/.exec(telling.text)?.[0]?.replace('سانت', 'سانتی‌متر') ?? '',
      }
    },
  },
  {
    about: /بود.*چند برابر (?:شد|گران|گرون)|سال.*سال.*چند برابر/,
    not: /%|سال (?:بعد|دیگر|دیگه|پیش|قبل)|مجموع|متر/,
    read(telling) {
      const [one, other, ...others] = telling.takeAll('#').flat().map(Number)
      if (!one || !other || others.length > 0) return undefined
      const isAge = !telling.says('چند برابر (?:شد|گر)')
      const [top, bottom] = isAge ? [Math.max(one, other), Math.min(one, other)] : [other, one]
      return top > bottom
        ? { formula: `${top}:${bottom}`, reason: 'مقدار بزرگ‌تر را بر مقدار کوچک‌تر تقسیم می‌کنیم.', unit: 'برابر' }
        : undefined
    },
  },
  {
    // «از ۷۵۰ هزار تومان ۵۰ هزار تومان کم کردند؛ چند درصد تخفیف؟»
    about: /\d.*\d+ ?(?:تومان|تومن) (?:کم کرد|تخفیف|(?:کم|ارزان|ارزون|گران|گرون|اضافه|زیاد) شد)[^\d]*چند ?%/,
    not: /هر |خرید|\d ?%|از \d|بود|رسید/,
    read(telling) {
      const sums = telling.takeAll('# ?(?:تومان|تومن|ریال)?').flat().map(Number)
      if (sums.length !== 2) return undefined
      return {
        formula: `${Math.min(...sums)}/${Math.max(...sums)}*100`,
        reason: 'آنچه کم شده را بر قیمت اول تقسیم و در ۱۰۰ ضرب می‌کنیم.',
        unit: 'درصد',
      }
    },
  },
  {
    // «دیروز ۲۵۰ هزار تومان فروختم، امروز ۳۸۰ هزار تومان؛ روی هم چقدر؟»
    about: /(?:روی ?هم|جمعا|سر ?جمع|مجموعا|در کل)[^\d]*(?:چند|چقد)[^\d]*$/,
    not: /%|هر |برابر|نصف|بیشتر|کمتر|نفر|سال|کیلویی|متری|دونه ای|دانه ای|تایی|\d\/\d|\d (?:تا|کیلو|متر|عدد|بسته|جفت)(?!\p{L})|قرض|پس داد|برگشت|(?:خرید|خرج|داد)\p{L}* .*(?:فروخ|گرفت)|(?:فروخ|گرفت)\p{L}* .*(?:خرید|خرج|داد)/u,
    read(telling) {
      const sums = telling.takeAll('# ?(?:تومان|تومن|ریال)').flat()
      return sums.length > 1
        ? { formula: sums.join('+'), reason: 'همهٔ مبلغ‌ها را با هم جمع می‌کنیم.', unit: telling.coin }
        : undefined
    },
  },
  {
    about: /پورسانت|کمیسیون|ویزیتور|حق ?العمل|% (?:از )?فروش/,
    not: /گرفته|گرفتم|دریافت|چقدر فروخ|ثابت|پایه|سود/,
    read(telling) {
      const [share, sum] = [telling.one('# ?%'), telling.one('#')]
      return share && Number(sum) >= 1000
        ? { formula: `${share}/100*${sum}`, reason: 'سهم او همین درصد از فروش است.', unit: telling.coin }
        : undefined
    },
  },
]
