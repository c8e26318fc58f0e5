import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { remembered } from '#backend/core/remembered.ts'
import { verbOf } from './asking-verbs.ts'
import { lightVerbs, lightWords } from './same-words.ts'
import { asHeard, rootsOf, wordsIn } from './word-roots.ts'

export interface AskedWord {
  roots: readonly string[]
  /** A text needn't speak of it, but where a name has it, the question must too. */
  isLight: boolean
}

/** A question or a name by the words that tell what it is about. */
export interface Asked {
  words: readonly AskedWord[]
  roots: ReadonlySet<string>
  /** Its verbs as said: «+~آمد» of «خوابم میاد», «-~آمد» of «خوابم نمیاد» and «نیامدن». */
  claims: ReadonlySet<string>
}

/** What stands around the name of a thing in a question or a request, without changing what is meant. */
const around = wordSet(`
  تا چیه چی چه یعنی کیست کیه بود بودن بودند بوده است هستند هستن هستش را در تو توی درباره مورد راجع به از برای واسه با و ی این یک یه آن اون هم که موقع هنگام
  بگو بگید بگین بگویید بنویس بنویسید کن کنید کنین کمی میشه ممکنه لطفا سلام چیکارش چیکارشون باهم
  من ما مون برام برایم بهم خودم چطور چطوری چجوری چجوریه چه‌جوری طور جوری چگونه چطوریه آیا معنای منظور آشنایی چیا چیاست
  امسال روزی بخندیم برایمان واسم حتما چیکار چکار باشه باشد باشم باشی باشیم خیلی الان فقط ها های هایی ام ات اش ای ایم هام هات هاش هامون هاتون هاشون هایم
  اینو اونو اینکه آنکه اینا داخل میگن میگویند میگه ازش بهش باهاش
`)

/** They tell which part of an article is wanted. */
const questionWords = wordSet(
  'چرا کی کجا کجاست کجاس چند چنده چقدر چقدره چندتا چندتاست چندتاس کدام کدوم کدومه کدامه کجاها',
)

export const isVerb = ({ roots }: AskedWord): boolean => roots.some((root) => root.startsWith('~'))
export const isAsking = ({ roots: [whole] }: AskedWord): boolean => questionWords.has(whole!)

const unsaid = new Set([...around].map(asHeard))
const light = new Set([...lightWords, ...questionWords].map(asHeard))
/** «راهه» is «راه است». */
const isLight = (root: string) =>
  light.has(root) || light.has(root.replace(/(?<=..)ه$/, '')) || lightVerbs.has(root) || /^\d+$/.test(root)

export function readAsked(text: string): Asked {
  const roots = new Set<string>()
  const claims = new Set<string>()
  const words = wordsIn(text).flatMap((word): AskedWord[] => {
    const own = rootsOf(word)
    const verb = own.at(-1)!
    // «نوشتن» is said and not denied.
    if (verb.startsWith('~'))
      claims.add(
        (word[0] === 'ن' && [word.slice(1), `ب${word.slice(1)}`].some((one) => verbOf(one) === verb) ? '-' : '+') +
          verb,
      )
    if (unsaid.has(own[0]!) || roots.has(own.at(-1)!)) return []
    for (const root of own) roots.add(root)
    return [{ roots: own, isLight: own.some(isLight) }]
  })
  return { words, roots, claims }
}

/** A name is compared in several ways, but read once. */
export const readName = remembered(readAsked)

export const isKnown = ({ roots }: AskedWord, among: ReadonlySet<string>): boolean =>
  roots.some((root) => among.has(root))

/** «خوابم نمیاد» asks for another thing than «خوابم میاد». */
export const isDenied = (name: Asked, question: Asked): boolean =>
  [...name.claims].some(
    (claim) => !question.claims.has(claim) && question.claims.has((claim[0] === '+' ? '-' : '+') + claim.slice(1)),
  )

/** Whether a question has every word of a name. A name of light words alone («خواستن توانستن است») has to be all of it. */
export const isNamed = (name: Asked, question: Asked): boolean =>
  name.words.length > 0 &&
  !isDenied(name, question) &&
  name.words.every((word) => isKnown(word, question.roots)) &&
  (name.words.some(({ isLight }) => !isLight) || question.words.every((word) => isKnown(word, name.roots)))

/** The same without its light words, where the others say enough: «امتحان فردا» of «فردا امتحان دارم». */
export function isNearlyNamed(name: Asked, question: Asked): boolean {
  const telling = name.words.filter((word) => !word.isLight || isAsking(word))
  return telling.length > 1 && !isDenied(name, question) && telling.every((word) => isKnown(word, question.roots))
}

const animal = /^(?:سگ|گربه|خرگوش|همستر|توتی|قناری|اسب|گوسفند|گاو)م?$/

/** They change what is asked, also where a text has them. */
const turning =
  /^(?:بدون|بی|تشکر|ضرر|زرر|غیر|قیر|جز|بجز|نه|قیمت|نرخ|متن|جواب|فرقی?|تفاوت|مقایسه|یا|خرید|هوا|هوای|اخبار|خبر|ترافیک|آدرس|ادرس|نشانی|باردارم?|بارداری|انگلیسی|هامله|شیرده|نوزادم?|سرتان)$/

export const isAnimal = ({ roots }: AskedWord): boolean => roots.some((root) => animal.test(root))

export const isTurning = (word: AskedWord): boolean => turning.test(word.roots[0]!) || animal.test(word.roots[0]!)
