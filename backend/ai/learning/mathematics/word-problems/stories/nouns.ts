/** What is counted or measured: «سیب», «کیلو سیب», «لیوان شیر». */
export interface Noun {
  /** Its own name: کیلومتر. */
  unit?: string
  words: readonly string[]
}

const people = [
  'نفر',
  'دانش‌آموز',
  'بچه',
  'کودک',
  'مسافر',
  'مهمان',
  'دوست',
  'شاگرد',
  'مشتری',
  'آدم',
  'کارمند',
  'عضو',
  'بازیکن',
  'کارگر',
  'نوه',
  'فرزند',
  'وارث',
  'شریک',
]

/** «سیب‌ها», «سیبی» and «سیب» are one thing. */
export function stemOf(word: string): string {
  const plain = word.replace(/[ \u200c]/g, '')
  const stem = plain.replace(/(?:های|هایی|هایش|هاش|ها)$/, '')
  return stem.length > 3 ? stem.replace(/(?:شان|شون|مان|مون|ایم|یم|ان|اش|ام|ای|یی|ش|م|ی|و|ه)$/, '') : stem
}

export const times = ['ثانیه', 'دقیقه', 'ساعت', 'روز', 'هفته', 'ماه', 'سال']

const kinds = [times, ['میلی‌متر', 'سانتی‌متر', 'متر', 'کیلومتر'], ['گرم', 'کیلوگرم', 'تن'], ['میلی‌لیتر', 'لیتر']]

/** Grams go with kilos. */
export const isSameKind = (one: Noun, other: Noun): boolean =>
  isSame(one, other) ||
  (isSame({ ...one, unit: other.unit }, other) &&
    kinds.some((units) => units.includes(one.unit ?? '') && units.includes(other.unit ?? '')))

export const isTime = ({ unit = '' }: Noun): boolean => times.includes(unit)

export const isPerson = ({ words }: Noun): boolean => people.some((one) => stemOf(one) === stemOf(words[0] ?? ''))

/** The first word decides, unless a unit does. */
export function keyOf(noun: Noun): string {
  if (noun.unit) return noun.unit
  if (isPerson(noun)) return 'نفر'
  return stemOf(noun.words[0] ?? '')
}

export const isNamed = (noun: Noun): boolean => noun.unit !== undefined || noun.words.length > 0

/** These don't make it another thing. */
const states = ['سالم', 'زنده', 'خراب', 'خالی', 'پر', 'دیگر', 'سالمه']

/** "۵ کیلو" goes with "۳ کیلو سیب", "۵ کیلو موز" doesn't. */
export function isSame(one: Noun, other: Noun): boolean {
  if (keyOf(one) !== keyOf(other)) return false
  const [rest, otherRest] = [one, other].map(({ unit, words }) =>
    (unit ? words : words.slice(1))
      .filter((word) => !states.includes(word))
      .map(stemOf)
      .join(' '),
  )
  return !rest || !otherRest || rest === otherRest
}

const withHalfSpaces: [RegExp, string][] = [
  [/دانش آموز/g, 'دانش‌آموز'],
  [/تخم مرغ/g, 'تخم‌مرغ'],
  [/ ها(?!\p{L})/gu, '‌ها'],
]

/** As an answer names it. */
export const nameOf = ({ unit, words }: Noun): string =>
  unit ??
  // «چند نفریم؟»
  (/^نفر(?:یم|ید|ین|ند|ن|ه)$/.test(words[0] ?? '') ? 'نفر' : undefined) ??
  // «نفر حاضرند»
  (isPerson({ words }) && /ند$/.test(words.at(-1)!) ? words[0] : undefined) ??
  withHalfSpaces.reduce((text, [written, plain]) => text.replace(written, plain), words.join(' '))
