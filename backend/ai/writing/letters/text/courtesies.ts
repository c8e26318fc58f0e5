import type { Mood } from './mood.ts'
import type { Language, Manner } from './wording.ts'

type Courtesies<Text> = Record<Language, Record<Manner, Text>>

export const greetings: Courtesies<string[]> = {
  fa: {
    formal: ['با سلام و احترام،', 'سلام و وقت به‌خیر،', 'با درود و احترام،'],
    friendly: ['سلام، وقت به‌خیر،', 'سلام، امیدوارم خوب باشید،', 'سلام و روز خوش،'],
  },
  en: { formal: ['Dear Sir or Madam,', 'To whom it may concern,'], friendly: ['Hi,', 'Hello,'] },
}

export const closings: Courtesies<string[]> = {
  fa: {
    formal: ['با احترام', 'با سپاس و احترام', 'ارادتمند'],
    friendly: ['شاد باشید', 'با مهر', 'روز خوبی داشته باشید'],
  },
  en: { formal: ['Kind regards,', 'Yours sincerely,'], friendly: ['Best wishes,', 'Cheers,'] },
}

const waiting: Courtesies<string[]> = {
  fa: {
    formal: ['پیشاپیش از توجه شما سپاسگزارم.', 'منتظر پاسخ شما هستم.', 'از وقتی که می‌گذارید سپاسگزارم.'],
    friendly: ['ممنون که وقت می‌گذارید.', 'منتظر خبرتان هستم.', 'پیشاپیش ممنونم.'],
  },
  en: {
    formal: ['Thank you for your attention.', 'I look forward to your reply.', 'Thank you in advance for your time.'],
    friendly: ['Thanks for your time.', 'Looking forward to hearing from you.', 'Thanks in advance!'],
  },
}

const further: Courtesies<string> = {
  fa: { formal: 'اگر به توضیح بیشتری نیاز است، لطفاً بفرمایید.', friendly: 'اگر سؤالی بود، بپرسید.' },
  en: { formal: 'Please let me know if you have any questions.', friendly: 'Just ask if anything is unclear.' },
}

const firm: Courtesies<string> = {
  fa: { formal: 'لطفاً در نخستین فرصت پاسخ دهید.', friendly: 'لطفاً زودتر خبرم کنید.' },
  en: { formal: 'Please reply at your earliest convenience.', friendly: 'Please get back to me soon.' },
}

interface Style {
  language: Language
  manner: Manner
  mood: Mood
  length: 'short' | 'medium' | 'long'
  isFirm: boolean
  isPolite: boolean
  attempt: number
}

export const turn = <Text>(texts: readonly Text[], attempt: number): Text => texts[attempt % texts.length]!

/** What stands below the matter itself. It claims nothing, and leaves alone who thanks, congratulates or mourns. */
export function courtesiesFor({ language, manner, mood, length, isFirm, isPolite, attempt }: Style): string[] {
  if (mood === 'warm' || mood === 'sad') return []
  const asks = mood !== 'news'
  // Nobody waits for an answer to «سفارشتان ارسال شد».
  const thanks = waiting[language][manner].filter((_, index) => asks || index !== 1)
  return [
    ...(isFirm && asks ? [firm[language][manner]] : []),
    ...(length === 'long' ? [further[language][manner]] : []),
    ...(length === 'long' ||
    isPolite ||
    attempt > 0 ||
    (asks && length === 'medium' && (manner === 'formal' || mood === 'request'))
      ? [turn(thanks, attempt)]
      : []),
  ]
}
