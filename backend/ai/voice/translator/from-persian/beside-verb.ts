/*
 * Turns what is left of a parsed clause after its slots are filled into English words beside the
 * verb, and finds the question words for an asked part. othersText sorts these parts into places,
 * times and manners, words each group with placeOf, timeText and howText, and then lets the groups
 * change each other before joining them in a fixed order. The helpers choose words by matching
 * English frame texts with regular expressions, so their results hang on the exact wording of the
 * frames. askedText works alone on one part, and nothing here changes the clause.
 */
import { means, placeText } from '../grammar/english-places.ts'
import { englishThing } from '../grammar/english-things.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Discourse } from './discourse.ts'
import { type Frame, isOneOf } from './frames.ts'
import type { Clause, Part, Verb } from './parts.ts'
import { isBare, isThere } from './say-things.ts'
import { isSince } from './tenses.ts'

/** Where somebody goes stands before how he gets there, and that before all else. */
const rankOf = (place = '') =>
  /^(after|before|because|instead|without|during|for) /.test(place) ? 2 : /^by (?!the )/.test(place) ? 1 : 0

/** What stands beside the verb, in English order: how, where, when. */
export function othersText(
  clause: Clause,
  discourse: Discourse,
  subject: Thing | undefined,
  asked: Part | undefined,
): string[] {
  const { others, filled, frame, verb } = clause
  // The asked part is found by identity, so a copy of it would stay in the list. Parts marked
  // isFront or isEarly are left out here and get no place in the result.
  const rest = others.filter(
    (part) => part !== asked && !part.isFront && !part.isEarly && part.as !== 'opening' && part.en !== 'where from',
  )
  const there = isThere(clause) && subject ? [englishThing(subject, 'object')] : []
  // The first rule that fits wins, so the special wordings must stand above placeText. A thing
  // that discourse cannot resolve gives undefined, which the last filter of othersText drops.
  const placeOf = ({ en, thing }: Part) => {
    const known = discourse.resolved(thing!, subject, clause.verb.form.person)
    // "با هل و زعفران"
    if (en === 'with' && known?.also && isOneOf(known, ['food', 'drink']) && !known.owner && !known.isCertain)
      return `with ${englishThing(known)}`
    // "با اتوبوس یا مترو"
    const other = known?.also?.thing
    // An owner on either side rules this out, because the text is built from the bare English
    // nouns and would lose whose they are.
    if (en === 'with' && other && means.test(known.en) && means.test(other.en) && !known.owner && !other.owner)
      return `by ${known.en} ${known.also!.joint.en} ${other.en}`
    // "برای این کار استخدام شدم"
    if (known?.en === 'work' && /\bhire/.test(frame.text))
      return `for ${englishThing({ ...known, en: 'job' }, 'object', true)}`
    // "دو نسخه از این فرم"
    if (
      en === 'from' &&
      known &&
      /^(copy|photo|picture|video|list|part)$/.test(filled.get('o')?.thing?.en ?? '') &&
      !/^(delete|remove|download|find|save|see)\b/.test(frame.text)
    )
      return `of ${englishThing(known, 'object', true)}`
    // "خانه با پارکینگ و آسانسور"
    if (
      en === 'with' &&
      known?.also &&
      /^(elevator|parking|parking lot|parking space|yard|balcony|pool|garden|kitchen|storage room)$/.test(known.en)
    )
      return `with ${englishThing(known)}`
    // «سر کلاس آمد»
    if (en === 'at' && known?.en === 'class' && /^(go|come)\b/.test(frame.text)) return 'to class'
    if (en === 'as' && known) return `as ${englishThing(known)}`
    if (en === 'through' && known && isBare(known) && means.test(known.en)) return `by ${known.en}`
    // placeText gets just the first word of the frame, so "go home" counts as "go", and "attend"
    // is handed over as an empty string.
    return (
      known &&
      placeText(
        { kind: 'place', fa: '', en: '', preposition: en, thing: known },
        frame.text.split(' ')[0]!.replace('attend', ''),
        filled.get('p')?.en,
      )
    )
  }
  // Joined text begins with "and", so rankOf gives it 0: "with mushrooms" and "and without pepper"
  // tie, and the stable sort leaves them side by side.
  const places = rest
    .filter(({ as }) => as === 'with')
    .map((part) => (part.isJoined ? `and ${placeOf(part)}` : placeOf(part)))

  // "go to work by bus after the surgery"
  places.sort((one, other) => rankOf(one) - rankOf(other))
  // "four times since this morning"
  const often = /times$|^(once|twice)/
  // Texts are reworded before they are sorted, so "in two days" that became "for another two days"
  // sorts as a duration. Counts come first, then durations, then the rest, with "this …" at the
  // end.
  const whens = rest
    .filter(({ as }) => as === 'when')
    .map(({ en }) => timeText(en, verb, frame, clause))
    .sort(
      (one, other) =>
        Number(often.test(other)) - Number(often.test(one)) ||
        Number(/^for /.test(other)) - Number(/^for /.test(one)) ||
        // "every day this week"
        Number(/^this /.test(one)) - Number(/^this /.test(other)),
    )
  const hows = rest.filter(({ as }) => as === 'how' || as === 'ask').map(({ en }) => howText(en, frame.text))
  // «سه روز دیر»
  const delay = hows.includes('late')
    ? whens.findIndex((when) => /^for .*(minute|hour|day|week|month)s?$/.test(when))
    : -1
  // "for three days" loses its first four characters and gives "three days late". The splice takes
  // it out of the times, or it would be said twice.
  if (delay >= 0) hows[hows.indexOf('late')] = `${whens.splice(delay, 1)[0]!.slice(4)} late`
  // «خیلی دیر رسید»
  const slow = hows.findIndex((how) =>
    /^(late|early|quickly|fast|slowly|loudly|well|badly|soon|carefully|easily)$/.test(how),
  )
  // "late" and "a lot" become "very late". The new text is written before the splice, since taking
  // out "a lot" may shift the index in slow. "three days late" no longer matches, and neither does
  // an "a lot" that howText made "for long".
  if (slow >= 0 && hows.includes('a lot')) {
    hows[slow] = `very ${hows[slow]}`
    hows.splice(hows.indexOf('a lot'), 1)
  }
  // Matches whole texts, so "soon" goes behind the places while "very soon" stays in front of
  // them.
  const last = hows.filter((how) => /^(before|before use|by mistake|again|together|alone|soon|too)$/.test(how))
  // "closed tomorrow because of the snow"
  const reasons = places.filter((place) => place?.startsWith('because of '))
  return [
    ...there,
    ...hows.filter((how) => !last.includes(how)),
    ...places.filter((place) => !reasons.includes(place)),
    ...last,
    ...whens,
    ...reasons,
  ].filter((text) => text !== undefined)
}

