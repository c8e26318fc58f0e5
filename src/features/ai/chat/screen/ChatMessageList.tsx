import { ArrowDown } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ConversationScroller, scrollToEnd } from '#ui/lists/ConversationScroller.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiChatController } from '../conversation/ai-chat-controller.ts'
import type { AiChatValues } from '../conversation/conversation-state.ts'
import { UserMessageBubble } from '../message/UserMessageBubble.tsx'
import styles from './ChatMessageList.module.css'
import { ReplyRow } from './ReplyRow.tsx'

/** Pixels from the beginning at which older messages are asked for. */
const loadingDistance = 400
/** Milliseconds until a page that didn't come is asked for again. */
const retryPause = 3000
/** Pixels from the end at which the way back is offered. */
const jumpDistance = 600

interface ChatMessageListProps {
  chat: AiChatController
  state: AiChatValues
}

/** What was said so far, open at its end. */
export function ChatMessageList({ chat, state }: ChatMessageListProps) {
  const copyText = useCopyText()
  const scroller = useRef<HTMLDivElement>(null)
  const [isAway, setAway] = useState(false)
  const above = useRef(Number.POSITIVE_INFINITY)
  const { messages, growingRowId, hasMore, loadingOlder } = state
  // Whoever has asked something wants to see the answer.
  useEffect(() => {
    if (growingRowId !== null) scrollToEnd(scroller.current)
  }, [growingRowId])
  // Nothing moves after a page that failed, so nothing else would ask again for what the spinner promises.
  useEffect(() => {
    if (loadingOlder || !hasMore) return
    const timer = setInterval(() => above.current < loadingDistance && void chat.loadOlderMessages(), retryPause)
    return () => clearInterval(timer)
  }, [chat, loadingOlder, hasMore])
  // One list: the row of a reply is the same one while it grows and afterwards.
  const rows = [...messages, ...(growingRowId === null ? [] : [{ id: growingRowId, isUser: false } as const])]
  return (
    <div className={styles.area}>
      <ConversationScroller
        ref={scroller}
        role="log"
        aria-label={copyText('گفت‌وگو')}
        data-testid="ai-messages"
        onMove={(hidden) => {
          above.current = hidden.above
          if (hidden.above < loadingDistance) void chat.loadOlderMessages()
          setAway(hidden.below > jumpDistance)
        }}
      >
        {(loadingOlder || hasMore) && (
          <div className={styles.older}>
            <Spinner size={22} stroke={2} />
          </div>
        )}
        <Column gap={20}>
          {rows.map((row, index) =>
            row.isUser ? (
              <UserMessageBubble key={row.id} message={row} />
            ) : (
              <ReplyRow
                key={row.id}
                chat={chat}
                message={'text' in row ? row : undefined}
                question={messages[index - 1]?.text ?? ''}
                isLatest={index === rows.length - 1}
              />
            ),
          )}
        </Column>
      </ConversationScroller>
      {isAway && (
        <button
          type="button"
          data-testid="ai-jump"
          className={styles.jump}
          onClick={() => scrollToEnd(scroller.current)}
        >
          <Icon icon={ArrowDown} size={18} color="readable-accent" />
          <Text type="label-2">{copyText('رفتن به آخرین پیام')}</Text>
        </button>
      )}
    </div>
  )
}
