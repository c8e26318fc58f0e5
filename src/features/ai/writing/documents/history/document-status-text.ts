const statusTexts = new Map([
  ['draft', 'پیش‌نویس'],
  ['planning', 'در حال ساخت ساختار'],
  ['outline_ready', 'ساختار آماده'],
  ['researching', 'در حال تحقیق'],
  ['writing', 'در حال نگارش'],
  ['verifying', 'در حال بررسی استنادها'],
  ['completed', 'آماده'],
  ['failed', 'ناموفق'],
  ['archived', 'بایگانی'],
])

/** For `copyText`. */
export const documentStatusText = (status: string): string => statusTexts.get(status) ?? status
