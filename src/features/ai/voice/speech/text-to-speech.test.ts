/*
 * Checks the speech tool in two layers: plain functions over a config parsed from tool JSON, and a
 * `TextToSpeechState` driven against a fake server. `section` is the speech JSON most cases start
 * from, `configOf` parses such JSON, and `openSpeech` gives an opened state whose estimates and
 * runs have ready answers. A test swaps an answer with another `server.on`, acts on the state,
 * then reads its values or the request bodies that `sent` collects. Timers are faked around each
 * test, so a pause passes only when a test advances the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickOutputSettings } from './speech-output-settings.ts'
import { clampSpeed, initialSpeed, pickStyle, pickVoiceId, TextToSpeechConfig } from './text-to-speech-config.ts'
import { isMade, type SpeechStart, TextToSpeechState } from './text-to-speech-state.ts'

const options = (...keys: string[]) => keys.map((key) => ({ key, label: key }))

/**
 * The speed bounds stand in reverse order and one is a string, yet they have to come out as 0.5 to
 * 2. `omid` has no `calm` and `plain` has no styles at all, which gives the fallback cases
 * something to fall back from.
 */
const section = {
  voices: [
    { id: 'sara', styles: ['calm', 'news', 'whisper'] },
    { id: 'omid', styles: ['news', 'formal'] },
    { id: 'plain' },
  ],
  default_voice: 'omid',
  styles: options('formal', 'calm', 'news'),
  default_style: 'news',
  speed_range: [2, '0.5'],
  formats: options('mp3', 'wav'),
  qualities: options('standard', 'high'),
  languages: options('fa'),
  preview: {},
  features: { preview: true, pronunciation: true, save_pronunciation: true },
  pronunciation: { max_overrides: 2 },
}

/**
 * `rest` is spread last, so a test can add a `guest` block or replace the limits. With 3 to 10
 * characters allowed, a text of two is too short, and «سلام دنیا» with its nine fits.
 */
const toolOf = (speech: JsonMap = section, rest: JsonMap = {}) =>
  AiToolDefinition.fromJson({
    slug: 'text_to_speech',
    input: { min_chars: 3, max_chars: 10 },
    refinements: options('again', 'full'),
    speech,
    ...rest,
  })

const configOf = (speech: JsonMap) => TextToSpeechConfig.fromTool(toolOf(speech))

// A bound that is no number counts as 1, so `[0.5, null]` runs from 0.5 to 1. Three entries are no
// range: the speeds on offer decide, 0.8 and an empty one that counts as 1.
test.each<[string, JsonMap, [number, number]]>([
  ['two bounds in any order', { speed_range: [1.5, 0.5] }, [0.5, 1.5]],
  ['what is no number is normal speed', { speed_range: [0.5, null] }, [0.5, 1]],
  [
    'any other range gives way to the speeds on offer',
    { speed_range: [1, 2, 3], speeds: [{ value: 0.8 }, {}] },
    [0.8, 1],
  ],
  ['nothing said', {}, [1, 1]],
])('the range of speeds: %s', (_, speech, [minSpeed, maxSpeed]) => {
  expect(configOf(speech)).toMatchObject({ minSpeed, maxSpeed })
})

test('without previews there is nothing to make in full, and texts go nowhere but to the API', () => {
  const keys = (speech: JsonMap) => configOf(speech).refinements.map(({ key }) => key)
  // `full` turns a preview into a whole file, so it drops out with the preview feature, while
  // `again` stays.
  expect([keys(section), keys({ ...section, features: {} })]).toEqual([['again', 'full'], ['again']])
  expect(configOf(section).preview).toEqual({ maxSeconds: 0, isFree: true })
  // A full address and a path that climbs with `..` both give way to the built-in paths.
  expect(configOf({ estimate_path: 'https://evil.example/x', history_path: '/a/../../b' })).toMatchObject({
    estimatePath: '/ai/tts/estimate',
    historyPath: '/ai/speech',
  })
})

