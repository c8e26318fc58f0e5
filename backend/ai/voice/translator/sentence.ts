import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { englishThingsAt } from './grammar/english-phrases.ts'
import { englishThing } from './grammar/english-things.ts'
import { englishToPersian } from './grammar/english-to-persian.ts'
import { englishFormOf } from './grammar/english-verbs.ts'
import { englishAdjectiveOf, englishNameOf, englishNounOf } from './grammar/english-words.ts'
import { isUnknown, persianThingsAt } from './grammar/persian-things.ts'
import { persianToEnglish } from './grammar/persian-to-english.ts'
import { verbFormOf } from './grammar/persian-verbs.ts'
import { adjectiveOf } from './grammar/persian-words.ts'
import { joinWords, type Token, toEnglishSigns, toPersianSigns } from './grammar/tokens.ts'
import { persianThing } from './grammar/write-persian.ts'
import { knownGreeting, knownSentence, tokensIn } from './phrases/known-sentences.ts'
import { whenOf } from './phrases/when.ts'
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
export function translateSentence(sentence: string, from: Language, isLiteral: boolean): Made {
  const [, body = '', end = ''] = /^(.*?)\s*([.!?؟…:،,؛;]*)$/su.exec(sentence)!
  const inSigns = from === 'fa' ? toEnglishSigns : toPersianSigns
  if (!/\p{L}/u.test(body.replace(/⟦\d+⟧/g, ''))) return { text: inSigns(sentence), unknown: [], isWordByWord: false }
  const bullet = /^[-–•*]\s+|^[\d۰-۹]+[.)]\s+/.exec(body)?.[0] ?? ''
  const tokens = tokensIn(body.slice(bullet.length), from)
  const isQuestion = /[?؟]/.test(end)

  const known = isLiteral ? undefined : knownSentence(tokens, from)
  const text = known ?? joined(tokens, from, isQuestion) ?? knownSentence(tokens, from) ?? fragment(tokens, from)
  if (!text) return { unknown: unknownIn(tokens, from), isWordByWord: false }
  const own = /[.!?؟,،]+$/.exec(text)?.[0] ?? ''
  const sign = end.includes('!') || !own ? inSigns(end) : own
  const said =
    joinWords([text.slice(0, text.length - own.length)]) + (own && !text.endsWith('.m.') ? sign : own || inSigns(end))
  const foreign = from === 'fa' ? /[\p{Script=Arabic}\u200c]+/gu : /(?<!⟦)\b[a-z]+\b/gi
  return {
    text: inSigns(bullet) + said.replace(/\.m\.\./, '.m.').replace(/\bcan not\b/g, 'cannot'),
    unknown: said.match(foreign) ?? [],
    isWordByWord: known === undefined,
  }
}

/** A sentence with what people say before and after it: "سلام خسته نباشید، … ممنون". */
function joined(tokens: readonly Token[], from: Language, isQuestion: boolean): string | undefined {
  const whole = byGrammar(tokens, from, isQuestion)
  if (whole) return whole
  const comma = from === 'fa' ? ', ' : '، '
  const isComma = (token: Token | undefined) => token?.plain === ','
  const inner = (rest: readonly Token[]) => {
    const text = withoutEnd(knownSentence(rest, from)) ?? joined(rest, from, isQuestion)
    return text && (from === 'fa' ? inside(text) : text)
  }
  for (let length = Math.min(tokens.length - 1, 10); length > 0; length--) {
    const greeting = knownGreeting(tokens.slice(0, length), from)
    const rest = greeting && inner(tokens.slice(isComma(tokens[length]) ? length + 1 : length))
    if (rest) return `${greeting}${comma}${rest}`
  }
  for (let at = 1; at < tokens.length; at++) {
    const greeting = knownGreeting(tokens.slice(at), from)
    const rest = greeting && inner(tokens.slice(0, isComma(tokens[at - 1]) ? at - 1 : at))
    if (rest) return `${rest}${comma}${greeting.replace(/^[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())}`
  }
  for (const [at, { plain }] of tokens.entries()) {
    const joint = joints[from].get(plain)
    if (at === 0 || (plain !== ',' && !/^(and|but|so|because)$/.test(joint?.en ?? ''))) continue
    const start = plain === ',' && joints[from].has(tokens[at + 1]?.plain ?? '') ? at + 1 : at
    const next = joints[from].get(tokens[start]?.plain ?? '')
    const [left, right] = [tokens.slice(0, at), tokens.slice(next ? start + 1 : at + 1)]
    const first = withoutEnd(knownSentence(left, from)) ?? byGrammar(left, from, false)
    const second = first && inner(right)
    const word = next ? ` ${next[from === 'fa' ? 'en' : 'fa']} ` : ' '
    if (second) return `${first}${plain === ',' || next?.en !== 'and' ? comma.trim() : ''}${word}${second}`
  }
  return undefined
}

