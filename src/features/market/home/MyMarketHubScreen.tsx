/*
 * Lists the ways to what a user has in the market. Most rows come from one table and push a page
 * of the app; the row for buy requests stands apart, as it opens a page of the web site through
 * openMarketWebLink. Below them come the seller's entry, which the caller supplies, and the link
 * to the rules.
 */
import { PackageSearch, Scale } from 'lucide-react'
import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import {
  ChatIcon,
  Icon,
  type IconDrawing,
  NotificationsIcon,
  OpenOutsideIcon,
  OrdersIcon,
  SellIcon,
  WishlistIcon,
} from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import {
  alertsLocation,
  conversationsLocation,
  disputesLocation,
  marketOrdersLocation,
  priceOffersLocation,
  wishlistLocation,
} from '../locations.ts'
import { marketHomeProvider } from '../market-repository.ts'
import { openMarketWebLink } from '../open-market-web-link.ts'
import { RulesLink } from './RulesLink.tsx'

/**
 * The titles are kept as plain texts and go through copyText while rendering, since that function
 * comes from a hook and can't be called out here. Each location is also the React key of its row,
 * so no two entries may share one. The conversations are those of the buyer's side,
 * /market/messages, because of the false.
 */
const entries: readonly { title: string; icon: IconDrawing; location: string }[] = [
  { title: 'سفارش‌های بازار', icon: OrdersIcon, location: marketOrdersLocation },
  { title: 'پرونده‌های اختلاف', icon: Scale, location: disputesLocation },
  { title: 'پیام‌ها با فروشندگان', icon: ChatIcon, location: conversationsLocation(false) },
  { title: 'پیشنهادهای قیمت من', icon: SellIcon, location: priceOffersLocation },
  { title: 'علاقه‌مندی‌ها', icon: WishlistIcon, location: wishlistLocation },
  { title: 'هشدارهای قیمت و موجودی', icon: NotificationsIcon, location: alertsLocation },
]

/** All that a user has in the marketplace; `sellerEntry` leads to what they sell. */
export function MyMarketHubScreen({ sellerEntry }: { sellerEntry: ReactNode }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // Watched for the address of the rules alone. Until the home has loaded, `value` may be missing;
  // the optional chain then gives undefined and RulesLink shows nothing, while the rows work
  // without it.
  const home = useWatch(marketHomeProvider)
  return (
    <PageFrame title={copyText('بازار من')}>
      <Column gap={16}>
        <AppCard padding={0}>
          {entries.map(({ title, icon, location }) => (
            <ActionRow
              key={location}
              title={copyText(title)}
              icon={icon}
              onPress={() => void navigator.push(location)}
            />
          ))}
          <ActionRow
            title={copyText('درخواست‌های خرید')}
            subtitle={copyText('محصولی را که پیدا نکردید درخواست دهید تا فروشندگان پیشنهاد بدهند')}
            icon={PackageSearch}
            chevron={false}
            trailing={<Icon icon={OpenOutsideIcon} size={18} color="text-muted" />}
            onPress={() => void openMarketWebLink(container, '/market/buy-requests')}
          />
        </AppCard>
        {sellerEntry}
        <RulesLink address={home.value?.rulesLink} />
      </Column>
    </PageFrame>
  )
}
