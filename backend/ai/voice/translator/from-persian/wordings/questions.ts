import type { Wording } from './wording.ts'

/** How English asks, and asks for something. */
export const questions: readonly Wording[] = [
  // What, how much
  [/^how much (?:does|will|did) (.*\b(?:cost|price|fee|fare|rent)\b.*) cost( together)?$/, 'how much is $1$2'],
  [/^how much (?:has|have) (?:the )?(\w+) cost a kilo$/, 'how much is a kilo of $1 now'],
  [/\bthe money for the (\w+) cost\b/, 'the $1 cost'],
  [/^how many tomans (is|are)\b/, 'how much $1'],
  [/^in what major do\b/, 'what do'],
  [/^what (dinner|lunch|breakfast) (did|do|should|will) (\w+) (\w+)$/, 'what $2 $3 $4 for $1'],
  [/^what (dinner|lunch|breakfast) do we have\b/, 'what are we having for $1'],
  [/^what does (this|that|the) (\w+) have$/, 'what is in $1 $2'],
  [/^why (is|are) ((?:this|that|these|those) \w+)$/, 'what $1 $2 for'],
  [/^is (anything|something) in (.+) to (eat|drink)$/, 'is there anything to $3 in $2'],
  // Until when
  [/^until when (.*\bopen)$/, 'how late $1'],
  [/^until when (should .* (?:end|finish|be (?:ready|done|finished)))$/, 'by when $1'],
  [/^until when (?=(?:will|should|are|can|do) (?:I|you|we|they)\b)/, 'how long '],
  [/^how many (hours|minutes|days) is the way\b/, 'how many $1 does it take'],
  [/^(how (?:many \w+|long)) do you stay\b/, '$1 are you staying'],
  [
    /^will (we|you|they|it) (arrive|be ready|finish|start|come) in a few (hours|minutes|days|weeks)$/,
    'in how many $3 will $1 $2',
  ],
  // Where, which way
  [
    /^where (?:will|does) (this|the) (street|road|alley|way|path) (?:arrive|get|reach)(?: to)?$/,
    'where does $1 $2 lead',
  ],
  [/^(which (?:platform|station|stop|gate) .*) go from$/, '$1 leave from'],
  [/^which (.*(?:line|bus|train|road|street|way|exit)) should (I|we) go from$/, 'which $1 should $2 take'],
  [/^which side should (I|we) go from$/, 'which way should $1 go'],
  [/^(who .*) (today|tonight|tomorrow|now|yesterday) (with|from|for|to)$/, '$1 $3 $2'],
  [/^(where should I sign) it$/, '$1'],
  [/^how should I call you$/, 'how can I contact you'],
  [/^how will you (?=(?:write|say|spell|pronounce|make|cook|use)\b)/, 'how do you '],
  [/^why will nobody /, 'why does nobody '],
  [/^why does (the .+) not come$/, 'why is $1 not coming'],
  // Whether
  [/^(does|do) (these|this|the) (.+?)( also)? have (?:a )?size (\w+)$/, '$1 $2 $3$4 come in size $5'],
  [/^do (you|we|they) no longer (need|want) anything\b/, 'do $1 $2 anything else'],
  [/^did you not see (?=(?:my|the|our) )/, 'have you seen '],
  [/^(do|will) you (?:get|take) a card$/, 'do you take cards'],
  [/^do you know an? (.+) well$/, 'do you know a good $1'],
  [/^(?:can|could|do) you study (English|Persian|Arabic|French|German|Turkish)$/, 'can you read $1'],
  // What one asks others to do
  [/^do you (?:say|tell me) (?=the|its|your|my)/, 'could you tell me '],
  [/^do you let me /, 'may I '],
  [/^(please )?(?:say|tell) ((?:Mr|Ms|Dr)\. \w+|(?:the|my|your) \w+) should /, '$1tell $2 to '],
  [/^(please )?take (this|the) (street|road|alley) (?:directly|straight)$/, '$1go straight along $2 $3'],
  [/^((?:please |and )*)sleep$/, '$1go to sleep'],
  [/^(?:please )?let's go to (?=(eat|drink|see|buy|get|look|play|sit|watch)\b)/, "let's go and "],
  [/^thank you if you (?:can )?(?=\w+)/, 'I would be grateful if you could '],
]
