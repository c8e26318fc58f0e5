import { actionPath } from '#core/api/action-path.ts'
import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { requireNumberOrNull } from '#core/api/json-strict.ts'
import { readToolOptions } from './tool-option.ts'

/** An AI tool as the server describes it: its texts, its form, its limits and what it produces. */
export type AiToolDefinition = ReturnType<typeof AiToolDefinition.fromJson>

export const AiToolDefinition = {
  fromJson(json: JsonMap) {
    const files = readMapField(json, 'files')
    const guest = readMapField(json, 'guest')
    const changeTypes = readMapField(json, 'change_types')
    const audio = readMapOrNull(json, 'audio')
    return {
      slug: readStringField(json, 'slug'),
      name: readStringField(json, 'name'),
      description: readStringField(json, 'description'),
      notice: readStringOrNull(json, 'notice'),
      icon: readStringField(json, 'icon'),
      /** Its location in the application; may be empty. */
      path: readStringField(json, 'path'),
      controls: readMapList(json, 'controls').flatMap((control) => AiToolControl.fromJson(control) ?? []),
      submitLabel: readStringField(json, 'submit_label', 'انجام بده'),
      resultKind: readStringField(json, 'result_kind', 'text'),
      /** What a kind of change is called. */
      changeTypes: new Map(Object.keys(changeTypes).map((type) => [type, readStringField(changeTypes, type)])),
      refinements: readToolOptions(json, 'refinements'),
      feedbackReasons: readToolOptions(json, 'feedback_reasons'),
      /** Only guests get these. */
      guestDailyLimit: tryReadInt(guest, 'daily_limit'),
      guestRemaining: tryReadInt(guest, 'remaining'),
      availability: AiToolAvailability.fromJson(readMapField(json, 'availability')),
      inputTypes: readToolOptions(json, 'input_types'),
      /** File endings. */
      fileTypes: readStringList(files, 'types'),
      /** 0 is no limit, here and below. */
      fileMaxMb: readIntField(files, 'max_mb'),
      fileMaxPages: readIntField(files, 'max_pages'),
      busyLabel: readStringOrNull(json, 'busy_label'),
      audio: audio && AiAudioInputSettings.fromJson(audio),
      presentation: readMapOrNull(json, 'presentation'),
      /** The whole description, for the sections that only one studio reads. */
      raw: json,
    }
  },
}

const controlTypes = ['textarea', 'choice', 'toggles', 'select', 'text'] as const

/** A part of the tool's form. */
export type AiToolControl = NonNullable<ReturnType<typeof AiToolControl.fromJson>>

export const AiToolControl = {
  /** Nothing for a kind that this version can't draw. */
  fromJson(json: JsonMap) {
    const type = controlTypes.find((known) => known === json.type)
    if (!type) return null
    return {
      key: readStringField(json, 'key'),
      type,
      label: readStringField(json, 'label'),
      placeholder: readStringField(json, 'placeholder'),
      minChars: readIntField(json, 'min_chars'),
      /** 0 is no limit. */
      maxChars: readIntField(json, 'max_chars'),
      choices: readToolOptions(json, 'choices'),
      items: readToolOptions(json, 'items'),
      defaultValue: readStringOrNull(json, 'default'),
      segmented: json.display === 'segmented',
      advanced: json.group === 'advanced',
    }
  },
}

const AiToolAvailability = {
  fromJson: (json: JsonMap) => ({
    available: Object.keys(json).length === 0 || json.available === true,
    reason: readStringOrNull(json, 'reason') ?? readStringOrNull(json, 'state'),
    message: readStringOrNull(json, 'message'),
  }),
}

const usualUploadPath = '/ai/audio'

const AiAudioInputSettings = {
  fromJson: (json: JsonMap) => ({
    formats: readStringList(json, 'formats'),
    maxMb: readIntField(json, 'max_mb'),
    maxMinutes: requireNumberOrNull(json, 'max_minutes') ?? 0,
    recordAllowed: json.record !== false,
    uploadPath: actionPath(readStringField(json, 'upload_path', usualUploadPath)) ?? usualUploadPath,
  }),
}

/** The control whose text is the tool's main input. */
export const findTextInput = ({ controls }: Pick<AiToolDefinition, 'controls'>): AiToolControl | undefined =>
  controls.find(({ key }) => key === 'text')

/** The server no longer works with this version of the application for the tool. */
export const needsAppUpdate = ({ availability }: Pick<AiToolDefinition, 'availability'>): boolean =>
  !availability.available && availability.reason === 'update_required'
