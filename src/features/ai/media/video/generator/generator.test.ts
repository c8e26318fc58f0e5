/*
 * Checks the rules behind the generator's form without rendering it: which settings reach the
 * server, when reference videos are allowed, what holds back the price, and how earlier prompts
 * are kept. The settings go the way of a remix, from the options of an earlier video through
 * fitting to a model and back to options. Models, projects and rules are built with `fromJson`, so
 * their reading of server data is tested along with them.
 */
import { expect, test } from 'vitest'
import { testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { VideoModel, VideoModelCapabilities } from '../video-model.ts'
import { VideoProject } from '../video-project.ts'
import { ReferenceVideoRules } from '../video-tool-config.ts'
import { firstSettings, fitSettings, optionsOf, withRemixed } from './generation-settings.ts'
import { keepPrompt, recentPrompts } from './recent-prompts.ts'
import { canAddReferenceVideo, referenceVideoObstacle } from './references/reference-rules.ts'
import { missingForPrice } from './video-generator-state.ts'

/**
 * Durations come as a number and as text on purpose: 3 is sent as a number again, while "5s" is no
 * whole number and stays text. Negative prompts are not declared, so one that is asked for must
 * not be sent.
 */
const model = VideoModelCapabilities.fromJson({
  durations: [3, '5s'],
  resolutions: ['480p', '720p'],
  aspect_ratios: ['16:9'],
  native_audio: true,
  seed: true,
  cfg_scale: { min: 1, max: 5, default: 2 },
  camera_motion: [{ key: 'pan', label: 'حرکت' }],
})
/**
 * Knows nothing but one duration, so every other setting has to drop out.
 */
const plain = VideoModelCapabilities.fromJson({ durations: ['8'] })

test.each<[string, JsonMap, JsonMap]>([
  [
    'what nobody has chosen is the first offer',
    {},
    { duration: 3, resolution: '480p', aspect_ratio: '16:9', audio: true, cfg_scale: 2 },
  ],
  [
    'what the model knows stays, numbers within its range',
    { duration: '5s', resolution: '720p', aspect_ratio: 'image', camera_motion: 'pan', cfg_scale: 7.5, seed: 7 },
    {
      duration: '5s',
      resolution: '720p',
      aspect_ratio: 'image',
      camera_motion: 'pan',
      cfg_scale: 5,
      seed: 7,
      audio: true,
    },
  ],
  [
    'what it does not know gives way, and is not sent',
    { duration: '9', camera_motion: 'zoom', negative_prompt: 'آدم', seed: 'x' },
    { duration: 3, resolution: '480p', aspect_ratio: '16:9', audio: true, cfg_scale: 2 },
  ],
])('settings: %s', (_, asked, sent) => {
  // "image" is an offer just for a project with pictures; without them it would give way to
  // "16:9".
  const hasImages = asked.aspect_ratio === 'image'
  // In the second case 7.5 is clamped to the maximum of 5. In the third, "9" and "zoom" are not on
  // offer, so the duration becomes 3 and the camera motion is left out; the seed "x" is no whole
  // number and is left out too.
  expect(optionsOf(fitSettings(withRemixed(firstSettings, asked), model, hasImages), model)).toEqual(sent)
})

test('sound that a model has switched off stays off with the next one', () => {
  // Fitting to `plain` turns the sound off, and fitting to `model` afterwards can't turn it on
  // again, as the choice and the ability are joined with "and".
  const settings = fitSettings(fitSettings(firstSettings, plain, false), model, false)
  expect(optionsOf(fitSettings(firstSettings, plain, false), plain)).toEqual({ duration: 8 })
  expect(optionsOf(settings, model).audio).toBe(false)
})

/**
 * Each pending video counts one second; `seconds` is the sum for those that are ready.
 */
const project = (count: number, seconds: number, pending = 0) =>
  VideoProject.fromJson({
    reference_videos: Array.from({ length: count }, (_, id) => ({ id })),
    reference_videos_pending: Array.from({ length: pending }, (_, id) => ({ id, seconds: 1 })),
    reference_video_seconds: seconds,
  })

test.each([
  ['room for the shortest', project(1, 28), true],
  ['too few seconds left', project(1, 29), false],
  ['seconds of one that is being prepared count', project(1, 28, 1), false],
  ['as many as there may be', project(3, 6, 2), false],
])('another reference video: %s', (_, given, isOffered) => {
  // With the default rules 28 seconds leave room and 29 don't. 28 ready seconds and one pending
  // make 29 as well, and three ready videos with two pending are too many even at 8 seconds.
  expect(canAddReferenceVideo(ReferenceVideoRules.fromJson({}), given)).toBe(isOffered)
})

test.each([
  ['auto', {}, project(9, 99), null],
  ['a', {}, project(0, 0), null],
  ['a', {}, project(1, 3), 'ویدئوی مرجع نمی‌پذیرد'],
  ['a', { max_reference_videos: 1 }, project(2, 3), 'حداکثر 1 ویدئو'],
  ['a', { max_reference_videos: 2, max_reference_video_seconds: 4 }, project(2, 4.04), null],
  ['a', { max_reference_videos: 2, max_reference_video_seconds: 4 }, project(2, 4.1), 'حداکثر 4 ثانیه ویدئو'],
])('model %s with %j and reference videos', (key, capabilities, given, obstacle) => {
  // "auto" has no obstacle even with nine videos. For the others the sum of seconds has a little
  // slack: 4.04 passes a limit of 4, while 4.1 is refused.
  expect(referenceVideoObstacle(VideoModel.fromJson({ key, capabilities }), given)).toBe(obstacle)
})

test.each([
  ['a prompt is enough', 'قایق', project(1, 3), undefined],
  ['nothing to make it from', ' ', project(0, 0), 'توصیف کنید'],
  ['a reference video is still being prepared', 'قایق', project(1, 3, 1), 'هنوز آماده نشده'],
])('the price waits: %s', (_, prompt, given, reason) => {
  // A blank prompt counts as none, and a pending video holds the price back even when the prompt
  // is there.
  const missing = missingForPrice({ isAvailable: true }, prompt, given)
  if (reason === undefined) expect(missing).toBeUndefined()
  else expect(missing).toContain(reason)
})

test('the last ten prompts are kept, the latest first and each once', () => {
  const container = testContainer()
  // Eleven prompts push out "1", and their spaces are trimmed away. Keeping "5" again moves it to
  // the front instead of adding it twice, so "2" is still among the ten.
  for (let count = 1; count <= 11; count += 1) keepPrompt(container, ` ${count} `)
  keepPrompt(container, '5')
  expect(recentPrompts(container)).toEqual(['5', '11', '10', '9', '8', '7', '6', '4', '3', '2'])
})
