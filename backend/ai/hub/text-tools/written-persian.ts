import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, reworded, type Wording } from './reworded.ts'
import { isSpokenWord, writtenForm, writtenWord } from './spoken-endings.ts'
import { clauseEnd, spokenIs } from './spoken-is.ts'
import { theyDid } from './spoken-they.ts'
import { isName } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

/** Invisible; a word that has it is known to no rule. */
const asItStands = '\u2060'

/** «کلید رو میز» is "on the table". */
const places =
  /^(?!کارت$)(?:میز|زمین|دیوار|صندلی|سقف|دست|سر(?=.)|پله|تخت|کاغذ|برگه|صفحه|سایت|گوشی|پاکت|جعبه|در|به|کار|حساب|شیشه|تابلو|بسته|فرش|مبل)(?:م|ت|ش|‌\S+|ها\S*)?$/

/** «بردی», «هستی» */
const speaksToYou = (text: string) =>
  text.split(/[^\p{L}‌]+/u).some((word) => word === 'منی' || (/[^ا]ی$/.test(word) && word !== 'بستری' && isVerb(word)))

/** «تو خوبی» */
const isYours = (word: string) => /ی$/.test(word) && isAdjective(word.slice(0, -1))

/** Small words that mean one thing or another, as the words beside them tell. */
const smallWords: Wording[] = [
  // «بذار رو سایلنت», but «پولی که گرفتی رو پس بده»
  [
    /(?<=([^.!؟\n]*)([\p{L}\p{N}‌]+) )(?<!(?:از این|از آن|پیاده|رو به|رو در|زیر و) )رو(?= (\S+))/gu,
    (word, before, last, next) => {
      // «ماشینم رو به نامش کنم», but «حالم رو به بهبود است»
      if (next === 'به' && /(?:[^ا]م|ها)$/.test(last!) && !/^(?:حال|وضع|کار)/.test(last!) && !isVerb(last!)) return 'را'
      const isOn = places.test(next!) || (isVerb(last!) && !/(?<!\p{L})که(?!\p{L})/u.test(before!))
      if (!isOn) return 'را'
      return /^(?:به|هم|در)$/.test(next!) ? word : 'روی'
    },
  ],
  [/(?<=\p{L}ش )رو(?=[.،!؟]|$)/gu, 'را'],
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
  // «این کفشا», «بعضی شبا», «این کارو»; «شماره شبا» is an account.
  [
    /(?<=(?<!\p{L})(?:این|اون|همین|همون|بعضی|همه|بیشتر) )(\p{L}{2,})([او])(?![\p{L}‌])/gu,
    (word, thing, ending) => {
      if (ending === 'ا') return /^(?:روز|شب|وقت|کار)$/.test(thing!) ? `${thing}‌ها` : word
      return /^(?:کار|ماه)$/.test(thing!) || (isNoun(thing!) && !isWritten(word) && !isName(word))
        ? `${thing} را`
        : word
    },
  ],
  [/(?<![\p{L}‌])شبا(?= (?:تا|دیر|زود|خواب|سرد|بیدار|تنها|ساعت|ن?می‌?(?:خواب|ترس)))/gu, 'شب‌ها'],
  [new RegExp(asWord('هر چی'), 'gu'), 'هر چه'],
  [new RegExp(asWord('چی کار'), 'gu'), 'چه کار'],
  // «شما که مدیرین»
  [
    /(?<=(?<!\p{L})شما (?:که )?)(\p{L}{3,})ین(?![\p{L}‌])/gu,
    (word, role) =>
      (isNoun(role!) || isAdjective(role!)) && !isWritten(word) && !isVerb(word) ? `${role} هستید` : word,
  ],
  [/(?<![\p{L}‌])ازش(?= (?:خیلی )?(?:ممنون|تشکر|پرسید|بپرس|خواهش|خواست|بخوا|شکایت))/gu, 'از او'],
  [/(?<![\p{L}‌])بره(?= (?:مرخصی|سفر|سر کار|دنبال|خونه|مدرسه|دانشگاه|دکتر|بیمارستان)(?!\p{L}))/gu, 'برود'],
  [/(?<![\p{L}‌])روش(?= (?:بنویس|بذار|بزن|بچسبون|بکش|نوشت))/gu, 'رویش'],
  [/(?<![\p{L}‌])میان(?= (?:خونه|دنبال|اینجا|سراغ)(?!\p{L}))/gu, 'می‌آیند'],
  // «منو برسون», but «منو را ببینید»
  [
    /(?<![\p{L}‌])منو(?= (?:ن?می‌?|ب|ن)?(?:رسون|شناس|شناخت|بخش|ترسون|زد|درک|دعوت|صدا|خبر|راهنمایی|معرفی|اذیت|اخراج|ناراحت|بیدار|مجبور|خسته))/gu,
    'من را',
  ],
  [/(?<=(?<!\p{L})(?:مال|برای|با|حق|نوبت|تقصیر|پیش|دست) )(من|ما)ه(?![\p{L}‌])/gu, '$1 است'],
  // «رد شیم», but «شن» is sand.
  [
    /(?<=(?<!\p{L})(?:رد|سوار|پیاده|وارد|خارج|جمع|بلند|آماده|مزاحم|متوجه|مطمئن|راضی|حاضر|تموم|تمام) )ش(م|یم|ید|ین|ن)(?![\p{L}‌])/gu,
    (_, ending) => `شو${{ ین: 'ید', ن: 'ند' }[ending!] ?? ending}`,
  ],
  [new RegExp(asWord('تو ر[وا] (?:به )?خدا'), 'gu'), 'خواهش می‌کنم'],
  [new RegExp(`${asWord('چی')}(?= ([\\p{L}‌]+))`, 'gu'), (word, next) => (isVerb(next!) ? 'چه' : word)],
  [/(?<!\p{L})پا(?=[متش] (?:شکست|درد|پیچ|زخم|ورم|سوخت|لیز|گیر))/gu, 'پای'],
  [/(?<=همه ?)چی(?!\p{L})/gu, 'چیز'],
  // «فردا میان», but «در میان»
  [/(?<=(?:امروز|امشب|فردا|الان|دارن) )میان(?= \p{L}|[.،!؟]|$)/gu, 'می‌آیند'],
  // «در بهت», «بتونه کردن»
  [/(?<=(?:در|از|با) )بهت(?!\p{L})|بتونه(?= (?:کن|کرد|کار|کش|زد|را |رو ))/gu, (word) => `${word}${asItStands}`],
  // «بدم می‌آید» and «بدین ترتیب» are no forms of "to give".
  [
    /بدم(?= ن?می‌?[اآ])|بدین(?=[ ‌](?:ترتیب|وسیله|منظور|صورت|جهت|گونه|سان|شرح|معنا|معنی))/gu,
    (word) => `${word}${asItStands}`,
  ],
]

