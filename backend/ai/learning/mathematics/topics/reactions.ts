import Fraction from 'fraction.js'
import { latinDigits } from '#backend/core/digits.ts'
import { shortAnswer, type TopicAnswer } from './topic.ts'

type Atoms = Map<string, number>

/** "Ca(OH)2" as its atoms; nothing where an element's letters aren't written as such. */
function atomsOf(formula: string): Atoms | undefined {
  const pieces = formula.match(/[A-Z][a-z]?\d*|\(|\)\d*/g) ?? []
  if (pieces.join('') !== formula || formula === '') return undefined
  const levels: Atoms[] = [new Map()]
  const add = (atoms: Atoms, element: string, count: number) => atoms.set(element, (atoms.get(element) ?? 0) + count)
  for (const piece of pieces) {
    const count = Number(piece.match(/\d+/)?.[0] ?? 1)
    if (piece === '(') levels.push(new Map())
    else if (piece.startsWith(')')) {
      const inside = levels.pop()!
      if (levels.length === 0) return undefined
      for (const [element, own] of inside) add(levels.at(-1)!, element, own * count)
    } else add(levels.at(-1)!, piece.replace(/\d/g, ''), count)
  }
  return levels.length === 1 ? levels[0] : undefined
}

/** How many of each keep every element's atoms; nothing where several ways do, or none. */
function factorsOf(columns: readonly Atoms[], elements: readonly string[]): number[] | undefined {
  const rows = elements.map((element) => columns.map((atoms) => new Fraction(atoms.get(element) ?? 0)))
  const leading: number[] = []
  for (let column = 0; column < columns.length && leading.length < rows.length; column += 1) {
    const at = leading.length
    const found = rows.findIndex((row, index) => index >= at && row[column]!.n !== 0n)
    if (found < 0) continue
    ;[rows[at], rows[found]] = [rows[found]!, rows[at]!]
    const head = rows[at]![column]!
    rows[at] = rows[at]!.map((value) => value.div(head))
    for (const [index, row] of rows.entries())
      if (index !== at) rows[index] = row.map((value, place) => value.sub(rows[at]![place]!.mul(row[column]!)))
    leading.push(column)
  }
  const free = columns.map((_, column) => column).filter((column) => !leading.includes(column))
  if (free.length !== 1) return undefined
  const shares = columns.map((_, column) => {
    const row = leading.indexOf(column)
    return row < 0 ? new Fraction(1) : rows[row]![free[0]!]!.neg()
  })
  const common = shares.reduce((all, { d }) => all.lcm(Number(d)), new Fraction(1))
  const whole = shares.map((share) => share.mul(common).valueOf())
  return whole.every((one) => one > 0 && one < 100) ? whole : undefined
}

const substance = String.raw`\d*\s?[A-Z][A-Za-z\d()]*`
const side = String.raw`${substance}(?:\s*\+\s*${substance})*`
const reaction = new RegExp(String.raw`(${side})\s*(-+>|=+>?|→|⟶|➝|➔|⇒|⇌)\s*(${side})`)
const subscripts = '₀₁₂₃₄₅₆₇₈₉'
const texOf = (formula: string, count: number) =>
  `${count === 1 ? '' : count}${formula.replace(/[A-Za-z()]+/g, '\\text{$&}').replace(/\d+/g, '_{$&}')}`