/** "Answer quickly", but "wake up early"; "sit for long" */
const howText = (how: string, verb: string) =>
  how === 'early' && /^(see|meet|answer|reply|send|call|fix|repair|deliver|finish|do|let|tell|message)\b/.test(verb)
    ? 'soon'
    : how === 'early' &&
        !/^(come|go|wake|get up|get off|arrive|sleep|leave|start|begin|open|close|return|finish|set off|move|be|have|eat (?:dinner|lunch)|marry|get married|retire|book|pay|see)\b/.test(
          verb,
        )
      ? 'quickly'
      : how === 'a lot' && /^(sit|stand|stay|wait)\b/.test(verb)
        ? 'for long'
        : how

/**
 * Verbs for something that goes on: with these "by Friday" can become "until Friday", as in "wait
 * until Friday".
 */
const lasts = /^(be|wait|stay|keep|live|work|sleep|rest|have|rain|snow|talk|speak|study|play|cry|dance|search)\b/

const movesTo = /^(postpone|extend|delay|hold|keep)\b/

/**
 * The first case that fits wins. With "start", "from Monday" gives "on Monday", "from 8" gives "at
 * 8" and "from tomorrow" gives "tomorrow", while "from 8 to 10" is passed over. That case must
 * stand before isSince, whose branch turns a leading "from" into "since". With "be delayed", "for
 * two hours" gives "by two hours".
 */
