/** With what is worth telling about such goods. */
export const categories = [
  { key: 'fashion', label: 'پوشاک و کیف و کفش', hint: 'جنس: چرم طبیعی\nرنگ: مشکی، عسلی\nسایز: ۳۶ تا ۴۲' },
  { key: 'food', label: 'خوراکی', hint: 'وزن: ۲۵۰ گرم\nطعم: شکلاتی\nنگهداری: در جای خشک و خنک' },
  { key: 'beauty', label: 'آرایشی و بهداشتی', hint: 'حجم: ۵۰ میلی‌لیتر\nمناسب: پوست خشک\nکشور: ایران' },
  { key: 'home', label: 'خانه و دکور', hint: 'جنس: چوب گردو\nابعاد: ۴۰ در ۳۰ سانتی‌متر\nرنگ: طبیعی' },
  { key: 'electronics', label: 'کالای دیجیتال', hint: 'اتصال: بلوتوث ۵٫۳\nباتری: ۳۰ ساعت\nگارانتی: ۱۸ ماه' },
  { key: 'digital', label: 'محصول دیجیتال', hint: 'کاربرد: شارژ حساب\nریجن: آمریکا\nتحویل: بلافاصله' },
  // Whoever doesn't choose has said nothing.
  { key: 'other', label: 'دیگر', hint: 'جنس: سرامیک\nرنگ: سفید، آبی\nحجم: ۳۰۰ میلی‌لیتر', default: true },
]

/**
 * The tool's input takes its allowed values from these keys, and productJson looks up the label of
 * a stored one, so a renamed key would leave older texts without their label.
 */
export const modes = [
  { key: 'complete', label: 'کامل', default: true },
  { key: 'simple', label: 'ساده و کوتاه' },
  { key: 'persuasive', label: 'فروشنده' },
]

/**
 * The default is named a second time among the defaults in productDefinition; the two have to
 * agree. The key travels with the facts to the writing, and productJson shows no label for it.
 */
export const tones = [
  { key: 'friendly', label: 'صمیمی', default: true },
  { key: 'formal', label: 'رسمی' },
]
