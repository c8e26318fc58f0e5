/*
 * Heads the order page with the service, the country, its dial code and a chip for the status. The
 * chip's words come ready from the activation, while its tone is worked out by NumberActivation,
 * so label and colour have separate sources.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ClockIcon, PhoneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { DialCodeText } from '../DialCodeText.tsx'
import { NumberActivation } from '../number-activation.ts'

export function NumberHeaderCard({ activation }: { activation: NumberActivation }) {
  const copyText = useCopyText()
  const { service, country, dialCode, statusLabel } = activation
  // A missing service falls back to a general title; a missing country or dial code just leaves
  // its place out. The clock is spread in only while a code is awaited, so otherwise the chip gets
  // no icon prop at all. The zero minimum width lets a long status shrink in the row.
  return (
    <AppCard>
      <Row gap={12}>
        <IconBadge icon={PhoneIcon} size={48} background="accent-soft" />
        <Row grow wrap gap={8}>
          <Column grow="8rem" gap={2}>
            <Text as="h2" type="heading-5" weight={800} lines={2}>
              {service ?? copyText('شماره مجازی')}
            </Text>
            <Row gap={6}>
              {country && (
                <Text type="body-3" lines={2}>
                  {country}
                </Text>
              )}
              {dialCode && <DialCodeText color="text-muted">{dialCode}</DialCodeText>}
            </Row>
          </Column>
          <span data-testid="number-status" style={{ minInlineSize: 0 }}>
            <ToneChip
              label={statusLabel}
              tone={NumberActivation.statusTone(activation)}
              {...(NumberActivation.isWaitingForCode(activation) && { icon: ClockIcon })}
            />
          </span>
        </Row>
      </Row>
    </AppCard>
  )
}
