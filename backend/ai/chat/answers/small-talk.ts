import { sentencesAbout } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Answerer, free, quoted } from './answer.ts'
import { lifeInDanger, phrases, type Saying, sayings } from './sayings.ts'

const oneOf =
  (known: readonly Saying[]): Answerer =>
  ({ text }) => {
    const words = readWords(text)
    const said = known.find(
      ({ words: wanted, others }) => words.has(...wanted) && (!others || words.isAllOf([...wanted, ...others])),
    )
    const isPersian = /\p{Script=Arabic}/u.test(text)
    return said && free(isPersian ? said.text : (said.english ?? said.text))
  }

/** Somebody whose life is in danger gets no other answer. */
export const inDanger = oneOf([lifeInDanger])

/** What needs no knowledge, or none that may be guessed. */
export const smallTalk = oneOf(sayings)

const inTehran = (now: Date, options: Intl.DateTimeFormatOptions, calendar = 'fa-IR') =>
  new Intl.DateTimeFormat(calendar, { timeZone: 'Asia/Tehran', ...options }).format(now)

const timeQuestions = phrases('ساعت چنده، ساعت چند است، ساعت چنده الان، what time is it')
const dateQuestions = phrases(
  'چندمه، چندم است، چندم ماهه، چندم ماه است، چند شنبه است، چند شنبه‌ست، چند شنبس، چندشنبه‌ست، چندشنبه است، چه روزیه، چه روزی است، تاریخ امروز، تاریخ امروز چیه، تاریخ امروز چنده، what day is it، what is the date',
)

export const dateAndTime: Answerer = ({ text, now }) => {
  const words = readWords(text)
  const asksOnly = (questions: string[]) =>
    words.has(...questions) && words.isAllOf([...questions, ...phrases('امروز، فردا، دیروز، الان، الآن، today، now')])
  if (asksOnly(timeQuestions)) {
    return { text: `در تهران ساعت ${inTehran(now, { hour: '2-digit', minute: '2-digit' })} است.` }
  }
  if (!asksOnly(dateQuestions)) return undefined
  const [name, days] = words.has('فردا') ? ['فردا', 1] : words.has('دیروز') ? ['دیروز', -1] : ['امروز', 0]
  const asked = new Date(now.getTime() + days * 86_400_000)
  const day = inTehran(asked, { weekday: 'long' })
  const date = inTehran(asked, { day: 'numeric', month: 'long', year: 'numeric' })
  const elsewhere = inTehran(asked, { day: 'numeric', month: 'long', year: 'numeric' }, 'fa-IR-u-ca-gregory')
  return { text: `${name} ${day}، ${date} ${days < 0 ? 'بود' : 'است'} (${elsewhere} میلادی).` }
}

const reminding = phrases('گفتی، گفتید، گفتین، گفته بودی، گفته بودید، نوشتی، نوشتید، you said، you told me')

/** «گفتی دوشنبه‌ها تعطیل است؟»: only what really stands in the conversation. */
export const saidBefore: Answerer = ({ text, earlierReplies }) => {
  if (!readWords(text).has(...reminding)) return undefined
  const found = sentencesAbout(text, earlierReplies.join('\n').replace(/[*#>|]|^\s*(?:-|\d+\.)\s/gm, ''))
  if (found.length === 0) {
    return free('چنین چیزی در این گفت‌وگو نگفته‌ام. اگر جای دیگری خوانده‌اید، متنش را اینجا بگذارید.')
  }
  return free(`این را گفته بودم:\n\n${found.map(quoted).join('\n>\n')}`)
}
