import { copyText } from '#core/theme/copy-text.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import { type EducationToolConfig, maxInputChars } from '../../records/education-config.ts'

interface QuestionForm {
  readonly config: EducationToolConfig
  readonly input: 'photo' | 'text'
  readonly text: string
  readonly photos: readonly File[]
}

/** Why a question can't be sent, as the user reads it, with the code for the error card. */
export function questionProblem({ config, input, text, photos }: QuestionForm, isGuest: boolean) {
  if (input === 'photo') {
    return photos.length === 0 ? problem('اول عکس سؤال را بگیرید یا انتخاب کنید.') : undefined
  }
  const count = trimmedCharCount(text)
  const most = maxInputChars(config)
  if (count < Math.max(1, config.minChars)) return problem('متن سؤال را بنویسید یا از آن عکس بگیرید.')
  if (most <= 0 || count <= most) return undefined
  return isGuest
    ? problem('متن بیشتر از {n} نویسه است. برای متن بلندتر وارد شوید.', most, 'sign_in')
    : problem('متن بیشتر از {n} نویسه است.', most)
}

const problem = (text: string, n = 0, code = 'validation') => ({ text: copyText(text, { n }), code })
