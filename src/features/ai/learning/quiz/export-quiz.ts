/*
 * Opens the print export for one quiz, taking the choices from the tool's current config and the
 * request path from the quiz's id.
 */
import { apiPath } from '#core/api/paths.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showPrintExport } from '../exports/print-export.tsx'
import { exportButtonLabel } from '../exports/print-options.ts'
import type { Quiz } from '../records/quiz.ts'
import type { QuizGeneratorState } from './quiz-generator-state.ts'

/** Hands a quiz on as a file to print. */
export async function exportQuiz({ container, state }: QuizGeneratorState, quiz: Quiz) {
  // A config without exports ends the call quietly, before a sheet is shown.
  const { exports } = state.config
  if (!exports) return
  await showPrintExport(container, {
    slug: 'quiz_generator',
    path: apiPath`/ai/education/quizzes/${quiz.id}/exports`,
    options: exports,
    title: exportButtonLabel(exports),
    name: quiz.title,
    makeLabel: copyText('ساخت فایل'),
    explanationsLabel: copyText('توضیح پاسخ‌ها'),
    offersHeader: true,
  })
}
