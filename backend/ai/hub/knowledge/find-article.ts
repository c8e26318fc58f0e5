import { type Article, articles, type Section } from './articles.ts'
import { askedWords, isKnown, rootsIn } from './asking-words.ts'

interface Read {
  article: Article
  /** The words of each of its names. */
  names: ReadonlySet<string>[]
  /** All of them together. */
  called: ReadonlySet<string>
  intro: ReadonlySet<string>
  sections: { section: Section; asked: ReadonlySet<string>; text: ReadonlySet<string> }[]
}

let known: readonly Read[] | undefined

const read = (): readonly Read[] =>
  (known ??= articles().map((article) => ({
    article,
    names: article.names.map((name) => new Set(askedWords(name).map((roots) => roots.join('|')))),
    called: rootsIn(article.names.join(' ')),
    intro: rootsIn(article.intro),
    sections: article.sections.map((section) => ({
      section,
      asked: rootsIn(section.asked.join(' ')),
      text: rootsIn(section.text),
    })),
  })))

export interface Found {
  article: Article
  /** The part that was asked for; nothing where the whole was. */
  section?: Section
}

/** They change what is asked, also where a text has them. */
const turning = /^(?:بدون|بی|غیر|جز|بجز|نه)$/

/** «یخچال چند» asks for a price. */
const asksHowMuch = /(?<!\p{L})(?:چند|چنده|چقدر|چقدره)(?!\p{L})/u

const mostWords = 12

/** Every word of a question has to be spoken of in an article that it names: «قورمه‌سبزی بدون گوشت» is another dish. */
export function findArticle(question: string): Found | undefined {
  const wanted = askedWords(question)
  if (wanted.length === 0 || wanted.length > mostWords) return undefined
  const isNamed = (name: ReadonlySet<string>) =>
    name.size > 0 && [...name].every((word) => wanted.some((roots) => isKnown(roots, new Set(word.split('|')))))

  const found = read().flatMap(({ article, names, called, intro, sections }) => {
    const named = Math.max(0, ...names.filter(isNamed).map(({ size }) => size))
    if (named === 0) return []
    const others = wanted.filter((roots) => !isKnown(roots, called))
    const parts = sections.map(({ section, asked, text }) => {
      const byAsked = wanted.filter((roots) => isKnown(roots, asked)).length
      const fits = others.every((roots) => isKnown(roots, asked) || (isKnown(roots, text) && !turning.test(roots[0]!)))
      return { article, section, named, weight: fits ? byAsked * 2 + others.length : -1 }
    })
    const isPrice = others.length === 0 && asksHowMuch.test(question)
    const isWhole = !isPrice && others.every((roots) => isKnown(roots, intro) && !turning.test(roots[0]!))
    return [...parts.filter(({ weight }) => weight > 0), ...(isWhole ? [{ article, named, weight: 0.5 }] : [])]
  })
  const [best] = found.sort((one, other) => other.named - one.named || other.weight - one.weight)
  return best
}

/** The article that a topic is about, where the topic says nothing else. */
export function articleAbout(topic: string): Article | undefined {
  const wanted = askedWords(topic)
  return read().find(
    ({ names, called }) =>
      wanted.length > 0 &&
      wanted.every((roots) => isKnown(roots, called)) &&
      names.some((name) => [...name].every((word) => wanted.some((roots) => isKnown(roots, new Set(word.split('|')))))),
  )?.article
}
