/*
 * Checks the image tools from the reading of a tool's definition up to a finished, reopened or
 * deleted picture. The first tests feed tables of cases to plain functions: limits, file
 * signatures and the checks on a picked photo. The later ones drive an ImageToolState against a
 * FakeServer, whose routes a test replaces midway to make an upload or a run fail and then
 * recover. openTool builds a new server, container and state for the test that calls it, while the
 * hooks around the tests swap the browser's Image and the shared files for predictable ones.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import { sniffImageMime } from '#ui/attachments/photo/readable-photo.ts'
import { deletedImageProvider } from './deleted-images.ts'
import { estimateProcessingSeconds, fitsMaxOutputPixels, ImageToolConfig } from './image-tool-config.ts'
import { type ImageToolStart, ImageToolState } from './image-tool-state.ts'
import { validatePickedImage } from './picked-image.ts'

/**
 * The key doubles as the label, since these tests look at keys alone.
 */
const options = (...keys: string[]) => keys.map((key) => ({ key, label: key }))
/**
 * The caller's fields are spread last, so a test can replace the default backgrounds as well as
 * add limits, scales or a region.
 */
const toolOf = (image: JsonMap = {}, slug = 'image_background_remover') =>
  AiToolDefinition.fromJson({ slug, image: { backgrounds: options('transparent', 'custom'), ...image } })
/**
 * Leaving out the slug passes undefined on, which makes toolOf fall back to the background
 * remover.
 */
const configOf = (image: JsonMap, slug?: string) => ImageToolConfig.fromTool(toolOf(image, slug))

test('a definition says what a tool can do, and leaves nothing to chance where it is odd', () => {
  expect(configOf({}, 'image_upscaler').isUpscale).toBe(true)
  // Each odd value has a set outcome. The string 'false' is not the boolean, so the tool stays
  // available. A region needs three points to enclose anything, so a minimum of 1 becomes 3, and
  // the maximum of 2 is lifted to match. An upload path on another host gives way to the default
  // one.
  const odd = {
    available: 'false',
    region: { min_points: 1, max_points: 2 },
    upload: { path: 'https://evil.example/x' },
  }
  expect(configOf(odd)).toMatchObject({
    isUpscale: false,
    available: true,
    region: { minPoints: 3, maxPoints: 3 },
    uploadPath: '/ai/images',
  })
  // A real false does close the tool, and the feature flag wins over a region that is defined.
  expect(configOf({ available: false, region: {}, features: { region: false } })).toMatchObject({
    available: false,
    region: null,
  })
  expect(configOf({ limits: { max_input_pixels: 5 } }).maxInputPixels).toBe(5)
  // 3000 x 2000 is 6 megapixels, and 6 x 1.5 gives 9 seconds. Without a rate there is no estimate
  // at all, which differs from an estimate of 0.
  const size = { width: 3000, height: 2000 }
  expect(estimateProcessingSeconds(configOf({ timing: { seconds_per_megapixel: 1.5 } }), size)).toBe(9)
  expect(estimateProcessingSeconds(configOf({}), size)).toBeUndefined()
})

// A scale applies to both sides, so the area grows by its square. Scale 2 turns 1000x1 into
// 2000x2, exactly the 4000 allowed, while 1001 gives 4004. 'auto' is judged by the largest scale
// offered, 4: 1000 pixels would become 16000, and 250 become just 4000.
test.each([
  ['2', 1000, true],
  ['2', 1001, false],
  // The server may choose the largest.
  ['auto', 1000, false],
  ['auto', 250, true],
])('%s times a photo of %i pixels fits: %j', (scale, width, fits) => {
  const config = configOf({ scales: options('auto', '2', '4'), max_output_pixels: 4000 })
  expect(fitsMaxOutputPixels(config, scale, { width, height: 1 })).toBe(fits)
})

// RIFF alone is not enough for WebP, because other formats open with it too; the mark after the
// four size bytes decides. The brand after ftyp is matched with its case, so HEIC in capitals is
// not recognised.
test.each([
  ['\xff\xd8\xff\xe0', 'image/jpeg'],
  ['\x89PNG', 'image/png'],
  ['RIFF1234WEBP', 'image/webp'],
  ['RIFF1234', undefined],
  ['\0\0\0\x18ftypheic', 'image/heic'],
  ['\0\0\0\x18ftypHEIC', undefined],
])('%j begins a file of the type %s', (start, type) => {
  // One character stands for one byte here. Encoding the string as UTF-8 instead would turn '\xff'
  // into two bytes and spoil the signature.
  expect(sniffImageMime(Uint8Array.from(start, (sign) => sign.charCodeAt(0)))).toBe(type)
})

