import { MailOpen } from 'lucide-react'
import { useEffect } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { loginLocation, useIsSignedIn } from '#features/account/navigation.ts'
import { pendingReferralProvider } from '#features/account/pending-referral.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { CenteredNoticePage } from '#ui/status/CenteredNoticePage.tsx'

/** What a friend's invite link opens. The code waits on the phone for the next sign-in, whoever's it is. */
export function InviteLandingPage({ code }: { code: string }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const container = useContainer()
  const isSignedIn = useIsSignedIn()
  useEffect(() => {
    void container.read(pendingReferralProvider.notifier).savePendingReferralCode(code)
  }, [container, code])
  return (
    <PageFrame scrolls={false}>
      {isSignedIn ? (
        <CenteredNoticePage
          icon={MailOpen}
          title={copyText('لینک دعوت')}
          message={copyText('لینک دعوت فقط برای کاربران جدید وارنلو است.')}
          actionLabel={copyText('رفتن به خانه')}
          onAction={() => navigator.replace('/home')}
        />
      ) : (
        <CenteredNoticePage
          icon={MailOpen}
          title={copyText('به دعوت دوستتان خوش آمدید')}
          message={copyText('با شمارهٔ موبایل ثبت‌نام کنید؛ دعوت دوستتان همراه ثبت‌نام شما ثبت می‌شود.')}
          actionLabel={copyText('ثبت‌نام')}
          onAction={() => navigator.replace(loginLocation('/home'))}
        />
      )}
    </PageFrame>
  )
}
