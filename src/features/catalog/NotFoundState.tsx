/*
 * Fills the place of something missing with a caller's title and a button to the store. The button
 * replaces the current location instead of adding one, so going back doesn't lead to the missing
 * thing again.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { NothingFoundIcon, StoreIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'

/** In place of what isn't there: the way to the store. */
export function NotFoundState({ title }: { title: string }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <EmptyState
      icon={NothingFoundIcon}
      title={title}
      actionLabel={copyText('رفتن به فروشگاه')}
      actionIcon={StoreIcon}
      onAction={() => navigator.replace('/store')}
    />
  )
}
