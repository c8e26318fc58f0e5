const ones = 'صفر یک دو سه چهار پنج شش هفت هشت نه ده یازده دوازده سیزده چهارده پانزده شانزده هفده هجده نوزده'.split(' ')
const tens = ' ده بیست سی چهل پنجاه شصت هفتاد هشتاد نود'.split(' ')
const hundreds = ' صد دویست سیصد چهارصد پانصد ششصد هفتصد هشتصد نهصد'.split(' ')
const thousands = ['', 'هزار', 'میلیون', 'میلیارد', 'تریلیون']

function upToThousand(number: number): string[] {
  const rest = number % 100
  const below = rest < 20 ? [rest && ones[rest]] : [tens[Math.floor(rest / 10)], rest % 10 && ones[rest % 10]]
  return [hundreds[Math.floor(number / 100)], ...below].filter((word): word is string => Boolean(word))
}

/** A whole number as it is said: 250000 is "دویست و پنجاه هزار". */
export function numberWords(number: number): string {
  if (number === 0) return ones[0]!
  const groups: string[] = []
  for (let place = 0, rest = number; rest > 0; place++, rest = Math.floor(rest / 1000)) {
    const group = rest % 1000
    // Nobody says "one thousand".
    const words = group === 1 && place === 1 ? [] : upToThousand(group)
    if (group > 0) groups.unshift([words.join(' و '), thousands[place]].filter(Boolean).join(' '))
  }
  return groups.join(' و ')
}

const numbers = new Map(Array.from({ length: 999 }, (_, index) => [numberWords(index + 1), String(index + 1)]))
const word = `(?:${[...ones.slice(1), ...tens.slice(2), ...hundreds.slice(1)].join('|')})(?!\\p{L})`
const spelledNumber = new RegExp(`(?<!\\p{L})${word}(?: و ${word})*`, 'gu')

/** The same text with its numbers up to 999 in digits: «دویست و پنجاه هزار» is "250 هزار". */
export const inDigits = (text: string): string =>
  text.replace(
    spelledNumber,
    (words) => numbers.get(words) ?? words.replace(/\p{L}{2,}/gu, (single) => numbers.get(single)!),
  )

/** "سوم", "سی‌ام", "هزارمین" */
export const ordinalWords = (number: number, ending: string) =>
  numberWords(number).replace(/سه$/, 'سو').replace(/سی$/, 'سی‌ا') + ending

/** Digits that are no amount, such as a group of a phone number: their zeros in front are said too. */
export function digitWords(digits: string): string {
  const zeros = /^0*/.exec(digits)![0].length
  const rest = digits.slice(zeros)
  return [...Array.from({ length: zeros }, () => ones[0]), rest && numberWords(Number(rest))].filter(Boolean).join(' ')
}
