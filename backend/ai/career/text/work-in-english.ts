import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { withDeedFirst } from './deed-first.ts'
import { broader, type Deed, deedTable } from './work-dictionary.ts'
import { joined, tailAt } from './work-manners.ts'
import { entriesAt, longest, type Thing, thingAt, thingsAt } from './work-objects.ts'

// Lines of work are all made alike: a deed, what it is done to, and how. Each is composed of words that are known to go
// together; where one isn't, or the line could be read in two ways, it isn't said at all.

/** Verb phrases from there to the end; nothing where a word has no place. */
function clausesAt(words: readonly string[], at: number): string[] | undefined {
  return entriesAt(deedTable, words, at).reduce<string[] | undefined>(
    (found, deed) => found ?? clausesOf(deed, words),
    undefined,
  )
}

function clausesOf(deed: { entry: Deed; next: number }, words: readonly string[]): string[] | undefined {
  const group = [deed.entry]
  let { next } = deed
  const second = words[next] === 'و' ? longest(deedTable, words, next + 1) : undefined
  if (second && thingAt(words, second.next)) {
    group.push(second.entry)
    next = second.next
  }
  const readings = [read(group, next)]
  // «نظافت و پخت غذا»: each deed by itself.
  if (group.length > 1) readings.push(read([deed.entry], deed.next))
  return readings.find(Boolean)

  function read(done: readonly Deed[], from: number): string[] | undefined {
    for (
      let things = thingsAt(words, from, (kind) => done.every((each) => ownVerb(each, kind)));
      ;
      things = things.slice(0, -1)
    ) {
      const said = phrasesOf(done, things)
      const rest = said && tails(things.at(-1)?.next ?? from, said.at(-1)!)
      if (rest) {
        const [how = '', ...others] = rest
        return [...said.slice(0, -1), `${said.at(-1)} ${how}`.trim(), ...others]
      }
      if (things.length === 0) return undefined
    }
  }

  /** How it was done, and what else. */
  function tails(from: number, verb: string): string[] | undefined {
    const said: string[] = []
    let end = from
    for (let tail = tailAt(words, end, verb); tail; tail = tailAt(words, end, verb)) {
      said.push(tail.text)
      end = tail.next
    }
    if (end === words.length) return [said.join(' ')]
    const others = /^[و،]$/.test(words[end] ?? '') ? clausesAt(words, end + 1) : undefined
    return others && [said.join(' '), ...others]
  }
}

/** The verb for things of a kind; else, unless they are people, the one for anything. */
const ownVerb = (deed: Deed, kind: string) =>
  [kind, ...(broader[kind] ?? [])].map((each) => deed.get(each)).find(Boolean)
const verbFor = (deed: Deed, kind: string) =>
  ownVerb(deed, kind) ?? (/client|staff/.test(kind) ? undefined : deed.get('thing'))

/** «تنظیم جلسات و مکاتبات»: "schedule meetings", "handle correspondence" */
function phrasesOf(done: readonly Deed[], things: readonly Thing[]): string[] | undefined {
  const alone = done.flatMap((deed) => deed.get('alone') ?? [])
  if (things.length === 0) return alone.length === done.length ? [joined(alone)] : undefined
  const rows: { verb: string; objects: string[] }[] = []
  for (const thing of things) {
    const verbs = done.map((deed) => verbFor(deed, thing.kind))
    if (verbs.includes(undefined)) return undefined
    // «هماهنگی تیم فنی و طراحی» is about no drawing.
    if (thing.kind !== things[0]!.kind && !done.every((deed) => ownVerb(deed, thing.kind))) return undefined
    const verb = joined(verbs as string[])
    if (rows.at(-1)?.verb === verb) rows.at(-1)!.objects.push(thing.text)
    else rows.push({ verb, objects: [thing.text] })
  }
  // «مشاوره دارویی به بیماران»: "give patients advice on medicines"
  return rows.map(({ verb, objects }) =>
    verb.includes('*') ? verb.replace('*', joined(objects)) : `${verb} ${joined(objects)}`,
  )
}

const irregular = wordPairs(`
hold=held teach=taught write=wrote take=took make=made build=built sell=sold set=set lead=led run=ran cut=cut sew=sewed lay=laid
draw=drew give=gave drive=drove do=did send=sent pay=paid plan=planned log=logged buy=bought feed=fed milk=milked find=found keep=kept grow=grew fight=fought light=lit admit=admitted lend=lent program=programmed mop=mopped dig=dug rewind=rewound shear=shore braid=braided put=put read=read catch=caught fry=fried sweep=swept weave=wove scan=scanned tube-feed=tube-fed rebuild=rebuilt rewrite=rewrote bring=brought control=controlled patrol=patrolled
`)
const inPast = (verb: string): string =>
  irregular.get(verb) ??
  (verb.endsWith('e') ? `${verb}d` : /[^aeiou]y$/.test(verb) ? `${verb.slice(0, -1)}ied` : `${verb}ed`)

/** All verbs of «install and assemble», also behind "regularly". */
const pastOf = (clause: string): string => {
  const [, adverb = '', first = '', rest = ''] = /^(regularly )?(\S+)(.*)$/.exec(clause) ?? []
  const both = rest.replace(/^( and )(\S+)/, (all, and: string, verb: string) =>
    verbsKnown.has(verb) ? and + inPast(verb) : all,
  )
  return adverb + inPast(first) + both
}
const verbsKnown = new Set(
  [...deedTable.values()].flatMap((deed) =>
    [...deed.values()].flatMap((verb) => /^(\S+)(?: and (\S+))?/.exec(verb)!.slice(1).filter(Boolean)),
  ),
)

/** Were finished once, also in a job that goes on. */
const finished = /^(?:بازنویسی|بازطراحی|راه‌اندازی|طراحی و پیاده‌سازی|پیاده‌سازی|افزایش|کاهش|بهبود)(?![\p{L}‌])/u

/** What somebody does or did at work, as English resumes say it: "Answer customer calls". */
export function workInEnglish(line: string, isNow: boolean): string | undefined {
  const text = inWrittenPersian(line.trim().replace(/[.؛]+$/, '')).replace(/ٔ/g, '')
  const clauses = text.split(/(?<=(?:م|ام)) و (?=\S)/)
  const isVerb = clauses.every((clause) => withDeedFirst(clause) !== clause)
  const said = isVerb ? clauses.map(withDeedFirst).join(' و ') : text
  // «کاهش ۳۰ درصدی هزینه‌ها»
  const plain = said
    .replace(/^(\S+) ([\d۰-۹]+) درصدی (.+)$/, '$1 $3 $2 درصد')
    // «تحویل به موقع بار»
    .replace(/^(\S+) (به موقع|سر وقت) (.+)$/, '$1 $3 $2')
  const words = plain
    .replace(/‌(?=نفره)/g, ' ')
    .replace(/([\d۰-۹]+) هزار(?= |$)/g, '$1,000')
    .replace(/،/g, ' ، ')
    .split(/\s+/)
    .filter(Boolean)
  const phrases = clausesAt(words, 0)
  if (!phrases) return undefined
  const isDone =
    !isNow || finished.test(plain) || (isVerb && clauses.some((clause) => / (?!می‌|دستم)\S*[دت]م$/.test(clause)))
  const [first = ''] = phrases
  const all = joined(isDone ? phrases.map(pastOf) : phrases)
  return first && all.charAt(0).toUpperCase() + all.slice(1)
}
