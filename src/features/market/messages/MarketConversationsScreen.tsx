import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ChatIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { skeletonConversations } from '../records/sample-trades.ts'
import { ConversationCard } from './ConversationCard.tsx'
import { marketConversationsProvider } from './conversations-repository.ts'

/** The user's conversations with sellers, or as a seller with buyers. */
export function MarketConversationsScreen({ isSeller }: { isSeller: boolean }) {
  const copyText = useCopyText()
  const container = useContainer()
  const conversationsData = marketConversationsProvider(isSeller)
  const conversations = useWatch(conversationsData)
  return (
    <PageFrame
      title={copyText(isSeller ? 'پیام‌های خریداران' : 'پیام‌های بازار')}
      onRefresh={() => container.reload(conversationsData)}
    >
      <AsyncValueView
        value={conversations}
        sample={skeletonConversations}
        onRetry={() => container.invalidate(conversationsData)}
        isEmpty={(list) => list.length === 0}
        empty={
          <EmptyState
            title={copyText('پیامی ندارید')}
            message={copyText(
              isSeller
                ? 'پرسش‌های خریداران دربارهٔ محصولات و سفارش‌های شما اینجا می‌آید.'
                : 'از صفحهٔ هر محصول یا سفارش می‌توانید به فروشنده پیام بدهید.',
            )}
            icon={ChatIcon}
          />
        }
      >
        {(list) => (
          <Column gap={8}>
            {list.map((conversation) => (
              <ConversationCard key={conversation.id} conversation={conversation} isSeller={isSeller} />
            ))}
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
