/*
 * Checks how a stored brand becomes a form and how the form becomes request fields, whole or as
 * differences.
 */
import { expect, test } from 'vitest'
import { BrandProfile, BrandProfileSchema } from '../brand-profiles.ts'
import { brandFields, brandForm, changedBrandFields } from './brand-form.ts'

test('a form sends what it holds: emptied texts too, but no style that is no longer offered', () => {
  // Offers one voice and one CTA style, so the profile's "warm" is kept while its "gone" is
  // dropped.
  const schema = BrandProfileSchema.fromJson({ voices: [{ key: 'warm' }], cta_styles: [{ key: 'link' }] })
  const profile = BrandProfile.fromJson({
    name: 'ماه',
    brand_voice: 'warm',
    cta_style: 'gone',
    industry: 'شمع',
    preferred_words: ['نور', 'خانه'],
    website: 'https://mah.example',
    is_default: true,
  })
  const stored = brandForm(schema, profile)
  expect(brandFields(stored)).toMatchObject({ brand_voice: 'warm', preferred_words: ['نور', 'خانه'], is_default: true })
  expect(brandFields(stored)).not.toHaveProperty('cta_style')
  // Persian commas, Latin commas and line breaks all separate words, and blank pieces vanish: two
  // separators alone give an empty list.
  const typed = { industry: ' ', website: ' ', preferredWords: 'نور،  گرما, \n\n خانه', forbiddenWords: '،,' }
  expect(brandFields({ ...stored, ...typed })).toMatchObject({
    industry: '',
    website: null,
    preferred_words: ['نور', 'گرما', 'خانه'],
    forbidden_words: [],
  })
  // The space is trimmed before comparing, so the emptied industry is the one difference.
  expect(changedBrandFields(stored, { ...stored, industry: ' ' })).toEqual({ industry: '' })
})
