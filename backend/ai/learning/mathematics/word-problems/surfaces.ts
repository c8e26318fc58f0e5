import { type WordProblem, worded } from './word-problem.ts'

const size = '{a} در {b} (متر|متره|متری) [است|دارم|داریم]'
const tank = '(مخزن|مخزنی|استخر|استخری|حوض|حوضی|بشکه|بشکه‌ای|تانکر|تانکری|منبع|منبعی)'

/** What a fence costs, how many tiles a floor takes, how long a tank fills. */
export const surfaces: readonly WordProblem[] = [
  {
    wordings: [
      worded(
        `~ ${size} [می‌خوام|می‌خواهم] (دورش|دور آن|دورتادورش) [را|رو] [می‌خوام|می‌خواهم] ~ (هر متر|متری) {price$} [است|ه] (چقدر|چند) [تومان|تومن] [خرجشه|خرجش است|هزینه دارد|هزینه داره|می‌شود|می‌شه|خرج دارد|خرج داره]`,
      ),
    ],
    formula: ({ a, b, price }) => `2*(${a}+${b})*${price}`,
    reason: 'محیط زمین را در قیمت هر متر ضرب می‌کنیم.',
  },
  {
    wordings: [
      worded(
        `~ ${size} [چند تا|چندتا|چند] (سرامیک|کاشی|موزاییک) [ی] {c} در {d} (سانت|سانتی|سانتی‌متر|سانتی‌متری) [چند تا|چندتا|چند] [لازم دارم|لازم داریم|لازم دارد|لازم داره|لازم است|می‌خواهد|می‌خواد|می‌خوام]`,
      ),
    ],
    /** Only where no tile has to be cut. */
    formula({ a, b, c, d }) {
      const [length, width, one, other] = [Number(a) * 100, Number(b) * 100, Number(c), Number(d)]
      const fits = (length % one === 0 && width % other === 0) || (length % other === 0 && width % one === 0)
      return fits ? `(${length}*${width}):(${one}*${other})` : undefined
    },
    reason: 'مساحت کف را بر مساحت هر سرامیک تقسیم می‌کنیم، هر دو به سانتی‌متر مربع.',
    unit: 'عدد',
  },
  {
    wordings: [
      worded(
        `${tank} {whole} (لیتر|لیتره|لیتری|لیتر است) [و] [1] [با] [شیر|شیر آب|شیری|شلنگ|پمپ] [که] [در] هر (?<time>دقیقه|ساعت|ثانیه) {rate} لیتر [آب] [می‌ریزد|می‌ریزه|می‌دهد|میده|وارد می‌کند] [پر می‌شود|پر می‌شه] [در|بعد از] چند \\k<time> [طول می‌کشد|طول می‌کشه] [تا] [پر (شود|شه|بشه|می‌شود|می‌شه)]`,
      ),
    ],
    formula: ({ whole, rate }) => `${whole}:${rate}`,
    reason: 'گنجایش را بر آبی که در هر واحد زمان می‌آید تقسیم می‌کنیم.',
    unit: ({ time }) => time,
  },
]
