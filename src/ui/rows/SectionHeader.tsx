import { prepareOpening } from '#core/navigation/opening.ts'
import { ForwardIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { Padding } from '#ui/layout/spacing.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './SectionHeader.module.css'

interface SectionHeaderProps {
  title: string
  icon?: IconDrawing
  /** Shown only together with its action. */
  actionLabel?: string
  /** For an action that doesn't lead on. */
  actionIcon?: IconDrawing
  onAction?: () => void
  padding?: Padding
}

export function SectionHeader(props: SectionHeaderProps) {
  const { title, icon, actionLabel, actionIcon = ForwardIcon, onAction, padding = { top: 20, bottom: 12 } } = props
  return (
    <Row gap={8} padding={padding}>
      {icon && <Icon icon={icon} size={26} color="readable-accent" />}
      <Row grow wrap gap={8} justify="end">
        <Column grow="7rem">
          <Text as="h2" type="heading-4" weight={800}>
            {title}
          </Text>
        </Column>
        {actionLabel && onAction && (
          <button
            type="button"
            className={styles.action}
            onPointerDown={() => prepareOpening(onAction)}
            onClick={onAction}
          >
            <Text type="label-1" color="inherit">
              {actionLabel}
            </Text>
            <Icon icon={actionIcon} size={16} />
          </button>
        )}
      </Row>
    </Row>
  )
}

export const SectionTitle = (props: Omit<SectionHeaderProps, 'icon'>) => <SectionHeader {...props} />
