import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { mimeTypeForFileName } from './attachment-rules.ts'

/** Adds attachments to a form that is sent to the server. */
export function appendFilesField(form: FormData, files: readonly File[]) {
  for (const file of files) {
    const name = withoutDirectionMarks(file.name)
    form.append('files[]', new File([file], name, { type: mimeTypeForFileName(name) }))
  }
}
