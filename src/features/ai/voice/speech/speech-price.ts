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
    const speech = this.container.read(speechRepositoryProvider)
    void this.ask((signal) => speech.fetchSpeechEstimate(path, body, signal), { pause: typingPause })
  }

  /** What was free for a guest has a price after the sign-in. */
  forget() {
    this.#lastAsked = ''
    this.clear()
  }
}
