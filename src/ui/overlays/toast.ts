import { copyText } from '#core/theme/copy-text.ts'
import { type ToastAction, type ToastTone, toastQueue } from '#core/toast-queue.ts'

/** Shows a short notice at the bottom of the screen in place of the one that is there. */
export function showToast(message: string, tone: ToastTone = 'info', action?: ToastAction) {
  toastQueue.add(message, tone, action)
}

/** Shows the server's own words when there are any. */
export function showSuccessToast(text: string | null | undefined, fallback: string) {
  showToast(text || fallback, 'success')
}

/** Says that something of the user's is gone from the page. As long as the notice stands, one tap brings it back. */
export function showRemoved(message: string, bringBack: () => void) {
  showToast(message, 'info', { label: copyText('بازگردانی'), onPress: bringBack })
}
