import { pickOptionKey, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import type { TextToSpeechConfig } from './text-to-speech-config.ts'

/** What else can be said of a file; nothing where there is nothing to choose. */
export interface SpeechOutputSettings {
  readonly format?: string
  readonly quality?: string
  readonly language?: string
}

const defaultOutputSettings = (config: TextToSpeechConfig): SpeechOutputSettings => ({
  format: pickOptionKey(config.formats, config.defaultFormat),
  quality: pickOptionKey(config.qualities, config.defaultQuality),
  language: config.languages[0]?.key,
})

/** The wanted ones as far as they are offered. */
export function pickOutputSettings(
  config: TextToSpeechConfig,
  wanted: { readonly [Name in keyof SpeechOutputSettings]: string | null | undefined },
): SpeechOutputSettings {
  const usual = defaultOutputSettings(config)
  const pick = (options: readonly ToolOption[], key: string | null | undefined, otherwise: string | undefined) =>
    options.find((option) => option.key === key)?.key ?? otherwise
  return {
    format: pick(config.formats, wanted.format, usual.format),
    quality: pick(config.qualities, wanted.quality, usual.quality),
    language: pick(config.languages, wanted.language, usual.language),
  }
}

/** How many aren't as usual. */
export function changedCount(settings: SpeechOutputSettings, config: TextToSpeechConfig): number {
  const usual = defaultOutputSettings(config)
  return (['format', 'quality', 'language'] as const).filter((name) => settings[name] !== usual[name]).length
}
