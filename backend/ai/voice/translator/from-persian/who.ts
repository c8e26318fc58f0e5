/*
 * Chooses the English subject word for a clause and the person its verb agrees with. whoIs is a
 * chain of early returns, so order decides: fixed "there" and "it" come first, then a named
 * subject, then the person of the verb, then what the discourse last spoke of, and guesses from
 * the verb's meaning come last. It gives undefined when no word fits, which differs from the empty
 * string given for a subject that is gone. numberOf takes such a word and turns it into a person
 * from 0 to 5, where 2 and 5 are third person singular and plural.
 */
import { englishThing, isAlone, isSeveral, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Person } from '../grammar/verb-form.ts'
import type { Discourse } from './discourse.ts'
import { isOneOf } from './frames.ts'
import { isOfLiving } from './is-sure.ts'
import { living } from './likely.ts'
import type { Clause } from './parts.ts'
import { isThere } from './say-things.ts'
import type { Manner } from './tenses.ts'

const nothing: Thing = { fa: '', en: '', qualities: [] }
/**
 * Indexed by person. whoIs reads it only for 0, 1, 3 and 4, since 2 and 5 need the discourse to
 * tell he, she, it and they apart.
 */
const subjects = ['I', 'you', 'it', 'we', 'you', 'they']

/** Who does it, as a word: named, known from before, or left out because everybody knows. */
export function whoIs(
  clause: Clause,
  subject: Thing | undefined,
  person: Person,
  discourse: Discourse,
  manner: Manner,
  isNamed: boolean,
): string | undefined {
  // A condition counts as a question here, so "if" clauses also keep "anything" and "anyone".
  const isQuestion = manner.isQuestion || manner.isCondition === true
  if (clause.frame.isThere) return 'there'
  const how = clause.filled.get('p')?.en ?? ''
  const isWeather = subject?.en === 'weather' && isAlone(subject)
  if (isWeather && (ofWeather.test(how) || /^(turn|get) (sunny|cloudy|dark|cold|warm)/.test(clause.frame.text)))
    return 'it'
  if (
    !subject &&
    person === 2 &&
    clause.verb.isBeing &&
    /^(very |too |a little )?(dark|cold|hot|warm|late|early|crowded|busy|noisy)$/.test(how)
  )
    return 'it'
  // «لباس گرم بیار، شب‌ها سرد می‌شه»: it isn't the clothes that do.
  const isNight = clause.others.some(({ as }) => as === 'when') && /^(cold|warm|hot|dark|cool)$/.test(how)
  // A time phrase is needed for this: "get cold" with a "when" part gives "it", but without one it
  // goes on to the discourse, where a person may be the one getting cold.
  if (
    !subject &&
    person === 2 &&
    (isNight ||
      (/^get (cold|warm|hot|dark|cool)$/.test(clause.frame.text) && clause.others.some(({ as }) => as === 'when')))
  )
    return 'it'
  if (clause.frame.isIt || /^(rain|snow)$/.test(clause.frame.text)) return 'it'
  if (subject?.isGone) return ''
  if (isThere(clause)) return 'there'
  if (subject) {
    if (subject.en === 'one') return 'someone'
    // A negative statement gives "nothing", so the negation moves into the subject; a negative
    // question still gives "anything".
    if (subject.en === 'anything')
      return isQuestion ? 'anything' : clause.verb.form.isNegative ? 'nothing' : 'something'
    if (subject.en === 'anyone') return isQuestion ? 'anyone' : clause.verb.form.isNegative ? 'nobody' : 'someone'
    if (/^(appear|come up)$/.test(clause.frame.text)) return englishThing({ ...subject, isCertain: false }, 'object')
    return subject.person === 2 ? (discourse.pronoun() ?? 'they') : englishThing(subject, 'subject')
  }
  // Past this line person is 2 or 5, which the later tests rely on.
  if (person !== 2 && person !== 5) return subjects[person]!
  // «او»
  if (isNamed && !discourse.last()) return 'they'
  const { frame, verb } = clause
  // «مرد خوبی بود»
  const said = clause.filled.get('p')?.thing?.en ?? ''
  if (person === 2 && /^(wo)?man$/.test(said)) return said === 'man' ? 'he' : 'she'
  // Only people do most things; of a thing one tells how it is.
  // What a verb says only of some things is true of what was spoken of last, or it means something else.
  if (frame.subjects || frame.subjectWords) {
    // When a frame has both kinds of limit, the kinds in subjects win and subjectWords is not
    // looked at.
    const fitting = (thing: Thing) =>
      frame.subjects ? isOneOf(thing, frame.subjects) : frame.subjectWords!.includes(thing.en)
    const last = discourse.last()
    if (frame.subjects?.includes('person')) return discourse.pronoun(fitting)
    // Only the thing spoken of last is tried, and a misfit ends in undefined without reaching the
    // guesses below. With nothing spoken of, "it" needs a web frame and a limit on each frame of
    // the verb: one frame open to any subject makes it undefined.
    return last
      ? fitting(last)
        ? discourse.pronounFor(last)
        : undefined
      : frame.subjects?.includes('web') && verb.frames.every((one) => one.subjects || one.subjectWords)
        ? 'it'
        : undefined
  }
  // «هدیه برای خواهرم می‌خوام، ده سالشه»: no gift is ten years old.
  const isAge = frame.text.startsWith('have') && /^(year|month)$/.test(clause.filled.get('o')?.thing?.en ?? '')
  if (isAge && discourse.last() && isOneOf(discourse.last()!, ['event', 'received'])) return undefined
  // «کی بچه‌ها را می‌برد؟» asks who does.
  const isWhen = clause.others.some(({ as, en }) => as === 'ask' && en === 'when')
  if (isWhen && person === 2 && clause.filled.get('o')?.isObject) return undefined
  // Doing something with a vehicle marks the doer as a person, whatever the verb.
  const isDriven = clause.others.some(({ key, thing }) => key === 'با' && thing && isThingOfKind(thing.en, 'vehicle'))
  const isForPeople = isDriven || living.test(frame.text)
  if (person === 5)
    return discourse.pronoun((thing) => isSeveral(thing) && (!isForPeople || isSomebody(thing.en))) ?? 'they'
  // "توی این کیک هست؟": nobody is in it.
  const isInside = clause.others.some(
    ({ en, thing }) => en === 'in' && thing && isOneOf(thing, ['food', 'drink', 'container', 'medicine']),
  )
  if (isInside && clause.verb.isBeing) return discourse.pronoun((thing) => !isSomebody(thing.en)) ?? 'it'
  // Keeps "it's a boy" from becoming "they're a boy".
  if (/^(boy|girl)$/.test(clause.filled.get('p')?.thing?.en ?? '') && discourse.pronoun() === 'they') return 'it'
  const asked = /^(answer|reply|accept|agree|refuse|return|give|bring|pay|thank)\b/.test(frame.text)
    ? discourse.receiver()
    : undefined
  if (asked) return asked
  const known = discourse.pronoun((thing) => !isForPeople || isOneOf(thing, ['person', 'animal']))
  if (known) return known === 'they' && verb.form.person === 2 ? 'they' : known
  // «نمی‌دانم چرا عصبانی است»
  if (ofPeople.test(how) || (verb.isBeing && isOfLiving(how))) return 'they'
  if (frame.text.startsWith('take') && isOneOf(clause.filled.get('o')?.thing ?? nothing, ['medicine'])) return 'they'
  if (verb.isBeing || /^(be|take|cost)\b/.test(frame.text) || verb.isPassive) return 'it'
  // «جواب نمی‌دهد»: somebody, whoever it is.
  const isOpen = [...clause.filled.values()].some(
    ({ as, isObject, isImplied }) => as === 'thing' && !isObject && !isImplied,
  )
  return isForPeople && !isOpen && !manner.isBehindKnown ? 'they' : undefined
}

