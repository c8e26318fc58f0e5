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
import { MicrophoneRefused } from '#platform/recorder.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { TimedRecording } from '#ui/audio/timed-recording.ts'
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
  readonly #recording = new TimedRecording()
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
    if (!this.#recording.isIdle || this.state.transcribing) return
    haptics.mediumImpact()
    const isSameUser = sameSession(this.container)
    try {
      await this.#recording.start({
        isWanted: () => this.isOpen && isSameUser(),
        onElapsed: (elapsed) => this.update({ recording: true, elapsed }),
        longest: longestRecording,
        onFull: () => this.stopAndTranscribe(),
      })
    } catch (error) {
      if (!this.isOpen) return
      if (error instanceof MicrophoneRefused) {
        showToast(copyText('برای پیام صوتی، دسترسی میکروفون لازم است.'), 'warning')
      } else showToast(copyText('ضبط صدا شروع نشد.'), 'danger')
    }
  }

  async stopAndTranscribe() {
    if (!this.#recording.isRunning) return
    haptics.lightImpact()
    const isLongEnough = this.#recording.elapsed >= shortestRecording
    const transcribe = async (isWanted: () => boolean) => {
      const recording = await this.#end()
      if (!recording?.size || !isLongEnough || !isWanted()) return ''
      return transcribeVoice(this.container.read(apiClientProvider), recording, isWanted)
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

  #end(): Promise<File | undefined> {
    if (this.#recording.isRunning) this.update({ recording: false, elapsed: 0 })
    return this.#recording.end()
  }
}

async function transcribeVoice(api: ApiClient, recording: File, isWanted: () => boolean): Promise<string> {
  const form = new FormData()
  await appendFilesField(form, 'voice', [recording])
  const { data: upload } = await api.post('/ai/voice', asIs, { body: form })
  const voiceId = readStringField(readMadeRecord(upload, 'file'), 'id')
  if (!isWanted()) return ''
  const { data } = await api.post(apiPath`/ai/voice/${voiceId}/transcribe`, asIs, {
    body: { idempotency_key: newRequestId() },
  })
  // It goes into a field and out with the message: marks for the screen have no business there.
  return withoutDirectionMarks(readStringField(data, 'transcript')).trim()
}
