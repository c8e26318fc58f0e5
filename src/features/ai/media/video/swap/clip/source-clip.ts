import type { ApiException } from '#core/api/api-exception.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { type PreparedClip, videoDeviceProvider } from '../../device/video-device.ts'
import type { VideoJob } from '../../job/video-job.ts'
import { VideoUploads } from '../../job/video-uploads.ts'
import { askVideoSource } from '../../parts/ask-video-source.tsx'
import type { VideoProject } from '../../video-project.ts'
import type { ClipPart } from '../../video-repository.ts'
import { tooLongText, videoFormatNames } from '../../video-texts.ts'
import type { VideoToolConfig } from '../../video-tool-config.ts'
import type { TrackSwap } from '../swap-tool.ts'

interface SourceFile {
  readonly file: File
  readonly seconds: number
}

interface PickedClip extends SourceFile {
  /** Each clip gets a timeline of its own, also the same one once more. */
  readonly number: number
}

interface SourceClipValues {
  readonly clip?: PickedClip
  /** The clip as it was filmed just now, until it is sent: not every phone keeps it. */
  readonly filmed: SourceFile | null
  /** Chosen on the timeline. */
  readonly part?: ClipPart
  readonly isTrimming: boolean
  /** On its way to the server, through the phone's own work and the upload. */
  readonly isPreparing: boolean
  /** What the phone does with it now. */
  readonly phoneLabel?: string
}

/** How an upload went; a file that the server can't read may come through in another way. */
type Outcome = 'sent' | 'stopped' | 'unsupported'

const megabyte = 1024 * 1024
const unreadableText = 'این ویدئو خوانده نشد؛ ویدئوی دیگری انتخاب کنید.'

/** The clip that a swap works on: picked, cut to the part that counts, and sent. */
export class SourceClip extends DraftNotifier<SourceClipValues> {
  readonly uploads: VideoUploads
  #refusal: ApiException | undefined
  #preparing = new AbortController()
  /** The part that the project holds. */
  #sentPart: ClipPart | undefined
  /** What there was before the last part was sent: it comes back when that ends early. */
  #before: { readonly project?: VideoProject; readonly part?: ClipPart } = {}
  #count = 0

  constructor(
    container: Container,
    private readonly tool: VideoToolConfig,
    private readonly job: VideoJob,
    private readonly track: TrackSwap,
  ) {
    super(container, { filmed: null, isTrimming: false, isPreparing: false })
    this.keepDraft(`tool/${tool.slug}/clip`, ({ filmed }) => ({ filmed }))
    this.uploads = new VideoUploads(container, tool, job.project, {
      tell: (notice) => job.tell(notice),
      refuse: (failure) => {
        this.#refusal = failure
      },
    })
  }

  protected override onOpen() {
    this.uploads.open()
  }

  protected override onClose() {
    this.#preparing.abort()
    this.uploads.close()
  }

  /** Back to the timeline of a clip that was filmed before the page was left. */
  takeBack() {
    const { filmed } = this.state
    if (filmed) this.#show(filmed)
  }

