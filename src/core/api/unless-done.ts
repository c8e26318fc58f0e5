import { ApiException } from './api-exception.ts'

interface UnlessDoneOptions {
  /** It can be done only once: a refusal, too, may mean that it is done, by an earlier press or on another phone. */
  readonly onlyOnce?: boolean
}

/**
 * Passes on a call whose effect can be seen. A lost answer is no failure where `isDone` finds that effect: it gives null
 * then, as nobody knows what the server had to say.
 */
export async function unlessDone<Answer>(
  call: Promise<Answer>,
  isDone: () => Promise<boolean>,
  { onlyOnce = false }: UnlessDoneOptions = {},
): Promise<Answer | null> {
  try {
    return await call
  } catch (failure) {
    const mayBeDone = failure instanceof ApiException && (failure.isUnanswered || (onlyOnce && isAboutIt(failure)))
    if (mayBeDone && (await isDone().catch(() => false))) return null
    throw failure
  }
}

/** Whoever is signed out, or has left, may not look either. */
const isAboutIt = ({ category, kind }: ApiException) => category !== 'auth' && kind !== 'CANCELLED'
