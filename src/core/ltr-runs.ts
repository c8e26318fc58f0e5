const ltrRun = /[\p{Script=Latin}0-9$€£¥₿][\p{Script=Latin}0-9$€£¥₿.,:/+%×\-_@#&*'’ ]*/gu

/** Isolates Latin words, numbers and amounts, so that the Persian text around them keeps its order. */
export function wrapLtrRuns(text: string | null | undefined): string {
  if (!text || text.includes('\u2066')) return text ?? ''
  // What ends a Persian sentence stays out, or it would stand before the last word.
  const ending = /[\u0620-\u06d3]/.test(text) ? /[ .,:]+$/ : / +$/
  return text.replace(ltrRun, (run) => {
    const words = run.replace(ending, '')
    return `\u2066${words}\u2069${run.slice(words.length)}`
  })
}
