import { goToLogin } from '#app/router/navigation.ts'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { SignInIcon } from '#ui/icons.tsx'
import { centeredContentPadding, withBottomNavPadding } from '#ui/layout/spacing.ts'
import { useIsWide } from '#ui/layout/use-is-wide.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { FillViewportColumn } from '#ui/surfaces/FillViewportColumn.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './account.module.css'
import { LegalLinksSection } from './LegalLinksSection.tsx'

/** Invites a guest to sign in. */
export function GuestAccount() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isWide = useIsWide()
  return (
    <FillViewportColumn
      data-testid="account-guest"
      padding={{ x: centeredContentPadding(), bottom: withBottomNavPadding(32) }}
    >
      <div className={styles.guest}>
        <ArtImage artKey="account_guest" size={isWide ? 280 : 210} />
        <Text as="h2" type="heading-3" weight={900} style={{ marginBlock: '12px 8px' }}>
          {copyText('سوپر اپلیکیشن وارنلو')}
        </Text>
        <Text color="text-secondary" align="center" lineHeight={1.6}>
          {copyText('با شمارهٔ موبایل وارد شوید؛ همان حساب سایت و ربات وارنلو.')}
        </Text>
        <div className={styles.signIn}>
          <PrimaryButton
            data-testid="account-sign-in"
            label={copyText('ورود یا ثبتنام')}
            icon={SignInIcon}
            onPress={() => void goToLogin(navigator, '/account')}
          />
        </div>
      </div>
      <LegalLinksSection />
    </FillViewportColumn>
  )
}
