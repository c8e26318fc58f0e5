import { type JsonMap, readMapField, readStringOrNull } from '#core/api/json.ts'
import { videoToolKindFromWord, videoToolKinds } from '#features/ai/hub/video-tool-kind.ts'
import { readRecordOrNull } from './read-values.ts'
import { VideoProject } from './video-project.ts'

/** How a video was made, as the beginning of the next one. */
export type VideoRemix = ReturnType<typeof VideoRemix.fromJson>

export const VideoRemix = {
  fromJson: (json: JsonMap) => ({
    tool: videoToolKindFromWord(readStringOrNull(json, 'tool') ?? undefined) ?? videoToolKinds[0]!,
    project: readRecordOrNull(json, 'project', VideoProject.fromJson),
    model: readStringOrNull(json, 'model'),
    prompt: readStringOrNull(json, 'prompt'),
    /** The options that were sent with the run. */
    settings: readMapField(json, 'settings'),
  }),
}

/** What one page hands over to a video tool's. */
export class VideoStudioInput {
  constructor(readonly remix: VideoRemix) {}
}