test('a choice stays as long as it is offered', () => {
  const config = configOf(section)
  expect([pickVoiceId(config, 'sara'), pickVoiceId(config, 'gone'), pickVoiceId(configOf({}))]).toEqual([
    'sara',
    'omid',
    undefined,
  ])
  // `omid` offers `formal`, so it stays; `calm` is not among that voice's styles and becomes the
  // default, `news`.
  expect([pickStyle(config, 'omid', 'formal'), pickStyle(config, 'omid', 'calm')]).toEqual(['formal', 'news'])
  // A voice without styles takes none, even if one was chosen. With no voice known, `calm` is
  // kept.
  expect([pickStyle(config, 'plain', 'calm'), pickStyle(config, undefined, 'calm')]).toEqual([undefined, 'calm'])
  // Speeds are held between 0.5 and 2 and rounded to two places: 2.345 becomes 2, 0.333 becomes
  // 0.5 and 1.125 becomes 1.13.
  expect([2.345, 0.333, 1.125].map((speed) => clampSpeed(config, speed))).toEqual([2, 0.5, 1.13])
  expect(initialSpeed(config)).toBe(1)
  // Each setting is judged by itself: `wav` is kept, though the unknown quality and the missing
  // language fall back to the first on offer.
  expect(pickOutputSettings(config, { format: 'wav', quality: 'gone', language: null })).toEqual({
    format: 'wav',
    quality: 'standard',
    language: 'fa',
  })
})

const estimates = 'POST /ai/tts/estimate'
const runs = 'POST /ai/tools/text_to_speech/runs'
/**
 * `result` is spread after the audio, so a test can add a field such as `preview` or `speed` to an
 * otherwise complete run.
 */
const madeRun = (id: string, result: JsonMap = {}) => ({
  run: { run_id: id, input: 'سلام دنیا', result: { audio: { id: `a-${id}`, urls: { api: '/x' } }, ...result } },
})

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The answers and the sign-in state are set before the state is built and opened, so nothing it
 * does on opening can miss them. `sent` lists the bodies for one call, so `sent(runs)[1]` is the
 * second run.
 */
function openSpeech(start: SpeechStart = {}, { tool = toolOf(), isGuest = false } = {}) {
  const server = new FakeServer()
    .on(estimates, answerWith({ estimate: { free: true } }))
    .on(runs, answerWith(madeRun('r1')))
  const container = testContainer(server).override(authStateProvider, isGuest ? 'signedOut' : 'signedIn')
  const state = new TextToSpeechState(container, tool, start)
  state.open()
  const sent = (call: string) => server.received(call).map(({ body }) => body)
  return { server, state, sent }
}

test('the price is asked for once the user has paused, and again for whatever changes it', async () => {
  const { state, sent } = openSpeech()
  // Two characters are below the minimum of three, so even a long pause asks for no price.
  state.setText('سل')
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent(estimates)).toEqual([])
  // Each new text starts the wait afresh. 500 ms after the last one nothing has been sent; another
  // 100 ms complete the pause, and one request goes out with the final text alone.
  for (const text of ['سلام', 'سلام د', 'سلام دنیا']) {
    state.setText(text)
    await vi.advanceTimersByTimeAsync(500)
  }
  expect(sent(estimates)).toEqual([])
  await vi.advanceTimersByTimeAsync(100)
  const asked = { text: 'سلام دنیا', voice_profile_id: 'omid', quality: 'standard', speed: 1, action: 'generate' }
  expect(sent(estimates)).toEqual([asked])

  // Style and format are not in the request for a price, so changing them leaves the count at one.
  // Quality is, so the change after it brings the second request.
  state.selectStyle('formal')
  state.setOutput({ format: 'wav' })
  await vi.advanceTimersByTimeAsync(600)
  expect(sent(estimates)).toHaveLength(1)
  state.setOutput({ quality: 'high' })
  await vi.advanceTimersByTimeAsync(600)
  // A guest has signed in.
  state.onToolChanged(toolOf())
  // The old price goes at once, not when the new one arrives, so no outdated price is shown during
  // the pause.
  expect(state.price.state.value).toBeUndefined()
  await vi.advanceTimersByTimeAsync(600)
  expect(sent(estimates)).toHaveLength(3)
  // Emptying the text clears the price without any wait.
  state.setText('')
  expect(state.price.state.value).toBeUndefined()
})

