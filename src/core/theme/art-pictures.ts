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
