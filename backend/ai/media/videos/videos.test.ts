/*
 * Drives the video routes as a client would: signing in, opening projects, uploading files, asking
 * for quotes, starting runs and polling until the work is done. `openStudio` makes a backend for
 * each test and returns helpers bound to one signed-in customer. Runs need a project and the token
 * of a quote for the same order, which `run` fetches unless the test hands it one. Where a film
 * comes out, it is downloaded and measured, so the tests check the file and not just the answers.
 */
import { test as anyTest, expect, vi } from 'vitest'
import { drawnPerson, drawnScene } from '#backend/ai/media/drawn-people.ts'
import { drawPicture } from '#backend/ai/media/pictures.ts'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import type { BackendOptions } from '#backend/create-backend.ts'
import { openTestClient } from '#backend/test-client.ts'
import { onClips } from './clips/clip-thread.ts'
import { canMakeVideos } from './video-tools.ts'

/**
 * Where videos can't be made, all tests here are skipped, even those on prices and prompts that
 * make no film.
 */
const test = anyTest.skipIf(!canMakeVideos())

/**
 * `vi.waitFor` gives up after one second by default, which is short for film work; this allows a
 * minute and asks again every 50 ms.
 */
const longWork = { timeout: 60_000, interval: 50 }

async function openStudio(mobile = sampleMobile, options?: BackendOptions) {
  const { backend, call: callAs, signIn } = openTestClient(options)
  const token = (await signIn(mobile)).access_token
  const call = (method: string, path: string, body?: Json, key?: string) => callAs(method, path, { token, body, key })

  // Goes through the three steps of an upload: open, send the bytes, complete. The whole content
  // travels as a single chunk at offset 0, so it suits small files. The answer of the PUT isn't
  // looked at; what a test gets is the answer of the last step.
  const send = async (project: string, purpose: string, content: Uint8Array<ArrayBuffer>, trim?: Json) => {
    const file = { project, purpose, size: content.length, filename: 'file' }
    const { upload } = (await call('POST', '/ai/video/uploads', file)).data
    // The body is raw bytes and not JSON, so this request goes round `call` and needs its headers
    // and token set by hand.
    const headers = {
      ...correctHeaders(),
      Authorization: `Bearer ${token}`,
      'Content-Type': 'application/octet-stream',
    }
    const address = `http://localhost/api/v1/ai/video/uploads/${upload.id}?offset=0`
    await backend.fetch(new Request(address, { method: 'PUT', headers, body: content }))
    return call('POST', `/ai/video/uploads/${upload.id}/complete`, trim && { trim })
  }

  // Without `quote`, a fresh one is fetched for exactly this order; tests on prices pass an older
  // one or one for another order. Each call has a new idempotency key, so two runs never count as
  // a repeat of one.
  const run = async (tool: string, project: string, order: Json, quote?: string) => {
    const token = quote ?? (await call('POST', `/ai/video/projects/${project}/quote`, order)).data.quote.token
    const body = { idempotency_key: crypto.randomUUID(), project, quote: token, ...order }
    return call('POST', `/ai/tools/${tool}/runs`, body)
  }
  const finished = (id: string) =>
    vi.waitFor(async () => {
      const { generation } = (await call('GET', `/ai/video/generations/${id}`)).data
      // A failed generation ends the waiting as well, so a test then sees the status at once
      // instead of running into the timeout.
      expect(['completed', 'failed']).toContain(generation.status)
      return generation
    }, longWork)
  const download = async (address: string) =>
    new Uint8Array(await (await backend.fetch(new Request(address))).arrayBuffer())
  const credits = async () => (await call('GET', '/ai/overview')).data.credits
  return { backend, call, send, run, finished, download, credits }
}

/**
 * Two people side by side with different skin, so that both photos and clips made from this have
 * two faces to tell apart.
 */
const people =
  drawnPerson({ x: 400, y: 320, scale: 1.3 }) + drawnPerson({ x: 880, y: 330, scale: 1.2, skin: '#c98e65' })
const photoOf = async (content: string) => (await drawPicture(drawnScene(640, 360, content))).content

/** A short clip of two drawn people. */
const clip = async () => {
  const pictures = [await photoOf(people)]
  // Later checks rest on these numbers: 1.5 seconds is the length read back for a reference video,
  // and the short side of 240 is the height of the swapped film.
  const look = { seconds: 1.5, shortSide: 240, aspect: undefined, camera: 'static', hasSound: true, seed: 1 }
  return (await onClips('makeFilm', { pictures, ...look })).content
}

