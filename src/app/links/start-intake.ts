import { pushServiceProvider } from '#app/push/push-service.ts'
import { appRouterProvider } from '#app/router/router.ts'
import { isSafeLocation, pathOf } from '#core/navigation/location.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Container } from '#core/state/container.ts'
import { pendingReferralProvider } from '#features/account/pending-referral.ts'
import { endBankPageWait } from '#features/payments/bank-page.ts'
import { deepLinkHandlerProvider } from './deep-link-handler.ts'
import { shareIntakeProvider } from './share-intake.ts'
import type { SharedContentIntent } from './shared-content.ts'

/**
 * Opens what the application was started with and what reaches it from outside later: links, tapped messages,
 * shared content. To be called once the pages can be seen; returns what ends it.
 */
export function startIntake(container: Container): () => void {
  const links = container.read(deepLinkHandlerProvider)
  const push = container.read(pushServiceProvider)
  const shares = container.read(shareIntakeProvider)
  const openPath = (path: string) => openIncomingPath(container, path)
  const openShare = async (intent: SharedContentIntent) => {
    const { openSharedContent } = await import('./open-shared-content.tsx')
    await openSharedContent(container, intent)
  }

  const openPending = async () => {
    const link = await links.takePending()
    if (link) openPath(link)
    await push.start().catch(() => {})
    const route = push.takePendingRoute()
    if (route && !link) openPath(route)
  }
  const openInitialShare = async () => {
    const intent = await shares.readInitial()
    if (intent) await openShare(intent)
  }

  const stops = [links.paths.listen(openPath), push.routes.listen(openPath), shares.intents.listen(openShare)]
  void openPending()
  void openInitialShare()
  return () => {
    for (const stop of stops) stop()
  }
}

function openIncomingPath(container: Container, path: string) {
  if (!isSafeLocation(path) || endBankPageWait(path)) return
  const navigator = container.read(appRouterProvider)
  const [, inviteCode] = /^\/invite\/([A-Za-z0-9]{4,16})$/.exec(path) ?? []
  if (inviteCode) void container.read(pendingReferralProvider.notifier).savePendingReferralCode(inviteCode)
  const { path: openPath, location, route } = navigator.current
  const isOpen = openPath === pathOf(path)
  // A payment goes on as it is.
  if (isOpen && isPaymentPath(path)) return
  // Most pages look only at their opening at what they are asked for ("?pay=1").
  const asksForMore = path.includes('?') && path !== location && !route.identity
  // What was typed on a page that is open already stays.
  if (isOpen && !asksForMore) navigator.replaceTop(path)
  else navigateTo(navigator, path)
}

const isPaymentPath = (path: string) => /^\/payments\/[A-Za-z0-9_-]{8,64}$/.test(pathOf(path))
