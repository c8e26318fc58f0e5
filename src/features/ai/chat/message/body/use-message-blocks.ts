import { useState } from 'react'
import { useWatch } from '#core/state/react.ts'
import { GrowingBlocks } from '../blocks/growing-blocks.ts'
import type { MdBlock } from '../blocks/md-block.ts'
import { mdBlockCacheProvider } from '../blocks/md-block-cache.ts'

interface MessageBlocksOptions {
  /** More of the text is to come. */
  readonly streaming?: boolean
  /** Of the text above: names and first words go along with it. */
  readonly directionBefore?: 'ltr' | 'rtl'
}

/** What can be drawn of a reply's text by now, which is Markdown with formulas between dollars. */
export function useMessageBlocks(
  text: string,
  { streaming = false, directionBefore }: MessageBlocksOptions = {},
): readonly MdBlock[] {
  const cache = useWatch(mdBlockCacheProvider)
  const [growing] = useState(() => new GrowingBlocks())
  const read = () => growing.read(text, { streaming, directionBefore })
  return streaming ? read() : cache.cachedMarkdownBlocks(text, read, directionBefore)
}
