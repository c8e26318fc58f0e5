import { isJsonMap, readLtrStringOrNull, readStringField, readStringOrNull } from '#core/api/json.ts'

/** A state that the server names and colours: of an order, a price offer, a review, a seller's offer. */
export type MarketStatus = ReturnType<typeof MarketStatus.parse>

export const MarketStatus = {
  /** A plain text stands for a status without a label of its own. */
  parse(value: unknown): { readonly key: string; readonly label: string; readonly tone: string | null } {
    if (!isJsonMap(value)) {
      const key = String(value ?? '')
      return { key, label: key, tone: null }
    }
    const key = readStringField(value, 'key')
    return { key, label: readLtrStringOrNull(value, 'label') ?? key, tone: readStringOrNull(value, 'tone') }
  },
}
