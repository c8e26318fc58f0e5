import { type Fact, languageOf, type SectionKey } from '../career-facts.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { isName } from './position-names.ts'
import { readDated } from './read-certificates.ts'
import { readEducation } from './read-education.ts'
import { nameIn } from './read-name.ts'
import {
  levelIn,
  listed,
  type Reader,
  readContact,
  readFact,
  readLanguages,
  readPeriod,
  tidy,
  waiting,
} from './read-parts.ts'
import { readPositions } from './read-positions.ts'
import { headingOf, ofSkills } from './resume-headings.ts'
import { isWorkplace } from './roles-and-places.ts'
import { findDegrees, findLanguages } from './vocabulary.ts'

/** No sentence, no date, no employer that has slipped in from another column. */
const isSkill = (name: string): boolean =>
  name.split(' ').length <= 6 &&
  !(headingOf(name) && !name.includes(' ')) &&
  isName(name.replace(/ (?:با|از|برای) /g, ' ')) &&
  !/[\d۰-۹](?:[ -]?[\d۰-۹]){5}|خدمت$|نظام وظیفه|ت[اأ]هل|^مجرد/.test(name) &&
  !(languageOf(name) === 'fa' && name.includes(' ') && nameIn(name)?.name === name) &&
  !/(?<![A-Z])(?:13|14|19|20|۱۳|۱۴)[\d۰-۹]{2}(?![\d۰-۹])/.test(name) &&
  // «قد ۱۶۸»
  !/^(?:قد|وزن|سن|height|weight|age):? [\d۰-۹]/i.test(name) &&
  !(
    languageOf(name) === 'fa' &&
    name.split(' ').some((_, at, all) => (at === 0 || at < all.length - 1) && isWorkplace(all.slice(at).join(' ')))
  )

/** «هلو - پیشرفته» */
const levelBehind =
  / [-–—] (پیشرفته|متوسط|مقدماتی|عالی|خوب|مبتدی|حرفه‌ای|مسلط|advanced|intermediate|basic|beginner|expert|proficient)$/i

/** What one may well tell of oneself; all else under a heading of its own waits. */
const forOthers =
  /^(?:سرگرمی|علایق|علاقه‌?مندی|ویژگی|مقالات|مقاله|انتشارات|تألیفات|تالیفات|آثار|عضویت|فعالیت|selected|hobbies|interests|publications|volunteer|memberships?|clients)/i

/** «بازسازی خانه، خوانسار، ۱۴۰۲» says nothing of the project above. */
const ownProject = /^(?:طراحی|بازسازی|ساخت|اجرای|نوسازی|سایت|وب ?‌?سایت|ربات|اپلیکیشن) /

export const readers: Record<SectionKey, Reader> = {
  experiences: readPositions,
  education: readEducation,
  skills: (lines) =>
    lines.flatMap((text) => {
      const line = text.replace(levelBehind, ' ($1)')
      const [, category, items] = withoutMark(line).match(/^([^:،,]{2,40}):\s*(.*)$/) ?? []
      return (items ?? withoutMark(line))
        .split(/\t| [-–—] /)
        .flatMap(listed)
        .map((said) => {
          const level = levelIn(said)
          const name = tidy(said.replace(/\(.*\)/, ''))
          const fact = readFact({ name, category, level: level === 'fluent' ? 'expert' : level })
          return isSkill(name) && (!category || ofSkills.test(category)) ? fact : waiting(fact)
        })
        .concat(category && !items ? [readFact({ name: category })] : [])
    }),
  projects: (lines) => {
    const facts: Fact[] = []
    // Each line a project of its own.
    if (lines.length > 1 && (lines.every(isBullet) || lines.every(readPeriod)))
      return lines.map((line) => readFact({ name: tidy(withoutMark(line)) }))
    for (const line of lines) {
      const last = facts.at(-1)
      const { contact, rest } = readContact(line)
      const url = contact.github ?? contact.website
      if (last && url) last.url = url.startsWith('http') ? url : `https://${url}`
      else if (last && !ownProject.test(line) && (isBullet(line) || line.length > 60 || /[.،,]/.test(line))) {
        last.description = [last.description, tidy(withoutMark(rest))].filter(Boolean).join('. ')
      } else facts.push(readFact({ name: tidy(withoutMark(line)) }))
    }
    return facts
  },
  languages: (lines, left) =>
    lines.flatMap((line) => {
      const certificate = line.match(/(?:IELTS|TOEFL|GRE|Duolingo)[ :]*[\d.]+/i)?.[0]
      const found = readLanguages(line)
      const others = listed(line).filter((item) => findLanguages(item).length === 0 && !levelIn(item))
      left.push(...(found.length === 0 ? [line] : others))
      return found.map((fact) =>
        certificate && /English|انگلیسی/i.test(String(fact.language)) ? { ...fact, certificate } : fact,
      )
    }),
  certifications: (lines, left) => {
    // «عضو انجمن حسابداران خبره، کارشناسی ارشد حسابداری»
    const isStudies = (piece: string) => findDegrees(piece)[0]?.index === 0 && languageOf(piece) === 'fa'
    const pieces = lines.map((line) => line.split('، '))
    left.push(...pieces.flatMap((all) => (all.length > 1 ? all.filter(isStudies) : [])))
    const own = pieces.map((all) => (all.length > 1 ? all.filter((piece) => !isStudies(piece)) : all).join('، '))
    return readDated('name', 'issue_date')(own.filter(Boolean), left)
  },
  awards: readDated('title', 'date'),
  links: (lines, left) =>
    lines.flatMap((line) => {
      const { contact, rest } = readContact(line)
      const [url] = Object.values(contact)
      if (!url) left.push(line)
      return url
        ? [readFact({ label: tidy(withoutMark(rest)) || url, url: url.startsWith('http') ? url : `https://${url}` })]
        : []
    }),
  custom_sections: ([heading = '', ...items]) => {
    const title = tidy(withoutMark(heading))
    const fact = readFact({ title, items: items.map((line) => tidy(withoutMark(line))) })
    const isSure = forOthers.test(title) && items.length > 0 && !items.some((item) => readContact(item).contact.phone)
    return [isSure ? fact : waiting(fact)]
  },
}
