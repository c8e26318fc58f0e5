import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'

/** Sounds are too large for the disk. Drafts name them, so that each is there for its own user alone. */
const recordingsProvider = provider('recordings', () => new Map<string, unknown>())

/** What was last recorded in one place. It outlives the page and a session that the server ends, but no restart. */
export class LastRecording<Recording> {
  readonly #recordings
  readonly #place: DraftPlace

  constructor(container: Container, place: string) {
    this.#recordings = container.read(recordingsProvider) as Map<string, Recording>
    this.#place = container.read(draftsProvider).open(`recording/${place}`, { isSecret: true })
  }

  get value(): Recording | undefined {
    return this.#recordings.get(this.#place.text ?? '')
  }

  /** In place of the one before. */
  keep(recording: Recording) {
    this.forget()
    const id = newRequestId()
    this.#place.keep(id)
    if (this.#place.text === id) this.#recordings.set(id, recording)
  }

  forget() {
    this.#recordings.delete(this.#place.text ?? '')
    this.#place.keep(undefined)
  }
}
