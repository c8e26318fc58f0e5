import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { fragment, withoutEnd } from './fragments.ts'
import { fromEnglish } from './from-english/from-english.ts'
import { isSound } from './from-english/is-sound.ts'
import { Discourse } from './from-persian/discourse.ts'
import { fromPersian } from './from-persian/from-persian.ts'
import { inTheirYears } from './from-persian/in-words.ts'
import { isEnglish } from './from-persian/is-english.ts'
import { asPeopleSay, inUsualWords } from './from-persian/wordings.ts'
import { beginsVerb, englishFormOf } from './grammar/english-verbs.ts'
import { englishAdjectiveOf, englishNounOf } from './grammar/english-words.ts'
import { isPair } from './grammar/joined-nouns.ts'
import { writtenInFull } from './grammar/persian-spoken.ts'
import { isWrittenDenial, verbFormOf } from './grammar/persian-verbs.ts'
import { adjectiveOf, nounOf } from './grammar/persian-words.ts'
import { joinWords, type Token, toEnglishSigns, toPersianSigns } from './grammar/tokens.ts'
import { inside, knownGreeting, knownSentence, tokensIn } from './phrases/known-sentences.ts'
import { isAsked } from './phrases/same-words.ts'
import { unknownIn } from './unknown-words.ts'
import { type Language, readWords } from './words/read-words.ts'
import * as smallWords from './words/small-words.ts'

interface Made {
  /** Nothing where a sentence isn't surely understood. */
  text?: string
  /** Words that stay as they are, or for which nothing came of it. */
  unknown: string[]
  isWordByWord: boolean
}

/** One sentence in the other language. */
export function translateSentence(sentence: string, from: Language, isLiteral: boolean, told = new Discourse()): Made {
  const [, body = '', written = ''] = /^(.*?)\s*([.!?؟…:،,؛;]*)$/su.exec(sentence)!
  const inSigns = from === 'fa' ? toEnglishSigns : toPersianSigns
  if (!/\p{L}/u.test(body.replace(/⟦\d+⟧/g, ''))) return { text: inSigns(sentence), unknown: [], isWordByWord: false }
  const bullet = /^[-–•*]\s+|^[\d۰-۹]+[.)]\s+/.exec(body)?.[0] ?? ''
  const tokens = withoutSpareComma(tokensIn(body.slice(bullet.length), from))
  // The tables of words are objects, which know this one by themselves.
  if (tokens.some(({ plain }) => plain in {})) return { unknown: unknownIn(tokens, from), isWordByWord: false }
  // Without a sign at its end it may be either.
  const isQuestion = isAsked(tokens, from, /[?؟]/.test(written) || (/[.!]/.test(written) ? false : undefined))
  const end = written || (isQuestion ? '؟' : '')

  // "milk, eggs and butter": phrases don't see the comma.
  const isList = from === 'en' && /\w , \w+ (and|or) \w+$/.test(tokens.map(({ plain }) => plain).join(' '))
  const known = isLiteral || isList ? undefined : knownSentence(tokens, from, isQuestion)
  const text =
    known ??
    (from === 'fa' ? byFrames(tokens, isQuestion === true, told) : undefined) ??
    (from === 'en' ? joined(tokens, from, isQuestion) : undefined) ??
    knownSentence(tokens, from, isQuestion) ??
    (isQuestion ? undefined : fragment(tokens, from)) ??
    announced(tokens, from, isQuestion)
  if (!text || !(from === 'en' ? isSound(text) : isEnglish(text)))
    return { unknown: unknownIn(tokens, from), isWordByWord: false }
  const own = /[.!?؟,،]+$/.exec(text)?.[0] ?? ''
  const sign = end.includes('!') || !own ? inSigns(end) : own
  const bare = joinWords([text.slice(0, text.length - own.length)])
  const said =
    (from === 'fa' ? asPeopleSay(inUsualWords(bare)) : bare) +
    (own && !text.endsWith('.m.') ? sign : own ? own + (isQuestion ? '?' : '') : inSigns(end))
  const foreign = from === 'fa' ? /[\p{Script=Arabic}\u200c]+/gu : /(?<!⟦)\b[a-z]+\b/gi
  return {
    text: inSigns(bullet) + said.replace(/\.m\.\./, '.m.').replace(/\bcan not\b/g, 'cannot'),
    unknown: said.match(foreign) ?? [],
    isWordByWord: known === undefined,
  }
}

