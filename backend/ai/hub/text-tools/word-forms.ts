import { isAdjective, isNoun } from '../words/dictionary.ts'
import { everydayRank, isCommon } from '../words/everyday-words.ts'
import { spokenWords } from './spoken-words.ts'

/** All that people write or say behind a noun or an adjective, one after the other: «کتاباشونو», «شریفیه», «باردارست». */
const endings =
  /^‌?(?:تر(?:ین)?)?‌?(?:های?|ا|[گی]?ان)?‌?(?:ی|ای)?‌?(?:ا?[متش]|[متش][او]ن)?(?:‌?(?:ئ?ه|م|و|رو|س|ست|ن|ند|اند|ید|ین|یم|ایم|اید))?$/

/** «سرتان» has one ending, and takes no second: «سرتانش» is something else. */
const isOwned = (word: string) => !isNoun(word) && /..[متش]ان$/.test(word) && isNoun(word.slice(0, -3))

const isStem = (word: string): boolean =>
  // «موهام», «درشو»
  (everydayRank(word) !== undefined && (word.length > 2 || isNoun(word))) ||
  (word.length > 2 && (isCommon(word) || spokenWords.has(word))) ||
  (word.length > 3 && !word.includes('‌') && (isNoun(word) || isAdjective(word)))

/** How unlikely a word is as a form of another: the less, the more usual that one and the shorter its ending. */
export function weightAsForm(word: string): number {
  let least = Infinity
  for (let at = word.length - 1; at > 1; at--) {
    const stem = word.slice(0, at)
    // «قهوه‌ای» and «کاکائویی»
    const ending = word.slice(at).replace(/^یی/, /[او]$/.test(stem) ? 'ی' : 'یی')
    // «حالاا» and «پشتیبانیی» have a letter too many.
    if (!endings.test(ending) || (/[اهیو]/.test(ending[0]!) && stem.endsWith(ending[0]!) && !/اه$/.test(stem))) continue
    // «خانوادمون», «آلودست»
    const whole = /^(?:[متش](?:ون)?[وهم]?|ست?)$/.test(ending) && isStem(`${stem}ه`) ? `${stem}ه` : undefined
    const its = isStem(stem) && !(isOwned(stem) && /^[متش]/.test(ending)) ? stem : whole
    if (its)
      least = Math.min(least, Math.log((everydayRank(its) ?? (isCommon(its) ? 8000 : 60_000)) + 100) + ending.length)
  }
  return least
}

/** Whether a word is one that people know with endings: whoever wrote it made no mistake in its letters. */
export const isWordForm = (word: string): boolean => weightAsForm(word) < Infinity
