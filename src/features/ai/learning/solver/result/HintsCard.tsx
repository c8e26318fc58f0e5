/*
 * Shows the hints received so far and a button that asks for the next one through
 * `state.showHint`. The card counts nothing itself: it compares the hints in `solution` with
 * `hintsTotal`, so it moves on when a new `solution` is passed in.
 */
import { Lightbulb } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuestionSolution, SolvedQuestion } from '../../records/solved-question.ts'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import type { QuestionSolverState } from '../question-solver-state.ts'

/**
 * `solution` is passed next to `question` because a question's solution can be missing, while this
 * card can't do without one.
 */
interface HintsCardProps {
  state: QuestionSolverState
  question: SolvedQuestion
  solution: QuestionSolution
}

/** Help on the way, one piece at a time. */
export function HintsCard({ state, question, solution: { hints, hintsTotal } }: HintsCardProps) {
  const copyText = useCopyText()
  // The spinner shows only for the `hint` action, but any running action takes `onPress` away, so
  // two requests can't overlap from here.
  const { action } = useNotifierState(state.actions)
  // With a total of 3 and no hints yet, the title counts 0 of 3 and the button asks for a first
  // hint. After one or two it asks for the next, and at 3 it is gone. Hints are numbered from 1 on
  // screen but from 0 in their test ids.
  return (
    <AppCard padding={16} data-testid="solver-hints">
      <Column gap={12}>
        <IconTitleRow icon={Lightbulb} title={copyText('راهنمایی ({n} از {m})', { n: hints.length, m: hintsTotal })} />
        {hints.map((hint, index) => (
          <Column
            key={index}
            gap={4}
            padding={12}
            style={{ border: '1px solid var(--color-border)', borderRadius: 'var(--radius-md)' }}
            data-testid={`hint-${index}`}
          >
            <Text type="label-2">{copyText('راهنمایی {n}', { n: index + 1 })}</Text>
            <StudyRichText text={hint} lineHeight={1.8} />
          </Column>
        ))}
        {hints.length < hintsTotal && (
          <AppButton
            variant="secondary"
            icon={Lightbulb}
            label={copyText(hints.length === 0 ? 'یک راهنمایی بده' : 'راهنمایی بعدی')}
            loading={action === 'hint'}
            onPress={action === undefined ? () => void state.showHint(question) : undefined}
            data-testid="solver-hint"
          />
        )}
      </Column>
    </AppCard>
  )
}
