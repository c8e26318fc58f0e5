import { Hand } from 'lucide-react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { kycVerificationProvider, openKycVerification } from '#features/account/kyc-verification.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { Icon, type IconDrawing, InfoIcon, SecurityIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OrderGuide } from '../order-detail.ts'

const icons = new Map<string, IconDrawing>([
  ['kyc_hold', SecurityIcon],
  ['withheld', Hand],
])

/** Why a delivery waits or won't come, and what the user can do about it. */
export function OrderGuideCard({ notice }: { notice: OrderGuide }) {
  const copyText = useCopyText()
  const container = useContainer()
  const isVerifying = useWatch(kycVerificationProvider)
  const tone = notice.kind === 'rejected' ? 'danger' : 'warning'
  return (
    <GlowCard edge={tone}>
      <Column gap={12}>
        <Row gap={12}>
          <IconBadge icon={icons.get(notice.kind) ?? InfoIcon} size={44} color={tone} background={`${tone}-soft`} />
          <Text as="h2" type="heading-5" weight={800} style={{ flex: 1 }}>
            {notice.title}
          </Text>
        </Row>
        <Text color="text-secondary">{notice.body}</Text>
        {notice.points.map((point) => (
          <Row key={point} gap={8} align="start">
            <Icon icon={SuccessIcon} size={18} color={tone} />
            <Text style={{ flex: 1 }}>{point}</Text>
          </Row>
        ))}
        {notice.isKycHold && (
          <PrimaryButton
            label={notice.actionLabel ?? copyText('تکمیل احراز هویت')}
            icon={SecurityIcon}
            loading={isVerifying}
            onPress={() => void openKycVerification(container, notice.actionUrl)}
          />
        )}
      </Column>
    </GlowCard>
  )
}
