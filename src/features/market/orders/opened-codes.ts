import { readStringList } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { jsonCacheProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { MarketOrder, MarketOrderUnit } from '../records/market-order.ts'

const key = 'me.opened_codes'
const mostKept = 200

/** A unit whose code was no good gets another one. */
const codeIdOf = ({ id, status }: MarketOrderUnit) => (status === 'replaced' ? `${id} ${status}` : id)

/** Which delivered codes the buyer has seen on this phone. */
class OpenedCodes {
  constructor(private readonly cache: JsonCache) {}

  note(unit: MarketOrderUnit) {
    const id = codeIdOf(unit)
    if (!this.#ids.includes(id)) void this.cache.write(key, { ids: [id, ...this.#ids].slice(0, mostKept) })
  }

  unopenedOf({ items }: MarketOrder): MarketOrderUnit[] {
    const opened = this.#ids
    return items.flatMap(({ units }) => units).filter((unit) => unit.revealable && !opened.includes(codeIdOf(unit)))
  }

  get #ids() {
    return readStringList(this.cache.read(key) ?? {}, 'ids')
  }
}

export const openedCodesProvider = provider('openedCodes', (ref) => new OpenedCodes(ref.watch(jsonCacheProvider)))
