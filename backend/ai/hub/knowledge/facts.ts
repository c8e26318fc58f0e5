import { readdirSync, readFileSync } from 'node:fs'
import { askedWords } from './asking-words.ts'

interface Fact {
  name: string
  /** The words of each way in which it is asked for. */
  asked: string[][][]
  answer: string
}

const folder = new URL('./facts/', import.meta.url)
let known: readonly Fact[] | undefined

/** Lines such as "پایتخت استرالیا، مرکز استرالیا = کانبرا". */
const facts = (): readonly Fact[] =>
  (known ??= readdirSync(folder).flatMap((name) =>
    readFileSync(new URL(name, folder), 'utf8')
      .split('\n')
      .filter((line) => line.includes(' = '))
      .map((line) => {
        const [names = '', answer = ''] = line.split(' = ')
        const asked = names.split('، ').map(askedWords)
        return { name: names.split('، ')[0]!, asked, answer: answer.trim() }
      }),
  ))

/** The short answer to a question that asks for one thing alone, with what it is the answer to. */
export function factAbout(question: string): Pick<Fact, 'name' | 'answer'> | undefined {
  const wanted = askedWords(question)
  if (wanted.length === 0) return undefined
  const isSame = (one: readonly string[], other: readonly string[]) => one.some((root) => other.includes(root))
  return facts().find(({ asked }) =>
    asked.some(
      (words) =>
        wanted.every((word) => words.some((other) => isSame(word, other))) &&
        words.every((word) => wanted.some((other) => isSame(word, other))),
    ),
  )
}
