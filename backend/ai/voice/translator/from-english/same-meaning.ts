import { isMass, isSomebody } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { englishTokens, type Token } from '../grammar/tokens.ts'
import { verbAs } from './frames.ts'

/** What English says in a way of its own, and how the reader of clauses takes it. */
const ways: [RegExp, string][] = [
  // "No parking in front of the gate"
  [/^no (\w+ing) (?=in|on|at|near|after|before|between|inside|during|here)(.+)$/, '$1 $2 is forbidden'],
  [/\byou may get (dressed|up|off|out)\b/, 'you can get $1'],
  // "Bicycles may not be left here" forbids it.
  [/\bmay not be (?=\w+(?:ed|en)\b|left|brought|sold|kept)/, 'must not be '],
  [/^how long is the (flight|trip|drive|journey|ride) ((?:to|from) .+)$/, 'how long does the $1 $2 take'],
  [/\btoo young (?=for|to)/, 'too small '],
  [/\bwas sick (?=once|twice|three times)/, 'vomited '],
  [/\blessons in (english|german|french|physics|chemistry|math)\b/, '$1 lessons'],
  [/\bi was (?:very |so )?sad to hear about\b/, 'i was sorry to hear about'],
  [/\bi am (?:so |very |really )?sorry to hear about\b/, 'i was sorry to hear about'],
  [/\b(bought|buy) (.+) (?:in|at) (your|the|this|a) (shop|store|supermarket|market)\b/, '$1 $2 from $3 $4'],
  [/^(can|could) i come and get (it|them) (today|tomorrow|tonight|on \w+day|this \w+)$/, '$1 i come $3 and pick up $2'],
  [/\b(can|could) you tell (me|us) if\b/, '$1 you tell $2 whether'],
  [/\bhad a flat (?:tire|tyre)\b/, 'got a flat tire'],
  [/ , too$/, ' too'],
  [/^((?:the|my|this|our) .+) is missing (a|one) (\w+)$/, '$1 does not have $2 $3'],
  // "I've been feeling tired lately"
  [/^i have been (\w+ing\b.*) (?:lately|recently)$/, 'i am $1 these days'],
  [/\b(is|are|am) running ((?:\w+ ){1,4})late\b/, '$1 $2late'],
  [/^no (\w+s) allowed\b/, '$1 are not allowed'],
  [/\b(arm|leg|hand|finger|foot|neck|knee|shoulder|toe)\b(.*) move it\b/, '$1$2 move the $1'],
  [/\bforgot (my|your|his|her|our) (\w+) (there|here)\b/, 'left $1 $2 $3'],
  [/\b(results?|lessons?|pictures?|photos?|lists?|grades?|marks?) will be online\b/, '$1 will be published online'],
  [
    /\bat (my|our|his|her|your) (sister|brother|mother|aunt|uncle|friend|grandmother|parents)'s?(?= (?:until|tonight|tomorrow|for|this|on|now|today)\b|$)/,
    "at $1 $2's house",
  ],
  [/\b(?:am|is|are) about to (?=\w)/, 'will soon '],
  [/\bfor another (day|night|week|month|year|hour)\b/, 'for one more $1'],
  [/^open (?=every|daily|from|until|on (?:\w+days?|weekends))/, 'we are open '],
  [/^closed (?=for|on|until|today|from)/, 'we are closed '],
  // "on the fifth floor, opposite the lift"
  [/ , (?=(?:opposite|next to|near|behind|in front of|between) [^,]+$)/, ' '],
  [/\b(is|are) blocking\b/, 'has blocked'],
  [/^it (was|is|will be|would be) (?:very |so |really )?(?:nice|lovely|great) to /, 'it $1 good to '],
  // "There are two people waiting for you"
  [
    /^there (is|are) (\w+ (?:people|men|women|children|customers)|someone|somebody|a (?:man|woman|customer|lady)) (?=\w+ing\b)/,
    '$2 $1 ',
  ],
  [/\b(live|lives|work|works|am|is|are) close by\b/, '$1 nearby'],
  [/\b(my|your|his|her) back (?=hurts?|has|had|is|was|aches?|pain)/, '$1 lower back '],
  // "good at maths but weak in English"
  [
    /\b(am|is|are|was|were) (.+ (?:at|in|with|for|to|from) .+) (but|and) (weak|bad|good|ready|happy|far|full|near|close)(?= (?:in|at|from|to|with|about|the|my|our)\b)/,
    '$1 $2 $3 $1 $4',
  ],
  [/\bit is been (\w+ (?:days|weeks|months|years))\b/, '$1 have passed'],
  [/\b(learn|burn|spoil|spell|dream|leap)t\b/g, '$1ed'],
  [/\b(a lot of|many|some|so many) things to do\b/, '$1 work'],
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
  [/\bin spite of\b/, 'despite'],
  [/\bfor an? (?=(?:headache|toothache|cold|cough|sore throat|stomach ache|fever)\b)/, 'for '],
  [/^(we .*)\band thank you for /, '$1and we are thankful for '],
  [/^i am writing to (?=apply|complain|ask|request|invite|thank|inform|remind|tell)/, 'i would like to '],
  [/(^|, |and |but )(?:thank you|thanks)(?: very much| so much| a lot| again)? for /, '$1i am thankful for '],
  [
    /^(?:can|could|may) i (?:please )?(?:have|get) (?!to|there|home|in|on|off|out|back|up|off)(?=\w)/,
    'could you give me ',
  ],
  [
    /^(?:can|could|may) we (?:please )?(?:have|get) (?!to|there|home|in|on|off|out|back|up|off)(?!.*\b(?:tomorrow|tonight|together|later|soon|next|after|on \w+day)\b)(?!(?:\w+ ){0,2}(?:call|meeting|chat|talk|word|party|break|picnic|lunch|dinner|breakfast)\b)(?=\w)/,
    'could you give us ',
  ],
  [/^congratulations on /, 'i congratulate you on '],
  [/^sorry (for|about) /, 'i am sorry $1 '],
  [/\bacross (?:the street )?from\b/, 'opposite'],
  [/(?<!\bat )\bany time\b/, 'at any time'],
  [
    /\b(have|has) not got (?=(?:my|the|your|our|his|her) (?:money|refund|parcel|order|package|letter|answer|results?|invoice)\b)/,
    '$1 not received ',
  ],
  [/\bsew (it|them) on\b/, 'sew $1'],
  [/\b(have|has) not got\b/, 'do not have'],
  [/^(?:anyone|anybody) can /, 'everyone can '],
  [/\bhave nothing to do\b/, 'have no work'],
  [/\ban? (friend|colleague|neighbou?r|cousin|student|customer) of (?:mine)\b/, 'one of my $1s'],
  [/^here is /, 'this is '],
  [/^here are /, 'these are '],
  [/\b(about|almost|nearly) an? (?=(?:hour|week|month|year|minute|kilo)\b)/, '$1 one '],
  [/^which of /, 'which one of '],
  [/^how many (.+?) (are|were) there\b/, 'how many $1 $2'],
  [/\bhow about\b/, 'how is'],
  [/\ba bit\b/, 'a little'],
  [/^in my (?:view|opinion) ,? ?/, 'i think '],
  [/^(we|you|they) are all /, 'all of $1 are '],
  [/^all of we\b/, 'all of us'],
  [/\ba drink of water\b/, 'a glass of water'],
  [/\bto (hear|know) from you\b/, 'to receive your answer'],
  [/\b(i|we) could (?=.*\b(?:tomorrow|tonight|next|later|on (?:mon|tues|wednes|thurs|fri|satur|sun)day)\b)/, '$1 can '],
  [/\b(want|like) a (?:full )?refund\b/, '$1 to get my money back'],
  [/\bwould like a (?:full )?refund\b/, 'would like to get my money back'],
  [/\bhave no (\w+) left\b/, 'have no $1'],
  [
    /\b(rent|payment|bill|fee|invoice|installment) (is|are) due (?=on |by |at |every |today|tomorrow|next |in )/,
    '$1 must be paid ',
  ],
  [/\b(likes?|loves?) it there\b/, '$1 that place'],
  [/\bbefore using (?:it|the \w+) for the first time\b/, 'before the first use'],
  [/\bafter only (\w+ (?:minute|hour|day|week|month|year)s?)\b/, 'only after $1'],
  [/\ba pinch of\b/, 'some'],
  [/\b(?:the )?minutes of the (?:last )?meeting\b/, 'the meeting minutes'],
  [/\b(?:was|were) unable to\b/, 'could not'],
  [/\b(was|were) (?:just )?about to\b/, '$1 going to'],
  [/\bby (\w+) at the latest\b/, 'by $1'],
  [/^what a (pity|shame) (?:that )?(?=\w)/, 'it is a $1 that '],
  [/\bthan (?:anyone|anybody) else\b/, 'than everyone'],
  [/\b(to|will) move (?=next|in|this|at|soon|tomorrow)/, '$1 move house '],
  [/\bwork for me (?=on |tomorrow|tonight|this |next )/, 'cover my shift '],
  [/\blied to (me|you|him|her|us|them)\b/, 'told $1 lies'],
  [/\b(i|we|you|they) have no more (\w+)$/, '$1 are out of $2'],
  [/^(say hello to .*) from me$/, '$1 for me'],
  [/\bhave (?:a lot of|lots of|much|so much|great) fun\b/, 'have fun'],
  [/\b(?:has|have) been (blocked|clogged)\b(?! by)/, 'is blocked'],
  [/\bforget (?:to bring )?an? (towel|jacket|umbrella|hat|coat|pen|snack|lunch)$/, 'forget your $1'],
  [/\bwhat went wrong\b/, 'what the problem was'],
  [/\bnot (have|need|get|earn|spend) (?:much|many) (?=\w+)/, 'not $1 a lot of '],
  [/\bdid you remember to (\w+)\b/, 'did you $1'],
  [/\b(know|need|find|looking for|want|is) (someone|anyone|anybody|somebody|a person) who could\b/, '$1 $2 who can'],
  [/^is it (?:okay|ok|all right|alright|fine) if (i|we) /, 'can $1 '],
  [/\b(have|has) been visiting (me|us) for\b/, '$1 been with $2 for'],
  [/\b(?:have|has) not (?:yet )?heard (?:anything )?from (.+?)( yet)?$/, 'have no news from $1$2'],
  [/\b(was|were) damaged\b(?! by| when)/, 'got damaged'],
  [/\bthe (red|green|yellow|orange|blue|white) light is on\b/, 'the light is $1'],
  [/\bpick (me|us) up (?:from|at)\b/, 'fetch $1 from'],
  [/\bleave (children|kids|dogs|cats|animals|pets) alone\b/, 'leave the $1 alone'],
  [/\b(take|took|taking) off (?:a|the) (day|week)\b/, '$1 leave for one $2'],
  [/\bduring the wash\b/, 'while it is washing'],
  [/\b(?:on|at) (my|your|our|his|her|the) doorstep\b/, 'in front of $1 door'],
  [/\b(?:has|have) been damaged\b(?! by)/, 'is damaged'],
  [
    /\b(cancel|postpone|move|confirm) (?:our|my|the|your) (meeting|lunch|dinner|appointment|call|lesson|party|trip|date) (tomorrow|today)\b/,
    "$1 $3's $2",
  ],
  [/\bthe view from (the|my|our|your)\b/, 'the view of $1'],
  [/^how (is|are) (.+) doing$/, 'how $1 $2'],
  [/\bput in (the new|a new|new)\b/, 'install $1'],
  [/\bthe money for the (trip|ticket|tickets|food|gift|present|book|books|course|rent)\b/, 'the $1 money'],
  [/\b(eat|walk|breathe|work|drive|live|speak|move|sleep) normally\b/, '$1 as normal'],
  [/\bstart eating without\b/, 'eat without'],
  [/^(?:they|we|he|she|i) named (their|our|his|her|my) (baby|son|daughter|dog|cat) (\w+)$/, 'the name of $1 $2 is $3'],
  [/\b(?:is|are) on their way to (?:you|me|us)\b/, 'are on their way'],
  [/\bis on its way to (?:you|me|us)\b/, 'is on its way'],
  [/\b(like|likes|liked|love|loves|loved) (.+) (?:very much|so much)$/, '$1 $2 a lot'],
  [
    /\b(i|we|they|you) just (arrived|left|finished|heard|met|called|bought|started|moved|sent|received|found)\b/,
    '$1 have just $2',
  ],
  [/\bthe opening hours on (\w+day)\b/, "$1's opening hours"],
  [/\bthe people next door\b/, 'the neighbors'],
  [/\bcome in later\b/, 'come later'],
  [/\b(my|your|his|her|our|their) grandma\b/, '$1 grandmother'],
  [/\b(my|your|his|her|our|their) grandpa\b/, '$1 grandfather'],
  [/\b(is|are) only for ((?:\w+ ?){1,3})$/, '$1 for $2 only'],
  [/\bas soon as (the \w+|he|she|it|they) (?:is|are) here\b/, 'as soon as $1 arrives'],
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
      !/^(day|week|month|year|weekend|morning|evening|night|today|yesterday)$/.test(noun.en) &&
      place > 0 &&
      !/^(to|not|i|you|we|they|he|she|also|really|still|just|only|always|can|will|must|should|could|would|please|do|did)$/.test(
        tokens[place - 1]!.plain,
      )
    )
  })
  return named.length === 1 ? tokens.with(at, named[0]!) : tokens
}

/** The same tokens, with such ways of speaking in plainer words. */
export function inPlainWords(written: readonly Token[]): readonly Token[] {
  // The country, and no bird.
  const tokens = withNouns(written).map((token) =>
    token.written === 'Turkey' ? { ...token, plain: 'türkiye' } : token,
  )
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
