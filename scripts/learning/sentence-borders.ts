import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { signsAt, stretchesOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { learntWeights, random, type Sample } from './learn-weights.ts'

// Learns from messages whose borders are known where sentences end that are typed without a mark:
// `npm run learn sentence-borders`. In the messages " /" stands at a border, and " ~" where a comma may stand or not.

const joins = /^(?:و|ولی|اما|چون|وگرنه|زیرا)$/

interface Message {
  words: ReturnType<typeof stretchesOf>[number]
  /** Behind each word: 1 for a border, 0 for none. */
  ends: (number | undefined)[]
}

function read(line: string): Message[] {
  const marks = new Map<number, string>()
  let text = ''
  for (const piece of line.split(/( [/~])/)) {
    if (/^ [/~]$/.test(piece)) marks.set(text.length, piece.trim())
    else text += piece
  }
  const [words = [], ...more] = stretchesOf(text)
  if (more.length > 0) return []
  const isVerb = ({ sign }: (typeof words)[number]) => sign.startsWith('V')
  const ends = words.map((word, at) => {
    const next = words[at + 1]
    // Before «و» a sentence ends, too, though no comma shows it.
    if (next && joins.test(next.word))
      return isVerb(word) && words.slice(at + 2).some(isVerb) ? 1 : next.word === 'و' ? 0 : undefined
    const mark = marks.get(word.end)
    return mark === '~' ? undefined : mark ? 1 : 0
  })
  return [{ words, ends }]
}

const messages = ['messages', 'letters']
  .map((name) => readFileSync(new URL(`./sentence-borders/${name}.txt`, import.meta.url), 'utf8'))
  .join('')
  .trim()
  .split('\n')
  .flatMap(read)
// Good written Persian, whose marks are known: between full stops nothing ends but at a comma.
const articles = new URL('../../backend/ai/hub/knowledge/articles/', import.meta.url)
const written = readdirSync(articles)
  .flatMap((name) => readFileSync(new URL(name, articles), 'utf8').split(/(?<=[.؟!])\s+|\n/))
  .filter((line) => /^[^\d:،؛«»()=|#]{30,160}[.؟!]$/.test(line))
  .filter((_, index) => index % 3 === 0)
  .flatMap((line) => read(line.replace(/[.؟!]$/, '')))
// Two messages in a row have a border between them.
const short = messages.filter(({ words }) => words.length < 13)
const pairs = Array.from({ length: 2600 }, () => [short[random(short.length)]!, short[random(short.length)]!] as const)
  .filter(([, second]) => !joins.test(second.words[0]!.word))
  .map(([first, second]) => ({
    words: [...first.words, ...second.words],
    ends: [...first.ends.slice(0, -1), 1, ...second.ends],
  }))

// «زنگ زدم دیروز، …»: when, where and to whom may be said behind the verb.
const whens =
  'دیروز،امروز،فردا،دیشب،پریروز،امشب،هفته پیش،یه ماه پیش،دو روز پیش،پارسال،جمعه،پنجشنبه،شنبه صبح،ساعت ۵،ساعت ۸ شب،از صبح،از دیروز،از ساعت ۴ تا ۷،تا فردا،تا آخر هفته،تا شب،فردا صبح،هفته دیگه،ماه بعد،این هفته،تا ساعت ۹،لطفا'
const wheres =
  'تو شیراز،تو مدرسه،تو اتاقم،با مترو،با ماشین،با پسرم،واسه دخترم،واسه فردا،برای عید،واسه تعمیر،به آقای کریمی،به نگهبان،به همسایه،به خانم منشی،از سایتتون،سر خیابون،سر راه،دم در،رو میز،جلو در،پیش مادرم،تو انبار،تو گروه،دو تا،سه بار،۵۰۰ تومن،با هم،به همه'
const [times, places] = [whens, wheres].map((list) => list.split('،').map((phrase) => stretchesOf(phrase)[0]!))
const anyOf = <T>(list: readonly T[]): T => list[random(list.length)]!
const endsWithDeed = ({ words }: Message) => /^V[^Mb]/.test(words.at(-1)!.sign)
const withPhrases = Array.from({ length: 1500 }, () => [anyOf(short), anyOf(short)] as const)
  .filter(([first, second]) => endsWithDeed(first) && !/^(?:[TP0]|C)/.test(second.words[0]!.sign))
  .map(([first, second]) => {
    const isDated = first.words.some(({ sign }) => sign === 'T')
    const phrase = anyOf(isDated || random(3) === 0 ? places! : times!)
    return {
      words: [...first.words, ...phrase, ...second.words],
      ends: [...first.ends.slice(0, -1), ...phrase.map(() => 0), 1, ...second.ends],
    }
  })

const samples: Sample[] = []
for (const [index, { words, ends }] of [...messages, ...written, ...pairs, ...withPhrases].entries()) {
  let from = 0
  for (const [at, end] of ends.slice(0, -1).entries()) {
    const signs = signsAt(words, from, at)
    if (end !== undefined) samples.push({ signs, answer: end, weight: index < messages.length ? 1 : 0.4 })
    if (end === 1) from = at + 1
  }
}

const lines = learntWeights(samples, { most: 8000, restraint: 0.7 })
const file = new URL('../../backend/ai/hub/text-tools/sentence-borders.txt', import.meta.url)
writeFileSync(file, `${lines.join('\n')}\n`)
console.log(`${messages.length} messages, ${written.length} written, ${lines.length} signs`)
