import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'

export const videoToolLocation = ({ routeWord }: VideoToolKind): string => `/ai/tools/${routeWord}`

/** The user's videos, those of one tool first. */
export const videoGalleryLocation = ({ apiWord }: VideoToolKind): string => `/ai/videos?tool=${apiWord}`

export const videoLocation = (id: string): string => `/ai/videos/${encodeURIComponent(id)}`
