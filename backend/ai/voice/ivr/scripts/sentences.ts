export type Tone = 'formal' | 'friendly' | 'brief'

/** What the ready texts say, in each tone. In the gaps stands what the user has given. */
const sentences = {
  welcome: {
    formal: 'با سلام و احترام، به {name} خوش آمدید.',
    friendly: 'سلام، خیلی خوش آمدید به {name}.',
    brief: 'سلام، {name}.',
  },
  thanks: { formal: 'از تماس شما سپاسگزاریم.', friendly: 'خوشحالیم که زنگ زدید.', brief: '' },
  operator: {
    formal: 'برای گفت‌وگو با اپراتور، {key} را وارد کنید.',
    friendly: 'اگر می‌خواهید با همکارمان حرف بزنید، {key} را بزنید.',
    brief: 'اپراتور، {key}.',
  },
  department: {
    formal: 'برای ارتباط با {unit}، {key} را وارد کنید.',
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

export const fill = (name: SentenceName, tone: Tone, gaps: Gaps = {}): string =>
  (isDeed(gaps.unit) && tone === 'formal' ? `برای ${gaps.unit}، {key} را وارد کنید.` : sentences[name][tone]).replace(
    /\{(\w+)\}/g,
    (_, gap: keyof Gaps) => (gap === 'unit' && tone === 'formal' ? unitOf(gaps.unit!) : (gaps[gap] ?? '')),
  )

/** People, places and what is called a unit already. */
const isNamedAlone =
  /^(?:واحد|بخش|دفتر|قسمت|شعبه|اداره|مدیر|معاون|گروه|تیم|مرکز|انبار|کارخانه|فروشگاه|نمایندگی|داروخانه|آزمایشگاه|اورژانس|درمانگاه|رستوران|هتل|کافه|سایر|آقای|خانم|دکتر|پزشک|دامپزشک|مشاور(?!ه)|راننده|رانندگان|مهندس|استاد|منشی|مسئول|کارشناس|اپراتور|همکار(?!ی))/

/** «داوطلب شدن» is no unit that anybody could talk to. */
const isDeed = (name = '') => /\s(?:شدن|کردن|گرفتن|دادن)$|^(?:همکاری|ارتباط|تماس) با /.test(name)

const unitOf = (name: string) => (isNamedAlone.test(name) ? name : `واحد ${name}`)

/** "#" and "*" are said by their names. */
export const keyName = (key: string): string => ({ '*': 'کلید ستاره', '#': 'کلید مربع' })[key] ?? `عدد ${key}`

const gapPatterns = {
  name: '[^،؛.!؟]+',
  reason: '(?:مناسبت|دلیل) [^،؛.!؟]+?',
  unit: '[^،؛.!؟]+',
  key: '(?:عدد|کلید) [^\\s،.]+',
}

/** A ready sentence in another tone; nothing for what users have put in words of their own. */
export function inReadyWords(line: string, tone: Tone): string | undefined {
  for (const [name, wordings] of Object.entries(sentences)) {
    for (const wording of Object.values(wordings)) {
      // «سلام، {name}.» would take any greeting.
      if (!wording || wording === sentences.welcome.brief) continue
      const pattern = wording.replace(/\{(\w+)\}/g, (_, gap: keyof Gaps) => `(?<${gap}>${gapPatterns[gap]})`)
      const match = new RegExp(`^${pattern}$`).exec(line.trim())
      if (!match) continue
      const { unit, ...gaps }: Gaps = match.groups ?? {}
      return fill(name as SentenceName, tone, {
        ...gaps,
        unit: unit?.replace(/^(?:برای )?(?:ارتباط با )?(?:واحد )?/, ''),
      })
    }
  }
  return undefined
}
