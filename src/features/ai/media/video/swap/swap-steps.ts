import { isAtWork } from '../job/job-project.ts'
import { isPlayable, type VideoGeneration } from '../video-generation.ts'
import { hasReplacement, type VideoProject } from '../video-project.ts'
import type { SourceClip } from './clip/source-clip.ts'

interface Progress {
  readonly generation: VideoGeneration | undefined
  readonly project: VideoProject | undefined
  readonly clip: Pick<SourceClip['state'], 'clip' | 'isTrimming' | 'isPreparing'>
}

/** Where the user is: picks a clip (1), cuts it (2), sees to its people (3), has the video made (4), and has it (5). */
export function currentStep({ generation, project, clip }: Progress): number {
  if (generation) return isPlayable(generation) ? 5 : 4
  if (clip.isTrimming || clip.isPreparing) return 2
  if (project && !isAtWork(project) && project.people.length > 0) return project.people.some(hasReplacement) ? 4 : 3
  return project?.source || clip.clip || (project && isAtWork(project)) ? 2 : 1
}
