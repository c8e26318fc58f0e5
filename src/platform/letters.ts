let segmenter: Intl.Segmenter | undefined

/** What a reader sees as one sign each. Only made when needed: that holds a cheap phone for a tenth of a second. */
export function lettersOf(text: string): Intl.Segments {
  segmenter ??= new Intl.Segmenter('fa')
  return segmenter.segment(text)
}
