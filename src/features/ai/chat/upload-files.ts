/*
 * Sends files to the AI's upload endpoint and remembers locally which file belongs to which
 * returned id. The caller gets the records only after all those pairs are stored.
 */
import { asIs, readMapList } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { sentFilesProvider } from '#features/ai/hub/runs/sent-files.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { AiUploadedFile } from './records/message-records.ts'

/** Uploads files for the AI in one request. Their records come in the same order; there may be fewer. */
export async function uploadFiles(
  container: Container,
  files: readonly File[],
  { signal }: { signal?: AbortSignal } = {},
): Promise<AiUploadedFile[]> {
  const body = new FormData()
  await appendFilesField(body, 'files[]', files)
  const { data } = await container.read(apiClientProvider).post('/ai/files', asIs, { body, signal })
  const uploaded = readMapList(data, 'files').map(AiUploadedFile.fromJson)
  const sentFiles = container.read(sentFilesProvider)
  // Records and files are matched by position alone. With three files and two records, the third
  // file is not remembered; a record beyond the last file is skipped.
  for (const [index, { id }] of uploaded.entries()) if (files[index]) await sentFiles.add(id, files[index])
  return uploaded
}
