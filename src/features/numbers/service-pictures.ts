const pictures = import.meta.glob<string>('/assets/images/vn/*.webp', { eager: true, query: '?url', import: 'default' })

/** Well-known services by their number in the catalogue, for answers without a slug. */
const brands = new Map([
  [1, 'telegram'],
  [2, 'whatsapp'],
  [3, 'google'],
  [42, 'apple'],
  [101, 'discord'],
  [122, 'facebook'],
  [189, 'instagram'],
  [242, 'microsoft'],
  [278, 'openai'],
  [353, 'steam'],
  [371, 'tiktok'],
  [385, 'twitter'],
])

const known = new Set(brands.values())

/** The logo that comes with the application; white ones have an "ink" twin for light surfaces. */
export function servicePicture({ slug, id }: { slug: string; id: number }, isDark: boolean): string | undefined {
  const brand = known.has(slug) ? slug : brands.get(id)
  const ink = isDark ? undefined : pictures[`/assets/images/vn/${brand}-ink.webp`]
  return brand && (ink ?? pictures[`/assets/images/vn/${brand}.webp`])
}
