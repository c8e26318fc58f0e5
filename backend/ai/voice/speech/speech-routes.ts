/*
 * Answers what surrounds a run: how a text will be read, what it will cost, how a voice sounds,
 * and the finished files. Analysis and estimate go through one helper, which picks the text as the
 * tool does and applies the owner's pronunciations in use. Files are looked up by owner and id;
 * listing them also needs a signed-in customer.
 */
import type { Context, Hono } from 'hono'
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { creditText } from '#backend/core/credits.ts'
import { answerFile } from '#backend/core/files.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { readText } from '../reading/read-text.ts'
import { voiceSample } from '../voices.ts'
import { speechText } from './speech-input.ts'
import { expectedMs, highestPrice, speechPrice } from './speech-price.ts'
import type { Speeches } from './speeches.ts'
import { audioJson, audioTypes } from './spoken-audios.ts'

const source = { text: z.string().optional(), source_run: z.string().optional() }

export function speechRoutes({ runs }: Backend, { audios, pronunciations }: Speeches): Hono<ApiEnv> {
  const routes = newRoutes()

  // Corrections sent along with a run aren't known here, so the reading rests on the
  // pronunciations in use for the owner.
  const readingOf = (c: Context<ApiEnv>, wishes: { text?: string; source_run?: string }) => {
    const { owner } = c.var
    const text = speechText(wishes, { owner, earlier: (id) => runs.find(owner, id) })
    return { text, ...readText(text, pronunciations.inUse(owner)) }
  }

  // Spreading the string counts code points: "🙂" is one character here, though its `length` is 2.
  routes.post('/ai/tts/analyze', async (c) => {
    const { text, renderings, unresolved } = readingOf(c, await readBody(c, source))
    return ok(c, { analysis: { renderings, unresolved, characters: [...text].length } })
  })

  routes.post('/ai/tts/estimate', async (c) => {
    const { speed, quality, ...wishes } = await readBody(c, {
      ...source,
      voice_profile_id: z.string().optional(),
      quality: z.enum(['standard', 'high']).optional(),
      speed: z.number().positive(),
      action: z.literal('generate'),
    })
    // Time and price follow `spoken`, while `characters` counts the original. With 100 letters,
    // two sentence ends and a comma at speed 1, that is 9,500 + 1,000 + 200 = 10,700 ms, so 2
    // credits, and at most ceil(2.5) = 3.
    const { text, spoken } = readingOf(c, wishes)
    const duration = expectedMs(spoken, speed)
    const price = speechPrice(duration, quality)
    const isFree = !c.var.customer
    return ok(c, {
      estimate: {
        characters: [...text].length,
        expected_duration_ms: duration,
        free: isFree,
        estimated_credits: isFree ? null : creditText(price),
        maximum_credits: isFree ? null : creditText(highestPrice(price)),
      },
    })
  })

  for (const tool of ['tts', 'ivr']) {
    routes.get(`/ai/${tool}/voices/:id/sample`, async (c) => {
      const id = c.req.param('id')
      return answerFile(c, { name: `${id}.mp3`, type: audioTypes.mp3, content: await voiceSample(id) })
    })
  }

  routes.get('/ai/speech', signedIn, (c) => ok(c, { audio: audios.of(c.var.owner).map(audioJson) }))

  routes.get('/ai/audio/:id/file', async (c) => {
    readQuery(c, { download: z.literal('1').optional() })
    // `file` is missing while the sound is being made and again after it has expired; both end in
    // the 404 below.
    const { file, format, title } = audios.find(c.var.owner, c.req.param('id'))
    if (!file) fail('NOT_FOUND', 404, 'این فایل صوتی دیگر در دسترس نیست.')
    // Drops characters that file names can't hold, and dots or spaces at the end: "A/B: c…"
    // becomes "AB c". A title with nothing left gets a fixed name.
    const name = `${title.replace(/[\\/:*?"<>|…]|[.\s]+$/g, '').trim() || 'varnelo'}.${format}`
    return answerFile(c, { name, type: audioTypes[format], content: await file() })
  })

  routes.delete('/ai/audio/:id', (c) => {
    audios.remove(audios.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  return routes
}
