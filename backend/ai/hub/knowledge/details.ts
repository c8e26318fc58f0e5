import { readdirSync, readFileSync } from 'node:fs'
import { articles } from './articles.ts'
import { verbOf } from './asking-verbs.ts'
import {
  type Asked,
  type AskedWord,
  isAnimal,
  isAsking,
  isKnown,
  isNamed,
  isTurning,
  isVerb,
  readAsked,
  readName,
} from './asking-words.ts'
import { factFiles, facts } from './facts.ts'
import { lightVerbs } from './same-words.ts'
import { rootsIn } from './word-roots.ts'

interface Way extends Asked {
  isDone: boolean
}

interface Topic {
  title: string
  names: readonly Asked[]
  details: readonly { ways: readonly Way[]; answer: string }[]
  /** «هر: یخچال، تلویزیون»: what is true of each of them, whatever is asked. */
  isKind: boolean
  /** «همه: house.txt»: what is true of all that is told in these files. */
  files: readonly string[]
  /** All that its block speaks of. */
  said: () => ReadonlySet<string>
}

const number = '(?<!\\p{L})(?:[\\d۰-۹]+|یه|یک|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|بیست|سی|چهل|پنجاه|صد|چند) ?'
const people = new RegExp(`${number}(?=نفر|ماه کار)`, 'gu')
const days = new RegExp(`(?<=${number})روزه`, 'gu')

/** «چقدر گوشت لازمه» */
const needed = /(?<=(?:چند|چقدر) .*) (?:لازمه|لازم است|لازم دارم|میخواد|می‌خواد)(?=[؟?\s]*$)/u

/** «چیکار کنم نترکه» asks about what «میترکه» tells. */
const purpose = /(?<=(?:چطور|چیکار|چکار|چجور).*)(?<!\p{L})ن(?!می|دار)(?=\p{L}+(?<![دت])ه(?!\p{L}))/gu

/** However many guests come and days or months have passed. */
const read = (text: string): Asked =>
  readAsked(text.replace(people, 'چند ').replace(days, 'روز').replace(purpose, 'می').replace(needed, ''))

/** «شمعش رو عوض کردم» says what «شمعشو عوض کنم» asks. */
const hasDone = (text: string): boolean =>
  text.split(' ').some((word) => /^(?!ن?می).+[دت]م$/.test(word) && verbOf(word))

const entriesIn = (lines: readonly string[]): [ways: string[], said: string][] =>
  lines.flatMap((line) => {
    const [, ways, said] = /^(.+?) = (.+)$/.exec(line) ?? []
    return ways && said ? [[ways.split('، '), said]] : []
  })

const folder = new URL('./details/', import.meta.url)
let known: readonly Topic[] | undefined

