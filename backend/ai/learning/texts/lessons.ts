import { readdirSync, readFileSync } from 'node:fs'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { grades, isAbout, readTopic, subjects } from './is-about.ts'

interface Lesson {
  title: string
  /** What else it is called, the title too. */
  names: readonly string[]
  text: string
  /** With wrong answers beside the right one: «شکل گذشتهٔ play چیست؟ played | plaid | playing». */
  source: string
}

const folder = new URL('./lessons/', import.meta.url)

/**
 * Short school lessons, for those who bring only a topic, several in a file: "# title | other names", below it lines such as
 * "word: meaning" and sentences that can be told wrong.
 */
const lessons = readdirSync(folder)
  .flatMap((file) => readFileSync(new URL(file, folder), 'utf8').split(/^# /m))
  .filter((part) => part.trim())
  .map((part): Lesson => {
    const [head = '', ...lines] = part.trim().split('\n')
    const [title = '', names = ''] = head.split(' | ')
    const source = [`# ${title}`, ...lines].join('\n')
    return {
      title,
      names: [title, ...names.split('، ').filter(Boolean)],
      text: source.replace(/ \| .*$/gm, ''),
      source,
    }
  })

const beside = [...grades, ...subjects]

/**
 * «استان گلستان» names a province rather than a book, and «کوروش», of whom the Achaemenids' lesson tells too, has one of his
 * own.
 */
function mostAbout(topic: string, words: Words, found: readonly Lesson[]): Lesson | undefined {
  const ranked = found.map((lesson) => {
    const said = lesson.names.filter((name) => words.has(name))
    const lines = lesson.text.split('\n').map(plainText)
    const speaksOfIt = (line: string) => words.list.some(({ text }) => text.length > 2 && line.includes(text))
    return {
      lesson,
      rank: [
        // «اطلاعات عمومی فوتبال»
        Number(lesson.title !== 'اطلاعات عمومی'),
        Math.max(...said.map((name) => plainText(name).length)),
        // «اسم» is no «آسم».
        Number(said.some((name) => topic.includes(name))),
        Number(said.includes(lesson.title)),
        lines.filter(speaksOfIt).length / lines.length,
      ],
    }
  })
  const compare = (one: readonly number[], other: readonly number[]) =>
    one.map((value, index) => other[index]! - value).find((difference) => difference !== 0) ?? 0
  return ranked.sort((a, b) => compare(a.rank, b.rank))[0]?.lesson
}

/** The lesson that a topic names. One that only shares a word with it, as "تاریخ فوتبال" does, says nothing about it. */
export function findLesson(topic: string): Lesson | undefined {
  const words = readTopic(topic)
  const found = lessons.filter(({ names, text }) => isAbout(words, names, [...beside, ...explainedBeside(topic, text)]))
  return mostAbout(topic, words, found)
}

/** «کار و انرژی و توان»: a lesson's name may stand in a list with what it explains. */
const explainedBeside = (topic: string, text: string) =>
  topic.includes(' و ')
    ? topic.split(/ و |، /).filter((part) => part.length > 2 && text.includes(`\n${part.trim()}: `))
    : []

/** Whether a lesson belongs to a field: «جام جهانی فوتبال» to «فوتبال». */
export const speaksOf = ({ names }: Lesson, field: string): boolean => readWords(names.join(' / ')).has(field)

/** Why nothing comes of a topic, for quizzes and cards alike, and what there is near it. */
export function unknownTopic(topic = ''): string {
  const words = readTopic(topic)
  const near = lessons
    .map(({ title, names }) => ({
      title,
      length: Math.max(0, ...names.filter((name) => words.has(name)).map(({ length }) => length)),
    }))
    .filter(({ length }) => length > 2)
    .sort((a, b) => b.length - a.length)
    .slice(0, 4)
    .map(({ title }) => `«${title}»`)
  const other = near.length > 0 ? ` یا یکی از این موضوع‌های نزدیک را بنویسید: ${near.join('، ')}` : ''
  return `دربارهٔ این موضوع درسی نداریم؛ اعتباری کم نشد. متن درس را بچسبانید${other}.`
}

export const lessonTopics = lessons.map(({ title }) => title)

export const lessonTexts = lessons.map(({ text }) => text)
