import { ApiException } from '#core/api/api-exception.ts'
import { downloadExport } from '#core/api/download.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { asIs, type JsonMap, readMapField, readStringField, readStringOrNull } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

/** A file that the server makes of something it keeps, such as a quiz to print. */
export type ServerExport = ReturnType<typeof ServerExport.fromJson>

export const ServerExport = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** The file's ending. */
    format: readStringField(json, 'format', 'pdf'),
    /** "ready" is a success, any other final one is none. */
    status: readStringField(json, 'status', 'queued'),
    failureMessage: readStringOrNull(json, 'failure_message')?.trim() || null,
    fileName: readStringOrNull(json, 'file_name'),
    downloadUrl: readStringOrNull(readMapField(json, 'urls'), 'api'),
  }),
}

/** The server still works on it. */
export const isBeingMade = ({ status }: ServerExport): boolean => status === 'queued' || status === 'rendering'

const rereadAfter = 1500

interface ExportOptions {
  /** Ends the waiting: the server makes the file all the same. */
  readonly signal: AbortSignal
  /** What the file is called where the server doesn't say. */
  readonly name?: string
  /** Told of the export as last read, also of the finished one before it is downloaded. */
  readonly onProgress?: (made: ServerExport) => void
}

/**
 * Has the server make a file and gives it. `path` is where the exports of a thing are, such as "/ai/resumes/7/exports";
 * `wanted` says what to make, or is an export that is being made already. Fails with an `ApiException`.
 */
export async function makeExport(
  container: Container,
  path: string,
  wanted: { readonly body: JsonMap } | { readonly begun: ServerExport },
  { signal, name = 'varnelo', onProgress }: ExportOptions,
): Promise<File> {
  const api = container.read(apiClientProvider)
  const read = ({ data }: { data: JsonMap }) => ServerExport.fromJson(readMadeRecord(data, 'export'))
  let made = 'begun' in wanted ? wanted.begun : read(await api.post(path, asIs, { body: wanted.body, signal }))
  const address = path + apiPath`/${made.id}`
  onProgress?.(made)
  if (isBeingMade(made)) {
    const reads = followRecord(async () => read(await api.get(address, asIs, { signal })), {
      isActive: isBeingMade,
      wait: () => rereadAfter,
      signal,
    })
    for await (made of reads) onProgress?.(made)
  }
  if (signal.aborted) throw new ApiException('CANCELLED', '')
  const { status, format, failureMessage, fileName, downloadUrl } = made
  if (status !== 'ready') {
    const message = failureMessage ?? 'ساخت فایل انجام نشد؛ دوباره تلاش کنید.'
    throw new ApiException('UNKNOWN', message, { isNamed: true, meta: { tool_code: 'failed' } })
  }
  return downloadExport(api, downloadUrl ?? `${address}/download`, { name: fileName ?? name, format, signal })
}
