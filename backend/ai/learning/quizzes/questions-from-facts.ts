import { figuresIn } from '#backend/ai/hub/guard/figures.ts'
import { valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { type Facts, type Statement, surestFirst } from '#backend/ai/learning/texts/facts.ts'
import type { Gap } from '#backend/ai/learning/texts/gap.ts'
import { sameKind } from '#backend/ai/learning/texts/kinds.ts'
import type { AnsweredQuestion, Passage } from '#backend/ai/learning/texts/lines.ts'
import { numbersNear } from '#backend/ai/learning/texts/number-gaps.ts'
import { aboutPassage, claimsFrom, definitionDrafts, shortAnswer } from './definition-questions.ts'
import { mixed, shuffled } from './mixed.ts'
import type { QuestionDraft } from './quiz-question.ts'

/** How the questions are put, by language. */
const wordings = {
  fa: {
    gap: (text: string) => `کدام گزینه جای خالی را درست پر می‌کند؟ ${text}`,
    byText: (text: string) => `طبق متن، کدام گزینه جای خالی را پر می‌کند؟ ${text}`,
    fill: (text: string) => `جای خالی را پر کنید: ${text}`,
    whichIs: 'کدام جمله درست است؟',
    whichIsnt: 'کدام جمله نادرست است؟',
    whichAre: 'کدام جمله‌ها درست‌اند؟',
    first: 'کدام کار زودتر از بقیه انجام می‌شود؟',
    last: 'کدام کار دیرتر از بقیه انجام می‌شود؟',
    before: (one: string, other: string) => `«${one}» پیش از «${other}» انجام می‌شود.`,
  },
  en: {
    gap: (text: string) => `What fills the gap? ${text}`,
    byText: (text: string) => `What fills the gap, as the text says? ${text}`,
    fill: (text: string) => `Fill the gap: ${text}`,
    whichIs: 'Which sentence is right?',
    whichIsnt: 'Which sentence is wrong?',
    whichAre: 'Which sentences are right?',
    first: 'What is done first?',
    last: 'What is done last?',
    before: (one: string, other: string) => `"${one}" comes before "${other}".`,
  },
}

/** Sentences come without their full stop. */
const closed = (text: string) => (/[\p{L}\p{N}»)]$/u.test(text) ? `${text}.` : text)

/** Everything that a text's facts let one ask. */
export function questionsFromFacts({
  language,
  answered = [],
  definitions,
  gaps = [],
  statements = [],
  steps = [],
}: Pick<Facts, 'language' | 'definitions'> & Partial<Facts>): QuestionDraft[] {
  const words = wordings[language]

  // One other word leaves nothing to choose.
  const fromGaps = gaps
    .filter((gap) => gap.others.length > 1 && !tellsItself(gap))
    .flatMap(({ text, answer, others, isNumber, isByText, sentence }): QuestionDraft[] => {
      const common = { ...aboutPassage(sentence), explanation: sentence.text }
      const prompt = (isByText ? words.byText : words.gap)(closed(text))
      return [
        { type: 'single_select', prompt, ...mixed([answer], others), difficulty: 'medium', ...common },
        {
          type: 'short_answer',
          prompt: words.fill(closed(text)),
          answer,
          ...(isNumber ? { values: valuesIn(answer) } : { others }),
          difficulty: 'hard',
          ...common,
        },
      ]
    })

  const isToldWhole = ({ sentence }: Statement) => statements.some((one) => one.sentence.text === sentence.text)
  const claims = surestFirst([...statements, ...claimsFrom(definitions, language).filter((one) => !isToldWhole(one))])
  const whichAre = (claim: Statement, [second, ...rest]: readonly Statement[]): QuestionDraft => {
    const wrong = rest.filter((other) => other.wrong).slice(0, 2)
    const right = [claim.text, second!.text]
    return {
      type: 'multi_select',
      prompt: words.whichAre,
      ...mixed(
        right,
        wrong.map((other) => other.wrong!),
      ),
      difficulty: 'hard',
      ...aboutPassage(claim.sentence),
      alsoAbout: [second!, ...wrong].map(({ sentence }) => sentence.text),
      explanation: right.map((text) => `${text}.`).join(' '),
    }
  }
  const fromClaims = claims.flatMap((claim): QuestionDraft[] => {
    const { text, wrong, sentence } = claim
    const common = { ...aboutPassage(sentence), explanation: text }
    const others = shuffled(claims.filter((other) => other.sentence !== sentence))
    const [rights, wrongs] = [others.map((other) => other.text), others.flatMap((other) => other.wrong ?? [])]
    const chosen = { type: 'single_select', difficulty: 'medium', isSpare: true, ...common } as const
    return [
      { type: 'true_false', prompt: closed(text), answer: true, difficulty: 'easy', ...common },
      ...(wrong
        ? [{ type: 'true_false', prompt: closed(wrong), answer: false, difficulty: 'easy', ...common } as const]
        : []),
      ...(wrong && rights.length > 2
        ? [{ ...chosen, prompt: words.whichIsnt, ...mixed([wrong], rights.slice(0, 3)) }]
        : []),
      ...(wrongs.length > 2 ? [{ ...chosen, prompt: words.whichIs, ...mixed([text], wrongs.slice(0, 3)) }] : []),
      ...(wrongs.length > 1 && rights.length > 0 ? [whichAre(claim, others)] : []),
    ]
  })
  return [
    ...answered.flatMap((one) => answeredDrafts(one, answered)),
    ...definitions.flatMap((one) => definitionDrafts(one, definitions, language)),
    ...orderDrafts(steps, words),
    ...fromGaps,
    ...fromClaims,
  ]
}

