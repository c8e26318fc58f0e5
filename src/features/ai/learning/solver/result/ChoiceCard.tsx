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

/** The questions of a photo, to choose the one that is to be solved. */
export function ChoiceCard({ state, question }: { state: QuestionSolverState; question: SolvedQuestion }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const found = [question, ...question.pageQuestions].toSorted((a, b) => (a.number ?? 0) - (b.number ?? 0))
  return (
    <Column gap={12} data-testid="solver-choose">
      <IconTitleRow icon={ListChecks} title={copyText('چند سؤال در عکس پیدا شد؛ کدام حل شود؟')} />
      {found.map(({ id, number, excerpt }) => (
        <AppCard
          key={id}
          padding={{ x: 16, y: 14 }}
          onPress={() => void state.solveKnown(id)}
          disabled={action !== undefined}
          data-testid={`choose-${id}`}
        >
          <Row gap={12}>
            {number !== null && <NumberBadge number={number} />}
            <StudyRichText text={excerpt} lines={3} lineHeight={1.7} style={{ flex: 1, minInlineSize: 0 }} />
            <Icon icon={ForwardIcon} size={17} color="text-muted" />
          </Row>
        </AppCard>
      ))}
    </Column>
  )
}
