import { useNavigator } from '#core/navigation/react.tsx'
import type { Provider } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { goToOrderPayment } from './locations.ts'
import { OrderPlacement } from './order-placement.ts'

/** For a page that orders without a quote: `const [{ busy, error }, order] = useOrderPlacement(steamWalletProvider)`. */
export function useOrderPlacement<Goods>(goods: Provider<Goods>) {
  const container = useContainer()
  const navigator = useNavigator()
  return useNotifier(() => {
    const openOrder = (orderId: string) => void goToOrderPayment(navigator, orderId)
    return new OrderPlacement(container, openOrder, () => container.invalidate(goods))
  })
}
