/*
 * Draws the status of a sale as a coloured strip. The tone sets the colours, the key picks the
 * icon, and the label is shown as it comes.
 */
import { CircleX, Landmark } from 'lucide-react'
import { toneColors } from '#core/theme/tones.ts'
import { BlockedIcon, ClockIcon, Icon, type IconDrawing, SuccessIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SaleStatus } from '../sale.ts'
import styles from './detail.module.css'

/**
 * Keys that aren't listed get the clock, so a status unknown here still shows its label and an
 * icon.
 */
const icons = new Map<string, IconDrawing>([
  ['paid', SuccessIcon],
  ['rejected', CircleX],
  ['cancelled', BlockedIcon],
  ['awaiting_payout', Landmark],
])

export function SaleStatusBanner({ status: { key, label, tone } }: { status: SaleStatus }) {
  const { foreground, background } = toneColors(tone)
  return (
    <div className={styles.banner} style={{ color: foreground, background }} data-testid="sale-status">
      <Icon icon={icons.get(key) ?? ClockIcon} size={22} />
      <Text type="heading-5" weight={800} color="inherit">
        {label}
      </Text>
    </div>
  )
}
