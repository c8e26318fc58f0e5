import type { Mood } from '../mood.ts'

/** A letter of a usual kind, with its user's own words in their places. */
export interface Form {
  /** As the writer calls them. */
  reader?: string
  subject: string
  core: string[]
  /** What such a letter also says where it needn't be short. */
  more?: string
  mood: Mood
  /** Other ways to say all of it, the first one too. */
  ways?: readonly string[]
  /** Whoever reads it is called «تو». */
  isClose?: boolean
}

const texts = '(?:متن|نامه|پیام|پیامک|ایمیل|یادداشت|نوشته|جمله|کارت)'
const styles =
  '(?: (?:خیلی|خوب|قشنگ|زیبا|کوتاه|بلند|عاشقانه|احساسی|ادبی|رسمی|اداری|کاری|محترمانه|مؤدبانه|مودبانه|صمیمی|صمیمانه|دوستانه|مناسب|تبریک|ساده|دلداری|احوال ?‌?پرسی|انگیزشی|محبت[ ‌]?آمیز|خوش ?‌?آمد(?: ?‌?گویی)?|خداحافظی(?=$)|خداحافظی(?= (?:بنویس|می‌خوا))))*'
const wish =
  '(?:برام |برایم |لطفاً )*(?:می‌خوا(?:ه)?م|لازم دارم|بنویس(?:ید|ین|ی)?|بزن(?:ید)?|بفرست(?:ید)?|بده(?:ید)?|آماده کن(?:ید)?)'
const start = new RegExp(`^(?:(?:یه|یک) )?${texts}(?:‌ای|‌ی|ی)?${styles}(?: ${wish})?(?: |$)`, 'u')
const end = new RegExp(
  `(?:^| )(?:(?:یه|یک) )?(?:${texts}(?:‌ای|‌ی|ی)?${styles}(?: ${wish})?|تبریک(?: \\S+)? (?:بگو|بنویس|بفرست))$`,
  'u',
)
/** «…، بیعانه رو پس می‌خوام» is what the reader is told. */
const lastWish = new RegExp(`^([^،.]+) ${wish}$|(?<=\\S) (?:بنویس|بفرست)(?:ید)?$`, 'u')

/** Without «یه متن قشنگ … بنویس»: whom it is for, and what it is about. */
export const withoutText = (request: string): string =>
  request
    .replace(/[.!\s]+$/u, '')
    .replace(start, '')
    .replace(end, '')
    .replace(lastWish, '$1')
    .trim()
