import { z } from 'zod'
import { refuse } from '#backend/core/answers.ts'
import { coverContacts, hasCovered } from '#backend/market/cover-contacts.ts'
import type { Offer } from '#backend/market/offer.ts'
import type { Category } from '#backend/market/product.ts'
import { readToman } from '#backend/market/toman.ts'
import { manualDeliveryMaxHours, rulesOf } from './offer-categories.ts'

const text = (longest: number) => z.string().min(1).max(longest).nullable()
const count = z.number().int().nullable()

/** What is sent of every offer, new or changed. */
export const termsShape = {
  attributes: z.record(z.string(), z.union([z.string(), z.boolean(), z.null()])),
  price_toman: z.string(),
  manual_eta_minutes: count,
  min_quantity: count,
  max_quantity: count,
  tiers: z
    .array(
      z.strictObject({
        min_quantity: z.union([z.number().int(), z.string()]),
        percent: z.union([z.number(), z.string()]),
      }),
    )
    .max(5),
  description: text(5000),
  terms: text(3000),
  refund_terms: text(3000),
  support_days: count,
  product_expires_on: text(10),
}

type SentTerms = z.infer<z.ZodObject<typeof termsShape>>

type Terms = Pick<Offer, 'price' | 'min' | 'max' | 'tiers'> & Partial<Offer>

const lowestPrice = 10_000
const mostPercent = 50

/** The terms of an offer, or a refusal of the first thing that is wrong. */
export function readTerms(sent: SentTerms, category: Category, delivery: Offer['delivery']): Terms {
  const price = readToman('price_toman', sent.price_toman)
  if (price < lowestPrice) refuse('price_toman', 'کمترین قیمت در بازار 10,000 تومان است.')
  if (delivery === 'manual' && !isWithin(sent.manual_eta_minutes, 1, manualDeliveryMaxHours * 60))
    refuse('manual_eta_minutes', 'این زمان تحویل پذیرفته نمی‌شود.')
  if (!isWithin(sent.min_quantity, 1, 1000)) refuse('min_quantity', 'کمترین تعداد درست نیست.')
  if (!isWithin(sent.max_quantity, sent.min_quantity!, 1000)) refuse('max_quantity', 'بیشترین تعداد درست نیست.')
  const { product_expires_on: expiresOn, description, terms } = sent
  if (expiresOn && !/^1[34]\d\d\/(0?[1-9]|1[0-2])\/(0?[1-9]|[12]\d|3[01])$/.test(expiresOn))
    refuse('product_expires_on', 'تاریخ را مثل 1405/08/01 بنویسید.')
  if (hasCovered(coverContacts(`${description ?? ''} ${terms ?? ''}`)))
    refuse('contacts', 'در متن محصول، شماره تلفن، نشانی سایت یا شناسهٔ پیام‌رسان ننویسید.')
  checkAttributes(sent.attributes, category)
  return {
    price,
    min: sent.min_quantity!,
    max: sent.max_quantity!,
    tiers: readTiers(sent.tiers),
    attributes: sent.attributes,
    etaMinutes: sent.manual_eta_minutes ?? undefined,
    description: description ?? undefined,
    terms: terms ?? undefined,
    refundTerms: sent.refund_terms ?? undefined,
    supportDays: sent.support_days ?? undefined,
    productExpiresOn: expiresOn ?? undefined,
  }
}

const isWithin = (value: number | null, least: number, most: number) =>
  value !== null && value >= least && value <= most

function readTiers(sent: SentTerms['tiers']): Offer['tiers'] {
  const tiers = sent.map(({ min_quantity: minQuantity, percent }, row) => {
    if (typeof minQuantity === 'string') refuse(`tiers.${row}.min_quantity`, 'تعداد را به عدد بنویسید.')
    if (typeof percent === 'string' || percent <= 0 || percent > mostPercent)
      refuse(`tiers.${row}.percent`, `تخفیف باید بین 0 و ${mostPercent} درصد باشد.`)
    return { minQuantity, percent }
  })
  if (tiers.some((tier, row) => row > 0 && tier.minQuantity <= tiers[row - 1]!.minQuantity))
    refuse('tiers', 'پله‌ها را از تعداد کم به زیاد بنویسید.')
  return tiers
}

function checkAttributes(attributes: SentTerms['attributes'], category: Category): void {
  for (const { key, type, options, required } of rulesOf(category).fields) {
    const value = attributes[key]
    if (value === undefined) continue
    if (required && !value) refuse(`attributes.${key}`, 'این مورد لازم است.')
    if (type === 'select' && value && !options!.some((option) => option.key === value))
      refuse(`attributes.${key}`, 'یکی از گزینه‌ها را انتخاب کنید.')
    if (type === 'number' && value && !(Number(value) > 0)) refuse(`attributes.${key}`, 'این عدد درست نیست.')
  }
}
