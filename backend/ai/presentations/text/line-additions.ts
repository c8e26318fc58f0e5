import { latinDigits } from '#backend/core/digits.ts'
import { about, asPair, indexOf, type LineEdit, line, place, without } from './line-changes.ts'
import { readPair } from './numbers.ts'

/** «بعد از خط دوم بنویس: …», «بین بازدید و استعلام اضافه کن …» */
const between =
  /^(?:(بعد|زیر|پایین|قبل|بالای?)(?: از)? (.+?)|بین (.+?) و (.+?)) (?:اضافه کن|بنویس|بذار)(?:ید|ین)?(?: که)?\s*[:：]?\s*(\S.*)$/u
const named = new RegExp(`^(?:${line} )?${place}$`, 'u')

function readBetween(wish: string): LineEdit | undefined {
  const [, where = '', one = '', first = '', second = '', said = ''] = between.exec(latinDigits(wish)) ?? []
  const text = wish.slice(-said.length)
  const find = (words: string, lines: readonly string[]) => {
    const at = named.exec(words)?.[1]
    return at ? indexOf(at, lines) : about(words, lines)
  }
  if (!said) return undefined
  return (lines) => {
    const at = find(one || first, lines)
    if (at < 0 || (second && find(second, lines) !== at + 1)) return undefined
    return lines.toSpliced(/^(?:قبل|بالا)/.test(where) ? at : at + 1, 0, text)
  }
}

/** «به خانه اضافه کن: غذای خانگی» */
const toOne = /^به (.+?) (?:هم )?(?:اضافه کن|بنویس)(?:ید|ین)?\s*[:：]\s*(\S.*)$/u
function readToOne(wish: string): LineEdit | undefined {
  // «خلبان رو به شخصیت‌ها اضافه کن»
  const [, item = '', whole = ''] = /^(.+?) (?:را|رو) به (.+?) اضافه کن(?:ید|ین)?$/.exec(wish) ?? []
  const [, label = whole, said = item] = toOne.exec(wish) ?? []
  const isIt = (text: string) => readPair(asPair(text))?.label === label
  if (!said) return undefined
  return (lines) => (lines.some(isIt) ? lines.map((text) => (isIt(text) ? `${text}، ${said}` : text)) : undefined)
}

const besideColon =
  /^(?:(?:این(?:و|م|ها)?|یه|یک|خط|سطر|ردیف|جمله|نکته|مورد|نفر|توضیح|متن|چیز|را|رو|هم|بهش|به|زیرش|زیر|آخرش|آخر|تهش|ته|پایینش|پایین|دیگه|دیگر|لطفاً?|اسلاید|اضافه|حذف|پاک|کن|کنید|کنین|بنویس|بنویسید|بذار|بذارید|بردار|بردارید)(?:\s+|$))+$/u

/** «این جمله رو هم اضافه کن: …», «اینو پاک کن: …»: what stands behind the colon is meant. */
function readColon(wish: string): LineEdit | undefined {
  const [, order = '', text = ''] = /^([^:：]+?)\s*[:：]\s*(\S.*)$/su.exec(wish) ?? []
  if (!besideColon.test(order)) return undefined
  if (/حذف|پاک|بردار/.test(order)) return (lines) => without(lines, [about(text, lines)])
  return /اضافه|بنویس|بذار|دیگ[هر]/.test(order) ? (lines) => [...lines, text] : undefined
}

const vague =
  /^(?:(?:یک|یه|چند|چندتا|کمی|یکم|بیشتر|مثال|نمونه|آمار|عکس|تصویر|نمودار|جدول|منبع|منابع|توضیح|توضیحات|جزئیات|اطلاعات|نقل[ ‌]?قول|ایموجی|آیکون|لوگو|اسلاید|نتیجه)(?!\p{L})|درباره|در مورد|راجع)/u
const additions = [
  // «یه خط هم بنویس که …»
  /^(?:یه|یک) (?:خط|جمله|نکته|هشدار|توضیح|مورد|چیز)(?:ی)?(?: دیگ[هر])?(?: هم)? (?:اضافه کن|بنویس|بذار|بگذار)(?:ید|ین)? (?:که )?(\S+ \S.*)$/u,
  /^(?:این(?:و|م| را| رو)? ?|(?:یه|یک) (?:خط|مورد|نکته|جمله)(?: دیگ[هر])? ?)?(?:هم )?(?:اضافه کن(?:ید|ین)?|بنویس(?:ید|ین)?|add)(?: که)?\s*[:：]\s*(.+)$/iu,
  /^اضافه کن(?:ید|ین)? (?:که )?(\S+ \S.*)$/u,
  /^(.+?) (?:هم|را|رو|را هم|رو هم) اضافه (?:کن(?:ید|ین)?|ب?شه|شود)$/u,
  /^(.+[:：].+?) هم هست$/u,
  // «مانیکور ۳۰۰ هزار تومان اضافه کن»
  /^([^\d۰-۹]+ [\d۰-۹].*?) اضافه (?:کن(?:ید|ین)?|ب?شه|شود)$/u,
  /^بنویس(?:ید|ین)? (?:که )?(\S+ \S+ \S.*(?:ید|یم|ند|است|شود|کند|باشد|دارد))$/u,
  /^(?:آخرش|تهش|پایینش|زیرش) (?:هم )?(?:بنویس|اضافه کن) (?:که )?(.+)$/u,
]

/** «اضافه کن: …»: what is new stands there in its user's own words; null where it is only described. */
export function readAddition(wish: string): LineEdit | null | undefined {
  const [, first] =
    /^(?:اولش|بالاش|اول) (?:هم )?(?:بنویس|اضافه کن)(?:ید|ین)?(?: که)?\s*[:：]?\s*(\S+ \S.*)$/.exec(wish) ?? []
  if (first) return vague.test(first) ? null : (lines) => [first, ...lines]
  // «قیمت هم اضافه کن ۵۲۰ میلیون تومان»
  const [, label, told] = /^(\S+(?: \S+)?) هم اضافه کن(?:ید|ین)? ([\d۰-۹].*)$/.exec(wish) ?? []
  if (label) return (lines) => [...lines, `${label}: ${told}`]
  const behindColon = readBetween(wish) ?? readToOne(wish) ?? readColon(wish)
  const added = additions.map((pattern) => pattern.exec(wish)?.[1]?.trim()).find(Boolean)
  if (behindColon || !added) return behindColon
  return vague.test(added) || anotherOrder.test(added) ? null : (lines) => [...lines, added]
}

const anotherOrder = /(?<!\p{L})(?:حذف|پاک|عوض|جابجا|اضافه)(?!\p{L})/u
