/** Where a group or a class that begins here ends. */
function endOf(pattern: string, start: number): number {
  let [depth, isInClass] = [0, false]
  for (let at = start; at < pattern.length; at += 1) {
    const sign = pattern[at]
    if (sign === '\\') at += 1
    else if (isInClass) {
      if (sign === ']') {
        isInClass = false
        if (depth === 0) return at + 1
      }
    } else if (sign === '[') isInClass = true
    else if (sign === '(') depth += 1
    else if (sign === ')' && --depth === 0) return at + 1
  }
  return pattern.length
}

function alternativesOf(pattern: string): string[] {
  const parts: string[] = []
  let start = 0
  for (let at = 0; at < pattern.length; at += 1) {
    if (pattern[at] === '\\') at += 1
    else if (pattern[at] === '(' || pattern[at] === '[') at = endOf(pattern, at) - 1
    else if (pattern[at] === '|') {
      parts.push(pattern.slice(start, at))
      start = at + 1
    }
  }
  return [...parts, pattern.slice(start)]
}

const shortest = (words: readonly string[]) => Math.min(...words.map(({ length }) => length))

/**
 * Words of which a text must have one before it can match. To look for them takes no time, to prepare hundreds of
 * patterns for the first question would take half a second.
 */
export function neededWords(pattern: string): string[] {
  const alternatives = alternativesOf(pattern)
  if (alternatives.length > 1) return alternatives.flatMap(neededWords)
  let best = ['']
  let run = ''
  const offer = (words: string[]) => {
    if (shortest(words) > shortest(best)) best = words
  }
  for (let at = 0; at < pattern.length; ) {
    const sign = pattern[at]!
    const isLetter = /[\p{L}\d %]/u.test(sign)
    // "\\d", "\\p{L}", "\\k<name>"
    const [escaped = ''] = sign === '\\' ? /^\\(?:p\{\w+\}|k<\w+>|.)/.exec(pattern.slice(at))! : []
    const end = sign === '(' || sign === '[' ? endOf(pattern, at) : at + (escaped.length || 1)
    const often = /^(?:[?*+]|\{\d+(?:,\d*)?\})\??/.exec(pattern.slice(end))?.[0] ?? ''
    const isOptional = /^(?:[?*]|\{0)/.test(often)
    if (isLetter && !often) run += sign
    else {
      offer([run])
      run = ''
      const [, kind = '', inside = ''] =
        sign === '(' ? /^\((\?(?:<\w+>|<?[=!]|:))?(.*)\)$/s.exec(pattern.slice(at, end))! : []
      if (sign === '(' && !isOptional && !/[=!]$/.test(kind)) offer(neededWords(inside))
    }
    at = end + often.length
  }
  offer([run])
  return best
}
