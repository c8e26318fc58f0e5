import { personVerbs } from '../words/verbs.ts'
import { massNouns, pluralOf } from './english-endings.ts'
import { englishForm } from './english-verbs.ts'
import { type PersianWord, readPersian } from './persian-words.ts'
import { joinWords, tokensOf } from './tokens.ts'
import type { Person } from './verb-form.ts'

interface Phrase {
  kind: 'thing' | 'place' | 'adverb' | 'question'
  en: string
  isObject?: boolean
  person?: Person
  isPlural?: boolean
  /** Still without its "the" or "a". */
  takesArticle?: boolean
}

const subjects = ['I', 'you', 'he', 'we', 'you', 'they', 'it']
const objects = ['me', 'you', 'him', 'us', 'you', 'them', 'it']
const owners = ['my', 'your', 'his', 'our', 'your', 'their', 'its']

/** "آقای رضایی" is "Mr. Rezaei". */
const titles: Record<string, string> = { sir: 'Mr. ', lady: 'Ms. ' }

/** Persian words in English order: what belongs to a noun stands before it, the verb after its subject. */
export function persianToEnglish(sentence: string): { text: string; unknown: string[] } {
  const { words, unknown } = readPersian(tokensOf(sentence))
  const isQuestion = /؟\s*$/.test(sentence)
  const parts: string[] = []
  let clause: PersianWord[] = []
  const end = (verb?: Extract<PersianWord, { kind: 'verb' }>) => {
    parts.push(...clauseOf(clause, verb, isQuestion))
    clause = []
  }
  for (const [index, word] of words.entries()) {
    const isHelper = word.kind === 'verb' && (word.en === 'can' || word.en === 'want')
    if (isHelper && words.slice(index + 1).some((later) => later.kind === 'verb' && later.form.tense === 'wish'))
      clause.push(word)
    else if (word.kind === 'verb') end(word)
    else if (word.kind === 'sign' || (word.kind === 'conjunction' && !joinsNouns(words, index))) {
      end()
      parts.push(word.en)
    } else clause.push(word)
  }
  end()
  return {
    text: joinWords(parts)
      .replace(/can not/g, 'cannot')
      .replace(/(\d) an? (hundred|thousand|million)/g, '$1 $2')
      .replace(
        /(?:\b(?:an?|the) )?\b(sir|lady) of (dear )?(?=\p{Lu}|\p{Script=Arabic})/gu,
        (_, title, dear = '') => dear + titles[title],
      ),
    unknown,
  }
}

const isNounLike = (word: PersianWord | undefined) => word?.kind === 'noun' || word?.kind === 'pronoun'

const joinsNouns = (words: readonly PersianWord[], index: number) => {
  const word = words[index]!
  return (
    word.kind === 'conjunction' &&
    /^(and|or)$/.test(word.en) &&
    isNounLike(words[index - 1]) &&
    isNounLike(words[index + 1])
  )
}

/** What stands before a single thing; every other determiner and number stands before several. */
const one = /^(1|this.*|that|every|an?|one|no|which|what|other|the .*)$/
const comingTimes = /^(tomorrow|tonight|soon|later|the day after tomorrow)$/

