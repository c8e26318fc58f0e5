import { refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import { callStyles, emojiStyles, voices } from './brand-options.ts'
import type { BrandProfile, BrandProfiles } from './brand-profiles.ts'
import { chosen } from './options.ts'

/** The brand that a post speaks for: no choice is the default one, which the form shows; "none" is nobody. */
export function brandFor({ customer }: Owner, id: string | undefined, brands: BrandProfiles): BrandProfile | undefined {
  if (!customer || id === 'none') return
  const all = brands.of(customer)
  if (id === undefined) return all.find((brand) => brand.is_default)
  return all.find((brand) => brand.id === id) ?? refuse('brand_profile_id', 'این پروفایل برند پیدا نشد.')
}

export const toldOfBrand = (brand: BrandProfile) => ({
  name: brand.name,
  trade: brand.industry,
  description: brand.description,
  audience: brand.target_audience,
  speaks: [chosen(voices, brand.brand_voice), brand.tone, brand.voice_notes].filter(Boolean),
  emojis: chosen(emojiStyles, brand.emoji_style),
  'customers answer by': chosen(callStyles, brand.cta_style),
  'favourite words': brand.preferred_words,
  'never says': brand.forbidden_words,
  website: brand.website ?? undefined,
})
