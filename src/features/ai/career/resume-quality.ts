import {
  type JsonMap,
  readBoolField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'

/** How a resume does with the software of employers, or with a reader. */
export type ResumeQuality = ReturnType<typeof ResumeQuality.fromJson>

export const ResumeQuality = {
  /** A check says what it found in its "message", one of a written review in its "note". */
  fromJson: (json: JsonMap, text: 'message' | 'note' = 'message') => ({
    statement: readStringOrNull(json, 'statement'),
    checks: readMapList(json, 'checks').map((check) => AtsCheck.fromJson(check, text)),
    notices: readMapList(json, 'notices').map((notice) => readStringField(notice, 'message')),
  }),
}

const AtsCheck = {
  fromJson: (json: JsonMap, text: string) => ({
    key: readStringField(json, 'key'),
    title: readStringField(json, 'title'),
    /** "good", "attention", "issue" or "not_applicable". */
    status: readStringField(json, 'status', 'not_applicable'),
    message: readStringField(json, text),
  }),
}

/** What a posting asks for, beside what the user can do. */
export type SkillGap = ReturnType<typeof SkillGap.fromJson>

export const SkillGap = {
  fromJson: (json: JsonMap) => ({
    matched: readSkills(json, 'matched'),
    missing: readSkills(json, 'missing'),
    messages: readStringList(json, 'messages'),
  }),
}

const readSkills = (json: JsonMap, key: string) =>
  readMapList(json, key).map((skill) => ({
    name: readStringField(skill, 'name'),
    isRequired: readBoolField(skill, 'required'),
  }))
