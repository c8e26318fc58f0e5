import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isTopic } from './possessions.ts'
import { come, isObjectAsSaid, isWish, mayEnd, toGo } from './sentence-ends.ts'
import { isLight } from './to-reader/who-does-it.ts'
import { hasMark, type Token, tokensOf } from './to-reader/words.ts'

const joins = /^(?:و|که|چون|چونکه|ولی|اما|زیرا|یا|هم|وگرنه|نه|ر[وا]|ن?بود\S*|است|هست|ن?باش\S*|ن?می‌?ش\S*|ن?شد\S*)$/
const conjunction = /^(?:و|که|چون|ولی|اما|یا|تا|زیرا)$/
/** What one wants, can or has to do follows them. */
const modals =
  /^(?:ن?می‌?(?:خوا|تو[اون]|ذار|گذار|ترس)\S*|ن?باید|شاید|ن?(?:خواست|تونست|توانست)\S*|نگ?ذاشت\S*|[بن]گ?ذار\S*|کاش\S*|حاضرم?|منتظرم?|بیا|بیاین|قراره|لازمه|بهتره|ممکنه)$/
/** What is said, seen or known follows them, unless they have seen a thing: «فیلم رو دیدم». */
const opens =
  /^(?:ن?می‌?(?:گ|دون|دان|بین)\S*|ن?(?:گفت|دید|شنید|پرسید|فهمید)\S*|ب(?:گ(?:ه|ن|م|و|ید|ین|یم)|بین\S*|پرس\S*|دون\S*)|ببخش\S*|امیدوارم?|مطمئنم|خوشحالم)$/
const before = /^(?:یاد|فراموش|قرار|لازم|بهتر|ممکن|اجازه|فکر|قول|حاضر|لطف|زحمت|سعی|قصد|تصمیم)/
const asks = /^(?:کی|کجا|چ\S+|چقدر|آیا|ایا|کدوم)$/
const towards =
  /^(?:به|برای|واسه|از|با|توی?|در|روی?|سر|بهش\S*|ازش\S*|براش\S*|بهم|برام|پیش\S*|دنبال\S*|دم|جلوی?|پشت|زیر|کنار|داخل)$/
/** Behind them one says where to, or to whom. */
const moves =
  /^(?:بر|در|باز)?(?:ن?می‌?|[بن])?ی?(?:اومد|امد|ا|ر|رفت|رس|رسید|برگرد|گشت|گرد|بر|برد|ذار|گذار|گذاشت|ذاشت|فرست|فرستاد|افت|افتاد|ریخت|ریز|نداخت|انداخت|نداز|ار|اورد|د|داد)(?:ه|م|ن|یم|ی|ید|ین|د|ند)?$/
const goes = /^[بن]?(?:یا|ر)(?:د|م|ن|ه|یم|ین|ید)$/
const putsOff = /افت|نداز|نداخت|ذار|گذاشت/
const days = /شنبه$|^(?:جمعه|فردا|امروز|بیست|سی|\d+|هفته|ماه|ساعت|ظهر|عصر|شب|صبح)$/
/** They begin a sentence wherever they stand. */
const begins = /^(?:لطفا|افرین|مرسی|ممنون\S*|شرمنده\S*|ببخش\S*|دمش|دستش\S*|مبارک\S*|خدا|بیا|اگ[هر])$/
/** Of what follows «که» they say how one feels; another noun is told apart by it. */
const feels = /^(?:ممنون\S*|مرسی|متشکر\S*|سپاسگزار\S*|شرمنده\S*|خوشحال\S*|این|است|حیف|خوبه|مهمه)$/

type End = number | 'unsure' | undefined

/**
 * Where the sentence that ends at this verb is over, if another one follows: «میرم خونه …» goes on behind it. It isn't sure in
 * «ریختم به حسابش …».
 */
function endOf(words: readonly Token[], from: number, at: number): End {
  const { text: verb } = words[at]!
  const next = words[at + 1]!
  const end = words.findIndex((word, other) => other > at + 1 && hasMark(word))
  const rest = words.slice(at + 1, end < 0 ? undefined : end)
  const hasObject = words.slice(from, at).some(isObjectAsSaid)
  if (begins.test(next.text)) return opens.test(verb) && !hasObject ? undefined : at + 1
  const second = rest.findIndex((_, index) => mayEnd(rest, 0, index))
  const isPlea = /^می‌?شه$/.test(next.text) && rest.some(({ text }) => isWish(text))
  if (second < 0 || (joins.test(next.text) && !isPlea)) return undefined

  const follows = rest[second]!.text
  const isWished = isWish(follows) || (rest[second - 1]?.text === 'نگه' && second > 0)
  const isAsked = rest.slice(0, second).some(({ text }) => asks.test(text))
  // «با شیر میشه خورد»
  if (/^ن?می‌?ش/.test(verb) && (isPastStem(next.text) || isPastStem(follows))) return undefined
  // «خونه داره خراب می‌شه»
  if (verb === 'داره' && second === 1 && (/^می.?شه$/.test(follows) || next.text === 'هدر')) return undefined
  // «نتیجهٔ اعلام شده اشتباهه»
  if (verb === 'شده' && second === 0 && rest.length === 1) return 'unsure'
  const isModal = /^ن?می‌?ش/.test(verb)
    ? at === from || isObjectAsSaid(words[at - 1])
    : modals.test(verb) ||
      (before.test(words[/^ن?بود/.test(verb) && /ه$/.test(words[at - 1]?.text ?? '') ? at - 2 : at - 1]?.text ?? '') &&
        !/شد/.test(verb))
  if (isModal && isWished) return undefined
  // «راضیش کنه بیاد», «گوشت چرخ کرده آماده کنه»
  const isLed = /^(?:راضی|مجبور|وادار)/.test(words[at - 1]?.text ?? '')
  if (
    isWished &&
    !isAsked &&
    (isLed || (!hasObject && /^(?:کرد|زد|گرفت|سوخت|پخت|شکست|برید)ه$/.test(verb) && !rest.some(isObjectAsSaid)))
  )
    return 'unsure'
  if (opens.test(verb) && !hasObject) return undefined
  // «کم کم داره میاد»
  if (
    /^دار(?:ه|م|ن|یم)$/.test(verb) &&
    (verb.at(-1) === follows.at(-1) || /د$/.test(follows)) &&
    words[at - 1]?.text !== 'نگه' &&
    (at === from || second === 0 || words[at - 2]?.text === 'بدون') &&
    /^می(?!‌?(?:شه|خوا|تو))/.test(follows)
  )
    return undefined
  // «بیاد ببره», «زنگ زدم بگم», «صبر کنه تا بیام»
  const isPurpose =
    isWished &&
    !isAsked &&
    ((second === 0 && (isWish(verb) || moves.test(verb))) ||
      (goes.test(verb) && !/^ن/.test(verb) && !/^ن/.test(follows)) ||
      (/م$/.test(follows) && (moves.test(verb) || isWish(verb))))
  if (isPurpose || (next.text === 'تا' && isWished)) return undefined
  return behindPlace({ words, from, at, rest, second })
}

