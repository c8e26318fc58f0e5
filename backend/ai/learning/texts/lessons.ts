import { readdirSync, readFileSync } from 'node:fs'
import type { Words } from '#backend/ai/hub/words/read-words.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { grades, isAbout, readTopic, subjects } from './is-about.ts'

interface Lesson {
  title: string
  /** What else it is called, the title too. */
  names: readonly string[]
  /** The words that it explains. */
  terms: readonly string[]
  text: string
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
    return {
      title,
      names: [title, ...names.split('، ').filter(Boolean)],
      terms: lines.flatMap((line) => /^([^:]+): /.exec(line)?.[1] ?? []),
      text: [`# ${title}`, ...lines].join('\n'),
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

/**
 * The lesson that a topic names, or of which it names two words, such as «استعاره و کنایه». One that only shares a word
 * with it, as "تاریخ فوتبال" does, says nothing about it.
 */
export function findLesson(topic: string): Lesson | undefined {
  const words = readTopic(topic)
  return (
    mostAbout(
      topic,
      words,
      lessons.filter(
        ({ names, terms }) =>
          // «اقتصاد کلان، تورم», but not «گل نرگس», which is one flower of many.
          isAbout(words, names, [...beside, ...terms]) &&
          (isAbout(words, names, beside) || !terms.some((term) => isAbout(words, [term], beside))),
      ),
    ) ??
    lessons.find(({ terms }) => terms.filter((term) => words.has(term)).length > 1 && isAbout(words, terms, beside))
  )
}

/** Why nothing comes of a topic, for quizzes and cards alike. */
export const unknownTopic =
  'دربارهٔ این موضوع درسی نداریم؛ اعتباری کم نشد. متن درس را بچسبانید یا یکی از این موضوع‌ها را بنویسید: ساختار یاخته، فتوسنتز، منظومهٔ شمسی، انقلاب مشروطه، آرایه‌های ادبی، کسر، واژه‌های انگلیسی.'

export const lessonTopics = lessons.map(({ title }) => title)

export const lessonTexts = lessons.map(({ text }) => text)
