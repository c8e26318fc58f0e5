/*
 * Shows offers of virtual numbers as cards in a strip that scrolls, each with the service's logo,
 * the country and a price. HomeLowerSections mounts it only for a list with entries, so there is
 * no empty state. Every card opens the same store page; the offer that was tapped is not passed
 * along.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import type { NumberOffer } from '#features/numbers/number-offer.ts'
import { ServiceLogo } from '#features/numbers/ServiceLogo.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './PopularNumbersStrip.module.css'

/**
 * Flag and price are optional: without a flag address the logo stands alone, and without a price
 * the card ends after the country. The position serves as React's key, so two offers for the same
 * service and country do not clash. In return, a reordered list reuses the card at each place with
 * new props, which matters once a card keeps state of its own.
 */
export function PopularNumbersStrip({ offers }: { offers: readonly NumberOffer[] }) {
  const navigator = useNavigator()
  return (
    <ScrollStrip gap={12}>
      <InSteps by={2}>
        {offers.map(({ service, country, price }, index) => (
          <div key={index} className={styles.offer}>
            <AppCard padding={12} onPress={opening(navigator, '/store/virtual-numbers')}>
              <Row gap={8}>
                <div className={styles.logo}>
                  <ServiceLogo service={service} size={40} />
                  {country.flagUrl && (
                    <span className={styles.flag}>
                      <RemoteImage url={country.flagUrl} width={18} height={18} radius="50%" />
                    </span>
                  )}
                </div>
                <Column grow>
                  <Text type="heading-6" weight={700} lineHeight={1.5} lines={1}>
                    {service.name}
                  </Text>
                  <Text type="body-3" lineHeight={1.5} color="text-muted" lines={1}>
                    {country.name}
                  </Text>
                  {price && <MoneyText money={price} type="heading-6" weight={800} />}
                </Column>
              </Row>
            </AppCard>
          </div>
        ))}
      </InSteps>
    </ScrollStrip>
  )
}
