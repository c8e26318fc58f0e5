/*
 * Shows one text field for each unit that still has to be delivered by hand, a note for the buyer
 * and the button that sends them. The card keeps no text itself: keystrokes go to `page.write` and
 * `page.setNote`, and come back through `state`. What was typed therefore does not depend on this
 * card staying on the screen.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { SendIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import type { SellerOrderPageState } from './seller-order-page-state.ts'
import { unitName, unitsToDeliver } from './units-to-deliver.ts'

interface DeliveryCardProps {
  order: MarketOrder
  /**
   * The values are taken from the page state's own type, so the two cannot drift apart.
   */
  state: SellerOrderPageState['state']
  page: SellerOrderPageState
}

/** Where the seller writes the code or the data that the buyer gets for each unit. */
export function DeliveryCard({ order, state, page }: DeliveryCardProps) {
  const copyText = useCopyText()
  // `contents` maps a unit's id to its text. A unit without an entry shows an empty field, and a
  // text stays with its unit when other units leave the list.
  const { contents, note, error, busy } = state
  // Worked out from the order at each render, so a reloaded order with fewer waiting units shows
  // fewer fields. When none is left, a line says so and the button gets no `onPress`, which keeps
  // `deliver` from being called with nothing to deliver.
  const pending = unitsToDeliver(order)
  return (
    <SectionCard title={copyText('تحویل دستی')}>
      <Column gap={16}>
        <Text color="text-secondary">
          {copyText('برای هر واحد، کد یا اطلاعاتی را که خریدار لازم دارد بنویسید. فقط خریدار آن را می‌بیند.')}
        </Text>
        {order.manualDeadlineAt && (
          <Text color="warning">
            {`${copyText('مهلت تحویل')}: ${formatJalaliLongDateTime(order.manualDeadlineAt)}`}
          </Text>
        )}
        {pending.length === 0 && <Text color="text-muted">{copyText('همهٔ واحدهای این سفارش تحویل شده است.')}</Text>}
        {pending.map((waiting) => (
          <AppTextField
            key={waiting.unit.id}
            data-testid={`deliver-${waiting.unit.index}`}
            label={unitName(copyText, order, waiting)}
            value={contents.get(waiting.unit.id) ?? ''}
            onChange={(text) => page.write(waiting.unit.id, text)}
            dir="ltr"
            mono
            keepsDigits
            minLines={2}
            maxLines={6}
            textStyle={{ letterSpacing: 0.3 }}
          />
        ))}
        <AppTextField
          data-testid="deliver-note"
          label={copyText('یادداشت برای خریدار (اختیاری)')}
          value={note}
          onChange={(text) => page.setNote(text)}
          keepsDigits
          minLines={2}
          maxLines={5}
          maxLength={1000}
        />
        <FormErrorBanner message={error} />
        <AppButton
          data-testid="deliver-send"
          icon={SendIcon}
          label={copyText('ثبت تحویل')}
          haptic
          loading={busy}
          onPress={pending.length > 0 ? () => void page.deliver(order) : undefined}
        />
      </Column>
    </SectionCard>
  )
}
