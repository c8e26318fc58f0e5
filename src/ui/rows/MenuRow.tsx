import type { ReactNode } from 'react'
import { ForwardIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './MenuRow.module.css'

interface MenuRowProps {
  title: string
  subtitle?: string
  icon?: IconDrawing
  trailing?: ReactNode
  onPress?: () => void
  /** For what takes something away, such as signing out. */
  danger?: boolean
  /** Only a row that can be pressed has one. */
  chevron?: boolean
  'data-testid'?: string
}

/** A row of the account and orders menus, on a card of its own. */
export function MenuRow(props: MenuRowProps) {
  const { title, subtitle, icon, trailing, onPress, danger = false, chevron = true } = props
  return (
    <div className={styles.spaced}>
      <GlowCard
        padding={12}
        onPress={onPress}
        label={subtitle ? `${title}، ${subtitle}` : title}
        data-testid={props['data-testid']}
      >
        <div className={styles.row}>
          {icon && <IconBadge icon={icon} {...(danger && { color: 'danger', background: 'danger-soft' })} />}
          <div className={styles.texts}>
            <Text type="heading-5" weight={800} color={danger ? 'danger' : 'text'}>
              {title}
            </Text>
            {subtitle && (
              <Text type="body-3" lineHeight={1.5}>
                {subtitle}
              </Text>
            )}
          </div>
          {trailing}
          {onPress && chevron && (
            <span aria-hidden className={styles.chevron}>
              <Icon icon={ForwardIcon} size={18} color="text" />
            </span>
          )}
        </div>
      </GlowCard>
    </div>
  )
}
