import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { SignInPromptView } from '#features/account/SignInPromptView.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { NotificationCenter } from './NotificationCenter.tsx'

export function NotificationsPage() {
  const copyText = useCopyText()
  if (useIsSignedIn()) return <NotificationCenter />
  return (
    <PageFrame title={copyText('اعلان‌ها')} scrolls={false}>
      <SignInPromptView
        title={copyText('اعلان‌های شما')}
        message={copyText('برای دیدن وضعیت سفارش‌ها، پاسخ‌های پشتیبانی و پیام‌های حساب وارد شوید.')}
        redirect="/notifications"
      />
    </PageFrame>
  )
}
