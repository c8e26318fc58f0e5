import type { ReactNode } from 'react'
import { Text } from '#ui/text/Text.tsx'
import styles from './LinkedValue.module.css'

interface LinkedValueProps {
  /** Without it this is plain text. */
  onPress?: () => void
  /** For ids. */
  dir?: 'ltr'
  children: ReactNode
}

/** A value in a summary that leads to its own page. */
export function LinkedValue({ onPress, dir, children }: LinkedValueProps) {
  const value = (
    <Text color="readable-accent" weight={600} dir={dir}>
      {children}
    </Text>
  )
  if (!onPress) return value
  return (
    <button type="button" className={styles.link} onClick={onPress}>
      {value}
    </button>
  )
}
