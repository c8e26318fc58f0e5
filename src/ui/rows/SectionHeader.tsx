import { prepareOpening } from '#core/navigation/opening.ts'
import { ForwardIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { Padding } from '#ui/layout/spacing.ts'
import { FitText } from '#ui/text/FitText.tsx'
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
  /** Its action has to wait. */
  disabled?: boolean
  padding?: Padding
}

/** Beside an action a title that is a little too long shrinks; it doesn't wrap. */
export function SectionHeader(props: SectionHeaderProps) {
  const { title, icon, actionLabel, actionIcon = ForwardIcon, onAction, padding = { top: 20, bottom: 12 } } = props
  const hasAction = Boolean(actionLabel && onAction)
  const heading = { as: 'h2', type: 'heading-4', weight: 800, onPage: true, children: title } as const
  return (
    <Row wrap gap={8} justify="end" padding={padding} data-heading>
      <Row gap={8} grow={icon ? '11rem' : '9rem'}>
        {icon && <Icon icon={icon} size={26} color="readable-accent" />}
        <Column grow>{hasAction ? <FitText {...heading} smallest={0.8} /> : <Text {...heading} />}</Column>
      </Row>
      {hasAction && (
        <button
          type="button"
          className={styles.action}
          onPointerDown={() => prepareOpening(onAction)}
          onClick={onAction}
          disabled={props.disabled}
        >
          <Text type="label-1" color="inherit">
            {actionLabel}
          </Text>
          <Icon icon={actionIcon} size={16} />
        </button>
      )}
    </Row>
  )
}

export const SectionTitle = (props: Omit<SectionHeaderProps, 'icon'>) => <SectionHeader {...props} />
