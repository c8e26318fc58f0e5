import {
  type JsonMap,
  readDouble,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { IvrRender } from './ivr-render.ts'

/** The messages of a telephone menu, and how they are to sound. */
export interface IvrProject {
  /** Empty until the server knows of it. */
  readonly id: string
  readonly name: string
  readonly status: string
  readonly statusLabel: string
  /** The server stores a change only with the version that it has itself. */
  readonly lockVersion: number
  readonly businessName: string
  readonly businessType: string
  readonly tone: string
  readonly details: IvrDetails
  readonly voiceId: string | null
  readonly style: string | null
  readonly speed: number
  /** "music", "mix" and "export". */
  readonly settings: JsonMap
  readonly messages: readonly IvrMessage[]
  /** The builds that were paid for. */
  readonly renders: readonly IvrRender[]
  /** The keys of the tracks that suit it. */
  readonly recommendedMusic: readonly string[]
}

export const IvrProject = {
  fromJson: (json: JsonMap): IvrProject => ({
    id: readStringField(json, 'id'),
    name: readStringField(json, 'name'),
    status: readStringField(json, 'status'),
    statusLabel: readStringField(json, 'status_label'),
    lockVersion: readIntField(json, 'lock_version', 1),
    businessName: readStringField(json, 'business_name'),
    businessType: readStringField(json, 'business_type', 'private_company'),
    tone: readStringField(json, 'tone', 'formal'),
    details: IvrDetails.fromJson(readMapField(json, 'details')),
    voiceId: readStringOrNull(json, 'voice_profile_id'),
    style: readStringOrNull(json, 'style'),
    speed: json.speed === undefined || json.speed === null ? 1 : (readDouble(json.speed) ?? 0),
    settings: readMapField(json, 'settings'),
    messages: readMapList(json, 'messages').map(IvrMessage.fromJson),
    renders: readMapList(json, 'renders').map(IvrRender.fromJson),
    recommendedMusic: readStringList(json, 'recommended_music'),
  }),

  toSaveJson: (project: IvrProject): JsonMap => ({
    lock_version: project.lockVersion,
    name: project.name,
    ...businessJson(project),
    ...mannerJson(project),
    messages: project.messages.map((message) => ({ ...message })),
  }),
}

/** What messages are written from. */
export type IvrBusiness = Pick<IvrProject, 'businessName' | 'businessType' | 'tone' | 'details'>

export const businessJson = (project: IvrBusiness): JsonMap => ({
  business_name: project.businessName.trim(),
  business_type: project.businessType,
  tone: project.tone,
  details: IvrDetails.toJson(project.details),
})

/** How they are read, and over which music. */
export const mannerJson = ({ voiceId, style, speed, settings }: IvrProject): JsonMap => ({
  ...(voiceId !== null && { voice_profile_id: voiceId }),
  ...(style !== null && { style }),
  speed,
  settings,
})

const detailTexts = ['days', 'open', 'close', 'holiday', 'return', 'website', 'promo', 'operator_key'] as const
type DetailTexts = Readonly<Record<(typeof detailTexts)[number], string>>

/** What callers have to know of the business. */
export type IvrDetails = DetailTexts & {
  /** Until the user has some of their own, those of the business type stand here. */
  readonly departments?: readonly IvrDepartment[]
}

const IvrDetails = {
  fromJson: (json: JsonMap): IvrDetails => ({
    ...json,
    ...(Object.fromEntries(detailTexts.map((name) => [name, readStringField(json, name)])) as DetailTexts),
    departments: Array.isArray(json.departments)
      ? readMapList(json, 'departments').map(IvrDepartment.fromJson)
      : undefined,
  }),

  toJson: (details: IvrDetails): JsonMap => ({
    ...details,
    ...Object.fromEntries(detailTexts.map((name) => [name, details[name].trim()])),
    departments: details.departments
      ?.map(({ name, key }) => ({ name: name.trim(), key: key.trim() }))
      .filter(({ name, key }) => name || key),
  }),
}

/** Whom callers reach with a digit. */
export type IvrDepartment = ReturnType<typeof IvrDepartment.fromJson>

export const IvrDepartment = {
  fromJson: (json: JsonMap) => ({ name: readStringField(json, 'name'), key: readStringField(json, 'key') }),
}

export interface IvrMessage {
  /** None before the server has stored it. */
  readonly id: string | null
  /** Such as "welcome". */
  readonly kind: string
  readonly title: string
  /** A sentence in each line; an empty one is a longer pause. */
  readonly script: string
  readonly enabled: boolean
}

export const IvrMessage = {
  fromJson: (json: JsonMap): IvrMessage => ({
    id: readStringOrNull(json, 'id'),
    kind: readStringField(json, 'kind'),
    title: readStringField(json, 'title'),
    script: readStringField(json, 'script'),
    enabled: json.enabled !== false,
  }),

  /** As it comes from the writer. */
  fromComposed: (json: JsonMap): IvrMessage => ({
    id: null,
    kind: readStringField(json, 'kind'),
    title: readStringField(json, 'title'),
    script: scriptOf(json.lines),
    enabled: true,
  }),
}

/** Written lines as one text; what is no list of lines says nothing. */
export const scriptOf = (lines: unknown): string => readStringList({ lines }, 'lines').join('\n')

/** One of the user's projects, in the list of them. */
export type IvrProjectSummary = ReturnType<typeof IvrProjectSummary.fromJson>

export const IvrProjectSummary = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    name: readStringField(json, 'name'),
    statusLabel: readStringField(json, 'status_label'),
  }),
}

/** Its "mode" is "none", "library" with a "track", or "upload" with an "upload_id" and an "upload_name". */
export const musicSettings = ({ settings }: IvrProject): JsonMap => readMapOrNull(settings, 'music') ?? { mode: 'none' }

/** The key of the telephone system that the files are for. */
export const exportSystem = ({ settings }: IvrProject): string =>
  readStringField(readMapField(settings, 'export'), 'system', 'general')
