import { copyText } from '#core/theme/copy-text.ts'
import type { ColorName } from '#ui/colors.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { isVpsServiceEnded, type VpsService } from '../vps-service.ts'

const isOver = ({ status }: VpsService) => status === 'grace' || status === 'suspended'

/** How long the server is paid for; null once that doesn't matter any more. */
export function expiryText(service: VpsService): string | null {
  const { status, expiresAt, daysRemaining } = service
  if (!expiresAt || isVpsServiceEnded(service)) return null
  const date = formatJalaliLongDate(expiresAt)
  if (status === 'grace') return copyText('مهلت تمدید · انقضا ') + date
  if (status === 'suspended') return copyText('منقضی ') + date
  if (daysRemaining > 0) return daysRemaining + copyText(' روز مانده · تا ') + date
  return copyText('تا ') + date
}

export function expiryColor(service: VpsService): ColorName {
  if (isOver(service)) return 'danger'
  return !service.isUsable || service.daysRemaining > 7 ? 'text-secondary' : 'warning'
}
