import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { BrandProfile, BrandProfiles } from './brand-profiles.ts'
import type { Tone, Voice } from './text/brief.ts'
import { withHalfSpaces } from './text/request-pieces.ts'

interface Choice {
  id: string | undefined
  request: string
}

/** The brand that a post speaks for: no choice is the default one, where the post is of its trade; "none" is nobody. */
export function brandFor(
  { customer }: Owner,
  brands: BrandProfiles,
  { id, request }: Choice,
): BrandProfile | undefined {
  if (!customer || id === 'none') return
  const all = brands.of(customer)
  if (id === undefined) return all.find((brand) => brand.is_default && isOwnTrade(brand, request))
  return all.find((brand) => brand.id === id) ?? refuse('brand_profile_id', 'این پروفایل برند پیدا نشد.')
}

interface BrandVoice extends Voice {
  tone: Tone
  audience?: string
  hashtagLimit: number
}

const tones = { warm: 'friendly', formal: 'formal', energetic: 'energetic' } as const
const hashtagLimits = { none: 0, few: 3, usual: 5 }

/** Of every trade. */
const general = 'فروش فروشگاه خدمات تولید ساخت آموزش لوازم انواع آنلاین'.split(' ')

/** A roaster's candles aren't «برای کسانی که در خانه قهوه دم می‌کنند». */
function isOwnTrade({ name, industry = '' }: BrandProfile, request: string): boolean {
  const trade = readWords(`${industry} ${name}`).list.flatMap(({ text }) =>
    text.length > 2 && !general.includes(text) ? [text] : [],
  )
  // «ماکارون، طعم قهوه» is none of a roaster's.
  // A brown dog neither.
  const subject = withHalfSpaces(request.split(/[،,.\n]/)[0]!).replace(/\S+‌ای(?!\p{L})/gu, '')
  return !industry || readWords(subject).has(...trade)
}

/** How a brand speaks; of whom it is for, and in its favourite words, only about its own trade. */
export const voiceOf = (brand: BrandProfile, request: string): BrandVoice => ({
  name: brand.name,
  industry: brand.industry,
  description: brand.description,
  audience: isOwnTrade(brand, request) ? brand.target_audience : undefined,
  emoji: brand.emoji_style ?? 'few',
  preferredWords: (isOwnTrade(brand, request) && brand.preferred_words) || [],
  forbiddenWords: brand.forbidden_words ?? [],
  tone: tones[brand.brand_voice ?? 'warm'],
  call: brand.cta_style,
  hashtagLimit: hashtagLimits[brand.hashtag_style ?? 'usual'],
})
