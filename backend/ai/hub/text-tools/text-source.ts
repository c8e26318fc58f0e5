import { z } from 'zod'
import { readable } from '#backend/ai/model/readable.ts'
import { refuse } from '#backend/core/answers.ts'
import type { ToolContext } from '../ai-tool.ts'
import type { ToolUploads } from '../uploads.ts'
import { samplePages } from './sample-texts.ts'

/** What a form without a screen of its own sends, whatever the tool. */
export const formInput = {
  text: z.string().nullish(),
  options: z.record(z.string(), z.union([z.boolean(), z.string()])).optional(),
  source_run: z.string().optional(),
  refine_of: z.string().optional(),
  refinement: z.string().optional(),
}

/** For tools that take links and files too. */
export const sourceInput = {
  input_type: z.enum(['text', 'url', 'file']).optional(),
  url: z.string().optional(),
  document_id: z.string().nullish(),
}

export const closedLink = 'لینک‌ها را نمی‌توانیم باز کنیم. صفحه را باز کنید و متن آن را اینجا بگذارید.'

interface TextInput {
  text?: string | null
  url?: string
  document_id?: string | null
  source_run?: string
  refine_of?: string
}

interface TextSource {
  text: string
  /** The "source" of the result. */
  source?: { name?: string; host?: string; pages?: number }
}

/** The text that a run works on: the result that it refines, a document, a page, what was typed, or another run's result. */
export function textSource(input: TextInput, { owner, earlier }: ToolContext, uploads: ToolUploads): TextSource {
  if (input.refine_of) return { text: String(earlier(input.refine_of).members.output ?? '') }
  if (input.document_id) {
    const { pageTexts, name, pages } = uploads.readDocument(owner, input.document_id)
    return { text: readable(...pageTexts).replace(/^#+ /gm, ''), source: { name, pages } }
  }
  if (input.url) {
    const text = samplePages.get(input.url)
    if (!text) refuse('url', closedLink)
    return { text, source: { host: new URL(input.url).hostname } }
  }
  if (input.text?.trim()) return { text: input.text }
  if (input.source_run) return { text: String(earlier(input.source_run).members.output ?? '') }
  refuse('text', 'متنی بنویسید.')
}
