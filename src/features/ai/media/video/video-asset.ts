import {
  type JsonMap,
  looseIntOrNull,
  readIntField,
  readLtrStringOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { readNumberOrNull } from './read-values.ts'

/** A clip or a picture that the server keeps. */
export type VideoAsset = ReturnType<typeof VideoAsset.fromJson>

export const VideoAsset = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** Another one with each reading, so the id tells whether it is the same file. */
    url: readStringOrNull(json, 'url'),
    width: looseIntOrNull(json.width),
    height: looseIntOrNull(json.height),
    /** In seconds. */
    duration: readNumberOrNull(json, 'duration'),
    /** The key of what a reference picture shows, such as its label "character". */
    label: readStringOrNull(json, 'label'),
    labelText: readLtrStringOrNull(json, 'label_text'),
    position: readIntField(json, 'position'),
    /** The address of a still picture of it. */
    thumbnail: readStringOrNull(json, 'thumbnail') ?? readStringOrNull(json, 'poster'),
  }),
}

/** Width by height, where both are known. */
export const aspectOf = (asset: Pick<VideoAsset, 'width' | 'height'> | null | undefined): number | undefined =>
  asset?.width && asset.height && asset.width > 0 && asset.height > 0 ? asset.width / asset.height : undefined
