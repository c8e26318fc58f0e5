import { isOnlyBought, productJson } from '#backend/catalog/catalog-json.ts'
import { sampleCatalog } from '#backend/catalog/sample-catalog.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { holds } from '#backend/core/text-search.ts'
import { numberTitle } from '#backend/numbers/activations.ts'
import { type Offer, offersOf, popularOffers, services } from '#backend/numbers/number-catalog.ts'
import { plans } from '#backend/servers/plans.ts'

/** Something that the shop itself sells, so that texts can be written about it. */
interface ShopGood {
  /** "catalog:apple-gift-card", "vps:de-2" or "number:telegram:NL". */
  ref: string
  name: string
  nameEn: string
  typeLabel: string
  category: string
  /** Lines such as "حافظه: ۴ گیگابایت". */
  facts: string[]
  /** Step by step. */
  directions?: string[]
}

const typeLabels = { gift_card: 'گیفت کارت', subscription: 'اشتراک', top_up: 'شارژ بازی و حساب' }

const catalogGoods: ShopGood[] = sampleCatalog()
  .filter((product) => !isOnlyBought(product))
  .map((product) => {
    const regions = [...new Set(product.variants.map(({ region }) => region.name))]
    const { slug, name, nameEn, type, tagline, hours } = product
    return {
      ref: `catalog:${slug}`,
      name,
      nameEn,
      typeLabel: typeLabels[type],
      category: 'digital',
      facts: [
        tagline,
        ...(regions.length > 1 ? [`ریجن: ${regions.slice(0, 5).join('، ')}`] : []),
        hours ? `تحویل: تا ${persianDigits(hours)} ساعت` : 'تحویل: بلافاصله پس از پرداخت',
      ],
      directions: String(productJson(product, () => '').description ?? '').split('\n'),
    }
  })

const planGoods: ShopGood[] = plans.map(({ slug, name, country, cores, ram, disk, traffic, days, description }) => ({
  ref: `vps:${slug}`,
  name,
  nameEn: `${cores}-core server in ${country.code}`,
  // The same server is sold for a month and for three.
  typeLabel: `سرور مجازی ${days} روزه`,
  category: 'digital',
  facts: [
    `پردازنده: ${persianDigits(cores)} هسته`,
    `حافظه: ${persianDigits(ram / 1024)} گیگابایت`,
    `فضای دیسک: ${persianDigits(disk)} گیگابایت`,
    `ترافیک: ${persianDigits(traffic)} گیگابایت`,
    `کاربرد: ${description.replace(/^(?:مناسب|برای) /, '')}`,
  ],
}))

const numberGood = (offer: Offer): ShopGood => ({
  ref: `number:${offer.service.slug}:${offer.country.iso2}`,
  name: numberTitle(offer),
  nameEn: `${offer.service.nameEn} virtual number`,
  typeLabel: 'شماره مجازی',
  category: 'digital',
  facts: [`کاربرد: دریافت کد تأیید ${offer.service.name}`, `پیش‌شماره: ${offer.country.name}`],
})

const all = [...catalogGoods, ...planGoods]

/** What is asked for most where nothing is searched. */
export function searchShopGoods(query: string): ShopGood[] {
  const numbers = query
    ? services.flatMap((service) => offersOf(service).slice(0, 3)).filter((offer) => !offer.isSoldOut)
    : popularOffers
  const matches = ({ name, nameEn, typeLabel }: ShopGood) => holds(`${name} ${nameEn} ${typeLabel}`, query)
  return query
    ? [...all, ...numbers.map(numberGood)].filter(matches).slice(0, 20)
    : [...catalogGoods.slice(0, 10), ...planGoods.slice(0, 3), ...numbers.slice(0, 3).map(numberGood)]
}

export function findShopGood(ref: string): ShopGood | undefined {
  const [kind, slug = '', country = ''] = ref.split(':')
  if (kind !== 'number') return all.find((good) => good.ref === ref)
  const service = services.find((one) => one.slug === slug)
  const offer = service && offersOf(service).find(({ country: { iso2 } }) => iso2 === country.toUpperCase())
  return offer && numberGood(offer)
}
