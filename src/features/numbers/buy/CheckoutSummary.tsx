import type { ReactNode } from 'react'
import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CountryFlag } from '../CountryFlag.tsx'
import { DialCodeText } from '../DialCodeText.tsx'
import type { NumberCountry, NumberService } from '../number-offer.ts'
import { ServiceLogo } from '../ServiceLogo.tsx'

interface CheckoutSummaryProps {
  service: NumberService
  country: NumberCountry
  price: Money | null
}

export function CheckoutSummary({ service, country, price }: CheckoutSummaryProps) {
  const copyText = useCopyText()
  return (
    <AppCard fill="raised" padding={{ x: 16, y: 8 }}>
      <SummaryRow label={copyText('سرویس')}>
        <Text weight={600} lines={1}>
          {service.name}
        </Text>
        <ServiceLogo service={service} size={28} />
      </SummaryRow>
      <SummaryRow label={copyText('کشور')}>
        <Text weight={600} lines={1}>
          {country.name}
        </Text>
        {country.dialCode && <DialCodeText>({country.dialCode})</DialCodeText>}
        <CountryFlag country={country} width={28} height={20} />
      </SummaryRow>
      <SummaryRow label={copyText('مبلغ قابل پرداخت')}>
        <MoneyText money={price} type="heading-4" weight={800} color="readable-accent" />
      </SummaryRow>
    </AppCard>
  )
}

/** The value goes below its label where both don't fit. */
const SummaryRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <Row gap={12} wrap justify="between" padding={{ y: 8 }} style={{ rowGap: 4 }}>
    <Text color="text-secondary">{label}</Text>
    <Row gap={8} style={{ minInlineSize: 0 }}>
      {children}
    </Row>
  </Row>
)
