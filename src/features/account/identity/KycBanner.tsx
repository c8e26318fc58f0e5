import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Icon, IdentityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { KycStatus } from '../account-summary.ts'
import { kycVerificationProvider, openKycVerification } from '../kyc-verification.ts'
import { kycActionLabel, kycBannerMessage, kycBannerTitle } from './kyc-texts.ts'

/** Tells a customer who must prove who they are how far that is, and leads on. */
export function KycBanner({ kyc }: { kyc: KycStatus }) {
  const copyText = useCopyText()
  const container = useContainer()
  const isVerifying = useWatch(kycVerificationProvider)
  const title = copyText(kycBannerTitle(kyc))
  const tone = kyc.isPendingReview ? 'info' : kyc.status === 'rejected' ? 'danger' : 'warning'
  return (
    <section aria-label={title}>
      <AppCard fill={`${tone}-soft`} edge={tone}>
        <Column gap={12}>
          <Row gap={10}>
            <Icon icon={IdentityIcon} color={tone} />
            <Text type="heading-5" weight={800}>
              {title}
            </Text>
          </Row>
          <Text lineHeight={1.7}>{kycBannerMessage(kyc, copyText)}</Text>
          <AppButton
            label={copyText(kycActionLabel(kyc))}
            variant={kyc.isPendingReview ? 'secondary' : 'primary'}
            icon={IdentityIcon}
            loading={isVerifying}
            onPress={() => void openKycVerification(container, kyc.verifyUrl)}
          />
        </Column>
      </AppCard>
    </section>
  )
}
