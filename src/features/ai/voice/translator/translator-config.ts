/*
 * Reads what the server says of the translator into one typed object, and answers questions about
 * languages from it. `fromTool` draws on two parts of the tool's raw data, `translator` and
 * `input`, and on the parsed tool for its text field and refinements. The feature flags are read
 * before the rest that hangs on them: they decide whether the glossary and the refinements
 * "reverse" and "explain" are kept. The helpers at the end work on the finished config.
 */
import { actionPath } from '#core/api/action-path.ts'
import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel, readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

export const translatorSlug = 'natural_translator'

/** The page's title until the tool's own name is known; for `copyText`. */
export const translatorTitle = 'ترجمه فارسی ↔ انگلیسی'

/** What the server says of the translator: its languages, choices, limits and notices. */
export type TranslatorConfig = ReturnType<typeof TranslatorConfig.fromTool>

export const TranslatorConfig = {
  fromTool(tool: Pick<AiToolDefinition, 'raw' | 'controls' | 'refinements'>) {
    const section = readMapField(tool.raw, 'translator')
    const input = readMapField(tool.raw, 'input')
    // Steps in where `input` has no limits or placeholder of its own. The limits fall back with
    // `??`, so a `min_chars` of 0 stays 0 and doesn't give way to the field's limit or to 1.
    const textInput = findTextInput(tool)
    const featureFields = readMapField(section, 'features')
    const features = readFlags(featureFields)
    // Null without the flag, even if the server describes a glossary; so a `glossary` that is
    // there also says that the feature is on.
    const glossary = features.has('glossary') ? readMapOrNull(section, 'glossary') : null
    // In `directions` a listed language whose `dir` is anything but "rtl" counts as left to right,
    // while one that isn't listed has no entry at all. A domain is sensitive only if the server
    // says exactly `true`, not the word "true".
    return {
      /** "auto" has the server find out. */
      sourceLanguages: readToolOptions(section, 'source_languages'),
      targetLanguages: readToolOptions(section, 'target_languages'),
      defaultSourceLanguage: readStringOrNull(section, 'default_source_language'),
      defaultTargetLanguage: readStringOrNull(section, 'default_target_language'),
      /** By language. */
      directions: new Map(
        readMapList(section, 'directions').map(({ key, dir }) => [String(key ?? ''), dir === 'rtl' ? 'rtl' : 'ltr']),
      ) as ReadonlyMap<string, 'rtl' | 'ltr'>,
      modes: readToolOptions(section, 'modes'),
      defaultMode: readStringOrNull(section, 'default_mode'),
      contexts: readToolOptions(section, 'contexts'),
      defaultContext: readStringOrNull(section, 'default_context'),
      domains: readToolOptions(section, 'domains'),
      /** The domains in which a mistake may do harm. */
      sensitiveDomains: new Set(
        readMapList(section, 'domains')
          .filter(({ sensitive }) => sensitive === true)
          .map((domain) => readStringField(domain, 'key')),
      ) as ReadonlySet<string>,
      defaultDomain: readStringOrNull(section, 'default_domain'),
      qualities: readToolOptions(section, 'qualities'),
      defaultQuality: readStringOrNull(section, 'default_quality'),
      /** 0 is no limit, here and below. */
      contextNoteMaxChars: readIntField(section, 'context_note_max_chars'),
      phraseMaxChars: readIntField(section, 'phrase_max_chars'),
      /** Such as "alternatives", "documents" and "brand_profiles". */
      features,
      alternativesMaxChars: readIntField(featureFields, 'alternatives_max_chars'),
      glossary: glossary && GlossaryLimits.fromJson(glossary),
      sensitiveNotice: readStringOrNull(section, 'sensitive_notice'),
      reverseNotice: readStringOrNull(section, 'reverse_notice'),
      minChars: tryReadInt(input, 'min_chars') ?? textInput?.minChars ?? 1,
      maxChars: tryReadInt(input, 'max_chars') ?? textInput?.maxChars ?? 0,
      placeholder: readStringOrNull(input, 'placeholder') ?? (textInput?.placeholder || null),
      refinements: tool.refinements.filter(
        ({ key }) =>
          (key !== 'reverse' || features.has('reverse')) && (key !== 'explain' || features.has('explanation')),
      ),
    }
  },
}

const usualGlossaryPath = '/ai/glossary'

/**
 * Where `actionPath` gives nothing for the server's path, the usual one stands in, so `path` is
 * never null: an address on another host ends up as `/ai/glossary`.
 */
const GlossaryLimits = {
  fromJson: (json: JsonMap) => ({
    termMaxChars: readIntField(json, 'term_max_chars'),
    /** The page of the user's own words. */
    path: actionPath(readStringField(json, 'path', usualGlossaryPath)) ?? usualGlossaryPath,
  }),
}

/**
 * Looks through both lists, since a language may be offered on one side alone, as "auto" is among
 * the sources.
 */
export const languageLabel = ({ sourceLanguages, targetLanguages }: TranslatorConfig, key: string | null | undefined) =>
  optionLabel([...sourceLanguages, ...targetLanguages], key)

/** Only «به فارسی» for a text in a language that isn't offered. */
export const languagePairText = (config: TranslatorConfig, source?: string | null, target?: string | null): string =>
  copyText('{a} به {b}', { a: languageLabel(config, source), b: languageLabel(config, target) }).trim()

/** Nothing for a language whose direction isn't known. */
export const directionOf = ({ directions }: TranslatorConfig, key: string | null | undefined) =>
  directions.get(key ?? '')
