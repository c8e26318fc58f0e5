import { isVerb } from '#backend/ai/hub/words/verbs.ts'

const manner =
  '(?:خیلی |یکم |کمی )?(?:م[وؤ]دبانه|محترمانه|رسمی|دوستانه|صمیمی|خودمونی|کوتاه|قشنگ|خوب)(?:[\\s\\u200c]?تر)?'
/** «به مشتری‌ها بگو که …»: what follows is said. «بگویید کدام …» asks callers. */
const tell = new RegExp(
  `^(?:(?:لطفاً?|می[\\s\\u200c]?خوا(?:م|هم)|می[\\s\\u200c]?شه) )?(?:به [^،.!؟\\n]{2,25} )?(?:لطفاً? )?(?:${manner} )?(?:بگو|بگی|بنویس|(?:اعلام|اطلاع[\\s\\u200c]?رسانی) کن|(?:خبر|اطلاع) بده|(?:بگ(?:ید|ین|ویید)|اعلام کن(?:ید|ین)|اطلاع ب?د(?:ید|ین|هید))(?![^.!؟\\n]* (?:کدام|کدوم|چه|چند|کجا|کی|چرا)(?!\\p{L})))(?: که)?[:،]? (?=\\S+ \\S)`,
  'u',
)
/** «بگو نقدی بیارن» speaks of callers, who would wonder who is meant. */
const ofCallers = (said: string) =>
  (said.match(/(?<![\p{L}\u200c])[بن]\p{L}{2,}ن(?:د)?(?![\p{L}\u200c])/gu) ?? []).some(
    (word) => isVerb(word) && !/^(?:ن?باش|نیست|بود|نبود|ندار|نداشت)/.test(word),
  )

/** «یه متن خوشامد برای آرایشگاه بنویس», «رسمی‌ترش کن» */
const orders = new RegExp(
  [
    '(?<!\\p{L})(?:بنویس|بساز)(?!\\p{L})',
    '(?<!\\p{L})(?:متن|پیام|پیغام|آگهی|تبلیغ|جمله|خوش[\\s\\u200c]?[آا]مد)[^.!؟\\n]*(?:می[\\s\\u200c]?خوا(?:م|هم|یم|هیم)|لازم دار(?:م|یم)|بهم بدی)(?!\\p{L})',
    '(?:تر|تره?ش|عوضش|اضافه|حذف|درستش|^\\S+[\\s\\u200c]?ا?ش) کن(?:ی|ید|ین)?(?!\\p{L})',
    '^(?:یه|یک) جوری? (?:بگو|باش)',
  ].join('|'),
  'u',
)

/** What callers are to hear of a text; nothing where it is a wish about the text instead. */
export function saidToCallers(text: string): string | undefined {
  const whole = text.trim()
  const said = whole.replace(tell, '')
  return orders.test(said) || (said !== whole && ofCallers(said)) ? undefined : said
}