test('a sentence becomes a video, which is charged once it is there', async () => {
  const { backend, call, run, finished, download, credits } = await openStudio()
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'generator' })).data.project
  const before = Number((await credits()).total)
  const order = {
    model: 'nama_2',
    text: 'قایق در دریا',
    options: { duration: 1, resolution: '480p', aspect_ratio: '9:16' },
  }
  const started = (await run('video_generator', id, order)).data.run
  // While the work is under way, the four credits are only reserved; the total is compared after
  // it has finished.
  expect(Number((await credits()).reserved)).toBe(4)
  backend.clock.advance(10)
  const { video, credits: cost, ...generation } = await finished(started.options.generation)
  // The cost comes as a string with four decimals, while totals are turned into numbers before
  // they are compared.
  expect([generation.status, cost, Number((await credits()).total)]).toEqual(['completed', '4.0000', before - 4])
  const [news] = backend.notifications.of(backend.accounts.byMobile(sampleMobile)!)
  expect(news).toMatchObject({ message: 'قایق در دریا', route: `/ai/videos/${started.options.generation}` })
  const look = await onClips('look', { file: await download(video.url) })
  // 480p names the shorter side. At 9:16 the longer one would be 480 × 16 / 9 = 853.3, and the
  // film has the even number 854.
  expect(look).toMatchObject({ width: 480, height: 854, seconds: 1 })
  const { remix } = (await call('POST', `/ai/video/generations/${generation.id}/remix`)).data
  expect(remix).toMatchObject({ model: 'nama_2', prompt: 'قایق در دریا', settings: order.options })
})

test('one of two people in a clip gets the face of a photo', async () => {
  const { backend, call, send, run, finished, download } = await openStudio()
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'face_swap' })).data.project
  // The clip lasts 1.5 seconds; keeping 0.5 to 1.5 leaves the one second that is expected of the
  // source and of the finished film.
  const sent = await send(id, 'source_video', await clip(), { start: 0.5, end: 1.5 })
  expect(sent.data.project.status).toBe('preparing')
  // Completing the upload only starts the preparation. The failing `expect` inside makes `waitFor`
  // ask again, and the project is returned once its people are known.
  const project = await vi.waitFor(async () => {
    const read = (await call('GET', `/ai/video/projects/${id}`)).data.project
    expect(read.status).toBe('ready')
    return read
  }, longWork)
  expect([project.people.length, project.source.duration]).toEqual([2, 1])

  const photo = (await send(id, 'replacement_face', await photoOf(people))).data
  expect(photo.faces.map(({ index }: Json) => index)).toEqual([0, 1])
  const [first, second] = project.people.map((person: Json) => person.id)
  // The photo shows two faces, so the asset's id alone wouldn't say which one is meant;
  // `face_index` 1 picks the second. The other person is mapped too, with `keep`.
  const mappings = [
    { person: first, action: 'replace', face: photo.asset.id, face_index: 1 },
    { person: second, action: 'keep' },
  ]
  const mapped = await call('POST', `/ai/video/projects/${id}/mapping`, { mappings })
  expect(mapped.data.project.people[0]).toMatchObject({ action: 'replace', replacement_face: 1 })

  const order = { model: 'auto', text: '', options: { quality: 'standard', keep_audio: true } }
  const { generation } = (await run('video_face_swap', id, order)).data.run.options
  backend.clock.advance(10)
  const { video } = await finished(generation)
  expect(await onClips('look', { file: await download(video.url) })).toMatchObject({ height: 240, seconds: 1 })
})

test('photos and clips of a new video are kept in order until they are taken away', async () => {
  const { call, send, run } = await openStudio()
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'generator' })).data.project
  const sendPhoto = async () => (await send(id, 'reference_image', await photoOf(people))).data.asset.id
  // The awaits in the array run one after the other, so `first` is really uploaded before
  // `second`.
  const [first, second] = [await sendPhoto(), await sendPhoto()]
  // The order asked for is the reverse of the uploads, so the check can't pass just because
  // nothing was moved.
  const { references } = (await call('POST', `/ai/video/projects/${id}/references/order`, { order: [second, first] }))
    .data.project
  expect(references.map((photo: Json) => photo.id)).toEqual([second, first])
  const left = await call('PATCH', `/ai/video/projects/${id}/references/${second}`, { remove: true })
  expect(left.data.project.references).toHaveLength(1)

  const sent = await send(id, 'reference_video', await clip())
  // Right after the upload the clip is still pending: its length isn't known until it has been
  // read.
  expect(sent.data.project.reference_videos_pending).toMatchObject([{ id: sent.data.asset.id, filename: 'file' }])
  const early = await run('video_generator', id, { model: 'nama_2', text: 'کوه', options: {} })
  expect(early.status, 'nobody pays for a video without it').toBe(422)
  const read = async () => (await call('GET', `/ai/video/projects/${id}`)).data.project
  // The length appears once the clip has been read; only then is it deleted, so that the emptied
  // lists below come from the deletion.
  await vi.waitFor(async () => expect((await read()).reference_video_seconds).toBe(1.5), longWork)
  await call('DELETE', `/ai/video/assets/${sent.data.asset.id}`)
  expect(await read()).toMatchObject({
    reference_videos: [],
    reference_videos_pending: [],
    reference_video_error: null,
  })
})

