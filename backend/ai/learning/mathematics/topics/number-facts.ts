import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const told = (value: number | string) => persianDigits(value)
const is = '[است|هست|ه|می‌باشد]'
const isUsual = (number: number) => Number.isInteger(number) && number > 0 && number <= 1_000_000

/** How numbers are written, and what they can be divided by. */
export const numberFacts: readonly Topic[] = [
  {
    wordings: [
      '(نماد علمی|نمایش علمی) [ی] [عدد] {a}',
      '[عدد] {a} [را|رو] (به|با) [صورت] [ی] (نماد علمی|نمایش علمی)',
    ].map(worded),
    solve({ a = '' }) {
      const value = new Fraction(a)
      if (value.lte(0)) return undefined
      let power = 0
      let front = value
      for (; front.gte(10); power += 1) front = front.div(10)
      for (; front.lt(1); power -= 1) front = front.mul(10)
      const digits = numberTex(front, 'decimal')
      if (digits.includes('frac') || !new Fraction(digits).mul(new Fraction(10).pow(power)!).equals(value))
        return undefined
      const side = power >= 0 ? 'چپ' : 'راست'
      return shortAnswer(
        'نماد علمی',
        `نماد علمی ${told(a)}`,
        `$${digits} \\times 10^{${power}}$`,
        value.valueOf(),
        [
          'جابه‌جایی ممیز',
          `ممیز را ${told(Math.abs(power))} رقم به ${side} می‌بریم: $${digits} \\times 10^{${power}}$`,
          'ممیز را جابه‌جا کنید تا فقط یک رقم غیرصفر پیش از آن بماند.',
        ],
        `حاصل این ضرب دوباره ${told(a)} است.`,
      )
    },
  },
  {
    wordings: [`(مضرب‌های|مضارب) [عدد] {a} (تا|کمتر از|کوچک‌تر از) {limit}`, `{count} (مضرب|مضارب) اول [عدد] {a}`].map(
      worded,
    ),
    solve({ a, limit, count }) {
      const number = Number(a)
      const many = count ? Number(count) : Math.floor(Number(limit) / number)
      if (!isUsual(number) || !(many >= 1 && many <= 40)) return undefined
      const all = Array.from({ length: many }, (_, index) => (index + 1) * number)
      return shortAnswer(
        'مضرب‌ها',
        `مضرب‌های ${told(number)} تا ${told(all.at(-1)!)}`,
        all.map(told).join('، '),
        all,
        [
          'ضرب در ۱، ۲، ۳ …',
          `$${number} \\times 1 = ${number}$ تا $${number} \\times ${many} = ${all.at(-1)}$`,
          'عدد را در ۱، ۲، ۳ و بعدی‌ها ضرب کنید.',
        ],
        `همهٔ این عددها بر ${told(number)} بخش‌پذیرند.`,
      )
    },
  },
  {
    wordings: [
      '(اعداد|عدد‌های) اول [طبیعی] (کمتر از|کوچک‌تر از|تا) {limit}',
      '(اعداد|عدد‌های) اول (بین|از) {from} (و|تا) {limit}',
    ].map(worded),
    solve({ from = '1', limit }) {
      const [start, end] = [Number(from), Number(limit)]
      if (!(end > start && end <= 300)) return undefined
      const isPrime = (one: number) =>
        one > 1 &&
        Array.from({ length: Math.floor(Math.sqrt(one)) }, (_, at) => at + 1).every((by) => by === 1 || one % by !== 0)
      const all = Array.from({ length: end - start }, (_, at) => start + at).filter(isPrime)
      if (all.length === 0) return undefined
      return shortAnswer(
        'عددهای اول',
        `عددهای اول از ${told(start)} تا ${told(end)}`,
        all.map(told).join('، '),
        all,
        [
          'خط زدن مضرب‌ها',
          'مضرب‌های ۲، ۳، ۵، ۷ و … را خط می‌زنیم؛ آنچه می‌ماند اول است.',
          'از ۲ شروع کنید و مضرب‌های هر عدد اول را خط بزنید.',
        ],
        `${told(all.length)} عدد پیدا شد که هیچ‌کدام بر عدد اول کوچک‌تری بخش‌پذیر نیست.`,
      )
    },
  },
  {
    wordings: [String.raw`(?:کسر )?(?<top>\d+)\/(?<bottom>\d+) (?:را |رو )?به (?:صورت )?عدد مخلوط(?: تبدیل)?`],
    solve({ top, bottom }) {
      const [above, below] = [Number(top), Number(bottom)]
      const [whole, rest] = [Math.floor(above / below), above % below]
      if (!(whole > 0 && rest > 0)) return undefined
      const part = numberTex(new Fraction(rest, below))
      return shortAnswer(
        'عدد مخلوط',
        `$\\frac{${top}}{${bottom}}$ به صورت عدد مخلوط`,
        `$${whole} ${part}$`,
        above / below,
        [
          'تقسیم صورت بر مخرج',
          `$${above} = ${below} \\times ${whole} + ${rest}$`,
          'خارج قسمت عدد صحیح است و باقی‌مانده روی مخرج می‌ماند.',
        ],
        `$${whole} \\times ${below} + ${rest} = ${above}$`,
      )
    },
  },
  {
    wordings: [
      String.raw`(?:عدد مخلوط )?(?<whole>\d+) (?:و )?(?<top>\d+)\/(?<bottom>\d+) (?:را |رو )?به (?:صورت )?کسر(?: تبدیل)?`,
    ],
    solve({ whole, top, bottom }) {
      const above = Number(whole) * Number(bottom) + Number(top)
      return shortAnswer(
        'عدد مخلوط',
        `$${whole} \\frac{${top}}{${bottom}}$ به صورت کسر`,
        `$\\frac{${above}}{${bottom}}$`,
        above / Number(bottom),
        [
          'ضرب و جمع',
          `$${whole} \\times ${bottom} + ${top} = ${above}$`,
          'عدد صحیح را در مخرج ضرب و با صورت جمع کنید؛ مخرج همان می‌ماند.',
        ],
        `$${above} \\div ${bottom}$ دوباره همان عدد مخلوط است.`,
      )
    },
  },
  {
    wordings: [worded(`[عدد] {a} [1] [عدد] (مربع کامل|مجذور کامل|مربع) ${is} [یا (نه|خیر)]`)],
    solve({ a }) {
      const number = Number(a)
      const root = Math.floor(Math.sqrt(number) + 1e-9)
      if (!isUsual(number)) return undefined
      const isSquare = root * root === number
      return shortAnswer(
        'مربع کامل',
        `آیا ${told(number)} مربع کامل است؟`,
        isSquare ? `بله، $${number} = ${root}^{2}$` : `نه، ${told(number)} مربع کامل نیست.`,
        [],
        [
          'امتحان جذر',
          isSquare
            ? `$\\sqrt{${number}} = ${root}$`
            : `$${root}^{2} = ${root * root}$ و $${root + 1}^{2} = ${(root + 1) ** 2}$`,
          'ببینید عدد مربع یک عدد صحیح هست یا بین دو مربع می‌افتد.',
        ],
        isSquare ? `$${root} \\times ${root} = ${number}$` : 'عدد بین دو مربع پشت سر هم است.',
      )
    },
  },
  {
    wordings: [
      worded(`[عدد] {a} (بر|به) {b} (بخش‌پذیر|قابل قسمت|قابل تقسیم) ${is}`),
      worded(`[عدد] {a} (بخش‌پذیر|قابل قسمت|قابل تقسیم) (بر|به) {b} ${is}`),
    ],
    solve({ a, b }) {
      const [number, divisor] = [Number(a), Number(b)]
      if (!isUsual(number) || !isUsual(divisor)) return undefined
      const [times, rest] = [Math.floor(number / divisor), number % divisor]
      return shortAnswer(
        'بخش‌پذیری',
        `آیا ${told(number)} بر ${told(divisor)} بخش‌پذیر است؟`,
        rest === 0 ? `بله، $${number} = ${divisor} \\times ${times}$` : `نه، باقی‌ماندهٔ تقسیم ${told(rest)} است.`,
        [],
        [
          'تقسیم',
          `$${number} = ${divisor} \\times ${times}${rest ? ` + ${rest}` : ''}$`,
          'عدد را تقسیم کنید و باقی‌مانده را ببینید.',
        ],
        `${told(divisor)} × ${told(times)}${rest ? ` + ${told(rest)}` : ''} همان ${told(number)} است.`,
      )
    },
  },
  {
    wordings: [
      String.raw`کسر(?:ی)? (?:مساوی|برابر|معادل) (?:با )?(?<top>\d+)\/(?<bottom>\d+)(?: بنویس(?:ید)?)? که (?<side>مخرج|صورت)(?: ?ش| آن| ?اش)? (?<size>\d+)(?: باشد| باشه| است)?`,
    ],
    solve({ top, bottom, side, size }) {
      const [above, below, wanted] = [Number(top), Number(bottom), Number(size)]
      const factor = wanted / (side === 'مخرج' ? below : above)
      const result = [above * factor, below * factor] as const
      if (!result.every(Number.isInteger) || !(factor > 0)) return undefined
      return shortAnswer(
        'کسرهای مساوی',
        `کسر مساوی با $\\frac{${top}}{${bottom}}$ با ${side} ${told(wanted)}`,
        `$\\frac{${result[0]}}{${result[1]}}$`,
        above / below,
        [
          'ضرب صورت و مخرج در یک عدد',
          `$\\frac{${top} \\times ${numberTex(new Fraction(factor))}}{${bottom} \\times ${numberTex(new Fraction(factor))}} = \\frac{${result[0]}}{${result[1]}}$`,
          `ببینید ${side} در چه عددی ضرب شده است و همان را در طرف دیگر هم ضرب کنید.`,
        ],
        `$${above} \\times ${result[1]} = ${below} \\times ${result[0]}$`,
      )
    },
  },
  {
    wordings: ['[عدد] {a} [را|رو] (در|به) (مبنای|پایه [ی]) {base}', '[عدد] {a} [را|رو] به (باینری|دودویی)'].map(worded),
    solve({ a, base = '2' }) {
      const [number, ground] = [Number(a), Number(base)]
      // «۱۰۱۱ در مبنای دو چند است» may ask for the way back.
      if (!isUsual(number) || !(ground >= 2 && ground <= 9) || /^[01]{3,}$/.test(a ?? '')) return undefined
      const written = number.toString(ground)
      if (Number.parseInt(written, ground) !== number) return undefined
      const divisions: string[] = []
      for (let rest = number; rest > 0; rest = Math.floor(rest / ground))
        divisions.push(`$${rest} = ${ground} \\times ${Math.floor(rest / ground)} + ${rest % ground}$`)
      return shortAnswer(
        'مبنای عددنویسی',
        `${told(number)} در مبنای ${told(ground)}`,
        `$${written}$`,
        Number(written),
        [
          'تقسیم پی‌درپی',
          divisions.join('\n'),
          `پی‌درپی بر ${told(ground)} تقسیم کنید و باقی‌مانده‌ها را از آخر به اول بنویسید.`,
        ],
        `از مبنای ${told(ground)} که برگردیم دوباره ${told(number)} است.`,
      )
    },
  },
]
