/*
 * Lists the current stories, marks those that a customer has seen and answers taps on their
 * buttons. The stories are made once, when the routes are; what was seen is kept beside them in
 * memory and is gone after a restart. Posted events fill `seen`, and the list reads it.
 */
import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, type Json, ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { type Story, sampleStories } from './sample-stories.ts'

export const storyRoutes: Feature = (backend) => {
  const routes = newRoutes()
  const stories = sampleStories(backend)
  /** By customer; what guests have seen only their phone knows. */
  const seen = new Map<Customer, Set<string>>()

  routes.get('/stories', (c) => {
    const seenHere = c.var.customer && seen.get(c.var.customer)
    // Expiry is checked on each request, since the list itself never shrinks. The times are
    // compared as text, which works because both come from `clock.iso`.
    const shown = stories.filter(({ expiresAt }) => expiresAt > backend.clock.iso())
    return ok(
      c,
      { stories: shown.map((story) => ({ ...storyJson(story), is_seen: seenHere?.has(story.id) ?? false })) },
      { meta: { start_with: 'first_unseen', min_view_ms: 1500 } },
    )
  })

  routes.post('/stories/events', async (c) => {
    const event = z.strictObject({ id: z.string(), type: z.enum(['impression', 'view', 'click']) })
    const { events } = await readBody(c, { events: z.array(event).min(1).max(50) })
    const { customer } = c.var
    if (customer) {
      // Only impressions make a story seen; views and clicks are accepted but change nothing here.
      const impressions = events.filter(({ type }) => type === 'impression').map(({ id }) => id)
      seen.set(customer, new Set([...(seen.get(customer) ?? []), ...impressions]))
    }
    return ok(c)
  })

  routes.post('/stories/:id/cta-click', async (c) => {
    await readBody(c, {})
    // Searches all stories, so a tap still counts when the story expired while it was open. One
    // without a button is answered like an unknown one.
    const story = stories.find(({ id }) => id === c.req.param('id'))
    if (!story?.cta) fail('NOT_FOUND', 404, 'این استوری پیدا نشد.')
    return ok(c)
  })

  return routes
}

const storyJson = ({ id, picture, url, cta, duration, ...story }: Story): Json => ({
  id,
  type: 'isVideo' in picture ? 'video' : 'image',
  ...('isVideo' in picture ? { video_url: url } : { image_url: url }),
  title: picture.title.join(' '),
  alt: `${picture.title.join(' ')}: ${picture.text}`,
  cta: cta ?? null,
  published_at: story.publishedAt,
  published_at_label: story.publishedLabel ?? null,
  expires_at: story.expiresAt,
  display_duration: duration,
})
