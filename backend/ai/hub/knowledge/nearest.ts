import { isForChildOnly, isForOtherAge } from './ages.ts'
import { articles, type Section } from './articles.ts'
import {
  type Asked,
  type AskedWord,
  isAsking,
  isDenied,
  isKnown,
  isNearlyNamed,
  isTurning,
  isVerb,
  readAsked,
  readName,
} from './asking-words.ts'
import { factFiles, facts } from './facts.ts'
import { rootsIn } from './word-roots.ts'

interface Near {
  title: string
  text: string
  score: number
  /** Something of the question is spoken of nowhere in it. */
  hasMore: boolean
}

interface Entry {
  title: string
  text: string
  /** In which it is asked for, each by its words. */
  ways: Asked[]
  /** What of the thing is wanted, where it is a part of an article. */
  part: ReadonlySet<string>
  /** Of all of them, and of what else it says. */
  asked: ReadonlySet<string>
  said: () => ReadonlySet<string>
}

interface Index {
  entries: readonly Entry[]
  byRoot: ReadonlyMap<string, readonly Entry[]>
  /** What is known by a single word: «گربه», «شیراز». */
  things: ReadonlySet<string>
}

let known: Index | undefined

function lazily<T>(make: () => T): () => T {
  let made: T | undefined
  return () => (made ??= make())
}

function entryOf(title: string, text: string, ways: Asked[], asked: readonly string[] = []): Entry {
  const called = new Set(ways.flatMap(({ roots }) => [...roots]))
  const part = new Set([...rootsIn(asked.join(' '))].filter((root) => !called.has(root)))
  return { title, text, ways, part, asked: new Set([...called, ...part]), said: lazily(() => rootsIn(text)) }
}

/** A proverb speaks of an ear and means something else. */
const aboutLife = factFiles.filter((name) => !/^(?:proverbs|words|given-names|english|explained-simply)\./.test(name))

const partsOf = (sections: readonly Section[]) =>
  sections.map(({ heading, text }) => `**${heading}**\n\n${text}`).join('\n\n')

function all(): Index {
  if (known) return known
  const entries = [
    ...facts(aboutLife).map(({ ways, answer }) => entryOf(ways[0]!, answer, ways.map(readName))),
    ...articles().flatMap(({ title, names, intro, sections }) => {
      const ways = names.map(readName)
      return [
        ...(intro || sections.length < 4 ? [entryOf(title, intro || partsOf(sections), ways)] : []),
        ...sections.map(({ heading, asked, text }) => entryOf(`${title}: ${heading}`, text, ways, asked)),
      ]
    }),
  ]
  const byRoot = new Map<string, Entry[]>()
  for (const entry of entries) {
    for (const root of entry.asked) {
      const others = byRoot.get(root)
      if (others) others.push(entry)
      else byRoot.set(root, [entry])
    }
  }
  const single = entries.flatMap(({ ways }) => ways.filter(({ words }) => words.length === 1 && !words[0]!.isLight))
  return (known = { entries, byRoot, things: new Set(single.map(({ words }) => words[0]!.roots[0]!)) })
}

/** What is asked for in nearly the same words, the best first. */
export function nearest(question: string): Near[] {
  const index = all()
  const comparison = new Comparison(question, index)
  const mayBe = comparison.candidates()
  return (
    mayBe
      .map((entry) => ({ entry, score: comparison.nearnessOf(entry) }))
      .sort((one, other) => other.score - one.score)
      .slice(0, 9)
      // «تبریک تولد خواهر» before «تبریک تولد», where both are near.
      .map((near) => ({ ...near, rank: near.score && near.score + comparison.saidJustSo(near.entry) / 20 }))
      .sort((one, other) => other.rank - one.rank)
      .slice(0, 3)
      .map(({ entry, score }) => {
        const hasMore = comparison.besides(entry).length > 0
        return { title: entry.title, text: entry.text, score, hasMore }
      })
  )
}

