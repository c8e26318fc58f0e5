import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { SignInIcon } from '#ui/icons.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import { goToLogin } from '../navigation.ts'
import styles from './SignInInvitation.module.css'

interface SignInInvitationProps {
  artKey: string
  title: string
  message: string
  /** Where the user comes back to after signing in. */
  returnTo: string
  /** Of the button. */
  'data-testid': string
  /** Below the button. */
  children?: ReactNode
}

/** Tells a guest why to sign in, and leads there. */
export function SignInInvitation({ artKey, title, message, returnTo, children, ...button }: SignInInvitationProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isWide = useIsWide()
  return (
    <div className={styles.view}>
      <ArtImage artKey={artKey} size={isWide ? 280 : 210} />
      <Text as="h2" type="heading-3" weight={900} style={{ marginBlock: '12px 8px' }}>
        {title}
      </Text>
      <Text color="text-secondary" lineHeight={1.7}>
        {message}
      </Text>
      <div className={styles.action}>
        <PrimaryButton
          {...button}
          label={copyText('ورود یا ثبت‌نام')}
          icon={SignInIcon}
          onPress={() => void goToLogin(navigator, returnTo)}
        />
      </div>
      {children}
    </div>
  )
}
