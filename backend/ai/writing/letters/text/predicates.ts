import { readWords, type Word, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'

const set = (words: string) => new Set(words.trim().split(/\s+/))

/** «خرابه» says "is broken" and «مریضم» "I am ill"; «لوله» is a pipe. */
const adjectives = set(`
خراب قطع مریض زیاد کم سرد گرم اشتباه حاضر باز تعطیل شلوغ گرون گران ارزون خوب لازم مهم چند روشن خاموش پر کثیف تمیز سالم درست غلط دیر زود بلند سخت راحت
ممکن معلوم مشخص ناراحت خوشحال ناراضی راضی منتظر موافق مخالف نگران متاسف متشکر ممنون مسافر دلتنگ عصبانی بیمار
`)
const spokenIs = set('مبارک مبارکه چیه کیه کجاس کجان امادس منه ماس چطوره')
const nounsInIe = set(
  'بقیه هدیه توصیه تخلیه تصفیه تسویه ثانیه حاشیه تهیه شهریه اطلاعیه بیانیه اساسنامه نشریه سهمیه مهریه روحیه اتحادیه قضیه نظریه',
)

const isPredicate = ({ text }: Word) => {
  const word = text.replaceAll('\u200c', '')
  return (
    isVerb(text) ||
    /..تره$|^ن?بی?فت(?:م|ه|د|ند|ن)$/.test(word) ||
    spokenIs.has(word) ||
    (!adjectives.has(word) && adjectives.has(word.replace(/(?:ه|م|یم|ین|ید|ن|ند)$/, ''))) ||
    /(?:ماست|شماست|اینجاست|کجاست|هاست|ه\u200cست)$/.test(text) ||
    (/..یه$/.test(word) && !nounsInIe.has(word) && !/ایه$/.test(word))
  )
}

/** Its words that say something. At the end of a clause «کرده» does, before it «درگذشت» may be a noun. */
const predicatesIn = ({ list }: Words) =>
  list.flatMap((word, index) => {
    const next = list[index + 1]
    const isLast = next?.clause !== word.clause || next.text === 'و'
    if (word.text === 'درگذشت' && !isLast) return []
    return isPredicate(word) || (isLast && isParticiple(word)) ? [index] : []
  })

const isParticiple = ({ text }: Word) => /..ه$/.test(text) && isVerb(text.slice(0, -1))

/** Whether somebody says something, and doesn't only name it. The first verb behind «که» belongs to the noun before it. */
export function isSaid(text: string): boolean {
  const words = readWords(text)
  const that = words.list.findIndex((word) => /^(?:این\u200c?)?که$/.test(word.text))
  const verbs = predicatesIn(words)
  // «آدرس جدید: …» needs no verb.
  if (/[؟?]\s*$|^[^:،.]{3,40}: \S/.test(text)) return true
  return that < 0 ? verbs.length > 0 : verbs.some((index) => index < that) || verbs.length > 1
}

/**
 * Whether a text is a noun with all that belongs to it: «پیگیری رزومه‌ای که فرستادم», «شکایت از کالای خراب‌شده». Of a request
 * or a leave «رد شده» says something.
 */
export function isNoun(text: string, mayEndInParticiple: boolean): boolean {
  const words = readWords(text.split(/ (?:که|این‌?که) /)[0]!)
  return predicatesIn(words).every((index) => mayEndInParticiple && /..ه$/.test(words.list[index]!.text))
}