// The file limit is inclusive: 1048576 bytes pass and one more fails. An unknown size skips the
// checks on dimensions. A limit of 0 is no limit, so a width of 5000 passes, and that photo fails
// on its area instead: 5000 x 2501 is 12505000, just above 12500000.
test.each([
  [1024 * 1024, { width: 100, height: 50 }, undefined],
  [1024 * 1024 + 1, undefined, 'حجم عکس حداکثر 1 مگابایت است.'],
  [1, undefined, undefined],
  [1, { width: 10, height: 4001 }, 'ابعاد عکس حداکثر 0x4000 پیکسل است.'],
  [1, { width: 5000, height: 2501 }, 'این عکس بیش از اندازه بزرگ است؛ حداکثر 12.5 مگاپیکسل.'],
])('a photo of %i bytes and %j', (bytes, size, problem) => {
  const limits = { maxFileMb: 1, maxWidth: 0, maxHeight: 4000, maxInputPixels: 12_500_000 }
  expect(validatePickedImage(limits, { file: new File([new Uint8Array(bytes)], 'a.jpg'), size })).toBe(problem)
})

/**
 * These three form a chain: the cut-out was made from the photo and the white version from the
 * cut-out, with the photo as the root of both. The tests on backgrounds and on deletion rely on
 * these links.
 */
const photo = { id: 'photo', width: 8, height: 4 }
const cutOut = { id: 'cut', type: 'background_removed', parent_id: 'photo', root_id: 'photo' }
const white = { id: 'white', type: 'background_replaced', parent_id: 'cut', root_id: 'photo' }
/**
 * The same string registers the route and looks up the requests it received, so the two can't
 * drift apart.
 */
const runs = 'POST /ai/tools/image_background_remover/runs'

beforeEach(() => {
  // The shared file has neither a type nor an extension in its name. Its four bytes are the PNG
  // signature from the table above.
  vi.spyOn(sharedFiles, 'open').mockResolvedValue(new File([Uint8Array.from([0x89, 0x50, 0x4e, 0x47])], 'shared'))
  // readImageSize waits for onload, so this class has to report a load without decoding anything.
  // Whatever the file holds, its size comes out as 8 x 4, the same as the photo the server
  // describes.
  vi.stubGlobal(
    'Image',
    class {
      naturalWidth = 8
      naturalHeight = 4
      /**
       * Object.assign runs setters, so assigning onload is what starts the "load". The callback
       * waits for a microtask, as a real load would never answer during the assignment.
       */
      set onload(tell: () => void) {
        queueMicrotask(tell)
      }
    },
  )
})
// The replaced Image is global, so it has to be put back before another test runs.
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

/**
 * Opens a tool with routes that all succeed; a test overrides those it wants to fail. The state is
 * returned while open() may still be loading the photo named by imageId, so tests that start from
 * one call settled first.
 */
async function openTool(start: ImageToolStart = {}, { isGuest = false } = {}) {
  const server = new FakeServer()
    .on('POST /ai/images', answerWith({ image: photo }))
    .on('GET /ai/images/photo', answerWith({ image: photo }))
    .on(runs, answerWith({ run: { run_id: 'r1', result: { image: cutOut, source_image: photo } } }))
    .on('POST /ai/images/cut/background', answerWith({ image: white }))
  const container = testContainer(server)
  const session = container.read(authStateProvider.notifier)
  // The session reaches signedOut some time after it is first read. Signing in waits for that, so
  // that the two changes come in a fixed order.
  await vi.waitFor(() => expect(session.state).toBe('signedOut'))
  if (!isGuest) await session.markSignedIn()
  // An empty region is enough to allow drawing on the photo, which the tests that call setRegion
  // need.
  const tool = toolOf({ region: {} })
  const state = new ImageToolState(container, tool, start)
  state.open()
  return { server, container, session, tool, state }
}

/**
 * An undefined action means that nothing is under way, whether it ended well or not.
 */
const settled = (state: ImageToolState) => vi.waitFor(() => expect(state.actions.state.action).toBeUndefined())

