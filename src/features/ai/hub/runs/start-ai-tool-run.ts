import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { aiRunRegistryProvider } from './ai-run-registry.ts'
import type { AiToolRun } from './ai-tool-run.ts'
import { type AiToolsRepository, aiToolsRepositoryProvider } from './ai-tools-repository.ts'
import { aiRunFingerprint } from './run-fingerprint.ts'

const retryAfter = 1000

/** No answer came, or one that tells nothing of the run: it may have started all the same. */
const isLost = (failure: unknown) =>
  failure instanceof ApiException &&
  (failure.category === 'network' || (failure.kind === 'UNKNOWN' && (failure.status ?? 200) < 300))

/**
 * Starts a run, or finds the one that the same request has started already. The answer may be a finished run.
 * A lost answer is asked for once more under the same key, so nothing is paid twice.
 */
export async function startAiToolRun(
  container: Container,
  slug: string,
  input: JsonMap,
  { signal }: { signal?: AbortSignal } = {},
): Promise<AiToolRun> {
  const repository = container.read(aiToolsRepositoryProvider)
  const registry = container.read(aiRunRegistryProvider)
  const isSameUser = sameSession(container)
  const fingerprint = aiRunFingerprint(slug, input)
  const key = await registry.keyFor(fingerprint, (runId) => isStillActive(repository, runId))

  const attempt = async () => {
    // Whoever signed in meanwhile must not pay for what another user asked.
    if (signal?.aborted || !isSameUser()) throw new ApiException('CANCELLED', '')
    try {
      const run = await repository.postAiToolRun(slug, { ...input, idempotency_key: key }, { signal })
      registry.recordRun(fingerprint, key, run)
      return run
    } catch (failure) {
      const mayRun = isLost(failure) || (failure instanceof ApiException && failure.kind === 'CANCELLED')
      if (!mayRun) registry.forget(fingerprint)
      throw failure
    }
  }

  try {
    return await attempt()
  } catch (failure) {
    if (!isLost(failure)) throw failure
    await new Promise((resolve) => setTimeout(resolve, retryAfter))
    return attempt()
  }
}

/** While the server can't be reached the run counts as active: a new key would start a second one. */
async function isStillActive(repository: AiToolsRepository, runId: string): Promise<boolean> {
  try {
    return (await repository.fetchAiToolRun(runId)).isActive
  } catch (failure) {
    return !(failure instanceof ApiException && failure.kind === 'NOT_FOUND')
  }
}
