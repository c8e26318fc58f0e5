import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import type { AiToolRun } from './ai-tool-run.ts'
import { aiToolsRepositoryProvider } from './ai-tools-repository.ts'

const retryAfter = 1000

/** No answer came, or one that tells nothing of the run, such as a proxy's page: it may have started all the same. */
export function isLost(failure: unknown): boolean {
  if (!(failure instanceof ApiException)) return false
  const { category, isNamed, kind, status } = failure
  const isUnreadable = kind === 'UNKNOWN' && (status ?? 200) < 300
  return category === 'network' || (!isNamed && (isUnreadable || (status ?? 0) >= 500))
}

/**
 * Starts a run, or finds the one that was started with the same "idempotency_key" in its input. The answer may be a
 * finished run. A lost answer is asked for once more, so nothing is paid twice.
 */
export async function startAiToolRun(
  container: Container,
  slug: string,
  input: JsonMap,
  { signal }: { signal?: AbortSignal } = {},
): Promise<AiToolRun> {
  const repository = container.read(aiToolsRepositoryProvider)
  const isSameUser = sameSession(container)
  const attempt = async () => {
    // Whoever signed in meanwhile must not pay for what another user asked.
    if (signal?.aborted || !isSameUser()) throw new ApiException('CANCELLED', '')
    // Not called off with the page: whoever comes back wants to know which run it has become.
    return repository.postAiToolRun(slug, input)
  }
  try {
    return await attempt()
  } catch (failure) {
    if (!isLost(failure)) throw failure
    await new Promise((resolve) => setTimeout(resolve, retryAfter))
    return attempt()
  }
}
