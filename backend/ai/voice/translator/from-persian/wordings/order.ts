/*
 * Moves words within an English clause to where English wants them, by catching the parts and
 * putting them back in another order. "This room for three people is small", in lower case,
 * becomes "this room is too small for three people". Many rows are tied to the start or end of the
 * clause, so that they leave longer clauses alone.
 */
import type { Wording } from './wording.ts'

const helper = 'can|could|should|will|did'

/** What stands elsewhere in an English clause than where Persian had it. */
export const order: readonly Wording[] = [
  [/\b(likes?|wants?) to (.+) a lot$/, 'really $1 to $2'],
  [
    /^(this|that|the) ([\w ]+) for (.+ people) is (?:too |very )?(small|big|large|short|narrow)$/,
    '$1 $2 is too $4 for $3',
  ],
  [
    /^(\w+) (?:people|person) (.+?) from (us|you|them|(?:my|our|your) \w+s)( .*)?$/,
    (_, count = '', does = '', whom = '', when = '') => `${count} of ${whom} ${does}${when ?? ''}`,
  ],
  [
    /\b(am|is|are|was|were) from ((?:your|our|my|the) (?:\w+ )?(?:customers|friends|students|members|neighbors|relatives|employees|colleagues|fans|followers))$/,
    '$1 one of $2',
  ],
  [
    /^the (shop|bakery|store|pharmacy|supermarket|cafe|restaurant) (has|sells|is|opens|closes)(.*) at the corner$/,
    'the $1 on the corner $2$3',
  ],
  [/^(the (?:last|first) (?:\w+ )?day(?: .*)?) (?:is|will be) (today|tomorrow)$/, '$2 is $1'],
  [/\ban? (\w+) (cheaper|bigger|smaller|better|larger|newer|longer|shorter)$/, 'a $2 $1'],
  [/^((?:liv|work|study|driv)ing) is (\w+) in (.+)$/, '$1 in $3 is $2'],
  [/\bis for (great|good|perfect|ideal) (\w+ing)\b/, 'is $1 for $2'],
  [/\bnothing is (?=(?:at|in|on)\b)/, 'there is nothing '],
  [/^(.+ tomans) (?:is|are) only in\b/, 'there are only $1 in'],
  [/^the (food|water|money|time) was low$/, 'there was not enough $1'],
  [/\bno place in (?=my|the|your)/, 'no room in '],
  [
    /\b(go|goes|gone|going|went) (up|down)(.*) or (?:low|high)$/,
    (_, go = '', way = '', when = '') => `${go} ${way} or ${way === 'up' ? 'down' : 'up'}${when}`,
  ],
  [/\ba discount a little$/, 'a small discount'],
  [/\b(drink|eat|add|pour) (water|tea|food|salt|milk|fruit) a little$/, '$1 some $2'],
  [/\b(made?|make) ((?:the|my|your|our) \w+) (\w+) a lot$/, '$1 $2 too $3'],
  [/\bgo to (play|walk|work|sleep) outside\b/, 'go outside to $1'],
  [/\b(neighbors|colleagues|friends|classmates|relatives|partners) together\b/, '$1'],
  // "Can I come tomorrow and try it on?"
  [new RegExp(`\\b(${helper}) (I|you|we|they) (.+) and (?:${helper}) \\2 `, 'i'), '$1 $2 $3 and '],
  [
    new RegExp(`\\b(${helper}|have to|has to) (.+) and \\1 (?!not\\b|I\\b|you\\b|we\\b|they\\b|he\\b|she\\b|it\\b)`),
    '$1 $2 and ',
  ],
]