/** Where people speak, «تو کلاس» is "in class", but «تو کتاب را بردی». */
const inThings: Wording = [
  new RegExp(
    `(?<=([^.!؟\\n]*))(?<!(?:تو در|من و|از|به|با|برای|واسه|مال|مثل|پیش|بدون|جز) )${asWord('تو')}(?! در تو)(?= ([\\p{L}‌]+)([^.!؟\\n]*))`,
    'gu',
  ),
  (word, before, next, after) => {
    // «تو کیفمه»
    const thing = (writtenForm(next!.replace(/(?<=[متش]|ون)ه$/, '')) ?? '').replace(
      /(?<=..)(?:‌?ها(?:ی.*)?|‌ی|مان|تان|شان|(?<=ا)ی[متش]|[متش])$/,
      '',
    )
    const isThing =
      (isNoun(next!) || isNoun(thing) || writtenForm(next!) === undefined) &&
      !isVerb(next!) &&
      !isPastStem(next!) &&
      !isAdjective(next!) &&
      !isYours(next!) &&
      !speaksToYou(before! + after!)
    return isThing || /^(?:این|اون|یه|یک|سایت|آگهی)$/.test(next!) ? 'در' : word
  },
]

/** «صفحه‌ش» */
const ofSomebody: Wording = [/(?<=\p{L}ه‌)(?=[متش](?!\p{L}))/gu, 'ا']

const everyWord = new RegExp(`[\\p{L}\\p{M}‌${asItStands}]+`, 'gu')

/** «بچه‌ها رفتن مدرسه» */
const theyBegin = /(?:^|[.!؟\n]\s*)(?:همه|\S+ها) (?:رفت|گفت|خواست|کرد|شد|بود|گرفت)ن /

const soundsSpoken = (text: string) => theyBegin.test(text) || (text.match(everyWord) ?? []).some(isSpokenWord)

/** Writes what is typed as one speaks: «فردا نمیتونم بیام» becomes «فردا نمی‌توانم بیایم». Only forms that are sure. */
export function inWrittenPersian(text: string, isSpoken?: boolean): string {
  const read = reworded(text, [...smallWords, ...spokenIs, ofSomebody])
  const isSure = isSpoken ?? (read.replaceAll(asItStands, '') !== text || soundsSpoken(read))
  return reworded(read, isSure ? [inThings, theyDid] : [])
    .replace(everyWord, (word) => writtenWord(word, isSure))
    .replaceAll(asItStands, '')
}
