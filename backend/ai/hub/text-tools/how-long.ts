import { isNoun, isWritten } from '../words/dictionary.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import type { Wording } from './reworded.ts'

export const count =
  '(?:[\\d۰-۹]+|(?<!\\p{L})(?:(?:بیست|سی|چهل|پنجاه) و )?(?:نیم|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|پانزده|پونزده|بیست|سی|چهل|چند))'

/** «من سه ساله …», «اینو دو ساله …» */
const beginning = /^(?:من|ما|الان|که|چون|حدود|رو|را|و|ولی|هنوز|تازه|دیگه)$/
const isOwned = (word: string) =>
  /[متش](?:ون)?$/.test(word) && !isNoun(word) && isWritten(word.replace(/ون$/, '').replace(/‌(?=[متش]$)/, '‌ا'))
const lasting =
  /^(?:گم|سرما|تب|رسیده|اومده|رفته|وایساد|معطل|نشسته|منتظر|مریض|خرابه|قطعه|تعطیله|خاموشه|بیکار|دنبال|خرید|گرفت|کارم|کارمون|شغلم|اینجا|همین‌?جا|مشتری)/

/** «تور سه روزه تو کیش» */
const short = /^(?:تور|سفر|اردو|مرخصی|دوره|کارگاه|اقامت|بلیت|همایش|نمایشگاه|پسر|دختر|بچه)/

/** «سه ساله ندیدمش» is "for three years"; «تور سه روزه» and «پسر ۳ ساله» are of that length or age. */
export const howLong: Wording = [
  new RegExp(
    `(?<=(?:^|[.،؛:!؟\\n])([^.،؛:!؟\\n]*)${count} (سال|ماه|روز|شب|هفته|ساعت|وقت|مدت|بار|دفعه)(ی?))ه(?![\\p{L}‌])(?=([^.،؛:!؟\\n]*))`,
    'gu',
  ),
  (word, before, unit, ofSome, after) => {
    const previous = before!.trim().split(' ').at(-1)!
    const [next = '', ...others] = after!.trim().split(' ')
    if (next === 'که') return ' است'
    // «چند روزیه پیج قفل شده»
    if (ofSome && next) return ' است که'
    // «کار را سه ساعته تمام کردم»
    if (/^ر[وا]$/.test(previous) && !/سال/.test(unit!)) return word
    // «با بچه‌های ۳ ساله کار می‌کنم»
    if (/های$/.test(previous)) return word
    if (/^(?:(?:است|هست|بود|شد)\p{L}*|و)$/u.test(next) || /بار|دفعه/.test(unit!)) return word
    const isDenied = [next, ...others.slice(0, 3)].some(
      (other) => (isVerb(other) && isDenial(other)) || /^ن\p{L}{2,}[تد]ن$/u.test(other),
    )
    if (isDenied) return ' است که'
    const isDone = [next, ...others].some((other) => isVerb(other) || /.{3}ه$|.{2}ست$/.test(other))
    const isSure =
      lasting.test(next) ||
      (next === 'کار' && /^ن?می/.test(others[0] ?? '')) ||
      (/^(?:جلوی?|پشت|زیر|روی?|توی?)$/.test(next) && !short.test(previous)) ||
      (next !== 'و' && /^\p{L}+ه$/u.test(next) && (others.length === 0 || others[0] === 'و')) ||
      (isDone &&
        next !== 'و' &&
        (beginning.test(previous) ||
          isOwned(previous) ||
          (!previous &&
            (/سال|ماه|شب/.test(unit!) ||
              /(?<!\p{L})(?:شده|مونده|رفته|افتاده|خرابه|قطعه)\s*$/u.test(after!) ||
              /(?<!\p{L})(?:دار(?:م|ه|یم|ن)|درد)(?!\p{L})/u.test(after!)))))
    return isSure ? ' است که' : word
  },
]
