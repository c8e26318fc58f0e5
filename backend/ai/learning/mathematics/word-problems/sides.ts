import { inUnit, type WordProblem, worded } from './word-problem.ts'

const length = '(?:سانتی ?متر|سانت|میلی ?متر|متر)'
const is = '[است|هست|باشد|باشه|ه] [طول|اندازه] [ی]'
const its = '(ش|آن|مربع|اش)?'

/** From an area or a perimeter back to a side. */
export const sides: readonly WordProblem[] = [
  {
    wordings: [worded(`مساحت [1] مربعی? {area} [(?<unit>${length}) مربع] ${is} ضلع‌${its} [چند \\k<unit>]`)],
    formula: ({ area }) => `√${area}`,
    notes: (found) => ['ضلع مربع جذر مساحت آن است.', ...inUnit(found)],
  },
  {
    wordings: [worded(`محیط [1] مربعی? {round} [(?<unit>${length})] ${is} ضلع‌${its} [چند \\k<unit>]`)],
    formula: ({ round }) => `${round}:4`,
    notes: (found) => ['هر چهار ضلع مربع برابرند.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `محیط [1] مستطیلی? {round} [(?<unit>${length})] [است] و (?<known>طول|عرض)‌(ش|آن)? {side} [\\k<unit>] [است|هست|باشد|ه] (?<asked>طول|عرض)‌(ش|آن)? [چند \\k<unit>]`,
      ),
    ],
    formula: ({ round, side, known, asked }) => (known === asked ? undefined : `${round}:2-${side}`),
    notes: (found) => ['طول و عرض با هم نصف محیط هستند.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `مساحت [1] مستطیلی? {area} [(?<unit>${length}) مربع] [است] و (?<known>طول|عرض)‌(ش|آن)? {side} [\\k<unit>] [است|هست|باشد|ه] (?<asked>طول|عرض)‌(ش|آن)? [چند \\k<unit>]`,
      ),
    ],
    formula: ({ area, side, known, asked }) => (known === asked ? undefined : `${area}:${side}`),
    notes: (found) => ['مساحت مستطیل = طول × عرض.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `(زمین|باغ|حیاط|اتاق|باغچه|مزرعه|پارک|استخر)ی? [1] [مستطیل شکل|مستطیلی|مستطیل شکلی|به شکل مستطیل] [به] {a} (?<unit>${length}) طول و {b} \\k<unit> عرض [دارد|داره|است] [می‌خواهیم|می‌خوایم] (دور تا دورش|دور تا دور آن|دورش|دور آن|دورتادورش) [را|رو] ~ چند \\k<unit> ~ [لازم است|لازمه|نیاز است|می‌خواهد|لازم داریم]`,
      ),
    ],
    formula: ({ a, b }) => `2*(${a}+${b})`,
    notes: (found) => ['دور زمین همان محیط آن است.', ...inUnit(found)],
  },
]
