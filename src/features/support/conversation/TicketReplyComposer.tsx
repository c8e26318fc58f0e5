import type { ReactNode } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { defaultAttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import type { KitColor } from '#ui/colors.ts'
import { AddIcon, CheckIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ComposerBar } from '#ui/messages/ComposerBar.tsx'
import { MessageComposer } from '#ui/messages/MessageComposer.tsx'
import { UnsentText } from '#ui/messages/UnsentText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { newTicketLocation } from '../locations.ts'
import { supportOverviewProvider } from '../providers.ts'
import { ClosedIcon } from '../support-icons.ts'
import type { SupportTicket } from '../ticket.ts'
import styles from './TicketReplyComposer.module.css'
import type { TicketReplyState } from './ticket-reply-state.ts'

interface TicketReplyComposerProps {
  ticket: SupportTicket
  state: TicketReplyState['state']
  reply: TicketReplyState
}

/** What the ticket allows now: to answer, to close it, to open it again. */
export function TicketReplyComposer({ ticket, state, reply }: TicketReplyComposerProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { value: overview } = useWatch(supportOverviewProvider)
  return (
    <ComposerBar>
      {ticket.canReopen && (
        <Banner
          icon={CheckIcon}
          color="success"
          text={copyText('این تیکت حل‌شده است. اگر مشکل هنوز باقی است، دوباره بازش کنید.')}
        >
          <AppButton
            variant="secondary"
            fullWidth={false}
            label={copyText('بازگشایی')}
            loading={state.reopening}
            onPress={() => void reply.reopenTicket()}
          />
        </Banner>
      )}
      {ticket.canReply ? (
        <MessageComposer
          name="ticket"
          state={state}
          draft={reply}
          hint={copyText('پاسخ خود را بنویسید…')}
          sendLabel={copyText('ارسال پاسخ')}
          maxLength={10_000}
          rules={overview?.attachmentRules ?? defaultAttachmentRules}
          attachLabel={copyText('پیوست فایل')}
          error={state.error}
          waits
        />
      ) : (
        <Banner
          icon={ClosedIcon}
          color="text-muted"
          text={copyText('این تیکت بسته شده و پاسخ تازه نمی‌پذیرد. اگر موضوع جدیدی دارید، تیکت تازه ثبت کنید.')}
        >
          <UnsentText text={state.text} />
          <AppButton
            variant="secondary"
            icon={AddIcon}
            label={copyText('تیکت جدید')}
            onPress={opening(navigator, newTicketLocation, reply.unsent)}
          />
        </Banner>
      )}
      {ticket.canClose && (
        <button
          type="button"
          data-testid="ticket-close"
          className={styles.close}
          disabled={state.closing}
          aria-busy={state.closing}
          onClick={() => void reply.closeTicket()}
        >
          {state.closing ? <Spinner size={16} stroke={2} /> : <Icon icon={ClosedIcon} size={18} />}
          <Text type="label-2" color="inherit">
            {copyText('بستن تیکت')}
          </Text>
        </button>
      )}
    </ComposerBar>
  )
}

interface BannerProps {
  icon: IconDrawing
  color: KitColor
  text: string
  /** What can be done instead. */
  children: ReactNode
}

function Banner({ icon, color, text, children }: BannerProps) {
  return (
    <Column gap={12} align="center" padding={{ y: 4 }} className={styles.banner}>
      <Row gap={8} align="start">
        <Icon icon={icon} size={20} color={color} />
        <Text color="text-secondary" onPage>
          {text}
        </Text>
      </Row>
      {children}
    </Column>
  )
}
