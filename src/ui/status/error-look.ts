import { ApiException } from '#core/api/api-exception.ts'
import type { KitColor } from '#ui/colors.ts'
import { type IconDrawing, MaintenanceIcon, OfflineIcon, WarningIcon } from '#ui/icons.tsx'

interface ErrorLook {
  title: string
  message: string
  icon: IconDrawing
  tone: KitColor
  canRetry: boolean
  /** What support can find the failure by, where that helps. */
  supportCode: string | null
}

/** The next try goes out with renewed tokens, or as a guest. */
const isOfSession = ({ kind }: ApiException) => kind === 'TOKEN_EXPIRED' || kind === 'SESSION_REVOKED'

/** No answer of the server at all: the sign-in page of a free network, or half an answer. */
const isGarbled = ({ kind }: ApiException) => kind === 'UNKNOWN'

/** What the error view says of a failure; its texts are still to pass through `copyText`. */
export function errorLook(error: unknown): ErrorLook {
  if (!(error instanceof ApiException)) {
    return {
      title: 'مشکلی پیش آمد',
      message: 'خطایی پیش آمد. دوباره تلاش کنید.',
      icon: WarningIcon,
      tone: 'warning',
      canRetry: true,
      supportCode: null,
    }
  }
  const isNetwork = error.category === 'network'
  const isMaintenance = error.category === 'maintenance'
  return {
    title: isNetwork ? 'اتصال برقرار نیست' : isMaintenance ? 'موقتاً در دسترس نیست' : 'مشکلی پیش آمد',
    message: error.message,
    icon: isNetwork ? OfflineIcon : isMaintenance ? MaintenanceIcon : WarningIcon,
    tone: isNetwork ? 'text-muted' : 'warning',
    canRetry: error.isTransient || isOfSession(error) || isGarbled(error),
    supportCode: error.showsSupportCode ? error.requestId : null,
  }
}
