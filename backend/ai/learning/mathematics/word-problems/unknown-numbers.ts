import { type WordProblem, worded } from './word-problem.ts'

const number = '(عددی|1 عدد|یه عدد|آن|اون)'
const makes = '(مساوی|برابر|برابر با|مساوی با|می‌شود|می‌شه|شده|شده است|می‌باشد|هست|است)'
const which = '[است|باشد|باشه|می‌شود|می‌شه|شود|بشه|هست] [آن|اون|این] [عدد] [را|رو]'
const plus = '(بعلاوه|به علاوه|به‌اضافه|به‌اضافه ی|با)'
const find = '[1] (عددی|عدد) [را|رو] [پیدا (کن|کنید)|بیابید] [که]'
const named = 'عدد خواسته‌شده را $x$ نامیدیم.'

/** Riddles about a single number: "سه برابر عددی به‌علاوهٔ ۵ مساوی ۲۶ است". */
export const unknownNumbers: readonly WordProblem[] = [
  {
    wordings: [
      `{times} برابر [ی] ${number} ${plus} {more} ${makes} {result} ${which}`,
      `${find} {times} برابر‌(ش|آن) ${plus} {more} ${makes} {result} ${which}`,
    ].map(worded),
    formula: ({ times, more, result }) => `${times}*x+${more}=${result}`,
    notes: () => [named],
  },
  {
    wordings: [
      `{times} برابر [ی] ${number} منهای {less} ${makes} {result} ${which}`,
      `${find} {times} برابر‌(ش|آن) منهای {less} ${makes} {result} ${which}`,
    ].map(worded),
    formula: ({ times, less, result }) => `${times}*x-${less}=${result}`,
    notes: () => [named],
  },
  {
    wordings: [`{share} ?% [از] ${number} ${makes} {result}`, `{share} ?% [از] ${number} {result} ${which}`].map(
      worded,
    ),
    formula: ({ share, result }) => `${share}/100*x=${result}`,
    notes: () => [named],
  },
  {
    wordings: [
      worded(
        `~ {age} (سال|ساله|تومان|تومن|کیلو|متر) [است|ه|دارد|سن دارد] (?<other>\\p{L}{2,}) {times} برابر (او|آن|اون|این|${String.raw`\p{L}{2,}`}) [سن|پول|وزن] [دارد|داره|است|ه] \\k<other> (چند|چقدر) [ساله|سال|سالش|تومان|تومن|کیلو|متر|پول] [دارد|داره|سن دارد]`,
      ),
    ],
    formula: ({ age, times }) => `${times}*${age}`,
    notes: () => [],
  },
  {
    wordings: [
      `(?<part>\\d+\\/\\d+) [از] ${number} {result} ${which}`,
      `{times} برابر ${number} {result} ${which}`,
    ].map(worded),
    formula: ({ part, times, result }) => `${part ?? times}*x=${result}`,
    notes: () => [named],
  },
]