/** "یک اتاق می‌خواهم، برای سه شب": what comes late belongs to the verb before it. */
function withoutSpareComma(tokens: Token[]): Token[] {
  const at = tokens.findLastIndex(({ plain }) => plain === ',')
  const isLate =
    /^(از|تا|برای|در|با|به|بدون)$/.test(tokens[at + 1]?.plain ?? '') &&
    verbFormOf(tokens[at - 1]?.plain ?? '') &&
    !tokens.slice(at).some(({ plain }) => verbFormOf(plain))
  return isLate ? tokens.toSpliced(at, 1) : tokens
}

/** "Warning: this product contains nuts." */
function announced(tokens: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  const at = from === 'en' ? tokens.findIndex(({ plain }) => plain === ':') : -1
  if (at < 1 || at > 4 || at === tokens.length - 1) return undefined
  const title = fragment(tokens.slice(0, at), from)
  const rest = tokens.slice(at + 1)
  const said = title && (withoutEnd(knownSentence(rest, from, isQuestion)) ?? joined(rest, from, isQuestion))
  return said && `${title}: ${said}`
}

/** A sentence with what people say before and after it: "سلام خسته نباشید، … ممنون". */
function joined(tokens: readonly Token[], from: Language, hasSign: boolean | undefined): string | undefined {
  // Persian has «او» for both.
  if (['he', 'she'].every((word) => tokens.some(({ plain }) => plain === word))) return undefined
  const isQuestion = isAsked(tokens, from, hasSign)
  const known = (part: readonly Token[], asks: boolean | undefined) => {
    const text = withoutEnd(knownSentence(part, from, asks))
    return from === 'en' && text && isCasual(text) ? undefined : text
  }
  const inSentence = (text: string | undefined) => text && (from === 'fa' ? inside(text) : text)
  const whole =
    (from === 'en' ? byGrammar(tokens, from, isQuestion === true) : undefined) ??
    inTwo(
      tokens,
      from,
      (left) => known(left, false),
      (right) => inSentence(known(right, isQuestion)),
    ) ??
    byGrammar(tokens, from, isQuestion === true) ??
    // "وقتی رسیدم خانه، ظرف‌ها را می‌شویم"
    knownSentence(tokens, from, isQuestion, (part) => byGrammar(part, from, isQuestion === true))
  if (whole) return whole
  const comma = from === 'fa' ? ', ' : '، '
  const isComma = (token: Token | undefined) => token?.plain === ','
  const inner = (rest: readonly Token[]) => inSentence(known(rest, isQuestion) ?? joined(rest, from, isQuestion))
  for (let length = Math.min(tokens.length - 1, 10); length > 0; length--) {
    // "Thank you for everything you did" says what for.
    if (
      from === 'en' &&
      tokens[length]?.plain === 'for' &&
      /^thank(s| you)/.test(`${tokens[0]!.plain} ${tokens[1]!.plain}`)
    )
      continue
    const greeting = knownGreeting(tokens.slice(0, length), from)
    const rest = greeting && inner(tokens.slice(isComma(tokens[length]) ? length + 1 : length))
    // "آقای رضایی امروز مرخصی هستند" tells of him, and "استاد زبانم" is the one who teaches it.
    const isCalled = greeting && from === 'fa' && !isComma(tokens[length]) && title.test(greeting)
    const said = isCalled ? nounOf(tokens[length]!.plain) : undefined
    // "Thank you for everything you did"
    if (rest && from === 'en' && tokens[length - 1]!.plain === 'everything' && !isComma(tokens[length]))
      return undefined
    if (rest && isCalled && (!aboutUs.test(rest) || (said && isPair('teacher', said.en)))) return undefined
    if (rest) return `${greeting.replace(/[،,]$/, '')}${comma}${rest}`
  }
  for (let at = 1; at < tokens.length; at++) {
    // "since yesterday morning" greets nobody.
    if (/^(morning|afternoon|evening|night)$/.test(tokens[at]!.plain)) continue
    const greeting = knownGreeting(tokens.slice(at), from)
    const rest = greeting && inner(tokens.slice(0, isComma(tokens[at - 1]) ? at - 1 : at))
    if (rest) return `${rest}${comma}${greeting.replace(/^[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())}`
  }
  return (
    inTwo(tokens, from, (left) => known(left, false) ?? byGrammar(left, from, false), inner) ??
    runTogether(tokens, from, isQuestion)
  )
}

