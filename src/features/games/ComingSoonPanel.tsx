import { ApiException } from '#core/api/api-exception.ts'
import { environmentConfigProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { GameIcon, OpenOutsideIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'

/** For games that the application doesn't sell yet: the way to them on the web site. */
export function ComingSoonPanel({ sitePath }: { sitePath: string }) {
  const copyText = useCopyText()
  const { siteUrl } = useWatch(environmentConfigProvider)
  return (
    <EmptyState
      icon={GameIcon}
      title={copyText('این بخش در اپلیکیشن به‌زودی فعال می‌شود')}
      message={copyText('فعلاً می‌توانید همین محصولات را در سایت وارنلو ببینید و بخرید.')}
      primary
      actionLabel={copyText('مشاهده در سایت')}
      actionIcon={OpenOutsideIcon}
      onAction={() => void openInAppBrowser(siteUrl + sitePath)}
    />
  )
}

/** Whether a failure means that the application doesn't sell this yet. */
export const isComingSoon = (error: unknown) =>
  error instanceof ApiException && (error.kind === 'FEATURE_DISABLED' || error.kind === 'NOT_FOUND')

/** For `AsyncValueView`: the panel where it fits, the usual view for all other failures. */
export const comingSoonAt = (sitePath: string) => (error: unknown) =>
  isComingSoon(error) && <ComingSoonPanel sitePath={sitePath} />
