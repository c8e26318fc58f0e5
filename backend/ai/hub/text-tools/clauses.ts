import { plainText } from '#backend/core/plain-text.ts'
import { predicatesIn } from '../words/predicates.ts'
import { isVerb } from '../words/verbs.ts'
import { withCommas } from './sentence-borders.ts'

/** Joins what comes behind a verb to what stands before it. */
const joint = /^[،؛]? (?:که|و|ولی|اما|چون|زیرا|وگرنه|پس|یعنی|فقط|مثلاً?|البته|بلکه|هرچند|مگر|مگه)(?= )/u

/** «گفت | که …», «مهم این است | که …»: what comes is what is said, wished or so. */
const waits =
  /(?<![\p{L}\u200c])(?:(?:اعلام|تأکید|تاکید|اظهار|بیان|عنوان|اضافه|تصریح|مطرح|ادعا|ثابت|مشخص|معلوم|فکر|احساس|حس|قبول|سعی|تلاش|توصیه|خواهش|درخواست|پیشنهاد|اعتراف|آرزو|فرض|تصور|توجه|دقت|کاری|دعا|توضیح|باعث|موجب|سبب|ممکن|لازم|مهم|بهتر|خوب|بد|حیف|قرار|معتقد|امیدوار|نگران|مطمئن|خوشحال|مدعی|متوجه|حاکی|طوری|جوری|این|آن|یادآور|تصمیم)(?:ه|م|ی|یم|ید|ند|ست| \S+)?|(?:ن?می[ \u200c]?)?(?:گفت|گو|افزود|گ|دانست|دان|دون|فهمید|فهم|شنید|خواست|خواه|خوا|نوشت|گذاشت|گذار|ذار|دید|بین|تون|توان|رساند|ش|شو)(?:ه|م|ی|د|یم|ید|ین|ن|ند|ند)?|نشان \S+|اینه)(?: است| بود)?$/u

/** «اگه بیای | …», «کسانی که نوبت گرفته‌اند | …»: what comes is said of them. */
const opening =
  /(?<!\p{L})(?:اگ[هر]|وقتی|هرگاه|هنگامی|چنانچه|هر ?چ[هی]|هر ?ک[سیه]|هروقت|زمانی|همین که|با اینکه|با وجودی|گرچه|هرچند|نه ?تنها|نه‌تنها|(?<=\p{L} )که|(?<=(?:رو|را) )چون)(?!\p{L})/gu

const wordsIn = (text: string) => text.match(/[\p{L}\p{M}\p{N}\u200c]+/gu) ?? []
/** Where something is said; «شده باشند» says one thing. */
const verbsIn = (text: string) =>
  predicatesIn(wordsIn(text).map((word) => ({ text: plainText(word), clause: 0 }))).filter(
    (at, index, all) => all[index + 1] !== at + 1,
  )

/** Whether something is named or supposed of which nothing is said yet. */
const isOpen = (said: string) =>
  [...said.matchAll(opening)].some(({ 0: word, index }) => {
    // «گفت که …», «لازم است که …»
    if (word === 'که' && isVerb(plainText(wordsIn(said.slice(0, index)).at(-1) ?? ''))) return false
    const rest = said.slice(index)
    return verbsIn(rest).length - (rest.match(/ (?:یا|و) /g)?.length ?? 0) < 2
  })

const likely = 0.85
/** Whoever writes like a book has set all marks. */
const isWritten = (text: string) => /(?<!\p{L})(?:را|است|هستند|ن?می\u200c\p{L}+(?:ند|ود|هد|رد))(?!\p{L})/u.test(text)

/** A sentence in pieces: whatever stands behind one of them may go without breaking it. */
export function clausesOf(sentence: string): string[] {
  const borders = new Set(
    isWritten(sentence) ? [] : withCommas(sentence).ends.flatMap(({ at, chance }) => (chance > likely ? at : [])),
  )
  const clauses: string[] = []
  let from = 0
  for (const { index: at } of sentence.matchAll(/(?<=[\p{L}\u200c\d۰-۹»)])(?=[،؛]? \S)/gu)) {
    const rest = sentence.slice(at)
    const joins = joint.exec(rest)?.[0]
    const isMarked = /^[،؛]/.test(rest)
    if ((!joins && !isMarked && !borders.has(at)) || /^،? (?:و گو|ن?خواه)/.test(rest)) continue
    const said = sentence.slice(from, at)
    const isSaid = verbsIn(said).at(-1) === wordsIn(said).length - 1 && verbsIn(rest).length > 0
    const isAwaited = (!joins || / که$/.test(joins)) && !isMarked && waits.test(said)
    const isQuoted = sentence.slice(0, at).split('«').length > sentence.slice(0, at).split('»').length
    if (!isSaid || isAwaited || isQuoted || isOpen(said)) continue
    clauses.push(said)
    from = at
  }
  return [...clauses, sentence.slice(from)]
}
