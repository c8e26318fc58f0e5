import { reworded, type Wording } from './reworded.ts'

const nested: Wording[] = [
  [/\\[dt]?frac\{([^{}]*)\}\{([^{}]*)\}/g, ' $1 بر $2 '],
  [/\\sqrt\{([^{}]*)\}/g, ' رادیکال $1 '],
  [/\^\{([^{}]*)\}|\^(\w)/g, ' به توان $1$2 '],
]

const signs: Wording[] = [
  [/\\times|\\cdot|×/g, ' ضرب در '],
  [/\\div|÷/g, ' تقسیم بر '],
  [/\\approx|≈/g, ' تقریباً '],
  [/\\pm/g, ' مثبت و منفی '],
  [/=/g, ' مساوی '],
  [/\+/g, ' به‌علاوهٔ '],
  [/(?<=[a-z\d)]\s*)[-−]/gi, ' منهای '],
  [/[-−]/g, ' منفی '],
  [/\\[a-z]*|[{}]/gi, ' '],
  [/\s+/g, ' '],
]

/** What stands between two dollars is a formula, unless it is a text with prices. */
export const spokenFormulas = (text: string): string =>
  text.replace(/\$\$?([^$\n]+)\$\$?/g, (whole, formula: string) =>
    /[\\^=]/.test(formula) && !/\p{Script=Arabic}{2}/u.test(formula) ? inWords(formula) : whole,
  )

function inWords(formula: string): string {
  let text = formula
  for (let before = ''; before !== text; ) {
    before = text
    text = reworded(text, nested)
  }
  return reworded(text, signs).trim()
}
