import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { choiceOf, isQuery, queryText } from '#app/router/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

type GamingScope = 'all' | 'steam' | 'playstation' | 'products'
type GamingKind = 'gift-cards' | 'top-ups' | 'subscriptions'

interface GiftCardProductProps {
  slug: string
  direction?: string | undefined
  amount?: string | undefined
  variant?: string | undefined
  fieldValues: ReadonlyMap<string, string>
  opensQuote: boolean
}

const StorePage = placeholderPage('فروشگاه')
const GiftCardCatalogPage = placeholderPage<{ query?: string | undefined; type?: string | undefined }>('گیفت کارت')
const GiftCardProductPage = placeholderPage<GiftCardProductProps>('گیفت کارت')
const GamingHubPage = placeholderPage('گیمینگ')
const GamingSearchPage = placeholderPage<{ query?: string | undefined; scope: GamingScope }>('جستجوی بازیها')
const SteamOptionsPage = placeholderPage('گیفت استیم')
const GamingProductsPage = placeholderPage<{ kind: GamingKind }>('محصولات بازی')
const SteamStorePage = placeholderPage<{ isGift: boolean }>('فروشگاه استیم')
const SteamWalletTopUpPage = placeholderPage('شارژ مستقیم کیف پول استیم')
const SteamGamePage = placeholderPage<{ slug: string; tab?: string | undefined }>('بازی استیم')
const PlayStationStorePage = placeholderPage<{ platform?: string | undefined; query?: string | undefined }>(
  'بازیهای پلیاستیشن',
)
const PlayStationGamePage = placeholderPage<{ slug: string; platform?: string | undefined }>('بازی پلیاستیشن')

const platformOf = (page: PageState) => queryText(page, 'platform')?.toUpperCase()

/** Values for the fields that a product defines: "f.player=abc". */
const fieldValuesOf = ({ query }: PageState) =>
  new Map([...query].filter(([key]) => key.startsWith('f.')).map(([key, value]) => [key.slice(2), value]))

export const storeTab = {
  path: '/store',
  tab: 1,
  build: () => <StorePage />,
  children: [
    {
      path: 'gift-cards',
      build: (page) => <GiftCardCatalogPage query={queryText(page, 'q')} type={queryText(page, 'type')} />,
      children: [
        {
          path: ':slug',
          build: (page) => (
            <GiftCardProductPage
              slug={page.params.slug!}
              direction={queryText(page, 'direction')}
              amount={queryText(page, 'amount')}
              variant={queryText(page, 'variant')}
              fieldValues={fieldValuesOf(page)}
              opensQuote={isQuery(page, 'quote', '1')}
            />
          ),
        },
      ],
    },
    {
      path: 'gaming',
      build: () => <GamingHubPage />,
      children: [
        {
          path: 'search',
          build: (page) => (
            <GamingSearchPage
              query={queryText(page, 'q')}
              scope={choiceOf(queryText(page, 'in'), ['all', 'steam', 'playstation', 'products'], 'all')}
            />
          ),
        },
        { path: 'steam-gift', build: () => <SteamOptionsPage /> },
        {
          path: 'products/:kind',
          build: ({ params }) => (
            <GamingProductsPage
              kind={choiceOf(params.kind, ['gift-cards', 'top-ups', 'subscriptions'], 'gift-cards')}
            />
          ),
        },
      ],
    },
    {
      path: 'steam',
      build: (page) => <SteamStorePage isGift={isQuery(page, 'mode', 'gift')} />,
      children: [
        { path: 'wallet', build: () => <SteamWalletTopUpPage /> },
        {
          path: 'games/:slug',
          build: (page) => <SteamGamePage slug={page.params.slug!} tab={queryText(page, 'tab')} />,
        },
      ],
    },
    {
      path: 'playstation',
      build: (page) => <PlayStationStorePage platform={platformOf(page)} query={queryText(page, 'q')} />,
      children: [
        {
          path: 'games/:slug',
          build: (page) => <PlayStationGamePage slug={page.params.slug!} platform={platformOf(page)} />,
        },
      ],
    },
  ],
} satisfies Route
