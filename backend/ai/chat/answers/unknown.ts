import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Answer, type Answerer, bodyIn, free, type Question } from './answer.ts'
import { subjectOf } from './going-on.ts'
import { isAnimal, isSad, tellsOfDeath, tellsOfIllness } from './hardship.ts'
import { asksWhat, isQuestion } from './leaning.ts'
import { loss } from './sayings.ts'

// What is said where nobody here knows an answer.

/** Each is said once; the last one stays. */
const toTheSadInTurn = [
  'متأسفم، روزهای سختی است. جواب مطمئنی برایش ندارم و نمی‌خواهم چیزی سرسری بگویم. مشاورهٔ تلفنی بهزیستی، **۱۴۸۰** (۸ صبح تا ۱۲ شب)، هم با خود شما حرف می‌زند و هم می‌گوید چطور کنار عزیزتان باشید. اگر جان کسی در خطر است: **۱۲۳**، شبانه‌روزی.',
  'می‌فهمم، آسان نیست. همین را به مشاور **۱۴۸۰** هم بگویید. اگر عزیزتان خودش حاضر نیست با کسی حرف بزند، شما تنها زنگ بزنید؛ برای همین هم راه نشان می‌دهند.',
  'می‌فهمم، آسان نیست. تنها نمانید: از یک دوست یا فامیل نزدیک بخواهید سر بزند، و **۱۴۸۰** تا ۱۲ شب جواب می‌دهد.',
]

/** Whoever mourns, despairs or is afraid for somebody learns who listens. */
export const toTheSad: Answerer = ({ text, earlierMessages, earlierReplies }) => {
  const told = plainText([...earlierMessages.slice(-3), text].join('. '))
  if (!isSad(told)) return undefined
  if (tellsOfDeath.test(plainText(text)) && !isQuestion.test(text)) return free(loss.text)
  const times = earlierReplies.filter((reply) => reply.includes('۱۴۸۰')).length
  return free(toTheSadInTurn[times] ?? toTheSadInTurn.at(-1)!)
}

const toTheIll = ({ text }: Question): Answer | undefined =>
  tellsOfIllness.test(plainText(text)) && !/(?<!\p{L})(?:تبریک|پیام|متن|بنویس|نامه)/u.test(text)
    ? free(
        isAnimal.test(plainText(text))
          ? 'ببخشید، این را مطمئن نمی‌دانم و دربارهٔ جان حیوان حدس نمی‌زنم. همین امروز به دامپزشک یا شبکهٔ دامپزشکی شهرتان زنگ بزنید؛ تلفنی هم راهنمایی می‌کنند.'
          : 'ببخشید، این را مطمئن نمی‌دانم و دربارهٔ سلامتی حدس نمی‌زنم. می‌توانید از داروخانه یا تلفنی از مطب پزشک بپرسید. اگر حال کسی دارد بدتر می‌شود، منتظر نوبت نمانید؛ فوری است: **۱۱۵**.',
      )
    : undefined

/** What was written for somebody, or was named as another tool's. */
const isText = /^(?:> |این کار را ابزار|متن را خودم|(?:\*\*.*\*\*:?|شاید .*:)\s+«)/u

export function unknown(question: Question): Answer {
  const { text } = question
  if (isPersianInLatin(text)) return free(persianLettersWanted)
  if (!/\p{Script=Arabic}/u.test(text) && /[a-z]/i.test(text)) {
    return free(
      "I'm sorry, I don't know this. If you have a text that says it, put it into a message or send its file, and I will answer from it. I can also translate, summarise and calculate.",
    )
  }
  const toThem = toTheIll(question)
  if (toThem) return toThem
  if (sentencesOf(text).length > 3 && !isQuestion.test(text)) {
    return free('با این متن چه کنم؟ بنویسید خلاصه، ترجمه، رسمی یا کوتاه کن، یا دربارهٔ آن چیزی بپرسید.')
  }
  const isTold = question.earlierReplies.length > 0 && !isQuestion.test(text)
  if (isTold && isText.test(question.earlierReplies.at(-1) ?? '')) {
    return free('متن را خودم عوض نمی‌کنم. همین را با درخواست اولتان در ابزار **نامه‌نویس** بنویسید تا در متن بیاید.')
  }
  return free(
    isTold
      ? 'ببخشید، بیشتر از این چیزی نمی‌دانم که به کارتان بیاید. اگر سؤال دیگری دارید، بپرسید.'
      : 'ببخشید، این یکی را نمی‌دانم و نمی‌خواهم حدس بزنم. اگر متنی دارید که جوابش در آن است، بفرستید تا از همان بگویم.',
  )
}

const helpLine = /(?<![۰-۹])(?:۱۱۰|۱۱۵|۱۲۳|۱۲۵|۱۴۸۰|۱۹۴)(?![۰-۹])/

/** What belongs to the talk, and isn't known of its subject. */
export function notSaid(question: Question): Answer {
  const subject = subjectOf(question)
  const last = asksWhat.test(question.text) ? '' : bodyIn(question.earlierReplies.at(-1) ?? '')
  const help = sentencesOf(last).findLast((sentence) => helpLine.test(sentence))
  const start = `ببخشید، این را${subject ? ` دربارهٔ «${subject}»` : ''} نمی‌دانم.`
  return free(
    help ? `${start} از جواب قبلی این مهم است:\n\n${help}` : `${start} اگر چیز دیگری هم می‌خواهید بدانید، بپرسید.`,
  )
}
