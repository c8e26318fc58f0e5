/** A sentence of somebody's own text. */
export interface Sentence {
  text: string
  /** Only where the text has pages. */
  page?: number
  /** The heading above it. */
  topic?: string
}

/** Ends of sentences, but not the point of "3.5". */
const end = /(?<=[.!?؟؛])(?=\s)|(?<=[؟!؛])/

/** All sentences with their pages and headings; those that stand there twice come once. */
export function sentencesOf(pages: readonly string[]): { sentences: Sentence[]; doubles: number } {
  const sentences = new Map<string, Sentence>()
  let topic: string | undefined
  let count = 0
  for (const [index, page] of pages.entries()) {
    for (const line of page.split('\n')) {
      const heading = line.match(/^#+\s+(.+)/)?.[1]
      if (heading) topic = heading.trim()
      if (heading || line.includes('|')) continue
      const parts = line.replace(/^[\s•*\-–]+/, '').split(end)
      for (const part of parts) {
        const text = part.trim().replace(/[.؛]$/, '')
        if (!/\p{L}/u.test(text)) continue
        count += 1
        if (!sentences.has(text)) {
          sentences.set(text, { text, ...(pages.length > 1 && { page: index + 1 }), ...(topic && { topic }) })
        }
      }
    }
  }
  return { sentences: [...sentences.values()], doubles: count - sentences.size }
}

export const wordCount = (text: string) => text.split(/\s+/).length

/** Sentences that begin so say nothing without the one before. */
const leaning =
  /^(?:این|آن|آنها|آن‌ها|اینها|این‌ها|او|همین|همچنین|بنابراین|پس|اما|ولی|زیرا|چون|به همین|در نتیجه|از این|از آن|it|they|this|that|these|those|he|she|but|so|because|therefore|also|however)(?=[\s،,])/i

/** Can be asked about by itself. */
export const standsAlone = ({ text }: Sentence) => !leaning.test(text) && wordCount(text) >= 4 && wordCount(text) <= 40
