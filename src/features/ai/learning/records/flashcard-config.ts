/*
 * Turns the raw definition of the flashcard tool into a typed config. Most values come from its
 * "flashcards" section, the text limits and placeholder from "input". Options, flags, limits and
 * export choices are read by helpers shared with other tools, so their rules are the same there.
 * The type is derived from fromTool, so a field added to the returned object is part of the type
 * at once.
 */
import {
  isNumber,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags, readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'
import { readExportOptions } from './education-config.ts'

/** What the flashcard maker offers, as its definition says. */
export type FlashcardToolConfig = ReturnType<typeof FlashcardToolConfig.fromTool>

export const FlashcardToolConfig = {
  fromTool({ raw }: Pick<AiToolDefinition, 'raw'>) {
    const section = readMapField(raw, 'flashcards')
    const input = readMapField(raw, 'input')
    const files = readMapField(section, 'files')
    const defaults = readMapField(section, 'defaults')
    // Read ahead of the object because it is used twice: as a field of its own and to decide on
    // speechTool, which stays null without the "tts" flag even if a path is given.
    const features = readFlags(readMapField(section, 'features'))
    // Anything but an array counts as no choices. Entries that are not numbers are then dropped
    // and fractions cut off, so 10 and 15.7 become 10 and 15; order and duplicates are kept.
    const counts = Array.isArray(section.card_counts) ? section.card_counts : []
    // Cards keep to their source unless the definition says false outright: a missing source_only
    // gives true, while the other defaults may be null and leave the choice to the caller.
    return {
      actions: readToolOptions(section, 'actions'),
      sources: readToolOptions(section, 'sources'),
      languages: readToolOptions(section, 'languages'),
      difficulties: readToolOptions(section, 'difficulties'),
      cardCounts: counts.filter(isNumber).map(Math.trunc),
      regenerateModes: readToolOptions(section, 'regenerate_modes'),
      ratings: readToolOptions(section, 'ratings'),
      /** How well a card is known. */
      states: readToolOptions(section, 'states'),
      reviewKinds: readToolOptions(section, 'review_kinds'),
      /** Which cards a quiz can be made of. */
      quizDeckFilters: readToolOptions(section, 'quiz_deck_filters'),
      fileTypes: readStringList(files, 'types'),
      /** 0 is no limit, here and below. */
      maxFileMb: readIntField(files, 'max_mb'),
      maxFilePages: readIntField(files, 'max_pages'),
      defaultCount: looseIntOrNull(defaults.count),
      /** Nothing is added to what the source says. */
      defaultSourceOnly: defaults.source_only !== false,
      defaultDifficulty: readStringOrNull(defaults, 'difficulty'),
      defaultLanguage: readStringOrNull(defaults, 'language'),
      /** Such as "review_scheduler", "bilingual" and "page_range". */
      features,
      limits: readLimits(readMapField(section, 'limits')),
      signInForMore: readBoolField(section, 'sign_in_for_more'),
      maxChars: readIntField(input, 'max_chars'),
      placeholder: readStringOrNull(input, 'placeholder'),
      /** The tool that reads cards aloud. */
      speechTool: features.has('tts') ? readStringOrNull(readMapField(section, 'paths'), 'tts_tool') : null,
      exports: readExportOptions(section),
    }
  },
}

/**
 * Both are needed: the flag alone, without a file type to pick, offers no upload.
 */
export const canUploadDocument = ({ features, fileTypes }: FlashcardToolConfig): boolean =>
  features.has('document') && fileTypes.length > 0
