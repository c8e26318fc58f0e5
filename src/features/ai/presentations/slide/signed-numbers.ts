import { wrapLtrRuns } from '#core/ltr-runs.ts'

// Between Persian words the sign of a number would change sides: "-20" must not read "20-".

const signedNumber = /((?<![^\s(«:|,،;؛])[-+−][\d۰-۹]+(?:[.,٫٬][\d۰-۹]+)*[%٪]?)/g

/** For a text that is shown. The parts at odd places are what the pattern found. */
export const isolateSignedNumbers = (text: string): string =>
  text
    .split(signedNumber)
    .map((part, index) => (index % 2 === 1 ? `\u2066${part}\u2069` : wrapLtrRuns(part)))
    .join('')

/** For a text in a field, with as few marks as will do: none ends a line, where it would stop the key that deletes. */
export const markSignedNumbers = (text: string): string =>
  text.replace(signedNumber, (number, _, place: number) =>
    /[^\n]/.test(text.charAt(place + number.length)) ? `\u200e${number}\u200f` : `\u200e${number}`,
  )
