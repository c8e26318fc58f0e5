import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { say } from '#backend/ai/hub/text-tools/say.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { matterInEnglish, sentenceInEnglish } from './english-matters.ts'
import { moodOf } from './mood.ts'
import type { Point } from './read-request.ts'
import type { Decision, Manner, Wording } from './wording.ts'

const number = '[\\d۰-۹]+'
const because = '(?: (?:به دلیل|به علت|به خاطر|بخاطر) (.+))?'
const offers = new Map([
  ['پیام', 'message'],
  ['دعوت', 'invitation'],
  ['پیشنهاد', 'offer'],
  ['درخواست', 'request'],
])

/** Nouns that can be said in English when all of them is understood. */
interface Phrase {
  matter: Matter
  pattern: RegExp
  wording: (manner: Manner, ...parts: (string | undefined)[]) => Omit<Wording, 'mood'>
}

const phrases: Phrase[] = [
  {
    matter: 'request',
    pattern: new RegExp(`^(?:درخواست |تقاضای )?(?:(\\S+ (?:روز|هفته)) )?مرخصی(?: از (?:روز )?(.+?))?${because}$`, 'u'),
    wording(manner, days, from, reason) {
      const since = from && `from ${from}`
      const why = reason && `because of ${reason}`
      return {
        subject: say`Leave request ${since}`,
        short: 'Leave request',
        clear: say`Request for ${days && `${days} of`} leave ${since}`,
        core: [
          manner === 'formal'
            ? say`I would like to request ${days && `${days} of`} leave ${since} ${why}.`
            : say`Could I take ${days ?? 'some time'} off ${since} ${why}?`,
        ],
      }
    },
  },
  {
    matter: 'reminder',
    pattern: new RegExp(`^(?:پرداخت )?فاکتور (?:شمارهٔ? )?(${number})(?: به مبلغ (.+))?$`, 'u'),
    wording(manner, invoice, amount) {
      const what = say`invoice ${invoice} ${amount && `for ${amount}`}`
      return {
        subject: `Payment reminder: invoice ${invoice}`,
        short: 'Payment reminder',
        clear: `Payment of ${what}`,
        core: [`${manner === 'formal' ? 'This is a reminder' : 'Just a quick reminder'} about the payment of ${what}.`],
      }
    },
  },
  {
    matter: 'complaint',
    pattern: new RegExp(`^از تأ?ا?خیر (?:در )?ارسال سفارش (?:شمارهٔ? )?(${number})$`, 'u'),
    wording: (manner, order) => ({
      subject: `Complaint about order ${order}`,
      short: 'Complaint',
      clear: `Late delivery of order ${order}`,
      core: [
        manner === 'formal'
          ? `I would like to complain about the late delivery of order ${order}. Please look into it.`
          : `I’m not happy that order ${order} is late. Could you look into it?`,
      ],
    }),
  },
  {
    matter: 'refusal',
    pattern: new RegExp(`^(دعوت|پیشنهاد|درخواست)(?: شما)?${because}$`, 'u'),
    wording: (_, offer, reason) => ({
      ...englishDecision('refusal', offer!),
      core: [
        `Thank you for your ${offer}.`,
        say`Unfortunately, I cannot accept it ${reason && `because of ${reason}`}.`,
      ],
    }),
  },
]

/** «سفر خانوادگی (a family trip)»: the user's own English comes first. */
const known = (text: string): string | undefined =>
  /([A-Za-z][\w ,.'’-]*)\)?\s*$/.exec(text)?.[1]?.trim() ??
  offers.get(text) ??
  inEnglish(text)?.replace(/\bone (day|week)s/, 'one $1')

/** «مرخصی سه‌روزه» is «سه روز مرخصی». */
const withDays = (text: string) => text.replace(/مرخصی (\S+?)[ ‌]?(روز|هفته)(?:هٔ?|[ ‌]?ای)(?= |$)/u, '$1 $2 مرخصی')

/** Says the same in English, or names the words that stand in the way. */
export function english(point: Point, manner: Manner): Wording | { unknown: string } {
  const { matter, text, reason } = point
  for (const phrase of matter ? phrases : []) {
    const found = phrase.matter === matter && phrase.pattern.exec(withDays(text))
    if (!found || reason) continue
    const parts = found.slice(1)
    if (parts.some((part) => part && !known(part))) continue
    return { ...phrase.wording(manner, ...parts.map((part) => part && known(part))), mood: 'request' }
  }
  const said = point.form ? undefined : matter ? matterInEnglish({ ...point, matter }) : sentenceInEnglish(text)
  return said
    ? { ...ownEnglish(said), ...(matter && moods[matter]) }
    : { unknown: reason ? `${text}، ${reason}` : text }
}

const moods: Partial<Record<Matter, Pick<Wording, 'mood'>>> = {
  condolence: { mood: 'sad' },
  thanks: { mood: 'warm' },
  apology: { mood: 'warm' },
  congratulation: { mood: 'warm' },
  invitation: { mood: 'warm' },
}

function ownEnglish(text: string): Wording {
  const said = text.replace(/^./, (letter) => letter.toUpperCase())
  const sentence = said.split(/(?<=\?)|(?<!\b(?:Mr|Ms|Mrs|Dr|No))[.!](?=\s|$)|\n/)[0]!
  const clause = sentence.split(/,| because /)[0]!
  const mood = moodOf(text)
  const label = mood === 'question' ? 'A question' : mood === 'request' ? 'A request' : 'For your information'
  const subject = [sentence, clause].find((words) => words.length <= 60) ?? label
  return {
    subject,
    short: label,
    clear: subject === label ? label : `${label}: ${subject}`,
    core: [/[.!?]$/.test(said) ? said : `${said}.`],
    mood,
  }
}

export function englishDecision(decision: Decision, offer: string, time?: string): Wording {
  const about = offers.get(offer) ?? offer
  const thanks = `Thank you for your ${about}.`
  switch (decision) {
    case 'acceptance':
      return {
        subject: `Your ${about}`,
        short: 'Confirmation',
        clear: say`Yes to your ${about} ${time && `for ${time}`}`,
        core: [
          `${thanks} I am happy to agree.`,
          ...(time ? [`${time.replace(/^./, (letter) => letter.toUpperCase())} suits me well.`] : []),
        ],
        mood: 'news',
      }
    case 'refusal':
      return {
        subject: `Your ${about}`,
        short: `Re: ${about}`,
        clear: `Thank you for your ${about}`,
        core: [thanks, 'Unfortunately, I cannot accept it.'],
        mood: 'news',
      }
    case 'delay':
      return {
        subject: `Your ${about}`,
        short: 'More time needed',
        clear: `More time to answer your ${about}`,
        core: [thanks, 'I need some more time before I can answer.'],
        mood: 'news',
      }
    case 'question':
      return {
        subject: `A question about your ${about}`,
        short: 'A question',
        clear: `More information about your ${about}`,
        core: [thanks, 'Before I answer, could you please tell me more?'],
        mood: 'question',
      }
  }
}
