import { latinDigits } from '#backend/core/digits.ts'
import { type CareerFacts, type Fact, type Language, languageOf, listIn } from '../career-facts.ts'
import { contentFrom, type ResumeContent, skillsHeading } from '../resume-content.ts'
import { toEnglish } from './english-lines.ts'
import { personInEnglish } from './latin-names.ts'
import { employerInEnglish, kindOfPlace } from './places-in-english.ts'
import { roleInEnglish, tradeInEnglish } from './roles-in-english.ts'
import { selfInEnglish } from './self-in-english.ts'
import { skillInEnglish, studyInEnglish } from './skills-in-english.ts'
import { hasOwnSummary, writeSummary } from './summary.ts'
import { cities, degrees, roles, spokenLanguages, studyFields } from './vocabulary.ts'
import { resumeLine } from './wording.ts'
import { abilityInEnglish, workInEnglish } from './work-in-english.ts'

/** In the other language, or nothing where that isn't known. */
function translated(text: string, to: Language): string | undefined {
  if (languageOf(text) === to || text.trim() === '') return text
  if (to === 'en') return toEnglish(text)
  const word = text.trim().toLowerCase()
  return [...roles, ...degrees, ...studyFields, ...spokenLanguages, ...cities].find(([, ...english]) =>
    english.some((spelling) => spelling.toLowerCase() === word),
  )?.[0]
}

const skillIn = (text: string): string | undefined => {
  if (languageOf(text) === 'en') return text
  const bare = text.replace(/^زبان (?=\S+$)|^(?:کار با|نرم[ ‌]افزار|دستگاه|آشنایی با) /, '')
  return skillInEnglish(text) ?? toEnglish(bare) ?? skillInEnglish(bare) ?? abilityInEnglish(text)
}

/** Who says «۱۲ سال سابقه» has worked longer than the dates of two jobs tell. */
function withToldYears(summary: string, own: string): string {
  const told = /((?:(?:بیست|سی|چهل) و )?[\p{L}\p{N}]+) سال(?:ه| است)? (?=سابقه|تجربه|که |در |تو |توی |به عنوان )/u.exec(
    own,
  )?.[1]
  const years = told && toEnglish(`${told} سال سابقه`)
  const ours = /\d+ years? of experience/
  const oursAndWhere = new RegExp(`${ours.source}(?:,? (?:including )?at (?:Dr\\.|[^.])+)?`)
  // Nobody says that all of them were there.
  if (years && !summary.includes(years)) return summary.replace(oursAndWhere, years)
  if (years) return summary
  // «شش سال نسخه‌پیچی کردم» beside 8 years by the dates: one of them would be wrong.
  const others = [...own.matchAll(/((?:(?:بیست|سی|چهل) و )?[\p{L}\p{N}]+) سال/gu)].map(([, count = '']) =>
    toEnglish(`${count} سال سابقه`),
  )
  const isSame = !others.some(Boolean) || others.includes(ours.exec(summary)?.[0])
  return isSame ? summary : summary.replace(new RegExp(` with ${oursAndWhere.source}`), '')
}

/** «قصاب حلال با ۱۴ سال سابقه»: the title above says who, also where nobody here knows its name. */
const ofOneself = ({ summary, basics }: ResumeContent): string =>
  summary.startsWith(`${basics.professional_title} با `) ? summary.slice(basics.professional_title.length + 1) : summary

/** What a resume in this language says of a profile, and what nobody here can say in it. */
export function draftIn(language: Language, facts: CareerFacts, thisMonth: number): Translated {
  const content = contentFrom(facts, language)
  return language === 'en' ? translateContent(content, language, thisMonth) : { content, left: [] }
}

export const contentIn = (language: Language, facts: CareerFacts, thisMonth: number): ResumeContent =>
  draftIn(language, facts, thisMonth).content

interface Translated {
  content: ResumeContent
  left: string[]
}

/** Of somebody's jobs, the present one or all their work, nothing is left: such a page would say something else. */
export function hasLostWork(content: ResumeContent, { experience, summary }: ResumeContent): boolean {
  const isNow = ({ is_current }: { is_current?: unknown }) => is_current === true
  if (experience.some(isNow) && !content.experience.some(isNow)) return true
  if (content.experience.length > 0 || content.summary || content.projects.length > 0) return false
  const skills = content.skills.groups.flatMap(({ items }) => items)
  return experience.length > 0 || (summary !== '' && skills.length < 3)
}

