import { type WordProblem, worded } from './word-problem.ts'

/** Atomic masses as schoolbooks round them. */
const masses: Record<string, number> = {
  h: 1, he: 4, li: 7, b: 11, c: 12, n: 14, o: 16, f: 19, na: 23, mg: 24, al: 27, si: 28, p: 31, s: 32, cl: 35.5,
  k: 39, ca: 40, cr: 52, mn: 55, fe: 56, ni: 59, cu: 64, zn: 65, br: 80, ag: 108, i: 127, ba: 137, pb: 207,
} // biome-ignore format: one table
const names: Record<string, string> = {
  آب: 'h2o',
  'دی‌اکسید کربن': 'co2',
  'کربن دی‌اکسید': 'co2',
  'نمک طعام': 'nacl',
  نمک: 'nacl',
  اکسیژن: 'o2',
  هیدروژن: 'h2',
  نیتروژن: 'n2',
  آمونیاک: 'nh3',
  متان: 'ch4',
  گلوکز: 'c6h12o6',
  'سولفوریک اسید': 'h2so4',
  'اسید سولفوریک': 'h2so4',
  'هیدروکلریک اسید': 'hcl',
  'سدیم هیدروکسید': 'naoh',
  'کلسیم کربنات': 'caco3',
}

/** "caco3": the longest names first; "co" is no cobalt here. */
function atomsOf(formula: string): [element: string, count: number][] | undefined {
  const plain = formula.replace(/\(([a-z\d]+)\)(\d+)/g, (_, inside: string, times: string) =>
    inside.repeat(Number(times)),
  )
  if (plain === '') return []
  for (const length of [2, 1]) {
    const element = plain.slice(0, length)
    if (!masses[element] || plain.length < length) continue
    const count = /^\d+/.exec(plain.slice(length))?.[0] ?? ''
    const rest = atomsOf(plain.slice(length + count.length))
    if (rest) return [[element, Number(count || 1)], ...rest]
  }
  return undefined
}

const keyOf = (name: string) => name.replace(/[ \u200c]/g, '')
const known = new Map(Object.entries(names).map(([name, formula]) => [keyOf(name), formula]))

const atomsIn = (substance: string) => atomsOf(known.get(keyOf(substance)) ?? substance)
const sumOf = (atoms: readonly [element: string, count: number][]) =>
  atoms.map(([element, count]) => (count === 1 ? String(masses[element]) : `${count}*${masses[element]}`)).join('+')

export function massOf(substance = ''): string | undefined {
  const atoms = atomsIn(substance)
  return atoms && atoms.length > 0 ? sumOf(atoms) : undefined
}

const elements: Record<string, string> = {
  هیدروژن: 'h', کربن: 'c', نیتروژن: 'n', اکسیژن: 'o', سدیم: 'na', منیزیم: 'mg', آلومینیوم: 'al', فسفر: 'p',
  گوگرد: 's', کلر: 'cl', پتاسیم: 'k', کلسیم: 'ca', آهن: 'fe', مس: 'cu', روی: 'zn', سرب: 'pb',
} // biome-ignore format: one table

/** What an element weighs within a substance. */
export function partOf(element = '', substance = ''): string | undefined {
  const own = atomsIn(substance)?.filter(([one]) => one === (elements[element] ?? element)) ?? []
  return own.length > 0 ? `(${sumOf(own)})` : undefined
}

export const substance = (name = 'substance') =>
  ` (?<${name}>${Object.keys(names).join('|').replaceAll('\u200c', ' ?')}|(?:[a-z]\\d*|\\([a-z\\d]+\\)\\d+)+)(?![a-z\\d(])`
const reason = 'جرم مولی مجموع جرم اتم‌هاست (H = ۱، C = ۱۲، N = ۱۴، O = ۱۶، …).'

/** Moles and what they weigh. */
export const chemistry: readonly WordProblem[] = [
  {
    wordings: [
      `${worded('جرم مولی')} [آ-ی]{2,}${substance()}`,
      `${worded('جرم (مولی|مولکولی) [ی] [ماده|گاز|ترکیب] [ی]')}${substance()}`,
    ],
    formula: ({ substance }) => massOf(substance),
    reason,
    unit: 'گرم بر مول',
  },
  {
    wordings: [
      `${worded('[تعداد|چند] مول')}(?:${substance('first')})? ${worded('[در] {a} گرم [از]')}${substance()}${worded('[وجود دارد|هست|است]')}`,
      `${worded('{a} گرم')}${substance()}${worded(' چند مول‌(ه)? [است|ه|می‌شود|می‌شه]')}`,
    ],
    formula: ({ a, substance }) => {
      const mass = massOf(substance)
      return mass && `${a}:(${mass})`
    },
    reason: `تعداد مول = جرم ÷ جرم مولی؛ ${reason}`,
    unit: 'مول',
  },
  {
    wordings: [`${worded('[جرم] {a} مول [از]')}${substance()}${worded(' [چند گرم|چه جرمی دارد|چقدر جرم دارد|چقدر]')}`],
    formula: ({ a, substance }) => {
      const mass = massOf(substance)
      return mass && `${a}*(${mass})`
    },
    reason: `جرم = تعداد مول × جرم مولی؛ ${reason}`,
    unit: 'گرم',
  },
]
