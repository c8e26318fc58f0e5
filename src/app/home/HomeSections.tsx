import { appConfigProvider, appearanceProvider } from '#app/config/providers.ts'
import { navigateTo } from '#app/router/navigation.ts'
import { isVisible } from '#app/theme/appearance.ts'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { HomeAiToolsSection } from '#features/ai/hub/HomeAiToolsSection.tsx'
import { OrderRowCard } from '#features/orders/orders/OrderRowCard.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AnnouncementCarousel } from './AnnouncementCarousel.tsx'
import { BannerSlider } from './BannerSlider.tsx'
import { FeaturedProductsStrip } from './FeaturedProductsStrip.tsx'
import { HomeSupportCard } from './HomeSupportCard.tsx'
import { HomeWalletCard } from './HomeWalletCard.tsx'
import type { HomeData } from './home-data.ts'
import { homeServiceTiles } from './home-service-tiles.ts'
import { PopularNumbersStrip } from './PopularNumbersStrip.tsx'
import { ServiceTileGrid } from './ServiceTileGrid.tsx'

/** What there is to show, as far as the server hides none of it. */
export function HomeSections({ data }: { data: HomeData }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { value: config } = useWatch(appConfigProvider)
  const appearance = useWatch(appearanceProvider)
  const shows = (section: string, items: { length: number } | null) =>
    items !== null && items.length > 0 && isVisible(appearance, `home.${section}`)
  const { wallet, recentOrders, giftCardItems, numberItems, slides } = data
  const announcements = config?.announcements ?? []
  const all = copyText('همه')

  return (
    <>
      <Column gap={16}>
        {wallet && isVisible(appearance, 'home.wallet') && (
          <HomeWalletCard balance={wallet} aiCreditsLabel={data.aiCreditsLabel} />
        )}
        {shows('slider', slides) && (
          <BannerSlider slides={slides} interval={data.slideInterval} autoplay={data.slideAutoplay} />
        )}
        {shows('announcements', announcements) && <AnnouncementCarousel announcements={announcements} />}
        {isVisible(appearance, 'home.services') && (
          <ServiceTileGrid
            layout="home"
            tiles={homeServiceTiles(data, config)}
            onOther={() => navigateTo(navigator, '/store')}
          />
        )}
      </Column>
      {shows('recent_orders', recentOrders) && (
        <section>
          <SectionTitle
            title={copyText('سفارشهای اخیر')}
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
      {isVisible(appearance, 'home.ai_tools') && <HomeAiToolsSection />}
      {shows('featured', giftCardItems) && (
        <section>
          <SectionTitle
            title={copyText('محصولات محبوب')}
            actionLabel={all}
            onAction={() => void navigator.push('/store/gift-cards')}
          />
          <FeaturedProductsStrip products={giftCardItems} />
        </section>
      )}
      {shows('popular_numbers', numberItems) && (
        <section>
          <SectionTitle
            title={copyText('شمارههای مجازی پرفروش')}
            actionLabel={all}
            onAction={() => void navigator.push('/store/virtual-numbers')}
          />
          <PopularNumbersStrip offers={numberItems} />
        </section>
      )}
      {isVisible(appearance, 'home.support') && <HomeSupportCard />}
    </>
  )
}