test('a guest, who has no history, finds the last file again with its text', async () => {
  const { server, state } = openSpeech({}, { isGuest: true })
  server.on(runs, answerWith({ run: { ...madeRun('r1').run, guest: { remaining: 3 } } }))
  state.setText('سلام دنیا')
  await state.synthesize('generate')
  // Builds a second state on the same container, as a later visit would. It is called twice
  // because finding the file must not use it up.
  const found = () => {
    const next = new TextToSpeechState(state.container, toolOf(), {})
    next.open()
    return [next.state.run?.runId, next.state.text]
  }
  expect([found(), found()]).toEqual([
    ['r1', 'سلام دنیا'],
    ['r1', 'سلام دنیا'],
  ])
})

test('a result that was handed over is read as it came, until something else is pasted or begun', async () => {
  const prefill = 'متنی که از ابزار دیگری آمده و بلند است'
  const { state } = openSpeech({ from: 'r0', prefill })
  // While the handed-over text is untouched, the request names only the run it came from. The
  // prefill itself is longer than the ten characters allowed.
  expect(state.buildRunInput('generate')).toMatchObject({ source_run: 'r0' })
  expect(state.buildRunInput('generate')).not.toHaveProperty('text')
  // An emptied field still means the source run. A typed text is then sent beside `source_run`,
  // and only `endHandOff` lets go of the run.
  state.setText('')
  expect(state.usesSourceRunText).toBe(true)
  state.setText('سلام')
  expect(state.sourceFields).toEqual({ source_run: 'r0', text: 'سلام' })
  state.endHandOff()
  expect(state.sourceFields).toEqual({ text: 'سلام' })

  const again = openSpeech({ from: 'r0', prefill })
  // Starting anew drops the source run along with the text, so there is nothing left to read and
  // the request is stopped before it is sent.
  again.state.startNew()
  await again.state.synthesize('generate')
  expect([again.state.actions.state.error?.code, again.sent(runs)]).toEqual(['validation', []])
})

test.each([
  ['a customer', undefined, 'validation'],
  ['a guest, who may sign in', { daily_limit: 3 }, 'sign_in'],
])('a text that is too long for %s is not sent', async (_, guest, code) => {
  // Both rows run signed in; the `guest` block of the tool is all that turns the refusal from
  // `validation` into `sign_in`.
  const { state, sent } = openSpeech({}, { tool: toolOf(section, { guest }) })
  // Eleven characters against a limit of ten. Each emoji takes two UTF-16 units, so `length` would
  // say 22.
  state.setText('😀'.repeat(11))
  await state.synthesize('preview')
  expect([state.actions.state.error?.code, sent(runs)]).toEqual([code, []])
})

test('words are read as the user says; only a customer’s go into the dictionary', async () => {
  const { state, sent } = openSpeech({ prefill: 'سلام Arman' })
  // Mending refines a run, so one has to exist first; its id comes back below as `refine_of`.
  await state.synthesize('generate')
  state.setFixes([
    { term: 'Arman', say: 'ارمان' },
    { term: 'سلام', say: 'سَلام' },
  ])
  // The two fixes already fill `max_overrides`. Mending a term that is in the list replaces its
  // entry and puts it last, so there are still two.
  await state.mendMisreadWord({ term: 'Arman', say: 'آرمان' }, true)
  const pronunciations = [
    { term: 'سلام', say: 'سَلام' },
    { term: 'Arman', say: 'آرمان' },
  ]
  const again = { refine_of: 'r1', refinement: 'again', pronunciations }
  expect(sent(runs)[1]).toMatchObject({ ...again, save_pronunciations: true })

  const guest = openSpeech({ prefill: 'سلام' }, { isGuest: true })
  await guest.state.synthesize('generate')
  // The same `true` as above, but for a guest the fix goes into this run only and the request has
  // no `save_pronunciations`.
  await guest.state.mendMisreadWord(pronunciations[1]!, true)
  expect(guest.sent(runs)[1]).toMatchObject({ pronunciations: [pronunciations[1]] })
  expect(guest.sent(runs)[1]).not.toHaveProperty('save_pronunciations')
})

