import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { about, asPair, atPlace, type LineEdit, line, which, without } from './line-changes.ts'
import { readPair } from './numbers.ts'

// «اضافه کن: …»: what is new stands there in its user's own words.

const add = '(?:(?:اضافه|وارد|درج) (?:کن|بکن|ب?ش(?:ه|ود|د))|بنویس|بذار|بگذار)(?:ید|ین)?'
/** «یک نکتهٔ دیگر» */
const oneMore = `(?:(?:(?:یک|یه|این) )?(?:${line}|چیز|توضیح|هشدار|نفر)(?:ی)?|(?:یک|یه) \\S+(?= (?:دیگر|دیگه|جدید)))(?: (?:دیگر|دیگ[هۀ]|جدید|تازه|کوتاه|مهم))*(?= |$)`
const told = '(?:(?:توش|توی آن|در آن) )?(?:که )?(?:(?:نوشته باش[هد]|بگ(?:ه|وید)) (?:که )?)?'

/** «بعد از خط دوم بنویس: …», «یه خط بین بازدید و استعلام اضافه کن …», «برای میعان یه مثال هم بذار: …» */
const between = new RegExp(
  `^(?:${oneMore} |(?:یک|یه) (?:مثال|نمونه|توضیح) )?(?:(بعد|زیر|پایین|قبل|بالای?|برای(?=.* (?:یک|یه) | .+[:：]))(?: از)? (.+?)|بین (.+?) و (.+?))(?: (?:یک|یه) \\S+)?(?: هم)? ${add}(?: که)?\\s*[:：]?\\s*(\\S.*)$`,
  'u',
)

function readBetween(wish: string): LineEdit | undefined {
  // «هنر ۲۰ هم اضافه کن بعد فارسی»
  const order = wish.replace(
    /^(.+?)(?: رو| را)?(?: هم)? اضافه کن(?:ید)? ((?:بعد|قبل|زیر|بالای)(?: از)? .+)$/,
    '$2 اضافه کن: $1',
  )
  const [, where = '', one = '', first = '', second = '', said = ''] = between.exec(latinDigits(order)) ?? []
  const text = order.slice(-said.length)
  if (!said) return undefined
  return (lines) => {
    const [at, ...more] = which(one || first, lines)
    if (at === undefined || more.length > 0 || (second && which(second, lines)[0] !== at + 1)) return undefined
    // «بعد کد ملی بنویس و شماره موبایل»
    if (text.startsWith('و ')) return lines.with(at, `${lines[at]} ${text}`)
    return lines.toSpliced(/^(?:قبل|بالا)/.test(where) ? at : at + 1, 0, text)
  }
}

/** «به خانه اضافه کن: غذای خانگی», «خلبان رو به شخصیت‌ها اضافه کن»: one more of what a line names. */
const toLabel =
  (label: string, said: string): LineEdit =>
  (lines) => {
    const isIt = (text: string) => readPair(asPair(text))?.label === label
    return lines.some(isIt) ? lines.map((text) => (isIt(text) ? `${text}، ${said}` : text)) : undefined
  }

/** What stands there already was named for another reason; what says more than a line takes its place. */
const atEnd =
  (text: string): LineEdit =>
  (lines) => {
    if (lines.includes(text)) return undefined
    const at = lines.findIndex((line) => line.includes(' ') && text.startsWith(`${line} `))
    return at < 0 ? [...lines, text] : lines.with(at, text)
  }

const besideColon = new RegExp(
  `^(?:(?:${oneMore}|(?:این(?:و|م|ها)?|متن|را|رو|هم|بهش|به|لطفاً?|می[ ‌]?خوا(?:م|هم)|باش[هد]|هست|اسلاید|آخر|ته|زیر|پایین|(?:آخر|ته|زیر|پایین)ش|دیگ[هر]|${add}|(?:حذف|پاک) کن(?:ید|ین)?|بردار(?:ید)?))(?:\\s+|$))+$`,
  'u',
)

