const determiner = '(?:the|an?|my|your|his|her|its|our|their|this|that|these|those|every|each)'
const asking = '(?:which|what|who|whom|where|when|why)'
const number =
  '(?:one|two|three|four|five|six|seven|eight|nine|ten|\\w+teen|(?:twen|thir|for|fif|six|seven|eigh|nine)ty|hundred|\\d)'

/** What stands in no English sentence, whatever it says: the signs of words that were put together wrongly. */
const impossible = [
  // "the my house", "these one"
  // "I gave her the key", but no "the my house".
  new RegExp(`\\b(?!her\\b)${determiner} ${determiner}\\b(?! (?:one|lot|few|little)\\b)`, 'i'),
  /\b(?:these|those) one\b/i,
  /\b(?:the|an?|this|that) alone\b/i,
  new RegExp(
    `(?:^|[.?!,] |\\band )(?:is|are|was|were|do|does|did|can|could|will|would|should|have|has) ${asking}\\b`,
    'i',
  ),
  // "You had had", "that that"
  /\b(?!had\b|that\b|you\b)([a-z]+) \1\b/i,
  /\bnot (?:\w+ )?(?:some|none|nobody|nothing)\b/i,
  /\bno (?:today|tomorrow|tonight|yesterday)\b/i,
  /\bplease (?:an?|I|we|they|he|she|it|some\w+|any\w+|nobody|the|my|our|their)\b/i,
  // "My father loves a gardener"
  /\b(?:loves?|likes?) an? (?!lot\b)\w+$/i,
  /\bthere being\b/i,
  /\bfull of \w+ of\b/i,
  /\bit is (?:also )?another\b/i,
  /\bwhat [A-Z]\w+’?'?s? /,
  /\btimely\b/i,
  /\bat the (?:\w+ )?price\b/i,
  /\bthere are an? (?!few|lot|couple|number)/i,
  /\bthere (?:is|are) (?:my|your|his|her|our|their)\b/i,
  /\bit is (?:someone|this)\b/i,
  /\bmore too\b/i,
  /\ba (?:year|month)s old\b/i,
  /(?<!\beach) other$/i,
  /^in (?:very|so|too)\b/i,
  // "We are being late"
  /\bbeing (?:late|early|fun|good|bad|cold|hot|sick|ready|here|there)\b/i,
  /\b(?:get|gets|got|getting) (?:alone|single|possible|available)\b/i,
  /\bhow many (?:rice|water|milk|meat|money|sugar|cheese|homework|information|tea|coffee|salt|oil)\b/i,
  // "the tenant of three’s unit"
  new RegExp(`\\b${number}’s\\b|\\b(?:several|many|some) people’s\\b`, 'i'),
  // "The season is best to travel"
  /^(?:when (?:is|are) )?the [\w ]+ (?:is |are )?(?:best|most \w+)(?: to\b.*)?$/i,
  // «پشت سرم»: behind my back
  /\bbehind (?:the|my|your|his|her|their|our) head\b/i,
  // "A park is big behind our house"
  /^an? \w+ is (?!\w+ing\b)\w+ (?:behind|near|next to|in front of|opposite)\b/i,
  // "the soup of two carrots"
  new RegExp(
    `\\b(?!(?:price|cost|owner|mother|father|photo|picture|salary|rent|end|middle|age|total|half|weight|experience|one|some|most|all|each|any|none|both|out|maximum|minimum|distance|discount|loan|capacity|period|result|length|height|depth|size|delay|speed|average)s?\\b)\\w+ of ${number} \\w`,
    'i',
  ),
  // «خونه نیست»: somebody isn't at home.
  /\bthere (?:is|are|was) no (?:house|home)\b/i,
  // "They were not anyone", "has been reaching you for two days"
  /\b(?:they|it|he|she|I|we|you) (?:am|is|are|was|were)(?: not)? (?:any|some)(?:one|body)\b/i,
  /\b(?:has|have) been (?:reach|arriv|send|receiv|leav|start|finish|buy|deliver|return|break)ing\b.* (?:for|since)\b/i,
  // "Mom and my father is"
  /^(?:(?:my|our|the) )?\w+ and (?:my|your|his|her|our|their) (?:father|mother|brother|sister|wife|husband|son|daughter|friend|child|aunt|uncle|colleague) (?:is|has|was|does)\b/i,
  /\b(it|them) from \1\b/i,
  // "for of it"
  /\b(?:of|for|with|at|by|on) (?:of|for|with|at|by|to|from)\b/i,
]

export const isEnglish = (text: string): boolean => !impossible.some((pattern) => pattern.test(text))
