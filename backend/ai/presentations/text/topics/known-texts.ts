import { readFileSync } from 'node:fs'
import { sampleReply } from '#backend/ai/chat/answers/sample-replies.ts'
import { type Article, textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { isKnown, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { articleAbout } from '#backend/ai/hub/knowledge/find-article.ts'
import { asHeard, rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { findLesson, lessonTopics } from '#backend/ai/learning/texts/lessons.ts'
import { contentCalendar } from '#backend/ai/writing/documents/texts/content-calendar.ts'
import { remoteWork } from '#backend/ai/writing/documents/texts/remote-work.ts'
import type { WrittenText } from '#backend/ai/writing/documents/texts/written-text.ts'
import { inPoints } from './in-points.ts'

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

const chatty = /؟|^[^.]*[:：]$|^بگویید|چیده‌ام|پیشنهاد می‌کنم|نوش جان|^به نظر من|\$/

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
]

const beside = ['در ایران', 'ایران', 'آشنایی با', 'معرفی', 'مقایسه', 'درباره', 'درس', 'یک']

/**
 * An article answers questions about much that it isn't about. Its title or first sentence has to speak of the whole topic,
 * or the topic is another name for its title: «کوروش کبیر».
 */
function isAbout(topic: string, { title, names, intro }: Article): boolean {
  // In a list it is one of several things.
  const said = rootsIn(`${title} ${/^(?!- )[^.\n]*/.exec(intro)?.[0] ?? ''}`)
  const heard = asHeard(topic)
  // «کتابخوانی» for «کتاب خواندن», but not «دستگاه گوارش» for «دستگاه‌های بدن»
  const named = title.split(/[\s‌]/).filter((word) => word.length > 2 && word !== 'های')
  const isOtherName =
    named.length > 0 &&
    names.some((name) => asHeard(name) === heard) &&
    named.every((word) => heard.includes(asHeard(word).slice(0, 3)))
  return isOtherName || readAsked(topic).words.every((word) => word.isLight || isKnown(word, said))
}

/** «… به گردشگرها», «… برای کلاس پنجم» */
const forWhom =
  /\s(?:به|برای|واسه) (?:گردشگر|توریست|مسافر|مشتری|مبتدی|تازه|کودک|بچه|دانش|نوجوان|والدین|مادر|کلاس|پایه|درس|مدرسه)\S*(?: \S+){0,2}$/

const lifeOf = /^(?:زندگی[ ‌]?نامه|سرگذشت|بیوگرافی)(?:ٔ|‌ی)? /

/** «معرفی خودم»: nobody else knows of that. */
const ofSpeaker = /(?<!\p{L})(?:خود(?:م|مون|مان)|من|ما)(?!\p{L})/u

/** A text that is known about a topic, with headings. */
export function knownText(request: string): string | undefined {
  if (ofSpeaker.test(request)) return undefined
  const topic = request.replace(forWhom, '').replace(lifeOf, '')
  const words = readWords(topic)
  const isNamed = (...names: string[]) => words.has(...names) && words.isAllOf([...names, ...beside])
  // An article says more than a lesson.
  const lesson = lessonTopics.find((title) => isNamed(title) && !articleAbout(title))
  const own = knownTexts.find(({ names }) => isNamed(...names))?.read() ?? (lesson && findLesson(lesson)?.text)
  const about = own ? undefined : articleAbout(topic)
  // «قم و کاشان» says too much of «کاشان».
  const others = about?.title.split(' و ') ?? []
  // «شهر اصفهان» is not its province.
  const isWider = /(?:^|\s)شهر(?:ستان)? /.test(topic) && /^استان/.test(about?.intro ?? '')
  const article =
    about && (isWider || !isAbout(topic, about))
      ? undefined
      : others.length < 2 || others.every((name) => words.has(name))
        ? about
        : undefined
  if (own || !article) return own
  const [title = '', intro = '', ...sections] = textOf(article).split(/\n{2,}/)
  return [title, intro, inPoints(sections.join('\n\n'))].join('\n\n')
}
