import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { serverLocation } from '../locations.ts'
import { locationText } from '../server-location.ts'
import { type VpsService, vpsServiceStatusTone } from '../vps-service.ts'
import { expiryColor, expiryText } from './expiry.ts'

export function VpsServiceTile({ service }: { service: VpsService }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, plan, isUsable, statusLabel, os } = service
  const place = locationText(plan)
  const expiry = expiryText(service)
  return (
    <AppCard data-testid={`server-${id}`} onPress={opening(navigator, serverLocation(id))}>
      <Column gap={12}>
        <Row gap={12}>
          <div style={{ flex: 'none', opacity: isUsable ? 1 : 0.5 }}>
            <ArtImage artKey="vps" size={48} />
          </div>
          <Row grow wrap gap={8}>
            <Column grow="8rem">
              <Text type="heading-6" weight={700} lines={2}>
                {plan.name ?? copyText('سرور مجازی')}
              </Text>
              {place && (
                <Text type="body-3" lines={2}>
                  {place}
                </Text>
              )}
            </Column>
            <ToneChip compact label={statusLabel} tone={vpsServiceStatusTone(service)} />
          </Row>
        </Row>
        <ServerAddress service={service} />
        {(os || expiry) && (
          <Row gap={16} wrap style={{ rowGap: 4 }}>
            {os && (
              <Text type="body-3" dir="ltr">
                {os}
              </Text>
            )}
            {expiry && (
              <Text type="body-3" color={expiryColor(service)}>
                {expiry}
              </Text>
            )}
          </Row>
        )}
      </Column>
    </AppCard>
  )
}

function ServerAddress({ service: { withheld, machine, status } }: { service: VpsService }) {
  const copyText = useCopyText()
  if (withheld) return <Text color="warning">{copyText('نمایش اطلاعات این سرور موقتاً متوقف شده است.')}</Text>
  if (machine?.ipv4) {
    return (
      <Row gap={8}>
        <Text type="body-3" color="text-muted">
          IP
        </Text>
        <MonoCopyText text={machine.ipv4} />
      </Row>
    )
  }
  return status === 'provisioning' ? <Text color="info">{copyText('در حال ساخت سرور…')}</Text> : null
}
