import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { MicrophoneRefused, type RunningRecording, recorder } from '#platform/recorder.ts'
import { extensionOf, wrongFormatText } from '#ui/attachments/attachment-rules.ts'
import { showToast } from '#ui/overlays/toast.ts'

/** What an AI tool takes as audio; a limit of 0 is none. */
export interface AudioInputSettings {
  readonly formats: readonly string[]
  readonly maxMb: number
  readonly maxMinutes: number
  readonly recordAllowed: boolean
}

export interface AudioInputValue {
  readonly name: string
  /** Sent along with the file; "share" came from another application. */
  readonly kind: 'recording' | 'file_upload' | 'share'
  readonly file: Blob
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
  readonly #settings: AudioInputSettings
  #report: (value: AudioInputValue) => void = () => {}
  #isStarting = false
  #running: RunningRecording | undefined
  #startedAt = 0
  #clock: ReturnType<typeof setInterval> | undefined
  #limit: ReturnType<typeof setTimeout> | undefined

  constructor(settings: AudioInputSettings) {
    super({ isRecording: false, elapsed: 0 })
    this.#settings = settings
  }

  /** Takes the newest receiver of what is recorded or picked. */
  reportTo(report: (value: AudioInputValue) => void) {
    this.#report = report
  }

  protected override onClose() {
    void this.#end()
  }

  async startRecording() {
    if (this.#isStarting || this.#running) return
    this.#isStarting = true
    this.update({ errorText: undefined })
    try {
      const running = await recorder.start()
      // The page may have gone while the user was asked for the microphone.
      if (!this.isOpen) return void running.stop()
      this.#running = running
      this.#startedAt = Date.now()
      this.update({ isRecording: true, elapsed: 0 })
      this.#clock = setInterval(() => this.update({ elapsed: Date.now() - this.#startedAt }), 1000)
      const longest = maxRecordingDuration(this.#settings)
      if (longest) {
        this.#limit = setTimeout(() => this.finishRecording(), longest > 1000 ? longest - 1000 : longest)
      }
    } catch (error) {
      this.#fail(
        error instanceof MicrophoneRefused
          ? 'اجازهٔ دسترسی به میکروفون داده نشد. از تنظیمات گوشی اجازه دهید.'
          : 'ضبط صدا شروع نشد.',
      )
    } finally {
      this.#isStarting = false
    }
  }

  async finishRecording() {
    if (!this.#running) return
    const duration = Date.now() - this.#startedAt
    const file = await this.#end()
    if (!this.isOpen) return
    if (!file?.size || duration < 1000) this.#fail('صدایی ضبط نشد.')
    else this.#report({ name: file.name, kind: 'recording', file, duration })
  }

  async discardRecording() {
    await this.#end()
  }

  async #end(): Promise<File | undefined> {
    const running = this.#running
    this.#running = undefined
    clearInterval(this.#clock)
    clearTimeout(this.#limit)
    const file = await running?.stop().catch(() => undefined)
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
      if (!extensions.includes(extensionOf(file.name))) this.update({ errorText: wrongFormatText(file.name) })
      else if (maxMb > 0 && file.size > maxMb * 1024 * 1024) this.#fail('حجم فایل بیشتر از {n} مگابایت است.', maxMb)
      else this.#report({ name: file.name, kind: 'file_upload', file })
    } catch {
      if (this.isOpen) showToast(copyText('انتخاب فایل ممکن نشد.'), 'danger')
    }
  }

  #fail(text: string, n = 0) {
    if (this.isOpen) this.update({ errorText: copyText(text, { n }) })
  }
}
