import { isSomebody } from '../grammar/english-things.ts'
import { englishFormOf, pastOf } from '../grammar/english-verbs.ts'
import { englishNameOf, spelledOut } from '../grammar/english-words.ts'
import { persianTokens } from '../grammar/persian-tokens.ts'
import { nounOf } from '../grammar/persian-words.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import type { Language } from '../words/read-words.ts'
import { clauses, openings } from './clauses.ts'
import { doingsFrom } from './doings.ts'
import { greetings } from './everyday.ts'
import { frames } from './frames.ts'
import { clausesFromEnglish, framesFromEnglish, fromEnglish, greetingsFromEnglish } from './from-english.ts'
import { gapsFrom } from './gaps.ts'
import { PhraseBook } from './phrase-book.ts'
import { comparable, formOf, isAsked } from './same-words.ts'
import { themes } from './themes.ts'
import { ToldActs } from './told-acts.ts'
import { timeAt } from './when.ts'

export const tokensIn = (sentence: string, from: Language): Token[] =>
  from === 'fa' ? persianTokens(sentence) : englishTokens(spelledOut(sentence))

interface Books {
  sentences: PhraseBook
  greetings: PhraseBook
  openings: PhraseBook
  clauses: PhraseBook
  frames: PhraseBook
  told: ToldActs
  /** The words that clauses begin with. */
  starts: Set<string>
}

const books = new Map<Language, Books>()

function booksOf(from: Language): Books {
  const known = books.get(from)
  if (known) return known
  const tokensOf = (text: string) => comparable(tokensIn(text, from), from)
  const gaps = gapsFrom(from)
  const allClauses = from === 'en' ? clauses + clausesFromEnglish : clauses
  const made: Books = {
    sentences: new PhraseBook(from === 'en' ? fromEnglish + themes : themes, from, tokensOf, gaps),
    greetings: new PhraseBook(from === 'en' ? greetingsFromEnglish + greetings : greetings, from, tokensOf, gaps),
    openings: new PhraseBook(openings, from, tokensOf, gaps),
    clauses: new PhraseBook(allClauses, from, tokensOf, gaps),
    told: new ToldActs(from, tokensOf, gaps),
    frames: new PhraseBook(
      from === 'en' ? frames + framesFromEnglish : frames,
      from,
      tokensOf,
      doingsFrom(from, (words) => simple(words, from, false)),
    ),
    starts: new Set(
      allClauses
        .trim()
        .split('\n')
        .filter(Boolean)
        .map((line) => tokensIn(line.split(' = ')[from === 'fa' ? 0 : 1]!, from)[0]!.plain),
    ),
  }
  books.set(from, made)
  return made
}

type Read = (words: readonly Token[]) => string | undefined

/**
 * The translation of a sentence that somebody has translated before, without the sign that ends it. What a known clause
 * stands beside may also be read otherwise.
 */
export function knownSentence(
  tokens: readonly Token[],
  from: Language,
  isQuestion: boolean | undefined,
  otherwise?: Read,
): string | undefined {
  const words = comparable(tokens, from)
  const asks = isAsked(tokens, from, isQuestion)
  const inner: Read = (part) => simple(part, from, asks) ?? otherwise?.(part)
  const { told, frames } = booksOf(from)
  const asking = from === 'fa' ? questionFirst(words) : undefined
  // "Your order has already been sent"
  const fewer = from === 'en' ? words.filter(({ plain }) => plain !== 'already') : words
  return (
    simple(words, from, asks) ??
    (fewer.length < words.length ? simple(fewer, from, asks) : undefined) ??
    told.translate(words, asks) ??
    (otherwise && frames.translate(words, asks)) ??
    (asking && (simple(asking, from, true) ?? (otherwise && frames.translate(asking, true)))) ??
    (asks ? undefined : withOpening(words, from, inner)) ??
    withClause(words, from, inner)
  )
}

/** "این را کجا می‌توانم بخرم؟" asks what "کجا می‌توانم این را بخرم؟" asks. */
function questionFirst(words: readonly Token[]): Token[] | undefined {
  const at = words.findIndex(({ plain }) => /^(کجا|چطور|چرا)$/.test(plain))
  return at > 0 && words[at - 1]!.plain !== 'از'
    ? [words[at]!, ...words.slice(0, at), ...words.slice(at + 1)]
    : undefined
}

const simple = (words: readonly Token[], from: Language, isQuestion: boolean | undefined) =>
  whole(words, from, isQuestion) ?? withPlease(words, from, isQuestion) ?? withTime(words, from, isQuestion)

