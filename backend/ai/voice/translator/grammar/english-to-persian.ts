import { personVerbs } from '../words/verbs.ts'
import { type EnglishWord, readEnglish, spelledOut } from './english-words.ts'
import { conjugate, fittingVerb, passiveOf } from './persian-verbs.ts'
import { joinWords, tokensOf } from './tokens.ts'
import type { Person, Tense } from './verb-form.ts'

interface Phrase {
  kind: 'thing' | 'place' | 'adverb' | 'question'
  fa: string
  person?: Person
  /** One that both sides know, which takes "را" as an object. */
  isCertain?: boolean
}

type Verb = Extract<EnglishWord, { kind: 'verb' }>

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

/** English words in Persian order: a noun before what belongs to it, the verb at the end. */
export function englishToPersian(sentence: string): { text: string; unknown: string[] } {
  const { words, unknown } = readEnglish(tokensOf(spelledOut(sentence)))
  const isQuestion = /\?\s*$/.test(sentence)
  const parts: string[] = []
  let clause: EnglishWord[] = []
  const end = () => {
    if (clause.length > 0) parts.push(...clauseOf(clause, isQuestion))
    clause = []
  }
  for (const [index, word] of words.entries()) {
    if (word.kind === 'sign' || (word.kind === 'conjunction' && beginsClause(words, index))) {
      end()
      parts.push(word.fa)
    } else {
      // "I hope you are well": Persian says "that" between them.
      if (word.kind === 'pronoun' && saysSomething(words[index - 1]) && words.slice(index).some(isVerbal)) {
        end()
        parts.push('که')
      }
      clause.push(word)
    }
  }
  end()
  return { text: joinWords(parts), unknown }
}

const saysSomething = (word: EnglishWord | undefined) =>
  word?.kind === 'verb' && /^(think|hope|know|say|see)$/.test(word.en)

const isVerbal = ({ kind }: EnglishWord) => kind === 'verb' || kind === 'helper'

/** "and" also joins two nouns. */
function beginsClause(words: readonly EnglishWord[], index: number): boolean {
  const word = words[index]!
  if (word.kind !== 'conjunction' || !/^(و|یا)$/.test(word.fa)) return true
  const later = words.slice(index + 1)
  const stop = later.findIndex(({ kind }) => kind === 'sign')
  return words.slice(0, index).some(isVerbal) && later.slice(0, stop < 0 ? undefined : stop).some(isVerbal)
}

function clauseOf(words: readonly EnglishWord[], isQuestion: boolean): string[] {
  const helpers = words.flatMap((word) => (word.kind === 'helper' ? [word.en] : []))
  const found = words.filter((word): word is Verb => word.kind === 'verb')
  const others = words.filter((word, index) => !isVerbal(word) && word.kind !== 'not' && !isBeforeVerb(words, index))
  if (found.length === 0 && helpers.length === 0) return phrasesOf(others).map(({ fa }) => fa)

  const verb = found.at(-1)
  const firstVerbal = words.findIndex(isVerbal)
  const before = phrasesOf(words.slice(0, firstVerbal).filter((word) => others.includes(word)))
  const after = phrasesOf(words.slice(firstVerbal).filter((word) => others.includes(word)))
  const isInverted = isQuestion && helpers.length > 0 && !before.some(({ kind }) => kind === 'thing')
  const subject = (isInverted ? after : before).find(({ kind }) => kind === 'thing')
  const rest = [...before, ...after].filter((phrase) => phrase !== subject)
  const isRequest = !subject && helpers.every((helper) => helper === 'do') && !isQuestion
  const person = subject?.person ?? (isRequest ? 4 : 2)

  const things = rest.filter(({ kind }) => kind === 'thing')
  const objects = verb
    ? things.map((thing, index) => objectOf(thing, verb, things.length > 1 && index === 0))
    : things.map(({ fa }) => fa)
  const of = (kind: Phrase['kind']) => rest.filter((phrase) => phrase.kind === kind).map(({ fa }) => fa)
  const isNegative = words.some(({ kind }) => kind === 'not') || helpers.includes('cannot')
  const polite = of('adverb').filter((fa) => fa === 'لطفاً')
  const asks = isQuestion && of('question').length === 0 && polite.length === 0 ? ['آیا'] : []
  const [helper, said] = verbGroup(found, helpers, { person, isNegative, isRequest, hasObject: things.length > 0 })
  return [
    ...polite,
    ...asks,
    // Who it is shows in the verb.
    subject && !(subject.person !== undefined && pronouns.includes(subject.fa)) ? subject.fa : '',
    ...of('adverb').filter((fa) => fa !== 'لطفاً'),
    helper,
    ...objects,
    ...of('place'),
    ...of('question'),
    said,
  ]
}

