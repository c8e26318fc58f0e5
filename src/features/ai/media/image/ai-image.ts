import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'

/** A photo that the server keeps for the user, or what a tool has made of one. */
export interface AiImage extends ReturnType<typeof readImage> {
  /** What was made of it, and of that in turn. */
  readonly derived: readonly AiImage[]
}

export const AiImage = {
  fromJson: (json: JsonMap): AiImage => ({
    ...readImage(json),
    derived: [...readMapList(json, 'children'), ...readMapList(json, 'derived')].map(AiImage.fromJson),
  }),
}

const readImage = (json: JsonMap) => ({
  id: readStringField(json, 'id'),
  type: readStringField(json, 'type', 'original'),
  typeLabel: readStringField(json, 'type_label'),
  parentId: readStringOrNull(json, 'parent_id'),
  /** The photo that it all began with. */
  rootId: readStringOrNull(json, 'root_id'),
  width: readIntField(json, 'width'),
  height: readIntField(json, 'height'),
  format: readStringOrNull(json, 'format'),
  mime: readStringOrNull(json, 'mime'),
  /** In bytes; 0 when it is not known. */
  fileSize: readIntField(json, 'file_size'),
  hasAlpha: readBoolField(json, 'has_alpha'),
  /** Only then it has a file. */
  isReady: readStringField(json, 'status', 'ready') === 'ready',
  settings: readMapField(json, 'settings'),
  notices: readMapList(json, 'notices').map(AiImageNotice.fromJson),
  createdAt: readStringOrNull(json, 'created_at'),
})

/** What the user should know of a result. */
export type AiImageNotice = ReturnType<typeof AiImageNotice.fromJson>

const AiImageNotice = {
  fromJson: (json: JsonMap) => ({ code: readStringField(json, 'code'), text: readStringField(json, 'text') }),
}

/** What a completed run has brought: without an image it has failed after all. */
export function readImageRunResult({ result }: Pick<AiToolRun, 'result'>) {
  const image = readMapOrNull(result, 'image')
  const source = readMapOrNull(result, 'source_image')
  return {
    image: image ? AiImage.fromJson(image) : undefined,
    source: source ? AiImage.fromJson(source) : undefined,
    notices: readMapList(result, 'notices').map(AiImageNotice.fromJson),
  }
}

export const isBackgroundRemoved = ({ type }: Pick<AiImage, 'type'>): boolean => type === 'background_removed'

/** Whether it goes when the photo with that id is deleted. */
export const belongsTo = ({ id, parentId, rootId }: AiImage, deletedId: string): boolean =>
  [id, parentId, rootId].includes(deletedId)

interface Size {
  readonly width: number
  readonly height: number
}

export const sizeText = ({ width, height }: Size): string => `${width}x${height}`

/** Width by height, where both are known. */
export const aspectOf = (size: Size | undefined): number | undefined =>
  size && size.width > 0 && size.height > 0 ? size.width / size.height : undefined