/** Nobody pays for a page that leaves anything out, that doesn't say as what they work, or tells hardly any of it. */
export function isHalfSaid({ content, left }: Translated): boolean {
  const { basics, experience, summary } = content
  const isNamed = basics.professional_title !== '' || experience.some(({ role }) => role)
  const tellsWork =
    experience.some(({ company, bullets = [] }) => company || bullets.length > 0) ||
    /^[^.]+ with \d|^(?!Experienced).+Experienced in .+Experienced in /.test(summary)
  return left.length > 0 || !isNamed || !tellsWork
}

/** «عصب‌کشی، پر کردن، …»: of a list each item is said that can be. */
const partedIn = (to: Language, lines: readonly string[] = []): string[] =>
  lines.flatMap((line) => (to === 'en' && !/م$/.test(line) ? line.split('، ') : line))

/** A resume in the other language. What can't be said in English is left out: nobody there reads Persian letters. */
export function translateContent(content: ResumeContent, to: Language, thisMonth: number): Translated {
  const from = to === 'en' ? 'fa' : 'en'
  const left = new Set<string>()
  const sayWith =
    (inEnglish: (text: string) => string | undefined) =>
    (text: string): string => {
      const other = translated(text, to) ?? (to === 'en' ? inEnglish(text) : undefined)
      if (other === undefined) left.add(text)
      return other ?? (to === 'en' ? '' : text)
    }
  const say = sayWith(() => undefined)
  const sayDeed = sayWith((text) => workInEnglish(text, false))
  // Not by lists of other things: "Accounting with 5 years of experience".
  const sayRole = (text: string) => {
    if (to === 'fa' || text.trim() === '' || languageOf(text) === 'en') return say(text)
    const english = roleInEnglish(text)
    if (!english) left.add(text)
    return english ?? tradeInEnglish(text) ?? ''
  }
  const sayPlace = sayWith(employerInEnglish)
  // Whoever works for themselves: «آزاد» is also how a university is called.
  const sayCompany = (text: string) =>
    to === 'en' &&
    /^(?:(?:کار )?آزاد|خودم \(.+\)|(?:.+ )?(?:خودم|خانگی)|منزل|(?:.+ )?در (?:منزل|خانه)|فریلنسر?ی?)$/.test(text)
      ? 'Self-employed'
      : sayPlace(text) || (to === 'en' && kindOfPlace(text)) || ''
  // «زبان انگلیسی» is a study elsewhere.
  const saySkill = (text: string) => {
    if (to === 'fa' || languageOf(text) === 'en') return say(text)
    const english = skillIn(text)
    if (!english) left.add(text)
    return english ?? ''
  }
  // A vet is a doctor without a PhD.
  const sayDegree = (text: string) => (to === 'en' && /^دکتر.* حرفه/.test(text) ? 'Professional doctorate' : say(text))
  // Nobody has a degree in Pharmacy Technician.
  const sayField = (text: string) => {
    // "Master’s degree in MBA"
    if (to === 'en' && text === 'MBA') return 'Business Administration'
    const study = to === 'en' ? studyInEnglish(text) : undefined
    if (study || to === 'fa' || languageOf(text) === 'en' || !roleInEnglish(text)) return study ?? say(text)
    left.add(text)
    return ''
  }
  const sayAll = (texts: readonly string[] = [], known = (_: string): string | undefined => undefined) =>
    texts
      .map((text) => {
        const other = known(text) ?? translated(resumeLine(text), to)
        if (other === undefined) left.add(text)
        return other ?? (to === 'en' ? '' : text)
      })
      .filter(Boolean)
  const sayFacts = (facts: readonly Fact[], fields: Record<string, (text: string) => string>): Fact[] => {
    const [title = ''] = Object.keys(fields)
    return facts
      .map((fact) => ({
        ...fact,
        ...Object.fromEntries(
          Object.entries(fields).flatMap(([field, sayIt]) =>
            typeof fact[field] === 'string' ? [[field, sayIt(fact[field])]] : [],
          ),
        ),
      }))
      .filter((fact) => fact[title])
  }

  const { basics } = content
  const roles = new Set(content.experience.flatMap(({ ref, role }) => (role ? [ref] : [])))
  const other: ResumeContent = {
    basics: {
      ...basics,
      display_name:
        to === 'en' ? basics.personal.name_en || sayWith(personInEnglish)(basics.display_name) : basics.display_name,
      professional_title: sayRole(basics.professional_title),
      personal: Object.fromEntries(Object.entries(basics.personal).map(([field, text]) => [field, say(text)])),
      contact: Object.fromEntries(
        Object.entries(basics.contact).map(([field, text]) => [
          field,
          ['city', 'country'].includes(field) ? sayPlace(text) : latinDigits(text),
        ]),
      ),
    },
    summary: '',
    experience: content.experience
      .map((item) => ({
        ...item,
        role: sayRole(item.role ?? ''),
        company: sayCompany(item.company ?? ''),
        location: sayPlace(item.location ?? ''),
        bullets: sayAll(partedIn(to, item.bullets), (line) =>
          to === 'en' && languageOf(line) === 'fa' ? workInEnglish(line, item.is_current === true) : undefined,
        ),
      }))
      .filter(({ role, company }) => role || company),
    projects: content.projects
      .map((item) => ({
        ...item,
        name: say(item.name ?? ''),
        role: sayRole(item.role ?? ''),
        description: sayDeed(item.description ?? ''),
        technologies: to === 'fa' ? item.technologies : item.technologies?.map(saySkill).filter(Boolean),
      }))
      .filter(({ name }) => name),
    skills: {
      groups: content.skills.groups
        .map(({ name, items }) => ({
          name: name === skillsHeading(from) ? skillsHeading(to) : say(name) || skillsHeading(to),
          // Persian resumes name tools as their makers do.
          items:
            to === 'fa'
              ? items.map((item) => translated(item, to) ?? item)
              : [...new Set(items.map(saySkill).filter(Boolean))],
        }))
        .filter(({ items }) => items.length > 0),
    },
    education: sayFacts(content.education, {
      degree: sayDegree,
      field: sayField,
      institution: sayPlace,
      description: say,
    }).map((fact) =>
      // At school nobody becomes an engineer: «دیپلم کامپیوتر».
      /^High School/.test(String(fact.degree))
        ? { ...fact, field: String(fact.field ?? '').replace(/ Engineering$/, ' Studies') }
        : fact,
    ),
    languages: sayFacts(content.languages, { language: say, certificate: say }),
    certifications: sayFacts(content.certifications, { name: say, issuer: sayPlace }),
    awards: sayFacts(content.awards, { title: say, issuer: sayPlace, description: say }),
    links: to === 'en' ? sayFacts(content.links, { url: (url) => url, label: say }) : content.links,
    custom_sections: sayFacts(content.custom_sections, { title: say })
      .map((fact) => ({ ...fact, items: sayAll(listIn(fact, 'items')) }))
      .filter(({ items }) => items.length > 0),
  }
  if (languageOf(content.summary) === to) other.summary = content.summary
  else {
    const own =
      to === 'en' && hasOwnSummary(content, from, thisMonth) ? selfInEnglish(ofOneself(content), skillIn) : undefined
    for (const clause of own?.left ?? []) left.add(clause)
    const skillsOf = ({ skills }: ResumeContent) => skills.groups.flatMap(({ items }) => items)
    // Two small skills of somebody who has six would say that there are no others.
    const isMost = skillsOf(other).length * 3 >= skillsOf(content).length * 2
    const written = withToldYears(
      writeSummary(
        {
          ...other,
          // Whoever served in the army has not guarded malls for as long.
          experience: other.experience.filter(({ ref, role }) => role || !roles.has(ref)),
          skills: isMost && !own?.others ? other.skills : { groups: [] },
        },
        to,
        thisMonth,
      ),
      content.summary,
    )
    const title = other.basics.professional_title || other.experience[0]?.role
    // "Baker with 30 years of experience in baking"
    const isInTitle = (words: string) =>
      words.split(' ').every((word) => title?.toLowerCase().includes(word.slice(0, Math.max(3, word.length - 3))))
    const first =
      own?.years && title && (/ experience ./.test(own.years) || !/ with \d/.test(written))
        ? `${title} with ${own.years.replace(new RegExp(` as an? (?:.* )?${title}$|(?<=experience) \\w+ing$`, 'i'), '').replace(/ in ([a-z ]+)$/, (all, field) => (isInTitle(field) ? '' : all))}.`
        : // A title alone stands above it already.
          to === 'en' && !/ with | working /.test(written)
          ? // Beside "Trustworthy" it says who is.
            own?.others && title && `${title}.`
          : written
    other.summary = [first, own?.others].filter(Boolean).join(' ')
  }
  return { content: other, left: [...left] }
}
