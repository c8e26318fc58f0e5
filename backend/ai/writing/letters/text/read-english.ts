import { type LetterRequest, problems } from './read-request.ts'

const somebody =
  '((?:(?:my|our|the) [a-z]+(?: [a-z]+)??|all [a-z ]+?)(?: [A-Z][\\w.]*)*|(?:(?:[Mm]r|[Mm]s|[Mm]rs|[Dd]r|[Pp]rof|[Dd]octor|[Pp]rofessor)\\.? )?[A-Z]\\w+(?: [A-Z]\\w+)?)'
const goesOn =
  '(?= (?:that|saying|to|for|if|whether|when|where|why|how|what|which|who|about|asking|telling|thanking|complaining|apologi[sz]ing|inviting|requesting|and|the|I|we|my|our|it|your|you|there|this|these)\\b|\\s*[:,.]|$)'
const please =
  '^(?:[Pp]lease |[Cc](?:an|ould) you |I (?:want|need) (?:you )?to |I (?:want|need) (?=an? )|[Hh]elp me (?:to )?)*'
const told = new RegExp(
  `${please}([Tt]ell|[Aa]sk|[Ii]nform|[Rr]emind|[Tt]hank|[Ii]nvite|[Ll]et|[Aa]pologi[sz]e to|[Cc]omplain to|[Ww]rite to) ${somebody}(?: know)?${goesOn}`,
)
const written = new RegExp(
  `${please}(?:(?:[Ww]rite|[Ss]end|[Dd]raft)(?: me)? )?(?:[Aa]n? )?(?:[a-z]+ ){0,3}?(?:[Ee]-?mail|[Ll]etter|[Mm]essage|[Nn]ote|complaint|apology|invitation)(?: (?:to|for) ${somebody})?${goesOn}`,
)
const politeness = /(?:[,.!]\s*|\s+)(?:thanks|thank you|please)[.!]*$/i

/** What the writer is told, as its reader gets to read it. */
const turns: [RegExp, string][] = [
  [/^(?:and )?(?:that|saying(?: that)?|to say(?: that)?|telling (?:him|her|them)(?: that)?|[:,.])\s*/i, ''],
  [
    /^(?:(?:ask|asking|to ask) (?:him |her |them )?)?(?=(?:if|whether|when|where|why|how|what|which|who) )/i,
    'I would like to know ',
  ],
  [/^(?:ask|asking|to ask) (?:him |her |them )?for /i, 'I would like to ask for '],
  [/^(?:(?:ask|asking|tell) (?:him |her |them )?)to /i, 'Please '],
  [/^(?:complaint|complaining|complain|to complain) about /i, 'I would like to complain about '],
  [/^(?:complain|complaint|complaining|to complain) that /i, 'I would like to complain that '],
  [/^(?:request for|requesting|to request) /i, 'I would like to request '],
  [/^(?:thanks|thank|thanking|to thank) (?:him |her |them |you )?for /i, 'Thank you for '],
  [/^(?:apology|apologi[sz]ing|apologi[sz]e|to apologi[sz]e) for /i, 'I apologise for '],
  [/^(?:invitation|invite|inviting|to invite) (?:him |her |them )?to /i, 'I would like to invite you to '],
  [/^remind(?:er)? (?:about|of) /i, 'This is a reminder about '],
]

const verb =
  /\b(?:is|are|am|was|were|has|have|had|will|can|cannot|could|would|should|must|do|does|did|let|please|thank|thanks|need|needs|want|wants|like|sorry|apologise|\w{2,}ed|got|sent|broke|left|came|went|lost|paid|made|forgot)\b|\w['’](?:m|re|ve|ll|d|t)\b|^(?:send|call|give|find|meet|reply|check|confirm|cancel|fix|return|bring|come|pay|see|take)\b/i
const others = /\b(?:he|she|him|her|his|hers|they|them|their|theirs)\b/i
const family =
  /\b(?:son|daughter|child|children|kids|mother|father|mom|mum|dad|wife|husband|brother|sister|parents|friends?|colleagues?|team|neighbou?rs?)\b/i

/** Takes apart an English request. */
export function readEnglish(typed: string): LetterRequest {
  const [salutation, called] = /^\s*Dear ([^,:\n]+)[,:]\s*/.exec(typed) ?? ['']
  const text = typed
    .slice(salutation.length)
    .trim()
    .replace(/^(?:hi|hello|hey)[,.! ]+/i, '')
    .replace(politeness, '')
    .replace(/ in English\b/, '')
    .replace(/\bi\b/g, 'I')
  const order = told.exec(text)
  const letter = order ? null : written.exec(text)
  const reader = called ?? order?.[2] ?? letter?.[1]
  const task = order?.[1]?.toLowerCase().replace(/ to$/, '') ?? ''
  const rest = text.slice((order ?? letter)?.[0].length ?? 0).trim()
  const isFurtherOrder =
    /^(?:ask|thank|invite|apolog|complain)/.test(task) ||
    (task === 'remind' && /^(?:about|of) /.test(rest)) ||
    (order && /^to /.test(rest))
  // "A thank-you note to …"
  const kind = /\b(thank|apology|complaint|invitation)\b[- ]?(?:you )?/i.exec(letter?.[0] ?? '')?.[1]
  const asked = isFurtherOrder ? `${task} ${rest}` : [kind, rest].filter(Boolean).join(' ')
  const isOwn = !order && !letter && !/^(?:complaint|request|apology|invitation|reminder) /i.test(text)
  const [pattern, wording] = (!isOwn && turns.find(([begins]) => begins.test(asked))) || [/^/, '']
  // "Thank Sarah for her help"
  const said = asked
    .replace(pattern, wording)
    .replace(/^(Thank you for|I apologise for) (?:his|her|their) /, '$1 your ')

  const found: LetterRequest = {
    reader: reader?.replace(/^(?:my|our|the|all) [a-z ]+/, '').replace(/^[a-z]/, (letter) => letter.toUpperCase()),
    wantsEnglish: true,
    points: [],
  }
  const aboutOthers = others.exec(said)
  if ((order || letter) && aboutOthers && !family.test(said.slice(0, aboutOthers.index))) {
    return { ...found, problem: problems.reader }
  }
  if (!said) return { ...found, problem: problems.nothing }
  if (
    /^(?:write|draft|compose)\b/i.test(said) ||
    (order && /^(?:complain|apologi[sz]e|remind|invite|ask)\b/i.test(said))
  )
    return { ...found, problem: problems.orders }
  // "Thank-you e-mail after the interview" says what for, but not what.
  const isOnlyNamed =
    !letter && /^(?:[a-z]+[- ]){0,3}(?:e-?mail|letter|note|message) (?:after|for|about|to) /i.test(said)
  if (isOnlyNamed || !verb.test(said)) return { ...found, problem: problems.topic(said.replace(/^about /, '')) }
  return { ...found, points: [{ text: said }] }
}
