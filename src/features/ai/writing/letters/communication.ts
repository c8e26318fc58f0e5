import {
  isJsonMap,
  isNumber,
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type AiToolRun, aiRunFailureText } from '#features/ai/hub/runs/ai-tool-run.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { readTexts } from '#features/ai/hub/tools/tool-config.ts'

/** A letter or an e-mail that the server has written and keeps. */
export type Communication = ReturnType<typeof Communication.fromJson>

export const Communication = {
  fromJson(json: JsonMap) {
    const content = readMapField(json, 'content')
    return {
      id: readStringField(json, 'id'),
      /** "letter", "email" or "reply". */
      type: readStringField(json, 'type', 'email'),
      typeLabel: readStringField(json, 'type_label'),
      language: readStringField(json, 'language', 'fa'),
      purposeLabel: readStringOrNull(json, 'purpose_label'),
      recipientLabel: readStringOrNull(json, 'recipient_label'),
      toneLabel: readStringField(json, 'tone_label'),
      lengthLabel: readStringOrNull(json, 'length_label'),
      isBusiness: json.mode === 'business',
      /** The server still writes it. */
      isGenerating: json.status === 'generating',
      version: readIntField(json, 'version'),
      title: readStringField(json, 'title'),
      sourcePlatform: readStringOrNull(json, 'source_platform'),
      brandProfileName: readStringOrNull(readMapField(json, 'brand_profile'), 'name'),
      updatedAt: readStringOrNull(json, 'updated_at'),
      /** The text of each part. */
      content: new Map(
        Object.entries(content).flatMap(([part, text]) =>
          typeof text === 'string' || isNumber(text) ? [[part, String(text)]] : [],
        ),
      ),
      subjectAlternatives: readTexts(readMapField(content, 'subject_alternatives')),
      /** What is copied and shared. */
      fullText: readStringField(json, 'full_text'),
      removedSentences: readMapList(readMapField(json, 'guard'), 'removed').map(RemovedSentence.fromJson),
      versions: readMapList(json, 'versions').map(CommunicationVersion.fromJson),
      quality: readQuality(json),
      /** Without it this is only the news that there is such a text. */
      hasContent: isJsonMap(json.content),
    }
  },
}

/** A sentence that the writer took out, since the request did not say so. */
const RemovedSentence = {
  fromJson: (json: JsonMap) => ({
    part: readStringField(json, 'part'),
    text: readStringField(json, 'text'),
    reasons: readStringList(json, 'reasons'),
  }),
}

const CommunicationVersion = {
  fromJson: (json: JsonMap) => ({ ...SavedVersion.fromJson(json), language: readStringOrNull(json, 'language') }),
}

/** How the checks of one version went. */
function readQuality(json: JsonMap) {
  const quality = readMapOrNull(json, 'quality')
  return quality && { version: readIntField(quality, 'version'), statuses: readTexts(quality.statuses) }
}

export const partText = ({ content }: Communication, part: string): string => content.get(part) ?? ''

/** As the user reads it; what is edited, copied or sent stays as it is. */
export const partDisplayText = (text: string, language: string): string =>
  language === 'en' ? text : wrapLtrRuns(text)

/** What a finished run has brought. */
export const CommunicationRunResult = {
  fromRun({ result }: Pick<AiToolRun, 'result'>) {
    const communication = readMapOrNull(result, 'communication')
    const quality = readMapOrNull(result, 'quality')
    const check = readMapOrNull(result, 'check')
    return {
      communication: communication && Communication.fromJson(communication),
      issues: quality ? readMapList(quality, 'issues').map(QualityIssue.fromJson).filter(hasMessage) : undefined,
      check: check ? CommunicationCheckResult.fromJson(check) : undefined,
    }
  },
}

const hasMessage = ({ message }: { readonly message: string }) => message.trim() !== ''

export type QualityIssue = ReturnType<typeof QualityIssue.fromJson>

const QualityIssue = {
  fromJson: (json: JsonMap) => ({ key: readStringField(json, 'key'), message: readStringField(json, 'message') }),
}

export type CommunicationCheckResult = ReturnType<typeof CommunicationCheckResult.fromJson>

export const CommunicationCheckResult = {
  fromJson: (json: JsonMap) => ({
    checks: readMapList(json, 'checks').map((check) => ({
      key: readStringField(check, 'key'),
      title: readStringField(check, 'title'),
      /** "good", "attention", "issue" or "not_applicable". */
      status: readStringField(check, 'status', 'not_applicable'),
      note: readStringField(check, 'note'),
    })),
    suggestions: readMapList(json, 'notices')
      .map((notice) => ({
        part: readStringField(notice, 'part', 'body'),
        message: readStringField(notice, 'message'),
        /** What would mend it: "subject" or a style of rewriting. */
        fix: readStringField(notice, 'fix', 'other'),
      }))
      .filter(hasMessage),
    /** Sentences that may say more than the request did. */
    unverified: readStringList(json, 'unverified').filter((sentence) => sentence.trim() !== ''),
  }),
}

/** For the user whose run has failed. */
export const communicationFailureText = (code?: string | null): string =>
  code === 'invalid_model_output' ? 'متنی نوشته نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.' : aiRunFailureText(code)
