import type { Solved } from '../steps.ts'

const askable =
  '(?:محیط|مساحت(?: ?(?:کل|جانبی))?|حجم|قطر|شعاع|وتر|میانگین|میانه|مد|نما|دامنه تغییرات|واریانس|انحراف معیار|ب\\.?م\\.?م|ک\\.?م\\.?م|ب م م|ک م م|مجموع|جمع|تفریق|ضرب|تقسیم|تفاضل|حاصل ?ضرب|مشتق|انتگرال|sin|cos|tan|سینوس|کسینوس|تانژانت)'
const both = new RegExp(`(?<!\\p{L})(${askable})(?:ش|شو|شون| آن)? و (${askable})(?=ش|شو|شون|\\s)`, 'iu')

export interface Part {
  name: string
  text: string
}

const question = '(?<!\\p{L})(?:چند|چقدر|چه ?قدر|چقد)\\p{L}*'
const longest = 300
const twice = new RegExp(
  `^(?<given>.*[.؛;،,]\\s*)?(?<first>[^.؛;؟?]*?${question}[^.؛;؟?]*?)(?:[؟?.]\\s*(?:و )?| و )(?<second>[^؟?]*?${question}[^.؟?]*)[؟?.\\s]*$`,
  'su',
)

/** «جریان چند آمپر است و توان آن چقدر است؟»: each with all that was told before. */
export function clausesOf(text: string): [Part, Part] | undefined {
  if (text.length > longest) return undefined
  const { given = '', first = '', second = '' } = twice.exec(text.trim())?.groups ?? {}
  const parts = [first, second].map((clause) => ({
    name: clause
      .split(new RegExp(question, 'u'))[0]!
      .replace(/ (?:آن|اون|ش|می‌?شود)(?=\s*$)/, '')
      .trim(),
    text: `${given}${clause}؟`,
  }))
  // «چند ساعت و چند دقیقه» is one amount.
  return parts.every(({ name }) => name && name.length < 40) && parts.length === 2 ? (parts as [Part, Part]) : undefined
}

/** «محیط و مساحت مستطیلی به طول ۸ و عرض ۵» asks twice about one thing. */
export function partsOf(text: string): [Part, Part] | undefined {
  const [, first, second] = both.exec(text) ?? []
  if (!first || !second || first === second) return clausesOf(text)
  const alone = (name: string): Part => ({ name, text: text.replace(both, () => name) })
  return [alone(first), alone(second)]
}

/** Two solutions as one, each under its name. */
export function joined(question: string, parts: readonly { name: string; solved: Solved }[]): Solved {
  const [{ solved }] = parts as [(typeof parts)[0]]
  return {
    ...solved,
    kind: 'topic',
    label: parts.map(({ name }) => name).join(' و '),
    formula: question,
    answer: parts.map((part) => `${part.name}: ${part.solved.answer}`).join('، '),
    values: parts.flatMap((part) => part.solved.values),
    steps: parts.flatMap((part) =>
      part.solved.steps.map((step) => ({ ...step, title: `${part.name}: ${step.title}` })),
    ),
    check: parts.map((part) => part.solved.check).join(' '),
  }
}
