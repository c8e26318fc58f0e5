/** The text on both sides of a number. */
export interface Place {
  before: string
  after: string
}

/** In the same clause, with at most other numbers of the kind between: "شمارهٔ سفارش شما ۴۵۲۳۱ یا ۴۵۲۳۲". */
const names =
  /(?<!\p{L})(?:شماره|کد|رمز|پین|تلفن|موبایل|همراه|فکس|نمابر|واتس‌?اپ|شناسه|سریال|حساب|کارت|شبا|بارکد)(?:ٔ|‌?های?|‌?ی)?(?!\p{L})(?:\s\d+ رقمی)?[^\d.!؟،\n]{0,30}(?:\d+\s?(?:و|یا|،)?\s?)*$/u
/** Right before it. */
const things = /(?<!\p{L})(?:سفارش|فاکتور|پرونده|قبض|اشتراک|پرواز|مرسوله|چک|پرسنلی)ٔ?\s+$/u
const calls = /^\s?(?:هم\s)?(?:تماس|زنگ|پیامک|پیام)(?!\p{L})/u

const amounts =
  /(?<!\p{L})(?:مبلغ|قیمت|هزینه|سال|جمع|مانده|موجودی|بدهی|حقوق|جمعیت|تعداد|ارزش|حدود)ٔ?\s(?:\p{L}+\s){0,2}:?\s?$/u
const units =
  /^[\s‌]?(?:تومان|تومن|ریال|نفر|هزار|میلیون|میلیارد|عدد|تا|دلار|یورو|درهم|لیر|درصد|متر|کیلو|کیلومتر|کیلوگرم|گرم|لیتر|سال|ماه|روز|ساعت|دقیقه|بار|مشتری|کاربر|دنبال‌?کننده|بازدید|امتیاز|قدم|کالری|بسته|سهم)ی?(?!\p{L})/u

export const isCounted = (after: string): boolean => units.test(after)

/** Digits that name something, such as a code. Length alone decides nothing: "۲۵۰۰۰۰۰۰ تومان" is a price. */
export function isNamed(digits: string, place: Place): boolean {
  if (/^0\d/.test(digits)) return true
  const { before, after } = place
  const isCalled = [names, things, /[a-z]-?$/i].some((name) => name.test(before))
  // «قبض ۱۲۳۴۵۶۷ تا ۳۰ آبان»
  const isAmount = isCounted(after) && !(isCalled && /^\s?تا\s/.test(after))
  if (!/^\d{4,}$/.test(digits) || isAmount || digits.endsWith('000') || amounts.test(before)) return false
  return digits.length > 6 || isCalled || calls.test(after)
}
