/*
 * Builds the placeholder hub from twelve sample products. The first eight are linked under
 * game-credit, so productsOfKind counts them as top-ups unless they are subscriptions; the link's
 * host does not matter to it.
 */
import { skeletonCatalogProducts } from '#features/catalog/sample-products.ts'
import { skeletonPsGames } from '../playstation/sample-ps-games.ts'
import { skeletonSteamHome } from '../steam/sample-steam.ts'
import type { GamingHub } from './gaming-hub.ts'

const products = skeletonCatalogProducts(12)

/** Made-up goods, drawn as skeletons while the real ones load. */
export const skeletonGamingHub: GamingHub = {
  giftCards: products,
  sections: [
    {
      key: 'game-credit',
      links: products.slice(0, 8).map(({ slug }) => `https://varnelo.example/gift-cards/${slug}`),
    },
  ],
  steam: { ...skeletonSteamHome, featured: [], searchOpen: false },
  playStationGames: skeletonPsGames,
}
