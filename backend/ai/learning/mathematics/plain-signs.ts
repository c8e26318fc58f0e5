import { latinDigits } from '#backend/core/digits.ts'

const superscripts = '⁰¹²³⁴⁵⁶⁷⁸⁹'

const tex: [RegExp, string][] = [
  [/\\left|\\right|\\[()[\],;! ]|\$/g, ' '],
  [/\\times|\\cdot/g, '*'],
  [/\\div/g, ':'],
  [/\\?sqrt/g, '√'],
]

/** A question in one spelling, with the signs that `readExpression` knows. What it doesn't understand stays in the text. */
export function plainSigns(text: string): string {
  let signs = latinDigits(text.trim())
    .replace(/[\u064b-\u0655\u2066-\u2069\u200e\u200f]/g, '')
    .replace(/\u200c/g, ' ')
    .replace(/[يى]/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/[ةۀ]/g, 'ه')
    .replace(/ؤ/g, 'و')
    .replace(/أ/g, 'ا')
    .replace(/ـ/g, (_, place: number, all: string) => (/\d\s?$/.test(all.slice(0, place)) ? '-' : ''))
    .replace(/٫/g, '.')
    // One word, not two unknowns: «ب.م.م».
    .replace(/(?<!\p{L})([بک])[ .]?م[ .]?م(?!\p{L})/gu, '$1مم')
    .replace(/(?<=\d)٬(?=\d{3})/g, '')
    .replace(/(?<![\d.,])\d{1,3}(?:[,،]\d{3})+(?![\d,،])/g, (whole) => whole.replace(/[,،]/g, ''))
    .replace(/[⁰¹²³⁴-⁹]+/g, (power) => `^(${[...power].map((digit) => superscripts.indexOf(digit)).join('')})`)
    .replace(/[₀-₉]/g, (digit) => String(digit.charCodeAt(0) - 0x2080))
    .replace(/[½¼¾]/g, (part) => ({ '½': '(1/2)', '¼': '(1/4)', '¾': '(3/4)' })[part]!)
    .replace(/(?<=\d\s?)\((1\/2|[13]\/4)\)/g, ' $1')
    // "1.500.000"
    .replace(/(?<![\d.,])\d{1,3}(?:\.\d{3}){2,}(?![\d.,])/g, (whole) => whole.replaceAll('.', ''))
    .toLowerCase()
  for (const [sign, plain] of tex) signs = signs.replace(sign, plain)
  for (let before = ''; before !== signs; ) {
    before = signs
    signs = signs.replace(/\\[dt]?frac\s*\{([^{}]*)\}\s*\{([^{}]*)\}/g, '(($1)/($2))')
    // Other braces only once there is no fraction left that they belong to.
    if (before === signs) signs = signs.replace(/\{([^{}]*)\}/g, '($1)')
  }
  return (
    signs
      .replace(/^\s*[•▪●◦*]\s/gm, '')
      .replace(/[×·∙⋅∗•✕✖]/g, '*')
      .replace(/[÷➗]/g, ':')
      .replace(/➕/g, '+')
      .replace(/[−–—‒➖]/g, '-')
      .replace(/؟/g, '?')
      .replace(/٪/g, '%')
      .replace(/[□⬜…]|\.{3,}|_{2,}/g, '?')
      .replace(/[\p{Extended_Pictographic}\p{Emoji_Modifier}]|\u200d|\ufe0f/gu, ' ')
      .replace(/\[/g, '(')
      .replace(/\]/g, ')')
      // "1/2 / 3/4" divides one fraction by another.
      .replace(/(?<=\d\/\d+) \/ (?=\d)|(?<=\d) \/ (?=\d+\/\d)/g, ' : ')
      // Lines are separate, unless one goes on with the other's formula.
      .replace(/(?<![-+*/:^=(])\s*\n\s*(?![-+*/:^=)])/g, ' ; ')
      .replace(/\s+/g, ' ')
      .replace(/(?<=\d) (?=[،,] ?[\d?])/g, '')
  )
}
