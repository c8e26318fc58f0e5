import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'

interface StudyFailureProps {
  slug: string
  error: unknown
  onRetry: () => void
  /** Why guests should sign in: whoever was signed out in the middle of it finds it again. */
  message: string
}

/** In place of something of the user's that could not be loaded. */
export const StudyFailure = ({ slug, error, onRetry, message }: StudyFailureProps) => (
  <Column gap={16}>
    <ErrorStateView error={error} onRetry={onRetry} alwaysRetry />
    <ToolSignInCard slug={slug} message={message} />
  </Column>
)