/** "to" in "to send" says nothing by itself. */
const isBeforeVerb = (words: readonly EnglishWord[], index: number) =>
  words[index]!.kind === 'to' && words[index + 1] !== undefined && isVerbal(words[index + 1]!)

function objectOf({ fa, isCertain }: Phrase, { en }: Verb, isReceiver: boolean): string {
  const preposition = personVerbs[en]?.fa ?? (isReceiver ? 'به' : undefined)
  if (preposition) return `${preposition} ${fa}`
  return isCertain ? `${fa} را` : fa
}

interface Who {
  person: Person
  isNegative: boolean
  isRequest: boolean
  hasObject: boolean
}

/** What comes first, such as "می‌خواهم", and what ends the sentence. */
function verbGroup(verbs: readonly Verb[], helpers: readonly string[], who: Who): [helper: string, said: string] {
  const { person, isNegative, isRequest, hasObject } = who
  const verb = verbs.at(-1)
  const has = (...wanted: string[]) => helpers.some((helper) => wanted.includes(helper))
  const isBeing = has('is', 'are', 'am', 'was', 'were', 'be', 'been')
  const isPast = has('did', 'was', 'were', 'had') || (verb?.form === 'past' && !isBeing && !has('have', 'has'))
  const say = (infinitive: string, tense: Tense, no = false) => conjugate({ infinitive, tense, person, isNegative: no })

  const isPassive = verb && isBeing && /^(past|participle)$/.test(verb.form)
  const helperVerb = has('have', 'has', 'had') ? 'داشتن' : has('do', 'does', 'did') ? 'کردن' : 'بودن'
  const active = verb ? fittingVerb(verb.infinitive, hasObject) : helperVerb
  const infinitive = isPassive ? passiveOf(active) : active
  const tense = isPast ? 'past' : 'present'

  if (has('must', 'should')) return [isNegative ? 'نباید' : 'باید', say(infinitive, 'wish')]
  if (has('can', 'could', 'may', 'cannot')) return [say('توانستن', 'present', isNegative), say(infinitive, 'wish')]
  if (!verb) return ['', say(infinitive, tense, isNegative)]
  if (verbs.length > 1) {
    const { infinitive: first, en } = verbs[0]!
    return [en === 'need' ? 'باید' : say(first, tense, isNegative), say(infinitive, 'wish')]
  }
  if (isRequest) return ['', say(infinitive, 'wish', isNegative)]
  if (has('have', 'has')) {
    // "I have to go"
    return verb.form === 'base'
      ? ['باید', say(infinitive, 'wish', isNegative)]
      : ['', say(infinitive, 'perfect', isNegative)]
  }
  return ['', say(infinitive, tense, isNegative)]
}

