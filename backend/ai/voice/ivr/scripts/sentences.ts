import { inTone, isInTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isParticiple, predicatesIn } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem } from '#backend/ai/hub/words/verbs.ts'
import { verbFormOf } from '../../translator/grammar/persian-verbs.ts'
import { saidOfCallers } from './said-of-callers.ts'

export type Tone = 'formal' | 'friendly' | 'brief'

/** What the ready texts say, in each tone. In the gaps stands what the user has given. */
const sentences = {
  welcome: {
    formal: 'با سلام و احترام، به {name} خوش آمدید.',
    friendly: 'سلام، خیلی خوش آمدید به {name}.',
    brief: 'سلام، {name}.',
  },
  /** Nobody is welcomed "to Doctor Rezaei". */
  called: {
    formal: 'با سلام و احترام، شما با {name} تماس گرفته‌اید.',
    friendly: 'سلام، شما به {name} زنگ زده‌اید.',
    brief: 'سلام، شما با {name} تماس گرفته‌اید.',
  },
  thanks: { formal: 'از تماس شما سپاسگزاریم.', friendly: 'ممنون که زنگ زدید.', brief: '' },
  operator: {
    formal: 'برای گفت‌وگو با اپراتور، {key} را وارد کنید.',
    friendly: 'اگر می‌خواهید با همکارمان حرف بزنید، {key} را بزنید.',
    brief: 'اپراتور، {key}.',
  },
  department: {
    formal: 'برای {unit}، {key} را وارد کنید.',
    friendly: 'برای {unit}، {key} را بزنید.',
    brief: '{unit}، {key}.',
  },
  closed: {
    formal: 'تماس شما خارج از ساعت کاری ماست.',
    friendly: 'الان بیرون از ساعت کاری ماست.',
    brief: 'اکنون خارج از ساعت کاری است.',
  },
  holiday: {
    formal: 'به {reason}، مجموعهٔ ما تعطیل است.',
    friendly: 'به {reason} تعطیل هستیم.',
    brief: 'به {reason} تعطیل هستیم.',
  },
  feast: {
    formal: 'به مناسبت {name}، مجموعهٔ ما تعطیل است.',
    friendly: '{name} مبارک! این روزها تعطیل هستیم.',
    brief: 'به مناسبت {name} تعطیل هستیم.',
  },
  busy: {
    formal: 'همکاران ما در حال پاسخگویی به دیگر تماس‌گیرندگان هستند.',
    friendly: 'همهٔ همکاران ما پای تلفن هستند.',
    brief: 'همکاران ما مشغول پاسخگویی هستند.',
  },
  wait: {
    formal: 'لطفاً منتظر بمانید؛ تماس شما به نوبت وصل می‌شود.',
    friendly: 'کمی صبر کنید تا نوبت شما شود.',
    brief: 'لطفاً منتظر بمانید.',
  },
  patience: {
    formal: 'از شکیبایی شما سپاسگزاریم.',
    friendly: 'ممنون که صبر می‌کنید.',
    brief: 'از شکیبایی شما سپاسگزاریم.',
  },
  invalid: {
    formal: 'عدد واردشده در فهرست نیست. لطفاً دوباره انتخاب کنید.',
    friendly: 'این عدد در فهرست ما نیست؛ یک بار دیگر انتخاب کنید.',
    brief: 'این عدد در فهرست نیست؛ دوباره انتخاب کنید.',
  },
  voicemail: {
    formal: 'لطفاً پس از شنیدن بوق، نام، شماره و پیام خود را بگویید.',
    friendly: 'بعد از بوق، نام، شماره و پیامتان را بگویید.',
    brief: 'پس از بوق، نام، شماره و پیام خود را بگویید.',
  },
}
export type SentenceName = keyof typeof sentences
type Gaps = Partial<Record<'name' | 'unit' | 'key' | 'reason', string>>

/** Without the words that the sentence around it has already. */
export const without = (beginning: string, text: string) => text.trim().replace(new RegExp(`^(?:${beginning})\\s+`), '')

const asks = /[؟?]|(?<!\p{L})(?:من|کجا\S*|چه|چی\S*|چطور\S*|چند|چنده|چرا|کی|آیا|چقدر\S*|اگر|اگه|وقتی)(?!\p{L})/u

/** «چک برگشتی», «سرمای شدید», «کارت سوخت» look like verbs; nobody calls callers «تو». */
const isThing = (word: string) =>
  !/ه$|^(?:نی|ه|ا)ست$/.test(word) && (/[^م]ی$/.test(word) || isNoun(word) || isAdjective(word))

/** «عزاداریم», «خسته ایم» */
const saysWeAre = (word: string) => /^ایم$|..یم$/.test(word) && !isNoun(word) && !isAdjective(word)