test('nobody pays a price that they were not told', async () => {
  const { backend, call, run } = await openStudio()
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'generator' })).data.project
  const order = { model: 'nama_2', text: 'کوه', options: { duration: 3 } }
  const quote = async () => (await call('POST', `/ai/video/projects/${id}/quote`, order)).data.quote.token
  // Passes its own token to `run`, which then asks for no new quote, and reads the code of the
  // refusal.
  const codeOf = async (changed: Json, token: string) =>
    (await run('video_generator', id, changed, token)).meta.tool_code
  // A quote belongs to its order: one for 3 seconds doesn't pay for 8, even though the token
  // itself is fresh.
  expect(await codeOf({ ...order, options: { duration: 8 } }, await quote())).toBe('quote_invalid')
  const old = await quote()
  // Doubles the price after the quote was given, so the order is the same but its cost isn't.
  backend.videoSettings.priceFactor = 2
  expect(await codeOf(order, old)).toBe('price_changed')
  const late = await quote()
  // The price stays the same this time; the quote has merely grown too old, which is answered with
  // the same code.
  backend.clock.advance(121)
  expect(await codeOf(order, late)).toBe('price_changed')
})

test('missing credits are ordered once and cover the price', async () => {
  const { backend, call } = await openStudio('09120000077')
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'generator' })).data.project
  const order = { model: 'nama_pro', text: 'کوه', options: { duration: 10, resolution: '720p' } }
  const shortfall = async () => (await call('POST', `/ai/video/projects/${id}/quote`, order)).data.quote.shortfall
  // This comes to 263 toman for each missing credit: 105 × 263 = 27,615.
  expect(await shortfall()).toEqual({ credits: 105, toman: 27_615 })
  // Each top-up has its own idempotency key. If the same order comes back, it is because the open
  // one was found again and not because a key was repeated.
  const topUp = async () => (await call('POST', `/ai/video/projects/${id}/top-up`, order, crypto.randomUUID())).data
  const first = await topUp()
  expect((await topUp()).order.id).toBe(first.order.id)
  const made = backend.orders.all.find((known) => known.id === first.order.id)!
  backend.orders.markPaid(made)
  // The elements are awaited in order. Once the order is paid nothing is missing, and a further
  // top-up says so instead of making another order.
  expect([await shortfall(), await topUp()]).toEqual([null, { covered: true }])
})

test('a better prompt takes the place of the user’s, one that says the same doesn’t', async () => {
  const better = 'قایق در دریا، نزدیک غروب'
  // Stands in for the language model and gives the same answer to any text; the cast is needed
  // because it ignores the answer's shape that callers ask for.
  const write = (async () => ({ problem: null, prompt: better })) as unknown as LanguageModel['write']
  const { call } = await openStudio(undefined, { model: { ...sampleModel, write } })
  const improve = (text: string) => call('POST', '/ai/video/improve-prompt', { tool: 'generator', text })
  expect((await improve('قایق در دریا')).data.prompt).toBe(better)
  // Sending the improved text itself makes the model's answer equal to the input, which is
  // refused.
  expect((await improve(better)).status).toBe(422)
})

test('a file that no player reads is refused by name', async () => {
  const { call, send } = await openStudio()
  const { id } = (await call('POST', '/ai/video/projects', { tool: 'face_swap' })).data.project
  // The bytes are plain text under the purpose of a video. They are accepted as an upload, and the
  // refusal comes when it is completed.
  const { status, meta } = await send(id, 'source_video', new TextEncoder().encode('no clip'))
  expect([status, meta.error_code]).toEqual([422, 'UNSUPPORTED_CODEC'])
})

test('the sample customer has fourteen videos of all tools; what is deleted is gone with its file', async () => {
  const { call, backend } = await openStudio()
  const { items } = (await call('GET', '/ai/video/generations')).data
  // The set counts the different tools among the fourteen items: all three must occur.
  expect([items.length, new Set(items.map(({ tool }: Json) => tool)).size]).toEqual([14, 3])
  expect(items.filter(({ expired }: Json) => expired)).toHaveLength(1)
  const { id, video } = items.find(({ status }: Json) => status === 'completed')
  await call('DELETE', `/ai/video/generations/${id}`)
  // The address of the file was read before the deletion, so this also shows that an old link no
  // longer leads to the film.
  expect([
    (await call('GET', `/ai/video/generations/${id}`)).status,
    (await backend.fetch(new Request(video.url))).status,
  ]).toEqual([404, 404])
})
