import { plainText } from '#backend/core/plain-text.ts'
import type { SlideContent } from '../slide-content.ts'
import { pointsOf } from './outline.ts'

type Said = Omit<SlideContent, 'id' | 'notes'>

const wordsOf = (text: string) => plainText(text).match(/[\p{L}\p{N}]{2,}|\p{N}/gu) ?? []
const wordsOn = (slide: Said) => new Set(wordsOf([slide.title, slide.subtitle, ...pointsOf(slide)].join(' ')))

/** What a passage says and its slide doesn't show: whoever stands beside the slide needs no copy of it. */
export function notesOf(slide: Said, passage: string): string {
  const shown = wordsOn(slide)
  const isMore = (line: string) => wordsOf(line).some((word) => !shown.has(word))
  return passage.split('\n').filter(isMore).join('\n')
}

/** Notes that came from the text don't say what has been taken off the slide; what a user has written there stays. */
export function withNotesAfter(before: SlideContent, after: SlideContent, passage: string): SlideContent {
  const shown = wordsOn(after)
  const gone = [...wordsOn(before)].filter((word) => !shown.has(word))
  const isOld = (line: string) =>
    before.notes.includes(line) && passage.includes(line) && wordsOf(line).some((word) => gone.includes(word))
  const notes = after.notes.split('\n').filter((line) => !isOld(line))
  return { ...after, notes: notes.join('\n') }
}
