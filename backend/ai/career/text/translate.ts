import { latinDigits } from '#backend/core/digits.ts'
import { type CareerFacts, type Fact, type Language, languageOf } from '../career-facts.ts'
import { contentFrom, type ResumeContent, skillsHeading } from '../resume-content.ts'
import { toEnglish } from './english-lines.ts'
import { hasOwnSummary, writeSummary } from './summary.ts'
import { cities, degrees, roles, spokenLanguages, studyFields } from './vocabulary.ts'
import { resumeLine } from './wording.ts'

/** In the other language, or nothing where that isn't known. */
function translated(text: string, to: Language): string | undefined {
  if (languageOf(text) === to || text.trim() === '') return text
  if (to === 'en') return toEnglish(text)
  const word = text.trim().toLowerCase()
  return [...roles, ...degrees, ...studyFields, ...spokenLanguages, ...cities].find(([, ...english]) =>
    english.some((spelling) => spelling.toLowerCase() === word),
  )?.[0]
}

/** Who says «۱۲ سال سابقه» has worked longer than the dates of two jobs tell. */
function withToldYears(summary: string, own: string): string {
  const [said] = /[\p{L}\p{N}]+ سال سابقه/u.exec(own) ?? []
  const years = said && toEnglish(said)
  return years ? summary.replace(/\d+ years? of experience/, years) : summary
}

/** What a resume in this language says of a profile, as far as that can be said in it. */
export function contentIn(language: Language, facts: CareerFacts, thisMonth: number): ResumeContent {
  const content = contentFrom(facts, language)
  return language === 'en' ? translateContent(content, language, thisMonth).content : content
}

/** A resume in the other language, and what nobody here can say in it. */
export function translateContent(
  content: ResumeContent,
  to: Language,
  thisMonth: number,
): { content: ResumeContent; left: string[] } {
  const from = to === 'en' ? 'fa' : 'en'
  const left = new Set<string>()
  const say = (text: string) => {
    const other = translated(text, to)
    if (other === undefined) left.add(text)
    return other ?? text
  }
  const sayAll = (texts: readonly string[] = []) => texts.map(say)
  const sayFacts = (facts: readonly Fact[], ...fields: string[]): Fact[] =>
    facts.map((fact) => ({
      ...fact,
      ...Object.fromEntries(
        fields.flatMap((field) => (typeof fact[field] === 'string' ? [[field, say(fact[field])]] : [])),
      ),
    }))

  const { basics } = content
  const other: ResumeContent = {
    basics: {
      ...basics,
      display_name: to === 'en' ? basics.personal.name_en || say(basics.display_name) : basics.display_name,
      professional_title: say(basics.professional_title),
      contact: Object.fromEntries(
        Object.entries(basics.contact).map(([field, text]) => [
          field,
          ['city', 'country'].includes(field) ? say(text) : latinDigits(text),
        ]),
      ),
    },
    summary: '',
    experience: content.experience.map((item) => ({
      ...item,
      role: say(item.role ?? ''),
      company: say(item.company ?? ''),
      location: say(item.location ?? ''),
      bullets: sayAll(item.bullets?.map(resumeLine)),
    })),
    projects: content.projects.map((item) => ({
      ...item,
      name: say(item.name ?? ''),
      role: say(item.role ?? ''),
      description: say(item.description ?? ''),
    })),
    skills: {
      groups: content.skills.groups.map(({ name, items }) => ({
        name: name === skillsHeading(from) ? skillsHeading(to) : say(name),
        // Persian resumes name tools as their makers do.
        items: to === 'fa' ? items.map((item) => translated(item, to) ?? item) : sayAll(items),
      })),
    },
    education: sayFacts(content.education, 'degree', 'field', 'institution', 'description'),
    languages: content.languages,
    certifications: sayFacts(content.certifications, 'name', 'issuer'),
    awards: sayFacts(content.awards, 'title', 'issuer', 'description'),
    links: sayFacts(content.links, 'label'),
    custom_sections: sayFacts(content.custom_sections, 'title'),
  }
  if (languageOf(content.summary) === to) other.summary = content.summary
  else {
    // Nobody here translates what somebody says of themselves.
    if (hasOwnSummary(content, from, thisMonth)) left.add(content.summary)
    other.summary = withToldYears(writeSummary(other, to, thisMonth), content.summary)
  }
  return { content: other, left: [...left] }
}
