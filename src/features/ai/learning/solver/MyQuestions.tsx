/*
 * Shows the user's questions as rows, from which one can be opened or deleted. `chooseFromHistory`
 * builds the list and hands the id of the chosen row to `state.openQuestion`. The rows are read
 * straight from the repository, while deletion goes through the state, because the question to be
 * deleted may be the open one.
 */
import { CaseSensitive } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { HistoryRow } from '#features/ai/hub/texts/HistoryRow.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { CameraIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import type { SolvedQuestion } from '../records/solved-question.ts'
import { StudyRichText } from '../text/StudyRichText.tsx'
import type { QuestionSolverState } from './question-solver-state.ts'

/** Lets the user choose an earlier question, and opens it. */
export const openMyQuestions = (state: QuestionSolverState) =>
  chooseFromHistory(state, {
    title: copyText('سؤال‌های من'),
    build: (choose) => <MyQuestions state={state} onChoose={choose} />,
    open: (id) => state.openQuestion(id),
  })

function MyQuestions({ state, onChoose }: { state: QuestionSolverState; onChoose: (id: string) => void }) {
  const copyText = useCopyText()
  // The repository gives the whole list at once, so it is presented as a single page with nothing
  // after it.
  const list = usePagedList(async () => ({ items: await state.repository.listQuestions(), hasMore: false, page: 1 }))
  const remove = async (question: SolvedQuestion) => {
    // The deletion may not go through, so the row leaves the list only when the state answers
    // true.
    if (await state.deleteQuestion(question)) list.remove(question)
  }
  return (
    <HistoryList list={list} emptyText={copyText('هنوز سؤالی حل نکرده‌اید.')} moreLabel={copyText('قدیمی‌ترها')}>
      {(question) => (
        <HistoryRow
          key={question.id}
          id={question.id}
          icon={question.isFromPhoto ? CameraIcon : CaseSensitive}
          title={<StudyRichText text={question.excerpt || copyText('سؤال')} type="heading-6" lines={2} />}
          subtitle={detailsOf(question)}
          onOpen={() => onChoose(question.id)}
          onDelete={() => void remove(question)}
        />
      )}
    </HistoryList>
  )
}

/**
 * Empty parts are dropped before joining: without a subject label, the line is just the status and
 * the time, with no stray separator.
 */
const detailsOf = ({ subjectLabel, statusLabel, createdAt }: SolvedQuestion): string =>
  wrapLtrRuns([subjectLabel, statusLabel, createdAt && relativeTimeText(createdAt)].filter(Boolean).join('، '))
