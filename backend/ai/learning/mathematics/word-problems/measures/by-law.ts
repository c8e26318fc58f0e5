import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { inMinutes, plainQuestion, withDecimals } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { inLaw, type Law, laws, quantities } from './laws.ts'
import { type Given, type Measures, readMeasures } from './read-measures.ts'
import { isSameKind, type Part, sizeOf, type Unit, unitFrom } from './units.ts'

interface Measured {
  formula: string
  reason: string
  unit?: string
}

const longest = 300
const question = /(?<!\p{L})(?:چند|چقد|چه |کدام)/gu

/** Lengths, areas, speeds, forces and the like, each from what is known beside it. */
export function byLaw(text: string): Measured | undefined {
  const plain = text.length <= longest ? plainQuestion(text) : undefined
  if (!plain || (plain.match(question)?.length ?? 0) > 1) return undefined
  const measures = readMeasures(inMinutes(withDecimals(withoutCourtesy(plain))))
  if (!measures) return undefined
  const found = laws.flatMap((law) => {
    const given = isMeant(law, measures) && givenFor(law, measures.given)
    return given ? [{ law, given }] : []
  })
  const [only] = found
  return only && found.length === 1 ? inserted(only.law, only.given, measures) : undefined
}

function isMeant({ context, wanted }: Law, measures: Measures): boolean {
  const isPlace = measures.isPlace && !measures.context && ['مستطیل', 'مکعب مستطیل'].includes(context)
  if (context !== measures.context && !isPlace) return false
  const [dimensions] = quantities[wanted]!
  if (measures.unit && !isSameKind(measures.unit.dimensions, dimensions)) return false
  return measures.wanted ? measures.wanted === wanted : measures.unit !== undefined
}

/** Each need with its value; by the unit alone only where no other need has the same. */
function givenFor({ needs }: Law, given: readonly Given[]): Map<string, Given> | undefined {
  if (needs.length !== given.length) return undefined
  const found = new Map<string, Given>()
  for (const one of given) {
    const fitting = needs.filter((need) =>
      one.name ? need === one.name : one.unit && isSameKind(quantities[need]![0], one.unit.dimensions),
    )
    if (fitting.length !== 1 || found.has(fitting[0]!)) return undefined
    if (one.unit && !isSameKind(quantities[fitting[0]!]![0], one.unit.dimensions)) return undefined
    found.set(fitting[0]!, one)
  }
  return found
}

const standard: Record<Part, string> = { length: 'متر', mass: 'کیلوگرم', time: 'ثانیه' }
const kinds = ['length', 'mass', 'time'] as const

/** The units to calculate in: what was given, or for laws of forces metres, kilograms and seconds. */
function unitsFor({ isPlain }: Law, given: readonly Given[], asked: Unit | undefined): Partial<Record<Part, string>> {
  if (!isPlain) return standard
  // A speed in km/h decides before the minutes beside it.
  const units = given
    .flatMap(({ unit }) => unit ?? [])
    .sort((one, other) => Object.keys(other.parts).length - Object.keys(one.parts).length)
  const found: Partial<Record<Part, string>> = {}
  for (const { parts } of [...units, ...(asked ? [asked] : [])]) for (const kind of kinds) found[kind] ??= parts[kind]
  const isOnRoad = !found.length && found.time === 'ساعت'
  return isOnRoad ? { ...found, length: 'کیلومتر' } : found
}

const converted = (value: string, factor: Fraction) => {
  const plain = value.includes('/') ? `(${value})` : value
  if (factor.equals(1)) return plain
  if (factor.d === 1n) return `(${plain}*${factor.n})`
  return factor.n === 1n ? `(${plain}:${factor.d})` : `(${plain}*${factor.n}:${factor.d})`
}

function inserted(law: Law, given: Map<string, Given>, { unit: asked }: Measures): Measured | undefined {
  const own = unitsFor(law, [...given.values()], asked)
  const units = {
    length: own.length ?? standard.length,
    mass: own.mass ?? standard.mass,
    time: own.time ?? standard.time,
  }
  const inUnits = (name: string) =>
    kinds.reduce((all, part, at) => all.mul(sizeOf(part, units[part]).pow(quantities[name]![0][at]!)!), new Fraction(1))
  const formula = law.formula.replace(inLaw, (name) => {
    const { value, unit } = given.get(name)!
    return unit ? converted(value, unit.size.div(inUnits(name))) : converted(value, new Fraction(1))
  })
  const rule = persianDigits(law.formula.replaceAll('*', '×').replaceAll(':', '÷').replaceAll('.', '٫'))
  const [dimensions] = quantities[law.wanted]!
  // Litres are measured in metres.
  const isTold = (at: number) => [...given.values()].some(({ unit }) => unit && unit.dimensions[at] !== 0)
  const isKnown = !law.isPlain || kinds.every((part, at) => dimensions[at] === 0 || own[part] || isTold(at))
  const unit = isKnown ? unitFrom(dimensions, units) : undefined
  const factor = asked && unit ? unit.size.div(asked.size) : new Fraction(1)
  const name = asked?.name ?? unit?.name
  return {
    formula: factor.equals(1) ? formula : converted(`(${formula})`, factor).slice(1, -1),
    reason: `${law.wanted}${law.context && law.context !== 'سکون' ? ` ${law.context}` : ''} = ${rule}.`,
    ...(name && { unit: name }),
  }
}
