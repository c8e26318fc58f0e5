import { isMass, isSomebody } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import { verbAs } from './frames.ts'

/** What English says in a way of its own, and how the reader of clauses takes it. */
const ways: [RegExp, string][] = [
  [/\b(kilo|centi|milli)?metre(s?)\b/g, '$1meter$2'],
  [/\b(learn|burn|spoil|spell|dream|leap)t\b/g, '$1ed'],
  [/\ba fortnight\b/, 'two weeks'],
  [/\b(a lot of|many|some|so many) things to do\b/, '$1 work'],
  [/\bor walk$/, 'or go on foot'],
  [/\b(could not|can not) get up$/, '$1 stand up'],
  [/\blike it here\b/, 'like this place'],
  [/\bneeds? a haircut\b/, 'have to have a haircut'],
  [/^have you got the /, 'do you have the '],
  [/\b(?:just )?(?:a)?round the corner\b/, 'near here'],
  [/^there (is|are) no more (\w+)$/, 'there $1 no $2 left'],
  [/\b(house|flat|live|lives|living|farm) in the country\b/, '$1 in the countryside'],
  [/\bduring the whole\b/, 'throughout the'],
  [/\b(a lot of|much|some|more) work to do\b/, '$1 work'],
  [/\bi (?:suppose|guess|reckon) (?=\w)/, 'i think '],
  [/\bin here\b/, 'here'],
  [/\bneeds? (clean|wash|repair|paint|iron|fix|mend|water)ing\b/, 'needs to be $1ed'],
  [/\bneeds? cutting\b/, 'needs to be cut'],
  [/\bneeds? changing\b/, 'needs to be changed'],
  [/\bin spite of\b/, 'despite'],
  [/\bfor an? (?=(?:headache|toothache|cold|cough|sore throat|stomach ache|fever)\b)/, 'for '],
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
  [/^in my (?:view|opinion) ,? ?/, 'i think '],
  [/^(we|you|they) are all /, 'all of $1 are '],
  [/^all of we\b/, 'all of us'],
  [/^all of they\b/, 'all of them'],
  [/\ba drink of water\b/, 'a glass of water'],
  [/\bput (.+) in order$/, 'sort $1'],
  [/\bhelp (\w+) with (?:that|this|it)\b/, 'help $1'],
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
      noun &&
      !noun.isPlural &&
      !isMass(noun.en) &&
      !verbAs(plain, 'past') &&
      !englishAdjectiveOf(plain) &&
      !isSomebody(noun.en) &&
      place > 0 &&
      tokens[place - 1]!.plain !== 'to'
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
