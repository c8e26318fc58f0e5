import type { ComponentProps } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'

interface StudyFailureProps extends Pick<ComponentProps<typeof ErrorStateView>, 'error' | 'onRetry' | 'elsewhere'> {
  slug: string
  /** Why guests should sign in: whoever was signed out in the middle of it finds it again. */
  message: string
}

/** In place of something of the user's that could not be loaded. */
export function StudyFailure({ slug, message, ...failure }: StudyFailureProps) {
  const isForCustomers = failure.error instanceof ApiException && failure.error.category === 'auth'
  // Nothing is wrong, and another try would bring the same.
  const onlySignIn = useIsSignedOut() && isForCustomers
  return (
    <Column gap={16}>
      {!onlySignIn && <ErrorStateView {...failure} alwaysRetry />}
      <ToolSignInCard slug={slug} message={message} />
    </Column>
  )
}
