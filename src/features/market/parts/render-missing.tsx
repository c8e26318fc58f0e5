/*
 * Answers a NOT_FOUND ApiException with an empty state that leads to the market's home, and
 * returns false for other errors.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { NothingFoundIcon, StoreIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { marketHomeLocation } from '../locations.ts'

/** For `renderError`: what isn't in the market any more leads on to what is. */
export const renderMissing = (error: unknown) =>
  error instanceof ApiException && error.kind === 'NOT_FOUND' && <MissingView message={error.message} />

/**
 * A component of its own because it needs hooks, which renderMissing, called as a plain function,
 * can't use. Its button replaces the location rather than pushing one.
 */
function MissingView({ message }: { message: string }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <EmptyState
      icon={NothingFoundIcon}
      title={copyText(message)}
      actionLabel={copyText('رفتن به بازار')}
      actionIcon={StoreIcon}
      onAction={() => navigator.replace(marketHomeLocation)}
    />
  )
}
