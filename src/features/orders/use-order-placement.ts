import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { goToOrderPayment } from './locations.ts'
import { OrderPlacement } from './order-placement.ts'

/** For a page that orders without a quote: `const [{ busy, error }, order] = useOrderPlacement()`. */
export function useOrderPlacement() {
  const container = useContainer()
  const navigator = useNavigator()
  return useNotifier(() => new OrderPlacement(container, (orderId) => void goToOrderPayment(navigator, orderId)))
}
