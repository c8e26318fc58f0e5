/*
 * Loads the definition of the `question_solver` tool and hands it, with the start values
 * unchanged, to `QuestionSolverScreen`, which does the rest.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { QuestionSolverScreen } from './QuestionSolverScreen.tsx'
import type { SolverStart } from './solver-values.ts'

/** The question solver at its own address. */
export function QuestionSolverToolPage(start: SolverStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="question_solver" title={copyText('حل سؤال')}>
      {(tool) => <QuestionSolverScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
