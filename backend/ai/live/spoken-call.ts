/*
 * Plays the far end of a voice call over a peer connection: sound comes in as RTP packets, while
 * events go both ways as JSON on a data channel. Loudness alone decides when the caller starts and
 * stops speaking, and a scripted line is then reported as heard. The caller's side must ask for
 * the answer, which goes out as timed packets and words until it ends or is cancelled.
 */
import type { MediaStreamTrack, RTCDataChannel, RTCPeerConnection } from 'werift'
import type { Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { humming } from '#backend/sound/humming.ts'
import { isLoud, telephoneRate, toMuLaw } from '#backend/sound/telephone.ts'
import { smallTalk } from './small-talk.ts'

const packetLength = 20
const packetSize = (telephoneRate * packetLength) / 1000
/** So much silence, in milliseconds, ends what somebody says. */
const pause = 650
/** Nobody is listened to for longer: the microphones of test browsers beep without end. */
const longestSpeech = 2000
const timeForWord = 180

/** One caller on the line: it hears whether they speak, and hums its answers. While it hums it does not listen. */
export class SpokenCall {
  #channel: RTCDataChannel | undefined
  /** How much sound has come, in milliseconds. */
  #heard = 0
  /**
   * Both are places on the scale of #heard; undefined while nobody speaks.
   */
  #speech: { start: number; lastLoud: number } | undefined
  /**
   * Only an answer moves this on, so the line reported as heard and the answer that follows come
   * from the same entry.
   */
  #lines = 0
  /**
   * Counts on through all answers of the call, so that sequence numbers and timestamps never jump
   * back.
   */
  #sentPackets = 0
  #answering: NodeJS.Timeout | undefined

  constructor(
    private readonly peer: RTCPeerConnection,
    private readonly voice: MediaStreamTrack,
    private readonly toPacket: (sound: Buffer, place: number) => Buffer,
  ) {
    peer.onTrack.subscribe((track) => track.onReceiveRtp.subscribe(({ payload }) => this.#listen(payload)))
    peer.onDataChannel.subscribe((channel) => {
      this.#channel = channel
      channel.onMessage.subscribe((message) => this.#obey(JSON.parse(String(message)).type))
      this.#tell('session.created')
    })
  }

  hangUp(): void {
    this.#fallSilent()
    void this.peer.close()
  }

  #tell(type: string, details: Json = {}): void {
    // Events are dropped, not kept for later, while no channel is open.
    if (this.#channel?.readyState === 'open') this.#channel.send(JSON.stringify({ type, ...details }))
  }

  #obey(type: string): void {
    if (type === 'response.create') this.#answer()
    if (type === 'response.cancel') this.#fallSilent()
  }

  #listen(sound: Uint8Array): void {
    // Counted even while an answer plays, so the times in later events still fit the whole sound
    // received. Each packet is taken to last 20 milliseconds.
    this.#heard += packetLength
    if (this.#answering || !this.#channel) return
    if (isLoud(sound)) {
      if (!this.#speech) this.#tell('input_audio_buffer.speech_started', { audio_start_ms: this.#heard })
      this.#speech = { start: this.#speech?.start ?? this.#heard, lastLoud: this.#heard }
    }
    if (!this.#speech) return
    const { start, lastLoud } = this.#speech
    // Goes on listening only while both limits hold. If the sound is loud from 1000 to 1400, the
    // speech ends at 2060, the first packet at least 650 after the last loud one. If it stays
    // loud, it ends at 3000.
    if (this.#heard - lastLoud < pause && this.#heard - start < longestSpeech) return
    this.#speech = undefined
    this.#tell('input_audio_buffer.speech_stopped', { audio_end_ms: lastLoud })
    const { heard } = smallTalk[this.#lines % smallTalk.length]!
    const item = { item_id: newId('item') }
    this.#tell('conversation.item.input_audio_transcription.delta', { ...item, delta: heard })
    this.#tell('conversation.item.input_audio_transcription.completed', { ...item, transcript: heard })
  }

  #answer(): void {
    const { answer } = smallTalk[this.#lines++ % smallTalk.length]!
    // Splits after each space and keeps it with its word, so the pieces joined together give the
    // answer unchanged.
    const words = answer.split(/(?<= )/)
    const sound = humming((words.length * timeForWord) / 1000).subarray(44)
    const startedAt = Date.now()
    let spoken = 0
    let played = 0
    this.#tell('response.created')
    this.#answering = setInterval(() => {
      const elapsed = Date.now() - startedAt
      // Goes by the time passed and not by the number of ticks, as timers may come late. A first
      // tick at 50 milliseconds sends the packets due at 0, 20 and 40.
      while (played < sound.length && (played / telephoneRate) * 1000 <= elapsed) {
        const piece = sound.subarray(played, (played += packetSize))
        // Turns unsigned 8-bit samples around 128 into signed 16-bit ones: 128 becomes 0 and 255
        // becomes 32512.
        const packet = Buffer.from(piece.map((sample) => toMuLaw((sample - 128) * 256)))
        this.voice.writeRtp(this.toPacket(packet, this.#sentPackets++))
      }
      for (; spoken < words.length && spoken * timeForWord <= elapsed; spoken++) {
        this.#tell('response.output_audio.delta')
        this.#tell('response.output_audio_transcript.delta', { delta: words[spoken] })
      }
      if (played >= sound.length) this.#endAnswer(answer)
    }, packetLength)
  }

  #fallSilent(): void {
    clearInterval(this.#answering)
    // This field also tells #listen that an answer is playing, so without clearing it the caller
    // would not be heard again.
    this.#answering = undefined
  }

  #endAnswer(transcript: string): void {
    this.#fallSilent()
    this.#tell('response.output_audio.done')
    this.#tell('response.output_audio_transcript.done', { transcript })
    this.#tell('response.done', { response: { usage: { total_tokens: transcript.length } } })
  }
}
