import {
  isNumber,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import { copyText } from '#core/theme/copy-text.ts'

/** One job of an AI tool on the server, with its result once it has one. */
export type AiToolRun = ReturnType<typeof AiToolRun.fromJson>

export const AiToolRun = {
  fromJson(json: JsonMap) {
    const result = readMapField(json, 'result')
    const progress = readMapOrNull(json, 'progress')
    const status = readStringField(json, 'status', 'completed')
    return {
      runId: readStringField(json, 'run_id'),
      output: readStringField(json, 'output'),
      input: readStringOrNull(json, 'input'),
      changes: readMapList(result, 'changes').map(AiDiffSegment.fromJson),
      totalChanges: tryReadInt(readMapField(result, 'stats'), 'total_changes'),
      handoffs: readMapList(json, 'handoffs').map(AiHandoff.fromJson),
      chargedCredits: readStringOrNull(json, 'charged_credits'),
      continueInChat: readBoolField(json, 'continue_in_chat'),
      /** How many more runs a guest has today. */
      guestRemaining: tryReadInt(readMapField(json, 'guest'), 'remaining'),
      /** "completed" is a success, any other final one is none. */
      status,
      /** The server still works on it. */
      isActive: status === 'queued' || status === 'running',
      stage: readStringOrNull(json, 'stage'),
      stageLabel: readStringOrNull(json, 'stage_label'),
      failureCode: readStringOrNull(json, 'failure_code'),
      /** Why it has failed, where the server says more than the code. */
      failureMessage: readStringOrNull(json, 'failure_message'),
      documentId: readStringOrNull(json, 'document_id'),
      notes: readNotes(result),
      result,
      progress: progress && AiRunProgress.fromJson(progress),
      raw: json,
    }
  },
}

export type AiRunProgress = ReturnType<typeof AiRunProgress.fromJson>

export const AiRunProgress = {
  fromJson(json: JsonMap) {
    const percent = tryReadInt(json, 'percent')
    return {
      percent: percent === null ? null : clamp(percent, 0, 100),
      /** Seconds left. */
      etaSeconds: tryReadInt(json, 'eta_seconds'),
      /** Seconds that the whole run should take. */
      estimateSeconds: tryReadInt(json, 'estimate_seconds'),
    }
  },
}

/** A correction: what stood between two positions of the input, counted in code points, and what stands there now. */
export type AiDiffSegment = ReturnType<typeof AiDiffSegment.fromJson>

const AiDiffSegment = {
  fromJson: (json: JsonMap) => ({
    original: readStringField(json, 'original'),
    replacement: readStringField(json, 'replacement'),
    start: readIntField(json, 'start'),
    end: readIntField(json, 'end'),
  }),
}

/** An offer to carry a result into another tool. */
export type AiHandoff = ReturnType<typeof AiHandoff.fromJson>

const AiHandoff = {
  fromJson: (json: JsonMap) => ({
    /** The slug of the other tool. */
    tool: readStringField(json, 'tool'),
    label: readStringField(json, 'label'),
    path: readStringField(json, 'path'),
    sourceRun: readStringField(json, 'source_run'),
  }),
}

/** What the reader should know of the result's source and quality. */
function readNotes(result: JsonMap): string | null {
  const source = readMapField(result, 'source')
  const quality = readMapField(result, 'quality')
  const name = readStringOrNull(source, 'name') ?? readStringOrNull(source, 'host')
  const pages = isNumber(source.pages) ? ` — ${source.pages}${copyText(' صفحه')}` : ''
  const odd = readStringList(quality, 'unverified_numbers').join('، ')
  const notes = [
    name !== null && `${copyText('منبع: ')}${name}${pages}`,
    quality.low_extraction === true && copyText('کیفیت متن استخراج‌شده پایین بود؛ نتیجه را با منبع مقایسه کنید.'),
    odd && `${copyText('این عددها در منبع پیدا نشد: ')}${odd}`,
  ]
  return notes.filter(Boolean).join(' · ') || null
}

/** Guests have no history to find a result in. */
export const isGuestRun = ({ guestRemaining }: Pick<AiToolRun, 'guestRemaining'>): boolean => guestRemaining !== null

/** Why a run brought nothing; for `copyText`. */
export const aiRunFailureText = (failureCode?: string | null): string =>
  failureCode === 'insufficient_credits'
    ? 'اعتبار هوش مصنوعی شما برای این کار کافی نیست.'
    : 'انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.'

/** A result can say itself that it is none: in its "action" or its "status", whichever the tool uses. */
export const isFailedResult = (word: unknown): boolean => word === 'failed'
