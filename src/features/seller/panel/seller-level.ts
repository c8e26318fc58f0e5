import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'

/** A store's level, which the server reckons by what it has sold, and what the others ask for. */
export type SellerLevelInfo = ReturnType<typeof SellerLevelInfo.fromJson>

export const SellerLevelInfo = {
  fromJson(json: JsonMap) {
    const level = readMapField(json, 'level')
    const next = readMapOrNull(json, 'next')
    return {
      value: readIntField(level, 'value'),
      name: readLtrStringField(level, 'name'),
      /** The highest one that the store may reach for now. */
      cap: tryReadInt(level, 'cap'),
      /** Fixed by the marketplace. */
      locked: readBoolField(level, 'locked'),
      evaluatedAt: readStringOrNull(level, 'evaluated_at'),
      nextName: next && readLtrStringField(next, 'name'),
      /** What the next level still asks for. */
      missing: next ? readStringList(next, 'missing') : [],
      figures: readMapList(json, 'figures').map((figure) => ({
        label: readLtrStringField(figure, 'label'),
        value: readLtrStringField(figure, 'value'),
      })),
      levels: readMapList(json, 'levels').map(SellerLevelDefinition.fromJson),
      history: readMapList(json, 'history').map(LevelChange.fromJson),
    }
  },
}

export type SellerLevelDefinition = ReturnType<typeof SellerLevelDefinition.fromJson>

export const SellerLevelDefinition = {
  fromJson: (json: JsonMap) => ({
    value: readIntField(json, 'value'),
    name: readLtrStringField(json, 'name'),
    minSales: readIntField(json, 'min_sales'),
    minUniqueBuyers: readIntField(json, 'min_unique_buyers'),
    minSatisfaction: readLtrStringOrNull(json, 'min_satisfaction'),
    minTenureDays: readIntField(json, 'min_tenure_days'),
    /** As the server writes it: "6٪". */
    commission: readLtrStringField(json, 'commission'),
  }),
}

const LevelChange = {
  fromJson: (json: JsonMap) => ({
    from: readIntField(json, 'from'),
    to: readIntField(json, 'to'),
    reason: readLtrStringField(json, 'reason'),
    at: readStringOrNull(json, 'at'),
  }),
}

export const levelNameFor = ({ levels }: SellerLevelInfo, level: number): string =>
  levels.find(({ value }) => value === level)?.name ?? `${copyText('سطح')} ${level}`
