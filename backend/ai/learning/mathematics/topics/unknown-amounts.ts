import { persianNumber } from '../amount-text.ts'
import type { Step } from '../steps.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

const name = String.raw`(?!(?:که|با|از|به|هم|تا)(?!\p{L}))\p{L}{2,}`
const wants =
  '[هر (کدام|کدوم|یک) [از آن‌ها] [چند|چقدر|چه قدر] [تومان|تومن|تا|پول] [دارد|دارند|دارن|داره|می‌رسد|سهم دارند]]'
const step = (title: string, formula: string, hint: string): Step => ({ title, text: `$${formula}$`, hint })
const told = (value: number) => persianNumber(Number(value.toFixed(3)))

const whichNumber =
  '[(?<which>[عدد] (بزرگ‌تر|کوچک‌تر|وسطی|وسط)|(بزرگ‌ترین|کوچک‌ترین) [عدد|آن‌ها|شان|شون])|عدد‌ها را|عدد‌ها|اعداد را|عدد]'

/** From the smallest on: the one that is asked for, or all. */
function askedOf(all: number[], which = ''): number[] {
  if (which.includes('بزرگ')) return all.slice(-1)
  if (which.includes('کوچک')) return all.slice(0, 1)
  if (which.includes('وسط')) return all.filter((_, index) => index * 2 === all.length - 1)
  return all
}

