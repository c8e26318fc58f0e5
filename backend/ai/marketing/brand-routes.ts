import { z } from 'zod'
import { labelOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { type Json, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { callStyles, emojiStyles, hashtagStyles, voices } from './brand-options.ts'
import { type BrandProfile, maxBrands } from './brand-profiles.ts'

const limits = { name: 60, description: 500, voice_notes: 300, words: 20 }

const schema = {
  voices,
  cta_styles: callStyles,
  emoji_styles: emojiStyles,
  hashtag_styles: hashtagStyles,
  max_profiles: maxBrands,
  limits,
}

const words = z.array(z.string().min(1)).optional()

const shape = {
  name: z.string().optional(),
  description: z.string().optional(),
  industry: z.string().optional(),
  target_audience: z.string().optional(),
  tone: z.string().optional(),
  voice_notes: z.string().optional(),
  preferred_words: words,
  forbidden_words: words,
  website: z.string().nullish(),
  brand_voice: z.enum(['warm', 'formal', 'energetic']).optional(),
  cta_style: z.enum(['direct', 'comment', 'link', 'phone', 'visit']).optional(),
  emoji_style: z.enum(['none', 'few', 'many']).optional(),
  hashtag_style: z.enum(['none', 'few', 'usual']).optional(),
  is_default: z.boolean().optional(),
}

type Sent = z.output<z.ZodObject<typeof shape>>

function checkDetails({ name, description = '', voice_notes = '', website, ...sent }: Sent): void {
  if (name !== undefined && !name.trim()) refuse('name', 'نام برند را بنویسید.')
  for (const [field, text] of Object.entries({ name: name ?? '', description, voice_notes })) {
    refuseLong(field, text, limits[field as keyof typeof limits])
  }
  for (const field of ['preferred_words', 'forbidden_words'] as const) {
    if ((sent[field]?.length ?? 0) > limits.words) refuse(field, `حداکثر ${limits.words} کلمه بنویسید.`)
  }
  if (website && !/^(?:https?:\/\/)?[^\s/.]+(?:\.[^\s/.]+)+(?:\/\S*)?$/i.test(website)) {
    refuse('website', 'نشانی وب‌سایت درست نیست.')
  }
}

const profileJson = (brand: BrandProfile): Json => ({
  ...brand,
  brand_voice_label: labelOf(voices, brand.brand_voice),
})

export const brandProfileRoutes: Feature = ({ brands }) => {
  const routes = newRoutes()
  routes.get('/ai/brand-profiles', signedIn, (c) =>
    ok(c, { profiles: brands.of(c.var.customer).map(profileJson), schema }),
  )

  routes.post('/ai/brand-profiles', signedIn, async (c) => {
    const sent = await readBody(c, shape)
    checkDetails({ ...sent, name: sent.name ?? '' })
    const { is_default: isDefault = false, name = '', ...details } = sent
    return ok(c, { profile: profileJson(brands.add(c.var.customer, { ...details, name }, isDefault)) })
  })

  routes.patch('/ai/brand-profiles/:id', signedIn, async (c) => {
    const sent = await readBody(c, shape)
    checkDetails(sent)
    const { is_default: isDefault, ...details } = sent
    return ok(c, { profile: profileJson(brands.change(c.var.customer, c.req.param('id'), details, isDefault)) })
  })

  routes.delete('/ai/brand-profiles/:id', signedIn, (c) => {
    brands.remove(c.var.customer, c.req.param('id'))
    return ok(c)
  })
  return routes
}
