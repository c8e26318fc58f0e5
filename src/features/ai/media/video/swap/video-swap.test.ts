/*
 * Runs the state of a swap against a fake server and a fake phone, from picking a clip through
 * photos and faces to the price. openSwap builds all of it and returns helpers that act as the
 * user would or read back what the server was sent. The server keeps one project, which a saved
 * mapping rewrites for later answers. States are opened with an empty start, so a test that needs
 * the people has to load p1 first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { pickers } from '#platform/pickers.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { type VideoDevice, videoDeviceProvider } from '../device/video-device.ts'
import { ReplacementFace } from '../video-project.ts'
import { VideoToolConfig } from '../video-tool-config.ts'
import { otherPhotos } from './people/replacement-picture.ts'
import { VideoSwapState } from './video-swap-state.ts'

// Whoever is asked where a photo or clip is to come from says "gallery".
beforeEach(() => void vi.spyOn(overlayStack, 'show').mockResolvedValue('gallery'))
// The spies sit on objects that all tests share, such as the pickers and Blob's prototype, and
// would otherwise leak into the next test.
afterEach(() => void vi.restoreAllMocks())

/**
 * The size counts in megabytes; 0 makes an empty file, which will do where only the name or the
 * length in seconds matters.
 */
const megabytes = (size: number, name = 'سفر.mp4') => new File([new Uint8Array(size * 1024 * 1024)], name)
const person = (id: string, more: JsonMap = {}) => ({ id, label: id, action: 'keep', ...more })
const face = (index: number, more: JsonMap = {}) => ({ index, ...more })

interface Situation {
  editor?: JsonMap
  video?: JsonMap
  device?: Partial<VideoDevice>
  /** What the server says of each finished upload, in turn. */
  uploads?: (JsonMap | Error)[]
  project?: JsonMap
}

function openSwap({ editor, video, device, uploads = [], project = {} }: Situation = {}) {
  // The situation's project is spread last, so it can add people or override these defaults.
  let current: JsonMap = { id: 'p1', status: 'ready', source: { id: 'clip' }, ...project }
  // A copy, because the answers are taken off it one by one while the situation's own list stays
  // whole.
  const answers = [...uploads]
  // Stands for any Error in the uploads: the error's own text is never sent, only this refusal.
  const unsupported = refuseWith('VALIDATION_FAILED', 422, { meta: { error_code: 'UNSUPPORTED_CODEC' } })
  const server = new FakeServer()
    .on('POST /ai/video/projects', () => answerWith({ project: { id: 'p1', status: 'draft' } }))
    .on('GET /ai/video/projects/p1', () => answerWith({ project: current }))
    .on('POST /ai/video/uploads', answerWith({ upload: { id: 'u1', received: 2 ** 40 } }))
    .on('POST /ai/video/uploads/u1/complete', () => {
      // Once the list is used up, an upload is answered as a plain clip without faces.
      const answer = answers.shift() ?? { asset: { id: 'clip' } }
      return answer instanceof Error ? unsupported : answerWith({ project: current, ...answer })
    })
    .on('POST /ai/video/projects/p1/mapping', ({ body }) => {
      const { mappings } = body as { mappings: JsonMap[] }
      // A mapping says face and face_index where a person in a project has replacement and
      // replacement_face, so the names are translated on the way back.
      const people = mappings.map((mapping) =>
        person(String(mapping.person), {
          action: mapping.action,
          replacement: mapping.face,
          replacement_face: mapping.face_index,
        }),
      )
      // Kept, so that loading p1 later shows the saved mapping too.
      current = { ...current, people }
      return answerWith({ project: current })
    })
    .on('POST /ai/video/projects/p1/quote', answerWith({ quote: { token: 'q1', credits: '4' } }))
  // The phone's file runs 12.4 seconds where ten were asked for, so the surplus lies at its start:
  // the wanted part is 2.4 to 12.4.
  const cut = { file: megabytes(1), seconds: 12.4 }
  // Overrides from the situation come last. Without them every clip is a minute long, whatever its
  // file holds.
  const phone = { duration: async () => 60, trim: vi.fn(async () => cut), compress: vi.fn(async () => cut), ...device }
  const container = testContainer(server).override(videoDeviceProvider, phone as unknown as VideoDevice)
  const config = { tool: 'face_swap', editor, ...video }
  const open = () => {
    // Each call builds a new state on the same container, so whatever the container holds outlasts
    // the closing of a page.
    const state = new VideoSwapState(container, VideoToolConfig.fromJson({ video: config }), {})
    state.open()
    return state
  }
  const state = open()
  const pickClip = async (file: File) => {
    // Serves a single pick, so each call brings its own file and none is left over for the next.
    vi.spyOn(pickers, 'video').mockResolvedValueOnce([file])
    await state.clip.pick()
  }
  const givePhoto = async (id: string) => {
    // The picture itself is empty: which faces it shows is decided by the answer in uploads, not
    // by the file.
    vi.spyOn(pickers, 'gallery').mockResolvedValueOnce([megabytes(0, 'photo.jpg')])
    await state.people.addPhoto(state.job.project.state!.people.find((one) => one.id === id)!)
  }
  const sent = () => server.received('POST /ai/video/uploads').map(({ body }) => body as JsonMap)
  const parts = () => server.received('POST /ai/video/uploads/u1/complete').map(({ body }) => (body as JsonMap).trim)
  // The last mapping sent, or undefined if there was none, which is how tests show that nothing
  // was saved.
  const mapped = () => (server.received('POST /ai/video/projects/p1/mapping').at(-1)?.body as JsonMap)?.mappings
  return { container, open, state, server, phone, pickClip, givePhoto, sent, parts, mapped }
}