test('a photo that a guest has shared waits until they have signed in, and is sent once', async () => {
  const shared = { sharedImage: { name: 'shared.png', path: '/a' } }
  const { server, session, tool, state } = await openTool(shared, { isGuest: true })
  // While the user is a guest the shared file is not even opened, let alone sent.
  expect(sharedFiles.open).not.toHaveBeenCalled()
  await session.markSignedIn()
  // The copies have the same content but are new objects. Two in a row must not start two uploads,
  // which the count of requests at the end would show.
  state.onToolChanged({ ...tool })
  state.onToolChanged({ ...tool })
  await vi.waitFor(() => expect(state.state.source?.id).toBe('photo'))
  expect(state.state.picked).toMatchObject({ file: { type: 'image/png' }, size: { width: 8, height: 4 } })
  expect(server.received('POST /ai/images')).toHaveLength(1)
})

// A refusal is an answer about the photo itself, so keeping the photo would be of no use. The next
// test covers the other case, where no answer came and the photo stays.
test('a photo that could not be sent gives way to the choice of another, with the reason', async () => {
  const { server, state } = await openTool()
  server.on('POST /ai/images', refuseWith('VALIDATION_FAILED', 422, { message: 'این عکس باز نمی‌شود.' }))
  await state.uploadPicked(new File(['?'], 'a.png'))
  expect([state.state.picked, state.actions.state.error?.text]).toEqual([undefined, 'این عکس باز نمی‌شود.'])
})

test('a photo that the connection has kept back is sent once more, without being taken again', async () => {
  toastQueue.subscribe(() => {})
  const { server, state } = await openTool()
  // Throwing a TransportFailure means that no answer arrived, so the photo stays picked but has no
  // source on the server yet.
  server.on('POST /ai/images', () => {
    throw new TransportFailure('NETWORK')
  })
  await state.uploadPicked(new File(['?'], 'camera.jpg'))
  expect(state.state).toMatchObject({ picked: { file: { name: 'camera.jpg' } }, source: undefined })
  state.startOver()
  expect(state.state.picked).toBeUndefined()
  // startOver leaves a toast whose action brings the photo back. sendAgain then takes no file, so
  // the name camera.jpg proves that the earlier one was restored.
  toastQueue.state.at(-1)?.action?.onPress()
  server.on('POST /ai/images', answerWith({ image: photo }))
  await state.sendAgain()
  expect(state.state).toMatchObject({ picked: { file: { name: 'camera.jpg' } }, source: { id: 'photo' } })
})

test('a photo and the line that was drawn on it outlive the page, until something has come of them or it is deleted', async () => {
  const { server, container, tool, state } = await openTool()
  // The next state gets the same container and an empty start. Whatever it shows must therefore
  // have been kept outside the closed state, not handed over by the test.
  const openAgain = (before: ImageToolState) => {
    before.close()
    const next = new ImageToolState(container, tool, {})
    next.open()
    return next
  }
  // Missing parts drop out, so the length says how many of the three were restored.
  const opened = ({ state: { picked, source, region } }: ImageToolState) => [picked, source, region].filter(Boolean)
  server.on('POST /ai/images', () => {
    throw new TransportFailure('NETWORK')
  })
  await state.uploadPicked(new File(['?'], 'camera.jpg'))
  const second = openAgain(state)
  server.on('POST /ai/images', answerWith({ image: photo }))
  await second.sendAgain()
  // Gives the points (0, 0), (0.5, 1) and (1, 0), the fewest that make a region.
  const region = [0, 1, 2].map((x) => ({ x: x / 2, y: x % 2 }))
  second.setRegion(region)
  const third = openAgain(second)
  expect(third.state).toMatchObject({ picked: { file: { name: 'camera.jpg' } }, source: { id: 'photo' }, region })
  await third.runTool()
  expect(third.state.result?.image.id).toBe('cut')
  // The run has given a result, so the photo and its region are used up and the next page opens
  // empty.
  const fourth = openAgain(third)
  expect(opened(fourth)).toEqual([])

  await fourth.uploadPicked(new File(['?'], 'another.jpg'))
  // The kept photo shows at once, picked file and source together, before the server has been
  // asked. Its 404 then clears both.
  server.on('GET /ai/images/photo', refuseWith('NOT_FOUND', 404))
  const fifth = openAgain(fourth)
  expect(opened(fifth)).toHaveLength(2)
  await vi.waitFor(() => expect(opened(fifth)).toEqual([]))
})

