/** What the user gave to write from: a text, a file, an earlier result. */
export interface OwnText {
  name: string
  type: string
  /** Its headings begin with "# ". */
  text: string
}

interface Part {
  heading: string
  paragraphs: string[]
}

/** A text by its headings; `first` stands above what comes before them. */
export function partsOf(text: string, first: string): Part[] {
  const parts: Part[] = [{ heading: first, paragraphs: [] }]
  for (const line of text.split('\n')) {
    if (/^#+ /.test(line)) parts.push({ heading: line.replace(/^#+ /, ''), paragraphs: [] })
    else if (line.trim()) parts.at(-1)!.paragraphs.push(line.trim())
  }
  return parts.filter(({ paragraphs }, index) => index > 0 || paragraphs.length > 0)
}
