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
} from '#core/api/json.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { Slide } from './slide.ts'

/** A deck of slides, which the server keeps. */
export type Presentation = ReturnType<typeof Presentation.fromJson>

export const Presentation = {
  fromJson(json: JsonMap) {
    const outline = readMapOrNull(json, 'outline')
    return {
      id: readStringField(json, 'id'),
      title: readStringField(json, 'title'),
      status: readStringField(json, 'status', 'draft'),
      slideCount: readIntField(json, 'slide_count'),
      version: readIntField(json, 'version'),
      /** Keys of what the tool offers. */
      theme: readStringField(json, 'theme'),
      font: readStringField(json, 'font'),
      aspectRatio: readStringField(json, 'aspect_ratio', '16:9'),
      language: readStringField(json, 'language', 'fa'),
      updatedAt: readStringOrNull(json, 'updated_at'),
      outline: outline && PresentationOutline.fromJson(outline),
      slides: readMapList(json, 'slides').map(Slide.fromJson),
      flags: PresentationFlags.fromJson(readMapField(json, 'flags')),
      versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
      canExport: readBoolField(json, 'can_export'),
    }
  },
}

/** The server still plans it or makes its slides. */
export const isPresentationInProgress = ({ status }: Pick<Presentation, 'status'>): boolean =>
  status === 'planning' || status === 'generating'

export const hasOutline = ({ outline }: Pick<Presentation, 'outline'>): boolean => (outline?.slides.length ?? 0) > 0

export const hasSlides = ({ slides }: Pick<Presentation, 'slides'>): boolean => slides.length > 0

/** Width by height. */
export const aspectFactor = ({ aspectRatio }: Pick<Presentation, 'aspectRatio'>): number =>
  aspectRatio === '4:3' ? 4 / 3 : 16 / 9

/** What to look at before one stands in front of people with it. */
export type PresentationFlags = ReturnType<typeof PresentationFlags.fromJson>

const PresentationFlags = {
  fromJson: (json: JsonMap) => ({
    chartRemoved: readStringList(json, 'chart_removed'),
    chartMixed: readStringList(json, 'chart_mixed'),
    unverifiedNumbers: readStringList(json, 'unverified_numbers'),
    trimmed: readStringList(json, 'trimmed'),
    tooFull: readStringList(json, 'too_full'),
    blanks: readStringList(json, 'blanks'),
  }),
}

export interface PresentationOutline {
  readonly title: string
  readonly subtitle: string
  readonly slides: readonly OutlineSlide[]
}

export const PresentationOutline = {
  fromJson: (json: JsonMap): PresentationOutline => ({
    title: readStringField(json, 'title'),
    subtitle: readStringField(json, 'subtitle'),
    slides: readMapList(json, 'slides').map(OutlineSlide.fromJson),
  }),

  toJson: ({ title, subtitle, slides }: PresentationOutline): JsonMap => ({
    title,
    subtitle,
    slides: slides.map(OutlineSlide.toJson),
  }),
}

interface OutlineSlide {
  /** None for one that the user has added. */
  readonly id: string | null
  readonly layout: string
  readonly title: string
  readonly points: readonly string[]
}

const OutlineSlide = {
  fromJson: (json: JsonMap): OutlineSlide => ({
    id: readStringOrNull(json, 'id'),
    layout: readStringField(json, 'layout', 'bullets'),
    title: readStringField(json, 'title'),
    points: readStringList(json, 'points'),
  }),

  toJson: ({ id, ...slide }: OutlineSlide): JsonMap => ({ ...(id !== null && { id }), ...slide }),
}
