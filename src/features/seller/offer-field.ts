import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  tryReadInt,
} from '#core/api/json.ts'

/** One of the choices that the server gives. */
export type OfferChoice = ReturnType<typeof OfferChoice.fromJson>

export const OfferChoice = {
  fromJson: (json: JsonMap) => ({ key: readStringField(json, 'key'), label: readLtrStringField(json, 'label') }),
}

/** What the server wants to know of an offer, by its category. */
export type OfferFieldDefinition = ReturnType<typeof OfferFieldDefinition.fromJson>

export const OfferFieldDefinition = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    /** "text", "textarea", "number", "select" or "bool"; an unknown one is a text. */
    type: readStringField(json, 'type', 'text'),
    /** "offer" for every offer; anything else is asked only of who describes a new product. */
    scope: readStringField(json, 'scope', 'offer'),
    required: readBoolField(json, 'required'),
    options: readMapList(json, 'options').map(OfferChoice.fromJson),
    help: readLtrStringOrNull(json, 'help'),
    /** The most letters. */
    max: tryReadInt(json, 'max'),
  }),
}