function whole(
  words: readonly Token[],
  from: Language,
  isQuestion: boolean | undefined,
  isTimed = false,
): string | undefined {
  const { sentences, greetings } = booksOf(from)
  const said = sentences.translate(words, isQuestion, isTimed) ?? (isTimed ? undefined : greetings.translate(words))
  // «چک کنید» is asked for as kindly as "Please check" by those who say it in Persian.
  const isAskedKindly =
    from === 'en' && words[0]?.plain === 'please' && said && !/لطفاً|[؟?]|می‌شود|^هر وقت|^اگر|است\.?$/.test(said)
  const known = isAskedKindly ? `لطفاً ${said}` : said
  // "من سرم درد می‌کند"
  return (
    known ??
    (/^(من|ما)$/.test(words[0]?.plain ?? '') ? sentences.translate(words.slice(1), isQuestion, isTimed) : undefined)
  )
}

/** "لطفاً همین‌جا نگه دارید", "Call me later, please" */
function withPlease(words: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  const isPlease = ({ plain }: Token) => /^(لطفا|بیزحمت|please)$/.test(plain)
  const others = words.filter((word) => !isPlease(word))
  if (others.length === words.length) return undefined
  // "Could you please help me?" is polite enough.
  if (isQuestion) return whole(others, from, true)
  const known = whole(others, from, false) ?? withTime(others, from, false)
  // «لطفاً عکاسی ممنوع است» asks for nothing.
  if (from === 'en' && known && /(?:است|هستند|ممنوع)[.!]?$/.test(known)) return known
  // "دو تا چای لطفاً"
  if (known && from === 'fa' && /^(an?|one|two|three|four|five|\d+) /i.test(known) && !/please/i.test(known))
    return known.replace(/\.?$/, (end) => `, please${end}`)
  return known && !/please|لطفاً|[?؟]$/i.test(known)
    ? from === 'fa'
      ? `Please ${inside(known)}`
      : `لطفاً ${known}`
    : undefined
}

const twoSentences =
  /^(?!(hello|hi|sorry|excuse me|thank\w*|please),)[^,]+ [^,]+, (but |so )?(I|we|you|they|it|he|she|the|my|our|your) /i

/** "امروز سرم درد می‌کند", "I have a headache today" */
function withTime(words: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  const rest = (others: readonly Token[]) => whole(others, from, isQuestion, true)
  const isSpan = (text: string) => /^(for |به مدت)/.test(text)
  for (let at = 0; at < words.length - 1; at++) {
    // "دخترم امروز سرش درد می‌کند", but "امتحان شنبه" is the one on Saturday.
    const isOpen = at === 0 || (from === 'fa' && /^(را|من|ما)$|person/.test(roleOf(words[at - 1]!)))
    const time = isOpen ? timeAt(words, at, from) : undefined
    if (!time) {
      if (from === 'en') break
      continue
    }
    const said = isSpan(time.text) ? undefined : rest([...words.slice(0, at), ...words.slice(time.next)])
    // "امشب نمی‌توانم بیایم، بچه مریض است": it belongs to the first of two sentences.
    const known = from === 'fa' && said && twoSentences.test(said) ? undefined : said
    const timed = known && (from === 'fa' ? thenTo(known, time.text) : withStart(known, time.text))
    if (timed) return timed
    if (from === 'en') break
  }
  for (let at = 1; at < words.length && from === 'en'; at++) {
    const last = timeAt(words, at, from)
    const said = last?.next === words.length && !isSpan(last.text) && rest(words.slice(0, at))
    // "I'm sorry for what I said yesterday": it was said then.
    if (
      said &&
      /^(دیروز|دیشب|پریروز)|(گذشته|پیش)$/.test(last!.text) &&
      formOf(
        said
          .replace(/[.!؟]$/, '')
          .split(' ')
          .at(-1)!,
      )?.tense === 'present'
    )
      return undefined
    // "Our teacher is sick, so there is no class tomorrow": that is when only one of both is so.
    const verbs = said ? said.split(/[ .،!؟]+/).filter((word) => /[مدتی]$/.test(word) && formOf(word)) : []
    if (said && / و |، /.test(said) && verbs.length > 1) return undefined
    if (said) return withStart(said, last!.text)
  }
  return undefined
}

/** "فکر کنم سرما خورده‌ام", "I think I have a cold" */
function withOpening(words: readonly Token[], from: Language, read: Read): string | undefined {
  const last = from === 'fa' ? formOf(words.at(-1)?.plain ?? '') : undefined
  const isOrder = last?.tense === 'wish' && /^[14]$/.test(`${last.person}`)
  for (let length = Math.min(words.length - 1, 8); length > 0; length--) {
    const opening = booksOf(from).openings.translate(words.slice(0, length))
    // «گفتند صبر کن»: they said to wait.
    if (isOrder && opening && / said(?: that)?$/.test(opening)) return undefined
    const known = opening && read(words.slice(length))
    if (known) return `${opening} ${from === 'fa' ? inside(known) : known}`
  }
  return undefined
}

