import { plainText } from '#backend/core/plain-text.ts'
import { isAdjective, isNoun } from '../words/dictionary.ts'
import { predicatesIn } from '../words/predicates.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { withoutGreeting } from './courtesy.ts'
import { withCommas } from './sentence-borders.ts'

// Borders that `sentence-borders.ts` finds likely, held against rules that had no part in finding them.

/** What these ask for is still to come: «گفتم بیاد», «لازم است مدارک …», «قصد دارم …», «سه سال است در …». */
const asksForMore = new RegExp(
  `(?:^|\\s)(?:${[
    String.raw`(?<!(?:رو|را|\p{L}و|معذرت|عذر) )ن?(?:می\u200c?|ب)?(?:گفت|پرس|دون|دان|فهم|خوا(?!ب)|ترس|بین|دید|شنید|نوشت|نویس)\p{L}*`,
    String.raw`ن?(?:می\u200c?|ب)?(?:تون|توان|گذار|ذار(?!ن)|بایست)\p{L}*`,
    String.raw`ن?(?:می\u200c?|ب)?گ(?:م|ی|ه|ن|یم|ین|ید|و|وی\p{L}*)|(?:رفت|اومد|بیا)(?:م|ی|یم|ید|ین|ن)|رفت|رفته بود\p{L}*`,
    'پیش.?آمده|ن?باید|شاید|کاش|انگار|ممنون|سپاسگزار|خوشحال|متوجه|متعهد|مقتضی|مستدعی|عبارت',
    '(?:ممکن|کافی|لازم|قرار|امیدوار|بلد|حاضر|مجبور|موظف|مکلف|خواهشمند|مایل|علاقه|مطمئن|مدت)\\p{L}*',
    '(?:سال|ماه|روز|هفته|وقت)(?:ه|ه\u200cست|ه\u200cاست)?',
  ].join(
    '|',
  )})(?: (?:است|هست\\p{L}*|ن?بود\\p{L}*|نیست\\p{L}*|ن?شد\\p{L}*|ن?باش\\p{L}*|ن?می\u200cش\\p{L}*))?$|(?:^| )(?:${[
    'قصد|تقاضا|درخواست|خواهش|دوست|امکان|اجازه|پیشنهاد|تصمیم|سعی|تلاش|کمک|فکر|تصور|خیال|گمان|احساس|حس|دعوت|توجه|دقت|یاد\\p{L}*|دلم|اطلاع',
    'استحضار|آرزو|قول|وقت|اعلام|عرض|اصرار|سفارش|توصیه|باعث|وارد|شروع|عادت|نشون|نشان|خبر|گواهی|انتظار|تمایل|دستور',
  ].join('|')})(?: \\p{L}+)? [\\p{L}\u200c]+$`,
  'u',
)
const goesOn =
  /^(?:است|اند|بود\p{L}*|ن?باش\p{L}*|خواه(?!ش)\p{L}*|ن?شد\p{L}*|ن?می\u200c?ش(?:ن|وند)|که|چون|تا|و|هم|را|رو|(?:به|برا)(?:م|ت|ش|مون|تون|شون)|[\d۰-۹]+)$/u
const joins = /(?<=^| )(?:که|چون|ولی|اما|و|زیرا|وگرنه)(?= |$)/u
const wished = /^(?:[نب]\p{L}+|(?:کن|ش|شو|زن|گیر|باش|ده|د))(?:م|ه|(?<!ی)د|یم|ن|ند)$/u
/** «بیاد», «درست کنه»: hangs on what is said before it, unless «باید» or «کی» stands there too. */
const isWished = (verb: string, own: readonly string[]) =>
  wished.test(verb) &&
  !/^(?:نمی|ندار|نیست)/.test(verb) &&
  !isPastStem(verb.replace(/^نی?/, '').replace(/(?:م|ه|یم|ن|ند)$/, '')) &&
  !own.some((word) => /^(?:ن?باید|شاید|بذار|کی|چی|چه|چیکار|چطوری?|کجا)$/.test(word))
const thanks = /^(?:لطفا|ممنون|مرسی|ببخش|شرمنده|سپاس|متشکر|دستت|از [^،]{3,50} (?:سپاسگزار|ممنون|متشکر))/u
const depends = /(?<!\p{L})(?:اگ[هر]|وقتی|چون|چنانچه|هر|هرک[یس]|که|هنگامی|اینکه|صورتی|تا)(?!\p{L})/u
const asks = /(?<!\p{L})(?:چرا|چطور|چطوری|چجوری|کجا|کجاست|کجان|چنده|چیکار|آیا)(?!\p{L})/u

const wordsIn = (text: string) => text.trim().split(/\s+/)
const saysIn = (words: readonly string[]) =>
  predicatesIn(words.map((word) => ({ text: plainText(word), clause: 0 }))).length

const preposition = /^(?:از|به|برای|واسه|با|بدون|بعد|قبل|بابت|در)$/
const thing = /^(?:خرید|سوخت|ساخت|کاشت|نبود|درگذشت|بازگشت|پرداخت|برداشت|گذشت|دریافت|شکست|نشست|پیش.?آمده)$|ٔ$/u

/** «خریدم», «خرابه», «کیفمو زدن», but «نماینده», «بدن» and «برای زدن» are things. */
function endsSentence(said: readonly string[]): boolean {
  const last = plainText(said.at(-1)!)
  const before = said.at(-2) ?? ''
  if (thing.test(last) || preposition.test(before)) return false
  if (/..[دت]ن$/.test(last)) return isPastStem(last.slice(0, -1)) && /(?:ر[وا]|\p{L}و)$/u.test(before)
  const isState = /..ه$/.test(last) && isAdjective(last.slice(0, -1))
  return (
    isPastStem(last) ||
    /^(?:نیست|است|هست|اومد|کنم|کنیم)$/.test(last) ||
    isState ||
    (!isNoun(last) && saysIn([last]) > 0)
  )
}