/**
 * Ten seconds out of the middle of the sixty, so that times in the original can't be confused with
 * times in a cut file.
 */
const part = { start: 20, end: 30 }
const broken = async () => {
  throw new Error('The clip lost its video')
}
const unreadable = new Error('UNSUPPORTED_CODEC')

// Each row ends with the uploads as announced and the trims sent on completion. A file made by the
// phone is announced with its size, 2 ** 20 bytes for one megabyte, and its trim counts within
// that file. The whole clip is announced as such, and its trim is the part on the original
// timeline, 20 to 30. A compressed file starts where asked, so its trim begins at 0.
test.each<[string, Situation, JsonMap[], JsonMap[]]>([
  ['cut by the phone, where what counts is its end', {}, [{ size: 2 ** 20 }], [{ start: 2.4, end: 12.4 }]],
  [
    'compressed by it, a little longer than asked',
    { editor: { client_compress: true }, device: { compress: async () => ({ file: megabytes(1), seconds: 10.02 }) } },
    [{ size: 2 ** 20 }],
    [{ start: 0, end: 10 }],
  ],
  ['whole when it is small', { editor: { client_trim_min_mb: 50 } }, [{ whole: true }], [part]],
  ['whole when the phone fails', { device: { trim: broken } }, [{ whole: true }], [part]],
  [
    'cut when compressing made it no smaller',
    { editor: { client_compress: true }, device: { compress: async () => ({ file: megabytes(3), seconds: 10 }) } },
    [{ size: 2 ** 20 }],
    [{ start: 2.4, end: 12.4 }],
  ],
  [
    'whole when the server can’t read what the phone has made',
    { uploads: [unreadable] },
    [{ size: 2 ** 20 }, { whole: true }],
    [{ start: 2.4, end: 12.4 }, part],
  ],
])('a clip goes out %s', async (_, situation, uploads, parts) => {
  const swap = openSwap(situation)
  // Three megabytes are more than the phone's usual result of one, equal to the compressed file
  // that is no smaller, and well below the 50 from which one row allows cutting.
  await swap.pickClip(megabytes(3))
  await swap.state.clip.send(part)
  // Uploads may carry further fields, so they are matched in part; the trims have to be equal in
  // full.
  expect(swap.sent()).toMatchObject(uploads)
  expect(swap.parts()).toEqual(parts)
  expect([swap.state.clip.state.isTrimming, swap.state.actions.state.error]).toEqual([false, undefined])
})

// In the first row the phone fails and three megabytes exceed the two allowed, so neither way is
// open. In the second the server refuses twice, first the phone's cut and then the whole clip.
test.each<[string, Situation, string]>([
  ['is too large to go out whole', { editor: { max_source_mb: 2 }, device: { trim: broken } }, 'FILE_TOO_LARGE'],
  ['the server can’t read at all', { uploads: [unreadable, unreadable] }, 'UNSUPPORTED_CODEC'],
])('for a clip that %s the user is back on the timeline, told why', async (_, situation, code) => {
  const swap = openSwap(situation)
  await swap.pickClip(megabytes(3))
  await swap.state.clip.send(part)
  expect(swap.state.actions.state.error?.code).toBe(code)
  // The part is still set, so the user needn't mark it again.
  expect(swap.state.clip.state).toMatchObject({ isTrimming: true, isPreparing: false, part })
})

