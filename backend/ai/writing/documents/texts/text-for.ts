import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { contentCalendar } from './content-calendar.ts'
import { articleOf, isTooShort, nameOf, type OwnText, reportOf } from './own-text.ts'
import { articlePlan, knownArticle, researchPlan, titleOf, type Wishes } from './plans.ts'
import { remoteWork } from './remote-work.ts'
import type { WrittenText } from './written-text.ts'

export type WritingTool = 'research_writer' | 'article_writer'

interface Known {
  text: WrittenText
  names: string[]
  /** What may stand beside a name without making it another topic. */
  others: string[]
}

const phrases = (words: string) => words.split('، ')
const asked = phrases(
  'چه، چیست، چیه، چطور، چگونه، آیا، دارد، داره، می‌گذارد، میذاره، بر، روی، رو، در، را، و، یا، با، از، به، برای',
)

/** Texts that were really written from their sources, for their own topics alone. */
const known: Record<WritingTool, Known> = {
  research_writer: {
    text: remoteWork,
    names: phrases('دورکاری، دور کاری، کار از خانه، کار در خانه، کار ترکیبی'),
    others: [...asked, ...phrases('اثر، اثری، تأثیر، تأثیری، بهره‌وری، کارمند، کارکنان، دفتر، شرکت، کار، مقایسه')],
  },
  article_writer: {
    text: contentCalendar,
    names: phrases('تقویم محتوا، تقویم محتوایی'),
    others: [...asked, ...phrases('فروشگاه، اینترنتی، کوچک، راهنما، راهنمای، ساخت، نوشتن، بنویسیم، بسازیم، بچینیم')],
  },
}

/** The text that stands ready for a topic; only when all words of the topic are about it. */
function knownText(tool: WritingTool, topic: string): WrittenText | undefined {
  const { text, names, others } = known[tool]
  const words = readWords(titleOf(topic))
  return words.says(...names) && words.isAllOf([...names, ...others]) ? text : undefined
}

export interface WritingRequest extends Wishes {
  texts: readonly OwnText[]
  isBrief: boolean
}

/** What is written for a request: from the user's own texts, else the text that stands ready, else a plan. Or why not. */
export function textFor(tool: WritingTool, request: WritingRequest): WrittenText | string {
  const { topic, texts, links, isBrief } = request
  if (isPersianInLatin(topic)) return persianLettersWanted
  if (texts.length === 0) {
    if (!topic) return 'لینک‌ها را نمی‌توانیم باز کنیم. موضوع را بنویسید، یا متن صفحه را در «متن منبع» بگذارید.'
    if (tool === 'research_writer') return knownText(tool, topic) ?? researchPlan(request)
    return knownText(tool, topic) ?? knownArticle(request) ?? articlePlan(request)
  }
  if (isTooShort(texts)) {
    return 'متنی که داده‌اید برای یک نوشته کوتاه است. دست‌کم سه جمله بگذارید، یا آن را بردارید تا برای موضوع یک طرح بنویسیم.'
  }
  const title = topic ? titleOf(topic) : nameOf(texts[0]!)
  const text = tool === 'research_writer' ? reportOf(topic, title, texts, isBrief) : articleOf(title, texts)
  if (!text) return `در متن و فایل‌هایی که داده‌اید چیزی دربارهٔ «${title}» پیدا نشد. پرسش را با واژه‌های خود متن بنویسید.`
  return {
    ...text,
    limitations: [...unread(links), ...request.others.map((wish) => `این خواسته انجام نشد: «${wish}»`)],
  }
}

const unread = (links: readonly string[]) => (links.length > 0 ? [`لینک‌ها خوانده نشدند: ${links.join(' ، ')}`] : [])
