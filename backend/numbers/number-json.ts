/*
 * Puts services, countries and offers into the form that the application reads. Pictures made here
 * are handed to the file store, and the answer carries what the store returns for them.
 */
import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'
import { money } from '#backend/core/money.ts'
import { flagPicture } from '#backend/pictures/flag-picture.ts'
import { letterIcon } from '#backend/pictures/letter-icon.ts'
import { type Offer, offersOf, type Service } from './number-catalog.ts'

/** The application has the logos of these itself. */
const knownBrands = new Set([1, 2, 3, 42, 101, 122, 189, 242, 278, 353, 371, 385])

export function serviceJson({ files }: { files: Files }, service: Service): Json {
  const { id, slug, name, nameEn } = service
  // The lowest price leaves out offers that the catalogue has as sold out. The list can be empty,
  // as for a service without countries, and Math.min of nothing would be Infinity, so the answer
  // then has null.
  const prices = offersOf(service)
    .filter(({ isSoldOut }) => !isSoldOut)
    .map(({ price }) => price)
  return {
    id,
    slug,
    name,
    name_en: nameEn,
    description: `شمارهٔ موقت برای دریافت کد تأیید ${name}`,
    icon_url: knownBrands.has(id) ? null : files.add(letterIcon(nameEn, id * 47)),
    price_from: prices.length > 0 ? money(Math.min(...prices)) : null,
  }
}

export function countryJson({ files }: { files: Files }, { country, price, isSoldOut }: Offer): Json {
  const { id, iso2, name, nameEn, dialCode } = country
  // There may be no picture for a country; the file store is then not called.
  const flag = flagPicture(iso2)
  return {
    id,
    name,
    name_en: nameEn,
    iso2,
    dial_code: dialCode,
    flag_url: flag && files.add(flag),
    available: !isSoldOut,
    price: money(price),
  }
}

/**
 * The price appears twice, once inside the country and once beside it, from the same offer.
 */
export const offerJson = (backend: { files: Files }, offer: Offer): Json => ({
  service: serviceJson(backend, offer.service),
  country: countryJson(backend, offer),
  price: money(offer.price),
})
