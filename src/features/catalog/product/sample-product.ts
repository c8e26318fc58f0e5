import { samplePrice, skeletonGiftCardJson } from '../sample-products.ts'
import { GiftCardProduct } from './gift-card-product.ts'

/**
 * Listed first and used by every variant below, so chosenVariant without a choice lands on this
 * region and on the card of 5.
 */
const unitedStates = { code: 'US', flag: '🇺🇸', name: 'آمریکا', count: 4 }
const unitedKingdom = { code: 'GB', flag: '🇬🇧', name: 'انگلستان', count: 3 }

/** A made-up product, drawn as a skeleton while the real one loads. */
export const skeletonGiftCardProduct = GiftCardProduct.fromJson({
  ...skeletonGiftCardJson(0),
  summary: 'گیفت کارت اپل برای شارژ اپل آیدی در ریجن‌های مختلف: خرید از App Store، اشتراک iCloud و Apple Music.',
  description:
    'کد را در App Store وارد می‌کنید و مبلغ بلافاصله به موجودی اپل آیدی اضافه می‌شود.\nریجن را هم‌ریجن با حساب خودتان انتخاب کنید.',
  regions: [unitedStates, unitedKingdom],
  variants: ['5', '10', '25', '50'].map((amount, index) => ({
    id: `VAR-PLACEHOLDER${index}`,
    sku: `placeholder-${amount}`,
    label: `${amount} دلار`,
    region: unitedStates,
    face_currency: 'USD',
    face_amount: amount,
    quick_amounts: [],
    required_fields: [],
    in_stock: true,
    indicative_price: samplePrice,
    delivery_eta: 'تحویل آنی و خودکار پس از پرداخت.',
  })),
  delivery: { instant: true },
  price_note: 'قیمت نهایی پیش از پرداخت محاسبه و به شما نشان داده می‌شود.',
})
