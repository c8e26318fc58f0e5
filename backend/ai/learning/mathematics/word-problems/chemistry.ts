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
  'کلسیم کربنات': 'caco3',
}

/** "caco3": the longest names first; "co" is no cobalt here. */
function atomsOf(formula: string): [mass: number, count: number][] | undefined {
  const plain = formula.replace(/\(([a-z\d]+)\)(\d+)/g, (_, inside: string, times: string) =>
    inside.repeat(Number(times)),
  )
  if (plain === '') return []
  for (const length of [2, 1]) {
    const mass = masses[plain.slice(0, length)]
    if (!mass || plain.length < length) continue
    const count = /^\d+/.exec(plain.slice(length))?.[0] ?? ''
    const rest = atomsOf(plain.slice(length + count.length))
    if (rest) return [[mass, Number(count || 1)], ...rest]
  }
  return undefined
}

const keyOf = (name: string) => name.replace(/[ \u200c]/g, '')
const known = new Map(Object.entries(names).map(([name, formula]) => [keyOf(name), formula]))

function massOf(substance = ''): string | undefined {
  const atoms = atomsOf(known.get(keyOf(substance)) ?? substance)
  return atoms?.map(([mass, count]) => (count === 1 ? String(mass) : `${count}*${mass}`)).join('+')
}

const substance = (name = 'substance') =>
  ` (?<${name}>${Object.keys(names).join('|').replaceAll('\u200c', ' ?')}|(?:[a-z]\\d*|\\([a-z\\d]+\\)\\d+)+)(?![a-z\\d(])`
const reason = 'جرم مولی مجموع جرم اتم‌هاست (H = ۱، C = ۱۲، N = ۱۴، O = ۱۶، …).'

/** Moles and what they weigh. */
export const chemistry: readonly WordProblem[] = [
  {
    wordings: [
      `${worded('جرم (مولی|مولکولی) [ی] [ماده|گاز|ترکیب] [ی]')}${substance()}`,
      `${worded('جرم مولی')} \\p{L}{2,}${substance()}`,
    ],
    formula: ({ substance }) => massOf(substance),
    reason,
    unit: 'گرم بر مول',
  },
  {
    wordings: [
      `${worded('[تعداد|چند] مول')}(?:${substance('first')})? ${worded('[در] {a} گرم [از]')}${substance()}${worded('[وجود دارد|هست|است]')}`,
      `${worded('{a} گرم')}${substance()}${worded(' چند مول [است|ه|می‌شود|می‌شه]')}`,
    ],
    formula: ({ a, substance }) => {
      const mass = massOf(substance)
      return mass && `${a}:(${mass})`
    },
    reason: `تعداد مول = جرم ÷ جرم مولی؛ ${reason}`,
    unit: 'مول',
  },
  {
    wordings: [`${worded('[جرم] {a} مول [از]')}${substance()}${worded(' (چند گرم|چه جرمی دارد|چقدر جرم دارد)')}`],
    formula: ({ a, substance }) => {
      const mass = massOf(substance)
      return mass && `${a}*(${mass})`
    },
    reason: `جرم = تعداد مول × جرم مولی؛ ${reason}`,
    unit: 'گرم',
  },
  {
    wordings: [
      `${worded('(غلظت مولی|غلظت مولار|مولاریته|غلظت) [ی] [محلول] [ی] [حاوی] [با] {a} مول')} ?(?:\\p{L}+ )?${worded('در {b} لیتر [آب|محلول]')}`,
    ],
    formula: ({ a, b }) => `${a}:${b}`,
    reason: 'غلظت مولی = تعداد مول ÷ حجم محلول (لیتر).',
    unit: 'مول بر لیتر',
  },
]
