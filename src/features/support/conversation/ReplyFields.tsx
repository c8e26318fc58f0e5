import { useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import { type AttachmentRules, defaultAttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AttachIcon, SendIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ComposerActionButton } from './ComposerActionButton.tsx'
import styles from './TicketReplyComposer.module.css'
import type { TicketReplyProps } from './TicketReplyComposer.tsx'

interface ReplyFieldsProps extends TicketReplyProps {
  rules: AttachmentRules | undefined
}

export function ReplyFields({ state, reply, rules = defaultAttachmentRules }: ReplyFieldsProps) {
  const copyText = useCopyText()
  const { text, files, error, sending } = state
  return (
    <Column gap={8}>
      {files.length > 0 && <AttachmentChips files={files} onRemove={(index) => reply.removeAttachment(index)} />}
      {error && (
        <Text type="body-3" color="danger" role="alert">
          {error}
        </Text>
      )}
      <Row gap={8} align="end">
        <ComposerActionButton
          data-testid="ticket-attach"
          icon={AttachIcon}
          label={copyText('پیوست فایل')}
          onPress={sending ? undefined : () => void reply.pickAttachments(rules)}
        />
        <div className={styles.field}>
          <GlowCard radius={26} padding={{ x: 16, y: 12 }}>
            <AppTextField
              bare
              data-testid="ticket-reply"
              hint={copyText('پاسخ خود را بنویسید…')}
              value={text}
              onChange={(typed) => reply.setText(typed)}
              keepsDigits
              maxLines={5}
              maxLength={10_000}
              disabled={sending}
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
            data-testid="ticket-send"
            icon={SendIcon}
            label={copyText('ارسال پاسخ')}
            onPress={text.trim() ? () => void reply.sendReply() : undefined}
          />
        )}
      </Row>
    </Column>
  )
}
