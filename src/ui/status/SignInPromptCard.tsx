import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SignInIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** What an account would bring a guest. The main action of the place is another one. */
export function SignInPromptCard({ message, onSignIn }: { message: string; onSignIn: () => void }) {
  const copyText = useCopyText()
  return (
    <GlowCard glow={0.6} radius={22}>
      <Column gap={12}>
        <Row gap={12}>
          <ArtImage artKey="auth_phone" size={76} />
          <Column grow gap={4}>
            <Text type="heading-5" weight={800}>
              {copyText('ورود به حساب')}
            </Text>
            <Text type="body-3">{message}</Text>
          </Column>
        </Row>
        <AppButton variant="secondary" label={copyText('ورود یا ثبت‌نام')} icon={SignInIcon} onPress={onSignIn} />
      </Column>
    </GlowCard>
  )
}
