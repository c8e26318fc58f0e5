import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { BlockedIcon, Icon, StoreIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CountBadge } from '#ui/rows/CountBadge.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { conversationLocation } from '../locations.ts'
import type { MarketConversation } from '../records/market-conversation.ts'
import styles from './messages.module.css'

interface ConversationCardProps {
  conversation: MarketConversation
  isSeller: boolean
}

export function ConversationCard({ conversation, isSeller }: ConversationCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, withName, productTitle, lastMessageAt, unread, blocked } = conversation
  return (
    <AppCard
      data-testid={`conversation-${id}`}
      padding={16}
      onPress={() => void navigator.push(conversationLocation(id, isSeller))}
    >
      <Row gap={12}>
        <CountBadge count={unread}>
          <span className={styles.avatar}>
            <Icon icon={isSeller ? UserIcon : StoreIcon} size={20} color="text-secondary" />
          </span>
        </CountBadge>
        <Column grow>
          <Text type="heading-6" weight={700} lines={1}>
            {withName}
          </Text>
          <Text type="body-3" lines={1}>
            {[productTitle, lastMessageAt && relativeTimeText(lastMessageAt)].filter(Boolean).join('، ')}
          </Text>
        </Column>
        {blocked && <Icon icon={BlockedIcon} size={18} color="text-muted" label={copyText('مسدود')} />}
      </Row>
    </AppCard>
  )
}
