import { readdirSync, readFileSync } from 'node:fs'

export interface Section {
  heading: string
  /** What a question says that this section answers: «طرز تهیه، چطور درست». */
  asked: readonly string[]
  text: string
}

export interface Article {
  title: string
  /** The name of the file that has it. */
  file: string
  /** What else it is called, the title too. */
  names: readonly string[]
  /** What it is, in a few sentences. */
  intro: string
  sections: readonly Section[]
  /** A place or a person, of which anything may be asked further. */
  isProper: boolean
}

const list = (words: string | undefined) => words?.split('، ').map((word) => word.trim()) ?? []

/**
 * Articles are written like this, several in a file:
 *
 * # قورمه‌سبزی | قرمه سبزی، خورش قورمه سبزی
 * What it is.
 *
 * ## طرز تهیه | چطور درست، دستور پخت
 * - …
 */
const ofProperNames =
  /^(?:trips|provinces|places|countries|history|writers|artists|scientists|iranian-thinkers|thinkers)/

function readArticles(folder: URL, file: string): Article[] {
  const isProper = ofProperNames.test(file)
  return readFileSync(new URL(file, folder), 'utf8')
    .split(/^# /m)
    .flatMap((part) => {
      if (!part.trim()) return []
      const [start = '', ...sections] = part.split(/^## /m)
      const [head = '', ...intro] = start.split('\n')
      const [title = '', names] = head.split(' | ')
      return {
        title: title.trim(),
        file,
        names: [title.trim(), ...list(names)],
        isProper,
        intro: intro.join('\n').trim(),
        sections: sections.map((section) => {
          const [line = '', ...text] = section.split('\n')
          const [heading = '', asked] = line.split(' | ')
          return { heading: heading.trim(), asked: [heading.trim(), ...list(asked)], text: text.join('\n').trim() }
        }),
      }
    })
}

export const articlesIn = (folder: URL): Article[] => readdirSync(folder).flatMap((name) => readArticles(folder, name))

let known: readonly Article[] | undefined

/** All that is written here about the world. Read once it is first asked for. */
export const articles = (): readonly Article[] => (known ??= articlesIn(new URL('./articles/', import.meta.url)))

/** The whole article with headings, for tools that work on texts. */
export const textOf = ({ title, intro, sections }: Article): string =>
  [`# ${title}`, ...(intro ? [intro] : []), ...sections.map(({ heading, text }) => `# ${heading}\n${text}`)].join(
    '\n\n',
  )
