import { latinDigits } from '#backend/core/digits.ts'

const superscripts = '⁰¹²³⁴⁵⁶⁷⁸⁹'

const tex: [RegExp, string][] = [
  [/\\left|\\right|\\[()[\],;! ]|\$/g, ' '],
  [/\\times|\\cdot/g, '*'],
  [/\\div/g, ':'],
  [/\\?sqrt/g, '√'],
]

/** Longer ones first. */
const signWords: [RegExp, string][] = [
  [/ضرب‌? ?در/g, '*'],
  [/تقسیم بر/g, ':'],
  [/به‌? ?علاوه(?:‌?ی)?|به‌? ?اضافه(?:‌?ی)?/g, '+'],
  [/منها(?:ی)?/g, '-'],
  [/به توان/g, '^'],
  [/(?:مساوی|برابر)(?: است)? (?:با|است با)|مساوی(?: است)?/g, '='],
  [/رادیکال|جذر/g, '√'],
  [/ایکس/g, 'x'],
  [/درصد|٪/g, '%'],
  [/(?<=\d)\s*در\s*(?=\d)/g, '*'],
]

/** A question with the signs that `readExpression` knows. What it doesn't understand stays in the text. */
export function plainSigns(text: string, notes: string[]): string {
  let signs = latinDigits(text.trim())
    .replace(/[\u064b-\u0655\u2066-\u2069\u200e\u200f]/g, '')
    .replace(/[يى]/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/[ةۀ]/g, 'ه')
    .replace(/٫/g, '.')
    .replace(/(?<=\d)٬(?=\d{3})/g, '')
    .replace(/(?<![\d.,])\d{1,3}(?:,\d{3})+(?![\d,])/g, (whole) => whole.replaceAll(',', ''))
    .replace(/[⁰¹²³⁴-⁹]+/g, (power) => `^(${[...power].map((digit) => superscripts.indexOf(digit)).join('')})`)
    .replace(/(?<![\d.]\s*)[½¼¾]/g, (part) => ({ '½': '(1/2)', '¼': '(1/4)', '¾': '(3/4)' })[part]!)
    .toLowerCase()
  for (const [sign, plain] of tex) signs = signs.replace(sign, plain)
  for (let before = ''; before !== signs; ) {
    before = signs
    signs = signs.replace(/\\[dt]?frac\s*\{([^{}]*)\}\s*\{([^{}]*)\}/g, '(($1)/($2))')
    // Other braces only once there is no fraction left that they belong to.
    if (before === signs) signs = signs.replace(/\{([^{}]*)\}/g, '($1)')
  }
  signs = signs
    .replace(/[×·∙⋅∗•✕]/g, '*')
    .replace(/÷/g, ':')
    .replace(/[−–—‒]/g, '-')
    .replace(/؟/g, '?')
    .replace(/[□⬜…]|\.{3,}|_{2,}/g, '?')
    .replace(/\[/g, '(')
    .replace(/\]/g, ')')
  for (const [word, sign] of signWords) signs = signs.replace(word, sign)
  signs = signs
    // "20% of 350", and nothing else: what a percentage after a plus means is anyone's guess.
    .replace(/^(\D*)(\d+(?:\.\d+)?)\s*%\s*(?:از |عدد )?\s*(\d+(?:\.\d+)?)(?![\d.]|\s*[-+*/:^%])/, '$1$2/100*$3')
    // Lines are separate, unless one goes on with the other's formula.
    .replace(/(?<![-+*/:^=(])\s*\n\s*(?![-+*/:^=)])/g, ' ; ')
    .replace(/\s+/g, ' ')
  return withPowersAndTimes(signs, notes)
}

/** An "x" between numbers is a times sign, a number behind an "x" its power: as it is typed, and as photos are read. */
function withPowersAndTimes(signs: string, notes: string[]): string {
  const letters = signs.match(/x/g)?.length ?? 0
  const between = signs.match(/(?<=\d\s*)x(?=\s*\d)/g)?.length ?? 0
  const isEquation = /=\s*[^\s?=]/.test(signs)
  if (letters > 0 && letters === between && !isEquation) return signs.replaceAll('x', '*')
  // "3x2 = 12" may be either.
  if (letters === between) return signs
  const withPowers = signs.replace(/x([23])(?![\d.x(])/g, 'x^$1')
  if (withPowers !== signs) notes.push('x2 را x به توان ۲ خواندیم.')
  return withPowers
}
