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

/** What a view plays; it may show another clip later. */
export interface AudioClip {
  readonly loadAudio: LoadAudio
  /** Tells it from the other clips that the same view may show. */
  readonly clip?: string
  /** The expected length in milliseconds, until the file tells its own. */
  readonly lengthHint?: number | null
}

interface AudioPlayerOptions extends AudioClip {
  readonly createPlayback: () => AudioPlayback
  /** Shown when the file can't be played. */
  readonly failureText: string
}

const speeds = [1, 1.5, 2]

/** Plays one clip, which it loads when first needed, and pauses when another player starts. */
export class AudioPlayer extends Notifier<AudioPlayerState> {
  readonly #options: AudioPlayerOptions
  #shown: AudioClip
  #playback: AudioPlayback | undefined
  #loading: Promise<boolean> | undefined
  #reportedAt = 0
  #stopListening = () => {}

  constructor(options: AudioPlayerOptions) {
    const duration = options.lengthHint ?? 0
    super({ isLoaded: false, isLoading: false, isPlaying: false, position: 0, duration, speed: 1 })
    this.#options = options
    this.#shown = options
  }

  /** Takes the newest loader; another clip begins afresh. */
  show(shown: AudioClip) {
    const isOther = shown.clip !== this.#shown.clip
    this.#shown = shown
    if (!isOther) return
    this.#unload()
    this.update({ position: 0, duration: shown.lengthHint ?? 0, errorText: undefined })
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
    this.#unload()
  }

  #unload() {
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
    if (this.state.isPlaying) this.pause()
    else if (await this.#claimAndLoad()) this.#playback?.startAudioPlayback()
  }

  async playFrom(position: number) {
    if (!(await this.#claimAndLoad())) return
    this.#playback?.seekAudio(position)
    this.#playback?.startAudioPlayback()
  }

  /** False as well when another clip was pressed meanwhile: the last press wins, however late the files arrive. */
  async #claimAndLoad(): Promise<boolean> {
    claimActivePlayer(this)
    return (await this.ensureLoaded()) && activePlayerNotifier.state === this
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

  /** A clip that still loads won't start. */
  pause() {
    if (this.state.isPlaying) this.#playback?.pausePlayback()
    else releaseActivePlayer(this)
  }

  #pauseWhenAnotherPlays() {
    const { state: active } = activePlayerNotifier
    if (active && active !== this) this.pause()
  }

  /** True when the file is open. Whoever asks during a load shares it; after a failure the next one tries again. */
  ensureLoaded(): Promise<boolean> {
    this.#loading ??= this.#load()
    return this.#loading
  }

  async #load(): Promise<boolean> {
    const { clip } = this.#shown
    const isWanted = () => this.isOpen && clip === this.#shown.clip
    this.update({ isLoading: true, errorText: undefined })
    try {
      const playback = await this.#openFile()
      if (!isWanted()) {
        playback.disposeAudioPlayback()
        return false
      }
      this.#playback = playback
      playback.setPlaybackSpeed(this.state.speed)
      // The browser still tells of a pause when another clip has taken its place.
      playback.subscribe(() => this.#playback === playback && this.#follow(playback.state))
      this.update({ isLoaded: true, duration: playback.state.duration ?? this.state.duration })
      return true
    } catch (error) {
      if (isWanted()) {
        this.#loading = undefined
        this.update({ errorText: this.#errorText(error) })
      }
      return false
    } finally {
      if (isWanted()) this.update({ isLoading: false })
    }
  }

  async #openFile(): Promise<AudioPlayback> {
    const { loadAudio } = this.#shown
    const { createPlayback } = this.#options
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
