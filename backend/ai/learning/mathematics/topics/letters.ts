import { areSame, factorsTex, readTerms, termsTex } from '../several-letters.ts'
import { worded } from '../word-problems/word-problem.ts'
import { formula, type Topic } from './topic.ts'

const expression = formula('formula')
// «sin²x» is no product.
const hasSeveral = (signs = '') => !/sin|cos|tan|cot|log|ln/.test(signs) && new Set(signs.match(/[a-z]/g)).size > 1
const asWritten = (signs = '') =>
  signs
    .replace(/\s/g, '')
    .replace(/\^\(?(\d+)\)?/g, '^{$1}')
    .replace(/(?<=[^(])[-+]/g, ' $& ')
    .replaceAll('*', ' \\times ')

/** What several letters come to: (a + b)² and its like. */
export const severalLetters: readonly Topic[] = [
  {
    wordings: [
      `${worded('(فاکتور [گیری]|تجزیه) [بگیرید|بگیر|کنید|کن] [از] [عبارت]')}[: ]*${expression}`,
      `(?:از )?${expression} ${worded('(را|رو)? (فاکتور|تجزیه|فاکتور‌گیری)')}`,
    ],
    solve({ formula: signs }) {
      const terms = hasSeveral(signs) ? readTerms(signs!) : undefined
      const answer = terms && factorsTex(terms)
      const back = answer && readTerms(answer.replace(/\^\{(\d+)\}/g, '^$1'))
      if (!terms || !answer || !back || !areSame(back, terms)) return undefined
      return {
        label: 'تجزیهٔ عبارت',
        question: `$${asWritten(signs)}$ را تجزیه کنید.`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'نوشتن به شکل ضرب',
            text: `$${termsTex(terms)} = ${answer}$`,
            hint: 'اول عامل مشترک را بیرون بیاورید؛ بعد ببینید یکی از اتحادها پیدا می‌شود یا نه.',
          },
        ],
        concept: 'اتحاد مزدوج: $a^{2} - b^{2} = (a - b)(a + b)$؛ مربع دوجمله‌ای: $a^{2} + 2ab + b^{2} = (a + b)^{2}$.',
        method: 'باز کردن دوبارهٔ پرانتزها',
        check: 'پرانتزها دوباره باز شدند و همان عبارت به دست آمد.',
      }
    },
  },
  {
    wordings: [
      `${worded('(ساده|باز|بسط|اتحاد|حاصل اتحاد|حاصل|حاصل‌ضرب) [کنید|کن|بدهید|بده|دهید] [عبارت|اتحاد|پرانتز]')}[: ]*${expression}`,
      `${expression} ${worded('(را|رو)? (ساده|باز|بسط)')}`,
      `^${expression}$`,
      expression,
    ],
    solve({ formula: signs }) {
      const terms = hasSeveral(signs) || /\/ ?\(?\d*[a-z]/.test(signs ?? '') ? readTerms(signs!) : undefined
      if (!terms || !/[-+*(^/]/.test(signs!)) return undefined
      const answer = termsTex(terms)
      // With numbers in the letters' places both have to come to the same.
      const places: Record<string, number> = Object.fromEntries(
        [...new Set(signs!.match(/[a-z]/g))].map((letter, at) => [letter, at + 2]),
      )
      const inserted = readTerms(signs!.replace(/[a-z]/g, (letter) => `(${places[letter]})`))
      const result = [...terms].reduce(
        (all, [letters, factor]) =>
          all + [...letters].reduce((value, letter) => value * places[letter]!, factor.valueOf()),
        0,
      )
      if (!inserted || Math.abs((inserted.get('')?.valueOf() ?? 0) - result) > 1e-6) return undefined
      if (answer.replace(/\s/g, '') === asWritten(signs).replace(/\s/g, '')) return undefined
      return {
        label: 'ساده کردن عبارت',
        question: `$${asWritten(signs)}$ را ساده کنید.`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'باز کردن پرانتزها و جمع جمله‌های مشابه',
            text: `$${asWritten(signs)} = ${answer}$`,
            hint: 'هر جمله را در هر جملهٔ پرانتز دیگر ضرب کنید، بعد جمله‌هایی را که حرف‌هایشان یکی است جمع کنید.',
          },
        ],
        concept: 'فقط جمله‌هایی با هم جمع می‌شوند که حرف‌ها و توان‌هایشان یکی است.',
        mistakes: ['فراموش کردن جملهٔ وسط: $(a + b)^{2}$ برابر $a^{2} + b^{2}$ نیست.'],
        method: 'جای‌گذاری عدد',
        check: 'به جای حرف‌ها عدد گذاشته شد و هر دو عبارت برابر شدند.',
      }
    },
  },
]
