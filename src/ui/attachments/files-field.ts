import { ApiException } from '#core/api/api-exception.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { mimeTypeForFileName } from './attachment-rules.ts'

/**
 * Adds files to a form that is sent to the server, under a name such as "files[]". They are read first: one that has
 * vanished from the phone since it was picked would go out empty.
 */
export async function appendFilesField(form: FormData, field: string, files: readonly File[]) {
  const contents = await Promise.all(files.map(readFile))
  for (const [index, content] of contents.entries()) {
    const name = withoutDirectionMarks(files[index]!.name)
    form.append(field, new File([content], name, { type: mimeTypeForFileName(name) }))
  }
}

async function readFile(file: File): Promise<ArrayBuffer> {
  try {
    return await file.arrayBuffer()
  } catch {
    throw new ApiException('UNKNOWN', 'فایل خوانده نشد.')
  }
}
