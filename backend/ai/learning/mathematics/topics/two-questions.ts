import type { Solved } from '../steps.ts'

const askable =
  '(?:محیط|مساحت(?: ?(?:کل|جانبی))?|حجم|قطر|شعاع|وتر|میانگین|میانه|مد|نما|دامنه تغییرات|واریانس|انحراف معیار|ب\\.?م\\.?م|ک\\.?م\\.?م|ب م م|ک م م|مجموع|جمع|تفریق|ضرب|تقسیم|تفاضل|حاصل ?ضرب|مشتق|انتگرال|sin|cos|tan|سینوس|کسینوس|تانژانت)'
const both = new RegExp(`(?<!\\p{L})(${askable})(?:ش|شو|شون| آن)? و (${askable})(?=ش|شو|شون|\\s)`, 'iu')

export interface Part {
  name: string
  text: string
}

/** «محیط و مساحت مستطیلی به طول ۸ و عرض ۵» asks twice about one thing. */
export function partsOf(text: string): [Part, Part] | undefined {
  const [, first, second] = both.exec(text) ?? []
  if (!first || !second || first === second) return undefined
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
