/*
 * Turns the server's snake_case JSON about Instagram into typed objects. Policies and best
 * practices go through the same parser, so both lists hold items of one shape, told apart by
 * `ruleType`. The exported types are taken from what the parsers return, so a field changed there
 * changes its type too.
 */
import {
  type JsonMap,
  readBoolField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { PrePublishSource } from './pre-publish-check.ts'

/** What Instagram asks of those who publish there, and what works well. */
export type InstagramGuidance = ReturnType<typeof InstagramGuidance.fromJson>

/**
 * Names PlatformPolicy before its declaration below, which works since it is read only when
 * fromJson is called.
 */
export const InstagramGuidance = {
  fromJson: (json: JsonMap) => ({
    available: readBoolField(json, 'available'),
    lastVerifiedAt: readStringOrNull(json, 'last_verified_at'),
    policies: readMapList(json, 'policies').map(PlatformPolicy.fromJson),
    bestPractices: readMapList(json, 'best_practices').map(PlatformPolicy.fromJson),
    disclaimer: readStringField(json, 'disclaimer'),
  }),
}

export type PlatformPolicy = ReturnType<typeof PlatformPolicy.fromJson>

const PlatformPolicy = {
  fromJson(json: JsonMap) {
    // Kept untrimmed; a blank one, such as "  ", gives way to the description.
    const userMessage = readStringField(json, 'user_message')
    return {
      key: readStringField(json, 'key'),
      categoryLabel: readStringField(json, 'category_label'),
      /** "policy" or "best_practice". */
      ruleType: readStringField(json, 'rule_type'),
      ruleTypeLabel: readStringField(json, 'rule_type_label'),
      title: readStringField(json, 'title'),
      message: userMessage.trim() ? userMessage : readStringField(json, 'description'),
      source: PrePublishSource.fromJson(readMapField(json, 'source')),
      version: readStringOrNull(json, 'version'),
      lastVerifiedAt: readStringOrNull(json, 'last_verified_at'),
    }
  },
}