interface Pair {
  words: readonly Token[]
  from: number
  at: number
  /** What follows the verb, and where in it the next sentence may end. */
  rest: readonly Token[]
  second: number
}

/** Behind «میرم» or «فرستادم» may stand where to. */
function behindPlace({ words, from, at, rest, second }: Pair): End {
  const [verb, next, follows] = [words[at]!.text, words[at + 1]!, rest[second]!.text]
  const hasObject = words.slice(from, at).some(isObjectAsSaid)
  const isCall = words[at - 1]?.text === 'زنگ' || (/^زد/.test(verb) && next.text === 'به')
  if ((!moves.test(verb) && !isCall) || isObjectAsSaid(words[at + 2])) return at + 1
  const isPlace = toGo.test(next.text)
  if (!isPlace && /^(?:اگ[هر]|وقتی)$/.test(words[from]!.text)) return at + 1
  // «بار رو ببره انبار و رسید بگیره»
  if (rest.slice(0, second).some(({ text }) => /^(?:و|که|چون|ولی|اما)$/.test(text))) return undefined
  // «افتاده تو حیاط ما بیاد ببره»
  if (/^(?:به|از|برا|پیش|دنبال)ش$/.test(next.text)) return second > 1 ? at + 2 : 'unsure'
  if (towards.test(next.text)) return second > 1 && come.test(follows) ? at + 1 + second : 'unsure'
  if (days.test(next.text))
    return putsOff.test(verb) && !(/ذ/.test(verb) && /^(?:عصر|صبح|ظهر|شب)$/.test(next.text)) ? 'unsure' : at + 1
  // «ماشین رو بردم تعویض روغن …»
  const isTaken =
    hasObject && !isLight(words[at + 2]) && /^(?:برد|داد)/.test(verb) && isTopic(next) && !/..[شم]$/.test(next.text)
  if (isTaken && !isObjectAsSaid(words[at + 2])) return 'unsure'
  // «دادیم تعمیر شنبه حاضره»
  if (/^(?:تعمیر|اتو|خشکشویی|امانت)$/.test(next.text)) return 'unsure'
  if (!isPlace) return at + 1
  // «خونه نیستیم» belongs together.
  if (second === 1) return /^(?:ن?یست|هست|باش|ن?بود)/.test(follows) || !isVerb(follows) ? at + 1 : 'unsure'
  return second > 0 && (/^خ[او]نه$/.test(next.text) || !isTopic(words[at + 2]!)) ? at + 2 : 'unsure'
}

/**
 * Who types as one speaks sets no marks: puts a comma wherever one sentence ends and the next begins. Nothing where that isn't
 * sure.
 */
export function marked(text: string): string | undefined {
  const words = tokensOf(text)
  const gaps = words.map(({ gap }) => gap)
  // «ممنون بابت هدیه خیلی قشنگ بود»: where the thanks end, nobody knows.
  const hasThanks = /^(?:ممنون\S*|مرسی|متشکرم?) (?:از|بابت|برای) (?!.*(?: که |[،.؛]))/u.test(text)
  if (hasThanks && words.length > 3 && words.some((_, at) => at > 2 && mayEnd(words, 2, at))) return undefined
  let from = 0
  for (const [at, word] of words.entries()) {
    if (hasMark(word)) from = at
    const next = words[at + 1]
    if (at < from || !next || hasMark(next) || !mayEnd(words, from, at)) continue
    // «پولی که دادم رو …», «هرکی نداده بده»
    const that = words.slice(0, at).findLastIndex((one) => one.text === 'که')
    const isWithin =
      /^هر/.test(words[from]!.text) ||
      (that > from &&
        !feels.test(words[that - 1]!.text) &&
        !isVerb(words[that - 1]!.text) &&
        !words.slice(that, at).some((one) => isVerb(one.text)))
    const start = Math.max(from, words.slice(0, at).findLastIndex((one) => conjunction.test(one.text)) + 1)
    const end = isWithin ? undefined : endOf(words, start, at)
    if (end === 'unsure') return undefined
    if (!end) continue
    gaps[end] = '، '
    from = end
  }
  return words.map(({ word }, at) => gaps[at]! + word).join('') + /[^\p{L}\p{M}\p{N}‌]*$/u.exec(text)![0]
}
