import { readdirSync, readFileSync } from 'node:fs'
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

/** «کوروش» is told of among the Achaemenids, and has a lesson of his own. */
function mostAbout({ list }: ReturnType<typeof readTopic>, found: readonly Lesson[]): Lesson | undefined {
  const share = ({ text }: Lesson) => {
    const lines = text.split('\n').map(plainText)
    return (
      lines.filter((line) => list.some((word) => word.text.length > 2 && line.includes(word.text))).length /
      lines.length
    )
  }
  return found.toSorted((a, b) => share(b) - share(a))[0]
}

/**
 * The lesson that a topic names, or of which it names two words, such as «استعاره و کنایه». One that only shares a word
 * with it, as "تاریخ فوتبال" does, says nothing about it.
 */
export function findLesson(topic: string): Lesson | undefined {
  const words = readTopic(topic)
  return (
    lessons.find(({ title }) => isAbout(words, [title], beside)) ??
    // «اقتصاد کلان، تورم»
    mostAbout(
      words,
      lessons.filter(({ names, terms }) => isAbout(words, names, [...beside, ...terms])),
    ) ??
    lessons.find(({ terms }) => terms.filter((term) => words.has(term)).length > 1 && isAbout(words, terms, beside))
  )
}

/** Why nothing comes of a topic, for quizzes and cards alike. */
export const unknownTopic =
  'دربارهٔ این موضوع درسی نداریم؛ اعتباری کم نشد. متن درس را بچسبانید یا یکی از این موضوع‌ها را بنویسید: ساختار یاخته، فتوسنتز، منظومهٔ شمسی، انقلاب مشروطه، آرایه‌های ادبی، کسر، واژه‌های انگلیسی.'

export const lessonTopics = lessons.map(({ title }) => title)

export const lessonTexts = lessons.map(({ text }) => text)
