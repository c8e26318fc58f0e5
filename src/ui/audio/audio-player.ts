import { ApiException } from '#core/api/api-exception.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { activePlayerNotifier, claimActivePlayer, releaseActivePlayer } from './active-player.ts'
import type { AudioPlayback, PlaybackState } from './audio-playback.ts'

/** Gives the file to play. Asked `again` when the first one could not be opened: a copy that was kept may be broken. */
export type LoadAudio = (again: boolean) => Promise<Blob>

interface AudioPlayerState {
  readonly isLoaded: boolean
  readonly isLoading: boolean
  readonly isPlaying: boolean
  /** In milliseconds, as last reported; `displayPosition` goes on from there. */
  readonly position: number
  readonly duration: number
  readonly speed: number
  readonly errorText?: string
}

interface AudioPlayerOptions {
  readonly loadAudio: LoadAudio
  readonly createPlayback: () => AudioPlayback
  /** The expected length in milliseconds, until the file tells its own. */
  readonly lengthHint?: number | null
  /** Shown when the file can't be played. */
  readonly failureText: string
}

const speeds = [1, 1.5, 2]

/** Plays one clip, which it loads when first needed, and pauses when another player starts. */
export class AudioPlayer extends Notifier<AudioPlayerState> {
  readonly #options: AudioPlayerOptions
  #playback: AudioPlayback | undefined
  #loading: Promise<boolean> | undefined
  #reportedAt = 0
  #stopListening = () => {}

  constructor(options: AudioPlayerOptions) {
    const duration = options.lengthHint ?? 0
    super({ isLoaded: false, isLoading: false, isPlaying: false, position: 0, duration, speed: 1 })
    this.#options = options
  }

  protected override onOpen() {
    const stopFollowing = activePlayerNotifier.subscribe(() => this.#pauseWhenAnotherPlays())
    const leaveLifecycle = appLifecycle.listen((state) => state === 'paused' && this.pause())
    this.#stopListening = () => {
      stopFollowing()
      leaveLifecycle()
    }
  }

  protected override onClose() {
    this.#stopListening()
    releaseActivePlayer(this)
    this.#playback?.disposeAudioPlayback()
    this.#playback = undefined
    this.#loading = undefined
    this.update({ isLoaded: false, isLoading: false, isPlaying: false })
  }

  /** The position at this moment, between two reports of the playback. */
  displayPosition(): number {
    const { isPlaying, position, duration, speed } = this.state
    if (!isPlaying) return position
    const now = position + (performance.now() - this.#reportedAt) * speed
    return duration > 0 ? Math.min(now, duration) : now
  }

  async togglePlayback() {
    if (this.state.isLoading) return
    if (this.state.isPlaying) this.pause()
    else if (await this.ensureLoaded()) this.#start()
  }

  async playFrom(position: number) {
    if (!(await this.ensureLoaded())) return
    this.#playback?.seekAudio(position)
    this.#start()
  }

  /** The position shown jumps at once, the file follows when it is there. */
  async seekTo(position: number) {
    this.#reportedAt = performance.now()
    this.update({ position: Math.round(position) })
    if (await this.ensureLoaded()) this.#playback?.seekAudio(Math.round(position))
  }

  async cycleSpeed() {
    const speed = speeds[(speeds.indexOf(this.state.speed) + 1) % speeds.length]!
    this.update({ speed })
    if (await this.ensureLoaded()) this.#playback?.setPlaybackSpeed(this.state.speed)
  }

  pause() {
    if (this.state.isPlaying) this.#playback?.pausePlayback()
  }

  #pauseWhenAnotherPlays() {
    const { state: active } = activePlayerNotifier
    if (active && active !== this) this.pause()
  }

  #start() {
    claimActivePlayer(this)
    this.#playback?.startAudioPlayback()
  }

  /** True when the file is open. Whoever asks during a load shares it; after a failure the next one tries again. */
  ensureLoaded(): Promise<boolean> {
    this.#loading ??= this.#load()
    return this.#loading
  }

  async #load(): Promise<boolean> {
    this.update({ isLoading: true, errorText: undefined })
    try {
      const playback = await this.#openFile()
      if (!this.isOpen) {
        playback.disposeAudioPlayback()
        return false
      }
      this.#playback = playback
      playback.setPlaybackSpeed(this.state.speed)
      playback.subscribe(() => this.#follow(playback.state))
      this.update({ isLoaded: true, duration: playback.state.duration ?? this.state.duration })
      return true
    } catch (error) {
      this.#loading = undefined
      if (this.isOpen) this.update({ errorText: this.#errorText(error) })
      return false
    } finally {
      if (this.isOpen) this.update({ isLoading: false })
    }
  }

  async #openFile(): Promise<AudioPlayback> {
    const { loadAudio, createPlayback } = this.#options
    const file = await loadAudio(false)
    const playback = createPlayback()
    try {
      await playback.openAudioFile(file).catch(async () => playback.openAudioFile(await loadAudio(true)))
    } catch (error) {
      playback.disposeAudioPlayback()
      throw error
    }
    return playback
  }

  #follow({ isPlaying, position, duration = this.state.duration }: PlaybackState) {
    this.#reportedAt = performance.now()
    this.update({ isPlaying, position, duration })
  }

  #errorText(error: unknown): string | undefined {
    if (!(error instanceof ApiException)) return copyText(this.#options.failureText)
    return error.kind === 'CANCELLED' ? undefined : copyText(error.message)
  }
}
