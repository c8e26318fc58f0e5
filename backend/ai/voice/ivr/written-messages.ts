import { z } from 'zod'
import { figuresNotIn } from '#backend/ai/hub/compared-figures.ts'
import { figuresIn, isSameFigure } from '#backend/ai/hub/figures.ts'
import { gapsIn } from '#backend/ai/hub/found-in.ts'
import { sentencesByLine, sentencesOf } from '#backend/ai/hub/sentences.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { numbered } from '#backend/ai/model/shapes.ts'
import { lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { type Business, departmentsOf, departmentWords, keyLine, operatorLine, readyLines } from './ready-messages.ts'

const all = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join(', ')

/** What callers hear, as far as something is known of it. */
const heard: Record<string, (details: Business['details']) => string> = {
  welcome: () => 'greets callers in the name of the business and thanks for the call; no departments, no hours',
  after_hours: ({ days, open, close, website }) =>
    all(
      'says first, with the name of the business, that nobody can answer now',
      days || open || close
        ? 'then when somebody does; "from" and "until" are for days that have no other hours'
        : 'then a request to call again in working hours, without naming any',
      website && 'last the website',
    ),
  holiday: ({ holiday, return: back, website }) =>
    all(
      'says that the business is closed',
      holiday && 'for what',
      back && 'when it opens again',
      website && 'the website',
    ),
  queue: () => 'asks to stay on the line until a colleague is free; no times',
  invalid: () => 'this number is not in the menu; asks to choose again',
  voicemail: () => 'asks for name, number and message after the tone',
  promo: ({ website }) =>
    `${all('the whole offer with its conditions', website && 'last the website')}. What is said to you, such as how to write, what not to say or which music to play, is left out with its reasons`,
}

const tones: Record<string, string> = {
  formal: 'polite written Persian',
  friendly: 'warm and simple, and still written Persian («است», not «ـه»)',
  brief: 'Persian in as few words as possible',
}

const forEars = 'A voice reads it to callers («شما»): short, whole sentences, no brackets, no abbreviations.'

const text = z.string().refine((said) => said.trim(), 'is empty')

/** The messages of these kinds. What is pressed for a department is never left to the model. */
export async function writeMessages(model: LanguageModel, kinds: readonly string[], business: Business) {
  const { business_name: name, tone, details } = business
  const others = kinds.filter((kind) => heard[kind] && (kind !== 'promo' || details.promo))
  const departments = kinds.includes('menu') ? departmentsOf(business) : []
  const each = <Value>(tell: (name: string) => Value) => numbered('department', departments, ({ name }) => tell(name))
  const words = `what callers want there, in ${tone === 'brief' ? 'one to three words' : 'a few words that begin with «برای»'}; its number is added later`
  const about = (asked: string[], told: string | undefined) =>
    (asked.some((kind) => others.includes(kind)) && told) || null

  const task = {
    instructions: `Write messages of a business's telephone menu: ${tones[tone] ?? tones.formal}. ${forEars}
What they haven't told is left out, without […].`,
    given: {
      business: name || 'مجموعهٔ ما',
      'days when somebody answers': about(['after_hours'], details.days),
      from: about(['after_hours'], details.open),
      until: about(['after_hours'], details.close),
      'closed for': about(['holiday'], details.holiday),
      'open again': about(['holiday'], details.return),
      offer: about(['promo'], details.promo),
      website: about(['after_hours', 'holiday', 'promo'], details.website),
      departments: departments.length > 0 ? each((name) => name) : null,
    },
    answer: z.object({
      ...Object.fromEntries(others.map((kind) => [kind, text.describe(heard[kind]!(details))])),
      ...each((name) => text.refine((said) => figuresNotIn(name, said).length === 0, 'has a number').describe(words)),
    }),
    sample: () => ({
      ...Object.fromEntries(others.map((kind) => [kind, readyLines(kind, business).join('\n')])),
      ...each((name) => departmentWords(business, name)),
    }),
  }
  const isAsked = others.length + departments.length > 0
  const texts: Record<string, string> = isAsked
    ? await writeFitting(model, task, (said) => others.flatMap((kind) => faultsIn(kind, said[kind]!, business)))
    : {}

  const menuLines = departments.map(({ name, key }, at) => {
    const said = texts[`department_${at + 1}`]!.replace(/[\s،.]+$/, '')
    return keyLine(business, isSameText(said, name) ? departmentWords(business, name) : said, key)
  })
  const linesFor = (kind: string) => (texts[kind] === undefined ? readyLines(kind, business) : sentencesOf(texts[kind]))
  return kinds.map((kind) => ({
    kind,
    lines:
      kind === 'menu' ? [...menuLines, operatorLine(business)].filter((line) => line !== undefined) : linesFor(kind),
  }))
}

function faultsIn(kind: string, said: string, business: Business): string[] {
  return [
    ...unknownFigures(said, business).map((figure) => `"${kind}" tells "${figure}", which nobody has told you`),
    ...gapsIn(said).map((gap) => `"${kind}" has "${gap}", which nobody can read aloud`),
  ]
}

/** Figures that the owner hasn't typed. */
export const unknownFigures = (said: string, business: Business): string[] =>
  figuresNotIn(JSON.stringify(business), said)

const ways: Record<string, string> = {
  shorter: 'in clearly fewer words, without polite phrases',
  formal: 'more formally',
  friendly: tones.friendly!,
}

/** A message in up to two other wordings, each as its lines. */
export async function rewriteMessage(
  model: LanguageModel,
  { text: message, mode }: { text: string; mode: string },
): Promise<string[][]> {
  const numbers = figuresIn(message).map((figure) => figure.text)
  const answer = await writeFitting(
    model,
    {
      instructions: `Say a message of a business's telephone menu otherwise: ${ways[mode] ?? 'in other words'}. ${forEars}
It tells the same in the same order, and nothing new. An empty line is a pause.`,
      given: { message },
      answer: z.object({
        first: text,
        second: text.describe('the whole message once more, in other words than the first, with all that it tells'),
      }),
      // Whatever stands there is read to callers.
      sample: () => ({ first: message, second: message }),
    },
    (said) => [
      ...Object.entries(said)
        .filter(([, wording]) => !keepsNumbers(message, wording))
        .map(([name]) => `"${name}" has to tell these numbers, in this order, and no others: ${numbers.join(', ')}`),
      ...(mode === 'shorter' ? tooLongIn(said, { first: lessThan(message), second: lessThan(message) }) : []),
      ...(isSameText(said.first, said.second) ? ['"second" is the same as "first"'] : []),
    ],
  )
  const wordings = isSameText(answer.first, answer.second) ? [answer.first] : [answer.first, answer.second]
  const kept = wordings.filter((wording) => keepsNumbers(message, wording))
  if (kept.length === 0) throw new Error('no wording keeps the numbers')
  return kept
    .filter((wording) => !isSameText(wording, message))
    .map((wording) => sentencesByLine(wording).flatMap((sentences) => (sentences.length > 0 ? sentences : [''])))
}

const isSameText = (text: string, other: string) => wordsOf(text) === wordsOf(other)

const wordsOf = (text: string) => text.trim().replace(/\s+/g, ' ')

/** All of them in their order, as callers press them, and no others. */
function keepsNumbers(message: string, wording: string): boolean {
  const left = figuresIn(message)
  for (const figure of figuresIn(wording)) if (left[0] && isSameFigure(figure, left[0])) left.shift()
  return left.length === 0 && figuresNotIn(message, wording).length === 0
}
