import { refuse } from '#backend/core/answers.ts'

const letters = new Intl.Segmenter('fa')

/** A text is as long as its reader sees it: neither half-spaces nor vowel marks count. */
export function refuseLong(field: string, text: string, most: number): void {
  if (text.length > most && [...letters.segment(text)].length > most) refuse(field, 'متن از حد مجاز بلندتر است.')
}
