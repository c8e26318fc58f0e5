import type { Json } from '#backend/core/answers.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { writtenWordsIn } from './as-spoken.ts'
import { spokenWordsIn } from './left-spoken.ts'
import { correctPersian } from './persian-corrections.ts'
import { endWith, inTone, shortened, type Tone } from './rewrite-text.ts'
import { surelyMarked } from './sentence-marks.ts'
import { doubtfulWords } from './spelling-rules.ts'
import { places } from './word-order.ts'
import { soundsSpoken, unsureFormsIn } from './written-persian.ts'

export { officialWordsIn } from './plain-words.ts'

// Read a text in its new tone by rules that had no part in writing it.

const wordsOf = (text: string) => text.match(/[\p{L}\p{M}‌]+/gu) ?? []
const isDone = (word: string) => isVerb(word.replace('آ', 'ا').replace(/(?<=[میدن])ش$/, ''))
const isParticiple = (word: string) => /..ه$/.test(word) && isPastStem(word.slice(0, -1).replace('آ', 'ا'))

/** «می‌گوید …», «ببینید …»: what they ask for may stand behind them. */
const asksForMore =
  /^(?:است|سپاسگزار\p{L}+|شاید|ن?باید|(?:هست|نیست|ن?بود|ن?باش|(?:ن?می‌|[بن])?(?:گفت|گو|پرس|دان|دید|بین(?!د)|فهم|توان|خواه|خواست|نوشت|شنید|بخش|شو|ترس|گذار))\p{L}*)$/u

/** «می‌آورم دم خانه‌تان»: where one writes, the verb comes last. */
const behindVerbsIn = (text: string): string[] =>
  text
    .split(/[،؛:!؟?\n«»()]|\.(?![\d۰-۹])| (?:و|ولی|اما|چون|اگر|که|یا|جز|نه|مگر|در حالی|وقتی) | لطفاً/)
    .flatMap((clause) => {
      const words = clause.trim().split(' ')
      const at = words.findLastIndex((word) => isDone(word) || isParticiple(word))
      const isLast = at < 1 || at === words.length - 1 || words[at - 1] === 'خوش'
      return isLast ||
        !isDone(words[at]!) ||
        asksForMore.test(words[at]!) ||
        /^(?:فکر|خواهش|رضایت|اجازه|قول)$/.test(words[at - 1] ?? '')
        ? []
        : [words.slice(at).join(' ')]
    })

/** «می‌آیم بانک می‌گویند فردا», «زنگ زدم پشتیبانی کسی برنداشت»: where to, without its «به». */
const towards = new RegExp(
  `(?<![\\p{L}‌])(?:ن?می‌(?:رو|آی)|ب(?:رو|یای)|ن?رفت|نی?امد|آمد|ن?می‌رس|ن?رسید|داد|برد|آورد|فرستاد|زنگ ن?زد)(?:م|یم|ید|ند|د|ه|ه بود(?:م|یم|ید|ند)?،?)? (?:(?:این|آن|یک) )?(?:${places}|آدرس|نشانی|شعبه|واحد|منزل|دست|پشتیبانی|خشک‌شویی)(?:م|ت|ش|‌?[متش]ان|‌ا[متش])?(?![\\p{L}‌]| (?:\\S+ )?(?:را|تعطیل|بسته|باز|شلوغ)(?!\\p{L}))`,
  'gu',
)

/** «از مدرسه زنگ زدن که …»: is it what they did? */
const governing =
  /(?<!\p{L})(?:برای|از|به(?! (?:دنیا|دست|یاد|نظر)(?!\p{L}))|بدون|با|یا|در|جهت|بابت|قبل|بعد|هنگام|موقع|حال|اجازه|امکان|حق|وقت|قصد|مشغول|روش|طرز|نحوه|بلد|هزینه|زمان|آموزش|دنبال|فکر|هر|این|آن)(?: \S+)?$/u
const infinitivesIn = (text: string): string[] =>
  [
    ...text.matchAll(
      /(?<=([^.،!؟\n]*)) (\p{L}+[دت])ن(?=\s*(?:[.،؛!؟\n]|$)| (?:که|و|ولی|چون|تا|یک|به(?! (?:صورت|طور) )|فردا)(?!\p{L}))/gu,
    ),
  ].flatMap(([all, before, done]) =>
    isPastStem(done!.replace('آ', 'ا').replace(/^ن/, '')) && !governing.test(before!) ? [all.trim()] : [],
  )

const joinsSentences =
  /^(?:و|که|چون|ولی|اما|یا|تا|اگر|وقتی|هر|زیرا|مگر|باید|نباید|ن?می‌(?:خواه|خواست|توان|شود|گذار|گوی)\S*|خواستم|گفت\S*|ممکن|شاید|دیدم|فکر|قرار|قول|نوشته|چه|کی|آیا|متوجه)$/
