import { englishThing, isSeveral, isSomebody } from '../grammar/english-things.ts'
import { participleOf, withIng } from '../grammar/english-verbs.ts'
import { askedText, othersText } from './beside-verb.ts'
import type { Discourse } from './discourse.ts'
import { isOneOf } from './frames.ts'
import { living } from './likely.ts'
import { type Clause, type Part, soFar } from './parts.ts'
import { verbText } from './say-things.ts'
import { finite, type Manner } from './tenses.ts'
import { numberOf, whoIs } from './who.ts'
import { inUsualWords } from './wordings.ts'

/** An English sentence without its sign; nothing where it isn't sure who is meant. */
export function say(clause: Clause, manner: Manner, discourse: Discourse): string | undefined {
  const { before, verb, filled, others, isAskedSubject } = clause
  // "جنس این کیف از چرم است": it is made of it.
  const stuff = others.find(({ as, en }) => as === 'with' && en === 'from')
  if (verb.isBeing && stuff && clause.subject?.en === 'material' && clause.subject.owner && filled.size === 0) {
    const frame: Clause['frame'] = { text: 'be made of {از}', slots: [{ name: 'از', isOptional: false }], aspect: 's' }
    const made = { ...clause, frame, subject: clause.subject.owner, filled: new Map([['از', stuff]]) }
    return say({ ...made, others: others.filter((part) => part !== stuff) }, manner, discourse)
  }
  // «همین الان رسیدم»
  const now = verb.time === 'past' ? others.find(({ as, en }) => as === 'when' && en === 'now') : undefined
  if (now && !now.isFirst) {
    const just: Part = { as: 'how', en: 'just', isEarly: true }
    return say({ ...clause, others: others.map((part) => (part === now ? just : part)) }, manner, discourse)
  }
  // "better than yesterday"
  if (/(?:er|^more .+|worse)$/.test(filled.get('p')?.en ?? '') || /\b(better|worse)$/.test(clause.frame.text)) {
    const than = (part: Part): Part =>
      part.as === 'when' && /^from (?:yesterday|last|before)/.test(part.en)
        ? { ...part, as: 'how', en: part.en.replace('from', 'than') }
        : part
    if (others.some((part) => than(part) !== part))
      return say({ ...clause, others: others.map(than) }, manner, discourse)
  }
  // «کی تلفن زد؟»: nobody was spoken of, so it asks who.
  const isWho = (part: Part) => part.as === 'ask' && part.en === 'when'
  if (
    others.some(isWho) &&
    !clause.subject &&
    before.length === 0 &&
    verb.form.person === 2 &&
    /^(past|perfect)$/.test(verb.time) &&
    !discourse.last() &&
    living.test(clause.frame.text)
  ) {
    const who = { fa: 'کی', en: 'who', isKept: true, qualities: [] }
    const rest = others.filter((part) => !isWho(part))
    return say({ ...clause, others: rest, subject: who, isAskedSubject: true }, manner, discourse)
  }
  // «با دوستم رفتیم»: both of us, and not "we with my friend".
  const isWithMine =
    verb.form.person === 3 &&
    !clause.subject &&
    before.length === 0 &&
    verb.time !== 'wish' &&
    others.some(({ en, thing }) => en === 'with' && thing && isSomebody(thing.en) && thing.owner?.person === 0)
  if (isWithMine) return say({ ...clause, verb: { ...verb, form: { ...verb.form, person: 0 } } }, manner, discourse)
  // "This year, I decided to walk every day"
  const whens = others.filter(({ as }) => as === 'when')
  const ahead = whens.find(({ isOuter, isFront }) => isOuter && !isFront)
  if (ahead && /^decide/.test(before[0]?.frame.text ?? '') && whens.some(({ isOuter }) => !isOuter)) {
    const told = say({ ...clause, others: others.filter((part) => part !== ahead) }, manner, discourse)
    return told && `${ahead.en}, ${told}`
  }
  const outer = before[0]
  const { person } = outer?.verb.form ?? verb.form
  const isRequest = requests(clause, manner)
  const isOther = outer !== undefined && outer.verb.form.person !== verb.form.person
  const told = isOther ? outer.subject : (outer?.subject ?? clause.subject)
  // «حوصله‌ش سر می‌رود»: he, as if left out.
  const named = told?.person === 2 && !told.also ? undefined : told
  const subject = named && discourse.resolved(named)
  if (named && !subject) return undefined
  const who = isRequest ? '' : whoIs(clause, subject, person, discourse, manner, told?.person === 2)
  if (who === undefined) return undefined

  // "Tomorrow is a public holiday"
  const [day] = others
  if (
    clause.verb.isBeing &&
    clause.verb.time === 'present' &&
    !clause.verb.form.isNegative &&
    others.length === 1 &&
    /^(today|tomorrow)$/.test(day!.en) &&
    before.length === 0 &&
    !clause.mode
  ) {
    const feast = filled.get('p')?.thing ?? subject
    if (
      feast &&
      (filled.size === 0 || !subject) &&
      /(holiday|birthday|anniversary|Eid|Nowruz|Day|day off)$/.test(feast.en)
    ) {
      const what = englishThing(discourse.resolved(feast) ?? feast, 'object')
      return manner.isQuestion && !manner.isIndirect ? `is ${day!.en} ${what}` : `${day!.en} is ${what}`
    }
  }

  // What is asked for goes first.
  const asked = [...filled.values(), ...others].find(
    (part) => part.isAsked || (part.as === 'ask' && part.en !== 'where from'),
  )
  if (asked && (isRequest || before.some(({ frame }) => frame.text.startsWith('decide')))) return undefined
  // «بشوید؟» of nobody in particular
  const isLost =
    !isRequest &&
    verb.time === 'wish' &&
    person === 2 &&
    !told &&
    before.length === 0 &&
    !clause.mode &&
    !manner.isCondition &&
    !manner.isIndirect &&
    !manner.isAim
  if (isLost && !verb.isPassive) return undefined
  const isFrom = others.some(({ en }) => en === 'where from')
  const front = asked ? askedText(asked, clause) : isFrom ? 'where' : undefined
  // "Who should I get it from?"
  const isWhom =
    asked?.as === 'with' &&
    others.includes(asked) &&
    (/^(who|what)$/.test(asked.thing?.en ?? '') ||
      (/^(what|which)$/.test(asked.thing?.before?.en ?? '') && /^(from|for|about)$/.test(asked.en)))
  const end = isFrom ? 'from' : isWhom ? asked.en : ''
  const isNever = others.some(({ en }) => en === 'ever') && (outer?.verb.form ?? verb.form).isNegative
  const isDenied =
    isNever ||
    isDeniedBy(clause) ||
    // «کسی که بلیت ندارد» has none: he isn't nobody.
    (/^any(one|thing)$/.test(clause.subject?.en ?? '') &&
      !clause.subject!.isGone &&
      (outer?.verb.form ?? verb.form).isNegative)
  // "My father asked me to help him": he isn't the one who helps.
  const doer = isOther && subject?.person === undefined ? undefined : subject
  if (subject && !doer) discourse.mention([subject])
  const bare = verbText(clause.frame, filled, clause, discourse, doer, asked)
  if (bare === undefined) return undefined
  const isToMe =
    (isRequest || clause.mode?.mode === 'can' || before[0]?.frame.text.startsWith('can')) &&
    /^give (?!me|you|him|her|us|them|it|a discount|birth)/.test(bare) &&
    !filled.has('به') &&
    !filled.has('برای') &&
    !before[0]?.subject &&
    (verb.form.person === 1 || verb.form.person === 4)
  // "The soup is too salty. I cannot eat it."
  const meal = discourse.last()
  const isOfMeal =
    /^(eat|drink)$/.test(bare) &&
    /^can /.test(before[0]?.frame.text ?? '') &&
    meal &&
    isOneOf(meal, ['food', 'drink', 'meal'])
  const inner = inOrder(
    isOfMeal ? `${bare} ${isSeveral(meal) ? 'them' : 'it'}` : isToMe ? bare.replace('give', 'give me') : bare,
  )
  const isOver = others.some(({ en }) => en === 'anymore')
  const early = others
    .filter(({ isEarly, en }) => isEarly && !(isRequest && en === 'anymore'))
    .map(({ en }) => (isNever && en === 'ever' ? 'never' : en === 'anymore' && !isRequest ? 'no longer' : en))
  const isNegative = (outer?.verb.form ?? verb.form).isNegative && !isDenied && !(isOver && !isRequest)
  const isPending = (isNegative || (isDenied && !isNever)) && early.includes('still')
  const isAlso = isNegative && early.includes('also')
  const late = [
    ...othersText(clause, discourse, doer, asked),
    isPending ? 'yet' : '',
    isAlso ? 'either' : '',
    isRequest && isOver ? 'anymore' : '',
    isRequest && early.includes('also') ? 'too' : '',
    end,
  ].filter(Boolean)
  // "He is coming tomorrow to fix it"
  const isMoving = before.length === 1 && /^(come|go) to \{v/.test(before[0]!.frame.text)
  const moments = isMoving ? others.filter(({ as, isLate }) => as === 'when' && !isLate).map(({ en }) => en) : []
  // «خیلی صدا می‌دهد»
  if (/^make (a )?noise$/.test(inner) && late.includes('a lot')) {
    late.splice(late.indexOf('a lot'), 1)
    return say(
      {
        ...clause,
        frame: { ...clause.frame, text: 'make a lot of noise' },
        others: others.filter(({ en }) => en !== 'a lot'),
      },
      manner,
      discourse,
    )
  }
  // «خیلی کار دارم»
  const [, has = '', much] =
    (late.includes('a lot') && /^(have|use|need|spend|waste|consume|lose|produce) (\w+)$/.exec(inner)) || []
  if (much) late.splice(late.indexOf('a lot'), 1)
  let text = [
    much ? `${/^(tea|coffee)$/.test(much) ? 'drink' : has} a lot of ${much}` : inner,
    ...late.filter((one) => !moments.includes(one) && !(one === 'a lot' && inner.includes(' a lot '))),
  ].join(' ')
  // "خیلی شلوغ است"
  const very = /^(be|get|become|look|feel|seem) (?!(?:at|for)\b)(?!\w+ing )/.test(text)
    ? / (a lot|a little|so much)(?! of)(?= |$)/.exec(text)?.[1]
    : undefined
  if (very && /^be fun\b/.test(text)) text = text.replace(` ${very}`, '').replace(/^be /, 'be a lot of ')
  else if (very)
    text = text
      .replace(` ${very}`, '')
      .replace(/^(be|get|become|look|feel|seem) /, `$1 ${{ 'a lot': 'very', 'so much': 'so' }[very] ?? very} `)
  if (verb.isPassive) text = text.replace(/^(\S+)/, (word) => `be ${participleOf(word)}`)
  for (let at = before.length - 1; at >= 0; at--) {
    const level = before[at]!
    const next = before[at + 1]?.verb ?? verb
    const isSame =
      next.form.person === (level.subject?.person ?? level.verb.form.person) &&
      !(clause.subject && level.subject && clause.subject !== level.subject)
    const begun = verbText(level.frame, level.filled, clause, discourse, subject, undefined)
    if (begun === undefined) return undefined
    const not = next.form.isNegative ? 'not ' : ''
    // «وقت داری حرف بزنیم؟»
    const isNamed =
      level.frame.slots.some(({ name }) => name !== 'v') || (/^have time to/.test(begun) && next.form.person === 3)
    if (moments.length > 0) text = begun.replace('to {v}', `${moments.join(' ')} to ${text}`)
    else if (isSame || isNamed || /^remind me/.test(begun))
      text = begun.replace(/(to )?\{v\}/, (_, to = '') => `${not}${to}${text}`)
    else if (/^(want|would like|expect) to|^let/.test(begun)) {
      const whom =
        clause.subject && clause.subject !== named
          ? englishThing(clause.subject, 'object', true)
          : ['me', 'you', discourse.pronoun() === 'it' ? 'it' : 'them', 'us', 'you', 'them'][next.form.person]!
      text = /^(let|make|help)/.test(begun)
        ? `${begun.slice(0, begun.indexOf(' '))} ${whom} ${not}${text}`
        : begun.replace('to {v}', `${whom} ${not}to ${text}`)
    } else return undefined
  }
  const before_ = early.filter(
    (word) => !(isPending && word === 'still') && !((isAlso || isRequest) && word === 'also'),
  )
  // "فقط عکس ندارم"
  if (isNegative && before_.includes('only')) before_.splice(before_.indexOf('only'), 1, 'just')
  const only = others.some(({ en, isFirst }) => en === 'only' && isFirst) && subject ? 'only' : ''
  if (only) before_.splice(before_.indexOf('only'), 1)
  const fronts = others
    .filter(({ isFront }) => isFront)
    .map((part) => othersText({ ...clause, others: [{ ...part, isFront: false }] }, discourse, subject, asked)[0]!)
  const polite = [
    ...others.filter(({ as }) => as === 'opening').map(({ en }) => en),
    ...fronts.map((text) => `${text},`),
    only,
  ].filter(Boolean)
  // "(How long does it take) for the result to come?"
  if (manner.isAim)
    return who && clause.subject
      ? `for ${englishThing(subject ?? clause.subject, 'object', true)} to ${text}`
      : `to ${text}`
  if (manner.isDeed) return clause.mode || before.length > 0 || isNegative ? undefined : withIng(text)
  const line = (...words: (string | undefined)[]) =>
    inUsualWords(words.filter(Boolean).join(' ').replaceAll(soFar, '').replace(/ +/g, ' ')).trim()
  text = text.replace(/^(?:speak|talk) in sleep\b/, "talk in one's sleep").replace(/^brush it\b/, "brush one's teeth")
  // "lose one's job"
  const whose = isRequest && person !== 3 ? 'your' : ownersOf[subject ? (discourse.pronounFor(subject) ?? who) : who]
  if (/\bone's\b|\bwith oneself\b/.test(text)) {
    if (!whose) return undefined
    const whom = { my: 'me', your: 'you', his: 'him', its: 'it', our: 'us', their: 'them' }[whose] ?? whose
    text = text.replace(/\bone's\b/g, whose).replace('with oneself', `with ${whom}`)
  }
  if (isRequest) {
    const begin = person === 3 ? (isNegative ? "let's not" : "let's") : isNegative ? 'do not' : ''
    return line(...polite, begin, ...before_, text)
  }
  const [helper, rest] = finite(clause, text, {
    ...manner,
    isQuestion: manner.isQuestion && !isAskedSubject,
    person: numberOf(subject, who, person),
    isNegative,
  })
  if (who === 'there' && helper.endsWith(' not'))
    return line(...polite, 'there', helper.slice(0, -4), ...before_, `no ${rest.replace(/^(an?|any) /, '')}`)
  const [first = '', ...not] = helper.split(' ')
  const isAsking = manner.isQuestion && !manner.isIndirect
  // "بسیار خوشحال می‌شوم همکاری کنیم"
  const isVery = /^be happy .* a lot$/.test(rest)
  if (isVery) return line(...polite, who, helper, rest.replace('be happy', 'be very happy').replace(/ a lot$/, ''))
  // One who is "they" isn't many.
  const isOne =
    who === 'they' &&
    manner.lastWho === 'one' &&
    /^((can|could|will|would|should|did|had)\b.*)?$/.test(helper) &&
    /^(past|earlier)$/.test(verb.time)
  // "The window is broken and it is very cold"
  const isSky =
    who === 'it' &&
    (!subject || subject.en === 'weather') &&
    manner.lastWho === 'it' &&
    /^(rain|snow|be (very |too )?(cold|hot|warm|dark|windy|noisy))\b/.test(text)
  const isSameWho = isOne || (who !== '' && who === manner.lastWho && !manner.isIndirect && !isSky)
  const pronoun = subject && subject.person === undefined ? (discourse.pronounFor(subject) ?? '') : who
  manner.onWho?.(pronoun === 'they' && subject && !isSeveral(subject) ? 'one' : pronoun)
  if (isSameWho && polite.length === 0 && !front) return line(helper, ...before_, rest)
  if (isAsking && !isAskedSubject && helper) return line(...polite, front, first, who, ...not, ...before_, rest)
  if (before_.includes('just') && isNegative) return line(...polite, front, who, ...before_, helper, rest)
  return line(...polite, isAskedSubject ? '' : front, who, helper, ...before_, rest)
}

/** «بفرستید», «برویم» */
function requests(
  { verb, mode, before, frame, subject }: Clause,
  { isQuestion, isCondition, isIndirect }: Manner,
): boolean {
  const first = before[0]?.verb ?? verb
  const { person } = before[0]?.subject ?? (frame.owned ? subject : undefined) ?? first.form
  return (
    !mode &&
    !isCondition &&
    !isIndirect &&
    first.time === 'wish' &&
    (person === 1 || person === 4 || (person === 3 && !isQuestion))
  )
}

/** "Nobody came" and "never" deny by themselves. */
const isDeniedBy = ({ subject, others }: Clause) =>
  /^(no(body|thing)?$|none of)/.test((subject?.before?.en === 'no' ? 'no' : subject?.en) ?? '') ||
  others.some(({ en }) => en === 'never')

const ownersOf: Record<string, string> = {
  I: 'my',
  you: 'your',
  he: 'his',
  she: 'her',
  it: 'its',
  we: 'our',
  they: 'their',
}

const apart =
  /^(?!(?:work|click|depend|agree|get|fall|sit|keep an eye)\b)(.*?\w+) (up|down|off|on|out|back|away) (it|me|you|him|us|them|(?:her|this|that)(?= (?:at|from|in|on|by|for|with|to|and|today|tomorrow|tonight)\b|$))(?= |$)/

/** "Turn it off", but "turn off the light" */
const inOrder = (text: string) => text.replace(apart, '$1 $3 $2')
