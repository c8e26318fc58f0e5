import { isSomebody } from '../grammar/english-things.ts'
import type { Thing } from '../grammar/meaning.ts'
import { type Frame, framesOf, isOneOf } from './frames.ts'
import { type Clause, isBareNoun, type Part, type State, soFar, type Verb } from './parts.ts'

/** Things that one hands over or takes in, beside verbs that make other nouns a part of them. */
const light = /^(زدن|کشیدن|انداختن|خوردن|بردن|آوردن|گرفتن|دادن|کردن)$/

const handed = [
  'food',
  'drink',
  'medicine',
  'received',
  'clothes',
  'device',
  'furniture',
  'person',
  'money',
  'body',
  'animal',
  'vehicle',
  'container',
  'place',
  'web',
  'event',
]

/** What only people do, and animals, and those who work for a company. */
export const living =
  /^(can|want|eat|drink|sleep|think|hope|know|love|like|feel|hear|laugh|cry|study|pray|speak|talk|listen|teethe|tell|carry|bring|buy|write|read|ask|wait|look|travel|walk|cook|forget|remember|decide|learn|teach|visit|thank|wear|choose|sign|try|sit|meet|understand|find|see|watch|give|help|return \{o|complain|agree|apologize|get on|get off|accept|reject|promise|resign|retire|drive|call|order|pay|send|smoke|take part|attend|get in|rest|hire|invite|suggest|recommend|paint|repair|fix|rent|prepare|pour|chop|peel|sew|book|borrow|lend|steal|(?:close|lock|cut) \{o)\b/

/** What one does only to things. */
const ofThings =
  /^(repair|fix|install|cancel|change|buy|sell|read|write|eat|drink|cook|open|order|pay|rent|book|build|make \{o\}$|renew|extend|translate|print|copy|delete|wear|park|turn (on|off|up|down)|fill|sign|upload|download|issue|export|import|water|iron|peel|chop|cut|break|drop \{|pour|spill|sew|knit|weave)\b/

const firstOf = (text: string) => text.split(' ')[0]

interface Filling {
  verb: Verb
  frame: Frame
  state: State
  filled: Clause['filled']
  subject?: Thing
  /** What the verb doesn't ask for. */
  rest: readonly Part[]
}

/** How unlikely it is that somebody means a verb so, with all that stands beside it; nothing where nobody does. */
export function doubtOf({ verb, frame, state, filled, subject, rest }: Filling): number | undefined {
  let cost = 0
  // «می‌خواهم بروم», «باید برویم»
  const isLed = state.before.length > 0 || (state.mode && !/^(may|must)$/.test(state.mode.mode))
  if (isLed && verb.time !== 'wish') return undefined
  // «لطفاً سیگار نکشید» asks, and tells of nobody who didn't.
  if (/^(past|perfect|lasting|earlier)$/.test(verb.time) && rest.some(({ en }) => en === 'please')) return undefined
  // "لطفاً بدون پیاز باشد"
  if (verb.time === 'wish' && verb.form.person === 2 && !isLed && rest.some(({ en }) => en === 'please'))
    return undefined
  // "ماه هفتم هستم": nobody is a month.
  const said = filled.get('p')?.thing
  if (filled.get('p')?.en === 'too much' && subject && isOneOf(subject, ['person'])) return undefined
  if (said?.person !== undefined && subject?.en !== 'this' && subject?.en !== 'that') return undefined
  if (
    verb.isBeing &&
    said &&
    !said.isKept &&
    verb.form.person !== 2 &&
    verb.form.person !== 5 &&
    !isOneOf(said, ['person', 'business'])
  )
    return undefined
  // "چند هفته است منتظرم" tells, "چند هفته است منتظری" asks.
  const isYou = /^[14]$/.test(`${verb.form.person}`)
  const isOurs = /^[03]$/.test(`${verb.form.person}`)
  if (isYou && rest.some(({ en }) => en.startsWith('for a few ') && en.endsWith(soFar))) return undefined
  if (
    isOurs &&
    rest.some(({ as, en }) => as === 'ask' && /^how (long|many)/.test(en)) &&
    rest.some(({ en }) => en === soFar)
  )
    return undefined
  // "چند بار زنگ زدم" tells, "چند بار زنگ زدی" asks.
  if (
    rest.some(
      ({ as, en }) =>
        (as === 'ask' && en === 'how many times' && isOurs && isOver(verb)) || (en === 'several times' && isYou),
    )
  )
    return undefined
  // "از کی بگیرم؟" is from whom.
  if (frame.aspect === 'once' && rest.some(({ en }) => en === 'since when')) return undefined
  // «یک هفته بیشتر وقت» is one thing.
  if (frame.text === 'have time' && rest.some(({ as, en }) => as === 'when' && en.startsWith('for '))) return undefined
  if (frame.text === 'let me know' && (isOurs || (verb.time !== 'wish' && !isYou))) return undefined
  if (verb.isBeing && rest.some(({ en }) => en === 'on behalf of')) return undefined
  // «این صندلی پشتش شکسته»: its back is.
  const isWithin = rest.some(
    ({ as, thing, key }) => as === 'with' && thing?.person === 2 && /^(پشت|روی|زیر|در|کنار|بالای)$/.test(key ?? ''),
  )
  if (isWithin && subject && !/^(be|sit|put|stand|write|fall|leave|sleep|live|grow|have)\b/.test(frame.text))
    return undefined
  // «اشکالی ندارد؟» is known as it is.
  if (
    /^(اشکال|عیب|ایراد)$/.test(filled.get('o')?.thing?.fa ?? '') &&
    verb.form.infinitive === 'داشتن' &&
    !subject &&
    /^[25]$/.test(`${verb.form.person}`)
  )
    return undefined
  // «یک هفته به من وقت بدهید» asks for a week.
  if (/^give \{به\} (an appointment|time)$/.test(frame.text) && rest.some(({ en }) => en.startsWith('for ')))
    return undefined
  // Nobody is repaired.
  const whom = filled.get('o')?.thing?.person
  if (whom !== undefined && whom !== 2 && whom !== 5 && ofThings.test(frame.text)) return undefined
  // «امروز غذا با منه»: it is one's turn to see to it.
  if (
    verb.isBeing &&
    filled.size === 0 &&
    (!subject || !isOneOf(subject, ['person'])) &&
    rest.some(({ en, thing }) => en === 'with' && thing?.person !== undefined && thing.person !== 2)
  )
    return undefined
  // «بسته است» is how it is.
  if (frame.text === 'close' && verb.time === 'perfect') return undefined
  // Who asks where one goes names no goal.
  if (
    filled.has('به') &&
    /^(go|come|travel) to/.test(frame.text) &&
    rest.some(({ as, en }) => as === 'ask' && en === 'where')
  )
    return undefined
  // «کی کنار توست؟» asks who.
  if (
    verb.isBeing &&
    !subject &&
    filled.size === 0 &&
    rest.some(({ as, en }) => as === 'ask' && en === 'when') &&
    rest.some(({ as }) => as === 'with')
  )
    return undefined
  // «کی بود؟» asks who somebody is.
  if (
    verb.isBeing &&
    subject &&
    isOneOf(subject, ['person']) &&
    !filled.has('p') &&
    rest.some(({ as, en }) => as === 'ask' && en === 'when') &&
    rest.length === 1
  )
    return undefined
  // «روی میز آشپزخانه است»: no kitchen is on a table.
  const [beside, behind] = state.parts.slice(-2)
  if (
    verb.isBeing &&
    verb.written === 'است' &&
    !filled.has('p') &&
    behind?.thing === subject &&
    subject &&
    isBareNoun(subject) &&
    beside?.as === 'with' &&
    beside.thing?.person === undefined
  )
    return undefined
  // «کی مسئول است؟» asks who.
  if (
    verb.isBeing &&
    subject &&
    rest.some(({ as, en }) => as === 'ask' && en === 'when') &&
    !isOneOf(subject, ['event', 'received']) &&
    !/(time|day|date|turn|birthday|hours?|deadline|holiday|flight|train|bus)$/.test(subject.en)
  )
    return undefined
  // «درمانی وجود دارد؟» asks for one.
  if (verb.isExisting && (filled.has('p') || !subject)) return undefined
  // «می‌خواهم ببینم» wants to know something.
  if (frame.text === 'see' && !rest.some(({ en }) => /^(well|badly|a lot|clearly|better)$/.test(en))) return undefined
  if (frame.text === 'let me know' && rest.some(({ en }) => en === 'again')) return undefined
  // «وقت کردی زنگ بزن»: call when you have time.
  const outer = state.before[0]
  if (outer?.frame.text.startsWith('have time') && outer.verb.time === 'past' && /^[14]$/.test(`${verb.form.person}`))
    return undefined
  // «بذار بپزه»: what is to cook, or what somebody cooks?
  if (outer?.frame.text.startsWith('let') && filled.get('o')?.isObject && verb.form.person === 2 && !subject)
    return undefined
  // «از بیمارستان آوردمش خانه»
  if (frame.text.startsWith('pick up') && rest.some(({ thing }) => thing?.en === 'house')) return undefined
  // "کهیر زدن" hits no hives.
  const taken = filled.get('o')
  const isPart =
    taken &&
    !taken.isObject &&
    !taken.isAsked &&
    taken.thing!.fa &&
    isBareNoun(taken.thing!) &&
    !taken.thing!.isOne &&
    !taken.thing!.isKept &&
    light.test(verb.form.infinitive) &&
    !verb.elements
  if (taken?.thing?.before?.en === 'how much' && framesOf(`${taken.thing.fa} ${verb.form.infinitive}`)) return undefined
  // «امتحانم را دادم» is taking it.
  if (
    taken?.thing?.fa &&
    !verb.elements &&
    !frame.slots.some(({ kinds, words }) => kinds || words) &&
    light.test(verb.form.infinitive) &&
    framesOf(`${taken.thing.fa} ${verb.form.infinitive}`)?.every(({ text }) => firstOf(text) !== firstOf(frame.text))
  )
    return undefined
  if (isPart && !isOneOf(taken.thing!, handed) && !frame.slots.some(({ words }) => words)) return undefined
  // «ناهار بچه‌ها را می‌دهیم», «جواب مشتری را دادم»: it is they who get it.
  if (
    /^give \{o\}/.test(frame.text) &&
    taken?.thing?.owner &&
    isSomebody(taken.thing.owner.en) &&
    (taken.thing.en === 'answer' || isOneOf(taken.thing, ['food', 'drink', 'meal', 'medicine']))
  )
    return undefined
  // «یه کم صدا رو کم کن»: do it a little.
  if (taken?.isObject && taken.thing?.before?.fa === 'کمی') return undefined
  // «سه روزه گواهینامه گرفتم»: that long ago.
  if (
    verb.time === 'past' &&
    !verb.form.isNegative &&
    frame.aspect === 'once' &&
    !frame.isNow &&
    rest.some(({ en }) => en.endsWith(soFar))
  )
    return undefined
  // «دو تخت جدا»
  if (/^(want|have|need)\b/.test(frame.text) && rest.some(({ en }) => en === 'separately')) return undefined
  // «قرارداد یک‌ساله می‌خواهیم» is no wish of a year's.
  if (frame.text.startsWith('want') && rest.some(({ en }) => en.endsWith(soFar))) return undefined
  // «خوشگل شده بودی» is how somebody looked.
  if (frame.text.startsWith('become') && verb.time === 'earlier') return undefined
  if (state.mode?.mode === 'must' && verb.time === 'present') return undefined
  if (
    frame.isNow &&
    ((verb.time !== 'perfect' && !(frame.isJust && verb.time === 'past' && !verb.form.isNegative)) ||
      rest.some(
        ({ as, en, isEarly }) =>
          (as === 'when' && !/^(now|since|already)/.test(en) && !en.endsWith(soFar)) ||
          (frame.isJust && as === 'how' && !isEarly && !/^(very|really|a lot)$/.test(en)),
      ))
  )
    return undefined
  const isLiving =
    subject &&
    subject.person === undefined &&
    !subject.isGone &&
    !/^(one|someone|police|team)$/.test(subject.en) &&
    !isOneOf(subject, ['person', 'animal', 'business'])
  if (isLiving && !verb.isPassive && living.test(frame.text)) return undefined
  // "جلسهٔ فردا لغو شد": what is over can't have been tomorrow.
  const isDone = isOver(verb) && state.before.length === 0 && !state.mode
  if (isDone && rest.some(({ as, en }) => as === 'when' && /^(tomorrow|next |in (?!the )|the day after)/.test(en)))
    return undefined
  // "لباس بچه ندارد"
  const had = /^have \{o/.test(frame.text) ? filled.get('o')?.thing : undefined
  // «رفت» left, «می‌رود» goes.
  if (frame.text === 'leave' && verb.form.infinitive === 'رفتن' && !/^(past|perfect|earlier)$/.test(verb.time))
    return undefined
  if (
    frame.text === 'leave' &&
    verb.form.infinitive === 'رفتن' &&
    rest.some(({ as, en, isEarly }) => /^(how|with|ask)$/.test(as) && !isEarly && !/^(early|late)$/.test(en))
  )
    return undefined
  // "حمام حوله ندارد": no soap has anything.
  if (
    had &&
    subject &&
    subject.person === undefined &&
    isOneOf(subject, ['food', 'drink', 'medicine']) &&
    !subject.isCertain &&
    !subject.before
  )
    cost += 1
  if (
    had &&
    subject &&
    subject.person === undefined &&
    isOneOf(had, ['person']) &&
    !isOneOf(subject, ['person', 'business'])
  )
    return undefined
  if (rest.some(({ en, thing }) => en === 'instead of' && thing?.isKept && /^[\da-z]+$/.test(thing.en)))
    return undefined
  // "امکان پرداخت وجود دارد": whether one can.
  if (subject?.fa === 'امکان') return undefined
  // "دیگر نمی‌آید", but «یکی دیگر»
  if (
    rest.some(({ en }) => en === 'anymore') &&
    !verb.form.isNegative &&
    !state.before.some((one) => one.verb.form.isNegative)
  )
    return undefined
  if (rest.filter(({ en }) => en === 'a lot').length > 1) return undefined
  if (
    verb.isBeing &&
    rest.some(
      ({ as, en }) =>
        as === 'how' &&
        /^(very )?(for free|fast|last|well|badly|a lot|more|less|a little|quickly|slowly|separately|by mistake)$/.test(
          en,
        ),
    )
  )
    return undefined
  // «مادرم نمی‌تواند بالا بیاید»: whoever can't does it, too.
  const who = subject ?? state.before.at(-1)?.subject
  if (frame.subjects && who && !subject && !verb.isPassive && !isOneOf(who, frame.subjects)) return undefined
  // Of whom nobody is named, `say` finds out whether they fit.
  const isOpenSubject = !subject && /^[25]$/.test(`${verb.form.person}`) && !verb.isPassive
  const isPerson = !subject && !isOpenSubject && !verb.isPassive && frame.subjects?.includes('person')
  if (frame.subjects && !isOpenSubject && !isPerson && !(subject && isOneOf(subject, frame.subjects))) return undefined
  if (
    frame.subjectWords &&
    !isOpenSubject &&
    !(subject && frame.subjectWords.some((word) => subject!.en === word || subject!.en.endsWith(` ${word}`)))
  )
    return undefined
  // "توی اتاق حولهٔ تمیز نیست": there is none.
  const isFirst =
    state.parts[0]?.as === 'with' &&
    verb.isBeing &&
    filled.get('p')?.as === 'quality' &&
    subject &&
    isBareNoun(subject) &&
    subject.en !== 'weather'
  if (isFirst && /^ن?(هست|یست)$/.test(verb.written)) cost += 0.6
  // "رستوران نزدیک دانشگاه ارزان است", "در یخچال باز است": how it is, and not how the place is.
  const place = rest.findLast(({ as }) => as === 'with')
  const stateOfPlace = place?.thing?.qualities.at(-1)?.en
  if (verb.isBeing && verb.written !== 'هست' && !filled.has('p') && stateOfPlace) {
    if (
      /^(open|closed|forbidden|prohibited|allowed|broken|empty|full|busy|weak|strong|good|bad|small|big|large|short|long|suitable|hard|easy|difficult|expensive|cheap|important|necessary|dangerous|useful|harmful|enough|tight|heavy|light|different|possible|ready|free)$/.test(
        stateOfPlace,
      )
    )
      return undefined
    if (/^(near|next to|opposite)$/.test(place!.en)) cost += 1
  }
  if (verb.isBeing && !subject && filled.get('p')?.thing?.place) cost += 0.4
  for (const part of rest) {
    if (part.as === 'quality') return undefined
    if (
      part.as === 'ask' &&
      part.en === 'how much' &&
      !verb.isBeing &&
      !/^(cost|take|pay|get|want|need|have|charge|increase|decrease)\b/.test(frame.text)
    )
      return undefined
    if (part.as === 'with') {
      if (part.en === '-') return undefined
      cost += 0.35
    }
  }
  // "داماد خانواده پزشک است": the longer one is mostly what it is about.
  if (verb.isBeing && filled.get('p')?.thing?.owner && filled.get('p')!.thing!.owner!.person === undefined) cost += 0.1
  if (!subject && /^[25]$/.test(`${verb.form.person}`)) cost += 0.5
  return cost
}

const isOver = ({ time }: Verb) => /^(past|perfect|earlier)$/.test(time)

/** Of them one says «آمدند», too. */
const respected =
  /^(doctor|professor|teacher|manager|boss|engineer|father|mother|supervisor|guest|landlord|grandfather|grandmother)$/

/** Whether somebody, or something, may be the one of whom this verb speaks. */
export function agrees(subject: Thing, { form }: Verb): boolean {
  const { person } = form
  // «کی اعلام می‌کنند؟» asks when they do.
  if (subject.en === 'who') return person === 2
  if (subject.person !== undefined) return subject.person === person || (subject.person === 2 && person === 5)
  if (person === 2) return !(subject.also && isSomebody(subject.en)) || subject.isKept === true
  if (person === 5)
    return Boolean(
      subject.isPlural ||
        subject.also ||
        subject.count ||
        subject.isKind ||
        (isSomebody(subject.en) && (subject.owner || respected.test(subject.en))) ||
        subject.isKept ||
        /^(people|clothes|documents|parents|everyone)$/.test(subject.en),
    )
  // "ما سه نفر هستیم"
  return false
}
