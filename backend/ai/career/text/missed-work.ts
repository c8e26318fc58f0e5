import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { isDuration } from './clause-kinds.ts'
import { withWholeYears } from './dates.ts'
import { isDenied, namesTrade } from './own-sentences.ts'
import { isLong, long } from './own-spans.ts'
import { isQuality } from './qualities.ts'
import { isHome, readContact, readRange, roleIn } from './read-parts.ts'
import { withoutAside } from './verb-last.ts'
import { isPrivate } from './work-words.ts'

const isSure = ({ status }: Fact): boolean => status === 'confirmed'

const wordsOf = (fact: Fact): string =>
  textIn(fact, 'name') ||
  [textIn(fact, 'title'), ...(Array.isArray(fact.items) ? fact.items : [])].filter(Boolean).join(': ') ||
  ['role', 'company', 'degree', 'field', 'institution']
    .map((field) => textIn(fact, field))
    .filter(Boolean)
    .join(' ') ||
  textIn(fact, 'description_source').split('\n')[0]!

/** «اکنون مدیر تولید یک کارخانه هستم», «بعد رفتم دیجی‌کالا»: as far as anybody knows, the job of today. */
const toldAsPresent =
  /(?:^| )(?:اکنون|تاکنون|حالا) | (?:هستم|کار می‌کنم)(?: |$)| است که .* می‌\S+م$| داریم$|‌ام در |^(?:بعد|سپس)(?: از آن)? .*(?:رفتم|شدم)|^(?:Now|Currently) /
/** «اکنون اسنپ کار می‌کنم», «…، مدیر داخلی، از ۱۳۹۹ تا امروز» */
const isNow = /^(?:اکنون|حالا): |^(?:اکنون|حالا) .*(?: کار می‌کنم| هستم|[^\s‌]یم)$| تا (?:امروز|الان|اکنون|کنون|حالا)$/
/** «۴ سال است که در اسنپ کار می‌کنم» */
const isEmployed = (text: string): boolean => {
  const [, place] = / در (\S+) کار می‌کنم$/.exec(text) ?? []
  return place !== undefined && !isHome(place)
}

/** «رادیو ورزش سه سال», «بعد یک سال هتل …»: a whole job. */
const isSpan = new RegExp(
  `^(?:(?:بعد|قبل|سپس)\\S*(?: از آن)? )?(?:هم )?${long} (?!است |سابقه|تجربه|پیش|قبل|بعد)\\S+ \\S|\\S+ \\S+ ${long}$`,
  'u',
)

/** When and how long somebody worked: without it a page tells less than a life. */
const isTimed = (text: string): boolean =>
  readRange(withWholeYears(text)) !== undefined ||
  (isSpan.test(text) && !isDuration.test(text) && !readWords(text).hasVerb()) ||
  (isLong.test(text) && namesTrade(text))

const isPresent = (fact: Fact): boolean => {
  const text = withoutAside(wordsOf(fact))
  return (
    fact.is_current === true || isNow.test(text) || (toldAsPresent.test(text) && (namesTrade(text) || isEmployed(text)))
  )
}

/** «مایلم به عنوان مدیر حراست کار کنم» */
const isWish = /looking for|(?:^| )(?:می‌توانم|کنم|شوم|بشوم|باشم|بدهم|بروم|می‌خواهیم|ببندم|ببندیم)(?: |$)/

/** Tells what whoever reads a resume wants to know. */
const mayMatter = (fact: Fact): boolean => {
  const text = wordsOf(fact)
  const words = readWords(text)
  return (
    text.split(' ').length > 2 &&
    !isWish.test(text) &&
    !/ (?:سال|ماه) است$|استعفا|^(?:دفتر|مطب|مغازه|کارگاه)\S* (?:در )?(?:خیابان|میدان|بلوار|کوچه) /.test(text) &&
    !(isPrivate(words) && !namesTrade(text)) &&
    !isDenied(words) &&
    !readContact(text).contact.phone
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
    return isOfWork && !(title && text.endsWith(`${title} هستم`)) && !/ (?:یاد گرفتم|دوره دیدم)$/.test(text)
  }
  const { experiences, education, projects, custom_sections } = sections
  // Where somebody worked is the last thing to sort by hand and pay for.
  const isOpen = (entry: Fact) => !isSure(entry) && !isPrivate(readWords(wordsOf(entry)))
  const waits = experiences.find(isOpen) ?? (education.some(isSure) ? undefined : education.find(isOpen))
  if (waits) return textOf(waits)
  const shown = [...Object.values(sections).flat(), ...about].filter(isSure)
  const waiting = [...experiences, ...education, ...custom_sections, ...about].filter(
    (fact) => !isSure(fact) && (mayMatter(fact) || fact.is_current === true),
  )
  // A page that says less than what waits is none to print.
  const most = waiting.toSorted((a, b) => lengthOf(b) - lengthOf(a))[0]
  const told = shown.filter((fact) => wordsOf(fact) !== `${title} هستم`)
  const isThin = sum(waiting) >= sum(told) + title.split(' ').length
  const hasJob = experiences.some((job) => isSure(job) && job.company && (job.role || title))
  if (isThin && !hasJob) return textOf(waiting.find(tellsWork) ?? most)
  const span = about.find((fact) => !isSure(fact) && mayMatter(fact) && isTimed(wordsOf(fact)))
  if (span) return textOf(span)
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
  if (shown.length > 2 || (title && told.some((fact) => lengthOf(fact) > 4))) return textOf(study)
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
