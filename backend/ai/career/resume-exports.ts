import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'

export type ExportFormat = 'pdf' | 'docx'

export interface ResumeExport {
  id: string
  format: ExportFormat
  /** Of the resume whose text it has. */
  version: number
  status: 'queued' | 'rendering' | 'ready' | 'failed'
  /** No longer waits for its turn. */
  isDue: boolean
  make: () => Promise<NamedFile>
  file?: Promise<NamedFile>
}

/** A file that is asked for now and there in three seconds. It is drawn when somebody asks for it after that. */
export function startExport(
  clock: Clock,
  about: Pick<ResumeExport, 'format' | 'version' | 'make'>,
  seconds = 3,
): ResumeExport {
  const started: ResumeExport = { ...about, id: newId('exp'), status: 'queued', isDue: false }
  clock.after(1, () => (started.status = 'rendering'))
  clock.after(seconds, () => (started.isDue = true))
  return started
}

/** Has the file drawn once its time has come. */
export async function followExport(made: ResumeExport): Promise<void> {
  if (!made.isDue || made.status === 'failed') return
  made.file ??= made.make()
  try {
    await made.file
    made.status = 'ready'
  } catch (error) {
    made.status = 'failed'
    throw error
  }
}

export const fileOf = (made: ResumeExport): Promise<NamedFile> =>
  made.status === 'ready' ? made.file! : fail('NOT_FOUND', 404, 'این فایل هنوز آماده نیست.')

export const exportJson = (
  { id: resumeId, versions }: { id: string; versions: { number: number } },
  made: ResumeExport,
): Json => ({
  id: made.id,
  format: made.format,
  status: made.status,
  version: made.version,
  stale: made.version !== versions.number,
  failure_code: made.status === 'failed' ? 'render_failed' : null,
  urls: made.status === 'ready' ? { api: `/ai/resumes/${resumeId}/exports/${made.id}/download` } : null,
})
