import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'

/** The AI models that a chat can use. */
export type AiModelCatalog = ReturnType<typeof AiModelCatalog.fromJson>

export const AiModelCatalog = {
  fromJson: (json: JsonMap) => ({
    /** The first one stands for all models. */
    categories: readMapList(json, 'categories').map(AiModelCategory.fromJson),
    models: readMapList(json, 'models').map(AiModel.fromJson),
  }),
}

const AiModelCategory = {
  fromJson: (json: JsonMap) => ({ key: readStringField(json, 'key'), name: readLtrStringField(json, 'name') }),
}

export type AiModel = ReturnType<typeof AiModel.fromJson>

export const AiModel = {
  fromJson(json: JsonMap) {
    const access = readMapField(json, 'access')
    const estimate = readMapField(json, 'estimate')
    return {
      /** What messages name it by. */
      value: readStringField(json, 'value'),
      name: readLtrStringField(json, 'name'),
      logo: readStringOrNull(json, 'logo'),
      vendorName: readLtrStringOrNull(readMapField(json, 'vendor'), 'name'),
      description: readLtrStringOrNull(json, 'description'),
      /** What it is best at. */
      role: readLtrStringOrNull(json, 'role'),
      supportsReasoning: readMapList(json, 'capabilities').some(({ key }) => key === 'reasoning'),
      speedLabel: readLabel(json, 'speed'),
      qualityLabel: readLabel(json, 'quality'),
      costLabel: readLabel(json, 'cost'),
      /** What a message costs, where that can be told. */
      estimateLabel: readBoolField(estimate, 'available') ? readLtrStringOrNull(estimate, 'label') : null,
      /** The user's plan includes it. */
      allowed: access.allowed !== false,
      accessMessage: readLtrStringOrNull(access, 'message'),
      /** It works at the moment. */
      available: json.available !== false,
      badges: readMapList(json, 'badges')
        .map((badge) => readLtrStringField(badge, 'label'))
        .filter(Boolean),
      categories: readStringList(json, 'categories'),
      searchText: readStringField(json, 'search'),
    }
  },
}

const readLabel = (json: JsonMap, key: string) => readLtrStringOrNull(readMapField(json, key), 'label')

export const findModel = ({ models }: AiModelCatalog, selection: string): AiModel | undefined =>
  models.find(({ value }) => value === selection)

/** Who answers, and how long that one may think. */
export interface ModelPickerResult {
  /** A model's value, or `automaticSelection`. */
  readonly selection: string
  readonly reasoningMode: string | null
}
