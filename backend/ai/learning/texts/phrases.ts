import { isAdjective, isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { turnedOrder } from './turn-sentence.ts'

// A Persian sentence tells by its small words where some of its phrases begin and end: «گلبول‌های قرمز | از | شش‌ها | به …».

const prepositions = wordSet('از به در با بر برای توی تو روی زیر کنار بدون مثل مانند طبق هنگام بین توسط پس قبل بعد پیش')
const others = wordSet(
  'را رو و یا که تا چون زیرا وقتی اگر اگه ولی اما یعنی هم نیز یکی یک یه دو سه چهار پنج شش هفت هشت نه ده بیست سی صد هزار صفر هر همه صبح ظهر عصر شب روز روزی ساعت سال ماه حدود تقریبا تقریباً فقط تنها بیشتر معمولا معمولاً همیشه باید نباید اول بعدا سپس امروز امروزه حداقل حداکثر خیلی بهتر بسیار الان دیگر هنوز کمی کاملا کاملاً بیش اولین آخرین نخستین سالانه ماهانه روزانه هفتگی دوباره همزمان فورا فوراً سریع تازه اکنون مستقیم',
)
/** What begins so names nothing by itself. */
const unnamed =
  /^(?:این|آن|اون|او|وی|ما|من|شما|تو|آنها|آن‌ها|هیچ|چند|چه|همین|همان|بعضی|برخی|اگر|وقتی|بعد|قبل|حدود|امروزه|امسال|خود|یکدیگر|همدیگر|کسی|چیزی|هم|باعث|سؤال|سوال|لطفا|لطفاً|سلام)$/
/** «به دنیا آمد», «در برابر …»: with these a preposition says something else. */
const idioms = wordSet(
  'دنیا وجود دست کار پایان شمار حساب چشم طور صورت نظر یاد خاطر قتل راه عنوان دلیل علت وسیله سرعت راحتی آرامی خوبی تدریج شدت جز همراه نام هم یکدیگر کلی اندازه سوی سمت حال برابر مقابل نتیجه کل واقع مورد هنگام زمان حالی ابتدا پایان طول میان دسترس طرف طریق جمله آنجا بین توجه اثر اساس همیشه همین جای رو نوبت خطر آن این او آنها آن‌ها ترتیب خود جلوی عقب تا چند زود دور نزدیک سر بدو میلاد حفظ عهده همدیگر طوری',
)
/** These always have a noun before them that belongs to them, the others only with some. */
const light = /^(?:ن?می‌|ن|ب)?(?:کرد|کن|شد|شو|ش|گردید)(?:م|ی|د|ه|ن|یم|ید|ین|ند)?$|^(?:شده|کرده)(?:‌?(?:است|اند))?$/
const withVerb = wordSet(
  'قرار نیاز تماس ضرر شرکت علاقه تأثیر تاثیر اشاره حضور انجام شکل نقش ادامه فاصله کمک پول مدال جایزه دستور اجازه غذا خبر',
)
const copula = /^(?:است|هست|نیست|بود|نبود|باشد|باشه|هستند|هستن|نیستند|بودند|می‌باشد)$/
const moving = /^(?:می‌)?(?:رفت|رو|رسید|رس|آمد|آی|ریخت|ریز|افتاد|برگشت|چسب|تاب)(?:م|ی|د|ه|ن|ند)?$/
const saidOf = wordSet('معروف مشهور ممنوع واقع لازم مفید مضر ضروری الزامی اجباری مجاز آزاد متصل وابسته مقاوم حساس مهم')

const isQuality = (word: string) => isAdjective(word) && !isNoun(word)
const isDigit = (word: string) => /[\d۰-۹]/.test(word)
const isEnd = (word: string) => prepositions.has(word) || others.has(word) || isDigit(word) || isVerb(word)
const bare = (word: string) => word.replace(/[،.]$/, '')

export interface Phrase {
  text: string
  /** What stands before it, in sentences that say the same of other things. */
  role: 'subject' | 'object' | 'with' | 'for' | 'place'
  isPlural: boolean
}

const phrase = (words: readonly string[], role: Phrase['role']): Phrase[] => {
  const text = bare(words.join(' '))
  const isNamed =
    words.length > 0 && words.length < 5 && text.length > 1 && !words.some((word) => unnamed.test(bare(word)))
  const isWhole =
    !/^و |\sو$|[«»()":]|[هاو]\u200c?ای$/.test(text) && !words.slice(0, -1).some((word) => /ها$|،$/.test(word))
  return isNamed && isWhole ? [{ text, role, isPlural: /ها(?:ی|$| )|ان$/.test(text.split(' ')[0]!) }] : []
}

/** Whether words can name what a text is about: not «فروشگاه ما هر روز». */
export const canName = (text: string): boolean =>
  phrase(text.split(' '), 'subject').length > 0 && !text.split(' ').some((word) => isEnd(word) && !isNoun(word))

/** What a sentence begins with, up to the first word that can't belong to it. */
export function leadOf(sentence: string): string | undefined {
  const words = sentence.split(' ')
  const end = words.findIndex((word, index) => isEnd(bare(word)) || (index > 0 && /،$/.test(words[index - 1]!)))
  // «امیرکبیر صدراعظم ایران بود»: its predicate isn't part of it.
  return end > 0 && !/^(?:را|رو|و|یا|که)$/.test(words[end]!) && (!isVerb(words[end]!) || /^ن?باید$/.test(words[end]!))
    ? phrase(words.slice(0, end), 'subject')[0]?.text
    : undefined
}

/** The phrases that can be left out of a sentence as a whole. */
export function phrasesIn(sentence: string): Phrase[] {
  const words = sentence.split(' ')
  const lead = leadOf(sentence)
  const subject = lead && prepositions.has(words[lead.split(' ').length]!) ? phrase(lead.split(' '), 'subject') : []
  const behind = words.flatMap((word, index) => {
    const role = { در: 'place', به: 'place', از: 'place', با: 'with', برای: 'for' }[word] as Phrase['role'] | undefined
    if (!role || index === 0 || idioms.has(bare(words[index + 1] ?? ''))) return []
    return phrase(complement(words.slice(index + 1)), role)
  })
  return [...behind, ...phrase(objectOf(words), 'object'), ...subject]
}

/** «بار سنگین را … بگذارید», «بزاق نشاسته را …»: elsewhere it isn't sure where it begins. */
function objectOf(words: readonly string[]): string[] {
  const end = words.findIndex((word) => /^(?:را|رو)$/.test(word))
  const before = words.slice(0, Math.max(0, end))
  if (before.some((word) => word !== 'و' && isEnd(bare(word)))) return []
  if (turnedOrder(words.at(-1)!)) return before
  return before.length === 2 || /ها$/.test(before.at(-2) ?? '') || isQuality(before.at(-2) ?? '')
    ? before.slice(-1)
    : []
}

/** What belongs to a preposition, of all words behind it; none where that isn't sure. */
function complement(words: readonly string[]): string[] {
  const end = words.findIndex((word, index) => {
    if (word === 'و') return isEnd(words[index + 1] ?? '')
    return isEnd(bare(word)) || (index > 0 && /،$/.test(words[index - 1]!))
  })
  const own = words.slice(0, end)
  const next = words[end] ?? ''
  if (end < 1 || next === 'را' || next === 'رو' || isDigit(next)) return []
  if (/،$/.test(own.at(-1)!) || next === 'و' || prepositions.has(next) || next === 'که') return own
  const last = own.at(-1)!
  if (copula.test(next)) return saidOf.has(last) || /تر$/.test(last) ? own.slice(0, -1) : own.length === 1 ? own : []
  // «کمک می‌کند»: its noun belongs to the verb.
  if (light.test(next) || withVerb.has(last)) {
    // «برای مردم کمک جمع کرد»
    const isCut = withVerb.has(own.at(-2) ?? '')
    return !isCut && (isEntry(last) || /[هت]$/.test(last)) ? own.slice(0, -1) : []
  }
  return isVerb(next) && (own.length === 1 || moving.test(next)) ? own : []
}