/** Sentences without a sign between them: "نگران نباش دکتر گفت چیز مهمی نیست". */
function runTogether(tokens: readonly Token[], from: Language, isQuestion: boolean | undefined): string | undefined {
  for (let at = tokens.length - 1; at > 0; at--) {
    const isEnd =
      from === 'fa' ? verbFormOf(tokens[at - 1]!.plain) : /^(i|we|please|can|could|thanks)$/.test(tokens[at]!.plain)
    // "نمی‌دانم کجاست", "I hope it is ready"
    if (!isEnd || tokens.slice(0, at).some(({ plain }) => leading.test(plain))) continue
    const rest = tokens.slice(at)
    const known = {
      left: knownSentence(tokens.slice(0, at), from, undefined),
      right: knownSentence(rest, from, isQuestion),
    }
    // One of them at least is known for sure.
    const left = known.left ?? (known.right && at > 1 ? byGrammar(tokens.slice(0, at), from, false) : undefined)
    const right =
      left &&
      (known.right ??
        runTogether(rest, from, isQuestion) ??
        (rest.length > 1 ? byGrammar(rest, from, isQuestion === true) : undefined))
    if (right && !/\bhave time$/.test(left))
      return `${left.replace(/(?<![.!?؟])$/, '.')} ${right.replace(/^[a-z]/, (letter) => letter.toUpperCase())}`
  }
  return undefined
}

/** They say something of what follows. */
const leading =
  /^(ن?می(دان|دون|گ|خوا|تو|بین|فهم).*|گفت.*|بگ.*|دید.*|شنید.*|فکر|معلوم|یاد.*|امیدوار.*|مطمین.*|خوشحال.*|متاسف.*|حیف|مهم|که|اگر|وقتی|چون|think|know|hope|say|said|tell|sure|glad|happy|sorry|because|if|that|when|where|what|let|and|but|or|to|than|as|anything|something|everything)$/

const title = /^(Mr|Ms|Mrs|Dr|Professor|Doctor|Engineer|Sir|Madam)\b/

const aboutUs = /\b(I|my|me|we|our|us|you|your)\b/i

type Read = (tokens: readonly Token[]) => string | undefined

/** "نان خریدم، ولی شیر نداشتند" */
function inTwo(tokens: readonly Token[], from: Language, readLeft: Read, readRight: Read): string | undefined {
  for (const [at, { plain }] of tokens.entries()) {
    const joint = joints[from].get(plain)
    // "Thank you for your patience and help"
    if (from === 'en' && plain === 'and' && at === tokens.length - 2) continue
    if (from === 'en' && ((plain !== ',' && isOneSentence(tokens, at)) || (plain === 'so' && isHow(tokens[at + 1]))))
      continue
    if (at === 0 || (plain !== ',' && !/^(and|but|so|because)$/.test(joint?.en ?? ''))) continue
    // "…, when do you open?" asks.
    const start = plain === ',' && joints[from].has(tokens[at + 1]?.plain ?? '') ? at + 1 : at
    const found = joints[from].get(tokens[start]?.plain ?? '')
    const next = found?.en === 'when' ? undefined : found
    const left = readLeft(tokens.slice(0, at))
    const right = left && readRight(tokens.slice(next ? start + 1 : at + 1))
    const comma = plain === ',' || next?.en !== 'and' ? (from === 'fa' ? ',' : '،') : ''
    if (right)
      return `${comma ? left.replace(/[،,]$/, '') : left}${comma} ${next ? `${next[from === 'fa' ? 'en' : 'fa']} ` : ''}${right}`
  }
  return undefined
}

