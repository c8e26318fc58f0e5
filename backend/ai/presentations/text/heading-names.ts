/** With half-spaces, spaces or neither between their words. */
const anyOf = (names: string) =>
  `(?:${names
    .trim()
    .split(/\s*[,\n]\s*/)
    .join('|')
    .replaceAll(' ', '[ \u200c]*')})`

const names = anyOf(`
  مشکل, مسئله, راه حل, راهکار(?: ها)?, بازار(?: هدف)?, مدل درآمدی, مدل کسب و کار, رقبا, تیم(?: ما)?, درخواست ما, خواسته(?: های)? ما
  مقدمه, نتیجه(?: گیری)?, جمع بندی, اهداف, هدف ها, پیشنهاد(?:ها|ات), مزایا, معایب, وضعیت فعلی, چشم انداز, خدمات, محصولات, امکانات
  علائم, علت ها, درمان, پیشگیری, تعریف, تاریخچه, سوغات, قیمت(?: ها)?, هزینه(?: ها)?, تماس(?: با ما)?, کاربرد ها, ویژگی ها, قابلیت ها, تصمیم ها
  نکات(?: مهم| کلیدی| ایمنی)?, نقاط قوت, نقاط ضعف, منبع, مثال(?: ها)?, تمرین(?: ها)?, تکلیف, پیامد ها, نتایج, یافته ها, طرز تهیه, دستور پخت, روش پخت, آدرس, نشانی
  مراحل, روش کار, وسایل(?: لازم)?, مواد لازم
  problem, problems, issues, risks, challenges, highlights, solution, traction, ask, our ask, market, team, business model, competitors, introduction, conclusion, goals, results, next steps
`)
const phrases =
  '(?:مواد|وسایل) لازم برای .{2,20}|(?:نحوه|شرایط|راه[ \u200c]?های) \\S+|(?:چیزهایی|کارهایی|مواردی|آنچه|جاهایی) .{2,30}'

/** What sections are usually called. */
export const sectionName = new RegExp(`^(?:${names}|${phrases})\\s*[:：]?$`, 'i')

const kinds = anyOf(`
  ویژگی های, راه های, راهکار های, کاربرد های, روش های, نمونه های, مزایای, معایب, موانع, انواع, مراحل, دلایل, فواید, مضرات
  پیامد های, علل, علت های, عوامل, نشانه های, آثار
  کارهای, جاهای, چیزهای
`)
/** «انواع دیابت», «کارهای انجام‌نشده» */
export const aspect = new RegExp(`^(?:${kinds}|\\S+هایی که) [^:：،,.]{2,40}$`)

export const chapter = /^(?:فصل|بخش|chapter|part) (?:\S+)\s*[:：-]\s*\S/i
export const slideNumber = /^(?:اسلاید|slide) [\d۰-۹]{1,2}\s*[:：-]\s*(?=\S)/i

const ordinals = 'اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|آخر|[\\d۰-۹]{1,2}'
/** «روز اول» */
export const oneOfSeveral = new RegExp(
  `^(?:روز|هفتهٔ?|ماه|مرحلهٔ?|گام|قدم|جلسهٔ?|دور|فاز|بخش|فصل|قسمت|day|week|month|phase|step|stage|part) (?:${ordinals})$`,
  'i',
)
