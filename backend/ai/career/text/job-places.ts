import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { isName } from './position-names.ts'
import { readFact } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

const isTimed = (job: Fact) => textIn(job, 'description_source').includes(' سابقه')

/** «مدیر فروش بودم، شرکت رجا، ۹۴ تا ۱۴۰۰»: one job, told in pieces. */
export const isPlaceOf = (last: Fact, job: Fact, said: string) =>
  !last.company &&
  !last.start &&
  !job.role &&
  // «۱۱ سال دبیر بودم. بیمارستان پارس ۱۳۸۳ تا الان.» are two.
  !(isTimed(last) && (job.start || isTimed(job))) &&
  !readWords(said).hasVerb() &&
  !/^(?:قبل|پیش|بعد|پس|سپس|الان|اکنون|حالا|هم) /.test(said)

/** «سه سال در کافه کار کردم، باریستا بودم. کافه لمیز شعبه ونک.» */
export const isSameJob = (last: Fact, job: Fact, isSameSentence: boolean) =>
  Boolean(last.company) &&
  !last.role &&
  !job.start &&
  (job.company
    ? !job.role && !job.description_source && String(job.company).startsWith(`${last.company} `)
    : last.is_current === job.is_current && (isSameSentence || job.is_current === true) && !last.start)

/** «معلم کلاس سوم هستم. مدرسه امید شیراز.» */
export function placeOfTitle(career: ReadCareer, isFormer: boolean, said: string): Fact | undefined {
  const { professional_title: role, sections } = career
  const isPlace =
    isWorkplace(said) &&
    / /.test(said) &&
    said.split(' ').length < 6 &&
    !/[،,\d۰-۹]| (?:سال|ماه)(?: |$)/.test(said) &&
    isName(said) &&
    !said.includes(' در ') &&
    !readWords(said).hasVerb()
  const isSchool = /^(?:دانشگاه|دانشکده|هنرستان|دبیرستان|مدرسه|دبستان|آموزشگاه)/.test(said)
  const isKnown = !isSchool || /^(?:معلم|دبیر|آموزگار|مدرس|مدیر|معاون|مربی|مشاور|سرایدار|استاد)/.test(role)
  return role && !isFormer && sections.experiences.length === 0 && isPlace && isKnown
    ? readFact({ role, company: said, is_current: true }, ['start'])
    : undefined
}