const ofPeople =
  /^(very |too |a little |really |so )?(kind|polite|rude|lazy|shy|strict|friendly|patient|honest|hardworking|stubborn|jealous|married|single|divorced|pregnant|retired|sick|tired|hungry|thirsty|angry|happy|upset|excited|nervous|proud|sad|worried|restless|sleepy|asleep|awake|smart|clever)$/

const ofWeather =
  /^(very |too |a little |really )?(cold|hot|warm|cool|sunny|cloudy|rainy|windy|snowy|foggy|stormy|humid|dark|dusty)$/

/**
 * The order matters: "one of" is singular even before a plural noun, and a person spoken of as
 * "they" takes 5. Otherwise the wording decides, so "3 of the books" and "sunglasses" give 5.
 * Without a subject, "they" gives 5 even if the Persian verb was singular.
 */
export const numberOf = (subject: Thing | undefined, who: string, person: Person): Person => {
  if (subject?.before?.en === 'one of') return 2
  if (subject?.person !== undefined) return who === 'they' ? 5 : subject.person
  if (subject?.isGone || (subject && subject.person === undefined))
    return isSeveral(subject) ||
      /^(many of|some of|both|these|those|they|the others|(half|two|three|four|five|six|\d+) of .+)\b|(shoes|glasses|trousers|scissors|materials|belongings|supplies)$/.test(
        subject.en,
      )
      ? 5
      : 2
  if (who === 'they') return 5
  return who === 'it' || who === 'he' || who === 'she' ? 2 : person
}
