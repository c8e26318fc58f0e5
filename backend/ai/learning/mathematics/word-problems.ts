import { shapeProblems } from './shape-problems.ts'
import { type Found, inUnit, number, type WordProblem } from './word-problem.ts'

const money = '(?: ?(?<unit>تومان|تومن|ریال|دلار)ی?)?'
const howMuch = '(?:چند|چقدر?)(?: \\k<unit>)?'
const several = '(?:تا|عدد|دانه|دونه)'
const each = '(?:هر ?(?:کدام|کدوم|یک|یکی|دانه|دونه)|(?:دانه|دونه) ?ای)'
const measure = '(?<measure>کیلو|متر|لیتر|بسته|جلد)'
const thing = '(?: \\p{L}+){0,2}?'
const pay = '(?:بدم|بدهم|بدیم|بدهیم|بپردازم|بپردازیم|بپردازد|پرداخت کنم)'
const price = '(?: به)?(?: قیمت)?'
const people = '(?:نفر|دانش ?آموز|بچه|کودک)'
const marks = '(?:نمر(?:ه|ات)|اعداد|عدد|داده)(?: ?ها)?(?: ?ی| ?م)?'
const numbers = String.raw`(?<all>\d+(?:\.\d+)?(?:(?: و | and |[،,] ?(?:and )?| )\d+(?:\.\d+)?)+)(?! و| and|[،,]| ?[\d.])`

const average = {
  formula: ({ all = '', count }: Found) => {
    const found = all.match(/\d+(?:\.\d+)?/g)!
    return count && Number(count) !== found.length ? undefined : `(${found.join('+')}):${found.length}`
  },
  notes: () => ['میانگین = مجموع عددها ÷ تعداد آن‌ها.'],
}

/** What stands beside them has to be understood as well: one more word may ask for something else. */
export const wordProblems: WordProblem[] = [
  ...shapeProblems,
  {
    wording: `(?:میانگین|معدل(?: ?م)?|average of)(?: با)?(?: (?<count>\\d+)(?: تا)?(?= (?:عدد|نمره)))?(?: ${marks})? ?:? ?${numbers}`,
    ...average,
  },
  { wording: `${marks} ${numbers}(?: شده| است| بوده)?[،,]? (?:میانگین|معدل)(?: ?م| ?ش)?`, ...average },
  {
    wording: `(?:(?:1|یه|قیمت) )*(?:\\p{L}+ ){0,2}?${number('price')}${money}(?: ?ه| است| قیمت دار(?:د|ه))?(?= و| با| [\\d.]+ ?% تخفیف (?:دار|خورده|می))(?: و| با)* ${number('share')} ?% تخفیف(?: دار(?:د|ه)| خورده| می ?خور(?:د|ه))?(?: ${howMuch} باید ${pay}| باید ${howMuch} ${pay}|[،.]? قیمت (?:نهایی|جدید)(?: ?ش| آن)?)?`,
    formula: ({ price, share }) => `${price}-${share}/100*${price}`,
    notes: (found) => ['تخفیف را از قیمت کم کردیم.', ...inUnit(found)],
  },
  {
    wording: `${number('count')} ${several}${thing}${price} ${each}${price} ${number('price')}${money}`,
    formula: ({ count, price }) => `${count}*${price}`,
    notes: inUnit,
  },
  {
    wording: `(?<count>\\d+(?:[./]\\d+)?) ${measure}${thing}${price} (?:هر \\k<measure>|\\k<measure> ?یی?)${price} ${number('price')}${money}`,
    formula: ({ count, price }) => `${count}*${price}`,
    notes: inUnit,
  },
  {
    wording: `${number('sum')}${money} (?:را |رو )?(?:بین|میان) ${number('count')} ${people} (?:به (?:طور|صورت) )?(?:مساوی )?تقسیم(?: کن(?:یم|ید|م)?| شود)?(?:[،.]? به هر(?: ${people}| کدام| کدوم| یک)? ${howMuch} می ?رس(?:د|ه))?`,
    formula: ({ sum, count }) => `${sum}:${count}`,
    notes: inUnit,
  },
  {
    wording: `${number('part')}(?: (?<thing>\\p{L}+))? از ${number('whole')}(?: \\k<thing>)? چند ?%`,
    formula: ({ part, whole }) => `${part}/${whole}*100`,
    notes: () => ['جواب به درصد است.'],
  },
  {
    wording: String.raw`چند ?% (?:از )?(?<whole>\d+) می ?ش(?:ه|ود) (?<part>\d+)`,
    formula: ({ part, whole }) => `${part}/${whole}*100`,
    notes: () => ['جواب به درصد است.'],
  },
  {
    wording: String.raw`(?<part>\d+[./]\d+) (?:(?:را |رو )?به %(?: تبدیل)?|چند ?%(?! ?(?:از|عدد|\d)))`,
    formula: ({ part }) => `${part}*100`,
    notes: () => ['جواب به درصد است.'],
  },
  {
    wording: String.raw`(?<whole>\d+)\.(?<rest>\d{1,4}) (?:را |رو )?به کسر(?: تبدیل)?`,
    formula: ({ whole, rest = '' }) => `${Number(whole + rest)}/${10 ** rest.length}`,
    notes: () => [],
  },
  {
    wording: String.raw`(?<part>\d+\/\d+) (?:را |رو )?به (?:عدد )?اعشار(?:ی)?(?: تبدیل)?`,
    formula: ({ part = '' }) => part,
    notes: () => [],
  },
]