const timeText = (text: string, verb: Verb, frame: Frame, { mode }: Clause) =>
  frame.text === 'be valid' && /^(in|by) \w+ (day|week|month|year)s?$/.test(text)
    ? text.replace(/^(in|by) /, 'for another ')
    : /^\S+ (day|week|month|hour)s? before$/.test(text) && (mode || verb.time === 'wish')
      ? text.replace('before', 'in advance')
      : /^(start|begin)/.test(frame.text) && /^from (?!.* to )/.test(text)
        ? text
            .replace(/^from (?=the first|[A-Z])/, 'on ')
            .replace(/^from (?=\d)/, 'at ')
            .replace(/^from /, '')
        : text.startsWith('since child') && /^(start|learn|begin)/.test(frame.text)
          ? 'as a child'
          : isSince(text)
            ? text.replace(/^from/, 'since')
            : text.startsWith('for ') && frame.text.startsWith('be delayed')
              ? text.replace('for', 'by')
              : text.startsWith('by ') && (movesTo.test(frame.text) || (verb.time === 'lasting' && !mode))
                ? text.replace('by', 'until')
                : text.startsWith('by ') &&
                    lasts.test(frame.text) &&
                    !/ready|^be \w+ed\b|^be (sent|done|built|paid)/.test(frame.text) &&
                    !mode &&
                    !verb.isPassive
                  ? text.replace('by', 'until')
                  : text

export function askedText(part: Part, clause: Clause): string {
  if (part.as === 'ask') {
    // "قیمتش چند است؟"
    if (part.en === 'how much' && /^take\b/.test(clause.frame.text)) return 'how long'
    // The pattern is tied to the end of the noun, so "ticket price" counts too: one asks what the
    // price is, not how much.
    const isPrice =
      part.en === 'how much' &&
      clause.verb.isBeing &&
      /(price|cost|fee|fare|rent|salary|amount|number|size|weight|period|time)$/.test(clause.subject?.en ?? '')
    // «از کی می‌توانم ورزش کنم؟»
    if (part.en === 'since when' && clause.verb.time === 'wish') return 'when'
    if (part.en === 'since when' && /^(start|begin|open)/.test(clause.frame.text)) return 'when'
    if (part.en === 'until when' && /deadline$/.test(clause.subject?.en ?? '')) return 'when'
    return isPrice ? 'what' : part.en
  }
  // The text is complete already: clausesAt puts "how" before the quality, as in "how big".
  if (part.as === 'quality') return part.en
  // A "who" in slot "p" turns into "when" if the subject is an event or ends in a word like
  // "birthday". A subject with a grammatical person is left alone, so "who are you" stays.
  const { subject } = clause
  // «ساعت تحویل کیه؟», "دما چند درجه است؟"
  if (
    part === clause.filled.get('p') &&
    part.thing!.en === 'who' &&
    subject &&
    subject.person === undefined &&
    (isOneOf(subject, ['event']) ||
      /(time|date|day|turn|birthday|deadline|hours?|delivery|holiday|departure|arrival)$/.test(subject.en)) &&
    clause.verb.isBeing
  )
    return 'when'
  // The counted noun is dropped with its "how many": "how many degrees" asked of a temperature is
  // just "what".
  if (
    /^how m/.test(part.thing!.before?.en ?? '') &&
    clause.verb.isBeing &&
    /(temperature|weight|height|size|price|age)$/.test(subject?.en ?? '')
  )
    return 'what'
  const text = englishThing(part.thing!, 'object')
  // The preposition is kept only for a part that filled no slot. It is left out before a lone
  // "who" or "what", and "about which book" gives "which book".
  return part.as === 'with' &&
    clause.others.includes(part) &&
    !/^(who|what)$/.test(part.thing!.en) &&
    !(/^(what|which)$/.test(part.thing!.before?.en ?? '') && /^(from|for|about)$/.test(part.en))
    ? `${part.en} ${text}`
    : text
}
