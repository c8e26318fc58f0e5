import { clamp } from '#core/clamp.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { numberServiceKey, numberServiceLocation } from '../locations.ts'
import type { NumberService } from '../number-offer.ts'
import { ServiceLogo } from '../ServiceLogo.tsx'
import styles from './buy.module.css'

const gap = 8
const narrowestTile = 104

const columns = (width: number) => clamp(Math.floor((width + gap) / (narrowestTile + gap)), 3, 6)

export const PopularServicesGrid = ({ services }: { services: readonly NumberService[] }) => (
  <EqualColumns columns={columns} gap={gap}>
    {services.map((service) => (
      <PopularServiceTile key={service.id} service={service} />
    ))}
  </EqualColumns>
)

function PopularServiceTile({ service }: { service: NumberService }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <div className={styles.tile}>
      <AppCard padding={{ x: 4, y: 12 }} onPress={opening(navigator, numberServiceLocation(numberServiceKey(service)))}>
        <div className={styles.tileContent}>
          <ServiceLogo service={service} size={44} />
          <Text type="label-2" weight={700} align="center" lines={2} className={styles.tileName}>
            {service.name}
          </Text>
          {service.priceFrom && (
            <MoneyText
              money={service.priceFrom}
              prefix={copyText('از')}
              type="label-3"
              weight={800}
              color="readable-accent"
            />
          )}
        </div>
      </AppCard>
    </div>
  )
}
