import { Award, ShoppingBasket } from 'lucide-react'
import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { conversationsLocation, storefrontLocation } from '#features/market/locations.ts'
import { openMarketWebLink } from '#features/market/open-market-web-link.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import {
  AddIcon,
  ChatIcon,
  CodeIcon,
  Icon,
  type IconDrawing,
  MegaphoneIcon,
  OpenOutsideIcon,
  OrdersIcon,
  PackageIcon,
  SellIcon,
  SettingsIcon,
  StarIcon,
  StoreIcon,
  TagIcon,
  WalletIcon,
} from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import {
  offerEditorLocation,
  sellerFinanceLocation,
  sellerLevelLocation,
  sellerOffersLocation,
  sellerOrdersLocation,
  sellerPriceOffersLocation,
  sellerReviewsLocation,
  sellerSettingsLocation,
} from '../locations.ts'
import type { SellerHub } from './seller-hub.ts'

interface StoreLink {
  title: string
  icon: IconDrawing
  location: string
  /** How much waits there. */
  count?: number
  subtitle?: string | null
}

function linksOf(hub: SellerHub): StoreLink[] {
  const slug = hub.seller?.slug
  return [
    { title: 'محصولات من', icon: PackageIcon, location: sellerOffersLocation },
    { title: 'انتشار محصول جدید', icon: AddIcon, location: offerEditorLocation() },
    { title: 'سفارش‌ها', icon: OrdersIcon, location: sellerOrdersLocation, count: hub.awaitingDelivery },
    { title: 'امور مالی و برداشت', icon: WalletIcon, location: sellerFinanceLocation },
    { title: 'پیام‌های خریداران', icon: ChatIcon, location: conversationsLocation(true), count: hub.unreadMessages },
    { title: 'پیشنهادهای قیمت', icon: SellIcon, location: sellerPriceOffersLocation, count: hub.pendingPriceOffers },
    { title: 'نظرات خریداران', icon: StarIcon, location: sellerReviewsLocation },
    { title: 'سطح فروشندگی', icon: Award, location: sellerLevelLocation, subtitle: hub.levelName },
    { title: 'تنظیمات فروشگاه', icon: SettingsIcon, location: sellerSettingsLocation },
    ...(slug ? [{ title: 'مشاهدهٔ فروشگاه', icon: StoreIcon, location: storefrontLocation(slug) }] : []),
  ]
}

const webPages = [
  { title: 'کدهای تخفیف', icon: TagIcon, path: '/market/seller/coupons' },
  { title: 'تبلیغات', icon: MegaphoneIcon, path: '/market/seller/ads' },
  { title: 'دسترسی API', icon: CodeIcon, path: '/market/api' },
  { title: 'درخواست‌های خرید', icon: ShoppingBasket, path: '/market/buy-requests' },
]

/** All that a seller can do, here and on the web site. */
export function StoreLinks({ hub }: { hub: SellerHub }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  return (
    <>
      <LinkGroup title={copyText('بخش‌ها')}>
        {linksOf(hub).map(({ title, icon, location, count = 0, subtitle }) => (
          <ActionRow
            key={location}
            title={copyText(title)}
            subtitle={subtitle}
            icon={icon}
            trailing={count > 0 && <TonePill label={String(count)} tone="danger" />}
            onPress={() => void navigator.push(location)}
          />
        ))}
      </LinkGroup>
      <LinkGroup title={copyText('در سایت')}>
        {webPages.map(({ title, icon, path }) => (
          <ActionRow
            key={path}
            title={copyText(title)}
            icon={icon}
            chevron={false}
            trailing={
              <Icon icon={OpenOutsideIcon} size={18} color="text-muted" label={copyText('باز شدن در مرورگر')} />
            }
            onPress={() => void openMarketWebLink(container, path)}
          />
        ))}
      </LinkGroup>
      <Text type="body-3" color="text-muted" style={{ marginBlockStart: 8 }}>
        {copyText('این بخش‌ها در سایت وارنلو باز می‌شوند.')}
      </Text>
    </>
  )
}

function LinkGroup({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section>
      <PartTitle title={title} />
      <AppCard padding={0}>{children}</AppCard>
    </section>
  )
}
