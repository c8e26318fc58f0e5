import {
  type JsonMap,
  looseIntOrNull,
  readIntField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'

/** The text of a research or an article. */
export type ArticleContent = ReturnType<typeof readArticleContent>

export function readArticleContent(json: JsonMap) {
  const seo = readMapOrNull(json, 'seo')
  const factCheck = readMapOrNull(json, 'fact_check')
  return {
    title: readStringField(json, 'title'),
    subtitle: readStringField(json, 'subtitle'),
    summary: readStringField(json, 'summary'),
    keyFindings: readMapList(json, 'key_findings').map(CitedText.fromJson),
    sections: readMapList(json, 'sections').map(ArticleSection.fromJson),
    faq: readMapList(json, 'faq').map(FaqItem.fromJson),
    seo: seo && SeoPackage.fromJson(seo),
    factCheck: factCheck && FactCheck.fromJson(factCheck),
    contradictions: readMapList(json, 'contradictions').map(Contradiction.fromJson),
    limitations: readStringList(json, 'limitations'),
  }
}

/** Only main headings and those below them: 2 unless it is 3. */
export const readHeadingLevel = (json: JsonMap): number => (readIntField(json, 'level') === 3 ? 3 : 2)

/** The numbers of the sources that a text rests on. */
const readCiteNumbers = (json: JsonMap): number[] =>
  Array.isArray(json.cites) ? json.cites.flatMap((cite) => looseIntOrNull(cite) ?? []) : []

export type CitedText = ReturnType<typeof CitedText.fromJson>

const CitedText = {
  fromJson: (json: JsonMap) => ({ text: readStringField(json, 'text'), cites: readCiteNumbers(json) }),
}

export type ArticleSection = ReturnType<typeof ArticleSection.fromJson>

const ArticleSection = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    heading: readStringField(json, 'heading'),
    level: readHeadingLevel(json),
    paragraphs: readMapList(json, 'paragraphs').map((paragraph) => ({
      ...CitedText.fromJson(paragraph),
      id: readStringOrNull(paragraph, 'id'),
      /** How well it is backed; the tool's configuration has the labels. */
      status: readStringOrNull(paragraph, 'status'),
    })),
  }),
}

const FaqItem = {
  fromJson: (json: JsonMap) => ({
    question: readStringField(json, 'q'),
    answer: readStringField(json, 'a'),
    cites: readCiteNumbers(json),
  }),
}

export type SeoPackage = ReturnType<typeof SeoPackage.fromJson>

const SeoPackage = {
  fromJson: (json: JsonMap) => ({
    seoTitle: readStringField(json, 'seo_title'),
    metaDescription: readStringField(json, 'meta_description'),
    suggestedSlug: readStringField(json, 'suggested_slug'),
    h1: readStringField(json, 'h1'),
    internalLinkSuggestions: readStringList(json, 'internal_link_suggestions'),
  }),
}

export type FactCheck = ReturnType<typeof FactCheck.fromJson>

const FactCheck = {
  fromJson: (json: JsonMap) => ({
    claim: readStringField(json, 'claim'),
    assessment: readStringField(json, 'assessment', 'unclear'),
    evidenceFor: readMapList(json, 'evidence_for').map(CitedText.fromJson),
    evidenceAgainst: readMapList(json, 'evidence_against').map(CitedText.fromJson),
    uncertainties: readStringList(json, 'uncertainties'),
  }),
}

/** Something on which the sources disagree. */
const Contradiction = {
  fromJson: (json: JsonMap) => ({
    topic: readStringField(json, 'topic'),
    positions: readMapList(json, 'positions').map(CitedText.fromJson),
    uncertainty: readStringField(json, 'uncertainty'),
  }),
}
