import { predicatesIn } from './predicates.ts'
import { readWords } from './read-words.ts'

/** «دو تا بچه تصادف کردن» is spoken for «کردند»; behind «برای» and its like it is "to do". */
const theyDid =
  /^(?!.*(?:^| )(?:برای|از|به|بدون|قبل|بعد|هنگام|وقت|طرز|روش|آموزش|بابت|جهت|امکان|حق) )\S+ .+ \S{2,}[دت]ن[.!]?$/u

/** Whether a request says something by itself: the first verb behind «که» belongs to the noun before it. */
export function isSaid(text: string): boolean {
  const { list } = readWords(text)
  const that = list.findIndex((word) => /^(?:این\u200c?)?که$/.test(word.text))
  const verbs = predicatesIn(list)
  // «گربه‌ام رو از درخت پایین آوردن»
  if (/ ر[وا] .*\S{2}[دت]ن[.!]?$/u.test(text)) return true
  if (/^(?:خیلی )?(?:ممنونم?|مرسی|متشکرم|سپاسگزارم) /u.test(text)) return true
  // «آدرس جدید: …» needs no verb.
  if (/(?:نفر|ها|همه) .*(?:شدن|زدن)[.!]?$/u.test(text)) return true
  if (/[؟?]|^[^:،.]{3,40}: \S/.test(text) || theyDid.test(text)) return true
  return that < 0 ? verbs.length > 0 : verbs.some((index) => index < that) || verbs.length > 1
}

/**
 * Whether a text is a noun with all that belongs to it: «پیگیری رزومه‌ای که فرستادم», «شکایت از کالای خراب‌شده». Of a request
 * or a leave «رد شده» says something.
 */
export function isNounPhrase(text: string, mayEndInParticiple: boolean): boolean {
  const { list } = readWords(text.split(/ (?:که|این‌?که) /)[0]!)
  return predicatesIn(list).every((index) => mayEndInParticiple && /..ه$/.test(list[index]!.text))
}
