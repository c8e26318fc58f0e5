/*
 * Lists the questions as cards and decides what may be done with each. Whether the quiz counts as
 * an answer key settles the title and the removal callback, and the tool's config settles
 * regeneration on top of that. The cards call back into the state object, which carries out the
 * change.
 */
import { KeyRound } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import type { Quiz } from '../../records/quiz.ts'
import { isAnswerKey, type QuizGeneratorState } from '../quiz-generator-state.ts'
import { KeyQuestionCard } from './KeyQuestionCard.tsx'

/** The questions with their answers, where the quiz tells them: to study, or to check and change. */
export function QuizQuestions({ quiz, state }: { quiz: Quiz; state: QuizGeneratorState }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Stands below the hooks, which must run on each render. Nothing is drawn for a quiz without
  // answers, even if it has questions.
  if (!quiz.hasAnswers || quiz.questions.length === 0) return null
  const isKey = isAnswerKey(quiz)
  // Needs the answer key as well, so a card that can regenerate also gets the removal callback its
  // menu depends on.
  const canRegenerate = isKey && hasAction(config, 'regenerate')
  // Any running action disables the menus of all cards, not just that of the question being
  // changed.
  return (
    <Column gap={8}>
      <IconTitleRow icon={KeyRound} title={copyText(isKey ? 'کلید جواب' : 'سؤال‌ها و جواب‌ها')} />
      <InSteps>
        {quiz.questions.map((question) => (
          <KeyQuestionCard
            key={question.id}
            question={question}
            dir={quiz.language === 'en' ? 'ltr' : undefined}
            disabled={action !== undefined}
            onRegenerate={canRegenerate ? () => void state.regenerateQuestion(question) : undefined}
            onRemove={isKey ? () => void state.removeQuestion(question) : undefined}
          />
        ))}
      </InSteps>
    </Column>
  )
}
