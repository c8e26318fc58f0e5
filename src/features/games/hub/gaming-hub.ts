import { type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import type { CatalogProduct } from '#features/catalog/catalog-product.ts'
import type { PsGameSummary } from '../playstation/ps-game-summary.ts'
import type { SteamHome } from '../steam/steam-home.ts'

export type GamingProductKind = 'gift-cards' | 'top-ups' | 'subscriptions'

/** Everything in the shop that is for gamers. */
export interface GamingHub {
  readonly sections: readonly NavSection[]
  /** The products that the sections link to. */
  readonly giftCards: readonly CatalogProduct[]
  /** Null while the Steam store is closed or out of reach. */
  readonly steam: SteamHome | null
  readonly playStationGames: readonly PsGameSummary[] | null
}

/** A part of the web site's menu. */
export type NavSection = ReturnType<typeof NavSection.fromJson>

export const NavSection = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    links: readMapList(json, 'links')
      .map((link) => readStringField(link, 'url'))
      .filter((url) => url.startsWith('https://')),
  }),
}

/** Which product a link of the web site leads to. */
const giftCardSlugFromLink = (link: string) => /^https:\/\/[^/]+\/gift-cards\/([^/?#]+)/.exec(link)?.[1]

export const linkedSlugs = (sections: readonly NavSection[]): ReadonlySet<string> =>
  new Set(sections.flatMap(({ links }) => links.flatMap((link) => giftCardSlugFromLink(link) ?? [])))

export const linkedProductSlugs = ({ giftCards }: GamingHub): ReadonlySet<string> =>
  new Set(giftCards.map(({ slug }) => slug))

const gameCreditSlugs = ({ sections }: GamingHub) => linkedSlugs(sections.filter(({ key }) => key === 'game-credit'))

export function productsOfKind(hub: GamingHub, kind: GamingProductKind): CatalogProduct[] {
  const gameCredit = gameCreditSlugs(hub)
  const kindOf = ({ type, slug }: CatalogProduct): GamingProductKind =>
    type === 'subscription' ? 'subscriptions' : gameCredit.has(slug) ? 'top-ups' : 'gift-cards'
  return hub.giftCards.filter((product) => kindOf(product) === kind)
}

/** The picture of a well-known gift card, to stand for its brand. */
export const brandPicture = ({ giftCards }: GamingHub, brand: 'steam' | 'playstation') =>
  giftCards.find(({ slug }) => slug === brand)?.transparentImageUrl ?? null
