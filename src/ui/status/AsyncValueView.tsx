import type { ReactNode } from 'react'
import type { AsyncValue } from '#core/state/container.ts'
import { type Elsewhere, ErrorStateView } from './ErrorStateView.tsx'
import { LoadingSkeleton } from './LoadingSkeleton.tsx'
import { SkeletonList } from './SkeletonList.tsx'
import { useArrived } from './use-arrived.ts'

interface AsyncValueViewProps<T> {
  value: AsyncValue<T>
  children: (data: T) => ReactNode
  onRetry?: () => void
  /** As in `ErrorStateView`. */
  alwaysRetry?: boolean
  /** As in `ErrorStateView`. */
  elsewhere?: Elsewhere
  /** Made-up data of the usual length: while nothing is there yet, it shows where everything will be. */
  sample?: T
  isEmpty?: (data: T) => boolean
  empty?: ReactNode
  /** Answers nothing for the errors that it leaves to the standard view. */
  renderError?: (error: unknown) => ReactNode
}

/** What a provider that loads has to show: its data, also while it loads again, else its error, else a skeleton. */
export function AsyncValueView<T>(props: AsyncValueViewProps<T>) {
  const { value, children, onRetry, alwaysRetry, elsewhere, sample, isEmpty, empty, renderError } = props
  const hasArrived = useArrived(value.value !== undefined)
  if (hasArrived && value.value !== undefined) return empty && isEmpty?.(value.value) ? empty : children(value.value)
  if (value.value === undefined && value.error !== undefined) {
    return renderError?.(value.error) || <ErrorStateView error={value.error} {...{ onRetry, alwaysRetry, elsewhere }} />
  }
  return sample === undefined ? <SkeletonList /> : <LoadingSkeleton>{children(sample)}</LoadingSkeleton>
}
