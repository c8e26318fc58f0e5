import { ApiException } from '#core/api/api-exception.ts'
import type { Container } from '#core/state/container.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { sentFilesProvider } from '#features/ai/hub/runs/sent-files.ts'
import type { VideoQuote } from '../video-quote.ts'
import { type VideoOrder, videoRepositoryProvider } from '../video-repository.ts'
import type { JobProject } from './job-project.ts'

/** A price, and just what it was asked for: nothing else is ever paid with it. */
export interface PricedVideo {
  readonly quote: VideoQuote
  readonly order: VideoOrder
  readonly subject: string
  readonly toldAt: number
}

const typingPause = 450

/** What the video costs that the page describes now. */
export class VideoPrice extends LatestAnswer<PricedVideo> {
  #lastAsked: string | undefined

  constructor(
    private readonly container: Container,
    private readonly project: JobProject,
    private readonly order: () => VideoOrder | undefined,
  ) {
    super()
  }

  /** All that the price depends on; not the addresses of files, which are new in each answer. */
  subject(): string | undefined {
    const order = this.order()
    if (!order) return undefined
    const { id, source, references = [], referenceVideos = [], people = [] } = this.project.state ?? {}
    const files = [source, ...references, ...referenceVideos].flatMap((asset) => asset?.id ?? [])
    const faces = people.map((one) => [one.id, one.action, one.replacement, one.replacementFace])
    // An empty project is created for the first question itself.
    return JSON.stringify([order, files.length > 0 && id, files, faces])
  }

  /** The same by what is in the files: when they are sent anew, they, their project and its people have other ids. */
  contents(): string {
    const { id, source, references = [], referenceVideos = [], people = [] } = this.project.state ?? {}
    const files = [...references, ...referenceVideos].map((asset) => asset.id)
    const faces = people.map((one) => [one.firstSeen, one.lastSeen, one.action, one.replacement, one.replacementFace])
    const video = { order: this.order(), clip: source && id, files, faces }
    return JSON.stringify(this.container.read(sentFilesProvider).contentsIn(video))
  }

  /** Call it after any change: asks once the user pauses, unless the price is known for just this. */
  keep() {
    const subject = this.subject()
    if (subject === this.#lastAsked) return
    if (subject === undefined) this.forget()
    else void this.renew(typingPause)
  }

  forget() {
    this.#lastAsked = undefined
    this.clear()
  }

  /** Gives the price unless it could not be had, or something has changed meanwhile. */
  async renew(pause = 0): Promise<PricedVideo | undefined> {
    this.#lastAsked = this.subject()
    let answer: PricedVideo | undefined
    const question = async (signal: AbortSignal) => {
      const { id } = await this.project.ensure()
      const [order, subject] = [this.order(), this.subject()]
      if (signal.aborted || !order || !subject) throw new ApiException('CANCELLED', '')
      const quote = await this.container.read(videoRepositoryProvider).requestVideoQuote(id, order, signal)
      answer = { quote, order, subject, toldAt: Date.now() }
      return answer
    }
    await this.ask(question, { pause })
    return this.state.value === answer ? answer : undefined
  }
}
