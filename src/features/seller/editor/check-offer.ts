/*
 * Checks a draft before it is sent and collects a message for each wrong field, under the keys by
 * which the form looks up errors. An empty map means that nothing was found wrong.
 */
import { looseIntOrNull } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { SellerOffer } from '../seller-offer.ts'
import { type OfferDraft, shownFields } from './offer-draft.ts'
import type { OfferFormData } from './offer-form-data.ts'

/** What is wrong, by the names under which the server would say it. */
export type OfferErrors = ReadonlyMap<string, string>

export function checkOffer(draft: OfferDraft, formData: OfferFormData, offer: SellerOffer | null): OfferErrors {
  const { texts, deliveryType } = draft
  const errors = new Map<string, string>()
  const refuseIf = (isWrong: boolean, key: string, message: string) => isWrong && errors.set(key, copyText(message))
  const isEmpty = (text: string) => text.trim() === ''

  // An existing offer keeps its product, so these checks would refuse its draft, where the
  // category is null.
  if (!offer) {
    const { category, catalogProduct, regionCode } = draft
    const isNew = category !== null && !catalogProduct
    refuseIf(!category, 'category', 'دسته‌بندی را انتخاب کنید.')
    refuseIf(isNew && isEmpty(texts.title), 'title', 'نام محصول را بنویسید.')
    refuseIf(isNew && category.valued && !regionCode, 'region', 'منطقه را انتخاب کنید.')
    refuseIf(isNew && category.valued && isEmpty(texts.faceValue), 'face_value', 'ارزش اسمی را بنویسید.')
  }

  refuseIf(isEmpty(texts.price), 'price_toman', 'قیمت را بنویسید.')

  if (deliveryType === 'manual') {
    // Text that gives no number counts as 0 and is refused as missing. With a limit of 48 hours,
    // 2880 minutes pass and 2881 don't.
    const minutes = looseIntOrNull(texts.etaMinutes) ?? 0
    const longest = formData.manualDeliveryMaxHours * 60
    refuseIf(minutes < 1, 'manual_eta_minutes', 'زمان تحویل را به دقیقه بنویسید.')
    if (minutes > longest) {
      errors.set('manual_eta_minutes', `${copyText('حداکثر')} ${longest} ${copyText('دقیقه')}`)
    }
  }

  const least = looseIntOrNull(texts.minQuantity) ?? 0
  const most = looseIntOrNull(texts.maxQuantity)
  refuseIf(least < 1, 'min_quantity', 'کمترین تعداد دست‌کم 1 است.')
  // Equal quantities pass; a least of 3 with a most of 2 is refused, and so is a most that can't
  // be read.
  refuseIf(most === null || most < least, 'max_quantity', 'بیشترین تعداد باید از کمترین تعداد کمتر نباشد.')

  for (const { key, label, type, required } of shownFields(draft, offer)) {
    const value = draft.attributes.get(key) ?? ''
    // A switch is exempt, since off is an answer, too.
    if (required && type !== 'bool' && isEmpty(String(value))) {
      errors.set(`attributes.${key}`, `${label} ${copyText('را وارد کنید.')}`)
    }
  }
  return errors
}
