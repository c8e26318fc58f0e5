import {
  hasName,
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { readAttachmentRules } from '#ui/attachments/attachment-rules.ts'

/** What holds for all tickets of the user. */
export type SupportOverview = ReturnType<typeof SupportOverview.fromJson>

export const SupportOverview = {
  fromJson: (json: JsonMap) => ({
    /** The topics of new tickets. */
    categories: readMapList(json, 'categories').map(SupportCategory.fromJson).filter(hasName),
    /** As many tickets are open as may be. */
    limitReached: readBoolField(json, 'limit_reached'),
    notices: readMapList(json, 'notices').map(SupportNotice.fromJson),
    attachmentRules: readAttachmentRules(readMapField(json, 'attachment_rules')),
  }),
}

export type SupportCategory = ReturnType<typeof SupportCategory.fromJson>

export const SupportCategory = {
  fromJson: (json: JsonMap) => ({ id: readIntField(json, 'id'), name: readLtrStringField(json, 'name') }),
}

/** Something the server wants its users to know before they write. */
export type SupportNotice = ReturnType<typeof SupportNotice.fromJson>

export const SupportNotice = {
  fromJson: (json: JsonMap) => ({
    title: readLtrStringField(json, 'title'),
    body: readLtrStringField(json, 'body'),
    type: readStringField(json, 'type'),
    ctaLabel: readLtrStringOrNull(json, 'cta_label'),
    ctaUrl: readStringOrNull(json, 'cta_url'),
  }),
}
