import { sessionCounterProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { MdBlock } from './md-block.ts'

const mostMessages = 80

/** The blocks of finished messages, for lists that draw a message again each time it comes into view. */
export class MdBlockCache {
  /** The last used at the end. */
  readonly #blocks = new Map<string, readonly MdBlock[]>()

  cachedMarkdownBlocks(text: string, split: () => readonly MdBlock[]): readonly MdBlock[] {
    const blocks = this.#blocks.get(text) ?? split()
    this.#blocks.delete(text)
    this.#blocks.set(text, blocks)
    if (this.#blocks.size > mostMessages) this.#blocks.delete(this.#blocks.keys().next().value!)
    return blocks
  }
}

/** Messages are private: the next user starts with an empty one. */
export const mdBlockCacheProvider = provider('mdBlockCache', (ref) => {
  ref.watch(sessionCounterProvider)
  return new MdBlockCache()
})
