/*
 * Shows a priced quote for confirmation and leads either to an order or to sign-in. The countdown
 * to the quote's expiry feeds both the total and the confirm button, while QuoteSheetState sends
 * the order and reports back through finish. Whether the variant asks for an account key decides
 * if the sheet speaks of a transfer.
 */
import { useCountdown } from '#core/api/use-countdown.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import type { Quote } from '#features/orders/quote.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { SignInIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GiftCardProduct, ProductVariant } from '../product/gift-card-product.ts'
import { IrreversibleTransferNotice } from './IrreversibleTransferNotice.tsx'
import { accountKeysOf } from './product-fields.ts'
import { QuoteDetails } from './QuoteDetails.tsx'
import { QuoteTotal } from './QuoteTotal.tsx'
import { type QuoteSheetResult, QuoteSheetState } from './quote-sheet-state.ts'

interface QuoteSheetProps {
  product: GiftCardProduct
  quote: Quote
  variant: ProductVariant
  attempt: OrderAttempt
  /**
   * Called with 'signIn' from the sign-in button, with the order's id after success, and with
   * nothing when the price no longer holds.
   */
  finish: (result?: QuoteSheetResult) => void
}

export function QuoteSheet({ product, quote, variant, attempt, finish }: QuoteSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const isSignedIn = useIsSignedIn()
  // At 0 the confirm button gets no handler, so an expired price cannot be confirmed from here,
  // although the sheet stays open.
  const secondsLeft = useCountdown({ until: quote.expiresAt })
  const [{ busy }, sheet] = useNotifier(() => new QuoteSheetState(container, quote.id, attempt, finish))
  const accountKeys = accountKeysOf(variant.requiredFields)
  // One required field of the public key type is enough. It adds the warning, which must stay
  // below QuoteDetails because its text points up to the account, and changes the button to say
  // that the account is charged.
  const isTransfer = accountKeys.length > 0

  return (
    <Column gap={12}>
      <QuoteDetails productName={product.summary.name} quote={quote} accountKeys={accountKeys} />
      <QuoteTotal total={quote.total} secondsLeft={secondsLeft} />
      {isTransfer && <IrreversibleTransferNotice />}
      {isSignedIn ? (
        <PrimaryButton
          data-testid="quote-confirm"
          label={copyText(isTransfer ? 'پرداخت و شارژ حساب' : 'ثبت سفارش و پرداخت')}
          onPress={secondsLeft > 0 ? () => void sheet.confirm() : undefined}
          loading={busy}
        />
      ) : (
        <>
          <Text color="text-secondary">
            {copyText('برای ثبت سفارش وارد حساب خود شوید؛ پس از ورود، قیمت برای حساب شما دوباره گرفته می‌شود.')}
          </Text>
          <PrimaryButton
            data-testid="quote-sign-in"
            icon={SignInIcon}
            label={copyText('ورود و ثبت سفارش')}
            onPress={() => finish('signIn')}
          />
        </>
      )}
    </Column>
  )
}
