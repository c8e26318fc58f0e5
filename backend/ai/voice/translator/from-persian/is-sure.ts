import { belongs, isPlain, qualityBeside, thingBeside, thingInSense } from '../grammar/company.ts'
import { compared } from '../grammar/english-endings.ts'
import { isAlone, isMass, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Extra, Thing } from '../grammar/meaning.ts'
import { kinds } from '../words/company.ts'
import { plainPersian } from '../words/read-words.ts'
import { fits, isOneOf } from './frames.ts'
import type { Segment } from './links.ts'
import type { Clause, Part } from './parts.ts'
import { isSaidSo } from './takes.ts'
import { readingsOf } from './word-readings.ts'

/** Whether words that were read together are known to go together; what a verb asks for has been seen to by its frame. */
export const isSure = (segments: readonly Segment[]): boolean =>
  segments.every(({ clause }) => !clause || isSureClause(clause))

function isSureClause(clause: Clause): boolean {
  const { filled, others, subject, frame, verb } = clause
  const things = [subject, ...[...filled.values(), ...others].map(({ thing }) => thing)].filter(
    (thing) => thing !== undefined,
  )
  const said = filled.get('p')
  const heads = [frame.text.split(' ')[0], frame.text, ...things.map(({ en }) => en), said?.en]
  // «کشیدن» is pulling, drawing, smoking and more.
  const isGuess = frame.isGuess && (verb.isPassive || !verb.elements)
  return (
    !isGuess &&
    things.every((thing) => isSureThing(thing) && isMeant(thing, clause, things)) &&
    others.every(
      ({ as, en, thing }) =>
        as !== 'with' ||
        !thing ||
        // "taller than me"
        (en === 'from' && /^more |(?<!ov)er$/.test(said?.en ?? '')) ||
        goesWith(en, thing, heads, verb.isBeing),
    ) &&
    mayMove(clause) &&
    isSaidSo(clause) &&
    (!said ||
      (!others.some(({ as, en }) => as === 'ask' && en === 'how much') && mayBe(subject, said, verb.form.person)))
  )
}

/** Things arrive and work, but only who moves comes to a place. */
const mayMove = ({ subject, frame }: Clause): boolean =>
  !subject ||
  subject.isGone === true ||
  !/^(come|go|return)( to\b| back|$)/.test(frame.text) ||
  /^any|^some|friend$|fianc/.test(subject.en) ||
  (/^come/.test(frame.text) && /card$/.test(subject.en)) ||
  isOneOf(subject, ['person', 'animal', 'business', 'vehicle', 'received', 'food'])

/** «شیر» is milk, and what leaks a tap. */
function meantBy(thing: Thing, { frame, filled, others }: Clause, things: readonly Thing[]): string {
  if (thing.person !== undefined || thing.isKept || eitherWay.test(thing.en)) return thing.en
  // «نوبت توست», but «نوبتم ساعت ده است»
  if (thing.fa === 'نوبت' && thing.owner?.fa && thing.owner.person !== undefined) return 'turn'
  // "The moon is beautiful", "my leg is broken"
  const how = filled.get('p')?.as === 'quality' ? filled.get('p')!.en.split(' ').at(-1) : undefined
  const beside = [...frame.text.split(' ').slice(0, 2), how, ...others.map(({ en }) => en)]
  const near = things.filter((one) => one !== thing).map(({ en }) => en)
  // "a copy of the contract"
  if (thing.place) near.push(thing.place.split(' ').at(-1)!)
  const meant = thingBeside({ ...thing, also: undefined }, 'fa', [...beside, ...near])
  return !meant || eitherWay.test(meant.en) ? thing.en : meant.en
}

const isMeant = (thing: Thing, clause: Clause, things: readonly Thing[]) => meantBy(thing, clause, things) === thing.en

