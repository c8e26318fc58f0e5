/*
 * Shows one button that moves on with the form: ask the price, then sign in, then sell. Which one
 * it is follows from the quote and the session at each render, with no step stored. A quote that
 * runs out therefore brings the first button back.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OrdersIcon, SellIcon, SignInIcon } from '#ui/icons.tsx'
import type { SellCodeFormState } from './sell-code-form-state.ts'
import { hasUsableQuote, type SellCodeFormValues } from './sell-code-form-values.ts'

interface SellButtonProps {
  state: SellCodeFormValues
  form: SellCodeFormState
  /** Whether there is anything to ask the price of. */
  canAsk: boolean
}

/** The form's next step: the price, the sign-in or the sale. */
export function SellButton({ state, form, canAsk }: SellButtonProps) {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  // Comes before the sign-in check, so a guest sees the price first. While canAsk is false the
  // button has no onPress.
  if (!hasUsableQuote(state)) {
    return (
      <AppButton
        data-testid="sell-quote"
        label={state.held ? copyText('به‌روزرسانی مبلغ دریافتی') : copyText('مشاهدهٔ مبلغ دریافتی')}
        icon={OrdersIcon}
        loading={state.quoting}
        onPress={canAsk ? () => void form.requestQuote() : undefined}
      />
    )
  }
  if (!isSignedIn) {
    return (
      <AppButton
        data-testid="sell-sign-in"
        label={copyText('ورود و ثبت فروش')}
        icon={SignInIcon}
        haptic
        onPress={() => void form.signInToSell()}
      />
    )
  }
  // Stays pressable with fields missing: submit does the checks and puts the errors into the
  // state.
  return (
    <AppButton
      data-testid="sell-submit"
      label={copyText('ثبت درخواست فروش')}
      icon={SellIcon}
      haptic
      loading={state.submitting}
      onPress={() => void form.submit()}
    />
  )
}
