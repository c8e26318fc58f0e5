/*
 * Gives the choices a translation starts with, and measures the present ones against them.
 * `changedCount` works out the defaults anew from the config it is given, so options have to be
 * compared with the config they were made for.
 */
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import type { TranslatorConfig } from './translator-config.ts'

/** What can be said of a text beside its languages. */
export interface TranslatorOptions {
  /** What it is for; "custom" has the note say it. */
  readonly context?: string
  readonly contextNote: string
  readonly domain?: string
  readonly quality?: string
  readonly brandProfileId?: string
  readonly usesGlossary: boolean
  readonly wantsAlternatives: boolean
}

export const defaultOptions = (config: TranslatorConfig): TranslatorOptions => ({
  context: pickOptionKey(config.contexts, config.defaultContext),
  contextNote: '',
  domain: pickOptionKey(config.domains, config.defaultDomain),
  quality: pickOptionKey(config.qualities, config.defaultQuality),
  usesGlossary: true,
  wantsAlternatives: true,
})

export function changedCount(options: TranslatorOptions, config: TranslatorConfig): number {
  const usual = defaultOptions(config)
  // One entry for each choice, true where it differs. A switch turned off counts only while the
  // server has its feature, as it has no effect otherwise.
  const changes = [
    options.context !== usual.context,
    options.contextNote.trim() !== '',
    options.domain !== usual.domain,
    options.quality !== usual.quality,
    options.brandProfileId !== undefined,
    !options.usesGlossary && config.features.has('glossary'),
    !options.wantsAlternatives && config.features.has('alternatives'),
  ]
  return changes.filter(Boolean).length
}

/**
 * Takes both a notice to show and a domain marked as sensitive; a sensitive domain without a
 * notice gives false.
 */
export const isSensitive = ({ domain }: TranslatorOptions, config: TranslatorConfig): boolean =>
  Boolean(config.sensitiveNotice) && config.sensitiveDomains.has(domain ?? '')
