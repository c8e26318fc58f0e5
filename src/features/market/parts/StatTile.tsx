import { Children, type ReactNode } from 'react'
import { clamp } from '#core/clamp.ts'
import { toneColors } from '#core/theme/tones.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './StatTile.module.css'

interface StatTileProps {
  label: string
  value: string | number
  /** Fills the tile with its colour, for a number that asks for something. */
  tone?: string | undefined
  onPress?: () => void
  'data-testid'?: string
}

/** One figure and what it counts. */
export function StatTile({ label, value, tone, onPress, 'data-testid': testId }: StatTileProps) {
  const { foreground, background } = toneColors(tone ?? '')
  return (
    <AppCard
      padding={{ x: 12, y: 14 }}
      onPress={onPress}
      data-testid={testId}
      {...(tone && { fill: background, edge: 'transparent' })}
    >
      <FitText type="body-3" color={tone ? foreground : 'text-secondary'} smallest={0.8}>
        {label}
      </FitText>
      <FitText type="heading-4" smallest={0.7} style={{ marginBlockStart: 4 }}>
        {value}
      </FitText>
    </AppCard>
  )
}

/** Up to three tiles side by side, on narrow phones two. */
export function StatTileRow({ children }: { children: ReactNode }) {
  const count = clamp(Children.toArray(children).length, 1, 3)
  return (
    <div className={styles.row}>
      <div className={styles.tiles} style={{ '--columns': count }}>
        {children}
      </div>
    </div>
  )
}
