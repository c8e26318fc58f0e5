/*
 * Lists the open question together with its `pageQuestions` as cards, and hands the one pressed to
 * `state.choose`. The card keeps no choice of its own: it follows the running action of
 * `state.actions` and is locked while there is one.
 */
import { ListChecks } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { NumberBadge } from '#features/ai/hub/result/NumberBadge.tsx'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { SolvedQuestion } from '../../records/solved-question.ts'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import type { QuestionSolverState } from '../question-solver-state.ts'

/** The questions of a photo or of a typed list, to choose the one that is to be solved. */
export function ChoiceCard({ state, question }: { state: QuestionSolverState; question: SolvedQuestion }) {
  const copyText = useCopyText()
  // `undefined` means that nothing runs. Any running action disables all cards, so a second choice
  // can't start before the first is done.
  const { action } = useNotifierState(state.actions)
  // The open question is one of the choices and takes its place by number. One without a number
  // counts as 0 and comes first: 2, 1 and none become none, 1, 2. `toSorted` returns a new array,
  // so the record is left as it is.
  const found = [question, ...question.pageQuestions].toSorted((a, b) => (a.number ?? 0) - (b.number ?? 0))
  // Only photos have a separate title for a single question; a typed list always gets the one with
  // the count.
  const title = !question.isFromPhoto
    ? copyText('{n} سؤال نوشته‌اید؛ کدام حل شود؟', { n: found.length })
    : found.length === 1
      ? copyText('یک سؤال در عکس پیدا شد')
      : copyText('{n} سؤال در عکس پیدا شد؛ کدام حل شود؟', { n: found.length })
  return (
    <Column gap={12} data-testid="solver-choose">
      <IconTitleRow icon={ListChecks} title={title} />
      {found.map((each) => (
        <AppCard
          key={each.id}
          padding={{ x: 16, y: 14 }}
          onPress={() => void state.choose(each)}
          disabled={action !== undefined}
          data-testid={`choose-${each.id}`}
        >
          <Row gap={12}>
            {each.number !== null && <NumberBadge number={each.number} />}
            <StudyRichText text={each.excerpt} lines={3} lineHeight={1.7} style={{ flex: 1, minInlineSize: 0 }} />
            <Icon icon={ForwardIcon} size={17} color="text-muted" />
          </Row>
        </AppCard>
      ))}
    </Column>
  )
}
