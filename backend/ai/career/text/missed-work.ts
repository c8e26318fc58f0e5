import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { isDenied, namesTrade } from './own-sentences.ts'
import { isQuality } from './qualities.ts'
import { isPrivate } from './work-words.ts'

const isSure = ({ status }: Fact): boolean => status === 'confirmed'

const wordsOf = (fact: Fact): string =>
  textIn(fact, 'name') ||
  textIn(fact, 'title') ||
  ['role', 'company', 'degree', 'field', 'institution']
    .map((field) => textIn(fact, field))
    .filter(Boolean)
    .join(' ')

/** «اکنون مدیر تولید یک کارخانه هستم», «بعد رفتم دیجی‌کالا»: as far as anybody knows, the job of today. */
const toldAsPresent =
  /(?:^| )(?:اکنون|تاکنون|حالا) | (?:هستم|کار می‌کنم)(?: |$)| داریم$|‌ام در |^(?:بعد|سپس)(?: از آن)? .*(?:رفتم|شدم)|^(?:Now|Currently) /
/** «اکنون اسنپ کار می‌کنم», «…، مدیر داخلی، از ۱۳۹۹ تا امروز» */
const isNow = /^(?:اکنون|حالا) .*(?: کار می‌کنم| هستم|[^\s‌]یم)$| تا (?:امروز|الان|اکنون|کنون|حالا)$/
const isPresent = (fact: Fact): boolean =>
  fact.is_current === true ||
  isNow.test(wordsOf(fact)) ||
  (toldAsPresent.test(wordsOf(fact)) && namesTrade(wordsOf(fact)))

/** «مایلم به عنوان مدیر حراست کار کنم» */
const isWish = /(?:^| )(?:می‌توانم|کنم|شوم|بشوم|باشم|بدهم|بروم)(?: |$)/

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
    if (isQuality(text)) return false
    const isOfWork =
      namesTrade(text) ||
      /سابقه|تجربه|^I (?:work|was|am|have been|manage)/.test(text) ||
      // «با فیدلیو کار کردم» says where nobody worked.
      (!isSure(fact) && / کار (?:می‌)?کرد/.test(text))
    return isOfWork && !(title && text.endsWith(`${title} هستم`)) && !text.endsWith(' یاد گرفتم')
  }
  const { experiences, education, projects, custom_sections } = sections
  const waiting = [...experiences, ...education, ...custom_sections, ...about].filter(
    (fact) => !isSure(fact) && mayMatter(fact),
  )
  if (
    [...experiences, ...projects, ...custom_sections].some(isSure) ||
    about.some((fact) => isSure(fact) && tellsWork(fact))
  ) {
    const present = [...experiences, ...about].some((fact) => isSure(fact) && isPresent(fact))
    return present ? undefined : textOf(waiting.find(isPresent))
  }
  const work = waiting.find(tellsWork)
  if (work) return wordsOf(work)
  // Whoever has not worked yet shows what they have learned.
  const shown = [...Object.values(sections).flat(), ...about].filter(isSure)
  if (shown.length > 2) return undefined
  return textOf(waiting[0]) ?? (title || shown.length > 1 ? undefined : '')
}

const textOf = (fact: Fact | undefined): string | undefined => fact && wordsOf(fact)
