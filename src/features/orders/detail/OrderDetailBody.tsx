import { type ReactNode, useEffect } from 'react'
import { artAssetPath, orderFamilyArtKey } from '#core/theme/art-pictures.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { OpenOutsideIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { DeliveryTransfer } from '../order-delivery.ts'
import { actionByKey, type OrderAction, type OrderDetail } from '../order-detail.ts'
import { orderActionIcon } from '../order-icons.ts'
import { OrderActionCard } from './OrderActionCard.tsx'
import { OrderDeliverySection } from './OrderDeliverySection.tsx'
import { OrderGuideCard } from './OrderGuideCard.tsx'
import { OrderItemsSection } from './OrderItemsSection.tsx'
import { OrderRefundsSection } from './OrderRefundsSection.tsx'
import { OrderServerSection } from './OrderServerSection.tsx'
import { OrderSummaryCard } from './OrderSummaryCard.tsx'

export interface OrderDetailBodyProps {
  order: OrderDetail
  transfers: ReadonlyMap<string, DeliveryTransfer> | undefined
  runAction: (action: OrderAction) => void
  /** Draws the server that an order came with. */
  renderServer: (serverId: string) => ReactNode
}

export function OrderDetailBody({ order, transfers = new Map(), runAction, renderServer }: OrderDetailBodyProps) {
  const copyText = useCopyText()
  const { serverId } = order
  const { family } = order.summary
  const hasContent = actionByKey(order, 'view_code') !== undefined
  useEffect(() => {
    if (hasContent) preloadFamilyArt(family)
  }, [hasContent, family])
  // Receipts say all that the delivered content would, and the server stands on this page.
  const isNeedless = ({ key }: OrderAction) =>
    (key === 'view_code' && transfers.size > 0) || (key === 'open_server' && serverId !== null)
  const primary = order.actions.filter((action) => action.style === 'primary' && !isNeedless(action))
  const others = order.actions.filter(({ style }) => style !== 'primary')
  return (
    <Column gap={12}>
      <OrderSummaryCard order={order} />
      {order.deliveryNotice && <OrderGuideCard notice={order.deliveryNotice} />}
      {primary.map((action) => (
        <PrimaryButton
          key={action.key}
          label={action.label}
          icon={orderActionIcon(action.key)}
          onPress={() => runAction(action)}
        />
      ))}
      {serverId && <OrderServerSection>{renderServer(serverId)}</OrderServerSection>}
      <OrderDeliverySection order={order} transfers={transfers} />
      <OrderItemsSection order={order} />
      <OrderRefundsSection refunds={order.refunds} />
      <Column gap={12} padding={{ top: 12 }}>
        {others.map((action) => (
          <OrderActionCard key={action.key} action={action} onPress={() => runAction(action)} />
        ))}
        <AppButton
          variant="ghost"
          icon={OpenOutsideIcon}
          label={copyText('مشاهده در سایت')}
          onPress={() => void openInAppBrowser(order.webUrl)}
        />
      </Column>
    </Column>
  )
}

/** The dialog with the delivered content has this illustration at its top, which should be there at once. */
function preloadFamilyArt(family: string) {
  const art = artAssetPath(orderFamilyArtKey(family))
  if (art) new Image().src = art
}
