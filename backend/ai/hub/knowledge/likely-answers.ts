import { readFileSync } from 'node:fs'
import { plainText } from '#backend/core/plain-text.ts'
import { remembered } from '#backend/core/remembered.ts'
import { isForOtherAge } from './ages.ts'
import { type Asked, type AskedWord, isAsking, isDenied, isKnown, isVerb, readAsked } from './asking-words.ts'
import { type Entry, entries, fileOf, type Topic } from './entries.ts'
import { isPerson } from './nearest.ts'

// Which of all that is known here answers a message of a talk. Weights tell it, learnt by `scripts/learning/likely-answers.ts`
// from answers that were judged: no rule for a single sentence could.

/** What was said before, the latest last, with what its answer was about. */
export interface Turn {
  title: string
  message: string
}

interface Candidate {
  entry: Entry
  signs: Signs
}

export interface Likely extends Candidate {
  /** From 0 to 1. */
  chance: number
}

interface Index {
  topics: ReadonlyMap<string, ReadonlySet<Topic>>
  facts: ReadonlyMap<string, ReadonlySet<Entry>>
  ofTopic: ReadonlyMap<Topic, readonly Entry[]>
  ofFiles: readonly Topic[]
  /** What is known by a single word: «پرینتر». */
  things: ReadonlySet<string>
  /** A word tells the more, the fewer things are asked for by it. */
  weights: ReadonlyMap<string, number>
}

let made: Index | undefined

function index(): Index {
  if (made) return made
  const [topics, facts, ofTopic] = [
    new Map<string, Set<Topic>>(),
    new Map<string, Set<Entry>>(),
    new Map<Topic, Entry[]>(),
  ]
  const counts = new Map<string, number>()
  const add = <One>(map: Map<string, Set<One>>, root: string, one: One) => {
    const others = map.get(root)
    if (others) others.add(one)
    else map.set(root, new Set([one]))
    counts.set(root, (counts.get(root) ?? 0) + 1)
  }
  for (const entry of entries()) {
    const { topic, asked } = entry
    if (!topic) {
      for (const root of asked) add(facts, root, entry)
      continue
    }
    const others = ofTopic.get(topic)
    if (others) others.push(entry)
    else {
      ofTopic.set(topic, [entry])
      for (const root of new Set(topic.names.flatMap(({ roots }) => [...roots]))) add(topics, root, topic)
    }
    for (const root of asked) counts.set(root, (counts.get(root) ?? 0) + 1)
  }
  const weights = new Map([...counts].map(([root, count]) => [root, Math.log(entries().length / count)]))
  const ofFiles = [...ofTopic.keys()].filter(({ files }) => files.length > 0)
  const named = [...ofTopic.keys()].flatMap(({ names }) => names.filter(({ words }) => words.length === 1))
  const things = new Set(named.map(({ words }) => words[0]!.roots[0]!))
  return (made = { topics, facts, ofTopic, ofFiles, things, weights })
}

const unknown = 9.5

function weightOf(word: AskedWord): number {
  if (isAsking(word)) return 2.5
  const { weights } = index()
  const own = Math.min(...word.roots.map((root) => weights.get(root) ?? unknown))
  return (word.isLight ? Math.min(own, 2) * 0.7 : own) * (isPerson(word) ? 0.4 : 1) * (isVerb(word) ? 0.8 : 1)
}

type Roots = ReadonlySet<string>
const sum = (words: readonly AskedWord[]) => words.reduce((total, word) => total + weightOf(word), 0)
const without = (words: readonly AskedWord[], ...said: Roots[]) =>
  words.filter((word) => !said.some((roots) => isKnown(word, roots)))
const shareIn = (words: readonly AskedWord[], ...said: Roots[]) =>
  words.length === 0 ? 0 : 1 - sum(without(words, ...said)) / sum(words)
/** «جوهر پرینترم خشک شده» isn't about ink on a shirt. */
const isThing = (word: AskedWord) =>
  !word.isLight && !isPerson(word) && !isVerb(word) && word.roots.some((root) => index().things.has(root))
