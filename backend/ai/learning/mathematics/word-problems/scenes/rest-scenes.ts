import { article, type Scene } from './telling.ts'

const rest = '(?:بقیه|باقی(?: ?مانده)?|مابقی)'
const lost =
  /خور|داد|می ?د[مه]|فروخ|فروش|خراب|پاره|گم|شکس|شکون|برداشت|غا[یئ]ب|رفت|برید|مصرف|ریخ|هدیه|بخشید|پیش|نقد|سوخ|پوسید|گندید|افتاد/
const found = /خرید|گرفت|پیدا|اضافه|آورد|اورد|برابر|%|هر کدام|هر کدوم|\d\/\d/
const daily = '(?:روزی|هر روز|روزانه|در روز|هفته ?ای|هر هفته|ماهی|هر ماه|ماهانه|ساعتی|هر ساعت)'
const done = /خوند|خواند|حفظ|رنگ|ساخ|دوخ|حل|نوشت|تایپ|چید|کاشت|جمع|دار[مد]|رفت|کند|بافت|دادم/

/** «۲۴ شکلات … ۶ تا», but not «۲ بسته ۱۰ تایی» or «۳ روز»: whether amounts can be taken from the first. */
function areAlike(told: string): boolean {
  const [[, thing = ''] = [], ...others] = [...told.matchAll(/\d+(?:\.\d+)? ?(?:تا (?=\p{L}))?(\p{L}*)/gu)]
  return others.every(([amount, word = '']) => {
    if (/توم|ریال/.test(thing)) return /توم|ریال/.test(word)
    return (/\d ?تا/.test(amount) && !/تایی/.test(amount)) || word.slice(0, 3) === thing.slice(0, 3)
  })
}

/** What goes first, and what becomes of the rest. */
export const restScenes: readonly Scene[] = [
  {
    // «۶ تاشو خورد و بقیه رو بین ۳ نفر تقسیم کرد»
    about: new RegExp(`\\d.*\\d.*(?<!\\p{L})${rest}(?=.*\\d).*(?:چند|چقد|سهم)`, 'u'),
    not: /%|\d\/\d|برابر|سود|بیشتر|کمتر/,
    read(telling) {
      const [before = '', after = ''] = telling.text.replace(article, '').split(new RegExp(`(?<!\\p{L})${rest}`, 'u'))
      const isMoney = /توم|ریال/.test(before)
      const [all = '', ...gone] = before.match(/\d+(?:\.\d+)?/g) ?? []
      const told = before.slice(before.indexOf(all) + all.length).replace(/^[^\d]*/, '')
      const groups = after.match(/\d+(?:\.\d+)?/g) ?? []
      const isShared = /تقسیم|پخش|قسمت|مساوی|گروه|قسط|ماهه|رسید|می ?رس|ظرف|بسته|جعبه|پیراهن|تکه/.test(after)
      const isLost = isMoney ? /خرید|خرج/.test(told) || lost.test(told) : lost.test(told) && !found.test(told)
      if (
        gone.length === 0 ||
        !areAlike(before) ||
        /هر (?!چه)|بسته|جعبه|کارتن|پاکت/.test(before) ||
        groups.length !== 1 ||
        !isShared ||
        !isLost
      )
        return undefined
      // «۱۵ هزار تومانی» buys something else than it shares out.
      if (isMoney && /توم|ریال/.test(after)) return undefined
      telling.takeAll('#')
      return {
        formula: `(${[all, ...gone].join('-')}):${groups[0]}`,
        reason: 'اول آنچه رفت کم می‌شود، بعد باقی‌مانده را تقسیم می‌کنیم.',
        isCounted: true,
        unit: telling.coin,
      }
    },
  },
  {
    // «۶۰ صفحه‌اش را خواندم؛ روزی ۱۵ صفحه، چند روز دیگر؟»
    about: new RegExp(`${daily}.*چند (?:روز|هفته|ماه|ساعت) (?:دیگر|دیگه)`),
    not: /%|\d\/\d|برابر|سود|\d (?:روز|هفته|ماه|ساعت|سال|دقیقه|بار|فصل|درس)|(?:مانده|مونده|باقی)(?! ?(?:\?|$))|بیشتر|کمتر|اضافه|نفر|کارگر/u,
    read(telling) {
      const each = telling.one(`${daily}~#`)
      const [one, other, ...more] = telling.takeAll('#').flat().map(Number)
      const [, unit = ''] = /چند (روز|هفته|ماه|ساعت)/.exec(telling.text) ?? []
      if (!each || !one || !other || more.length > 0 || one === other || !done.test(telling.text)) return undefined
      return {
        formula: `(${Math.max(one, other)}-${Math.min(one, other)}):${each}`,
        reason: 'آنچه مانده را بر اندازهٔ هر بار تقسیم می‌کنیم.',
        isCounted: true,
        unit,
      }
    },
  },
]
