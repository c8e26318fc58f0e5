/*
 * Describes first lines to the model, decides which of them can be offered, and fetches more for a
 * text that exists already. In otherHooks the same test of faults serves twice: in the check given
 * to writeFitting, and again in offered, which drops whatever still fails. A new post takes the
 * shorter way, where its hooks come with the text and pass through offered alone.
 */
import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { type Brief, publishing, toldOf } from '../brief.ts'
import { hookTypes } from '../options.ts'
import { faultsOfWording } from '../ruled-out.ts'
import { type PostContent, partsOf } from './post-content.ts'

/**
 * This number goes into the prompts and is not enforced by a schema. sampleHooks lists its five
 * numbers by itself, so a change here has to be made there too.
 */
export const hooksCount = 5

/** A first line to choose from. */
export type Hook = z.output<typeof hook>
export const hook = z.object({
  text: z.string(),
  type: keysOf(hookTypes),
})

/**
 * The place is put into the sentence as it stands, so it must read well in brackets, as "the first
 * sentence that is said, in a scene of its own" does. The leading dash makes it one point of a
 * list.
 */
export const aboutHooks = (place: string) =>
  `- The hook (${place}) is short, names what the text is about and makes one read on. It has no figures, codes and links: the lines below tell everything themselves.`

/** For changes: what stands there now counts more than what was said at first. */
export const shown = (content: PostContent) => ({
  'text as it stands now': partsOf(content),
  'was written for': toldOf(content.brief),
})

/** Why one can't be offered. */
const faultOf = ({ text }: Hook, brief: Brief, known: readonly string[]): string | undefined =>
  known.includes(text) ? 'is known' : faultsOfWording(brief, text)[0]

/** Those that can be offered, each once. */
export const offered = (hooks: readonly Hook[], brief: Brief, known: readonly string[] = []): Hook[] =>
  hooks.filter((hook, index) => !faultOf(hook, brief, [...known, ...hooks.slice(0, index).map(({ text }) => text)]))

/** None where the model finds nothing but what is known. */
export async function otherHooks(
  model: LanguageModel,
  content: PostContent,
  { hooks: before, place, most = 125 }: { hooks: readonly Hook[]; place: string; most?: number },
): Promise<Hook[]> {
  const { brief } = content
  // A text with a headline is compared by that, any other by its own hook. If neither is there, or
  // it is empty, just the hooks offered before count as known.
  const { hook: own, headline = own } = partsOf(content)
  const known = [...(headline ? [headline] : []), ...before.map(({ text }) => text)]
  const { hooks } = await writeFitting(
    model,
    {
      instructions: `Write other hooks for the text, unlike its own and the known ones. None is longer than ${most} characters.
${publishing(brief)}
${aboutHooks(place)}`,
      given: { ...shown(content), 'known hooks': known },
      answer: z.object({ hooks: z.array(hook).min(1).describe(`${hooksCount} of them`) }),
      sample: () => ({ hooks: sampleHooks(content.title, before) }),
    },
    ({ hooks }) =>
      hooks.flatMap((hook) => {
        // Repeats within one answer are no fault here, as known holds just the older ones. They go
        // in offered, where each hook is also compared with those before it: A, A, B leaves A, B.
        const fault = faultOf(hook, brief, known)
        // The text is its own key in both records, which ties it to its limit. A hook that has a
        // fault already is not measured as well.
        return fault ? [`«${hook.text}» ${fault}`] : tooLongIn({ [hook.text]: hook.text }, { [hook.text]: most })
      }),
  )
  return offered(hooks, brief, known)
}

/** Numbered on, so that new ones differ from those before. */
export function sampleHooks(subject: string, known: readonly Hook[] = []): Hook[] {
  // Takes the number at the end of the last known hook. After one ending in 5 the new ones run
  // from 6 to 10; with no hook, or none ending in digits, they start at 1.
  const last = Number(/\d+$/.exec(known.at(-1)?.text ?? '')?.[0] ?? 0)
  return [1, 2, 3, 4, 5].map((number) => ({ text: `${subject}، شروع نمونهٔ ${last + number}`, type: 'plain' }))
}
