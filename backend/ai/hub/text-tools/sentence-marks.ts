import { plainText } from '#backend/core/plain-text.ts'
import { predicatesIn } from '../words/predicates.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { withoutGreeting } from './courtesy.ts'
import { withCommas } from './sentence-borders.ts'
import { places } from './word-order.ts'

/** How likely a border must be: a mark that is set wrongly is worse than none. */
const likely = 0.8

/** «بیاد», «درست کنه», but «بزن» and «بیاین» */
const wished =
  /^(?:[نب](?!.*می|دار|یست)\p{L}+|(?:کن|ش|شو|زن|گیر|باش|ده|د))(?:م|ه|(?<!ی)د|یم|(?<!ی|^[بن]?(?:ز|ک|شک|چ))ن|ند)$/u
/** Whether a clause hangs on what is said before it: «یکی رو بفرستین | درستش کنه», unless «باید» or «کی» stands in it, too. */
const hangsOn = (clause: string): boolean => {
  const own = wordsIn(clause.trim().split(/(?<=^| )(?:که|چون|ولی|اما|و|زیرا|وگرنه)(?= |$)/u)[0]!)
  const verb = joined(plainText(own.find((word) => isVerb(plainText(word))) ?? ''))
  return (
    wished.test(verb) &&
    !isPastStem(
      verb
        .replace(/^نی?(?=و)/, 'ا')
        .replace(/^نی?/, '')
        .replace(/(?:م|ه|یم|ن|ند)$/, ''),
    ) &&
    !own.some((word) => /^(?:ن?باید|شاید|بذار|کی|چی|چه|چیکار|چطوری?|کجا|خدا|فکر|اگ[هر]|وقتی|مجبور\p{L}*)$/u.test(word))
  )
}

const thanks = /^(?:لطفا|ممنون|مرسی|ببخش|شرمنده|سپاس|متشکر|دستت|از [^،]{3,50} (?:سپاسگزار|ممنون|متشکر))/u
const depends = /(?<!\p{L})(?:اگ[هر]|وقتی|چون|چنانچه|هر|هرک[یس]|که|هنگامی|اینکه|صورتی|تا)(?!\p{L})/u
const asks = /(?<!\p{L})(?:چرا|چطور|چطوری|چجوری|کجا|کجاست|کجان|چنده|چیکار|آیا)(?!\p{L})/u

const wordsIn = (text: string) => text.trim().split(/\s+/)
const saysIn = (words: readonly string[]) =>
  predicatesIn(words.map((word) => ({ text: plainText(word), clause: 0 }))).length

const isWritten = (text: string) => /(?<!\p{L})(?:را|است|هستند|ن?می\u200c\p{L}+(?:ند|ود|هد|رد))(?!\p{L})/u.test(text)

/** «سلام وقتتون بخیر من دیروز …»: whom it greets, if anybody, belongs to the greeting. */
const beginsAnew =
  /^(?:من|ما|این|اون|یه|یک|برای|واسه|از|به|در|تو|دیروز|امروز|فردا|دیشب|هنوز|هفته|ن?می\u200cخواستم|خواستم|لطفاً?|ببخشید|چرا|کی|قیمت|اگ[هر]|شما|بابت)(?!\p{L})/u

/** «استاد من نمره‌م …», «خانم معلم فردا نمیایم», but «استاد فردا نمیاد» */
const address = new RegExp(
  `^(?:(?:جناب |سرکار )?(?:آقای?|خانو?م) (?!${beginsAnew.source.slice(1)})[\\p{L}‌]+(?<!و)|آقا|استاد|دکتر|مهندس|حاجی|خاله|عمو|عمه|دایی|بچه‌ها|همکاران|مدیر)(?: (?:ج[او]ن|عزیز|محترم|گرامی))?(?= ${beginsAnew.source.slice(1)}([^،؛:.!؟?\\n]*))`,
  'u',
)
const calledIn = (text: string): string => {
  const [whom = '', rest = ''] = address.exec(text) ?? []
  const verb = wordsIn(rest).find((word) => isVerb(plainText(word))) ?? ''
  return /(?:[می]|(?<!آ)ید|ین)$/.test(verb) ? whom : ''
}

/** «اگه نمی‌تونین خبر بدین» would be about informing. */
const unable = /(?<!\p{L})اگ[هر] (?:[\p{L}‌]+ ){0,2}نمی‌(?:تون|توان|خوا|رس)[\p{L}]+(?= (?:خبر|بگ|اطلاع|زنگ|پیام))/gu

const joining =
  /^(?:و|که|چون|ولی|اما|یا|تا|نه|اگ[هر]|وقتی|هر\S*|زیرا|مگ[هر]|کاش|انگار|ن?باید|ن?می\u200c?(?:خوا|تون|توان|ش[هو]|ذار|گذار|گ|دون|دان)\S*|خواست\S*|گفت\S*|ممکن\S*|شاید|دید[مین]\S*|شنید\S*|فکر|قرار\S*|قول|نوشته|چی|چه|کی|چقدر|آیا|یعنی|بگ\S*|ببین\S*|از بس)$/u
/** How many things are told in words that nothing joins: «گاز نشتی داره زنگ زدم». */
const toldIn = (clause: string): number => {
  const words = wordsIn(clause)
  const told = predicatesIn(words.map((word) => ({ text: plainText(word), clause: 0 }))).filter(
    (at) => !/^(?:[بن](?!.*می|ود|رد|رگ|ست|دار|یست|ی?ومد|بود)|کن|باش)/.test(joined(plainText(words[at]!))),
  )
  return told.length - words.filter((word) => joining.test(word)).length
}

