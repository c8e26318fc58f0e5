import { z } from 'zod'
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { refuse } from '#backend/core/answers.ts'
import { maxChars, phraseMaxChars } from './translator-definition.ts'

export const translatorInput = {
  text: z.string().optional(),
  source_run: z.string().optional(),
  input_type: z.literal('file').optional(),
  document_id: z.string().optional(),
  source_language: z.enum(['auto', 'fa', 'en']).optional(),
  target_language: z.enum(['fa', 'en']).optional(),
  mode: z.enum(['natural', 'literal', 'formal', 'casual']).optional(),
  context: z.enum(['general', 'work', 'friends', 'custom']).optional(),
  context_note: z.string().max(300).optional(),
  domain: z.string().optional(),
  quality: z.enum(['standard', 'high']).optional(),
  brand_profile_id: z.string().optional(),
  use_glossary: z.boolean().optional(),
  alternatives: z.boolean().optional(),
  refine_of: z.string().optional(),
  refinement: z.enum(['again', 'natural', 'formal', 'casual', 'reverse', 'explain']).optional(),
  phrase: z.string().max(phraseMaxChars).optional(),
}
export type TranslatorInput = z.output<z.ZodObject<typeof translatorInput>>

interface Source {
  text: string
  isFile: boolean
  /** A recording's sentences have their times. */
  isRecording: boolean
}

/** What was typed, what a file says, or what another tool has written. */
export function sourceOf(input: TranslatorInput, { owner, earlier }: ToolContext, uploads: ToolUploads): Source {
  const from = { isFile: false, isRecording: false }
  if (input.document_id) {
    if (!owner.customer) refuse('document_id', 'برای ترجمهٔ فایل وارد شوید.')
    return { ...from, text: uploads.readDocument(owner, input.document_id).text, isFile: true }
  }
  const typed = input.text?.trim()
  if (!typed && input.source_run) {
    const run = earlier(input.source_run)
    return { ...from, text: String(run.members.output ?? ''), isRecording: run.tool === 'speech_to_text' }
  }
  if (!typed) refuse('text', 'متنی برای ترجمه بنویسید یا بچسبانید.')
  refuseLong('text', typed, maxChars(!owner.customer))
  return { ...from, text: typed }
}