const joints = { fa: readWords(smallWords.conjunctions, 'fa'), en: readWords(smallWords.conjunctions, 'en') }

/** Within a sentence only names begin with a capital. */
const inside = (text: string) =>
  text.replace(/^\p{Lu}\p{Ll}*(?![\p{L}.])/u, (word) =>
    word === 'I' || englishNameOf(word.toLowerCase()) ? word : word.toLowerCase(),
  )

/** Put together from its words, as long as nothing sure got lost or turned round. */
function byGrammar(tokens: readonly Token[], from: Language, isQuestion: boolean): string | undefined {
  const text = from === 'fa' ? persianToEnglish(tokens, isQuestion) : englishToPersian(tokens, isQuestion)
  const source = tokens.map(({ written }) => written).join(' ')
  return text && whatIsWrong('same', withoutPlaces(source), withoutPlaces(text)).length === 0 ? text : undefined
}

/** The numbers of what is put back into a translation later are none of its own. */
const withoutPlaces = (text: string) => text.replace(/⟦\d+⟧/g, '')

const withoutEnd = (text: string | undefined) => text?.replace(/[.!?؟]+$/, '')

/** A title or an entry of a list: "ارسال رایگان", "Monday at 10". */
function fragment(tokens: readonly Token[], from: Language): string | undefined {
  const things = from === 'fa' ? persianThingsAt(tokens, 0) : englishThingsAt(tokens, 0)
  const thing = things.find(({ next }) => next === tokens.length)?.thing
  if (thing && thing.person === undefined) {
    return from === 'fa' ? englishThing(thing, 'object', false).replace(/^(the|an?) /, '') : persianThing(thing)
  }
  const adjective =
    tokens.length === 1 &&
    (from === 'fa' ? adjectiveOf(tokens[0]!.plain)?.en : englishAdjectiveOf(tokens[0]!.plain)?.fa)
  return adjective || whenOf(tokens, from)
}

const allSmall = Object.values(smallWords).join('\n')
const small = { fa: readWords(allSmall, 'fa'), en: readWords(allSmall, 'en') }
const englishHelpers =
  /^(i|me|he|him|she|her|it|we|us|you|they|them|my|your|his|its|our|their|the|of|not|am|is|are|was|were|be|been|do|does|did|have|has|had|will|would|can|could|may|might|must|should|to|there|than)$/

const unknownIn = (tokens: readonly Token[], from: Language): string[] =>
  tokens
    .filter(({ plain, written }) => {
      if (!/^\p{L}/u.test(plain) || plain === 'را' || small[from].has(plain)) return false
      if (from === 'fa')
        return (
          isUnknown({ plain, written }) &&
          !verbFormOf(plain) &&
          !whenOf([{ plain, written }], 'fa') &&
          persianThingsAt([{ plain, written }], 0).length === 0
        )
      return (
        !englishHelpers.test(plain) &&
        !whenOf([{ plain, written }], 'en') &&
        !englishNounOf(plain) &&
        !englishAdjectiveOf(plain) &&
        !englishNameOf(plain) &&
        !englishFormOf(plain)
      )
    })
    .map(({ written }) => written)
