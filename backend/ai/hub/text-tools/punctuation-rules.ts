import type { Correction } from './spelling-rules.ts'

const latinMarks = new Map([
  [',', '،'],
  [';', '؛'],
  ['?', '؟'],
])

/** The first of two, the third …: «گفت "بیا"», but «۲۴"» */
export const quotationMarks: Correction[] = [
  {
    pattern: /(?<![\d۰-۹])"(?<=^(?:[^"\n]*"[^"\n]*")*[^"\n]*") *(?=[^"\n]*\p{Script=Arabic}[^"\n]*")/gmu,
    correct: () => '«',
  },
  {
    pattern: /(?<=\S) *"(?<=^(?:[^"\n]*"[^"\n]*")*[^"\n]*(?<![\d۰-۹])"[^"\n]*\p{Script=Arabic}[^"\n]*")/gmu,
    correct: () => '»',
  },
]

export const punctuationRules: Correction[] = [
  // «،،،», «؟؟», «!!!», but «...»
  { pattern: /([،,])(?: ?[،,])+ ?(?=(\p{L})?)/gu, correct: (_, _mark, next) => `،${next ? ' ' : ''}` },
  { pattern: / *[؟?](?: ?[؟?])+(?=(\p{L})?)/gu, correct: (_, next) => `؟${next ? ' ' : ''}` },
  { pattern: / *!{2,}(?=(\p{L})?)/gu, correct: (_, next) => `!${next ? ' ' : ''}` },
  { pattern: /(?<=\p{L} ?)(?<!\.)\.\.(?!\.)/gu, correct: () => '.' },
  {
    // «۳۴۰,۰۰۰» stays.
    pattern:
      /(?<=[\p{Script=Arabic}\d»)]) *([,;?])(?!(?<=[۰-۹],)[۰-۹])(?=(\p{Script=Arabic}{2})?)(?=\s|$|\p{Script=Arabic}{2})/gu,
    correct: (_, mark, next) => latinMarks.get(mark!)! + (next ? ' ' : ''),
  },
  // «گرفتم .لطفاً»
  {
    pattern: /(?<=\p{Script=Arabic}) +([.!])(?=\p{Script=Arabic}{2})/gu,
    correct: (_, mark) => `${mark} `,
  },
  { pattern: /(?<=\S) +([،؛؟!.:])(?![\p{L}\d۰-۹)(])/gu, correct: (_, mark) => mark! },
  // «هستم،۲۸ ساله», «آرد ،۱ پیمانه», but «۲،۵»
  { pattern: / *([،؛؟])(?=\p{L}|(?<=\p{L} *.)[\d۰-۹])/gu, correct: (_, mark) => `${mark} ` },
  {
    // «۱۸:۳۰» and «۱۲.۵» stay.
    pattern: /(?<=\p{Script=Arabic}{2})(?!(?<=[۰-۹]).[۰-۹])([.!:])(?=["«]?\p{Script=Arabic})/gu,
    correct: (_, mark) => `${mark} `,
  },
  // «( متن )»
  { pattern: /([(«]) +(?=\S)/gu, correct: (_, mark) => mark! },
  { pattern: /(?<=\S) +([)»])/gu, correct: (_, mark) => mark! },
  { pattern: /(?<=[\p{L}\p{M}])[(«](?=\p{Script=Arabic})/gu, correct: (mark) => ` ${mark}` },
  { pattern: /(?<=\p{Script=Arabic})[)»](?!ها)(?=\p{Script=Arabic})/gu, correct: (mark) => `${mark} ` },
]
