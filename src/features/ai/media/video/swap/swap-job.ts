/*
 * Adds two usage events to the video job: one when a new quote arrives, one when the user submits
 * with a quote at hand. It listens to the price from opening to closing and leaves the work itself
 * to VideoJob.
 */
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { VideoJob } from '../job/video-job.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import type { TrackSwap } from './swap-tool.ts'

/** The job of a swap, which also counts how far people get. */
export class SwapJob extends VideoJob {
  #seenToken = ''
  #stopCounting = () => {}

  constructor(
    container: Container,
    tool: VideoToolConfig,
    private readonly swap: ConstructorParameters<typeof VideoJob>[2],
    private readonly track: TrackSwap,
  ) {
    super(container, tool, swap)
  }

  protected override onOpen() {
    super.onOpen()
    this.#stopCounting = this.price.subscribe(() => this.#countPrice())
  }

  protected override onClose() {
    this.#stopCounting()
    super.onClose()
  }

  override submit(navigator: Navigator): Promise<void> {
    const { quote } = this.price.state.value ?? {}
    if (quote) {
      const topUp = quote.shortfall ? { top_up: String(quote.shortfall.credits) } : {}
      this.track('generate_clicked', { credits: creditsOf(quote.credits), ...topUp })
    }
    return super.submit(navigator)
  }

  #countPrice() {
    const { quote } = this.price.state.value ?? {}
    // The price may report one quote several times. Only the last token is remembered, so q1, q1,
    // q2 count as two views.
    if (!quote || quote.token === this.#seenToken) return
    this.#seenToken = quote.token
    const faces = this.project.state?.people.filter(({ replacement }) => replacement).length ?? 0
    const quality = this.swap.order()?.options.quality as string | undefined
    this.track('generation_quote_viewed', { credits: creditsOf(quote.credits), faces: String(faces), quality })
  }
}

/**
 * Text that is no number gives NaN, which becomes "0"; "4.50" becomes "4.5".
 */
const creditsOf = (credits: string): string => String(Number(credits) || 0)
