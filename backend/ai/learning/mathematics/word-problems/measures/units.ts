import Fraction from 'fraction.js'

/** How often length, mass, time and electric current are in it: a speed is [1, 0, -1, 0]. */
export type Dimensions = readonly [length: number, mass: number, time: number, current: number]

export interface Unit {
  name: string
  dimensions: Dimensions
  /** In metres, kilograms and seconds. */
  size: Fraction
  /** The plain units that it is made of. */
  parts: Partial<Record<Part, string>>
}

export type Part = 'length' | 'mass' | 'time'

const size = (value: number | string) => new Fraction(value)
const plain: Record<Part, Record<string, [size: Fraction, forms: string]>> = {
  length: {
    میلی‌متر: [size('0.001'), ''],
    سانتی‌متر: [size('0.01'), 'سانت'],
    متر: [size(1), ''],
    کیلومتر: [size(1000), ''],
  },
  mass: {
    گرم: [size('0.001'), ''],
    کیلوگرم: [size(1), 'کیلو'],
    تن: [size(1000), ''],
  },
  time: {
    ثانیه: [size(1), ''],
    دقیقه: [size(60), ''],
    ساعت: [size(3600), ''],
  },
}

export const sizeOf = (part: Part, name: string): Fraction => plain[part][name]![0]

/** Units with a name of their own, all for metres, kilograms and seconds. */
const derived: [name: string, dimensions: Dimensions, size: number | string, forms: string][] = [
  ['نیوتن', [1, 1, -2, 0], 1, 'نیوتون'],
  ['ژول', [2, 1, -2, 0], 1, ''],
  ['کیلوژول', [2, 1, -2, 0], 1000, ''],
  ['کیلووات ساعت', [2, 1, -2, 0], 3_600_000, 'کیلووات‌ساعت'],
  ['وات', [2, 1, -3, 0], 1, ''],
  ['کیلووات', [2, 1, -3, 0], 1000, ''],
  ['پاسکال', [-1, 1, -2, 0], 1, ''],
  ['ولت', [2, 1, -3, -1], 1, ''],
  ['آمپر', [0, 0, 0, 1], 1, 'امپر'],
  ['اهم', [2, 1, -3, -2], 1, ''],
  ['کولن', [0, 0, 1, 1], 1, 'کولمب'],
  ['هرتز', [0, 0, -1, 0], 1, ''],
  ['لیتر', [3, 0, 0, 0], '0.001', ''],
  ['میلی‌لیتر', [3, 0, 0, 0], '0.000001', 'سی‌سی'],
]

const keyOf = (text: string) => text.replace(/[ \u200c]/g, '')

function unitTable(): Map<string, Unit> {
  const table = new Map<string, Unit>()
  const add = (names: string[], unit: Unit) => {
    for (const name of names)
      for (const end of ['', 'ی', 'ه', 'یی', 'ست', 'ش'])
        if (!table.has(keyOf(name) + end)) table.set(keyOf(name) + end, unit)
  }
  const entries = (part: Part) =>
    Object.entries(plain[part]).map(([name, [own, forms]]) => ({
      name,
      own,
      names: [name, ...forms.split(' ').filter(Boolean)],
    }))
  const index = { length: 0, mass: 1, time: 2 }
  for (const part of ['length', 'mass', 'time'] as const)
    for (const { name, own, names } of entries(part)) {
      const dimensions: [number, number, number, number] = [0, 0, 0, 0]
      dimensions[index[part]] = 1
      add(names, { name, dimensions, size: own, parts: { [part]: name } })
    }
  for (const { name: length, own, names } of entries('length')) {
    for (const [power, forms] of [
      [2, ['مربع']],
      [3, ['مکعب']],
    ] as const)
      add(
        names.flatMap((name) => forms.map((form) => `${name} ${form}`)),
        {
          name: `${length} ${forms[0]}`,
          dimensions: [power, 0, 0, 0],
          size: own.pow(power)!,
          parts: { length },
        },
      )
    for (const { name: time, own: long } of entries('time')) {
      const parts = { length, time }
      add(
        names.flatMap((name) => [`${name} بر ${time}`, `${name} در ${time}`]),
        {
          name: `${length} بر ${time}`,
          dimensions: [1, 0, -1, 0],
          size: own.div(long),
          parts,
        },
      )
      const squared = [`مجذور ${time}`, `${time} مربع`, `مربع ${time}`, `${time} به توان 2`, `${time}^(2)`, `${time}^2`]
      add(
        names.flatMap((name) => squared.map((form) => `${name} بر ${form}`)),
        {
          name: `${length} بر مجذور ${time}`,
          dimensions: [1, 0, -2, 0],
          size: own.div(long.mul(long)),
          parts,
        },
      )
    }
    for (const { name: mass, own: heavy, names: masses } of entries('mass'))
      add(
        masses.flatMap((name) => names.map((other) => `${name} بر ${other} مکعب`)),
        {
          name: `${mass} بر ${length} مکعب`,
          dimensions: [-3, 1, 0, 0],
          size: heavy.div(own.pow(3)!),
          parts: { length, mass },
        },
      )
  }
  for (const [name, dimensions, own, forms] of derived)
    add([name, ...forms.split(' ').filter(Boolean)], {
      name,
      dimensions,
      size: size(own),
      parts: name === 'میلی‌لیتر' ? { length: 'سانتی‌متر' } : {},
    })
  return table
}

let table: Map<string, Unit> | undefined

export const unitOf = (written: string): Unit | undefined => (table ??= unitTable()).get(keyOf(written))

export const isSameKind = (one: Dimensions, other: Dimensions): boolean => one.every((power, at) => power === other[at])

/** The unit of a result that was calculated in these plain ones. */
export function unitFrom(dimensions: Dimensions, parts: Record<Part, string>): Unit | undefined {
  const size = (['length', 'mass', 'time'] as const).reduce(
    (all, part, at) => all.mul(sizeOf(part, parts[part]).pow(dimensions[at]!)!),
    new Fraction(1),
  )
  table ??= unitTable()
  return [...table.values()].find(
    (unit) =>
      isSameKind(unit.dimensions, dimensions) &&
      unit.size.equals(size) &&
      Object.entries(unit.parts).every(([part, name]) => parts[part as Part] === name),
  )
}
