import { type JsonMap, readBoolField, readMapList, readStringField, readStringOrNull } from '#core/api/json.ts'

/** One of several things to choose from, as a tool's definition offers them. */
export type ToolOption = ReturnType<typeof ToolOption.fromJson>

export const ToolOption = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    isDefault: readBoolField(json, 'default'),
    description: readStringOrNull(json, 'description'),
  }),
}

/** Whatever is chosen by its key and read by its label. */
export type Choice = Pick<ToolOption, 'key' | 'label'> & Partial<ToolOption>

export const readToolOptions = (json: JsonMap, key: string): ToolOption[] =>
  readMapList(json, key).map(ToolOption.fromJson)

/** What the user reads for a key; a key that is not offered stands for itself. */
export const optionLabel = (
  options: readonly Choice[],
  key: string | null | undefined,
  fallback: string = key ?? '',
): string => options.find((option) => option.key === key)?.label ?? fallback

/** The wanted key where it is offered, else the first one. */
export const pickOptionKey = (options: readonly Choice[], wanted: string | null | undefined): string | undefined =>
  (options.find(({ key }) => key === wanted) ?? options[0])?.key
