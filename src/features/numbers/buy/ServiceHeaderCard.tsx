import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { NumberService } from '../number-offer.ts'
import { ServiceLogo } from '../ServiceLogo.tsx'

interface ServiceHeaderCardProps {
  service: NumberService
  availableCountries: number
}

export function ServiceHeaderCard({ service, availableCountries }: ServiceHeaderCardProps) {
  const copyText = useCopyText()
  const { name, nameEn, priceFrom, description } = service
  return (
    <AppCard>
      <Column gap={12}>
        <Row gap={12}>
          <ServiceLogo service={service} size={56} />
          <Column grow>
            <Text as="h2" type="heading-5" weight={800}>
              {copyText('شمارهٔ مجازی ') + name}
            </Text>
            {nameEn && <Text type="body-3">{nameEn}</Text>}
            {priceFrom && (
              <Row gap={6} wrap>
                <Text type="body-3" color="text-muted">
                  {copyText('شروع قیمت از')}
                </Text>
                <MoneyText money={priceFrom} type="heading-6" weight={800} color="readable-accent" />
              </Row>
            )}
          </Column>
        </Row>
        {description && <Text color="text-secondary">{description}</Text>}
        <Row gap={4} wrap>
          {availableCountries === 0 ? (
            <TonePill tone="warning" label={copyText('فعلاً ناموجود')} />
          ) : (
            <TonePill tone="success" label={availableCountries + copyText(' کشور موجود')} />
          )}
          <TonePill tone="info" label={copyText('تحویل خودکار')} />
          <TonePill tone="accent" label={copyText('بازگشت خودکار وجه')} />
        </Row>
      </Column>
    </AppCard>
  )
}
