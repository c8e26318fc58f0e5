import {
  isJsonMap,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { ServerExport } from '#features/ai/hub/texts/server-export.ts'
import { ResumeQuality, SkillGap } from './resume-quality.ts'

/** A resume as lists name it. */
export type ResumeSummary = ReturnType<typeof ResumeSummary.fromJson>

export const ResumeSummary = {
  fromJson(json: JsonMap) {
    const template = readMapField(json, 'template')
    const job = readMapField(json, 'job')
    return {
      id: readStringField(json, 'id'),
      title: readStringOrNull(json, 'title'),
      /** "fa" or "en". */
      language: readStringField(json, 'language', 'fa'),
      /** The key of what kind it is, and that kind's name. */
      mode: readStringOrNull(json, 'mode'),
      modeLabel: readStringOrNull(json, 'mode_label'),
      templateKey: readStringOrNull(template, 'key'),
      templateName: readStringOrNull(template, 'name'),
      isTemplateAtsFriendly: readBoolField(template, 'ats_friendly'),
      /** "ready", "generating" or "failed". */
      status: readStringField(json, 'status', 'ready'),
      failureCode: readStringOrNull(json, 'failure_code'),
      version: readIntField(json, 'version'),
      /** Made for a job posting: the one below. */
      isTargeted: readBoolField(json, 'targeted'),
      jobTitle: readStringOrNull(job, 'title'),
      jobCompany: readStringOrNull(job, 'company'),
      updatedAt: readStringOrNull(json, 'updated_at'),
    }
  },
}

/** A resume that the server has made of somebody's profile. */
export type Resume = ReturnType<typeof Resume.fromJson>

export const Resume = {
  fromJson: (json: JsonMap) => ({
    ...ResumeSummary.fromJson(json),
    settings: readMapField(json, 'settings'),
    /** Its sections; what the application doesn't know in them goes back as it came. */
    content: readMapField(json, 'content'),
    /** Without it this is only the news that there is such a resume. */
    hasContent: isJsonMap(json.content),
    removedClaims: readMapList(readMapField(json, 'guard'), 'removed').map(GuardNote.fromJson),
    /** The profile says something else by now. */
    isProfileChanged: readBoolField(json, 'profile_changed'),
    versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
    exports: readMapList(json, 'exports').map(ServerExport.fromJson),
    /** The same resume in another language, or for a posting. */
    variants: readMapList(json, 'variants').map(ResumeSummary.fromJson),
  }),
}

/** A claim that the writer has left out, since the user's own data doesn't back it. */
export type GuardNote = ReturnType<typeof GuardNote.fromJson>

export const GuardNote = {
  fromJson: (json: JsonMap) => ({ text: readStringField(json, 'text'), reasons: readStringList(json, 'reasons') }),
}

/** What a finished run of this tool has brought, whatever it was asked for. */
export type ResumeRunResult = ReturnType<typeof ResumeRunResult.fromRun>

export const ResumeRunResult = {
  fromRun({ result, output }: Pick<AiToolRun, 'result' | 'output'>) {
    const resume = readMapOrNull(result, 'resume')
    const skillGap = readMapOrNull(result, 'skill_gap')
    const quality = readMapOrNull(result, 'quality')
    return {
      outputText: output,
      resume: resume && Resume.fromJson(resume),
      guardNotes: readMapList(result, 'guard').map(GuardNote.fromJson),
      skillGap: skillGap && SkillGap.fromJson(skillGap),
      questions: readStringList(result, 'questions'),
      quality: quality && ResumeQuality.fromJson(quality, 'note'),
      importId: readStringOrNull(readMapField(result, 'import'), 'id'),
    }
  },
}