function phrasesOf(words: readonly EnglishWord[]): Phrase[] {
  const phrases: Phrase[] = []
  let at = 0
  while (at < words.length) {
    const word = words[at]!
    if (word.kind === 'adverb' || word.kind === 'question') {
      phrases.push({ kind: word.kind, fa: word.fa })
      at += 1
    } else if (word.kind === 'preposition' && words[at + 1]?.kind === 'adverb') {
      // "by tomorrow"
      phrases.push({ kind: 'place', fa: `${word.fa} ${(words[at + 1] as typeof word).fa}` })
      at += 2
    } else if (word.kind === 'preposition' || word.kind === 'to') {
      const { phrase, next } = thingAt(words, at + 1)
      phrases.push({ kind: 'place', fa: `${'fa' in word ? word.fa : 'به'} ${phrase.fa}`.trim() })
      at = Math.max(next, at + 1)
    } else {
      const { phrase, next } = thingAt(words, at)
      if (phrase.fa) phrases.push(phrase)
      at = Math.max(next, at + 1)
    }
  }
  return phrases
}

/** A noun with all that belongs to it. */
function thingAt(words: readonly EnglishWord[], start: number): { phrase: Phrase; next: number } {
  const before: string[] = []
  const nouns: string[] = []
  const adjectives: string[] = []
  let owner: string | undefined
  let isCertain = false
  let isPlural = false
  let of: string | undefined
  let at = start
  for (; at < words.length; at++) {
    const word = words[at]!
    if (word.kind === 'pronoun') {
      if (at > start) break
      return {
        phrase: { kind: 'thing', fa: pronouns[word.person]!, person: word.person as Person, isCertain: true },
        next: at + 1,
      }
    }
    if (word.kind === 'of' && nouns.length > 0) {
      const { phrase, next } = thingAt(words, at + 1)
      of = phrase.fa
      at = next
      break
    }
    if (word.kind === 'conjunction' && nouns.length > 0) {
      const { phrase, next } = thingAt(words, at + 1)
      nouns[0] += ` ${word.fa} ${phrase.fa}`
      at = next
      break
    }
    const isAfterNoun = nouns.length > 0
    if (word.kind === 'the') isCertain = true
    else if (word.kind === 'owner' && !isAfterNoun) owner = word.fa
    else if (word.kind === 'determiner' && !isAfterNoun) {
      before.push(word.fa)
      isCertain ||= /^(این|آن|همه)$/.test(word.fa)
    } else if (word.kind === 'number') {
      if (isAfterNoun) nouns[0] += ` ${word.fa}`
      else before.push(word.fa)
    } else if (word.kind === 'adjective' && !isAfterNoun) (word.isMost ? before : adjectives).push(word.fa)
    else if (word.kind === 'noun') {
      isPlural = Boolean(word.isPlural)
      isCertain ||= Boolean(word.isName)
      const last = words[at - 1]
      if (word.isName && last?.kind === 'noun' && last.isName && nouns.length > 0) {
        nouns[0] += ` ${word.fa}`
        continue
      }
      // "order number" is the number of the order; after a number nouns stay as they are.
      nouns.unshift(
        isPlural && (before.length === 0 || /^(این|آن|همه|بعضی)$/.test(before.at(-1)!))
          ? `${word.fa}${/[ادذرزژو]$/.test(word.fa) ? '' : '‌'}ها`
          : word.fa,
      )
    } else break
  }
  const chain = [...nouns, ...adjectives, of, owner].filter((part): part is string => Boolean(part))
  const linked = chain.map((part, index) => (index < chain.length - 1 ? withLink(part) : part))
  return {
    phrase: {
      kind: 'thing',
      fa: [...before, ...linked].join(' '),
      person: nouns.length > 0 ? (isPlural ? 5 : 2) : undefined,
      isCertain: isCertain || owner !== undefined || of !== undefined,
    },
    next: at,
  }
}

/** What is written of the sound between a noun and what belongs to it: "خانهٔ من", "هوای سرد". */
function withLink(word: string): string {
  if (/(?<![اوی])ه$/.test(word) && !/(راه|ماه|گروه|نگاه|ده|فروشگاه|دانشگاه|دستگاه|ایستگاه|فرودگاه)$/.test(word))
    return `${word}ٔ`
  return /ا$/.test(word) ? `${word}ی` : word
}
