import { handOffOf, type SharedFile } from '#core/navigation/hand-off.ts'
import { identityOf, queryId, queryIds, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

interface QuestionSolverToolProps {
  questionId?: string
  prefill?: string
  sharedImage?: SharedFile
}

interface QuizGeneratorToolProps {
  quizId?: string
  questionIds: string[]
  prefill?: string
}

interface FlashcardToolProps {
  deckId?: string
  questionIds: string[]
  attemptId?: string
  runId?: string
  prefill?: string
  sharedFile?: SharedFile
}

const QuestionSolverToolPage = placeholderPage<QuestionSolverToolProps>('حل سؤال')
const QuizGeneratorToolPage = placeholderPage<QuizGeneratorToolProps>('سؤالساز و آزمونساز')
const FlashcardToolPage = placeholderPage<FlashcardToolProps>('فلشکارتساز')

export const learningRoutes: Route[] = [
  {
    path: '/ai/tools/question-solver',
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
    path: '/ai/tools/quiz-generator',
    identity: (page) => identityOf(queryText(page, 'quiz'), queryText(page, 'questions'), page.extra),
    build: (page) => (
      <QuizGeneratorToolPage
        quizId={queryText(page, 'quiz')}
        questionIds={queryIds(page, 'questions')}
        prefill={handOffOf(page).prefill}
      />
    ),
  },
  {
    path: '/ai/tools/flashcard-generator',
    identity: (page) => identityOf(page.location, page.extra),
    build: (page) => (
      <FlashcardToolPage
        deckId={queryId(page, 'deck')}
        questionIds={queryIds(page, 'questions')}
        attemptId={queryId(page, 'attempt')}
        runId={queryId(page, 'run')}
        prefill={handOffOf(page).prefill}
        sharedFile={handOffOf(page).sharedFile}
      />
    ),
  },
]
