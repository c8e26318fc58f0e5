import { type JsonMap, readStringField } from '#core/api/json.ts'

/** One of the answers to choose from. */
export type QuestionOption = ReturnType<typeof QuestionOption.fromJson>

export const QuestionOption = {
  fromJson(json: JsonMap) {
    const key = readStringField(json, 'key')
    return {
      key,
      text: readStringField(json, 'text'),
      /** What stands before it, such as "الف". */
      label: readStringField(json, 'label') || key,
    }
  },
}
