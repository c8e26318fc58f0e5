import { beingVerbs, lastingDeeds } from '../words/english-sentences.ts'
import { withObjectToo } from '../words/only-english.ts'
import { byItself, needsObject, objectPrepositions, withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { isOfKind } from './company.ts'
import { being, isPerson, isWhere, ofPerson } from './english-being.ts'
import { reworded, spans } from './english-idioms.ts'
import { restOf } from './english-rest.ts'
import { isAlone, isSeveral, people } from './english-things.ts'
import { type Group, type Said, saidBy, waysToRead } from './english-verb-group.ts'
import { englishFormOf, pastOf } from './english-verbs.ts'
import type { Clause, Extra, Quality, Rest, Thing } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'
import { personOf } from './write-persian.ts'

/** "for two years" */
const isSpan = ({ kind, fa }: Extra) =>
  kind === 'time' && /(سال|ماه|هفته|روز|ساعت|دقیقه)(‌ها)?$/.test(fa) && !/^(از|تا|هر|تمام|کل|برای این) /.test(fa)

/** "She read it" was long ago, for today she reads; nothing for what agrees with no subject. */
function tenseOf(
  { verb }: Group,
  subject: Thing | undefined,
  { extras, things = [] }: Partial<Rest> & Pick<Rest, 'extras'>,
): Clause['tense'] | undefined {
  if (!subject) return 'present'
  const isOne =
    subject.person === undefined ? !isSeveral(subject) && !(subject.isKept && subject.isPlural) : subject.person === 2
  if (verb!.form === 's') return isOne ? 'present' : undefined
  const isPast = englishFormOf(verb!.verb) && pastOf(verb!.verb) === verb!.verb
  const isOver = extras.some(({ kind, fa }) => kind === 'time' && /دیروز|دیشب|گذشته|پیش$/.test(fa))
  // "Yesterday I buy a phone", "My father work in a bank", as many write who are learning
  const isSomebody = subject.person !== undefined || people.test(subject.en)
  if (!isPast && isOver) return isSomebody ? 'past' : undefined
  // "All products come with a guarantee"
  const areSeveral = /[^suia]s$/.test(subject.en)
  if (!isPast) return isOne && !isSomebody && !areSeveral ? undefined : 'present'
  // "Tickets cost 12 euros"
  if (verb!.verb === 'cost' && !isOne && !isOver) return 'present'
  // "I put your keys on the table", but "I read books"
  const isOnce = things.some((thing) => thing.isCertain || thing.isOne || thing.count)
  return isOne || isOver || isOnce ? 'past' : undefined
}

/** "I lived in a village", but "I lived there for two years": what was so then, and what was done. */
const wasSo = (tense: Clause['tense'], { verb, mode, isPassive }: Said, { extras }: Rest, subject: Thing | undefined) =>
  tense === 'past' &&
  !mode &&
  !isPassive &&
  // "She baked bread every morning"
  (extras.some(({ kind, fa }) => kind === 'time' && /^هر |(?<!^شب)\u200cها$/.test(fa)) ||
    /^(want|like|love|know|need|hope|smoke|smell|smell of|taste)$/.test(verb) ||
    (/^(live|work)$/.test(verb) && isPerson(subject) && !extras.some(isSpan)))

/** "My mother is cooking", but "I am working tomorrow" and "she is learning Persian". */
const isNow = (verb: string, { extras }: Rest) =>
  !extras.some(({ thing }) => /^(spring|summer|autumn|fall|winter|weekend)$/.test(thing?.en ?? '')) &&
  !/^(work|live|study|learn|wait|plan|offer|look for|need|hope|send|contact)$/.test(verb) &&
  !extras.some(({ kind, fa }) => kind === 'purpose' || (kind === 'time' && !/^(الان|حالا)$/.test(fa)))

/** "I have just finished" it, and not only that. */
function justDone(extra: Extra, tense: Clause['tense']): Extra {
  // "You can also apply online", and not only others.
  if (extra.en === 'also') return { ...extra, fa: 'همچنین' }
  return extra.en === 'just' && /^(past|perfect)$/.test(tense) ? { ...extra, fa: 'تازه' } : extra
}

/** "in ten minutes" from now, but "he fixed it in ten minutes"; "at night" is one night or all of them. */
function within(extra: Extra, tense: Clause['tense']): Extra {
  if (extra.kind !== 'time' || !/^(past|perfect|future)$/.test(tense)) return extra
  if (extra.fa === 'شب‌ها') return { ...extra, fa: 'شب' }
  return tense === 'past' ? { ...extra, fa: extra.fa.replace(/^(?:تا )?(.+?)ٔ? دیگر$/, 'ظرف $1') } : extra
}

/** "The screen is already broken", "Has it arrived yet?": Persian has no word for it there. */
const isSilent = (en: string, tense: Clause['tense'], isDenied: boolean): boolean =>
  (en === 'already' && tense === 'present') || (en === 'yet' && !isDenied)

/** "I will not come again": «دیگر نمی‌آیم». */
const noMore = (extra: Extra, isDenied: boolean): Extra =>
  isDenied && extra.en === 'again' ? { ...extra, fa: 'دیگر', isEarly: true } : extra

const allowed =
  /^(use|leave|take|bring|enter|park|keep|choose|pay|sit|sit down|go|come|come in|start|begin|open|borrow|eat|drink|smoke|cancel|return|ask|stay|sign in|register|apply|send|order|book)$/

/** "Some customers are difficult": «بعضی مشتریان» are so at all times. */
const someOf = (subject: Thing, { tense, isOngoing }: Said): Thing =>
  // "That is fair": «این منصفانه است»
  subject.isKept && subject.fa === 'آن'
    ? { ...subject, fa: 'این' }
    : subject.before?.en === 'some' && subject.isPlural && tense === 'present' && !isOngoing
      ? { ...subject, before: { fa: 'بعضی', en: 'some' } }
      : subject

/** Things do so by themselves, and Persian says it with the same verb or one that is chosen by its company. */
const ofItself =
  /^(come off|double|fill up|bake|cook|boil|cool|rise|set|start|begin|finish|open|close|land|ring|drain|go (up|down|out|off)|come out|turn (on|off)|lock|crash|burn|lead|leak|drip|pass|take off|get( .+)?|sign|seem|look|become|ship|charge|heat up|cool down|dry|freeze|load|connect|fit|smell|taste|run|stop|fall|reply|respond|answer|stay open|melt|weigh|restart|appear|disappear|disconnect|reopen|play|move|help|say)$/

/** What one can be asked to be. */
const ordered =
  /^(careful|quiet|polite|patient|honest|punctual|ready|present|strong|brave|kind|silent|fast|quick|clean|friendly|fluent|available|responsible|reliable|registered|accompanied|experienced|healthy)$/

const lastingStates = /^(know|like|love|want|need|have|be|live)$/

/** Minutes, days and years are something that one can spend, need or have. */
const spanned =
  /^(spend|take|last|need|have|want|require|save|lose|waste|get|give|include|enjoy|remember|forget|wait for|have left|add)$/

const isNobody = (thing: Thing | undefined) => /^هیچ/.test(thing?.before?.fa ?? thing?.fa ?? '')

/** «حال مادرم بهتر است», «بوی خوبی می‌دهد»; of what else one feels Persian says that one is so. */
function feeling(verb: string, quality: Quality, subject: Thing | undefined): Partial<Clause> | undefined {
  const be = { fa: 'بودن', en: 'be' }
  if (verb === 'feel' && subject && isPerson(subject)) {
    const isHealth =
      /^(better|worse|good|great|bad|terrible|well|fine|sick)$/.test(quality.en) ||
      /^(بهتر|بدتر|خوب|بد)$/.test(quality.fa)
    const health: Thing = { fa: 'حال', en: 'health', owner: subject, isCertain: true, qualities: [] }
    return isHealth
      ? { verb: be, quality, subject: health, person: 2, isOngoing: false }
      : { verb: be, quality, isOngoing: false }
  }
  if (!/^(smell|taste)$/.test(verb)) return undefined
  const what: Thing = { fa: verb === 'smell' ? 'بو' : 'مزه', en: '', qualities: [quality], isAny: true }
  return { verb: verb === 'smell' ? { fa: 'دادن', en: '' } : { fa: 'داشتن', en: '' }, object: what, isOngoing: false }
}

/** What a verb says with all that stands around it. */
export function told(
  tokens: readonly Token[],
  group: Group,
  subject: Thing | undefined,
  extras: Extra[],
  isShared = false,
  isOpen = false,
): Clause | undefined {
  for (const read of waysToRead(group)) {
    // "The phone comes with a charger": it has one.
    const isHad = read.verb?.verb === 'come' && tokens[read.next]?.plain === 'with' && subject && !isPerson(subject)
    const tried = isHad ? { ...read, verb: { ...read.verb!, verb: 'have' }, next: read.next + 1 } : read
    const said = saidBy(tried)
    const fa = said && (said.verb === 'be' ? 'بودن' : infinitiveOf(said.verb))
    // "It was left at the door": nobody can be arrived, or gone.
    if (said?.isPassive && withoutObject.test(said.verb)) continue
    const isBecoming = said && !said.isPassive && (beingVerbs.test(said.verb) || /^(feel|smell|taste)$/.test(said.verb))
    const quality = isBecoming ? restOf(tokens, tried.next, 'be') : undefined
    const rest = quality?.quality ? quality : fa && restOf(tokens, tried.next, said.isPassive ? 'be sent' : said.verb)
    if (!said || !fa || !rest) continue
    // "I can't wait for the holidays" says the opposite.
    if (said.mode === 'can' && group.isNegative && /^wait/.test(said.verb)) continue
    // "This card can only be used here"
    const isUsable = said.isPassive && said.verb === 'use' && said.mode === 'can' && subject
    if (isUsable) {
      const usable = { fa: 'قابل‌استفاده', en: '' }
      return {
        verb: { fa: 'بودن', en: 'be' },
        quality: usable,
        tense: 'present',
        person: 2,
        isNegative: group.isNegative,
        subject,
        extras: [...extras, ...group.extras, ...rest.extras],
      }
    }
    // "I was called": with a preposition nobody is done anything to in Persian.
    if (said.isPassive && objectPrepositions[said.verb]) continue
    // "The surgery went well"
    const went =
      said.verb === 'go' && subject && !isPerson(subject) && rest.extras.find(({ fa }) => /(خوب|عالی|بد)$/.test(fa))
    if (went && rest.things.length === 0)
      return {
        verb: { fa: 'پیش رفتن', en: '' },
        tense:
          said.tense === 'present' && tried.helpers.length === 0
            ? (tenseOf(tried, subject, rest) ?? 'past')
            : said.tense,
        person: 2,
        isNegative: group.isNegative,
        subject,
        extras: [...extras, ...rest.extras],
      }
    if (said.verb === 'go' && subject && !isPerson(subject) && !rest.extras.some(isWhere)) continue
    const [first, second] = rest.things
    const tense =
      said.tense === 'present' && tried.helpers.length === 0
        ? tenseOf(tried, subject, { extras: [...extras, ...rest.extras], things: rest.things })
        : said.tense
    if (!tense) continue
    // "We are sorry about the noise last night"
    const isOver = rest.extras.some(
      ({ kind, fa }) => kind === 'time' && /^(دیروز|دیشب|پریروز|پارسال)|(گذشته|پیش)$/.test(fa),
    )
    if (isOver && said.tense === 'present' && !said.isLasting && tried.helpers.length > 0 && !said.mode) continue
    // "The door is locked" tells how it is now, "orders are sent every day" what is done.
    const isDone =
      said.isPassive &&
      !said.isOngoing &&
      said.tense === 'present' &&
      !said.mode &&
      (rest.extras.length === 0 || lastingDeeds.test(said.verb))
    // "He has had a cough for three days": he still has it.
    const isLasting =
      said.isLasting ||
      (said.tense === 'perfect' &&
        !said.isPassive &&
        (group.isNegative ? /^(be|have)$/ : /^(be|have|live|work|know)$/).test(said.verb) &&
        rest.extras.some(isSpan)) ||
      // "He has been in hospital since Monday"
      (said.tense === 'perfect' &&
        !said.isPassive &&
        !group.isNegative &&
        /^(be|have|live|work|know)$/.test(said.verb) &&
        rest.extras.some(({ kind, fa }) => kind === 'time' && fa.startsWith('از ')))
    // "I have not used it for a month"
    const isSince = said.tense === 'perfect' && group.isNegative
    const isDenied = group.isNegative || isNobody(subject) || rest.things.some(isNobody)
    // "I have never been so happy"
    if (isDenied && rest.quality?.very === 'خیلی' && tokens.some(({ plain }) => plain === 'so'))
      rest.quality = { ...rest.quality, very: 'این‌قدر' }
    // "He can fix it in ten minutes"
    const isWithin =
      said.mode === 'can' &&
      first !== undefined &&
      /^(fix|repair|do|finish|learn|clean|make|build|write|cook|solve|translate|read|change)$/.test(said.verb)
    const person: Person = subject?.person ?? 2
    // "You may leave": somebody allows it.
    const isAllowed =
      group.helpers.at(-1) === 'may' &&
      (subject?.person === 4
        ? allowed.test(said.verb)
        : group.isAsked && subject !== undefined && subject.person! % 3 === 0)
    if (isAllowed && group.isNegative) continue
    const clause: Clause = {
      verb: { fa, en: said.verb },
      tense:
        said.isEarlier && lastingStates.test(said.verb)
          ? 'lasting'
          : isDone
            ? 'perfect'
            : isLasting
              ? // "I have been trying all day"
                rest.extras.some(({ fa }) => fa.startsWith('تمام '))
                ? 'lasting'
                : 'present'
              : wasSo(tense, said, rest, subject)
                ? 'lasting'
                : tense,
      mode: isAllowed ? 'can' : said.mode,
      isPassive: said.isPassive,
      isOngoing: said.isOngoing && isNow(said.verb, rest),
      // "He had known my grandfather"
      isEarlier: said.isEarlier && !lastingStates.test(said.verb),
      person,
      isNegative: isDenied && said.mode !== 'needless',
      subject: isShared ? undefined : subject && someOf(subject, said),
      extras: [
        ...extras,
        ...group.extras
          .filter(
            ({ en }) => !isSilent(en, said.verb === 'be' ? 'present' : tense, isDenied) && !(en === 'just' && !subject),
          )
          .map((extra) => justDone(extra, tense)),
        ...rest.extras
          .map((extra) => (isWithin ? within(extra, 'past') : extra))
          .filter(({ en }) => !isSilent(en, said.verb === 'be' ? 'present' : tense, isDenied))
          .map((extra) => noMore(within(extra, tense), isDenied)),
      ].map((extra) =>
        (isLasting || isSince) && isSpan(extra)
          ? { ...extra, fa: `${extra.fa.replace(/^به مدت /, '')} است که`.replace(/ها است/, 'هاست') }
          : extra,
      ),
    }
    if (isShared && subject) clause.person = personOf({ ...clause, subject })
    if (said.verb === 'be') {
      // "My son is seven"
      const isAge = first?.isKept && isPerson(subject) && countAt(tokens, tried.next, 'en') !== undefined
      if (isAge && first && clause.person < 3) {
        const verb = clause.tense === 'future' ? { fa: 'شدن', en: 'become' } : clause.verb
        return { ...clause, verb, quality: { fa: `${first.fa}‌ساله`, en: '' } }
      }
      const state = second || isAge ? undefined : being(clause, rest, subject, isOpen)
      // "You must be hungry": surely you are.
      const isGuess =
        state?.quality && tried.helpers.join(' ') === 'must be' && isPerson(subject) && !ordered.test(state.quality.en)
      if (isGuess)
        return {
          ...state,
          mode: undefined,
          extras: [...state.extras, { kind: 'adverb', isEarly: true, fa: 'حتماً', en: '' }],
        }
      if (state) return state
      continue
    }
    // "Grandma feels better", "This perfume smells great"
    const felt = rest.quality && !first ? feeling(said.verb, rest.quality, subject) : undefined
    if (felt) return { ...clause, ...felt }
    // "I have been waiting for an hour"
    if (isLasting && said.verb === 'wait' && !first)
      return { ...clause, verb: { fa: 'بودن', en: 'be' }, quality: { fa: 'منتظر', en: '' } }
    // "My shoes got wet", "You look tired"
    if (isBecoming && beingVerbs.test(said.verb) && rest.quality && !first) {
      const verb = /^(seem|look)$/.test(said.verb) ? { fa: 'به نظر رسیدن', en: 'seem' } : { fa: 'شدن', en: 'become' }
      return { ...clause, verb, quality: ofPerson(rest.quality, subject) }
    }
    // "It made the app faster"
    if (rest.quality && said.verb === 'make' && first)
      return {
        ...clause,
        verb: { fa: 'کردن', en: 'turn so' },
        object: { ...first, isCertain: true },
        quality: rest.quality,
      }
    if (rest.quality && said.verb === 'keep' && first)
      return { ...clause, verb: { fa, en: 'hold so' }, object: { ...first, isCertain: true }, quality: rest.quality }
    if (rest.quality) continue
    // A mere number is no thing that is done something to.
    if (
      rest.things.some(({ fa, isKept }) => isKept && /^([۰-۹.,٬٫]+|یک|دو|سه)$/.test(fa)) &&
      !/^(call|dial|text|press|enter|phone|choose|type)$/.test(said.verb)
    )
      continue
    // "We pay every two weeks"
    if (first && spans.test(first.en) && !spanned.test(said.verb)) continue
    if (second) {
      const isReceiver =
        first &&
        !/^(چیزی|همه‌چیز|هیچ‌چیز|این|آن)(?= |$)/.test(first.fa) &&
        (first.person !== undefined || first.isKept || people.test(first.en))
      if (!receivers.test(said.verb) || !isReceiver) continue
      // "Tell me a story"
      const isStory = said.verb === 'tell' && /^(story|joke|tale)$/.test(second.en)
      const verb = isStory ? { fa: 'تعریف کردن', en: 'send' } : clause.verb
      return { ...clause, verb, receiver: first, object: plainObject(second) }
    }
    const other = reworded(clause, first, subject)
    if (other === 'none') continue
    if (other) return other
    const hasNone = withoutObject.test(said.verb) && !withObjectToo.test(said.verb) && !objectPrepositions[said.verb]
    if (first && (said.isPassive || hasNone)) continue
    // "That will do"
    if (said.verb === 'do' && !first && !isOpen) continue
    // "My hands are shaking": they shake nothing.
    const isDoer = isPerson(subject) || subject?.isKept || isOfKind(subject?.en ?? '', 'person')
    const isByItself = withoutObject.test(said.verb) || byItself[said.verb] !== undefined || ofItself.test(said.verb)
    if (!first && subject && !isDoer && subject.person === undefined && !said.isPassive && !isOpen && !isByItself)
      continue
    if (!first && needsObject.test(said.verb) && !said.isPassive && !isOpen) continue
    // "Do you open on Saturdays?" asks whether they are open.
    const isSomebody = subject?.person !== undefined && subject.fa !== 'it'
    if (/^(open|close)$/.test(said.verb) && !first && !isOpen && isSomebody) {
      if (rest.extras.some(({ fa }) => /^ساعت|دیگر$/.test(fa))) continue
      const quality = { en: '', fa: said.verb === 'open' ? 'باز' : 'بسته' }
      return { ...clause, verb: { fa: 'بودن', en: 'be' }, quality }
    }
    // "He can repair anything"
    if (first?.en === 'anything' && said.mode === 'can' && !isDenied && !group.isAsked)
      return { ...clause, object: { ...first, fa: 'هر چیزی', isCertain: true } }
    // "My daughter starts school": it is known which.
    const isKnown =
      first &&
      ((/^(start|begin|finish|prefer)$/.test(said.verb) && isAlone(first)) ||
        // "It improves battery life", "This fixes some bugs"
        (!first.isOne && !first.count && /^(improve|reduce|protect|fix|solve|remove)$/.test(said.verb)) ||
        // "Turn on notifications", "Wash dark colors separately"
        (!first.isOne &&
          !first.count &&
          !first.before &&
          (/^turn o(n|ff)$/.test(said.verb) ||
            (!subject && first.isPlural && rest.extras.some(({ kind }) => /^(adverb|place)$/.test(kind))))))
    return { ...clause, object: isKnown ? { ...first, isCertain: true } : first && plainObject(first) }
  }
  return undefined
}

/** Persian has no «یک» for them: «تب دارم». */
const countless = /(noise|fever|cough|cold|headache|pain|ache|throat|rash|allergy|nausea)$/

/** "I have no money": «پول ندارم». */
const plainObject = (thing: Thing): Thing => {
  const { before, also } = thing
  // "He said nothing": «چیزی نگفت»
  if (thing.fa === 'هیچ‌چیز') return { ...thing, fa: 'چیزی', isCertain: false }
  // "some milk", but "some problems" and "a few drops"
  const isSome = before?.en === 'some' && !thing.isPlural && !thing.en.endsWith('s')
  const isPlain = before && (/^(هیچ|بعضی)$/.test(before.fa) || isSome)
  return {
    ...thing,
    isOne: thing.isOne && !countless.test(thing.en),
    isCertain: thing.isCertain && !(thing.isKept && /(یورو|دلار|تومان|پوند|ریال)$/.test(thing.fa)),
    before: isPlain ? undefined : before,
    also: also && { ...also, thing: plainObject(also.thing) },
  }
}

const receivers = /^(wish|make|send|give|tell|show|bring|buy|offer|lend|teach|pay)$/
