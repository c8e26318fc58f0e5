import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { OtpCodeInput } from '#ui/fields/OtpCodeInput.tsx'
import { EditIcon, SecurityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { centeredContentPadding, withBottomNavPadding } from '#ui/layout/spacing.ts'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { BrandLogo } from '#ui/media/BrandLogo.tsx'
import { FillViewportColumn } from '#ui/surfaces/FillViewportColumn.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type OtpVerificationInput, OtpVerificationState } from './otp-verification-state.ts'
import { ResendButton } from './ResendButton.tsx'
import styles from './sign-in.module.css'

export function OtpVerificationPage(input: OtpVerificationInput) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isWide = useIsWide()
  const [state, verification] = useNotifier(() => new OtpVerificationState(container, navigator, input))
  const { challenge, code, busy, errorText } = state
  return (
    <PageFrame scrolls={false}>
      <FillViewportColumn
        padding={{ x: centeredContentPadding(20, isWide ? 600 : 520), bottom: withBottomNavPadding(24) }}
      >
        <Column gap={12} align="center">
          <BrandLogo height={isWide ? 88 : 72} className={styles.logo} />
          <div className={styles.art}>
            <ArtImage artKey="auth_code" size={isWide ? 320 : 230} />
          </div>
        </Column>
        <Column gap={16}>
          <Column gap={6}>
            <Text as="h1" type="heading-2" weight={900} align="center">
              {copyText('تأیید شمارهٔ موبایل')}
            </Text>
            <Text color="text-secondary" align="center">
              {copyText('کد {n} رقمی ارسال‌شده به شمارهٔ ', { n: challenge.codeLength })}
              <Text inline mono dir="ltr" color="text">
                {challenge.maskedMobile}
              </Text>
              {copyText(' را وارد کنید.')}
            </Text>
          </Column>
          <OtpCodeInput
            length={challenge.codeLength}
            value={code}
            onChange={(typed) => verification.setCode(typed)}
            onCompleted={() => void verification.verify()}
            hasError={errorText !== null}
            locked={busy}
          />
          <div className={styles.status}>
            {busy && <Spinner size={24} />}
            {errorText !== null && (
              <Text role="alert" color="danger" align="center" onPage>
                {copyText(errorText)}
              </Text>
            )}
          </div>
          <ResendButton state={state} onPress={() => void verification.resend()} />
          <GlowCard radius={20}>
            <Row gap={12}>
              <IconBadge icon={SecurityIcon} size={44} />
              <Text lineHeight={1.6}>{copyText('کد تأیید فقط برای شما ارسال شده و تا چند دقیقه معتبر است.')}</Text>
            </Row>
          </GlowCard>
          <AppButton
            variant="ghost"
            icon={EditIcon}
            label={copyText('ویرایش شمارهٔ موبایل')}
            onPress={() => navigator.back()}
          />
        </Column>
      </FillViewportColumn>
    </PageFrame>
  )
}
