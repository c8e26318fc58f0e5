/*
 * Serves the stored product descriptions over HTTP: listing, reading, editing by hand, restoring
 * and deleting them, and searching the shop's goods. Each route that names a description looks it
 * up by the asking owner first, so one that belongs to somebody else isn't found. New texts are
 * not made here but by the product tool, which shares the same store.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { knownAttempt } from '../known-attempt.ts'
import { editedSection } from './edited-section.ts'
import type { ProductContent, ProductContents } from './product-contents.ts'
import { productJson } from './product-json.ts'
import { searchShopGoods } from './shop-goods.ts'

/**
 * The limit holds for each string, so in a list it applies to every item by itself.
 */
const text = z.string().max(5000)

/**
 * Which of the optional fields are needed depends on the operation, and the handler checks that.
 * Whether the value suits its section is for editedSection to decide.
 */
const editShape = {
  base_version: z.number().int(),
  op: z.enum(['update_section', 'restore']),
  section: z.string().optional(),
  value: z.union([text, z.array(text), z.array(z.strictObject({ q: text, a: text }))]).optional(),
  version: z.number().int().optional(),
}

export function productRoutes({ idempotent }: Backend, contents: ProductContents): Hono<ApiEnv> {
  const routes = newRoutes()
  const answer = (content: ProductContent) => ({ content: productJson(content) })

  routes.get('/ai/product-contents', (c) => ok(c, { contents: contents.of(c.var.owner).map(productJson) }))

  // Has to stand before the route with ":id": Hono goes by the order of registration, and
  // "products" would be taken for an id.
  routes.get('/ai/product-contents/products', signedIn, (c) => {
    const { q = '' } = readQuery(c, { q: z.string().optional() })
    const products = searchShopGoods(q.trim()).map(({ ref, name, typeLabel }) => ({ ref, name, type_label: typeLabel }))
    return ok(c, { products })
  })

  routes.get('/ai/product-contents/:id', (c) => ok(c, answer(contents.find(c.var.owner, c.req.param('id')))))

  routes.patch('/ai/product-contents/:id', knownAttempt(idempotent), async (c) => {
    const content = contents.find(c.var.owner, c.req.param('id'))
    const { base_version: base, op, section, value, version } = await readBody(c, editShape)
    const { versions } = content
    // Compared at the end, so that the time of the last change moves just when the version number
    // has.
    const before = versions.number
    // Compared with undefined so that a version 0 would not count as missing.
    if (op === 'restore' && version !== undefined) versions.restore(base, version)
    else if (op === 'update_section' && section && value !== undefined) {
      // editedSection returns a new object, while this works on a draft, so the result is copied
      // onto it. The void keeps the callback from returning anything.
      versions.edit(
        base,
        { label: 'ویرایش دستی' },
        (draft) => void Object.assign(draft, editedSection(draft, section, value)),
      )
    } else throw new ClientFault(`the edit "${op}" lacks what it needs`)
    if (versions.number !== before) contents.touch(content)
    return ok(c, answer(content))
  })

  routes.delete('/ai/product-contents/:id', (c) => {
    contents.remove(contents.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post('/ai/product-contents/:id/events', async (c) => {
    // Called just for its refusal when there is no such description; the event itself is checked
    // for a known name and not stored.
    contents.find(c.var.owner, c.req.param('id'))
    await readBody(c, { name: z.enum(['content_copied', 'content_shared', 'ad_copy_from_product']) })
    return ok(c)
  })

  return routes
}
