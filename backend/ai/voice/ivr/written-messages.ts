import { z } from 'zod'
import { figuresIn, isSameFigure } from '#backend/ai/hub/figures.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { numbered } from '#backend/ai/model/shapes.ts'
import * as options from './ivr-options.ts'
import { type Business, departmentsOf, departmentWords, keyLine, operatorLine, readyLines } from './ready-messages.ts'

const heard: Record<string, string> = {
  welcome: 'greets callers, names the business and thanks for the call; departments and hours have their own messages',
  after_hours: 'for calls when nobody answers: greets, and says when somebody does',
  holiday: 'for calls while they are closed: greets, and says for what and when they open again',
  queue: 'asks to wait, and is heard again and again; says neither how many wait nor how long it takes',
  invalid: 'what was pressed is not in the menu; asks to choose again',
  voicemail: 'asks for name, number and message after the tone',
  promo: 'the news or the offer that they have typed; empty if they have typed none',
}

const forEars = `A voice reads it to callers («شما»): in short, whole sentences, each in a line of its own, without brackets and abbreviations. Times and other figures are typed as always; the voice knows how to read them.`

const lines = z.array(z.string())

/** The messages of these kinds. What is pressed for a department is never left to the model. */
export async function writeMessages(model: LanguageModel, kinds: readonly string[], business: Business) {
  const { business_name: name, business_type: type, tone, details } = business
  const others = kinds.filter((kind) => heard[kind])
  const departments = kinds.includes('menu') ? departmentsOf(business) : []
  const each = <Value>(tell: (name: string) => Value) => numbered('department', departments, ({ name }) => tell(name))

  const end = keyLine(business, '', '1')
  const beginning = z
    .string()
    .refine((text) => !/(?:عدد|کلید|دکمهٔ?) ?[\d۰-۹]/.test(text), `has the number already that stands in «${end}»`)

  const { messages, menu } = await model.write({
    instructions: `Write the messages of a business's telephone menu, in Persian. ${forEars}
Tone: formal is polite and complete; friendly is warm and simple, and still written Persian; brief is one sentence, if that is enough.
Each message says only what belongs into it. What the name and the days say («شبانه‌روزی») counts more than the kind of business and the hours.
What they haven't told is left out, without […]. A business without a name is «مجموعهٔ ما».`,
    given: {
      business: name || null,
      'kind of business': labelOf(options.businesses, type),
      tone: labelOf(options.tones, tone),
      'days when somebody answers': details.days || null,
      from: details.open || null,
      until: details.close || null,
      'closed for': details.holiday || null,
      'open again': details.return || null,
      'news or offer': details.promo || null,
      website: details.website || null,
      departments: each((name) => name),
    },
    answer: z.object({
      messages: z.object(Object.fromEntries(others.map((kind) => [kind, lines.describe(heard[kind]!)]))),
      menu: z
        .object(each(() => beginning))
        .describe(
          `for each department the beginning of a sentence that goes on with «${end}», such as «${departmentWords(business, 'فروش')}». Its name stays as it is; only if that is what a caller would say («کارتم گم شده»), the sentence begins with «اگر» («اگر کارتتان گم شده»)`,
        ),
    }),
    sample: () => ({
      messages: Object.fromEntries(others.map((kind) => [kind, readyLines(kind, business)])),
      menu: each((name) => departmentWords(business, name)),
    }),
  })

  const menuLines = departments.map(({ key }, at) =>
    keyLine(business, menu[`department_${at + 1}`]!.replace(/[\s،.]+$/, ''), key),
  )
  return kinds.map((kind) => ({
    kind,
    lines: kind === 'menu' ? [...menuLines, operatorLine(business)].filter(Boolean) : (messages[kind] ?? []),
  }))
}

const ways: Record<string, string> = {
  shorter: 'in as few words as its facts need, without polite phrases',
  formal: 'more formally',
  friendly: 'more warmly and simply, and still in written Persian',
}

/** A message in two other wordings, each as its lines. */
export async function rewriteMessage(
  model: LanguageModel,
  { text, mode }: { text: string; mode: string },
): Promise<string[][]> {
  const said = lines.refine(
    (wording) => keepsNumbers(text, wording.join(' ')),
    'lacks a number of the message, or has them in another order',
  )
  const { first, second } = await model.write({
    instructions: `Say a message of a business's telephone menu otherwise: ${ways[mode] ?? 'in other words'}. ${forEars}
It says the same things in the same order, and greets only if it did before. Names and digits stay. An empty line is a pause.`,
    given: { message: text },
    answer: z.object({ first: said, second: said.describe('again, in words that differ from the first') }),
    // Whatever stands there is read to callers.
    sample: () => ({ first: text.split('\n'), second: text.split('\n') }),
  })
  return [first, second].filter((wording) => wording.join('\n').trim() !== text.trim())
}

function keepsNumbers(text: string, wording: string): boolean {
  const left = figuresIn(text)
  for (const figure of figuresIn(wording)) if (left[0] && isSameFigure(figure, left[0])) left.shift()
  return left.length === 0
}
