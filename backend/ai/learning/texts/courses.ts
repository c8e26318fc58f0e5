import { readFileSync } from 'node:fs'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { grades, isAbout, ordinals, readTopic } from './is-about.ts'
import { findLesson, speaksOf } from './lessons.ts'

interface Course {
  names: readonly string[]
  /** None for those who name only the subject. */
  grades: readonly string[]
  /** The topics of each chapter; a single line stands for the whole. */
  chapters: readonly (readonly string[])[]
}

/** Several topics under one name. */
export interface Topics<Found> {
  title?: string
  found: Found[]
}

/** "# subject, other names | grades", below it a line for each chapter in its order, with the topics that it is about. */
const courses = readFileSync(new URL('./courses.txt', import.meta.url), 'utf8')
  .split(/^# /m)
  .filter((part) => part.trim())
  .map((part): Course => {
    const [head = '', ...lines] = part.trim().split('\n')
    const [names = '', grades = ''] = head.split(/ \| ?/)
    return {
      names: names.split('، '),
      grades: grades.split('، ').filter(Boolean),
      chapters: lines.map((line) => (line === '-' ? [] : line.split('؛ '))),
    }
  })

const counts = 'یک دو سه چهار پنج شش هفت هشت نه ده یازده دوازده سیزده چهارده پانزده'.split(' ')
const beside = 'پایه، کلاس، دبستان، ابتدایی، متوسطه، دبیرستان، راهنمایی، کل کتاب، کتاب، همه، کامل'.split('، ')
const chapter = new RegExp(
  `(فصل|درس|بخش|گفتار|پودمان)\\s+([\\d۰-۹]+|${[...ordinals, ...counts].join('|')})(?!\\p{L})`,
  'u',
)

const toChapter = new RegExp(`^.*?${chapter.source}`, 'u')

/** «هفتم» is also «هفتمی» and «۷». */
const waysToSay = (grade: string) => {
  const place = ordinals.indexOf(grade)
  return place < 0 ? [persianDigits(grade)] : [grade, `${grade}ی`, counts[place]!, persianDigits(place + 1)]
}

/** «درس ۲ عربی» asks for less than «عربی». */
const books =
  'عربی، منطق، فلسفه، فلسفه و منطق، اقتصاد، روان‌شناسی، روانشناسی، جامعه‌شناسی، علوم اجتماعی، جغرافیا، تاریخ، قرآن، نگارش، کارآفرینی، آمادگی دفاعی، هنر، حسابداری، مدیریت خانواده، سلامت و بهداشت'.split(
    '، ',
  )
const isUnknownChapter = (topic: string) =>
  chapter.test(topic) && isAbout(readTopic(topic.replace(chapter, ' ')), books, grades)

/** The topics of a course, or of the chapter that is named. */
function topicsOfCourse(topic: string): { title: string; topics: readonly string[] } | undefined {
  const [all = '', part = '', place = ''] = chapter.exec(topic) ?? []
  const number = Number(latinDigits(place)) || Math.max(ordinals.indexOf(place), counts.indexOf(place)) + 1
  const words = readTopic(number ? topic.replace(all, ' ') : topic)
  for (const { names, grades, chapters } of courses) {
    const grade = grades.find((one) => words.has(...waysToSay(one)))
    if ((grades.length > 0 && !grade) || !isAbout(words, names, [...grades.flatMap(waysToSay), ...beside])) continue
    const topics = number ? (chapters.length > 1 ? chapters[number - 1] : undefined) : [...new Set(chapters.flat())]
    // «مطالعات اجتماعی» rather than «مطالعات»
    const [name = ''] = names.filter((one) => words.has(one)).sort((a, b) => b.length - a.length)
    const level = grade && (ordinals.includes(grade) ? `، پایهٔ ${grade}` : ` ${grade}`)
    return (
      topics && {
        title: `${name.replace(/ای$/, 'ا')}${level ?? ''}${number ? `، ${part} ${persianDigits(number)}` : ''}`,
        topics,
      }
    )
  }
  return undefined
}

/** «حافظ و سعدی» */
export const titleOf = (found: readonly { title: string }[]): string =>
  [...new Set(found.map(({ title }) => title))].join(' و ')

/** «علوم سوم دبستان درس نیرو»: some lessons are there for children, too. */
const isOfYoung = /(?<!\p{L})(?:اول|دوم|سوم) (?:دبستان|ابتدایی)|کلاس (?:اول|دوم|سوم)(?!\p{L})/u

/** What a topic speaks of: one thing, a course, or several things at once («حافظ و سعدی»), of which all must be known. */
export function findTopics<Found>(topic: string, find: (topic: string) => Found | undefined): Topics<Found> {
  const one = isUnknownChapter(topic)
    ? undefined
    : (isOfYoung.test(topic) && find(`${topic.replace(isOfYoung, '').trim()} برای کودکان`)) || find(topic)
  if (one) return { found: [one] }
  const course = topicsOfCourse(topic)
  if (course) return { title: course.title, found: course.topics.flatMap((name) => find(name) ?? []) }
  const parts = topic.split(/\s+و\s+|\s*[،,+/\n]\s*/).filter((part) => part.trim())
  const all = parts.length > 1 ? parts.map((part) => findTopics(part, find)) : []
  if (all.length > 0 && all.every(({ found }) => found.length > 0)) return { found: all.flatMap(({ found }) => found) }
  const part = withoutField(topic)
  return part ? findTopics(part, find) : { found: [] }
}

const fields = [...new Set(courses.flatMap(({ names }) => names))]
const languages = /زبان|انگلیسی|عربی/

/** «فلسفه یازدهم سقراط», «فوتبال جام جهانی»: the field stands before what is wanted of it. */
function withoutField(topic: string): string | undefined {
  const words = topic.split(/\s+/)
  for (let end = words.length - 1; end > 0; end--) {
    const [field, part] = [words.slice(0, end).join(' '), words.slice(end).join(' ')]
    const said = readTopic(field)
    const lesson = findLesson(part)
    if (!lesson || !(isAbout(said, fields, grades) || findLesson(field))) continue
    const isSchoolBook = said.has(...grades) && !languages.test(field)
    // «حقوق پرستاری» is no nursing.
    const isPart =
      said.list.some(({ text }) => !grades.includes(text) && speaksOf(lesson, text)) ||
      courses.some(
        ({ names, chapters }) => said.isAllOf([...names, ...grades]) && chapters.flat().includes(lesson.title),
      )
    if (isSchoolBook || isPart) return part
  }
  // «علوم نهم فصل ۳ به دنبال محیطی بهتر»: the number says which.
  const [numbered] = readTopic(topic).has(...grades) ? (toChapter.exec(topic) ?? []) : []
  if (numbered && numbered !== topic) return numbered
  // «عربی نهم فعل امر»
  const ungraded = words.filter((word) => !grades.includes(word)).join(' ')
  return findLesson(ungraded) && ungraded !== topic ? ungraded : undefined
}
