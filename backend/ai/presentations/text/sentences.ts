import { shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'

/** Marks of encyclopedias, such as "[3]", and what word processors leave between letters. */
export const plainText = (text: string): string =>
  text
    .replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g, '')
    .replace(/[^\S\n]*\[(?:[\d۰-۹]+(?:[ ،,-]+[\d۰-۹]+)*|ویرایش[^\]]{0,20}|نیازمند منبع|edit|citation needed)\]/g, '')
    // When somebody wrote it, as messengers hand chats over.
    .replace(/^\[[^\]\n]*\d:\d\d[^\]\n]*\] ?/gm, '')
    .replace(/^\[[^\]\n]*[۰-۹]:[۰-۹]{2}[^\]\n]*\] ?/gm, '')
    .replace(/\*\*|__|`/g, '')
    // Bold and slanted, as messengers have it.
    .replace(/(?<![^\s\p{P}\p{S}])([*_])(?=\S)([^*_\n]*\S)\1(?![\p{L}\p{N}*_])/gu, '$2')

export const isPersian = (text: string): boolean => /[\u0620-\u06d3]/.test(text)

/** With a verb that tells something: «خرد کردن», «مصرف کننده» and «رفت و آمد» only name it. */
export const isSentence = (text: string): boolean =>
  / یعنی /.test(text) ||
  (!/\S[دت]ن(?:\s|$)|(?:کن|شو|ده|گیر|ساز|رس)نده(?= \(|$)|^(?:نبود|کمبود) /.test(text) &&
    readWords(text.replace(/رفت و (?:آمد|برگشت)|گفت و گو/g, '')).hasVerb())

const verbs =
  /(?:^|\s)(?!شدید$|دهم$)(?:[چک]یست|ن?می(?:[‌\s]\S+|(?!وه|دان$|ز$|زان|هن|همان|ان|لی|ل$|کرو|راث|گو$|خ$|خک|نا|لاد|گرن|مون|زبان)\S+)|ن?(?:است|هستند|نیست|نیستند|هست|بود|شده?|کرد|کرده|داشت|داد|گرفت|رفت|آمد|رسید|ماند|یافت|زد|خورد|ساخت|گذاشت|فروخت|خرید|دید|گفت|نوشت|افتاد|گذشت|برگشت|شکست|پرداخت)(?:م|ی|یم|ید|ند)?|(?:ب|ن)?(?:کن|دار|شو|ده|باش|یاب|گیر|رو|آی|خواه|بر|ساز|گذار|خر|بین|گوی|نویس|پرداز)(?:م|د|یم|ید|ند)|[بن](?:زن|خور|پوش|کش|چین|پز|ریز|ذار|گرد|خواب|شین)(?:م|ه|د|یم|ید|ین|ن|ند)|بدانید|شوند|شود|(?:لازم|مهم|مفید|مضر|خوب)(?:ند|ه|ن))$/

/** «امانت‌داری» has a verb's letters, and is no sentence. */
export const endsInVerb = (text: string): boolean =>
  verbs.test(text.replace(/[.!؟?]$/, '')) ||
  /\s(?:ب|ن)(?:شو|کن|رو|ده|گو|گیر|زن|ذار|خر|خور)$/.test(text.replace(/[.!]$/, '')) ||
  (text.split(' ').length > 5 && isSentence(text))

/** These make what they begin lean on what follows or went before. */
const leaning = /^(?:اگر|وقتی|هنگامی|چون|هرچه|با اینکه|با این‌که|گرچه|برای اینکه|پس از آن ?که|تا|که|هر وقت|زمانی)(?=\s)/

/** They go on with what stands before them. */
export const leansBack =
  /^(?:و|اما|ولی|زیرا|چون|پس|البته|همچنین|بنابراین|این|آن|آن‌ها|او|در نتیجه|برای همین|به همین|با این|مثلاً|برای نمونه|همان|چنین|بقیه|باقی|سپس|but|and|so|because|however|this|that|these|they|it|he|she|for example)(?=[\s،,])/i

const standsAlone = (clause: string) => verbs.test(clause) && !leaning.test(clause) && !/\sکه\s/.test(clause)

const longestSentence = 250
/** Without any sign between its words. */
const longestUnmarked = 140

export const sentencesOf = (text: string): string[] =>
  text
    .split(/(?<=[.!?؟…])(?<!^[\d۰-۹]{1,2}\.)\s+(?=\S)(?![^«»]*»)|\n+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
    .flatMap((sentence) => {
      const longest = /[.!؟?،؛,]/.test(sentence) ? longestSentence : longestUnmarked
      return sentence.length > longest ? unmarked(sentence) : [sentence]
    })

/** «… گیاه‌خوار بودن مثل برونتوسور», «تبدیلش کنیم به کود» */
const tail = /^ (?:مثل|مانند|یعنی|به(?! نظر))(?!\p{L})/u

/** «با آروم رانندگی کردن» */
const means = /(?:^| )با (?:\S+ ){1,4}\S+[دت]ن$/

/** Many write without full stops: learnt weights tell where a sentence ends then. */
function unmarked(text: string): string[] {
  const ends = withCommas(text).ends.flatMap(({ at, chance }) =>
    chance > 0.5 && !tail.test(text.slice(at)) && !means.test(text.slice(0, at)) ? [at] : [],
  )
  return [0, ...ends].map((from, index) => text.slice(from, ends[index]).trim()).filter(Boolean)
}

const withoutComma = (clause: string) => clause.replace(/[؛،;]$/, '')

/** The parts of a sentence that say something by themselves: each ends in a verb. */
export const clausesOf = (sentence: string): string[] => piecesOf(sentence).map(withoutComma)

/** The same with the signs behind them. */
function piecesOf(sentence: string): string[] {
  const pieces: string[] = []
  let begun = ''
  for (const part of sentence.split(/(?<=[؛،;])\s+/)) {
    begun = begun ? `${begun} ${part}` : part
    if (/[؛;]$/.test(begun) || standsAlone(withoutComma(begun))) {
      pieces.push(begun)
      begun = ''
    }
  }
  // What is left over belongs to the piece before it unless it stands alone.
  const isRest = pieces.length > 0 && (leaning.test(begun) || !verbs.test(begun.replace(/[.!؟]$/, '')))
  if (begun) pieces.push(isRest ? `${pieces.pop()} ${begun}` : begun)
  return pieces
}

/** What a sentence says first, where that ends in a verb: enough for a title. */
export function firstClause(sentence: string): string {
  const [clause = ''] = clausesOf(sentence)
  const [beginning = ''] = /^.+?(?:ند|یم|ید|است|شد)(?= و )/.exec(clause) ?? []
  return beginning && standsAlone(beginning) ? beginning : clause
}

/** As it stands on a slide: without the full stop, which only a text needs. */
export const withoutStop = (text: string): string => text.trim().replace(/(?<!\.)[.،؛:;]$/, '')

/** Three lines of a slide. */
const mostInBullet = 210

/** The sentence, or as much of it as a slide shows: its asides go first, then its last clauses. Never half a one. */
export function fitted(sentence: string): string | undefined {
  if (sentence.length <= mostInBullet) return sentence
  const shorter = shortened(sentence)
  if (shorter.length <= mostInBullet) return shorter
  let kept = ''
  for (const piece of piecesOf(shorter)) {
    const longer = `${kept} ${piece}`.trim()
    if (longer.length > mostInBullet) break
    kept = longer
  }
  return withoutComma(kept) || undefined
}
