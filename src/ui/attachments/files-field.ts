import { ApiException } from '#core/api/api-exception.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { knownMimeType } from './attachment-rules.ts'

/**
 * Adds files to a form that is sent to the server, under a name such as "files[]". They are read first: one that has
 * vanished from the phone since it was picked would go out empty.
 */
export async function appendFilesField(form: FormData, field: string, files: readonly File[]) {
  const contents = await Promise.all(files.map(readFile))
  for (const [index, content] of contents.entries()) {
    const { name, type } = files[index]!
    const sentName = withoutDirectionMarks(name)
    form.append(field, new File([content], sentName, { type: knownMimeType(sentName) ?? type }))
  }
}

async function readFile(file: File): Promise<ArrayBuffer> {
  try {
    return await file.arrayBuffer()
  } catch {
    throw new ApiException('UNKNOWN', 'فایل خوانده نشد.')
  }
}
