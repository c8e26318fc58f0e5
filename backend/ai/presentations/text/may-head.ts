import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { aspect, oneOfSeveral, question, sectionName } from './heading-names.ts'
import { isDeniedBy } from './opposites.ts'

const verdict = /^[✅❌⛔🚫]/u
/** What follows them is not like what went before. */
const turning = /^(?:هرگز|هیچ[ \u200c]?وقت|ممنوع|نباید\S*|به ?جز|استثناها?|در (?:حال|دست|انتظار) \S+)$/

/**
 * Whether the last line of a slide may head what stands on the next one: by its name, as another «گروه …», or because
 * the lines beside it are of another kind. A plain item that is taken for such a line does no harm there.
 */
export function mayHead(text: string, above: readonly string[], next: string): boolean {
  const [before = ''] = above
  const [word] = text.split(' ')
  const hasNumber = (line: string) => /[\d۰-۹]/.test(line)
  const hasVerb = (line: string) => readWords(line).hasVerb()
  const isUnlike =
    (!hasNumber(text) && hasNumber(before) && hasNumber(next)) ||
    (!hasVerb(text) && hasVerb(before) && before.split(' ').length > 3)
  // «از این مدل‌ها نخرید»
  const isDenied = /(?:^|\s)ن\S+(?:د|یم|ید)$/.test(text) && !hasVerb(next)
  const isMereWord = !text.includes(' ') && before.includes(' ') && next.includes(' ')
  return (
    isUnlike ||
    isDenied ||
    isMereWord ||
    [sectionName, aspect, oneOfSeveral, question].some((names) => names.test(text)) ||
    (above.some((line) => line.startsWith(`${word} `)) &&
      ![before, next].some((line) => line.startsWith(`${word} `))) ||
    above.some((line) => isDeniedBy(line, text)) ||
    turning.test(text) ||
    (verdict.test(text) && !verdict.test(next))
  )
}
