import type { ReactNode } from 'react'
import { wrapCodes } from '#core/ltr-runs.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './deliveries.module.css'

interface DeliveryHeadingProps {
  title: string
  subtitle?: string
}

export function DeliveryHeading({ title, subtitle }: DeliveryHeadingProps) {
  return (
    <Column gap={4}>
      <Text as="h3" type="heading-5" weight={800} align="center">
        {title}
      </Text>
      {subtitle && (
        <Text color="text-secondary" align="center">
          {subtitle}
        </Text>
      )}
    </Column>
  )
}

/** Says how a delivery stands where there is nothing to copy. */
export function DeliveryStatusBlock(props: DeliveryHeadingProps & { icon: IconDrawing; children?: ReactNode }) {
  const { icon, children, ...heading } = props
  return (
    <Column gap={12} className={styles.status}>
      <Column align="center">
        <Icon icon={icon} size={40} color="readable-accent" thin />
      </Column>
      <DeliveryHeading {...heading} />
      {children}
    </Column>
  )
}

/** The provider's words, if it has any. */
export function DeliveryDetailsBox({ text }: { text: string | null }) {
  if (!text) return null
  return (
    <Text data-selectable className={styles.details}>
      {wrapCodes(text)}
    </Text>
  )
}
