/** A formula lifted out of a text, without its delimiters. */
interface ProtectedSegment {
  readonly content: string
  /** On a line of its own rather than inside the sentence. */
  readonly display: boolean
}

interface ProtectedText {
  /** Each formula is replaced by U+E000, its index and U+E001. */
  readonly text: string
  readonly segments: readonly ProtectedSegment[]
}

export const segmentMarkerPattern = /\ue000(\d+)\ue001/g

interface Span extends ProtectedSegment {
  readonly end: number
}

/**
 * Takes the formulas out of a Markdown text, so that its parser leaves them whole.
 * Dollars also mean money: unless `permissive`, a single pair counts only around what looks like mathematics.
 */
export function protectLtrSegments(text: string, { permissive = false } = {}): ProtectedText {
  const segments: ProtectedSegment[] = []
  const lines = text.split('\n').map((line) => {
    if (!/\$|\\[([]/.test(line) || looksLikeJsonLine(line)) return line
    let copied = ''
    let from = 0
    for (let at = 0; at < line.length; ) {
      // What a backslash takes out opens nothing; the brackets behind one do.
      if (line[at] === '\\' && !/[([]/.test(line.charAt(at + 1))) {
        at += 2
        continue
      }
      if (line[at] === '`') {
        const codeEnd = line.indexOf('`', at + 1)
        at = codeEnd < 0 ? line.length : codeEnd + 1
        continue
      }
      const amountEnd = permissive ? undefined : endOfAmount(line, at)
      if (amountEnd !== undefined) {
        at = amountEnd
        continue
      }
      const span = spanAt(line, at, permissive)
      if (span) {
        copied += `${line.slice(from, at)}\ue000${segments.length}\ue001`
        segments.push({ content: span.content, display: span.display })
        from = span.end
        at = span.end
      } else {
        at += line.startsWith('$$', at) ? 2 : 1
      }
    }
    return copied + line.slice(from)
  })
  return { text: lines.join('\n'), segments }
}

function isEscaped(line: string, at: number): boolean {
  let backslashes = 0
  while (line[at - 1 - backslashes] === '\\') backslashes++
  return backslashes % 2 === 1
}

const delimiters = [
  { open: '\\(', close: '\\)', display: false },
  { open: '\\[', close: '\\]', display: true },
  { open: '$$', close: '$$', display: true },
]

function spanAt(line: string, at: number, permissive: boolean): Span | undefined {
  const pair = delimiters.find(({ open }) => line.startsWith(open, at))
  if (!pair) return line[at] === '$' ? dollarSpan(line, at, permissive) : undefined
  let close = line.indexOf(pair.close, at + 2)
  while (close >= 0 && isEscaped(line, close)) close = line.indexOf(pair.close, close + 1)
  const content = line.slice(at + 2, Math.max(close, 0)).trim()
  return content ? { content, display: pair.display, end: close + 2 } : undefined
}

/** No formula holds so many dollars, and to look further would take seconds in a long line of prices. */
const mostDollarsWithin = 40

function dollarSpan(line: string, open: number, permissive: boolean): Span | undefined {
  let close = open
  for (let passed = 0; passed <= mostDollarsWithin; passed++) {
    close = line.indexOf('$', close + 1)
    if (close < 0) return undefined
    if (isEscaped(line, close) || line[close + 1] === '$' || line[close - 1] === '$') continue
    const content = line.slice(open + 1, close)
    if (permissive ? content.trim() : looksLikeInlineMath(content, line, open, close)) {
      return { content: content.trim(), display: false, end: close + 1 }
    }
  }
  return undefined
}

const amount = String.raw`\s*\d+(?:[.,]\d+)?(?:\s*(?:USD|IRR|تومان|دلار))?\s*`
const plainAmount = new RegExp(`^${amount}$`, 'i')
const amountInDollars = new RegExp(String.raw`\$${amount}\$(?!\$)`, 'iy')

/** Where a lone number between two dollars ends: the second one must not open a formula with the words after it. */
function endOfAmount(line: string, at: number): number | undefined {
  amountInDollars.lastIndex = at
  return amountInDollars.test(line) ? amountInDollars.lastIndex : undefined
}
const mathToken = /\\[A-Za-z]+|[_^=<>+\-*/()[\]{}]|[∑∏∫√∞≈≠≤≥±×÷∂∇]/
const identifier = /^[A-Za-zΑ-Ωα-ω][A-Za-z0-9Α-Ωα-ω]*$/
/** A sentence between two prices; only `\\text{…}` may hold Persian in a formula. */
const persianWords = /[\u0620-\u064a\u066e-\u06d3]/
const letterBesideDigit = /\d[A-Za-zΑ-Ωα-ω]|[A-Za-zΑ-Ωα-ω]\d/

/** Whether what stands between two dollars of a line is a formula rather than a price or plain words. */
function looksLikeInlineMath(between: string, line: string, open: number, close: number): boolean {
  const content = between.trim()
  if (!content || plainAmount.test(content)) return false
  const touchesPrice = /[A-Za-z0-9]/.test(line.charAt(open - 1)) || /\d/.test(line.charAt(close + 1))
  if (/^\d/.test(content) && touchesPrice) return false
  if (mathToken.test(content)) return !persianWords.test(content.replace(/\\text\{[^{}]*\}/g, ''))
  return !/\s/.test(content) && (identifier.test(content) || letterBesideDigit.test(content))
}

function looksLikeJsonLine(line: string): boolean {
  const text = line.trim()
  if (text.startsWith('{') && text.endsWith('}')) return text.includes('":')
  return text.startsWith('[{') && text.endsWith('}]')
}
