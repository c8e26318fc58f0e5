import { noFacts, type ReadCareer } from '../career-facts.ts'
import { namesRole } from '../text/position-names.ts'
import { readContact, readFact, readRange, tidy, without } from '../text/read-parts.ts'
import { findLanguages, findSkills } from '../text/vocabulary.ts'

const named = /^(?:(?:hi|hello)[,.!]? )?(?:my name is|I am|I['’]m) ([A-Z][a-z]+(?: [A-Z][a-z]+)?)(?=[,.]| and |$)/i
const worked =
  /^(?:(?:[Nn]ow|[Tt]hen|[Bb]efore that|[Aa]fter that|[Cc]urrently),? )?I(?: (?:worked|work|was|am|have worked|have been|joined)|['’]m|['’]ve been)(?: working)? (?:(?:as |in )?(?:an?|the|its?) (?<role>[^,.]+?) (?:at|for|with) (?<place>[A-Z].+)|(?:at |for |with )?(?<company>[A-Z][^,.]*?) as (?:an?|the|its?) (?<post>[^,.]+)|(?:at|for) (?<only>[A-Z].+))$/
const long =
  /(?:,| for) (?<years>\d+|one|two|three|four|five|six|seven|eight|nine|ten) (?<unit>years?|months?)(?: now)?/i

/** An English story is written in sentences: one that plainly tells of a job becomes it, all others stay as they are. */
export function readEnglishStory(story: string): ReadCareer {
  const { contact, rest } = readContact(story)
  const career: ReadCareer = { ...noFacts(), contact, about: [] }
  const { experiences, skills, languages } = career.sections
  const sentences = rest
    .split(/(?<=[.!?])(?<!\b(?:Dr|Mr|Mrs|Ms|St)\.)\s+|\n+|,? and (?=I |since )/)
    .map((text) => tidy(text.replace(/[.!?]+$/, '')))
  for (const sentence of sentences.filter(Boolean)) {
    const name = career.display_name ? undefined : named.exec(sentence)
    const said = name ? sentence.slice(name[0].length).replace(/^(?:,| and)? */, '') : sentence
    if (name && !namesRole(name[1]!)) career.display_name = name[1]!
    const trade = /^(?:I am |I['’]m )?an? ([a-z][a-z -]*?)(?: (?:from|with) .*)?$/.exec(said)?.[1]
    const isTrade = trade !== undefined && namesRole(trade)
    if (isTrade && !career.professional_title)
      career.professional_title = trade.replace(/\b[a-z]/g, (letter) => letter.toUpperCase())
    const period = readRange(said)
    const undated = period ? tidy(without(said, period)) : said
    const { years, unit } = long.exec(undated)?.groups ?? {}
    const { role, place, company, post, only } = worked.exec(tidy(undated.replace(long, '')))?.groups ?? {}
    const isJob = [role, post].some((title) => title && namesRole(title)) || (only && (period || years))
    const known = /^I (?:also )?(?:know|speak|can use|use) /.test(said) ? [findSkills(said), findLanguages(said)] : []
    if (isJob) {
      const isNow = period?.is_current === true || (!period && /\b(?:now|currently|am|work|['’]m|been)\b/i.test(said))
      experiences.push(
        readFact(
          {
            role: (role ?? post)?.replace(/\b[a-z]/g, (letter) => letter.toUpperCase()),
            company: (place ?? company ?? only)?.replace(/ now$/, ''),
            start: period?.start,
            end: period?.end,
            is_current: isNow,
            description_source: years && `${years} ${unit} of experience`,
          },
          period ? [] : ['start'],
        ),
      )
    } else if (known.some((found) => found.length > 0)) {
      skills.push(...known[0]!.map(({ text }) => readFact({ name: text })))
      languages.push(...known[1]!.map(({ text }) => readFact({ language: text })))
    } else if (said && !(isTrade && !/ (?:from|with) /.test(said)))
      career.about.push({ ...readFact({ name: said }), status: /^I /.test(said) ? 'confirmed' : 'needs_review' })
  }
  career.professional_title ||= String(experiences.find(({ is_current }) => is_current)?.role ?? '')
  return career
}
