import { videoToolKinds } from '#features/ai/hub/video-tool-kind.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'

export type TrackSwap = (event: string, properties?: Readonly<Record<string, string | undefined>>) => void

const faceSwap = videoToolKinds.find(({ apiWord }) => apiWord === 'face_swap')!

/** A configuration that doesn't say which swap it is for means faces. */
export const asSwapTool = (tool: VideoToolConfig): VideoToolConfig =>
  tool.kind.apiWord === 'generator' ? { ...tool, kind: faceSwap, slug: faceSwap.slug } : tool

/** Otherwise whole people are replaced, and it doesn't matter which face a photo shows. */
export const isFaceSwap = ({ kind }: Pick<VideoToolConfig, 'kind'>): boolean => kind.apiWord === 'face_swap'
