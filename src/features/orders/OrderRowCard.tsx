import { Calendar } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { formatJalaliDate, formatLocalTime } from '#ui/format/dates.ts'
import { TagIcon } from '#ui/icons.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconLine } from '#ui/text/IconLine.tsx'
import { Text } from '#ui/text/Text.tsx'
import { orderLocation } from './locations.ts'
import styles from './OrderRowCard.module.css'
import { OrderThumbnail } from './OrderThumbnail.tsx'
import { orderStatusIcon } from './order-icons.ts'
import type { OrderSummary } from './order-summary.ts'

/** An order as a row of a list; opens it. */
export function OrderRowCard({ order }: { order: OrderSummary }) {
  const navigator = useNavigator()
  const isWide = useIsWide()
  const { status } = order
  return (
    <GlowCard data-testid={`order-${order.id}`} padding={12} onPress={opening(navigator, orderLocation(order.id))}>
      <div className={styles.row}>
        <OrderThumbnail family={order.family} imageUrl={order.imageUrl} size={isWide ? 72 : 60} />
        <Text type={isWide ? 'heading-5' : 'heading-6'} weight={800} lines={2} className={styles.title}>
          {order.title}
        </Text>
        <div className={styles.details}>
          <div className={styles.facts}>
            <IconLine icon={TagIcon}>{order.familyLabel}</IconLine>
            <IconLine icon={Calendar} dir="ltr">
              {`${formatJalaliDate(order.createdAt)}  ${formatLocalTime(order.createdAt)}`}
            </IconLine>
          </div>
          <div className={styles.state}>
            <MoneyText money={order.amount} type={isWide ? 'heading-5' : 'heading-6'} weight={900} />
            <ToneChip label={status.label} tone={status.tone} icon={orderStatusIcon(status)} compact={!isWide} />
          </div>
        </div>
        <ChevronBadge size={isWide ? 40 : 30} />
      </div>
    </GlowCard>
  )
}
