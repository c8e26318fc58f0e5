/*
 * Asks the buyer for a reason, a description, the affected units and attachments, and sends them
 * as a dispute about the order. The flow function opens the sheet and waits for the id of the
 * dispute; the form passes its close function to the report state, which delivers that id. Every
 * field reads from that state and writes back through its methods, so the form keeps nothing
 * itself.
 */
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import { defaultAttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { AttachIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { disputeLocation } from '../locations.ts'
import type { MarketOrder } from '../records/market-order.ts'
import { OrderProblemState } from './order-problem-state.ts'

/** Lets the buyer report what is wrong with an order, and goes on to the dispute that follows. */
export async function reportProblemFlow(container: Container, navigator: Navigator, order: MarketOrder) {
  // The type argument is the dispute's id, which is the sheet's result.
  const disputeId = await showUserSheet<string>(container, {
    title: copyText('گزارش مشکل سفارش'),
    build: (close) => <OrderProblemSheet order={order} close={close} />,
  })
  // A sheet that ends without an id gives undefined, and the user then stays on the page they came
  // from.
  if (disputeId !== undefined) void navigator.push(disputeLocation(disputeId))
}

interface OrderProblemSheetProps {
  order: MarketOrder
  /**
   * Closing from inside the form requires a dispute id, so the form cannot close itself this way
   * without a result.
   */
  close: (disputeId: string) => void
}

function OrderProblemSheet({ order, close }: OrderProblemSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The close function goes to the state and not to the button, because the id is known only after
  // the report has been sent.
  const [state, report] = useNotifier(() => new OrderProblemState(container, order, close))
  // The reason starts the whole thing: while it is null the send button has no press handler. The
  // description's minimum of 10 characters is merely announced by the note here, while the field
  // itself caps the text at 3000.
  const { reason, text, files, unitIds, sending } = state
  // Units of all items are merged into one list. An order with 2 units in one item and 1 in
  // another offers three chips, while an order with a single unit shows no choice, since there is
  // nothing to tell apart. Selection goes by unit id, and the index is just the label.
  const units = order.items.flatMap((item) => item.units)
  return (
    <Column gap={12}>
      <Text type="body-3" color="text-muted">
        {copyText(
          'مشکل را دقیق بنویسید و اگر می‌توانید تصویر خطا را پیوست کنید. سهم فروشنده تا روشن شدن پرونده مسدود می‌ماند.',
        )}
      </Text>
      <OptionSelect
        data-testid="problem-reason"
        label={copyText('علت')}
        options={order.disputeReasons}
        selected={reason}
        onSelect={(key) => report.chooseReason(key)}
      />
      <AppTextField
        data-testid="problem-text"
        label={copyText('شرح مشکل')}
        note={copyText('دست‌کم 10 حرف')}
        value={text}
        onChange={(typed) => report.setText(typed)}
        keepsDigits
        minLines={2}
        maxLines={5}
        maxLength={3000}
      />
      {units.length > 1 && (
        <Column gap={8}>
          <Text type="label-2">{copyText('کدام موارد مشکل دارند؟ (اختیاری)')}</Text>
          <Row gap={8} wrap>
            {units.map(({ id, index }) => (
              <SelectChip
                key={id}
                data-testid={`problem-unit-${index}`}
                label={`#${index}`}
                selected={unitIds.includes(id)}
                onPress={() => report.toggleUnit(id)}
              />
            ))}
          </Row>
        </Column>
      )}
      <Column gap={8} align="start">
        {files.length > 0 && <AttachmentChips files={files} onRemove={(index) => report.removeAttachment(index)} />}
        <Row flush="start">
          <AppButton
            data-testid="problem-attach"
            variant="ghost"
            fullWidth={false}
            icon={AttachIcon}
            label={copyText('پیوست تصویر یا فایل')}
            onPress={() => void report.pickAttachments(defaultAttachmentRules)}
          />
        </Row>
      </Column>
      <AppButton
        data-testid="problem-send"
        label={copyText('ثبت پرونده')}
        loading={sending}
        onPress={reason === null ? undefined : () => void report.sendMessage()}
      />
    </Column>
  )
}
