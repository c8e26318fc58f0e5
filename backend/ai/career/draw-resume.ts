/*
 * Turns a resume draft into HTML for the preview, or into a named Word or PDF file. Both ways
 * first go through `printed`, which joins content, language, settings and photo into one page, and
 * only then load the renderer they need and hand that page to it.
 */
import { readFile } from 'node:fs/promises'
import type { Language } from '#backend/ai/hub/languages.ts'
import type { NamedFile } from '#backend/core/files.ts'
import type { ExportFormat } from './resume-exports.ts'
import type { ResumeDraft } from './resumes.ts'
import { type PrintedResume, printedResume } from './templates/printed-resume.ts'

interface Drawn {
  draft: ResumeDraft
  title: string
  language: Language
  photo?: URL
}

/** What draws pages weighs much: it is loaded with the first resume that somebody looks at. */
export async function resumePreview(resume: Drawn): Promise<string> {
  const { resumeHtml } = await import('./templates/html-parts.tsx')
  return resumeHtml(await printed(resume), resume.draft.template)
}

export async function resumeFile(resume: Drawn, format: ExportFormat): Promise<NamedFile> {
  const name = `${resume.title}.${format}`
  const page = await printed(resume)
  // The Word renderer gets the page alone, so the draft's template shapes the preview and the PDF
  // but not this format.
  if (format === 'docx') {
    const { resumeWord, wordFileType } = await import('./templates/resume-word.ts')
    return { name, type: wordFileType, content: resumeWord(page) }
  }
  const { resumePdf } = await import('./templates/pdf-parts.tsx')
  return { name, type: 'application/pdf', content: await resumePdf(page, resume.draft.template) }
}

async function printed({ draft, language, photo }: Drawn): Promise<PrintedResume> {
  const { content, settings } = draft
  // The photo is read from disk only if there is one and the settings show it.
  return printedResume(content, language, settings, photo && settings.show_photo ? await readFile(photo) : undefined)
}