/** What speaks of most of a question, where nothing is asked for in nearly the same words. */
export function related(question: string): Near[] {
  const index = all()
  const comparison = new Comparison(question, index)
  const mayBe = comparison.candidates()
  return mayBe
    .map((entry) => ({ title: entry.title, text: entry.text, score: comparison.overlapWith(entry), hasMore: true }))
    .sort((one, other) => other.score - one.score)
    .slice(0, 3)
}

interface Beside {
  /** What the question says beside the thing. */
  others: readonly AskedWord[]
  /** How much of the question is spoken of, from 0 to 1. */
  covered: number
  /** Whoever asks how much wants a figure. */
  isAnswer: boolean
}

/** A question beside the things that are known, word by word. */
class Comparison {
  readonly asked: Asked
  readonly #asksHowMuch: boolean

  constructor(
    private readonly question: string,
    private readonly index: Index,
  ) {
    this.asked = readAsked(question)
    this.#asksHowMuch = ['چقدر', 'چقدره', 'چند'].some((word) => this.asked.roots.has(word))
  }

  /** What any of its words is asked for by. */
  candidates(): Entry[] {
    const mayBe = new Set([...this.asked.roots].flatMap((root) => this.index.byRoot.get(root) ?? []))
    return [...mayBe].filter(
      ({ title }) => !isForOtherAge(title, this.question) && !isForChildOnly(title, this.question),
    )
  }

