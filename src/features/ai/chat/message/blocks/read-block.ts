/*
 * Decides which kind of block starts at a given line and how far it reaches. The kinds are tried
 * in a fixed order, and a paragraph takes whatever no other kind claims. A result carries the
 * block and `end`, the index from which the caller reads on. Only a young table makes the whole
 * result null, and only while streaming.
 */
import { closeOpenFence, closesFence } from './fences.ts'
import { endOfFormula } from './formula-lines.ts'
import {
  indexOfUnescaped,
  isBlank,
  isDisplayMathOpener,
  isTableDelimiter,
  mdFencePattern,
  mdHeadingPattern,
  mdQuotePattern,
  mdRulePattern,
  nextLine,
  startsNewBlock,
} from './line-patterns.ts'
import { type FoundBlock, type ListPlace, MdBlock } from './md-block.ts'
import { readListItem } from './read-list-item.ts'

/** Reads the block that begins at a line. Null while that is a table too young to be shown. */
export function readBlock(
  lines: readonly string[],
  at: number,
  list: ListPlace | null,
  streaming: boolean,
): FoundBlock | null {
  const line = lines[at]!
  const special = readCode(lines, at) ?? readMath(lines, at)
  if (special) return special
  if (mdHeadingPattern.test(line)) return { block: new MdBlock('heading', line.trim()), end: at + 1 }
  // Must be tested before lists: `- - -` is a rule, though it begins like a list item.
  if (mdRulePattern.test(line)) return { block: new MdBlock('rule', '---'), end: at + 1 }
  if (line.includes('|')) {
    // Null stops the loop in readBlocks, so nothing from this line on is shown until more text
    // arrives.
    if (streaming && isYoungTable(lines, at)) return null
    if (isTableDelimiter(lines[at + 1])) return readTable(lines, at, streaming)
  }
  return readQuote(lines, at) ?? readListItem(lines, at, list) ?? readParagraph(lines, at)
}

function readCode(lines: readonly string[], at: number): FoundBlock | null {
  const [, indent = '', fence, language] = mdFencePattern.exec(lines[at]!) ?? []
  if (fence === undefined) return null
  // A shorter or different fence inside is code: within `~~~~`, neither three backticks nor `~~~`
  // ends the block, but `~~~~~` does. Without a closer, `close` is `lines.length` and `end` lies
  // one past it, which readBlocks clamps.
  const close = nextLine(lines, at + 1, (line) => /^ {0,3}\S/.test(line) && closesFence(line, fence))
  const closed = close < lines.length
  const code = lines.slice(at + 1, close)
  // After a final line end there is nothing yet.
  if (!closed && code.at(-1) === '') code.pop()
  // Takes away at most the opener's own indent, so that deeper code keeps its shape: under a fence
  // indented by two, four spaces become two and one becomes none.
  const leadingSpaces = new RegExp(`^ {0,${indent.length}}`)
  const text = code.map((line) => line.replace(leadingSpaces, '')).join('\n')
  return {
    block: new MdBlock('code', text, { language: language || null, closed }),
    end: close + 1,
  }
}

function readMath(lines: readonly string[], at: number): FoundBlock | null {
  const line = lines[at]!.trim()
  if (!isDisplayMathOpener(line)) return null
  const closer = line.startsWith('$$') ? '$$' : '\\]'
  // A closer counts only when nothing but blanks follow it. In `$$ a \$$ b $$` the escaped pair is
  // passed over and the last one ends the formula.
  const endOf = (text: string) => {
    const end = indexOfUnescaped(text, closer)
    return end >= 0 && isBlank(text.slice(end + 2)) ? end : -1
  }
  const first = line.slice(2)
  const firstEnd = endOf(first)
  if (firstEnd >= 0) return { block: new MdBlock('math', first.slice(0, firstEnd).trim()), end: at + 1 }
  // Words after the formula make it part of a sentence.
  if (indexOfUnescaped(first, closer) >= 0) return null
  const close = nextLine(lines, at + 1, (later) => endOf(later) >= 0)
  const closed = close < lines.length
  const content = [first, ...lines.slice(at + 1, close)]
  // The closing line may still hold part of the formula in front of its closer.
  if (closed) content.push(lines[close]!.slice(0, endOf(lines[close]!)))
  return { block: new MdBlock('math', content.join('\n').trim(), { closed }), end: close + 1 }
}

/** Whether a line may yet become the head of a table, or is one without a row. */
function isYoungTable(lines: readonly string[], at: number): boolean {
  // Some line, even an empty one, must follow the delimiter to show that the delimiter is
  // complete.
  const isConfirmed = isTableDelimiter(lines[at + 1]) && at + 2 < lines.length
  return lines[at]!.trimStart().startsWith('|') && !isConfirmed && at >= lines.length - 2
}

function readTable(lines: readonly string[], at: number, streaming: boolean): FoundBlock {
  const end = nextLine(lines, at + 2, (line) => !line.includes('|'))
  // The row that is just arriving would change its height with every word.
  const isLastRowYoung = streaming && end === lines.length && end - at >= 3
  // The young row is missing from the text only. `end` still covers it, or it would be read again
  // as a block of its own.
  const rows = lines.slice(at, isLastRowYoung ? end - 1 : end)
  return { block: new MdBlock('table', rows.join('\n')), end }
}

function readQuote(lines: readonly string[], at: number): FoundBlock | null {
  if (!mdQuotePattern.test(lines[at]!)) return null
  // A line without `>` stays in the quote unless it starts a block: `> a`, `b`, `# h` give a quote
  // of two lines and a heading.
  const isEnd = (line: string, index: number) =>
    isBlank(line) || (!mdQuotePattern.test(line) && startsNewBlock(lines, index))
  const end = nextLine(lines, at + 1, isEnd)
  return { block: new MdBlock('quote', closeOpenFence(lines.slice(at, end).join('\n'))), end }
}

function readParagraph(lines: readonly string[], at: number): FoundBlock {
  const isEnd = (line: string, index: number) =>
    isBlank(line) || startsNewBlock(lines, index) || mdRulePattern.test(line)
  // The first line is taken untested, so a paragraph has at least one line and reading moves on. A
  // formula across lines is kept whole, as in `so $$`, `a`, `$$ holds`.
  let end = at
  do end = endOfFormula(lines, end, isEnd) + 1
  while (end < lines.length && !isEnd(lines[end]!, end))
  return { block: new MdBlock('paragraph', lines.slice(at, end).join('\n')), end }
}
