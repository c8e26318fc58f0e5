import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { type ReadCareer, textIn } from '../career-facts.ts'

export const lettersOf = (text: string): string =>
  text
    .replace(/[\s‌\u2060]/g, '')
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/[آأ]/g, 'ا')

/** Whether one word could have been made of the other by mending its spelling. */
function isAlike(word: string, typed: string): boolean {
  const [one, other] = [lettersOf(word), lettersOf(typed)]
  // «اسمم مهناز بهرامیه», «حسین صفری‌ام»
  if (/^(?:ی?ه|ا?م|ا?س|ا?ست)$/.test(other.startsWith(one) ? other.slice(one.length) : '')) return false
  let begin = 0
  while (begin < one.length && one[begin] === other[begin]) begin += 1
  let end = 0
  while (end < Math.min(one.length, other.length) - begin && one.at(-1 - end) === other.at(-1 - end)) end += 1
  return begin > 0 && Math.max(one.length, other.length) - begin - end < 4 && begin + end > 2
}

/** Rewriting a story may take names for mistakes: «ممبینی», «کیان پور», «کیشات» stay as their owner typed them. */
export function asTyped(career: ReadCareer, story: string): void {
  const typed = story.split(/[\s،,.؛:()/+]+/).filter(Boolean)
  const known = new Set(typed.map(lettersOf))
  const restored = (text: string, isName: boolean): string =>
    text.replace(/[^\s،,()]+/g, (word) => {
      const letters = lettersOf(word)
      // «همدانیه» is «همدانی».
      if ([...known].some((other) => other.startsWith(letters)) || !(isName || !word.split('‌').every(isWritten)))
        return word
      const two = typed.findIndex((first, at) => isName && lettersOf(`${first}${typed[at + 1]}`) === letters)
      if (two >= 0) return `${typed[two]} ${typed[two + 1]}`
      return typed.find((other) => isAlike(word, other) && (isName || !isWritten(other))) ?? word
    })
  career.display_name = restored(career.display_name, true)
  for (const skill of career.sections.skills) skill.name = restored(textIn(skill, 'name'), false)
}
