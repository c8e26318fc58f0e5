import { sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import { newId } from '#backend/core/ids.ts'
import { shuffled } from './mixed.ts'
import { answerText, type QuestionDraft, type QuizQuestion } from './quiz-question.ts'

interface Wishes {
  count: number
  /** All kinds where none are named. */
  types?: readonly string[]
  difficulty?: string
}

const withId = (draft: QuestionDraft): QuizQuestion => ({ ...draft, id: newId('quq') })

const count = (asked: readonly QuestionDraft[], verdict: boolean) =>
  asked.filter(({ answer }) => answer === verdict).length

/** Whoever marks all sentences alike must not be right; where nothing is decided yet, either may come. */
function nextVerdict(asked: readonly QuestionDraft[], fresh: readonly QuestionDraft[]): boolean {
  const more = count(asked, true) - count(asked, false)
  if (more !== 0) return more < 0
  return shuffled([true, false]).find((verdict) => count(fresh, verdict) > 0) ?? true
}

/** The first sentence may as well be wrong. */
function withMixedVerdicts(picked: readonly QuestionDraft[]): QuestionDraft[] {
  const claims = shuffled(picked.filter(({ type }) => type === 'true_false'))
  return picked.map((draft) => (draft.type === 'true_false' ? claims.pop()! : draft))
}

/** Up to three more of one kind are fair, but never only one kind. */
const hasBoth = (asked: readonly QuestionDraft[], rarer: boolean) =>
  count(asked, rarer) > 0 && count(asked, !rarer) - count(asked, rarer) < 3

/** Whether one question says what another asks for: «… ۵ دی …» beside «… ۵ …… ۱۳۸۲ …». */
function tells({ type, prompt, options }: QuestionDraft, asked: QuestionDraft): boolean {
  if (options?.includes(asked.prompt.replace(/\.$/, ''))) return true
  // «یکای جریان اهم است» beside «یکای جریان …… است»
  const [one, other] = [prompt, asked.prompt].map((text) => text.replace(/^.*؟ /, ''))
  if (type === 'true_false' && sharedMeaning(one!, other!) > 0.6 && sharedMeaning(other!, one!) > 0.6) return true
  // «مساحت مربعی با ضلع ۶» doesn't answer what side a square has whose area is 36.
  const answer = typeof asked.answer === 'boolean' ? '' : answerText(asked)
  const wanted = asked.about === asked.prompt && /^[\d۰-۹٫.]+$/.test(answer) ? '' : answer
  return [prompt, ...(options ?? [])].some(
    (text) =>
      wanted !== '' &&
      ` ${text} `.includes(` ${wanted} `) &&
      sharedMeaning(asked.prompt.replace(/^.*؟ /, ''), text) >= 0.4,
  )
}

/** «آستیاگ: آخرین شاه ماد» among the options answers who he was. */
const isBeside = ({ about, alsoAbout = [] }: QuestionDraft, other: QuestionDraft) =>
  [about, ...alsoAbout].some((text) => text === other.about || other.alsoAbout?.includes(text))

/** «مردمک: …»: two lessons may explain the same word. */
const subjectOf = ({ about }: QuestionDraft) => about.split(': ')[0]

function nextOf(
  drafts: readonly QuestionDraft[],
  asked: readonly QuestionDraft[],
  hasKinds: boolean,
): QuestionDraft | undefined {
  const fresh = drafts.filter(
    (draft) =>
      !asked.some(
        (other) =>
          subjectOf(other) === subjectOf(draft) ||
          (hasKinds && isBeside(draft, other)) ||
          tells(other, draft) ||
          tells(draft, other),
      ),
  )
  const [first] = fresh
  if (first?.type !== 'true_false') return first
  const verdict = nextVerdict(asked, fresh)
  const canBeWrong = ({ about }: QuestionDraft) =>
    fresh.some((other) => other.about === about && other.answer === false)
  const fitting = fresh.filter(({ answer }) => answer === verdict)
  // Told wrong are those where that is surest.
  return (
    (verdict ? (fitting.find((draft) => !canBeWrong(draft)) ?? fitting.at(-1)) : fitting[0]) ??
    // Some more of the others do no harm.
    (hasBoth(asked, verdict) ? first : undefined)
  )
}

/** As many kinds as were wished for in turn; no two about one thing, for they would answer each other. */
export function pickQuestions(
  drafts: readonly QuestionDraft[],
  { count: wanted, types, difficulty }: Wishes,
  known: readonly QuestionDraft[] = [],
): QuizQuestion[] {
  const fitting = drafts
    .filter((draft) => !types?.length || types.includes(draft.type))
    .sort((a, b) => Number(b.difficulty === difficulty) - Number(a.difficulty === difficulty))
  // A sentence that is asked with a gap can't be told wrong: fewer gaps may leave room for more questions.
  // So may questions that speak of one thing only.
  const single = fitting.filter(({ alsoAbout }) => !alsoAbout)
  const ways = [fitting, single].flatMap((some) => [wanted, 4, 3, 2, 1].map((most) => pick(some, wanted, most, known)))
  const longest = Math.max(...ways.map(({ length }) => length))
  return withMixedVerdicts(ways.find(({ length }) => length === longest)!).map(withId)
}

function pick(
  drafts: readonly QuestionDraft[],
  wanted: number,
  mostChoices: number,
  known: readonly QuestionDraft[],
): QuestionDraft[] {
  const picked: QuestionDraft[] = []
  const hasKinds = new Set(drafts.map(({ type }) => type)).size > 1
  // Where only such questions are wished for, they may also ask which sentence is right.
  for (const part of [drafts.filter(({ isSpare }) => !isSpare), hasKinds ? [] : drafts]) {
    const kinds = [...new Set(part.map(({ type }) => type))]
    for (let misses = 0, turn = 0; picked.length < wanted && misses < kinds.length; turn += 1) {
      const kind = kinds[turn % kinds.length]
      const isFull =
        kind === 'single_select' && kinds.length > 1 && picked.filter(({ type }) => type === kind).length >= mostChoices
      const next = isFull
        ? undefined
        : nextOf(
            part.filter(({ type }) => type === kind),
            [...known, ...picked],
            hasKinds,
          )
      misses = next ? 0 : misses + 1
      if (next) picked.push(next)
    }
  }
  return picked
}
