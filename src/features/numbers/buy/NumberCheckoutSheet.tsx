import { navigateTo } from '#core/navigation/navigate-to.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { CheckoutResult } from '#features/orders/checkout-sheet-state.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { NumberCountry, NumberService } from '../number-offer.ts'
import { serviceCountriesProvider } from '../providers.ts'
import { CheckoutSummary } from './CheckoutSummary.tsx'
import { HowItWorksBox } from './HowItWorksBox.tsx'
import { NumberOrderError } from './NumberOrderError.tsx'
import { NumberCheckoutSheetState } from './number-checkout-sheet-state.ts'
import { isBlocking } from './number-order-error-notice.ts'

export interface NumberCheckout {
  /** As the countries' page was opened: a slug or an id. */
  serviceKey: string
  service: NumberService
  country: NumberCountry
  notice: string | null
  attempt: OrderAttempt
}

interface NumberCheckoutSheetProps extends NumberCheckout {
  finish: (result?: CheckoutResult) => void
}

export function NumberCheckoutSheet(props: NumberCheckoutSheetProps) {
  const { serviceKey, service, country, notice, attempt, finish } = props
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const latest = useWatch(serviceCountriesProvider(serviceKey))
  const [{ busy, error }, sheet] = useNotifier(
    () =>
      new NumberCheckoutSheetState(
        container,
        { serviceKey, serviceId: service.id, countryId: country.id, attempt },
        finish,
      ),
  )
  // The price may have changed since the sheet was opened.
  const { price } = latest.value?.countries.find(({ id }) => id === country.id) ?? country
  const openActiveNumbers = () => {
    finish()
    navigateTo(navigator, '/orders?family=virtual_number')
  }
  return (
    <Column gap={16}>
      <CheckoutSummary service={service} country={country} price={price} />
      <HowItWorksBox />
      {notice && <Text color="text-secondary">{notice}</Text>}
      {error && <NumberOrderError error={error} openActiveNumbers={openActiveNumbers} />}
      {error && isBlocking(error.kind) ? (
        <AppButton variant="secondary" label={copyText('بستن')} onPress={() => finish()} />
      ) : (
        <Column gap={8}>
          <AppButton
            haptic
            data-testid="number-buy"
            icon={CardIcon}
            label={copyText('خرید و پرداخت')}
            loading={busy || latest.loading}
            onPress={price ? () => void sheet.submitNumberOrder(price) : undefined}
          />
          <Text type="body-3" color="text-muted" align="center">
            {copyText('با ادامه، قیمت نهایی پیش از پرداخت دوباره بررسی می‌شود.')}
          </Text>
        </Column>
      )}
    </Column>
  )
}
