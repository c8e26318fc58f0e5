import { isProse, type MdBlock } from './md-block.ts'
import { type PlacedBlock, readBlocks, startOfText, withPlainLineEnds } from './split-markdown-blocks.ts'
import { steadyEnd } from './steady-end.ts'

type Direction = MdBlock['direction']

interface ReadOptions {
  readonly streaming: boolean
  /** Of the text above the message. */
  readonly directionBefore?: Direction
}

/**
 * The blocks of one message on the screen. When it has grown, only its end is read again, and a block that stays the
 * same stays the same object.
 */
export class GrowingBlocks {
  #text = ''
  #blocks: readonly PlacedBlock[] = []
  #directionBefore: Direction | undefined

  read(text: string, { streaming, directionBefore }: ReadOptions): readonly MdBlock[] {
    const source = withPlainLineEnds(text)
    const changedAt = this.#directionBefore === directionBefore ? sharedLength(this.#text, source) : 0
    this.#directionBefore = directionBefore
    // A change reaches back into the block before: a line of dashes turns the end of a paragraph into a table.
    const changed = this.#blocks.findLastIndex(({ start }) => start.offset <= changedAt) - 1
    const kept = this.#blocks.slice(0, Math.max(changed, 0))
    const from = kept.length > 0 ? this.#blocks[kept.length]!.start : { ...startOfText, direction: directionBefore }
    const fresh = readBlocks(source, from, streaming)
    this.#blocks = [...kept, ...fresh].map((placed, index) => {
      const old = this.#blocks[index]?.block
      return old?.equals(placed.block) ? { ...placed, block: old } : placed
    })
    this.#text = source
    const blocks = this.#blocks.map(({ block }) => block)
    return streaming ? withSteadyEnd(blocks, directionBefore) : blocks
  }
}

function sharedLength(one: string, other: string): number {
  const most = Math.min(one.length, other.length)
  let at = 0
  while (at < most && one.charCodeAt(at) === other.charCodeAt(at)) at += 1
  return at
}

function withSteadyEnd(blocks: readonly MdBlock[], directionBefore: Direction | undefined): readonly MdBlock[] {
  const before = blocks.slice(0, -1)
  const textBefore = before.findLast(({ kind }) => isProse(kind))
  const last = blocks.at(-1)
  const end = last && steadyEnd(last, textBefore?.direction ?? directionBefore)
  return end ? [...before, end] : before
}
