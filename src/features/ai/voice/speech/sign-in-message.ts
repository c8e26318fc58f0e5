/** What an account brings guests here; for `copyText`. */
export const signInMessage = 'متن بلند، فرهنگ تلفظ و «صداهای من» برای کاربران واردشده است.'
