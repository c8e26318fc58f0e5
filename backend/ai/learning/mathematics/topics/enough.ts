import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import type { TopicAnswer } from './topic.ts'

const things = 'متر ?مربع|متر|نفر|تا|عدد|کیلو|لیتر|مداد|خودکار|دفتر|کتاب|شکلات|سیب|تخم ?مرغ|بطری'
const needs = '(?:لازم|نیاز|می‌خوا|باید|احتیاج|بخر|بگیر|بچین|سفارش)'

/** «اتوبوس‌های ۴۴ نفره برای ۲۰۰ نفر»: who is left over needs one more. */
export function enough(text: string): TopicAnswer | undefined {
  const telling = new Telling(text)
  const [kind] = telling.take('# ?(?:نفره|نفری|تایی|عددی|کیلویی|لیتری|متری)') ?? []
  const [each] = kind ? [] : (telling.take('# نفر (?:ظرفیت|جا)') ?? telling.take(`هر \\p{L}+~# ?(?:${things})`) ?? [])
  const size = kind ?? each
  // «به هر نفر ۲ مداد»
  const [share = 1] = telling.take(`به هر~# ?(?:${things})`) ?? []
  const [people] = telling.take('#') ?? []
  const all = people && Number(people) * Number(share)
  const [, thing = ''] = /چند ?(?:تا |عدد )?(\p{L}{2,})/u.exec(text) ?? []
  const [whole, rest] = [Math.floor(Number(all) / Number(size)), Number(all) % Number(size)]
  const isAsked = telling.says(needs) && new RegExp(`${thing}[^\\d]*\\d+ ?(?:${things})`, 'u').test(text)
  // Of these a part can be had as well.
  const isMeasured = /^(?:کیلو|گرم|لیتر|متر|ساعت|دقیقه|روز)/.test(thing)
  if (
    !size ||
    !thing ||
    isMeasured ||
    !all ||
    !telling.isDone ||
    !isAsked ||
    whole < 1 ||
    !rest ||
    !Number.isInteger(rest)
  )
    return undefined
  return {
    label: 'تقسیم با باقی‌مانده',
    question: text,
    answer: `${persianNumber(whole + 1)} ${thing}`,
    values: [whole + 1],
    steps: [
      {
        title: 'تقسیم',
        text: `$${all} = ${size} \\times ${whole} + ${rest}$`,
        hint: 'همه را بر گنجایش هر کدام تقسیم کنید.',
      },
      {
        title: 'باقی‌مانده',
        text: `${persianNumber(whole)} ${thing} پر می‌شود و ${persianNumber(rest)} باقی می‌ماند؛ برای آن یکی دیگر لازم است.`,
        hint: 'باقی‌مانده هم جا می‌خواهد.',
      },
    ],
    mistakes: ['کنار گذاشتن باقی‌مانده'],
    method: 'ضرب گنجایش در تعداد',
    check: `${persianNumber(whole)} ${thing} کافی نیست و ${persianNumber(whole + 1)} کافی است.`,
  }
}

/** «با ۱۰۰ هزار تومان چند تا ۱۵ هزار تومانی می‌توانم بخرم؟»: nobody buys a part of one. */
export function affordable(text: string): TopicAnswer | undefined {
  const telling = new Telling(text)
  const sums = telling.takeAll('#').flat().map(Number)
  const [price, money] = [Math.min(...sums), Math.max(...sums)]
  const isAsked =
    /چند ?(?:تا|عدد|بسته)?(?: \p{L}+)? .*(?:بخر|خرید)/u.test(text) && !/%|کیلو|متر|گرم|لیتر|ارز|دلار/.test(text)
  const [count, rest] = [Math.floor(money / price), money % price]
  if (!isAsked || sums.length !== 2 || price < 1000 || count < 1 || !rest) return undefined
  const isRestAsked = /(?:چند|چقد)\p{L}*[^\d]*(?:می ?مان|می ?مون|باقی|اضافه)/u.test(text)
  return {
    label: 'تقسیم با باقی‌مانده',
    question: text,
    answer: `${persianNumber(count)} تا${isRestAsked ? `؛ ${persianNumber(rest)} تومان می‌ماند.` : ''}`,
    values: [count],
    steps: [
      {
        title: 'تقسیم',
        text: `$${money} = ${price} \\times ${count} + ${rest}$`,
        hint: 'پول را بر قیمت یکی تقسیم کنید؛ باقی‌مانده به یکی دیگر نمی‌رسد.',
      },
    ],
    mistakes: ['گرد کردن رو به بالا'],
    method: 'ضرب قیمت در تعداد',
    check: `بعد از خرید ${persianNumber(rest)} باقی می‌ماند.`,
  }
}
