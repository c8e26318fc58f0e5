/*
 * Checks the form's input and returns the first problem found, or what `lengthProblem` says when
 * the rest is in order. Missing text is looked for before excess length.
 */
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import type { CommunicationConfig } from '../communication-config.ts'

export type ComposeMode = 'write' | 'reply'

interface Input {
  readonly config: CommunicationConfig
  readonly mode: ComposeMode
  readonly instruction: string
  readonly incoming: string
  readonly replyMode?: string
}

/** Why nothing can be written from this, with the code by which the error card knows a way out. */
export function inputProblem({ config, mode, instruction, incoming, replyMode }: Input, isGuest: boolean) {
  const { isLetter, minInputChars, maxInputChars } = config
  // In write mode a leftover e-mail counts as 0, so its length cannot block writing.
  const [asked, received] = [trimmedCharCount(instruction), mode === 'reply' ? trimmedCharCount(incoming) : 0]
  if (mode === 'reply' && received === 0) return problem('متن ایمیلی را که دریافت کرده‌اید بچسبانید.')
  if (mode === 'reply' && !replyMode && asked === 0) {
    return problem('یک پاسخ را انتخاب کنید یا بنویسید چه پاسخی بدهید.')
  }
  // Even a minimum of 0 asks for one character.
  if (mode === 'write' && asked < Math.max(minInputChars, 1)) {
    return problem(isLetter ? 'بنویسید چه نامه‌ای می‌خواهید.' : 'بنویسید چه چیزی می‌خواهید بگویید.')
  }
  // The longer text decides, not the sum: with a limit of 4, texts of 3 and 4 fit.
  return lengthProblem(Math.max(asked, received), maxInputChars, isGuest)
}
