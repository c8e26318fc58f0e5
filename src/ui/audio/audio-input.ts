import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { MicrophoneRefused } from '#platform/recorder.ts'
import { extensionOf, wrongFormatText } from '#ui/attachments/attachment-rules.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { currentPage, type OpenPage } from '#ui/overlays/current-page.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { TimedRecording } from './timed-recording.ts'

/** What an AI tool takes as audio; a limit of 0 is none. */
export interface AudioInputSettings {
  readonly formats: readonly string[]
  readonly maxMb: number
  readonly maxMinutes: number
  readonly recordAllowed: boolean
}

export interface AudioInputValue {
  /** Sent along with the file; "share" came from another application. */
  readonly kind: 'recording' | 'file_upload' | 'share'
  readonly file: File
  /** In milliseconds, of recordings only. */
  readonly duration?: number
}

interface AudioInputState {
  readonly isRecording: boolean
  /** In milliseconds. */
  readonly elapsed: number
  readonly errorText?: string
}

const usualFormats = ['mp3', 'm4a', 'wav', 'ogg', 'aac']

/** Undefined without a limit. */
export function maxRecordingDuration({ maxMinutes }: AudioInputSettings): number | undefined {
  return maxMinutes > 0 ? Math.round(maxMinutes * 60_000) : undefined
}

/** Records or picks the audio for a tool. */
export class AudioInput extends Notifier<AudioInputState> {
  #settings: AudioInputSettings
  readonly #recording = new TimedRecording()
  #report: (value: AudioInputValue | null) => void = () => {}
  #releaseBack = () => {}

  constructor(settings: AudioInputSettings) {
    super({ isRecording: false, elapsed: 0 })
    this.#settings = settings
  }

  /** Takes the newest limits: a guest who signs in may record for longer. */
  limitTo(settings: AudioInputSettings) {
    this.#settings = settings
  }

  /** Takes the newest receiver of what is recorded or picked. */
  reportTo(report: (value: AudioInputValue | null) => void) {
    this.#report = report
  }

  /** Reports what was said until then: it need not get lost with the page. */
  protected override onClose() {
    void this.finishRecording()
  }

  async startRecording() {
    if (!this.#recording.isIdle) return
    this.update({ errorText: undefined })
    const longest = maxRecordingDuration(this.#settings)
    const page = currentPage()
    try {
      await this.#recording.start({
        isWanted: () => this.isOpen,
        onElapsed: (elapsed) => this.update({ isRecording: true, elapsed }),
        longest: longest && longest > 1000 ? longest - 1000 : longest,
        onFull: () => this.finishRecording(),
      })
      if (this.state.isRecording) this.#stayOnBack(page)
    } catch (error) {
      this.#fail(
        error instanceof MicrophoneRefused
          ? 'اجازهٔ دسترسی به میکروفون داده نشد. از تنظیمات گوشی اجازه دهید.'
          : 'ضبط صدا شروع نشد.',
      )
    }
  }

  async finishRecording() {
    if (!this.#recording.isRunning) return
    const duration = this.#recording.elapsed
    const file = await this.#end()
    if (!file?.size || duration < 1000) this.#fail('صدایی ضبط نشد.')
    else this.#report({ kind: 'recording', file, duration })
  }

  async discardRecording() {
    if (await mayDeleteRecording()) await this.#end()
  }

  /** Makes room for another sound. A file can be picked again, a recording is gone. */
  async replace({ kind }: AudioInputValue) {
    if (kind !== 'recording' || (await mayDeleteRecording())) this.#report(null)
  }

  /** One press on "back" ends no long recording. */
  #stayOnBack(page: OpenPage) {
    this.#releaseBack = page.closeOnBack(() => {
      if (!page.isOpen()) return true
      void this.#askToFinish()
      return false
    })
  }

  async #askToFinish() {
    const isFinished = await showConfirmSheet({
      title: copyText('ضبط ادامه دارد'),
      message: copyText('ضبط تمام شود؟ صدای شما همین‌جا می‌ماند.'),
      confirmLabel: copyText('پایان ضبط'),
      cancelLabel: copyText('ادامهٔ ضبط'),
    })
    if (isFinished) await this.finishRecording()
  }

  async #end(): Promise<File | undefined> {
    this.#releaseBack()
    const file = await this.#recording.end()
    if (this.isOpen) this.update({ isRecording: false })
    return file
  }

  async pickFile() {
    this.update({ errorText: undefined })
    const { formats, maxMb } = this.#settings
    const extensions = formats.length > 0 ? formats : usualFormats
    try {
      const [file] = await pickers.files({ extensions, isMultiple: false })
      if (!file || !this.isOpen) return
      const isTaken = extensions.some((extension) => extension.toLowerCase() === extensionOf(file.name))
      if (!isTaken) this.update({ errorText: wrongFormatText(file.name) })
      else if (maxMb > 0 && file.size > maxMb * 1024 * 1024) this.#fail('حجم فایل بیشتر از {n} مگابایت است.', maxMb)
      else this.#report({ kind: 'file_upload', file })
    } catch {
      if (this.isOpen) showToast(copyText('انتخاب فایل ممکن نشد.'), 'danger')
    }
  }

  #fail(text: string, n = 0) {
    if (this.isOpen) this.update({ errorText: copyText(text, { n }) })
  }
}

/** What was said can't be had back. */
export const mayDeleteRecording = () =>
  showConfirmSheet({
    title: copyText('حذف صدای ضبط‌شده'),
    message: copyText('این صدا حذف شود؟ دیگر برنمی‌گردد.'),
    confirmLabel: copyText('حذف'),
    danger: true,
  })
