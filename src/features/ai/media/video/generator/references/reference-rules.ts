/*
 * Works out how much reference material fits: how many photos, how many more seconds of clips,
 * whether one more clip may be added, and why a given model can't take the clips at hand. These
 * are pure functions of the rules, the model and the project, shared by the views and by the work
 * that checks a chosen file.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { autoModel } from '../../offered-video-models.ts'
import type { VideoModel, VideoModelCapabilities } from '../../video-model.ts'
import type { VideoProject } from '../../video-project.ts'
import type { ReferenceVideoRules, VideoToolConfig } from '../../video-tool-config.ts'

/** Lengths are measured, so they may differ a little. */
export const nearlySeconds = 0.05

/** As few as the model and the tool take; 0 is none. */
export function mostReferenceImages(tool: Pick<VideoToolConfig, 'maxReferenceImages'>, model: VideoModelCapabilities) {
  const limits = [tool.maxReferenceImages, model.maxReferenceImages].filter((limit) => limit > 0)
  return limits.length > 0 ? Math.min(...limits) : 0
}

type ReferenceVideos = Pick<VideoProject, 'referenceVideos' | 'referenceVideoSeconds' | 'pendingReferenceVideos'>

export function referenceSecondsLeft(rules: ReferenceVideoRules, project: ReferenceVideos | undefined): number {
  const { referenceVideoSeconds = 0, pendingReferenceVideos = [] } = project ?? {}
  // Clips being prepared use up room too; one of unknown length counts as 0.
  const pending = pendingReferenceVideos.reduce((sum, { seconds }) => sum + (seconds ?? 0), 0)
  return rules.maxTotalSeconds - referenceVideoSeconds - pending
}

export function canAddReferenceVideo(rules: ReferenceVideoRules, project: ReferenceVideos | undefined): boolean {
  const { referenceVideos = [], pendingReferenceVideos = [] } = project ?? {}
  const count = referenceVideos.length + pendingReferenceVideos.length
  // The 0.001 absorbs floating-point error: 10 - 7.9 gives slightly less than 2.1, which would
  // otherwise hide the button at a minimum of 2.1.
  return count < rules.max && referenceSecondsLeft(rules, project) >= rules.minSeconds - 0.001
}

/** Why a model can't work with the reference videos that are there. */
export function referenceVideoObstacle(
  { key, capabilities }: VideoModel,
  project: ReferenceVideos | undefined,
): string | null {
  const { referenceVideos = [], referenceVideoSeconds = 0 } = project ?? {}
  const { maxReferenceVideos: most, maxReferenceVideoSeconds: longest } = capabilities
  if (key === autoModel || referenceVideos.length === 0) return null
  if (most < 1) return copyText('ویدئوی مرجع نمی‌پذیرد')
  if (most < referenceVideos.length) return copyText('حداکثر {n} ویدئو', { n: most })
  // A limit of 0 means none is checked. With a limit of 10, clips of 10.04 seconds pass and 10.06
  // do not.
  const isTooLong = longest > 0 && referenceVideoSeconds > longest + nearlySeconds
  return isTooLong ? copyText('حداکثر {n} ثانیه ویدئو', { n: formatCompactDecimal(longest) }) : null
}
