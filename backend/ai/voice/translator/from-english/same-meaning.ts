import { isMass } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import { verbAs } from './frames.ts'

/** What English says in a way of its own, and how the reader of clauses takes it. */
const ways: [RegExp, string][] = [
  [/(^|, |and |but )(?:thank you|thanks)(?: very much| so much| a lot| again)? for /, '$1i am thankful for '],
  [/^(?:can|could|may) (?:i|we) (?:please )?(?:have|get) (?=.*)/, 'could you give me '],
  [/^congratulations on /, 'i congratulate you on '],
  [/^sorry (for|about) /, 'i am sorry $1 '],
  [/\bacross (?:the street )?from\b/, 'opposite'],
  [/\bany time\b/, 'at any time'],
  [/\bat at any\b/, 'at any'],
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
