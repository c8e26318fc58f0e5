/** Closes what the growing end of a block has opened, so that it is drawn as it will look. */
export function repairStreamingMarkdown(text: string): string {
  const tail = text.slice(Math.max(text.lastIndexOf('\n\n'), 0))
  const ticks = tail.replaceAll('```', '').split('`').length - 1
  const repaired = ticks % 2 === 1 ? `${text}\`` : text
  const isBoldOpen = tail.split('**').length % 2 === 0
  // Behind a space the marks would close nothing and show themselves.
  return isBoldOpen && !repaired.trimEnd().endsWith('**') ? `${repaired.trimEnd()}**` : repaired
}

/** The half of "**" that has arrived, or marks that have nothing to mark yet. */
const loneMarks = /(?=[*_~`])(?<=(?:^|[\s(«"])(?:[-+*]\s+|\d+[.)]\s+)?)[*_~`]+$|(?<=[^\s*])\*$/

/** A line that is only the beginning of a list item, heading or rule. */
const loneLineStart = /\n[ \t]{0,12}(?:\d{1,3}[.)]?|[-+*#>]{1,6})?$/

const loneCheckbox = /(?<=^[ \t]{0,12}[-+*] )\[[ xX]?\]? ?$/m

/** A formula without its end, an amount of money excepted. */
const openFormula = /(?<![\w$\\])(?:\$(?![\s\d$])|\$\$|\\\(|\\\[)[^$\n]{0,300}$/

/** A link or picture without its end. Groups: the mark of a picture, the words. */
const openLink = /(?<!\w)(!?)\[([^\]\n]{0,200})(?:\]|\]\([^)\s]{0,500})?$/

/** Leaves out the marks at the end of a growing text that would show for a moment, before their meaning arrives. */
export function withoutHalfMarks(text: string): string {
  return text
    .replace(loneLineStart, '')
    .replace(loneCheckbox, '')
    .replace(openFormula, '')
    .replace(openLink, (_, mark, words) => (mark ? '' : words))
    .replace(loneMarks, '')
}
