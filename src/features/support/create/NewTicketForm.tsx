/*
 * Lays out the form for a new ticket, from the notices and the order down to the submit button.
 * What it shows comes from the state snapshot and the support overview, and each edit or press
 * calls a method of the notifier, whose update brings the next snapshot. Without topics in the
 * overview the user types a subject, and otherwise picks a topic. Errors are looked up by field
 * name, so each name here must match a key that the notifier sets.
 */
import { Tag } from 'lucide-react'
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { Icon, type IconDrawing, InfoIcon, OrdersIcon, SendIcon, SupportIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScreenHeading } from '#ui/rows/ScreenHeading.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SupportNoticeCard } from '../SupportNoticeCard.tsx'
import { MessageIcon } from '../support-icons.ts'
import type { SupportOverview } from '../support-overview.ts'
import { AttachmentsField } from './AttachmentsField.tsx'
import type { NewTicketScreenState } from './new-ticket-screen-state.ts'
import { TopicSelector } from './TopicSelector.tsx'
import { longestBody, longestSubject } from './ticket-draft.ts'

export interface NewTicketFormProps {
  /**
   * The snapshot to draw. It comes beside the notifier because the render depends on its values,
   * while `ticket` serves for calling methods.
   */
  state: NewTicketScreenState['state']
  ticket: NewTicketScreenState
  /**
   * Also handed back to the methods for choosing, picking and submitting, so they work by the same
   * topics and file rules that the user sees.
   */
  overview: SupportOverview
}

export function NewTicketForm({ state, ticket, overview }: NewTicketFormProps) {
  const copyText = useCopyText()
  const { orderId, errors, refusals, submitting } = state
  // The count is passed rather than the errors: two refusals in a row with the same errors still
  // differ as 1 and 2. The ref sits on the outer column, so it spans all the fields.
  const fields = useRefusalReveal(refusals)
  // Decides where an error of the subject appears. With topics there is no subject field, so it
  // falls to the message field, and only if the body has no error of its own. Without topics it
  // stays under the subject field, and the message field shows just its own.
  const hasTopics = overview.categories.length > 0
  return (
    <Column ref={fields} gap={16} padding={{ bottom: 8 }}>
      <ScreenHeading
        as="h2"
        icon={SupportIcon}
        title={copyText('تیکت جدید')}
        text={copyText('موضوع را انتخاب کنید و مشکل را بنویسید.')}
      />
      <CalloutCard
        tone="accent"
        icon={InfoIcon}
        message={copyText('درخواست خود را با جزئیات کامل ثبت کنید تا در سریع‌ترین زمان ممکن پاسخ دریافت کنید.')}
      />
      {overview.notices.map((notice, index) => (
        <SupportNoticeCard key={index} notice={notice} />
      ))}
      {orderId && (
        <GlowCard radius={18} data-testid="ticket-order">
          <Row gap={12}>
            <Icon icon={OrdersIcon} size={22} color="readable-accent" />
            <Column grow gap={2}>
              <Text type="label-3" color="text-secondary">
                {copyText('سفارش')}
              </Text>
              <Text mono weight={700} lines={1} dir="ltr" align="end">
                {orderId}
              </Text>
            </Column>
          </Row>
        </GlowCard>
      )}
      {hasTopics ? (
        <Field icon={Tag} label={copyText('موضوع تیکت')} error={errors.get('category_id')}>
          <TopicSelector
            chosen={overview.categories.find(({ id }) => id === state.categoryId)}
            disabled={submitting}
            onPress={() => void ticket.chooseTopic(overview)}
          />
        </Field>
      ) : (
        <AppTextField
          data-testid="ticket-subject"
          label={copyText('موضوع')}
          hint={copyText('مثلاً: کد گیفت کارت فعال نمی‌شود')}
          value={state.subject}
          onChange={(text) => ticket.setSubject(text)}
          maxLength={longestSubject}
          enterKeyHint="next"
          error={errors.get('subject')}
        />
      )}
      <Field icon={MessageIcon} label={copyText('متن پیام')}>
        <AppTextField
          data-testid="ticket-body"
          hint={copyText('مشکل را با جزئیات بنویسید؛ اگر پیام خطا یا تصویری دارید پیوست کنید.')}
          value={state.body}
          onChange={(text) => ticket.setBody(text)}
          keepsDigits
          minLines={6}
          maxLines={14}
          maxLength={longestBody}
          disabled={submitting}
          error={errors.get('body') ?? (hasTopics ? errors.get('subject') : null)}
        />
      </Field>
      <AttachmentsField
        rules={overview.attachmentRules}
        files={state.files}
        error={errors.get('attachments')}
        disabled={submitting}
        onPick={() => void ticket.pickAttachments(overview)}
        onRemove={(index) => ticket.removeAttachment(index)}
      />
      <PrimaryButton
        data-testid="ticket-submit"
        label={copyText('ارسال تیکت')}
        icon={SendIcon}
        loading={submitting}
        onPress={() => void ticket.submit(overview)}
      />
      <Text type="body-3" align="center">
        {copyText('پاسخ‌ها در همین بخش و به‌صورت اعلان به شما اطلاع داده می‌شود.')}
      </Text>
    </Column>
  )
}

/**
 * Heading and error line for a control that does not bring both itself.
 */
interface FieldProps {
  icon: IconDrawing
  label: string
  /**
   * The topic passes its error here. The message does not, since its text field already shows one
   * and the text would appear twice.
   */
  error?: string
  children: ReactNode
}

function Field({ icon, label, error, children }: FieldProps) {
  return (
    <Column gap={8}>
      <Row gap={8}>
        <Icon icon={icon} size={18} color="readable-accent" />
        <Text type="label-1">{label}</Text>
      </Row>
      {children}
      <FieldError message={error} />
    </Column>
  )
}
