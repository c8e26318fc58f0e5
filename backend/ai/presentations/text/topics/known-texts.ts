import { readFileSync } from 'node:fs'
import { sampleReply } from '#backend/ai/chat/answers/sample-replies.ts'
import { findLesson, lessonTopics } from '#backend/ai/learning/texts/lessons.ts'
import { contentCalendar } from '#backend/ai/writing/documents/texts/content-calendar.ts'
import { remoteWork } from '#backend/ai/writing/documents/texts/remote-work.ts'
import type { WrittenText } from '#backend/ai/writing/documents/texts/written-text.ts'

interface KnownText {
  topics: RegExp
  read: () => string
}

const article =
  ({ title, subtitle, sections }: WrittenText) =>
  () => {
    const parts = sections.map(({ heading, paragraphs }) =>
      [
        `# ${heading}`,
        ...paragraphs.map((paragraph) => (typeof paragraph === 'string' ? paragraph : paragraph[0])),
      ].join('\n'),
    )
    return [`# ${title}`, subtitle, ...parts].join('\n')
  }

const chatty = /؟|^[^.]*[:：]$|^بگویید|چیده‌ام|پیشنهاد می‌کنم|نوش جان|\$/

/** What the chat says about it, without what it asks back. */
const reply = (name: Parameters<typeof sampleReply>[0]) => () => {
  const { title, text } = sampleReply(name)
  const paragraphs = text
    .replace(/```[\s\S]*?```|\$\$[\s\S]*?\$\$/g, '')
    .split(/\n{2,}/)
    .filter((paragraph) => /^[-|#>\d۰-۹]/.test(paragraph) || !chatty.test(paragraph.trim()))
  return [`# ${title}`, ...paragraphs].join('\n\n')
}

const knownTexts: readonly KnownText[] = [
  {
    topics: /(?:انرژی|برق).*(?:تجدیدپذیر|تجدید پذیر|پاک|خورشیدی|بادی)/,
    read: () => readFileSync(new URL('./renewable-energy.md', import.meta.url), 'utf8'),
  },
  { topics: /دورکاری|کار در خانه|کار ترکیبی/, read: article(remoteWork) },
  { topics: /تقویم محتوا/, read: article(contentCalendar) },
  { topics: /(?:سفر|گردش|تور).*اصفهان|اصفهان‌?گردی/, read: reply('isfahan') },
  { topics: /(?:سفر|گردش|تور).*شیراز|شیراز‌?گردی/, read: reply('shiraz') },
  { topics: /(?:راه‌?اندازی|ساخت|شروع).*فروشگاه (?:اینترنتی|آنلاین)/, read: reply('shop') },
  { topics: /(?:iphone|آیفون).*(?:galaxy|گلکسی|سامسونگ)/i, read: reply('phones') },
  { topics: /برنامه.*(?:یادگیری|مطالعه).*زبان/, read: reply('language-plan') },
]

/** A text that is known about a topic, with headings. */
export function knownText(topic: string): string | undefined {
  const known = knownTexts.find(({ topics }) => topics.test(topic))
  if (known) return known.read()
  return lessonTopics.some((title) => topic.includes(title)) ? findLesson(topic)?.text : undefined
}
