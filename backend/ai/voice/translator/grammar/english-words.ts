import { peopleInEnglish } from '#backend/ai/hub/words/people-in-english.ts'
import { adjectives } from '../words/adjectives.ts'
import { foreignPeople, foreignPlaces } from '../words/foreign-names.ts'
import { names, people } from '../words/names.ts'
import { nouns } from '../words/nouns.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readEntries, readWords } from '../words/read-words.ts'
import { measures } from '../words/small-words.ts'
import { compared, pluralOf } from './english-endings.ts'
import { englishFormOf, participleOf } from './english-verbs.ts'
import type { Pair } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'

const nounWords = readWords(nouns + measures + onlyEnglish.nouns, 'en')
const measureWords = readWords(measures, 'en')
const inPlural = (words: Map<string, Pair>) => new Map([...words].map(([en, pair]) => [pluralOf(en), pair]))
const plurals = inPlural(nounWords)
const pluralMeasures = inPlural(measureWords)
const allAdjectives = adjectives + onlyEnglish.adjectives
const adjectiveWords = readWords(allAdjectives, 'en')
const persianPeople = [...peopleInEnglish].map((pair) => `${pair.join(' ')}\n`).join('')
const nameWords = readWords(names + foreignPeople + foreignPlaces + persianPeople, 'en')
const personNames = readWords(people + foreignPeople + persianPeople, 'en')
/** «گرم‌تر» */
function moreOf(quality: string): string {
  return quality === 'خوب' ? 'بهتر' : `${quality}${/[ادذرزژو]$/.test(quality) ? '' : '\u200c'}تر`
}

const degrees = new Map<string, Pair & { isMost: boolean }>()
for (const { fa, en } of readEntries(allAdjectives)) {
  const more = moreOf(fa[0]!)
  for (const word of en) {
    if (!degrees.has(compared(word, false))) degrees.set(compared(word, false), { fa: more, en: word, isMost: false })
    if (!degrees.has(compared(word, true)))
      degrees.set(compared(word, true), { fa: `${more}ین`, en: word, isMost: true })
  }
}

export const englishNameOf = (word: string): Pair | undefined => nameWords.get(word)
export const isPersonName = (word: string): boolean =>
  personNames.has(word) || /^(dad|mom|mum|grandma|grandpa)$/.test(word)

/** "a printed copy": «چاپ‌شده», where the verb says nothing else. */
export function doneQualityOf(word: string): Pair | undefined {
  const form = englishFormOf(word)
  const isDone = form && (form.form === 'participle' || (form.form === 'past' && participleOf(form.verb) === word))
  const [, noun] = (isDone && /^(\S+) کردن$/.exec(infinitiveOf(form.verb) ?? '')) || []
  // "my stolen car": «دزدیده‌شده»
  const [simple] = (isDone && /^\S+[دت]ن$/.exec(infinitiveOf(form.verb) ?? '')) || []
  const done = noun ?? (simple && `${simple.slice(0, -1)}ه`)
  return done ? { en: word, fa: `${done}\u200cشده` } : undefined
}

/** Of "100 degrees" none is a diploma. */
export function englishNounOf(word: string, isCounted = false): (Pair & { isPlural: boolean }) | undefined {
  const measure = isCounted ? (pluralMeasures.get(word) ?? measureWords.get(word)) : undefined
  if (measure) return { ...measure, isPlural: true }
  // "two problems": some have a word of their own for several.
  const single = isCounted && word.endsWith('s') ? nounWords.get(word.slice(0, -1)) : undefined
  if (single) return { ...single, isPlural: true }
  const one = nounWords.get(word)
  if (one) return { ...one, isPlural: false }
  // "The baker starts work"
  const many = /^(starts|needs|stays)$/.test(word) ? undefined : plurals.get(word)
  return many && { ...many, isPlural: true }
}

export const englishAdjectiveOf = (word: string): (Pair & { isMost?: boolean }) | undefined =>
  adjectiveWords.get(word) ?? degrees.get(word)

const hours = 'one two three four five six seven eight nine ten eleven twelve'.split(' ')
const teens = 'thirteen fourteen fifteen sixteen seventeen eighteen nineteen twenty'.split(' ')

const numberOf = (word: string) => [...hours, ...teens].indexOf(word.toLowerCase()) + 1 || Number(word) || 0

