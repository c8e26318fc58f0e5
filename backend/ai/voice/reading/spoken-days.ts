import { digitWords, numberWords } from '#backend/core/number-words.ts'
import { alone, dash, noMeasure, type SpokenRule } from './spoken-rule.ts'

export const months = 'فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند'.split(' ')
const monthsAbroad = 'ژانویه فوریه مارس آوریل مه ژوئن ژوئیه اوت سپتامبر اکتبر نوامبر دسامبر'.split(' ')

const month = '(?:1[0-2]|0?[1-9])'
/** No month has such a number. */
const lateDay = '(?:1[3-9]|2\\d|3[01])'

function dateWords(year: string, month: string, day?: string): string {
  const name = (Number(year) > 1600 ? monthsAbroad : months)[Number(month) - 1]
  if (!name || Number(day) > 31) return [year, month, day ?? ''].map(digitWords).join('، ')
  const words = [day && numberWords(Number(day)), name, year.length < 4 ? digitWords(year) : numberWords(Number(year))]
  return words.filter(Boolean).join(' ')
}

/** Of "28/10" and "10/28". */
function dayWords(written: string): string {
  const [day, month] = written.split('/').sort((a, b) => Number(b) - Number(a))
  return `${numberWords(Number(day))} ${months[Number(month) - 1]}`
}

/** What is no time is a ratio. */
function timeWords(hours: string, minutes: string): string {
  if (minutes.length !== 2 || Number(hours) > 24 || Number(minutes) > 59) {
    return `${numberWords(Number(hours))} به ${numberWords(Number(minutes))}`
  }
  return numberWords(Number(hours)) + (Number(minutes) ? ` و ${numberWords(Number(minutes))} دقیقه` : '')
}

