/*
 * Maps the addresses of the gift card catalogue to pages that load their code through dynamic
 * imports. Path and query are turned into plain props here, so the pages don't read the address
 * themselves for these values.
 */
import { earlyPage, lazyPage } from '#core/navigation/lazy-page.ts'
import { isQuery, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

const GiftCardCatalogScreen = lazyPage(async () => (await import('./GiftCardCatalogScreen.tsx')).GiftCardCatalogScreen)
const GiftCardProductPage = earlyPage(
  async () => (await import('./product/GiftCardProductPage.tsx')).GiftCardProductPage,
)

/** Values for the fields that a product defines: "f.player=abc". */
const fieldPrefillOf = ({ query }: PageState) =>
  new Map([...query].filter(([key]) => key.startsWith('f.')).map(([key, value]) => [key.slice(2), value]))

/** Below "/store". */
export const catalogRoutes: Route[] = [
  {
    path: 'gift-cards',
    build: (page) => <GiftCardCatalogScreen query={queryText(page, 'q')} type={queryText(page, 'type')} />,
    children: [
      {
        path: ':slug',
        // The pattern names `slug`, so a match carries it and the `!` holds. With
        // "?f.player=abc&amount=10" the prefill maps "player" to "abc", and `amount` stays out of
        // it for want of the "f." prefix.
        build: (page) => (
          <GiftCardProductPage
            slug={page.params.slug!}
            direction={queryText(page, 'direction')}
            amount={queryText(page, 'amount')}
            variantId={queryText(page, 'variant')}
            fieldPrefill={fieldPrefillOf(page)}
            autoQuote={isQuery(page, 'quote', '1')}
          />
        ),
      },
    ],
  },
]
