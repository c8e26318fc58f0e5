import { pathOf } from '#core/navigation/location.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'

/** The payments whose bank page is open, with what ends the wait for it. */
const openBankPages = new Map<string, () => void>()

/** Opens the bank's page of a payment and resolves when the user is back, whichever way. */
export async function waitForBankPage(address: string, paymentId: string): Promise<void> {
  const returned = new Promise<void>((resolve) => openBankPages.set(paymentId, resolve))
  try {
    await Promise.race([openInAppBrowser(address), returned])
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
