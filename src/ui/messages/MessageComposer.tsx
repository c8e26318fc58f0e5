/*
 * Draws a draft and passes each edit back to it, holding no state itself. The text, files and
 * sending flag come in through the state; typing, attaching, removing and sending call the draft's
 * methods. The caller has to render again with the changed state, or the field would not show what
 * was typed.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AttachIcon, SendIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ComposerActionButton } from './ComposerActionButton.tsx'
import styles from './MessageComposer.module.css'
import type { MessageDraft, MessageDraftState } from './message-draft-state.ts'

interface MessageComposerProps {
  state: MessageDraft
  /**
   * Only these four methods are used, so a draft state with further values of its own fits as
   * well.
   */
  draft: Pick<MessageDraftState<MessageDraft>, 'setText' | 'pickAttachments' | 'removeAttachment' | 'sendMessage'>
  hint: string
  sendLabel: string
  maxLength: number
  /** Without them nothing can be attached. */
  rules?: AttachmentRules
  attachLabel?: string
  /** What is wrong with the message. */
  error?: string | null
  /** Unless it says otherwise, there has to be a text. */
  canSend?: boolean
  /** Nothing can be typed until the message has arrived. */
  waits?: boolean
  /** Begins the test ids. */
  name: string
}

/** The field for the next message, with its files above it. */
export function MessageComposer(props: MessageComposerProps) {
  // While sending, waits disables both the field and the attach button. Without it the user can go
  // on writing, so the draft has to tell what was sent from what was added since.
  const { state, draft, hint, sendLabel, maxLength, rules, attachLabel, error, waits = false, name } = props
  const copyText = useCopyText()
  const { text, files, sending } = state
  // The default applies only when canSend is left undefined; an explicit false holds even with a
  // text. Spaces alone count as no text, and files alone do not enable sending either: a caller
  // that allows them has to pass canSend itself.
  const { canSend = text.trim() !== '' } = props
  // While a message is on its way the spinner takes the place of the send button, so it cannot be
  // pressed twice. An undefined onPress is what disables either button.
  return (
    <Column gap={8}>
      {files.length > 0 && <AttachmentChips files={files} onRemove={(index) => draft.removeAttachment(index)} />}
      {error && (
        <Text type="body-3" color="danger" role="alert">
          {error}
        </Text>
      )}
      <Row gap={8} align="end">
        {rules && (
          <ComposerActionButton
            data-testid={`${name}-attach`}
            icon={AttachIcon}
            label={attachLabel ?? copyText('پیوست')}
            onPress={waits && sending ? undefined : () => void draft.pickAttachments(rules)}
          />
        )}
        <div className={styles.field}>
          <GlowCard radius={26} padding={{ x: 16, y: 12 }}>
            <AppTextField
              bare
              data-testid={`${name}-text`}
              hint={hint}
              value={text}
              onChange={(typed) => draft.setText(typed)}
              keepsDigits
              maxLines={5}
              maxLength={maxLength}
              disabled={waits && sending}
            />
          </GlowCard>
        </div>
        {sending ? (
          <span className={styles.sending}>
            <Spinner size={22} stroke={2.4} />
          </span>
        ) : (
          <ComposerActionButton
            primary
            data-testid={`${name}-send`}
            icon={SendIcon}
            label={sendLabel}
            onPress={canSend ? () => void draft.sendMessage() : undefined}
          />
        )}
      </Row>
    </Column>
  )
}
