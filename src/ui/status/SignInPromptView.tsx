import { goToLogin } from '#app/router/navigation.ts'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { PrimaryButton } from '../buttons/PrimaryButton.tsx'
import { SignInIcon } from '../icons.tsx'
import { centeredContentPadding, withBottomNavPadding } from '../layout/spacing.ts'
import { useIsWide } from '../layout/use-is-wide.ts'
import { ArtImage } from '../media/ArtImage.tsx'
import { AmbientBackdrop } from '../surfaces/AmbientBackdrop.tsx'
import { FillViewportColumn } from '../surfaces/FillViewportColumn.tsx'
import { Text } from '../text/Text.tsx'
import styles from './sign-in-prompt.module.css'

interface SignInPromptViewProps {
  title: string
  message: string
  /** Where the user comes back to after signing in. */
  redirect: string
}

/** Stands in place of a page that only a signed-in user has. */
export function SignInPromptView({ title, message, redirect }: SignInPromptViewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isWide = useIsWide()
  return (
    <AmbientBackdrop glow>
      <FillViewportColumn
        data-testid="sign-in-prompt"
        padding={{ x: centeredContentPadding(16, 560), top: 12, bottom: withBottomNavPadding(32) }}
      >
        <div className={styles.view}>
          <ArtImage artKey="auth_phone" size={isWide ? 280 : 210} />
          <Text as="h2" type="heading-3" weight={900} style={{ marginBlockStart: 12 }}>
            {title}
          </Text>
          <Text color="text-secondary" lineHeight={1.7} style={{ marginBlockStart: 8 }}>
            {message}
          </Text>
          <div className={styles.action}>
            <PrimaryButton
              data-testid="sign-in-prompt-button"
              label={copyText('ورود یا ثبتنام')}
              icon={SignInIcon}
              onPress={() => void goToLogin(navigator, redirect)}
            />
          </div>
          <Text type="body-3" color="text-muted">
            {copyText('با شمارهٔ موبایل وارد شوید؛ همان حساب سایت و ربات وارنلو.')}
          </Text>
        </div>
      </FillViewportColumn>
    </AmbientBackdrop>
  )
}
