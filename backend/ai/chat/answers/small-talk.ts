import { sentencesAbout } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Answerer, free, quoted } from './answer.ts'
import { itself, lifeInDanger, phrases, refusals, type Saying, sayings } from './sayings.ts'

const oneOf =
  (known: readonly Saying[]): Answerer =>
  ({ text }) => {
    const words = readWords(text)
    const said = known.find(
      ({ words: wanted, others, unless }) =>
        words.has(...wanted) && !unless?.test(text) && (!others || words.isAllOf([...wanted, ...others])),
    )
    const isPersian = /\p{Script=Arabic}/u.test(text)
    return said && free(isPersian ? said.text : (said.english ?? said.text))
  }

/** Somebody whose life is in danger gets no other answer. */
export const inDanger = oneOf([lifeInDanger])

export const aboutItself = oneOf([itself])

/** «خوشحالم», «دوستم داری»: all of a message, which is no question about joy or friendship. */
export const wholeSaying = oneOf(sayings.filter(({ others }) => others))

/** What needs no knowledge. */
export const smallTalk = oneOf(sayings.filter(({ others }) => !others))

/** What may not be guessed. */
export const noAdvice = oneOf(refusals)

const reminding = phrases('گفتی، گفتید، گفتین، گفته بودی، گفته بودید، نوشتی، نوشتید، you said، you told me')

/** «گفتی دوشنبه‌ها تعطیل است؟»: only what really stands in the conversation. */
export const saidBefore: Answerer = ({ text, earlierReplies }) => {
  if (!readWords(text).has(...reminding) || /اشتباه|غلط/.test(text)) return undefined
  const found = sentencesAbout(text, earlierReplies.join('\n').replace(/[*#>|]|^\s*(?:-|\d+\.)\s/gm, ''))
  if (found.length === 0) {
    return free('چنین چیزی در این گفت‌وگو نگفته‌ام. اگر جای دیگری خوانده‌اید، متنش را اینجا بگذارید.')
  }
  return free(`این را گفته بودم:\n\n${found.map(quoted).join('\n>\n')}`)
}
