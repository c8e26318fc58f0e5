import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import type { AiDocument } from './ai-document.ts'
import { type UploadOptions, uploadReadyDocument } from './upload-ready-document.ts'

/** Sends each file once, as long as its user stays: also for who comes back to a form with it. */
class ReadyDocuments {
  readonly #known = new WeakMap<File, { document: AiDocument; isSameUser: () => boolean }>()

  /** `uploadReadyDocument`, unless the server has the file. */
  async upload(container: Container, file: File, options: UploadOptions): Promise<AiDocument> {
    const known = this.#known.get(file)
    if (known?.isSameUser()) return known.document
    const isSameUser = sameSession(container)
    const document = await uploadReadyDocument(container, file, options)
    this.#known.set(file, { document, isSameUser })
    return document
  }

  /** After a refused start that named them: the server may have dropped them. */
  forget(...files: readonly File[]) {
    for (const file of files) this.#known.delete(file)
  }
}

export const readyDocumentsProvider = provider('readyDocuments', () => new ReadyDocuments())
