/** The beginning of a text in one line, cut between words; no longer than `most`, its dots included. */
export function shortText(text: string, most: number): string {
  const line = text.replace(/\s+/g, ' ').trim()
  if (line.length <= most) return line
  const end = line.lastIndexOf(' ', most - 1)
  return `${line.slice(0, end > 0 ? end : most - 1).replace(/[\s\p{P}]+$/u, '')}…`
}
