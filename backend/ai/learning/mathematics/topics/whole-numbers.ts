import { persianDigits } from '#backend/core/digits.ts'
import type { Step } from '../steps.ts'
import { listOf, numbers } from '../word-problems/averages.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

const largest = 1_000_000

/** Each prime as often as it divides the number. */
function primesOf(number: number): number[] {
  const primes: number[] = []
  let rest = number
  for (let prime = 2; prime * prime <= rest; prime += 1) {
    while (rest % prime === 0) {
      primes.push(prime)
      rest /= prime
    }
  }
  return rest > 1 ? [...primes, rest] : primes
}

const commonDivisor = (one: number, other: number): number => (other === 0 ? one : commonDivisor(other, one % other))

const isUsual = (number: number) => Number.isInteger(number) && number > 1 && number <= largest
const product = (primes: readonly number[]) => primes.join(' \\times ')
const listed = (all: readonly (number | string)[]) => all.map((one) => persianDigits(one)).join(' و ')
const inTheorem = 'عدد اول فقط بر ۱ و خودش بخش‌پذیر است.'

const factorStep = (number: number): Step => ({
  title: `تجزیهٔ ${persianDigits(number)}`,
  text: `$${number} = ${product(primesOf(number))}$`,
  hint: 'عدد را بر ۲، ۳، ۵ و عددهای اول بعدی تقسیم کنید تا به ۱ برسید.',
})

const divisorNames = 'بمم|بزرگ‌ترین (مقسوم‌علیه|شمارنده|عامل) [ی] مشترک'
const multipleNames = 'کمم|کوچک‌ترین (مضرب مشترک|مضارب مشترک)'

