import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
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
  return lengthProblem(count, most, isGuest)
}
