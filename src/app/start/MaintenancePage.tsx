import { useCopyText } from '#core/theme/copy-text.ts'
import { MaintenanceIcon } from '#ui/icons.tsx'
import { CenteredNoticePage } from '#ui/status/CenteredNoticePage.tsx'

interface MaintenancePageProps {
  message: string
  onRetry: () => void
  isRetrying: boolean
}

export function MaintenancePage({ message, onRetry, isRetrying }: MaintenancePageProps) {
  const copyText = useCopyText()
  return (
    <CenteredNoticePage
      icon={MaintenanceIcon}
      title={copyText('در حال به‌روزرسانی هستیم')}
      message={message || copyText('کمی بعد دوباره سر بزنید.')}
      actionLabel={copyText('تلاش دوباره')}
      onAction={onRetry}
      isActing={isRetrying}
    />
  )
}
