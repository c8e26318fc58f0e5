import { toneColors } from '#core/theme/tones.ts'
import { Icon, type IconDrawing, toneIcon } from '#ui/icons.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ToneChip.module.css'

interface ToneChipProps {
  label: string
  /** As the server names it; an unknown one is drawn neutral. */
  tone: string
  compact?: boolean
  /** Null for none; without one the tone has its own. */
  icon?: IconDrawing | null
}

/** A state in its colour, with an icon. A state without a name is left out. */
export function ToneChip({ label, tone, compact = false, icon = toneIcon(tone) }: ToneChipProps) {
  const { foreground, background } = toneColors(tone)
  if (!label) return null
  return (
    <span className={`${styles.chip} ${compact ? styles.compact : ''}`} style={{ color: foreground, background }}>
      {icon && <Icon icon={icon} size={compact ? 13 : 15} />}
      <FitText type="label-3" weight={700} color="inherit" smallest={0.7}>
        {label}
      </FitText>
    </span>
  )
}

/** A state in its colour, smaller and without an icon. */
export function TonePill({ label, tone }: { label: string; tone: string }) {
  const { foreground, background } = toneColors(tone)
  if (!label) return null
  return (
    <Text type="label-3" weight={700} color="inherit" className={styles.pill} style={{ color: foreground, background }}>
      {label}
    </Text>
  )
}