  /** A word tells the more, the fewer things are asked for by it. */
  #weightOf({ roots, isLight }: AskedWord): number {
    const { entries, byRoot } = this.index
    const most = Math.max(...roots.map((root) => byRoot.get(root)?.length ?? 0), 1)
    return Math.log(entries.length / most) * (isLight ? 0.3 : 1)
  }

  #sumOf(words: readonly AskedWord[]): number {
    return words.reduce((total, word) => total + this.#weightOf(word), 0)
  }

  /** What the question says beside a thing; who it happens to is no other matter. */
  besides(entry: Entry): AskedWord[] {
    const isBeside = (word: AskedWord) => !isPerson(word) && !isComparison(word) && !isDegree(word) && !word.isLight
    return this.asked.words.filter(
      (word) => isBeside(word) && !isKnown(word, entry.asked) && !isKnown(word, entry.said()),
    )
  }

  /** How many words of the question stand in the ways of asking for it. */
  saidJustSo({ asked }: Entry): number {
    return this.asked.words.filter(({ roots: [whole] }) => asked.has(whole!)).length
  }

  /** How much of the question is spoken of by what its main word is asked for by, or by a single way of asking. */
  overlapWith(entry: Entry): number {
    const { words, roots } = this.asked
    if (words.some((word) => isTurning(word) && !isKnown(word, entry.asked))) return 0
    const shareOf = (word: AskedWord, whole: ReadonlySet<string>) =>
      isKnown(word, whole) ? 1 : isKnown(word, entry.asked) ? 0.6 : isKnown(word, entry.said()) ? 0.35 : 0
    const all = words.reduce((sum, word) => sum + this.#tellingOf(word), 0)
    const overlaps = entry.ways.map((way) => {
      const said = way.words.filter((word) => isKnown(word, roots))
      if (isDenied(way, this.asked) || way.words.some((word) => isTurning(word) && !said.includes(word))) return 0
      const covered = words.reduce((sum, word) => sum + this.#tellingOf(word) * shareOf(word, way.roots), 0)
      const named = this.#sumOf(said) / this.#sumOf(way.words)
      // «شوهرم کف پاش میخچه زده راه رفتن براش سخته»: hardly anything else is asked for by that word.
      const isRare =
        words.length > 4 && named === 1 && said.some((word) => this.#weightOf(word) > rare && roots.has(word.roots[0]!))
      return Math.max((named ** 2 * covered) / all, isRare ? 0.6 : 0)
    })
    // Whatever is asked for in many ways has any word.
    const [main] = [...words].sort((one, other) => this.#tellingOf(other) - this.#tellingOf(one))
    const spokenOf = words.reduce((sum, word) => sum + this.#weightOf(word) * shareOf(word, entry.asked), 0)
    const things = words.filter((word) => !word.isLight && !isPerson(word)).length
    const whole = things > 1 && isKnown(main!, entry.asked) ? spokenOf / this.#sumOf(words) : 0
    return Math.max(...overlaps, whole - 0.25 - Math.min(0.15, entry.asked.size / 400))
  }

  /** Who it happens to and what is done say less than the thing. */
  #tellingOf(word: AskedWord): number {
    return this.#weightOf(word) * (isPerson(word) ? 0.2 : isVerb(word) ? 0.6 : 1)
  }

  /** From 0 to 1. */
  nearnessOf(entry: Entry): number {
    const { words } = this.asked
    const isWanted = (word: AskedWord) => isKnown(word, entry.part) && (!word.isLight || isAsking(word))
    if (entry.part.size > 0 && !words.some(isWanted)) return 0
    const unasked = words.filter((word) => !isKnown(word, entry.asked))
    const isOfTwo = entry.title.includes(' و ')
    if (unasked.some((word) => isTurning(word) && !(isComparison(word) && isOfTwo))) return 0
    const unsaid = unasked.filter((word) => !isKnown(word, entry.said()))
    // What is only told of halfway counts half.
    const covered = 1 - (this.#sumOf(unasked) + this.#sumOf(unsaid)) / 2 / this.#sumOf(words)
    const others = this.besides(entry)
    const isAnswer = !this.#asksHowMuch || /[۰-۹]|نیم/.test(entry.text)
    return Math.max(...entry.ways.map((way) => this.#nearnessTo(way, { others, covered, isAnswer })))
  }

  #nearnessTo(way: Asked, { others, covered, isAnswer }: Beside): number {
    const said = way.words.filter((word) => isKnown(word, this.asked.roots))
    if (way.words.some((word) => isTurning(word) && !said.includes(word))) return 0
    const telling = said.filter((word) => !word.isLight && !isVerb(word) && !isTurning(word))
    if (telling.length === 0) return 0

    const heaviest = Math.max(...telling.map((word) => this.#weightOf(word)))
    const isHeavier = (word: AskedWord) => this.#weightOf(word) > heaviest
    const named = this.#sumOf(said) / this.#sumOf(way.words)
    // «از دیشب کمرم گرفته، نمی‌تونم تکون بخورم»: a whole sentence tells what it is about, whatever else is told.
    if (named > 0.99 && way.words.some(isVerb) && !others.some(isHeavier)) return 0.5 + covered / 2

    // «سگ پاکوتاه نگهداریش سخته؟»: neither does what goes with most of it.
    const most = this.#sumOf(said) / (this.#sumOf(said) + this.#sumOf(others))
    const isMost = most > 0.5 && telling.length > 1 && isNearlyNamed(way, this.asked)
    if (isMost && isAnswer && !others.some((word) => isHeavier(word) && !this.#isStrange(word))) return 0.5 + most / 2.5

    return named < 0.8 || others.some((word) => this.#isOwnMatter(word)) ? 0 : covered * named
  }

  /** By which nothing is asked for. */
  #isStrange({ roots }: AskedWord): boolean {
    return !roots.some((root) => this.index.byRoot.has(root))
  }

  /** By which hardly anything is asked for, or a thing of its own: it says what is wanted. */
  #isOwnMatter(word: AskedWord): boolean {
    return this.#weightOf(word) > Math.log(this.index.entries.length / 10) || isKnown(word, this.index.things)
  }
}

/** Of a word by which four things are asked for, or fewer. */
const rare = 7.5

/** Not read before somebody asks: the tables behind it would hold up the start. */
const people = lazily(() => rootsIn('همسرم مادر پدر بچه دوست خواهر برادر پسر دختر رئیس معلم عمو خاله دایی عمه'))

export const isPerson = (word: AskedWord): boolean => isKnown(word, people())

const isComparison = ({ roots: [whole] }: AskedWord): boolean => /^(?:فرق|تفاوت|مقایسه)ی?$/.test(whole!)

/** «شب‌ها بدتر میشه» */
const isDegree = ({ roots: [whole] }: AskedWord): boolean => /..تر(?:ه|ین)?$/.test(whole!)
