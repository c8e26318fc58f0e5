/*
 * Maps a check's status to an icon and a pair of colours from the theme.
 */
import { toneColors } from '#core/theme/tones.ts'
import { CheckIcon, DangerIcon, HelpIcon, Icon, type IconDrawing, WarningIcon } from '#ui/icons.tsx'
import styles from './check.module.css'

const looks = new Map<string, { icon: IconDrawing; tone: string }>([
  ['pass', { icon: CheckIcon, tone: 'success' }],
  ['attention', { icon: WarningIcon, tone: 'warning' }],
  ['risk', { icon: DangerIcon, tone: 'danger' }],
])
/**
 * Stands in for every status that `looks` doesn't have, 'unknown' among them, so a new status
 * still gets a badge. The test id keeps the raw status.
 */
const unknown = { icon: HelpIcon, tone: 'neutral' }

/** How a check went: "pass", "attention" or "risk". */
export function StatusBadge({ status }: { status: string }) {
  const { icon, tone } = looks.get(status) ?? unknown
  const { foreground, background } = toneColors(tone)
  return (
    <span className={styles.badge} style={{ color: foreground, background }} data-testid={`status-${status}`}>
      <Icon icon={icon} size={15} />
    </span>
  )
}
