/*
 * Draws a seller as one row: avatar, name with a badge, a line of facts, and a pill while the
 * seller is on vacation. The whole row is a single Pressable, which pushes the storefront's
 * location unless opensStore is false. In that case it gets no onPress at all, so the store's own
 * page doesn't lead to itself. The parts inside are rendered as spans, because they sit within
 * that one pressable element.
 */
import { BadgeCheck } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { Icon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { storefrontLocation } from '../locations.ts'
import type { SellerSummary } from '../records/seller-summary.ts'
import styles from './SellerCard.module.css'

interface SellerCardProps {
  seller: SellerSummary
  /** False on the store's own page; elsewhere the card leads there. */
  opensStore?: boolean
}

/** Who sells, and why one may trust them. */
export function SellerCard({ seller, opensStore = true }: SellerCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { slug, name, avatar, levelName, satisfactionLabel, completedSales, onVacation } = seller
  // Becomes false for a seller without completed sales, and the filter below then drops it. The
  // facts line is therefore joined without a stray comma, whichever of its three parts are
  // missing.
  const sales = completedSales > 0 && `${formatGroupedInt(completedSales)} ${copyText('فروش موفق')}`
  return (
    <Pressable
      className={styles.card}
      data-testid={`seller-${slug}`}
      onPress={opensStore ? () => void navigator.push(storefrontLocation(slug)) : undefined}
    >
      <RemoteImage url={avatar} width={36} height={36} radius="50%" fallbackIcon={StoreIcon} background="sunken" />
      <Column as="span" grow>
        <Row as="span" gap={4}>
          <Text type="heading-6" weight={700} lines={1}>
            {name}
          </Text>
          <Icon icon={BadgeCheck} size={16} color="success" label={copyText('احراز هویت شده')} />
        </Row>
        <Text type="body-3" color="text-secondary" lines={1}>
          {[levelName, satisfactionLabel, sales].filter(Boolean).join('، ')}
        </Text>
      </Column>
      {onVacation && <TonePill label={copyText('در مرخصی')} tone="warning" />}
    </Pressable>
  )
}
