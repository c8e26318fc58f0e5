import { unitOf, type WordProblem, worded } from './word-problem.ts'

const number = '(سن من|سنم|پول من|پولم|عددی|1 عدد|یه عدد|آن|اون)'
const makes = '(مساوی|برابر|برابر با|مساوی با|می‌شود|می‌شه|شده|شده است|می‌باشد|هست|است|شد)'
const which = '[است|باشد|باشه|می‌شود|می‌شه|شود|بشه|هست] [آن|اون|این|من] [عدد|چند سالمه|چند سال دارم|چند سالم است] [را|رو]'
const plus = '(بعلاوه|به علاوه|به‌اضافه|به‌اضافه ی|با)'
const find = '[1] (عددی|عدد) [را|رو] [پیدا (کن|کنید)|بیابید] [که]'
const named = 'عدد خواسته‌شده را $x$ نامیدیم.'

/** Riddles about a single number: "سه برابر عددی به‌علاوهٔ ۵ مساوی ۲۶ است". */
const riddles: [wordings: string[], formula: string][] = [
  [[`[اگر|اگه] از عددی {a} [تا|واحد] کم (کنیم|کنم|شود) [حاصل] [می‌شود|می‌شه] {b} ${which}`], 'x-a=b'],
  [
    [
      `[اگر|اگه] به عددی {a} [تا|واحد] اضافه (کنیم|کنم|شود) [حاصل] [می‌شود|می‌شه] {b} ${which}`,
      '(کدام|چه) (عدد|عددی) [را|رو] (با|به) {a} (جمع|اضافه) (کنیم|کنم) تا {b} [شود|بشه|به دست آید]',
      '{a} (به‌علاوه|بعلاوه|به اضافه|\\+) (چند|چه عددی) (می‌شود|می‌شه|مساوی|برابر) {b}',
    ],
    'a+x=b',
  ],
  [['{a} منهای (چند|چه عددی) (می‌شود|می‌شه|مساوی|برابر) {b}'], 'a-x=b'],
  [['{a} (ضربدر|ضرب در) (چند|چه عددی) (می‌شود|می‌شه|مساوی|برابر) {b}', 'چند برابر {a} (می‌شود|می‌شه|برابر) {b}'], 'a*x=b'],
]

const aged = '(ساله|سالمه|سالشه|سال دارد|سال داره|سال دارم|سال سن دارد|سالم است|سالش است|سالم|سالش)'

export const unknownNumbers: readonly WordProblem[] = [
  {
    wordings: [
      worded(
        '{times} برابر (?<thing>سن|پول|وزن) (?<who>\\p{L}{2,}) {result$} [سال|کیلو] [است|ه|می‌شود] [(سن|پول|وزن)] \\k<who> (چند|چقدر) [سال|ساله|سالش|کیلو|تومان|پول] [است|ه|دارد|داره]',
      ),
    ],
    formula: ({ times, result }) => `${result}:${times}`,
    reason: 'مقدار معلوم چند برابر آن است؛ پس بر همان عدد تقسیم می‌کنیم.',
    unit: (found) => ({ سن: 'سال', وزن: 'کیلوگرم' })[found.thing!] ?? unitOf(found),
  },
  {
    wordings: [
      `~ {age} ${aged} [است|ه|هستم] [و] {years} سال (?<side>دیگر|دیگه|بعد|پیش|قبل) ~ چند ${aged} [است|ه|بود|می‌شود|می‌شه|خواهد بود|خواهد شد|بودم|می‌شم|می‌شوم|بوده]`,
      `~ {age} ${aged} [است|ه|هستم] [و] {years} سال (?<side>دیگر|دیگه|بعد|پیش|قبل) ~ چند سال (دارد|داره|دارم|خواهد داشت|داشت|داشتم)`,
    ].map(worded),
    formula: ({ age, years, side = '' }) => `${age}${/پیش|قبل/.test(side) ? '-' : '+'}${years}`,
    reason: ({ side = '' }) =>
      /پیش|قبل/.test(side) ? 'سال‌های گذشته را از سن کم می‌کنیم.' : 'سال‌ها را به سن اضافه می‌کنیم.',
    unit: 'سال',
  },
  {
    wordings: [
      worded(
        `[اگر|اگه] (از|به) {times} برابر [ی] ${number} {more} [تا|واحد] (?<way>کم|اضافه) (کنیم|کنم|شود|بشه) [حاصل] [می‌شود|می‌شه] {result} ${which}`,
      ),
    ],
    formula: ({ times, more, way, result }) => `${times}*x${way === 'کم' ? '-' : '+'}${more}=${result}`,
    reason: named,
  },
  ...riddles.map(
    ([wordings, formula]): WordProblem => ({
      wordings: wordings.map(worded),
      formula: ({ a, b }) => formula.replace('a', a!).replace('b', b!),
      reason: named,
    }),
  ),
  {
    wordings: [worded('{b} چند برابر {a} [است|ه|می‌شود]')],
    formula: ({ a, b }) => `${b}:${a}`,
    reason: 'عدد بزرگ‌تر را بر عدد کوچک‌تر تقسیم می‌کنیم.',
  },
  {
    wordings: [
      `{times} برابر [ی] ${number} ${plus} {more} ${makes} {result} ${which}`,
      `${find} {times} برابر‌(ش|آن) ${plus} {more} ${makes} {result} ${which}`,
    ].map(worded),
    formula: ({ times, more, result }) => `${times}*x+${more}=${result}`,
    reason: named,
  },
  {
    wordings: [
      `{times} برابر [ی] ${number} منهای {less} ${makes} {result} ${which}`,
      `${find} {times} برابر‌(ش|آن) منهای {less} ${makes} {result} ${which}`,
    ].map(worded),
    formula: ({ times, less, result }) => `${times}*x-${less}=${result}`,
    reason: named,
  },
  {
    wordings: [
      `{share} ?% [از] (چه عددی|کدام عدد|چه مقداری) [می‌شود|می‌شه|برابر [با]] {result} [می‌شود|می‌شه|است|ه]`,
      `{share} ?% [از] ${number} ${makes} {result}`,
      `{share} ?% [از] ${number} {result} ${which}`,
    ].map(worded),
    formula: ({ share, result }) => `${share}/100*x=${result}`,
    reason: named,
  },
  {
    wordings: [
      `(?<part>\\d+\\/\\d+) [از] ${number} {result} ${which}`,
      `{times} برابر ${number} {result} ${which}`,
    ].map(worded),
    formula: ({ part, times, result }) => `${part ?? times}*x=${result}`,
    reason: named,
  },
]
