import { closesFence, fenceAfter } from '../blocks/fences.ts'
import { endOfFormula } from '../blocks/formula-lines.ts'
import { nextLine } from '../blocks/line-patterns.ts'

/**
 * A block's text as the Markdown parser wants it. Assistants often write the code of a list item at the line's start,
 * which would end the item there, and a formula over several lines, which would be cut up.
 */
export function parserSource(text: string): string {
  const lines = text.split('\n')
  const indent = /^ *(?:[-+*]|\d{1,9}[.)]) +/.exec(text)?.[0].length ?? 0
  const source: string[] = []
  for (let at = 0; at < lines.length; ) {
    const line = lines[at]!
    const fence = fenceAfter(line, null)
    if (fence === null) {
      const end = endOfFormula(lines, at)
      const more = lines.slice(at + 1, end + 1).map((next) => next.replace(/^[\s>]+/, ''))
      source.push([line, ...more].join(' '))
      at = end + 1
    } else {
      const end = nextLine(lines, at + 1, (next) => closesFence(next, fence))
      source.push(...indentedCode(lines.slice(at, end), fence, indent))
      at = end + 1
    }
  }
  return source.join('\n')
}

function indentedCode([opener, ...code]: string[], fence: string, itemIndent: number): string[] {
  const column = opener!.indexOf(fence)
  const indent = Math.max(column, itemIndent)
  const codeIndent = Math.min(...code.filter((line) => line.trim()).map((line) => line.search(/\S/)))
  const shift = ' '.repeat(Math.max(indent - codeIndent, 0))
  return [' '.repeat(indent - column) + opener, ...code.map((line) => shift + line), ' '.repeat(indent) + fence]
}