/** With each noun as the others beside it make it mean, where its verb still takes it so. */
export function inSense(segment: Segment): Segment {
  const { clause } = segment
  if (!clause) return segment
  const { filled, others, subject, frame } = clause
  const things = [subject, ...[...filled.values(), ...others].map(({ thing }) => thing)].filter(
    (thing) => thing !== undefined,
  )
  // "loud noise", and not a long one
  const told = (thing: Thing | undefined): Thing | undefined =>
    // «کی مرخصش می‌کنند؟»: whom one discharges is somebody.
    thing?.person === 2 && !thing.en && doneToPeople.test(frame.text)
      ? { ...thing, fa: 'او' }
      : thing && inCompany(thing, meantBy(thing, clause, things))
  const toldPart = (part: Part, name?: string): Part => {
    // "Online shopping is easy", and not comfortable.
    if (name === 'p' && part.as === 'quality' && part.key) {
      const en = qualityBeside(part.key, subject?.en || (/^[25]$/.test(`${clause.verb.form.person}`) ? '' : 'person'))
      const older = /er$/.test(part.en) ? qualityBeside(`${part.key}\u200cتر`, subject?.en || 'person') : undefined
      if (older && /^(older|younger|taller|longer)$/.test(older))
        return { ...part, en: part.en.replace(/\w+er$/, older) }
      const base = readingsOf(plainPersian(part.key).replace(' ', '')).find((one) => one.as === 'quality')?.en
      if (en && en !== base && /^more /.test(part.en)) return { ...part, en: compared(en, false) }
      return en && base && /^\w+$/.test(base) ? { ...part, en: part.en.replace(new RegExp(`\\b${base}\\b`), en) } : part
    }
    const thing = told(part.thing)
    const slot = frame.slots.find((one) => one.name === name)
    return thing && (thing.en === part.thing!.en || !slot || fits(slot, thing)) ? { ...part, thing } : part
  }
  return {
    ...segment,
    clause: {
      ...clause,
      subject: isSubjectOf(frame, told(subject)) ? told(subject) : subject,
      filled: new Map([...filled].map(([name, part]) => [name, toldPart(part, name)])),
      others: others.map((part) => toldPart(part)),
    },
  }
}

const isSubjectOf = ({ subjects, subjectWords }: Clause['frame'], thing: Thing | undefined): boolean =>
  !thing || ((!subjects || isOneOf(thing, subjects)) && (!subjectWords || subjectWords.includes(thing.en)))

function inCompany(thing: Thing, en: string): Thing {
  const qualities = thing.qualities.map((quality) => ({ ...quality, en: senseOf(quality, thing) }))
  // «طبقهٔ همکف» is the ground floor by itself.
  if (thing.owner?.en === en) return { ...thing, fa: thing.owner.fa, en, qualities, owner: undefined }
  // «کار خانه» is housework.
  if (en !== thing.en && thing.owner?.en && en.startsWith(thing.owner.en))
    return { ...thing, en, qualities, owner: undefined }
  return { ...thing, en, qualities, owner: thing.owner && ownerOf(thing.owner, thing) }
}

function senseOf({ fa, en }: Thing['qualities'][number], thing: Thing): string {
  const base = fa && readingsOf(plainPersian(fa).replace(' ', '')).find((one) => one.as === 'quality')?.en
  return (base === en && qualityBeside(fa, thing.en)) || en
}

/** «بوی رنگ» is the smell of paint. */
export function ownerOf(owner: Thing, thing: Thing): Thing {
  if (owner.person !== undefined || owner.isKept || eitherWay.test(owner.en)) return owner
  const meant = thingBeside({ ...owner, also: undefined }, 'fa', [thing.en])
  const en = meant && !eitherWay.test(meant.en) ? meant.en : owner.en
  return { ...owner, en, owner: owner.owner && ownerOf(owner.owner, owner) }
}

/** What one does only to people. */
const doneToPeople =
  /^(operate on|discharge|hospitalize|invite|marry|arrest|hire|fire|hug|kiss|wake up|dress|meet|thank|forgive|trust|love|miss|stay|live|speak to|examine|scold|encourage|convince|surprise|upset|bother|put \{o\} to bed|look after|take care|stop speaking|help|congratulate|admit|call|visit|breastfeed|blame|deceive)\b/

/** Words that may say the same as another one for the same thing. */
const eitherWay =
  /^(outfit|status|job|device|seat|department|sound|vase|stairs|file|jacket|film|error|package|pack|post|ground|hands?|opinion)$/

function goesWith(preposition: string, thing: Thing, heads: readonly (string | undefined)[], isBeing: boolean) {
  // «از کی» is since when, and «از تو خبری نیست» no news.
  if (preposition === 'from' && (thing.en === 'who' || (isBeing && thing.person !== undefined))) return false
  // "help me from you"
  if (/^(from|at|to)$/.test(preposition) && thing.person !== undefined) return false
  const extra: Extra = { kind: 'place', fa: '', en: '', preposition, thing }
  return (
    !thing.en ||
    isPlain(extra, heads) ||
    (preposition === 'with' && isOneOf(thing, ['food', 'medicine'])) ||
    usual.test(`${preposition} ${thing.en}`)
  )
}

const usual =
  /^(for (fun|flight|trip|consultation)|in \w+ grade|on map|at table|under eye|from (ceiling|trip|card|rent|meter|freezer)|in (accounting|traffic|soup|cake|major|month|price|date|instalment|payment|weather|season|cast)|with (shoe|shoes|cane|discount|cardamom|warranty|guarantee|money)|if you .*)$/

