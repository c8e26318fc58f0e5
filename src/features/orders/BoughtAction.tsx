import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { ShowIcon } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { showOrderDeliveries } from './deliveries/show-order-deliveries.tsx'
import { orderActionIcon } from './order-icons.ts'
import { orderDetailProvider } from './providers.ts'

/** Leads from a payment straight to what it has bought, as soon as that is there. */
export function BoughtAction({ orderId }: { orderId: string }) {
  const navigator = useNavigator()
  const { value: order } = useWatch(orderDetailProvider(orderId))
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
