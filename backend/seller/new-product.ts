import { z } from 'zod'
import { refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { Product } from '#backend/market/product.ts'
import type { Store } from '#backend/market/store.ts'
import type { Backend } from '#backend/parts.ts'
import { chance } from '#backend/pictures/chance.ts'
import { productPicture } from '#backend/pictures/product-picture.ts'
import { currencies, regions, rulesOf } from './offer-categories.ts'

/** Either a product that the market has, or the description of a new one. */
export const productShape = {
  product: z.string().optional(),
  category: z.string().optional(),
  brand: z.string().nullable().optional(),
  title: z.string().max(160).optional(),
  region: z.string().optional(),
  face_value: z.string().max(12).optional(),
  face_currency: z.string().optional(),
}

type SentProduct = z.infer<z.ZodObject<typeof productShape>>

/** What a seller describes. The market has it once staff has seen the offer. */
export function newProduct({ clock, files, market }: Backend, store: Store, sent: SentProduct): Product {
  const category = market.categories.find(({ slug }) => slug === sent.category)
  if (!category) refuse('category', 'این دسته دیگر در بازار نیست.')
  const { isValued, minLevel = 1 } = rulesOf(category)
  if (store.level.value < minLevel) refuse('category', 'سطح فروشگاه شما برای این دسته کافی نیست.')
  const { title = '', brand: brandSlug } = sent
  if (title.length < 5) refuse('title', 'نام محصول را کامل‌تر بنویسید.')
  const brand = market.brands.find(({ slug }) => slug === brandSlug)
  const region = regions.find(({ code }) => code === sent.region)
  const currency = currencies[sent.face_currency as keyof typeof currencies]
  if (isValued && !(Number(sent.face_value) > 0)) refuse('face_value', 'ارزش اسمی را به عدد بنویسید.')
  if (isValued && !currency) refuse('face_currency', 'واحد ارزش اسمی را انتخاب کنید.')
  const id = newId('prd')
  const hue = Math.floor(chance(title)() * 360)
  const picture = { title: brand?.name ?? 'NEW', hue, kind: 'subscription' } as const
  return {
    id,
    slug: id,
    title,
    category,
    ...(brand && { brand }),
    ...(isValued && region && { region: region.name, face: `${sent.face_value} ${currency}` }),
    image: files.add(productPicture(picture)),
    transparentImage: files.add(productPicture({ ...picture, cutOut: true })),
    createdAt: clock.iso(),
  }
}