/** "half past six" is 6:30. */
function clockOf(whole: string, part: string, way: string, word: string): string {
  const hour = hours.indexOf(word.toLowerCase()) + 1 || Number(word)
  if (!hour) return whole
  if (part.toLowerCase() === 'half') return `${hour}:30`
  return way.toLowerCase() === 'past' ? `${hour}:15` : `${hour === 1 ? 12 : hour - 1}:45`
}

const british: Record<string, string> = {
  licence: 'license',
  licences: 'licenses',
  programme: 'program',
  programmes: 'programs',
  practise: 'practice',
  practises: 'practices',
  practised: 'practiced',
  practising: 'practicing',
  maths: 'math',
  tyre: 'tire',
  tyres: 'tires',
  pyjamas: 'pajamas',
  jewellery: 'jewelry',
  neighbourhood: 'neighborhood',
  aluminium: 'aluminum',
  enquiry: 'inquiry',
  moustache: 'mustache',
  colour: 'color',
  colours: 'colors',
  coloured: 'colored',
  neighbour: 'neighbor',
  neighbours: 'neighbors',
  favourite: 'favorite',
  flavour: 'flavor',
  flavours: 'flavors',
  centre: 'center',
  centres: 'centers',
  theatre: 'theater',
  litre: 'liter',
  litres: 'liters',
  metre: 'meter',
  metres: 'meters',
  centimetre: 'centimeter',
  centimetres: 'centimeters',
  kilometre: 'kilometer',
  kilometres: 'kilometers',
}
const britishWord = new RegExp(`\\b(?:${Object.keys(british).join('|')})\\b`, 'gi')

const tens = 'twenty thirty forty fifty sixty seventy eighty ninety'.split(' ')
const ordinals = 'first second third fourth fifth sixth seventh eighth ninth tenth'.split(' ')
const monthNames =
  'january|february|march|april|may|june|july|august|september|october|november|december|farvardin|ordibehesht|khordad|tir|mordad|shahrivar|mehr|aban|azar|dey|bahman|esfand'
const dayOfMonth = new RegExp(
  `\\bthe (${ordinals.slice(1).join('|')}|\\d+(?:st|nd|rd|th)) of (?=(?:${monthNames})\\b)`,
  'gi',
)

