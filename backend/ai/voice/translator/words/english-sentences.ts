/** They begin an English sentence, and a Persian one without a comma. */
export const steps = `
اول first | بعد then | بعد از آن after that | قبل از آن before that | در نهایت finally | علاوه بر آن in addition, besides | با این حال however, nevertheless | وگرنه otherwise | در عوض instead | در ضمن also
`

/** Opinions that only English sentences are read with. */
export const englishOpinions = `
یادآوری می‌کنیم this is a reminder, just a reminder | کاش I wish | متأسفیم we regret, we are sorry to hear | متأسفم I am sorry to hear | خوشحالم I am glad to hear, I am happy to hear | خوشحالیم we are glad to hear, we are happy to hear | مطمئن شوید make sure, be sure | توجه داشته باشید note, keep in mind
`

/** What "is booked" was booked before, while orders "are sent" every day. */
export const lastingDeeds =
  /^(park|schedule|plan|book|reserve|confirm|attach|register|sign|cancel|install|write|print|activate|block|include|invite)$/

/** Those that are nouns by their first word alone, too: «لغو سفارش». */
export const deeds =
  /^(لغو|ثبت|حذف|ارسال|دریافت|پرداخت|تغییر|انتخاب|استفاده|بررسی|تأیید|تکمیل|رزرو|تمدید|نصب|دانلود|ترجمه|تعمیر|ویرایش|ذخیره|چاپ|کمک|خرید|شروع|جست‌وجو|مقایسه|فعال‌سازی|به‌روزرسانی|تماشا|اجاره|حمل|آپلود|بارگذاری|ثبت‌نام|استخدام|پیگیری|درمان|تهیه|مدیریت|طراحی|بازیابی|ادامه|پاسخ|سفارش|انجام|توضیح|گزارش|تماس|پردازش|شکایت|محافظت|شرکت|دیدن|پرهیز|تشکر|صحبت|بازی) (کردن|دادن|گرفتن)$/

/**
 * English pronouns to Persian, keyed in lower case. Several keys share one value, so the table
 * can't be turned round: "someone", "somebody", "anyone" and "anybody" all give «کسی», and
 * "himself", "herself" and "itself" all give «خودش», as Persian marks no gender here. Keys such as
 * "no one" or "someone else" hold a space, so they match only as a whole phrase; "someone" looked
 * up alone gives «کسی» and leaves "else" over. A word that isn't listed gives undefined, though
 * the type says string.
 */
export const somebody: Record<string, string> = {
  mine: 'مال من',
  yours: 'مال شما',
  hers: 'مال او',
  ours: 'مال ما',
  theirs: 'مال آن‌ها',
  nobody: 'هیچ‌کس',
  myself: 'خودم',
  yourself: 'خودتان',
  yourselves: 'خودتان',
  himself: 'خودش',
  herself: 'خودش',
  itself: 'خودش',
  ourselves: 'خودمان',
  themselves: 'خودشان',
  'no one': 'هیچ‌کس',
  nothing: 'هیچ‌چیز',
  'each other': 'همدیگر',
  who: 'چه کسی',
  'another one': 'یکی دیگر',
  'someone else': 'کس دیگری',
  'somebody else': 'کس دیگری',
  'anyone else': 'کس دیگری',
  'something else': 'چیز دیگری',
  'anything else': 'چیز دیگری',
  someone: 'کسی',
  somebody: 'کسی',
  anyone: 'کسی',
  anybody: 'کسی',
  something: 'چیزی',
  anything: 'چیزی',
  everyone: 'همه',
  everybody: 'همه',
  everything: 'همه‌چیز',
  this: 'این',
  these: 'این‌ها',
  that: 'آن',
  those: 'آن‌ها',
}

/**
 * Keys are in lower case and have no full stop, so "Mr." matches only once it is reduced to "mr".
 * «آقای» already ends in the «ی» that links it to the name after it, as in «آقای احمدی».
 */
export const titles: Record<string, string> = { mr: 'آقای', mrs: 'خانم', ms: 'خانم', dr: 'دکتر', professor: 'استاد' }

/**
 * Adverbs of degree, many to one: "very", "so" and "too" all give «خیلی», so "too big" reads like
 * "very big". "Pretty" stands here as in "pretty good", not as in "a pretty dress", and "badly" as
 * in "badly damaged".
 */
export const veryWords: Record<string, string> = {
  very: 'خیلی',
  really: 'واقعاً',
  so: 'خیلی',
  too: 'خیلی',
  completely: 'کاملاً',
  almost: 'تقریباً',
  extremely: 'بسیار',
  slightly: 'کمی',
  quite: 'نسبتاً',
  fairly: 'نسبتاً',
  pretty: 'خیلی',
  incredibly: 'فوق‌العاده',
  fully: 'کاملاً',
  totally: 'کاملاً',
  absolutely: 'کاملاً',
  perfectly: 'کاملاً',
  rather: 'نسبتاً',
  seriously: 'به‌شدت',
  badly: 'به‌شدت',
  terribly: 'خیلی',
  awfully: 'خیلی',
  particularly: 'خیلی',
}

/** "five dollars a month" */
export const periods: Record<string, string> = {
  month: 'ماهی',
  week: 'هفته‌ای',
  day: 'روزی',
  year: 'سالی',
  night: 'شبی',
  hour: 'ساعتی',
}

/** What "old" and "young" are of people. */
export const ages: Record<string, string> = {
  قدیمی: 'پیر',
  قدیمی‌تر: 'بزرگ‌تر',
  قدیمی‌ترین: 'بزرگ‌ترین',
  جوان‌تر: 'کوچک‌تر',
  جوان‌ترین: 'کوچک‌ترین',
}
