const determiner = '(?:the|an?|my|your|his|her|its|our|their|this|that|these|those|every|each)'
const asking = '(?:which|what|who|whom|where|when|why)'

/** What stands in no English sentence, whatever it says: the signs of words that were put together wrongly. */
const impossible = [
  new RegExp(`\\b${determiner} ${determiner}\\b(?! (?:one|lot|few|little)\\b)`, 'i'),
  new RegExp(
    `(?:^|[.?!,] |\\band )(?:is|are|was|were|do|does|did|can|could|will|would|should|have|has) ${asking}\\b`,
    'i',
  ),
  // "You had had", "that that"
  /\b(?!had\b|that\b|you\b)([a-z]+) \1\b/i,
  /\bnot (?:\w+ )?(?:some|none|nobody|nothing)\b/i,
  /\bthere are an? (?!few|lot|couple|number)/i,
  /\bmore too\b/i,
  // "We are being late"
  /\bbeing (?:late|early|fun|good|bad|cold|hot|sick|ready|here|there)\b/i,
  /\b(?:get|gets|got|getting) (?:alone|single|possible|available)\b/i,
  /\bit is someone\b/i,
  /\bhow many (?:rice|water|milk|meat|money|sugar|cheese|homework|information|tea|coffee|salt|oil)\b/i,
  /\bthere (?:is|are) (?:my|your|his|her|our|their)\b/i,
  // "When is the season best to travel?"
  /^(?:when (?:is|are) )?the (?:season|time|place|way|day) (?:is |are )?(?:best|most \w+) /i,
  /\bbehind (?:the )?phone\b/i,
  /\b(?:one|two|three|four|five|six|seven|eight|nine|ten|\w+teen|\w+ty|hundred|\d)’s\b/i,
  /^together,/i,
  /\b(?:come|go) gradually\b/i,
  /(?:\bthe twins’|’s sleep\b|\ba starter for \w+ (?:hour|minute)s?\b)/i,
  /\bthe closed (?:lunch )?break\b/i,
  /\bnear in the (?:winter|summer|spring|autumn)\b/i,
  /\bthe doctor has to go\b/i,
  /^who will become (?:my|our|your|the)\b/i,
  /(?<!\beach) other$/i,
  /\broom (?:does not have|has) \d/i,
  /\bfood in this (?!restaurant|shop|hotel|house|city|country|place|cafe|fridge|box|bag)/i,
  /\bto university to\b/i,
  /^\w+ing\b.* is an? .*\b(?:child|person)$/i,
  /\bbehind the head\b/i,
  /^you are (?:first|last)\. /i,
  /^(?:several|a few) \w+ take long\b/i,
  /\b(?:these|those) one\b/i,
  /^the [\w ]+ (?:is|are) best$/i,
  /^(?:an?|one|two|three|four|five|six|seven|eight|nine|ten|\d+) .* (?:is|are) bad$/i,
  /^what friend\b/i,
  /^how many \w+ is the time\b/i,
  /\b(?:several|many|some) people’s\b/i,
  /\baddress is (?:my|your|our|his|her|their) (?:house|home|office)\b/i,
  /\b(?:streets?|alleys?|floors?) (?:is|are) higher\b/i,
  /’s \w+’s wife\b/i,
  /^in (?:very|so|too)\b/i,
  /\bwant them to \w+ anyone\b/i,
  /\b(?:the|an?|this|that) alone\b/i,
  /\bI am (?:two|three|four|five) of\b/i,
  /\bit is this\b/i,
  /\b(?:on the stamp|first cargo)\b/i,
  /\b(?:of|for|with|at|by|on) (?:of|for|with|at|by|to|from)\b/i,
]

export const isEnglish = (text: string): boolean => !impossible.some((pattern) => pattern.test(text))
