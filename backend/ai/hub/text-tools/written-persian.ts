import { isVerb } from '../words/verbs.ts'
import { asWord, reworded, type Wording } from './reworded.ts'
import { writtenForm, writtenWord } from './spoken-endings.ts'
import { clauseEnd, spokenIs } from './spoken-is.ts'
import { months } from './times-and-amounts.ts'

/** Invisible; a word that has it is known to no rule. */
const asItStands = '\u2060'

/** «کلید رو میز» is "on the table". */
const places =
  /^(?!کارت$)(?:میز|زمین|دیوار|صندلی|سقف|دست|سر|پله|تخت|کاغذ|برگه|صفحه|سایت|گوشی|پاکت|جعبه|در|به|کار|حساب|شیشه|تابلو|بسته|فرش|مبل)(?:م|ت|ش|‌\S+|ها\S*)?$/

/** «بردی», «هستی» */
const speaksToYou = (text: string) => text.split(/[^\p{L}‌]+/u).some((word) => /[^ا]ی$/.test(word) && isVerb(word))

/** Small words that mean one thing or another, as the words beside them tell. */
const smallWords: Wording[] = [
  // «بذار رو سایلنت», but «پولی که گرفتی رو پس بده»
  [
    /(?<=([^.!؟\n]*)([\p{L}\p{N}‌]+) )(?<!(?:از این|از آن|پیاده) )رو(?= (\S+))/gu,
    (word, before, last, next) => {
      // «ماشینم رو به نامش کنم», but «حالم رو به بهبود است»
      if (next === 'به' && /(?:[^ا]م|ها)$/.test(last!) && !/^(?:حال|وضع|کار)/.test(last!) && !isVerb(last!)) return 'را'
      const isOn = places.test(next!) || (isVerb(last!) && !/(?<!\p{L})که(?!\p{L})/u.test(before!))
      if (!isOn) return 'را'
      return /^(?:به|هم|در)$/.test(next!) ? word : 'روی'
    },
  ],
  [/(?<=\p{L}ش )رو(?=[.،!؟]|$)/gu, 'را'],
  // «تو کلاس», but «تو کتاب را بردی»
  [
    new RegExp(`(?<=([^.!؟\\n]*))${asWord('تو')}(?= ([\\p{L}‌]+)([^.!؟\\n]*))`, 'gu'),
    (word, before, next, after) => {
      const isThing = writtenForm(next!) && !isVerb(next!) && !speaksToYou(before! + after!)
      return isThing || /^(?:این|اون|یه|یک)$/.test(next!) ? 'در' : word
    },
  ],
  // «یکم صبر کن», but «یکم مهر»
  [new RegExp(`${asWord('یکم')}(?! (?:${months.join('|')}|ماه|تا|هر|دوم)(?!\\p{L}))`, 'gu'), 'کمی'],
  [new RegExp(asWord('ی[هک] ?کم'), 'gu'), 'کمی'],
  // «بهم گفت», but «بهم ریخت»
  [new RegExp(`${asWord('بهم')}(?! (?:ریخت|خورد|زد|بزن|بخور|چسب|ریز))`, 'gu'), 'به من'],
  [new RegExp(`${asWord('بهش')}(?= (?:گفت|بگ|زنگ|خبر|پیام|سلام|کمک|اجازه|اطلاع))`, 'gu'), 'به او'],
  // «کی تحویل میدید», but «خواب می‌دید»
  [
    /(?<=(?:تحویل|جواب|پس|انجام|تخفیف|اجازه|خبر|اطلاع|قرض|نشان|نشون|ادامه|توضیح|قول|گوش|چند|چقدر|قیمت) )(ن?می)‌?دید(?!\p{L})/gu,
    '$1‌دهید',
  ],
  // «باید بره»
  [/(?<=(?:باید|نباید|بعد|که|یاد\S*) )([بن])ره(?![\p{L}‌])/gu, '$1رود'],
  // «از پله بالا بره», «به اردو بره»; «گوشت بره» is lamb.
  [new RegExp(`(?<=(?:بالا|پایین|بیرون|راه|جلو|(?<!\\p{L})به \\S+(?: \\S+)?) )([بن])ره${clauseEnd}`, 'gu'), '$1رود'],
  [new RegExp(asWord('هر کی'), 'gu'), 'هر کس'],
  [/(?<=همه ?)چی(?!\p{L})/gu, 'چیز'],
  // «فردا میان», but «در میان»
  [/(?<=(?:امروز|امشب|فردا|الان|دارن) )میان(?= \p{L}|[.،!؟]|$)/gu, 'می‌آیند'],
  // «بدم می‌آید» and «بدین ترتیب» are no forms of "to give".
  [
    /بدم(?= ن?می‌?[اآ])|بدین(?=[ ‌](?:ترتیب|وسیله|منظور|صورت|جهت|گونه|سان|شرح|معنا|معنی))/gu,
    (word) => `${word}${asItStands}`,
  ],
]

/** «صفحه‌ش» */
const ofSomebody: Wording = [/(?<=\p{L}ه‌)(?=[متش](?!\p{L}))/gu, 'ا']

const everyWord = new RegExp(`[\\p{L}\\p{M}‌${asItStands}]+`, 'gu')

/** Writes what is typed as one speaks: «فردا نمیتونم بیام» becomes «فردا نمی‌توانم بیایم». Only forms that are sure. */
export const inWrittenPersian = (text: string): string =>
  reworded(text, [...smallWords, ...spokenIs, ofSomebody])
    .replace(everyWord, writtenWord)
    .replaceAll(asItStands, '')
