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
