/*
 * Draws the form in which a gift card code is sold: the amount, a quote or the general rate, the
 * code and the payout details, with the button in the footer. SellCodeFormState owns what is
 * entered; the fields show its values and report each change back to it. Whether there is a
 * current quote decides what stands around the amount field.
 */
import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { allowOnly } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { PayoutSection } from './form/PayoutSection.tsx'
import { SellAmountField } from './form/SellAmountField.tsx'
import { SellButton } from './form/SellButton.tsx'
import { SellQuoteCard } from './form/SellQuoteCard.tsx'
import { SellRateCard } from './form/SellRateCard.tsx'
import { type SellCodeFormInput, SellCodeFormState } from './form/sell-code-form-state.ts'
import { currentQuote } from './form/sell-code-form-values.ts'

/**
 * Adds only the header to what the form state takes, so the remaining props can be passed on to it
 * whole.
 */
interface SellCodeFormProps extends SellCodeFormInput {
  /** Stands above the form. */
  header: ReactNode
}

/**
 * Lets through Latin letters, the digits 0 to 9, the underscore and the hyphen. In "AB 12-x" only
 * the space falls outside, and so would Persian digits. Kept outside the component so that each
 * render passes the same array.
 */
const codeFormatters = [allowOnly(/[\w-]/)]

/** The sell side of a product: from the amount of the user's gift card to the payout for its code. */
export function SellCodeForm({ header, ...input }: SellCodeFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // The first of the pair holds the values to draw, the second is the notifier whose methods the
  // fields call.
  const [state, form] = useNotifier(() => new SellCodeFormState(container, navigator, input))
  const { sell } = input
  const { code, errors, refusals, secondsLeft } = state
  // Decides two places at once. With a quote, the rate card above goes and the quote card with its
  // countdown stands under the amount; without one, the rate card returns and that place is left
  // for the quote's error.
  const quote = currentQuote(state)
  // The ref goes on the box around the fields, so the header and the footer lie outside of what it
  // covers.
  const fields = useRefusalReveal(refusals)

  // An empty variantId turns off canAsk for the button, while the form itself is still drawn.
  return (
    <PageBody footer={<SellButton state={state} form={form} canAsk={sell.variantId !== ''} />}>
      {header}
      <div ref={fields}>
        {!quote && <SellRateCard sell={sell} />}
        <SectionTitle title={copyText('مقدار فروش')} />
        <Column gap={12}>
          <SellAmountField sell={sell} amount={state.amount} error={errors.amount} form={form} />
          {quote ? (
            <SellQuoteCard quote={quote} secondsLeft={secondsLeft} />
          ) : (
            <FieldError message={errors.quote} data-testid="sell-quote-error" />
          )}
        </Column>
        <SectionTitle title={copyText('کد گیفت کارت')} />
        <AppTextField
          data-testid="sell-voucher"
          label={copyText('کد گیفت کارت')}
          note={sell.voucherHelp}
          value={code}
          onChange={(text) => form.setCode(text)}
          error={errors.code}
          dir="ltr"
          mono
          formatters={codeFormatters}
          maxLength={128}
          enterKeyHint="done"
        />
        <PayoutSection sell={sell} state={state} form={form} />
      </div>
    </PageBody>
  )
}
