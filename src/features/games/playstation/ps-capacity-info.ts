import {
  isJsonMap,
  type JsonMap,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'

/** What helps to choose between capacities; the maps are by capacity. */
export type PsCapacityInfo = ReturnType<typeof PsCapacityInfo.fromJson>

export type PsCapacityBadge = ReturnType<typeof PsCapacityBadge.fromJson>

const PsCapacityBadge = {
  fromJson: (json: JsonMap) => ({
    /** "recommended" is chosen at first, "premium" is drawn in gold. */
    style: readStringField(json, 'style'),
    text: readLtrStringField(json, 'text'),
  }),
}

const PsComparisonRow = {
  fromJson(json: JsonMap) {
    const cells = readMapField(json, 'cells')
    return {
      label: readLtrStringField(json, 'label'),
      cells: new Map(Object.keys(cells).map((key) => [key, readLtrStringOrNull(cells, key)])),
    }
  },
}

export const PsCapacityInfo = {
  fromJson(json: JsonMap) {
    const cards = Object.entries(readMapField(json, 'cards')).flatMap(([key, card]) =>
      isJsonMap(card) ? [{ key, blurb: readLtrStringOrNull(card, 'blurb'), badge: card.badge }] : [],
    )
    return {
      /** What a capacity is, in a sentence. */
      blurbs: new Map(cards.flatMap(({ key, blurb }) => (blurb === null ? [] : [[key, blurb] as const]))),
      badges: new Map(
        cards.flatMap(({ key, badge }) => (isJsonMap(badge) ? [[key, PsCapacityBadge.fromJson(badge)] as const] : [])),
      ),
      /** A promise such as "within 24 hours". */
      delivery: readLtrStringOrNull(json, 'delivery'),
      comparison: readMapList(json, 'comparison').map(PsComparisonRow.fromJson),
      comparisonNote: readLtrStringOrNull(json, 'comparison_note'),
      guideUrl: readStringOrNull(json, 'guide_url'),
    }
  },
}
