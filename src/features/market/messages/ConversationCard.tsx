/*
 * Draws one conversation as a row of the list: picture with unread count, name, product and time,
 * and the last message. A press opens the conversation on the side of the viewer, buyer or seller.
 * Unread messages make the last line bold and darker, and a blocked conversation gets an icon at
 * the end.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { BlockedIcon, Icon, StoreIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { CountBadge } from '#ui/rows/CountBadge.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { conversationLocation } from '../locations.ts'
import type { MarketConversation } from '../records/market-conversation.ts'

interface ConversationCardProps {
  conversation: MarketConversation
  /**
   * Tells which side is looking, not who wrote: it chooses the address, the fallback picture and
   * the fallback icon.
   */
  isSeller: boolean
}

export function ConversationCard({ conversation, isSeller }: ConversationCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, withName, avatar, productTitle, productImage, lastMessageAt, unread, blocked, messages } = conversation
  // Undefined for a conversation without messages; the line is then left out.
  const last = messages.at(-1)
  // Without an avatar, a seller sees the product's picture and a buyer the store icon. A missing
  // title or time is filtered out before joining, so no separator is left hanging.
  return (
    <AppCard
      data-testid={`conversation-${id}`}
      padding={{ x: 14, y: 12 }}
      onPress={() => void navigator.push(conversationLocation(id, isSeller))}
    >
      <Row gap={12}>
        <CountBadge count={unread}>
          <RemoteImage
            url={avatar ?? (isSeller ? productImage : null)}
            width={48}
            height={48}
            radius="50%"
            fallbackIcon={isSeller ? UserIcon : StoreIcon}
            background="sunken"
          />
        </CountBadge>
        <Column grow gap={2}>
          <Text type="heading-6" weight={700} lines={1}>
            {withName}
          </Text>
          <Text type="body-3" lines={1}>
            {[productTitle, lastMessageAt && relativeTimeText(lastMessageAt)].filter(Boolean).join('، ')}
          </Text>
          {last && (
            <Text
              type="body-3"
              weight={unread > 0 ? 700 : 400}
              color={unread > 0 ? 'text' : 'text-secondary'}
              lines={1}
            >
              {last.body}
            </Text>
          )}
        </Column>
        {blocked && <Icon icon={BlockedIcon} size={18} color="text-muted" label={copyText('مسدود')} />}
      </Row>
    </AppCard>
  )
}