function clauseOf(
  words: readonly PersianWord[],
  verb: Extract<PersianWord, { kind: 'verb' }> | undefined,
  isQuestion: boolean,
): string[] {
  const helper = words.find((word) => word.kind === 'must' || word.kind === 'verb')
  const others = words.filter((word) => word !== helper)
  if (!verb) return [...phrasesOf(others).map(textOf), ...(helper?.kind === 'must' ? ['must'] : [])]

  const isBeing = verb.en === 'be'
  const quality = others.at(-1)
  // "هوا سرد است": the quality is what is said of the weather, no part of it.
  const isSaid = isBeing && (quality?.kind === 'adjective' || quality?.kind === 'number') && others.length > 1
  const phrases = isSaid
    ? [...phrasesOf(others.slice(0, -1)), { kind: 'thing' as const, en: quality.en }]
    : phrasesOf(others)

  const front = phrases.filter(({ kind, en }) => kind === 'question' || en === 'please')
  const rest = phrases.filter((phrase) => !front.includes(phrase))
  const things = rest.filter(({ kind }) => kind === 'thing')
  const form = helper?.kind === 'verb' ? helper.form : verb.form
  const isRequest = verb.form.tense === 'wish' && !helper && (verb.form.person === 1 || verb.form.person === 4)
  const isThird = form.person === 2 || form.person === 5
  const subject = things.find(
    (thing) => !thing.isObject && (isThird ? !isBeing || things.length > 1 || !isSaid : thing.person !== undefined),
  )
  const person = subject?.isPlural ? 5 : (subject?.person ?? form.person)
  const who = isRequest ? '' : subject ? textOf(subject) : form.person === 2 ? 'it' : subjects[form.person]!

  const isNegative = form.isNegative || verb.form.isNegative
  const said = rest
    .filter((phrase) => phrase !== subject)
    .map((phrase): Phrase => {
      if (phrase.en === 'still' && isNegative) return { ...phrase, en: 'yet' }
      const needless = personVerbs[verb.en]?.en
      return needless && phrase.en.startsWith(`${needless} `)
        ? { ...phrase, kind: 'thing', en: phrase.en.slice(needless.length + 1) }
        : phrase
    })
  // What is done to something stands right after the verb.
  const ordered = isBeing
    ? said
    : [...said.filter(({ kind }) => kind === 'thing'), ...said.filter(({ kind }) => kind !== 'thing')]
  const after = ordered.map((phrase) => textOf(phrase, phrase.isObject ? 'the' : 'a'))

  const begin = front.map(({ en }) => en)
  if (isRequest) return [...begin, ...(verb.form.isNegative ? ['do not'] : []), verb.en, ...after]
  const isComing = !isBeing && verb.form.tense === 'present' && said.some(({ en }) => comingTimes.test(en))
  const tense = verb.form.tense === 'wish' ? 'present' : verb.form.tense
  const [first, second] = helper
    ? helperOf(helper, person, isQuestion)
    : isComing
      ? [`will${isNegative ? ' not' : ''}`, verb.en]
      : englishForm(verb.en, { ...verb.form, tense, person }, isQuestion)
  const [inverted, ...not] = first.split(' ')
  const group = isQuestion && inverted ? [inverted, who, ...not] : [who, first]
  return [...begin, ...group, second, ...(helper ? [verb.en] : []), ...after]
}

function helperOf(helper: PersianWord, person: Person, isQuestion: boolean): [string, string] {
  if (helper.kind === 'must') return [`must${helper.isNegative ? ' not' : ''}`, '']
  if (helper.kind !== 'verb') return ['', '']
  const { isNegative, tense } = helper.form
  if (helper.en === 'can') return [`${tense === 'past' ? 'could' : 'can'}${isNegative ? ' not' : ''}`, '']
  const [first, second] = englishForm('want', { ...helper.form, person }, isQuestion)
  return [first, `${second} to`]
}

const textOf = ({ en, takesArticle }: Phrase, article: unknown = 'the') => {
  if (!takesArticle) return en
  return `${article === 'a' ? articleFor(en) : 'the'} ${en}`
}

const articleFor = (en: string) => (/^[aeiou]/.test(en) ? 'an' : 'a')

function phrasesOf(words: readonly PersianWord[]): Phrase[] {
  const phrases: Phrase[] = []
  let at = 0
  while (at < words.length) {
    const word = words[at]!
    if (word.kind === 'adverb' || word.kind === 'question') {
      phrases.push({ kind: word.kind, en: word.en })
      at += 1
    } else if (word.kind === 'preposition') {
      const { phrase, next } = thingAt(words, at + 1, words.length)
      const isEnd = word.en === 'by' && phrases.at(-1)?.en.startsWith('from ')
      phrases.push({ kind: 'place', en: `${isEnd ? 'to' : word.en} ${textOf(phrase)}`.trim() })
      at = next
    } else {
      const { phrase, next } = thingAt(words, at, endOfSubject(words, at))
      if (phrase.en) phrases.push(phrase)
      at = Math.max(next, at + 1)
    }
  }
  return phrases
}

