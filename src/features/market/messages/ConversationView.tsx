import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { ComposerBar } from '#ui/messages/ComposerBar.tsx'
import { MessageComposer } from '#ui/messages/MessageComposer.tsx'
import { MessageThread } from '#ui/messages/MessageThread.tsx'
import { UnsentText } from '#ui/messages/UnsentText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketProductLocation } from '../locations.ts'
import { ProductPicture } from '../parts/ProductPicture.tsx'
import type { MarketConversation } from '../records/market-conversation.ts'
import { ConversationBubble } from './ConversationBubble.tsx'
import type { ConversationPageState } from './conversation-page-state.ts'
import styles from './messages.module.css'

interface ConversationViewProps {
  conversation: MarketConversation
  state: ConversationPageState['state']
  page: ConversationPageState
  onRefresh: () => Promise<unknown>
}

export function ConversationView({ conversation, state, page, onRefresh }: ConversationViewProps) {
  const copyText = useCopyText()
  const { messages, blocked, blockedByMe } = conversation
  return (
    <>
      <ProductStrip conversation={conversation} />
      <MessageThread
        label={copyText('گفت‌وگو')}
        ownCount={messages.filter(({ mine }) => mine).length}
        onRefresh={onRefresh}
      >
        <Text type="body-3" align="center">
          {copyText(
            'برای امنیت شما، شماره تماس، آیدی و لینک پرداخت در پیام‌ها پوشانده می‌شود. خرید و پرداخت فقط داخل وارنلو محافظت می‌شود.',
          )}
        </Text>
        {messages.map((message) => (
          <ConversationBubble key={message.id} message={message} />
        ))}
      </MessageThread>
      <ComposerBar>
        {blocked ? (
          <>
            <Text color="text-secondary" align="center" style={{ paddingBlock: 8 }}>
              {copyText(blockedByMe ? 'شما این گفت‌وگو را مسدود کرده‌اید.' : 'این گفت‌وگو مسدود شده است.')}
            </Text>
            <UnsentText text={state.text} />
          </>
        ) : (
          <MessageComposer
            name="conversation"
            state={state}
            draft={page}
            hint={copyText('پیام خود را بنویسید…')}
            sendLabel={copyText('ارسال')}
            maxLength={2000}
          />
        )}
      </ComposerBar>
    </>
  )
}

/** What the conversation is about. */
function ProductStrip({
  conversation: { productTitle, productSlug, productImage },
}: {
  conversation: MarketConversation
}) {
  const navigator = useNavigator()
  if (!productTitle) return null
  return (
    <Pressable
      className={styles.product}
      onPress={productSlug ? () => void navigator.push(marketProductLocation(productSlug)) : undefined}
    >
      <ProductPicture url={productImage} size={36} />
      <Text type="label-2" lines={1} style={{ flex: 1 }}>
        {productTitle}
      </Text>
      {productSlug && <Icon icon={ForwardIcon} size={16} color="text-muted" />}
    </Pressable>
  )
}