/** "اگر وقت داری، به من زنگ بزن", "Call me when you arrive" */
function withClause(words: readonly Token[], from: Language, read: Read): string | undefined {
  const { clauses, starts } = booksOf(from)
  const isStart = (at: number) => starts.has(words[at]?.plain ?? '')
  for (let length = words.length - 1; length > 0 && isStart(0); length--) {
    const clause = clauses.translate(words.slice(0, length))
    const known = clause && read(words.slice(length))
    // "از وقتی آمدم مریضم"
    if (known && clause.startsWith('since ') && !/\b(have|has|cannot)\b/.test(known)) return undefined
    if (known) return from === 'fa' ? `${clause}, ${inside(known)}` : inPersian(clause, known)
  }
  for (let at = 1; at < words.length; at++) {
    const clause = isStart(at) ? clauses.translate(words.slice(at)) : undefined
    const known = clause && read(words.slice(0, at))
    if (known) return from === 'fa' ? withEnd(known, clause) : inPersian(clause, known)
  }
  return undefined
}

/** A condition stands first: "وقتی رسیدی، زنگ بزن"; how long something lasts doesn't: "بمان تا برگردم". */
const inPersian = (clause: string, sentence: string) =>
  clause.startsWith('تا ') ? withEnd(sentence, clause) : `${clause}، ${sentence}`

const roleOf = ({ plain }: Token) => {
  const noun = nounOf(plain)
  return noun && isSomebody(noun.en) ? 'person' : plain
}

const isOver = /yesterday|\blast\b|this morning|\bago$/

/** What is so "since yesterday" has been so; what has happened happened "yesterday". */
function thenTo(sentence: string, time: string): string | undefined {
  const isSince = time.startsWith('since ') || (time.startsWith('from ') && isOver.test(time))
  // "صبح‌ها قهوه می‌خورم" tells what one always does.
  const isHabit = /^every|(morn|even)ings|afternoons|^on .*s$| a (day|week|month)$|^at night$/.test(time)
  if (isHabit && / will | (is|are|am) \w+ing\b/.test(sentence)) return undefined
  if (/^(tomorrow|the day after|next |on )/.test(time) && /^It is (rain|snow)ing\b/.test(sentence))
    return withEnd(sentence.replace(/^It is (\w+)ing/, 'It will $1'), time)
  if (!isSince) {
    const past = isOver.test(time) ? sentence.replace(/ (?:has|have) (\w+)\b/, inPast) : sentence
    return isOver.test(time) && / (has|have) been | would like /.test(past) ? undefined : withEnd(past, time)
  }
  const lasting = sentence
    .replace(
      /^(.*?) (is|am|are)( not)? /,
      (_, who, be, not = '') => `${who} ${be === 'is' ? 'has' : 'have'}${not} been `,
    )
    .replace(/^((?:I|We|They|You) have|.* has) (?=(?:a|an|no) )/, '$1 had ')
    .replace(/^(I|We) feel /, '$1 have been feeling ')
    .replace(/^(.* )hurts$/, '$1has been hurting')
  return lasting === sentence ? undefined : withEnd(lasting, time.replace(/^from/, 'since'))
}

const inPast = (whole: string, participle: string) => {
  const form = englishFormOf(participle)
  return form ? ` ${pastOf(form.verb)}` : whole
}

/** «تا فردا صبر کنید», «ده دقیقه دیگه صبر کنید»: as long as that. */
const lastingTo = (time: string) =>
  time.replace(/^by /, 'until ').replace(/^in (?=\w+ (?:minute|hour|day|week|month)s?$)/, 'for another ')

const withEnd = (sentence: string, time: string) => {
  const lasts = /^(?:please )?(?:wait|stay|rest|sleep|hold on)\b/i.test(sentence)
  return sentence.replace(/[.!?؟]?$/, (end) => ` ${lasts ? lastingTo(time) : time}${end}`)
}

/** "لطفاً تا دوشنبه بفرستید" */
const withStart = (sentence: string, time: string) =>
  sentence.replace(
    /^(لطفاً |او (?!را )|\S+ که |امیدواری?م )?/,
    `$1${time === 'شب‌ها' && !sentence.includes('می‌') ? 'شب' : time} `,
  )

/** Within a sentence only names begin with a capital. */
export const inside = (text: string) =>
  text.replace(/^\p{Lu}\p{Ll}*(?![\p{L}.])/u, (word) =>
    word === 'I' || englishNameOf(word.toLowerCase()) ? word : word.toLowerCase(),
  )

export const knownGreeting = (tokens: readonly Token[], from: Language): string | undefined =>
  booksOf(from).greetings.translate(comparable(tokens, from))
