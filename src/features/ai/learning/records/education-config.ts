import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapOrNull,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags, readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel, pickOptionKey, readToolOptions, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'

/** What the question solver and the quiz generator offer, as their definitions say. */
export type EducationToolConfig = ReturnType<typeof EducationToolConfig.fromTool>

export const EducationToolConfig = {
  fromTool({ raw }: Pick<AiToolDefinition, 'raw'>) {
    const section = readMapField(raw, 'education')
    const input = readMapField(raw, 'input')
    const files = readMapField(section, 'files')
    return {
      actions: readToolOptions(section, 'actions'),
      modes: readToolOptions(section, 'modes'),
      defaultModeKey: readStringOrNull(section, 'default_mode'),
      subjects: readToolOptions(section, 'subjects'),
      levels: readToolOptions(section, 'levels'),
      verificationStatuses: readToolOptions(section, 'verification_statuses'),
      /** Where the questions of a quiz come from. */
      sources: readToolOptions(section, 'sources'),
      /** The kinds of questions. */
      types: readToolOptions(section, 'types'),
      defaultTypes: readStringList(section, 'default_types'),
      difficulties: readToolOptions(section, 'difficulties'),
      scoringPolicies: readToolOptions(section, 'scoring_policies'),
      languages: readToolOptions(section, 'languages'),
      /** Such as "image", "similar", "document" and "timer". */
      features: readFlags(readMapField(section, 'features')),
      limits: readLimits(readMapField(section, 'limits')),
      signInForMore: readBoolField(section, 'sign_in_for_more'),
      minChars: readIntField(input, 'min_chars'),
      maxChars: readIntField(input, 'max_chars'),
      placeholder: readStringOrNull(input, 'placeholder'),
      fileTypes: readStringList(files, 'types'),
      /** 0 is no limit, here and below. */
      maxFileMb: readIntField(files, 'max_mb'),
      maxFilePages: readIntField(files, 'max_pages'),
      exports: readExportOptions(section),
    }
  },
}

/** What can be chosen for a printed file. */
export interface ExportOptions {
  readonly formats: readonly ToolOption[]
  readonly answers: readonly ToolOption[]
  readonly layouts: readonly ToolOption[]
  /** What is chosen at first, by the names of the choices. */
  readonly defaults: JsonMap
}

/** Nothing where no format is offered. */
export function readExportOptions(section: JsonMap): ExportOptions | null {
  const json = readMapOrNull(section, 'exports')
  const formats = json ? readToolOptions(json, 'formats') : []
  if (!json || formats.length === 0) return null
  const [answers, layouts] = [readToolOptions(json, 'answers'), readToolOptions(json, 'layouts')]
  return { formats, answers, layouts, defaults: readMapField(json, 'defaults') }
}

export const limitOf = ({ limits }: Pick<EducationToolConfig, 'limits'>, name: string, fallback: number): number =>
  limits.get(name) ?? fallback

export const defaultModeOf = ({ modes, defaultModeKey }: EducationToolConfig): string | undefined =>
  pickOptionKey(modes, defaultModeKey)

/** The longest text that may be typed; 0 or less is no limit. */
export const maxInputChars = (config: EducationToolConfig): number =>
  limitOf(config, 'max_input_chars', config.maxChars)

/** How many photos one question may have. */
export const maxImages = (config: EducationToolConfig): number =>
  config.features.has('multi_image') ? clamp(limitOf(config, 'max_images', 1), 1, 12) : 1

export const verificationLabel = ({ verificationStatuses }: EducationToolConfig, status: string): string =>
  optionLabel(verificationStatuses, status)
