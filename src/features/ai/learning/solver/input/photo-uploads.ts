import { ApiException } from '#core/api/api-exception.ts'
import type { Container } from '#core/state/container.ts'
import { uploadFiles } from '#features/ai/chat/upload-files.ts'

/** Sends each photo once, however often it is used. */
export class PhotoUploads {
  #ids = new WeakMap<File, string>()

  constructor(private readonly container: Container) {}

  /** Their ids, in the same order. */
  async send(photos: readonly File[], signal: AbortSignal): Promise<string[]> {
    const ids = this.#ids
    const unsent = photos.filter((photo) => !ids.has(photo))
    if (unsent.length > 0) {
      const files = await uploadFiles(this.container, unsent, { signal })
      for (const [index, photo] of unsent.entries()) {
        const file = files[index]
        if (!file) throw new ApiException('UNKNOWN', 'ارسال عکس انجام نشد؛ دوباره تلاش کنید.')
        ids.set(photo, file.id)
      }
    }
    return photos.map((photo) => ids.get(photo)!)
  }

  /** After a refused request that named them: the server may have dropped them. */
  forget() {
    this.#ids = new WeakMap()
  }
}
