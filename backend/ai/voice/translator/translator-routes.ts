import type { Hono } from 'hono'
import { z } from 'zod'
import type { Language } from '#backend/ai/hub/languages.ts'
import { languageOf } from '#backend/ai/hub/languages.ts'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { answerFile } from '#backend/core/files.ts'
import { readQuery } from '#backend/core/read.ts'
import { wordFile, wordFileType } from '#backend/documents/word/word-file.ts'
import type { Made, Translations } from './translations.ts'

const types = { docx: wordFileType, txt: 'text/plain', md: 'text/markdown' }
const titles = { fa: 'ترجمه', en: 'Translation' }
const previewLength = 120

export function translatorRoutes(translations: Translations): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/translations', signedIn, (c) => {
    const made = translations.of(c.var.owner).map(({ run, request, translation, at, platform }) => ({
      run_id: run.id,
      source_language: request.from,
      target_language: request.to,
      mode: request.manner,
      source_platform: platform,
      input_preview: request.isFile ? '' : request.text.slice(0, previewLength),
      output_preview: translation.text.slice(0, previewLength),
      created_at: at,
    }))
    return ok(c, { translations: made })
  })

  routes.get('/ai/translations/:run/export', signedIn, (c) => {
    const { format, bilingual } = readQuery(c, {
      format: z.enum(['docx', 'txt', 'md']),
      bilingual: z.literal('1').optional(),
    })
    const made = translations.find(c.var.owner, c.req.param('run'))
    const title = titles[made.request.to]
    const paragraphs = paragraphsOf(made, bilingual === '1')
    const content =
      format === 'docx'
        ? wordFile({ title, blocks: paragraphs.map(blockOf) })
        : new TextEncoder().encode(`${paragraphs.map(({ text }) => text).join('\n\n')}\n`)
    return answerFile(c, { name: `${title}.${format}`, type: types[format], content })
  })

  return routes
}

interface Paragraph {
  text: string
  language: Language
}

/** Each sentence above its translation, or the translation alone. */
function paragraphsOf({ request, translation }: Made, isBilingual: boolean): Paragraph[] {
  const { from, to } = request
  if (!isBilingual) return translation.text.split(/\n+/).map((text) => ({ text, language: to }))
  return translation.segments.flatMap(({ source, target }) => [
    { text: source, language: from ?? languageOf(source) },
    { text: target, language: to },
  ])
}

const blockOf = ({ text, language }: Paragraph) => ({
  paragraph: text,
  direction: language === 'fa' ? ('rtl' as const) : ('ltr' as const),
})
