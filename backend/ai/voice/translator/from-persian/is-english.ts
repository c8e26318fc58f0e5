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
  /^when (?:is|are) the \w+ (?:best|most \w+) /i,
  /\b(?:of|for|with|at|by|on) (?:of|for|with|at|by|to|from)\b/i,
]

export const isEnglish = (text: string): boolean => !impossible.some((pattern) => pattern.test(text))
