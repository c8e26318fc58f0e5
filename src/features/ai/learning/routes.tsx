/*
 * Maps the addresses of the solver, the quiz generator, quiz attempts, flashcards and their review
 * to pages. For each route, `identity` is computed from parts of the address and sometimes the
 * extra, while `build` turns the query and the extra into props. The record and state types are
 * imported as types only, so they load nothing at run time; the page modules come in through
 * dynamic imports.
 */
import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryId, queryIds, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import type { BegunAttempt } from './attempt/begin-attempt.ts'
import type { MadeDeck } from './flashcards/decks.ts'
import { flashcardsPath, quizPath, solverPath } from './locations.ts'
import type { GeneratorStart } from './quiz/quiz-generator-state.ts'
import type { FlashcardReviewSession } from './records/flashcard-deck.ts'

/**
 * The import has to stay inside the function: a static one would load the page together with this
 * table. The function picks the named export out of the module.
 */
const QuestionSolverToolPage = lazyPage(
  async () => (await import('./solver/QuestionSolverToolPage.tsx')).QuestionSolverToolPage,
)
const QuizGeneratorToolPage = lazyPage(
  async () => (await import('./quiz/QuizGeneratorToolPage.tsx')).QuizGeneratorToolPage,
)
const QuizAttemptPage = lazyPage(async () => (await import('./attempt/QuizAttemptPage.tsx')).QuizAttemptPage)
const FlashcardToolPage = lazyPage(async () => (await import('./flashcards/FlashcardToolPage.tsx')).FlashcardToolPage)
const FlashcardReviewPage = lazyPage(
  async () => (await import('./flashcards/review/FlashcardReviewPage.tsx')).FlashcardReviewPage,
)

export const learningRoutes: Route[] = [
  {
    path: solverPath,
    identity: (page) => identityOf(queryText(page, 'q'), page.extra),
    build: (page) => (
      <QuestionSolverToolPage
        questionId={queryText(page, 'q')}
        prefill={handOffOf(page).prefill}
        sharedImage={handOffOf(page).sharedImage}
      />
    ),
  },
  {
    path: quizPath,
    // Uses the raw text of `questions`, whereas `build` reads the same parameter as a list of ids.
    identity: (page) => identityOf(queryText(page, 'quiz'), queryText(page, 'questions'), page.extra),
    // A page opened by a plain link has no extra, so `quiz` is then undefined and the page has
    // only the ids from the address to go by.
    build: (page) => (
      <QuizGeneratorToolPage
        quizId={queryText(page, 'quiz')}
        quiz={(page.extra as GeneratorStart | undefined)?.quiz}
        questionIds={queryIds(page, 'questions')}
        prefill={handOffOf(page).prefill}
      />
    ),
    children: [
      {
        path: 'attempt',
        // Unlike its parent, this leaves out the extra: the two ids alone name an attempt, and
        // `begun` is merely passed along.
        identity: (page) => identityOf(queryText(page, 'quiz'), queryText(page, 'attempt')),
        build: (page) => {
          const quizId = queryText(page, 'quiz')
          const attemptId = queryText(page, 'attempt')
          // A link that names no attempt leads to the quiz, where one begins.
          if (!quizId || !attemptId) return <QuizGeneratorToolPage quizId={quizId} questionIds={[]} />
          // Both ids are non-empty from here on.
          return (
            <QuizAttemptPage quizId={quizId} attemptId={attemptId} begun={page.extra as BegunAttempt | undefined} />
          )
        },
      },
    ],
  },
  {
    path: flashcardsPath,
    // Takes the whole location, so a change in any query parameter counts, be it deck, questions,
    // attempt or run.
    identity: (page) => identityOf(page.location, page.extra),
    build: (page) => (
      <FlashcardToolPage
        deckId={queryId(page, 'deck')}
        made={(page.extra as { made?: MadeDeck } | undefined)?.made}
        questionIds={queryIds(page, 'questions')}
        attemptId={queryId(page, 'attempt')}
        runId={queryId(page, 'run')}
        prefill={handOffOf(page).prefill}
        sharedFile={handOffOf(page).sharedFile}
      />
    ),
    children: [
      {
        path: 'review',
        identity: (page) => identityOf(page.location),
        // Without a `kind` in the address the review is today's. The session is there only if the
        // navigation brought one as its extra.
        build: (page) => (
          <FlashcardReviewPage
            kind={queryText(page, 'kind') ?? 'today'}
            deckId={queryText(page, 'deck')}
            topic={queryText(page, 'topic')}
            session={page.extra as FlashcardReviewSession | undefined}
          />
        ),
      },
    ],
  },
]
