import type { ProductPictureOptions } from '#backend/pictures/product-picture.ts'
import type { Product, Variant } from './product.ts'

type Draft = Omit<Product, 'slug' | 'type' | 'name' | 'nameEn' | 'tagline' | 'picture' | 'variants'> & {
  /** The picture's short Latin name, its hue and what it shows; the best-known goods have theirs already. */
  picture?: [title: string, hue: number, kind?: ProductPictureOptions['kind']]
  variants: Omit<Variant, 'id'>[]
}

export type ProductDraft = ReturnType<typeof product>

export const product = (slug: string, name: string, nameEn: string, tagline: string, draft: Draft) => ({
  slug,
  name,
  nameEn,
  tagline,
  ...draft,
})
