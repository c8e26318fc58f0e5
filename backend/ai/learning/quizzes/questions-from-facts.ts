import type { Definition, Facts } from '#backend/ai/learning/texts/facts.ts'
import { sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import type { Sentence } from '#backend/ai/learning/texts/sentences.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { QuestionDraft } from './quiz-question.ts'

/** How the questions are put, by language. */
const wordings = {
  fa: {
    whatIs: (term: string) => `کدام تعریف برای «${term}» درست است؟`,
    whichWord: (meaning: string) => `این تعریف از آن کدام واژه است؟ «${meaning}»`,
    define: (term: string) => `«${term}» را تعریف کنید.`,
    gap: (text: string) => `کدام عدد جای خالی را درست پر می‌کند؟ ${text}`,
    number: (text: string) => `جای خالی را با عدد پر کنید: ${text}`,
    whichIs: 'کدام جمله درست است؟',
    whichAre: 'کدام جمله‌ها درست‌اند؟',
    mean: (term: string, meaning: string) => `${term}: ${meaning}`,
    firstLetter: (term: string) => `واژه با «${term[0]}» آغاز می‌شود.`,
    begins: (meaning: string) => `تعریف چنین آغاز می‌شود: «${meaning}…»`,
  },
  en: {
    whatIs: (term: string) => `Which definition fits "${term}"?`,
    whichWord: (meaning: string) => `Which word does this describe? "${meaning}"`,
    define: (term: string) => `Define "${term}".`,
    gap: (text: string) => `Which number fills the gap? ${text}`,
    number: (text: string) => `Fill the gap with a number: ${text}`,
    whichIs: 'Which sentence is right?',
    whichAre: 'Which sentences are right?',
    mean: (term: string, meaning: string) => `${term}: ${meaning}`,
    firstLetter: (term: string) => `The word begins with "${term[0]}".`,
    begins: (meaning: string) => `The definition begins: "${meaning}…"`,
  },
}

const sourceOf = ({ text, page }: Sentence): string => (page ? `${text} (صفحهٔ ${persianDigits(page)})` : text)

/** Sentences come without their full stop. */
const closed = (text: string) => (/[\p{L}\p{N}»)]$/u.test(text) ? `${text}.` : text)

/** The options in an order that tells nothing, with the places of the right ones. */
function mixed(right: readonly string[], wrong: readonly string[], seed: number) {
  const all = [...right, ...wrong]
  const options = all.map((_, index) => all[(index + seed) % all.length]!)
  return { options, answer: right.map((text) => options.indexOf(text)).sort() }
}

/** Other things of a list, beginning behind the one at `index`. */
const othersOf = <Item>(items: readonly Item[], index: number, count: number): Item[] =>
  [...items.slice(index + 1), ...items.slice(0, index)].slice(0, count)

/** Everything that a text's facts let one ask. `rejected` counts what more than one answer would fit. */
export function questionsFromFacts(facts: Facts): { drafts: QuestionDraft[]; rejected: number } {
  const words = wordings[facts.language]
  let rejected = facts.unclear
  const about = ({ text, topic }: Sentence) => ({ about: text, ...(topic && { topic }) })

  const fromDefinitions = facts.definitions.flatMap((definition, index): QuestionDraft[] => {
    const { term, meaning, sentence } = definition
    const others = othersOf(facts.definitions, index, facts.definitions.length).filter(
      (other) => sharedMeaning(meaning, other.meaning).share < 0.7,
    )
    const common = { ...about(sentence), source: sourceOf(sentence), explanation: words.mean(term, meaning) }
    const names = !meaning.includes(term)
    if (!names) rejected += 1
    const written: QuestionDraft[] = [
      {
        type: 'open_ended',
        prompt: words.define(term),
        answer: meaning,
        rubric: rubricOf(meaning),
        difficulty: 'hard',
        hint: words.begins(meaning.split(' ').slice(0, 2).join(' ')),
        ...common,
      },
      ...(names
        ? [
            {
              type: 'short_answer',
              prompt: words.whichWord(meaning),
              answer: term,
              difficulty: 'medium',
              hint: words.firstLetter(term),
              ...common,
            } as const,
          ]
        : []),
    ]
    if (others.length < 2) return written
    const wrong = others.slice(0, 3)
    const choice = (prompt: string, right: string, pick: (other: Definition) => string): QuestionDraft => ({
      type: 'single_select',
      prompt,
      ...mixed([right], wrong.map(pick), index),
      difficulty: 'easy',
      hint: words.begins(meaning.split(' ').slice(0, 2).join(' ')),
      ...common,
    })
    const asksForWord = names && index % 2 === 1
    return [
      asksForWord
        ? choice(words.whichWord(meaning), term, (other) => other.term)
        : choice(words.whatIs(term), meaning, (other) => other.meaning),
      ...written,
    ]
  })

  const fromGaps = facts.gaps.flatMap(({ text, number, others, sentence }, index): QuestionDraft[] => {
    const common = { ...about(sentence), source: sourceOf(sentence), explanation: sentence.text }
    return [
      {
        type: 'single_select',
        prompt: words.gap(closed(text)),
        ...mixed([number], others, index + 1),
        difficulty: 'medium',
        ...common,
      },
      {
        type: 'short_answer',
        prompt: words.number(closed(text)),
        answer: number,
        values: [Number(latinDigits(number))],
        difficulty: 'hard',
        ...common,
      },
    ]
  })

  const fromStatements = facts.statements.flatMap(({ text, opposite, sentence }, index): QuestionDraft[] => {
    const isRight = index % 4 < 2
    const common = { ...about(sentence), source: sourceOf(sentence), explanation: text }
    const others = othersOf(facts.statements, index, 3)
    const drafts: QuestionDraft[] = [
      { type: 'true_false', prompt: closed(isRight ? text : opposite), answer: isRight, difficulty: 'easy', ...common },
    ]
    if (others.length < 3) return drafts
    const wrong = others.map((other) => other.opposite)
    return [
      ...drafts,
      { type: 'single_select', prompt: words.whichIs, ...mixed([text], wrong, index), difficulty: 'medium', ...common },
      {
        type: 'multi_select',
        prompt: words.whichAre,
        ...mixed([text, others[0]!.text], wrong.slice(1), index),
        difficulty: 'hard',
        ...common,
        explanation: `${text}. ${others[0]!.text}.`,
      },
    ]
  })
  return { drafts: [...fromDefinitions, ...fromGaps, ...fromStatements], rejected }
}

/** The parts of a definition that an answer is graded by. */
const rubricOf = (meaning: string): string[] =>
  meaning
    .split(/،\s| و (?=\S+ \S+ )| که /)
    .map((part) => part.trim())
    .filter((part) => part.length > 3)
