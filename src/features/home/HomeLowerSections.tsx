/*
 * Renders what home shows below its first screen: recent orders, AI tools, popular products,
 * popular numbers and support, in that order. The lists arrive parsed through `data`, while the
 * appearance decides by section key what may show. A section made from a list also needs at least
 * one entry, so an empty list leaves no bare title behind. LateHomeSections loads this module with
 * a dynamic import; a static import from the code of the first screen would undo that delay.
 */
import { appearanceProvider } from '#core/config/providers.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { homeSectionVisible } from '#core/theme/appearance.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { HomeAiTools } from '#features/ai/hub/catalogue/HomeAiTools.tsx'
import { OrderRowCard } from '#features/orders/OrderRowCard.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { FeaturedProductsStrip } from './FeaturedProductsStrip.tsx'
import { HomeSupportCard } from './HomeSupportCard.tsx'
import type { HomeData } from './home-data.ts'
import { PopularNumbersStrip } from './PopularNumbersStrip.tsx'

/**
 * LateHomeSections reads this component by name from the loaded module, so the export has to stay
 * a named one.
 */
export function HomeLowerSections({ data }: { data: HomeData }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Watched rather than read once, so a section comes or goes when the appearance changes while
  // home is open.
  const appearance = useWatch(appearanceProvider)
  const { recentOrders, giftCardItems, numberItems } = data
  // One label serves the titles of all three list sections.
  const all = copyText('همه')
  return (
    <InSteps>
      {recentOrders.length > 0 && homeSectionVisible(appearance, 'home.recent_orders') && (
        <section>
          <SectionTitle
            title={copyText('سفارش‌های اخیر')}
            actionLabel={all}
            onAction={() => navigateTo(navigator, '/orders')}
          />
          <Column gap={8}>
            {recentOrders.map((order) => (
              <OrderRowCard key={order.id} order={order} />
            ))}
          </Column>
        </section>
      )}
      {homeSectionVisible(appearance, 'home.ai_tools') && <HomeAiTools />}
      {giftCardItems.length > 0 && homeSectionVisible(appearance, 'home.featured') && (
        <section>
          <SectionTitle
            title={copyText('محصولات محبوب')}
            actionLabel={all}
            onAction={opening(navigator, '/store/gift-cards')}
          />
          <FeaturedProductsStrip products={giftCardItems} />
        </section>
      )}
      {numberItems.length > 0 && homeSectionVisible(appearance, 'home.popular_numbers') && (
        <section>
          <SectionTitle
            title={copyText('شماره‌های مجازی پرفروش')}
            actionLabel={all}
            onAction={opening(navigator, '/store/virtual-numbers')}
          />
          <PopularNumbersStrip offers={numberItems} />
        </section>
      )}
      {homeSectionVisible(appearance, 'home.support') && <HomeSupportCard />}
    </InSteps>
  )
}