// Each row cancels from inside a subscription, at the first sign of its stage: a label for the
// phone's work, or progress of the upload.
test.each<[string, (swap: VideoSwapState) => void]>([
  ['the phone cuts the clip', ({ clip }) => clip.subscribe(() => clip.state.phoneLabel && clip.cancel())],
  ['it is sent', ({ clip }) => clip.uploads.subscribe(() => clip.uploads.state.progress && clip.cancel())],
])('cancelled while %s, nothing more goes out, and people found before are still there', async (_, cancelThen) => {
  const swap = openSwap({ project: { people: [person('ali')] } })
  await swap.pickClip(megabytes(3))
  // Loaded after picking, because a new clip that is accepted clears the project and its people.
  await swap.state.job.project.load('p1')
  // Has to be subscribed before sending starts, or the moment to cancel would be missed.
  cancelThen(swap.state)
  await swap.state.clip.send(part)
  expect(swap.state.clip.state).toMatchObject({ isTrimming: true, isPreparing: false, part })
  expect(swap.sent()).toEqual([])
  expect(swap.state.job.project.state?.people).toHaveLength(1)
})

test('another clip takes the place of the old one only when it fits', async () => {
  const swap = openSwap({ editor: { max_source_seconds: 30 } })
  await swap.state.job.project.load('p1')
  const refusals = []
  // The first is refused for its ending, the second for its sixty seconds where thirty are
  // allowed.
  for (const file of [megabytes(0, 'clip.avi'), megabytes(0)]) {
    await swap.pickClip(file)
    refusals.push(swap.state.actions.state.error?.code)
  }
  swap.phone.duration = async () => undefined as unknown as number
  await swap.pickClip(megabytes(0))
  refusals.push(swap.state.actions.state.error?.code)
  expect(refusals).toEqual(['UNSUPPORTED_FORMAT', 'VIDEO_TOO_LONG', 'UNREADABLE'])
  // After three refusals the old project is still the open one.
  expect(swap.state.job.project.state?.id).toBe('p1')
  // Slightly over the limit of 30 is still accepted, and only now does the old project give way.
  swap.phone.duration = async () => 30.4
  await swap.pickClip(megabytes(0))
  expect([swap.state.clip.state.isTrimming, swap.state.job.project.state]).toEqual([true, undefined])
})

test('a clip that was filmed just now is there again after "back", until it is sent', async () => {
  const swap = openSwap()
  // While signed out, onOpen returns before it takes back a clip.
  await swap.container.read(authStateProvider.notifier).markSignedIn()
  // Only this one question is answered with the camera; later ones get "gallery" again.
  vi.mocked(overlayStack.show).mockResolvedValueOnce('camera')
  const film = megabytes(1)
  await swap.pickClip(film)
  swap.state.close()
  const next = swap.open()
  expect(next.clip.state).toMatchObject({ clip: { file: film, seconds: 60 }, isTrimming: true })
  await next.clip.send(part)
  next.close()
  // Sending has used up the kept clip, so a third page starts without one.
  expect(swap.open().clip.state.clip).toBeUndefined()
})

test('a photo that the phone no longer gives out is not passed over in silence', async () => {
  const swap = openSwap({ project: { people: [person('ali')] } })
  await swap.state.job.project.load('p1')
  // With nothing received so far, the photo's bytes have to be read and sent; the usual answer
  // claims more bytes than any file here has.
  swap.server.on('POST /ai/video/uploads', answerWith({ upload: { id: 'u1', received: 0 } }))
  const gone = new File(['photo'], 'photo.jpg')
  const { prototype } = Blob
  vi.spyOn(pickers, 'gallery').mockResolvedValueOnce([gone])
  const read = vi.spyOn(prototype, 'arrayBuffer')
  // The first read succeeds and the second fails with NotReadableError, as browsers report a file
  // they can no longer read.
  read.mockResolvedValueOnce(new ArrayBuffer(12)).mockRejectedValueOnce(new DOMException('', 'NotReadableError'))
  await swap.state.people.addPhoto(swap.state.job.project.state!.people[0]!)
  expect(swap.state.actions.state.error?.text).toContain('خوانده نشد')
})

/**
 * Replaced from the start, so the tests can see whether this mapping is repeated and whether it
 * counts towards the limit.
 */
const ali = person('ali', { action: 'replace', replacement: 'old', replacement_face: 0 })

