import { type Language, languageOfLine } from '#backend/ai/hub/languages.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { contentFrom, plainText, type ResumeContent, skillsHeading } from './resume-content.ts'
import type { Resume, Said } from './resumes.ts'
import { translated } from './written-resume.ts'

/** The same content in that language. Only what hasn't been said in it yet is asked for. */
export async function inLanguage(
  model: LanguageModel,
  content: ResumeContent,
  language: Language,
  known: Said = new Map(),
): Promise<{ content: ResumeContent; said: Said }> {
  // Persian resumes name tools in Latin letters, too.
  if (language === 'fa' && known.size === 0 && isPersian(plainText(content))) return { content, said: known }
  const ours = new Set(known.values())
  const unsaid = new Map<string, { name: string; text: string }>()
  for (const [name, text] of textsIn(content)) {
    const key = keyOf(name, text)
    const isSaid = languageOfLine(text) === language || known.has(key) || ours.has(key) || unsaid.has(key)
    if (!isSaid) unsaid.set(key, { name, text })
  }
  const asked = Object.fromEntries([...unsaid.values()].map(({ name, text }) => [name, text]))
  const answer = unsaid.size > 0 ? await translated(model, asked, language) : {}
  const fresh = [...unsaid].map(([key, { name, text }]) => [key, keyOf(name, answer[name] || text)] as const)
  const said = new Map([...known, ...fresh])
  return { content: withSaid(content, said), said }
}

/** «مکانیک» is "Mechanic" as a trade and "Mechanics" as what somebody has learnt. */
const keyOf = (name: string, text: string) => `${/(?:professional_title|role)$/.test(name) ? 'trade' : 'text'}:${text}`
const textOf = (key: string) => key.slice(key.indexOf(':') + 1)

/** The same words for trades and for all else. */
export const saidAs = (words: Iterable<readonly [text: string, other: string]>): Said =>
  new Map(
    [...words].flatMap((pair) => ['role', ''].map((name) => pair.map((text) => keyOf(name, text)) as [string, string])),
  )

/**
 * What needs no translation when a resume is said in another language: names and words that the profile has in it, and
 * what was translated from it.
 */
export function saidBefore({ said, madeFrom, versions, language: before }: Resume, language: Language): Said {
  const own = contentFrom(madeFrom, language)
  const { display_name: name } = own.basics
  return new Map([
    ...(languageOfLine(plainText(own)) === language ? saidAs(textsIn(own).map(([, text]) => [text, text])) : []),
    ...[...said].map(([text, other]) => [other, text] as const),
    ...saidAs([
      [skillsHeading(before), skillsHeading(language)],
      ...(languageOfLine(name) === language ? [[versions.content.content.basics.display_name, name] as const] : []),
    ]),
  ])
}

export const withSaid = (content: ResumeContent, said: Said): ResumeContent =>
  mapTexts(content, (text, name) => textOf(said.get(keyOf(name, text)) ?? keyOf(name, text)))

/** What is the same in all languages, or written out when the resume is printed. */
const untold = new Set(
  'ref id status uncertain start end date issue_date expiry_date birth_date level employment_type years name_en email phone website linkedin github portfolio url credential_id credential_url'.split(
    ' ',
  ),
)

/** Each text goes through `say`, which also hears what it is: "experience_1_role". */
function mapTexts(content: ResumeContent, say: (text: string, name: string) => string): ResumeContent {
  const map = (value: unknown, path: readonly (string | number)[]): unknown => {
    if (typeof value === 'string') return say(value, path.join('_'))
    if (Array.isArray(value)) return value.map((item, index) => map(item, [...path, index + 1]))
    if (typeof value !== 'object' || value === null) return value
    return Object.fromEntries(
      Object.entries(value).map(([key, item]) => [key, untold.has(key) ? item : map(item, [...path, key])]),
    )
  }
  return map(content, []) as ResumeContent
}

/** With their names. */
function textsIn(content: ResumeContent): [name: string, text: string][] {
  const all: [string, string][] = []
  mapTexts(content, (text, name) => {
    if (text) all.push([name, text])
    return text
  })
  return all
}