const heaviest = (words: readonly AskedWord[]) => Math.max(0, ...words.map(weightOf)) / 10

/** What a question wants, by the word that asks it. */
const wants: readonly RegExp[] = [
  /(?<!\p{L})(?:متن|پیام|بنویس\p{L}*|بگ[مه]|بگیم|نامه|تبریک|تسلیت|کپشن)(?!\p{L})/u,
  /(?<!\p{L})(?:چرا|علت\p{L}*|دلیل\p{L}*)(?!\p{L})/u,
  /(?<!\p{L})چ(?:ند|قدر|قد)\p{L}*/u,
  /(?<!\p{L})کجا\p{L}*/u,
  /(?<!\p{L})(?:چطور|چجور|چگونه|چه جور)\p{L}*/u,
  /(?<!\p{L})(?:چیکار|چکار|چه کار)\p{L}*/u,
  /(?<!\p{L})(?:چی|چه|چیه|چیا|کدوم|کدام|چیست)\p{L}*/u,
  /(?<!\p{L})(?:کی|تا کی|از کی)(?!\p{L})/u,
  /(?<!\p{L})(?:نشد|نداد|کردم|زدم|نرفت|شستم)(?!\p{L})/u,
  /[؟?]\s*$|(?<!\p{L})(?:می ?شه|می\u200c?تون\p{L}+|لازمه|میخواد|باید|خوبه|ضرر|اشکال|داره|(?:کنم|ب\p{L}{2,}م))\s*$/u,
]
const wantOf = remembered((text: string) => {
  const plain = plainText(text)
  return wants.findIndex((want) => want.test(plain))
})

const piecesOf = remembered((text: string): Roots => {
  const plain = ` ${plainText(text).replace(/[^\p{L}\p{N}]+/gu, '')} `
  return new Set(Array.from({ length: Math.max(0, plain.length - 2) }, (_, at) => plain.slice(at, at + 3)))
})
function likeness(text: string, other: string): number {
  const [one, two] = [piecesOf(text), piecesOf(other)]
  return (2 * [...one].filter((piece) => two.has(piece)).length) / (one.size + two.size)
}

const number = '(?<!\\p{L})(?:[\\d۰-۹]+|یه|یک|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|بیست|سی|چهل|پنجاه|صد) ?'
/** However many guests come: «برای ۸ نفر» asks what «برای چند نفر» does. */
const people = new RegExp(`${number}(?=نفر|ماه کار)`, 'gu')

/** «زودپز ندارم» asks for another way than with it, and «استفراغ نکرده» tells the contrary. */
const lacking = /(?<!\p{L})(?:ندار\p{L}+|نیست|بدون|بی|ن(?:کرد|خورد|زد|داد|شد)(?:ه|م)(?: \p{L}+)?)(?!\p{L})/u

export type Signs = Readonly<Record<string, number>>

/** A question and the talk that it belongs to, by their words. */
class Talk {
  readonly question: Asked
  readonly #opening: Asked
  readonly #last: Asked
  readonly #title: Asked
  readonly file: string
  readonly #before: Roots
  readonly said: readonly Asked[]

  readonly text: string

