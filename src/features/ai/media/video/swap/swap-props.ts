import type { VideoProject } from '../video-project.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import type { VideoSwapState } from './video-swap-state.ts'

/** What each part of the page gets. */
export interface SwapProps {
  tool: VideoToolConfig
  state: VideoSwapState
}

export interface SwapProjectProps extends SwapProps {
  project: VideoProject
}
