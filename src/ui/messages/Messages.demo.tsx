/*
 * Shows the message parts together with a draft state that sends to nobody. Pressing send runs
 * DemoState.sendMessage, which waits a second, adds the text to the sent list and clears it from
 * the field. The longer list gives the thread another bubble and a higher ownCount, which scrolls
 * it to its end.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { defaultAttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ComposerBar } from './ComposerBar.tsx'
import { MessageBubble } from './MessageBubble.tsx'
import { MessageComposer } from './MessageComposer.tsx'
import { MessageThread } from './MessageThread.tsx'
import { emptyDraft, type MessageDraft, MessageDraftState } from './message-draft-state.ts'
import { UnsentText } from './UnsentText.tsx'

export const title = 'Messages'

interface DemoValues extends MessageDraft {
  readonly sent: readonly string[]
}

class DemoState extends MessageDraftState<DemoValues> {
  sendMessage() {
    // Kept from before the wait, since the field stays open meanwhile. If "abc" was sent and the
    // field now holds "abc de", "abc" joins the list and clearSent leaves "de".
    const draft = this.state
    return this.send('sending', () => new Promise((resolve) => setTimeout(resolve, 1000)), {
      onDone: () => {
        this.update({ sent: [...this.state.sent, draft.text] })
        this.clearSent(draft)
      },
    })
  }
}

export default function MessagesDemo() {
  const container = useContainer()
  const [state, draft] = useNotifier(
    () => new DemoState(container, { ...emptyDraft, sent: ['کد را وارد کردم و خطا گرفتم.'] }),
  )
  // The index can serve as key for the bubbles because messages are only added at the end.
  return (
    <Column style={{ blockSize: 500 }}>
      <MessageThread label="گفت‌وگو" ownCount={state.sent.length}>
        <MessageBubble isOwn={false}>
          <Text>سلام، چه کمکی از ما برمی‌آید؟</Text>
        </MessageBubble>
        {state.sent.map((text, index) => (
          <MessageBubble key={index} isOwn>
            <Text>{text}</Text>
          </MessageBubble>
        ))}
      </MessageThread>
      <ComposerBar>
        <MessageComposer
          name="demo"
          state={state}
          draft={draft}
          hint="پیام خود را بنویسید…"
          sendLabel="ارسال"
          maxLength={200}
          rules={defaultAttachmentRules}
        />
      </ComposerBar>
      <ComposerBar>
        <UnsentText text="سلام، کد دوم هم خطا داد. لطفاً پیش از بستن تیکت آن را هم بررسی کنید." />
      </ComposerBar>
    </Column>
  )
}
