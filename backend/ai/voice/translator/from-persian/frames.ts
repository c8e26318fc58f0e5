import { isSomebody, languages } from '../grammar/english-things.ts'
import { allKinds, isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import { plainPersian, readEntries } from '../words/read-words.ts'
import { lasting, verbs, withoutObject } from '../words/verbs.ts'
import { budan } from './verbs/budan.ts'
import { dadanGereftanZadan } from './verbs/dadan-gereftan-zadan.ts'
import { dashtan } from './verbs/dashtan.ts'
import { kardanFirst } from './verbs/kardan-alef-re.ts'
import { kardanLast } from './verbs/kardan-ze-ye.ts'
import { otherCompounds } from './verbs/others.ts'
import { shodan } from './verbs/shodan.ts'
import { simpleVerbs } from './verbs/simple.ts'
import { readingsOf } from './word-readings.ts'

interface Slot {
  /** "o", "v", "that", "q", "p", or a preposition as Persian has it. */
  name: string
  kinds?: string[]
  words?: string[]
  isOptional: boolean
}

/** One way of using a verb, as a row of `verbFrames` tells it. */
export interface Frame {
  /** Its text before and between its slots: "give {o} to {به}". */
  text: string
  slots: Slot[]
  subjects?: string[]
  subjectWords?: string[]
  /** For what has happened and is so now: «گم شده». */
  isNow?: boolean
  /** What has just happened, and is so now as long as nothing tells when: «گیر کردم». */
  isJust?: boolean
  /** «خوشم آمد»: whom the ending names is the English subject. */
  isFelt?: boolean
  /** "It was fun", whoever was there. */
  isIt?: boolean
  /** "There was an accident" */
  isThere?: boolean
  /** Only of what isn't so: «پیدا نمی‌کنم» can't find it. */
  isDenied?: boolean
  /** What only the speaker says so. */
  isMine?: boolean
  /** Whose «دل» it is, is the English subject. */
  owned?: string
  /** Only its English is known, and not what it is said of. */
  isGuess?: boolean
  aspect: 's' | 'p' | 'h' | 'once'
}

const keyOf = (words: string) => plainPersian(words).replaceAll(' ', '')

/**
 * What each Persian verb takes, and how English says it, in rows of `verbs/`: "{o}" is whom or what it is done to, "{به}" what stands
 * behind that preposition, "{v}" another verb, "{that}" a sentence of its own; what stands in brackets may be missing.
 * In "{o:food}" only food fits, in "{o=photo}" only a photo. "(s:body)" asks for such a subject, "(دل~)" for that word
 * with its owner, who is the English subject. "(now)" is for what has happened and is so now, "(not)" for what isn't
 * so. Behind "~" stands how the verb is meant in the present: "s" always, "p" just now, otherwise once and soon.
 */
const tables = [simpleVerbs, kardanFirst, kardanLast, shodan, dashtan, budan, dadanGereftanZadan, otherCompounds]

const frames = new Map<string, Frame[]>()
for (const line of tables.flatMap((table) => table.trim().split('\n'))) {
  const [verbs = '', rest = ''] = line.split(' = ').length > 2 ? splitOnce(line) : line.split(' = ')
  for (const verb of verbs.split('، ')) {
    const key = keyOf(verb)
    // How something is stays so for a while.
    const isBeing = verb.endsWith('بودن')
    const read = rest.split(' | ').map(frameOf)
    const [noun = '', simple = '', ...more] = verb.split(' ')
    if (simple && more.length === 0) for (const frame of read) addSupport(noun, simple, frame)
    frames.set(key, [
      ...(frames.get(key) ?? []),
      ...read.map((frame) => (isBeing && frame.aspect === 'once' ? { ...frame, aspect: 's' as const } : frame)),
    ])
  }
}

/** Whoever has "a question" «سؤال دارد» has also "an important question". */
function addSupport(noun: string, simple: string, frame: Frame) {
  const [, verb, thing = ''] = /^(\w+) (?:an? |the )?([\w' ]+)$/.exec(frame.text) ?? []
  const isSame = readingsOf(plainPersian(noun)).some(({ as, en, cost }) => as === 'noun' && en === thing && cost < 1)
  if (!verb || !isSame || frame.isNow || frame.subjects || frame.owned) return
  const key = keyOf(simple)
  frames.set(key, [
    ...(frames.get(key) ?? []),
    { ...frame, text: `${verb} {o}`, slots: [{ name: 'o', words: [thing], isOptional: false }] },
  ])
}

function splitOnce(line: string): [string, string] {
  const at = line.indexOf(' = ')
  return [line.slice(0, at), line.slice(at + 3)]
}

function frameOf(written: string): Frame {
  const [, condition = '', text = '', aspect] = /^(?:\((.+?)\) )?(.+?)(?: ~(\w))?$/.exec(written)!
  const optional = new Set([...text.matchAll(/\[[^\]]*\{([^}]+)\}[^\]]*\]/g)].map(([, slot]) => slot!))
  const slots = [...text.matchAll(/\{([^}]+)\}/g)].map(([, slot]): Slot => {
    const [, name = '', sign, list = ''] = /^([^:=]+)(?:([:=])(.+))?$/.exec(slot!)!
    const values = list ? list.split(',') : name === 'money' ? ['money'] : undefined
    return {
      name,
      isOptional: optional.has(slot!),
      ...(sign === ':' || name === 'money' ? { kinds: values } : sign ? { words: values } : {}),
    }
  })
  const frame: Frame = {
    text: text.replace(/\{([^}:=]+)[:=][^}]+\}/g, '{$1}'),
    slots,
    aspect: (aspect as Frame['aspect'] | undefined) ?? 'once',
  }
  for (const one of condition.split(';')) {
    if (one === 'now') frame.isNow = true
    else if (one === 'just') frame.isNow = frame.isJust = true
    else if (one === 'not') frame.isDenied = true
    else if (one === 'whom') frame.isFelt = true
    else if (one === 'it') frame.isIt = true
    else if (one === 'I') frame.isMine = true
    else if (one === 'there') frame.isThere = true
    else if (one.endsWith('~')) frame.owned = plainPersian(one.slice(0, -1))
    else if (one.startsWith('s:')) frame.subjects = one.slice(2).split(',')
    else if (one.startsWith('s=')) frame.subjectWords = one.slice(2).split(',')
  }
  return frame
}

