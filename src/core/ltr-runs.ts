/** Signs that stand in hardly any name belong to a run only between two of its letters: "P@ss!word", "Windows(10)". */
const ltrRun =
  /[\p{Script=Latin}0-9$€£¥₿](?:[\p{Script=Latin}0-9$€£¥₿.,:/+%×\-_@#&*'’ ]|(?<! )[!?=~^|\\;"<>]+(?=[\p{Script=Latin}0-9$€£¥₿])|(?<! )[([{][!-'*-Z\\^-z|~]+[)\]}])*/gu

const isolate = (run: string, ending: RegExp) => {
  const words = run.replace(ending, '')
  return `\u2066${words}\u2069${run.slice(words.length)}`
}

/** Isolates Latin words, numbers and amounts, so that the Persian text around them keeps its order. */
export function wrapLtrRuns(text: string | null | undefined): string {
  if (!text || text.includes('\u2066')) return text ?? ''
  // What ends a Persian sentence stays out, or it would stand before the last word.
  const ending = /[\u0620-\u06d3]/.test(text) ? /[ .,:]+$/ : / +$/
  return text.replace(ltrRun, (run) => isolate(run, ending))
}

/** From a blank, colon or bracket on, Latin letters and digits with all signs that touch them or stand between them. */
const code = /(?<![^\s:(«])[!-/:-@[-`{-~]{0,20}[A-Za-z0-9](?:[ -~]*[A-Za-z0-9])?[!-~]*/g

/** The same for texts that may hold codes and passwords: in them the signs at both ends count too. */
export const wrapCodes = (text: string) =>
  text.replace(code, (run) => isolate(run, run.includes('(') ? /[ .,:]+$/ : /[ .,:)]+$/))
