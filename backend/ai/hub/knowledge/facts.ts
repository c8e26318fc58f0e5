import { readdirSync, readFileSync } from 'node:fs'
import { isForOtherAge } from './ages.ts'
import { type Asked, type AskedWord, isKnown, isNamed, isTurning, readAsked, readName } from './asking-words.ts'
import { rootsIn } from './word-roots.ts'

interface Fact {
  name: string
  answer: string
}

interface Found extends Fact {
  /** The way of asking that fitted. */
  asked?: Asked
}

interface Way {
  asked: Asked
  fact: Fact
}

const folder = new URL('./facts/', import.meta.url)
export const factFiles: readonly string[] = readdirSync(folder)
let known: ReadonlyMap<string, readonly Way[]> | undefined

/** Each with the ways in which it is asked for; the first is its name. */
export const facts = (files = factFiles): { ways: string[]; answer: string }[] =>
  files
    .flatMap((name) => readFileSync(new URL(name, folder), 'utf8').split('\n'))
    .flatMap((line) => {
      const [, names, answer] = /^(.+?) = (.+)$/.exec(line) ?? []
      return names && answer ? { ways: names.split('، '), answer: answer.trim() } : []
    })

/** Lines such as "پایتخت استرالیا، مرکز استرالیا = کانبرا", by each word of the ways in which they are asked for. */
function byWord(): ReadonlyMap<string, readonly Way[]> {
  if (known) return known
  const index = new Map<string, Way[]>()
  for (const { ways, answer } of facts()) {
    const fact = { name: ways[0]!, answer }
    for (const asked of ways.map(readName)) {
      for (const root of asked.roots) {
        const others = index.get(root)
        if (others) others.push({ asked, fact })
        else index.set(root, [{ asked, fact }])
      }
    }
  }
  known = index
  return known
}

/** «ضرب‌المثل کار نیکو کردن», «آب که از سر گذشت یعنی چی»: nobody types the whole of it. */
function proverbBeginningWith({ words }: Asked, question: string): Fact | undefined {
  const said = words.filter(({ isLight, roots }) => !isLight && !/^(?:معنی|زرب|المسل)$/.test(roots[0]!))
  if (said.length < 2 || !/یعنی|معنی|المثل/.test(question)) return undefined
  const begins = ({ asked }: Way) => asked.words.length > 3 && isKnown(asked.words[0]!, new Set(said[0]!.roots))
  const ways = said[0]!.roots.flatMap((root) => byWord().get(root) ?? []).filter(begins)
  return ways.find(({ asked }) => said.every((word) => isKnown(word, asked.roots)))?.fact
}

/** How many words of a name are said just so. */
const wordsIn = ({ words }: Asked, said: ReadonlySet<string | undefined>): number =>
  words.filter(({ roots: [whole] }) => said.has(whole)).length

/** Whether a question is one of the ways in which a fact is asked for, word by word. */
export function isAskedJustSo(question: string): boolean {
  const { words } = readAsked(question)
  const said = new Set(words.map(({ roots: [whole] }) => whole))
  const ways = byWord().get(words[0]?.roots[0] ?? '') ?? []
  return ways.some(({ asked }) => asked.words.length === said.size && wordsIn(asked, said) === said.size)
}

const aboutWord = /^(?:معنی|مترادف|متزاد|خانواده)$/

/** «معنی فراغت» isn't «معنی فراق», which shares a root with it. */
const isOfOtherWord = ({ words }: Asked, said: ReadonlySet<string | undefined>): boolean =>
  words.length === 2 && aboutWord.test(words[0]!.roots[0]!) && !said.has(words[1]!.roots[0])

const doing = new Set(['~پخت', '~برد', '~ساخت', '~نوشت', '~رفت', '~ماند'])

const isPriceWord = ({ roots: [whole] }: AskedWord) => /^(?:چند|قیمت|هزینه)/.test(whole!)
/** «گیفت کارت پلی استیشن چنده» isn't answered by what can be done with it. */
const asksPrice = /(?<!\p{L})چنده[\s؟?!.]*$/u

/** The short answer to a question that asks for nothing of which it doesn't speak. */
export function factAbout(question: string): Found | undefined {
  const wanted = readAsked(question)
  // «سیزده‌به‌در چی بپزم» doesn't ask when it is.
  const subject = wanted.words.filter(({ roots, isLight }) => !isLight || roots.some((root) => doing.has(root)))
  const said = new Set(wanted.words.map(({ roots: [whole] }) => whole))
  const isPrice = asksPrice.test(question)
  const named = [...wanted.roots]
    .flatMap((root) => byWord().get(root) ?? [])
    .filter(({ asked }) => isNamed(asked, wanted) && !isOfOtherWord(asked, said))
    .filter(({ fact }) => !isForOtherAge(fact.name, question))
    .filter(({ asked, fact }) => !isPrice || /[۰-۹]/.test(fact.answer) || asked.words.some(isPriceWord))
    // «یوتیوب باز نمیشه» before «یوتیوب», and «متضاد فروتنی» before «متضاد فروتن».
    .map((way) => ({ ...way, size: way.asked.words.length + 0.1 * wordsIn(way.asked, said) }))
    .sort((one, other) => other.size - one.size)
  const isWhole = ({ asked }: Way) => subject.every((word) => isKnown(word, asked.roots))
  const speaksOfAll = ({ asked, fact }: Way) => {
    const onlySaid = subject.filter((word) => !isKnown(word, asked.roots))
    const said = rootsIn(fact.answer)
    const named = asked.words.filter(({ isLight }) => !isLight).length
    return onlySaid.length < named && onlySaid.every((word) => isKnown(word, said) && !isTurning(word))
  }
  const found = named.find(isWhole) ?? named.find(speaksOfAll)
  return found ? { ...found.fact, asked: found.asked } : proverbBeginningWith(wanted, question)
}
