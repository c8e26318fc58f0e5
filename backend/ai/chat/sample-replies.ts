import { readFileSync } from 'node:fs'
import type { Json } from '#backend/core/answers.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** What is said to a message while no model is connected. */
export interface SampleReply {
  text: string
  /** It answers nothing. */
  isFree?: boolean
  followUps?: readonly string[]
  /** Something to know, without an action. */
  insight?: string
  /** SVG that is sent before the text. */
  picture?: string
  /** Web pages that the text was written from. */
  sources?: readonly Json[]
}

const sources = [
  { index: 1, url: 'https://fa.wikipedia.org/wiki/اصفهان', title: 'اصفهان، ویکی‌پدیا', domain: 'fa.wikipedia.org' },
  { index: 2, url: 'https://whc.unesco.org/en/list/115/', title: 'Meidan Emam, Esfahan', domain: 'whc.unesco.org' },
]

const card = `<svg xmlns="http://www.w3.org/2000/svg" width="1280" height="720" viewBox="0 0 1280 720">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#7c4dff"/><stop offset="1" stop-color="#ff6f91"/></linearGradient></defs>
<rect width="1280" height="720" fill="#f4f0ff"/><rect x="240" y="130" width="800" height="460" rx="40" fill="url(#g)"/>
<path d="M640 130v460M240 360h800" stroke="#fff" stroke-width="26" opacity=".8"/>
<path d="M640 360c-120-150-230-60-130 0 40 24 90 10 130 0 120-150 230-60 130 0-40 24-90 10-130 0" fill="none" stroke="#fff" stroke-width="26"/></svg>`

/** Texts in "replies" by the questions that they answer, and what belongs to them. */
const replies: Record<string, Omit<SampleReply, 'text'> & { questions: string[] }> = {
  isfahan: {
    questions: ['یک برنامهٔ سفر سه‌روزه به اصفهان برایم بنویس'],
    followUps: ['هتل خوب هم پیشنهاد بده', 'هزینهٔ سفر را حساب کن'],
    insight: 'پاییز و اوایل بهار بهترین زمان سفر به اصفهان است.',
    sources,
  },
  hotels: { questions: ['هتل خوب هم پیشنهاد بده'], followUps: ['هزینهٔ سفر را حساب کن'] },
  costs: { questions: ['هزینهٔ سفر را حساب کن'] },
  shop: { questions: ['چطور یک فروشگاه اینترنتی راه بیندازم'] },
  phones: { questions: ['آیفون 16 بخرم یا Galaxy S25'] },
  equation: { questions: ['معادلهٔ x^2 - 5x + 6 = 0 را قدم‌به‌قدم حل کن'] },
  python: { questions: ['با پایتون عکس‌های گوشی را بر اساس تاریخ مرتب کن'] },
  dinner: { questions: ['برای شام با مرغ و سیب‌زمینی چه بپزم'] },
  business: { questions: ['یک متن معرفی کوتاه و حرفه‌ای برای کسب‌وکارم بنویس'] },
  'language-plan': { questions: ['یک برنامهٔ مطالعهٔ هفتگی برای یادگیری زبان برایم بچین'] },
  card: { questions: ['یک کارت هدیه طراحی کن'], picture: card },
}

/** Marks don't count. */
const lettersOf = (text: string) => plainText(text).replace(/[^\p{L}\p{N}]/gu, '')

const byQuestion = new Map(
  Object.entries(replies).flatMap(([name, { questions, ...reply }]) =>
    questions.map((question) => [lettersOf(question), { name, ...reply }] as const),
  ),
)

const suggested = ['isfahan', 'equation', 'card'].map((name) => replies[name]!.questions[0]!)

/** A known question gets its answer; any other learns how to get one. */
export function sampleReplyTo(question: string): SampleReply {
  const known = byQuestion.get(lettersOf(question))
  const text = readFileSync(new URL(`replies/${known?.name ?? 'no-model'}.md`, import.meta.url), 'utf8').trim()
  return known ? { ...known, text } : { text, isFree: true, followUps: suggested }
}
