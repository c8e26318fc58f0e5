import { z } from 'zod'
import { figuresNotIn } from '#backend/ai/hub/compared-figures.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import type { OwnText } from './own-text.ts'

/** What an article has besides its topic. */
export interface ArticleWishes {
  length: 'short' | 'medium' | 'long'
  questions: boolean
  search: boolean
  /** What people who are to find it search for. */
  keyword?: string | undefined
}

/** What a text is written from. */
export interface WritingRequest {
  topic: string
  texts: readonly OwnText[]
  /** What else its user has said and chosen, as the form names it. */
  wishes: Record<string, string | undefined>
  article?: ArticleWishes
  /** Nobody can open them. */
  links?: readonly string[]
}

export const toldOf = ({ topic, texts, wishes, article }: WritingRequest) => ({
  topic: topic || null,
  ...wishes,
  'main keyword': article?.keyword,
  'their own texts': texts.map(({ name, text }, index) => ({ number: index + 1, name, text: readable(text) })),
})

export const aboutNothing = problem('nothing says what it is about', 'asks for that')
export const title = z.string().describe('what it is called, in at most ten words')
export const generallyKnown = 'generally known: no studies, no quotes, no prices or other figures that change'

/** Names figures that stand in none of the user's texts. A single digit is as often counted as told. */
export const untoldIn = (said: object, { texts }: WritingRequest, told: object): string[] =>
  texts.length === 0
    ? []
    : figuresNotIn(JSON.stringify(told), JSON.stringify(said))
        .filter((figure) => /\p{Nd}.*\p{Nd}/u.test(figure))
        .map((figure) => `${figure} stands in none of their texts: it may stay only if it is calculated from them`)
