import { useCopyText } from '#app/theme/copy-text.ts'
import { PrimaryButton } from '../buttons/PrimaryButton.tsx'
import { SignInIcon } from '../icons.tsx'
import { Column } from '../layout/Column.tsx'
import { Row } from '../layout/Row.tsx'
import { ArtImage } from '../media/ArtImage.tsx'
import { GlowCard } from '../surfaces/GlowCard.tsx'
import { Text } from '../text/Text.tsx'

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
        <PrimaryButton label={copyText('ورود یا ثبتنام')} icon={SignInIcon} onPress={onSignIn} height={50} />
      </Column>
    </GlowCard>
  )
}
