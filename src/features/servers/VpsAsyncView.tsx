/*
 * Wraps AsyncValueView for server data and gives certain API failures a screen of their own. The
 * value passes through isGone first: after a NOT_FOUND the data loaded earlier is dropped, while
 * under other errors it is handed on untouched. When AsyncValueView asks for an error to be drawn,
 * renderError looks its kind up in closures and answers null for anything not listed there.
 */
import type { ReactNode } from 'react'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import type { AsyncValue } from '#core/state/container.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BlockedIcon, EmptyIcon, type IconDrawing, MaintenanceIcon, RetryIcon } from '#ui/icons.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import type { Elsewhere } from '#ui/status/ErrorStateView.tsx'

interface VpsAsyncViewProps<T> {
  value: AsyncValue<T>
  sample: T
  onRetry: () => void
  /** Where to go on when it is gone. */
  elsewhere?: Elsewhere
  children: (data: T) => ReactNode
}

interface Closure {
  readonly icon: IconDrawing
  readonly title: string
  /** In place of the server's own. */
  readonly message?: string
  /**
   * Left out for RESTRICTED and NOT_FOUND, so neither offers a retry button.
   */
  readonly canRetry?: boolean
}

/** Failures that say that the service itself is closed to the user. */
const closures: Partial<Record<ApiErrorCode, Closure>> = {
  FEATURE_DISABLED: {
    icon: MaintenanceIcon,
    title: 'فروش سرور فعلاً متوقف است',
    message: 'این بخش موقتاً در دسترس نیست. کمی بعد دوباره سر بزنید؛ سرورهای فعلی شما بدون تغییر کار می‌کنند.',
    canRetry: true,
  },
  MAINTENANCE: { icon: MaintenanceIcon, title: 'در حال به‌روزرسانی هستیم', canRetry: true },
  RESTRICTED: { icon: BlockedIcon, title: 'این امکان برای حساب شما محدود است' },
  NOT_FOUND: { icon: EmptyIcon, title: 'پیدا نشد' },
}

/**
 * Both tests are needed: an error that is not an ApiException never counts as gone, so data loaded
 * earlier stays.
 */
export const isGone = ({ error }: AsyncValue<unknown>) => error instanceof ApiException && error.kind === 'NOT_FOUND'

/** The body of the pages about servers. */
export function VpsAsyncView<T>({ value, sample, onRetry, elsewhere, children }: VpsAsyncViewProps<T>) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const renderError = (error: unknown) => {
    // Gives false for foreign errors and undefined for kinds without an entry; both end in null
    // below.
    const closure = error instanceof ApiException && closures[error.kind]
    if (!closure) return null
    // The server's message fills in where the entry has none: MAINTENANCE shows error.message,
    // FEATURE_DISABLED its own text.
    const { icon, title, message = error.message, canRetry } = closure
    return (
      <EmptyState
        icon={icon}
        title={copyText(title)}
        message={copyText(message)}
        {...(canRetry && { actionLabel: copyText('تلاش دوباره'), actionIcon: RetryIcon, onAction: onRetry })}
        {...(error.kind === 'NOT_FOUND' &&
          elsewhere && {
            actionLabel: elsewhere.label,
            // Replaces the current location instead of pushing, since this page has nothing left
            // to show.
            onAction: () => navigator.replace(elsewhere.location),
          })}
      />
    )
  }
  return (
    // What stood here before is no longer true once it is gone.
    <AsyncValueView
      value={isGone(value) ? { loading: false, error: value.error } : value}
      sample={sample}
      onRetry={onRetry}
      renderError={renderError}
    >
      {children}
    </AsyncValueView>
  )
}