/** "don't" is "do not". */
export const spelledOut = (sentence: string): string =>
  sentence
    .replace(britishWord, (word) => british[word.toLowerCase()]!)
    .replace(
      /\b((?:apolog|real|recogn|organ|memor|special|summar|minim|maxim|general|emphas|steril|util|critic|social)i)s(?=(?:e|es|ed|er|ers|ing|ation)\b)/gi,
      '$1z',
    )
    .replace(/[’‘]/g, "'")
    // "twenty-five"
    .replace(
      /\b(twenty|thirty|forty|fifty|sixty|seventy|eighty|ninety)[- ](one|two|three|four|five|six|seven|eight|nine)\b/gi,
      (_, ten: string, one: string) =>
        `${(tens.indexOf(ten.toLowerCase()) + 2) * 10 + hours.indexOf(one.toLowerCase()) + 1}`,
    )
    // "five hundred euros", "two hundred and forty"
    .replace(
      /\b(a|one|two|three|four|five|six|seven|eight|nine) hundred\b(?: and ([a-z]+|\d\d)\b)?(?! (?:and|thousand|million))/gi,
      (all, count: string, rest = '') => {
        const more = Number(rest) || numberOf(rest) || (tens.indexOf(rest.toLowerCase()) + 2) * 10
        const hundreds = (hours.indexOf(count.toLowerCase()) + 1 || 1) * 100
        return rest && more <= 10 && !numberOf(rest)
          ? all.replace(/^.*hundred/i, `${hundreds}`)
          : `${hundreds + (rest ? more : 0)}`
      },
    )
    // "at ten fifteen"
    .replace(
      new RegExp(
        `\\b(at|from|until|before|after) (${hours.join('|')}) (ten|fifteen|twenty|thirty|forty|fifty)\\b(?= ?(?:$|[,.?!]|on|in|to|and|am|pm|until|today|tomorrow|tonight))`,
        'gi',
      ),
      (_, word: string, hour: string, minutes: string) =>
        `${word} ${hours.indexOf(hour.toLowerCase()) + 1}:${{ ten: 10, fifteen: 15, twenty: 20, thirty: 30, forty: 40, fifty: 50 }[minutes.toLowerCase()]}`,
    )
    // "on the third of May"
    .replace(dayOfMonth, (_, day: string) => `${ordinals.indexOf(day.toLowerCase()) + 1 || Number.parseInt(day, 10)} `)
    .replace(/\ba good night's sleep\b/gi, 'a good sleep')
    .replace(/\bcheck-up(?=s?\b)/gi, 'checkup')
    .replace(/\be-?mail(?=s?\b)/gi, 'email')
    .replace(/\b(do|does|did|is|are|was|were|have|has|had|would|could|should|ca|wo)nt\b/gi, "$1n't")
    .replace(/\bim\b/gi, "i'm")
    .replace(/\b(i|you|we|they)ve\b/gi, "$1've")
    .replace(/\bu\b/g, 'you')
    .replace(/\bwould love to\b/gi, 'would like to')
    .replace(/(\b| )('d|would) rather\b/gi, ' prefer to')
    .replace(/\blet (me|us|him|her|them|you) know\b/gi, 'inform $1')
    .replace(/\bplus\b/gi, 'and')
    .replace(/\b(i|we|you|he|she|they)'d (?=(?:also|really|still|like|love|prefer)\b)/gi, '$1 would ')
    .replace(/\bat (?=(?:around|about) \d)/gi, '')
    .replace(/\bwe(?: are|'re) (?:sad|sorry|very sorry|deeply sorry) to tell you\b/gi, 'we regret to inform you')
    .replace(/(?:\b(?:am|are)|'m|'re) having (?:trouble|problems|issues|difficulties) with\b/gi, ' have a problem with')
    .replace(/^is it possible to\b/i, 'can i')
    .replace(/\b(is|are|was|were) (?:located|situated)\b/gi, '$1')
    .replace(/\b(take|taking|took|have|having) a (?:quick |closer )?look at\b/gi, 'look at')
    .replace(/\bbring (.{3,30}?) to a boil\b/gi, 'boil $1')
    .replace(/\b(?:pleased|delighted|thrilled) to\b/gi, 'happy to')
    .replace(/\bmade from\b/gi, 'made of')
    .replace(/\bfront desk\b/gi, 'reception')
    .replace(/^how (is|are) (.{2,25}?) feeling\b/i, 'how $1 $2')
    // So somebody introduces himself in a letter.
    .replace(
      /^((?:hello|hi|good \w+|dear)\b[^,]*, )this is (?=\w+'s (?:mother|father|mum|mom|dad|wife|husband|teacher)\b)/i,
      '$1i am ',
    )
    .replace(
      /^((?:hello|hi|good \w+|dear)\b[^,]*, )this is (?=the (?:clinic|hotel|bank|school|shop|office|library|garage)\b)/i,
      '$1we are writing from ',
    )
    // Nobody closes anything there.
    .replace(/\bclose to (?=(?:the|my|your|our|his|her|their|an?|here|work|home|school)\b)/gi, 'near ')
    .replace(/\bget back to (you|me|us|him|her|them)\b/gi, 'answer $1')
    .replace(/\b(?:get|catch) a cold\b/gi, 'catch a cold')
    .replace(/\bgetting a cold\b/gi, 'catching a cold')
    .replace(/\bgo for a (run|swim|drive)\b/gi, '$1')
    .replace(/\bwent for a run\b/gi, 'ran')
    .replace(/\b(have|had|having) an? (?:great|good|wonderful|lovely|nice|fantastic) time\b/gi, '$1 fun')
    .replace(/(?<!from )\b(\d+(?::\d\d)? ?[ap]m) to (\d+(?::\d\d)? ?[ap]m)\b/gi, 'from $1 to $2')
    .replace(/\b(?:an? )?(half|quarter) (past|to) (\w+)\b/gi, clockOf)
    // "at ten to six"
    .replace(/(?<=\b(?:at|is|until|it['’]s) )(five|ten|twenty) to (\w+)\b/gi, (whole, part: string, word: string) => {
      const [minutes, hour] = [part, word].map((one) => numberOf(one))
      return minutes && hour ? `${hour === 1 ? 12 : hour - 1}:${60 - minutes}` : whole
    })
    // "ten past three"
    .replace(/\b(five|ten|twenty|\d\d?) past (\w+)\b/gi, (whole, part: string, word: string) => {
      const [minutes, hour] = [part, word].map((one) => numberOf(one))
      return minutes && hour ? `${hour}:${String(minutes).padStart(2, '0')}` : whole
    })
    .replace(
      /\b(platform|gate|room|page|chapter|lesson|unit|number|question|exercise) (\w+)\b/gi,
      (whole, what: string, word: string) => (numberOf(word) ? `${what} ${numberOf(word)}` : whole),
    )
    .replace(
      /(?<=\b\w+)-(minute|hour|meter|kilometer|page|bedroom|piece|digit|inch|liter|litre|kilo|person|seat|day|night|week|month|year)\b/gi,
      ' $1',
    )
    .replace(/\bin (?:very|really|such) (good|great|excellent|perfect) condition\b/gi, 'in $1 condition')
    .replace(/\b(?:while|when) (?=(?!nothing|something|anything|everything|morning|evening)\w{2,}ing\b)/gi, 'during ')
    .replace(/\bit (takes|took|will take) (?:me|us|him|her|them|you) /gi, 'it $1 ')
    .replace(/\blook(s|ed|ing)? forward to\b/gi, 'await$1')
    .replace(/\b(?:was|were) stuck\b/gi, 'got stuck')
    .replace(/(?:['’](?:m|re)| (?:am|is|are)) stuck\b/gi, ' have got stuck')
    .replace(/\b(?:am|are) afraid of\b/gi, 'fear')
    .replace(/\bis afraid of\b/gi, 'fears')
    .replace(/\bthinking of\b/gi, 'thinking about')
    .replace(/\b(i|you|we|they|he|she)['’]d (?=prefer|love|appreciate|be )/gi, '$1 would ')
    .replace(/\bwould prefer to\b/gi, 'prefer to')
    .replace(/(\d+ ?%) off (?:on )?/gi, '$1 discount on ')
    .replace(/\bthanks to (?=the|your|his|her|our|this)/gi, 'because of ')
    .replace(/\boverlooking\b/gi, 'facing')
    .replace(
      /^(today|tomorrow|tonight) (is|will be) (?=(?:cold|warm|hot|cool|mild|sunny|cloudy|rainy|windy|foggy|snowy|dry|humid|wet|clear|colder|warmer|hotter|cooler)(?: and \w+)?(?: with|[.!]|$))/i,
      '$1 the weather $2 ',
    )
    .replace(/\bdue to (?!\w+ (?:at|on|in)\b)/gi, 'because of ')
    // "Send me the number so I can call"
    .replace(/(?<!, ?)\bso (i|we|you|they|he|she) can\b(?! ?not|['’]t)/gi, 'so that $1 can')
    // "He picked it up", "Turn the music down"
    .replace(
      /\b(\w+) (it|them|me|you|us|him|her|(?:the|my|your|his|her|our) \w+) (on|off|up|down|out|back|away)\b(?! \w+ing| (?:of|the|my|your|his|her|our|their|an?)\b)/gi,
      (whole, verb: string, what: string, way: string) =>
        englishFormOf(`${verb} ${way}`.toLowerCase()) ? `${verb} ${way} ${what}` : whole,
    )
    .replace(
      /\b(turn|call|send|give|fill) (it|them|me|you|us|him|her) (on|off|back|in|out)\b(?! (?:an?|the|my|your|his|her|our|their|this|\d+|two|three|ten|five|time|front|person|cash)\b)/gi,
      '$1 $3 $2',
    )
    .replace(/\b(pick|wake|write|throw|try|take|drop) (it|them|me|you|us|him|her) (up|down|away|off)\b/gi, '$1 $3 $2')
    .replace(/\bcan't\b/gi, 'can not')
    .replace(/\bcannot\b/gi, 'can not')
    .replace(/\bwon't\b/gi, 'will not')
    .replace(/n't\b/gi, ' not')
    .replace(/\b(it|that|what|where|he|she|here|there|when|who|how)'s\b/gi, '$1 is')
    .replace(/\blet's\b/gi, 'let us')
    .replace(/'m\b/gi, ' am')
    .replace(/'re\b/gi, ' are')
    .replace(/'ve\b/gi, ' have')
    .replace(/'ll\b/gi, ' will')
    .replace(/'d like\b/gi, ' would like')
    .replace(/(\d) ?([ap])\.? ?m\b\.?/gi, (_, digit, half) => `${digit} ${half.toLowerCase()}m`)
