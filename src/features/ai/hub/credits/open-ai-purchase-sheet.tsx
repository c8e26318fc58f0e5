import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { reloadAiCredits } from '../account/providers.ts'
import { AiPurchaseSheet } from './AiPurchaseSheet.tsx'
import type { AiPurchaseItem } from './ai-purchase-item.ts'

interface PurchaseOptions {
  /** The user is needed elsewhere: names the way back from the payment's result, which closes this page too. */
  readonly returnTag?: string
}

/** Has the user order and pay for credits or a plan. */
export async function openAiPurchaseSheet(
  container: Container,
  navigator: Navigator,
  item: AiPurchaseItem,
  { returnTag }: PurchaseOptions = {},
) {
  const page = currentPage()
  const orderId = await showUserSheet<string>(container, {
    title: item.title,
    build: (close) => <AiPurchaseSheet item={item} finish={close} />,
  })
  if (orderId === undefined || !page.isOpen()) return
  const request = { orderId, family: 'ai', returnTag, waitsForResult: returnTag !== undefined }
  const paymentId = await container.read(paymentLauncherProvider).launch(navigator, request)
  reloadAiCredits(container)
  if (returnTag !== undefined && paymentId !== undefined && navigator.current.id === page.id) navigator.pop()
}
