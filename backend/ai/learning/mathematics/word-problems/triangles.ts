import { inUnit, type WordProblem, worded } from './word-problem.ts'

const length = '(سانتی‌متر|سانت|میلی‌متر|متر)'
const rightAngled = '[1] مثلث [1] قائم‌الزاویه‌(ای)?'
const legs = `{a} [${length}] و {b} [(?<unit>${length})]`
const is = '[است|هست|باشد|باشه|هستند|باشند]'
const degrees = '{a} [درجه] و {b} [درجه]'
const pythagoras = 'قضیهٔ فیثاغورس: مربع وتر برابر مجموع مربع‌های دو ضلع دیگر است.'

/** Right-angled triangles, and the angles and diagonals of polygons. */
export const triangles: readonly WordProblem[] = [
  {
    wordings: [
      `وتر ${rightAngled} (با|به) [2] (اضلاع|ضلع|ضلع‌های) [قائمه|قائم] [ی] ${legs}`,
      `[2] (اضلاع|ضلع‌های|ضلع) [قائمه|قائم] [ی] ${rightAngled} ${legs} ${is} [طول] وتر [آن]`,
    ].map(worded),
    formula: ({ a, b }) => `√(${a}^2+${b}^2)`,
    notes: (found) => [pythagoras, ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        `[در] [1] ${rightAngled} [طول] وتر {c} [${length}] و [طول] (1|یکی از) (ضلع|ضلع‌ها|اضلاع|ضلع‌های) [قائمه|دیگر|آن] {a} [(?<unit>${length})] ${is} [طول] ضلع (دیگر|دیگه|سوم)`,
      ),
    ],
    formula: ({ a, c }) => (Number(c) > Number(a) ? `√(${c}^2-${a}^2)` : undefined),
    notes: (found) => [pythagoras, ...inUnit(found)],
  },
  {
    wordings: [
      `زاویه [ی] سوم [1] مثلثی? [که] [با] [2] (زاویه|زاویه‌های|زوایای) [ی] [اش|آن|دیگرش] ${degrees}`,
      `2 زاویه [ی] [1] مثلثی? ${degrees} ${is} (زاویه [ی] سوم|سومی) [چند درجه]`,
      `[در] [1] مثلثی? [که] [2] (زاویه|زاویه‌ها|زاویه‌های آن|زوایا) ${degrees} ${is} (سومی|زاویه [ی] سوم|زاویه [ی] دیگر) [چند درجه]`,
    ].map(worded),
    formula: ({ a, b }) => (Number(a) + Number(b) < 180 ? `180-${a}-${b}` : undefined),
    notes: () => ['مجموع زاویه‌های هر مثلث ۱۸۰ درجه است.'],
  },
  {
    wordings: [worded('(مجموع|جمع) (زوایای|زاویه‌های) [داخلی] [ی] [هر|1] {count} ضلعی')],
    formula: ({ count }) => `(${count}-2)*180`,
    notes: () => ['مجموع زاویه‌های داخلی = (تعداد ضلع‌ها − ۲) × ۱۸۰ درجه.'],
  },
  {
    wordings: [worded('[اندازه] [ی] هر زاویه [ی] [داخلی] [ی] [1] {count} ضلعی منتظم')],
    formula: ({ count }) => `(${count}-2)*180:${count}`,
    notes: () => ['هر زاویه = (تعداد ضلع‌ها − ۲) × ۱۸۰ ÷ تعداد ضلع‌ها.'],
  },
  {
    wordings: ['تعداد قطر‌های [1] {count} ضلعی', '[1] {count} ضلعی چند [تا] قطر (دارد|داره)'].map(worded),
    formula: ({ count }) => `${count}*(${count}-3):2`,
    notes: () => ['تعداد قطرها = تعداد ضلع‌ها × (تعداد ضلع‌ها − ۳) ÷ ۲.'],
  },
  {
    wordings: [worded(`قطر مربعی? (به|با) ضلع {a} [(?<unit>${length})]`)],
    formula: ({ a }) => `√(2*${a}^2)`,
    notes: (found) => [pythagoras, ...inUnit(found)],
  },
]
