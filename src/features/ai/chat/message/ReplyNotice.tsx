/*
 * Tells below a reply that its display was stopped, that it failed, or both, since the two are
 * tested separately. A stopped reply gets a muted line whose wording depends on whether any text
 * has arrived. A failure gets a callout with its text, and a retry button unless the failure code
 * says that the server may still be at work.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DangerIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ChatMessage } from '../records/chat-message.ts'

interface ReplyNoticeProps {
  message: ChatMessage
  /**
   * The retry button stays visible but does nothing meanwhile.
   */
  busy: boolean
  onRetry?: () => void
}

/** The server still works on these: another try would cost twice. */
const underWayCodes = ['request_under_review', 'connection_lost']

/** Why a reply is missing or not complete. */
export function ReplyNotice({ message, busy, onRetry }: ReplyNoticeProps) {
  const copyText = useCopyText()
  const { stopped, text, failureText, failureCode } = message
  // A failure without a code counts as one that can be retried, as long as there is a handler.
  const canRetry = onRetry && !underWayCodes.includes(failureCode ?? '')
  return (
    <>
      {stopped && (
        <Text type="body-3" color="text-muted">
          {copyText(text.trim() ? stoppedWithText : stoppedEarly)}
        </Text>
      )}
      {failureText && (
        <CalloutCard tone="danger" icon={DangerIcon} message={failureText} role="status">
          {canRetry && (
            <AppButton
              variant="secondary"
              fullWidth={false}
              label={copyText('تلاش دوباره')}
              onPress={busy ? undefined : onRetry}
            />
          )}
        </CalloutCard>
      )}
    </>
  )
}

/**
 * For a reply that already shows some text: it promises the full text in this place and says that
 * the credits are still charged.
 */
const stoppedWithText =
  'نمایش پاسخ متوقف شد. تولید پاسخ در سرور ادامه دارد و اعتبار آن محاسبه می‌شود؛ متن کامل پس از آماده شدن همین‌جا نمایش داده می‌شود.'
/**
 * For a reply stopped before any text but white space came: it promises the reply itself, as there
 * is nothing yet to complete.
 */
const stoppedEarly =
  'نمایش پاسخ متوقف شد. تولید پاسخ در سرور ادامه دارد و اعتبار آن محاسبه می‌شود؛ پاسخ پس از آماده شدن همین‌جا نمایش داده می‌شود.'
