import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { initialVideoModelKey, offeredVideoModels, videoModelCapabilities } from './offered-video-models.ts'
import { elapsedText, failureText, isActive, isPlayable, statusText, VideoGeneration } from './video-generation.ts'
import { chosenFace, needsFaceChoice, ReplacementFace, VideoProject } from './video-project.ts'
import { tomanForCredits, VideoQuote } from './video-quote.ts'
import { editorText, spokenDuration, tooLongText, videoFormatNames } from './video-texts.ts'
import { needsConsent, VideoStudioConfig } from './video-tool-config.ts'

const toolWith = (video: JsonMap) => VideoStudioConfig.fromJson({ tool: { video } }).tool

test('an empty answer gives a tool that can be used', () => {
  const { tool, isSignedIn, hasConsented } = VideoStudioConfig.fromJson({})
  expect(tool).toMatchObject({
    slug: 'video_generator',
    isAvailable: true,
    models: [],
    uploadChunkBytes: 4_194_304,
    referenceVideos: null,
    editor: { maxSourceSeconds: 420, maxTrimSeconds: 15, minTrimSeconds: 10, maxSourceMb: 1024, trimsOnPhone: true },
  })
  expect([isSignedIn, hasConsented]).toEqual([true, false])
})

test('a tool is known by any of its words, and closed only by a real false', () => {
  const tool = (json: JsonMap) => VideoStudioConfig.fromJson({ tool: json }).tool
  expect(['face_swap', 'video_face_swap', 'video-face-swap'].map((word) => toolWith({ tool: word }).slug)).toEqual(
    Array(3).fill('video_face_swap'),
  )
  expect(tool({ slug: 'video_character_swap' }).kind.apiWord).toBe('character_swap')
  expect([toolWith({ available: 'no' }).isAvailable, toolWith({ available: false }).isAvailable]).toEqual([true, false])
})

test('consent is asked for once, and only where the tool wants it', () => {
  const tool = toolWith({ consent: { required: true } })
  const asked = [true, false].map((hasConsented) => needsConsent({ tool, hasConsented }))
  expect([...asked, needsConsent({ tool: toolWith({}), hasConsented: false })]).toEqual([false, true, false])
})

test("the editor's texts and formats", () => {
  const { editor } = toolWith({
    editor: { max_source_seconds: '125', mime_types: [], texts: { ready: '   ', cta: ' ببر ' } },
  })
  expect([editorText(editor, 'ready', 'آماده'), editorText(editor, 'cta', 'برش')]).toEqual(['آماده', 'ببر'])
  expect(tooLongText(editor)).toBe('حداکثر مدت ویدئوی قابل انتخاب 2 دقیقه و 5 ثانیه است.')
  expect(videoFormatNames(editor)).toEqual(['mp4', 'mov', 'webm'])
  expect([45, 90, 120].map(spokenDuration)).toEqual(['45 ثانیه', '1 دقیقه و 30 ثانیه', '2 دقیقه'])
})

const models = ['a', 'b', 'c'].map((key) => ({ key, capabilities: {} }))

test.each([
  ['the default first', { models, model_choice: true, default_model: 'b' }, ['b', 'a', 'c'], 'b'],
  [
    "the server's order where the default is unknown",
    { models, model_choice: true, default_model: 'z' },
    ['a', 'b', 'c'],
    'a',
  ],
  ['the automatic choice first where users have none', { models }, ['auto', 'a', 'b', 'c'], 'auto'],
  ['only that where there is nothing else', { models: [{ key: 'auto' }], model_choice: true }, ['auto'], 'auto'],
])('models are offered with %s', (_, video, keys, initial) => {
  const tool = toolWith(video)
  expect([offeredVideoModels(tool).map(({ key }) => key), initialVideoModelKey(tool)]).toEqual([keys, initial])
})

test('the automatic choice can do whatever one of the models can', () => {
  const tool = toolWith({
    models: [
      {
        key: 'a',
        capabilities: {
          durations: ['10', 5],
          cfg_scale: { min: 1, max: 5, default: 3 },
          aspect_from_image: true,
          prompt: false,
          camera_motion: [{ key: 'in', label: 'نزدیک' }],
        },
      },
      { key: 'b', capabilities: { durations: [{ value: '8' }, '5'], cfg_scale: { min: 2, max: 9 }, max_faces: 4 } },
    ],
  })
  expect(videoModelCapabilities(tool, 'auto')).toMatchObject({
    durations: ['5', '8', '10'],
    cfgScale: { min: 1, max: 9, usual: 3 },
    hasAspectFromImage: false,
    takesPrompt: true,
    maxFaces: 4,
    cameraMotionLabels: new Map([['in', 'نزدیک']]),
  })
  expect(videoModelCapabilities(tool, 'b').cfgScale?.usual).toBe(5.5)
})

test('a price and what its credits are worth', () => {
  const quote = VideoQuote.fromJson({ model_costs: { a: 12, b: null }, irr_per_credit: 1250, shortfall: 'none' })
  expect(quote).toMatchObject({ credits: '0', toman: null, shortfall: null, modelCosts: new Map([['a', '12']]) })
  expect([tomanForCredits(quote, '12'), tomanForCredits({ rialsPerCredit: 0 }, '12')]).toEqual([1500, null])
})

test('a project keeps its pictures in order, and the first face is one', () => {
  const { references, people, source } = VideoProject.fromJson({
    source: 'clip',
    references: [3, 1, 2].map((position) => ({ id: `${position}`, position })),
    people: [{ id: 'p', action: 'replace', replacement: 'x', replacement_face: 0 }],
  })
  expect([references.map(({ id }) => id), people[0]?.replacementFace, source]).toEqual([['1', '2', '3'], 0, null])
})

test.each([
  ['one face is taken', [{ index: 0 }], 0, false],
  ['of several the user chooses one', [{ index: 0 }, { index: 1 }], undefined, true],
  ['the chosen one counts', [{ index: 0 }, { index: 1, chosen: true }], 1, false],
])('of a photo %s', (_, faces, chosen, needsChoice) => {
  const photo = ReplacementFace.fromJson({ id: 'x', faces })
  expect([chosenFace(photo)?.index, needsFaceChoice(photo)]).toEqual([chosen, needsChoice])
})

test('what a video is doing, in words', () => {
  const read = (json: JsonMap) => VideoGeneration.fromJson(json)
  expect(statusText(read({ status: 'processing', tool: 'face_swap' }))).toBe('در حال تعویض چهره')
  expect(statusText(read({ status: 'paused' }))).toBe('paused')
  expect(failureText(read({ status: 'failed' }))).toBe('ساخت این ویدئو انجام نشد. اعتباری کم نشد.')
  const finished = { status: 'completed', video: { url: 'https://files.example/v.mp4' } }
  const videos = [{}, finished, { ...finished, expired: true }, { ...finished, video: { url: '' } }].map(read)
  expect(videos.map((video) => [isActive(video), isPlayable(video)])).toEqual([
    [true, false],
    [false, true],
    [false, false],
    [false, false],
  ])
  const young = read({ elapsed_seconds: 30 })
  expect([0, 31_000].map((later) => elapsedText(young, young.readAt + later))).toEqual([null, '1 دقیقه گذشته'])
})
