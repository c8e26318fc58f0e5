import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { reloadAiCredits } from '#features/ai/hub/account/providers.ts'
import type { ActionWork, PerformOptions } from '#features/ai/hub/actions/one-action.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { isActive, VideoGeneration } from '../video-generation.ts'
import type { VideoProject } from '../video-project.ts'
import type { VideoQuote } from '../video-quote.ts'
import { startedGeneration, type VideoOrder, videoRepositoryProvider } from '../video-repository.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import { JobProject } from './job-project.ts'
import { StartedVideo } from './started-video.ts'
import { type PricedVideo, VideoPrice } from './video-price.ts'
import { VideoTopUp } from './video-top-up.ts'
import { VideoUploads } from './video-uploads.ts'

/** What each screen says of its videos. */
interface VideoJobScreen {
  /** What the video is to be like now; nothing as long as it can't be made. */
  order(): VideoOrder | undefined
  /** The server has taken the paid job on. */
  onStarted?(order: VideoOrder): void
}

interface VideoJobValues {
  /** The video that shows: in work, finished or failed. */
  readonly generation?: VideoGeneration
  /** Its first read is on its way, or fails again and again. */
  readonly opening?: { readonly id: string; readonly error?: ApiException }
  /** The server's remark. Only what the user does next clears it. */
  readonly notice?: string
}

/** Servers hold their prices for a while only: an older one is asked again before it is paid. */
const priceHolds = 60_000
const newPriceCodes = ['price_changed', 'quote_invalid']
const shortfallCodes = ['insufficient_credits', 'insufficient_balance']

/**
 * Has a video made, from the project through its price and payment to the finished file. `project`, `price` and `uploads`
 * have states of their own; `actions` holds the lock of the page and its error card.
 */