/** «زنگ بزن» doesn't go with «اگر وقت دارید». */
const isCasual = (text: string): boolean => verbFormOf(text.split(' ').at(-1)!)?.person === 1

const isBase = (token: Token | undefined): boolean =>
  token !== undefined &&
  (token.plain === 'be' ||
    englishFormOf(token.plain)?.form === 'base' ||
    (beginsVerb(token.plain) && !englishNounOf(token.plain)))

/** "so much", "so cold" */
const isHow = (token: Token | undefined): boolean =>
  token !== undefined && (/^(much|many|far|long)$/.test(token.plain) || englishAdjectiveOf(token.plain) !== undefined)

/** "Let's meet and talk", "We will stay and have lunch": what follows asks nobody for anything. */
const isOneSentence = (tokens: readonly Token[], at: number): boolean =>
  isBase(tokens[at + 1]) &&
  tokens[at + 1]!.plain !== 'thank' &&
  tokens[0]!.plain !== 'please' &&
  (tokens[0]!.plain === 'let' || !isBase(tokens[0]))

const joints = { fa: readWords(smallWords.conjunctions, 'fa'), en: readWords(smallWords.conjunctions, 'en') }

/** By what each verb asks for, as long as nothing sure got lost or turned round. */
function byFrames(written: readonly Token[], isQuestion: boolean, told: Discourse): string | undefined {
  const tokens = inTheirYears(written)
  const text = fromPersian(tokens, isQuestion, told)
  return text &&
    isTrue(
      writtenInFull(tokens)
        .replace(kindWords, '')
        .replace(/ نیست(?= |$)/, (no) => (/ missing\b/.test(text) ? '' : no)),
      text.replace(/ or not$/, '').replace(/\ba hundred thousand\b/, '100 thousand'),
    )
    ? text
    : undefined
}

/** They deny nothing, nor does «نشون بدید». */
const kindWords =
  /نمی\u200cشوند(?= (?:ب|ن|می\u200c)?د)|خسته نباش\S*|دست\S*(?: شما)? درد ن(?:می\u200c)?کن\S*|قابل\S* ندار\S*|مرخصی بدون حقوق/g

const isTrue = (source: string, text: string) =>
  whatIsWrong('same', withoutPlaces(source), withoutPlaces(text)).length === 0

/** Put together from its words, as long as nothing sure got lost or turned round. */
function byGrammar(tokens: readonly Token[], from: Language, isQuestion: boolean): string | undefined {
  if (from === 'fa') return undefined
  const text = fromEnglish(tokens, isQuestion)
  const source = tokens.map(({ written }) => written).join(' ')
  // «بازی بازی می‌کنم»
  if (text && /(?:^| )(\S{2,})(?: را)? \1(?= |$)/.test(text)) return undefined
  // "whether it is open" denies nothing.
  // "Stop smoking": «دیگر سیگار نکشید»
  const asSaid = source
    .replace(/^unless\b/i, 'if not')
    // "out of paper": «کاغذ ندارد»
    .replace(/\bout of (?=\w)/i, (way) => (text && /(?:^| )ندار/.test(text) ? 'not ' : way))
    .replace(/\bsold out\b/i, (way) => (text?.includes(' بلیت ندا') ? 'not' : way))
  const told = text?.includes('دیگر') ? asSaid.replace(/\bstop(?:s|ped)?(?= \w+ing\b)/gi, 'not') : asSaid
  // «هر دوی پسرهایم» counts nobody.
  const shown = text
    ?.replace(/ یا نه(?= |$|،)|هر دوی?(?= )/g, '')
    .replace('فرداست', 'فردا است')
    .replace(/(?<=^| )ن\S+/g, (word) =>
      isWrittenDenial(word) || (/(م|ید|ند)$/.test(word) && verbFormOf(word)?.isNegative && !adjectiveOf(word))
        ? 'نیست'
        : word,
    )
  return text && shown && isTrue(told, shown) ? text : undefined
}

/** The numbers of what is put back into a translation later are none of its own. */
const withoutPlaces = (text: string) => text.replace(/⟦\d+⟧/g, '')
