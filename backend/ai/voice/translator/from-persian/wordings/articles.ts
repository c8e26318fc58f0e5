/*
 * Corrects articles in an English clause, and with them number, possessives and a few set phrases.
 * The rows run from top to bottom, each on what the rows above it left, and a row without the g
 * flag changes its first match only. Lookaheads keep a row off longer phrases: "after the payment"
 * loses its "the", but "after the payment date" keeps it. Where the new words depend on what was
 * caught, a function picks them: "this glasses is dirty" becomes "these glasses are dirty". The
 * odd "glasse" lets the final "s" be caught by itself, so "two tea glasses" gives "two glasses of
 * tea".
 */
import { pluralOf } from '../../grammar/english-endings.ts'
import type { Wording } from './wording.ts'

/** Where English has "a", "the", a plural or nothing at all, whatever Persian has. */
export const articles: readonly Wording[] = [
  [/\ban other\b/g, 'another'],
  [
    /\ball (?!the |of |my |your |his |her |its |our |their |these |those |this |that |right|times)(?=(?:\w+ )?(?:\w+s|children|people|food)\b)/,
    'all the ',
  ],
  [/\bone of (?!the |my |your |his |her |its |our |their |these |those |them\b|us\b|you\b)/g, 'one of the '],
  [/\b(learn|study|teach|know) (new )?language\b/, (_, verb = '', how = '') => `${verb} a ${how ?? ''}language`],
  [/\b(learn|play) (guitar|piano|violin)\b/, '$1 the $2'],
  [/\b(heard|hear) (strange|loud|bad|terrible) noise\b/, '$1 a $2 noise'],
  [/\ban? (more (?:information|time|money|help))\b/, '$1'],
  [/\ba ((?:Mother|Father|Teacher|Valentine|New Year|Women)[’']?s[’']? (?:Day|Eve))\b/, '$1'],
  [/\b(answer|answers|answered|answering) a phone\b/, '$1 the phone'],
  [/\b(take|need|want|have) the second (?=SIM|key|copy|blanket|chair|card)/, '$1 a second '],
  [/\b(remember|forgot|forgotten) an? (?!lot|few|little)/, '$1 the '],
  [/\b(uses?|used|with) the (cane|wheelchair|walker|hearing aid)\b/, '$1 a $2'],
  [/\b(during|for|in|about) holidays\b/, '$1 the holidays'],
  [/\bfor the (headache|cough|cold|toothache|fever|sore throat|stomach ache|backache)\b/, 'for a $1'],
  [/\bwith the (bathroom|balcony|yard|pool|kitchen|elevator)\b/, 'with a $1'],
  [
    /\b(because of|after|before|during|for|without) the (illness|graduation|payment|exercise|delivery|installation|shipping|use|childbirth|breakfast|lunch|dinner)(?= |$)(?! (of|fee|cost|form|time|date|room|bill|receipt))/g,
    '$1 $2',
  ],
  [
    /\bbefore the (purchase|entry|exit)\b/,
    (_, what = '') => `before ${{ purchase: 'buying', entry: 'entering' }[what] ?? 'leaving'}`,
  ],
  [
    /\b(my|your|his|her|their|our) (Mom|Dad|Grandma|Grandpa)\b/,
    (_, whose = '', who = '') => `${whose} ${who.toLowerCase()}`,
  ],
  // All of a kind: "afraid of dentists", "I like old songs"
  [
    /\b(afraid of|hates?) (?:an?|the) (dentist|doctor|stranger|thief|dog|cat|spider|snake|mouse|cockroach|insect)$/,
    (_, feels = '', what = '') => `${feels} ${pluralOf(what)}`,
  ],
  [/\b(likes?|loves?|prefers?) the (old|new|foreign|Iranian) (\w+s)\b/, '$1 $2 $3'],
  [/\b(likes?|loves?|prefers?) the (autumn|summer|winter|spring|math|rain|snow|sea|school)\b/, '$1 $2'],
  [/\b(likes?|loves?|enjoys?) the (\w+ing)$/, '$1 $2'],
  [/\b(likes?|loves?) the (white|black|red|blue|green|yellow|pink|purple|orange|brown|gray) color$/, '$1 $2'],
  [/\bthe (foreign|international|wholesale) (\w+s)\b/, '$1 $2'],
  [/\bthe wholesale purchase\b/, 'wholesale purchases'],
  [/\bthe (Iranian|foreign) (rice|tea|food|music|honey)\b/, '$1 $2'],
  [
    /\b(suitable|good|bad|harmful|dangerous|safe) for the (child|bicycle|bike)\b/,
    (_, how = '', whom = '') => `${how} for ${pluralOf(whom)}`,
  ],
  [/\bthe (tea|coffee) with lemons?\b/, '$1 with lemon'],
  [/\bfull of fruits\b/, 'full of fruit'],
  [/\b(work|works|worked) with the children$/, '$1 with children'],
  [/\bsmell of the (perfume|paint|smoke|food|fish|garlic|gas|cigarettes?)$/, 'smell of $1'],
  [/\bmost of the people in\b/, 'most people in'],
  [/^the (entry|entrance|parking|admission) is (free|forbidden|prohibited|not allowed)\b/, '$1 is $2'],
  [/^is the (reservation|appointment|booking|visa|guarantor|deposit) (needed|necessary|required)\b/, 'is a $1 $2'],
  [
    /\b(t)his ((?:\w+ )?(?:sweets|clothes|glasses|trousers|scissors|jeans|pants|headphones|shoes|boots|socks|gloves|slippers))( does| is| has)?\b/i,
    (_, t = '', what = '', verb = '') =>
      `${t}hese ${what}${{ ' does': ' do', ' is': ' are', ' has': ' have' }[verb] ?? ''}`,
  ],
  [
    /^(an?|one|two|three|four) (water|milk|tea|coffee|juice|doogh) (bottle|glass|cup|glasse|pack)(s?)\b/,
    '$1 $3$4 of $2',
  ],
  [/\bhow many bread\b/, 'how many loaves of bread'],
  [/\b(my|your|our) (dog|cat) (hair|leg|tail|food)\b/, '$1 $2’s $3'],
  [/\bin the name of (me|you|him|her|us|them)\b/, (_, who = '') => `in ${whose[who]} name`],
  [
    /\b(the|our|your) (hotel|building|company|restaurant|school) parking(?! (?:lot|space|spot|fee))\b/,
    '$1 $2 parking lot',
  ],
  [/\bthe parking (?=(?:is )?(?:free|full|forbidden)\b)/, 'parking '],
  [/\bhave the child’s food$/, 'have food for children'],
  [
    /\b(has|have|had) (an?|one|two|three|any|no) (boy|girl)(s?)$/,
    (_, verb = '', count = '', who = '', end = '') => `${verb} ${count} ${who === 'boy' ? 'son' : 'daughter'}${end}`,
  ],
  [/^(an? (?:\w+ )?(?:area|region|place|neighborhood|city|village|street)) is here$/, 'this is $1'],
]

/**
 * Turns "in the name of me" into "in my name". Its keys must cover every word that the row's
 * pattern can catch, or the clause would read "in undefined name"; a new pronoun there needs an
 * entry here. It may stand below the list because the row's function reads it only when a
 * replacement runs, after the module has loaded. Reading it while the list is being built would
 * throw. The row for "my Mom" has a parameter of the same name, which hides this record there and
 * holds the caught word, such as "my".
 */
const whose: Record<string, string> = { me: 'my', you: 'your', him: 'his', her: 'her', us: 'our', them: 'their' }
