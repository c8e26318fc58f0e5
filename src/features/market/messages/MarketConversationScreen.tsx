import { PerSession } from '#core/api/session/PerSession.tsx'
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { BlockedIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { conversationsLocation } from '../locations.ts'
import { skeletonConversations } from '../records/sample-trades.ts'
import { ConversationView } from './ConversationView.tsx'
import { ConversationPageState } from './conversation-page-state.ts'
import { conversationPath, marketConversationProvider } from './conversations-repository.ts'

interface MarketConversationScreenProps {
  conversationId: string
  isSeller: boolean
  /** What has to load anew because messages were read here. */
  onLeave?: (container: Container) => void
}

/** What a buyer and a seller write to each other, for either of them. */
export const MarketConversationScreen = (props: MarketConversationScreenProps) => (
  <PerSession>
    <ConversationPage {...props} />
  </PerSession>
)

function ConversationPage({ conversationId, isSeller, onLeave }: MarketConversationScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const conversationData = marketConversationProvider(conversationPath(conversationId, isSeller))
  const conversation = useWatch(conversationData)
  const [state, page] = useNotifier(
    () => new ConversationPageState(container, { id: conversationId, isSeller, onLeave }),
  )
  const { value } = conversation
  return (
    <PageFrame
      title={value?.withName || copyText('گفت‌وگو')}
      actions={
        value &&
        (!value.blocked || value.blockedByMe) && (
          <IconButton
            data-testid="conversation-block"
            icon={BlockedIcon}
            color={value.blockedByMe ? 'danger' : 'text'}
            label={copyText(value.blockedByMe ? 'رفع مسدودی' : 'مسدود کردن')}
            onPress={state.blocking ? undefined : () => void page.toggleConversationBlock()}
          />
        )
      }
      scrolls={false}
    >
      <AsyncValueView
        value={conversation}
        sample={skeletonConversations[0]}
        onRetry={() => container.invalidate(conversationData)}
        elsewhere={{ label: copyText('پیام‌ها'), location: conversationsLocation(isSeller) }}
      >
        {(shown) => (
          <ConversationView
            conversation={shown}
            state={state}
            page={page}
            onRefresh={() => container.reload(conversationData)}
          />
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
