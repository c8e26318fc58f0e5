import { readFileSync } from 'node:fs'
import type { Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { ChatFile } from './chat-files.ts'

interface Reply {
  /** Its text: a file in "replies". */
  file: string
  /** Questions that it answers. */
  answers: RegExp
  /** Of a conversation that begins with it; else the question's first words. */
  title?: string
  followUps?: string[]
  /** Something to know, without an action. */
  insight?: string
  /** It makes a picture. */
  drawsPicture?: boolean
}

/** The first that fits counts. */
const replies: readonly Reply[] = [
  { file: 'picture', answers: /(عکس|تصویر|لوگو|نقاشی).*(بساز|بکش|طراحی)|draw|picture of/i, drawsPicture: true },
  { file: 'hotels', answers: /هتل|اقامت/, title: 'هتل در اصفهان', followUps: ['هزینهٔ سفر را حساب کن'] },
  { file: 'costs', answers: /هزینه.*سفر|خرج سفر/, title: 'هزینهٔ سفر' },
  { file: 'shiraz', answers: /شیراز/, title: 'سفر دوروزه به شیراز' },
  {
    file: 'isfahan',
    answers: /سفر|اصفهان|گردش/,
    title: 'برنامهٔ سفر سه‌روزه به اصفهان',
    followUps: ['هتل خوب هم پیشنهاد بده', 'هزینهٔ سفر را حساب کن'],
    insight: 'پاییز و اوایل بهار بهترین زمان سفر به اصفهان است.',
  },
  { file: 'language-plan', answers: /برنامه.*(مطالعه|زبان)|یادگیری زبان/, title: 'برنامهٔ هفتگی یادگیری زبان' },
  { file: 'business', answers: /معرفی.*کسب/, title: 'متن معرفی کسب‌وکار' },
  { file: 'email', answers: /ایمیل|translate/i, title: 'ترجمهٔ ایمیل سفارش' },
  { file: 'phones', answers: /آیفون|سامسونگ|iphone|galaxy|گوشی/i, title: 'مقایسهٔ iPhone 16 و Galaxy S25' },
  { file: 'equation', answers: /معادله|ریاضی|x\^2|x²/i, title: 'حل معادلهٔ درجه دو' },
  { file: 'shop', answers: /فروشگاه|shop/i, title: 'راه‌اندازی فروشگاه اینترنتی' },
  {
    file: 'dinner',
    answers: /شام|ناهار|بپزم|غذا|مرغ/,
    title: 'شام با مرغ و سیب‌زمینی',
    followUps: ['برای سفر هم غذا پیشنهاد بده'],
  },
  { file: 'python', answers: /پایتون|python|کد|اسکریپت/i, title: 'مرتب کردن عکس‌ها با Python' },
  { file: 'thanks', answers: /ممنون|مرسی|متشکر|thanks/i },
  { file: 'hello', answers: /^\s*(سلام|درود|hi\b|hello)/i, title: 'احوال‌پرسی' },
  { file: 'english', answers: /^[^\u0600-\u06ff]*$/ },
  { file: 'general', answers: /^/ },
]

export interface WrittenReply {
  text: string
  title: string
  suggestions: Json[]
  drawsPicture: boolean
}

/** What a good assistant says to a question. */
export function replyTo(question: string, files: readonly ChatFile[] = []): WrittenReply {
  const [file] = files
  if (file && !question) return { ...written('file', file.name), title: file.name }
  const reply = replies.find(({ answers }) => answers.test(question))!
  return { ...written(reply.file, question, reply), title: reply.title ?? titleOf(question) }
}

function written(
  file: string,
  subject: string,
  { followUps = [], insight, drawsPicture = false }: Partial<Reply> = {},
) {
  const text = readFileSync(new URL(`./replies/${file}.md`, import.meta.url), 'utf8').trim()
  const suggestion = (label: string, type: string) => ({ id: newId('next'), label, type, requires_confirmation: false })
  return {
    text: text.replace('{subject}', () => subject.trim().replace(/\s+/g, ' ')),
    suggestions: [
      ...(insight ? [suggestion(insight, 'insight')] : []),
      ...followUps.map((label) => suggestion(label, 'action')),
    ],
    drawsPicture,
  }
}

const titleLength = 40

/** The question's first words. */
function titleOf(question: string): string {
  const line = question.trim().split('\n')[0]!
  return line.length <= titleLength ? line : `${line.slice(0, line.lastIndexOf(' ', titleLength))}…`
}

export const researchSources: readonly Json[] = [
  { index: 1, url: 'https://fa.wikipedia.org/wiki/اصفهان', title: 'اصفهان، ویکی‌پدیا', domain: 'fa.wikipedia.org' },
  { index: 2, url: 'https://whc.unesco.org/en/list/115/', title: 'Meidan Emam, Esfahan', domain: 'whc.unesco.org' },
  { index: 3, url: 'https://www.irna.ir/', title: 'خبرگزاری جمهوری اسلامی', domain: 'irna.ir' },
]
