import { englishNameOf, spelledOut } from '../grammar/english-words.ts'
import { persianTokens } from '../grammar/persian-tokens.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import type { Language } from '../words/read-words.ts'
import { everyday, greetings } from './everyday.ts'
import { gapsFrom } from './gaps.ts'
import { health } from './health.ts'
import { home } from './home.ts'
import { moneyAndPhones } from './money-and-phones.ts'
import { office } from './office.ts'
import { PhraseBook } from './phrase-book.ts'
import { sampleSentences } from './sample-texts.ts'
import { shops } from './shops.ts'
import { study } from './study.ts'
import { travel } from './travel.ts'
import { timeAt } from './when.ts'

export const tokensIn = (sentence: string, from: Language): Token[] =>
  from === 'fa' ? persianTokens(sentence) : englishTokens(spelledOut(sentence))

const books = new Map<Language, { sentences: PhraseBook; greetings: PhraseBook }>()

function booksOf(from: Language) {
  const known = books.get(from)
  if (known) return known
  const tokensOf = (text: string) => comparable(tokensIn(text, from), from)
  const gaps = gapsFrom(from)
  const made = {
    sentences: new PhraseBook(
      [everyday, shops, health, office, travel, study, home, moneyAndPhones, sampleSentences].join('\n'),
      from,
      tokensOf,
      gaps,
    ),
    greetings: new PhraseBook(greetings, from, tokensOf, gaps),
  }
  books.set(from, made)
  return made
}

/** Verbs alike in spoken and written Persian, and to one person or several; "رسیده" is as good as "رسیده است". */
const comparable = (tokens: readonly Token[], from: Language): Token[] =>
  tokens.filter(isWord).flatMap((token, at, words) => {
    if (from === 'en') return [token]
    if (token.plain === 'است' && verbFormOf(words[at - 1]?.plain ?? '')?.tense === 'perfect') return []
    // "هست؟" asks whether there is any.
    const form = token.plain === 'هست' ? undefined : verbFormOf(token.plain)
    return [
      form ? { ...token, verb: Object.values({ ...form, person: form.person === 1 ? 4 : form.person }).join() } : token,
    ]
  })

const isWord = ({ plain }: Token) => /[\p{L}\d⟦$€£%]/u.test(plain)

/** The translation of a sentence that somebody has translated before, without the sign that ends it. */
export function knownSentence(
  tokens: readonly Token[],
  from: Language,
  isQuestion: boolean | undefined,
): string | undefined {
  const words = comparable(tokens, from)
  return whole(words, from, isQuestion) ?? withPlease(words, from, isQuestion) ?? withTime(words, from, isQuestion)
}

function whole(
  words: readonly Token[],
  from: Language,
  isQuestion: boolean | undefined,
  isTimed = false,
): string | undefined {
  const { sentences, greetings } = booksOf(from)
  const known = sentences.translate(words, isQuestion, isTimed) ?? (isTimed ? undefined : greetings.translate(words))
  // "من سرم درد می‌کند"
  return (
    known ??
    (/^(من|ما)$/.test(words[0]?.plain ?? '') ? sentences.translate(words.slice(1), isQuestion, isTimed) : undefined)
  )
}

/** "لطفاً همین‌جا نگه دارید", "Call me later, please" */
function withPlease(words: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  const isPlease = ({ plain }: Token) => plain === 'لطفا' || plain === 'please'
  const others = words.filter((word) => !isPlease(word))
  if (isQuestion || others.length === words.length) return undefined
  const known = whole(others, from, false)
  return known && !/please|لطفاً|[?؟]$/i.test(known)
    ? from === 'fa'
      ? `Please ${inside(known)}`
      : `لطفاً ${known}`
    : undefined
}

/** "امروز سرم درد می‌کند", "I have a headache today" */
function withTime(words: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  const rest = (others: readonly Token[]) => whole(others, from, isQuestion, true)
  const isSpan = (text: string) => /^(for |به مدت)/.test(text)
  const first = timeAt(words, 0, from)
  const known = first && !isSpan(first.text) && rest(words.slice(first.next))
  if (known) return from === 'fa' ? withEnd(known, first.text) : `${first.text} ${known}`
  for (let at = 1; at < words.length && from === 'en'; at++) {
    const last = timeAt(words, at, from)
    const said = last?.next === words.length && !isSpan(last.text) && rest(words.slice(0, at))
    if (said) return `${last!.text} ${said}`
  }
  return undefined
}

const withEnd = (sentence: string, time: string) => sentence.replace(/[.!?]?$/, (end) => ` ${time}${end}`)

/** Within a sentence only names begin with a capital. */
export const inside = (text: string) =>
  text.replace(/^\p{Lu}\p{Ll}*(?![\p{L}.])/u, (word) =>
    word === 'I' || englishNameOf(word.toLowerCase()) ? word : word.toLowerCase(),
  )

export const knownGreeting = (tokens: readonly Token[], from: Language): string | undefined =>
  booksOf(from).greetings.translate(comparable(tokens, from))
