import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { numberServiceKey, numberServiceLocation } from '../locations.ts'
import type { NumberService } from '../number-offer.ts'
import { ServiceLogo } from '../ServiceLogo.tsx'

export function ServiceRowTile({ service }: { service: NumberService }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { name, nameEn, priceFrom } = service
  return (
    <AppCard
      data-testid={`number-service-${numberServiceKey(service)}`}
      padding={12}
      onPress={opening(navigator, numberServiceLocation(numberServiceKey(service)))}
    >
      <Row gap={12}>
        <ServiceLogo service={service} size={44} />
        <Row grow wrap gap={8}>
          <Column grow="5rem">
            <Text type="heading-6" weight={700} lines={2}>
              {name}
            </Text>
            {nameEn && nameEn !== name && (
              <Text type="body-3" color="text-muted" lines={1} dir="ltr" align="end">
                {nameEn}
              </Text>
            )}
          </Column>
          <Row gap={4}>
            {priceFrom && (
              <div style={{ maxInlineSize: 120 }}>
                <MoneyText
                  money={priceFrom}
                  prefix={copyText('از')}
                  type="heading-6"
                  weight={800}
                  color="readable-accent"
                />
              </div>
            )}
            <Icon icon={ForwardIcon} size={18} color="text-muted" />
          </Row>
        </Row>
      </Row>
    </AppCard>
  )
}
