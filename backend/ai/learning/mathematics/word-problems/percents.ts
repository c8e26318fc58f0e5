import { type WordProblem, worded } from './word-problem.ts'

/** Parts of a whole, as a percentage, a fraction or a decimal. */
export const percents: readonly WordProblem[] = [
  {
    wordings: [
      String.raw`(?<part>\d+(?:\.\d+)?)(?: (?<thing>\p{L}+))? از (?<whole>\d+(?:\.\d+)?)(?: \k<thing>)? چند ?%`,
      String.raw`چند ?% (?:از )?(?<whole>\d+) می ?ش(?:ه|ود) (?<part>\d+)`,
    ],
    formula: ({ part, whole }) => `${part}/${whole}*100`,
    unit: 'درصد',
  },
  {
    wordings: [String.raw`(?<part>\d+[./]\d+) (?:(?:را |رو )?به %(?: تبدیل)?|چند ?%(?! ?(?:از|عدد|\d)))`],
    formula: ({ part }) => `${part}*100`,
    unit: 'درصد',
  },
  {
    wordings: [worded('{part} ?% [را|رو] به [صورت] کسر [تبدیل]')],
    formula: ({ part }) => (part?.includes('.') ? undefined : `${part}/100`),
    reason: 'درصد یعنی چند تا از صد تا.',
  },
  {
    wordings: [String.raw`(?<whole>\d+)\.(?<rest>\d{1,4}) (?:(?:را |رو )?به (?:صورت )?کسر(?: تبدیل)?|کسرش)`],
    formula: ({ whole, rest = '' }) => `${Number(whole + rest)}/${10 ** rest.length}`,
  },
  {
    wordings: [String.raw`(?<part>\d+\/\d+) (?:چند است |چنده )?(?:را |رو )?به (?:عدد )?اعشار(?:ی)?(?: تبدیل)?`],
    formula: ({ part = '' }) => part,
  },
  {
    wordings: [worded('{share} ?% (?<asked>کمتر|بیشتر) از [عدد] {whole$}')],
    formula: ({ share, asked, whole }) => `${whole}${asked === 'کمتر' ? '-' : '+'}${share}/100*${whole}`,
    reason: 'اول درصد را حساب می‌کنیم، بعد از عدد کم یا به آن اضافه می‌کنیم.',
  },
  {
    wordings: [worded('{share} ?% [از] {of} ?% [از] [عدد] {whole$}')],
    formula: ({ share, of, whole }) => `${share}/100*(${of}/100*${whole})`,
    reason: 'از آخر شروع می‌کنیم: اول درصد عدد، بعد درصد همان حاصل.',
  },
  {
    wordings: [worded('{whole$} [را|رو] {share} ?% (?<way>زیاد|اضافه|بیشتر|کم|کمتر)')],
    formula: ({ share, way = '', whole }) => `${whole}${way.startsWith('کم') ? '-' : '+'}${share}/100*${whole}`,
    reason: 'اول درصد را حساب می‌کنیم، بعد از عدد کم یا به آن اضافه می‌کنیم.',
  },
]
