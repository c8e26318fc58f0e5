import type { CopyText } from '#core/theme/copy-text.ts'
import type { KycStatus } from '../account-summary.ts'

const statusLabels = new Map([
  ['required', 'در انتظار شما'],
  ['in_progress', 'در حال انجام'],
  ['submitted', 'در انتظار بررسی'],
  ['under_review', 'در حال بررسی'],
  ['verified', 'تأیید شده'],
  ['rejected', 'تأیید نشد'],
  ['resubmission_required', 'نیازمند ارسال مجدد'],
  ['cancelled', 'لغو شده'],
])

/** The server's wording, or else ours. */
export const kycStatusLabel = ({ label, status }: KycStatus, copyText: CopyText): string =>
  label || copyText(statusLabels.get(status) ?? '')

export function kycBannerTitle({ status, isPendingReview }: KycStatus): string {
  if (isPendingReview) return 'احراز هویت در انتظار بررسی'
  if (status === 'rejected') return 'احراز هویت تأیید نشد'
  return status === 'resubmission_required' ? 'ارسال مجدد مدارک' : 'احراز هویت لازم است'
}

export function kycBannerMessage({ status, isPendingReview, note }: KycStatus, copyText: CopyText): string {
  if (isPendingReview) {
    return copyText('اطلاعات شما دریافت شد. پس از بررسی، سفارش‌های شما به‌صورت خودکار ادامه پیدا می‌کنند.')
  }
  const isRejected = status === 'rejected'
  if (note) {
    const lead = isRejected ? 'متأسفانه احراز هویت شما تأیید نشد:' : 'بررسی مدارک شما کامل نشد:'
    return `${copyText(lead)} ${note}`
  }
  return isRejected
    ? copyText('متأسفانه احراز هویت شما تأیید نشد. برای راهنمایی با پشتیبانی در تماس باشید.')
    : copyText(
        'برای تکمیل و تحویل سفارش‌ها، لازم است هویت شما بررسی شود: عکس مدرک هویتی، عکس روی کارت بانکی و یک ویدئوی کوتاه از خودتان. این فرایند تنها چند مرحلهٔ کوتاه دارد.',
      )
}

export function kycActionLabel({ status, actionRequired }: KycStatus): string {
  if (!actionRequired) return 'مشاهدهٔ وضعیت'
  if (status === 'resubmission_required') return 'ارسال مجدد مدارک'
  return status === 'in_progress' ? 'ادامهٔ احراز هویت' : 'شروع احراز هویت'
}
