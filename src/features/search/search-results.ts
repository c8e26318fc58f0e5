import { type JsonMap, readMapField, readMapList, readStringField, readStringOrNull } from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** What the server finds, in groups of its own making. */
export type SearchResults = ReturnType<typeof SearchResults.fromJson>

export const SearchResults = {
  fromJson: (json: JsonMap) => ({
    groups: readMapList(json, 'groups')
      .map(SearchGroup.fromJson)
      .filter(({ items }) => items.length > 0),
  }),
}

const SearchGroup = {
  fromJson(json: JsonMap) {
    const more = readMapField(json, 'more')
    return {
      title: readStringField(json, 'title'),
      items: readMapList(json, 'items').map(SearchItem.fromJson),
      /** Where the rest of the group is. */
      more: { route: readStringOrNull(more, 'route'), url: readStringOrNull(more, 'url') },
    }
  },
}

export type SearchItem = ReturnType<typeof SearchItem.fromJson>

export const SearchItem = {
  fromJson: (json: JsonMap) => ({
    /** "service", "product", "game", "article" or something new. */
    kind: readStringField(json, 'kind'),
    title: readStringField(json, 'title'),
    subtitle: readStringField(json, 'subtitle'),
    imageUrl: readStringOrNull(json, 'image_url'),
    icon: readStringOrNull(json, 'icon'),
    route: readStringOrNull(json, 'route'),
    url: readStringOrNull(json, 'url'),
    price: parseMoneyOrNull(json.price),
  }),
}
