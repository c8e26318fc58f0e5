import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { withWholeYears } from './dates.ts'
import { ofWork } from './left-clauses.ts'
import { isDenied, namesTrade } from './own-sentences.ts'
import { isQuality } from './qualities.ts'
import { readRange, roleIn } from './read-parts.ts'
import { isPrivate } from './work-words.ts'

const isSure = ({ status }: Fact): boolean => status === 'confirmed'

const wordsOf = (fact: Fact): string =>
  textIn(fact, 'name') ||
  textIn(fact, 'title') ||
  ['role', 'company', 'degree', 'field', 'institution']
    .map((field) => textIn(fact, field))
    .filter(Boolean)
    .join(' ') ||
  textIn(fact, 'description_source').split('\n')[0]!

/** «اکنون مدیر تولید یک کارخانه هستم», «بعد رفتم دیجی‌کالا»: as far as anybody knows, the job of today. */
const toldAsPresent =
  /(?:^| )(?:اکنون|تاکنون|حالا) | (?:هستم|کار می‌کنم)(?: |$)| است که .* می‌\S+م$| داریم$|‌ام در |^(?:بعد|سپس)(?: از آن)? .*(?:رفتم|شدم)|^(?:Now|Currently) /
/** «اکنون اسنپ کار می‌کنم», «…، مدیر داخلی، از ۱۳۹۹ تا امروز» */
const isNow = /^(?:اکنون|حالا) .*(?: کار می‌کنم| هستم|[^\s‌]یم)$| تا (?:امروز|الان|اکنون|کنون|حالا)$/
const isPresent = (fact: Fact): boolean =>
  fact.is_current === true ||
  isNow.test(wordsOf(fact)) ||
  // «مدیر … از ۱۴۰۰»
  (readRange(withWholeYears(wordsOf(fact)))?.is_current === true &&
    !/ (?:داد|بود|کرد|شد|گرفت|رفت)م$/.test(wordsOf(fact))) ||
  (toldAsPresent.test(wordsOf(fact)) && namesTrade(wordsOf(fact)))

/** «مایلم به عنوان مدیر حراست کار کنم» */
const isWish = /looking for|(?:^| )(?:می‌توانم|کنم|شوم|بشوم|باشم|بدهم|بروم|می‌خواهیم|ببندم|ببندیم)(?: |$)/

/** Tells what whoever reads a resume wants to know. */
const mayMatter = (fact: Fact): boolean => {
  const text = wordsOf(fact)
  const words = readWords(text)
  return (
    text.split(' ').length > 2 &&
    !isWish.test(text) &&
    !/ (?:سال|ماه) است$/.test(text) &&
    !isPrivate(words) &&
    !isDenied(words)
  )
}

/**
 * What was told and not understood, where a hurried user would be left with a silly page: one without any work, or with
 * all old jobs and not the present one. Nothing where the page is good; an empty text where nobody can say what lacks.
 */
export function missedWork({ professional_title: title, sections, about }: ReadCareer): string | undefined {
  // «راننده هستم» only says the title again.
  const tellsWork = (fact: Fact) => {
    const text = wordsOf(fact)
    // «نمونه‌کار دارم»
    if (isQuality(text) || text.startsWith(ofWork)) return false
    const isOfWork =
      namesTrade(text) ||
      /سابقه|تجربه|^I (?:work|was|am|have been|manage)/.test(text) ||
      // «با فیدلیو کار کردم» says where nobody worked.
      (!isSure(fact) && / کار (?:می‌)?کرد/.test(text))
    return isOfWork && !(title && text.endsWith(`${title} هستم`)) && !text.endsWith(' یاد گرفتم')
  }
  const { experiences, education, projects, custom_sections } = sections
  const shown = [...Object.values(sections).flat(), ...about].filter(isSure)
  const waiting = [...experiences, ...education, ...custom_sections, ...about].filter(
    (fact) => !isSure(fact) && (mayMatter(fact) || fact.is_current === true),
  )
  // A page that says less than half as much as what waits is none to print.
  const most = waiting.toSorted((a, b) => lengthOf(b) - lengthOf(a))[0]
  const told = shown.filter((fact) => wordsOf(fact) !== `${title} هستم`)
  if (sum(waiting) >= 2 * (sum(told) + title.split(' ').length)) return textOf(waiting.find(tellsWork) ?? most)
  // Nor is one that doesn't say what somebody is, where that was told.
  const isNamed =
    title !== '' ||
    experiences.some((job) => isSure(job) && job.role) ||
    about.some((fact) => isSure(fact) && namesTrade(wordsOf(fact)))
  const trade = isNamed ? undefined : waiting.find((fact) => roleIn(wordsOf(fact)) !== undefined)
  if (trade) return textOf(trade)
  if (
    [...experiences, ...projects, ...custom_sections].some(isSure) ||
    about.some((fact) => isSure(fact) && tellsWork(fact))
  ) {
    // The latest one waits, so what is printed above all others is an old one.
    const latest = experiences.toSorted((a, b) => textIn(b, 'end').localeCompare(textIn(a, 'end')))[0]
    if (latest?.end && !isSure(latest) && !experiences.some((job) => isSure(job) && job.is_current))
      return textOf(latest)
    const present = [...experiences, ...about].some((fact) => isSure(fact) && isPresent(fact))
    return present ? undefined : textOf(waiting.find(isPresent))
  }
  const work = waiting.find(tellsWork)
  if (work) return wordsOf(work)
  // Whoever has not worked yet shows what they have learned.
  const study = waiting.find((fact) => education.includes(fact) || /دانشجو|دانشگاه|دیپلم|لیسانس/.test(wordsOf(fact)))
  if (shown.length > 2) return textOf(study)
  return textOf(waiting[0]) ?? (title || shown.length > 1 ? undefined : '')
}

const lengthOf = (fact: Fact): number =>
  [
    ...readWords(
      Object.entries(fact)
        .flatMap(([field, value]) => (unsaid.has(field) ? [] : [value]))
        .join(' '),
    ).list,
  ].length
const unsaid = new Set(['id', 'status', 'uncertain', 'is_current', 'start', 'end'])
const sum = (facts: readonly Fact[]): number => facts.reduce((all, fact) => all + lengthOf(fact), 0)

const textOf = (fact: Fact | undefined): string | undefined => fact && wordsOf(fact)
