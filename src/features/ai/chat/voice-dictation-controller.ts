import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { haptics } from '#platform/haptics.ts'
import { MicrophoneRefused, type RunningRecording, recorder } from '#platform/recorder.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { showToast } from '#ui/overlays/toast.ts'

interface DictationValues {
  readonly recording: boolean
  /** Of the running recording, in milliseconds. */
  readonly elapsed: number
  readonly transcribing: boolean
}

const shortestRecording = 1000
/** One that goes on longer is ended and transcribed by itself. */
const longestRecording = 170_000

/** Turns speech into text for a field: `useNotifier(() => new VoiceDictationController(container, insert))`. */
export class VoiceDictationController extends SendingNotifier<DictationValues> {
  readonly #insert: (transcript: string) => void
  #isStarting = false
  #running: RunningRecording | undefined
  #startedAt = 0
  #clock: ReturnType<typeof setInterval> | undefined
  #limit: ReturnType<typeof setTimeout> | undefined
  #leaveSession = () => {}

  /** `insert` gets what was said, whoever ended the recording. */
  constructor(container: Container, insert: (transcript: string) => void) {
    super(container, { recording: false, elapsed: 0, transcribing: false })
    this.#insert = insert
  }

  protected override onOpen() {
    this.#leaveSession = this.container.listen(sessionCounterProvider, () => this.cancelDictation())
  }

  protected override onClose() {
    this.#leaveSession()
    void this.cancelDictation()
  }

  /** The one button that starts a recording and ends it. */
  toggleDictation(): Promise<void> {
    return this.state.recording ? this.stopAndTranscribe() : this.start()
  }

  async start() {
    if (this.#isStarting || this.#running || this.state.transcribing) return
    this.#isStarting = true
    haptics.mediumImpact()
    const isSameUser = sameSession(this.container)
    try {
      const running = await recorder.start()
      // The page or its user may have gone while the user was asked for the microphone.
      if (!this.isOpen || !isSameUser()) return void running.stop()
      this.#running = running
      this.#startedAt = Date.now()
      this.update({ recording: true, elapsed: 0 })
      this.#clock = setInterval(() => this.update({ elapsed: Date.now() - this.#startedAt }), 1000)
      this.#limit = setTimeout(() => this.stopAndTranscribe(), longestRecording)
    } catch (error) {
      if (!this.isOpen) return
      if (error instanceof MicrophoneRefused) {
        showToast(copyText('برای پیام صوتی، دسترسی میکروفون لازم است.'), 'warning')
      } else showToast(copyText('ضبط صدا شروع نشد.'), 'danger')
    } finally {
      this.#isStarting = false
    }
  }

  async stopAndTranscribe() {
    if (!this.#running) return
    haptics.lightImpact()
    const isLongEnough = Date.now() - this.#startedAt >= shortestRecording
    const transcribe = async (isWanted: () => boolean) => {
      const recording = await this.#end()
      if (!recording?.size || !isLongEnough || !isWanted()) return ''
      return transcribeVoice(this.container.read(apiClientProvider), recording)
    }
    await this.send('transcribing', transcribe, {
      onDone: (transcript) => {
        if (transcript) this.#insert(transcript)
        else showToast(copyText('صدایی تشخیص داده نشد.'), 'warning')
      },
    })
  }

  async cancelDictation() {
    await this.#end()
  }

  protected override showFailure(failure: unknown) {
    if (failure instanceof ApiException) super.showFailure(failure)
    else showToast(copyText('تبدیل صدا به متن ممکن نشد.'), 'danger')
  }

  async #end(): Promise<File | undefined> {
    const running = this.#running
    this.#running = undefined
    clearInterval(this.#clock)
    clearTimeout(this.#limit)
    if (running) this.update({ recording: false, elapsed: 0 })
    return running?.stop().catch(() => undefined)
  }
}

async function transcribeVoice(api: ApiClient, recording: File): Promise<string> {
  const form = new FormData()
  await appendFilesField(form, 'voice', [recording])
  const { data: upload } = await api.post('/ai/voice', asIs, { body: form })
  const voiceId = readStringField(readMadeRecord(upload, 'file'), 'id')
  const { data } = await api.post(apiPath`/ai/voice/${voiceId}/transcribe`, asIs, {
    body: { idempotency_key: newRequestId() },
  })
  // It goes into a field and out with the message: marks for the screen have no business there.
  return withoutDirectionMarks(readStringField(data, 'transcript')).trim()
}
