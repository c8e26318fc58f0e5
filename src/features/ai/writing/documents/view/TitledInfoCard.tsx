/*
 * Gives cards one common frame: a header with a title and an optional icon, and below it whatever
 * children are passed. It also offers a wrapper for a single bullet row. Both are plain layout
 * without state.
 */
import type { ReactNode } from 'react'
import type { KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './TitledInfoCard.module.css'

interface TitledInfoCardProps {
  title: string
  icon?: IconDrawing
  /**
   * `fill` and `edge` go straight to `AppCard`; if left out, the look is up to that card.
   */
  fill?: KitColor
  edge?: KitColor
  children: ReactNode
  'data-testid'?: string
}

/** A part of a document that stands beside its running text. */
export function TitledInfoCard({ title, icon, fill, edge, children, 'data-testid': testId }: TitledInfoCardProps) {
  return (
    <AppCard padding={16} fill={fill} edge={edge} data-testid={testId}>
      <Column gap={12}>
        <Row gap={8}>
          {icon && <Icon icon={icon} size={19} color="text-secondary" />}
          <Text as="h3" type="heading-5">
            {title}
          </Text>
        </Row>
        {children}
      </Column>
    </AppCard>
  )
}

/**
 * Only puts the bullet class around its content, so its looks are a matter for the CSS module.
 */
export function BulletRow({ children }: { children: ReactNode }) {
  return <div className={styles.bullet}>{children}</div>
}
