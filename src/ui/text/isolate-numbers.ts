const digit = '[0-9۰-۹٠-٩]'
const sign = '[A-Za-z0-9۰-۹٠-٩]'
const number = `${digit}+(?:[.,:/٫٬]${digit}+)*`

/** What Persian text would turn around. Ranges such as "5-10" are left out: they are read from the right. */
const turned = [
  // Temperatures.
  `[+−-]?${number} ?°[CF]`,
  // Telephone numbers.
  `(?:\\+|0|۰|٠)${digit}{1,3}(?:[ -]${digit}{2,8})+`,
  // Cards and accounts.
  `${digit}{4}(?: ${digit}{4}){3,}`,
  // Dates, codes, and everything else in three groups; "7-Zip".
  `${digit}+(?:(?:-${sign}+){2,}|-[A-Za-z]${sign}*)`,
  // Sums.
  `[+−-]?${number}(?: ?[+−×÷*/-] ?${number}){1,12} ?= ?[+−-]?${number}`,
  `[+−-]${number}`,
]
const turnedNumber = new RegExp(`(?<![\\w۰-۹٠-٩.,/+−-])(?:${turned.join('|')})(?!-?${sign})`, 'g')

/** Keeps telephone and card numbers, dates and sums in their order where they stand among Persian words. */
export const isolateNumbers = (text: string) => text.replace(turnedNumber, '\u2066$&\u2069')
