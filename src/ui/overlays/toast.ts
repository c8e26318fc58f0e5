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

/**
 * The same for one of a list, such as a photo that lies nowhere else: it comes back where it stood. `change` gets what is
 * to be done with the list as it stands by then.
 */
export function removeOne<Item>(
  list: readonly Item[],
  item: Item,
  change: (edit: (now: readonly Item[]) => readonly Item[]) => void,
) {
  const place = list.indexOf(item)
  change((now) => now.filter((other) => other !== item))
  showRemoved(copyText('حذف شد.'), () => change((now) => now.toSpliced(place, 0, item)))
}
