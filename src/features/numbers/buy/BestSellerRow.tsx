import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CountryFlag } from '../CountryFlag.tsx'
import { DialCodeText } from '../DialCodeText.tsx'
import { numberServiceKey, numberServiceLocation } from '../locations.ts'
import type { NumberOffer } from '../number-offer.ts'
import { ServiceLogo } from '../ServiceLogo.tsx'
import styles from './buy.module.css'

export const BestSellerRow = ({ offers }: { offers: readonly NumberOffer[] }) => (
  <ScrollStrip>
    {offers.map((offer, index) => (
      <BestSellerCard key={index} offer={offer} />
    ))}
  </ScrollStrip>
)

function BestSellerCard({ offer }: { offer: NumberOffer }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { service, country, price } = offer
  return (
    <div className={styles.bestSeller} data-testid={`best-seller-${service.slug}-${country.iso2}`}>
      <AppCard
        padding={12}
        label={[copyText('شمارهٔ ') + service.name, country.name, price && `${price.formatted} ${price.unit}`]
          .filter(Boolean)
          .join('، ')}
        onPress={opening(navigator, numberServiceLocation(numberServiceKey(service), country.id))}
      >
        <Column gap={8}>
          <Row justify="between">
            <ServiceLogo service={service} size={36} />
            <CountryFlag country={country} width={30} height={22} />
          </Row>
          <div>
            <Text type="heading-6" weight={700} lines={1}>
              {service.name}
            </Text>
            <Row gap={4}>
              <Text type="body-3" lines={1}>
                {country.name}
              </Text>
              {country.dialCode && <DialCodeText color="text-muted">{country.dialCode}</DialCodeText>}
            </Row>
          </div>
          <MoneyText money={price} type="heading-6" weight={800} color="readable-accent" />
        </Column>
      </AppCard>
    </div>
  )
}