/** Divisors, multiples and primes. */
export const wholeNumbers: readonly Topic[] = [
  {
    wordings: [
      `(?:(?<divisor>${worded(`(${divisorNames})`)})|${worded(`(${multipleNames})`)})${worded(' [2|3] [عدد|عدد‌های|اعداد]')}[: ]*${numbers}(?!\\d|[.،,])`,
      `${numbers} (?:(?<divisor>${worded(`(${divisorNames})`)})|${worded(`(${multipleNames})`)})${worded(' [آن‌ها|شان|شون]')}`,
    ],
    solve(found) {
      const all = listOf(found)
      if (!all.every(isUsual) || all.length > 4) return undefined
      const divisor = all.reduce(commonDivisor)
      const multiple = all.reduce((one, other) => (one / commonDivisor(one, other)) * other)
      const isDivisor = found.divisor !== undefined
      const value = isDivisor ? divisor : multiple
      const holds = all.every((one) => (isDivisor ? one % value : value % one) === 0)
      if (!holds) return undefined
      const name = isDivisor ? 'ب.م.م' : 'ک.م.م'
      const taken = primesOf(value)
      const rule = isDivisor
        ? 'عامل‌های اول مشترک را با کمترین توان در هم ضرب کنید.'
        : 'همهٔ عامل‌های اول را با بیشترین توان در هم ضرب کنید.'
      return {
        label: 'ب.م.م و ک.م.م',
        question: `${name} ${listed(all)}`,
        answer: `$${value}$`,
        values: [value],
        steps: [
          ...all.map(factorStep),
          {
            title: name,
            text:
              taken.length > 1
                ? `$${product(taken)} = ${value}$`
                : taken.length
                  ? `$${value}$`
                  : 'عامل مشترکی ندارند: $1$',
            hint: rule,
          },
        ],
        concept: rule,
        mistakes: ['جابه‌جا گرفتن ب.م.م و ک.م.م'],
        method: 'امتحان بخش‌پذیری',
        check: isDivisor
          ? `${listed(all)} همگی بر ${persianDigits(value)} بخش‌پذیرند.`
          : `${persianDigits(value)} بر ${listed(all)} بخش‌پذیر است.`,
      }
    },
  },
  {
    wordings: [
      '[عدد] {a} [را|رو] به (عامل‌های اول|عوامل اول|حاصل‌ضرب عامل‌های اول|حاصل‌ضرب عوامل اول|حاصل‌ضرب عدد‌های اول) تجزیه',
      'تجزیه [ی] [عدد] {a} [به (عامل‌های|عوامل) اول]',
      '(عامل‌های اول|عوامل اول) [عدد] {a}',
      '[عدد] {a} [را|رو] تجزیه [کن|کنید|کنین] به (عامل‌های|عوامل) اول',
      '[عدد] {a} [را|رو] تجزیه',
    ].map(worded),
    solve({ a }) {
      const number = Number(a)
      const primes = primesOf(number)
      if (!isUsual(number) || primes.reduce((all, prime) => all * prime, 1) !== number) return undefined
      return {
        label: 'تجزیه به عامل‌های اول',
        question: `تجزیهٔ ${persianDigits(number)} به عامل‌های اول`,
        answer: primes.length > 1 ? `$${number} = ${product(primes)}$` : `$${number}$ خودش عدد اول است.`,
        values: primes,
        steps: [factorStep(number)],
        concept: inTheorem,
        method: 'ضرب عامل‌ها',
        check: `حاصل‌ضرب عامل‌ها دوباره ${persianDigits(number)} شد.`,
      }
    },
  },
  {
    wordings: [
      '[عدد] {a} [1] [عدد] (اول|اوله) [است|هست|محسوب می‌شود] [یا (مرکب|نه|خیر)]',
      '[عدد] {a} (اول|اوله) یا مرکب',
    ].map(worded),
    solve({ a }) {
      const number = Number(a)
      if (!isUsual(number)) return undefined
      const [prime] = primesOf(number) as [number]
      const isPrime = prime === number
      const told = persianDigits(number)
      return {
        label: 'عدد اول',
        question: `آیا ${told} عدد اول است؟`,
        answer: isPrime
          ? `بله، ${told} عدد اول است.`
          : `نه، ${told} عدد اول نیست: $${number} = ${prime} \\times ${number / prime}$`,
        values: [],
        steps: [
          {
            title: 'امتحان عددهای اول',
            text: isPrime
              ? `${told} بر هیچ عدد اولی که مربعش از ${told} بیشتر نیست بخش‌پذیر نشد.`
              : `$${number} \\div ${prime} = ${number / prime}$`,
            hint: 'عدد را بر ۲، ۳، ۵، ۷ و عددهای اول بعدی تقسیم کنید.',
          },
        ],
        concept: inTheorem,
        mistakes: ['هر عدد فردی را اول دانستن'],
        method: 'تقسیم بر عددهای اول',
        check: isPrime ? 'هیچ تقسیمی بی‌باقی‌مانده نشد.' : `${told} بر ${persianDigits(prime)} بخش‌پذیر است.`,
      }
    },
  },
  {
    wordings: [
      '(شمارنده|مقسوم‌علیه)‌های [عدد] {a}',
      '[عدد] {a} چند [تا] (شمارنده|مقسوم‌علیه) (دارد|داره)',
      'چند [تا] (شمارنده|مقسوم‌علیه) (دارد|داره) [عدد] {a}',
      '[عدد] {a} بر چه (اعدادی|عدد‌هایی) بخش‌پذیر',
      'مجموع (شمارنده|مقسوم‌علیه)‌های [عدد] {a}',
    ].map(worded),
    solve({ a }) {
      const number = Number(a)
      if (!isUsual(number) || number > 10_000) return undefined
      const divisors = Array.from({ length: number }, (_, index) => index + 1).filter((one) => number % one === 0)
      const told = persianDigits(number)
      return {
        label: 'شمارنده‌ها',
        question: `شمارنده‌های ${told}`,
        answer: `${divisors.map((one) => persianDigits(one)).join('، ')} (${persianDigits(divisors.length)} شمارنده)`,
        values: divisors,
        steps: [
          {
            title: 'نوشتن جفت‌ها',
            text: divisors
              .filter((one) => one * one <= number)
              .map((one) => `$${one} \\times ${number / one} = ${number}$`)
              .join('\n'),
            hint: 'از ۱ شروع کنید و جفت‌هایی را بنویسید که حاصل‌ضربشان همین عدد است.',
          },
        ],
        concept: 'شمارندهٔ یک عدد، عددی است که آن را بی‌باقی‌مانده می‌شمارد.',
        method: 'تقسیم بر هر شمارنده',
        check: `${told} بر همهٔ این عددها بخش‌پذیر است.`,
      }
    },
  },
  {
    wordings: [
      'باقی‌مانده [ی] [تقسیم] [عدد] {a} (بر|به|تقسیم بر|:) {b}',
      '{a} (تقسیم بر|تقسیم به|را بر|رو بر|بر|:) {b} [تقسیم کنیم] [با] [خارج قسمت و] باقی‌مانده‌(اش|ش|ی آن)?',
    ].map(worded),
    solve({ a, b }) {
      const [whole, divisor] = [Number(a), Number(b)]
      if (!Number.isInteger(whole) || !isUsual(divisor)) return undefined
      const [times, rest] = [Math.floor(whole / divisor), whole % divisor]
      if (divisor * times + rest !== whole) return undefined
      return {
        label: 'تقسیم با باقی‌مانده',
        question: `باقی‌ماندهٔ تقسیم ${persianDigits(whole)} بر ${persianDigits(divisor)}`,
        answer: `باقی‌مانده $${rest}$ و خارج قسمت $${times}$ است.`,
        values: [rest],
        steps: [
          {
            title: 'پیدا کردن خارج قسمت',
            text: `$${divisor} \\times ${times} = ${divisor * times}$`,
            hint: 'ببینید مقسوم‌علیه حداکثر چند بار در مقسوم جا می‌شود.',
          },
          {
            title: 'باقی‌مانده',
            text: `$${whole} - ${divisor * times} = ${rest}$`,
            hint: 'آنچه را جا شد از مقسوم کم کنید.',
          },
        ],
        concept: 'مقسوم = مقسوم‌علیه × خارج قسمت + باقی‌مانده.',
        method: 'امتحان تقسیم',
        check: `${persianDigits(divisor)} × ${persianDigits(times)} + ${persianDigits(rest)} همان ${persianDigits(whole)} است.`,
      }
    },
  },
  {
    wordings: [
      worded('(?<which>بزرگ|کوچک)‌ترین عدد [طبیعی] {digits} رقمی [که] [بخش‌پذیر] بر {b} [بخش‌پذیر] [است|باشد|باشه]'),
    ],
    solve({ which, digits, b }) {
      const [places, divisor] = [Number(digits), Number(b)]
      if (!(places >= 1 && places <= 6) || !isUsual(divisor)) return undefined
      const [least, most] = [10 ** (places - 1), 10 ** places - 1]
      const value = which === 'بزرگ' ? most - (most % divisor) : Math.ceil(least / divisor) * divisor
      if (value < least || value > most) return undefined
      const start = which === 'بزرگ' ? most : least
      const rest = start % divisor
      return {
        label: 'بخش‌پذیری',
        question: `${which}‌ترین عدد ${persianDigits(places)}‌رقمی بخش‌پذیر بر ${persianDigits(divisor)}`,
        answer: `$${value}$`,
        values: [value],
        steps: [
          {
            title: 'شروع از عدد آخر',
            text: `باقی‌ماندهٔ تقسیم $${start}$ بر $${divisor}$ برابر $${rest}$ است.`,
            hint: `از ${persianDigits(start)} شروع کنید و باقی‌مانده‌اش را پیدا کنید.`,
          },
          {
            title: 'نزدیک‌ترین مضرب',
            text:
              value === start
                ? `$${start}$ خودش بخش‌پذیر است.`
                : value < start
                  ? `$${start} - ${rest} = ${value}$`
                  : `$${start} + ${value - start} = ${value}$`,
            hint: 'به نزدیک‌ترین مضرب بروید.',
          },
        ],
        method: 'امتحان بخش‌پذیری',
        check: `${persianDigits(value)} بر ${persianDigits(divisor)} بخش‌پذیر است.`,
      }
    },
  },
]
