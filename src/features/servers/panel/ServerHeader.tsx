import { useCopyText } from '#core/theme/copy-text.ts'
import { ServerIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import { locationText } from '../server-location.ts'
import { type VpsService, vpsServiceStatusTone } from '../vps-service.ts'

export function ServerHeader({ service }: { service: VpsService }) {
  const copyText = useCopyText()
  const { plan, os, statusLabel } = service
  return (
    <AppCard>
      <Row gap={12}>
        <IconBadge icon={ServerIcon} size={44} />
        <Row grow wrap gap={8}>
          <Column grow="8rem" gap={2}>
            <Text type="heading-5" weight={800}>
              {plan.name ?? copyText('سرور مجازی')}
            </Text>
            <Text type="body-3" color="text-muted">
              <Facts of={[locationText(plan), os]} />
            </Text>
          </Column>
          <span data-testid="server-status">
            <ToneChip label={statusLabel} tone={vpsServiceStatusTone(service)} />
          </span>
        </Row>
      </Row>
    </AppCard>
  )
}
