/*
 * Lets the user type or pick the gift card's amount: the field and the quick amounts both report
 * to form.onAmountChanged, so a picked amount also drops a quote that was given for another one.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { decimalFormatters } from '#ui/fields/input-formatters.ts'
import { QuickAmounts } from '#ui/fields/QuickAmounts.tsx'
import type { SellConfig } from '../sell-config.ts'
import type { SellCodeFormState } from './sell-code-form-state.ts'

interface SellAmountFieldProps {
  sell: SellConfig
  /**
   * The text as it stands in the field; the form normalises it before it compares or sends it.
   */
  amount: string
  error: string | undefined
  form: SellCodeFormState
}

/** How much the gift card is worth. */
export function SellAmountField({ sell, amount, error, form }: SellAmountFieldProps) {
  const copyText = useCopyText()
  const { faceCurrency, min, max, decimals, quickAmounts } = sell
  // Ends the note on the bounds: min '10' and max '500' name both, max null leaves the minimum
  // alone. Without a minimum the field gets neither hint nor note.
  const upTo = max === null ? '' : copyText(' و حداکثر ') + max
  return (
    <>
      <AppTextField
        data-testid="sell-amount"
        label={`${copyText('مقدار (')}${wrapLtrRuns(faceCurrency)})`}
        value={amount}
        onChange={(text) => form.onAmountChanged(text)}
        error={error}
        dir="ltr"
        inputMode={decimals > 0 ? 'decimal' : 'numeric'}
        enterKeyHint="done"
        formatters={decimalFormatters(decimals)}
        {...(min !== null && {
          hint: max === null ? undefined : wrapLtrRuns(min + copyText(' تا ') + max),
          note: wrapLtrRuns(`${copyText('حداقل ')}${min}${upTo} ${faceCurrency}`),
        })}
      />
      <QuickAmounts amounts={quickAmounts} selected={amount} onSelect={(quick) => form.onAmountChanged(quick)} />
    </>
  )
}