/** Several amounts that are known by their sum and by how they compare. */
export const unknownAmounts: readonly Topic[] = [
  {
    wordings: [
      `2 عدد [را|رو] [پیدا کنید|بیابید|پیدا کن] [که] (جمع|مجموع|حاصل جمع)‌(شان|شون|آن‌ها)? {sum} و (تفاضل|اختلاف|تفاوت)‌(شان|شون|آن‌ها)? {difference} [است|باشد|هست|ه]`,
      `(جمع|مجموع|حاصل جمع) 2 عدد {sum} [است] و (تفاضل|اختلاف|تفاوت)‌(شان|شون|آن‌ها|آن دو)? {difference} [است|باشد|هست|ه] [آن|این] [2] ${whichNumber} [کدامند|کدام‌اند] [را|رو]`,
    ].map(worded),
    solve({ sum, difference, which }) {
      const [whole, apart] = [Number(sum), Number(difference)]
      const [large, small] = [(whole + apart) / 2, (whole - apart) / 2]
      const wanted = which ? askedOf([small, large], which) : [large, small]
      if (large + small !== whole || large - small !== apart || wanted.length === 0) return undefined
      return {
        label: 'مسئلهٔ دو مقدار',
        question: `مجموع دو عدد ${told(whole)} و تفاضلشان ${told(apart)} است؛ ${which ?? 'آن‌ها'} را پیدا کنید.`,
        answer: wanted.map((one) => `$${one}$`).join(' و '),
        values: wanted,
        steps: [
          step('عدد بزرگ‌تر', `(${whole} + ${apart}) \\div 2 = ${large}`, 'مجموع و تفاضل را جمع و نصف کنید.'),
          step('عدد کوچک‌تر', `${whole} - ${large} = ${small}`, 'عدد بزرگ‌تر را از مجموع کم کنید.'),
        ],
        method: 'جمع و تفریق دو جواب',
        check: `مجموعشان ${told(whole)} و تفاضلشان ${told(apart)} است.`,
      }
    },
  },
  {
    wordings: [
      `(جمع|مجموع|حاصل جمع) 2 عدد {sum} [است] و (یکی|1) [از آن‌ها] {times} برابر (دیگری|اون یکی|آن یکی) [است|ه] [آن|این] [2] [عدد|عدد‌ها] [کدامند|کدام‌اند] [را|رو]`,
    ].map(worded),
    solve({ sum, times }) {
      const [whole, factor] = [Number(sum), Number(times)]
      const small = whole / (factor + 1)
      const large = small * factor
      if (!Number.isInteger(small * 1000) || small + large !== whole) return undefined
      return {
        label: 'مسئلهٔ دو مقدار',
        question: `مجموع دو عدد ${told(whole)} و یکی ${told(factor)} برابر دیگری است؛ آن‌ها را پیدا کنید.`,
        answer: `$${small}$ و $${large}$`,
        values: [small, large],
        steps: [
          step('نوشتن معادله', `x + ${factor}x = ${whole}`, 'عدد کوچک‌تر را $x$ بنامید.'),
          step('حل معادله', `x = ${small}`, `مجموع را بر ${told(factor + 1)} تقسیم کنید.`),
          step('عدد بزرگ‌تر', `${factor} \\times ${small} = ${large}`, 'عدد کوچک‌تر را در چند برابر ضرب کنید.'),
        ],
        method: 'جمع دو جواب',
        check: `مجموعشان ${told(whole)} است.`,
      }
    },
  },
  {
    wordings: [
      worded('{sum$} [تا|عدد] ~ [را|رو] به نسبت {a} (به|و) {b} [بین|میان] [2] [نفر|شریک|بچه|برادر|خواهر] (تقسیم|قسمت)'),
      worded('تقسیم {sum$} به نسبت {a} (به|و) {b}'),
    ],
    solve({ sum, a, b, unit }) {
      const [whole, one, other] = [Number(sum), Number(a), Number(b)]
      const share = whole / (one + other)
      if (!(share > 0)) return undefined
      const [first, second] = [share * one, share * other]
      const after = unit ? ` ${unit}` : ''
      return {
        label: 'تقسیم به نسبت',
        question: `${told(whole)}${after} به نسبت ${told(one)} به ${told(other)}`,
        answer: `${told(first)}${after} و ${told(second)}${after}`,
        values: [first, second],
        steps: [
          step(
            'اندازهٔ یک سهم',
            `${whole} \\div (${one} + ${other}) = ${Number(share.toFixed(3))}`,
            'مجموع را بر تعداد سهم‌ها تقسیم کنید.',
          ),
          step(
            'سهم هر کدام',
            `${one} \\times ${Number(share.toFixed(3))} = ${Number(first.toFixed(3))}`,
            'اندازهٔ یک سهم را در تعداد سهم‌ها ضرب کنید.',
          ),
        ],
        method: 'جمع سهم‌ها',
        check: `مجموع دو سهم ${told(first + second)} است.`,
      }
    },
  },
  {
    wordings: [
      worded(
        `[پول|سن|وزن] (?<one>${name}) {times} برابر [پول|سن|وزن] (?<other>${name}) [(?<thing>پول|سیب|کتاب|مداد|تیله|سن|وزن)] (دارد|داره|است|هست|ه) [و|است و] [با هم|روی هم|مجموعا|جمعا|مجموع (پول|سن|وزن)‌(شان|شون|آن‌ها|آن دو)?] [روی هم] {sum$} [سال|کیلو|تا|\\k<thing>] [دارند|دارن|است|هستند|ه] ${wants}`,
      ),
      worded(
        `سن (?<one>${name}) {times} برابر سن (?<other>${name}) [است] و (مجموع|جمع) سن‌(شان|شون|آن‌ها|آن دو|هر 2)? {sum$} [سال] [است|ه] [سن] ${wants} [[سن] (?<asked>${name}) (چند|چقدر) [سال|ساله] [دارد|داره|است|ه]]`,
      ),
    ],
    solve({ one = '', other = '', times, sum, unit, asked }) {
      const [factor, whole] = [Number(times), Number(sum)]
      const small = whole / (factor + 1)
      if (!(factor > 1) || one === other || !Number.isInteger(small * 1000)) return undefined
      if (asked && ![one, other].includes(asked)) return undefined
      const large = whole - small
      if (Math.abs(large - factor * small) > 1e-9) return undefined
      const shares: [string, number][] = [
        [other, small],
        [one, large],
      ]
      const wanted = shares.filter(([who]) => !asked || who === asked)
      const after = unit ? ` ${unit}` : ''
      return {
        label: 'مسئلهٔ دو مقدار',
        question: `${one} ${told(factor)} برابر ${other} و هر دو با هم ${told(whole)}${after}؛ هر کدام چقدر؟`,
        answer: wanted.map(([who, value]) => `${who}: ${told(value)}${after}`).join('، '),
        values: wanted.map(([, value]) => value),
        steps: [
          {
            title: 'نوشتن معادله',
            text: `${other} را $x$ می‌نامیم؛ ${one} می‌شود $${factor}x$: $x + ${factor}x = ${whole}$`,
            hint: 'سهم کوچک‌تر را $x$ بنامید.',
          },
          step(
            'پیدا کردن سهم کوچک‌تر',
            `x = ${whole} \\div ${factor + 1} = ${small}`,
            'مجموع را بر تعداد سهم‌ها تقسیم کنید.',
          ),
          step('پیدا کردن سهم بزرگ‌تر', `${factor} \\times ${small} = ${large}`, 'سهم کوچک‌تر را در چند برابر ضرب کنید.'),
        ],
        mistakes: ['تقسیم مجموع بر همان چند برابر، نه یکی بیشتر'],
        method: 'جمع دو جواب',
        check: `${told(small)} + ${told(large)} همان ${told(whole)} است.`,
      }
    },
  },
  {
    wordings: [
      `[اگر] طول [1] مستطیلی? {times} برابر عرض [آن] [است|باشد] [و|اگر] محیط‌(ش|آن|مستطیل)? {round} [(?<unit>سانتی‌متر|متر|سانت)] [است|باشد] [طول و عرض|طول و عرض آن|طول و عرضش|ابعاد آن|ابعادش|عرض آن|طول آن]`,
      `محیط [1] مستطیلی? {round} [(?<unit>سانتی‌متر|متر|سانت)] [است] و طول‌(ش|آن)? {times} برابر (عرض|عرضش|عرض آن) [است] [طول و عرض|طول و عرض آن|طول و عرضش|ابعاد آن|ابعادش|عرض آن|طول آن]`,
    ].map(worded),
    solve({ times, round, unit }) {
      const [factor, whole] = [Number(times), Number(round)]
      const width = whole / 2 / (factor + 1)
      if (!(factor > 1) || !Number.isInteger(width * 1000)) return undefined
      const length = width * factor
      if (Math.abs(2 * (length + width) - whole) > 1e-9) return undefined
      const after = unit ? ` ${unit}` : ''
      return {
        label: 'طول و عرض مستطیل',
        question: `طول مستطیلی ${told(factor)} برابر عرض و محیط آن ${told(whole)}${after} است؛ طول و عرض را پیدا کنید.`,
        answer: `طول: ${told(length)}${after}، عرض: ${told(width)}${after}`,
        values: [length, width],
        steps: [
          step(
            'نوشتن معادله',
            `2 \\times (${factor}x + x) = ${whole}`,
            'عرض را $x$ بنامید؛ محیط دو برابر مجموع طول و عرض است.',
          ),
          step('پیدا کردن عرض', `x = ${width}`, 'محیط را نصف کنید و بر تعداد سهم‌ها تقسیم کنید.'),
          step('پیدا کردن طول', `${factor} \\times ${width} = ${length}`, 'عرض را در چند برابر ضرب کنید.'),
        ],
        method: 'محاسبهٔ دوبارهٔ محیط',
        check: `محیط با این طول و عرض ${told(whole)} است.`,
      }
    },
  },
  {
    wordings: [
      worded(
        `(مجموع|جمع|حاصل جمع) {count} عدد (متوالی|پشت سر هم|پیاپی) [(?<kind>زوج|فرد)] [برابر [با]] {sum} [است|می‌شود|می‌شه|هست|ه] [آن|این] ${whichNumber} [کدامند|کدام‌اند]`,
      ),
      worded(
        `(مجموع|جمع|حاصل جمع) {count} عدد (?<kind>زوج|فرد) (متوالی|پشت سر هم|پیاپی) [برابر [با]] {sum} [است|می‌شود|می‌شه|هست|ه] [آن|این] ${whichNumber} [کدامند|کدام‌اند]`,
      ),
    ],
    solve({ count: written, kind, sum, which }) {
      const [count, whole, gap] = [Number(written), Number(sum), kind ? 2 : 1]
      const first = (whole - (gap * count * (count - 1)) / 2) / count
      const isOfKind = !kind || Math.abs(first % 2) === (kind === 'فرد' ? 1 : 0)
      if (!(count >= 2 && count <= 10) || !Number.isInteger(first) || !isOfKind) return undefined
      const all = Array.from({ length: count }, (_, index) => first + index * gap)
      if (all.reduce((one, other) => one + other) !== whole) return undefined
      const wanted = askedOf(all, which)
      if (wanted.length === 0) return undefined
      const written_ = all.map((_, index) => (index === 0 ? 'x' : `(x + ${index * gap})`)).join(' + ')
      return {
        label: 'عددهای متوالی',
        question: `مجموع ${told(count)} عدد${kind ? ` ${kind}` : ''} متوالی ${told(whole)} است؛ ${which ?? 'آن‌ها'} را پیدا کنید.`,
        answer: wanted.map((one) => `$${one}$`).join(' و '),
        values: wanted,
        steps: [
          step('نوشتن معادله', `${written_} = ${whole}`, `کوچک‌ترین عدد را $x$ بنامید؛ بعدی $x + ${gap}$ است.`),
          step('پیدا کردن عدد اول', `x = ${first}`, 'جمله‌های مشابه را جمع و معادله را حل کنید.'),
          step('عددهای بعدی', all.join(',\\ '), `هر عدد ${told(gap)} تا از قبلی بزرگ‌تر است.`),
        ],
        method: 'جمع عددها',
        check: `مجموع عددها ${told(whole)} شد.`,
      }
    },
  },
  {
    wordings: [
      worded(
        `(?<elder>پدری?|مادری?|مردی|زنی|مادربزرگی|پدربزرگی|${name}) {a} (ساله|سال دارد|سالشه|سالش است) [است|ه] و (?<younger>پسرش|دخترش|فرزندش|بچه‌اش|نوه‌اش|برادرش|خواهرش|پسر|دختر|${name}) {b} (ساله|سال دارد|سالشه|سالش است|سال) [است|ه] [بعد از] چند سال (بعد|دیگر|دیگه) سن ${name} {times} برابر [سن] ${name} (می‌شود|می‌شه|است|خواهد شد|خواهد بود)`,
      ),
    ],
    solve({ a, b, times }) {
      const [old, young, factor] = [Number(a), Number(b), Number(times)]
      const years = (old - factor * young) / (factor - 1)
      if (!(old > young && factor > 1) || !Number.isInteger(years) || years < 0) return undefined
      if (old + years !== factor * (young + years)) return undefined
      return {
        label: 'مسئلهٔ سن',
        question: `یکی ${told(old)} و دیگری ${told(young)} ساله است؛ چند سال بعد سن اولی ${told(factor)} برابر دومی می‌شود؟`,
        answer: `${told(years)} سال بعد`,
        values: [years],
        steps: [
          step(
            'نوشتن معادله',
            `${old} + x = ${factor} \\times (${young} + x)`,
            'تعداد سال‌ها را $x$ بنامید؛ سن هر دو به یک اندازه زیاد می‌شود.',
          ),
          step('حل معادله', `x = ${years}`, 'پرانتز را باز کنید و مجهول‌ها را به یک طرف ببرید.'),
        ],
        mistakes: ['اضافه نکردن سال‌ها به سن هر دو نفر'],
        method: 'جای‌گذاری جواب',
        check: `آن وقت ${told(old + years)} و ${told(young + years)} ساله‌اند.`,
      }
    },
  },
]
