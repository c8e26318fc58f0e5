import type { ApiException } from '#core/api/api-exception.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { numberOrderErrorNotice } from './number-order-error-notice.ts'

interface NumberOrderErrorProps {
  error: ApiException
  openActiveNumbers: () => void
}

/** Why the order was refused. */
export function NumberOrderError({ error, openActiveNumbers }: NumberOrderErrorProps) {
  const copyText = useCopyText()
  const { icon, title, message } = numberOrderErrorNotice(error.kind, error.message)
  const isLimit = error.kind === 'RATE_LIMITED'
  // Too many numbers at once, not too many attempts.
  const isAboutActive = isLimit && error.message.includes(copyText('فعال'))
  return (
    <CalloutCard
      outlined
      role="alert"
      data-testid="number-order-error"
      tone={isLimit ? 'warning' : 'danger'}
      icon={icon}
      title={copyText(title)}
      message={copyText(message)}
      {...(isAboutActive && { actionLabel: copyText('شماره‌های فعال من'), onAction: openActiveNumbers })}
    />
  )
}
