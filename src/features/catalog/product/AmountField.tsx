/*
 * Lets the buyer type or pick an amount when the chosen variant leaves it open. Typed text and
 * quick amounts both go to the form's setAmount, and the value comes back through the props, so no
 * state is held here.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { decimalFormatters } from '#ui/fields/input-formatters.ts'
import { QuickAmounts } from '#ui/fields/QuickAmounts.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { ProductVariant } from './gift-card-product.ts'
import type { GiftCardProductState } from './gift-card-product-state.ts'

interface AmountFieldProps {
  variant: ProductVariant | undefined
  amount: string
  error: string | null
  form: GiftCardProductState
}

/** The amount to buy, where the buyer chooses it. */
export function AmountField({ variant, amount, error, form }: AmountFieldProps) {
  const copyText = useCopyText()
  // With no variant, or one of a fixed face amount, there is nothing to type, but the error still
  // needs a place to show.
  if (!variant || variant.faceAmount !== null) return <FieldError message={error} />
  const { faceCurrency: currency, min, max, decimals, quickAmounts } = variant
  // Needs both bounds: if either is null, hint and note are left out together. Comparing with null
  // keeps a minimum of 0 valid, so 0 and 50 give a hint from 0 to 50.
  const limits = min !== null && max !== null ? { min, max, currency } : undefined
  return (
    <Column gap={8}>
      <AppTextField
        data-testid="product-amount"
        dir="ltr"
        label={wrapLtrRuns(copyText('مقدار ({currency})', { currency }))}
        value={amount}
        onChange={(text) => form.setAmount(text)}
        error={error}
        inputMode={decimals > 0 ? 'decimal' : 'numeric'}
        formatters={decimalFormatters(decimals)}
        {...(limits && {
          hint: wrapLtrRuns(copyText('{min} تا {max}', limits)),
          note: wrapLtrRuns(copyText('حداقل {min} و حداکثر {max} {currency}', limits)),
        })}
      />
      <QuickAmounts amounts={quickAmounts} selected={amount} onSelect={(quick) => form.setAmount(quick)} />
    </Column>
  )
}
