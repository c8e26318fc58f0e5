import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { withDeedFirst } from './deed-first.ts'
import { broader, type Deed, deedTable, letters } from './work-dictionary.ts'
import { earlyAt, joined, tailAt } from './work-manners.ts'
import { entriesAt, longest, type Thing, thingAt, thingsAt } from './work-objects.ts'

// Lines of work are all made alike: a deed, what it is done to, and how. Each is composed of words that are known to go
// together; where one isn't, or the line could be read in two ways, it isn't said at all.

/** Verb phrases from there to the end; nothing where a word has no place. */
function clausesAt(words: readonly string[], at: number): string[] | undefined {
  return (
    entriesAt(deedTable, words, at).reduce<string[] | undefined>(
      (found, deed) => found ?? clausesOf(deed, words),
      undefined,
    ) ?? helped(words, at)
  )
}

/** «کمک به پرستار در تعویض پانسمان»: "help nurses change dressings" */
function helped(words: readonly string[], at: number): string[] | undefined {
  if (words[at] !== 'کمک' || words[at + 1] !== 'به') return undefined
  const whom = thingAt(words, at + 2, (kind) => kind === 'staff')
  if (!whom || !/client|staff/.test(whom.kind) || !/^(?:در|برای)$/.test(words[whom.next] ?? '')) return undefined
  const deeds = clausesAt(words, whom.next + 1)
  return deeds && [`help ${whom.text} ${joined(deeds)}`]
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
    const early = earlyAt(words, from)
    const all = early && read(done, early.next)
    if (all) return all.with(0, `${all[0]} ${early.text}`)
    const things = thingsAt(words, from, (kind) => done.every((each) => verbFor(each, kind)))
    // «ثبت نسخه و تحویل دارو»: what may be a deed is one.
    const work = things.findIndex(
      ({ kind }, at) => at > 0 && !/goods|gear/.test(kind) && deedTable.has(letters(words[things[at - 1]!.next + 1]!)),
    )
    return (work > 0 ? readWith(things.slice(0, work)) : undefined) ?? readWith(things)

    function readWith(some: readonly Thing[]): string[] | undefined {
      const said = phrasesOf(done, some)
      const rest = said && tails(some.at(-1)?.next ?? from, said.at(-1)!, some.at(-1))
      if (rest) {
        const [how = '', ...others] = rest
        const all = `${said.at(-1)} ${how}`.trim()
        // «آموزش کار با دستگاه به پرستارها»
        const taught = all.replace(/^teach people (how to .+) to (.+)$/, 'teach $2 $1')
        return [...said.slice(0, -1), raised(taught), ...others]
      }
      return some.length > 0 ? readWith(some.slice(0, -1)) : undefined
    }
  }

  /** How it was done, and what else. */
  function tails(from: number, verb: string, last?: Thing): string[] | undefined {
    const said: string[] = []
    let end = from
    const nextTail = () => tailAt(words, end, [verb, ...said].join(' '), last)
    for (let tail = nextTail(); tail; tail = nextTail()) {
      said.push(tail.text)
      end = tail.next
    }
    if (end === words.length) return [said.join(' ')]
    const others = /^[و،]$/.test(words[end] ?? '') ? clausesAt(words, end + 1) : undefined
    return others && [said.join(' '), ...others]
  }
}

const scales: Readonly<Record<string, number>> = {
  million: 1e6,
  billion: 1e9,
  minute: 60,
  hour: 3600,
  day: 86400,
  week: 604800,
}

/** "bring sales from 5 to 9 billion" */
function raised(phrase: string): string {
  const [, thing = '', from = '', unit = '', to = '', other = ''] =
    /^bring (.+ from ([\d,.]+)(?: ([a-z]+?)s?)?%? to ([\d,.]+)(?: ([a-z]+?)s?)?(?: tomans)?%?)$/.exec(phrase) ?? []
  const size = (text: string, of: string) => Number(text.replaceAll(',', '')) * (scales[of] ?? 1)
  return thing ? `${size(from, unit || other) < size(to, other) ? 'increase' : 'reduce'} ${thing}` : phrase
}

