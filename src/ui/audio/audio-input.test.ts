/*
 * Checks `AudioInput` and the hint under its field without a microphone, a file picker or a real
 * clock. The recorder, the overlays and the pickers are replaced by spies, and fake timers move
 * the recording forward. Results are read in two places: `reported` collects what would reach the
 * parent, and `input.state` holds the error and whether it records.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pickers } from '#platform/pickers.ts'
import { MicrophoneRefused, recorder } from '#platform/recorder.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { audioInputHint } from './AudioInputField.tsx'
import { AudioInput, type AudioInputSettings, type AudioInputValue } from './audio-input.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * The half minute is 30000 milliseconds. The mixed case of the formats matters too: a file ending
 * in `.wav` has to match `WAV`.
 */
const settings: AudioInputSettings = { formats: ['mp3', 'WAV'], maxMb: 1, maxMinutes: 0.5, recordAllowed: true }

/**
 * Confirm sheets are answered with yes unless a test queues a single no. The input has to be
 * opened, since it drops a recording that starts while it is closed.
 */
function openInput() {
  const microphone = { stop: vi.fn(async () => new File(['sound'], 'recording.m4a')) }
  const start = vi.spyOn(recorder, 'start').mockResolvedValue(microphone)
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const input = new AudioInput(settings)
  const reported: (AudioInputValue | null)[] = []
  input.reportTo((value) => reported.push(value))
  input.open()
  return { input, reported, microphone, start }
}

test('a recording ends by itself just before the longest duration', async () => {
  const { input, reported } = openInput()
  await input.startRecording()
  await vi.advanceTimersByTimeAsync(5000)
  expect(input.state).toMatchObject({ isRecording: true, elapsed: 5000 })
  await vi.advanceTimersByTimeAsync(60_000)
  // The limit of 30000 less the second that `startRecording` takes off.
  expect(reported).toMatchObject([{ file: { name: 'recording.m4a' }, kind: 'recording', duration: 29_000 }])
  expect(input.state.isRecording).toBe(false)
})

test('a guest who signs in may record for longer', async () => {
  const { input, reported } = openInput()
  // Has to come before the start, which is when the limit is read.
  input.limitTo({ ...settings, maxMinutes: 30 })
  await input.startRecording()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([input.state.isRecording, reported]).toEqual([true, []])
})

test('a recording under a second is an error, a discarded one is nothing', async () => {
  const { input, reported } = openInput()
  // Used up by the first discard, as finishing asks nothing. The second discard gets the usual
  // yes.
  vi.mocked(overlayStack.show).mockResolvedValueOnce(false)
  await input.startRecording()
  // Below the 1000 milliseconds that a recording needs to count.
  vi.advanceTimersByTime(800)
  await input.finishRecording()
  expect(input.state.errorText).toBe('صدایی ضبط نشد.')
  await input.startRecording()
  vi.advanceTimersByTime(8000)
  await input.discardRecording()
  expect(input.state.isRecording).toBe(true)
  await input.discardRecording()
  expect([input.state.errorText, input.state.isRecording, reported]).toEqual([undefined, false, []])
})

test('who leaves while recording loses nothing of it; a recording makes room for another sound only when asked', async () => {
  const { input, reported } = openInput()
  await input.startRecording()
  await vi.advanceTimersByTimeAsync(8000)
  // Closing finishes the recording without waiting for it. Moving the timers by 0 lets the pending
  // promises settle before the report is checked.
  input.close()
  await vi.advanceTimersByTimeAsync(0)
  expect(reported).toMatchObject([{ kind: 'recording', duration: 8000 }])
  const [recording] = reported
  vi.mocked(overlayStack.show).mockResolvedValueOnce(false)
  await input.replace(recording!)
  expect(reported).toHaveLength(1)
  // The refusal is spent, so this time the recording is given up and null is reported.
  await input.replace(recording!)
  expect(reported.at(-1)).toBeNull()
})

test('leaving turns the microphone off, also while it is only being opened', async () => {
  const { input, microphone } = openInput()
  // Not awaited, so that the input closes while the microphone is still opening. It must be
  // stopped once it arrives.
  const starting = input.startRecording()
  input.close()
  await starting
  expect(microphone.stop).toHaveBeenCalledTimes(1)
  input.open()
  await input.startRecording()
  input.close()
  // Nothing is awaited after closing: the microphone has to be told to stop within the call
  // itself.
  expect(microphone.stop).toHaveBeenCalledTimes(2)
})

test.each([
  [new MicrophoneRefused(), 'اجازهٔ دسترسی به میکروفون داده نشد. از تنظیمات گوشی اجازه دهید.'],
  [new Error('busy'), 'ضبط صدا شروع نشد.'],
])('%s', async (error, text) => {
  const { input, start } = openInput()
  // Takes the place of the microphone that `openInput` set up. Only a refusal has its own text;
  // other errors share the general one.
  start.mockRejectedValue(error)
  await input.startRecording()
  expect([input.state.errorText, input.state.isRecording]).toEqual([text, false])
})

test.each([
  [new File(['x'], 'a.MP3'), undefined, 1],
  [new File(['x'], 'a.txt'), 'فرمت «\u2068a.txt\u2069» پشتیبانی نمی\u200cشود.', 0],
  [new File([new Uint8Array(1024 * 1024 + 1)], 'a.wav'), 'حجم فایل بیشتر از 1 مگابایت است.', 0],
])('picking %o', async (file, errorText, count) => {
  // The last file is one byte over the megabyte, the smallest size that is refused.
  const { input, reported } = openInput()
  vi.spyOn(pickers, 'files').mockResolvedValue([file])
  await input.pickFile()
  expect([input.state.errorText, reported.length]).toEqual([errorText, count])
})

test('the hint tells every limit that there is', () => {
  // Stands in for the translation by putting the first value in place of `{n}`.
  const same = (text: string, values: object = {}) => text.replace('{n}', String(Object.values(values)[0]))
  expect(audioInputHint(settings, same)).toBe('\u2066MP3\u2069، \u2066WAV\u2069 — تا 30 ثانیه — تا 1 مگابایت')
  // Without formats and with limits of 0 no part is left, not even a dash.
  expect(audioInputHint({ formats: [], maxMb: 0, maxMinutes: 0, recordAllowed: true }, same)).toBe('')
})