/** «موازنه کنید: H2 + O2 → H2O» */
export function balanced(text: string): TopicAnswer | undefined {
  const plain = latinDigits(text)
    .replace(/[₀-₉]/g, (digit) => String(subscripts.indexOf(digit)))
    .replace(/\((?:s|l|g|aq)\)/g, '')
  const [whole, before = '', arrow = '', after = ''] = reaction.exec(plain) ?? []
  const isAsked = /موازنه|متوازن|ضر(?:ی|ا)ب|balance/i.test(plain)
  // Other words, or amounts beside it, ask for something else.
  const others = plain.replace(whole ?? '', '').replace(/(?:موازنه|متوازن|ضرایب|ضریب|واکنش|معادله|شیمیایی)/g, '')
  if (!whole || (!isAsked && /=/.test(arrow)) || /\d|گرم|مول|لیتر|چند/.test(others)) return undefined
  const [left, right] = [before, after].map((one) => one.split('+').map((name) => name.trim().replace(/^\d+\s?/, '')))
  const names = [...left!, ...right!]
  const atoms = names.map(atomsOf)
  if (atoms.includes(undefined) || new Set(names).size < names.length) return undefined
  const elements = [...new Set(atoms.flatMap((one) => [...one!.keys()]))]
  const columns = atoms.map(
    (one, index) => new Map([...one!].map(([element, count]) => [element, index < left!.length ? count : -count])),
  )
  const factors = factorsOf(columns, elements)
  if (!factors) return undefined
  const written = names.map((name, index) => texOf(name, factors[index]!))
  const answer = `$${written.slice(0, left!.length).join(' + ')} \\rightarrow ${written.slice(left!.length).join(' + ')}$`
  const countOf = (element: string) =>
    left!.reduce((sum, _, index) => sum + factors[index]! * (atoms[index]!.get(element) ?? 0), 0)
  const bare = names.map((name) => texOf(name, 1))
  return {
    label: 'موازنهٔ واکنش',
    question: `موازنهٔ $${bare.slice(0, left!.length).join(' + ')} \\rightarrow ${bare.slice(left!.length).join(' + ')}$`,
    answer,
    values: factors,
    steps: [
      {
        title: 'پیدا کردن ضریب‌ها',
        text: answer,
        hint: 'از عنصری شروع کنید که در هر طرف فقط در یک ماده هست؛ اکسیژن و هیدروژن را آخر بگذارید.',
      },
      {
        title: 'شمردن اتم‌ها',
        text: elements.map((element) => `در هر طرف $${countOf(element)}$ اتم $\\text{${element}}$`).join('\n'),
        hint: 'تعداد اتم‌های هر عنصر باید در دو طرف یکی باشد.',
      },
    ],
    concept: 'در واکنش شیمیایی اتمی کم یا زیاد نمی‌شود؛ پس فقط ضریب‌ها عوض می‌شوند، نه زیروندها.',
    mistakes: ['عوض کردن زیروند به جای ضریب'],
    method: 'شمردن اتم‌های هر عنصر در دو طرف',
    check: 'تعداد اتم‌های هر عنصر در دو طرف یکی است.',
  }
}

const strongAcid = /hcl|hno3|hbr|(?<![a-z])hi(?![a-z])|هیدروکلریک|کلریدریک|نیتریک|h\+|h3o|هیدرونیوم|یون هیدروژن/i
const strongBase = /naoh|koh|oh-|هیدروکسید|سود/i

/** «pH محلول ۰.۰۱ مولار HCl»: of what falls apart wholly, and in powers of ten. */
export function acidity(text: string): TopicAnswer | undefined {
  const [, power, zeros, ...more] = /10 ?\^ ?\(?-(\d+)\)?|(?<![\d.])0\.(0*)1(?!\d)/.exec(text) ?? []
  const [isAcid, isBase] = [strongAcid.test(text), strongBase.test(text)]
  const rest = text.replace(/10 ?\^ ?\(?-\d+\)?|(?<![\d.])0\.0*1(?!\d)|[a-z]+\d*\+?/gi, '')
  const isOther = /\d|رقیق|مخلوط|اضافه|poh|ضعیف|لیتر|گرم/i.test(rest) || more.length > 0
  if (!/(?<![a-z])ph(?![a-z])/i.test(text) || (power ?? zeros) === undefined || isAcid === isBase || isOther)
    return undefined
  const exponent = power ? Number(power) : zeros!.length + 1
  const value = isAcid ? exponent : 14 - exponent
  const ion = isAcid ? '\\text{H}^{+}' : '\\text{OH}^{-}'
  return shortAnswer(
    'pH',
    text,
    `$\\text{pH} = ${value}$`,
    value,
    [
      'منفی لگاریتم غلظت',
      `$[${ion}] = 10^{-${exponent}}$\n${isAcid ? '' : `$\\text{pOH} = ${exponent}$ و `}$\\text{pH} = ${isAcid ? '' : `14 - ${exponent} = `}${value}$`,
      'pH منفی لگاریتم غلظت یون هیدروژن است؛ مجموع pH و pOH در آب ۱۴ است.',
    ],
    `$10^{-${exponent}}$ مول بر لیتر دوباره همین pH را می‌دهد.`,
  )
}
