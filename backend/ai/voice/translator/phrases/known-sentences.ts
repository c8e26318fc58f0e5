import { amountAt } from '../grammar/amounts.ts'
import { englishThingsAt } from '../grammar/english-phrases.ts'
import { englishThing, isAlone, isBare, people } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNameOf, spelledOut } from '../grammar/english-words.ts'
import type { Thing } from '../grammar/meaning.ts'
import { persianThingsAt } from '../grammar/persian-things.ts'
import { persianTokens } from '../grammar/persian-tokens.ts'
import { adjectiveOf, nameOf } from '../grammar/persian-words.ts'
import { englishTokens, isMark, isNumber, type Token, toPersianSigns } from '../grammar/tokens.ts'
import { persianThing } from '../grammar/write-persian.ts'
import type { Language } from '../words/read-words.ts'
import { everyday, greetings } from './everyday.ts'
import { type Gap, PhraseBook } from './phrase-book.ts'
import { sampleSentences } from './sample-texts.ts'
import { clockOf, countOf, momentOf, whenOf } from './when.ts'

export const tokensIn = (sentence: string, from: Language): Token[] =>
  from === 'fa' ? persianTokens(sentence) : englishTokens(spelledOut(sentence))

const titles = /^(آقای|خانم|دکتر|مهندس|استاد|mr|mrs|ms|dr|professor)$/
const colors = /^(white|black|red|blue|green|yellow|orange|pink|gray|grey|brown|purple|navy blue|gold|silver|cream)$/
const family =
  /^(father|mother|brother|sister|son|daughter|boy|girl|wife|husband|spouse|grandfather|grandmother|uncle|aunt|child|friend)$/
const pains = /^(fever|cold|headache|toothache|stomach ache|sore throat|cough|back pain)$/
const thanked =
  /^(help|cooperation|patience|reply|answer|email|message|letter|call|purchase|order|support|attention|time|visit|payment|invitation|gift|work|tracking|trust|feedback|kindness|guidance|service|services|flower|food|dinner|photo|advice|effort|response|information|interest|understanding|hospitality|follow-up)$/

/** What may stand in the gaps of known sentences; whatever doesn't surely fit is none of them. */
function gapsFrom(from: Language): Record<string, Gap> {
  const things = from === 'fa' ? persianThingsAt : englishThingsAt
  const whole = (tokens: readonly Token[]): Thing | undefined =>
    things(tokens, 0).find(({ next }) => next === tokens.length)?.thing
  const written = (thing: Thing | undefined, role: 'subject' | 'object' = 'object') =>
    thing && (from === 'fa' ? englishThing(thing, role, true) : persianThing(thing))
  const only =
    (fits: RegExp): Gap =>
    (tokens) => {
      const thing = whole(tokens)
      if (!thing || !fits.test(thing.en) || !isAlone({ ...thing, owner: undefined })) return undefined
      return from === 'fa'
        ? englishThing({ ...thing, owner: { ...thing, person: 0, qualities: [] } }).slice(3)
        : thing.fa
    }
  return {
    n: countOf(from),
    when: (tokens) => whenOf(tokens, from),
    moment: (tokens) => momentOf(tokens, from),
    clock: clockOf(from),
    money: (tokens) => {
      const thing = amountAt(tokens, 0, from)?.isMoney ? whole(tokens) : undefined
      return thing?.isKept ? written(thing) : undefined
    },
    percent: (tokens) => {
      const amount = amountAt(tokens, 0, from)
      return amount && !amount.isMoney && amount.next === tokens.length
        ? amount.pair[from === 'fa' ? 'en' : 'fa']
        : undefined
    },
    code: ([token, ...more]) => {
      if (!token || more.length > 0 || !(isMark(token) || isNumber(token))) return undefined
      return from === 'fa' ? token.plain : toPersianSigns(token.plain)
    },
    name: (tokens) => {
      if (tokens.length > 3) return undefined
      if (tokens.length > 1 && titles.test(tokens[0]!.plain)) return written(whole(tokens))
      const names = tokens.map((token) =>
        isMark(token) ? token.plain : from === 'fa' ? nameOf(token.plain)?.en : englishNameOf(token.plain)?.fa,
      )
      return names.every(Boolean) ? names.join(' ') : undefined
    },
    titled: (tokens) =>
      tokens.length > 1 && titles.test(tokens[0]!.plain) && whole(tokens)?.isKept ? written(whole(tokens)) : undefined,
    town: ([token, ...more]) => {
      const name =
        token && more.length === 0
          ? from === 'fa'
            ? nameOf(token.plain)?.en
            : englishNameOf(token.plain)?.fa
          : undefined
      return name
    },
    place: (tokens) => {
      const thing = whole(tokens)
      return thing?.person === undefined && !people.test(thing?.en ?? '') ? written(thing) : undefined
    },
    thing: (tokens) => {
      const thing = whole(tokens)
      const isSure =
        thing &&
        thing.person === undefined &&
        !/^\d/.test(thing.en) &&
        thing.before?.en !== 'no' &&
        !/^هیچ/.test(thing.fa)
      return isSure ? written(thing, 'subject') : undefined
    },
    noun: (tokens) => {
      const thing = whole(tokens)
      return thing && isBare(thing) && !thing.isOne && !thing.isCertain
        ? from === 'fa'
          ? thing.en
          : thing.fa
        : undefined
    },
    color: ([token, ...more]) => {
      const color =
        token && more.length === 0
          ? from === 'fa'
            ? adjectiveOf(token.plain)
            : englishAdjectiveOf(token.plain)
          : undefined
      return color && colors.test(color.en) ? color[from === 'fa' ? 'en' : 'fa'] : undefined
    },
    kin: only(family),
    pain: only(pains),
    thanks: (tokens) => {
      const thing = whole(tokens)
      const last = thing?.also?.thing ?? thing
      return thing && thanked.test(thing.en) && thanked.test(last!.en)
        ? written({ ...thing, isCertain: true })
        : undefined
    },
  }
}

const books = new Map<Language, { sentences: PhraseBook; greetings: PhraseBook }>()

function booksOf(from: Language) {
  const known = books.get(from)
  if (known) return known
  const tokensOf = (text: string) => tokensIn(text, from)
  const gaps = gapsFrom(from)
  const made = {
    sentences: new PhraseBook(everyday + sampleSentences, from, tokensOf, gaps),
    greetings: new PhraseBook(greetings, from, tokensOf, gaps),
  }
  books.set(from, made)
  return made
}

const isWord = ({ plain }: Token) => /[\p{L}\d⟦$€£%]/u.test(plain)

/** The translation of a sentence that somebody has translated before, without the sign that ends it. */
export const knownSentence = (tokens: readonly Token[], from: Language): string | undefined =>
  booksOf(from).sentences.translate(tokens.filter(isWord)) ?? knownGreeting(tokens, from)

export const knownGreeting = (tokens: readonly Token[], from: Language): string | undefined =>
  booksOf(from).greetings.translate(tokens.filter(isWord))
