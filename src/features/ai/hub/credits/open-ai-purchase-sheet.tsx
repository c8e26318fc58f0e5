import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { reloadAiCredits } from '../account/providers.ts'
import { AiPurchaseSheet } from './AiPurchaseSheet.tsx'
import type { AiPurchaseItem } from './ai-purchase-item.ts'

/** Has the user order and pay for credits or a plan. */
export async function openAiPurchaseSheet(container: Container, navigator: Navigator, item: AiPurchaseItem) {
  const page = currentPage()
  const orderId = await showUserSheet<string>(container, {
    title: item.title,
    build: (close) => <AiPurchaseSheet item={item} finish={close} />,
  })
  if (orderId === undefined || !page.isOpen()) return
  await container.read(paymentLauncherProvider).launch(navigator, { orderId, family: 'ai' })
  reloadAiCredits(container)
}
