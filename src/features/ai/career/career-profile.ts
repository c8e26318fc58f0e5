import {
  isJsonMap,
  type JsonMap,
  readIntField,
  readMapField,
  readStringField,
  readStringOrNull,
  toIntOrZero,
} from '#core/api/json.ts'
import { readFlags } from '#features/ai/hub/tools/tool-config.ts'

/** What a user has told about their working life: all resumes are made of it. */
export type CareerProfile = ReturnType<typeof CareerProfile.fromJson>

export const CareerProfile = {
  fromJson(json: JsonMap) {
    const facts = readMapField(json, 'facts')
    return {
      id: readStringField(json, 'id'),
      version: readIntField(json, 'version'),
      displayName: readStringOrNull(json, 'display_name'),
      professionalTitle: readStringOrNull(json, 'professional_title'),
      /** In the user's own words. */
      summarySource: readStringOrNull(json, 'summary_source'),
      contact: readFilled(facts, 'contact'),
      personal: readFilled(facts, 'personal'),
      sections: readSections(facts),
      /** How many entries a section has. */
      counts: new Map(Object.entries(readMapField(json, 'counts')).map(([key, count]) => [key, toIntOrZero(count)])),
      /** How many entries nobody has confirmed: no resume shows them. */
      needsReview: readIntField(json, 'needs_review'),
      /** The wizard's steps that are done. */
      doneSteps: readFlags(readMapField(json, 'steps')),
    }
  },
}

/** One entry of a profile's section. Its fields are those that the section's form asks for. */
export type CareerFact = ReturnType<typeof CareerFact.fromJson>

export const CareerFact = {
  fromJson: (json: JsonMap) => ({
    id: readStringOrNull(json, 'id'),
    /** It was guessed from a text or a file. */
    needsReview: json.status === 'needs_review',
    fields: json,
  }),
}

/** What was read from a text or a file, until its user says what of it is right. */
export type CareerImport = ReturnType<typeof CareerImport.fromJson>

export const CareerImport = {
  fromJson(json: JsonMap) {
    const candidate = readMapField(json, 'candidate')
    return {
      id: readStringField(json, 'id'),
      isReview: readStringField(json, 'status', 'review') === 'review',
      /** Name, title, contact and the like; goes back as it came. */
      basics: readMapField(candidate, 'basics'),
      sections: readSections(readMapField(candidate, 'sections')),
    }
  },
}

function readSections(json: JsonMap): ReadonlyMap<string, readonly CareerFact[]> {
  const lists = Object.entries(json).filter(([key]) => key !== 'contact' && key !== 'personal')
  return new Map(
    lists.flatMap(([key, list]) =>
      Array.isArray(list) ? [[key, list.filter(isJsonMap).map(CareerFact.fromJson)]] : [],
    ),
  )
}

function readFilled(json: JsonMap, key: string): ReadonlyMap<string, string> {
  const texts = readMapField(json, key)
  return new Map(
    Object.keys(texts).flatMap((field) =>
      readStringField(texts, field) ? [[field, readStringField(texts, field)]] : [],
    ),
  )
}

export const factsOf = ({ sections }: Pick<CareerProfile, 'sections'>, section: string): readonly CareerFact[] =>
  sections.get(section) ?? []

/** The language of a resume that says what its owner has written, as far as the server offers it. */
export function ownLanguage(
  { languages }: { readonly languages: readonly { readonly key: string }[] },
  { professionalTitle, summarySource, sections }: CareerProfile,
): string | undefined {
  const roles = [...(sections.get('experiences') ?? [])].map(({ fields }) => readStringField(fields, 'role'))
  const language = languageOfText([professionalTitle, summarySource, ...roles].join(' '))
  return languages.find(({ key }) => key === language)?.key ?? languages[0]?.key
}

/** Nothing where there are no letters. */
export function languageOfText(text: string): 'fa' | 'en' | undefined {
  if (/\p{Script=Arabic}/u.test(text)) return 'fa'
  return /\p{L}/u.test(text) ? 'en' : undefined
}
