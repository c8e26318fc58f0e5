/*
 * Draws the main card of an order: family, title, status and amount beside a picture, then one
 * labelled row for each further fact below a divider. All of it comes from the order's summary
 * except the payment date, which lies on the detail itself and whose row is left out while it is
 * missing. An order with an image shows that image; otherwise the art of its family stands in. The
 * time left to pay comes last and draws nothing when there is no deadline.
 */
import { Banknote, Calendar, CalendarCheck, Hash } from 'lucide-react'
import type { ReactNode } from 'react'
import { orderFamilyArtKey } from '#core/theme/art-pictures.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Icon, type IconDrawing, SmartphoneIcon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OrderThumbnail } from '../OrderThumbnail.tsx'
import type { OrderDetail } from '../order-detail.ts'
import { orderStatusIcon } from '../order-icons.ts'
import styles from './detail.module.css'
import { PaymentDeadline } from './PaymentDeadline.tsx'

/** What was ordered, when, for how much, and where it stands. */
export function OrderSummaryCard({ order: { summary, paidAt } }: { order: OrderDetail }) {
  const copyText = useCopyText()
  // Changes sizes only, not what is shown: the heading goes from heading-4 to heading-3, a
  // thumbnail from 92 to 150 and the family art from 104 to 170.
  const isWide = useIsWide()
  const { status } = summary
  return (
    <GlowCard glow={1}>
      <Row gap={16}>
        <Column grow gap={8} align="start">
          <Row gap={6}>
            <Icon icon={TagIcon} size={16} color="readable-accent" />
            <Text type="label-2" color="text-secondary">
              {summary.familyLabel}
            </Text>
          </Row>
          <Text as="h2" type={isWide ? 'heading-3' : 'heading-4'} weight={800}>
            {summary.title}
          </Text>
          <ToneChip label={status.label} tone={status.tone} icon={orderStatusIcon(status)} />
          <Column style={{ maxInlineSize: '100%' }}>
            <Text type="body-3">{copyText('مبلغ')}</Text>
            <Row gap={6}>
              <Icon icon={Banknote} size={20} color="readable-accent" />
              <MoneyText money={summary.amount} type="heading-3" weight={900} />
            </Row>
          </Column>
        </Column>
        {summary.imageUrl ? (
          <OrderThumbnail family={summary.family} imageUrl={summary.imageUrl} size={isWide ? 150 : 92} />
        ) : (
          <ArtImage artKey={orderFamilyArtKey(summary.family)} size={isWide ? 170 : 104} />
        )}
      </Row>
      <Divider space={[16, 16]} />
      <OrderInfoRow icon={Hash} label={copyText('شمارهٔ سفارش')}>
        <OrderIdChip id={summary.id} />
      </OrderInfoRow>
      <OrderInfoRow icon={Calendar} label={copyText('تاریخ سفارش')}>
        {formatJalaliLongDateTime(summary.createdAt)}
      </OrderInfoRow>
      {paidAt && (
        <OrderInfoRow icon={CalendarCheck} label={copyText('تاریخ پرداخت')}>
          {formatJalaliLongDateTime(paidAt)}
        </OrderInfoRow>
      )}
      <OrderInfoRow icon={SmartphoneIcon} label={copyText('ثبت از')}>
        {summary.channelLabel}
      </OrderInfoRow>
      <PaymentDeadline order={summary} />
    </GlowCard>
  )
}

/**
 * A plain string is wrapped in bold text aligned to the end; any other child, such as the id chip,
 * is placed as it is and must bring its own styling. A mix of text and values reaches React as an
 * array, not a string, and so misses the wrapping. The label does not shrink, so a long value
 * wraps below it instead of squeezing it.
 */
function OrderInfoRow({ icon, label, children }: { icon: IconDrawing; label: string; children: ReactNode }) {
  return (
    <Row wrap gap={8} padding={{ y: 6 }}>
      <Icon icon={icon} size={18} color="readable-accent" />
      <Text color="text-secondary" style={{ flex: 'none' }}>
        {label}
      </Text>
      <Row grow="auto" justify="end">
        {typeof children === 'string' ? (
          <Text weight={600} align="end">
            {children}
          </Text>
        ) : (
          children
        )}
      </Row>
    </Row>
  )
}

/**
 * Given to OrderInfoRow as an element, so it skips the bold text meant for strings and keeps its
 * own copyable style.
 */
const OrderIdChip = ({ id }: { id: string }) => (
  <span className={styles.idChip}>
    <MonoCopyText text={id} type="label-2" copyable />
  </span>
)
