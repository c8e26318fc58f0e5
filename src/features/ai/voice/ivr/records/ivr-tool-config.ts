import {
  isJsonMap,
  type JsonMap,
  readDouble,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags } from '#features/ai/hub/tools/tool-config.ts'
import { pickOptionKey, readToolOptions, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { SpeechVoice } from '../../speech-voice.ts'
import { type IvrBusiness, IvrDepartment, IvrProject } from './ivr-project.ts'

/** What the server says of the tool that makes telephone menus: its choices and limits. */
export type IvrToolConfig = ReturnType<typeof IvrToolConfig.fromTool>

export const IvrToolConfig = {
  fromTool({ raw }: Pick<AiToolDefinition, 'raw'>) {
    const section = readMapField(raw, 'ivr')
    const upload = readMapField(section, 'upload')
    const limits = readMapField(section, 'limits')
    const mix = readMapField(section, 'mix')
    return {
      starters: readMapList(section, 'starters').map(IvrStarter.fromJson),
      /** Of messages. */
      kinds: readToolOptions(section, 'kinds'),
      businesses: readMapList(section, 'businesses').map(IvrBusinessType.fromJson),
      tones: readToolOptions(section, 'tones'),
      voices: readMapList(section, 'voices').map(SpeechVoice.fromJson),
      defaultVoice: readStringOrNull(section, 'default_voice'),
      styles: readToolOptions(section, 'styles'),
      defaultStyle: readStringField(section, 'default_style', 'formal'),
      music: readMapList(section, 'music').map(IvrMusicTrack.fromJson),
      musicCategories: readToolOptions(section, 'music_categories'),
      /** The ways in which a message can be written anew. */
      rewrites: readToolOptions(section, 'rewrites'),
      systems: readMapList(section, 'systems').map(IvrPhoneSystem.fromJson),
      /** What the kinds of files are called. */
      profileLabels: new Map(
        readMapList(section, 'profiles').map((profile) => [
          readStringField(profile, 'key'),
          readStringField(profile, 'label'),
        ]),
      ),
      /** How loud the music may be, in decibels. */
      gainRange: isJsonMap(mix.music_gain_db) ? IvrRange.fromJson(mix.music_gain_db) : null,
      /** "preview", "music_upload", "script" and "rewrite". */
      features: readFlags(readMapField(section, 'features')),
      uploadFormats: readStringList(upload, 'formats'),
      uploadMaxMb: readIntField(upload, 'max_mb', 20),
      maxMessages: readIntField(limits, 'messages', 12),
      maxDepartments: readIntField(limits, 'departments', 12),
    }
  },
}

/** Which messages a menu begins with. */
const IvrStarter = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    kinds: readStringList(json, 'kinds'),
  }),
}

const IvrBusinessType = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    departments: readMapList(json, 'departments').map(IvrDepartment.fromJson),
    /** The categories that suit it. */
    music: readStringList(json, 'music'),
  }),
}

const IvrMusicTrack = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    title: readStringField(json, 'title'),
    category: readStringField(json, 'category'),
    categoryLabel: readStringField(json, 'category_label'),
    previewUrl: readStringOrNull(json, 'preview_url'),
    /** The business types that it suits. */
    suits: readStringList(json, 'suits'),
  }),
}

const IvrPhoneSystem = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    /** The kinds of files that it plays. */
    profiles: readStringList(json, 'profiles'),
  }),
}

const IvrRange = {
  fromJson: (json: JsonMap) => ({
    default: readDouble(json.default) ?? 0,
    min: readDouble(json.min) ?? 0,
    max: readDouble(json.max) ?? 0,
  }),
}

const businessTypeOf = ({ businesses }: IvrToolConfig, key: string) =>
  businesses.find((business) => business.key === key)

export const starterKinds = ({ starters }: IvrToolConfig, key: string): readonly string[] =>
  starters.find((starter) => starter.key === key)?.kinds ?? ['welcome']

/** The user's own ones, or those that such a business mostly has. */
export const departmentsOf = (
  config: IvrToolConfig,
  { details, businessType }: IvrBusiness,
): readonly IvrDepartment[] => details.departments ?? businessTypeOf(config, businessType)?.departments ?? []

/** With the departments that its form shows, for whoever writes messages from it. */
export const withDepartments = <Business extends IvrBusiness>(config: IvrToolConfig, business: Business): Business => ({
  ...business,
  details: { ...business.details, departments: departmentsOf(config, business) },
})

/** A voice that lists no styles has them all. */
export function stylesOfVoice({ voices, styles }: IvrToolConfig, voiceId: string | null): readonly ToolOption[] {
  const own = voices.find(({ id }) => id === voiceId)?.styles ?? []
  return own.length > 0 ? styles.filter(({ key }) => own.includes(key)) : styles
}

/** The wanted style where the voice has it, else the usual one. */
export function pickStyle(config: IvrToolConfig, voiceId: string | null, wanted: string | null): string | null {
  const styles = stylesOfVoice(config, voiceId)
  return pickOptionKey(styles, styles.some(({ key }) => key === wanted) ? wanted : config.defaultStyle) ?? null
}

const recommendedCount = 4

/** The keys of the tracks that suit the project. */
export function recommendedTracks(config: IvrToolConfig, project: IvrProject): ReadonlySet<string> {
  const { businessType, recommendedMusic } = project
  const categories = businessTypeOf(config, businessType)?.music ?? []
  const suitable = config.music.filter(
    ({ suits, category }) => suits.includes(businessType) || categories.includes(category),
  )
  return new Set([...recommendedMusic, ...suitable.slice(0, recommendedCount).map(({ key }) => key)])
}

export const firstRecommended = (config: IvrToolConfig, project: IvrProject): string | null =>
  [...recommendedTracks(config, project)][0] ?? null

/** Where every project begins. */
export function newProjectDraft(config: IvrToolConfig): IvrProject {
  const project = IvrProject.fromJson({
    status: 'draft',
    details: { open: '08:00', close: '17:00' },
    voice_profile_id: config.defaultVoice,
    style: config.defaultStyle,
  })
  const settings = {
    music: { mode: 'library', track: firstRecommended(config, project) },
    mix: { music_gain_db: config.gainRange?.default ?? -12 },
    export: { system: 'general' },
  }
  return { ...project, settings }
}
