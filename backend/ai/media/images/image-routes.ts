/*
 * Serves the images of a signed-in customer over HTTP, from upload and listing to download,
 * deletion and a new background. Handlers look an image up under the owner of the request, so an
 * id alone is not enough, and then leave the work to the image store, the picture functions or
 * withBackground. The checks rely on fail and refuse throwing: the code after them goes on as if
 * the check had passed.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { answerFile } from '#backend/core/files.ts'
import { readBody, readForm, readQuery, sentFile } from '#backend/core/read.ts'
import { canWorkOnPictures, lookAtPicture } from '../pictures.ts'
import { type AiImages, formatOf } from './ai-images.ts'
import { backgrounds, color, withBackground } from './backgrounds.ts'
import { maxFileMb } from './image-limits.ts'

export function imageRoutes(images: AiImages): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/images', signedIn, (c) => {
    const originals = images.originalsOf(c.var.owner)
    // The children are one flat list: a cut-out and the coloured versions made from that cut-out
    // stand side by side under the original photo.
    const withResults = originals.map((image) => ({
      ...images.json(image),
      children: images.madeOf(image).map((made) => images.json(made)),
    }))
    return ok(c, { images: withResults })
  })

  routes.post('/ai/images', signedIn, async (c) => {
    const { file } = await readForm(c, { tool: z.string(), file: sentFile })
    if (!canWorkOnPictures()) fail('PRODUCT_UNAVAILABLE', 409, 'کار با عکس اینجا ممکن نیست.')
    // Measured in binary megabytes, 20 × 1024 × 1024 = 20,971,520 bytes, and before the worker
    // thread has to look at the file.
    if (file.content.length > maxFileMb * 1024 * 1024) refuse('file', `حجم عکس حداکثر ${maxFileMb} مگابایت است.`)
    const look = await lookAtPicture(file.content)
    // The format is read from the content; the name and type the client sent with the file play no
    // part. The stored MIME type is built from this format too.
    if (!look || !['jpeg', 'png', 'webp'].includes(look.format)) {
      refuse('file', 'این فایل عکس نیست یا خراب است؛ عکس JPEG، PNG یا WebP بفرستید.')
    }
    const { format, ...size } = look
    const image = images.add(c.var.owner, { type: 'original', mime: `image/${format}`, ...size }, file.content)
    return ok(c, { image: images.json(image) })
  })

  routes.get('/ai/images/:id', signedIn, (c) =>
    ok(c, { image: images.json(images.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.delete('/ai/images/:id', signedIn, (c) => {
    images.remove(images.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.get('/ai/images/:id/file', signedIn, async (c) => {
    const { size } = readQuery(c, { size: z.literal('preview').optional(), download: z.literal('1').optional() })
    const image = images.find(c.var.owner, c.req.param('id'))
    const name = `varnelo-${image.id}`
    // A preview is WebP whatever the image's own format is, so its name cannot take the ending
    // from formatOf.
    if (size) return answerFile(c, { ...(await images.preview(image)), name: `${name}.webp` })
    return answerFile(c, { name: `${name}.${formatOf(image)}`, type: image.mime, content: await image.load() })
  })

  routes.post('/ai/images/:id/background', signedIn, async (c) => {
    const choice = await readBody(c, { background: z.enum(backgrounds), color: color.optional() })
    const cutOut = images.find(c.var.owner, c.req.param('id'))
    // A colour goes behind see-through parts, so the photo must have lost its background first; an
    // original or an enlarged one is answered with a conflict.
    if (cutOut.type !== 'background_removed') fail('CONFLICT', 409, 'پس‌زمینهٔ این عکس هنوز حذف نشده است.')
    return ok(c, { image: images.json(await withBackground(images, cutOut, choice)) })
  })

  routes.post('/ai/images/:id/events', signedIn, async (c) => {
    images.find(c.var.owner, c.req.param('id'))
    await readBody(c, { name: z.literal('image_shared') })
    return ok(c)
  })

  return routes
}
