/*
 * Lays out the market's home from a record that is already loaded: search and notices first, then
 * categories, products, brands and top sellers, and at the end the way to selling and the rules.
 * It fetches nothing itself; MarketHomeScreen passes the record in. The chips and the action
 * beside a section's title lead to the same search page and differ only in the filters that
 * marketSearchLocation writes into the address.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchDoor } from '#ui/fields/SearchDoor.tsx'
import { SecurityIcon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { marketSearchLocation } from '../locations.ts'
import { MarketProductCard } from '../parts/MarketProductCard.tsx'
import { PartTitle } from '../parts/PartTitle.tsx'
import { SellerCard } from '../parts/SellerCard.tsx'
import { TradeNotice } from '../parts/TradeNotice.tsx'
import type { MarketHome, MarketHomeSection } from '../records/market-home.ts'
import { RulesLink } from './RulesLink.tsx'
import { SellInvitation } from './SellInvitation.tsx'
import { ShortcutChip } from './ShortcutChip.tsx'

/**
 * Categories, brands and top sellers vanish together with their titles when their lists are empty.
 * Sections are different: without one, an empty state takes their place, and the other parts still
 * show.
 */
export function MarketHomeBody({ home }: { home: MarketHome }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { categories, sections, brands, topSellers } = home
  // Subcategories get no chip here: a category with parentSlug null stays, one with parentSlug
  // 'games' is dropped. If all have a parent, the whole part is left out.
  const mainCategories = categories.filter(({ parentSlug }) => parentSlug === null)
  // Takes what marketSearchLocation takes, so both stay in step. search() opens /market/search,
  // and search({ category: 'games' }) opens /market/search?category=games.
  const search = (...filters: Parameters<typeof marketSearchLocation>) =>
    void navigator.push(marketSearchLocation(...filters))
  return (
    <InSteps by={4} keepsScroll>
      <Column gap={12}>
        <SearchDoor
          data-testid="market-search-door"
          hint={copyText('جست‌وجوی گیفت کارت، بازی، لایسنس…')}
          onPress={() => search()}
        />
        <CalloutCard
          tone="success"
          icon={SecurityIcon}
          message={copyText(
            'همهٔ فروشندگان احراز هویت شده‌اند. پول شما نزد وارنلو می‌ماند و فقط پس از تحویل سالم به فروشنده پرداخت می‌شود.',
          )}
        />
        <TradeNotice canTrade={home.canTrade} />
      </Column>
      {mainCategories.length > 0 && (
        <section>
          <PartTitle title={copyText('دسته‌بندی‌ها')} />
          <ScrollStrip>
            {mainCategories.map(({ slug, name }) => (
              <ShortcutChip key={slug} label={name} onPress={() => search({ category: slug })} />
            ))}
          </ScrollStrip>
        </section>
      )}
      {sections.map((section) => (
        <ProductSection key={section.key} section={section} />
      ))}
      {sections.length === 0 && (
        <EmptyState
          icon={StoreIcon}
          title={copyText('هنوز محصولی در بازار نیست')}
          message={copyText('به‌زودی فروشندگان محصولات خود را اینجا عرضه می‌کنند.')}
        />
      )}
      {brands.length > 0 && (
        <section>
          <PartTitle title={copyText('برندها')} />
          <Row gap={8} wrap>
            {brands.map(({ slug, name, logo }) => (
              <ShortcutChip key={slug} label={name} logo={logo} onPress={() => search({ brand: slug })} />
            ))}
          </Row>
        </section>
      )}
      {topSellers.length > 0 && (
        <section>
          <PartTitle title={copyText('فروشندگان برتر')} />
          <AppCard padding={16}>
            <Column gap={16}>
              {topSellers.map((seller) => (
                <SellerCard key={seller.slug} seller={seller} />
              ))}
            </Column>
          </AppCard>
        </section>
      )}
      <Column gap={12} padding={{ top: 20 }}>
        <SellInvitation />
        <RulesLink address={home.rulesLink} />
      </Column>
    </InSteps>
  )
}

/**
 * Section keys that serve as sort names too and go into the address unchanged. The key of a new
 * section must be added here if the search can sort by it, or its action leads to the popular
 * goods.
 */
const sectionSorts = new Set(['cheapest', 'newest', 'instant'])

/** The order in which the search shows more of what a section has. */
const sectionSortKey = (section: string) => (sectionSorts.has(section) ? section : 'popular')

/**
 * The key does three jobs: it marks the section for tests, tells it from its siblings in the list
 * above, and chooses the sort behind the action. 'newest' leads to /market/search?sort=newest,
 * while a key outside the set, such as 'gifts', leads to ?sort=popular. A section without products
 * still shows its title and action.
 */
function ProductSection({ section: { key, title, products } }: { section: MarketHomeSection }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <section data-testid={`market-section-${key}`}>
      <PartTitle
        title={title}
        actionLabel={copyText('همه')}
        onAction={() => void navigator.push(marketSearchLocation({ sort: sectionSortKey(key) }))}
      />
      <ScrollStrip gap={12}>
        {products.map((product) => (
          <MarketProductCard key={product.slug} product={product} width={170} />
        ))}
      </ScrollStrip>
    </section>
  )
}