/** There «کالای فروخته‌شده» and «پیش‌آمده» don't end a sentence as «خراب شده» does among friends. */
const isWritten = (text: string) => /(?<!\p{L})(?:را|است|هستند|ن?می\u200c\p{L}+(?:ند|ود|هد|رد))(?!\p{L})/u.test(text)

/** Also what only a sentence makes a verb: «در رو باز کن», «عالی شدن», «غم‌انگیزه». */
const says = (word: string) =>
  /^(?:ن?کن|ن?شو|باش|ن?شدن)$/.test(word) ||
  saysIn([word]) > 0 ||
  (/..ه$/.test(word) && isAdjective(plainText(word).slice(0, -1)))

function isBorder(before: string, next: string): boolean {
  const own = wordsIn(next.split(joins)[0]!)
  const said = wordsIn(before)
  const verb = joined(plainText(own.find((word) => isVerb(plainText(word))) ?? ''))
  const last = said.at(-1)!
  return (
    said.length > 1 &&
    (!asksForMore.test(before.trim()) || /^(?:ممنون|مرسی) می/.test(next.trim())) &&
    !goesOn.test(wordsIn(next)[0]!) &&
    (endsSentence(said) || (said.length > 2 && goes.test(said.at(-2)!) && isNoun(plainText(last)))) &&
    (!isWritten(before + next) || /[تدمی]$/.test(last)) &&
    (thanks.test(next.trim()) || own.some(says)) &&
    (own.length > 1 || !/^(?:لطفا|خوب|بهتر|مناسب|کافی|لازم|درست)/.test(own[0]!)) &&
    (/^(?:اگ[هر] |لطفا|ممنون|دستت)/.test(next.trim()) || !isWished(verb, own)) &&
    // «شناخته می‌شه»
    !(
      /^ن?می\u200cش(?:ه|ود)$/.test(own[0]!) &&
      /ه$/.test(last) &&
      isPastStem(last.slice(0, -1)) &&
      !/^(?:اومد|شد|رفت|افتاد|رسید)ه$/.test(last)
    ) &&
    // «دارن بازی می‌کنن», «نمی‌شه بتن ریخت», «بهتره زودتر برید»
    !(/^(?:دار|داشت)/.test(last) && /^می(?!خوا|تون)/.test(verb) && verb.at(-1) === last.at(-1)) &&
    !(
      /(?:می\u200cش(?:ه|ود)|بهتر(?:ه| است))$/.test(before.trim()) &&
      (isPastStem(verb) || /(?:ید|ین|ی)$/.test(verb)) &&
      !thanks.test(own[0]!)
    )
  )
}

/** «رفتیم شمال», «خورد زمین» */
const goes =
  /^(?:ن?(?:رفت|اومد|رسید|برگشت|برد|آورد|گذاشت|انداخت|افتاد|خورد)|ن?می\u200c(?:ر|رس|بر|گرد)|میا)(?:م|ی|ه|یم|ید|ین|ن)?$/u

/** «سلام وقتتون بخیر من دیروز …»: whom it greets, if anybody, belongs to the greeting. */
const beginsAnew =
  /^(?:من|ما|این|اون|یه|یک|برای|واسه|از|به|در|تو|دیروز|امروز|فردا|دیشب|هنوز|هفته|ن?می\u200cخواستم|خواستم|لطفاً?|ببخشید|چرا|کی|قیمت|اگ[هر]|شما|بابت)(?!\p{L})/u

/** «اگه نمی‌تونین خبر بدین» would be about informing. */
const unable = /(?<!\p{L})اگ[هر] (?:[\p{L}‌]+ ){0,2}نمی‌(?:تون|توان|خوا|رس)[\p{L}]+(?= (?:خبر|بگ|اطلاع|زنگ|پیام))/gu

export interface SentenceEnd {
  at: number
  mark: string
}

/** Where one sentence surely ends and another begins without a mark between them. */
export function unmarkedEnds(text: string): SentenceEnd[] {
  // Whoever writes like a book and sets marks has set all of them.
  if (isWritten(text) && /[،؛:.!؟]\s*\S/.test(text)) return []
  const rest = withoutGreeting(text)
  const greeting = text.slice(0, text.length - rest.length).trimEnd()
  const ends: SentenceEnd[] =
    /\p{L}$/u.test(greeting) && beginsAnew.test(rest) ? [{ at: greeting.length, mark: '،' }] : []
  let at = 0
  for (const [index, part] of text.split(/([،؛:.!؟?\n«»()]+)/).entries()) {
    if (index % 2) {
      at += part.length
      continue
    }
    const clauses = withCommas(part).text.split('،')
    let sentence = ''
    for (const [index, clause] of clauses.entries()) {
      sentence += clause
      at += clause.length
      const next = clauses[index + 1]
      if (!next || at === ends[0]?.at || !isBorder(clause, next)) continue
      const isWhole = !depends.test(sentence)
      const isQuestion = isWhole && asks.test(sentence) && saysIn(wordsIn(sentence)) === 1
      ends.push({ at, mark: isQuestion ? '؟' : isWhole && thanks.test(next.trim()) ? '.' : '،' })
      sentence = ''
    }
  }
  for (const { 0: condition, index } of text.matchAll(unable)) ends.push({ at: index + condition.length, mark: '،' })
  return ends.sort((one, other) => one.at - other.at)
}

export const surelyMarked = (text: string): string =>
  unmarkedEnds(text).reduceRight((text, { at, mark }) => text.slice(0, at) + mark + text.slice(at), text)