/** «این جمله رو هم اضافه کن: …», «سال تولد را هم اضافه کن: …»: what stands behind the colon is meant. */
function readColon(wish: string): LineEdit | undefined {
  const [, order = '', text = ''] = /^([^:：«]+?)\s*[:：]\s*(\S.*)$/su.exec(wish) ?? []
  if (!order) return undefined
  if (besideColon.test(order)) {
    if (/حذف|پاک|بردار/.test(order)) return (lines) => without(lines, [about(text, lines)])
    return /دیگ[هر]|^این|باش[هد]/.test(order) || new RegExp(add).test(order) ? atEnd(text) : undefined
  }
  const [, named = ''] = new RegExp(`^(.+?)(?: را| رو)?(?: هم)? ${add}$`, 'u').exec(order) ?? []
  const [, whole = ''] = /^به (.+)$/.exec(named) ?? []
  // «مصوبهٔ جدید: تعمیر کولر»
  if (/^\S+ (?:جدید|تازه)$/.test(order)) return atEnd(text)
  if (!named || atPlace(named, [''])) return undefined
  if (whole) return toLabel(whole, text)
  // «یه نکته درباره ضمانت»
  if (/^(?:یک|یه|چند) /.test(named)) return atEnd(text)
  return / (?:اضافه|هم (?:بنویس|ب?گ?ذار))/.test(order) && named.split(' ').length < 4
    ? atEnd(`${named}: ${text}`)
    : undefined
}