test('what stands in the form counts as made until something of it changes; a slower file brings its speed along', async () => {
  const { state, server } = openSpeech({ prefill: 'سلام دنیا' })
  server.on(runs, answerWith(madeRun('p1', { preview: true })))
  await state.synthesize('preview')
  // A preview does not count as made, though nothing in the form has changed; the full file does.
  expect(isMade(state.state)).toBe(false)
  server.on(runs, answerWith(madeRun('r1')))
  await state.refine('full')
  expect(isMade(state.state)).toBe(true)
  // The file is slower than the form allows: 0.4 is raised to 0.5, and the form still has to count
  // as made.
  server.on(runs, answerWith(madeRun('r2', { speed: 0.4 })))
  await state.refine('slower')
  expect([state.state.speed, isMade(state.state)]).toEqual([0.5, true])
  await state.mendMisreadWord({ term: 'دنیا', say: 'دُنیا' }, false)
  expect(isMade(state.state)).toBe(true)
  // Another voice is a change that refining the earlier file does not settle, so the form still
  // counts as not made.
  state.selectVoice('sara')
  await state.refine('again')
  expect(isMade(state.state)).toBe(false)
})

test('an earlier file comes with its text and what is still offered of its settings; one that is gone is no error', async () => {
  const { state, server } = openSpeech()
  // The clock is advanced while the run is being fetched; under fake timers, a wait inside
  // `resumeRun` would otherwise never end.
  const resume = (id: string) => Promise.all([state.resumeRun(id), vi.advanceTimersByTimeAsync(5000)])
  // `sara` offers `calm`, so both stay, and so does `wav`. Speed 3 comes down to 2, and the
  // unknown quality becomes `standard`.
  const earlier = { voice: { id: 'sara' }, style: 'calm', speed: 3, format: 'wav', quality: 'gone' }
  server.on('GET /ai/tools/runs/r7', answerWith(madeRun('r7', earlier)))
  await resume('r7')
  expect(state.state).toMatchObject({
    result: { id: 'r7' },
    text: 'سلام دنیا',
    voiceId: 'sara',
    style: 'calm',
    speed: 2,
    outputSettings: { format: 'wav', quality: 'standard' },
  })
  // The missing run clears the result and sets `isAudioMissing`, but the text that was in the form
  // stays.
  server.on('GET /ai/tools/runs/r8', refuseWith('NOT_FOUND', 404))
  await resume('r8')
  expect(state.state).toMatchObject({ isAudioMissing: true, result: undefined, text: 'سلام دنیا' })
  expect(state.actions.state.error).toBeUndefined()
})

test('“new” takes no text away for good, not even one that was typed since', async () => {
  toastQueue.subscribe(() => {})
  const state = new TextToSpeechState(testContainer(), toolOf(), {})
  // Presses the button of the newest toast, whichever that is at the time of the call.
  const bringBack = () => toastQueue.state.at(-1)?.action?.onPress()
  state.setText('سلام')
  state.startNew()
  expect(state.state.text).toBe('')
  // Typed after the toast appeared, so bringing back the first text pushes this one out. The
  // second press has to return it.
  state.setText('خوبی؟')
  bringBack()
  expect(state.state.text).toBe('سلام')
  bringBack()
  expect(state.state.text).toBe('خوبی؟')
})
