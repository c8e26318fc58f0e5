import { ApiException } from '#core/api/api-exception.ts'
import { rest } from '#core/api/follow-record.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { speechRepositoryProvider } from './speech-repository.ts'
import type { SpeechEstimate } from './speech-result.ts'

/** The server need not reckon while somebody types. */
const typingPause = 600

/** What it costs to read the text as it stands. */
export class SpeechPrice extends LatestAnswer<SpeechEstimate> {
  #lastAsked = ''

  constructor(private readonly container: Container) {
    super()
  }

  /** Call it after any change: asks once the user pauses, unless the price is known for just this. */
  keep(path: string, body: JsonMap | undefined) {
    const question = JSON.stringify(body ?? null)
    if (question === this.#lastAsked) return
    this.#lastAsked = question
    if (!body) return this.clear()
    void this.ask(async (signal) => {
      await rest(typingPause, signal)
      if (signal.aborted) throw new ApiException('CANCELLED', '')
      return this.container.read(speechRepositoryProvider).fetchSpeechEstimate(path, body, signal)
    })
  }

  /** What was free for a guest has a price after the sign-in. */
  forget() {
    this.#lastAsked = ''
  }
}
