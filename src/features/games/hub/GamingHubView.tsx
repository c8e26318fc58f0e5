/*
 * Composes the loaded hub from top to bottom: a PlayStation card and the doors, then shelves for
 * PlayStation games, Steam games and each kind of product. Every block depends on its own piece of
 * the hub, so a missing piece leaves out its block and not the page. Shelves show a limited number
 * of rows and lead to the full list by their route.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductGrid } from '#features/catalog/ProductGrid.tsx'
import { CardIcon, GameIcon, GiftIcon, RetryIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SteamGameGrid } from '../steam/SteamGameGrid.tsx'
import { type GamingDoor, GamingDoorGrid } from './GamingDoorGrid.tsx'
import { GamingShelf } from './GamingShelf.tsx'
import { brandPicture, type GamingHub, productsOfKind } from './gaming-hub.ts'
import { PlayStationGameRow } from './PlayStationGameRow.tsx'
import { PlayStationHeroCard } from './PlayStationHeroCard.tsx'
import { kindTitles } from './product-kinds.ts'

/**
 * Keyed by the kinds in `kindTitles`; a kind added there needs an icon here as well.
 */
const kindIcons = { 'gift-cards': CardIcon, 'top-ups': WalletIcon, subscriptions: RetryIcon }

export function GamingHubView({ hub }: { hub: GamingHub }) {
  const copyText = useCopyText()
  const isWide = useIsWide(640)
  const { steam, playStationGames, giftCards, sections } = hub
  // Featured games come first, so they are the ones that survive the limit of two rows.
  const steamGames = steam ? [...steam.featured, ...steam.games] : []
  // An empty list of PlayStation games is not the same as none: with [] the check fails and the
  // page shows the PlayStation card, but no shelf for it. With null and nothing else in the hub,
  // the empty state appears.
  if (!steam && !playStationGames && giftCards.length === 0 && sections.length === 0) {
    return (
      <EmptyState
        icon={GameIcon}
        title={copyText('فعلاً موردی نیست')}
        message={copyText('بخش بازی به‌زودی کامل می‌شود.')}
      />
    )
  }
  return (
    <>
      <Column gap={12}>
        {playStationGames && <PlayStationHeroCard picture={brandPicture(hub, 'playstation')} />}
        <GamingDoorGrid doors={doorsOf(hub)} />
      </Column>
      {playStationGames && playStationGames.length > 0 && (
        <GamingShelf
          name="playstation"
          title={copyText('اکانت قانونی پلی‌استیشن')}
          icon={GameIcon}
          route="/store/playstation"
        >
          <PlayStationGameRow games={playStationGames} maxRows={2} />
        </GamingShelf>
      )}
      {steamGames.length > 0 && (
        <GamingShelf name="steam" title={copyText('بازی‌های استیم')} icon={GameIcon} route="/store/steam">
          <SteamGameGrid games={steamGames} maxRows={2} />
        </GamingShelf>
      )}
      {kindTitles.map(([kind, title]) => {
        // The same selection decides about the gift card door in `doorsOf`, so that door and its
        // shelf come and go together.
        const products = productsOfKind(hub, kind)
        if (products.length === 0) return null
        // A wide screen gets one row of products and a narrow one two. The kind is also the last
        // part of the route.
        return (
          <GamingShelf
            key={kind}
            name={kind}
            title={copyText(title)}
            icon={kindIcons[kind]}
            route={`/store/gaming/products/${kind}`}
          >
            <ProductGrid products={products} maxRows={isWide ? 1 : 2} />
          </GamingShelf>
        )
      })}
    </>
  )
}

/**
 * The order of the pushes is the order on the screen. The result may be empty, for example when
 * the hub has PlayStation games only.
 */
function doorsOf(hub: GamingHub): GamingDoor[] {
  const doors: GamingDoor[] = []
  // Steam brings two doors at once: one for games and one for gifts and wallet credit. Only the
  // first has a brand picture.
  if (hub.steam) {
    doors.push(
      {
        key: 'steam',
        title: 'خرید بازی استیم',
        subtitle: 'سی‌دی‌کی بازی‌ها',
        icon: GameIcon,
        route: '/store/steam',
        picture: brandPicture(hub, 'steam'),
      },
      {
        key: 'steam-gift',
        title: 'گیفت و شارژ استیم',
        subtitle: 'گیفت بازی و شارژ کیف پول',
        icon: GiftIcon,
        route: '/store/gaming/steam-gift',
      },
    )
  }
  if (productsOfKind(hub, 'gift-cards').length > 0) {
    doors.push({
      key: 'gift-cards',
      title: 'گیفت کارت گیمینگ',
      subtitle: 'پلی‌استیشن، استیم، ایکس‌باکس و…',
      icon: CardIcon,
      route: '/store/gaming/products/gift-cards',
    })
  }
  return doors
}
