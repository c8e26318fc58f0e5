/*
 * Takes photos through the real routes and tools, from upload over a run to download and deletion.
 * The shared helper opens a tool for a customer with credits and uploads a drawn scene, so that a
 * test starts with a stored photo and can send further files. What the tests check is mostly how
 * images hang together: parents, children and what goes when the original goes.
 */
import { expect, test } from 'vitest'
import { openTool } from '#backend/ai/open-tool.ts'
import { drawnPerson, drawnScene } from '../drawn-people.ts'
import { drawPicture, lookAtPicture } from '../pictures.ts'

const mobile = '09351112233'

async function openWithPhoto(tool: string) {
  const opened = await openTool(tool, mobile)
  const { backend, call } = opened
  // Runs are charged, 2 credits for the one checked below, so the customer needs some before the
  // first.
  backend.credits.add(backend.accounts.byMobile(mobile)!, 'purchased', 10)
  const { content } = await drawPicture(drawnScene(640, 480, drawnPerson({ x: 640, y: 420, scale: 1.6 })))
  const send = (file: Uint8Array<ArrayBuffer>) => {
    const form = new FormData()
    form.set('tool', tool)
    form.set('file', new File([file], 'a.jpg', { type: 'image/jpeg' }))
    return call('POST', '/ai/images', form)
  }
  const { data } = await send(content)
  return { ...opened, send, photo: data.image }
}

test('a photo loses its background, gets others, and is deleted with all that was made of it', async () => {
  const { call, run, download, photo } = await openWithPhoto('image_background_remover')
  expect(photo).toMatchObject({ type: 'original', width: 640, height: 480, format: 'jpeg', has_alpha: false })

  // One run makes two images: the cut-out, and the white version whose parent_id points to it. The
  // result names the white one and the original, so the cut-out is reached through parent_id.
  const { run: made } = await run({ image_id: photo.id, background: 'white' })
  const { image, source_image: source } = made.result
  expect([image.type, source.id, made.charged_credits]).toEqual(['background_replaced', photo.id, '2.0000'])
  const { data: asked } = await call('GET', `/ai/images/${image.parent_id}`)
  expect(asked.image).toMatchObject({ type: 'background_removed', has_alpha: true, root_id: photo.id })

  const paint = async (choice: object) =>
    (await call('POST', `/ai/images/${image.parent_id}/background`, { ...choice })).data.image
  const green = await paint({ background: 'custom', color: '#00c896' })
  // White was already made by the run, so asking again gives the same id and adds nothing. That is
  // why three children are expected below: cut-out, white and green.
  expect([green.settings.color, (await paint({ background: 'white' })).id]).toEqual(['00c896', image.id])
  const { data: list } = await call('GET', '/ai/images')
  expect(list.images.map(({ children }: { children: unknown[] }) => children.length)).toEqual([3])

  const { file, type } = await download(`/ai/images/${green.id}/file?download=1`)
  // The green version keeps the PNG format of its cut-out, but the colour fills what was
  // see-through, so no alpha is left.
  expect([type, await lookAtPicture(file)]).toMatchObject(['image/png', { width: 640, hasAlpha: false }])

  await call('DELETE', `/ai/images/${photo.id}`)
  // Green was made from the cut-out, not from the photo directly, so this shows that deletion
  // reaches further than one step down.
  expect((await download(`/ai/images/${green.id}/file?size=preview`)).status).toBe(404)
  const { data: again } = await call('GET', `/ai/tools/runs/${made.run_id}`)
  expect(again.run.result).toMatchObject({ image: null, source_image: null })
})

test('a photo gets larger, but not beyond every measure; what is no photo is refused', async () => {
  const { run, send, photo } = await openWithPhoto('image_upscaler')
  // 640 × 480 times 4 is 2560 × 1920, about 4.9 million pixels. Four times larger again would be
  // 10240 × 7680, about 78.6 million, above the limit of 64 million, hence the 422 below.
  const { run: made } = await run({ image_id: photo.id, scale: '4', format: 'webp' })
  expect(made.result.image).toMatchObject({ type: 'upscaled', width: 2560, height: 1920, format: 'webp' })
  expect(await run({ image_id: made.result.image.id, scale: '4' })).toMatchObject({ status: 422 })
  // The helper names every file a.jpg and calls it image/jpeg, so the refusal can come only from
  // the content.
  expect(await send(new TextEncoder().encode('سلام'))).toMatchObject({ status: 422 })
})
