/*
 * Lays out a selectable card with a logo, the caller's content and a check mark when selected. An
 * obstacle does three things at once: it disables the card, dims the logo and is itself shown
 * under the content, so the reason stays readable.
 */
import type { ReactNode } from 'react'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { ModelLogo } from '../ModelLogo.tsx'
import styles from './ModelCard.module.css'

interface ModelCardProps {
  logo: string | null
  selected: boolean
  onPress: () => void
  /** Why it can't be chosen now. */
  obstacle?: ReactNode
  padding?: number
  children: ReactNode
  'data-testid'?: string
}

/** One of those who can answer. */
export function ModelCard(props: ModelCardProps) {
  const { logo, selected, onPress, obstacle, padding, children, 'data-testid': testId } = props
  // Spreading `false` adds no props, so an unselected card passes no `fill` or `edge` at all and
  // keeps the defaults of `AppCard`.
  return (
    <AppCard
      data-testid={testId}
      padding={padding}
      selected={selected}
      onPress={onPress}
      disabled={Boolean(obstacle)}
      {...(selected && { fill: 'accent-soft', edge: 'accent' })}
    >
      <Row gap={12} align="start">
        <div className={obstacle ? styles.dimmed : undefined}>
          <ModelLogo logo={logo} size={34} />
        </div>
        <Column gap={4} grow>
          <Column>{children}</Column>
          {obstacle}
        </Column>
        {selected && <Icon icon={CheckIcon} size={20} color="accent" />}
      </Row>
    </AppCard>
  )
}
