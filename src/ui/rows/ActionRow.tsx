import type { ReactNode } from 'react'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { ForwardIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { cutInOwnDirection } from '#ui/text/in-own-direction.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './ActionRow.module.css'

interface ActionRowProps {
  title: ReactNode
  /** At most this many lines of it. */
  titleLines?: number
  subtitle?: ReactNode
  icon?: IconDrawing
  /** In place of the icon. */
  leading?: ReactNode
  trailing?: ReactNode
  onPress?: () => void
  /** Only a row that can be pressed has one. */
  chevron?: boolean
  'data-testid'?: string
}

export function ActionRow(props: ActionRowProps) {
  const { title, titleLines, subtitle, icon, leading, trailing, onPress, chevron = true } = props
  return (
    <Pressable className={styles.row} onPress={onPress} data-testid={props['data-testid']}>
      {leading ?? (icon && <IconBadge icon={icon} size={40} />)}
      <Row as="span" grow wrap gap={8}>
        <Column as="span" grow="6rem">
          <Text type="heading-6" lineHeight={1.45} lines={titleLines} {...(titleLines && cutInOwnDirection(title))}>
            {title}
          </Text>
          {subtitle && (
            <Text type="body-3" lineHeight={1.5} color="text-muted">
              {subtitle}
            </Text>
          )}
        </Column>
        {trailing}
      </Row>
      {onPress && chevron && <Icon icon={ForwardIcon} size={17} color="text-muted" />}
    </Pressable>
  )
}
