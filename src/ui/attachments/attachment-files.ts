import type { ApiClient } from '#core/api/client.ts'
import { downloadFile } from '#core/api/download.ts'
import { apiClientProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'

/** A file that belongs to a message on the server. */
export interface Attachment {
  /** Where the API has it, such as "/support/attachments/42". */
  readonly path: string
  readonly name: string
  /** In bytes; 0 when it is not known. */
  readonly size: number
  readonly mimeType: string
}

/** Downloads attachments. Thumbnails, viewer and players share what they have fetched. */
export class AttachmentFiles {
  readonly #files = new Map<string, Promise<File>>()

  constructor(private readonly api: ApiClient) {}

  /** Asked `again`, it downloads anew in place of the kept copy. */
  cachedAttachmentFile(attachment: Attachment, { again = false } = {}): Promise<File> {
    const { path } = attachment
    const kept = this.#files.get(path)
    if (kept && !again) return kept
    const file = this.#download(attachment)
    this.#files.set(path, file)
    file.catch(() => this.#files.get(path) === file && this.#files.delete(path))
    return file
  }

  async #download({ path, name, mimeType }: Attachment): Promise<File> {
    const { content } = await downloadFile(this.api, path)
    return new File([content], safeFileName(name), { type: mimeType })
  }
}

const safeFileName = (name: string) => name.replace(/[^\w.\-\u0600-\u06ff]+/g, '_')

/** Belongs to the signed-in user: another one starts without files. */
export const attachmentFilesProvider = provider('attachmentFiles', (ref) => {
  ref.watch(sessionCounterProvider)
  return new AttachmentFiles(ref.watch(apiClientProvider))
})
