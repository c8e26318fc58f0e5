// Each is matched against one line. None may try the same characters in two ways, or a long line would take seconds.

/** Groups: the indent, the fence, the language. */
export const mdFencePattern = /^( {0,3})(`{3,}|~{3,})\s*([^\s`]*)[^`]*$/
export const mdHeadingPattern = /^ {0,3}#{1,6}(\s|$)/
export const mdRulePattern = /^ {0,3}([-*_])(\s*\1){2,}\s*$/
export const mdQuotePattern = /^ {0,3}>/
/** Groups: the indent, the marker, the number of an ordered item, what ends that number. */
export const mdListItemPattern = /^( {0,3})([-+*]|(\d{1,9})([.)]))(\s+|$)/
const mdTableDelimiterPattern = /^\s*(?:\|\s*)?:?-+:?\s*(?:\|\s*:?-+:?\s*)*(?:\|\s*)?$/

export const isBlank = (line: string) => line.trim() === ''

/** The line below a table's head. */
export const isTableDelimiter = (line: string | undefined): boolean =>
  line !== undefined && mdTableDelimiterPattern.test(line)

export const isDisplayMathOpener = (line: string) => /^\s*(?:\$\$|\\\[)/.test(line)

/** Whether a line begins a block of another kind. Rules are not looked for. */
export function startsNewBlock(lines: readonly string[], at: number): boolean {
  const line = lines[at]!
  return (
    mdFencePattern.test(line) ||
    mdHeadingPattern.test(line) ||
    mdQuotePattern.test(line) ||
    mdListItemPattern.test(line) ||
    isDisplayMathOpener(line) ||
    (line.includes('|') && isTableDelimiter(lines[at + 1]))
  )
}

/** The first line from here on for which this holds; the number of lines when there is none. */
export function nextLine(
  lines: readonly string[],
  from: number,
  isWanted: (line: string, index: number) => boolean,
): number {
  let at = from
  while (at < lines.length && !isWanted(lines[at]!, at)) at += 1
  return at
}

/** Where a delimiter stands that no backslash takes out; -1 when there is none. */
export function indexOfUnescaped(text: string, delimiter: string, from = 0): number {
  for (let at = text.indexOf(delimiter, from); at >= 0; at = text.indexOf(delimiter, at + delimiter.length)) {
    let backslashes = 0
    while (text[at - 1 - backslashes] === '\\') backslashes++
    if (backslashes % 2 === 0) return at
  }
  return -1
}
