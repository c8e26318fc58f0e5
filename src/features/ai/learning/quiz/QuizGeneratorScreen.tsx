import { SquarePen } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useIsOnTop } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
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
  const quiz = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  const isFormShown = !quiz || isComposing
  const isOnTop = useIsOnTop()
  useOwnLocation(quizPath, quiz?.id, quizLocation)
  useEffect(() => {
    if (isOnTop) void state.comeBack()
  }, [isOnTop, state])

  const result = useRef<HTMLDivElement>(null)
  const submit = async () => {
    if (await state.generate()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }
  return (
    <PageFrame
      title={tool.name || copyText('سؤال‌ساز و آزمون‌ساز')}
      actions={<QuizMenu state={state} />}
      footer={
        isFormShown && (
          <RunButton
            tool={tool}
            actions={state.actions}
            label={tool.submitLabel || copyText('ساخت آزمون')}
            loading={action === 'generate'}
            onPress={() => void submit()}
            data-testid="quiz-submit"
          />
        )
      }
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={16}>
        {isFormShown ? (
          <QuizFormView tool={tool} state={state} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={copyText('آزمون تازه')}
              onPress={action === undefined ? () => state.compose() : undefined}
              data-testid="quiz-compose-row"
            />
          </AppCard>
        )}
        {quiz && (
          <div ref={result} style={{ scrollMarginBlock: 12, marginBlockStart: isComposing ? 24 : undefined }}>
            <OpenQuiz tool={tool} quiz={quiz} state={state} />
          </div>
        )}
        {config.signInForMore && (
          <ToolSignInCard
            slug={tool.slug}
            message={copyText(
              'با ورود به حساب، از فایل و جزوه آزمون بسازید، آزمون‌ها و نتیجه‌هایتان نگه داشته می‌شوند و امکانات بیشتری در دسترس است.',
            )}
            data-testid="quiz-sign-in"
          />
        )}
      </Column>
    </PageFrame>
  )
}
