/*
 * Lists the user's earlier quizzes and turns a press into a choice: open the quiz, or export it.
 * The list only reports the choice; `openMyQuizzes` acts on it through the generator's state. A
 * row opens its quiz when pressed, and a quiz that can be printed also gets a menu with both
 * options. The line below each title tells how far the quiz is, its mode and when it last changed.
 */
import { ListChecks } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { DocumentIcon, ShowIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { exportButtonLabel } from '../exports/print-options.ts'
import { isPending, isReady, type Quiz } from '../records/quiz.ts'
import { exportQuiz } from './export-quiz.ts'
import type { QuizGeneratorState } from './quiz-generator-state.ts'

interface Choice {
  /**
   * The whole quiz rather than its id, because the export takes the object while opening needs
   * just the id.
   */
  readonly quiz: Quiz
  /** The file is wanted and not the quiz. */
  readonly isExport: boolean
}

/** Lets the user choose an earlier quiz, to open or to print. */
export const openMyQuizzes = (state: QuizGeneratorState) =>
  chooseFromHistory<Choice>(state, {
    title: copyText('آزمون‌های من'),
    build: (choose) => <MyQuizzes state={state} onChoose={choose} />,
    open: ({ quiz, isExport }) => (isExport ? exportQuiz(state, quiz) : state.openQuiz(quiz.id)),
  })

function MyQuizzes({ state, onChoose }: { state: QuizGeneratorState; onChoose: (choice: Choice) => void }) {
  const copyText = useCopyText()
  // Null when the tool offers no export; the print options then stay away from all rows.
  const { exports } = state.state.config
  // The repository returns its quizzes in one call, so the result is wrapped as a single first
  // page with nothing after it.
  const list = usePagedList(async () => ({ items: await state.repository.listQuizzes(), hasMore: false, page: 1 }))
  // Needs an export offer, a finished quiz and at least one question. It also guards the
  // `exports!` in the menu, so loosening the null check here would break the label there. Rows
  // that fail it show a chevron instead of the menu.
  const canPrint = (quiz: Quiz) => exports !== null && isReady(quiz) && quiz.questionCount > 0
  return (
    <HistoryList list={list} emptyText={copyText('هنوز آزمونی نساخته‌اید.')} moreLabel={copyText('قدیمی‌ترها')}>
      {(quiz) => (
        <ActionRow
          key={quiz.id}
          icon={ListChecks}
          title={wrapLtrRuns(quiz.title || copyText('آزمون'))}
          titleLines={2}
          subtitle={detailsOf(quiz, copyText)}
          chevron={!canPrint(quiz)}
          trailing={
            canPrint(quiz) && (
              // Its dots stand below the arrows of the others.
              <div style={{ marginBlock: -4, marginInlineEnd: -15 }}>
                <ActionMenuButton
                  label={copyText('گزینه‌ها')}
                  data-testid={`history-menu-${quiz.id}`}
                  actions={[
                    {
                      label: copyText('باز کردن'),
                      icon: ShowIcon,
                      // The same choice as pressing the row itself.
                      onPress: () => onChoose({ quiz, isExport: false }),
                    },
                    {
                      label: exportButtonLabel(exports!),
                      icon: DocumentIcon,
                      onPress: () => onChoose({ quiz, isExport: true }),
                      'data-testid': `history-export-${quiz.id}`,
                    },
                  ]}
                />
              </div>
            )
          }
          onPress={() => onChoose({ quiz, isExport: false })}
          data-testid={`history-${quiz.id}`}
        />
      )}
    </HistoryList>
  )
}

/**
 * Parts that are empty or absent drop out before joining, so no stray comma remains: a quiz
 * without a mode label shows its content and its time. The content part always has text.
 */
const detailsOf = (quiz: Quiz, copyText: CopyText): string =>
  [contentOf(quiz, copyText), quiz.modeLabel, quiz.updatedAt && relativeTimeText(quiz.updatedAt)]
    .filter(Boolean)
    .join('، ')

function contentOf(quiz: Quiz, copyText: CopyText): string {
  // Asked before readiness, because whatever is neither pending nor ready is reported below as not
  // made; a quiz still in the works would otherwise read as failed.
  if (isPending(quiz)) return copyText('در حال ساخت')
  return isReady(quiz) ? copyText('{n} سؤال', { n: quiz.questionCount }) : copyText('ساخته نشد')
}
