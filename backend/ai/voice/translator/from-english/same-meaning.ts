import { isMass } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import { verbAs } from './frames.ts'

/** What English says in a way of its own, and how the reader of clauses takes it. */
const ways: [RegExp, string][] = [
  [/^(we .*)\band thank you for /, '$1and we are thankful for '],
  [/^i am writing to (?=apply|complain|ask|request|invite|thank|inform)/, 'i would like to '],
  [/(^|, |and |but )(?:thank you|thanks)(?: very much| so much| a lot| again)? for /, '$1i am thankful for '],
  [/^(?:can|could|may) (?:i|we) (?:please )?(?:have|get) (?=.*)/, 'could you give me '],
  [/^congratulations on /, 'i congratulate you on '],
  [/^sorry (for|about) /, 'i am sorry $1 '],
  [/\bacross (?:the street )?from\b/, 'opposite'],
  [/\bany time\b/, 'at any time'],
  [/\bat at any\b/, 'at any'],
  [/\b(have|has) not got\b/, 'do not have'],
  [/\b(have|has) got (?=(?:an?|any|some|the|my|no|two|three|lots)\b)/, '$1 '],
  [/^(?:anyone|anybody) can /, 'everyone can '],
  [/\bhave nothing to do\b/, 'have no work'],
  [/\ban? (friend|colleague|neighbou?r|cousin|student|customer) of (?:mine)\b/, 'one of my $1s'],
  [/\blet (?:out )?(the|my|your|our) (dog|cat)(?: out)?$/, 'let $1 $2 go out'],
  [/^here is /, 'this is '],
  [/^here are /, 'these are '],
  [/\b(about|almost|nearly) an? (?=(?:hour|week|month|year|minute|kilo)\b)/, '$1 one '],
  [/^which of /, 'which one of '],
  [/^how many (.+?) (are|were) there\b/, 'how many $1 $2'],
  [/\bhow about\b/, 'how is'],
  [/\b(in order|so as) to\b/, 'to'],
  [/\ba bit\b/, 'a little'],
  [/\bto (hear|know) from you\b/, 'to receive your answer'],
]

/** "I lost my umbrella and need a new one": an umbrella, as long as nothing else has been named. */
function withNouns(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(
    ({ plain }, place) =>
      plain === 'one' &&
      (englishAdjectiveOf(tokens[place - 1]?.plain ?? '') || /^(another|next)$/.test(tokens[place - 1]?.plain ?? '')),
  )
  if (at < 0) return tokens
  const named = tokens.slice(0, at).filter(({ plain }, place) => {
    const noun = englishNounOf(plain)
    return (
      noun && !noun.isPlural && !isMass(noun.en) && !verbAs(plain, 'past') && !englishAdjectiveOf(plain) && place > 0
    )
  })
  return named.length === 1 ? tokens.with(at, named[0]!) : tokens
}

/** The same tokens, with such ways of speaking in plainer words. */
export function inPlainWords(written: readonly Token[]): readonly Token[] {
  const tokens = withNouns(written)
  const text = tokens.map(({ plain }) => plain).join(' ')
  const plain = ways.reduce((changed, [way, words]) => changed.replace(way, words), text)
  if (plain === text) return tokens
  const row = plain.split(' ')
  const ends = tokens.length
  // What hasn't changed keeps how it was written, names above all.
  return row.map((word, at) => {
    const fromEnd = tokens[ends - (row.length - at)]
    if (tokens[at]?.plain === word) return tokens[at]
    return fromEnd?.plain === word ? fromEnd : englishTokens(word)[0]!
  })
}
