import { readSlashes } from './ambiguous-signs.ts'
import { withoutNumberWords } from './number-words.ts'
import { plainSigns } from './plain-signs.ts'

/** «عرض از مبدأ ۲-»: typed from right to left, a negative number's sign comes last. */
const behindNumber = /(?<=\p{L} |[(،,] ?)(\d+(?:\.\d+)?)-(?= و |\s*(?:[،,)?؟.]|$))/gu

/** Other ways to say what all readers know. */
const habits: [RegExp, string][] = [
  [/2 شهر (\d+ کیلومتر) (?:از هم|با هم) فاصله دار\p{L}*/gu, 'فاصله 2 شهر $1 است'],
  [/[.،؛؟?]? *(?:و )?(?:عدد )?(?:پی|π) (?:رو|را) 3(?:\.14)? (?:در نظر )?(?:بگیر|فرض کن)\p{L}*/gu, ''],
]

/** «دفتر و خودکار ۷۰ هزار تومن شد، خودکار ۱۰ تومنه»: nobody sells anything for ten tomans. */
function withThousands(text: string): string {
  const sums = [...text.matchAll(/(?<![\d./])(\d+) ?توم/g)].map(([, sum]) => Number(sum))
  const most = Math.max(...sums)
  return most >= 10_000 && most < 1_000_000
    ? text.replace(/(?<![\d./])(\d{1,3})(?= ?توم)/g, (sum) => (Number(sum) * 1000 <= most ? `${sum}000` : sum))
    : text
}

/** A question in one spelling, with its numbers in digits and without its own number; nothing where a sign is doubtful. */
export function plainQuestion(text: string): string | undefined {
  const { text: written, unclear } = readSlashes(text.replace(/(?<=[\d۰-۹]) و نیم (?=هزار|میلیون|میلیارد)/g, '.5 '))
  if (unclear) return undefined
  return habits
    .reduce(
      (plain, [habit, meant]) => plain.replace(habit, meant),
      withThousands(withoutNumberWords(plainSigns(written))).replace(behindNumber, '-$1'),
    )
    .replace(/(?<!\p{L})توی?(?= (?:پرتاب|یک|1|\d|هر|این|آن))/gu, 'در')
    .replace(/درصد(?:شو|شون|شان|ش)?/g, '%')
    .replace(/^\(?\d{1,3}(?:-|\s?[.):])+\s+(?=\p{L}{2})/u, '')
}

/** «۳ و نیم کیلو» as 3.5, for a request in which amounts are counted and measured. */
export const withDecimals = (text: string): string =>
  text.replace(/(\d+) و ([13])\/([24])(?= \p{L})(?! آن)/gu, (_, whole: string, top: string, bottom: string) =>
    String(Number(whole) + Number(top) / Number(bottom)),
  )

/** «۲ ساعت و ۴۰ دقیقه» as 160 minutes, for what is measured by one amount of time. */
export const inMinutes = (text: string): string =>
  text.replace(/(?<![\d./])(\d+) ساعت و (\d+) دقیقه/g, (_, hours: string, minutes: string) => {
    return `${Number(hours) * 60 + Number(minutes)} دقیقه`
  })