  /** What was there before stays until there is another one. */
  async pick() {
    if (this.#isBusy) return
    this.track('video_picker_opened')
    const source = await askVideoSource(copyText('انتخاب ویدئو'), 'swap', ['gallery', 'files', 'camera'])
    if (!source || !this.isOpen) return
    this.job.clearNotices()
    let file: File | undefined
    try {
      const extensions = videoFormatNames(this.tool.editor)
      ;[file] = await (source === 'files'
        ? pickers.files({ extensions, isMultiple: false })
        : pickers.video({ isFilmedNow: source === 'camera' }))
    } catch {
      const text = source === 'camera' ? 'دسترسی به دوربین ممکن نشد.' : 'انتخاب ویدئو ممکن نشد.'
      if (this.isOpen) this.job.actions.refuse(copyText(text), 'picker')
    }
    if (file && this.isOpen) await this.#accept(file, source === 'camera')
  }

  /** Back to the timeline, as long as the clip is at hand. */
  retrim() {
    const { clip } = this.state
    if (!clip || this.#isBusy) return
    this.track('trim_started', { source_seconds: String(Math.round(clip.seconds)) })
    this.job.clearNotices()
    this.update({ isTrimming: true })
  }

  /** Sends the chosen part. Without success the user is back on the timeline. */
  async send(part: ClipPart) {
    const { clip } = this.state
    if (!clip || this.#isBusy) return
    const { project } = this.job
    this.job.clearNotices()
    const isSame = part.start === this.#sentPart?.start && part.end === this.#sentPart.end
    if (isSame && project.state?.people.length) {
      this.update({ isTrimming: false, part })
      return
    }
    const length = part.end - part.start
    this.track('trim_completed', {
      clip_seconds: length.toFixed(1),
      source_seconds: String(Math.round(clip.seconds)),
    })
    const { signal } = (this.#preparing = new AbortController())
    this.#before = { project: project.state, part: this.#sentPart }
    project.forget()
    this.#sentPart = part
    this.update({ part, isTrimming: false, isPreparing: true })
    const isSent = await this.#prepare(clip.file, part, signal)
    if (signal.aborted) return
    if (!isSent) return this.#backToTimeline()
    this.update({ filmed: null, isPreparing: false })
  }

  /** Ends all that is under way, and waits no longer for what the server does: nothing more is sent. */
  cancel() {
    if (!this.state.clip) return
    this.#preparing.abort()
    this.uploads.cancel()
    this.#backToTimeline()
  }

  #backToTimeline() {
    const { project, part } = this.#before
    if (project) this.job.project.show(project)
    else this.job.project.forget()
    this.#sentPart = part
    this.update({ isTrimming: true, isPreparing: false, phoneLabel: undefined })
  }

  get #isBusy(): boolean {
    const { actions, uploads } = this.job
    return this.state.isPreparing || actions.state.action !== undefined || uploads.state.progress !== undefined
  }

  async #accept(file: File, isFilmed: boolean) {
    const { editor } = this.tool
    this.track('video_selected', { file_mb: String(Math.round(file.size / megabyte)) })
    const formats = videoFormatNames(editor)
    const [, ending] = /\.([^.]*)$/.exec(file.name.toLowerCase()) ?? []
    if (ending !== undefined && !formats.includes(ending)) {
      const f = formats.map((format) => format.toUpperCase()).join('، ')
      return this.#refuse(copyText('قالب ویدئو باید یکی از این‌ها باشد: {f}', { f }), 'UNSUPPORTED_FORMAT')
    }
    const measured = await this.job.change('measure', async () => ({
      seconds: await this.container.read(videoDeviceProvider).duration(file),
    }))
    if (!measured || !this.isOpen) return
    const { seconds } = measured
    if (seconds === undefined) return this.#refuse(copyText(unreadableText), 'UNREADABLE')
    const rounded = { source_seconds: String(Math.round(seconds)) }
    if (seconds > editor.maxSourceSeconds + 0.5) {
      this.track('video_rejected_duration', { ...rounded, error_code: 'VIDEO_TOO_LONG' })
      return this.#refuse(tooLongText(editor), 'VIDEO_TOO_LONG')
    }
    this.track('trim_started', rounded)
    this.job.project.forget()
    this.#sentPart = undefined
    this.#before = {}
    const clip = { file, seconds }
    this.update({ filmed: isFilmed ? clip : null })
    this.#show(clip)
  }

  #show(clip: SourceFile) {
    this.#count += 1
    this.update({ clip: { ...clip, number: this.#count }, part: undefined, isTrimming: true })
  }

  /** Compressed by the phone, else cut by it, else whole: whatever works first. */
  async #prepare(file: File, part: ClipPart, signal: AbortSignal): Promise<boolean> {
    const { editor } = this.tool
    const device = this.container.read(videoDeviceProvider)
    const length = part.end - part.start

    if (editor.compressesOnPhone) {
      const compress = () => device.compress(file, part, editor.compressedShortSide, signal)
      const failure = ['compress_failed', 'CLIENT_COMPRESS_FAILED'] as const
      const made = await this.#make(copyText('در حال کم‌حجم‌کردن ویدئو…'), compress, failure, signal)
      if (signal.aborted) return false
      if (made && made.file.size < file.size) {
        const counting = { start: 0, end: Math.min(made.seconds, length) }
        const outcome = await this.#upload(made.file, counting, 'client_compress', length)
        if (outcome !== 'unsupported') return outcome === 'sent'
      }
    }
    if (editor.trimsOnPhone && file.size >= editor.trimsOnPhoneFromMb * megabyte) {
      const failure = ['trim_failed', 'CLIENT_TRIM_FAILED'] as const
      const cut = () => device.trim(file, part, signal)
      const made = await this.#make(copyText('در حال برش ویدئو…'), cut, failure, signal)
      if (signal.aborted) return false
      if (made) {
        const counting = { start: Math.max(0, made.seconds - length), end: made.seconds }
        const outcome = await this.#upload(made.file, counting, 'client', length)
        if (outcome !== 'unsupported') return outcome === 'sent'
      }
    }
    if (file.size > editor.maxSourceMb * megabyte) {
      const text = 'حجم این ویدئو برای ارسال کامل بیش از {n} مگابایت است؛ ویدئوی کوتاه‌تری انتخاب کنید.'
      return this.#refuse(copyText(text, { n: editor.maxSourceMb }), 'FILE_TOO_LARGE')
    }
    const outcome = await this.#upload(file, part, 'server', length)
    return outcome === 'unsupported' ? this.#refuse(copyText(unreadableText), 'UNSUPPORTED_CODEC') : outcome === 'sent'
  }

  /** Nothing where the phone can't do it. */
  async #make(
    phoneLabel: string,
    work: () => Promise<PreparedClip>,
    [event, errorCode]: readonly [string, string],
    signal: AbortSignal,
  ): Promise<PreparedClip | undefined> {
    this.update({ phoneLabel })
    try {
      return await work()
    } catch {
      if (!signal.aborted) this.track(event, { error_code: errorCode })
      return undefined
    } finally {
      if (!signal.aborted) this.update({ phoneLabel: undefined })
    }
  }

  async #upload(file: File, trim: ClipPart, method: string, length: number): Promise<Outcome> {
    const isWhole = method === 'server'
    this.#refusal = undefined
    const label = copyText('در حال بارگذاری ویدئو')
    const { clip, part } = this.state
    const origin = new Blob([clip!.file, JSON.stringify(part)])
    const sent = await this.uploads.send(file, { purpose: 'source_video', label, trim, isWhole, origin })
    if (sent) {
      const file_mb = (file.size / megabyte).toFixed(1)
      this.track('clip_uploaded', { trim_method: method, clip_seconds: length.toFixed(1), file_mb })
      return 'sent'
    }
    // `send` has filled it meanwhile.
    const refusal = this.#refusal as ApiException | undefined
    if (refusal?.errorCode === 'UNSUPPORTED_CODEC') {
      if (!isWhole) this.track('trim_failed', { error_code: 'UNSUPPORTED_CODEC' })
      return 'unsupported'
    }
    if (refusal?.errorCode === 'UNREADABLE') this.#refuse(copyText(unreadableText), 'UNREADABLE')
    else if (refusal) this.job.refuse(refusal)
    return 'stopped'
  }

  #refuse(text: string, code: string): false {
    this.job.actions.refuse(text, code)
    return false
  }
}