// Here the 404 comes from the run and not from loading the photo. The source still has to go, or
// the user would keep running a tool on a photo that is gone.
test('a photo that was deleted on another phone makes room for another one', async () => {
  const { server, state } = await openTool({ imageId: 'photo' })
  await settled(state)
  server.on(runs, refuseWith('NOT_FOUND', 404, { message: 'این عکس پیدا نشد.' }))
  await state.runTool()
  expect([state.state.source, state.actions.state.error?.text]).toEqual([undefined, 'این عکس پیدا نشد.'])
})

test('only what is chosen goes out; other backgrounds begin from what was cut out, which is kept', async () => {
  const { server, state } = await openTool({ imageId: 'photo' })
  await settled(state)
  // Coordinates are fractions of the photo. On the way out 0.123456 is rounded to 0.1235, -1 is
  // clamped to 0, and each point becomes a pair.
  state.setRegion([
    { x: 0.123456, y: -1 },
    { x: 1, y: 0 },
    { x: 1, y: 1 },
  ])
  state.choose({ background: 'custom' })
  await state.runTool()
  // The key differs from run to run, so it is taken out first. toEqual then also fails on any
  // extra field, such as an option the user never chose. The colour goes along because the
  // background is custom.
  const { idempotency_key, ...input } = server.received(runs)[0]!.body
  const region = [
    [0.1235, 0],
    [1, 0],
    [1, 1],
  ]
  expect(input).toEqual({ image_id: 'photo', background: 'custom', color: '#00c896', region })

  // Both requests go to the cut-out's route, although the second is made while the white version
  // is on show. Going back to transparent sends nothing, since the kept cut-out is simply shown
  // again; hence two recorded bodies for three calls.
  await state.applyBackground('white')
  await state.applyBackground('custom', '#ff0000')
  expect(state.state.result).toMatchObject({ image: { id: 'white' }, before: { id: 'photo' }, cutOut: { id: 'cut' } })
  await state.applyBackground('transparent')
  expect(state.state.result?.image.id).toBe('cut')
  expect(server.received('POST /ai/images/cut/background').map(({ body }) => body)).toEqual([
    { background: 'white' },
    { background: 'custom', color: '#ff0000' },
  ])
})

test('a photo that is brought again after a lost answer is not paid twice', async () => {
  const { server, state } = await openTool()
  // The server gives the same file a new id each time, so a key that depended on the image id
  // would differ between the two runs.
  const bring = async (id: string) => {
    server.on('POST /ai/images', answerWith({ image: { ...photo, id } }))
    await state.uploadPicked(new File(['?'], 'a.png'))
  }
  await bring('first')
  server.on(runs, () => Promise.reject(new TransportFailure('NETWORK')))
  // The run is not awaited, and startOver cuts in after a second of fake time. Timers set on the
  // fake clock don't fire once the real one is back. The route goes on failing in the second run,
  // as only the keys matter here.
  vi.useFakeTimers()
  void state.runTool()
  await vi.advanceTimersByTimeAsync(1000)
  vi.useRealTimers()
  state.startOver()
  await bring('second')
  await state.runTool()
  expect(new Set(server.received(runs).map(({ body }) => body.idempotency_key)).size).toBe(1)
})

test('a run without a picture is no success', async () => {
  const { server, state } = await openTool({ imageId: 'photo' })
  await settled(state)
  // The run itself succeeded but carries text and no image. That text becomes the error shown,
  // under the code 'unusable', and no result is set.
  server.on(runs, answerWith({ run: { run_id: 'r1', output: 'در این عکس سوژه‌ای پیدا نشد.' } }))
  await state.runTool()
  expect([state.state.result, state.actions.state.error]).toMatchObject([
    undefined,
    { text: 'در این عکس سوژه‌ای پیدا نشد.', code: 'unusable' },
  ])
})

test('what belongs to a deleted photo leaves every page that shows it', async () => {
  const { container, state } = await openTool({ imageId: 'photo' })
  await settled(state)
  await state.runTool()
  const { notifier } = deletedImageProvider
  // Another id must change nothing. Listeners get a microtask to react first, otherwise the check
  // could pass merely by being too early.
  container.read(notifier).tell('another')
  await Promise.resolve()
  expect(state.state.result).toBeDefined()
  // The result has the id 'cut', yet it goes too, because its root is the deleted photo.
  container.read(notifier).tell('photo')
  await vi.waitFor(() => expect(state.state).toMatchObject({ result: undefined, source: undefined }))
})