const isTold = (word: string, at: number, words: readonly string[]) =>
  isParticiple(word)
    ? at > 1 && !/^(?:ن?بود|است|ن?باش|ن?شد|می‌ش|پیش|را)/.test(words[at + 1] ?? '')
    : isVerb(word) && !/^(?:ب(?!ود)|ن(?:کن|شو|باش|گی|ده|رو)|کن|شو|باش)/.test(word)

/** Three sentences without a mark between them: «سفارش دادم هنوز نرسیده جواب تلفن هم نمی‌دهید». */
const runningOn = (text: string): string | undefined =>
  text.split(/[،؛:.!؟?\n«»()]/).find((part) => {
    const words = part.trim().split(' ')
    return words.filter(isTold).length - words.filter((word) => joinsSentences.test(word)).length > 2
  })

/** How many words aren't the same in both. */
export function changedWords(text: string, other: string): number {
  const missing = (from: string, words: ReadonlySet<string>) => wordsOf(from).filter((word) => !words.has(word)).length
  return Math.max(missing(other, new Set(wordsOf(text))), missing(text, new Set(wordsOf(other))))
}

/** «استنکاف», «وصول» */
export const quoted = (words: readonly string[]) => [...new Set(words)].map((word) => `«${word}»`).join('، ')

/** What a formal text may say otherwise than it was meant, in words of either. */
export function unsurePartsIn(text: string, output: string): string[] {
  const typed = surelyMarked(correctPersian(text).output)
  return [...(soundsSpoken(typed) ? (output.match(towards) ?? []) : []), ...unsureFormsIn(typed)]
}

const pairsOf = (text: string) => new Set([...text].map((letter, at) => letter + (text[at + 1] ?? '')))

/** The words of the text that became this part of the new one: «بندازمش دور» for «بیندازمش دور». */
export function asTyped(part: string, text: string): string {
  if (text.includes(part)) return part
  const words = text.split(/[\s،؛:.!؟?«»()]+/)
  const wanted = pairsOf(part)
  const size = part.split(' ').length
  const likeness = (said: string) => {
    const pairs = pairsOf(said)
    return [...pairs].filter((pair) => wanted.has(pair)).length / (pairs.size + wanted.size)
  }
  const parts = words.flatMap((_, at) =>
    [size - 1, size, size + 1].map((count) => words.slice(at, at + count).join(' ')),
  )
  return parts.reduce((best, one) => (likeness(one) > likeness(best) ? one : best), '') || part
}

const reasons: Record<string, (text: string, output: string) => string | undefined> = {
  formal(text, output) {
    const endless = runningOn(output)?.trim()
    if (endless)
      return `در «${endless.length > 60 ? `${endless.slice(0, 60).replace(/ \S*$/, '')}…` : endless}» چند جمله به هم چسبیده‌اند. میانشان نقطه یا ویرگول بگذارید.`
    const spoken = [
      ...spokenWordsIn(output),
      // In written Persian «بارش شدید برف» and «خریدم با عکسی که …» are fine.
      ...(soundsSpoken(text) ? behindVerbsIn(output) : []),
      ...infinitivesIn(output),
      ...doubtfulWords(output),
      ...unsurePartsIn(text, output),
    ]
    return spoken.length > 0
      ? `مطمئن نیستیم این‌ها را درست به متن رسمی برگردانده باشیم: ${quoted(spoken.map((part) => asTyped(part, text)))}. پیش از فرستادن نگاهشان کنید.`
      : undefined
  },
  spoken(_, output) {
    const [written] = writtenWordsIn(output)
    return written ? `نمی‌دانیم «${written}» را میان دوستان چطور می‌گویند. آن بخش را خودتان عوض کنید.` : undefined
  },
}

/** What makes a run free whose text isn't surely what its writer wanted: a note that names the words; nothing where it is sure. */
export function draftOf(text: string, output: string, tone: Tone): Json | undefined {
  const reason = reasons[tone]?.(text, output)
  return reason === undefined ? undefined : { credits: 0, result: { notes: [`${reason} اعتباری کسر نشد.`] } }
}

/** How a run ends that one of the buttons below a result began; nothing for one that began anew. */
export function endRefined(refinement: string | undefined, members: Json & { text: string }): Json | undefined {
  const { text } = members
  if (refinement === 'shorter') return endWith(shortened(text), members)
  const tone = ({ friendly: 'spoken', formal: 'formal' } as const)[refinement ?? '']
  if (!tone) return undefined
  const output = inTone(text, tone)
  return endWith(output, { ...members, ...draftOf(text, output, tone) })
}
