import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { publishing, toldOf } from '../brief.ts'
import { hookTypes } from '../options.ts'
import { type PostContent, partsOf } from './post-content.ts'

export const hooksCount = 5

/** A first line to choose from. */
export type Hook = z.output<typeof hook>
export const hook = z.object({
  text: z.string(),
  type: keysOf(hookTypes).describe('news, a question, an invitation, or plain'),
})

export const aboutHooks = (place: string) =>
  `- The hook (${place}) is short, names what the text is about and makes one read on, without figures, codes and links. It may be exchanged for another one, so the lines below it tell everything themselves.`

/** For changes: what stands there now counts more than what was said at first. */
export const shown = (content: PostContent) => ({
  'text as it stands now': partsOf(content),
  'was written for': toldOf(content.brief),
})

export async function otherHooks(
  model: LanguageModel,
  content: PostContent,
  { known, place, most }: { known: readonly Hook[]; place: string; most?: number },
): Promise<Hook[]> {
  const { hooks } = await model.write({
    instructions: `Write other hooks for the text, unlike its own and the known ones.${most ? ` None is longer than ${most} characters.` : ''}
${publishing(content.brief)}
${aboutHooks(place)}`,
    given: { ...shown(content), 'known hooks': known.map(({ text }) => text) },
    answer: z.object({ hooks: z.array(hook).min(1).describe(`${hooksCount} of them`) }),
    sample: () => ({ hooks: sampleHooks(content.title, known) }),
  })
  return hooks
}

/** Numbered on, so that new ones differ from those before. */
export function sampleHooks(subject: string, known: readonly Hook[] = []): Hook[] {
  const last = Number(/\d+$/.exec(known.at(-1)?.text ?? '')?.[0] ?? 0)
  return [1, 2, 3, 4, 5].map((number) => ({ text: `${subject}، شروع نمونهٔ ${last + number}`, type: 'plain' }))
}
