import { type VideoToolKind, videoToolKindFromWord } from '../video-tool-kind.ts'
import type { AiToolDefinition } from './ai-tool-definition.ts'

const videoWords = new Map([
  ['video_generation', 'generator'],
  ['video_face_swap', 'face_swap'],
  ['video_character_swap', 'character_swap'],
])

type Identity = Pick<AiToolDefinition, 'slug' | 'resultKind'>

/** Which of the video tools it is, if any. */
export const videoKindOf = ({ slug, resultKind }: Identity): VideoToolKind | undefined =>
  videoToolKindFromWord(slug) ?? videoToolKindFromWord(videoWords.get(resultKind))

export function aiToolRoutePath(tool: Identity & Pick<AiToolDefinition, 'path'>): string {
  const video = videoKindOf(tool)
  return video ? `/ai/tools/${video.routeWord}` : tool.path || `/ai/tools/${tool.slug}`
}
