/*
 * Waits in the loader for the tool definition that belongs to the slug, then passes it to the
 * generator screen together with the start values, spread as props.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { QuizGeneratorScreen } from './QuizGeneratorScreen.tsx'
import type { GeneratorStart } from './quiz-generator-state.ts'

/** The quiz generator at its own address. */
export function QuizGeneratorToolPage(start: GeneratorStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="quiz_generator" title={copyText('سؤال‌ساز و آزمون‌ساز')}>
      {(tool) => <QuizGeneratorScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
