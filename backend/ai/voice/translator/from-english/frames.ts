import { hasSenses } from '../grammar/company.ts'
import { isSomebody } from '../grammar/english-things.ts'
import { participleOf, pastOf, withIng, withS } from '../grammar/english-verbs.ts'
import { isKind, isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import { infinitiveOf, isInfinitive } from '../grammar/persian-verbs.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readEntries } from '../words/read-words.ts'
import { verbs, withoutObject } from '../words/verbs.ts'
import { verbFrames } from './verb-frames.ts'

export interface Slot {
  /** What may stand here, as `verbFrames` names it: "O", "V", "S", … */
  name: string
  kinds?: string[]
  words?: string[]
}

/** How Persian says one slot: "برای X", or the mere thing. */
interface Part {
  before: string
  slot: string
  after: string
}

export interface Frame {
  /** Words and slots behind the verb itself. */
  pattern: (string | Slot)[]
  subjects?: string[]
  parts: Part[]
  /** "سفارش دادن"; nothing where an adverb says it all, as «حتماً» does. */
  infinitive?: string
  adverb?: string
  /** What stands before the other verb: "تا", "که". */
  joint?: string
  isDenied: boolean
  isWished: boolean
  /** So for a while: "می‌دانستم", and not "دانستم". */
  isLasting: boolean
  isImpersonal: boolean
  /** "We are out of milk": we have none. */
  isNone: boolean
  /** "It is easy to clean": its subject is what the other verb has. */
  isInverted: boolean
  /** Only known by its English words; which Persian verb it is hangs on what stands beside it. */
  known?: string
}

const isSlot = (word: string) => /^[A-Z](?:[:=].*)?$/.test(word)

function slotOf(written: string): Slot {
  const [, name = '', sign, list = ''] = /^([A-Z])(?:([:=])(.+))?$/.exec(written)!
  if (!sign) return { name }
  return { name, [sign === ':' ? 'kinds' : 'words']: list.split(',') }
}

/** "O=day off" has a space of its own. */
const split = (text: string) => text.split(' ').filter(Boolean)

function frameOf(line: string): { verb: string; frame: Frame } {
  const [left = '', right = ''] = line.split(' = ')
  const [, subjects, words = ''] = /^(?:\[(.+?)\] )?(.+)$/.exec(left)!
  const [verb = '', ...pattern] = split(words)
  const [, persian = '', flag] = /^(.+?)(?: ~(\w))?$/.exec(right)!
  const row = split(persian)
  const end = row.findLastIndex((word) => isInfinitive(word) || word === 'بودن')
  const last = row.slice(end + 1).find((word) => /^[VSQW]/.test(word)) ?? ''
  const parts: Part[] = []
  let before: string[] = []
  for (const word of row.slice(0, end < 0 ? 0 : end + 1)) {
    if (isSlot(word)) {
      parts.push({ before: before.join(' '), slot: word, after: '' })
      before = []
    } else if (word === 'را' && before.length === 0 && parts.length > 0) parts.at(-1)!.after = word
    else before.push(word)
  }
  return {
    verb,
    frame: {
      pattern: pattern.map((word) => (isSlot(word) ? slotOf(word) : word)),
      subjects: subjects?.split(','),
      parts,
      infinitive: end < 0 ? undefined : before.join(' '),
      adverb: end < 0 ? row.filter((word) => !/^V/.test(word)).join(' ') : undefined,
      joint: row.slice(end + 1).find((word) => /^(تا|که)$/.test(word)),
      isDenied: last.endsWith('-') || persian.endsWith('V-'),
      isWished: last.endsWith('!'),
      isLasting: flag === 's',
      isImpersonal: flag === 'i',
      isNone: flag === 'n',
      isInverted: flag === 'h',
    },
  }
}

const frames = new Map<string, Frame[]>()
const add = (verb: string, frame: Frame) => frames.set(verb, [...(frames.get(verb) ?? []), frame])

const particles = /^(up|down|off|on|out|in|away|back|over)$/

for (const line of verbFrames.trim().split('\n')) {
  const { verb, frame } = frameOf(line)
  const [first, ...more] = frame.pattern
  const words = [verb, ...frame.pattern.filter((word) => typeof word === 'string')].join(' ')
  const last = more.length > 0 ? more.at(-1) : first
  const isPlain = typeof last === 'object' && last.name === 'O' && !last.kinds && !last.words
  const isGeneral = isPlain && frame.pattern.filter((word) => typeof word === 'object').length === 1
  // Of those `english-senses.ts` tells which verb they are beside which thing.
  if (isGeneral && hasSenses('en', words)) continue
  add(verb, frame)
  const [particle, slot, ...others] = frame.pattern
  // "Fill the form in"
  if (typeof particle === 'string' && particles.test(particle) && typeof slot === 'object' && slot.name === 'O')
    add(verb, { ...frame, pattern: [slot, particle, ...others] })
}

/** Verbs of which only their Persian is known, and whether they have an object. */
const plain = {
  parts: [],
  isDenied: false,
  isWished: false,
  isLasting: false,
  isImpersonal: false,
  isNone: false,
  isInverted: false,
}
for (const known of new Set(readEntries(verbs + onlyEnglish.verbs).flatMap(({ en }) => en))) {
  const [verb = '', ...others] = known.split(' ')
  if (verb === 'be' || !infinitiveOf(known)) continue
  add(verb, { ...plain, pattern: others, known })
  if (!withoutObject.test(known) || hasSenses('en', known)) {
    add(verb, { ...plain, pattern: [...others, { name: 'O' }], known })
    if (others.length === 1 && particles.test(others[0]!))
      add(verb, { ...plain, pattern: [{ name: 'O' }, others[0]!], known })
  }
}

export const framesOf = (verb: string): readonly Frame[] => frames.get(verb) ?? []

type FormName = 'base' | 's' | 'past' | 'participle' | 'ing'

const forms = new Map<string, { verb: string; form: FormName }[]>()
for (const verb of frames.keys()) {
  if (verb === 'be') continue
  const written: [FormName, string][] = [
    ['base', verb],
    ['s', withS(verb)],
    ['past', pastOf(verb)],
    ['participle', participleOf(verb)],
    ['ing', withIng(verb)],
  ]
  for (const [form, word] of written) forms.set(word, [...(forms.get(word) ?? []), { verb, form }])
}

export const verbAs = (word: string | undefined, ...wanted: FormName[]): string | undefined =>
  forms.get(word ?? '')?.find(({ form }) => wanted.includes(form))?.verb

const measures =
  /^(second|minute|hour|day|night|week|month|year|kilo|kg|gram|kilogram|meter|centimeter|cm|kilometer|liter)s?$/

const isMoney = ({ fa, isKept }: Thing): boolean => isKept === true && /(تومان|دلار|یورو|ریال|پوند)/.test(fa)

/** "it" is a thing; "they" may be either. */
export function isOneOf(thing: Thing, kinds: readonly string[]): boolean {
  const isPronoun = thing.person !== undefined
  const isPerson =
    (isPronoun && thing.fa !== 'it' && !thing.isThings && (thing.person !== 5 || /^(they|them|)$/.test(thing.en))) ||
    (!isPronoun && (isSomebody(thing.en.replace(/^(old|young) /, '')) || /^(person|people|who)$/.test(thing.en))) ||
    /^(آقای|خانم|دکتر|مهندس|استاد) /.test(thing.fa) ||
    /^(کسی|همه|هیچ‌کس|چه کسی|خود(?:م|ت|ش|مان|تان|شان))$/.test(thing.fa)
  return kinds.some((kind) => {
    if (kind === 'person') return isPerson
    // "I need you to help me", but "We need two people to help us"
    if (kind === 'known') return thing.person !== undefined || thing.isCertain === true
    if (kind === 'some') return isPerson && thing.person === undefined && !thing.isCertain
    if (kind === 'you') return thing.person === 4
    if (kind === 'thing') return !isPerson || /^(them|they)$/.test(thing.en)
    if (kind === 'measure')
      return (
        isMoney(thing) ||
        /درصد$/.test(thing.fa) ||
        (measures.test(thing.en) && (thing.count !== undefined || thing.isOne === true))
      )
    if (kind === 'money') return isMoney(thing) || /^(money|price|cash|salary)$/.test(thing.en)
    if (!isKind(kind)) return thing.en === kind || thing.en.split(' ').at(-1) === kind
    if (isPronoun || (isPerson && kind !== 'family')) return false
    if (kind === 'place' && thing.isKept && !/^(time|thing)$/.test(thing.en) && !isMoney(thing)) return true
    return isThingOfKind(thing.en, kind)
  })
}

export const fits = ({ name, kinds, words }: Slot, thing: Thing): boolean =>
  (name !== 'M' || isOneOf(thing, ['measure'])) &&
  (!kinds || isOneOf(thing, kinds)) &&
  (!words || words.includes(thing.en) || words.includes(thing.en.split(' ').at(-1)!))
