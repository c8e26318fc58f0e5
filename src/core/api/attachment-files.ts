import { provider } from '#core/state/providers.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import type { ApiClient } from './client.ts'
import { downloadFile, fileNameFromContentDisposition } from './download.ts'
import { apiClientProvider, sessionCounterProvider } from './providers.ts'

/** A file that lies on the server and belongs to the user: of a message, an export, a recording … */
export interface Attachment {
  /** Where the API has it, such as "/support/attachments/42". */
  readonly path: string
  /** Names it for good, where its path changes from answer to answer. */
  readonly id?: string
  /** Gives way to the name that the server sends along with the file. */
  readonly name: string
  /** In bytes; 0 when it is not known. */
  readonly size: number
  readonly mimeType: string
}

/** Downloads the user's files and keeps them for the session: all who show, play or share one have the same copy. */
export class AttachmentFiles {
  readonly #files = new Map<string, Promise<File>>()

  constructor(private readonly api: ApiClient) {}

  /** Asked `again`, it downloads anew in place of the kept copy. */
  cachedAttachmentFile(attachment: Attachment, { again = false } = {}): Promise<File> {
    const key = attachment.id ?? attachment.path
    const kept = this.#files.get(key)
    if (kept && !again) return kept
    const file = this.#download(attachment)
    this.#files.set(key, file)
    file.catch(() => this.#files.get(key) === file && this.#files.delete(key))
    return file
  }

  /** For a file that was deleted or has changed; by its id, or its path where it has none. */
  forget(id: string) {
    this.#files.delete(id)
  }

  async #download({ path, name, mimeType }: Attachment): Promise<File> {
    const { content, headers } = await downloadFile(this.api, path)
    const sentName = fileNameFromContentDisposition(headers.get('Content-Disposition'))
    return new File([content], safeFileName(sentName ?? name), { type: mimeType || content.type })
  }
}

const safeFileName = (name: string) => withoutDirectionMarks(name).replace(/[^\w.\-\u0600-\u06ff\u200c]+/g, '_')

/** Belongs to the signed-in user: another one starts without files. */
export const attachmentFilesProvider = provider('attachmentFiles', (ref) => {
  ref.watch(sessionCounterProvider)
  return new AttachmentFiles(ref.watch(apiClientProvider))
})
