import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'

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
    brief: 'سلام، {name}.',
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

/** Whole sentences end with their verb. */
export const isSentence = (text: string): boolean =>
  isVerb(readWords(text.replace(/ شدید$/, '')).list.at(-1)?.text ?? '') || /(?:تعطیل(?:یم|ه|ن)|یا نه|[؟?])$/.test(text)

/** Has a verb anywhere, as people speak too: «دکتر رفته کنگره». Only what has none fits behind «به دلیل». */
export function isClause(text: string): boolean {
  // «سرمای شدید»
  const words = readWords(text.replace(/ شدید(?!\p{L})/gu, ''))
  return (
    isSentence(text) ||
    words.hasVerb() ||
    words.list.some(({ text: word }, index, { length }) => index < length - 1 && isParticiple(word))
  )
}

const asks = /(?<!\p{L})(?:من|کجا\S*|چه|چی\S*|چطور\S*|چند|چنده|چرا|کی|آیا|چقدر\S*)(?!\p{L})/u

/** «سفارشم نرسیده» and «گوشیم آب خورده», which can't stand behind «برای»; «اشیای گم شده» and «کارت سوخت» can. */
function isTold(name: string): boolean {
  // «اینترنتی», «خارجی»
  if (asks.test(name) || (/ی$/.test(name) && isAdjective(name) && !isNoun(name) && !isUnit.test(name))) return true
  const isPast = isPastStem(name.split(' ').at(-1)!.replace(/ه$/, ''))
  return isPast ? /\S{2}(?:م|مون|مان) (?:\S+ )?\S+$/.test(name) : isClause(name)
}

export function fill(name: SentenceName, tone: Tone, { unit = '', ...gaps }: Gaps = {}): string {
  const wording = sentences[name][tone]
  const said = { ...gaps, unit: isTold(unit) ? unit : called(unit, tone) }
  return (isTold(unit) ? wording.replace(/^برای /, '') : wording)
    .replace(/\{(\w+)\}/g, (_, gap: keyof Gaps) => said[gap] ?? '')
    .replace(/(?<=[؟?!])،/, '')
}

const titles = /^(?:آقای|آقا|خانم|مهندس|استاد|دکتر|حاج|سید|وکیل) \S/

/** «دکتر رضایی», «علی رضایی»; not «مطب دکتر رضایی» or «پارسا یدک». */
export const isPerson = (name: string): boolean => titles.test(name) && !/(?<!\p{L})(?:عمومی|متخصص)/u.test(name)

/** People, places and what is called a unit already; not «دفترچه», «کارشناسی». */
const isReached =
  /^(?:واحد|بخش|دفتر|قسمت|شعبهٔ?|ادارهٔ?|مدیر|مدیرعامل|معاون|تیم|مرکز|انبار|کارخانهٔ?|فروشگاه|نمایندگی|داروخانهٔ?|آزمایشگاه|اورژانس|درمانگاه|سایر|آقای|خانم|دکتر|پزشک|دامپزشک|مشاور|رانندهٔ?|رانندگان|مهندس|استاد|منشی|مسئول|کارشناس|اپراتور|همکار|مربی|معلم|پرستار|ماما|مددکار|وکیل|رئیس|سرپرست)(?:ان|یت|ت)?(?![\p{L}\u200c])/u

const isUnit =
  /^(?:امور .+|(?:فروش|پشتیبانی|مالی|حسابداری|اداری|حقوقی|فنی|بازرگانی|بازاریابی|تدارکات|پذیرش|آموزش|کارگزینی|حراست|(?:کنترل )?کیفیت|منابع انسانی|روابط عمومی|خدمات پس از فروش)(?: و .+)?)$/

/** «جواب آزمایش» is what people call for, and nobody to talk to. */
function called(name: string, tone: Tone): string {
  if (tone === 'friendly' && /^(?:مالی|اداری|حقوقی|فنی|بازرگانی)$/.test(name)) return `واحد ${name}`
  if (tone === 'friendly' && isPerson(name)) return `صحبت با ${name}`
  if (tone !== 'formal') return name
  if (isReached.test(name)) return `ارتباط با ${name}`
  return isUnit.test(name) ? `ارتباط با واحد ${name}` : name
}

/** "#" and "*" are said by their names. */
export const keyName = (key: string): string => ({ '*': 'کلید ستاره', '#': 'کلید مربع' })[key] ?? `عدد ${key}`

const gapPatterns = {
  name: '[^،؛.!؟]+',
  reason: '(?:مناسبت|دلیل) [^،؛.!؟]+?',
  unit: '[^،؛.!؟]+',
  key: '(?:عدد|کلید|داخلی) [^\\s،.]+',
}

/** «فوت همکارمون»; names stay. */
const inWriting = ({ unit, reason, ...gaps }: Gaps = {}): Gaps => ({
  ...gaps,
  ...(unit && { unit: inTone(unit, 'formal') }),
  ...(reason && { reason: inTone(reason, 'formal') }),
})

/** A ready sentence in another tone; nothing for what users have put in words of their own. */
export function inReadyWords(line: string, tone: Tone): string | undefined {
  for (const [name, wordings] of Object.entries(sentences)) {
    for (const wording of Object.values(wordings)) {
      // «سلام، {name}.» would take any greeting.
      if (!wording || wording === sentences.welcome.brief) continue
      const pattern = wording.replace(/\{(\w+)\}/g, (_, gap: keyof Gaps) => `(?<${gap}>${gapPatterns[gap]})`)
      const match = new RegExp(`^${pattern}$`).exec(line.trim())
      if (!match) continue
      const { unit, ...gaps }: Gaps = tone === 'formal' ? inWriting(match.groups) : (match.groups ?? {})
      const bare = unit?.replace(/^(?:برای )?(?:(?:ارتباط|صحبت) با (?!ما$))?/, '')
      const unnamed = bare?.replace(/^واحد /, '') ?? ''
      return fill(name as SentenceName, tone, { ...gaps, unit: isUnit.test(unnamed) ? unnamed : bare })
    }
  }
  return undefined
}
