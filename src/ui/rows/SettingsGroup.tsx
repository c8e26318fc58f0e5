import { Children, type ReactNode } from 'react'
import { type Padding, paddingStyle } from '#ui/layout/spacing.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './SettingsGroup.module.css'

interface SettingsGroupProps {
  caption: string
  /** The rows. Without any, the group draws nothing. */
  children: ReactNode
  padding?: Padding
}

export function SettingsGroup({ caption, children, padding = { y: 8 } }: SettingsGroupProps) {
  if (Children.toArray(children).length === 0) return null
  return (
    <section style={paddingStyle(padding)}>
      <Text as="h2" type="label-2" color="text-muted" className={styles.caption}>
        {caption}
      </Text>
      <div className={styles.card}>{children}</div>
    </section>
  )
}
