import { pathOf } from '#core/navigation/location.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import type { PaymentRecord } from './payment-record.ts'

/** The sheet or page that pays. Once it is gone, nobody waits for its payment any more. */
export interface Payer {
  readonly isOpen: boolean
}

/** The visits to the bank that are not over, by payment. */
const visits = new Map<string, { readonly payer: Payer; readonly end: () => void }>()

/**
 * Opens the bank's page of a payment, if it has one, and resolves when the user is back, whichever way.
 * False when the browser kept it shut: browsers open pages only right after a press.
 */
export async function waitForBankPage(
  { id, checkoutUrl }: Pick<PaymentRecord, 'id' | 'checkoutUrl'>,
  payer: Payer,
): Promise<boolean> {
  if (!checkoutUrl) return true
  const returned = new Promise<true>((resolve) => visits.set(id, { payer, end: () => resolve(true) }))
  try {
    const hasOpened = await Promise.race([openInAppBrowser(checkoutUrl), returned])
    return hasOpened || !/^https?:/i.test(checkoutUrl)
  } finally {
    visits.delete(id)
  }
}

/**
 * The bank's return link leads to the payment's result. Whoever waits for that bank page opens the result itself,
 * so then the link only ends the wait, and this answers true.
 */
export function endBankPageWait(location: string): boolean {
  const [, paymentId = ''] = /^\/payments\/([^/]+)$/.exec(pathOf(location)) ?? []
  const visit = visits.get(paymentId)
  visit?.end()
  return visit?.payer.isOpen ?? false
}
