import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { Notifier } from '#core/state/notifier.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { activePlayerNotifier } from './active-player.ts'
import type { AudioPlayback, PlaybackState } from './audio-playback.ts'
import { AudioPlayer, type LoadAudio } from './audio-player.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

class FakePlayback extends Notifier<PlaybackState> implements AudioPlayback {
  calls: string[] = []
  brokenFiles = 0
  constructor() {
    super({ isPlaying: false, position: 0 })
  }
  async openAudioFile() {
    if (this.brokenFiles-- > 0) throw new Error('no audio')
    this.update({ duration: 90_000 })
  }
  startAudioPlayback() {
    this.update({ isPlaying: true })
  }
  pausePlayback() {
    this.update({ isPlaying: false })
  }
  seekAudio(position: number) {
    this.update({ position })
  }
  setPlaybackSpeed(speed: number) {
    this.calls.push(`speed ${speed}`)
  }
  disposeAudioPlayback() {
    this.calls.push('disposed')
  }
}

function openPlayer({
  loadAudio = async () => new Blob(),
  ...options
}: {
  loadAudio?: LoadAudio
  lengthHint?: number
}) {
  const playback = new FakePlayback()
  const player = new AudioPlayer({ loadAudio, createPlayback: () => playback, failureText: 'unplayable', ...options })
  player.open()
  return { player, playback }
}

function lateFile() {
  let arrive: (file: Blob) => void = () => {}
  const file = new Promise<Blob>((resolve) => {
    arrive = resolve
  })
  return { file, arrive }
}

test('one player plays at a time, none in the background, and a closed one leaves the stage', async () => {
  const [first, second] = [openPlayer({}), openPlayer({})]
  await first.player.togglePlayback()
  await second.player.togglePlayback()
  expect([first.player.state.isPlaying, second.player.state.isPlaying]).toEqual([false, true])
  appLifecycle.change('paused')
  appLifecycle.change('resumed')
  expect(second.player.state.isPlaying).toBe(false)
  first.player.close()
  expect(activePlayerNotifier.state).toBe(second.player)
  second.player.close()
  expect(activePlayerNotifier.state).toBeUndefined()
  expect(second.playback.calls).toContain('disposed')
})

test('the last press wins, however late the files arrive', async () => {
  const late = lateFile()
  const [slow, quick] = [openPlayer({ loadAudio: () => late.file }), openPlayer({})]
  const pressed = slow.player.togglePlayback()
  await quick.player.togglePlayback()
  late.arrive(new Blob())
  await pressed
  expect([slow.player.state.isPlaying, quick.player.state.isPlaying]).toEqual([false, true])
  await slow.player.togglePlayback()
  expect([slow.player.state.isPlaying, quick.player.state.isPlaying]).toEqual([true, false])
})

test('a clip that arrives once the application is in the background stays silent', async () => {
  const late = lateFile()
  const { player } = openPlayer({ loadAudio: () => late.file })
  const pressed = player.togglePlayback()
  appLifecycle.change('paused')
  late.arrive(new Blob())
  await pressed
  appLifecycle.change('resumed')
  expect(player.state.isPlaying).toBe(false)
})

test('a view that shows another clip plays that one, even when the file of the first comes later', async () => {
  const late = lateFile()
  const { player, playback } = openPlayer({ loadAudio: () => late.file })
  const opened: Blob[] = []
  playback.openAudioFile = async (file?: Blob) => void opened.push(file!)
  const first = player.togglePlayback()
  const [other, old] = [new Blob(['other']), new Blob(['old'])]
  player.show({ clip: 'other', loadAudio: async () => other, lengthHint: 5000 })
  expect([player.state.isLoading, player.state.duration]).toEqual([false, 5000])
  await player.togglePlayback()
  late.arrive(old)
  await first
  expect([player.state.isPlaying, player.state.isLoading, opened[0]]).toEqual([true, false, other])
})

test('what the last clip still reports is not taken for the next one', async () => {
  const { player, playback } = openPlayer({})
  await player.playFrom(30_000)
  player.show({ clip: 'other', loadAudio: async () => new Blob(), lengthHint: 5000 })
  playback.seekAudio(31_000)
  expect([player.state.isPlaying, player.state.position, player.state.duration]).toEqual([false, 0, 5000])
})

test('seeking and speed before the first play share one load', async () => {
  const loadAudio = vi.fn(async () => new Blob())
  const { player, playback } = openPlayer({ loadAudio, lengthHint: 60_000 })
  const seek = player.seekTo(30_000)
  expect([player.state.position, player.state.duration]).toEqual([30_000, 60_000])
  await Promise.all([seek, player.cycleSpeed(), player.togglePlayback()])
  expect([loadAudio.mock.calls.length, playback.state.position, player.state.duration]).toEqual([1, 30_000, 90_000])
  expect(playback.calls.at(-1)).toBe('speed 1.5')
})

test('the position goes on between reports at the chosen speed, up to the end', async () => {
  const { player } = openPlayer({})
  await player.cycleSpeed()
  await player.cycleSpeed()
  await player.playFrom(10_000)
  vi.advanceTimersByTime(1000)
  expect(player.displayPosition()).toBe(12_000)
  vi.advanceTimersByTime(100_000)
  expect(player.displayPosition()).toBe(90_000)
  await player.togglePlayback()
  vi.advanceTimersByTime(1000)
  expect(player.displayPosition()).toBe(10_000)
})

test('a file that cannot be opened is loaded once more, then the playback is let go', async () => {
  const loadAudio = vi.fn<LoadAudio>(async () => new Blob())
  const { player, playback } = openPlayer({ loadAudio })
  playback.brokenFiles = 2
  expect([await player.ensureLoaded(), playback.calls]).toEqual([false, ['disposed']])
  playback.brokenFiles = 1
  expect(await player.ensureLoaded()).toBe(true)
  expect(loadAudio.mock.calls).toEqual([[false], [true], [false], [true]])
})

test.each([
  [new ApiException('NETWORK', 'offline'), 'offline'],
  [new ApiException('CANCELLED', ''), undefined],
  [new Error('disk'), 'unplayable'],
])('%s is told, and the next press tries again', async (error, text) => {
  const loadAudio = vi.fn<LoadAudio>().mockRejectedValueOnce(error).mockResolvedValue(new Blob())
  const { player } = openPlayer({ loadAudio })
  await player.togglePlayback()
  expect([player.state.errorText, player.state.isLoading, player.state.isPlaying]).toEqual([text, false, false])
  await player.togglePlayback()
  expect([player.state.errorText, player.state.isPlaying]).toEqual([undefined, true])
})