/** The verb for things of a kind. */
const verbFor = (deed: Deed, kind: string) =>
  [kind, ...(broader[kind] ?? [])].map((each) => deed.get(each)).find(Boolean)

/** «تنظیم جلسات و مکاتبات»: "schedule meetings", "handle correspondence" */
function phrasesOf(done: readonly Deed[], things: readonly Thing[]): string[] | undefined {
  const alone = done.flatMap((deed) => deed.get('alone') ?? [])
  if (things.length === 0) return alone.length === done.length ? alone.flatMap((verb) => verb.split(' & ')) : undefined
  const rows: { verb: string; objects: string[] }[] = []
  for (const thing of things) {
    const verbs = done.map((deed) => verbFor(deed, thing.kind))
    if (verbs.includes(undefined)) return undefined
    // "Provide play therapy to and teach parents"
    if (new Set(verbs.map((verb) => / (?:to|for|of|from|with|on)$/.exec(verb!)?.[0])).size > 1) return undefined
    const verb = joined(verbs as string[])
    if (rows.at(-1)?.verb === verb) rows.at(-1)!.objects.push(thing.text)
    else rows.push({ verb, objects: [thing.text] })
  }
  // "Wash glasses and glasses"
  if (new Set(things.map(({ text }) => text)).size < things.length) return undefined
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

/** "take X-rays and take CT scans" says its verb once, "fill walls and prepare walls" what it is done to. */
function merged(phrases: readonly string[]): string[] {
  const all: string[] = []
  for (const phrase of phrases) {
    const before = all.at(-1) ?? ''
    const [, verb = '', thing = ''] = /^(\S+) (.+)$/.exec(phrase) ?? []
    const isPlain = !/ (?:and|to|from|with|for|in|on|at|by|of|every|a) /.test(` ${before} ${thing} `)
    const isOfOneThing = before.endsWith(` ${thing}`) && before.split(' ').length === phrase.split(' ').length
    if (isPlain && before.startsWith(`${verb} `)) all.splice(-1, 1, `${before} and ${thing}`)
    else if (isPlain && isOfOneThing) all.splice(-1, 1, `${before.split(' ')[0]} and ${phrase}`)
    else all.push(phrase)
  }
  return all
}

const gerund = (verb: string) => `${doubled(verb).replace(/(?<=[^eoy])e$/, '')}ing`

const verbsKnown = new Set(
  [...deedTable.values()].flatMap((deed) =>
    [...deed.values()].flatMap((verb) => /^(\S+)(?: and (\S+))?/.exec(verb)!.slice(1).filter(Boolean)),
  ),
)

/** Were finished once, also in a job that goes on. */
const finished =
  /^(?:بازنویسی|بازطراحی|راه‌اندازی|طراحی و پیاده‌سازی|پیاده‌سازی|افزایش|کاهش|بهبود|بالا بردن|(?:کم|نصف|دو برابر) کردن)(?![\p{L}‌])/u

const phrasesIn = (text: string) =>
  clausesAt(
    text
      .replace(/‌(?=نفره)/g, ' ')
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
    .replace(/ (?=(?:های?|ای)(?: |$))|(?<=(?:^| )ن?می) (?=\S+م(?: |$))/g, '‌')
    .replace(/ توی? /g, ' در ')
  const text = inWrittenPersian(typed).replace(/ٔ/g, '')
  const clauses = text.split(/(?<=(?:م|ام)) و (?!می‌آ)(?=\S)/)
  const isVerb = clauses.every((clause) => withDeedFirst(clause) !== clause)
  const said = isVerb ? clauses.map(withDeedFirst).join(' و ') : text
  const phrases = phrasesIn(said)
  if (!phrases) return undefined
  const isDone =
    finished.test(said) ||
    (isVerb &&
      clauses.some((clause) => / (?:(?!می‌|دستم|کارم)\S*[دت](?:م|یم|ه‌ام)(?: (?:به|تا|برای) .+)?|شد)$/.test(clause)))
  const all = joined(put(merged(phrases), isDone))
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
