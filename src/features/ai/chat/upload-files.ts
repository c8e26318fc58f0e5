import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { AiUploadedFile } from './records/message-records.ts'

/** Uploads files for the AI in one request. Their records come in the same order; there may be fewer. */
export async function uploadFiles(
  api: ApiClient,
  files: readonly File[],
  { signal }: { signal?: AbortSignal } = {},
): Promise<AiUploadedFile[]> {
  const body = new FormData()
  await appendFilesField(body, 'files[]', files)
  const { data } = await api.post('/ai/files', asIs, { body, signal })
  return readMapList(data, 'files').map(AiUploadedFile.fromJson)
}