export class VideoJob extends Notifier<VideoJobValues> {
  readonly actions: ToolActions
  readonly project: JobProject
  readonly price: VideoPrice
  readonly uploads: VideoUploads
  readonly #started: StartedVideo
  readonly #topUp: VideoTopUp
  #following = new AbortController()
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly tool: VideoToolConfig,
    private readonly screen: VideoJobScreen,
  ) {
    super({})
    this.actions = new ToolActions(container, tool.slug)
    this.project = new JobProject(container, tool.kind, (failure) => this.refuse(failure))
    this.price = new VideoPrice(container, this.project, () => screen.order())
    this.uploads = new VideoUploads(container, tool, this.project, this)
    this.#started = new StartedVideo(container, tool.slug)
    this.#topUp = new VideoTopUp(container, tool.slug)
  }

  protected override onOpen() {
    this.project.open()
    this.price.open()
    this.uploads.open()
    this.#stopListening = this.project.subscribe(() => this.price.keep())
  }

  protected override onClose() {
    this.#stopListening()
    this.#following.abort()
    for (const part of [this.uploads, this.price, this.project]) part.close()
  }

  tell(notice: string) {
    this.update({ notice })
  }

  /** For whatever the user begins: the remarks on what they did before go. */
  clearNotices() {
    this.update({ notice: undefined })
    this.actions.clearError()
  }

  refuse({ firstMessage, outcomeCode, kind, actions }: ApiException) {
    this.actions.refuse(copyText(firstMessage), outcomeCode ?? kind, { actions })
  }

  /** Something that the user does to the project, under the page's lock. */
  change<Result>(
    action: string,
    work: (work: ActionWork) => Promise<Result>,
    options?: PerformOptions,
  ): Promise<Result | undefined> {
    if (this.actions.state.action === undefined) this.clearNotices()
    return this.actions.perform(action, work, options)
  }

  /** Goes on with a project that was begun elsewhere, such as for a remix. */
  takeProject(project: VideoProject) {
    this.price.forget()
    this.project.show(project)
    this.price.keep()
  }

  /**
   * The page's one button: makes the video, after a payment where credits are missing. After a price that could not be
   * had it asks for that again, and only that.
   */
  async submit(navigator: Navigator) {
    if (this.actions.state.action !== undefined || this.uploads.state.progress) return
    const subject = this.price.subject()
    if (subject === undefined) return
    this.clearNotices()
    const { value: seen, error } = this.price.state
    if (error !== undefined) await this.price.renew()
    else if (seen?.subject === subject && seen.quote.shortfall) await this.#payAndRun(navigator, seen)
    else if (seen?.subject === subject && Date.now() - seen.toldAt < priceHolds) await this.#run(seen)
    else await this.#runAsAgreed(seen, () => this.actions.perform('run', () => this.price.renew()))
  }

  /** For a page that opens: a certain video, else the last one that was paid for and has not been seen. */
  openGeneration(id: string | null | undefined = this.#started.generationId) {
    if (!id) return void this.#openUnanswered()
    this.update({ generation: undefined, opening: { id } })
    void this.#follow(id)
  }

  /** Shows a video that is known already, and follows it as long as it is in work. */
  showGeneration(generation: VideoGeneration) {
    this.update({ generation, opening: undefined })
    void this.#follow(generation.id)
  }

  /** Back to the form. Whatever is still in work goes on, and lies in the gallery. */
  startNew() {
    this.#following.abort()
    this.#started.forget()
    this.clearNotices()
    this.update({ generation: undefined, opening: undefined })
    this.price.forget()
    this.price.keep()
  }

  /** A job whose answer got lost may have begun all the same. Nobody waits for what the list says. */
  async #openUnanswered() {
    const found = await this.#findUnanswered().catch(unlessRefused)
    const isIdle = this.isOpen && !this.state.generation && !this.state.opening && !this.actions.state.action
    if (found && isIdle) this.showGeneration(found)
  }

  async #findUnanswered(wanted?: Parameters<StartedVideo['isUnanswered']>[0]): Promise<VideoGeneration | undefined> {
    if (!this.#started.isUnanswered(wanted)) return undefined
    return this.#started.find(await this.container.read(videoRepositoryProvider).listVideoGenerations(this.tool.kind))
  }

  async #follow(id: string) {
    this.#following.abort()
    const { signal } = (this.#following = new AbortController())
    const repository = this.container.read(videoRepositoryProvider)
    const read = () =>
      repository.fetchVideoGeneration(id).catch((error: ApiException) => {
        if (!signal.aborted && this.state.opening) this.update({ opening: { id, error } })
        throw error
      })
    const generations = followRecord(read, {
      isActive,
      wait: (reads) => (reads === 0 ? 0 : Math.min(2 * reads + 3, 15) * 1000),
      signal,
    })
    let wasActive = this.state.generation !== undefined && isActive(this.state.generation)
    try {
      for await (const generation of generations) {
        this.update({ generation, opening: undefined })
        if (wasActive && !isActive(generation)) reloadAiCredits(this.container)
        wasActive = isActive(generation)
      }
      if (!signal.aborted && this.#started.generationId === id) this.#started.forget()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (signal.aborted) return
      const isKnown = this.state.generation !== undefined || this.#started.generationId === id
      if (this.#started.generationId === id) this.#started.forget()
      this.update({ generation: undefined, opening: undefined })
      // Its owner has deleted it meanwhile, in their list or on another phone.
      if (isKnown && failure.kind === 'NOT_FOUND') reloadAiCredits(this.container)
      else this.refuse(failure)
    }
  }

  /** Pays only what the user has seen. */
  async #runAsAgreed(seen: PricedVideo | undefined, ask: () => Promise<PricedVideo | undefined>) {
    const price = await ask()
    // A shortfall shows beside the button, which now offers the payment.
    if (!price || price.quote.shortfall) return
    const { credits } = price.quote
    const isAgreed = Number(credits) === 0 || credits === seen?.quote.credits
    if (isAgreed || (await this.#agreesTo(price.quote))) await this.#run(price)
  }

  async #agreesTo({ credits }: VideoQuote): Promise<boolean> {
    const n = formatWholeNumberText(credits, { roundUp: true })
    const isAgreed = await showConfirmSheet({
      title: copyText('هزینه به‌روز شد'),
      message: copyText('هزینهٔ تازه: {n} اعتبار. ادامه می‌دهید؟', { n }),
      confirmLabel: copyText('ادامه'),
    })
    return isAgreed && this.isOpen
  }

  async #run(price: PricedVideo) {
    const started = await this.actions.perform('run', ({ signal }) => this.#begin(price, signal), { isRun: true })
    if (started === 'newPrice') {
      return this.#runAsAgreed(undefined, () => this.actions.perform('run', () => this.price.renew()))
    }
    if (started === 'changed') this.tell(copyText('انتخاب‌های شما به‌روز شد؛ آن‌ها را ببینید و دکمه را دوباره بزنید.'))
    if (started === 'shortfall') await this.price.renew()
    if (!started || typeof started === 'string') return
    reloadAiCredits(this.container)
    if ('createdAt' in started) {
      this.showGeneration(started)
      return this.tell(copyText('این ویدئوی درخواست قبلی شماست. برای درخواست تازه، «ویدئوی تازه» را بزنید.'))
    }
    this.screen.onStarted?.(price.order)
    const id = startedGeneration(started.raw)
    if (id) this.showGeneration(VideoGeneration.fromJson({ id, tool: this.tool.kind.apiWord }))
    else this.tell(copyText('ساخت ویدئو شروع شد؛ در «ویدئوهای من» دنبالش کنید.'))
  }

  async #begin({ order, quote, subject }: PricedVideo, signal: AbortSignal) {
    const { id: project } = await this.project.ensure()
    // A change whose answer was lost had been made after all.
    if (this.price.subject() !== subject) return 'changed'
    const video = { subject, contents: this.price.contents() }
    // Whoever was told that an order failed, and then changed it, doesn't want to pay for both.
    const earlier = await this.#findUnanswered(video)
    if (earlier) return earlier
    try {
      return await this.#started.start({ project, ...order, quote: quote.token }, video, signal)
    } catch (failure) {
      const codes = codesOf(failure)
      if (codes.some((code) => newPriceCodes.includes(code))) return 'newPrice'
      if (codes.some((code) => shortfallCodes.includes(code))) return 'shortfall'
      throw failure
    }
  }

  async #payAndRun(navigator: Navigator, seen: PricedVideo) {
    const pay = async () => {
      const { id: projectId } = await this.project.ensure()
      const { order, quote } = seen
      const isPaid = await this.#topUp.pay(navigator, { projectId, order, shortfall: quote.shortfall })
      if (!isPaid) return undefined
      reloadAiCredits(this.container)
      return this.price.renew()
    }
    await this.#runAsAgreed(seen, async () => {
      const price = await this.actions.perform('pay', pay)
      if (price?.quote.shortfall) {
        this.tell(copyText('پرداخت هنوز تأیید نشده است؛ چند لحظه بعد دوباره «پرداخت و ساخت» را بزنید.'))
      }
      return price
    })
  }
}

/** Whichever way the server names a refusal. */
const codesOf = (failure: unknown): string[] => {
  if (!(failure instanceof ApiException)) return []
  const { errorCode, toolCode, kind } = failure
  return [errorCode, toolCode, kind].flatMap((code) => code?.toLowerCase() ?? [])
}
