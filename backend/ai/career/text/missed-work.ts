import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import type { Kind } from '../story/lexicon.ts'
import { piecesOf } from '../story/pieces.ts'
import { isCraftsman } from './crafts.ts'
import { isPrivate } from './work-words.ts'

/** «یه هتل پذیرش میخواد», «میخوام برم هتل», «هر ۶ ماه», «بچه‌های ۳ ساله» */
const isOfOthers = (text: string) =>
  (/می ?‌?خوا(?:م|هم)(?!\p{L})/u.test(text) && !/بودم|کردم|سال/.test(text)) ||
  /هر [\d۰-۹]+ (?:ماه|سال)|(?:بچه|کودک)\S*(?: های)? [\d۰-۹]+ ساله|^پروانه/.test(text) ||
  / (?:می ?‌?خواد|می ?‌?خوان|خواسته|گفته|گفتن)(?: |$|\.)|رزومه/.test(text)

const isSure = ({ status }: Fact): boolean => status === 'confirmed'

const wordsOf = (fact: Fact): string =>
  textIn(fact, 'name') ||
  ['role', 'company', 'degree', 'field', 'institution', 'title']
    .map((field) => textIn(fact, field))
    .filter(Boolean)
    .join(' ')

/** A trade, or somewhere to work. */
export const namesTrade = (text: string): boolean =>
  piecesOf(text).some(({ kind }) => kind === 'role' || kind === 'place')

/** «پنج سال در بیمارستان مهر پرستار بودم» */
function tellsWork(text: string): boolean {
  if (/^(?:من |بنده )?بازنشسته/.test(text) || isOfOthers(text)) return false
  const kinds = new Set(piecesOf(text).map(({ kind }) => kind))
  const isTimed = ['range', 'since', 'until', 'year', 'long'].some((kind) => kinds.has(kind as Kind))
  const isNamed = kinds.has('role') || kinds.has('place')
  const isHeld =
    kinds.has('was') ||
    kinds.has('worked') ||
    kinds.has('works') ||
    kinds.has('became') ||
    kinds.has('moved') ||
    (kinds.has('now') && kinds.has('role'))
  return isNamed && (isTimed || isHeld || (kinds.has('place') && kinds.has('am')))
}

/** «۱۹ سال گاراژ حاج عباس», «بعدش لوازم آرایشی ۳ سال» */
const tellsYears = (text: string): boolean => {
  const kinds = piecesOf(text).map(({ kind }) => kind)
  const isIdle = /کار ن(?:کرد|داشت)|(?:خونه|خانه) بودم/.test(text)
  // «سه سال آخر علی‌بابا»
  const isLong =
    kinds.includes('long') ||
    // «۱۴ سال پیش یک نفر»: ago, or with somebody?
    /[\d۰-۹] سال پیش /.test(text) ||
    (kinds.includes('place') && / سال /.test(text))
  return isLong && !isOfOthers(text) && kinds.length > 1 && !isIdle && !isPrivate(readWords(text))
}

/** «مسئول دفتر مدیرعامل», and where no title is known «زمین شناسم»: nothing but what somebody is. */
const namesOneself = (title: string) => (text: string) => {
  const pieces = piecesOf(text).filter(({ kind }) => kind !== 'self')
  const isTrade =
    (pieces[0]?.kind === 'role' && pieces.slice(1).every(({ kind }) => kind === 'am')) ||
    // «شیشه گر»
    isCraftsman(text.replace(/ (?=\S+$)/, '‌'))
  const isBeing =
    title === '' && /م$/.test(text) && pieces.length === 2 && (pieces[1]!.kind === 'am' || pieces[1]!.isBeing === true)
  return (isTrade || isBeing) && !isOfOthers(text) && !isPrivate(readWords(text))
}

/**
 * What was told of somebody's work and still waits: whoever is in a hurry would send a page without it. Nothing where the
 * page is good; an empty text where nobody can say what lacks.
 */
export function missedWork({ professional_title: title, sections, about }: ReadCareer): string | undefined {
  const { experiences, projects, education } = sections
  const waits =
    experiences.find((job) => !isSure(job) && !isPrivate(readWords(wordsOf(job)))) ??
    about.find(
      (fact) => !isSure(fact) && [tellsWork, tellsYears, namesOneself(title)].some((tells) => tells(wordsOf(fact))),
    )
  if (waits) return wordsOf(waits)
  const told = [...Object.values(sections).flat(), ...about].filter(isSure)
  const open = about.filter((fact) => !isSure(fact))
  const missed = open.find((fact) => !isPrivate(readWords(wordsOf(fact)))) ?? open[0]
  const lettersOf = (facts: readonly Fact[]) =>
    facts.reduce((sum, fact) => sum + wordsOf(fact).length + textIn(fact, 'description_source').length, title.length)
  const waiting = open.filter((fact) => !isPrivate(readWords(wordsOf(fact))) && !isOfOthers(wordsOf(fact)))
  // Whoever has to tick more than what is ticked has done the work themselves.
  const isHalf = lettersOf(waiting) > 1.5 * lettersOf(told)
  const isGood =
    [...experiences, ...projects].some(isSure) ||
    // «دیپلم» alone is no resume of whoever has told more.
    (education.some(isSure) && !(told.length === 1 && missed)) ||
    (title !== '' && told.length > 0) ||
    told.length > 2 ||
    about.some((fact) => isSure(fact) && (tellsWork(wordsOf(fact)) || tellsYears(wordsOf(fact))))
  return isGood && !isHalf ? undefined : ((missed?.name as string | undefined) ?? '')
}
