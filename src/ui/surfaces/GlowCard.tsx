import type { ReactNode } from 'react'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { colorOf, type KitColor } from '#ui/colors.ts'
import { type Length, type Padding, paddingStyle } from '#ui/layout/spacing.ts'
import styles from './GlowCard.module.css'

export interface GlowCardProps {
  children: ReactNode
  padding?: Padding
  onPress?: () => void
  /** 0 to 1: how strongly the accent shines out of the card and around it. */
  glow?: number
  radius?: Length
  /** Laid over the whole card, under the content. */
  fill?: KitColor
  /** The lit upper edge, by default in the accent. */
  edge?: KitColor
  /** Read aloud in place of the content, when the card can be pressed. */
  label?: string
  /** For a card that is one of several to choose from. */
  selected?: boolean
  disabled?: boolean
  'data-testid'?: string
}

export function GlowCard(props: GlowCardProps) {
  const { children, padding, onPress, glow = 0, radius, fill, edge, label } = props
  // Only what differs from the style sheet: long lists draw cards without a style of their own much faster.
  const ownStyle = {
    ...(glow > 0 && { '--glow': glow }),
    ...(edge && { '--edge': colorOf(edge) }),
    ...(fill && { '--fill': colorOf(fill) }),
    ...(radius !== undefined && { borderRadius: radius }),
    ...paddingStyle(padding, 1),
  }
  return (
    <Pressable
      data-testid={props['data-testid']}
      className={`${styles.card} ${glow > 0 ? styles.glowing : ''}`}
      style={ownStyle}
      onPress={onPress}
      label={label}
      disabled={props.disabled}
      aria-pressed={props.selected}
    >
      {children}
    </Pressable>
  )
}
