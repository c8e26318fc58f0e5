import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { saidToReader } from './to-reader/said-to-reader.ts'
import { isLight } from './to-reader/who-does-it.ts'
import { hasMark, isObject, isPreposition, type Token, tokensOf } from './to-reader/words.ts'
import { thirdPerson } from './to-reader/you-forms.ts'

const joins = /^(?:و|که|یا|چون|ولی|اما|اگر|زیرا|وقتی|وگرنه|تا|نه|اینکه)$/
/** What is said, known or hoped follows them as a whole sentence. */
const tells = /^(?:ن?(?:می‌|ب)?(?:دان|گوی|گفت|پرس|بین|دید|فرمای)|شاید|ببخشید|گویا|امیدوار|خواهشمند|اجازه|قرار)/
/** What one can, wants, has to do or goes for is only wished: «می‌روم بیاورم», «می‌شود خورد». */
const leads = /^(?:ن?(?:می‌|ب)?(?:شود|توان|خواه|خواست|گذار|گذاشت|ترس|رو|رفت|آی|یای|آمد)|ن?باید|دار[مدی])/
const happens = /^(?:است|نیست|ن?دارن?د|ن?بودن?د?|ن?شده?|(?:بر|در|باز)?ن?می‌(?!توان|خواه|شود).*)$/

/** They come before the verb they belong to. */
const opens = /^(?:خبر|اطلاع|توضیح|اجازه|کمک|قرار|لازم|بهتر|لطف|سعی|قول|فکر|یاد|نگران|حاضر|منتظر|مراقب)/

/** A verb that says who does it, and nothing that may be a noun or belong to one: «خرید», «بسته». */
const isWhole = ({ word, text }: Token) =>
  !isNoun(text) &&
  // «بسته‌ام»
  !(/ه‌ام$/.test(word) && isNoun(text.replace(/‌ام$/, ''))) &&
  (/^(?:است|نیست|هستم|هستند|ن?دارد|ن?شده?|ن?بود|ن?بودند)$/.test(word) ||
    (/(?:م|ید|ند)$/.test(word) && (isVerb(text) || thirdPerson(word) !== undefined)) ||
    /^(?:بر|در|باز)?ن?می‌.+د$/.test(word))

/** «مانتو را اتو کردم در کمد است»: two sentences that run together. */
export function runsOn(text: string): string | undefined {
  const words = tokensOf(text)
  let first: number | undefined
  let isWhich = false
  for (const [at, word] of words.entries()) {
    if (hasMark(word) || joins.test(word.text)) {
      first = undefined
      // «ممنون بابت پولی که دادید تا آخر ماه پس می‌دهم»: thanks need no verb behind.
      isWhich = /^(?:که|وقتی|اگر|تا)$/.test(word.text) && !/^(?:ممنون|سپاسگزارم|مرسی)$/.test(words[0]!.text)
    }
    if (!isWhole(word) || isObject(words[at + 1])) continue
    const last = words[first ?? -1]
    const isLed =
      tells.test(last?.word ?? '') ||
      (leads.test(last?.word ?? '') &&
        (/^دار/.test(last!.word) || !happens.test(word.word)) &&
        // «نمی‌توانم بیایم پولم را پس بدهید»: nobody comes for others to give.
        !(/^ن?(?:ی?آی|بیای|برو|می‌رو|می‌آی)\S*م$/.test(last!.word) && /ید$/.test(word.word)))
    if (last && first! < at - 1 && !isLed && !opens.test(words[first! - 1]?.text ?? '')) {
      if (!isWhich) return text.replace(/[.]$/, '')
      isWhich = false
    }
    first = at
  }
  return undefined
}

/** Nobody does them to anything: «درختتان را سیم است». */
const doneToNothing =
  /^(?:است|نیست|ن?بود(?:م|یم|ید|ند)?|ن?باش(?:م|د|یم|ید|ند)|ن?(?:می‌|ب)?(?:رفت|رو|ی?آی|ی?آمد|رس|رسید|افت|یفت|افتاد|خواب|خوابید|نشست|نشین|ایست|ایستاد)(?:د|ید|ند)|ن?مانده)$/

/** «دامنتان را اتو زدم را تخته», «تصویرش را می‌آیید»: whatever is done to something needs a verb that does it. */
function lacksDeed(text: string): boolean {
  const words = tokensOf(text)
  let hasObject = false
  for (const [at, word] of words.entries()) {
    if (hasMark(word) || joins.test(word.text)) hasObject = false
    if (isObject(word) && words[at + 1]?.text !== 'شکر') {
      if (hasObject) return true
      hasObject = true
    } else if (hasObject && (isWhole(word) || word.text === 'مانده')) {
      const before = words[at - 1]!
      if (doneToNothing.test(word.word) && !/ه$|^(?:روز|ماه|سال|ساعت)$/.test(before.text)) return true
      if (!/^ن?می‌(?:توان|خواه|شود|شد)/.test(word.word)) hasObject = false
    }
  }
  return false
}

