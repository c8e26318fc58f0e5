import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
} from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { pickOptionKey, readToolOptions } from '#features/ai/hub/tools/tool-option.ts'
import { parseHexColor } from '#ui/format/texts.ts'

/** What the presentation maker offers, as the tool's definition says. */
export type PresentationConfig = ReturnType<typeof PresentationConfig.fromTool>

export const PresentationConfig = {
  fromTool({ presentation }: Pick<AiToolDefinition, 'presentation'>) {
    const json = presentation ?? {}
    const slides = readMapField(json, 'slides')
    const minSlides = readIntField(slides, 'min', 1)
    const maxSlides = Math.max(readIntField(slides, 'max', 20), minSlides)
    return {
      minSlides,
      maxSlides,
      defaultSlides: Math.min(Math.max(readIntField(slides, 'default', 10), minSlides), maxSlides),
      actions: readToolOptions(json, 'actions'),
      layouts: readToolOptions(json, 'layouts'),
      chartTypes: readToolOptions(json, 'chart_types'),
      themes: readMapList(json, 'themes').map(PresentationTheme.fromJson),
      defaultTheme: readStringField(json, 'default_theme'),
      fonts: readToolOptions(json, 'fonts'),
      defaultFont: readStringField(json, 'default_font'),
      audiences: readToolOptions(json, 'audiences'),
      types: readToolOptions(json, 'types'),
      tones: readToolOptions(json, 'tones'),
      languages: readToolOptions(json, 'languages'),
      aspectRatios: readToolOptions(json, 'aspect_ratios'),
      /** Only a real false switches them off. */
      hasSpeakerNotes: json.speaker_notes_default !== false,
      limits: readLimits(readMapField(json, 'limits')),
      signInToBuild: json.sign_in_to_build === true,
    }
  },
}

/** The colours of a deck. */
export type PresentationTheme = ReturnType<typeof PresentationTheme.fromJson>

const PresentationTheme = {
  fromJson(json: JsonMap) {
    const colors = readMapField(json, 'colors')
    return {
      key: readStringField(json, 'key'),
      label: readStringField(json, 'label'),
      /** By role, such as "accent"; what has none takes the usual one. */
      colors: new Map(
        Object.keys(colors).flatMap((role) => {
          const color = readColor(readStringField(colors, role))
          return color ? [[role, color]] : []
        }),
      ),
      /** One after the other for the series of a chart. */
      chart: readStringList(json, 'chart').flatMap((color) => readColor(color) ?? []),
    }
  },
}

const readColor = (text: string) => parseHexColor(text.trim())

const builtInTheme: PresentationTheme = { key: 'professional', label: '', colors: new Map(), chart: [] }

/** The theme of that key, else the default one. */
export const themeFor = (
  { themes, defaultTheme }: Pick<PresentationConfig, 'themes' | 'defaultTheme'>,
  key?: string,
): PresentationTheme =>
  themes.find((theme) => theme.key === key) ??
  themes.find((theme) => theme.key === defaultTheme) ??
  themes[0] ??
  builtInTheme

/** How a presentation is to be made. */
export type PresentationSettings = ReturnType<typeof usualSettings>

export const usualSettings = (config: PresentationConfig) => ({
  slidesCount: config.defaultSlides,
  audience: pickOptionKey(config.audiences, 'general'),
  presentationType: pickOptionKey(config.types, 'general'),
  tone: pickOptionKey(config.tones, 'formal'),
  language: pickOptionKey(config.languages, 'fa'),
  theme: themeFor(config).key,
  font: pickOptionKey(config.fonts, config.defaultFont),
  speakerNotes: config.hasSpeakerNotes,
  aspectRatio: config.aspectRatios[0]?.key ?? '16:9',
})

/** What is no longer offered, such as in an old draft, becomes what is. */
export const offeredSettings = (config: PresentationConfig, settings: PresentationSettings): PresentationSettings => ({
  ...settings,
  slidesCount: clamp(settings.slidesCount, config.minSlides, config.maxSlides),
  audience: pickOptionKey(config.audiences, settings.audience),
  presentationType: pickOptionKey(config.types, settings.presentationType),
  tone: pickOptionKey(config.tones, settings.tone),
  language: pickOptionKey(config.languages, settings.language),
  theme: themeFor(config, settings.theme).key,
  font: pickOptionKey(config.fonts, settings.font),
})

/** The length that the server allows for such a text. */
export function limitFor({ limits }: Pick<PresentationConfig, 'limits'>, text: keyof typeof usualLimits): number {
  return limits.get(text) ?? usualLimits[text]
}

const usualLimits = { title: 90, subtitle: 160, column_heading: 60, quote: 260, quote_by: 80, notes: 2000 }

/** As members of a run's input; what isn't offered stays out. */
export const settingsJson = (settings: PresentationSettings): JsonMap => {
  const { slidesCount, audience, presentationType, tone, language, theme, font, speakerNotes, aspectRatio } = settings
  return {
    slides_count: slidesCount,
    ...(audience && { audience }),
    ...(presentationType && { presentation_type: presentationType }),
    ...(tone && { tone }),
    ...(language && { language }),
    theme,
    ...(font && { font }),
    speaker_notes: speakerNotes,
    aspect_ratio: aspectRatio,
  }
}
