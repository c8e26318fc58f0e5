import { z } from 'zod'

/** In characters: search engines cut the rest off. */
export const searchLimits = { seo_title: 60, meta_description: 155 }

/** What a page says in the results of a search, as members of an answer's shape. */
export const searchTexts = {
  seo_title: z.string().describe(`for search results; at most ${searchLimits.seo_title} characters`),
  meta_description: z.string().describe(`for search results; at most ${searchLimits.meta_description} characters`),
}
