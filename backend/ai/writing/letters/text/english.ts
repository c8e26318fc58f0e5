import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { say } from '#backend/ai/hub/text-tools/say.ts'
import type { Facts } from './facts.ts'
import type { Manner, Topic, Wording } from './wording.ts'

const offers = new Map([
  ['دعوت', 'invitation'],
  ['جلسه', 'meeting request'],
  ['درخواست', 'request'],
])

const wordings = (facts: Facts): Record<Exclude<Topic, 'message'>, Record<Manner, Wording>> => {
  const [days, from, time] = [facts.days, facts.from, facts.time].map(inEnglish)
  const [amount, number, reason] = [facts.amount, facts.number, facts.reason].map(inEnglish)
  const offer = offers.get(facts.offer ?? '') ?? 'offer'
  const invoice = say`invoice ${number && `no. ${number}`} ${amount && `for ${amount}`}`
  return {
    leave: {
      formal: {
        subject: say`Leave request ${from && `from ${from}`}`,
        short: 'Leave request',
        clear: say`Request for ${days ?? 'a few days'} of leave`,
        core: [
          say`I would like to request ${days ?? 'a few days'} of leave ${from && `from ${from}`} ${reason && `for ${reason}`}.`,
          'Please let me know if this is possible.',
        ],
        more: 'I am happy to hand over any ongoing work before I leave.',
        extra: 'If another date suits the team better, I can adjust my plans.',
        firm: 'I would appreciate an answer before that date so that I can make arrangements.',
      },
      friendly: {
        subject: say`A few days off ${from && `from ${from}`}`,
        short: 'Time off',
        clear: say`Could I take ${days ?? 'a few days'} off?`,
        core: [say`Could I take ${days ?? 'a few days'} off ${from && `from ${from}`} ${reason && `for ${reason}`}?`],
        more: 'I will go through my open tasks with you before I leave.',
        extra: 'If it is a busy time, just tell me and I will move it.',
        firm: 'Please let me know soon so that I can plan.',
      },
    },
    reminder: {
      formal: {
        subject: say`Payment reminder: invoice ${number}`,
        short: 'Payment reminder',
        clear: say`Outstanding ${invoice}`,
        core: [`This is a reminder that ${invoice} is still unpaid.`, 'Please arrange the payment.'],
        more: 'If you have already paid, please send me the receipt so that I can update your account.',
        extra: 'If you need another copy of the invoice, I will be glad to send it.',
        firm: 'Please reply with the exact date of payment.',
      },
      friendly: {
        subject: say`A quick reminder about invoice ${number}`,
        short: 'Quick reminder',
        clear: say`Your ${invoice} is still open`,
        core: [`Just a quick reminder that ${invoice} is still open.`, 'Could you take care of it soon?'],
        more: 'If you have already paid, just send me the receipt.',
        extra: 'If another time suits you better, let me know.',
        firm: 'Please tell me which day you will pay.',
      },
    },
    complaint: {
      formal: {
        subject: say`Complaint ${number && `about order ${number}`}`,
        short: 'Complaint',
        clear: say`Request to resolve a problem ${number && `with order ${number}`}`,
        core: [
          say`I am writing to complain about a problem ${number && `with order ${number}`}.`,
          'Please look into it and let me know the outcome.',
        ],
        more: 'I expect a clear solution, such as a repair, a replacement or a refund.',
        extra: 'If you need further details, I will gladly provide them.',
        firm: 'Please tell me by when this will be resolved.',
      },
      friendly: {
        subject: say`A problem ${number && `with order ${number}`}`,
        short: 'A small problem',
        clear: say`Can you help with a problem ${number && `with order ${number}`}?`,
        core: [
          say`I have had a problem ${number && `with order ${number}`} and wanted to let you know.`,
          'Could you help?',
        ],
        more: 'A repair or a replacement would be great.',
        extra: 'I can send more details if that helps.',
        firm: 'Please tell me when this will be sorted out.',
      },
    },
    refusal: {
      formal: {
        subject: `Your ${offer}`,
        short: `Re: ${offer}`,
        clear: `Thank you for your ${offer}`,
        core: [
          `Thank you for your ${offer}.`,
          say`Unfortunately, I am unable to accept it ${reason && `because of ${reason}`}.`,
        ],
        more: 'I appreciate your understanding.',
        extra: 'I hope that we can work together on another occasion.',
        firm: 'This decision is final, so please plan accordingly.',
      },
      friendly: {
        subject: `About your ${offer}`,
        short: 'Not this time',
        clear: `Thanks for your ${offer}, but not this time`,
        core: [`Thank you so much for your ${offer}.`, 'Sadly, I can’t make it work this time.'],
        more: 'I hope you understand.',
        extra: 'Let’s find another chance soon.',
        firm: 'I have made up my mind, so please don’t count on me.',
      },
    },
    acceptance: {
      formal: {
        subject: `Your ${offer}`,
        short: 'Confirmation',
        clear: say`Confirmation of your ${offer} ${time && `for ${time}`}`,
        core: [
          `Thank you for your ${offer}. I am pleased to accept.`,
          time ? `The proposed time, ${time}, suits me well.` : 'Please let me know the next step.',
        ],
        more: 'If you need anything from me beforehand, please tell me.',
        extra: 'I look forward to working with you.',
        firm: 'Please confirm the details in writing.',
      },
      friendly: {
        subject: `Yes to your ${offer}`,
        short: 'I’m in',
        clear: say`Yes to your ${offer} ${time && `: ${time} works`}`,
        core: [`Thanks for your ${offer}. I’d love to!`, time ? `${time} works for me.` : 'What’s next?'],
        more: 'Tell me if I should prepare anything.',
        extra: 'I’m looking forward to it.',
        firm: 'Please send me the details here.',
      },
    },
    delay: {
      formal: {
        subject: `Your ${offer}`,
        short: 'More time needed',
        clear: `More time to consider your ${offer}`,
        core: [`Thank you for your ${offer}.`, 'I need some more time to consider it and will reply as soon as I can.'],
        more: 'If there is a deadline, please let me know.',
        extra: 'Thank you for your patience.',
        firm: 'Please do not make a final decision before my answer.',
      },
      friendly: {
        subject: 'I need a little time',
        short: 'Back to you soon',
        clear: `A little time for your ${offer}`,
        core: [`Thanks for your ${offer}.`, 'I need a little time to think about it and will get back to you soon.'],
        more: 'If you need an answer by a certain day, tell me.',
        extra: 'Thanks for waiting.',
        firm: 'Please wait for my answer.',
      },
    },
    question: {
      formal: {
        subject: `Questions about your ${offer}`,
        short: 'A few questions',
        clear: `More information about your ${offer}`,
        core: [
          `Thank you for your ${offer}.`,
          'Before I decide, could you please tell me more about the timing, the cost and your expectations?',
        ],
        more: 'I will give you my answer once I have this information.',
        extra: 'If a call is easier for you, please suggest a time.',
        firm: 'I cannot decide without these details.',
      },
      friendly: {
        subject: 'A few questions',
        short: 'Quick question',
        clear: `A few questions about your ${offer}`,
        core: [`Thanks for your ${offer}.`, 'Could you tell me a bit more about the timing and the cost?'],
        more: 'I’ll answer right after that.',
        extra: 'Happy to talk on the phone, too.',
        firm: 'I can’t decide without knowing this.',
      },
    },
  }
}

function message({ matter }: Facts): Record<Manner, Wording> {
  const isEnglish = matter !== '' && !/\p{Script=Arabic}/u.test(matter)
  const text = isEnglish
    ? matter.replace(/^./, (letter) => letter.toUpperCase())
    : 'I am writing about our last conversation'
  const wording = {
    subject: text
      .split(/[.,!?\n]/)[0]!
      .split(' ')
      .slice(0, 8)
      .join(' '),
    short: text.split(' ').slice(0, 3).join(' '),
    clear: `About: ${text.split(' ').slice(0, 6).join(' ')}`,
    core: [/[.!?]$/.test(text) ? text : `${text}.`],
    more: 'Please let me know if you have any questions.',
    extra: 'I look forward to hearing from you.',
    firm: 'Please confirm that you have received this.',
  }
  return { formal: wording, friendly: wording }
}

export const english = (topic: Topic, facts: Facts): Record<Manner, Wording> =>
  topic === 'message' ? message(facts) : wordings(facts)[topic]
