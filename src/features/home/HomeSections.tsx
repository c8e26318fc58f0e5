/*
 * Lays out the loaded home: wallet, banners, announcements and service tiles in one column, then
 * the late sections below. Personal content and slides come from `data`, announcements from the
 * configuration, and the tiles from both through homeServiceTiles. The appearance can hide each of
 * the four blocks in the column by its key; LateHomeSections gets the same data and leaves such
 * checks to the code it loads.
 */
import { appConfigProvider, appearanceProvider } from '#core/config/providers.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { homeSectionVisible } from '#core/theme/appearance.ts'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { AnnouncementCarousel } from './AnnouncementCarousel.tsx'
import { BannerSlider } from './BannerSlider.tsx'
import { HomeWalletCard } from './HomeWalletCard.tsx'
import type { HomeData } from './home-data.ts'
import { homeServiceTiles } from './home-service-tiles.ts'
import { LateHomeSections } from './LateHomeSections.tsx'
import { ServiceTileGrid } from './ServiceTileGrid.tsx'

/** What there is to show, as far as the server hides none of it. */
export function HomeSections({ data }: { data: HomeData }) {
  const navigator = useNavigator()
  // Undefined as long as the configuration has no value. Announcements then fall back to an empty
  // list, and the tiles to those in `data`, so home does not wait for it.
  const { value: config } = useWatch(appConfigProvider)
  const appearance = useWatch(appearanceProvider)
  // `wallet` is null for a guest, which drops the card. `slides` holds only slides with a usable
  // picture, as HomeData has filtered them.
  const { wallet, slides } = data

  return (
    <InSteps keepsScroll>
      <Column gap={16}>
        {wallet && homeSectionVisible(appearance, 'home.wallet') && (
          <HomeWalletCard balance={wallet} aiCreditsLabel={data.aiCreditsLabel} />
        )}
        {slides.length > 0 && homeSectionVisible(appearance, 'home.slider') && (
          <BannerSlider slides={slides} interval={data.slideInterval} autoplay={data.slideAutoplay} />
        )}
        {homeSectionVisible(appearance, 'home.announcements') && (
          <AnnouncementCarousel announcements={config?.announcements ?? []} />
        )}
        {homeSectionVisible(appearance, 'home.services') && (
          <ServiceTileGrid
            layout="home"
            tiles={homeServiceTiles(data, config)}
            onOther={() => navigateTo(navigator, '/store')}
          />
        )}
      </Column>
      <LateHomeSections data={data} />
    </InSteps>
  )
}