  constructor(
    text: string,
    private readonly turns: readonly Turn[],
  ) {
    this.text = text.replace(people, 'چند ')
    const [first, last] = [turns[0], turns.at(-1)]
    this.question = readAsked(this.text)
    const title = turns.findLast(({ title }) => title)?.title ?? ''
    this.#title = readAsked(title)
    this.file = title && fileOf(title)
    this.#last = readAsked(last?.message ?? '')
    this.#opening = readAsked(`${first?.title ?? ''} ${first?.message ?? ''}`)
    const between = readAsked(
      turns
        .slice(1, -1)
        .flatMap(({ title, message }) => [title, message])
        .join(' '),
    )
    this.said = [this.question, this.#title, this.#last, this.#opening, between]
    this.#before = new Set(this.said.slice(1).flatMap(({ roots }) => [...roots]))
  }

  /** Of a topic's names the one that was said last and most completely. */
  nameOf({ names, files }: Topic): Asked | undefined {
    if (files.length > 0) return this.#title
    const worthOf = (name: Asked) =>
      Math.max(...this.said.map(({ roots }, at) => shareIn(name.words, roots) - 0.05 * at)) +
      Math.min(sum(name.words), 12) / 100
    const [best] = names.map((name) => ({ name, worth: worthOf(name) })).sort((one, other) => other.worth - one.worth)
    return best && best.worth > 0.65 ? best.name : undefined
  }

  signsOf(entry: Entry, name: Asked): Signs[] {
    const { question, text } = this
    const { words } = question
    const telling = (one: Asked) => one.words.filter((word) => !word.isLight && !isVerb(word))
    const own = without(words, name.roots)
    const rest = without(own, this.#before)
    const isFirst = this.turns.length === 0
    const opening = telling(this.#opening)
    const isNamedIn = (one: Asked) => name.words.length > 0 && shareIn(name.words, one.roots) > 0.97
    const ofTopic = {
      opening: opening.length === 0 ? 0.5 : shareIn(opening, entry.asked, name.roots),
      named: +this.said.some(isNamedIn),
      'named first': +isNamedIn(this.#opening),
      'named last': +isNamedIn(this.#last),
      'more named': heaviest(without(name.words, question.roots, this.#before)),
      'of kind': +(entry.topic?.isKind ?? false),
      line: rest.length === 0 ? 1 : shareIn(rest, entry.asked),
      long: Math.min(words.length, 10) / 10,
      verb: +words.some(isVerb),
      mark: +/[؟?]/.test(text),
      // «جمله برای پروفایل پدر» wants words for him.
      'text for other': +(wantOf(text) === 0 && without(words.filter(isPerson), entry.asked, name.roots).length > 0),
    }
    const verbs = own.filter(isVerb)
    const missed = heaviest(without(telling(this.#title), entry.asked, name.roots, entry.said()))
    return entry.ways.flatMap(({ asked: way, text: wording, isUsual }) => {
      // «کرفس کی» of «خورش کرفس» asks when; of what stands alone, the talk may have said a part.
      const beyond = without(way.words, name.roots)
      const asking = entry.topic
        ? beyond.length > 0
          ? beyond
          : way.words
        : way.words.filter((word) => isKnown(word, question.roots) || !isKnown(word, this.#before))
      const said = shareIn(asking, question.roots)
      if (said < 0.3) return []
      const covered = shareIn(own, way.roots)
      const unsaid = without(rest, way.roots, entry.said())
      const alike = likeness(text, wording)
      return {
        ...ofTopic,
        covered: said * covered,
        'all said': +(said > 0.97),
        'all covered': +(covered > 0.97),
        more: heaviest(without([...name.words, ...way.words], question.roots, this.#before)),
        alike,
        size: sum(way.words) / 10,
        usual: +isUsual,
        'usual of other': isUsual ? missed : 0,
        unsaid: sum(unsaid) / 10,
        'most unsaid': heaviest(unsaid),
        'other thing': heaviest(unsaid.filter(isThing)),
        'other verb': +(verbs.length > 0 && without(verbs, way.roots, entry.said()).length === verbs.length),
        denied: +(isDenied(way, question) || isDenied(question, way)),
        lacking: +(lacking.test(text) && !lacking.test(wording)),
        'same want': +(wantOf(text) === wantOf(wording)),
        alone: entry.topic ? 0 : 1,
        'alone together': entry.topic ? 0 : shareIn(way.words, question.roots, this.#before),
        'alone of talk': entry.topic || isFirst ? 0 : shareIn(opening, way.roots),
        'first said': isFirst ? said : 0,
        'first unsaid': isFirst ? sum(unsaid) / 10 : 0,
      }
    })
  }
}

type Weights = ReadonlyMap<string, number>
let learnt: Weights | undefined

const readWeights = (): Weights =>
  new Map(
    readFileSync(new URL('./likely-answers.txt', import.meta.url), 'utf8')
      .trimEnd()
      .split('\n')
      .map((line) => [line.slice(0, line.lastIndexOf(' ')), Number(line.slice(line.lastIndexOf(' ')))]),
  )

const weigh = (signs: Signs, start: string): number =>
  Object.entries(signs).reduce((all, [sign, value]) => all + value * (learnt!.get(sign) ?? 0), learnt!.get(start)!)
const chanceOf = (total: number) => 1 / (1 + Math.exp(-total))

/** How much of the shorter answer the other one says too. */
function sharedBy({ entry: one }: Candidate, { entry: other }: Candidate): number {
  const [said, saidToo] = [one.said(), other.said()]
  return [...said].filter((root) => saidToo.has(root)).length / (Math.min(said.size, saidToo.size) + 2)
}

/** An answer is the likelier, the more another one says the same, and the less when something else is as likely. */
export function signsBeside(candidate: Candidate, likeliest: readonly Likely[]): Signs {
  const others = likeliest.filter(({ entry }) => entry !== candidate.entry)
  const most = (worth: (other: Likely) => number) => Math.max(0, ...others.map(worth))
  return {
    'by itself': weigh(candidate.signs, ''),
    'another agrees': most((other) => other.chance * sharedBy(candidate, other)),
    'another differs': most((other) => other.chance * (1 - sharedBy(candidate, other))),
  }
}

const mostBeside = 10

/** Each by itself, with the likeliest first. */
export function weighAlone(candidates: readonly Candidate[], weights?: Weights): Likely[] {
  learnt = weights ?? learnt ?? readWeights()
  return candidates
    .map((candidate) => ({ ...candidate, chance: chanceOf(weigh(candidate.signs, '')) }))
    .sort((one, other) => other.chance - one.chance)
}

const noName = readAsked('')

/** What speaks of the things in a message or its talk, with what tells for and against each. */
export function candidatesFor(text: string, turns: readonly Turn[]): Candidate[] {
  const { topics, facts, ofTopic, ofFiles } = index()
  const talk = new Talk(text, turns)
  const spokenOf = new Set([
    ...talk.said.flatMap(({ roots }) => [...roots]).flatMap((root) => [...(topics.get(root) ?? [])]),
    ...ofFiles.filter(({ files }) => files.includes(talk.file)),
  ])
  const telling = talk.question.words.filter(({ isLight }) => !isLight).flatMap(({ roots }) => roots)
  const mayBe = [
    ...[...spokenOf].flatMap((topic) => {
      const name = talk.nameOf(topic)
      return name ? ofTopic.get(topic)!.map((entry) => ({ entry, name })) : []
    }),
    ...[...new Set(telling.flatMap((root) => [...(facts.get(root) ?? [])]))].map((entry) => ({ entry, name: noName })),
  ]
  return mayBe.flatMap(({ entry, name }) => {
    if (isForOtherAge(entry.title, text)) return []
    const [best] = weighAlone(talk.signsOf(entry, name).map((signs) => ({ entry, signs })))
    return best ?? []
  })
}

/** One message is looked up several times. */
const lookUp = remembered((asked: string): readonly Likely[] => {
  const [text, turns] = JSON.parse(asked) as [string, Turn[]]
  const alone = weighAlone(candidatesFor(text, turns))
  const likeliest = alone.slice(0, mostBeside)
  const found = likeliest
    .map((one) => ({ ...one, chance: chanceOf(weigh(signsBeside(one, likeliest), 'beside others')) }))
    .sort((one, other) => other.chance - one.chance)
  return [...found, ...alone.slice(mostBeside).map((one) => ({ ...one, chance: 0 }))]
}, 8)

/** What may answer a message, the likeliest first. */
export const likelyAnswers = (text: string, turns: readonly Turn[]): readonly Likely[] =>
  lookUp(JSON.stringify([text, turns]))

/** What a message tells of which an answer, with what it is asked by, doesn't speak: its share, and its weightiest word. */
export function untold(text: string, { asked, topic, said }: Entry): { share: number; most: number } {
  const { words } = readAsked(text)
  const known = [asked, new Set(topic?.names.flatMap(({ roots }) => [...roots])), said()]
  return { share: 1 - shareIn(words, ...known), most: heaviest(without(words, ...known)) }
}
