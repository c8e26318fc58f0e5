/*
 * Joins the quiz form and the open quiz on one page, both driven by a `QuizGeneratorState`.
 * Without a quiz the form shows; with one, the quiz takes its place until the user composes anew,
 * and then both are there. Submitting goes to `generate` on the state, and the quiz is read back
 * from the state's `document`.
 */
import { useEffect } from 'react'
import { useIsOnTop } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ComposePage } from '#features/ai/hub/texts/ComposePage.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { Column } from '#ui/layout/Column.tsx'
import { quizLocation, quizPath } from '../locations.ts'
import { useOwnLocation } from '../use-own-location.ts'
import { QuizFormView } from './form/QuizFormView.tsx'
import { QuizMenu } from './QuizMenu.tsx'
import { type GeneratorStart, QuizGeneratorState } from './quiz-generator-state.ts'
import { OpenQuiz } from './view/OpenQuiz.tsx'

/** Quizzes from a topic, a text, a file or solved questions. */
export function QuizGeneratorScreen({ tool, ...start }: GeneratorStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ isComposing, config }, state] = useToolState(tool, (tool) => new QuizGeneratorState(container, tool, start))
  // The open quiz lives in a notifier of its own, so it needs its own subscription beside the one
  // for the state's values.
  const quiz = useNotifierState(state.document)
  const isOnTop = useIsOnTop()
  // Without a quiz there is no id, and `quizLocation` then yields the plain path of the generator.
  useOwnLocation(quizPath, quiz?.id, quizLocation)
  // Runs when the page first shows on top as well as on each return to the top, so `comeBack` has
  // to cope with both.
  useEffect(() => {
    if (isOnTop) void state.comeBack()
  }, [isOnTop, state])

  // Built once and placed in one of two spots, never both: handed to the page while there is no
  // quiz, or below the quiz when there is one. It is falsy and renders nothing unless the config
  // asks for it.
  const signInCard = config.signInForMore && (
    <ToolSignInCard
      slug={tool.slug}
      message={copyText(
        'با ورود به حساب، از فایل و جزوه آزمون بسازید، آزمون‌ها و نتیجه‌هایتان نگه داشته می‌شوند و امکانات بیشتری در دسترس است.',
      )}
      data-testid="quiz-sign-in"
    />
  )

  // The space above the quiz is set only while composing, when the form stands over it.
  return (
    <ComposePage
      tool={tool}
      actions={state.actions}
      name="quiz"
      title={tool.name || copyText('سؤال‌ساز و آزمون‌ساز')}
      menu={<QuizMenu state={state} />}
      form={(!quiz || isComposing) && <QuizFormView tool={tool} state={state} />}
      composeLabel={copyText('آزمون تازه')}
      onCompose={() => state.compose()}
      submitLabel={tool.submitLabel || copyText('ساخت آزمون')}
      onSubmit={() => state.generate()}
      signInCard={!quiz && signInCard}
    >
      {quiz && (
        <Column gap={16} style={{ marginBlockStart: isComposing ? 24 : undefined }}>
          <OpenQuiz tool={tool} quiz={quiz} state={state} />
          {signInCard}
        </Column>
      )}
    </ComposePage>
  )
}
