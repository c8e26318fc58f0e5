import { indexOfUnescaped, isBlank, nextLine } from './line-patterns.ts'

const formulaOpener = /(?<!\\)(?:\$\$|\\\[)/

/** The last line of what a line begins: further down only when a formula is left open there. */
export function endOfFormula(
  lines: readonly string[],
  at: number,
  isStop: (line: string, index: number) => boolean = isBlank,
): number {
  let rest = lines[at]!
  for (let opener = formulaOpener.exec(rest); opener; opener = formulaOpener.exec(rest)) {
    const closer = opener[0] === '$$' ? '$$' : '\\]'
    const close = indexOfUnescaped(rest, closer, opener.index + 2)
    if (close < 0) {
      const isClosing = (line: string) => indexOfUnescaped(line, closer) >= 0
      const end = nextLine(lines, at + 1, (line, index) => isClosing(line) || isStop(line, index))
      return end < lines.length && isClosing(lines[end]!) ? end : at
    }
    rest = rest.slice(close + 2)
  }
  return at
}
