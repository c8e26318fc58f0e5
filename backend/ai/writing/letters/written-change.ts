import { z } from 'zod'
import { lostFrom } from '#backend/ai/hub/compared-figures.ts'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { textsLike } from '#backend/ai/model/shapes.ts'
import { faultsInEach, lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { unwritten, type WrittenText, without } from './letter-parts.ts'
import * as options from './options.ts'
import { faultsIn, otherSubjects, persianDates, untranslated } from './written-text.ts'

const styles: Record<string, string> = {
  shorter: 'Say the same in clearly fewer words: courtesies go, all facts stay.',
  formal: 'Say the same more formally.',
  friendly: 'Say the same more warmly, as to somebody whom one knows well.',
  polite: 'Say the same more politely.',
  assertive: 'Say the same more firmly, without being rude.',
  natural: 'Say the same more naturally, as a person would write it, without set phrases.',
}

/** What can be done to a text that is there. */
export type Change = { style: string } | { part: string } | { language: Language }

function orderOf(change: Change): string {
  if ('style' in change) return styles[change.style]!
  if ('part' in change) return `Write its "${change.part}" anew, in other words.`
  return `Translate it into ${languageName(change.language)}, as somebody would write it who thinks in that language. Names are spelled in its letters.${change.language === 'en' ? ` ${persianDates}` : ''}`
}

/** The text with the change in it. What nobody writes stays, such as the date. */
export async function changed(model: LanguageModel, text: WrittenText, change: Change): Promise<WrittenText> {
  const { brief, parts } = text
  const missing = ['sender_block', 'recipient_block'].filter((part) => !parts[part])
  const open = without([...('language' in change ? ['date_line'] : unwritten), ...missing], parts)
  if ('part' in change && open[change.part] === undefined) return text
  const wanted = 'part' in change ? { [change.part]: open[change.part]! } : open
  const hasSubject = 'subject' in wanted
  const answer = await writeFitting(
    model,
    {
      instructions: `Change a text that the user will send.\n${orderOf(change)}`,
      given: { text: open, 'must not say': brief.mustAvoid },
      answer: z.object({ text: textsLike(wanted), ...(hasSubject && otherSubjects) }) as unknown as z.ZodType<Changed>,
      sample: () => {
        const { short = '', clear = '' } = text.alternatives
        return { text: { ...wanted, ...sampleChange(parts, change) }, short_subject: short, clear_subject: clear }
      },
    },
    ({ text: said, ...subjects }) => [
      ...faultsIn({ ...said, ...subjects }, brief, Object.values(open).join()),
      ...(said.body ? changesOfBody(parts.body!, said.body, change) : []),
      ...('language' in change ? untranslated(said, change.language) : []),
    ],
  )
  const { text: said, short_subject: short = '', clear_subject: clear = '' } = answer
  return {
    ...text,
    language: 'language' in change ? change.language : text.language,
    parts: { ...parts, ...said },
    drafted: said.body ?? text.drafted,
    alternatives: hasSubject ? { short, clear } : text.alternatives,
  }
}

interface Changed {
  text: Record<string, string>
  short_subject?: string
  clear_subject?: string
}

const changesOfBody = (before: string, body: string, change: Change): string[] => [
  ...faultsInEach({ body }, (text) => lostFrom(before, text)),
  ...('style' in change && change.style === 'shorter' ? tooLongIn({ body }, { body: lessThan(before) }) : []),
]

function sampleChange(parts: WrittenText['parts'], change: Change): Record<string, string> {
  if ('part' in change) return { [change.part]: sampleOf(parts[change.part]!, 'متن دیگر') }
  const kind = 'style' in change ? labelOf(options.rewrites, change.style) : labelOf(options.languages, change.language)
  return { body: sampleOf(parts.body!, kind!) }
}
