import type { Wording } from './wording.ts'

const whom: Record<string, string> = { my: 'me', your: 'you', his: 'him', her: 'her', our: 'us', their: 'them' }

const tongues: Record<string, string> = {
  France: 'French',
  Germany: 'German',
  England: 'English',
  Turkey: 'Turkish',
  Spain: 'Spanish',
  Russia: 'Russian',
  Italy: 'Italian',
  China: 'Chinese',
  Japan: 'Japanese',
}
const languages = '(?:English|Persian|German|French|Turkish|Arabic|Russian|Spanish)'

const baseOf = (verb: string) => verb.replace('swimm', 'swim').replace(/(writ|driv|danc|rid)$/, '$1e')

/** Words that are right each for itself, and others in this company: nobody "loses his work". */
export const verbs: readonly Wording[] = [
  // What one does, and with which preposition
  [
    /\b(know|learn)(s|ed|t)? (cook|sew|read|writ|swimm|driv|danc|rid|speak|walk)ing\b/,
    (_, verb = '', end = '', what = '') => `${verb}${end ?? ''} ${verb === 'know' ? 'how ' : ''}to ${baseOf(what)}`,
  ],
  [/\b(happy|glad|sad|upset) about (see|hear|read)ing\b/, '$1 to $2'],
  [/\b(happy|excited|stressed|worried) for (?=the |my |our )/, '$1 about '],
  [/\bimportant for (me|you|him|her|us|them)\b/, 'important to $1'],
  [/\b(apologize|forgive me) because of\b/, '$1 for'],
  [/\b(answer|reply|solution|key) of (?=the|this|my|your|our)/, '$1 to '],
  [/\b(charger|key|lid) of (?=this|that|my|your)/, '$1 for '],
  [/\b(win|won) in (?=the|this)/, '$1 '],
  [/\b(cheat|cheated) in the (exam|test)\b/, '$1 on the $2'],
  [/\bgood (?:in|at) the computer\b/, 'good with computers'],
  [/\b((?:sell|sold|buy|bought) .*) to (an? \w+ price)\b/, '$1 for $2'],
  [/\b(bring|get|buy) (an? .+) to (?=(?:my|our|the) \w+$)/, '$1 $2 for '],
  [/\bwith (?:a|the) hand\b/, 'by hand'],
  [/\beat(.*) by hand\b/, 'eat$1 with your hands'],
  [/\bwith an empty stomach\b/, 'on an empty stomach'],
  [/\b(?:to|with) (?:the )?(simple|plain) language\b/, 'in $1 language'],
  [/\bin the (?:warranty|guarantee)$/, 'under warranty'],
  [/\b(speak|speaks|talk|spoke|spoken) together\b/, '$1 to each other'],
  [new RegExp(`\\bspeak in (?=${languages}\\b)`), 'speak '],
  [new RegExp(`\\bwill (also )?(speak ${languages})$`), (_, also = '', speak = '') => `${also ?? ''}${speak}`],
  [
    /\b(learn|learned|learning|speak|speaks|study|studied|know) (France|Germany|England|Turkey|Spain|Russia|Italy|China|Japan)\b/,
    (_, verb = '', land = '') => `${verb} ${tongues[land]}`,
  ],
  // Another verb
  [
    /(?<!\b(?:do|does|did|would)\b.*)\b(really )?likes? to (?=(?:learn|buy|become|be|try|live|have|study|move|emigrate|know|visit|meet|own|work|see you|see them)\b|.* one day$)/,
    (_, really) => (really ? 'would love to ' : 'would like to '),
  ],
  [
    /\bI am afraid to (?=(?:ruin|fail|lose|miss|forget|fall|break|be late|make a mistake|catch)\b)/,
    'I am afraid I will ',
  ],
  [/\b(never|ever) gone (to|abroad)\b/, '$1 been $2'],
  [/\b(never|ever) got on the (plane|train|ship|boat)\b/, '$1 been on a $2'],
  [/\b(has|have) a smell of\b/, (_, has = '') => `${has === 'has' ? 'smells' : 'smell'} of`],
  [/\b(?:is|are)( not)? found\b/, 'can$1 be found'],
  [/(\S+) had worn\b/, (_, who = '') => `${who} ${/^(we|you|they|.*[^s]s)$/i.test(who) ? 'were' : 'was'} wearing`],
  [/\b(bill|price|rent) has cost\b/, '$1 is'],
  [/\b(?:got|became) (?:the )?(first|second|third)(?: person)? in\b/, 'came $1 in'],
  [
    /\b(change|changed|lose|lost|losing|quit|like|hate|fired from|resigned from) (my|your|his|her|their|our) work\b/,
    '$1 $2 job',
  ],
  [/\b(changed?) (my|your|his|her|their|our) opinion\b/, '$1 $2 mind'],
  [/\bI am closed\b/, 'I am off'],
  [/\bhave an appointment with (my|a) friend\b/, 'have plans with $1 friend'],
  [/\bhave to exchange (?=the|our)/, 'have to replace '],
  [/\bexchange (my|your) (?!.* for )/, 'change $1 '],
  [/\bhand (?:in|over) the room\b/, 'check out of the room'],
  [/\b(?:take|get) a taxi for (me|us|him|her|them)\b/, 'call $1 a taxi'],
  [/\b(has|have) not known about (?=.* for\b)/, '$1 not heard from '],
  [/^I will call (?=(?:on behalf of|from|about|regarding)\b)/, 'I am calling '],
  [/^I will (?:send|give) a message (?=(?:from|to|about|for)\b)/, 'I am writing '],
  [/\bsay (?=(?:its|your|the) (?:\w+ )?(?:price|number|name|address|code)\b)/, 'tell me '],
  [/^I (?:will )?(?:beg|request) you to\b/, 'please'],
  [/\bknow(s?) work with\b/, 'know$1 how to work with'],
  [/\b(the (?:\w+ )?(?:train|bus|metro|ship|flight)) go$/, '$1 leave'],
  [/\b(ask|tell|call) one$/, '$1 someone'],
  // Another noun or quality
  [/\bat this work\b/, 'in this job'],
  [/\bbroke at the door\b/, 'broke in the door'],
  [/\b(loves?|likes?) trips\b/, '$1 travelling'],
  [/\bfrom the repair\b(?! shop)/, 'from the repair shop'],
  [/\b(watch|clock) is behind schedule for (\w+ minutes?)\b/, '$1 is $2 slow'],
  [/^the ((?:cold )?wind|smoke|smell of \w+) comes from\b/, '$1 is coming from'],
  [/\bwill (I|you|they|we) (?=hear\b)/, 'can $1 '],
  [/\bhear the noise of the\b/, 'hear the'],
  [/\bhear (my|your|his|her|our|their) (?:noise|voice|sound)\b/, (_, whose = '') => `hear ${whom[whose]}`],
  [/\b(my|your|his|her) noise\b/, '$1 voice'],
  [
    /\blisten(s|ed)? to (my|your|his|her|our|their) words?\b/,
    (_, end = '', whose = '') => `listen${end ?? ''} to ${whom[whose]}`,
  ],
  [/\bafraid of darkness\b/, 'afraid of the dark'],
  [/\b(my|your|his|her|their) eyes? (?:is|are|has got|have got) weak\b/, '$1 eyesight is poor'],
  [
    /\b(is|are|was|were) (small|big|short|tight|long|loose|heavy|expensive|far|high) for (?=(?:me|us|him|her|them)\b)/,
    '$1 too $2 for ',
  ],
  [/\ball (?:the )?(chairs|seats) are full\b/, 'all the $1 are taken'],
  [
    /\b(cat|dog) (.*\bbirth to \w+) children\b/,
    (_, who = '', birth = '') => `${who} ${birth} ${who === 'cat' ? 'kittens' : 'puppies'}`,
  ],
  [/^the person (?:must|should|has to)\b/, 'people should'],
  [/^be (?:easy|comfortable)$/, 'make yourself comfortable'],
]
