/** A full stop ends no sentence in "Dr. Smith" and "2. Send it". */
const end = /(?<=[.!?؟…]["”»)\u2069]?)(?<!(?:\b(?:Mrs?|Ms|Dr|Prof|vs|e\.g|i\.e)|(?:^|\s)[\d۰-۹]{1,2})\.)\s+/

/** Line by line. An empty line has none. */
export const sentencesByLine = (text: string): string[][] =>
  text.split('\n').map((line) => line.trim().split(end).filter(Boolean))

export const sentencesOf = (text: string): string[] => sentencesByLine(text).flat()
