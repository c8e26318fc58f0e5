const pictures = import.meta.glob<string>('/assets/images/art/*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** Where an illustration lies; undefined for a key that has none. */
export function artAssetPath(key: string): string | undefined {
  const path = `/assets/images/art/${key}.webp`
  return Object.hasOwn(pictures, path) ? pictures[path] : undefined
}

/** The hue of OKLCH of the illustrations that are not mint: the `tint` of their sources. */
const hues = new Map([
  ['gift_cards', 8],
  ['gaming', 295],
  ['ai', 250],
  ['virtual_numbers', 72],
  ['vps', 212],
])

/** The light around an illustration. */
export function artLight(key: string): string {
  const hue = hues.get(key)
  return hue === undefined ? 'var(--color-accent)' : `oklch(70% 0.17 ${hue})`
}

const familyArt = new Map([
  ['gift_card', 'gift_cards'],
  ['virtual_number', 'virtual_numbers'],
  ['vps', 'vps'],
  ['ai', 'ai_credit'],
  ['wallet', 'wallet'],
  ['gaming', 'gaming'],
])

/** The illustration of a kind of order. */
export const orderFamilyArtKey = (family: string) => familyArt.get(family) ?? 'other'
