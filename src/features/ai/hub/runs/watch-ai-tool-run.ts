import { followRecord } from '#core/api/follow-record.ts'
import type { AiToolRun } from './ai-tool-run.ts'
import type { AiToolsRepository } from './ai-tools-repository.ts'

interface WatchOptions {
  /** Milliseconds between two reads. */
  readonly interval?: number
  /** The run has told its progress already, so it is read more often. */
  readonly startFast?: boolean
  readonly signal: AbortSignal
}

const fastInterval = 1500

/** A run as the server tells it from now on, the finished one last. Fails when the run is gone. */
export const watchAiToolRun = (
  repository: Pick<AiToolsRepository, 'fetchAiToolRun'>,
  runId: string,
  { interval = 3000, startFast = false, signal }: WatchOptions,
): AsyncGenerator<AiToolRun> =>
  followRecord(() => repository.fetchAiToolRun(runId, { signal }), {
    isActive: (run) => run.isActive,
    wait: (_, last) => ((last ? last.progress !== null : startFast) ? fastInterval : interval),
    signal,
  })