/** Of three nouns in a row before "را" the last one is the object, the others are whoever does it. */
function endOfSubject(words: readonly PersianWord[], start: number): number {
  const mark = words.findIndex((word, index) => index >= start && word.kind === 'objectMark')
  const row = words.slice(start, Math.max(mark, start))
  const nouns = row.flatMap((word, index) => (word.kind === 'noun' ? [start + index] : []))
  const isRow = row.every(({ kind }) => kind === 'noun' || kind === 'adjective' || kind === 'pronoun')
  return isRow && nouns.length >= 3 ? nouns.at(-1)! : words.length
}

interface Noun {
  en: string
  /** Adjectives and numbers. */
  before: string[]
  isPlural: boolean
  isOne: boolean
}

/** A noun with all that belongs to it. */
function thingAt(words: readonly PersianWord[], start: number, end: number): { phrase: Phrase; next: number } {
  const before: string[] = []
  const nouns: Noun[] = []
  let owner: string | undefined
  let count: string | undefined
  let at = start
  for (; at < end && !owner; at++) {
    const word = words[at]!
    const isFirst = nouns.length === 0
    if (word.kind === 'number' && !isFirst) {
      // "قیمت ۳ کتاب", but "سفارش ۴۵۸۱"
      if (words[at + 1]?.kind === 'noun') count = word.en
      else nouns.at(-1)!.en += ` ${word.en}`
    } else if (word.kind === 'determiner' || word.kind === 'number' || (word.kind === 'adjective' && word.isMost)) {
      if (!isFirst) break
      before.push(word.kind === 'adjective' ? `the ${word.en}` : word.en)
    } else if (word.kind === 'noun') {
      const isMany = count !== undefined || (before.length > 0 && !one.test(before[0]!))
      const isPlural = Boolean(word.isPlural) || (isMany && !word.isKept && count !== '1' && before[0] !== '1')
      nouns.push({ en: word.en, before: count ? [count] : [], isPlural, isOne: Boolean(word.isOne) })
      count = undefined
      owner = word.owner
    } else if (word.kind === 'adjective' && !isFirst) nouns.at(-1)!.before.push(word.en)
    else if (word.kind === 'pronoun' && !isFirst) owner = owners[word.person]
    else if (word.kind === 'pronoun' && before.length === 0) {
      const isObject = words[at + 1]?.kind === 'objectMark'
      const isAfterPreposition = words[start - 1]?.kind === 'preposition'
      const en = (isObject || isAfterPreposition ? objects : subjects)[word.person]!
      return {
        phrase: { kind: 'thing', en, isObject, person: (word.person === 6 ? 2 : word.person) as Person },
        next: at + (isObject ? 2 : 1),
      }
    } else if (word.kind === 'adjective' && before.length === 0) {
      return { phrase: { kind: 'thing', en: word.en }, next: at + 1 }
    } else if (word.kind === 'conjunction' && !isFirst) {
      const { phrase, next } = thingAt(words, at + 1, end)
      nouns.at(-1)!.en += ` ${word.en} ${phrase.en}`
      at = next
      break
    } else break
  }
  const isObject = words[at]?.kind === 'objectMark'
  const chain = nouns.map((noun, index) => nounText(noun, index === nouns.length - 1 ? owner : undefined, index))
  const en = [...before, chain.join(' of ')].filter(Boolean).join(' ')
  const [first] = nouns
  const isOwned = nouns.length === 1 && owner !== undefined
  const takesArticle = first && before.length === 0 && !isOwned && isPlainOne(first)
  return {
    phrase: { kind: 'thing', en, isObject, isPlural: first?.isPlural, takesArticle },
    next: isObject ? at + 1 : at,
  }
}

/** Takes "the" or "a": no name, nothing that can't be counted, no number behind it. */
const isPlainOne = ({ en, before, isPlural, isOne }: Noun) =>
  !isPlural && !isOne && /^[a-z][a-z' -]*$/.test(en) && !massNouns.test(en) && !/^\d/.test(before[0] ?? '')

function nounText(noun: Noun, owner: string | undefined, index: number): string {
  const text = [...noun.before, noun.isPlural ? pluralOf(noun.en) : noun.en].join(' ')
  if (owner) return `${owner} ${text}`
  if (noun.isOne) return `${articleFor(text)} ${text}`
  return index > 0 && isPlainOne(noun) ? `the ${text}` : text
}
