/*
 * Builds the page of one conversation. One hook gives the chat, the composer, the attachments and
 * the dictation, which are handed on to the message area, the failure banner and the composer
 * below. The chat's state drives what is drawn: a title replaces the general one, a send failure
 * brings up the banner, and a conversation id can give the page its own address. A starter prompt
 * goes from the message area into the composer and is not sent by itself.
 */
import { SquarePen } from 'lucide-react'
import { useEffect, useSyncExternalStore } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { chatLocation, newChatLocation } from '#features/ai/hub/locations.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Text } from '#ui/text/Text.tsx'
import { readingDirection } from '#ui/text/text-direction.ts'
import { AiCreditChip } from '../AiCreditChip.tsx'
import { ChatComposer } from './ChatComposer.tsx'
import { ChatContent } from './ChatContent.tsx'
import { ChatNoticeBanner } from './ChatNoticeBanner.tsx'
import { handleNoticeAction } from './notice-actions.ts'
import { useChatParts } from './use-chat-parts.ts'

interface AiChatScreenProps {
  /** Without it a new conversation begins. */
  conversationId?: string
  /** Stands in the composer at first. */
  firstPrompt?: string
}

/** One conversation with the AI. */
export function AiChatScreen(props: AiChatScreenProps) {
  // The hooks stand in a component of their own, since here they would run outside PerSession.
  return (
    <PerSession>
      <OpenChat {...props} />
    </PerSession>
  )
}

function OpenChat({ conversationId: openedId, firstPrompt }: AiChatScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const parts = useChatParts(openedId ?? null, firstPrompt)
  const { chat, composer } = parts
  const state = useNotifierState(chat)
  const { conversationId, sendFailure } = state
  const { growingReply } = chat
  // The snapshot is a boolean, so this subscription draws the screen again only when the question
  // gets or loses its id, not with each piece of the reply.
  const isSent = useSyncExternalStore(growingReply.subscribe, () => growingReply.state.userMessageId !== null)
  // After a reload the new conversation is to be found, and no prompt that has been sent.
  const isOutdated = openedId === undefined || (firstPrompt !== undefined && isSent)
  // A page opened as new waits here until the chat has an id, say 'c', and then takes the address
  // of 'c'. One opened by its id and without a prompt keeps its address.
  useEffect(() => {
    if (isOutdated && conversationId !== null) navigator.rename(pageId, chatLocation(conversationId))
  }, [isOutdated, conversationId, pageId, navigator])
  const title = state.title ?? copyText(conversationId === null ? 'گفت‌وگوی جدید' : 'گفت‌وگو')
  // Offered only once the conversation has an id, as the page is a new chat until then.
  const beginAnother = () => navigator.replaceTop(newChatLocation)
  return (
    <PageFrame
      title={
        // An English one that is too long is cut at its own end.
        <Text type="heading-4" lines={1} dir={readingDirection(title)} style={{ overflow: 'clip' }}>
          {title}
        </Text>
      }
      actions={
        <>
          <IconButton
            icon={SquarePen}
            size={22}
            label={copyText('گفت‌وگوی جدید')}
            onPress={conversationId === null ? undefined : beginAnother}
          />
          <AiCreditChip />
        </>
      }
      scrolls={false}
    >
      <ChatContent chat={chat} state={state} onPrompt={(prompt) => composer.insertPromptIntoComposer(prompt)} />
      {sendFailure && (
        <ChatNoticeBanner
          failure={sendFailure}
          onClose={() => chat.clearFailure()}
          onAction={(action) => handleNoticeAction({ container, navigator, chat }, action)}
        />
      )}
      <ChatComposer {...parts} />
    </PageFrame>
  )
}
