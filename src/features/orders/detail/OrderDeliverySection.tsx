import { ArrowLeftRight } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TransferReceiptView } from '../deliveries/TransferReceiptView.tsx'
import type { DeliveryTransfer } from '../order-delivery.ts'
import type { OrderDeliverySummary, OrderDetail } from '../order-detail.ts'

interface OrderDeliverySectionProps {
  order: OrderDetail
  transfers: ReadonlyMap<string, DeliveryTransfer>
}

export function OrderDeliverySection({ order, transfers }: OrderDeliverySectionProps) {
  const copyText = useCopyText()
  if (order.deliveries.length === 0) return null
  return (
    <TitledSection title={copyText('تحویل')} icon={PackageIcon}>
      <Column gap={12}>
        {order.deliveries.map((delivery) => (
          <DeliveryCard
            key={delivery.id}
            delivery={delivery}
            transfer={transfers.get(delivery.id)}
            orderId={order.summary.id}
          />
        ))}
      </Column>
    </TitledSection>
  )
}

interface DeliveryCardProps {
  delivery: OrderDeliverySummary
  transfer: DeliveryTransfer | undefined
  orderId: string
}

function DeliveryCard({ delivery, transfer, orderId }: DeliveryCardProps) {
  const { product, variant, state, stateLabel, hasContent, instruction } = delivery
  return (
    <GlowCard>
      <Column gap={12}>
        <Row gap={12}>
          <IconBadge icon={transfer ? ArrowLeftRight : PackageIcon} size={44} />
          <Row grow wrap gap={8}>
            <Column grow="7rem">
              <Text type="heading-6" weight={700}>
                {[product, variant].filter(Boolean).join(' — ')}
              </Text>
            </Column>
            {!transfer && <ToneChip label={stateLabel} tone={toneOfState(state)} compact />}
          </Row>
        </Row>
        {transfer && <TransferReceiptView transfer={transfer} orderId={orderId} />}
        {!transfer && hasContent && instruction && <Text color="text-secondary">{instruction}</Text>}
      </Column>
    </GlowCard>
  )
}

function toneOfState(state: string): string {
  if (state === 'delivered') return 'success'
  return state === 'failed' ? 'danger' : 'warning'
}
