import type { Hono } from 'hono'
import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { Decks } from '#backend/ai/learning/flashcards/decks.ts'
import type { Quizzes } from '#backend/ai/learning/quizzes/quizzes.ts'
import { fail, type Json, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import type { KeptFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import { pdfFileType } from '#backend/documents/pdf/pdf-file.ts'
import { wordFile, wordFileType } from '#backend/documents/word/word-file.ts'
import type { Backend } from '#backend/parts.ts'
import { exportOptions } from './export-options.ts'
import { printedQuiz } from './printed-quiz.ts'
import { quizWord } from './quiz-word.ts'

interface PrintJob {
  id: string
  owner: Owner
  path: string
  format: 'pdf' | 'docx'
  status: 'queued' | 'rendering' | 'ready' | 'failed'
  failure?: string
  file?: KeptFile
}

interface Print {
  title: string
  isEmpty: boolean
  draw(): Promise<Uint8Array<ArrayBuffer>>
}

const keptHours = 24

/** They weigh much, and few who start the back end want a PDF. */
const drawings = { quiz: () => import('./draw-quiz.tsx'), deck: () => import('./draw-deck.tsx') }

/** Printed quizzes and decks: each is a job that takes a moment. */
export function exportRoutes({ clock, files }: Backend, quizzes: Quizzes, decks: Decks): Hono<ApiEnv> {
  const routes = newRoutes()
  const jobs = new OwnedThings<PrintJob>('این فایل پیدا نشد؛ دوباره آن را بسازید.')

  const make = async (job: PrintJob, { title, draw }: Print) => {
    job.status = 'rendering'
    try {
      const type = job.format === 'pdf' ? pdfFileType : wordFileType
      job.file = files.keep({ name: `${title}.${job.format}`, type, content: await draw() }, job.owner)
      job.status = 'ready'
    } catch (fault) {
      console.error(fault)
      job.status = 'failed'
    }
  }

  const start = (about: Pick<PrintJob, 'owner' | 'path' | 'format'>, print: Print): PrintJob => {
    const job: PrintJob = jobs.add({ id: newId('exp'), status: 'queued', ...about })
    if (print.isEmpty) Object.assign(job, { status: 'failed', failure: 'چیزی برای چاپ نیست.' })
    else clock.after(1, () => void make(job, print))
    return job
  }

  const jobJson = ({ id, path, format, status, failure, file }: PrintJob): Json => ({
    id,
    format,
    status,
    failure_message: failure ?? null,
    file_name: file?.name ?? null,
    size: file?.content.length ?? null,
    urls: { api: file ? `/api/v1${path}/${id}/download` : null },
    expires_at: clock.iso(keptHours * 3600),
  })

  routes.post('/ai/education/quizzes/:id/exports', async (c) => {
    const quiz = quizzes.findReady(c.var.owner, c.req.param('id'))
    const { format, ...choices } = await readBody(c, {
      format: z.enum(['pdf', 'docx']),
      answers: keysOf(exportOptions.quiz.answers).optional(),
      explanations: z.boolean(),
      header: z.boolean(),
    })
    const path = `/ai/education/quizzes/${quiz.id}/exports`
    const printed = printedQuiz(quiz, choices)
    const draw = async () =>
      format === 'pdf' ? (await drawings.quiz()).drawQuiz(printed) : wordFile(quizWord(printed))
    const print = { title: quiz.title, isEmpty: printed.questions.length === 0, draw }
    return ok(c, { export: jobJson(start({ owner: c.var.owner, path, format }, print)) })
  })

  routes.post('/ai/flashcard-decks/:id/exports', async (c) => {
    const deck = decks.find(c.var.owner, c.req.param('id'))
    const { format, ...choices } = await readBody(c, {
      format: z.literal('pdf'),
      layout: keysOf(exportOptions.deck.layouts).optional(),
      explanations: z.boolean(),
    })
    const path = `/ai/flashcard-decks/${deck.id}/exports`
    const draw = async () => (await drawings.deck()).drawDeck(deck, choices)
    const print = { title: deck.title, isEmpty: deck.cards.length === 0, draw }
    return ok(c, { export: jobJson(start({ owner: c.var.owner, path, format }, print)) })
  })

  for (const base of ['/ai/education/quizzes/:id/exports', '/ai/flashcard-decks/:id/exports']) {
    routes.get(`${base}/:export`, (c) => ok(c, { export: jobJson(jobs.find(c.var.owner, c.req.param('export'))) }))

    routes.get(`${base}/:export/download`, (c) => {
      const { file } = jobs.find(c.var.owner, c.req.param('export'))
      if (!file) fail('NOT_FOUND', 404, 'این فایل هنوز آماده نیست.')
      return files.send(c, file.id)
    })
  }
  return routes
}
