import { persianDigits } from '#backend/core/digits.ts'
import { type Found, inUnit, number, type WordProblem } from './word-problem.ts'

const powers = { محیط: '', مساحت: ' مربع', حجم: ' مکعب' }

/** The sizes stand for a, b and c. */
const measures: [what: keyof typeof powers, shape: string, sizes: string[], formula: string][] = [
  ['محیط', 'مربع', ['ضلع'], '4*a'],
  ['محیط', 'مستطیل', ['طول', 'عرض'], '2*(a+b)'],
  ['محیط', 'دایره', ['شعاع'], '2*3.14*a'],
  ['محیط', 'دایره', ['قطر'], '3.14*a'],
  ['مساحت', 'مربع', ['ضلع'], 'a*a'],
  ['مساحت', 'مستطیل', ['طول', 'عرض'], 'a*b'],
  ['مساحت', 'مثلث', ['قاعده', 'ارتفاع'], 'a*b:2'],
  ['مساحت', 'متوازی الاضلاع', ['قاعده', 'ارتفاع'], 'a*b'],
  ['مساحت', 'دایره', ['شعاع'], '3.14*a*a'],
  ['مساحت', 'لوزی', ['قطر بزرگ', 'قطر کوچک'], 'a*b:2'],
  ['مساحت', 'ذوزنقه', ['قاعده بزرگ', 'قاعده کوچک', 'ارتفاع'], '(a+b)*c:2'],
  ['حجم', 'مکعب', ['ضلع'], 'a*a*a'],
  ['حجم', 'استوانه', ['شعاع', 'ارتفاع'], '3.14*a*a*b'],
  ['حجم', 'مکعب مستطیل', ['طول', 'عرض', 'ارتفاع'], 'a*b*c'],
]
const letters = ['a', 'b', 'c']
const place = '(?: (?:زمین|اتاق|باغ|حیاط|فرش|میز)ی?)?'
const one = '(?: ?ا?ی| شکل)?'
const length = '(?:سانتی ?متر|سانت|میلی ?متر|کیلو ?متر|متر)'

/** Lengths, areas and volumes. */
export const shapes = measures.flatMap(([what, shape, sizes, formula]): WordProblem[] => {
  const named = letters.reduce((text, letter, index) => text.replaceAll(letter, sizes[index] ?? ''), formula)
  const signs = persianDigits(named.replaceAll('*', ' × ').replaceAll('+', ' + ').replaceAll(':', ' ÷ '))
  const given = sizes.map((size, index) => {
    // All have the same unit, or only the last one names it.
    const isLast = index > 0 && index === sizes.length - 1
    const unit =
      index === 0 ? `(?: ?(?<unit>${length}))?` : `(?: ?\\k<unit>)${isLast ? `(?: ?(?<lastUnit>${length}))?` : ''}`
    return { size, value: `(?: برابر(?: با)?)? ${number(letters[index]!)}${unit}` }
  })
  const [first, ...others] = given
  const rest = others.map(({ size, value }) => `(?: و|،|,)?(?: به| با)? ${size}(?: ?ی| آن| ?ش)?${value}`).join('')
  return [
    {
      wordings: [
        `${what}${place} ${shape}${one}(?: که)?(?: به| با)? ${first!.size}(?: آن| ?ش)?${first!.value}${rest}(?: چند \\k<unit>${powers[what]})?`,
        `${first!.size} (?:یک |1 )?${shape}${one}${first!.value}${rest}(?: است| باشد)?[.،؛:]? ?(?:;)? ?${what}(?: ?ش| آن)?`,
      ],
      formula: (found: Found) => formula.replace(/[abc]/g, (letter) => found[letter]!),
      notes: (found: Found) => [`${what} ${shape} = ${signs}.`, ...inUnit(found, powers[what])],
    },
  ]
})
