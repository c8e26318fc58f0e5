import { joinStudios } from '#backend/ai/hub/ai-tool.ts'
import { images } from './images/images.ts'
import { videos } from './videos/videos.ts'

/** Videos and photos. */
export const mediaStudio = joinStudios([videos, images])
