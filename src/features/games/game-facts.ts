/*
 * Reads the data sheet lines and the questions of a game from JSON, with the types derived from
 * the parsers.
 */
import { type JsonMap, readBoolField, readLtrStringField, readMapList, readStringField } from '#core/api/json.ts'

/** A line of a game's data sheet. */
export type GameSpec = ReturnType<typeof GameSpec.fromJson>

export const GameSpec = {
  fromJson: (json: JsonMap) => ({
    label: readLtrStringField(json, 'label'),
    value: readLtrStringField(json, 'value'),
    ltr: readBoolField(json, 'ltr'),
  }),
}

export type GameFaq = ReturnType<typeof GameFaq.fromJson>

/**
 * The short keys come first; "question" and "answer" are read as their fallbacks.
 */
export const GameFaq = {
  fromJson: (json: JsonMap) => ({
    question: readLtrStringField(json, 'q', readStringField(json, 'question')),
    answer: readLtrStringField(json, 'a', readStringField(json, 'answer')),
  }),
}

/**
 * Drops entries without a question, but keeps those without an answer.
 */
export const readFaqs = (game: JsonMap): GameFaq[] =>
  readMapList(game, 'faqs')
    .map(GameFaq.fromJson)
    .filter(({ question }) => question !== '')