/** Blocks such as "# خورش، قیمه" with lines such as "فریز، منجمد = …": what people ask further about a thing. */
function topics(): readonly Topic[] {
  if (known) return known
  // «هزینه» stands for «چنده», «چقدر میشه» and so on.
  const usual = new Map(
    entriesIn(readFileSync(new URL('./usual-ways.txt', import.meta.url), 'utf8').split('\n')).map(([[name], ways]) => [
      name!,
      ways.split('، '),
    ]),
  )
  const blocks = readdirSync(folder).flatMap((name) =>
    readFileSync(new URL(name, folder), 'utf8').split(/^# /m).slice(1),
  )
  known = blocks.map((block) => {
    const [names = '', ...lines] = block.split('\n')
    const details = entriesIn(lines).map(([ways, answer]) => ({
      ways: ways.flatMap((way) => usual.get(way) ?? way).map((way) => ({ ...read(way), isDone: hasDone(way) })),
      answer,
    }))
    let said: ReadonlySet<string> | undefined
    const [, kind, list] = /^(?:(هر|همه): )?(.*)$/.exec(names.trim())!
    const called = list!.split('، ')
    return {
      title: called[0]!,
      names: kind === 'همه' ? [] : called.map(readName),
      isKind: kind !== undefined,
      files: kind === 'همه' ? called : [],
      details,
      said: () => (said ??= rootsIn(block)),
    }
  })
  return known
}

/** «رب گوجه تو فریزر» isn't about a فریزر. */
const beside = /(?<!\p{L})(?:(?:تو|توی|داخل|با|برای|واسه) \S+|ماشین (?=لباس|ظرف))/gu

const sizeOf = ({ words }: Asked) => words.reduce((size, { isLight }) => size + (isLight ? 0.3 : 1), 0)

/** «چند درجه بذارم» asks for no more than «چند درجه». */
const isLightVerb = ({ roots }: AskedWord) => roots.some((root) => lightVerbs.has(root))

/** «سرویسش چقدر درمیاد» asks what «چقدر درمیاد» does. */
const isNeutral = ({ roots: [whole] }: AskedWord) =>
  /^(?:سرویس|تعمیر|تعمیرکار|سرویس‌?کار|درمان|قانون|تریق|تقریبا|هدودا|رویهم|واقعا|کلا|همین|تازه|الان|هالا|دقیقا|معمولا)ش?$/.test(
    whole!,
  )

const isDenial = ({ claims }: Asked) => [...claims].some((claim) => claim.startsWith('-'))

/** «سگ گازم گرفت» isn't what is told of «سگ»: beside a name of one word, a subject needs to be spoken of. */
function nameIn({ names, isKind, said }: Topic, about: Asked): Asked | undefined {
  const isWhole = () => about.words.every((word) => word.isLight || isKnown(word, said()))
  // «موهای گربم میریزه» isn't about one's own hair.
  const isOther = (name: Asked) =>
    about.words.some((word) => isAnimal(word) && !isKnown(word, name.roots) && !isKnown(word, said()))
  return names
    .filter((name) => isNamed(name, about) && (isKind || sizeOf(name) > 1 || isWhole()) && !isOther(name))
    .sort((one, other) => sizeOf(other) - sizeOf(one))[0]
}

let files: ReadonlyMap<string, string> | undefined

/** Where it is told what an answer had as its title. */
function fileOf(title: string): string {
  files ??= new Map([
    ...articles().map(({ title, file }) => [title, file] as const),
    ...factFiles.flatMap((file) => facts([file]).map(({ ways }) => [ways[0]!, file] as const)),
  ])
  return files.get(title) ?? files.get(title.split(': ')[0]!) ?? ''
}

const noName = readAsked('')

/** Whether anything is known that people ask further about what a message tells. */
export const isTopic = (message: string): boolean =>
  topics().some((topic) => !topic.isKind && nameIn(topic, readAsked(message)))

/** What its block calls the thing that a message speaks of: «تصادف» of «امروز تصادف کردم مقصر من بودم». */
export function topicIn(message: string): string | undefined {
  const about = readAsked(message)
  const named = topics().flatMap((topic) => {
    const name = topic.isKind ? undefined : nameIn(topic, about)
    return name ? [{ title: topic.title, size: sizeOf(name) }] : []
  })
  return named.sort((one, other) => other.size - one.size)[0]?.title
}

/** What is known of a thing to a question that may name it or lean on it: «فریزش کنم؟» after «قورمه سبزی». */
export function detailOf(subject: string, question: string): { answer: string; isKind: boolean } | undefined {
  const about = readAsked(subject)
  const main = readAsked(subject.replace(beside, ' '))
  const asked = read(question)
  const isDone = hasDone(question)
  const file = fileOf(subject)
  const named = topics().flatMap((topic) => {
    // What is true of all of a kind is no answer to a whole question.
    if (topic.isKind && subject === question) return []
    const name = topic.files.includes(file) ? noName : nameIn(topic, topic.isKind ? main : about)
    return name ? [{ ...topic, name }] : []
  })
  // «تخم مرغ» is no «مرغ».
  const lengthOf = ({ words }: Asked) => words.filter(({ isLight }) => !isLight).length
  const isPartOf = (name: Asked, other: Asked) =>
    lengthOf(other) > lengthOf(name) && name.words.every((word) => isKnown(word, other.roots))
  const found = named
    // A block that is called both «بیمه نکردن» and «بیمه نکردن کارفرما» speaks of the same.
    .filter(
      ({ name, isKind }) =>
        isKind ||
        !named.some((other) => isPartOf(name, other.name) && !other.names.some((called) => isNamed(called, name))),
    )
    .flatMap(({ name, isKind, details }) => {
      const ofSubject = subject === question ? name.roots : about.roots
      const rest = { ...asked, words: asked.words.filter((word) => !isKnown(word, ofSubject) && !isLightVerb(word)) }
      const asking = rest.words.filter(isAsking)
      const isOther = isDenial(asked) && !(subject === question && isDenial(name))
      return details.flatMap(({ ways, answer }) => {
        const isSaid = (way: Asked) => (word: AskedWord) =>
          isKnown(word, way.roots) ||
          (!isTurning(word) && !isAsking(word) && (word.isLight || isNeutral(word) || isKnown(word, rootsIn(answer))))
        const fits = (way: Way) =>
          (!way.isDone || isDone) &&
          // «ساس تو تشک» doesn't ask whether to throw it away.
          (subject !== question || way.words.length > 1 || way.words.some((word) => isAsking(word) || isVerb(word))) &&
          // «برای ۸ نفر چقدر گوشت»: the other words are looked for below.
          isNamed(way, way.words.length > 1 && way.words.some(isAsking) ? { ...rest, words: asking } : rest) &&
          rest.words.every(isSaid(way)) &&
          (!isOther || isDenial(way) || way.words.some(isTurning))
        return ways.filter(fits).map((way) => ({ answer, isKind, size: sizeOf(way) + (isKind ? 0 : sizeOf(name)) }))
      })
    })
  return found.sort((one, other) => other.size - one.size)[0]
}
