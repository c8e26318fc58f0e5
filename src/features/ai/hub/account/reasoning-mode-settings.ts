import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringList,
} from '#core/api/json.ts'
import { JsonShapeError, requireMapOrNull } from '#core/api/json-strict.ts'

/** How long a model may think, and which model leaves the user that choice. Models go by their selection key. */
export type ReasoningModeSettings = ReturnType<typeof ReasoningModeSettings.fromJson>

export const ReasoningModeSettings = {
  fromJson(json: JsonMap) {
    const adjustable = requireMapOrNull(json, 'adjustable_by_selection') ?? {}
    return {
      enabled: readBoolField(json, 'enabled'),
      options: readMapList(json, 'options').map(ReasoningModeOption.fromJson),
      modesBySelection: readSelectionModes(json, 'by_selection'),
      lockedBySelection: readSelectionModes(json, 'locked_by_selection'),
      adjustableBySelection: new Map(Object.keys(adjustable).map((key) => [key, adjustable[key] === true])),
      lockedLabel: readLtrStringOrNull(json, 'locked_label'),
      notAdjustableLabel: readLtrStringOrNull(json, 'not_adjustable_label'),
    }
  },
}

export type ReasoningModeOption = ReturnType<typeof ReasoningModeOption.fromJson>

const ReasoningModeOption = {
  fromJson: (json: JsonMap) => ({
    value: readStringField(json, 'value'),
    label: readLtrStringField(json, 'label'),
    description: readLtrStringOrNull(json, 'description'),
    premium: readBoolField(json, 'premium'),
  }),
}

/** Fails on anything but lists: a wrong guess would let the user choose what the server then refuses. */
function readSelectionModes(json: JsonMap, key: string): ReadonlyMap<string, readonly string[]> {
  const modes = requireMapOrNull(json, key) ?? {}
  return new Map(
    Object.entries(modes).map(([selection, list]) => {
      if (list !== null && !Array.isArray(list)) throw new JsonShapeError(`${key}.${selection}`, 'a list')
      return [selection, readStringList(modes, selection)]
    }),
  )
}
