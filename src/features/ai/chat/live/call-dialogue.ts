import { type JsonMap, readStringField, readStringOrNull, tryReadInt } from '#core/api/json.ts'
import type { LiveVoiceCallState } from './call-state.ts'
import { CallTranscript } from './call-transcript.ts'
import { isMeaningfulUserTurn } from './meaningful-turn.ts'

/** Follows what both sides say and has the assistant answer when the user said something that wants an answer. */
export class CallDialogue {
  readonly transcript = new CallTranscript()
  readonly #send: (event: JsonMap) => boolean
  readonly #acceptedItems = new Set<string>()
  #userText = ''
  /** In milliseconds of the provider's clock. */
  #speechStart: number | null = null
  #speechDuration: number | null = null
  /** Answers that were asked for and have not begun. */
  #awaitedAnswers = 0

  /** `send` gives an event to the provider and says whether it could. */
  constructor(send: (event: JsonMap) => boolean) {
    this.#send = send
  }

  /** The state that an event of the provider puts the call in; none for those that leave it as it is. */
  follow(event: JsonMap): LiveVoiceCallState | undefined {
    const itemId = readStringField(event, 'item_id')
    switch (event.type) {
      case 'session.created':
      case 'response.output_audio.done':
      case 'response.done':
        return 'listening'
      case 'input_audio_buffer.speech_started':
        this.transcript.finishAnswer()
        this.#userText = ''
        this.#speechStart = tryReadInt(event, 'audio_start_ms')
        this.#speechDuration = null
        return 'userSpeaking'
      case 'input_audio_buffer.speech_stopped': {
        const end = tryReadInt(event, 'audio_end_ms')
        const isKnown = end !== null && this.#speechStart !== null
        this.#speechDuration = isKnown ? Math.max(0, end - this.#speechStart!) : null
        this.#speechStart = null
        return 'listening'
      }
      case 'conversation.item.input_audio_transcription.delta':
        this.#userText += readStringField(event, 'delta')
        return
      case 'conversation.item.input_audio_transcription.completed':
        return this.#hear(itemId, readStringOrNull(event, 'transcript') ?? this.#userText)
      case 'conversation.item.input_audio_transcription.failed':
        return this.#ignore(itemId)
      case 'response.created':
        if (this.#awaitedAnswers === 0) {
          this.#send({ type: 'response.cancel' })
          return 'listening'
        }
        this.#awaitedAnswers--
        return 'thinking'
      case 'response.output_audio.delta':
        return 'assistantSpeaking'
      case 'response.output_audio_transcript.delta':
        this.transcript.growAnswer(itemId, readStringField(event, 'delta'))
        return
      case 'response.output_audio_transcript.done':
        this.transcript.finishAnswer(itemId, readStringField(event, 'transcript'))
        return
    }
  }

  #hear(itemId: string, transcript: string): LiveVoiceCallState | undefined {
    const text = transcript.trim()
    if (!isMeaningfulUserTurn(this.#speechDuration, text)) return this.#ignore(itemId)
    this.#userText = ''
    if (this.#acceptedItems.has(itemId)) return
    if (itemId) this.#acceptedItems.add(itemId)
    this.transcript.addUserTurn(text)
    if (!this.#send({ type: 'response.create' })) return 'listening'
    this.#awaitedAnswers++
    return 'thinking'
  }

  /** The assistant forgets a sound that was none of its business. */
  #ignore(itemId: string): LiveVoiceCallState {
    this.#userText = ''
    if (itemId) this.#send({ type: 'conversation.item.delete', item_id: itemId })
    return 'listening'
  }
}
