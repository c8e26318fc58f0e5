import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { amountInputFormatter } from '#ui/fields/input-formatters.ts'
import { QuantityStepper } from '#ui/fields/QuantityStepper.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'

import type { MarketOffer } from '../records/market-offer.ts'
import { PriceProposalState } from './price-proposal-state.ts'

/** Lets a signed-in buyer propose a lower price. `onSent` hears that the seller has it. */
export const showPriceOfferProposal = (container: Container, offer: MarketOffer, onSent: () => void) =>
  showUserSheet(container, {
    title: `${copyText('پیشنهاد قیمت به')} ${offer.seller.name}`,
    build: (close) => {
      const finish = () => {
        onSent()
        close()
      }
      return <PriceOfferProposalSheet offer={offer} onSent={finish} />
    },
  })

interface PriceOfferProposalSheetProps {
  offer: MarketOffer
  onSent: () => void
}

function PriceOfferProposalSheet({ offer, onSent }: PriceOfferProposalSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ price, quantity, message, sending }, proposal] = useNotifier(
    () => new PriceProposalState(container, offer, onSent),
  )
  return (
    <Column gap={12}>
      <Text color="text-secondary">
        {copyText(
          'قیمت پیشنهادی خود را برای هر عدد بنویسید. اگر فروشنده بپذیرد، تا مدت کوتاهی می‌توانید با همین قیمت خرید کنید.',
        )}
      </Text>
      <LabelValueRow label={copyText('قیمت فعلی')}>
        <MoneyText money={offer.price} />
      </LabelValueRow>
      <AppTextField
        data-testid="proposal-price"
        label={copyText('قیمت پیشنهادی هر عدد (تومان)')}
        value={price}
        onChange={(text) => proposal.change({ price: text })}
        formatters={[amountInputFormatter]}
        dir="ltr"
        inputMode="numeric"
      />
      <QuantityStepper
        quantity={quantity}
        min={1}
        max={Math.max(offer.maxQuantity, 1)}
        onChange={(next) => proposal.change({ quantity: next })}
      />
      <AppTextField
        label={copyText('پیام به فروشنده (اختیاری)')}
        value={message}
        onChange={(text) => proposal.change({ message: text })}
        minLines={3}
        maxLines={3}
        maxLength={500}
      />
      <AppButton
        data-testid="proposal-send"
        label={copyText('ارسال پیشنهاد')}
        loading={sending}
        onPress={() => void proposal.submit()}
      />
    </Column>
  )
}
