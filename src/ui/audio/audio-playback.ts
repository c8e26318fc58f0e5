import { Notifier } from '#core/state/notifier.ts'
import { provider } from '#core/state/providers.ts'

export interface PlaybackState {
  readonly isPlaying: boolean
  /** Both in milliseconds. */
  readonly position: number
  readonly duration?: number
}

/** One audio player of the platform. At its end a clip goes back to its start, ready to be played again. */
export interface AudioPlayback extends Notifier<PlaybackState> {
  /** Takes a file as the source; fails when it can't be played. */
  openAudioFile(file: Blob): Promise<void>
  startAudioPlayback(): void
  pausePlayback(): void
  seekAudio(position: number): void
  setPlaybackSpeed(speed: number): void
  disposeAudioPlayback(): void
}

class ElementPlayback extends Notifier<PlaybackState> implements AudioPlayback {
  readonly #audio = new Audio()

  constructor() {
    super({ isPlaying: false, position: 0 })
    const report = () => {
      const { paused, currentTime, duration } = this.#audio
      // A recording of unknown length counts as endless until it was played once.
      const isKnown = Number.isFinite(duration) && duration > 0
      this.state = { isPlaying: !paused, position: currentTime * 1000, duration: isKnown ? duration * 1000 : undefined }
    }
    for (const event of ['play', 'pause', 'timeupdate', 'seeked', 'durationchange']) {
      this.#audio.addEventListener(event, report)
    }
    this.#audio.addEventListener('ended', () => this.seekAudio(0))
  }

  openAudioFile(file: Blob): Promise<void> {
    this.#forgetFile()
    return new Promise((resolve, reject) => {
      this.#audio.onloadedmetadata = () => resolve()
      this.#audio.onerror = () => reject(this.#audio.error)
      this.#audio.src = URL.createObjectURL(file)
    })
  }

  startAudioPlayback() {
    this.#audio.play().catch(() => {})
  }

  pausePlayback() {
    this.#audio.pause()
  }

  seekAudio(position: number) {
    this.#audio.currentTime = position / 1000
  }

  setPlaybackSpeed(speed: number) {
    this.#audio.playbackRate = speed
  }

  disposeAudioPlayback() {
    this.#audio.pause()
    this.#forgetFile()
  }

  #forgetFile() {
    if (this.#audio.src) URL.revokeObjectURL(this.#audio.src)
    this.#audio.removeAttribute('src')
  }
}

/** How every player gets its playback, when it first needs one. */
export const audioPlaybackFactoryProvider = provider<() => AudioPlayback>(
  'audioPlaybackFactory',
  () => () => new ElementPlayback(),
)
