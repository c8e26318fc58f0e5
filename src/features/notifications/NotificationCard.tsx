import { Bell, OctagonAlert } from 'lucide-react'
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { useNow } from '#ui/format/use-now.ts'
import { ClockIcon, ContinueIcon, Icon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './NotificationCard.module.css'
import { hasAction, type NotificationItem, notificationTone } from './notification-item.ts'

const icons = { success: SuccessIcon, warning: WarningIcon, danger: OctagonAlert, info: Bell }

export function NotificationCard({ item, onPress }: { item: NotificationItem; onPress: () => void }) {
  const copyText = useCopyText()
  const now = useNow()
  const [isWhole, setWhole] = useState(false)
  const { title, message, read, actionLabel, createdAt } = item
  const tone = notificationTone(item)
  const { foreground, background } = toneColors(tone)
  return (
    <AppCard
      data-testid={`notification-${item.id}`}
      radius="var(--radius-lg)"
      padding={{ start: 12, y: 12, end: 16 }}
      onPress={() => {
        // What leads nowhere is read here.
        if (!hasAction(item)) setWhole(!isWhole)
        onPress()
      }}
    >
      {!read && <span role="img" aria-label={copyText('خوانده‌نشده')} className={styles.bar} />}
      <Row gap={12} align="start">
        <span className={styles.badge} style={{ background }}>
          <Icon icon={icons[tone as keyof typeof icons]} size={19} color={foreground} />
        </span>
        <Column grow gap={2}>
          <Text weight={read ? 600 : 800} color={read ? 'text-secondary' : 'text'} lineHeight={1.45}>
            {title}
          </Text>
          {message && (
            <Text
              type="body-3"
              color={read ? 'text-muted' : 'text-secondary'}
              lineHeight={1.6}
              lines={isWhole ? undefined : 6}
            >
              {message}
            </Text>
          )}
          <Row gap={8} wrap padding={{ top: 6 }}>
            <Row gap={4}>
              <Icon icon={ClockIcon} size={13} color="text-muted" />
              <Text type="label-3" color="text-muted" weight={500}>
                {relativeTimeText(createdAt, now)}
              </Text>
            </Row>
            {hasAction(item) && (
              <Row gap={4}>
                <Icon icon={ContinueIcon} size={16} color="readable-accent" />
                <Text type="label-3" weight={700} color="readable-accent" lines={2}>
                  {actionLabel || copyText('مشاهده')}
                </Text>
              </Row>
            )}
          </Row>
        </Column>
      </Row>
    </AppCard>
  )
}
