import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const romans: [value: number, letters: string][] = [
  [1000, 'M'],
  [900, 'CM'],
  [500, 'D'],
  [400, 'CD'],
  [100, 'C'],
  [90, 'XC'],
  [50, 'L'],
  [40, 'XL'],
  [10, 'X'],
  [9, 'IX'],
  [5, 'V'],
  [4, 'IV'],
  [1, 'I'],
]

/** The letters with what each is worth, the largest first. */
function romanParts(number: number): typeof romans {
  const parts: typeof romans = []
  let rest = number
  for (const part of romans)
    for (; rest >= part[0]; rest -= part[0]) {
      parts.push(part)
    }
  return parts
}

const digitList = String.raw`(?<digits>\d(?:(?: و |[،,] ?| )\d)+)`

/** Numbers in other letters, of given digits, with another denominator. */
export const writtenNumbers: readonly Topic[] = [
  {
    wordings: ['(عدد|اعداد) رومی [ی] {a}', '[عدد] {a} (به|با) (رومی|عدد رومی)'].map(worded),
    solve({ a }) {
      const number = Number(a)
      if (!Number.isInteger(number) || number < 1 || number > 3999) return undefined
      const parts = romanParts(number)
      if (parts.reduce((sum, [value]) => sum + value, 0) !== number) return undefined
      return shortAnswer(
        'عدد رومی',
        `${persianDigits(number)} به رومی`,
        parts.map(([, letters]) => letters).join(''),
        [],
        [
          'جدا کردن عدد',
          parts.map(([value, letters]) => `${letters} = ${persianDigits(value)}`).join('، '),
          'از بزرگ‌ترین نشانه شروع کنید و هر بار آن را از عدد کم کنید.',
        ],
        `مجموع نشانه‌ها ${persianDigits(number)} است.`,
      )
    },
  },
  {
    wordings: [
      `${worded('(?<which>بزرگ|کوچک)‌ترین عدد [{places} رقمی] [ی] [که] [با|از] (رقم‌های|ارقام|اعداد|عدد‌های)')} ${digitList}${worded(' [می‌توان|می‌شود|می‌شه|می‌توانیم] [ساخت|نوشت|بسازیم|نوشتن|ساختن|بنویسیم]')}`,
      `${worded('با (رقم‌های|ارقام|اعداد|عدد‌های)')} ${digitList} ${worded('(?<which>بزرگ|کوچک)‌ترین عدد [{places} رقمی] [را|رو]')}`,
    ],
    solve({ which, places, digits = '' }) {
      const given = digits.match(/\d/g)!
      if (places && Number(places) !== given.length) return undefined
      const sorted = given.toSorted()
      if (which === 'بزرگ') sorted.reverse()
      // No number begins with zero.
      const first = sorted.findIndex((digit) => digit !== '0')
      if (first < 0) return undefined
      const written = [...sorted.splice(first, 1), ...sorted].join('')
      return shortAnswer(
        'ساختن عدد',
        `${which}‌ترین عدد با رقم‌های ${given.map((digit) => persianDigits(digit)).join('، ')}`,
        `$${written}$`,
        Number(written),
        [
          'مرتب کردن رقم‌ها',
          `$${written}$`,
          which === 'بزرگ'
            ? 'رقم‌های بزرگ‌تر را در سمت چپ بگذارید.'
            : 'رقم‌های کوچک‌تر را در سمت چپ بگذارید؛ صفر اول نمی‌آید.',
        ],
        'هر رقم یک بار آمده است.',
      )
    },
  },
  {
    wordings: [
      String.raw`(?:کسر )?(?:مساوی|معادل|برابر)(?: با)?(?: کسر)? (?<part>\d+\/\d+) (?:با|که) مخرج(?: آن|ش)? (?<bottom>\d+)(?: باشد| است| باشه)?`,
      String.raw`(?:کسر )?(?<part>\d+\/\d+) (?:را |رو )?با مخرج (?<bottom>\d+)(?: بنویسید| بنویس)?`,
    ],
    solve({ part = '', bottom }) {
      const [top, below] = part.split('/').map(Number) as [number, number]
      const factor = Number(bottom) / below
      const above = top * factor
      if (!Number.isInteger(above) || !new Fraction(above, Number(bottom)).equals(new Fraction(part))) return undefined
      const equal = `\\frac{${above}}{${bottom}}`
      return shortAnswer(
        'کسرهای مساوی',
        `کسر مساوی $\\frac{${top}}{${below}}$ با مخرج $${bottom}$`,
        `$${equal}$`,
        above / Number(bottom),
        [
          'ضرب صورت و مخرج',
          `$\\frac{${top} \\times ${numberTex(new Fraction(factor))}}{${below} \\times ${numberTex(new Fraction(factor))}} = ${equal}$`,
          'ببینید مخرج در چه عددی ضرب شده است و صورت را هم در همان ضرب کنید.',
        ],
        'هر دو کسر یک عددند.',
      )
    },
  },
]
