/*
 * Leads from the open question to its neighbours: the others of its page as chips, the similar
 * ones as rows. Each press goes to `state`, which either opens a question by its id or starts on
 * it through `choose`. Both groups follow the same running action and are locked together, and a
 * group without entries is left out with its title.
 */
import { FileStack, Repeat2 } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { CheckIcon, RecordIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { SolvedQuestion } from '../../records/solved-question.ts'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import type { QuestionSolverState } from '../question-solver-state.ts'

/** The others of its photo, and those that were made to resemble it. */
export function RelatedQuestions({ state, question }: { state: QuestionSolverState; question: SolvedQuestion }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // Any action locks both groups, so the open question can't be exchanged while something is still
  // running for it. Chips are disabled for this, while rows lose their `onPress`.
  const isBusy = action !== undefined
  // The two lists are independent: one, both or neither may be shown.
  const { pageQuestions, similar } = question
  return (
    <>
      {pageQuestions.length > 0 && (
        <Column gap={8}>
          <IconTitleRow icon={FileStack} title={copyText('سؤال‌های دیگر همین صفحه')} />
          <Row wrap gap={8}>
            {pageQuestions.map((other) => {
              // The whole record is kept as `other` beside its parts, because `choose` takes the
              // question and `openQuestion` only the id.
              const { id, number, status } = other
              // `unverified` counts as solved here, since such a question has a solution to open
              // even though it wasn't confirmed. With any other status, such as `detected`, the
              // press goes to `choose`.
              const isSolved = ['solved', 'unverified'].includes(status)
              // The icon and the press depend on the same `isSolved`, so a check mark stands for a
              // question that opens and the other icon for one that is chosen first. Without a
              // number the label is just the word for question.
              return (
                <ActionChip
                  key={id}
                  icon={isSolved ? CheckIcon : RecordIcon}
                  label={number === null ? copyText('سؤال') : copyText('سؤال {n}', { n: number })}
                  disabled={isBusy}
                  onPress={() => void (isSolved ? state.openQuestion(id) : state.choose(other))}
                  data-testid={`page-${id}`}
                />
              )
            })}
          </Row>
        </Column>
      )}
      {similar.length > 0 && (
        <Column gap={8}>
          <IconTitleRow icon={Repeat2} title={copyText('سؤال‌های مشابه')} />
          <AppCard padding={0}>
            {similar.map(({ id, excerpt, statusLabel }) => (
              <ActionRow
                key={id}
                title={<StudyRichText text={excerpt} type="heading-6" lines={2} />}
                subtitle={statusLabel}
                onPress={isBusy ? undefined : () => void state.openQuestion(id)}
                data-testid={`similar-${id}`}
              />
            ))}
          </AppCard>
        </Column>
      )}
    </>
  )
}
