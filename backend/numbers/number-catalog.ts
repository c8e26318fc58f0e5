/*
 * Builds the offers, each a service in a country with a price, from the sample lists. Offers are
 * not stored but worked out anew on each call, except the popular ones, which are fixed when the
 * module loads. A number that sells out while the program runs is therefore not known here.
 */
import { type Country, sampleCountries } from './sample-countries.ts'
import { sampleServices } from './sample-services.ts'

export interface Service {
  id: number
  slug: string
  name: string
  nameEn: string
  usualPrice: number
}

/** A service's numbers from one country. */
export interface Offer {
  service: Service
  country: Country
  /** Tomans. */
  price: number
  isSoldOut: boolean
}

export const services: readonly Service[] = sampleServices.map(([id, slug, name, nameEn, usualPrice]) => ({
  id,
  slug,
  name,
  nameEn,
  usualPrice,
}))

/** Services that have fewer countries than the others. */
const countryCounts = new Map([
  ['gitlab', 0],
  ['yandex', 6],
  ['wise', 7],
])

/** By slug or id. */
export const findService = (key: string) =>
  services.find(({ id, slug }) => key !== '' && [slug, String(id)].includes(key))

/**
 * A service without an entry in the counts gets undefined, and slice then keeps every country,
 * while a count of 0 keeps none. Prices are rounded to whole thousands: 140,000 at a factor of
 * 1.27 is 177,800 and becomes 178,000. Some pairs are sold out by their ids: service 1 and country
 * 15 add up to 16, which 8 divides.
 */
export const offersOf = (service: Service): Offer[] =>
  sampleCountries.slice(0, countryCounts.get(service.slug)).map((country) => ({
    service,
    country,
    price: Math.round((service.usualPrice * country.priceFactor) / 1000) * 1000,
    isSoldOut: (service.id + country.id) % 8 === 0,
  }))

const bestSellers = [
  ['telegram', 'ID'],
  ['whatsapp', 'NL'],
  ['openai', 'RO'],
  ['google', 'PL'],
  ['instagram', 'RO'],
  ['telegram', 'FR'],
  ['apple', 'DE'],
] as const

/**
 * Runs while the module loads, so a pair that the catalogue lacks stops the start instead of
 * failing a request.
 */
export const popularOffers: readonly Offer[] = bestSellers.map(([slug, iso2]) => findOffer(slug, iso2))

export function findOffer(slug: string, iso2: string): Offer {
  const offer = offersOf(findService(slug)!).find(({ country }) => country.iso2 === iso2)
  if (!offer) throw new Error(`${slug} has no numbers of ${iso2}`)
  return offer
}