// Of other verbs only their English is known, and whether they have an object.
const isHappening = (verb: string) => verb.endsWith(' شدن')
const others = readEntries(verbs).flatMap(({ fa, en }) =>
  fa.map((words) => ({ verb: words.replace(/([دت]ن) \S+$/, '$1'), en: en[0]! })),
)
for (const { verb, en } of others.toSorted((a, b) => Number(isHappening(a.verb)) - Number(isHappening(b.verb)))) {
  const key = keyOf(verb)
  // "واریز شدن" is what "واریز کردن" does to something.
  const isDone =
    isHappening(verb) &&
    frames.get(key.replace(/شدن$/, 'کردن'))?.some(({ slots }) => slots.some(({ name }) => name === 'o'))
  if (frames.has(key) || isDone || /^(be used|have$)/.test(en)) continue
  const text = withoutObject.test(en) || / (شدن|آمدن|رفتن)$/.test(verb) ? en : `${en} {o}`
  frames.set(key, [{ ...frameOf(lasting.test(en) || en.startsWith('study ') ? `${text} ~s` : text), isGuess: true }])
}

export const framesOf = (words: string): Frame[] | undefined => frames.get(keyOf(words))

const measured = /^(glass|cup|bottle|kilo|gram|liter|spoon|spoonful|plate|bowl|pack|box|slice|loaf|can|jar|piece)$/

/** What may be of any kind, and measures of it. */
const anyThing =
  /^(thing|things|stuff|belongings|item|items|product|products|goods|order|sample|kilo|gram|liter|meter|ton|loaf|slice|piece|pair|dozen|pack|roll|bunch)$/

/** Whether a thing is one of these: "person", "money", "thing", or any kind that tells things apart. */
export const isOneOf = (thing: Thing, kinds: readonly string[]): boolean =>
  kinds.some((kind) => {
    const isPerson =
      thing.person !== undefined ||
      isSomebody(thing.en) ||
      /^(every|some|any|no)(one|body)$|^(who|he|she|one)$/.test(thing.en)
    if (kind === 'person')
      return isPerson || (thing.isKept === true && /^[A-Z]/.test(thing.en) && !languages.test(thing.en))
    if (kind === 'place' && thing.isKept && /^[A-Z]/.test(thing.en)) return true
    // "two glasses of water" are a drink.
    const what = /^of (?:\w+ )*?(\w+?)s?$/.exec(thing.label?.en ?? '')?.[1]
    if (what && thing.fa && measured.test(thing.en) && (isThingOfKind(what, kind) || isThingOfKind(`${what}s`, kind)))
      return true
    if (kind === 'money')
      return /(tomans?|rials?|dollars?|euros?|pounds?)$|^(money|amount|deposit|rent|salary|cash|refund|fee|fare)$/.test(
        thing.en,
      )
    if (kind === 'my money') return thing.en === 'money' && /^[03]$/.test(`${thing.owner?.person}`)
    if (kind === 'thing') return !isPerson
    // What stands in no list is mostly something that one holds in one's hand.
    if (kind === 'other')
      return (
        !isPerson &&
        !thing.isKept &&
        !/(offer|suggestion|idea|chance|reason|way|thing)$/.test(thing.en) &&
        !allKinds.some((one) => isThingOfKind(thing.en, one))
      )
    if (kind === 'it') return (thing.isKept === true && !/^[A-Z]/.test(thing.en)) || anyThing.test(thing.en)
    return isThingOfKind(thing.en, kind)
  })

export const fits = (slot: Slot, thing: Thing): boolean =>
  (!slot.kinds ||
    (thing.person === undefined
      ? isOneOf(thing, slot.kinds)
      : slot.kinds.includes('person') || (thing.person === 2 && slot.kinds.includes('it')))) &&
  (!slot.words || slot.words.includes(thing.en) || slot.words.includes(thing.en.split(' ').at(-1)!))
