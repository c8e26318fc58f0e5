/*
 * Cuts one list item out of the lines and gives it the number that its place in the list demands.
 * The returned `list` holds the key and the next number; the caller passes it back in for the
 * following block, which is how items read one by one form one list.
 */
import { closeOpenFence, fenceAfter } from './fences.ts'
import { isBlank, mdListItemPattern, mdRulePattern, nextLine, startsNewBlock } from './line-patterns.ts'
import { type FoundBlock, type ListPlace, MdBlock } from './md-block.ts'

/** Reads one item of a list; items within it stay inside. They are numbered in turn, whatever the text says. */
export function readListItem(lines: readonly string[], at: number, before: ListPlace | null): FoundBlock | null {
  const line = lines[at]!
  const [, , marker, number, delimiter] = mdListItemPattern.exec(line) ?? []
  if (marker === undefined) return null
  // `7)` and `8.` differ in this key, as do `1.` and `-`, so the second of each pair starts a new
  // list.
  const key = delimiter ?? marker
  const continuesList = before?.key === key
  // After `1. a`, an item written `5. b` becomes 2. The first item keeps its own number.
  const turn = continuesList ? before.next : Number(number ?? 1)
  const end = endOfItem(lines, at)
  const first = number === undefined ? line : line.replace(number, String(turn))
  const text = closeOpenFence([first, ...lines.slice(at + 1, end)].join('\n'))
  return { block: new MdBlock('list', text, { continuesList }), end, list: { key, next: turn + 1 } }
}

function endOfItem(lines: readonly string[], start: number): number {
  let fence = fenceAfter(lines[start]!, null)
  for (let at = start + 1; at < lines.length; at += 1) {
    const line = lines[at]!
    const wasOpen = fence !== null
    fence = fenceAfter(line, fence)
    // Lines of a fence, its closing line included, belong to the item even when blank or like an
    // item.
    if (wasOpen || fence !== null) continue
    if (isBlank(line)) {
      const next = nextLine(lines, at + 1, (later) => !isBlank(later))
      if (next === lines.length || !isIndented(lines[next]!) || isNextItem(lines[next]!)) return at
      // The loop's step then lands on the indented line itself, so its fence is seen too.
      at = next - 1
    } else if (isNextItem(line)) {
      return at
    } else if (!isIndented(line) && (startsNewBlock(lines, at) || mdRulePattern.test(line))) {
      return at
    }
  }
  return lines.length
}

const isIndented = (line: string) => line.startsWith('  ') || line.startsWith('\t')

/** An item of the same list, not one within. */
function isNextItem(line: string): boolean {
  const indent = mdListItemPattern.exec(line)?.[1]
  return indent !== undefined && indent.length < 2
}
