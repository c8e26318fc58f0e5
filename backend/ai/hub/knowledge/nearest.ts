import { articles, type Section } from './articles.ts'
import { type Asked, type AskedWord, isAsking, isKnown, isNearlyNamed, isTurning, readAsked } from './asking-words.ts'
import { factFiles, facts } from './facts.ts'
import { rootsIn, rootsOf } from './word-roots.ts'

export interface Near {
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

function entryOf(title: string, text: string, ways: readonly string[], asked: readonly string[] = []): Entry {
  const read = ways.map(readAsked)
  const called = new Set(read.flatMap(({ roots }) => [...roots]))
  const part = new Set([...rootsIn(asked.join(' '))].filter((root) => !called.has(root)))
  return { title, text, ways: read, part, asked: new Set([...called, ...part]), said: lazily(() => rootsIn(text)) }
}

/** A proverb speaks of an ear and means something else. */
const aboutLife = factFiles.filter((name) => !/^(?:proverbs|words|given-names|english)\./.test(name))

const partsOf = (sections: readonly Section[]) =>
  sections.map(({ heading, text }) => `**${heading}**\n\n${text}`).join('\n\n')

function all(): Index {
  if (known) return known
  const entries = [
    ...facts(aboutLife).map(({ ways, answer }) => entryOf(ways[0]!, answer, ways)),
    ...articles().flatMap(({ title, names, intro, sections }) => [
      ...(intro || sections.length < 4 ? [entryOf(title, intro || partsOf(sections), names)] : []),
      ...sections.map(({ heading, asked, text }) => entryOf(`${title}: ${heading}`, text, names, asked)),
    ]),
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
  const { entries, byRoot, things } = all()
  const asked = readAsked(question)
  /** A word tells the more, the fewer things are asked for by it. */
  const weigh = ({ roots, isLight }: AskedWord) => {
    const most = Math.max(...roots.map((root) => byRoot.get(root)?.length ?? 0), 1)
    return Math.log(entries.length / most) * (isLight ? 0.3 : 1)
  }
  /** By which hardly anything is asked for: it says what is wanted. */
  const rare = Math.log(entries.length / 10)
  const sum = (words: readonly AskedWord[]) => words.reduce((total, word) => total + weigh(word), 0)
  /** By which nothing is. */
  const isStrange = ({ roots }: AskedWord) => !roots.some((root) => byRoot.has(root))
  const asksHow = /(?<!\p{L})(?:چطور|چطوری|چجوری|چگونه)(?!\p{L})/u.test(question)
  const asksHowMuch = ['چقدر', 'چقدره', 'چند'].some((word) => asked.roots.has(word))

  /** What a question says beside it; who it happens to is no other matter. */
  const besides = (entry: Entry) =>
    asked.words.filter(
      (word) =>
        !isKnown(word, entry.asked) &&
        !isKnown(word, entry.said()) &&
        !word.isLight &&
        !isPerson(word) &&
        !isComparison(word) &&
        !isDegree(word),
    )

  const scoreOf = (entry: Entry): number => {
    if (
      entry.part.size > 0 &&
      !asked.words.some((word) => isKnown(word, entry.part) && (!word.isLight || isAsking(word)))
    )
      return 0
    const unasked = asked.words.filter((word) => !isKnown(word, entry.asked))
    if (unasked.some((word) => isTurning(word) && !(isComparison(word) && / و /.test(entry.title)))) return 0
    const left = unasked.filter((word) => !isKnown(word, entry.said()))
    // «کت‌شلوار رو چطور بشورم» asks for no colour of it.
    if (asksHow && left.some((word) => isVerb(word) && !word.isLight)) return 0
    const covered = 1 - (sum(left) + 0.5 * sum(unasked.filter((word) => !left.includes(word)))) / sum(asked.words)
    const others = besides(entry)
    const isOther = others.some((word) => weigh(word) > rare || isKnown(word, things))
    const isAnswer = !asksHowMuch || /[۰-۹]|نیم/.test(entry.text)
    return Math.max(
      ...entry.ways.map((way) => {
        const unsaid = way.words.filter((word) => !isKnown(word, asked.roots))
        // «شوهرم همش سرش تو گوشیه» is no question about a child.
        if (unsaid.some(isTurning) || (unsaid.some(isPerson) && unasked.some(isPerson))) return 0
        const said = way.words.filter((word) => isKnown(word, asked.roots))
        const named = sum(said) / sum(way.words)
        // «از دیشب کمرم گرفته، نمی‌تونم تکون بخورم»: a whole sentence tells what it is about, whatever else is told.
        const matters = said.filter(tells).map(weigh)
        const isSentence = named > 0.99 && way.words.some(isVerb) && matters.length > 0
        const heaviest = Math.max(...matters)
        if (isSentence && !others.some((word) => weigh(word) > heaviest)) return 0.5 + covered / 2
        // «سگ پاکوتاه نگهداریش سخته؟»: neither does what goes with most of it.
        const most = sum(said) / (sum(said) + sum(others))
        const isMost =
          most > 0.5 &&
          matters.length > 1 &&
          isNearlyNamed(way, asked) &&
          others.every((word) => isStrange(word) || weigh(word) <= heaviest)
        if (isMost && isAnswer && !isRecipe(entry)) return 0.5 + most / 2.5
        return isOther || named < 0.8 || matters.length === 0 ? 0 : covered * named
      }),
    )
  }
  const mayBe = new Set([...asked.roots].flatMap((root) => byRoot.get(root) ?? []))
  return [...mayBe]
    .map((entry) => ({ entry, score: scoreOf(entry) }))
    .sort((one, other) => other.score - one.score)
    .slice(0, 3)
    .map(({ entry, score }) => ({ title: entry.title, text: entry.text, score, hasMore: besides(entry).length > 0 }))
}

const people = new Set(
  'همسرم مادر پدر بچه دوست خواهر برادر پسر دختر رئیس معلم عمو خاله دایی عمه'
    .split(' ')
    .flatMap((word) => rootsOf(word)),
)

const isPerson = (word: AskedWord): boolean => isKnown(word, people)

const isComparison = ({ roots: [whole] }: AskedWord): boolean => /^(?:فرق|تفاوت|مقایسه)ی?$/.test(whole!)

/** «شب‌ها بدتر میشه» */
const isDegree = ({ roots: [whole] }: AskedWord): boolean => /..تر(?:ه|ین)?$/.test(whole!)

/** Another dish would need another one. */
const isRecipe = ({ title }: Entry): boolean => /: (?:مواد لازم|طرز تهیه)$/.test(title)

const tells = (word: AskedWord): boolean => !word.isLight && !isVerb(word) && !isTurning(word)

const isVerb = ({ roots }: AskedWord): boolean => roots.some((root) => root.startsWith('~'))
