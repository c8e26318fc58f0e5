import { wholeWord } from '#backend/ai/hub/text-tools/whole-word.ts'
import type { Voice } from './brief.ts'
import type { Request } from './read-request.ts'

export const isFree = (text: string, words: readonly string[]): boolean =>
  !words.some((word) => wholeWord(word).test(text))

/** Whichever of several wordings has none of the brand's forbidden words; all of them if each has one. */
export function withoutForbidden(wordings: readonly string[], voice: Voice | undefined): readonly string[] {
  const allowed = wordings.filter((text) => isFree(text, voice?.forbiddenWords ?? []))
  return allowed.length > 0 ? allowed : wordings
}

/** The last resort, for words that the user has typed themselves. */
export function stripForbidden(text: string, words: readonly string[] = []): string {
  if (isFree(text, words)) return text
  return words
    .reduce((rest, word) => rest.replace(wholeWord(word), ''), text)
    .replace(/[ ‌]{2,}/g, ' ')
    .replace(/ ([.،؛؟!:])/g, '$1')
    .replace(/^[\s،؛:]+| +$/gm, '')
}

/** As pages on Instagram end: the name, and the words that the brand is known by unless they have just been said. */
export function brandLine(voice: Voice, text: string, { kind }: Request): string {
  const words = kind === 'sorrow' ? [] : voice.preferredWords.filter((word) => !text.includes(word)).slice(0, 3)
  return [voice.name, words.join('، ')].filter(Boolean).join(' | ')
}
