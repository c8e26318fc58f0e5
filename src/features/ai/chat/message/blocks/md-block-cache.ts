import { sessionCounterProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { MdBlock } from './md-block.ts'

const mostMessages = 80

/** The blocks of finished messages, for lists that draw a message again each time it comes into view. */
export class MdBlockCache {
  /** By text and the direction of what stands above it, the last used at the end. */
  readonly #blocks = new Map<string, readonly MdBlock[]>()

  cachedMarkdownBlocks(text: string, split: () => readonly MdBlock[], directionBefore = ''): readonly MdBlock[] {
    const key = directionBefore + text
    const blocks = this.#blocks.get(key) ?? split()
    this.#blocks.delete(key)
    this.#blocks.set(key, blocks)
    if (this.#blocks.size > mostMessages) this.#blocks.delete(this.#blocks.keys().next().value!)
    return blocks
  }
}

/** Messages are private: the next user starts with an empty one. */
export const mdBlockCacheProvider = provider('mdBlockCache', (ref) => {
  ref.watch(sessionCounterProvider)
  return new MdBlockCache()
})
