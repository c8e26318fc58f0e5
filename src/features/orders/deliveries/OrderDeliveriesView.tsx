import { ShieldAlert } from 'lucide-react'
import { useState } from 'react'
import { useWatch } from '#core/state/react.ts'
import { orderFamilyArtKey } from '#core/theme/art-pictures.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { Text } from '#ui/text/Text.tsx'
import { orderDeliveriesProvider } from '../providers.ts'
import styles from './deliveries.module.css'
import { OrderDeliveryCard } from './OrderDeliveryCard.tsx'

interface OrderDeliveriesViewProps {
  orderId: string
  family: string
  webUrl: string
}

/** Everything that an order delivered. */
export function OrderDeliveriesView({ orderId, family, webUrl }: OrderDeliveriesViewProps) {
  const copyText = useCopyText()
  const { value: deliveries, error } = useWatch(orderDeliveriesProvider(orderId))
  const [isCardRevealed, setCardRevealed] = useState(false)
  if (!deliveries) {
    return (
      <Column align="center" justify="center" style={{ blockSize: error === undefined ? 220 : 260 }}>
        {error === undefined ? <Spinner size={36} /> : <ErrorStateView error={error} compact />}
      </Column>
    )
  }
  return (
    <Column gap={16}>
      <Column align="center">
        <ArtImage artKey={orderFamilyArtKey(family)} size={120} />
      </Column>
      {deliveries.map((delivery) => (
        <OrderDeliveryCard
          key={delivery.id}
          delivery={delivery}
          orderId={orderId}
          webUrl={webUrl}
          isCardRevealed={isCardRevealed}
          toggleCard={() => setCardRevealed(!isCardRevealed)}
        />
      ))}
      {deliveries.some(({ isSecret }) => isSecret) && (
        <div className={styles.warning}>
          <Icon icon={ShieldAlert} size={20} color="warning" />
          <Text type="body-3">
            {copyText('این اطلاعات را با کسی به اشتراک نگذارید. پشتیبانی وارنلو هرگز کد شما را نمی‌خواهد.')}
          </Text>
        </div>
      )}
    </Column>
  )
}
