import { type JsonMap, readBoolField, readLtrStringField, readMapList, readStringField } from '#core/api/json.ts'

/** A line of a game's data sheet. */
export type PsSpec = ReturnType<typeof PsSpec.fromJson>

export const PsSpec = {
  fromJson: (json: JsonMap) => ({
    label: readLtrStringField(json, 'label'),
    value: readLtrStringField(json, 'value'),
    ltr: readBoolField(json, 'ltr'),
  }),
}

export type PsFaq = ReturnType<typeof PsFaq.fromJson>

export const PsFaq = {
  fromJson: (json: JsonMap) => ({
    question: readLtrStringField(json, 'q', readStringField(json, 'question')),
    answer: readLtrStringField(json, 'a', readStringField(json, 'answer')),
  }),
}

export const readFaqs = (game: JsonMap): PsFaq[] =>
  readMapList(game, 'faqs')
    .map(PsFaq.fromJson)
    .filter(({ question }) => question !== '')
