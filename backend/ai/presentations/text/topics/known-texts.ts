import { readFileSync } from 'node:fs'
import { sampleReply } from '#backend/ai/chat/answers/sample-replies.ts'
import { textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { articleAbout } from '#backend/ai/hub/knowledge/find-article.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { findLesson, lessonTopics } from '#backend/ai/learning/texts/lessons.ts'
import { contentCalendar } from '#backend/ai/writing/documents/texts/content-calendar.ts'
import { remoteWork } from '#backend/ai/writing/documents/texts/remote-work.ts'
import type { WrittenText } from '#backend/ai/writing/documents/texts/written-text.ts'

interface KnownText {
  /** What it is about; a topic that says anything else is another one. */
  names: string[]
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
    names: ['تجدیدپذیر', 'پاک', 'نو'].flatMap((kind) => [`انرژی ${kind}`, `انرژی‌های ${kind}`]),
    read: () => readFileSync(new URL('./renewable-energy.md', import.meta.url), 'utf8'),
  },
  {
    names: ['دورکاری', 'دورکاری و بهره‌وری', 'بهره‌وری در دورکاری', 'کار در خانه', 'کار ترکیبی'],
    read: article(remoteWork),
  },
  { names: ['تقویم محتوا', 'تقویم محتوایی'], read: article(contentCalendar) },
  { names: ['سفر به اصفهان', 'سفر اصفهان', 'اصفهان‌گردی'], read: reply('isfahan') },
  { names: ['سفر به شیراز', 'سفر شیراز', 'شیرازگردی'], read: reply('shiraz') },
  {
    names: ['فروشگاه اینترنتی', 'فروشگاه آنلاین'].flatMap((shop) => [
      `راه‌اندازی ${shop}`,
      `ساخت ${shop}`,
      `شروع ${shop}`,
    ]),
    read: reply('shop'),
  },
  {
    names: ['آیفون و گلکسی', 'آیفون یا گلکسی', 'آیفون با گلکسی', 'آیفون و سامسونگ', 'آیفون یا سامسونگ'],
    read: reply('phones'),
  },
  { names: ['برنامه یادگیری زبان', 'یادگیری زبان'], read: reply('language-plan') },
  // An article says more than a lesson.
  ...lessonTopics
    .filter((title) => !articleAbout(title))
    .map((title) => ({ names: [title], read: () => findLesson(title)!.text })),
]

const beside = ['در ایران', 'ایران', 'آشنایی با', 'معرفی', 'مقایسه', 'درباره', 'درس', 'یک']

/** A text that is known about a topic, with headings. */
export function knownText(topic: string): string | undefined {
  const words = readWords(topic)
  const own = knownTexts.find(({ names }) => words.has(...names) && words.isAllOf([...names, ...beside]))?.read()
  const about = own ? undefined : articleAbout(topic)
  // «قم و کاشان» says too much of «کاشان».
  const others = about?.title.split(' و ') ?? []
  const article = others.length < 2 || others.every((name) => words.has(name)) ? about : undefined
  return own ?? (article && textOf(article))
}
