import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier, useNotifierState, useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { QuantityStepper } from '#ui/fields/QuantityStepper.tsx'
import { CardIcon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { productDetailProvider } from '../market-repository.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import type { MarketProduct } from '../records/market-product.ts'
import type { MarketCheckout } from './market-checkout.ts'
import { OfferPurchaseState } from './offer-purchase-state.ts'
import { purchaseQuantity } from './purchase-quantity.ts'

interface OfferPurchase {
  /** As the product's page was opened. */
  slug: string
  offer: MarketOffer
  product: MarketProduct
  /** The page's own, so that another try after a lost answer makes no second order. */
  checkout: MarketCheckout
}

/** Lets a signed-in buyer choose how many, orders, and leads on to the payment. */
export const showOfferPurchase = (container: Container, purchase: OfferPurchase) =>
  showUserSheet(container, {
    title: `${copyText('خرید از')} ${purchase.offer.seller.name}`,
    build: (close) => <OfferPurchaseSheet {...purchase} close={close} />,
  })

function OfferPurchaseSheet({ slug, offer, product, checkout, close }: OfferPurchase & { close: () => void }) {
  const copyText = useCopyText()
  const { busy } = useNotifierState(checkout)
  const latest = useWatch(productDetailProvider(slug))
  // It may have changed since the sheet was opened. The quantity stays: another one would be another order.
  const { price } = latest.value?.offers.find(({ id }) => id === offer.id) ?? offer
  const { min, max } = purchaseQuantity(offer)
  const container = useContainer()
  const [{ quantity, coupon }, purchase] = useNotifier(() => new OfferPurchaseState(container, offer, checkout, close))
  return (
    <Column gap={12}>
      <Text type="heading-5">{product.title}</Text>
      <div>
        <LabelValueRow label={copyText('قیمت هر عدد')}>
          <MoneyText money={price} />
        </LabelValueRow>
        <LabelValueRow label={copyText('تحویل')}>
          <Text>
            {copyText(offer.deliveryType === 'instant' ? 'آنی، بلافاصله پس از پرداخت' : 'دستی، توسط فروشنده')}
          </Text>
        </LabelValueRow>
      </div>
      <div>
        <QuantityStepper
          data-testid="purchase-quantity"
          quantity={quantity}
          min={min}
          max={max}
          onChange={(next) => purchase.setQuantity(next)}
        />
        <Text type="body-3" color={quantity < min ? 'danger' : 'text-secondary'}>
          {`${copyText('حداقل')} ${min}، ${copyText('حداکثر')} ${max}`}
        </Text>
      </div>
      {coupon === undefined ? (
        <AppButton
          variant="ghost"
          icon={TagIcon}
          data-testid="purchase-coupon-open"
          label={copyText('کد تخفیف دارید؟')}
          onPress={() => purchase.setCoupon('')}
        />
      ) : (
        <AppTextField
          // One that was typed earlier needs no keyboard.
          autoFocus={coupon === ''}
          data-testid="purchase-coupon"
          label={copyText('کد تخفیف فروشنده')}
          value={coupon}
          onChange={(text) => purchase.setCoupon(text)}
          dir="ltr"
          autoCapitalize="characters"
          enterKeyHint="done"
        />
      )}
      <Text type="body-3" color="text-secondary">
        {copyText('مبلغ نهایی (با تخفیف تعدادی و کد تخفیف) در مرحلهٔ بعد، پیش از پرداخت نمایش داده می‌شود.')}
      </Text>
      <AppButton
        haptic
        data-testid="purchase-continue"
        icon={CardIcon}
        label={copyText('ادامه و پرداخت')}
        loading={busy}
        onPress={quantity < min ? undefined : () => void purchase.order(price)}
      />
    </Column>
  )
}
