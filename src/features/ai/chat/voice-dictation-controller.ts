import type { ApiClient } from '#core/api/client.ts'
import { failureMessage } from '#core/api/failures.ts'
import { asIs, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { LastTaken } from '#features/ai/hub/input/last-taken.ts'
import { isLost } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import { thinkingTimeout } from '#features/ai/hub/thinking-timeout.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { haptics } from '#platform/haptics.ts'
import { MicrophoneRefused } from '#platform/recorder.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { mayDeleteRecording } from '#ui/audio/audio-input.ts'
import { TimedRecording } from '#ui/audio/timed-recording.ts'
import { showToast } from '#ui/overlays/toast.ts'

interface DictationValues {
  readonly recording: boolean
  /** Of the running recording, in milliseconds. */
  readonly elapsed: number
  readonly transcribing: boolean
  /** Something was said that is not written yet. */
  readonly waiting: boolean
}

interface Dictation {
  readonly file: File
  /** The same until there is an answer: one that got lost is not paid for again. */
  readonly key: string
  /** Once the server has it. */
  voiceId?: string
}

const shortestRecording = 1000
/** One that goes on longer is ended and transcribed by itself. */
const longestRecording = 170_000

/** Turns speech into text for a field: `useNotifier(() => new VoiceDictationController(container, insert))`. */
export class VoiceDictationController extends SendingNotifier<DictationValues> {
  readonly #insert: (transcript: string) => void
  readonly #recording = new TimedRecording()
  /** Stays until its words are written. */
  #spoken: LastTaken<Dictation>
  #leaveSession = () => {}

  /** `insert` gets what was said, whoever ended the recording. */
  constructor(
    container: Container,
    insert: (transcript: string) => void,
    private readonly place = 'dictation',
  ) {
    super(container, { recording: false, elapsed: 0, transcribing: false, waiting: false })
    this.#insert = insert
    this.#spoken = new LastTaken(container, place)
  }

  protected override onOpen() {
    this.#takeBack()
    this.#leaveSession = this.container.listen(sessionCounterProvider, () => {
      void this.#end()
      this.#takeBack()
    })
  }

  protected override onClose() {
    this.#leaveSession()
    void this.#end()
  }

  /** The one button that starts a recording and ends it, or has the one written that still waits for that. */
  toggleDictation(): Promise<void> {
    if (this.state.recording) return this.stopAndTranscribe()
    return this.state.waiting ? this.transcribe() : this.start()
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
    await this.transcribe()
  }

  /** Has written what was said last. */
  async transcribe() {
    const write = async (isWanted: () => boolean) => {
      await this.#end()
      const { value: spoken } = this.#spoken
      return spoken && isWanted() ? transcribeVoice(this.container.read(apiClientProvider), spoken, isWanted) : ''
    }
    await this.send('transcribing', write, {
      onDone: (transcript) => {
        this.#forget()
        if (transcript) this.#insert(transcript)
        else showToast(copyText('صدایی تشخیص داده نشد.'), 'warning')
      },
      onRefused: (refusal) => {
        const message = copyText(failureMessage(refusal))
        const { value: spoken } = this.#spoken
        // There is nothing in it that could be written.
        if (refusal.category === 'validation') this.#forget()
        else if (spoken && !isLost(refusal)) this.#spoken.keep({ file: spoken.file, key: newRequestId() })
        const again = { label: copyText('دوباره'), onPress: () => void this.transcribe() }
        showToast(message, 'danger', this.state.waiting ? again : undefined)
      },
    })
  }

  async cancelDictation() {
    if (!(await mayDeleteRecording())) return
    await this.#end()
    this.#forget()
  }

  protected override showFailure() {
    showToast(copyText('تبدیل صدا به متن ممکن نشد.'), 'danger')
  }

  async #end() {
    const { isRunning, elapsed } = this.#recording
    if (!isRunning) return
    const spoken = this.#spoken
    this.update({ recording: false, elapsed: 0 })
    const file = await this.#recording.end()
    if (!file?.size || elapsed < shortestRecording) return
    spoken.keep({ file, key: newRequestId() })
    this.update({ waiting: this.#spoken.value !== undefined })
  }

  #forget() {
    this.#spoken.forget()
    this.update({ waiting: false })
  }

  /** Of whoever uses the phone now. */
  #takeBack() {
    this.#spoken = new LastTaken(this.container, this.place)
    this.update({ waiting: this.#spoken.value !== undefined })
  }
}

async function transcribeVoice(api: ApiClient, spoken: Dictation, isWanted: () => boolean): Promise<string> {
  if (!spoken.voiceId) {
    const form = new FormData()
    await appendFilesField(form, 'voice', [spoken.file])
    const { data: upload } = await api.post('/ai/voice', asIs, { body: form })
    spoken.voiceId = readStringField(readMadeRecord(upload, 'file'), 'id')
  }
  if (!isWanted()) return ''
  const { data } = await api.post(apiPath`/ai/voice/${spoken.voiceId}/transcribe`, asIs, {
    body: { idempotency_key: spoken.key },
    answerTimeout: thinkingTimeout,
  })
  // It goes into a field and out with the message: marks for the screen have no business there.
  return withoutDirectionMarks(readStringField(data, 'transcript')).trim()
}
