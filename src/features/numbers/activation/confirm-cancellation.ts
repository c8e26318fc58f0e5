import type { Money } from '#core/api/money.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'

/** Asks before a number is given up; says what comes back, where that is known. */
export const confirmCancellation = (amount: Money | null): Promise<boolean> =>
  showConfirmSheet({
    title: copyText('لغو این شماره؟'),
    message: amount
      ? copyText('پس از لغو، این شماره دیگر پیامکی دریافت نمی‌کند و مبلغ ') +
        `${amount.formatted} ${amount.unit}` +
        copyText(' طبق قوانین بازگردانده می‌شود.')
      : copyText('پس از لغو، این شماره دیگر پیامکی دریافت نمی‌کند و مبلغ طبق قوانین بازگردانده می‌شود.'),
    confirmLabel: copyText('لغو شماره'),
    cancelLabel: copyText('منصرف شدم'),
    danger: true,
  })
