import { useEffect } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import type { UpdatePolicy } from '#core/config/app-config.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openExternalUrl } from '#platform/external-browser.ts'
import { DownloadIcon } from '#ui/icons.tsx'
import { CenteredNoticePage } from '#ui/status/CenteredNoticePage.tsx'

export function ForcedUpdatePage({ update }: { update: UpdatePolicy }) {
  const copyText = useCopyText()
  const analytics = useWatch(analyticsProvider)
  useEffect(() => analytics.track('update_prompt_shown', { outcome: 'force' }), [analytics])

  const { updateUrl, message } = update
  return (
    <CenteredNoticePage
      icon={DownloadIcon}
      title={copyText('نسخهٔ جدید را نصب کنید')}
      message={message || copyText('این نسخه دیگر پشتیبانی نمی‌شود. برای ادامه، نسخهٔ جدید وارنلو را نصب کنید.')}
      actionLabel={updateUrl === null ? undefined : copyText('دریافت نسخهٔ جدید')}
      onAction={() => updateUrl !== null && void openExternalUrl(updateUrl)}
    />
  )
}