/** Whether words say something by themselves: only what doesn't fits behind «به دلیل». */
export function isTold(text: string): boolean {
  const { list } = readWords(text)
  return (
    asks.test(text) ||
    saysWeAre(list.at(-1)?.text ?? '') ||
    predicatesIn(list).some(
      // «قطعه یدکی»
      (index) => !isThing(list[index]!.text) && !(index < list.length - 1 && isNoun(list[index]!.text)),
    ) ||
    // «دکتر رفته کنگره», and not «خرید بسته اینترنت»
    list.some(({ text }, index) => index > 0 && isParticiple(text) && !isNoun(text) && list[index + 1]?.text !== 'ها')
  )
}

const action =
  /(?<!\p{L})(?:خرید|فروش|سفارش|قیمت|تعمیر|تعویض|استعلام|پیگیری|ارسال|تحویل|موجودی|نصب|تهیهٔ?|ثبت|انبار|واحد) (?:\S+ )?\S+ه$/u

/** «گوشیم آب خورده» can't stand behind «برای», «اشیای گم شده» can. */
export function isOffered(unit: string): boolean {
  // «قیمت قطعه»; in «اینترنتم قطعه» it is cut off.
  if (action.test(unit) && isNoun(unit.split(' ').at(-1)!) && !asks.test(unit)) return true
  const last = unit.split(' ').at(-1)!
  // «رزروم رو لغو کنم»
  if (verbFormOf(last)?.person === 0 && !isNoun(last)) return false
  if (!/ه$/.test(last) || !isPastStem(last.slice(0, -1))) return !isTold(unit)
  // «بارتون رسیده», «کارت بیمه‌ام گم شده»
  const isSomebodys = /^کسی |(?:\S{2}(?:م|[مت]ون|[مت]ان)|ه ام|شما) (?:\S+ )?\S+$/.test(unit)
  return !isSomebodys && (last === 'شده' || isNoun(last) || isAdjective(last))
}

export function fill(name: SentenceName, tone: Tone, { unit = '', ...gaps }: Gaps = {}): string {
  const isPlain = isOffered(unit)
  const ofCallers = isPlain || tone === 'brief' ? undefined : saidOfCallers(unit)
  const said: Gaps = { ...gaps, unit: ofCallers ?? without('برای|جهت|واسه', unit) }
  return (isPlain ? sentences[name][tone] : sentences[name][tone].replace(/^برای /, ofCallers ? 'اگر ' : ''))
    .replace(/\{(\w+)\}/g, (_, gap: keyof Gaps) => said[gap] ?? '')
    .replace(/(?<=[؟?!])،/, '')
}

/** «دکتر رضایی», «خانوادهٔ احمدی»; not «مطب دکتر رضایی» or «پارسا یدک». */
export const isPerson = (name: string): boolean =>
  /^(?:آقای|آقا|خانم|جناب|سرکار|مهندس|استاد|اوستا|دکتر|حاج|حاجی|سید|وکیل|خانوادهٔ?|منزل) \S/.test(name)

/** "#" and "*" are said by their names. */
export const keyName = (key: string): string => ({ '*': 'علامت ستاره', '#': 'علامت مربع' })[key] ?? `عدد ${key}`

const gapPatterns = {
  name: '[^،؛.!؟]+',
  reason: '(?:مناسبت|دلیل) [^،؛.!؟]+?',
  unit: '[^،؛.!؟]+',
  key: '(?:عدد|کلید|علامت|داخلی) [^\\s،.]+',
}

/** «فوت همکارمون»; names stay, and so does what is written already. */
const inWriting = (words: string) => (isInTone(words, 'formal') ? words : inTone(words, 'formal'))

/** A ready sentence in another tone; nothing for what users have put in words of their own. */
export function inReadyWords(line: string, tone: Tone): string | undefined {
  for (const [name, wordings] of Object.entries(sentences)) {
    for (const wording of Object.values(wordings)) {
      // «سلام، {name}.» would take any greeting.
      if (!wording || wording === sentences.welcome.brief) continue
      const pattern = wording.replace(/\{(\w+)\}/g, (_, gap: keyof Gaps) => `(?<${gap}>${gapPatterns[gap]})`)
      const match = new RegExp(`^${pattern}$`).exec(line.trim())
      if (!match) continue
      const gaps: Gaps = match.groups ?? {}
      const { unit = '', reason = '' } = gaps
      const said =
        tone === 'formal'
          ? { unit: inWriting(unit), reason: inWriting(reason) }
          : { unit: unit.replace(/^(?:ارتباط|صحبت) با (?:واحد )?(?!ما$)/, '') }
      return fill(name as SentenceName, tone, { ...gaps, ...said })
    }
  }
  return undefined
}
