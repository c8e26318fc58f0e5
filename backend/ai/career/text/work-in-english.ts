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
  if (things.length === 0) return alone.length === done.length ? alone.flatMap((verb) => verb.split(' & ')) : undefined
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
draw=drew give=gave drive=drove do=did send=sent pay=paid buy=bought feed=fed milk=milked find=found keep=kept grow=grew fight=fought light=lit lend=lent dig=dug rewind=rewound shear=shore braid=braided put=put read=read catch=caught fry=fried sweep=swept weave=wove tube-feed=tube-fed rebuild=rebuilt rewrite=rewrote bring=brought go=went see=saw sing=sang spin=spun spread=spread stick=stuck tell=told troubleshoot=troubleshot laser-cut=laser-cut proofread=proofread bend=bent bind=bound cast=cast deal=dealt grind=ground hang=hung
`)
/** "planned", "planning" */
const doubled = (verb: string) =>
  /^(?:admit|cancel|chop|control|counsel|cut|debug|dig|dub|fit|get|knit|label|laser-cut|log|model|mop|patrol|plan|program|put|refuel|run|scan|set|shop|spin|submit|transfer)$/.test(
    verb,
  )
    ? verb + verb.at(-1)
    : verb
const inPast = (verb: string): string =>
  irregular.get(verb) ??
  (doubled(verb) !== verb
    ? `${doubled(verb)}ed`
    : verb.endsWith('e')
      ? `${verb}d`
      : /[^aeiou]y$/.test(verb)
        ? `${verb.slice(0, -1)}ied`
        : `${verb}ed`)

/** All verbs of «install and assemble», also behind "regularly". */
const withVerbs = (change: (verb: string) => string) => (clause: string) => {
  const [, adverb = '', first = '', rest = ''] = /^((?!apply )\S+ly )?(\S+)(.*)$/.exec(clause) ?? []
  const both = rest.replace(/^( and )(\S+)/, (all, and: string, verb: string) =>
    verbsKnown.has(verb) ? and + change(verb) : all,
  )
  return adverb + change(first) + both
}
const pastOf = withVerbs(inPast)

const gerund = (verb: string) => `${doubled(verb).replace(/(?<=[^eoy])e$/, '')}ing`

const verbsKnown = new Set(
  [...deedTable.values()].flatMap((deed) =>
    [...deed.values()].flatMap((verb) => /^(\S+)(?: and (\S+))?/.exec(verb)!.slice(1).filter(Boolean)),
  ),
)

/** Were finished once, also in a job that goes on. */
const finished = /^(?:بازنویسی|بازطراحی|راه‌اندازی|طراحی و پیاده‌سازی|پیاده‌سازی|افزایش|کاهش|بهبود)(?![\p{L}‌])/u

/** «پخت روزانه ۱۵۰۰ نان», «دوخت ماهی ۲۰ لباس» */
const often = /^(\S+(?: و \S+)?) (روزانه|هفتگی|ماهانه|سالانه|روزی|هفته‌ای|ماهی|سالی) (.+)$/
const perTime = (when: string) =>
  `هر ${/^روز/.test(when) ? 'روز' : /^هفت/.test(when) ? 'هفته' : /^ماه/.test(when) ? 'ماه' : 'سال'}`

const phrasesIn = (text: string) =>
  clausesAt(
    text
      .replace(/‌(?=نفره)/g, ' ')
      .replace(/([\d۰-۹]+) هزار(?= |$)/g, '$1000')
      .replace(/(?<=[\d۰-۹] )(?:تا |عدد )?(?=نان(?: |$))/g, 'قرص ')
      .replace(/،/g, ' ، ')
      .split(/\s+/)
      .filter(Boolean),
    0,
  )

/** What somebody does or did at work, as English resumes say it: "Answer customer calls". */
export const workInEnglish = (line: string, isNow: boolean): string | undefined =>
  workIn(line, (phrases, isDone) => phrases.map(isDone || !isNow ? pastOf : (phrase) => phrase))

function workIn(line: string, put: (phrases: string[], isDone: boolean) => string[]): string | undefined {
  const typed = line
    .trim()
    .replace(/[.؛]+$/, '')
    .replace(/ (?=های?(?: |$))/g, '‌')
  const text = inWrittenPersian(typed).replace(/ٔ/g, '')
  const clauses = text.split(/(?<=(?:م|ام)) و (?=\S)/)
  const isVerb = clauses.every((clause) => withDeedFirst(clause) !== clause)
  const said = isVerb ? clauses.map(withDeedFirst).join(' و ') : text
  // «کاهش ۳۰ درصدی هزینه‌ها»
  const plain = said
    .replace(/^(\S+) ([\d۰-۹]+) درصدی (.+)$/, '$1 $3 $2 درصد')
    // «تحویل به موقع بار»
    .replace(/^(\S+) (به موقع|سر وقت) (.+)$/, '$1 $3 $2')
  const phrases =
    phrasesIn(plain) ?? phrasesIn(plain.replace(often, (_, deed, when, rest) => `${deed} ${rest} ${perTime(when)}`))
  if (!phrases) return undefined
  const isDone = finished.test(plain) || (isVerb && clauses.some((clause) => / (?!می‌|دستم)\S*[دت]م$/.test(clause)))
  const all = joined(put(phrases, isDone))
  return all && all.charAt(0).toUpperCase() + all.slice(1)
}

/** «موبایل تعمیر می‌کنم»: "repairing mobile phones" */
export function doingInEnglish(clause: string): string | undefined {
  const said = workIn(clause, (phrases) => phrases.map(withVerbs(gerund)))
  return said && said.charAt(0).toLowerCase() + said.slice(1)
}

/** What somebody can do, as a list of skills has it: «سرویس پکیج» is "Servicing Boilers". */
export const abilityInEnglish = (skill: string): string | undefined =>
  workIn(skill, (phrases) =>
    phrases.map((phrase) => {
      // "do bridal make-up", "provide play therapy"
      const [, thing] = /^(?:do|provide) (?:the )?(.+)$/.exec(phrase) ?? []
      return thing ?? withVerbs(gerund)(phrase)
    }),
  )?.replace(/(?<![\w’-])(?!(?:and|of|to|for|in|on|at|by|with|from|the|an?)\b)[a-z]/g, (first) => first.toUpperCase())
