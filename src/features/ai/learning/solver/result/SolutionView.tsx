/*
 * Shows a solution piece by piece: hints, then the answer with its steps or a button to reveal it,
 * then the concept, common mistakes, verification note and check of the student's work.
 * `isAnswerHidden` decides how much appears. The button calls `state.showAnswer`, and the answer
 * shows once a `solution` without that flag is passed in. The component holds no state of its own
 * and follows `state.actions` only to lock the button.
 */
import { BookOpenText, CircleCheckBig, Eraser, ListOrdered } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { NumberBadge } from '#features/ai/hub/result/NumberBadge.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { InfoIcon, ShowIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { QuestionSolution, SolutionStep, SolvedQuestion } from '../../records/solved-question.ts'
import { StudyLine } from '../../text/StudyLine.tsx'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import type { QuestionSolverState } from '../question-solver-state.ts'
import { HintsCard } from './HintsCard.tsx'
import { isChecked } from './is-checked.ts'
import { WorkCheckCard } from './WorkCheckCard.tsx'

/**
 * `solution` is given separately so that it can't be null here; the caller renders this view only
 * when there is one.
 */
interface SolutionViewProps {
  state: QuestionSolverState
  question: SolvedQuestion
  solution: QuestionSolution
}

/**
 * Tones of the note by verification status. A status that isn't listed falls back to `muted`, so a
 * new one still renders.
 */
const noteTones = new Map([
  ['verified', 'success'],
  ['corrected', 'info'],
  ['unverified', 'warning'],
])

/** The way to the answer, as much of it as the student has asked for. */
export function SolutionView({ state, question, solution }: SolutionViewProps) {
  const copyText = useCopyText()
  // The button spins only for the `answer` action but can't be pressed during any other.
  const { action } = useNotifierState(state.actions)
  const { isAnswerHidden, concept, workCheck, hintsTotal } = solution
  // The note belongs to the question's verification and not to the solution, so it can show while
  // the answer is still hidden.
  const { status, note } = question.verification
  // Common mistakes are held back together with the answer, as they could give it away; concept,
  // note and work check don't depend on the flag. With hints on offer the reveal button steps back
  // to the `ghost` variant, so that the next hint stands out more.
  return (
    <>
      {hintsTotal > 0 && <HintsCard state={state} question={question} solution={solution} />}
      {isAnswerHidden ? (
        <AppButton
          variant={hintsTotal > 0 ? 'ghost' : 'secondary'}
          icon={ShowIcon}
          label={copyText('نمایش جواب')}
          loading={action === 'answer'}
          onPress={action === undefined ? () => void state.showAnswer(question) : undefined}
          data-testid="solver-show-answer"
        />
      ) : (
        <Answer solution={solution} isChecked={isChecked(question)} />
      )}
      {concept && (
        <AppCard padding={16} data-testid="solver-concept">
          <Column gap={8}>
            <IconTitleRow icon={BookOpenText} title={copyText('مفهوم')} />
            <StudyRichText text={concept} lineHeight={1.8} />
          </Column>
        </AppCard>
      )}
      {!isAnswerHidden && <CommonMistakes mistakes={solution.commonMistakes} />}
      {note && (
        <AppCard padding={{ x: 16, y: 12 }} data-testid="solver-note">
          <StudyLine
            icon={status === 'verified' ? SuccessIcon : InfoIcon}
            tone={noteTones.get(status) ?? 'muted'}
            text={note}
          />
        </AppCard>
      )}
      {workCheck && <WorkCheckCard check={workCheck} />}
    </>
  )
}

/**
 * `isChecked` is a plain boolean here and shadows the imported function of that name; the caller
 * has already worked it out from the question.
 */
function Answer({ solution, isChecked }: { solution: QuestionSolution; isChecked: boolean }) {
  const copyText = useCopyText()
  // The two parts are independent: a blank final answer drops only its card and the steps still
  // show, while an empty list of steps drops its title too.
  const { finalAnswer, steps } = solution
  // A checked answer gets the success fill and edge; an unchecked one has no fill and an accent
  // edge, so the two can be told apart at a glance.
  return (
    <>
      {finalAnswer?.trim() && (
        <AppCard
          padding={16}
          fill={isChecked ? 'success-soft' : undefined}
          edge={isChecked ? 'success' : 'accent'}
          data-testid="solver-answer"
        >
          <Column gap={8}>
            <IconTitleRow icon={CircleCheckBig} title={copyText('جواب')} />
            <StudyRichText text={finalAnswer} type="heading-5" lineHeight={1.8} />
          </Column>
        </AppCard>
      )}
      {steps.length > 0 && (
        <Column gap={8}>
          <IconTitleRow icon={ListOrdered} title={copyText('راه‌حل')} />
          {steps.map((step, index) => (
            <SolutionStepCard key={index} number={index + 1} step={step} />
          ))}
        </Column>
      )}
    </>
  )
}

/**
 * `number` is the index plus one, so the first step shows 1 and has the test id `step-1`. The
 * title may be missing; the text is always rendered.
 */
function SolutionStepCard({ number, step: { title, text } }: { number: number; step: SolutionStep }) {
  return (
    <AppCard padding={12} data-testid={`step-${number}`}>
      <Row gap={12} align="start">
        <NumberBadge number={number} />
        <Column grow gap={4}>
          {title && <StudyRichText text={title} type="heading-6" lineHeight={1.85} />}
          <StudyRichText text={text} lineHeight={1.85} />
        </Column>
      </Row>
    </AppCard>
  )
}

/**
 * Each mistake's text is also its key, so the entries of the list have to differ from one another.
 */
function CommonMistakes({ mistakes }: { mistakes: readonly string[] }) {
  const copyText = useCopyText()
  // Without this an empty list would leave a card with nothing but its title.
  if (mistakes.length === 0) return null
  return (
    <AppCard padding={16} data-testid="solver-mistakes">
      <Column gap={8}>
        <IconTitleRow icon={Eraser} title={copyText('اشتباه‌های رایج')} />
        {mistakes.map((mistake) => (
          <StudyLine key={mistake} icon={WarningIcon} tone="warning" text={mistake} />
        ))}
      </Column>
    </AppCard>
  )
}
