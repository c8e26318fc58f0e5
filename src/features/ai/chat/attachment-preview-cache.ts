import { sessionCounterProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'

const mostPictures = 24

/** Pictures that the user has just uploaded, by file id: they are shown again without a download. */
class AttachmentPreviewCache {
  /** Addresses for `<img src>`, the oldest first. */
  readonly #sources = new Map<string, string>()

  add(fileId: string, picture: Blob) {
    this.#sources.set(fileId, URL.createObjectURL(picture))
    if (this.#sources.size > mostPictures) this.#forget(this.#sources.keys().next().value!)
  }

  sourceOf(fileId: string): string | undefined {
    return this.#sources.get(fileId)
  }

  clear() {
    for (const fileId of [...this.#sources.keys()]) this.#forget(fileId)
  }

  #forget(fileId: string) {
    URL.revokeObjectURL(this.#sources.get(fileId)!)
    this.#sources.delete(fileId)
  }
}

export const attachmentPreviewCacheProvider = provider('attachmentPreviewCache', (ref) => {
  ref.watch(sessionCounterProvider)
  const cache = new AttachmentPreviewCache()
  ref.onDispose(() => cache.clear())
  return cache
})
