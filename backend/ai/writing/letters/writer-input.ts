import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import * as options from './options.ts'

/** What a run can be asked for. */
export const writerInput = {
  action: z.enum(['write', 'reply', 'rewrite', 'part', 'subject', 'check', 'translate']),
  instruction: z.string().optional(),
  incoming_message: z.string().optional(),
  reply_mode: keysOf(options.replyModes).optional(),
  purpose: keysOf(options.purposes).optional(),
  recipient_context: keysOf(options.recipients).optional(),
  relationship: keysOf(options.relationships).optional(),
  tone: z.array(keysOf(options.tones)).min(1).max(3).optional(),
  length: keysOf(options.lengths).optional(),
  language: keysOf(options.languages).optional(),
  must_include: z.array(z.string()).optional(),
  must_avoid: z.array(z.string()).optional(),
  custom_notes: z.string().max(1500).optional(),
  subject: z.string().max(200).optional(),
  sender: z.string().max(400).optional(),
  recipient: z.string().max(400).optional(),
  mode: z.literal('business').optional(),
  brand_profile_id: z.string().optional(),
  communication_id: z.string().optional(),
  style: keysOf(options.rewrites).optional(),
  part: z.string().optional(),
  target_language: keysOf(options.languages).optional(),
}

export type WriterInput = z.output<z.ZodObject<typeof writerInput>>
