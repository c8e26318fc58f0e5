import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'
import { readArticleContent, readHeadingLevel } from './article-content.ts'

/** A research or an article, which the server keeps. */
export type WrittenDocument = ReturnType<typeof WrittenDocument.fromJson>

export const WrittenDocument = {
  fromJson(json: JsonMap) {
    const outline = readMapOrNull(json, 'outline')
    return {
      id: readStringField(json, 'id'),
      /** The slug of the tool that made it. */
      tool: readStringField(json, 'tool'),
      title: readStringField(json, 'title'),
      status: readStringField(json, 'status', 'draft'),
      stage: readStringOrNull(json, 'stage'),
      stageLabel: readStringOrNull(json, 'stage_label'),
      failureCode: readStringOrNull(json, 'failure_code'),
      version: readIntField(json, 'version'),
      language: readStringField(json, 'language', 'fa'),
      /** A research mode's key. */
      mode: readStringOrNull(json, 'mode'),
      wordCount: readIntField(json, 'word_count'),
      sourceCount: readIntField(json, 'source_count'),
      /** Says up to when the sources reach. */
      asOf: readStringOrNull(json, 'as_of'),
      updatedAt: readStringOrNull(json, 'updated_at'),
      outline: outline && WritingOutline.fromJson(outline),
      content: readArticleContent(readMapField(json, 'content')),
      sources: readMapList(json, 'sources')
        .map(CitationSource.fromJson)
        .sort((one, other) => one.number - other.number),
      quality: DocumentQuality.fromJson(readMapField(json, 'quality')),
      versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
      canExport: readBoolField(json, 'can_export'),
    }
  },
}

/** The server still works on a document with one of these. */
const activeWritingStatuses = new Set(['planning', 'researching', 'writing', 'verifying'])

export const isBeingWritten = ({ status }: Pick<WrittenDocument, 'status'>): boolean =>
  activeWritingStatuses.has(status)

/** There is a text to read; before that there is at most an outline. */
export const isReady = ({ version, content }: Pick<WrittenDocument, 'version' | 'content'>): boolean =>
  version >= 1 && content.sections.length > 0

export const hasOutline = ({ outline }: Pick<WrittenDocument, 'outline'>): boolean =>
  outline !== null && outline.sections.length > 0

export const displayTitle = ({ content, title }: Pick<WrittenDocument, 'content' | 'title'>): string =>
  content.title || title

/** As they are written below a copied text. */
export const citedReferences = ({ sources }: Pick<WrittenDocument, 'sources'>): string[] =>
  sources.filter(({ cited }) => cited).flatMap(({ reference }) => reference || [])

export interface WritingOutline {
  readonly title: string
  readonly sections: readonly OutlineSection[]
}

export const WritingOutline = {
  fromJson: (json: JsonMap): WritingOutline => ({
    title: readStringField(json, 'title'),
    sections: readMapList(json, 'sections').map(OutlineSection.fromJson),
  }),

  toJson: ({ title, sections }: WritingOutline): JsonMap => ({ title, sections: sections.map(OutlineSection.toJson) }),
}

interface OutlineSection {
  /** None for one that the user has added. */
  readonly id: string | null
  readonly heading: string
  readonly level: number
  /** What the section is to say. */
  readonly points: readonly string[]
}

const OutlineSection = {
  fromJson: (json: JsonMap): OutlineSection => ({
    id: readStringOrNull(json, 'id'),
    heading: readStringField(json, 'heading'),
    level: readHeadingLevel(json),
    points: readStringList(json, 'points'),
  }),

  toJson: ({ id, ...section }: OutlineSection): JsonMap => ({ ...(id !== null && { id }), ...section }),
}

/** Counts of what was checked while it was written. */
const DocumentQuality = {
  fromJson(json: JsonMap) {
    const [citations, verification, research] = ['citations', 'verification', 'research'].map((part) =>
      readMapField(json, part),
    )
    return {
      claimsWithSources: readIntField(citations!, 'claims_with_sources'),
      claimsWithoutSources: readIntField(citations!, 'claims_without_sources'),
      unverifiedNumbers: readIntField(citations!, 'unverified_numbers'),
      citationsVerified: readIntField(verification!, 'citations_verified'),
      claimsSoftened: readIntField(verification!, 'claims_softened'),
      claimsRemoved: readIntField(verification!, 'claims_removed'),
      sourcesFound: tryReadInt(research!, 'sources_found'),
      isPartial: readBoolField(research!, 'partial'),
    }
  },
}

export type CitationSource = ReturnType<typeof CitationSource.fromJson>

const CitationSource = {
  fromJson(json: JsonMap) {
    const optional = (key: string) => nonEmptyOrNull(readStringOrNull(json, key))
    return {
      number: readIntField(json, 'number'),
      title: readStringField(json, 'title'),
      publisher: optional('publisher'),
      author: optional('author'),
      publishedAt: optional('published_at'),
      retrievedAt: optional('retrieved_at'),
      domain: optional('domain'),
      url: optional('url'),
      typeLabel: readStringField(json, 'type_label'),
      /** Says what somebody thinks, not what was found. */
      opinion: readBoolField(json, 'opinion'),
      cited: readBoolField(json, 'cited'),
      citedIn: readStringList(json, 'cited_in').filter(Boolean),
      reference: readStringField(json, 'reference'),
    }
  },
}
