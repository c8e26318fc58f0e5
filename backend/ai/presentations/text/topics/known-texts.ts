import { readFileSync } from 'node:fs'
import { replyTo } from '#backend/ai/chat/replies.ts'
import { findLesson, lessonTopics } from '#backend/ai/learning/texts/lessons.ts'
import { textFor } from '#backend/ai/writing/documents/texts/text-for.ts'

interface KnownText {
  topics: RegExp
  read: () => string
}

const article = (tool: 'article_writer' | 'research_writer', topic: string) => () => {
  const { title, subtitle, sections } = textFor(tool, topic)
  const parts = sections.map(({ heading, paragraphs }) =>
    [`# ${heading}`, ...paragraphs.map((paragraph) => (typeof paragraph === 'string' ? paragraph : paragraph[0]))].join(
      '\n',
    ),
  )
  return [`# ${title}`, subtitle, ...parts].join('\n')
}

const chatty = /؟|^[^.]*[:：]$|^بگویید|چیده‌ام|پیشنهاد می‌کنم|نوش جان|\$/

/** What the chat says to a question, without what it asks back. */
const reply = (question: string) => () => {
  const { title, text } = replyTo(question)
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
  { topics: /دورکاری|کار در خانه|کار ترکیبی/, read: article('research_writer', 'دورکاری') },
  { topics: /تقویم محتوا/, read: article('article_writer', 'تقویم محتوا') },
  { topics: /(?:سفر|گردش|تور).*اصفهان|اصفهان‌?گردی/, read: reply('سفر به اصفهان') },
  { topics: /(?:سفر|گردش|تور).*شیراز|شیراز‌?گردی/, read: reply('سفر به شیراز') },
  { topics: /(?:راه‌?اندازی|ساخت|شروع).*فروشگاه (?:اینترنتی|آنلاین)/, read: reply('راه‌اندازی فروشگاه اینترنتی') },
  { topics: /(?:iphone|آیفون).*(?:galaxy|گلکسی|سامسونگ)/i, read: reply('مقایسهٔ آیفون و گلکسی') },
  { topics: /برنامه.*(?:یادگیری|مطالعه).*زبان/, read: reply('برنامهٔ یادگیری زبان') },
]

/** A text that is known about a topic, with headings. */
export function knownText(topic: string): string | undefined {
  const known = knownTexts.find(({ topics }) => topics.test(topic))
  if (known) return known.read()
  return lessonTopics.some((title) => topic.includes(title)) ? findLesson(topic)?.text : undefined
}
