/*
 * Asks for confirmation, signs one device out and has the device list read again.
 */
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { runActionWithNotice } from '#ui/overlays/notice-wrapper.ts'
import { accountRepositoryProvider, sessionsProvider } from '../providers.ts'

/** Signs another device out once the user has confirmed it. */
export async function revokeSessionAction(container: Container, sessionId: string) {
  const isConfirmed = await showConfirmSheet({
    title: copyText('خروج این دستگاه؟'),
    message: copyText('این دستگاه از حساب شما خارج می‌شود.'),
    confirmLabel: copyText('خروج'),
    danger: true,
  })
  if (!isConfirmed) return
  // Tells whether the session has ended by its absence from a freshly read list. It is handed over
  // as a function, for when the request's own outcome does not settle the matter.
  const isGone = async () => !(await container.reload(sessionsProvider)).some(({ id }) => id === sessionId)
  const revoke = () => container.read(accountRepositoryProvider).revokeSession(sessionId)
  await runActionWithNotice(() => unlessDone(revoke(), isGone, { onlyOnce: true }))
  // Runs without looking at how the attempt went, so the list shows what the server has now.
  container.invalidate(sessionsProvider)
}