/**
 * «قبض را گم کردم، ماشین را تحویل می‌دهید»: nobody is told what they are doing just now. It was a question, or is what somebody else
 * does; «ولی پولش را می‌گیرید» complains.
 */
const tellsWhatReaderDoes = (text: string): boolean =>
  /(?<![\p{L}‌])(?:بر|در|باز)?ن?می‌(?!آی|توان|خواه|دان)[^\s.؟]+ید\.?$/u.test(text) &&
  !/(?<!\p{L})(?:ولی|اما|چرا|اگر|هر)(?!\p{L})/u.test(text)

/** «لطفاً نهار رسید پایین بیایید», «لطفاً چکتان برگشت خورده تا فردا واریز کنید»: what happened isn't asked for. */
function asksForWhatIs(text: string): boolean {
  const words = tokensOf(text)
  const asked = words.findIndex((word) => word.text === 'لطفا')
  const end = words.findIndex((word, at) => at > asked + 1 && (hasMark(word) || /^(?:و|که|چون|ولی)$/.test(word.text)))
  const field = asked < 0 ? [] : words.slice(asked + 1, end < 0 ? undefined : end)
  return field.some(({ word, text }, at) => {
    const next = field[at + 1]
    const happened = /^(?:past|done)$/.test(thirdPerson(word)?.mood ?? '') && !/^(?:بسته|ایستاده)$/.test(text)
    return (
      happened &&
      next &&
      !isPreposition(field[at - 1]) &&
      !isVerb(next.text) &&
      !isLight(next) &&
      !field.slice(at).some(isObject)
    )
  })
}

/** «کمدم را باز کردید و ساعتم را بردند»: who did what? */
const mixesDoers = /[دت]ید (?:و|ولی) (?:[^\s،]+ ){0,4}(?:برد|گرفت|زد|کرد|داد|رفت|ریخت)ند(?!\p{L})/u

/** «لطفاً غم آخرتان باشد», but «لطفاً حواستان باشد»; «می‌ترسند، لطفاً رد بشوند» is what they are afraid of. */
const asksForNothing =
  /ترس[^\s،]*، لطفاً (?:[^،.]*ند(?=[،.]|$)|(?:تنها|رد|بیرون) )|لطفاً [^،.]*ساعت [^،.]* باشد(?!\p{L})|(?<!\p{L})(?:نیامده?|نمی‌آید)، لطفاً |(?<!\p{L})(?:کی|چه زمانی|کجا|چطور) [^،.]*م، لطفاً |لطفاً [^،.]*(?<!حواس)(?:تان|(?<!\p{L})(?:من|قبول|مبارک)) باشد(?!\p{L})|لطفاً (?:ان‌شاءالله|(?:من|ما)(?! را| هم)) |لطفاً تا \S+ید(?=[.،]|$)/u

/** «یک هفته نمی‌توانید بدود», «به همراهش بگویید، آرام‌تر حرف بزنید» */
const mixesPersons =
  /(?<!\p{L})به [^،.]* بگویید، [^،.]*ید(?!\p{L})|(?<!\p{L})دارد [^،.]*می‌[^\s،]+ید(?!\p{L})|(?:مریض|بیمار|بستری) است و [^،.]*ید(?!\p{L})|در حالی که [^،.]*هستید|ن?می‌(?:توان|خواه)ید (?:[^\s،]+ ){0,3}ن?ب[^\s،]*[^ی\s،]د(?![\p{L}‌])/u

const wordsOf = (text: string) => plainText(text).replace(/لطفا|[^\p{L}\p{N}]/gu, '')

/**
 * «سگم را دو روز نگه دارد» turns into «نگه دارید» when it is read again: what is rightly said to a reader stays as it is. It knows
 * nothing of how the text was made.
 */
function readsOtherwise(text: string, reader: string): boolean {
  if (/(?:ید|تان)(?!\p{L})/u.test(text)) return false
  const again = saidToReader(text, { reader })
  return again !== undefined && wordsOf(again) !== wordsOf(text)
}

/** The last look at a sentence that is ready: whether it can't be what its writer wanted a reader told. */
export const isInDoubt = (text: string, reader: string): boolean =>
  mixesDoers.test(text) ||
  mixesPersons.test(text) ||
  asksForNothing.test(text) ||
  lacksDeed(text) ||
  asksForWhatIs(text) ||
  tellsWhatReaderDoes(text) ||
  readsOtherwise(text, reader)
