import { useCopyText } from '#core/theme/copy-text.ts'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CountryFlag } from '../CountryFlag.tsx'
import { DialCodeText } from '../DialCodeText.tsx'
import type { NumberCountry } from '../number-offer.ts'

interface CountryRowProps {
  country: NumberCountry
  /** Only of an available country. */
  onSelect: () => void
}

export function CountryRow({ country, onSelect }: CountryRowProps) {
  const copyText = useCopyText()
  const { id, name, nameEn, dialCode, available, price } = country
  const soldOut = { role: 'group', 'aria-label': name + copyText('، ناموجود') }
  return (
    <div {...(!available && soldOut)}>
      <AppCard data-testid={`country-${id}`} padding={12} onPress={available ? onSelect : undefined}>
        <Row gap={12}>
          <span style={available ? undefined : { opacity: 0.5 }}>
            <CountryFlag country={country} width={36} height={26} />
          </span>
          <Row grow wrap gap={8}>
            <Column grow="5rem">
              <Text type="heading-6" weight={700} lines={1} color={available ? 'text' : 'text-secondary'}>
                {name}
              </Text>
              <Row gap={8} wrap style={{ rowGap: 0 }}>
                {dialCode && <DialCodeText>{dialCode}</DialCodeText>}
                {nameEn && (
                  <Text type="body-3" color="text-muted" lines={1} dir="ltr">
                    {nameEn}
                  </Text>
                )}
              </Row>
            </Column>
            {available ? (
              <Row gap={4}>
                <div style={{ maxInlineSize: 132 }}>
                  <MoneyText money={price} type="heading-6" weight={800} color="readable-accent" />
                </div>
                <Icon icon={ForwardIcon} size={18} color="text-muted" />
              </Row>
            ) : (
              <TonePill tone="neutral" label={copyText('ناموجود')} />
            )}
          </Row>
        </Row>
      </AppCard>
    </div>
  )
}
