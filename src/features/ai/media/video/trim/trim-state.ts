import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { Debouncer } from '#ui/fields/debouncer.ts'
import { videoDeviceProvider } from '../device/video-device.ts'
import type { ClipPart } from '../video-repository.ts'
import type { VideoEditorConfig } from '../video-tool-config.ts'
import { secondsText } from './clip-time.ts'
import { TrimRange, type TrimTarget } from './trim-range.ts'

interface TrimValues {
  readonly part: ClipPart
  /** The second at the left end of the timeline. */
  readonly windowStart: number
  /** Pictures of the clip, evenly over the timeline. */
  readonly pictures: readonly (HTMLCanvasElement | undefined)[]
  /** Shown for a moment. */
  readonly remark?: string
}

const pictureCount = 8
/** How near the finger has to come to one of the ends, in pixels. */
const reach = 22

/** The part of a clip that the user chooses on the timeline. Places on it are given as parts of its width. */
export class TrimState extends Notifier<TrimValues> {
  readonly range: TrimRange
  readonly #longest: number
  readonly #looking = new Debouncer(250)
  readonly #remarkEnd = new Debouncer(1800)
  #reading = new AbortController()
  #held: { readonly target: TrimTarget; readonly before: ClipPart; readonly offset: number } | undefined

  constructor(
    private readonly container: Container,
    private readonly file: File,
    duration: number,
    editor: VideoEditorConfig,
    earlier?: ClipPart,
  ) {
    const range = new TrimRange(duration, editor)
    const part = range.begin(earlier)
    super({ part, windowStart: range.windowAround(part), pictures: [] })
    this.range = range
    this.#longest = editor.maxTrimSeconds
  }

  protected override onOpen() {
    void this.#showPictures()
  }

  protected override onClose() {
    this.#reading.abort()
    this.#looking.cancel()
    this.#remarkEnd.cancel()
  }

  /** The finger comes down: on an end, or on a place that the part then moves to. */
  grab(place: number, width: number) {
    const { part, windowStart } = this.state
    const time = this.#timeAt(place)
    const distance = (end: number) => (Math.abs(end - time) / this.range.windowLength) * width
    const [toStart, toEnd] = [distance(part.start), distance(part.end)]
    let target: TrimTarget = 'move'
    if (toStart <= reach && toStart <= toEnd) target = 'start'
    else if (toEnd <= reach) target = 'end'
    const isOutside = time < part.start || time > part.end
    if (target === 'move' && isOutside) {
      const moved = this.range.moveTo(time - (part.end - part.start) / 2, part)
      this.update({ part: moved, windowStart: this.range.follow(windowStart, moved) })
    }
    this.#held = { target, before: part, offset: time - this.state.part.start }
  }

  drag(place: number) {
    if (!this.#held) return
    const { target, offset } = this.#held
    const time = clamp(this.#timeAt(place), 0, this.range.duration)
    if (target === 'move') this.#choose(this.range.moveTo(time - offset, this.state.part))
    else this.#stretch(target, time)
  }

  /** The time at which the preview is to stand now. */
  letGo(): number | undefined {
    const target = this.#held?.target
    this.#held = undefined
    return target && (target === 'end' ? this.state.part.end : this.state.part.start)
  }

  /** The finger only wanted to scroll the page. */
  cancel() {
    if (this.#held) this.#choose(this.#held.before)
    this.#held = undefined
  }

  /** For keyboards and screen readers. */
  nudge(target: 'start' | 'end', seconds: number) {
    this.#stretch(target, this.state.part[target] + seconds)
  }

  /** Shows another part of a long clip, given by its middle. */
  showAround(place: number) {
    this.#showFrom(this.range.windowAt(place * this.range.duration - this.range.windowLength / 2))
  }

  #timeAt(place: number): number {
    return this.state.windowStart + place * this.range.windowLength
  }

  #stretch(target: 'start' | 'end', time: number) {
    const { part } = this.state
    const length = target === 'start' ? part.end - time : time - part.start
    if (length > this.#longest) {
      this.#remark(copyText('حداکثر {n} ثانیه می‌توانید انتخاب کنید.', { n: secondsText(this.#longest) }))
    }
    this.#choose(this.range.stretch(target, time, part))
  }

  #choose(part: ClipPart) {
    this.update({ part })
    this.#showFrom(this.range.follow(this.state.windowStart, part))
  }

  #showFrom(windowStart: number) {
    if (windowStart === this.state.windowStart) return
    this.update({ windowStart })
    this.#looking.run(() => void this.#showPictures())
  }

  #remark(remark: string) {
    this.update({ remark })
    this.#remarkEnd.run(() => this.update({ remark: undefined }))
  }

  /** The old pictures stay until the new ones are there. */
  async #showPictures() {
    this.#reading.abort()
    const { signal } = (this.#reading = new AbortController())
    const { windowLength, duration } = this.range
    const timeOf = (index: number) => this.state.windowStart + (windowLength / pictureCount) * (index + 0.5)
    const times = Array.from({ length: pictureCount }, (_, index) => clamp(timeOf(index), 0, duration))
    let index = 0
    for await (const picture of this.container.read(videoDeviceProvider).pictures(this.file, times, signal)) {
      if (signal.aborted) return
      const pictures = [...this.state.pictures]
      pictures[index++] = picture
      this.update({ pictures })
    }
  }
}
