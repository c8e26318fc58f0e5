import { useCopyText } from '#core/theme/copy-text.ts'
import { centeredContentPadding, withBottomNavPadding } from '#ui/layout/spacing.ts'
import { AmbientBackdrop } from '#ui/surfaces/AmbientBackdrop.tsx'
import { FillViewportColumn } from '#ui/surfaces/FillViewportColumn.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SignInInvitation } from './sign-in/SignInInvitation.tsx'

interface SignInPromptViewProps {
  title: string
  message: string
  /** Where the user comes back to after signing in. */
  redirect: string
}

/** Stands in place of a page that only a signed-in user has. */
export function SignInPromptView({ title, message, redirect }: SignInPromptViewProps) {
  const copyText = useCopyText()
  return (
    <AmbientBackdrop glow>
      <FillViewportColumn
        data-testid="sign-in-prompt"
        padding={{ x: centeredContentPadding(16, 560), top: 12, bottom: withBottomNavPadding(32) }}
      >
        <SignInInvitation
          artKey="auth_phone"
          title={title}
          message={message}
          returnTo={redirect}
          data-testid="sign-in-prompt-button"
        >
          <Text type="body-3" color="text-muted">
            {copyText('با شمارهٔ موبایل وارد شوید؛ همان حساب سایت و ربات وارنلو.')}
          </Text>
        </SignInInvitation>
      </FillViewportColumn>
    </AmbientBackdrop>
  )
}
