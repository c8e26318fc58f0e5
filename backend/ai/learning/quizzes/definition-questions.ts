import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { type Definition, isTranslation } from '#backend/ai/learning/texts/definitions.ts'
import type { Statement } from '#backend/ai/learning/texts/facts.ts'
import { sameKind } from '#backend/ai/learning/texts/kinds.ts'
import type { Passage } from '#backend/ai/learning/texts/lines.ts'
import { sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import { genusOf } from '#backend/ai/learning/texts/own-kinds.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { isHeads, mixed, shuffled } from './mixed.ts'
import type { QuestionDraft } from './quiz-question.ts'

interface Wording {
  forwards: (term: string) => string
  backwards: (meaning: string) => string
  /** Both in one sentence. */
  claim?: (term: string, meaning: string) => string
}

/** A definition, a word in another language, or what simply belongs together: «پایتخت ایران: تهران». */
type Kind = 'definition' | 'translation' | 'pair'

/** From the term to its meaning, and back. */
const wordings: Record<'fa' | 'en', Record<Kind | 'opposite' | 'year', Wording>> = {
  fa: {
    definition: {
      forwards: (term) => `کدام توضیح برای «${term}» درست است؟`,
      backwards: (meaning) => `این توضیح دربارهٔ کیست یا چیست؟ «${meaning}»`,
    },
    translation: {
      forwards: (term) => `«${term}» یعنی چه؟`,
      backwards: (meaning) => `کدام واژه یعنی «${meaning}»؟`,
      claim: (term, meaning) => `«${term}» یعنی «${meaning}»`,
    },
    opposite: {
      forwards: (term) => `مخالف «${term}» چیست؟`,
      backwards: (meaning) => `مخالف «${meaning}» چیست؟`,
      claim: (term, meaning) => `مخالف «${term}» می‌شود «${meaning}»`,
    },
    year: {
      forwards: (term) => `«${term}» در چه سالی بود؟`,
      backwards: (meaning) => `کدام رویداد در سال ${meaning} بود؟`,
      claim: (term, meaning) => `«${term}» در سال ${meaning} بود`,
    },
    pair: {
      forwards: (term) => `کدام گزینه به «${term}» مربوط است؟`,
      backwards: (meaning) => `کدام گزینه به «${meaning}» مربوط است؟`,
    },
  },
  en: {
    definition: {
      forwards: (term) => `Which definition fits "${term}"?`,
      backwards: (meaning) => `Which word does this describe? "${meaning}"`,
    },
    translation: {
      forwards: (term) => `What does "${term}" mean?`,
      backwards: (meaning) => `Which word means "${meaning}"?`,
      claim: (term, meaning) => `"${term}" means "${meaning}"`,
    },
    opposite: {
      forwards: (term) => `What is the opposite of "${term}"?`,
      backwards: (meaning) => `What is the opposite of "${meaning}"?`,
      claim: (term, meaning) => `The opposite of "${term}" is "${meaning}"`,
    },
    year: {
      forwards: (term) => `In which year was this? "${term}"`,
      backwards: (meaning) => `What happened in ${meaning}?`,
      claim: (term, meaning) => `This was in ${meaning}: "${term}"`,
    },
    pair: {
      forwards: (term) => `Which belongs to "${term}"?`,
      backwards: (meaning) => `Which belongs to "${meaning}"?`,
    },
  },
}
const defineTerm = {
  fa: (term: string) => `«${term}» را در یک جمله توضیح دهید.`,
  en: (term: string) => `Define "${term}".`,
}
const complete = { fa: (term: string) => `کامل کنید: ${term}: ……`, en: (term: string) => `Complete: ${term}: ……` }
/** Other things may fit a description as well: one of these is meant, or what begins so. */
const meantIs = {
  fa: (terms: readonly string[]) => `(یکی از این‌ها: ${terms.join('؛ ')})`,
  en: (terms: readonly string[]) => `(one of these: ${terms.join('; ')})`,
}
const firstLetter = {
  fa: (term: string) => `(با «${term[0]}» آغاز می‌شود)`,
  en: (term: string) => `(it begins with "${term[0]}")`,
}

/** Where a question comes from, for those who look it up. */
export const aboutPassage = ({ text, page, topic }: Passage) => ({
  about: text,
  ...(topic && { topic }),
  source: page ? `${text} (صفحهٔ ${persianDigits(page)})` : text,
})

/** How a short answer is compared: a number by its value. `others` are surely wrong. */
export const shortAnswer = (answer: string, others: readonly string[]) =>
  isNumber(answer) ? { answer, values: valuesIn(answer) } : { answer, others }

/** «۱۲/۵» is none: it may be a fraction or 12.5. */
function isNumber(text: string): boolean {
  const [, top, bottom] = /^[-−]?(\d+)(?:[.٫]\d+|\/(\d+))?$/.exec(latinDigits(text)) ?? []
  return top !== undefined && (bottom === undefined || Number(top) < Number(bottom))
}

export function kindOf(definition: Pick<Definition, 'term' | 'meaning'>): Kind {
  const { meaning } = definition
  if (isTranslation(definition)) return 'translation'
  const isExample = /^(?:I|you|he|she|it|we|they) /i.test(meaning)
  return isExample || (meaning.split(' ').length < 4 && !/ که /.test(meaning)) ? 'pair' : 'definition'
}

/** As its list says, else by its words. */
const relationOf = (definition: Definition) =>
  definition.relation === 'meaning' ? 'translation' : (definition.relation ?? kindOf(definition))

/** Everything that one of them lets one ask, beside the others. */
export function definitionDrafts(
  definition: Definition,
  definitions: readonly Definition[],
  language: 'fa' | 'en',
): QuestionDraft[] {
  const { term, meaning, sentence } = definition
  const kind = relationOf(definition)
  const { forwards, backwards } = wordings[language][kind]
  const common = { ...aboutPassage(sentence), explanation: claimOf(definition, language) }
  const others = othersOf(definition, definitions)
  const isCircular = (other: Definition) => other.meaning.includes(term) || meaning.includes(other.term)
  // Where two terms mean the same, or the meaning names its term, it leads to no single one.
  const leadsBack = others.length === definitions.length - 1 && !meaning.includes(term)

  const drafts: QuestionDraft[] = []
  const wrong = [...others].sort((a, b) => Number(isCircular(a)) - Number(isCircular(b))).slice(0, 3)
  const alike = sameKind(term)
  if (kind === 'pair' && alike.length > 2 && !wrong.some((other) => alike.includes(other.term))) {
    // Everest is to be found among mountains, not beside a cheetah.
    drafts.push({
      type: 'single_select',
      prompt: backwards(meaning),
      ...mixed([term], shuffled(alike).slice(0, 3)),
      difficulty: 'easy',
      ...common,
    })
  } else if (wrong.length > 1 && isFair(definition, wrong, definitions)) {
    // «شهری که …» would be found among poets and kings by whoever knows that it is a city.
    const asksForTerm =
      leadsBack && wrong.every((other) => isAlike(other, definition) && !isCircular(other)) && isHeads()
    const choices = wrong.map((other) => (asksForTerm ? other.term : other.meaning))
    if (!namesItself(definition, choices))
      drafts.push({
        type: 'single_select',
        prompt: asksForTerm ? backwards(meaning) : forwards(term),
        ...mixed([asksForTerm ? term : meaning], choices),
        difficulty: 'easy',
        ...common,
      })
  }
  if (kind === 'pair' || kind === 'opposite' || kind === 'year') {
    const answers = others.map((other) => other.meaning)
    drafts.push({
      type: 'short_answer',
      prompt: kind === 'pair' ? complete[language](term) : forwards(term),
      ...shortAnswer(meaning, answers),
      difficulty: 'medium',
      ...common,
    })
  } else if (leadsBack) {
    const choices = others
      .filter((other) => !isCircular(other))
      .slice(0, 3)
      .map((other) => other.term)
    const isChoice = choices.length > 1
    if (!namesItself(definition, isChoice ? choices : []))
      drafts.push({
        type: 'short_answer',
        prompt: `${backwards(meaning)} ${isChoice ? meantIs[language](shuffled([term, ...choices])) : firstLetter[language](term)}`,
        ...shortAnswer(term, isChoice ? choices : others.map((other) => other.term)),
        difficulty: 'medium',
        ...common,
      })
  }
  if (kind === 'definition' && !saysOneThing(meaning)) {
    drafts.push({
      type: 'open_ended',
      prompt: defineTerm[language](term),
      answer: meaning,
      difficulty: 'hard',
      ...common,
    })
  }
  return drafts
}

/** Each with its own meaning, and with another's. */
export const claimsFrom = (definitions: readonly Definition[], language: 'fa' | 'en'): Statement[] =>
  definitions.flatMap((definition) => {
    const others = othersOf(definition, definitions)
    if (others.length < 2) return []
    // Everybody sees that a war is no "king who …".
    const isNamed = relationOf(definition) !== 'definition' || /^\S+$/.test(definition.meaning)
    // «درآمد: پولی که برای به دست آوردن درآمد خرج می‌شود»
    const fitting = others.filter(({ meaning }) => !meaning.includes(definition.term))
    const other = isNamed ? fitting[0] : fitting.find((one) => isAlike(one, definition))
    const wrong = other && claimOf({ ...definition, meaning: other.meaning }, language)
    return [{ text: claimOf(definition, language), sentence: definition.sentence, ...(wrong && { wrong }) }]
  })

const claimOf = (definition: Definition, language: 'fa' | 'en'): string => {
  const { term, meaning } = definition
  return wordings[language][relationOf(definition)].claim?.(term, meaning) ?? `${term}: ${meaning}`
}

/** Those that are the same kind of thing come first. */
const othersOf = (definition: Definition, definitions: readonly Definition[]) =>
  shuffled(definitions.filter((other) => other !== definition && isOther(definition, other))).sort(
    (a, b) => likeness(b, definition) - likeness(a, definition),
  )

/** Of whom something can be said only of people. */
const ofPeople = new RegExp(
  `^(?:آخرین |نخستین |اولین )?(?:${'کسی|مرد|زن|پیرمرد|پیرزن|انسان|پادشاه|شاه|ملکه|سلطان|خلیفه|فرمانروا|حاکم|وزیر|صدراعظم|نخست‌وزیر|رئیس|رهبر|سردار|فرمانده|پهلوان|جنگجو|شاعر|سراینده|نویسنده|مترجم|دانشمند|فیزیک‌دان|شیمی‌دان|ریاضی‌دان|پزشک|مهندس|فیلسوف|مخترع|کاشف|دریانورد|بازرگان|بنیان‌گذار|سازنده|نقاش|خواننده|نوازنده|آهنگساز|کارگردان|هنرمند|استاد|معلم|امام|پیامبر|مرجع|بازیکن|گلزن|مهاجم|کشتی‌گیر|تکواندوکار|پدر|مادر|پسر|دختر|برادر|خواهر|همسر|دوست|یار'})`,
)

/** Who is to explain Hamadan, or Avicenna, need not think of his grave there; what a baker is all say alike. */
const saysOneThing = (meaning: string) =>
  !meaning.startsWith('کسی') &&
  (ofPeople.test(meaning) || /^(?:شهر|جایی|زادگاه|روستا|جزیره|کشور|همسر|برادر|خواهر|عمو|دایه)/.test(meaning))

/** Where only one is a person, or «روز دهم محرم» stands among imams, it is found at once; in a list of capitals nothing is. */
function isFair(definition: Definition, wrong: readonly Definition[], all: readonly Definition[]): boolean {
  const isPerson = ({ meaning }: Definition) => ofPeople.test(meaning)
  if (wrong.every((other) => isPerson(other) !== isPerson(definition))) return false
  const isList = all.every(({ meaning }) => meaning.split(' ').length < 3)
  return relationOf(definition) !== 'pair' || isList || wrong.some((other) => isAlike(other, definition))
}

/** The contrary of «ارزان» is no «دشمن». */
const likeness = (one: Definition, other: Definition) =>
  Number(isAlike(one, other)) + Number(isAdjective(one.meaning) === isAdjective(other.meaning))

const isAlike = (one: Definition, other: Definition) => genusOf(one.meaning) === genusOf(other.meaning)

/** With half-spaces left out, and as spaces: «لاک‌پشت» begins with «لاک». */
const bare = (text: string) => ` ${text.replaceAll('\u200c', '')} ${text.replaceAll('\u200c', ' ')}`
/** Of a long word four letters are enough: «صدستون» and «ستون‌دار». */
const partsOf = (word: string) =>
  word.length < 4
    ? [` ${word}`]
    : [` ${word.replace(/ی$/, '')}`, ...Array.from({ length: word.length - 3 }, (_, at) => word.slice(at, at + 4))]

/** «سی‌وسه‌پل: پلی با سی‌وسه دهانه»: whoever sees the same letters on both sides need know nothing. */
const namesItself = ({ term, meaning }: Definition, others: readonly string[]) =>
  bare(term)
    .trim()
    .split(' ')
    .filter((word, index) => word.length > 2 || index === 0)
    .flatMap(partsOf)
    .some((part) => bare(meaning).includes(part) && !others.some((other) => bare(other).includes(part)))

/** «تبدیل شدن آب مایع به بخار», «… به یخ» */
const isAnotherChange = (one: string, other: string) =>
  one !== other && [one, other].every((meaning) => /^تبدیل .+ به /.test(meaning))

/** What an active volcano is, a volcano is as well. */
const isOther = (one: Definition, other: Definition) =>
  !one.term.startsWith(`${other.term} `) &&
  !other.term.startsWith(`${one.term} `) &&
  (isAnotherChange(one.meaning, other.meaning) ||
    (sharedMeaning(one.meaning, other.meaning) < 0.7 && sharedMeaning(other.meaning, one.meaning) < 0.7))
