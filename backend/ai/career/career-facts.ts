export const sectionKeys = [
  'experiences',
  'education',
  'skills',
  'projects',
  'languages',
  'certifications',
  'awards',
  'links',
  'custom_sections',
] as const

export type SectionKey = (typeof sectionKeys)[number]

/** One entry of a career: its fields are those that the forms of its section ask for. */
export interface Fact {
  id: string
  /** What was guessed shows in no resume before its user has confirmed it. */
  status: 'confirmed' | 'needs_review'
  /** The fields that were guessed. */
  uncertain?: string[]
  [field: string]: FactValue | undefined
}

export type FactValue = string | boolean | string[] | null

/** What somebody has told about their working life. */
export interface CareerFacts {
  display_name: string
  professional_title: string
  /** In their own words. */
  summary_source: string
  contact: Record<string, string>
  personal: Record<string, string>
  sections: Record<SectionKey, Fact[]>
}

/** What was read from a text or a file. */
export interface ReadCareer extends CareerFacts {
  /** Sentences that they say of themselves, each under "name"; the ticked ones join the profile's own. */
  about: Fact[]
}

export const noFacts = (): CareerFacts => ({
  display_name: '',
  professional_title: '',
  summary_source: '',
  contact: {},
  personal: {},
  sections: {
    experiences: [],
    education: [],
    skills: [],
    projects: [],
    languages: [],
    certifications: [],
    awards: [],
    links: [],
    custom_sections: [],
  },
})

export const textIn = (fact: Fact, field: string): string => {
  const value = fact[field]
  return typeof value === 'string' ? value : ''
}

export const listIn = (fact: Fact, field: string): string[] => {
  const value = fact[field]
  return Array.isArray(value) ? value : []
}

/** Without them nobody knows what an entry is. */
const titles = ['role', 'degree', 'name']

/** Its title is still to be written; a job can go by its company. */
export const isUntitled = ({ uncertain = [], ...fact }: Fact): boolean =>
  !fact.company && uncertain.some((field) => titles.includes(field) && !fact[field])

/** Its user has said that it is right. */
export function confirm(fact: Fact): void {
  fact.status = 'confirmed'
  delete fact.uncertain
}

export const confirmed = ({ sections }: CareerFacts, section: SectionKey): Fact[] =>
  sections[section].filter(({ status }) => status === 'confirmed')

const titleFields: Record<SectionKey, readonly string[]> = {
  experiences: ['role', 'company', 'start'],
  education: ['degree', 'field', 'institution'],
  skills: ['name'],
  projects: ['name'],
  languages: ['language'],
  certifications: ['name', 'issuer'],
  awards: ['title'],
  links: ['url'],
  custom_sections: ['title'],
}

const identityOf = (section: SectionKey, fact: Fact) =>
  titleFields[section].map((field) => textIn(fact, field).toLowerCase().replace(/[\s‌]/g, '')).join('|')

/** Adds what isn't there yet: blank texts are filled, entries that say the same stay single. */
export function addFacts(facts: CareerFacts, added: CareerFacts): void {
  for (const field of ['display_name', 'professional_title', 'summary_source'] as const) {
    facts[field] = facts[field].trim() || added[field]
  }
  for (const group of ['contact', 'personal'] as const) {
    for (const [field, text] of Object.entries(added[group])) facts[group][field] = facts[group][field] || text
  }
  for (const section of sectionKeys) {
    const known = new Set(facts.sections[section].map((fact) => identityOf(section, fact)))
    for (const fact of added.sections[section]) {
      const identity = identityOf(section, fact)
      if (!known.has(identity)) facts.sections[section].push(fact)
      known.add(identity)
    }
  }
}

/** Adds what somebody says of themselves, each sentence once. */
export function addSentences(facts: CareerFacts, sentences: readonly string[]): void {
  const fresh = sentences.filter((sentence) => !facts.summary_source.includes(sentence))
  facts.summary_source = [facts.summary_source.trim(), ...fresh.map((text) => text.replace(/(?<![.؟!])$/, '.'))]
    .filter(Boolean)
    .join(' ')
}
