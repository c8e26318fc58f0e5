/**
 * Signs that stand in hardly any name belong to a run only between two of its letters: "P@ss!word", "Windows(10)".
 * What is quoted behind its words belongs to them.
 */
const ltrRun =
  /(?:(?<![^\s(«:])[@#+])?[\p{Script=Latin}0-9$€£¥₿](?:[\p{Script=Latin}0-9$€£¥₿.,:/+%×\-_@#&*'’ ]|(?<! )[!?=~^|\\;"<>]+(?=[\p{Script=Latin}0-9$€£¥₿])|(?<! )[([{][!-'*-Z\\^-z|~]+[)\]}]|(?<= )"[ !#-~]+")*/gu

/** They turn what stands behind them around too, where a name ends without its closing mark. */
const embeddings = /[\u202a-\u202e]/g

const isolate = (run: string, ending: RegExp) => {
  const words = run.replace(ending, '')
  return `\u2066${words}\u2069${run.slice(words.length)}`
}

/** Isolates Latin words, numbers and amounts, so that the Persian text around them keeps its order. */
export function wrapLtrRuns(text: string | null | undefined): string {
  if (!text) return ''
  const plain = text.replace(embeddings, '')
  if (plain.includes('\u2066')) return plain
  // What ends a Persian sentence stays out, or it would stand before the last word.
  const ending = /[\u0620-\u06d3]/.test(plain) ? /[ .,:]+$/ : / +$/
  return plain.replace(ltrRun, (run) => isolate(run, ending))
}

/** From a blank, colon or bracket on, Latin letters and digits with all signs that touch them or stand between them. */
const code = /(?<![^\s:(«])[!-/:-@[-`{-~]{0,20}[A-Za-z0-9](?:[ -~]*[A-Za-z0-9])?[!-~]*/g

/** The same for texts that may hold codes and passwords: in them the signs at both ends count too. */
export const wrapCodes = (text: string) =>
  text.replace(embeddings, '').replace(code, (run) => isolate(run, run.includes('(') ? /[ .,:]+$/ : /[ .,:)]+$/))
