import { type JsonMap, readLtrStringField, readStringField } from '#core/api/json.ts'

/** One of the reasons that the server offers for a report or a dispute. */
export type ReportReason = ReturnType<typeof ReportReason.fromJson>

export const ReportReason = {
  fromJson: (json: JsonMap) => ({ key: readStringField(json, 'key'), label: readLtrStringField(json, 'label') }),
}
