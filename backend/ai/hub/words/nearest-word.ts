import { everydayRank, knownWords } from './everyday-words.ts'
import { soundOf } from './sounds.ts'

/** Letters that are taken for one another: by their sound, their shape or their place on the keyboard. */
const mixedUp: [cost: number, groups: string][] = [
  [0.2, 'اآأ ئی ئع ؤو ءع'],
  [0.4, 'زذضظ سصث تط هح قغ عا عه عؤ'],
  [0.8, 'وب گک دت جچ بپ فو نم خق لر شژ بیپتثن جحخچ رزژ سش صض طظ عغ فق کگ دذ'],
]
const keyboard =
  'ضص صض صث ثص ثق قث قف فق فغ غف غع عغ عه هع هخ خه خح حخ حج جح جچ چج شس سش سی یس یب بی بل لب لا ال ات تا تن نت نم من مک کم کگ گک ظط طظ طز زط زر رز رذ ذر ذد دذ دپ پد پو وپ'.split(
    ' ',
  )
const costs = new Map<string, number>()
for (const keys of keyboard) costs.set(keys, 0.8)
for (const [cost, groups] of [...mixedUp].reverse())
  for (const group of groups.split(' '))
    for (const one of group) for (const other of group) if (one !== other) costs.set(one + other, cost)

const weak = /[اویهع]/
const costOfLetter = (letter: string, beside: string | undefined) =>
  letter === beside ? 0.4 : weak.test(letter) ? 0.7 : 1

/** Fingers leave letters out more often than they add some, but for those beside the key that they meant. */
function costOfExtra(written: string, at: number): number {
  const letter = written[at]!
  const beside = [written[at - 1], written[at + 1]]
  if (letter === beside[0] || weak.test(letter)) return costOfLetter(letter, beside[0])
  return beside.some((other) => other && keyboard.includes(letter + other)) ? 0.8 : 1.2
}

/** How much of a slip it takes to write one word for the other; not more than `limit` is worth knowing. */
export function slipBetween(written: string, meant: string, limit: number): number {
  if (Math.abs(written.length - meant.length) > 2) return Infinity
  let before: number[] = []
  let row = [0]
  for (let place = 0; place < meant.length; place++)
    row.push(row[place]! + costOfLetter(meant[place]!, meant[place - 1]))
  for (let at = 0; at < written.length; at++) {
    const letter = written[at]!
    const next = [row[0]! + costOfExtra(written, at)]
    for (let place = 0; place < meant.length; place++) {
      const other = meant[place]!
      let cost = Math.min(
        row[place]! + (letter === other ? 0 : (costs.get(letter + other) ?? 1.3)),
        row[place + 1]! + costOfExtra(written, at),
        next[place]! + (letter === 'خ' && other === 'و' ? 0.4 : costOfLetter(other, meant[place - 1])),
      )
      if (at && place && letter === meant[place - 1] && written[at - 1] === other)
        cost = Math.min(cost, before[place - 1]! + 0.8)
      next.push(cost)
    }
    if (Math.min(...next) > limit) return Infinity
    before = row
    row = next
  }
  return row[meant.length]!
}

export interface Near {
  word: string
  /** How far it is, the more usual the nearer. */
  weight: number
  slip: number
}

/** The letters that a word sounds of, one bit each: words with other letters needn't be compared. */
const lettersOf = (word: string): number =>
  [...soundOf(word)].reduce((letters, letter) => letters | (1 << (letter.charCodeAt(0) % 32)), 0)

function countOf(bits: number): number {
  let count = 0
  for (let rest = bits; rest; rest &= rest - 1) count += 1
  return count
}

interface Known {
  word: string
  letters: number
}
let byFirst: Map<string, Known[]> | undefined

function knownByFirst(): ReadonlyMap<string, readonly Known[]> {
  if (!byFirst) {
    byFirst = new Map()
    for (const word of new Set(knownWords())) {
      const first = soundOf(word[0]!)
      const others = byFirst.get(first) ?? []
      others.push({ word, letters: lettersOf(word) })
      byFirst.set(first, others)
    }
  }
  return byFirst
}

/** The words that most people know and that a slip makes of another, the likeliest first. The first letter may stand second, or beside its key. */
export function nearWords(word: string, limit: number): Near[] {
  const beside = keyboard.filter((keys) => keys[0] === word[0]).map((keys) => keys[1]!)
  const begins = new Set([word[0]!, word[1]!, ...beside].map(soundOf))
  const letters = lettersOf(word)
  return [...begins]
    .flatMap((first) => knownByFirst().get(first) ?? [])
    .filter((known) => Math.abs(known.word.length - word.length) < 3 && countOf(known.letters ^ letters) < 4)
    .map(({ word: known }) => {
      const slip = slipBetween(word, known, limit)
      return { word: known, slip, weight: 4 * slip + Math.log((everydayRank(known) ?? 8000) + 100) }
    })
    .filter(({ slip }) => slip <= limit)
    .sort((a, b) => a.weight - b.weight)
}
