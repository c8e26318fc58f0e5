import { readdirSync, readFileSync } from 'node:fs'
import { grades, isAbout } from './is-about.ts'

interface Lesson {
  title: string
  /** What else it is called, the title too. */
  names: readonly string[]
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
    return { title, names: [title, ...names.split('، ').filter(Boolean)], text: [`# ${title}`, ...lines].join('\n') }
  })

const subjects =
  'علوم، علوم تجربی، تاریخ، ایران، انسان، گیاهان، فیزیک، شیمی، زیست، زیست‌شناسی، جغرافیا، ادبیات، فارسی، نگارش'.split(
    '، ',
  )

/** The lesson that a topic names. One that only shares a word with it, as "تاریخ فوتبال" does, says nothing about it. */
export const findLesson = (topic: string): Lesson | undefined =>
  lessons.find(({ names }) => isAbout(topic, names, [...grades, ...subjects]))

export const lessonTopics = lessons.map(({ title }) => title)

export const lessonTexts = lessons.map(({ text }) => text)
