/*
 * Describes what may be sent to have a text read, and decides which text is meant. The schema is a
 * bare map of fields, which the tool hands over as its input and which `SpeechInput` wraps to get
 * its type. `speechText` serves the runs as well as the routes for analysis and estimates, so they
 * agree on the text.
 */
import { z } from 'zod'
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { refuse } from '#backend/core/answers.ts'
import { pronunciationLimits } from './pronunciations.ts'
import { maxChars, speedRange } from './speech-definition.ts'

const fix = z.strictObject({
  term: z.string().min(1).max(pronunciationLimits.term_max_chars),
  say: z.string().min(1).max(pronunciationLimits.say_max_chars),
})

/**
 * Everything is optional because a refinement sends little more than `refine_of`; the defaults are
 * filled in when the request is built. A speed outside the range is refused here, not clamped.
 */
export const speechInput = {
  source_run: z.string().optional(),
  text: z.string().optional(),
  action: z.enum(['generate', 'preview']).optional(),
  voice_profile_id: z.string().optional(),
  style: z.string().optional(),
  speed: z.number().min(speedRange[0]).max(speedRange[1]).optional(),
  format: z.enum(['mp3', 'wav']).optional(),
  quality: z.enum(['standard', 'high']).optional(),
  language: z.enum(['fa', 'en']).optional(),
  pronunciations: z.array(fix).max(pronunciationLimits.max_overrides).optional(),
  save_pronunciations: z.boolean().optional(),
  refine_of: z.string().optional(),
  refinement: z.enum(['again', 'slower', 'faster', 'full']).optional(),
}

export type SpeechInput = z.output<z.ZodObject<typeof speechInput>>

/** What was typed, or what another tool has written. */
export function speechText(
  { text, source_run: source }: Pick<SpeechInput, 'text' | 'source_run'>,
  { owner, earlier }: ToolContext,
): string {
  // Text of nothing but spaces counts as missing, so `source_run` can still step in. Where both
  // are given, the typed text wins.
  const typed = text?.trim()
  if (!typed && source) return String(earlier(source).members.output ?? '').trim()
  if (!typed) refuse('text', 'متنی برای خواندن بنویسید یا بچسبانید.')
  refuseLong('text', typed, maxChars(!owner.customer))
  return typed
}
