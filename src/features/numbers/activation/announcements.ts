import type { Money } from '#core/api/money.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { haptics } from '#platform/haptics.ts'
import { showToast } from '#ui/overlays/toast.ts'

// What the user hears and feels, wherever in the application they are by then.

export function announceCode() {
  haptics.mediumImpact()
  showToast(copyText('کد تأیید رسید.'), 'success')
}

export function announceRefund(amount: Money | null) {
  haptics.lightImpact()
  const message = amount
    ? `${amount.formatted} ${amount.unit}${copyText(' به کیف پول شما بازگردانده شد.')}`
    : copyText('مبلغ سفارش به کیف پول شما بازگردانده شد.')
  showToast(message, 'success')
}
