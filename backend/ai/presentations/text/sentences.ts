import { shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'

/** Marks of sources, such as "[3]", and what word processors leave between letters. */
export const plainText = (text: string): string =>
  text
    .replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g, '')
    .replace(/[^\S\n]*\[[\d۰-۹]+(?:[ ،,-]+[\d۰-۹]+)*\]/g, '')
    .replace(/\*\*|__|`/g, '')

export const isPersian = (text: string): boolean => /[\u0620-\u06d3]/.test(text)

export const sentencesOf = (text: string): string[] =>
  text
    .split(/(?<=[.!?؟…])\s+(?=\S)|\n+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)

const verbs =
  /(?:^|\s)(?:ن?می(?:‌|\s)?\S+|ن?(?:است|هستند|نیست|نیستند|هست|بود|شده?|کرد|کرده|داشت|داد|گرفت|رفت|آمد|رسید|ماند|یافت|زد|خورد|ساخت|گذاشت|فروخت|خرید|دید|گفت|نوشت|افتاد|گذشت|برگشت|شکست|پرداخت)(?:م|ی|یم|ید|ند)?|(?:ب|ن)?(?:کن|دار|شو|ده|باش|یاب|گیر|رو|آی|خواه|بر|ساز|گذار|خر|بین|گوی|نویس|پرداز)(?:م|د|یم|ید|ند)|بدانید|شوند|شود)$/

/** These make what they begin lean on what follows or went before. */
const leaning = /^(?:اگر|وقتی|هنگامی|چون|هرچه|با اینکه|با این‌که|گرچه|برای اینکه|پس از آن ?که|تا|که|هر وقت|زمانی)(?=\s)/

const standsAlone = (clause: string) => verbs.test(clause) && !leaning.test(clause) && !/\sکه\s/.test(clause)

/** The parts of a sentence that say something by themselves: each ends in a verb. */
export function clausesOf(sentence: string): string[] {
  const clauses: string[] = []
  let begun = ''
  for (const piece of sentence.split(/(?<=[؛،;])\s+/)) {
    begun = begun ? `${begun} ${piece}` : piece
    const clause = begun.replace(/[؛،;]$/, '')
    if (/[؛;]$/.test(begun) || standsAlone(clause)) {
      clauses.push(clause)
      begun = ''
    }
  }
  if (!begun) return clauses
  // What is left over belongs to the clause before it unless it stands alone.
  if (clauses.length > 0 && (leaning.test(begun) || !verbs.test(begun.replace(/[.!؟]$/, '')))) {
    clauses.push(`${clauses.pop()}، ${begun}`)
  } else {
    clauses.push(begun)
  }
  return clauses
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
  for (const clause of clausesOf(shorter)) {
    const longer = kept ? `${kept}؛ ${clause}` : clause
    if (longer.length > mostInBullet) break
    kept = longer
  }
  return kept || undefined
}
