import { appConfigProvider } from '#core/config/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openExternalUrl } from '#platform/external-browser.ts'
import { DownloadIcon, SmartphoneIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'

/** In place of a tool that this version of the application can't run any more. */
export function ToolUpdateRequiredNotice({ message }: { message: string | null }) {
  const copyText = useCopyText()
  const address = useWatch(appConfigProvider, ({ value }) => value?.update.updateUrl)
  return (
    <EmptyState
      data-testid="ai-tool-update-required"
      title={copyText('نسخهٔ جدید اپ لازم است')}
      message={message?.trim() || copyText('برای استفاده از این ابزار، اپلیکیشن را به‌روزرسانی کنید.')}
      icon={SmartphoneIcon}
      primary
      {...(address && {
        actionLabel: copyText('به‌روزرسانی'),
        actionIcon: DownloadIcon,
        onAction: () => void openExternalUrl(address),
      })}
    />
  )
}
