import type { Context } from 'hono'
import { z } from 'zod'
import { type Json, ok } from './answers.ts'

/** The two parts of a query that `pagedList` reads: spread it into `readQuery`. */
export const pageQuery = {
  page: z.coerce.number().int().min(1).optional(),
  per_page: z.coerce.number().int().min(1).max(100).optional(),
}

interface PageOptions {
  page?: number
  per_page?: number
  meta?: Json
  /** Further members of "data" beside the list. */
  data?: Json
}

/** Answers one page of `items` under the member `name`. */
export function pagedList(
  c: Context,
  name: string,
  items: readonly Json[],
  { page = 1, per_page = 20, meta, data }: PageOptions,
) {
  const end = page * per_page
  return ok(
    c,
    { ...data, [name]: items.slice(end - per_page, end) },
    { meta: { page, per_page, total: items.length, has_more: end < items.length, ...meta } },
  )
}