/** «یک مورد «سرگیجه» هم اضافه کن» */
function readQuoted(wish: string): LineEdit | undefined {
  const [, before = '', text = '', behind = ''] = /^([^«»"]*)[«"]([^«»"]+)[»"]([^«»"]*)$/.exec(wish) ?? []
  const order = `${before.trim()} ${behind.trim()}`.trim()
  return text &&
    besideColon.test(order.replace(/(?:^| )(?:که|با متن|با عنوان|به اسم)(?= |$)/g, '').trim()) &&
    new RegExp(add).test(order)
    ? atEnd(text)
    : undefined
}

const vague =
  /^(?:(?:(?:یک|یه)(?! (?:بطری|کیلو|بسته|جفت|عدد|دست|لیوان|جعبه|لیتر|متر|دونه|دانه|تخته) )|چند|چندتا|(?:دو|سه|چهار|پنج)(?: ?تا)? \S+ دیگ[هر]|کمی|یکم|بیشتر|مثال|نمونه|آمار|عکس|تصویر|نمودار|جدول|منبع|منابع|توضیح|توضیحات|جزئیات|اطلاعات|نقل[ ‌]?قول|ایموجی|آیکون|لوگو|اسلاید|نتیجه)(?!\p{L})|درباره|در مورد|راجع)/u
/** An order that was read as a text. */
const anotherOrder =
  /(?<!\p{L})(?:(?:را|رو) هم|حذف|پاک|عوض|جابجا|اضافه|نوشته باش[هد]|این (?:لیست|اسلاید|فهرست))(?!\p{L})/u

const additions = [
  // «یه خط هم بنویس که …»
  `${oneMore}(?: هم)? ${add} ${told}(\\S.*)`,
  `(?:add|اضافه کن(?:ید|ین)?) ${told}(\\S.*)`,
  `(?:${oneMore} )?(.+?) (?:هم|را|رو|را هم|رو هم) اضافه (?:کن(?:ید|ین)?|ب?شه|شود|شد)`,
  // «کلاه آفتابی هم بنویس»
  '((?!(?:کنار|کل|جمع|توضیح\\S*|معنی|دلیل|علت|نام|اسم|قیمت|ساعت|تاریخ|شماره|آدرس|تعداد|درصد) )\\S+(?: \\S+){0,5}?)(?: رو| را)? هم (?:بنویس|بذار|بگذار)(?:ید|ین)?',
  '(.+[:：].+?) هم هست',
  '([^\\d۰-۹]+ [\\d۰-۹].*?) هم (?:هست|داریم|دار[هد])',
  '(.+?) هم (?:لازم(?:ه| است| داریم)|هست|دار(?:یم|ه|د)|می[ ‌]?خوا\\S+)،? اضافه (?:کن(?:ید|ین)?|ب?شه|شود)',
  // «مانیکور ۳۰۰ هزار تومان اضافه کن»
  '([^\\d۰-۹]+ [\\d۰-۹].*?) اضافه (?:کن(?:ید|ین)?|ب?شه|شود)',
  '((?!به |به‌|از |کمی |چند )\\S+ \\S+(?: \\S+){0,3}) اضافه (?:ب?شه|شود)',
  'بنویس(?:ید|ین)? (?:که )?(\\S+ \\S+ \\S.*(?:ید|یم|ند|است|شود|کند|باشد|دارد))',
  `(?:آخرش|تهش|پایینش|زیرش) (?:هم )?${add} (?:که )?(.+)`,
].map((pattern) => new RegExp(`^${pattern}$`, 'iu'))

const sharesWord = (text: string, lines: readonly string[]) =>
  text.split(/\s+/).some((word) => word.length > 3 && lines.some((said) => said.split(/\s+/).includes(word)))

/** What is new; null where it is only described. */
export function readAddition(wish: string): LineEdit | null | undefined {
  const [, first] =
    new RegExp(
      `^(?:اولش|بالاش|(?:اول|قبل)(?: از همه)?) (?:هم )?(?:این باش[هد]|${add})(?: که)?\\s*[:：]?\\s*(\\S+ \\S.*)$`,
    ).exec(wish) ?? []
  if (first) return vague.test(first) ? null : (lines) => [first, ...lines]
  // «قیمت هم اضافه کن ۵۲۰ میلیون تومان»
  const [, label, amount] =
    /^(\S+(?: \S+)??)(?: را| رو)? هم (?:اضافه کن|بنویس|بذار|بگذار)(?:ید|ین)? ([\d۰-۹].*)$/.exec(wish) ?? []
  if (label) return atEnd(`${label}: ${amount}`)
  const [, item = '', whole = ''] = /^(.+?) (?:را|رو)(?: هم)? به (.+?) اضافه کن(?:ید|ین)?$/.exec(wish) ?? []
  // «بدون پارابن رو هم به ویژگی‌ها اضافه کن»
  const isOfAll = /(?:ها|ات)$/.test(whole)
  if (item) return (lines) => toLabel(whole, item)(lines) ?? (isOfAll ? atEnd(item)(lines) : undefined)
  // «خط دوم بشه …» may end in «اضافه کنید».
  if (new RegExp(`^${line} \\S+ (?:بشه|باش[هد]|را|رو) `).test(wish)) return undefined
  const known = readBetween(wish) ?? readColon(wish) ?? readQuoted(wish)
  const added = additions.map((pattern) => pattern.exec(wish)?.[1]?.trim()).find(Boolean)
  if (known) return known
  // «بنویس استرس هم کم میشه», of which no line says anything
  const [, sentence = ''] = /^بنویس(?:ید|ین)? (?:که )?(\S+ \S+.*)$/.exec(wish) ?? []
  if (!added && readWords(sentence).hasVerb())
    return (lines) =>
      which(sentence, lines).length > 0 || sharesWord(sentence, lines) ? undefined : atEnd(sentence)(lines)
  if (!added) return undefined
  if (vague.test(added)) return null
  // «قرعه کشی هم ساعت ۱۷»
  return anotherOrder.test(added) ? undefined : atEnd(added.replace(/^(\S+(?: \S+)?) هم (?=ساعت |[\d۰-۹])/, '$1 '))
}
