import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { hasMark, isObject, type Token, tokensOf } from './to-reader/words.ts'
import { thirdPerson } from './to-reader/you-forms.ts'

const joins = /^(?:و|که|یا|چون|ولی|اما|اگر|زیرا|وقتی|وگرنه|تا|نه|اینکه)$/
/** What is said, known or hoped follows them as a whole sentence. */
const tells = /^(?:ن?(?:می‌|ب)?(?:دان|گوی|گفت|پرس|بین|دید|فرمای)|شاید|ببخشید|گویا|امیدوار|خواهشمند|اجازه|قرار)/
/** What one can, wants, has to do or goes for is only wished: «می‌روم بیاورم», «می‌شود خورد». */
const leads = /^(?:ن?(?:می‌|ب)?(?:شود|توان|خواه|خواست|گذار|گذاشت|ترس|رو|رفت|آی|یای|آمد)|ن?باید|دار[مدی])/
/** «عصر می‌آیم نصب می‌کنم» */
const isTrip = (first: string, next: string) => /^می‌(?:آی|رو)(ی?م) می‌\S*\1(?:ش(?:ان)?)?$/.test(`${first} ${next}`)
const happens = /^(?:است|نیست|ن?دارن?د|ن?بود(?:م|یم|ن?د)?|ن?شده?|(?:بر|در|باز)?ن?می‌(?!توان|خواه|شود).*)$/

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
      isTrip(last?.word ?? '', word.word) ||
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