/** Dates and times, in whichever order and with whatever signs they are written. */
export const spokenDays: SpokenRule[] = [
  {
    type: 'time',
    pattern: /(?<![\d./])(\d{1,2})[./](\d{2})(?=\s(?:صبح|ظهر|بعد ?از ?ظهر|عصر|شب)(?!\p{L}))/gu,
    say: ([, hours, minutes]) => timeWords(hours!, minutes!),
  },
  {
    type: 'date',
    pattern: alone('(\\d{4})([-/.٫])(\\d{1,2})\\2(\\d{1,2})|(\\d{2})/(\\d{1,2})/(\\d{1,2})'),
    say([, long, , month, day, short, middle, last]) {
      if (long) return dateWords(long, month!, day!)
      // «۲۲/۱۱/۵۷», «۲۰/۱۱/۰۴»
      const isLastYear = Number(last) > 31 || (/^0/.test(last!) && /^[123]/.test(short!))
      return isLastYear ? dateWords(last!, middle!, short!) : dateWords(short!, middle!, last!)
    },
  },
  {
    type: 'date',
    pattern: alone(`((?:1[34]|20)\\d\\d)/(${month})`),
    say: ([, year, month]) => dateWords(year!, month!),
  },
  {
    type: 'date',
    pattern: new RegExp(`(?<=(?:انقضا|اعتبار|تولید|مصرف)[^\\d\\n]{0,8})(${month})/((?:1[34]|20)\\d\\d)(?![\\d/])`, 'g'),
    say: ([, month, year]) => dateWords(year!, month!),
  },
  {
    type: 'date',
    pattern: alone('(\\d{1,2})([-/.])(\\d{1,2})\\2(\\d{4})'),
    say: ([, day, , month, year]) => dateWords(year!, month!, day!),
  },
  {
    type: 'time',
    pattern: /(?<=ساعت\s(?:\d{1,2}(?:[:./]\d{2})?\s(?:تا|الی|به)\s)?)(\d{1,2})[./](\d{2})(?!\d)/g,
    say: ([, hours, minutes]) => timeWords(hours!, minutes!),
  },
  {
    type: 'date',
    pattern: new RegExp(
      `(?<=(?:تاریخ|مورخ|شنبه|جمعه|روز|امروز|امشب|فردا|مهلت|تا|از):?\\s)(${month}/${lateDay}|${lateDay}/${month})${noMeasure}`,
      'g',
    ),
    say: ([all]) => dayWords(all!),
  },
  // «از ۵/۱ تا ۵/۱۵»
  {
    type: 'date',
    pattern: new RegExp(
      `(?<=از\\s)(\\d{1,2})/(\\d{1,2})(?=\\s(?:تا|الی)\\s(?:${month}/(${lateDay})|${lateDay}/${month})${noMeasure})`,
      'g',
    ),
    say: ([, one, other, dayLast]) => {
      const [day, month] = dayLast ? [other, one] : [one, other]
      return months[Number(month) - 1] && `${numberWords(Number(day))} ${months[Number(month) - 1]}`
    },
  },
  {
    type: 'date',
    pattern: new RegExp(`(?<![\\d/])(${month}/${lateDay}|${lateDay}/${month})(?=\\sساعت\\s\\d)`, 'g'),
    say: ([all]) => dayWords(all!),
  },
  {
    type: 'time',
    pattern: new RegExp(`(?<=(?:تا|از)\\s)(1[3-9]|2[0-3])/([0134][05])${noMeasure}`, 'g'),
    say: ([, hours, minutes]) => timeWords(hours!, minutes!),
  },
  // «ساعت ۵/۵»
  {
    type: 'time',
    pattern:
      /(?<=ساعت\s)(\d{1,2})[./]5(?!\d)|(?<![\d./])(\d{1,2})[./]5(?=\s(?:صبح|ظهر|بعد ?از ?ظهر|عصر|شب)(?!\p{L}))/gu,
    say: ([, hour, otherHour]) => `${numberWords(Number(hour ?? otherHour))} و نیم`,
  },
  {
    type: 'date',
    pattern: alone(`(?<!(?:نمره|معدل|میانگین)\\s)((?:1[3-9]|2\\d|3[01])/1[0-2])${noMeasure}`),
    say: ([all]) => dayWords(all!),
  },
  // Which is the month nobody knows.
  {
    type: 'date',
    pattern:
      /(?<=(?:تاریخ|مورخ|شنبه|جمعه|(?:بیمه|اعتبار|انقضا|مهلت) تا|(?:قرار|نوبت|وقت)(?: \p{L}+)?)\s\d{1,2})\/(?=\d)/gu,
    say: () => '، ',
  },
  {
    type: 'time',
    pattern: alone('(\\d{1,2}):(\\d{2}):(\\d{2})'),
    say: ([, hours, minutes, seconds], { before }) =>
      [
        numberWords(Number(hours)) + (/ساعت\s$/.test(before) ? '' : ' ساعت'),
        `${numberWords(Number(minutes))} دقیقه`,
        Number(seconds) ? `${numberWords(Number(seconds))} ثانیه` : '',
      ]
        .filter(Boolean)
        .join(' و '),
  },
  // «۷:۲۰ ساعت در روز»
  {
    type: 'time',
    pattern: alone('(\\d{1,3}):([0-5]\\d)\\sساعت'),
    say: ([, hours, minutes]) =>
      `${numberWords(Number(hours))} ساعت${Number(minutes) ? ` و ${numberWords(Number(minutes))} دقیقه` : ''}`,
  },
  // «۱۰:۳۰ دقیقه»
  {
    type: 'time',
    pattern: alone('(\\d{1,2}):([0-5]\\d)\\sدقیقه'),
    say: ([, hours, minutes]) => timeWords(hours!, minutes!),
  },
  { type: 'time', pattern: alone('(\\d{1,3}):(\\d+)'), say: ([, hours, minutes]) => timeWords(hours!, minutes!) },
  {
    type: 'range',
    pattern: new RegExp(`(?<=\\d[/:]\\d{1,4}|[%٪])${dash}(?=\\d)|(?<=\\d)${dash}(?=\\d{1,4}[/:]\\d)`, 'g'),
    say: () => ' تا ',
  },
]
