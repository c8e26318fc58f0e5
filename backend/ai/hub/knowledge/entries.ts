import { readdirSync, readFileSync } from 'node:fs'
import { articles } from './articles.ts'
import { type Asked, readName } from './asking-words.ts'
import { factFiles, facts } from './facts.ts'
import { rootsIn } from './word-roots.ts'

/** A thing of which more may be asked: «کیک، مافین». */
export interface Topic {
  title: string
  names: readonly Asked[]
  /** «هر: یخچال، تلویزیون»: what is true of each of them. */
  isKind: boolean
  /** «همه: house.txt»: what is true of all that is told in these files. */
  files: readonly string[]
}

/** An answer with the ways in which it is asked for, of a topic or by itself. */
export interface Entry {
  title: string
  answer: string
  topic?: Topic
  ways: readonly { text: string; asked: Asked; isUsual: boolean }[]
  /** All words of its ways. */
  asked: ReadonlySet<string>
  /** All words of its answer. */
  said: () => ReadonlySet<string>
}

const folder = new URL('./details/', import.meta.url)

const linesIn = (text: string): [ways: string[], answer: string][] =>
  text.split('\n').flatMap((line) => {
    const [, ways, answer] = /^(.+?) = (.+)$/.exec(line) ?? []
    return ways && answer ? [[ways.split('، '), answer]] : []
  })

function entryOf(title: string, answer: string, ways: Entry['ways'], topic?: Topic): Entry {
  let said: ReadonlySet<string> | undefined
  const asked = new Set<string>()
  for (const way of ways) for (const root of way.asked.roots) asked.add(root)
  return { title, answer, topic, ways, asked, said: () => (said ??= rootsIn(answer)) }
}

const waysOf = (texts: readonly string[], isUsual = false): Entry['ways'] =>
  texts.map((text) => ({ text, asked: readName(text), isUsual }))

/** A proverb speaks of an ear and means something else. */
const aboutLife = factFiles.filter((name) => !/^(?:proverbs|words|given-names|english|explained-simply)\./.test(name))

function readEntries(): Entry[] {
  // «هزینه» stands for «چنده», «چقدر میشه» and so on.
  const usual = new Map(
    linesIn(readFileSync(new URL('./usual-ways.txt', import.meta.url), 'utf8')).map(([[name], said]) => [
      name!,
      waysOf(said.split('، '), true),
    ]),
  )
  const details = readdirSync(folder)
    .flatMap((name) => readFileSync(new URL(name, folder), 'utf8').split(/^# /m).slice(1))
    .flatMap((block) => {
      const [, kind, names] = /^(?:(هر|همه): )?(.*)/.exec(block)!
      const called = names!.trim().split('، ')
      const topic = {
        title: called[0]!,
        names: kind === 'همه' ? [] : called.map(readName),
        isKind: kind !== undefined,
        files: kind === 'همه' ? called : [],
      }
      return linesIn(block).map(([ways, answer]) =>
        entryOf(
          topic.title,
          answer,
          ways.flatMap((way) => usual.get(way) ?? waysOf([way])),
          topic,
        ),
      )
    })
  const ofArticles = articles().flatMap(({ title, names, sections }) => {
    const topic = { title, names: names.map(readName), isKind: false, files: [] }
    return sections.map(({ heading, asked, text }) => entryOf(`${title}: ${heading}`, text, waysOf(asked), topic))
  })
  return [
    ...details,
    ...facts(aboutLife).map(({ ways, answer }) => entryOf(ways[0]!, answer, waysOf(ways))),
    ...ofArticles,
  ]
}

let known: readonly Entry[] | undefined

/** All answers that are known here. Read once somebody asks. */
export const entries = (): readonly Entry[] => (known ??= readEntries())

let files: ReadonlyMap<string, string> | undefined

/** Where it is told what an answer had as its title. */
export function fileOf(title: string): string {
  files ??= new Map([
    ...articles().map(({ title, file }) => [title, file] as const),
    ...factFiles.flatMap((file) => facts([file]).map(({ ways }) => [ways[0]!, file] as const)),
  ])
  return files.get(title) ?? files.get(title.split(': ')[0]!) ?? ''
}
