import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { textIn } from '../career-facts.ts'
import type { ResumeContent } from '../resume-content.ts'
import { isOfTrade, monthsWorked } from './summary.ts'
import { findDegrees, studyFields } from './vocabulary.ts'

/** From the lowest to the highest. */
const levels = ['دیپلم', 'کاردانی', 'کارشناسی', 'کارشناسی ارشد', 'دکترا']
const levelOf = (text: string) => levels.indexOf(findDegrees(text)[0]?.entry[0] ?? '')
const studyOf = (text: string) => studyFields.find((names) => names.includes(text.trim()))

const plain = (role: string) => role.replaceAll('‌', ' ')

/** «حداقل ۲ سال سابقه کار مرتبط»: of the posting's own trade. */
function hasYears(
  want: string,
  { basics, summary, experience }: ResumeContent,
  title: string | null,
  thisMonth: number,
) {
  const [, count = ''] =
    /^(?:(?:با|دارای|داشتن|حداقل|at least|minimum) )*(\S+?)\+? (?:سال|years?(?: of)?) (?:سابقهٔ?|تجربهٔ?|experience)(?: (?:کار|کاری|مفید|مرتبط))*$/.exec(
      want.replace(/^(سابقه|تجربه)(?: کار)? (حداقل )?(\S+ سال)$/, '$3 $1'),
    ) ?? []
  const years = numberNames.get(count) ?? Number(latinDigits(count))
  const jobs = experience.filter(
    ({ role }) => role && isOfTrade(plain(role), plain(title ?? basics.professional_title)),
  )
  // «حسابدار با ۵ سال سابقهٔ کار»
  const [, role = '', told = ''] = /^(.+?) با (\S+(?: و \S+)?) سال سابقه/.exec(summary) ?? []
  const own = told.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)
  const isOwn = isOfTrade(plain(role), plain(title ?? basics.professional_title))
  const most = Math.max(monthsWorked(jobs, thisMonth) / 12, isOwn && own > 0 ? own : 0)
  return count !== '' && years > 0 && most >= years
}

/** «لیسانس صنایع غذایی یا شیمی» */
function hasDegree(want: string, { education }: ResumeContent): boolean {
  const [degree] = findDegrees(want)
  if (!degree || !/^(?:(?:مدرک|تحصیلی|تحصیلات|دارای|داشتن|حداقل)[: ]*)*$/.test(want.slice(0, degree.index)))
    return false
  const studies = want
    .slice(degree.index + degree.text.length)
    .replace(/ (?:و بالاتر|به بالا|به بعد)$/, '')
    .trim()
  return education.some((fact) => {
    const own = studyOf(textIn(fact, 'field'))
    const fits = studies === '' || studies.split(' یا ').some((study) => own && studyOf(study) === own)
    return fits && levelOf(textIn(fact, 'degree')) >= levelOf(degree.text)
  })
}

/** What a posting wants and the resume's own facts answer with yes. A "no" is nobody's to say: there may be more than it tells. */
export function isMet(want: string, content: ResumeContent, title: string | null, thisMonth: number): boolean {
  const [, city] = /^(?:ساکن|مقیم|بومی) (.+)$/.exec(want) ?? []
  const home = content.basics.contact.city
  return (
    Boolean(home && city?.split(' یا ').includes(home)) ||
    hasDegree(want, content) ||
    hasYears(want, content, title, thisMonth)
  )
}
