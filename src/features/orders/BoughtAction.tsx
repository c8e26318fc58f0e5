import { useEffect } from 'react'
import { BackoffPoller } from '#core/api/poller.ts'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ClockIcon, ShowIcon } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { checkOrder, isAwaited } from './awaited-order.ts'
import { showOrderDeliveries } from './deliveries/show-order-deliveries.tsx'
import { orderActionIcon } from './order-icons.ts'
import { orderDetailProvider } from './providers.ts'

/** Leads from a payment straight to what it has bought, as soon as that is there; its place is kept until then. */
export function BoughtAction({ orderId }: { orderId: string }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { value: order, error } = useWatch(orderDetailProvider(orderId))
  useOrderCheck(orderId, useIsOnTop() && (order ? isAwaited(order) : error !== undefined))
  if (order ? isAwaited(order) : error === undefined) {
    return (
      <AppCard padding={0}>
        <ActionRow title={copyText('در حال آماده شدن…')} icon={ClockIcon} />
      </AppCard>
    )
  }
  const action = order?.actions.find(({ key, style, route }) => style === 'primary' && (route || key === 'view_code'))
  if (!action || order?.summary.status.key !== 'completed') return null
  const open = () => {
    if (action.route) navigator.replace(action.route)
    else void showOrderDeliveries(order)
  }
  return (
    <AppCard padding={0} fill="accent-soft" edge="accent">
      <ActionRow
        data-testid="payment-bought"
        title={action.label}
        icon={orderActionIcon(action.key) ?? ShowIcon}
        onPress={open}
      />
    </AppCard>
  )
}

function useOrderCheck(orderId: string, isWanted: boolean) {
  const container = useContainer()
  useEffect(() => {
    if (!isWanted) return
    const check = () => checkOrder(container, orderId)
    const poller = new BackoffPoller({ check, initial: 3_000, maximum: 15_000, cap: 30 * 60_000 })
    poller.begin()
    return () => poller.stop()
  }, [container, orderId, isWanted])
}
