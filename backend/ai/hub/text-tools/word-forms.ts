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

/** Whether a word is one that people know with endings: whoever wrote it made no mistake in its letters. */
export function isWordForm(word: string): boolean {
  for (let at = word.length - 1; at > 1; at--) {
    const stem = word.slice(0, at)
    // «قهوه‌ای» and «کاکائویی»
    const ending = word.slice(at).replace(/^یی/, /[او]$/.test(stem) ? 'ی' : 'یی')
    // «حالاا» and «پشتیبانیی» have a letter too many.
    if (!endings.test(ending) || (/[اهیو]/.test(ending[0]!) && stem.endsWith(ending[0]!))) continue
    if (isStem(stem) && !(isOwned(stem) && /^[متش]/.test(ending))) return true
    // «خانوادمون», «آلودست»
    if (/^(?:[متش](?:ون)?[وهم]?|ست?)$/.test(ending) && isStem(`${stem}ه`)) return true
  }
  return false
}
