import { roleIn } from './read-parts.ts'

const craft =
  /^\S{2,}(?:کار|گر|چی|پز|دوز|باف|ساز|نویس|بان|بند|کش|زن|فروش|شناس|نگار|پیچ|شور|تراش|نواز|دار|چین|کوب|‌بر|ریز|(?<!ل)یست)$/
/** Work that goes by what is done: «گل‌فروشی», «تابلوسازی». */
const business =
  /^\S{2,}(?:فروشی|سازی|کاری|دوزی|پزی|بافی|کشی|نویسی|بندی|گری|زنی|تراشی|داری|چینی|کوبی|ریزی|رسانی|شویی|پیچی|کنی|خوانی)$/
const others = new Set(
  `
  شب‌کار شبکار روزکار شیفت‌کار شیفتکار درستکار نیکوکار بدکار امانت‌دار امانتدار خوش‌حساب بیکار همکار بدهکار طلبکار گناهکار ناسازگار سازگار ناچار دیگر همدیگر یکدیگر خیابان بیابان زبان مهربان میزبان بسیار اختیار معیار هوشیار سوزن پابند دستبند گردنبند
  پایبند علاقه‌بند زحمتکش خط‌کش دستکش وقت‌شناس ناشناس سرشناس قدرشناس خانه‌دار ورزشکار فداکار خودکار آشکار بیدار مقدار نمودار مدار دیدار پدیدار هوادار طرفدار تازه‌کار کهنه‌کار خلافکار خانه بچه‌دار سرمایه‌دار مال‌دار دین‌دار دیندار عیال‌دار نگهدار دوستدار بیکاری بارداری خانه‌داری بچه‌داری بدهکاری
  طلبکاری دیگری نگهداری خودداری بردباری همکاری سیگارکشی بزرگی خواستگاری چینی ماشینی
  `
    .trim()
    .split(/\s+/),
)

/** A word for somebody who does a certain work, also one that stands in no list: «گلیم‌باف». */
export const isCraftsman = (word: string): boolean => roleIn(word) === word || (craft.test(word) && !others.has(word))

/** «آشپزی», «رانندگی» */
const isRolesWork = (word: string): boolean =>
  [/ی$/, /گی$/].some((ending, at) => {
    const role = word.replace(ending, at === 0 ? '' : 'ه')
    return role !== word && roleIn(role) === role
  })

export const isBusiness = (word: string): boolean => !others.has(word) && (business.test(word) || isRolesWork(word))
