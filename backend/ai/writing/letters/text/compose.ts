import { english } from './english.ts'
import { type Facts, readFacts, readSender, roles } from './facts.ts'
import { persian } from './persian.ts'
import type { Manner, Topic, Wording } from './wording.ts'

export type Language = 'fa' | 'en'

/** All that a text is made from. */
export interface Brief {
  /** What the user wants said. */
  request: string
  /** The e-mail that is answered. */
  incoming: string
  topic: Topic
  tones: readonly string[]
  length: 'short' | 'medium' | 'long'
  language: Language
  /** Who it goes to, where the request doesn't say so. */
  recipient?: keyof typeof roles
  mustInclude: readonly string[]
  mustAvoid: readonly string[]
  /** Each new attempt ends in other words. */
  attempt: number
}

export interface ComposedText {
  subject: string
  alternatives: { short: string; clear: string }
  greeting: string
  body: string
  closing: string
  /** Sentences that the request does not bear out. */
  removed: { part: string; text: string; reasons: string[] }[]
}

const topicWords: [Topic, RegExp][] = [
  ['leave', /مرخصی|\bleave\b|day off|days off/i],
  ['reminder', /فاکتور|یادآوری پرداخت|بدهی|پرداخت نشده|invoice|unpaid/i],
  ['complaint', /شکایت|گلایه|معیوب|خراب|complain/i],
  ['refusal', /رد (?:محترمانه|کردن|کن|پیشنهاد|دعوت)|نپذیر|نمی‌?توانم بپذیرم|declin|refus/i],
]

export const topicOf = (request: string): Topic => topicWords.find(([, words]) => words.test(request))?.[0] ?? 'message'

const endings: Record<Language, Record<Manner, string[]>> = {
  fa: {
    formal: ['پیشاپیش از توجه شما سپاسگزارم.', 'منتظر پاسخ شما هستم.', 'از وقتی که می‌گذارید سپاسگزارم.'],
    friendly: ['ممنون که وقت می‌گذارید.', 'منتظر خبرتان هستم.', 'پیشاپیش ممنونم.'],
  },
  en: {
    formal: ['Thank you for your attention.', 'I look forward to your reply.', 'Thank you in advance for your time.'],
    friendly: ['Thanks for your time.', 'Looking forward to hearing from you.', 'Thanks in advance!'],
  },
}

const greetings: Record<Language, Record<Manner, string[]>> = {
  fa: {
    formal: ['با سلام و احترام،', 'سلام و وقت به‌خیر،', 'با درود و احترام،'],
    friendly: ['سلام، وقت به‌خیر،', 'سلام، امیدوارم خوب باشید،', 'سلام و روز خوش،'],
  },
  en: { formal: ['Dear Sir or Madam,', 'To whom it may concern,'], friendly: ['Hi,', 'Hello,'] },
}

const closings: Record<Language, Record<Manner, string[]>> = {
  fa: {
    formal: ['با احترام', 'با سپاس و احترام', 'ارادتمند'],
    friendly: ['شاد باشید', 'با مهر', 'روز خوبی داشته باشید'],
  },
  en: { formal: ['Kind regards,', 'Yours sincerely,'], friendly: ['Best wishes,', 'Cheers,'] },
}

const turn = <Text>(texts: readonly Text[], attempt: number): Text => texts[attempt % texts.length]!

export const mannerOf = (tones: readonly string[]): Manner => (tones[0] === 'friendly' ? 'friendly' : 'formal')

export function composeText(brief: Brief): ComposedText {
  const { language, tones, topic, attempt } = brief
  const facts = readFacts(brief.request)
  // An answer takes from the e-mail what its own request leaves open, but not whom that was written to.
  const { offer, time } = readFacts(brief.incoming)
  const all = { ...facts, offer: facts.offer ?? offer, time: facts.time ?? time }
  const manner = mannerOf(tones)
  const wording = (language === 'en' ? english : persian)(topic, all)[manner]
  return {
    subject: wording.subject,
    alternatives: { short: wording.short, clear: wording.clear },
    greeting: greet(brief, facts),
    body: bodyOf(brief, wording),
    closing: turn(closings[language][manner], attempt),
    removed: wording.invented && tones.includes('assertive') ? [{ part: 'body', ...wording.invented }] : [],
  }
}

function bodyOf({ language, tones, length, mustInclude, mustAvoid, attempt }: Brief, wording: Wording): string {
  const isAllowed = (sentence: string) => !mustAvoid.some((word) => sentence.includes(word))
  const ending = turn(endings[language][mannerOf(tones)], attempt)
  const isPolite = tones.includes('polite')
  const paragraphs = [
    [...wording.core, ...(tones.includes('assertive') ? [wording.firm] : [])],
    mustInclude.map((point) => (/[.!?؟]$/.test(point) ? point : `${point}.`)),
    [...(length === 'short' ? [] : [wording.more]), ...(length === 'long' ? [wording.extra] : [])],
    length === 'long' || isPolite || attempt > 0 ? [ending] : [],
  ]
  return paragraphs
    .map((sentences) => sentences.filter(isAllowed).join(' '))
    .filter(Boolean)
    .join('\n\n')
}

function greet({ language, tones, attempt, recipient, incoming }: Brief, { name, role = recipient }: Facts): string {
  const manner = mannerOf(tones)
  const greeting = turn(greetings[language][manner], attempt)
  const sender = readSender(incoming)
  if (language === 'en') {
    const addressee = sender ?? name
    return addressee && /^[A-Z]/.test(addressee) ? `Dear ${addressee},` : greeting
  }
  if (manner === 'friendly') return (sender ?? name) ? `سلام ${sender ?? name} عزیز، وقت به‌خیر،` : greeting
  const addressee = sender ? `${sender} گرامی` : addressed(name, role)
  return addressee ? `${addressee}،\n${greeting}` : greeting
}

/** As one writes to somebody whose name or position is known. */
export const addressed = (name: string | undefined, role: keyof typeof roles | undefined): string | undefined =>
  name ? name.replace(/^آقای/, 'جناب آقای').replace(/^خانم/, 'سرکار خانم') : role && roles[role]
