import type { ApiException } from '#core/api/api-exception.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'

/** For `onRefused` of an action that is no run: the error card belongs to those. */
export const tellRefusal = (refusal: ApiException) => showToast(copyText(refusal.firstMessage), 'danger')
