import { isPersianInLatin } from '#backend/ai/hub/words/latin-persian.ts'
import type { SlideContent } from '../slide-content.ts'
import { pointsOf } from './outline.ts'

// A slide made anew is read again by rules that had no part in making it.

const line = '(?:جمله|خط|بیت|شعر|مثال|سؤ?وال|نکته|چیز|توضیح|متن|عکس|مورد|عنوان|ستون|دلیل|بخش|قسمت)'
/** Words that people say to us; on a slide they hardly ever stand. */
const toUs = new RegExp(
  `(?<!\\p{L})(?:(?:یه|یک|دو|سه|چند)(?: ?تا)? ${line}\\S*|کنار(?:ش|شون)|زیرش|پایین(?:ش)?(?= ?:|$)|آخرش?(?= ?:)|هر ?کدو?[ما]\\S*|(?:ب|ن)گ?[ذز]ار(?:ید|ین)?|بنویس(?:ید|ین)?|اضافه|حذف|بردار|بیاد|بساز(?:ید)?|لطفا|اسلاید\\S*|جوابا\\S*|بهش|اینو|اینم|اینا|درستش|عوضش|ممنون|مرسی|باشه|نباشه|میخوام|می خوام|رو بکن|عنوانش|قشنگ|چون|ye|va|ro|baraye|bashe|kon|har)(?!\\p{L})`,
  'iu',
)

/** One more thing to be done: «… و پذیرایی بیاد قبل جوایز», «، اینم ذکر بشه». */
const another =
  /(?:،| و|\.|؛| ولی| بعد)\s(?:.*\s)?(?:اضافه|حذف|پاک|عوض|اصلاح|جابجا|مرتب|ذکر|قید|توضیح|بنویس|ب?گ?[ذز]ار|بردار|بیار|بیا[دن]|ببر|بکن|بساز|بگو|حساب|کوتاه|ساده|رسمی|خلاصه|جور کن|هماهنگ)(?:ش|تر|ترش|ید|ین)*(?: \S+)?$/u
const first =
  /(?:اضافه|حذف|پاک|عوض|اصلاح|جابجا|مرتب|بنویس|ب?گ?[ذز]ار|بردار|بیار|ببر|بکن|شد|بشه|شده|نه)(?:ش|ید|ین)*(?= |$|،)/u

/** «فرقش با سرماخوردگی», «راه درمان»: what is to be told, and not how. */
const aspect =
  /^(?:تفاوت|فرق|عل[تل]|دلیل|دلایل|راه|راهکار|تاریخچه|کاربرد|تعریف|معنی|درمان|نحوه|طرز|روش|چطور|چگونه|چجوری|چرا|نقش|فواید|مزایا|معایب|عیب|قیمت|آدرس|شماره|تاریخ|ساعت|اسم|نام)(?:[ \u200c]?(?:ها|های|ات))?(?:ش|شون|شان)?(?= |$)[^:\d۰-۹]*$/u
const leansOn = /^(?:با|بدون|در|از|به|برای|تا) /

/** Whether something was wished that isn't done, or something said to us now stands on the slide. */
export function isWishInDoubt(wish: string, before: SlideContent, after: SlideContent): boolean {
  const old = [before.title, ...pointsOf(before)]
  const added = [after.title, ...pointsOf(after)].filter((text) => !old.includes(text))
  const [, dictated = ''] =
    /[:：«]\s*([^»]+)/.exec(wish) ?? /^(?:بعد|قبل|به ?جای|زیر|بالای) .*بنویس(?:ید|ین)? (.+)$/.exec(wish) ?? []
  const own = [dictated.trim(), ...old].filter(Boolean)
  const isToUs = (text: string) =>
    isPersianInLatin(text) || toUs.test(own.reduce((left, one) => left.replace(one, ' '), text))
  if (!old.some((text) => toUs.test(text)) && added.some(isToUs)) return true
  if (dictated) return false
  const isMore = pointsOf(after).length > pointsOf(before).length
  if (added.some((text) => (isMore ? aspect.test(text) : leansOn.test(text) && !old.some((one) => leansOn.test(one)))))
    return true
  const more = another.exec(wish)
  return more !== null && first.test(wish.slice(0, more.index))
}
