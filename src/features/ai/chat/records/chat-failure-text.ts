/*
 * Turns the failure code of a reply into a sentence for the user. Pictures have their own words
 * for some codes, and an unknown or missing code gets a general sentence.
 */
import { copyText } from '#core/theme/copy-text.ts'

const failureTexts = new Map([
  ['generation_failed', 'تولید پاسخ ممکن نشد و اعتبار رزروشده آزاد شد.'],
  ['request_under_review', 'نتیجهٔ درخواست در حال بررسی است و اعتبار دوباره کسر نمی‌شود.'],
  ['research_verification_unavailable', 'بررسی منابع در حال حاضر ممکن نیست. کمی بعد دوباره تلاش کنید.'],
  ['stream_failed', 'پاسخ به‌طور کامل دریافت نشد. دوباره تلاش کنید.'],
  ['connection_lost', 'اتصال در میانهٔ پاسخ قطع شد. آخرین وضعیت گفت‌وگو را دریافت می‌کنیم.'],
])

/**
 * Overrides for picture replies only; codes absent here use the general table.
 */
const imageFailureTexts = new Map([
  ['generation_failed', 'ساخت تصویر انجام نشد و اعتبار رزروشده آزاد شد.'],
  ['request_under_review', 'تصویر ساخته شد اما ذخیره‌سازی آن کامل نشد. در حال بازیابی هستیم.'],
])

/** Why a reply failed, in words. */
export function chatFailureText(code: string | null, imageReply: boolean): string {
  // For a picture, "stream_failed" misses the first table and is found in the second. A null code
  // is looked up as an empty string, which neither table has.
  const text = (imageReply && imageFailureTexts.get(code ?? '')) || failureTexts.get(code ?? '')
  return copyText(text ?? 'پاسخ کامل نشد. دوباره تلاش کنید.')
}
