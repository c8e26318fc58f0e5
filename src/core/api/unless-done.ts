import { ApiException } from './api-exception.ts'

/**
 * Passes on a call whose effect can be seen. A lost answer is no failure where `isDone` finds that effect: it gives null
 * then, as nobody knows what the server had to say.
 */
export async function unlessDone<Answer>(
  call: Promise<Answer>,
  isDone: () => Promise<boolean>,
): Promise<Answer | null> {
  try {
    return await call
  } catch (failure) {
    const mayBeDone = failure instanceof ApiException && failure.isUnanswered
    if (mayBeDone && (await isDone().catch(() => false))) return null
    throw failure
  }
}
