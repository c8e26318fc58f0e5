/*
 * Confirms a sent ticket in a dialog and gives the caller the user's choice. The exported function
 * passes the dialog's close callback to the panel, whose two buttons call it with true to see the
 * ticket or false to go back to the list. Nothing here navigates: acting on the answer is left to
 * the caller.
 */
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { BackIcon, Icon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppDialog } from '#ui/overlays/app-dialog.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './create.module.css'

/** Tells that the ticket is there, and what else there is to know; true when the user wants to see it. */
export const showTicketCreated = (ticketId: string, note?: string) =>
  showAppDialog<boolean>({
    label: copyText('تیکت با موفقیت ثبت شد!'),
    barrierDismissible: false,
    build: (close) => <TicketCreatedPanel ticketId={ticketId} note={note} onClose={close} />,
  })

interface TicketCreatedPanelProps {
  ticketId: string
  /**
   * Takes the place of the standard sentence about where the answer arrives. Only a missing note
   * falls back to it; an empty string would leave the line blank.
   */
  note: string | undefined
  onClose: (opensTicket: boolean) => void
}

function TicketCreatedPanel({ ticketId, note, onClose }: TicketCreatedPanelProps) {
  // Hides the imported copyText inside the panel. The import serves the dialog's label, which is
  // made outside of any component, where a hook can't be called.
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <span className={styles.mark}>
        <Icon icon={SuccessIcon} size={42} />
      </span>
      <Text type="heading-4" weight={900} align="center">
        {copyText('تیکت با موفقیت ثبت شد!')}
      </Text>
      <Text align="center">
        {copyText('شماره تیکت شما: ')}
        <Text inline mono weight={700} dir="ltr" data-testid="ticket-created-number">
          {`#${ticketId}`}
        </Text>
      </Text>
      <Text type="body-3" color="text-muted" align="center" style={{ marginBlockEnd: 8 }}>
        {note ?? copyText('پاسخ پشتیبانی همین‌جا و در اعلان‌ها به شما می‌رسد.')}
      </Text>
      <PrimaryButton data-testid="ticket-created-open" label={copyText('مشاهده تیکت')} onPress={() => onClose(true)} />
      <AppButton
        data-testid="ticket-created-back"
        variant="secondary"
        icon={BackIcon}
        label={copyText('بازگشت به لیست تیکت‌ها')}
        onPress={() => onClose(false)}
      />
    </Column>
  )
}
