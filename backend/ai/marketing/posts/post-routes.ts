import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { withAdHook } from '../ads/ad-hook.ts'
import { knownAttempt } from '../known-attempt.ts'
import { checkJson } from './check-post.ts'
import { editedByHand, type PostContent, partsOf, withPart, withScene, withSelected } from './post-content.ts'
import { postJson } from './post-json.ts'
import type { Post, Posts } from './posts.ts'

const text = z.string().max(5000)

const editShape = {
  base_version: z.number().int(),
  op: z.enum(['restore', 'update_part', 'use_hook', 'select_variant', 'dismiss_notice']),
  version: z.number().int().optional(),
  part: z.string().optional(),
  scene: z.number().int().optional(),
  value: z
    .union([
      text,
      z.strictObject({
        visual: text.optional(),
        spoken_text: text.optional(),
        on_screen_text: text.optional(),
        notes: text.optional(),
      }),
    ])
    .optional(),
  index: z.number().int().optional(),
  variant: z.string().optional(),
  notice: z.string().optional(),
}

type Edit = Omit<z.output<z.ZodObject<typeof editShape>>, 'base_version'>

/** What the edit makes of a text; nothing where the edit lacks what it needs. */
function changeOf(post: Post, edit: Edit): { label: string; next: (content: PostContent) => PostContent } | undefined {
  const { op, part, scene, value, index, variant } = edit
  if (op === 'select_variant' && variant) {
    return { label: 'پیشنهاد دیگر', next: (content) => withSelected(content, variant) }
  }
  if (op === 'use_hook' && index !== undefined) {
    const hook = post.hooks[index] ?? refuse('index', 'این هوک پیدا نشد.')
    return {
      label: 'هوک دیگر',
      next: (content) =>
        content.kind === 'ad' ? withAdHook(content, hook.text) : withPart(content, 'hook', hook.text),
    }
  }
  if (op !== 'update_part' || value === undefined) return
  if (part === 'scene' && scene !== undefined && typeof value === 'object') {
    const { spoken_text: after } = value
    const next = (content: PostContent) => withScene(content, scene, value)
    return {
      label: `ویرایش صحنهٔ ${scene}`,
      next: (content) =>
        after === undefined ? next(content) : editedByHand(content, { before: spokenIn(content, scene), after }, next),
    }
  }
  if (part === 'hashtags' && typeof value === 'string') {
    return { label: 'ویرایش دستی', next: (content) => withPart(content, part, value) }
  }
  if (part && typeof value === 'string') {
    const next = (content: PostContent) => withPart(content, part, value)
    return {
      label: 'ویرایش دستی',
      next: (content) => editedByHand(content, { before: partsOf(content)[part] ?? '', after: value }, next),
    }
  }
}

const spokenIn = (content: PostContent, scene: number) =>
  (content.kind === 'reel' && content.scenes[scene - 1]?.spoken_text) || ''

export function postRoutes({ guidance, idempotent, model }: Backend, posts: Posts): Hono<ApiEnv> {
  const routes = newRoutes()
  const answer = (post: Post) => ({ content: postJson(post, guidance) })

  routes.get('/ai/social-content', (c) => {
    const { tool } = readQuery(c, { tool: z.string() })
    return ok(c, { contents: posts.of(c.var.owner, tool).map((post) => postJson(post, guidance)) })
  })

  routes.get('/ai/social-content/:id', (c) => ok(c, answer(posts.find(c.var.owner, c.req.param('id')))))

  routes.delete('/ai/social-content/:id', (c) => {
    posts.remove(posts.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.patch('/ai/social-content/:id', knownAttempt(idempotent), async (c) => {
    const post = posts.findReady(c.var.owner, c.req.param('id'))
    const { base_version: base, ...edit } = await readBody(c, editShape)
    const { versions } = post
    const before = versions.number
    const change = changeOf(post, edit)
    if (change) versions.edit(base, { label: change.label }, (draft) => void Object.assign(draft, change.next(draft)))
    else if (edit.op === 'restore' && edit.version !== undefined) versions.restore(base, edit.version)
    else if (edit.op === 'dismiss_notice' && edit.notice)
      post.dismissed = [...new Set([...post.dismissed, edit.notice])]
    else throw new ClientFault(`the edit "${edit.op}" lacks what it needs`)
    if (versions.number !== before) posts.touch(post)
    return ok(c, answer(post))
  })

  routes.post('/ai/social-content/:id/pre-publish-check', async (c) => {
    const post = posts.findReady(c.var.owner, c.req.param('id'))
    const { content } = post.versions
    const remarks = await posts.read(post)
    const check = checkJson({ content, remarks, dismissed: post.dismissed }, guidance, model.name !== undefined)
    return ok(c, { check })
  })

  routes.get('/ai/social/guidance/instagram', (c) => {
    const { content_type: type } = readQuery(c, { content_type: z.string().min(1).optional() })
    return ok(c, { guidance: guidance.json(type) })
  })

  return routes
}
