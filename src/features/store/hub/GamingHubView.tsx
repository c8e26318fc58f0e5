/*
 * Turns a loaded hub into the gaming page: a header with a search door, doors to the main
 * sections, then shelves for PlayStation, Steam and each kind of product. Each part depends on
 * what the hub holds, so a hub with gaps still gives a page without empty shelves. If the hub
 * holds nothing, an empty state takes the place of all but the header.
 */
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { CardIcon, GameIcon, GiftIcon, Icon, RetryIcon, SearchIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsWide } from '#ui/layout/use-is-wide.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ProductGrid } from '../catalog/ProductGrid.tsx'
import { SteamGameGrid } from '../steam/SteamGameGrid.tsx'
import { type GamingDoor, GamingDoorGrid } from './GamingDoorGrid.tsx'
import { GamingShelf } from './GamingShelf.tsx'
import { brandPicture, type GamingHub, productsOfKind } from './gaming-hub.ts'
import { PlayStationGameRow } from './PlayStationGameRow.tsx'
import { PlayStationHeroCard } from './PlayStationHeroCard.tsx'
import { kindTitles } from './product-kinds.ts'

/**
 * Looked up by the kinds in kindTitles, so a kind added there needs an icon here too.
 */
const kindIcons = { 'gift-cards': CardIcon, 'top-ups': WalletIcon, subscriptions: RetryIcon }

export function GamingHubView({ hub }: { hub: GamingHub }) {
  const copyText = useCopyText()
  // Hooks have to run on every render, so this one stays above the early return though only the
  // product shelves use it.
  const isWide = useIsWide(640)
  const { steam, playStationGames, giftCards, sections } = hub
  // Featured games come first, so they take the front places when the shelf is held to two rows.
  // Without Steam the list is empty and its shelf is left out.
  const steamGames = steam ? [...steam.featured, ...steam.games] : []
  // A missing list and an empty one differ here. With playStationGames as [] the hub doesn't count
  // as empty: the hero card shows, and only the PlayStation shelf is left out. In the same way,
  // Steam without any games still gives its two doors.
  if (!steam && !playStationGames && giftCards.length === 0 && sections.length === 0) {
    return (
      <>
        <GamingHubHeader />
        <EmptyState
          icon={GameIcon}
          title={copyText('فعلاً موردی نیست')}
          message={copyText('بخش بازی بهزودی کامل میشود.')}
        />
      </>
    )
  }
  // The hero card needs only that the PlayStation list is there, while the shelf also needs a game
  // in it.
  return (
    <>
      <Column gap={12}>
        <GamingHubHeader />
        {playStationGames && <PlayStationHeroCard picture={brandPicture(hub, 'playstation')} />}
        <GamingDoorGrid doors={doorsOf(hub)} />
      </Column>
      {playStationGames && playStationGames.length > 0 && (
        <GamingShelf
          name="playstation"
          title={copyText('اکانت قانونی پلیاستیشن')}
          icon={GameIcon}
          route="/store/playstation"
        >
          <PlayStationGameRow games={playStationGames} maxRows={2} />
        </GamingShelf>
      )}
      {steamGames.length > 0 && (
        <GamingShelf name="steam" title={copyText('بازیهای استیم')} icon={GameIcon} route="/store/steam">
          <SteamGameGrid games={steamGames} maxRows={2} />
        </GamingShelf>
      )}
      {kindTitles.map(([kind, title]) => {
        const products = productsOfKind(hub, kind)
        // A kind without products gives no shelf, so no heading stands over an empty grid.
        if (products.length === 0) return null
        // The kind serves as React key, shelf name and last part of the route, so 'top-ups' leads
        // to /store/gaming/products/top-ups. That route has to know each kind in kindTitles.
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
 * Collects the doors in the order they are shown. This is a plain function and not a component, so
 * it can't call the useCopyText hook, and it returns the texts as they are.
 */
function doorsOf(hub: GamingHub): GamingDoor[] {
  const doors: GamingDoor[] = []
  // Steam brings two doors at once. A hub with Steam and gift cards gives steam, steam-gift and
  // gift-cards; one with gift cards alone gives just the last.
  if (hub.steam) {
    doors.push(
      {
        key: 'steam',
        title: 'خرید بازی استیم',
        subtitle: 'سیدیکی بازیها',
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
  // Asks the same question as the gift card shelf, so the door and the shelf appear and vanish
  // together.
  if (productsOfKind(hub, 'gift-cards').length > 0) {
    doors.push({
      key: 'gift-cards',
      title: 'گیفت کارت گیمینگ',
      subtitle: 'پلیاستیشن، استیم، ایکسباکس و…',
      icon: CardIcon,
      route: '/store/gaming/products/gift-cards',
    })
  }
  // May be an empty list, for instance when the hub has only PlayStation games.
  return doors
}

/**
 * Used by both the full and the empty page, so search can be reached even when the hub has nothing
 * to show. The search field is a card that opens the search page; nothing can be typed into it
 * here.
 */
function GamingHubHeader() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <>
      <Row gap={12}>
        <Column grow>
          <Text as="h1" type="heading-2" weight={900}>
            {copyText('دنیای گیمینگ')}
          </Text>
          <Text color="text-secondary">{copyText('اکانت قانونی پلیاستیشن و بازی استیم')}</Text>
        </Column>
        <ArtImage artKey="gaming" size={76} />
      </Row>
      <GlowCard
        data-testid="gaming-search-door"
        radius={18}
        padding={{ x: 14 }}
        label={copyText('جستوجوی بازی، گیفت کارت یا سرویس')}
        onPress={() => void navigator.push('/store/gaming/search')}
      >
        <Row gap={10} style={{ minBlockSize: 48 }}>
          <Icon icon={SearchIcon} size={20} color="text-muted" />
          <Text color="text-muted" lines={1}>
            {copyText('جستوجوی بازی، گیفت کارت یا سرویس…')}
          </Text>
        </Row>
      </GlowCard>
    </>
  )
}
