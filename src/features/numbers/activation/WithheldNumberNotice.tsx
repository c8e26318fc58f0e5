import { ShieldQuestion } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

export function WithheldNumberNotice() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <CalloutCard
      outlined
      tone="warning"
      icon={ShieldQuestion}
      title={copyText('اطلاعات این شماره فعلاً نمایش داده نمی‌شود')}
      message={copyText(
        'این سفارش در حال بررسی است و شماره و پیامک‌های آن تا پایان بررسی پنهان می‌ماند. پس از تأیید، همین‌جا نمایش داده می‌شود. اگر پرسشی دارید، با پشتیبانی در تماس باشید.',
      )}
      actionLabel={copyText('تماس با پشتیبانی')}
      onAction={opening(navigator, '/support')}
    />
  )
}
