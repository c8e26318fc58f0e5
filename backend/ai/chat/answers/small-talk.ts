import { sentencesAbout } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Answer, type Answerer, free, quoted, titleLine } from './answer.ts'
import { tellsOfDeath } from './hardship.ts'
import { itself, lifeInDanger, loss, phrases, refusals, type Saying, sayings } from './sayings.ts'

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

const feels =
  /(?<!\p{L})(?:حالم|باور|دلم|گریه|آروم|داغونم|تنهام|بیرون نم\p{L}+|حرف نم\p{L}+(?: ?زن\p{L}*)?|خواب\p{L}* نم\p{L}+|غذا نم\p{L}+)(?!\p{L})/u

/** «داداشم تو تصادف مرد، نمیتونم باور کنم» asks nothing about accidents; «چی باید بگم بهش» does. */
export const inGrief: Answerer = ({ text }) =>
  tellsOfDeath.test(text) && feels.test(text) && !/(?<!\p{L})(?:چی|چه|چطور|چجوری|چیکار)(?!\p{L})/u.test(text)
    ? free(loss.text)
    : undefined

/** Whoever tells of a death in the family hears a word on it before anything else. */
export const withSympathy = (question: string, answer: Answer): Answer =>
  !tellsOfDeath.test(question) || loss.unless?.test(question) || /تسلیت|متأسفم/.test(answer.text)
    ? answer
    : {
        ...answer,
        text: titleLine.test(answer.text)
          ? answer.text.replace(titleLine, (title) => `${title}تسلیت می‌گویم.${title.endsWith('\n') ? '\n\n' : ' '}`)
          : `تسلیت می‌گویم. ${answer.text}`,
      }

/** What needs no knowledge. */
export const smallTalk = oneOf(sayings.filter(({ others }) => !others))

/** What may not be guessed. */
export const noAdvice = oneOf(refusals)

const reminding = phrases('گفتی، گفتید، گفتین، گفته بودی، گفته بودید، نوشتی، نوشتید، you said، you told me')

const judges = /اشتباه|غلط|سخت|سنگین|پیچیده|ساده|کوتاه|طولانی/

/** «گفتی دوشنبه‌ها تعطیل است؟»: only what really stands in the conversation. */
export const saidBefore: Answerer = ({ text, earlierReplies }) => {
  if (!readWords(text).has(...reminding) || judges.test(text)) return undefined
  const found = sentencesAbout(text, earlierReplies.join('\n').replace(/[*#>|]|^\s*(?:-|\d+\.)\s/gm, ''))
  if (found.length === 0) {
    return free('چنین چیزی در این گفت‌وگو نگفته‌ام. اگر جای دیگری خوانده‌اید، متنش را اینجا بگذارید.')
  }
  return free(`این را گفته بودم:\n\n${found.map(quoted).join('\n>\n')}`)
}
