/*
 * Rewrites prepositions and articles around places, each row working on what the rows before it
 * left. Narrow rows have to stand before wider ones: "when you come back from the trip" gets "your
 * trip" first, since the next row would make it "a trip". For a workplace at the end of a clause,
 * articleFor picks the article, so "works in the factory" becomes "works in a factory". Lookaheads
 * hold a row back where the place is told more closely: "went to school", but "went to the school
 * near us".
 */
import { articleFor } from '../../grammar/english-things.ts'
import type { Wording } from './wording.ts'

/**
 * Shared by the rows for places that lose their "the" and for "home". "back" stands alone so that
 * "came back to the house" matches from "back" on and gives "came back home". The group does not
 * capture, which keeps $1 to $3 in place.
 */
const goes = '(?:go|goes|going|went|gone|come|comes|coming|came|back|run away|return|returned)'
/**
 * Verbs that move somebody or something, with one to three words for whom or what: "take my son to
 * the school" becomes "take my son to school". The ’ lets in possessives such as "my brother’s
 * son"; four words between verb and preposition are too many to match.
 */
const takes = '(?:take|took|bring|brought|drive|drove|walk|walked|pick up|picked up)(?: [\\w’]+){1,3}'
/** Whoever goes there has a part in what it is for. */
const used =
  '(?:school|university|kindergarten|daycare|preschool|prison|church|bed|(?:\\w+ )?class|(?:first|second|third|\\w+th) grade)'

/** Where English has another preposition than Persian, or no "the". */
export const places: readonly Wording[] = [
  [new RegExp(`\\b(${goes}|${takes}) (to|from) the (${used})\\b(?! (?:of|in|near|that|on|office)\\b)`), '$1 $2 $3'],
  [/\b(finish|finished|left|leave|quit|get into|got into) the (university|school)\b/, '$1 $2'],
  [/\b(before|after) the (school|university|work)$/, '$1 $2'],
  [/\b(suitable|good|bad|necessary) for the (school|work)\b/, '$1 for $2'],
  [/\b(left .*) in the school$/, '$1 at school'],
  [/\b((?:Internet|internet|Wi-Fi)|left (?:my|our) \w+) in the house\b/, '$1 at home'],
  [/\bwork in (?:a|the) house\b/, 'work from home'],
  [
    new RegExp(
      `\\b(${goes}|(?:drive|take|walk|drove|took) (?:me|us|you|him|her|them)) to the house(?= (?:today|tomorrow|tonight|now|early|late)\\b|$)`,
    ),
    '$1 home',
  ],
  // "My father works in a factory": which one, nobody knows.
  [
    /\b(work|works|worked|working|found work|found a job) (in|at) the ((?:\w+ )?(?:company|factory|restaurant|hospital|hotel|bank|pharmacy|clinic|supermarket|bakery|cafe|workshop|shop|store|salon|kindergarten|school|kitchen))(?= before$|$)/,
    (_, work = '', place = '', what = '') => `${work} ${place} ${articleFor(what)} ${what}`,
  ],
  [/\b(?:at|in|to) the abroad\b/, 'abroad'],
  [/\bto (?:a|the) ((?:business |school )?trip)\b/, 'on a $1'],
  [/^(when .*) from the trip$/, '$1 from your trip'],
  [/\bback from the trip$/, 'back from a trip'],
  [/\b(go|goes|going|went|gone) to (shopping|swimming|hiking|skiing)\b(?! (?:class|lesson|pool))/, '$1 $2'],
  [/\b(go|goes|going|went|gone) to the mountain\b/, '$1 hiking'],
  [
    /\b(?:in|inside) (the|this|that|my|a|which) (bus|train|plane|metro|subway|ship|ferry|tram|motorcycle|road|pavement|sidewalk|roof|stairs|(?:\w+ )?floor)\b(?! (?:station|stop))/g,
    'on $1 $2',
  ],
  [/\bin (Instagram|Google|Telegram|WhatsApp|YouTube|Facebook|Divar|Digikala|LinkedIn|Snapp)\b/g, 'on $1'],
  [/\bwith (?:an?|the) (\w+ )?(bus|train|flight)\b/, 'on the $1$2'],
  [/\beat(.*) outside$/, 'eat out$1'],
  [/\bin (the (?:next|last|first|previous)|this|that) (stop|station)\b/, 'at $1 $2'],
  [/\bnext to the (sea|river|lake|pool|fire)\b/, 'by the $1'],
  [/\b(go|goes|went|climbed) above the\b/, '$1 up the'],
  [
    /\b(come|comes|came|coming) in (our|your|my|his|her|their|the) (yard|house|room|garden|kitchen|class)\b/,
    '$1 into $2 $3',
  ],
  [
    /\b((?:send|sent|post|posted|write|wrote|add|added) .*) in (?=(?:the|our|this|your|my) (?:group|channel|list|cart)\b)/,
    '$1 to ',
  ],
  // "the food in this restaurant"
  [
    /\b(the (?:chairs|seats|rooms|teachers|doctors|people|streets|shops|prices|restaurants|schools|food)|best \w+) of (this|that|the|our|your) (cinema|hotel|restaurant|city|shop|school|hospital|company|office|building|village|neighborhood|area|town|street)\b/,
    '$1 in $2 $3',
  ],
  [/\boutside from\b/, 'out of'],
  // "go out with friends", "have dinner out"
  [
    /\b(go|goes|going|gone|went|stay|have (?:dinner|lunch|breakfast)|had (?:dinner|lunch|breakfast)) outside(?= (?:with|tonight|tomorrow|at night|in the evening)\b|$)/,
    '$1 out',
  ],
]
