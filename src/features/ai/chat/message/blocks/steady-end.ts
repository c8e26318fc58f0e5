import { directionBelow, isProse, type MdBlock } from './md-block.ts'
import { repairStreamingMarkdown, withoutHalfMarks } from './repair-streaming-markdown.ts'

/** What may become a list, a rule, a formula or code. */
const onlyMarks = /^[\d\s.)*+\-_#>`~$\\[|]*$/
/** What will become the line that ends code or a formula. */
const halfCloser = /(?:^|\n)[ \t]{0,12}(?:`{1,2}|~{1,2}|[$\\])$/

/** The last block of a growing text, drawn as it will look. Null while nothing can be said of it. */
export function steadyEnd(block: MdBlock, directionBefore: MdBlock['direction'] | undefined): MdBlock | null {
  const { kind, text, closed } = block
  if (!closed) return text ? block.with({ text: text.replace(halfCloser, '') }) : null
  if (!isProse(kind) || kind === 'table') return block
  if (onlyMarks.test(text)) return null
  // Behind code that ends here, marks would become part of it.
  const isCode = /(?:```|~~~)$/.test(text)
  return block.with({
    text: isCode ? text : repairStreamingMarkdown(withoutHalfMarks(text)),
    direction: block.continuesList ? block.direction : directionBelow(block, directionBefore, true),
  })
}
