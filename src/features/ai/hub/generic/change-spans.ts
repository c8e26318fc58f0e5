import { clamp } from '#core/clamp.ts'
import type { AiDiffSegment } from '../runs/ai-tool-run.ts'

interface ChangeSpan {
  readonly text: string
  readonly kind: 'unchanged' | 'removed' | 'inserted'
}

/** The text as it was, with every correction at its place. Positions count code points, not what `length` counts. */
export function buildChangeSpans(input: string, changes: readonly AiDiffSegment[]): ChangeSpan[] {
  const letters = [...input]
  const spans: ChangeSpan[] = []
  const add = (text: string, kind: ChangeSpan['kind']) => {
    if (text !== '') spans.push({ text, kind })
  }
  let cursor = 0
  for (const { original, replacement, start, end } of changes.toSorted((a, b) => a.start - b.start)) {
    if (start < cursor || start > letters.length) continue
    add(letters.slice(cursor, start).join(''), 'unchanged')
    add(original, 'removed')
    add(replacement, 'inserted')
    cursor = clamp(end, start, letters.length)
  }
  add(letters.slice(cursor).join(''), 'unchanged')
  return spans
}
