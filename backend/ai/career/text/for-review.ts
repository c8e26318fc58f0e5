import { type Fact, languageOf, type ReadCareer, textIn } from '../career-facts.ts'
import { isChatter } from './chatter.ts'
import { isBusiness } from './crafts.ts'
import { isOnlyDated } from './own-spans.ts'
import { namesRole } from './position-names.ts'
import { isQuality } from './qualities.ts'
import { nameIn } from './read-name.ts'
import { isHome, readFact, roleIn, waiting } from './read-parts.ts'
import { readSkills } from './read-skills.ts'
import { readStudies } from './read-studies.ts'
import { isWorkplace } from './roles-and-places.ts'
import { isWhole, jobsIn, studiesIn } from './waiting-entries.ts'

/**
 * Makes of what a story leaves open something that its owner can just tick: a job with its place and years, one's
 * studies, a skill. Only what is neither of them stays a sentence, as they said it.
 */
export function readyForReview(career: ReadCareer, story: string): void {
  const { sections, contact } = career
  const isAge = (years: string) =>
    career.display_name !== '' &&
    new RegExp(`${career.display_name}[^\\p{L}\\d۰-۹]*(?:هستم )?${years}`, 'u').test(story)

  /** Whether it found a place for what was said. */
  const place = (said: string): boolean => {
    if (isChatter(said)) return true
    const [, home = ''] = /^(?:(?:از|اهل|ساکن|آدرس|محل سکونت):? )?(\S+(?: \S+)?)$/.exec(said) ?? []
    if (isHome(home)) {
      contact.city ??= home
      return true
    }
    const studies = studiesIn(said)
    const jobs = studies ? undefined : jobsIn(said)
    // «تازه دوره حسابداری مقدماتی هم رفتم»
    const [, course] = /^(?:تازه )?(?:یک )?(دوره (?!کارآموزی)\S.*?)(?: هم)? (?:رفتم|دیدم|گذراندم)$/.exec(said) ?? []
    if (studies) sections.education.push(studies)
    else if (course && isWhole(course.slice(5))) sections.certifications.push(waiting(readFact({ name: course })))
    else if (jobs) sections.experiences.push(...jobs)
    else if (/^(?:کارت )?(?:پایان خدمت|معافیت)(?: \S+)?(?: دارم)?$/.test(said))
      career.personal.military_service ??= said.replace(/^کارت | دارم$/g, '')
    else if (isThing(said)) sections.skills.push(waiting(readFact({ name: said })))
    else return false
    return true
  }

  career.about = withTimesJoined(career.about)
    .flatMap(inPieces)
    .flatMap((fact) => {
      const said = textIn(fact, 'name')
      if (languageOf(said) === 'en') return fact
      if (fact.status === 'confirmed') {
        const jobs = / (?:بودم|هستم)$/.test(said) ? jobsIn(said) : undefined
        const isSure = jobs?.length === 1 && isPlainJob(jobs[0]!)
        // «قبل از آن چهار سال بیمارستان … بودم» lacks a word.
        if (!jobs || !(isSure || isBare(said, jobs))) return fact
        sections.experiences.push(
          ...(isSure ? [{ ...jobs[0]!, status: 'confirmed' as const, uncertain: undefined }] : jobs),
        )
        return []
      }
      const [, years] = onlyLong.exec(said) ?? []
      if (years)
        return isOld.test(years) || isAge(years.split(' ')[0]!) || tellsYears(career)
          ? []
          : { ...fact, name: `${years} سال سابقه کار` }
      return place(said) ? [] : fact
    })
}

/** «یک سال در فروشگاه رفاه صندوقدار بودم»: nobody can read it otherwise. */
const isPlainJob = ({ role, company }: Fact): boolean =>
  typeof role === 'string' &&
  typeof company === 'string' &&
  (roleIn(role) === role || (namesRole(role) && role.split(' ').length < 4)) &&
  (isWorkplace(company) || isBusiness(company.split(' ')[0]!)) &&
  company.split(' ').length < 6

