import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'

// A Persian sentence tells by its small words where what it begins with ends: «گلبول‌های قرمز | از …».

const prepositions = wordSet('از به در با بر برای توی تو روی زیر کنار بدون مثل مانند طبق هنگام بین توسط پس قبل بعد پیش')
const others = wordSet(
  'را رو و یا که تا چون زیرا وقتی اگر اگه ولی اما یعنی هم نیز یکی یک یه دو سه چهار پنج شش هفت هشت نه ده بیست سی صد هزار صفر هر همه صبح ظهر عصر شب روز روزی ساعت سال ماه حدود تقریبا تقریباً فقط تنها بیشتر معمولا معمولاً همیشه باید نباید اول بعدا سپس امروز امروزه حداقل حداکثر خیلی بهتر بسیار الان دیگر هنوز کمی کاملا کاملاً بیش اولین آخرین نخستین سالانه ماهانه روزانه هفتگی دوباره همزمان فورا فوراً سریع تازه اکنون مستقیم',
)
/** What begins so names nothing by itself. */
const unnamed =
  /^(?:این|آن|اون|او|وی|ما|من|شما|تو|آنها|آن‌ها|هیچ|چند|چه|همین|همان|بعضی|برخی|اگر|وقتی|بعد|قبل|حدود|امروزه|امسال|خود|یکدیگر|همدیگر|کسی|چیزی|هم|باعث|سؤال|سوال|لطفا|لطفاً|سلام)$/
const isDigit = (word: string) => /[\d۰-۹]/.test(word)
const isEnd = (word: string) => prepositions.has(word) || others.has(word) || isDigit(word) || isVerb(word)
const bare = (word: string) => word.replace(/[،.]$/, '')

/** The words, where they are the whole name of something. */
function nameOf(words: readonly string[]): string | undefined {
  const text = bare(words.join(' '))
  const isNamed =
    words.length > 0 && words.length < 5 && text.length > 1 && !words.some((word) => unnamed.test(bare(word)))
  const isWhole =
    !/^و |\sو$|[«»()":]|[هاو]\u200c?ای$/.test(text) && !words.slice(0, -1).some((word) => /ها$|،$/.test(word))
  return isNamed && isWhole ? text : undefined
}

/** Whether words can name what a text is about: not «فروشگاه ما هر روز». */
export const canName = (text: string): boolean =>
  nameOf(text.split(' ')) !== undefined && !text.split(' ').some((word) => isEnd(word) && !isNoun(word))

/** What a sentence begins with, up to the first word that can't belong to it. */
export function leadOf(sentence: string): string | undefined {
  const words = sentence.split(' ')
  const end = words.findIndex((word, index) => isEnd(bare(word)) || (index > 0 && /،$/.test(words[index - 1]!)))
  // «امیرکبیر صدراعظم ایران بود»: its predicate isn't part of it.
  return end > 0 && !/^(?:را|رو|و|یا|که)$/.test(words[end]!) && (!isVerb(words[end]!) || /^ن?باید$/.test(words[end]!))
    ? // «گیاهان ریشه، ساقه و برگ دارند»
      nameOf(words.slice(0, /،$/.test(words[end - 1]!) && end > 1 ? end - 1 : end))
    : undefined
}
