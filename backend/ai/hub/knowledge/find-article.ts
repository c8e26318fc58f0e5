import { isForOtherAge } from './ages.ts'
import { type Article, articles, type Section } from './articles.ts'
import {
  type Asked,
  type AskedWord,
  isKnown,
  isNamed,
  isNearlyNamed,
  isTurning,
  readAsked,
  readName,
} from './asking-words.ts'
import { lightVerbs } from './same-words.ts'
import { rootsIn } from './word-roots.ts'

interface Texts {
  title: ReadonlySet<string>
  intro: ReadonlySet<string>
  sections: { section: Section; asked: ReadonlySet<string>; text: ReadonlySet<string> }[]
}

interface Read {
  article: Article
  names: Asked[]
  /** The words of all of them together. */
  called: ReadonlySet<string>
  /** What it says; read once it is named. */
  texts?: Texts
}

function readArticle(article: Article): Read {
  const names = article.names.map(readName)
  return { article, names, called: new Set(names.flatMap(({ roots }) => [...roots])) }
}

const textsOf = (read: Read): Texts =>
  (read.texts ??= {
    title: rootsIn(read.article.title),
    intro: rootsIn(read.article.intro),
    sections: read.article.sections.map((section) => ({
      section,
      asked: rootsIn(section.asked.join(' ')),
      text: rootsIn(section.text),
    })),
  })

let known: ReadonlyMap<string, ReadonlySet<Read>> | undefined

/** Articles by each word of their names. */
function byWord(): ReadonlyMap<string, ReadonlySet<Read>> {
  if (known) return known
  const index = new Map<string, Set<Read>>()
  for (const read of articles().map(readArticle)) {
    for (const root of read.called) index.set(root, (index.get(root) ?? new Set()).add(read))
  }
  known = index
  return known
}

/** How much of the question a name takes up; «فیلم» rather means a film than «فیل» with an ending. */
const sizeOf = (name: Asked, { words }: Asked): number =>
  name.words
    .filter((word) => words.some(({ roots }) => isKnown(word, new Set(roots))))
    .reduce(
      (size, { roots: [whole], isLight }) =>
        size + (isLight ? 0.3 : 1) + (words.some(({ roots }) => roots[0] === whole) ? 0.1 : 0),
      0,
    )

interface Named {
  read: Read
  /** The size of the longest name. */
  named: number
}

/** The articles that a question names. */
function namedIn(question: Asked): Named[] {
  const mayBe = new Set([...question.roots].flatMap((root) => [...(byWord().get(root) ?? [])]))
  return [...mayBe].flatMap((read) => {
    const names = read.names.filter((name) => isNamed(name, question) || isNearlyNamed(name, question))
    if (names.length === 0) return []
    const named = Math.max(...names.map((name) => sizeOf(name, question) - (isNamed(name, question) ? 0 : 0.5)))
    return { read, named }
  })
}

export interface Found {
  article: Article
  /** The part that was asked for; nothing where the whole was. */
  section?: Section
}

/** «یخچال چند» asks for a price. */
const asksHowMuch = /(?<!\p{L})(?:چند|چنده|چندن|چقدر|چقدره)(?: میشه| می‌شود| شده| است)?[\s؟?!.]*$/u

/** Whoever pastes a text asks no question, and comparing all of it would take long. */
const mostWords = 16

/** Many small answers about one thing («گوشی»): one of them may fit, all of them never do. */
const isHeap = ({ sections }: Article): boolean => sections.length > 6

interface Fitting extends Found {
  named: number
  weight: number
}

/** «چطور وای‌فای رو سریع‌تر کنم» doesn't ask for «عوض کردن رمز». */
const isTelling = ({ roots }: AskedWord): boolean => !lightVerbs.has(roots.at(-1)!)

/** The parts of a named article that answer a question, or all of it. */
function answersIn({ read, named }: Named, question: Asked, text: string): Fitting[] {
  const { article, called } = read
  const { title, intro, sections } = textsOf(read)
  const others = question.words.filter((word) => !word.isLight && !isKnown(word, called))
  const asksWhy = question.roots.has('چرا')
  /** A long text has many words; the more of the question is only found there, the less it is answered. */
  const isSpokenOf = (said: ReadonlySet<string>, asked: ReadonlySet<string>) => {
    const onlySaid = others.filter((word) => !isKnown(word, asked))
    return (
      onlySaid.length < Math.max(1, Math.floor(named)) &&
      onlySaid.every((word) => isKnown(word, said) && !isTurning(word))
    )
  }

  const parts = sections
    .filter(({ asked, text }) => isSpokenOf(text, asked) && (!asksWhy || asked.has('چرا')))
    // «معدم درد میکنه از غذای بیرون» doesn't ask for what brings an ulcer.
    .filter(({ section }) => asksWhy || !section.heading.startsWith('علت') || /علت|دلیل|باعث|از چی/.test(text))
    .map(({ section, asked }) => {
      const byAsked = question.words.filter((word) => isTelling(word) && isKnown(word, asked) && !isKnown(word, title))
      const weight = byAsked.reduce((sum, { isLight }) => sum + (isLight ? 1 : 2), others.length)
      return { article, section, named, weight }
    })
    .filter(({ weight }) => weight > 0)
  if (isHeap(article)) return others.length > 0 ? parts : []
  const isPrice = others.length === 0 && asksHowMuch.test(text)
  // «درخت انار چرا میوه نمیده» isn't answered by what an انار is.
  const isWhole = !isPrice && isSpokenOf(intro, new Set()) && (!asksWhy || called.has('چرا'))
  return isWhole ? [...parts, { article, named, weight: 0.5 }] : parts
}

/** Every word of a question has to be spoken of in an article that it names: «قورمه‌سبزی بدون گوشت» is another dish. */
export function findArticle(text: string): Found | undefined {
  const question = readAsked(text)
  if (question.words.length > mostWords) return undefined
  const [best] = namedIn(question)
    .filter(({ read }) => !isForOtherAge(read.article.title, text))
    .flatMap((named) => answersIn(named, question, text))
    .sort((one, other) => other.named - one.named || other.weight - one.weight)
  return best
}

const wholeWords = (text: string) =>
  readAsked(text)
    .words.map(({ roots: [whole] }) => whole)
    .sort()
    .join(' ')
let titles: ReadonlySet<string> | undefined

/** «شب یلدا»: asks for all that is known of it, not for its date. */
export function isTitle(text: string): boolean {
  titles ??= new Set(articles().flatMap((article) => (isHeap(article) ? [] : wholeWords(article.title))))
  return titles.has(wholeWords(text))
}

let names: ReadonlySet<string> | undefined

/** Whether a question says what an article is called, and nothing else. */
export function isName(text: string): boolean {
  names ??= new Set(articles().flatMap((article) => article.names.map(wholeWords)))
  return names.has(wholeWords(text))
}

/** The article that a topic is about, where the topic says nothing else. */
export function articleAbout(topic: string): Article | undefined {
  const asked = readAsked(topic)
  const found = namedIn(asked)
    .filter(
      ({ read }) => !isHeap(read.article) && asked.words.every((word) => word.isLight || isKnown(word, read.called)),
    )
    .sort((one, other) => other.named - one.named)
  const isTitled = ({ read }: Named) => isNamed(readName(read.article.title), asked)
  return (found.find(isTitled) ?? found[0])?.read.article
}
