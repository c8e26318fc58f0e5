import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'

/** The files of one paid build. */
export type IvrRender = ReturnType<typeof IvrRender.fromJson>

export const IvrRender = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    version: readIntField(json, 'version', 1),
    /** "completed" has files. */
    status: readStringField(json, 'status'),
    statusLabel: readStringField(json, 'status_label'),
    chargedCredits: readStringField(json, 'charged_credits'),
    files: readMapList(json, 'files').map(IvrRenderFile.fromJson),
    packageUrl: addressIn(readMapField(json, 'package')),
  }),
}

/** It waits for its turn or is being made. */
export const isUnderWay = ({ status }: IvrRender): boolean =>
  ['queued', 'running', 'rendering', 'processing'].includes(status)

export type IvrRenderFile = ReturnType<typeof IvrRenderFile.fromJson>

const IvrRenderFile = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    /** May begin with its folder in the package. */
    name: readStringField(json, 'name'),
    title: readStringField(json, 'title'),
    /** What kind of file it is, such as "mp3" or "wav_hq". */
    profile: readStringField(json, 'profile'),
    profileLabel: readStringField(json, 'profile_label'),
    durationMs: readIntField(json, 'duration_ms'),
    url: addressIn(json),
    /** How often the message is heard in it. */
    repeats: tryReadInt(json, 'repeats'),
  }),
}

/** The files of each message together: they are called the same but for their folder and ending. */
export function filesByMessage({ files }: IvrRender): IvrRenderFile[][] {
  const messages = new Map<string, IvrRenderFile[]>()
  for (const file of files) {
    const key = `${file.title}/${file.name.replace(/^.*\/|\.\w+$/g, '')}`
    messages.set(key, [...(messages.get(key) ?? []), file])
  }
  return [...messages.values()]
}

const addressIn = (json: JsonMap) => readStringOrNull(readMapField(json, 'urls'), 'api')

/** What a build costs just now. Credits stand as the server writes them. */
export type IvrQuote = ReturnType<typeof IvrQuote.fromJson>

export const IvrQuote = {
  fromJson: (json: JsonMap) => ({
    expectedCredits: readStringField(json, 'credits_expected'),
    maximumCredits: readStringField(json, 'credits_maximum'),
    /** Goes back unchanged with the order. */
    acceptedCredits: readStringField(json, 'accepted_credits'),
    expectedToman: readIntField(json, 'toman_expected'),
    /** Sentences that have to be spoken anew. */
    newLines: readIntField(json, 'lines_new'),
    messages: readIntField(json, 'messages'),
    profileLabels: readMapList(json, 'profiles').map((profile) => readStringField(profile, 'label')),
    availableCredits: readStringField(json, 'available_credits'),
    hasEnoughCredits: readBoolField(json, 'enough_credit'),
    note: readStringField(json, 'note'),
  }),
}

const failureTexts = new Map([
  ['insufficient_credits', 'اعتبار هوش مصنوعی شما برای ساخت این فایل‌ها کافی نیست.'],
  ['music_unavailable', 'موسیقی انتخابی دیگر در دسترس نیست؛ موسیقی دیگری انتخاب کنید.'],
  ['cancelled', 'ساخت لغو شد.'],
  ['synthesis_failed', 'ساخت صدا انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید یا گویندهٔ دیگری انتخاب کنید.'],
])

/** Why a run has brought nothing; for `copyText`. */
export const ivrRenderFailureText = (code?: string | null): string =>
  failureTexts.get(code ?? '') ?? 'ساخت فایل‌ها انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.'
