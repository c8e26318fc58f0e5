import { piecesOf } from '../text/request-pieces.ts'
import { type PostContent, partsOf, withPart } from './post-content.ts'

const isPersian = (text: string) => /\p{Script=Arabic}/u.test(text)

const linesOnlyIn = (text: string, other: string): string[] =>
  piecesOf(
    text
      .split('\n')
      .filter((line) => !other.split('\n').includes(line))
      .join('\n'),
  )

/**
 * A part as its user has edited it. What they correct there, such as a price, also holds for every later wording and for
 * what is made from this post.
 */
export function editedByHand(content: PostContent, part: string, text: string): PostContent {
  const next = withPart(content, part, text)
  const { request } = content.brief
  if (part !== 'body' || isPersian(text) !== isPersian(request)) return next
  return { ...next, brief: { ...next.brief, request: requestAfter(request, partsOf(content).body ?? '', text) } }
}

/** What was asked for, with the corrections that a text made of it has got. */
export function requestAfter(request: string, before: string, text: string): string {
  const gone = linesOnlyIn(before, text)
  // The first thing that was said is what the post is about.
  const kept = piecesOf(request).filter((piece, index) => index === 0 || !gone.some((line) => line.includes(piece)))
  const added = linesOnlyIn(text, before).filter((piece) => !kept.includes(piece))
  return [...kept, ...added].join('\n')
}