/** «قالی رو فرستادم قالی‌شویی شما»: where to belongs to its verb. */
const sends = /(?:^| )(?:رفت|[او]ومد|آمد|برد|فرستاد|داد)(?:م|ی|یم|ید|ین|ن|ند|ه)?$/
const whereTo = new RegExp(
  `^ (?:${places}|مصاحبه|خونه|مهمونی|[\\p{L}‌]+(?:شویی|گاه|خانه|خونه|داری|سازی))(?:[متش]|[متش][او]ن)?(?![\\p{L}‌])`,
  'u',
)

/** «راضی نیستم از کارتون», «نوبتمو بندازین بعدازظهر»: where, when and of what is mostly told of the verb before it. */
const tail =
  /^ (?:از|به|با|توی?|دنبال|پیش|سر|دم|جلوی?|کنار|برای?|واسه|بابت|بعد ?از ?ظهر|صبح|ظهر|عصر|شب|ساعت|ترم|هفته|ماه|سال)(?!\p{L})/u

/** «مریضا دارن از گرما هلاک می‌شن», but «جلسه دارم بعدش می‌رم» */
const isDoing = (said: string, rest: string): boolean => {
  const [, who] = /(?:^| )دار(م|ی|ه|د|یم|ید|ین|ن|ند)$/.exec(said) ?? []
  const verb = wordsIn(rest).find((word) => isVerb(plainText(word)))
  return who !== undefined && !/^ (?:بعد|قبل|من|ما|لطف)/.test(rest) && new RegExp(`^می.*${who}$`).test(verb ?? '')
}

/** Where sentences likely end between two marks, and, where more is told at once, the likeliest place. */
function bordersIn(part: string, least: number): number[] {
  const found = withCommas(part).ends.filter(
    ({ at, chance }) =>
      !hangsOn(part.slice(at)) &&
      // «قرار نبود هزینه جدا بگیرین»
      !/(?:^| )(?:قرار|بهتر|ممکن|لازم)(?:ه| است| ن?بود| ن?شد)$/.test(part.slice(0, at)) &&
      !/^ لطفاً?$/.test(part.slice(at)) &&
      // «نمایندهٔ ساکنین»
      !/ٔ$/.test(part.slice(0, at)) &&
      !isDoing(part.slice(0, at), part.slice(at)) &&
      !(sends.test(part.slice(0, at)) && whereTo.test(part.slice(at))) &&
      (chance > 0.95 || !tail.test(part.slice(at))),
  )
  const sure = found.flatMap(({ at, chance }) => (chance >= least ? at : []))
  const more = [0, ...sure].flatMap((from, index) => {
    const to = sure[index] ?? part.length
    if (least > likely || toldIn(part.slice(from, to)) < 2) return []
    const [best] = found
      .filter(({ at, chance }) => at > from && at < to && chance > 0.5)
      .sort((one, other) => other.chance - one.chance)
    return best?.at ?? []
  })
  return [...sure, ...more].sort((one, other) => one - other)
}

export interface SentenceEnd {
  at: number
  mark: string
}

/** Where one sentence surely ends and another begins without a mark between them. */
export function unmarkedEnds(text: string, least = likely): SentenceEnd[] {
  // Whoever writes like a book and sets marks has set all of them.
  if (isWritten(text) && /[،؛:.!؟]\s*\S/.test(text)) return []
  const rest = withoutGreeting(text)
  const greeting = text.slice(0, text.length - rest.length).trimEnd()
  const ends: SentenceEnd[] =
    /\p{L}$/u.test(greeting) && beginsAnew.test(rest) ? [{ at: greeting.length, mark: '،' }] : []
  const whom = calledIn(rest)
  if (whom) ends.push({ at: text.length - rest.length + whom.length, mark: '،' })
  let at = 0
  for (const [index, part] of text.split(/([،؛:.!؟?\n«»()]+)/).entries()) {
    if (index % 2) {
      at += part.length
      continue
    }
    let sentence = ''
    const borders = bordersIn(part, least)
    for (const [index, border] of borders.entries()) {
      const from = borders[index - 1] ?? 0
      sentence += part.slice(from, border)
      const next = part.slice(border)
      if (ends.some((end) => end.at === at + border)) continue
      const isWhole = !depends.test(sentence)
      const isQuestion = isWhole && asks.test(sentence) && saysIn(wordsIn(sentence)) === 1
      ends.push({ at: at + border, mark: isQuestion ? '؟' : isWhole && thanks.test(next.trim()) ? '.' : '،' })
      sentence = ''
    }
    at += part.length
  }
  // «نمیاد مدرسه لطفا خبر بدین»
  for (const { index } of text.matchAll(/ لطفاً? [^،؛:.!؟?\n]*(?:ید|ین|[^ا]ن)(?![\p{L}‌])/gu)) {
    const [clause = ''] = /[^،؛:.!؟?\n]*$/.exec(text.slice(0, index))!
    const isWhole =
      saysIn(wordsIn(clause)) > 0 && !depends.test(clause) && !/(?:^| )(?:و|ولی|اما|پس|می\u200cش(?:ه|ود))$/.test(clause)
    if (isWhole && !ends.some(({ at }) => at === index)) ends.push({ at: index, mark: '.' })
  }
  for (const { 0: condition, index } of text.matchAll(unable)) ends.push({ at: index + condition.length, mark: '،' })
  return ends.sort((one, other) => one.at - other.at)
}

export const surelyMarked = (text: string): string =>
  unmarkedEnds(text).reduceRight((text, { at, mark }) => text.slice(0, at) + mark + text.slice(at), text)