/** Whether a thing, its qualities and what it belongs to are a pair that English knows. */
export function isSureThing(thing: Thing): boolean {
  if (thing.person !== undefined || thing.isKept) return true
  const { en, owner, also, qualities } = thing
  if (thing.isOne && qualities.some(({ en }) => en === 'more')) return false
  // «خاله» is whose aunt?
  if (isAlone(thing) && !thing.isOne && /^(aunt|uncle|brother|sister|husband|wife|cousin)$/.test(en)) return false
  // «ضامن کارمند» is one who is employed.
  const isBoth =
    owner &&
    !/^(wife|husband|boy|girl|son|daughter|child|mother|father|brother|sister|woman)$/.test(en) &&
    isSomebody(en) &&
    isSomebody(owner.en) &&
    isAlone(owner)
  if (owner && (isBoth || !belongs(owner, thing) || !isSureThing(owner))) return false
  const isPlainly = qualities.every((quality) => ordinals.test(quality.en))
  const isKnown =
    isPlainly || thingInSense({ ...thing, owner: undefined, also: undefined, before: undefined }, 'fa', true)
  return (
    Boolean(isKnown) && qualities.every((quality) => describes(quality.en, thing)) && (!also || isSureThing(also.thing))
  )
}

const ordinals = /^(own|only|last|next|first|second|third|other|new|same|.+th)$/

const describes = (quality: string, thing: Thing): boolean =>
  /^(low|high)$/.test(quality)
    ? measured.test(thing.en)
    : quality === 'valid'
      ? papers.test(thing.en)
      : !ofLiving.test(quality) || isOneOf(thing, ['person', 'animal', 'body', 'food'])

/** What else is «پایین» or «بالا» is a place. */
const measured =
  /(price|cost|quality|speed|level|income|pressure|temperature|salary|risk|number|volume|season|demand|fever|blood|heel|score|grade|rent|interest)$/

/** What is «معتبر» otherwise is well known. */
const papers =
  /(visa|passport|card|ticket|licen[cs]e|certificate|insurance|contract|document|documents|permit|code|degree|address|number)$/

const ofLiving =
  /^(hospitalized|divorced|widowed|employed|healthy|sick|tired|hungry|thirsty|happy|angry|pregnant|worried|asleep|married|retired|unemployed|educated|shy)$/

/** Only who lives is so. */
export const isOfLiving = (quality: string): boolean => ofLiving.test(quality.replace(/^(very|too|a little) /, ''))

/** "The lamp is a gift", but no car is an accident, and nobody is handmade. */
function mayBe(subject: Thing | undefined, { thing, en, isAsked }: Part, person: number): boolean {
  if (isAsked) return true
  // "Bathing is a child", "this address is my house"
  if (thing && subject?.isKept && /^\w+ing\b/.test(subject.en) && isSomebody(thing.en)) return false
  if (thing && subject?.en === 'address' && isOneOf(thing, ['place'])) return false
  const isPerson = subject ? isOneOf(subject, ['person']) : person !== 2 && person !== 5
  if (!thing)
    return isPerson
      ? !ofThings.test(en)
      : !ofLiving.test(en) || !subject || isOneOf(subject, ['animal', 'body', 'food'])
  if (/percent$/.test(thing.en) || subject?.before?.en === 'what') return false
  // «تولد همسرم است»: no birthday is a spouse.
  if (isSomebody(thing.en) && subject && !isPerson && !subject.isKept && !thing.isKept)
    return /(people|problem|reason|guest|winner|cause|business|team)$/.test(subject.en)
  if (thing.person !== undefined || thing.isKept || subject?.isKept || isSomebody(thing.en)) return true
  // "We are a small company", "my mother is a housewife"
  if (isPerson)
    return isOneOf(thing, ['business']) || thing.en === 'hospital' || /(grade|wife|family|people)$/.test(thing.en)
  // "It is a large size", but hardly "it is sales".
  if (!subject)
    return (thing.isOne === true && !isMass(thing.en)) || thing.qualities.length > 0 || thing.owner !== undefined
  return (
    named.test(subject.en) ||
    named.test(thing.en) ||
    Object.keys(kinds).some((kind) => isThingOfKind(subject.en, kind) && isThingOfKind(thing.en, kind))
  )
}

const named =
  /(gift|problem|name|subject|topic|number|price|cost|fee|size|color|brand|minimum order|reason|address|goal|job|hobby|result|answer|idea|present|question|code|password)$/

const ofThings =
  /^(very |too )?(cash|handmade|open|available|spicy|fresh|included|valid|delicious|salty|broken|expensive|cheap|electric|digital|automatic|manual|online|original|used|second-hand|brand new|frozen|waterproof|leather|wooden|silk|cotton|high|low|extra|free of charge|empty|full|paid|daily|monthly|weekly|yearly|urban|for sale)$/
