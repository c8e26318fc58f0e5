/*
 * Starts the two ways to an alert. For a price, a sheet first asks for the amount and
 * `PriceAlertState` sends it; for stock there is nothing to ask, so the request goes out at once
 * with a notice. Both end in `createAlert`.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { amountInputFormatter } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import { createAlertWithNotice } from './create-alert.ts'
import { PriceAlertState } from './price-alert-state.ts'

/** For a signed-in user: asks below which price they want to hear of a product. */
export const createPriceAlertFlow = (container: Container, productSlug: string) =>
  showUserSheet(container, {
    title: copyText('هشدار کاهش قیمت'),
    build: (close) => <PriceAlertSheet productSlug={productSlug} close={close} />,
  })

/** For a signed-in user who wants to hear when a product is there again. */
export const createStockAlertFlow = (container: Container, productSlug: string) =>
  createAlertWithNotice(container, { productSlug, type: 'stock' })

function PriceAlertSheet({ productSlug, close }: { productSlug: string; close: () => void }) {
  // Hides the imported `copyText` within this component. The import serves the sheet's title,
  // which is set outside of a component, where hooks cannot be called.
  const copyText = useCopyText()
  const container = useContainer()
  // `target` is the text as the field shows it, after the formatter; no number is made of it here.
  const [{ target, saving }, alert] = useNotifier(() => new PriceAlertState(container, productSlug, close))
  // Used by the field and by the button. The button is off while there is no target but the field
  // can still submit, so `PriceAlertState.submit` has to check for that itself.
  const submit = () => void alert.submit()
  return (
    <Column gap={16}>
      <Text color="text-secondary">
        {copyText('وقتی ارزان‌ترین پیشنهاد به این قیمت یا کمتر رسید، به شما خبر می‌دهیم.')}
      </Text>
      <AppTextField
        data-testid="price-alert-target"
        label={copyText('قیمت هدف (تومان)')}
        value={target}
        onChange={(text) => alert.setTarget(text)}
        onSubmit={submit}
        formatters={[amountInputFormatter]}
        dir="ltr"
        inputMode="numeric"
        autoFocus
      />
      <AppButton
        data-testid="price-alert-save"
        label={copyText('ثبت هشدار')}
        loading={saving}
        onPress={target ? submit : undefined}
      />
    </Column>
  )
}
