import { isNamed } from './heading-names.ts'
import { bullet, head, isPlain, isShort, type Line } from './lines.ts'
import { isSentence } from './sentences.ts'

// What the writer has set before some lines and not before others shows what they are: nothing else is as sure.

const asks = (line?: Line) => /[؟?]$/.test(line?.text ?? '')

/** Lines with the same sign, or all without any, each above others that have another: headings. */
export function withSignedHeadings(lines: Line[]): Line[] | undefined {
  const signs = lines.map(({ sign = '' }) => sign)
  // An emoji that stands there once is one of several such.
  const isOnce = (sign: string) =>
    /^\p{Extended_Pictographic}/u.test(sign) && signs.indexOf(sign) === signs.lastIndexOf(sign)
  const isAlone = (index: number) => lines[index]!.isBelowBlank && lines[index + 1]?.isBelowBlank
  return (
    withHeadingsOf(
      lines,
      signs.map((sign) => (isOnce(sign) ? 'emoji' : sign)),
    ) ??
    withHeadingsOf(
      lines,
      signs.map((_, index) => (isAlone(index) ? 'alone' : '')),
      ['alone'],
    ) ??
    (asks(lines[1]) && lines.slice(1).every((line) => asks(line) || !isNamed(line.text))
      ? withHeadingsOf(
          lines,
          lines.map((line) => (asks(line) ? 'asks' : '')),
          ['asks'],
        )
      : undefined)
  )
}

function withHeadingsOf(
  [first, ...others]: Line[],
  [ofFirst, ...signs]: string[],
  kinds = [...new Set(signs)].filter((sign) => !/^(?:[•·●▪◦*–-]|row)$/.test(sign)),
): Line[] | undefined {
  if (others.some(({ text }) => text.startsWith('#'))) return undefined
  for (const kind of kinds) {
    // What follows the last list is said of the whole text.
    const end = signs.findLastIndex((sign) => sign !== kind) + 1
    const heads = others.filter((_, index) => index < end && signs[index] === kind)
    const areAbove = heads.every((line) => signs[others.indexOf(line) + 1] !== kind && isShort(line.text))
    const [one, another] = heads
    const marked = (line: Line) => ({ ...line, text: head(line.text.replace(bullet, '')) })
    if (one && areAbove && (another || (isPlain(one.text.replace(bullet, '')) && !isSentence(one.text))))
      return [
        // It may be one of them.
        !['', 'emoji', 'alone'].includes(kind) && ofFirst === kind ? marked(first!) : first!,
        ...others.map((line, index) => (heads.includes(line) ? marked(line) : { ...line, isOfAll: index === end })),
      ]
  }
  return undefined
}
