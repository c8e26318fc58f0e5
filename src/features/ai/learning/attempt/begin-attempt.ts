import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { educationRepositoryProvider } from '../records/education-repository.ts'
import type { Quiz } from '../records/quiz.ts'
import type { QuizAttempt } from '../records/quiz-attempt.ts'

/** An attempt as the server has just told of it. */
export interface ReadAttempt {
  readonly attempt: QuizAttempt
  /** When the server was asked: its clock runs while the answer is on its way. */
  readonly askedAt: number
}

/** What the page of an attempt is handed, so that nobody waits for it while their time runs. */
export interface BegunAttempt extends ReadAttempt {
  readonly quiz: Quiz
  /** Whoever uses the phone next must not see it. */
  readonly isSameUser: () => boolean
}

export async function readAttempt(read: () => Promise<QuizAttempt>): Promise<ReadAttempt> {
  const askedAt = Date.now()
  return { attempt: await read(), askedAt }
}

/** Begins a quiz, or goes on with the attempt that is still open. */
export const beginAttempt = async (container: Container, quiz: Quiz): Promise<BegunAttempt> => ({
  quiz,
  isSameUser: sameSession(container),
  ...(await readAttempt(() => container.read(educationRepositoryProvider).startAttempt(quiz.id))),
})
