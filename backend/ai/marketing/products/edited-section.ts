import { isDeepStrictEqual } from 'node:util'
import { correctedText, correctionIn } from '../text/corrections.ts'
import type { ProductFacts, SectionValue } from '../text/description.ts'
import { type WrittenDescription, withSection } from './product-contents.ts'
import { textOf } from './product-json.ts'
import { writeDescription } from './product-tool.ts'

/** The lines of these are what the description is made from. */
const factsIn: Record<string, 'specs' | 'notes'> = { key_features: 'specs', key_benefits: 'notes' }

/** A section as its user has edited it. What they correct there holds for the others, and for all that is made from them. */
export function editedSection(text: WrittenDescription, section: string, value: SectionValue): WrittenDescription {
  const edited = withSection(text, section, value)
  const correction = correctionIn(textOf(text.sections[section] ?? ''), textOf(value))
  const { brief, sections } = text
  const { facts } = brief
  const mend = correction.apply
  const own = factsIn[section]
  const next: ProductFacts = {
    ...facts,
    name: mend(facts.name),
    specs: facts.specs.map(mend),
    notes: facts.notes.map(mend),
    ...(own && { [own]: correctedText(facts[own].join('\n'), correction).split('\n').filter(Boolean) }),
  }
  if (isDeepStrictEqual(next, facts)) return edited
  const before = writeDescription(brief).sections
  const after = writeDescription({ ...brief, facts: next })
  const others = Object.entries(sections).flatMap(([key, old]) => {
    // What was written by hand stays, but for the same mistake.
    const anew = isDeepStrictEqual(old, before[key]) ? after.sections[key] : mendedIn(old, mend)
    return anew === undefined ? [] : [[key, anew]]
  })
  return { ...after, sections: { ...Object.fromEntries(others), [section]: value } }
}

function mendedIn(value: SectionValue, mend: (text: string) => string): SectionValue {
  if (typeof value === 'string') return mend(value)
  return value.map((item) =>
    typeof item === 'string' ? mend(item) : { q: mend(item.q), a: mend(item.a) },
  ) as SectionValue
}
