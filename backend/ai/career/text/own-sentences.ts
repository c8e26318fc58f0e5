import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Fact } from '../career-facts.ts'
import { duration } from './read-job.ts'

const phrases = (text: string) => text.split(',').map((phrase) => phrase.trim())

/** Nobody who hires needs to know it. */
const ownBusiness = phrases(`
  ازدواج, مجرد, مجردم, متاهل, متاهلم, متأهل, بچه‌دار, بچه دار, بچه بزرگ, یه بچه, همسرم, شوهرم, زنم, پسرم, دخترم,
  مادرم, پدرم, مادری, طلاق, خونه بودم, خونه دارم, خانه‌دار, خونه‌دار, بیکار, بیکارم, ساله هستم, سالمه, سنم, قدم,
  وزنم, سربازی, بیماری, مریض, درد, آسیب, حادثه, عمل جراحی, سیگار, حقوقم, حقوق درخواستی, طلبم, ورشکست, اخراج, تعدیل,
  دعوا, زندان, بازنشسته, دنبال کار, دنبال کارآموزی, دنبال, میخوام, می‌خواهم, میخواهم, دوست دارم, خوشم, امیدوارم,
  متاسفانه, بدهی, وام, مهاجرت, زندگی, ازدواج کرده, بی‌کار, فوت, خرج, جدا شدم, بارداری, افسردگی, اعتیاد, کد ملی, ترک تحصیل, کمردرد, مریضه,
  شماره ملی, سن, سابقه کیفری
`)
const ofWork = phrases(`
  کار می‌کنم, کار کردم, کار می‌کردم, کار کرده‌ام, انجام می‌دهم, انجام میدم, انجام می‌دادم, سابقه, سابقه کار, تجربه,
  تسلط, تخصص, تخصصمه, تخصصم, مشتری, تیم, پروژه, سفارش, فروش, تدریس, درس می‌دهم, درس میدم, آموزش, طراحی, تولید,
  ساختم, می‌سازم, می‌ساختم, نوشتم, می‌نویسم, می‌دوزم, دوختم, می‌پزم, درست می‌کنم, تعمیر, نصب, استخدام, اجرا,
  مدیریت, رهبری, زیر دستم, زیر دست, نیرو, نفر, سایت, مغازه, کارگاه, کلاس, مسئول, پوشش, رساندم, می‌رساندم, رسوندم,
  افزایش, کاهش, بالا بردم, کم کردم, مرتب, نوبت, پرونده, گزارش, حسابداری, پشتیبانی, بیمار, بیماران, می‌چینم,
  می‌چیدم, خدمات, تحویل, همکاری, هماهنگی, راه‌اندازی, شاگرد, worked, work, experience, built, led, managed,
  designed, developed, team, customers, projects
`)

/** Says that something isn't so; «نه سال» doesn't. */
export const isDenied = ({ list }: Words): boolean =>
  list.some(({ text }, at) => isDenial(text) && !(text === 'نه' && /^(?:سال|ماه)/.test(list[at + 1]?.text ?? '')))

/** Tells what somebody does or did themselves: not «مهد تعطیل شد». */
const isOwn = ({ list }: Words): boolean =>
  list.some(({ text }) => isVerb(text) && (/م$/.test(text) || /^[a-z]+$/.test(text))) ||
  list.some(({ text }) => text === 'i')

/** Nobody who hires wants to read «تو سالن رنگ و مش انجام میدم». */
const isWritten = (text: string): boolean =>
  inTone(text, 'formal') === text && !/(?:^| )(?:تو|توی|رو|یه|الان\S*|اون\S*|همون\S*|خونه|خیلی|دیگه)(?: |$)/.test(text)

/** «۱۲ سال سابقه کار» */
const years = new RegExp(`^(?:با )?${duration} سابقه(?: کار)?(?: دارم)?$`, 'u')

/** A whole sentence about work, and about nothing that is nobody's business: it may stand in a resume as it is. */
export function isOfWork(text: string, namesWork: boolean): boolean {
  const words = readWords(text)
  const isTold = (isOwn(words) && (namesWork || words.has(...ofWork))) || years.test(text)
  return isTold && isWritten(text) && !words.has(...ownBusiness) && !isDenied(words)
}

const ofItself = /(?:^| )(?:در|توی?|بعد|رفتم|الان|حالا|قبلا|قبلاً|سابقه|تجربه|تخصص\S*)(?: |$)/
const present = /(?:^| )(?:می‌\S+م|دارم|هستم)$/

/** Tells what was done in a job, not of another one. */
export const belongsTo = ({ is_current }: Fact, sentence: string): boolean =>
  !ofItself.test(sentence) && (is_current === true || !present.test(sentence))