test('a photo with one usable face is given at once, and everybody is named each time', async () => {
  // Only face 1 is usable, so no question is needed and face_index 1 is expected for Sara, next to
  // Ali's unchanged mapping.
  const faces = [face(0, { usable: false }), face(1)]
  const swap = openSwap({ project: { people: [ali, person('sara')] }, uploads: [{ asset: { id: 'new' }, faces }] })
  await swap.state.job.project.load('p1')
  await swap.givePhoto('sara')
  expect(swap.mapped()).toEqual([
    { person: 'ali', action: 'replace', face: 'old', face_index: 0 },
    { person: 'sara', action: 'replace', face: 'new', face_index: 1 },
  ])
})

test('who is to get one of several faces is asked about their own photo', async () => {
  const faces = [face(0), face(1)]
  // The answers are used in this order, so the photos must be given to Ali first and Sara second.
  const uploads = ['of ali', 'of sara'].map((id) => ({ asset: { id }, faces }))
  const swap = openSwap({ project: { people: [person('ali'), person('sara')] }, uploads })
  await swap.state.job.project.load('p1')
  await swap.givePhoto('ali')
  await swap.givePhoto('sara')
  expect([...swap.state.people.state.undecided]).toEqual([
    ['ali', 'of ali'],
    ['sara', 'of sara'],
  ])
  // As long as the faces are undecided, no mapping goes out.
  expect(swap.mapped()).toBeUndefined()
})

test('a photo without a face is not passed over in silence', async () => {
  // The answer names no faces, which in a face swap leads to the remark about a clearer photo.
  const swap = openSwap({ project: { people: [person('ali')] }, uploads: [{ asset: { id: 'cat' } }] })
  await swap.state.job.project.load('p1')
  await swap.givePhoto('ali')
  expect(swap.state.job.state.notice).toContain('عکس واضح‌تری')
})

test('others are offered the photos in which it is clear who is meant', () => {
  const photo = (id: string, ...faces: JsonMap[]) => ReplacementFace.fromJson({ id, faces })
  // Left out are the tree, which has no face, the two faces with none chosen, and the photo this
  // person has already.
  const replacementFaces = [
    photo('of a tree'),
    photo('of one', face(0)),
    photo('of two', face(0), face(1)),
    photo('of two, one chosen', face(0), face(1, { chosen: true })),
    photo('their own', face(0)),
  ]
  const offered = otherPhotos({ replacementFaces }, { replacement: 'their own' })
  expect(offered.map(({ picture }) => picture.id)).toEqual(['of one', 'of two, one chosen'])
})

test('nobody replaces more people than the tool allows', async () => {
  // Ali already takes up the single place, so Sara's photo is uploaded but not mapped.
  const video = { limits: { max_faces: 1 } }
  const uploads = [{ asset: { id: 'new' }, faces: [face(0)] }]
  const swap = openSwap({ project: { people: [ali, person('sara')] }, uploads, video })
  await swap.state.job.project.load('p1')
  const tell = vi.spyOn(toastQueue, 'add')
  await swap.givePhoto('sara')
  // Only the text and the tone are compared; further arguments of the toast don't matter here.
  expect([swap.mapped(), tell.mock.lastCall?.slice(0, 2)]).toEqual([
    undefined,
    [expect.stringContaining('حداکثر 1 چهره'), 'warning'],
  ])
})

// The style is sent for faces alone, although both tools are configured with one. The enhancement
// is missing from both, as neither configuration offers it.
test.each([
  ['face_swap', { quality: 'hd', keep_audio: true, style: 'natural' }],
  ['character_swap', { quality: 'hd', keep_audio: true }],
])('the price of a %s is asked with what counts for it, also what is not shown', async (tool, options) => {
  const styles = [{ key: 'natural', label: 'طبیعی' }]
  const project = { people: [ali], qualities: [{ key: 'hd', label: 'HD' }] }
  const { state, server } = openSwap({ project, video: { tool, styles } })
  // No quality of this project has that key, so the order falls back to its first one, hd.
  state.set({ quality: 'of another clip' })
  await state.job.project.load('p1')
  // Nothing returned by load waits for the quote, so the test has to wait until the request has
  // arrived.
  await vi.waitFor(() => expect(server.received('POST /ai/video/projects/p1/quote')).toHaveLength(1))
  expect(server.received('POST /ai/video/projects/p1/quote')[0]!.body).toEqual({ model: 'auto', text: '', options })
})
