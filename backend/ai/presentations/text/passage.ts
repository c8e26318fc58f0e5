/** What stands between two headings. */
export interface Passage {
  heading: string
  /** 1 is the text's own title or a chapter, 2 what belongs to it. */
  level: number
  parts: TextPart[]
}

export interface TextPart {
  /** "prose" has paragraphs. */
  kind: 'prose' | 'list' | 'table' | 'quote'
  lines: string[]
  /** Signs such as "•" stood before the lines. */
  isMarked: boolean
  /** What its writer has counted them with, for each. */
  numbers: string[]
}
