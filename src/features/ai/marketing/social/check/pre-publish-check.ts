import {
  type JsonMap,
  readBoolField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'

/** How a post stands against the platform's rules and the reader's questions. */
export type PrePublishCheck = ReturnType<typeof PrePublishCheck.fromJson>

export const PrePublishCheck = {
  fromJson(json: JsonMap) {
    const checks = readMapField(json, 'checks')
    return {
      /** Whether the platform's rules could be looked up. */
      available: readBoolField(json, 'available'),
      /** "pass", "attention", "risk" or "unknown" for each area. */
      statuses: new Map(
        Object.keys(checks).flatMap((area) => {
          const check = readMapOrNull(checks, area)
          return check ? [[area, readStringField(check, 'status', 'unknown')]] : []
        }),
      ),
      notices: readMapList(json, 'notices').map(PrePublishNotice.fromJson),
      summary: readStringField(json, 'summary'),
      disclaimer: readStringField(json, 'disclaimer'),
      lastVerifiedAt: readStringOrNull(json, 'last_verified_at'),
      policyGuidance: json.policy_guidance !== false,
    }
  },
}

export type PrePublishNotice = ReturnType<typeof PrePublishNotice.fromJson>

const PrePublishNotice = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    /** "platform" for the platform's own rules. */
    kind: readStringField(json, 'kind'),
    categoryLabel: readStringField(json, 'category_label'),
    ruleTypeLabel: readStringField(json, 'rule_type_label'),
    title: readStringField(json, 'title'),
    message: readStringField(json, 'message'),
    /** "info", "attention" or "risk". */
    severity: readStringField(json, 'severity', 'info'),
    /** The words that it is about. */
    evidence: nonEmptyOrNull(readStringOrNull(json, 'evidence')),
    /** The part that a fix would rewrite; none where there is no fix. */
    fixTarget: readStringOrNull(json, 'fix_target') || null,
    source: PrePublishSource.fromJson(readMapField(json, 'source')),
    version: readStringOrNull(json, 'version'),
    lastVerifiedAt: readStringOrNull(json, 'last_verified_at'),
    dismissed: readBoolField(json, 'dismissed'),
  }),
}

/** Where a rule can be looked up. */
export type PrePublishSource = ReturnType<typeof PrePublishSource.fromJson>

export const PrePublishSource = {
  fromJson: (json: JsonMap) => ({
    title: nonEmptyOrNull(readStringOrNull(json, 'title')),
    url: nonEmptyOrNull(readStringOrNull(json, 'url')),
    authorityLabel: nonEmptyOrNull(readStringOrNull(json, 'authority_label')),
  }),
}
