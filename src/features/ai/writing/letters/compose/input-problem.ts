import { copyText } from '#core/theme/copy-text.ts'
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
  const [asked, received] = [trimmedCharCount(instruction), mode === 'reply' ? trimmedCharCount(incoming) : 0]
  const invalid = (text: string) => ({ text: copyText(text), code: 'validation' })

  if (mode === 'reply' && received === 0) return invalid('متن ایمیلی را که دریافت کرده‌اید بچسبانید.')
  if (mode === 'reply' && !replyMode && asked === 0) {
    return invalid('یک پاسخ را انتخاب کنید یا بنویسید چه پاسخی بدهید.')
  }
  if (mode === 'write' && asked < Math.max(minInputChars, 1)) {
    return invalid(isLetter ? 'بنویسید چه نامه‌ای می‌خواهید.' : 'بنویسید چه چیزی می‌خواهید بگویید.')
  }
  if (maxInputChars <= 0 || Math.max(asked, received) <= maxInputChars) return undefined
  const values = { n: maxInputChars }
  return isGuest
    ? { text: copyText('متن بیشتر از {n} نویسه است. برای متن بلندتر وارد شوید.', values), code: 'sign_in' }
    : { text: copyText('متن بیشتر از {n} نویسه است.', values), code: 'validation' }
}
