import { plainText } from '#backend/core/plain-text.ts'
import { isAdjective, isEntry, isNoun } from './dictionary.ts'
import { isPastStem, isVerb, joined } from './verbs.ts'
import { wordSet } from './word-table.ts'

interface Word {
  text: string
  clause: number
}

/** «خرابه» says "is broken" and «تعطیلیم» "we are closed"; «لوله» is a pipe. */
const states = wordSet(`
خراب قطع وصل عقب ضعیف انلاین دعوت لغو مریض بیمار زیاد کم بیشتر کمتر سرد گرم داغ خنک اشتباه غلط درست سالم حاضر اماده موجود باز بسته تعطیل شلوغ خلوت گرون گران ارزون ارزان رایگان مجانی
خوب بد بهتر لازم مهم چند روشن خاموش پر خالی کثیف تمیز تازه دیر زود بلند کوتاه تاریک تنگ گشاد سخت راحت ممکن معلوم مشخص محدود ازاد نزدیک دور قشنگ عوض خریدار
شرمنده بدهکار طلبکار شاکی ناراحت خوشحال ناراضی راضی منتظر موافق مخالف نگران متاسف متشکر ممنون مسافر بستری دلتنگ عصبانی اورجینال طبیعی عالی کافی ضروری خطرناک کنسل
تومن تومان درصد میلیون میلیارد هزار
فروردین اردیبهشت خرداد مرداد شهریور ابان اذر بهمن اسفند
`)
const stateEndings = /(?<=ه)(?:ست|س|ام|ایم|این|اید|ان|اند)$|(?:ه|م|یم|(?<!تر)ین|ید|ن|ند)$/

/** "Again", "a course" and "February". */
const others = wordSet('بازم دوره فوریه')
/** «این بازه» and «دو قطعه» are things. */
const counting = /^(?:این|ان|اون|هر|یک|یه|دو|سه|چند|چندین|در)$/

/** Whether a word says what something is: «خرابه», «تعطیلیم»; it depends on the one before, and «۱۲ قطعه» on what follows. */
function saysState(word: string, before = '', isLast: boolean): boolean {
  const plain = joined(plainText(word))
  return (
    !states.has(plain) &&
    !others.has(plain) &&
    !counting.test(plainText(before)) &&
    (isLast || !/^\d+$/.test(before)) &&
    (states.has(plain.replace(stateEndings, '')) ||
      states.has(plain.replace(/ن$/, '')) ||
      (/..ه$/.test(plain) &&
        !isEntry(plain) &&
        (isAdjective(plain.slice(0, -1)) || (isLast && /.{5}/.test(plain) && isNoun(plain.slice(0, -1))))))
  )
}

const spokenIs = wordSet('مبارک مبارکه چیه کیه کجاس کجان اونجان اینجان اونجاس اینجاس منه چطوره')
function isPredicate(text: string, before: string | undefined, isLast: boolean): boolean {
  const word = joined(text)
  return (
    isVerb(text) ||
    /..تره$/.test(word) ||
    spokenIs.has(word) ||
    /^(?:.{3,})?(?:مون|تون|شون)ه$/.test(word) ||
    // «عروسی خواهرمه», «فردا سررسیدشه»
    (/..[مش]ه$/.test(word) && !isEntry(word) && isNoun(word.slice(0, -2))) ||
    saysState(word, before, isLast) ||
    /(?:شماست|اینجاست|کجاست|..هاست|ه\u200cست?)$/.test(text)
  )
}

/** «مال ماست» and «آماده س»; «ماست» and «ست» alone are sold in shops. */
const isApart = (text: string, before = '') =>
  (text === 'ماست' && /^(?:مال|برای|با|حق|نوبت|از)$/.test(before)) || (/^ست?$/.test(text) && /..ه$/.test(before))

/** «کرده», «مانده» */
export const isParticiple = (text: string) => /..ه$/.test(text) && text !== 'نمونه' && isVerb(text.slice(0, -1))

/** Where among the words somebody says something. At the end of a clause «کرده» does, before it «درگذشت» may be a noun. */
export const predicatesIn = (list: readonly Word[]): number[] =>
  list.flatMap(({ text, clause }, index) => {
    const next = list[index + 1]
    const isLast = next?.clause !== clause || next.text === 'و'
    if (text === 'درگذشت' && !isLast) return []
    const before = list[index - 1]?.text
    if (text === 'نبود' && !isLast && /^(?:درباره|بابت|خاطر|دلیل|علت|مورد)$/.test(before ?? '')) return []
    // «قدمش را برداشت»: behind what it is done to, even a word that may be a noun says something.
    const isDone = isLast && isPastStem(text) && list.slice(0, index).some((word) => /^ر[وا]$/.test(word.text))
    // «دستم شکسته», «موعدش گذشته»
    const isBroken =
      isLast &&
      /[^ای]م$|^(?:موعد|مهلت|تاریخ|سررسید|وقت|زمان)ش$/.test(before ?? '') &&
      /ه$/.test(text) &&
      isPastStem(text.slice(0, -1))
    const isSaid =
      isDone ||
      isBroken ||
      isPredicate(text, before, isLast) ||
      (isLast && (isParticiple(text) || isApart(text, before)))
    return isSaid ? [index] : []
  })
