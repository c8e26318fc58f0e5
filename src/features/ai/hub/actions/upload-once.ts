import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'

/** Remembers what came of the last upload, so that using the same file or text again sends nothing. */
export class UploadOnce<Source extends object | string, Upload> {
  #last: { source: Source; upload: Upload; isSameUser: () => boolean } | undefined

  constructor(
    private readonly container: Container,
    private readonly send: (source: Source, signal: AbortSignal) => Promise<Upload>,
  ) {}

  /** What became of it; nothing before it is sent, or when somebody else has signed in since. */
  uploaded(source: Source | null | undefined): Upload | undefined {
    return this.#last?.source === source && this.#last?.isSameUser() ? this.#last.upload : undefined
  }

  async upload(source: Source, signal: AbortSignal): Promise<Upload> {
    const known = this.uploaded(source)
    if (known) return known
    const isSameUser = sameSession(this.container)
    const upload = await this.send(source, signal)
    this.#last = { source, upload, isSameUser }
    return upload
  }

  /** After a refused request that named it: the server may have dropped it. */
  forget() {
    this.#last = undefined
  }
}
