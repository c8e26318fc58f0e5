import { DocumentIcon, ForwardIcon, GameIcon, GiftIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useOpenTarget } from '#ui/links/open-target.ts'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { serviceIcon } from '#ui/service-icon.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './SearchItemCard.module.css'
import type { SearchItem } from './search-results.ts'

const kindIcons = new Map<string, IconDrawing>([
  ['product', GiftIcon],
  ['game', GameIcon],
  ['article', DocumentIcon],
])

const iconOf = ({ kind, icon }: SearchItem) => kindIcons.get(kind) ?? serviceIcon(kind === 'service' ? icon : null)

export function SearchItemCard({ item }: { item: SearchItem }) {
  const openTarget = useOpenTarget()
  const { title, subtitle, imageUrl, price } = item
  return (
    <AppCard padding={12} onPress={() => openTarget(item)}>
      <Row gap={12}>
        <span className={styles.picture}>
          {imageUrl ? (
            <RemoteImage url={imageUrl} width={52} height={52} radius={0} />
          ) : (
            <Icon icon={iconOf(item)} color="accent" />
          )}
        </span>
        <Row grow gap={4}>
          <Row grow wrap gap={8}>
            <Column grow="6rem">
              <Text type="heading-6" weight={700} lineHeight={1.5} lines={2}>
                {title}
              </Text>
              {subtitle && (
                <Text type="body-3" lineHeight={1.5} color="text-muted" lines={2}>
                  {subtitle}
                </Text>
              )}
            </Column>
            {price && <MoneyText money={price} type="heading-6" color="readable-accent" />}
          </Row>
          <Icon icon={ForwardIcon} size={18} color="text-muted" />
        </Row>
      </Row>
    </AppCard>
  )
}
