import { readdirSync, readFileSync } from 'node:fs'
import { isAsking, isKnown, isNamed, readAsked, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import type { Fact } from './facts.ts'

// What the commonest films explain or show stands in `films/`: below its names, and in brackets the words that may stand
// beside them, each scene with what is said and what one sees meanwhile.

interface Film {
  names: string[]
  /** Whether its scenes hold whatever follows its name: «یک روز کاری با …», but not «نقاشی ساختمان». */
  isOpen: boolean
  words: ReadonlySet<string>
  scenes: Fact[]
}

const filmsIn = (text: string): Film[] =>
  text
    .trim()
    .split('\n\n')
    .map((block) => {
      const [head = '', ...lines] = block.split('\n')
      return {
        isOpen: head.endsWith('، …'),
        names: head
          .replace(/\(.*\)|، …$/, '')
          .split('،')
          .map((name) => name.trim()),
        words: rootsIn(head),
        scenes: lines.map((line) => {
          const [said = '', picture] = line.split('= ')
          return { text: said.trim(), about: 'other' as const, picture }
        }),
      }
    })

let known: { howTo: Film[]; shown: Film[] } | undefined
function films() {
  const folder = new URL('./films/', import.meta.url)
  const read = (name: string) => filmsIn(readFileSync(new URL(name, folder), 'utf8'))
  known ??= {
    howTo: readdirSync(new URL('how-to/', folder)).flatMap((name) => read(`how-to/${name}`)),
    shown: read('shown.txt'),
  }
  return known
}

/** The film with the longest fitting name. */
function scenesOf(among: readonly Film[], sizeOf: (name: string) => number): readonly Fact[] {
  const sizes = among.map(({ names }) => Math.max(...names.map(sizeOf)))
  const most = Math.max(...sizes)
  return most > 0 ? among[sizes.indexOf(most)]!.scenes : []
}

/** Of these, none changes what is to be done. */
const anyWay = rootsIn(
  'خانه خانگی ساده آسان راحت خوشمزه سریع درست ایرانی خوب نذری مانتو شلوار پیراهن ماه رمضان عید یلدا مهمانی',
)

/** «دستگیره رو عوض کنیم» isn't answered by how it is mended. */
const changing = rootsIn('عوض تعویض تغییر استفاده انتخاب شروع فعال ساختن نوشتن')

/** Step by step, where nothing else is asked than what is known. */
export function stepsFor(topic: string): readonly Fact[] {
  const asked = readAsked(topic)
  const isAnswer = ({ words }: Film) =>
    asked.words.every(
      // «کی روغن رو عوض کنیم» isn't answered by how.
      (word) =>
        isKnown(word, words) ||
        (!isAsking(word) && !isKnown(word, changing) && (word.isLight || isKnown(word, anyWay))),
    )
  return scenesOf(films().howTo.filter(isAnswer), (text) => {
    const name = readName(text)
    return isNamed(name, asked) ? name.words.length : 0
  })
}

/** What there is to see of a day, a place or a work, whatever else is said of it. */
export function scenesFor(topic: string): readonly Fact[] {
  const sizeOf = (name: string) => (`${topic} `.startsWith(`${name} `) ? name.length : 0)
  const isShown = ({ names, words, isOpen }: Film) => {
    const rest = topic.slice(Math.max(...names.map(sizeOf))).trim()
    return isOpen || aside.test(rest) || readAsked(rest).words.every((word) => word.isLight || isKnown(word, words))
  }
  return scenesOf(films().shown.filter(isShown), sizeOf)
}

/** «… تو حیاط», «… من» */
const aside = /^(?:(?:تو|توی|در|با|برای|واسه|سر|کنار|امسال|امروز) .*|من|ما|امسال|امروز|\S+‌(?:مون|مان))$/u