/** «استخر شهرداری غریق نجات بودم»: where it happened stands there without «در». */
const isBare = (said: string, jobs: readonly Fact[]): boolean =>
  !isQuality(said) &&
  jobs.every(({ role, company }) => {
    const at = said.indexOf(String(company))
    return (
      !/(?:^| )(?:در|برای|با|به|پیش)(?: یک)? $/.test(said.slice(0, at)) && !(role && said.indexOf(String(role)) < at)
    )
  })

/** Nobody has worked for so long. */
const isOld = /^[5-9۵-۹][\d۰-۹]$|^(?:پنجاه|شصت)/

const count = '[\\d۰-۹]+|(?:بیست|سی|چهل|پنجاه|شصت)(?: و \\S+)?|\\S+'
const onlyLong = new RegExp(
  `^(?:(?:اکنون|حدود|کل سابقه‌ام|سابقه‌ام|جمعاً?) )*(${count}) سال(?:ه|ه است| است| شده| می‌شود| روی هم)?$`,
  'u',
)

const tellsYears = ({ sections, about }: ReadCareer): boolean =>
  [
    ...sections.experiences.map((job) => textIn(job, 'description_source')),
    ...about.map((fact) => textIn(fact, 'name')),
  ].some((text) => / سابقه/.test(text))

/** «شرکت تکنوپلاست البرز. ۱۳۹۸ تا ۱۴۰۲.»: where, and then when. */
const withTimesJoined = (about: readonly Fact[]): Fact[] =>
  about.flatMap((fact, at) => {
    const isTime = (other: Fact | undefined) => {
      const said = other?.status === 'needs_review' ? textIn(other, 'name') : ''
      return isOnlyDated(said) || onlyLong.test(said)
    }
    const isPlace = (other: Fact | undefined) =>
      other?.status === 'needs_review' && !isTime(other) && jobsIn(textIn(other, 'name'))?.length === 1
    if (isPlace(fact) && isTime(about[at + 1]))
      return { ...fact, name: `${textIn(about[at + 1]!, 'name').replace(/ساله$/, 'سال')} ${textIn(fact, 'name')}` }
    return isTime(fact) && isPlace(about[at - 1]) ? [] : fact
  })

/** «لیسانس مکانیک، ۵ سال سابقه در …، آشنا به …»: a whole resume in one sentence. */
function inPieces(fact: Fact): Fact | Fact[] {
  const pieces = textIn(fact, 'name').split('، ')
  const isKnown = (piece: string) => readStudies(piece) ?? readSkills(piece) ?? /سابقه|تجربه/.test(piece)
  const isEntry = (piece: string) => studiesIn(piece) ?? jobsIn(piece)
  const areEntries = pieces.some(isEntry) && pieces.every((piece) => isEntry(piece) ?? isThing(piece))
  const areKnown = pieces.length > 2 && pieces.filter(isKnown).length > 1
  if (fact.status === 'confirmed' || pieces.length < 2 || !(areEntries || areKnown)) return fact
  return pieces.map((name) => waiting(readFact({ name })))
}

/** «کباب کوبیده و جوجه», «بازی درمانی»: among one's skills it stands well in any words. */
const isThing = (said: string): boolean => {
  const items = said.split(/، | و /)
  return (
    items.length < 7 &&
    items.every((item) => isWhole(item) && item.split(' ').length < 6 && nameIn(item) === undefined) &&
    !/[\d۰-۹:()]|^(?:از|به|با|در|برای\S*|بدون|تا|عضو|گرایش|طرح|اینستا|پیج|آیدی|کانال|کار تمیز|آماده|جویای|اسمش?|اول|آخر|تازه|همیشه|فعلاً)(?: |$)|(?:^| )(?:سال|ساله|ماه|روز|شیفت|معرف\S*|نیستم)(?: |$)/.test(
      said,
    ) &&
    !namesRole(said) &&
    !isWorkplace(said)
  )
}
