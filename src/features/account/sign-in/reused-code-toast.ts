import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'

/** Another code was asked for, but no new message comes. */
export function showReusedCodeToast() {
  showToast(copyText('کدی که چند لحظه پیش پیامک شد هنوز معتبر است؛ همان را وارد کنید.'))
}
