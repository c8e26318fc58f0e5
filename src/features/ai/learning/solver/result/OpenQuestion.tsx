/*
 * Lays out the open question in one of two forms: a list to choose from while `isToBeChosen`
 * holds, otherwise the question with its solution, next steps and related questions. It reads the
 * config and the last run from `state`, and the running action from `state.actions`. What the
 * student presses goes back to `state`, whose changes render the page again. When a new run
 * arrives, the part it concerns is brought into view.
 */
import { Repeat2 } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { VerificationBadge } from '#features/ai/hub/result/VerificationBadge.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { verificationLabel } from '../../records/education-config.ts'
import { hasAnswer, isToBeChosen, type SolvedQuestion } from '../../records/solved-question.ts'
import type { QuestionSolverState } from '../question-solver-state.ts'
import { ChoiceCard } from './ChoiceCard.tsx'
import { QuestionCard } from './QuestionCard.tsx'
import { RelatedQuestions } from './RelatedQuestions.tsx'
import { SolutionView } from './SolutionView.tsx'
import { SolverSteps } from './SolverSteps.tsx'

/**
 * `question` is passed in and not read from `state` here, so the parts below can count on there
 * being one.
 */
interface OpenQuestionProps {
  tool: AiToolDefinition
  state: QuestionSolverState
  question: SolvedQuestion
}

/** The question that is open, with its solution and all that can be done with it. */
export function OpenQuestion({ tool, state, question }: OpenQuestionProps) {
  const copyText = useCopyText()
  const { config, run } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { subjectLabel, typeLabel, solution, verification, imageIssues, originId } = question
  // A question still to be chosen hides its details, image issues, own card and everything about a
  // solution, as the choice comes first.
  const isChoice = isToBeChosen(question)
  // Missing parts are dropped before joining, so no stray separator is left: a subject and a mode
  // without a type give two parts with one Persian comma between them. If all are missing, the
  // string is empty and the line is not rendered.
  const details = [subjectLabel, typeLabel, solution?.modeLabel].filter(Boolean).join('، ')

  // Marks the whole block, both as the place to scroll to and as the limit of the search for
  // `data-check`.
  const place = useRef<HTMLDivElement>(null)
  // Runs after the render is committed, so the result of a new `run` is already in the page when
  // it is looked for. Depending on `run` alone keeps other renders, such as a starting action,
  // from moving the page.
  useEffect(() => {
    if (!run) return
    // After a check of the student's work the target is the element marked `data-check`. For any
    // other action this is `false`, and if no such element exists it is null; in both cases the
    // top of the block is revealed instead.
    const check = run.result.action === 'check_work' && place.current?.querySelector('[data-check]')
    reveal(check || place.current, 'start')
  }, [run])

  // The link to the original needs an `originId` and does nothing while an action runs. The
  // verification label prefers the question's own text and falls back to the one from the config.
  // The footer asks about a finished run, so it is left out as soon as another action starts.
  return (
    <Column ref={place} gap={16} style={{ scrollMarginBlock: 12 }}>
      {originId && (
        <Row flush="end" gap={8}>
          <Icon icon={Repeat2} size={18} color="accent" />
          <Text style={{ flex: 1 }} onPage>
            {copyText('سؤال مشابه برای تمرین')}
          </Text>
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText('سؤال اصلی')}
            onPress={action === undefined ? () => void state.openQuestion(originId) : undefined}
            data-testid="solver-origin"
          />
        </Row>
      )}
      {!isChoice && details && (
        <Text type="body-3" color="text-muted" onPage data-testid="solver-meta">
          {wrapLtrRuns(details)}
        </Text>
      )}
      {hasAnswer(question) && (
        <VerificationBadge
          status={verification.status}
          label={verification.label || verificationLabel(config, verification.status)}
        />
      )}
      {!isChoice && imageIssues.length > 0 && (
        <AppCard padding={{ x: 16, y: 12 }}>
          {imageIssues.map((issue) => (
            <ToneLine key={issue} icon={WarningIcon} tone="warning">
              {issue}
            </ToneLine>
          ))}
        </AppCard>
      )}
      {!isChoice && <QuestionCard question={question} />}
      {isChoice ? (
        <ChoiceCard state={state} question={question} />
      ) : (
        <>
          {question.status === 'solving' && <ProgressCard label={copyText('در حال حل سؤال…')} />}
          {solution && <SolutionView state={state} question={question} solution={solution} />}
          <SolverSteps state={state} question={question} />
          <RelatedQuestions state={state} question={question} />
          {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این جواب مفید بود؟')} />}
        </>
      )}
    </Column>
  )
}
