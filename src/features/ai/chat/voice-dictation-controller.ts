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
  /** Stays until its words are written. */
  readonly spoken: Dictation | null
}

/** Something is being said, or its words are still to be written. */
export const isDictating = ({ recording, transcribing, spoken }: DictationValues): boolean =>
  recording || (spoken !== null && !transcribing)

interface Dictation {
  readonly file: File
  /** The same until there is an answer: one that got lost is not paid for again. */
  readonly key: string
  /** Once the server has it. */
  readonly voiceId?: string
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
  constructor(container: Container, insert: (transcript: string) => void, place = 'dictation') {
    super(container, { recording: false, elapsed: 0, transcribing: false, spoken: null })
    this.#insert = insert
    this.keepDraft(`spoken/${place}`, ({ spoken }) => ({ spoken }))
  }

  protected override onOpen() {
    this.#leaveSession = this.container.listen(sessionCounterProvider, () => void this.#end())
  }

  protected override onClose() {
    this.#leaveSession()
    void this.#end()
  }

  /** The one button that starts a recording and ends it, or has the one written that still waits for that. */
  toggleDictation(): Promise<void> {
    if (this.state.recording) return this.stopAndTranscribe()
    return this.state.spoken ? this.transcribe() : this.start()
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
      const { spoken } = this.state
      return spoken && isWanted() ? this.#write(spoken, isWanted) : ''
    }
    await this.send('transcribing', write, {
      onDone: (transcript) => {
        this.#forget()
        if (transcript) this.#insert(transcript)
        else showToast(copyText('صدایی تشخیص داده نشد.'), 'warning')
      },
      onRefused: (refusal) => {
        const message = copyText(failureMessage(refusal))
        const { spoken } = this.state
        // There is nothing in it that could be written.
        if (refusal.category === 'validation') this.#forget()
        else if (spoken && !isLost(refusal)) this.update({ spoken: { file: spoken.file, key: newRequestId() } })
        const again = { label: copyText('دوباره'), onPress: () => void this.transcribe() }
        showToast(message, 'danger', this.state.spoken ? again : undefined)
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
    this.update({ recording: false, elapsed: 0 })
    const file = await this.#recording.end()
    if (file?.size && elapsed >= shortestRecording) this.update({ spoken: { file, key: newRequestId() } })
  }

  #forget() {
    this.update({ spoken: null })
  }

  async #write({ file, key, ...sent }: Dictation, isWanted: () => boolean): Promise<string> {
    const api = this.container.read(apiClientProvider)
    const voiceId = sent.voiceId ?? (await uploadVoice(api, file))
    if (!isWanted()) return ''
    this.update({ spoken: { file, key, voiceId } })
    const { data } = await api.post(apiPath`/ai/voice/${voiceId}/transcribe`, asIs, {
      body: { idempotency_key: key },
      answerTimeout: thinkingTimeout,
    })
    // It goes into a field and out with the message: marks for the screen have no business there.
    return withoutDirectionMarks(readStringField(data, 'transcript')).trim()
  }
}

async function uploadVoice(api: ApiClient, file: File): Promise<string> {
  const form = new FormData()
  await appendFilesField(form, 'voice', [file])
  const { data: upload } = await api.post('/ai/voice', asIs, { body: form })
  return readStringField(readMadeRecord(upload, 'file'), 'id')
}
