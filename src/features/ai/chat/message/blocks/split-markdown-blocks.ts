import type { ListPlace, MdBlock } from './md-block.ts'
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
}

export const startOfText: ReadingPlace = { offset: 0, list: null }

export interface PlacedBlock {
  readonly block: MdBlock
  readonly start: ReadingPlace
}

export function readBlocks(text: string, from: ReadingPlace, streaming: boolean): PlacedBlock[] {
  const lines = text.slice(from.offset).split('\n')
  const blocks: PlacedBlock[] = []
  let { offset, list } = from
  for (let at = 0; at < lines.length; ) {
    let end = at + 1
    if (lines[at]!.trim()) {
      const found = readBlock(lines, at, list, streaming)
      if (!found) break
      blocks.push({ block: found.block, start: { offset, list } })
      end = found.end
      list = found.list ?? null
    }
    for (; at < Math.min(end, lines.length); at += 1) offset += lines[at]!.length + 1
  }
  return blocks
}
