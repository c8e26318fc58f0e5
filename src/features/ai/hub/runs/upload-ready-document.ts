import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type AiDocument, isUploadFailed } from './ai-document.ts'
import { aiToolsRepositoryProvider } from './ai-tools-repository.ts'
import { type FileLimits, fileProblem } from './file-limits.ts'
import { sentFilesProvider } from './sent-files.ts'

export interface UploadOptions extends FileLimits {
  /** The slug of the tool that will read it, where the server wants to know. */
  readonly tool?: string
  /** All that is told names the file, for where several are sent. */
  readonly namesFile?: boolean
  /** Told what happens to the file, for the user. */
  readonly onStage?: (text: string) => void
  readonly signal: AbortSignal
}

const stageTexts = new Map([
  ['uploaded', 'آپلود شد'],
  ['validating', 'در حال بررسی فایل'],
  ['extracting', 'در حال استخراج متن'],
  ['processing', 'در حال پردازش'],
])

const rereadAfter = 2000

/**
 * Uploads a file and waits until the tools can read from it. Whatever goes wrong is an `ApiException` with a message for
 * the user and, as its `outcomeCode`, "validation" or "document_failed" where the file itself is the reason.
 */
export async function uploadReadyDocument(
  container: Container,
  file: File,
  { tool, namesFile = false, onStage = () => {}, signal, ...limits }: UploadOptions,
): Promise<AiDocument> {
  const problem = fileProblem(file, limits)
  if (problem) throw refusal('validation', problem)
  const name = wrapLtrRuns(file.name)
  const about = (text: string) => (namesFile ? `${name}: ${text}` : text)
  onStage(namesFile ? copyText('در حال آپلود {f}…', { f: name }) : copyText('در حال آپلود…'))
  const repository = container.read(aiToolsRepositoryProvider)
  let document = await repository.uploadAiDocument(file, { tool, signal })
  if (document.id === '') throw refusal('document_failed', about(unreadable()))
  if (isInWork(document)) {
    const { id } = document
    const options = { isActive: isInWork, wait: () => rereadAfter, signal }
    onStage(about(stageText(document)))
    for await (const next of followRecord(() => repository.fetchAiDocument(id, { signal }), options)) {
      document = next
      if (isInWork(next)) onStage(about(stageText(next)))
    }
  }
  if (signal.aborted) throw new ApiException('CANCELLED', '')
  if (isUploadFailed(document)) throw refusal('document_failed', about(document.failureMessage || unreadable()))
  await container.read(sentFilesProvider).add(document.id, file)
  return document
}

const isInWork = (document: AiDocument) => document.status !== 'ready' && !isUploadFailed(document)

const stageText = ({ status }: AiDocument) => copyText(stageTexts.get(status) ?? status)

const unreadable = () => copyText('فایل خوانده نشد.')

const refusal = (code: 'validation' | 'document_failed', message: string) =>
  new ApiException('VALIDATION_FAILED', message, { meta: { tool_code: code } })
