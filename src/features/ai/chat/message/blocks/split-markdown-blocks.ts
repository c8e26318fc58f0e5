import { directionBelow, isProse, type ListPlace, type MdBlock } from './md-block.ts'
import { readBlock } from './read-block.ts'

/** Cuts a message into blocks. While it is `streaming`, a table shows only rows that are complete. */
export function splitMarkdownBlocks(text: string, streaming = false): MdBlock[] {
  return readBlocks(withPlainLineEnds(text), startOfText, streaming).map(({ block }) => block)
}

export const withPlainLineEnds = (text: string) => (text.includes('\r') ? text.replace(/\r\n?/g, '\n') : text)

/** A place in a text from which reading can go on. */
interface ReadingPlace {
  readonly offset: number
  readonly list: ListPlace | null
  /** Of the text above, lists left out. */
  readonly direction?: MdBlock['direction']
  /** Of the list's first item, on whose side all others stand. */
  readonly listDirection?: MdBlock['direction']
}

export const startOfText: ReadingPlace = { offset: 0, list: null }

export interface PlacedBlock {
  readonly block: MdBlock
  readonly start: ReadingPlace
}

export function readBlocks(text: string, from: ReadingPlace, streaming: boolean): PlacedBlock[] {
  const lines = text.slice(from.offset).split('\n')
  const blocks: PlacedBlock[] = []
  let { offset, list, direction, listDirection } = from
  for (let at = 0; at < lines.length; ) {
    let end = at + 1
    if (lines[at]!.trim()) {
      const found = readBlock(lines, at, list, streaming)
      if (!found) break
      const own = found.block.continuesList ? listDirection : directionBelow(found.block, direction)
      const block = found.block.with({ direction: own })
      blocks.push({ block, start: { offset, list, direction, listDirection } })
      if (block.kind === 'list') listDirection = own
      else if (isProse(block.kind)) direction = own
      end = found.end
      list = found.list ?? null
    }
    for (; at < Math.min(end, lines.length); at += 1) offset += lines[at]!.length + 1
  }
  return blocks
}
