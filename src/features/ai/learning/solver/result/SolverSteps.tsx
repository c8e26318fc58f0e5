/*
 * Draws the chips offered under a question: first the solving modes its solution did not use, then
 * follow-ups such as checking own work, making a similar question or copying. The tool's config,
 * the question's status and whether it has an answer decide which of them appear. All chips watch
 * the one action value of state.actions, so while anything runs every chip is disabled and the one
 * bearing that name shows as busy. Work on the question goes through the solver state, while the
 * quiz and flashcard chips leave for another page and take the question's id along.
 */
import { Layers, ListChecks, PencilLine, Repeat2 } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { aiToolRoutePath } from '#features/ai/hub/tools/ai-tool-route.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { CopyIcon, type IconDrawing, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { quizPath } from '../../locations.ts'
import { hasAnswer, type SolvedQuestion } from '../../records/solved-question.ts'
import type { QuestionSolverState } from '../question-solver-state.ts'
import { openWorkCheck, workCheckLabel } from './WorkCheckForm.tsx'

interface SolverStepsProps {
  state: QuestionSolverState
  question: SolvedQuestion
}

/** How one can go on from the open question. */
export function SolverSteps({ state, question }: SolverStepsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Stays undefined while the catalogue has no value or lists no such tool; the flashcard chip is
  // then left out.
  const cards = useWatch(aiToolCatalogueProvider).value?.find(({ slug }) => slug === 'flashcard_generator')
  const { id, prompt, status, solution } = question
  const { features } = config
  const isAnswered = hasAnswer(question)
  const isReadable = Boolean(prompt?.trim())
  // Without a solution there is no mode to compare with, so every mode stays on offer; with modes
  // "a" and "b" and a solution made in "a", only "b" is left.
  const otherModes = config.modes.filter(({ key }) => key !== solution?.mode)

  // The name is React key, test id and the value compared with the running action at once, so it
  // has to match that action's name exactly for the chip to show as busy. Mode chips put the
  // question's id and the mode into it to stay distinct.
  const chip = (name: string, icon: IconDrawing, label: string, onPress: () => unknown) => (
    <ActionChip
      key={name}
      icon={icon}
      label={label}
      busy={action === name}
      disabled={action !== undefined}
      onPress={() => void onPress()}
      data-testid={`chip-${name}`}
    />
  )
  // Appends its own "?", so the path must not carry a query yet; URLSearchParams escapes the id.
  const goOnIn = (path: string) => navigator.push(`${path}?${new URLSearchParams({ questions: id })}`)
  return (
    <>
      {isReadable && status !== 'solving' && otherModes.length > 0 && (
        <Column gap={8}>
          <Text type="label-2" onPage>
            {copyText(solution ? 'حل دوباره با حالت دیگر' : 'حل با حالت')}
          </Text>
          <Row wrap gap={8}>
            {otherModes.map(({ key, label }) =>
              chip(`solve:${id}:${key}`, RetryIcon, label, () => state.solveKnown(id, key)),
            )}
          </Row>
        </Column>
      )}
      <Row wrap gap={8} data-testid="solver-actions">
        {hasAction(config, 'check_work') &&
          features.has('student_work_analysis') &&
          isReadable &&
          chip('check_work', PencilLine, workCheckLabel(config), () => openWorkCheck(state, question))}
        {hasAction(config, 'similar') &&
          features.has('similar') &&
          isAnswered &&
          chip('similar', Repeat2, copyText('سؤال مشابه'), () => state.makeSimilar(question))}
        {features.has('quiz_handoff') &&
          isAnswered &&
          chip('quiz', ListChecks, copyText('ساخت آزمون از این سؤال'), () => goOnIn(quizPath))}
        {cards?.availability.available &&
          isAnswered &&
          chip('flashcards', Layers, copyText('ساخت فلش‌کارت از این سؤال'), () => goOnIn(aiToolRoutePath(cards)))}
        {solution?.finalAnswer?.trim() && chip('copy', CopyIcon, copyText('کپی'), () => state.copySolution(question))}
      </Row>
    </>
  )
}
