/*
 * Loads the printable text of a resume through the `read` it is given and keeps the last good one
 * on show. `follow` is told of each resume and decides whether and when to call `load`, which can
 * also be called directly to retry.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { Debouncer } from '#ui/fields/debouncer.ts'
import type { Resume } from '../resume.ts'

/** The open resume as it will be printed, a moment after each change. */
export class ResumePreview extends LatestAnswer<string> {
  readonly #pause = new Debouncer(800)
  #version: number | undefined

  constructor(private readonly read: () => Promise<string>) {
    super()
  }

  protected override onClose() {
    this.#pause.cancel()
    super.onClose()
  }

  follow(resume: Resume | undefined) {
    if (!resume?.hasContent || resume.version === this.#version) return
    const isFirst = this.#version === undefined
    // Noted before loading, so a failed load isn't repeated by following the same version again.
    this.#version = resume.version
    // The first load has nothing to show meanwhile, so it doesn't wait; later ones do.
    if (isFirst) void this.load()
    else this.#pause.run(() => void this.load())
  }

  /** After a failure the one before stays. */
  load() {
    return this.ask(async () => {
      try {
        return await this.read()
      } catch (failure) {
        const { value } = this.state
        // An `ApiException` is swallowed once a value exists. With no value yet, or with another
        // kind of error, the failure goes on to `ask`.
        if (value === undefined || !(failure instanceof ApiException)) throw failure
        return value
      }
    })
  }
}
