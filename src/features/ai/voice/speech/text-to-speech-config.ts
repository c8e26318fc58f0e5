import { actionPath } from '#core/api/action-path.ts'
import {
  type JsonMap,
  readDouble,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags } from '#features/ai/hub/tools/tool-config.ts'
import { pickOptionKey, readToolOptions, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { SpeechVoice } from '../speech-voice.ts'

/** What the server says of the tool that reads texts aloud: its voices, choices, limits and addresses. */
export type TextToSpeechConfig = ReturnType<typeof TextToSpeechConfig.fromTool>

export const TextToSpeechConfig = {
  fromTool(tool: Pick<AiToolDefinition, 'raw' | 'controls' | 'refinements'>) {
    const section = readMapField(tool.raw, 'speech')
    const input = readMapField(tool.raw, 'input')
    const textInput = findTextInput(tool)
    const speeds = readMapList(section, 'speeds').map(SpeechSpeedOption.fromJson)
    /** Such as "pronunciation", "save_pronunciation" and "multiple_formats". */
    const features = readFlags(readMapField(section, 'features'))
    const preview = features.has('preview') ? readMapOrNull(section, 'preview') : null
    return {
      voices: readMapList(section, 'voices').map(SpeechVoice.fromJson),
      defaultVoice: readStringOrNull(section, 'default_voice'),
      styles: readToolOptions(section, 'styles'),
      defaultStyle: readStringOrNull(section, 'default_style'),
      speeds,
      defaultSpeed: readStringOrNull(section, 'default_speed'),
      ...speedRange(section.speed_range, speeds),
      formats: readToolOptions(section, 'formats'),
      defaultFormat: readStringOrNull(section, 'default_format'),
      qualities: readToolOptions(section, 'qualities'),
      defaultQuality: readStringOrNull(section, 'default_quality'),
      languages: readToolOptions(section, 'languages'),
      preview: preview && SpeechPreviewPolicy.fromJson(preview),
      features,
      pronunciation: PronunciationLimits.fromJson(readMapField(section, 'pronunciation')),
      estimatePath: pathOr('/ai/tts/estimate', readStringOrNull(section, 'estimate_path')),
      historyPath: pathOr('/ai/speech', readStringOrNull(section, 'history_path')),
      minChars: tryReadInt(input, 'min_chars') ?? textInput?.minChars ?? 1,
      /** 0 is no limit. */
      maxChars: tryReadInt(input, 'max_chars') ?? textInput?.maxChars ?? 0,
      placeholder: readStringOrNull(input, 'placeholder') ?? textInput?.placeholder ?? null,
      /** Without previews there is nothing to make in full. */
      refinements: tool.refinements.filter(({ key }) => key !== 'full' || preview),
    }
  },
}

const SpeechSpeedOption = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    value: readDouble(json.value) ?? 1,
  }),
}

const SpeechPreviewPolicy = {
  fromJson: (json: JsonMap) => ({
    maxSeconds: readIntField(json, 'max_seconds'),
    isFree: readStringField(json, 'billing', 'free') === 'free',
  }),
}

/** How much users may say of the way their words are read; 0 is no limit. */
export type PronunciationLimits = ReturnType<typeof PronunciationLimits.fromJson>

const PronunciationLimits = {
  fromJson: (json: JsonMap) => ({
    termMaxChars: readIntField(json, 'term_max_chars'),
    sayMaxChars: readIntField(json, 'say_max_chars'),
    maxOverrides: readIntField(json, 'max_overrides'),
    /** Of the user's dictionary: where the API has it, and its page. */
    path: pathOr('/ai/pronunciations', readStringOrNull(json, 'path')),
  }),
}

/** Texts go nowhere but below the API's own address. */
function pathOr(usual: string, path: string | null): string {
  return (path && actionPath(path)) || usual
}

/** A range of two numbers in any order; without one the speeds to choose from set it. */
function speedRange(range: unknown, speeds: readonly { readonly value: number }[]) {
  const given = Array.isArray(range) ? range.map((bound) => readDouble(bound) ?? 1) : []
  const offered = speeds.length > 0 ? speeds.map(({ value }) => value) : [1]
  const bounds = given.length === 2 ? given : offered
  return { minSpeed: Math.min(...bounds), maxSpeed: Math.max(...bounds) }
}

const findVoice = ({ voices }: TextToSpeechConfig, id: string | null | undefined): SpeechVoice | undefined =>
  voices.find((voice) => voice.id === id)

/** The wanted voice where it is offered, else the usual one. */
export const pickVoiceId = (config: TextToSpeechConfig, wanted?: string | null): string | undefined =>
  (findVoice(config, wanted) ?? findVoice(config, config.defaultVoice) ?? config.voices[0])?.id

export function stylesForVoice(config: TextToSpeechConfig, voiceId: string | undefined): readonly ToolOption[] {
  const voice = findVoice(config, voiceId)
  return voice ? config.styles.filter(({ key }) => voice.styles.includes(key)) : config.styles
}

/** The wanted style where the voice has it, else the usual one. */
export function pickStyle(config: TextToSpeechConfig, voiceId: string | undefined, wanted?: string | null) {
  const styles = stylesForVoice(config, voiceId)
  return pickOptionKey(styles, styles.some(({ key }) => key === wanted) ? wanted : config.defaultStyle)
}

export const clampSpeed = ({ minSpeed, maxSpeed }: TextToSpeechConfig, speed: number): number =>
  Math.round(clamp(speed, minSpeed, maxSpeed) * 100) / 100

export const initialSpeed = (config: TextToSpeechConfig): number =>
  clampSpeed(config, config.speeds.find(({ key }) => key === config.defaultSpeed)?.value ?? 1)
