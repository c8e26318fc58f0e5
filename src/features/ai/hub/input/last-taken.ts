import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'

/** Sounds and photos are too large for the disk. Drafts name them, so that each is there for its own user alone. */
const takenProvider = provider('taken', () => new Map<string, unknown>())

/**
 * What was last recorded or photographed in one place. It outlives the page and a session that the server ends, but no
 * restart.
 */
export class LastTaken<Taken> {
  readonly #taken
  readonly #place: DraftPlace

  constructor(container: Container, place: string) {
    this.#taken = container.read(takenProvider) as Map<string, Taken>
    this.#place = container.read(draftsProvider).open(`taken/${place}`, { isSecret: true })
  }

  get value(): Taken | undefined {
    return this.#taken.get(this.#place.text ?? '')
  }

  /** In place of the one before. */
  keep(taken: Taken) {
    this.forget()
    const id = newRequestId()
    this.#place.keep(id)
    if (this.#place.text === id) this.#taken.set(id, taken)
  }

  forget() {
    this.#taken.delete(this.#place.text ?? '')
    this.#place.keep(undefined)
  }
}