/** What comes first, and whether one thing comes before another: each step is asked about once in each way. */
function orderDrafts(steps: readonly Passage[], words: (typeof wordings)['fa']): QuestionDraft[] {
  const draft = (chosen: readonly Passage[], rest: Pick<QuestionDraft, 'type' | 'prompt' | 'answer' | 'options'>) => {
    const explanation = chosen.map(({ text }) => text).join('، ')
    return { ...rest, explanation, about: explanation, difficulty: 'medium' } as const
  }
  const choose = (prompt: string, chosen: readonly Passage[], right: Passage | undefined) => {
    const wrong = chosen.filter((step) => step !== right).map(({ text }) => text)
    return right && wrong.length > 1
      ? [draft(chosen, { type: 'single_select', prompt, ...mixed([right.text], wrong) })]
      : []
  }
  const every = (rest: number) => steps.filter((_, index) => steps.length < 6 || index % 2 === rest).slice(0, 4)
  const pairs = steps
    .slice(0, Math.floor(steps.length / 2))
    .map((step, index, half) => [step, steps[index + half.length]!])
  return [
    ...choose(words.first, every(0), every(0)[0]),
    ...(steps.length < 6 ? [] : choose(words.last, every(1), every(1).at(-1))),
    ...pairs.flatMap((pair) => {
      const [one, other] = pair.map(({ text }) => text) as [string, string]
      return [
        draft(pair, { type: 'true_false', prompt: words.before(one, other), answer: true }),
        draft(pair, { type: 'true_false', prompt: words.before(other, one), answer: false }),
      ]
    }),
  ]
}

/** «…… کنشی است که …»: «کنش اجتماعی» */
const tellsItself = ({ text, answer, others }: Gap) =>
  answer
    .split(/[ \u200c]/)
    .some((word) => word.length > 2 && text.includes(word) && !others.every((other) => other.includes(word)))

const hasNumber = (text: string) => figuresIn(text).length > 0
/** What a question asks for: a place, a person, a time. */
const askedFor = (question: string) =>
  /کجا|چه کسی|چه کسانی|کیست|چه سالی|چه زمانی|چرا|چگونه|where|who|when|why|how|colou?r/i.exec(question)?.[0] ??
  // «صدای گربه چیست؟» and «صدای سگ چیست؟», but not «بلندترین قله …» and «بلندترین رود …»
  question.split(' ').find((word) => !word.endsWith('ترین'))

/** Of «write» and «writing» everybody sees that they belong together. */
const resembles = (question: string, answer: string) =>
  question.split(/[^\p{L}\u200c]+/u).some((word) => word.length > 2 && answer.startsWith(word.slice(0, 3)))

/** «در «علی به مدرسه رفت» نهاد کدام کلمه است؟» lets one choose from these words. */
function wordsBeside({ question, answer }: AnsweredQuestion): string[] | undefined {
  const words = /«([^»]+)»/.exec(question)?.[1]?.split(' ') ?? []
  return words.includes(answer) ? words.filter((word) => word !== answer) : undefined
}

/** The text's own questions as they stand; the other answers are there to choose from. */
function answeredDrafts(one: AnsweredQuestion, all: readonly AnsweredQuestion[]): QuestionDraft[] {
  const { question: prompt, answer, passage } = one
  const common = { prompt, answer, ...aboutPassage(passage), about: prompt, explanation: answer }
  const isAlike = ({ question }: AnsweredQuestion) => askedFor(question) === askedFor(prompt)
  const answers = [...new Set(shuffled(all.filter(isAlike)).map((other) => other.answer))].filter(
    (other) => other !== answer && hasNumber(other) === hasNumber(answer),
  )
  const own = one.wrong ?? wordsBeside(one) ?? numbersNear(prompt, answer)
  const others = own ?? (answers.length > 1 ? answers : shuffled(sameKind(answer)))
  const isFair = others.length > 1 && (own || !resembles(prompt, answer))
  const choice = mixed([answer], others.slice(0, 3))
  return [
    ...(isFair ? [{ ...common, type: 'single_select', ...choice, difficulty: 'easy' } as const] : []),
    answer.split(' ').length > 4
      ? { ...common, type: 'open_ended', difficulty: 'hard' }
      : {
          ...common,
          type: 'short_answer',
          ...shortAnswer(answer, others),
          difficulty: 'medium',
        },
  ]
}
