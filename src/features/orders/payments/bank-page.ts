import { pathOf } from '#core/navigation/location.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'

/** The payments whose bank page is open, with what ends the wait for it. */
const openBankPages = new Map<string, () => void>()

/**
 * Opens the bank's page of a payment and resolves when the user is back, whichever way.
 * False when it could not open because the answer with its address took too long: browsers open pages only right after
 * a press. Then the user presses again; the same key brings the same payment.
 */
export async function waitForBankPage(address: string, paymentId: string): Promise<boolean> {
  const returned = new Promise<true>((resolve) => openBankPages.set(paymentId, () => resolve(true)))
  try {
    const hasOpened = await Promise.race([openInAppBrowser(address), returned])
    return hasOpened || !/^https?:/i.test(address)
  } finally {
    openBankPages.delete(paymentId)
  }
}

/**
 * The bank's return link leads to the payment's result. Whoever waits for that bank page opens the result itself,
 * so then the link only ends the wait, and this answers true.
 */
export function endBankPageWait(location: string): boolean {
  const [, paymentId = ''] = /^\/payments\/([^/]+)$/.exec(pathOf(location)) ?? []
  const end = openBankPages.get(paymentId)
  end?.()
  return end !== undefined
}
