import { followRecord } from '#core/api/follow-record.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import type { AiToolRun } from './ai-tool-run.ts'
import { aiToolsRepositoryProvider } from './ai-tools-repository.ts'
import { startAiToolRun } from './start-ai-tool-run.ts'
import { watchAiToolRun } from './watch-ai-tool-run.ts'

interface FollowRunOptions {
  /** Told of the run while it is queued or running: its stage and progress, and whatever else a screen looks for. */
  readonly onRun?: (run: AiToolRun) => void
  /** Milliseconds between two reads. */
  readonly interval?: number
  readonly signal: AbortSignal
}

const usualInterval = 2500

/** Sees a run through to its end. Both give the finished run, or nothing once the signal has ended the waiting. */
export const AiRunFollower = {
  /** The input carries its "idempotency_key". */
  async run(
    container: Container,
    slug: string,
    input: JsonMap,
    options: FollowRunOptions,
  ): Promise<AiToolRun | undefined> {
    const started = await startAiToolRun(container, slug, input, options)
    return followOn(container, started, options)
  },

  /** For a run that began earlier. */
  async resume(container: Container, runId: string, options: FollowRunOptions): Promise<AiToolRun | undefined> {
    const repository = container.read(aiToolsRepositoryProvider)
    const { signal, interval = usualInterval } = options
    const first = followRecord(() => repository.fetchAiToolRun(runId, { signal }), {
      isActive: () => false,
      wait: (reads) => (reads === 0 ? 0 : interval),
      signal,
    })
    for await (const run of first) return followOn(container, run, options)
    return undefined
  },
}

async function followOn(
  container: Container,
  started: AiToolRun,
  { onRun, interval = usualInterval, signal }: FollowRunOptions,
): Promise<AiToolRun | undefined> {
  if (!started.isActive) return started
  onRun?.(started)
  if (signal.aborted) return undefined
  const startFast = started.progress !== null
  const repository = container.read(aiToolsRepositoryProvider)
  for await (const run of watchAiToolRun(repository, started.runId, { interval, startFast, signal })) {
    if (!run.isActive) return run
    onRun?.(run)
  }
  return undefined
}
