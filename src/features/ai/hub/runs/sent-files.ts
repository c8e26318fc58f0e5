import type { JsonMap } from '#core/api/json.ts'
import { toHex } from '#core/hex.ts'
import { provider } from '#core/state/providers.ts'

/** A long recording need not fit into the memory of a cheap phone. */
const pieceSize = 4 * 1024 * 1024

/** Knows what is in the files that were sent for tools: the same file sent again gets another id. */
class SentFiles {
  readonly #contents = new Map<string, string>()

  async add(id: string, file: Blob) {
    this.#contents.set(id, await contentHash(file))
  }

  /** The input of a run, with what is in its files in place of their ids. */
  contentsIn(input: JsonMap): JsonMap {
    return JSON.parse(JSON.stringify(input, (_, value) => this.#contents.get(value) ?? value))
  }
}

async function contentHash(file: Blob): Promise<string> {
  let hash = new Uint8Array()
  for (let start = 0; start < file.size; start += pieceSize) {
    const piece = await new Blob([hash, file.slice(start, start + pieceSize)]).arrayBuffer()
    hash = new Uint8Array(await crypto.subtle.digest('SHA-256', piece))
  }
  return toHex(hash)
}

export const sentFilesProvider = provider('sentFiles', () => new SentFiles())
