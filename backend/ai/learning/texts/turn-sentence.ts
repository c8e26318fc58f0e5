const persianEnds: [RegExp, string][] = [
  [/(?<=\s)نیستند$/, 'هستند'],
  [/(?<=\s)نیست$/, 'است'],
  [/(?<=\s)ندارد$/, 'دارد'],
  [/(?<=\s)ندارند$/, 'دارند'],
  [/(?<=\s)نمی(?=‌|\s)(?=\S*$)/, 'می'],
  [/(?<=\s)می(?=‌\S+$)/, 'نمی'],
  [/(?<=\s)(\S+ه) است$/, '$1 نیست'],
  [/(?<=\s)است$/, 'نیست'],
  [/(?<=\s)هستند$/, 'نیستند'],
  [/(?<=\S)‌اند$/, ' نیستند'],
  [/(?<=\s)دارد$/, 'ندارد'],
  [/(?<=\s)دارند$/, 'ندارند'],
  [/(?<=\s)(بود|بودند|شد|شدند|کرد|کردند|داشت|داشتند|گرفت|گرفتند|رسید|داد|دادند|یافت|ساخت|ساختند|نوشت|برد)$/, 'ن$1'],
]

const englishMiddles: [RegExp, string][] = [
  [/\b(is|are|was|were|can|will|must|has to) not\b/, '$1'],
  [/\b(is|are|was|were|can|will)\b(?! not)/, '$1 not'],
]

/** Words that leave a sentence true, or half true, when its verb is turned round. */
const slippery =
  /(?:^|\s)(?:اگر|شاید|ممکن|گاهی|بعضی|برخی|بیشتر|معمولا|معمولاً|فقط|تنها|هیچ|یا|نه|some|maybe|sometimes|often|usually|only|or|if|no|never)(?=\s|$)/i

/** The opposite of a plain sentence: in Persian the verb stands at the end. Nothing where that isn't sure to be wrong. */
export function turned(sentence: string): string | undefined {
  const text = sentence.trim().replace(/[.؟!]$/, '')
  if (slippery.test(text) || /[؟?]$/.test(sentence)) return undefined
  for (const [pattern, opposite] of /\p{Script=Arabic}/u.test(text) ? persianEnds : englishMiddles) {
    if (pattern.test(text)) return text.replace(pattern, opposite)
  }
  return undefined
}
