import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { isVerb } from '../words/verbs.ts'
import type { Wording } from './reworded.ts'
import { owners, writtenWord } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { isName, spokenWords } from './spoken-words.ts'

const isNew = (word: string) =>
  !isWritten(word) && !isName(word) && !isVerb(word) && !spokenWords.has(word) && !writtenVerb(word)

/** Words with an ending that mean something else by themselves: «کارتون عالی بود», but «کارتون دیدن». */
export const toldByNeighbours: Wording[] = [
  [
    /(?<!\p{L})کارتون(?= (?:خیلی |واقعاً? )?(?:ر[وا] (?:تموم|تمام|انجام|شروع|درست|راه|پیگیری)|خوب|عالی|تمیز|حرف|درست|دقیق|ضعیف|افتضاح|زشت|اشتباه|راضی|ناراضی|فوری|ضروری|واجب|گیر|لنگ))/gu,
    'کارتان',
  ],
  [/(?<=(?<!\p{L})(?:راضی|ناراضی|شاکی|ممنون)\S* (?:\S+ )?از )کارتون(?!\p{L})/gu, 'کارتان'],
  // «کارتون فوریه» is no February.
  [
    /(?<=(?<!\p{L})(?:کار(?:م|ت|ش|[متش][او]ن)?|موضوع|خیلی|سفارش\S*) )فوریه(?=\s*(?:[.،!؟\n]|$)| (?:به|با|زود|همین|لطفا?ً?|زنگ|تماس)(?!\p{L}))/gu,
    'فوری است',
  ],
  [
    /(?<!\p{L})خون([متش])(?:(?= (?:کجا|خراب|خالی|دور|نزدیک))|(?<=(?:اجاره|کرایه|رهن|قسط|کلید|سند) خون.)(?!\p{L}))/gu,
    'خانه‌ا$1',
  ],
  [/(?<![\p{L}‌])بوش(?= (?:کل|همه|زود|بد|خوب|تند|اذیت|خیلی|هم|ن?می))/gu, 'بویش'],
  // «دو تاشو», «سه تاش»
  [
    /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|بیست|سی|صد|چند)) ?)تاش(و|ون)?(?!\p{L})/gu,
    (_, ending) => (ending === 'و' ? 'تایش را' : 'تای آن‌ها'),
  ],
  [
    /(?<!(?:نمک|آب|سم|رنگ|بذر|کود) )(?<![\p{L}‌])پا(?=[تش](?![\p{L}‌])|م (?:به |تو |از |رو |شکست|درد|پیچ|زخم|ورم|سوخت|لیز|گیر))/gu,
    'پای',
  ],
  // «خاله‌م اینا میان»
  [
    /(?<=(?<!\p{L})(?:خاله?|عمه?|عمو|دایی|داداش|آبجی|خواهر|برادر|مامان|مادر|بابا|پدر|پسر|دختر)(?:‌?ا?[متش]|(?:‌)?[متش]ون)? )اینا(?= [^ر])/gu,
    'و خانواده‌اش',
  ],
  // «شماره شبا» and «شبا: IR…» are accounts.
  [
    /(?<!(?:شماره(?:ٔ|‌ی)?|کد|حساب|با|پایا) )(?<![\p{L}‌])شبا(?= (?:\p{Script=Arabic}|\d))(?! (?:واریز|ر[وا]|بفرست|بدید|با IR))/gu,
    'شب‌ها',
  ],
  // «پروندم», «اجارمون», «پایان‌نامم»
  [
    /(?<![\p{L}‌])(\p{L}{3,}|پایان‌نام)([متش]ون|م)(?![\p{L}‌])/gu,
    (word, thing, owner) =>
      !isNoun(thing!) && everydayRank(thing!) === undefined && everydayRank(`${thing}ه`) !== undefined && isNew(word)
        ? `${spokenWords.get(`${thing}ه`) ?? `${thing}ه`}‌${owner === 'م' ? 'ام' : owners.get(owner!)}`
        : word,
  ],
  // «شما که مدیر ساختمونین»
  [
    /(?<=(?<!\p{L})شما(?: که)? (?:[\p{L}‌]+ )?)(\p{L}{3,})ین(?![\p{L}‌])/gu,
    (word, thing) => {
      const written = writtenWord(thing!)
      return isNoun(written) && !isVerb(word) && !isNoun(word) && !isAdjective(word) ? `${written} هستید` : word
    },
  ],
  // «یه بارم نیومدین»
  [/(?<=(?<!\p{L})(?:یه|یک|دو|سه) بار)م(?![\p{L}‌])/gu, ' هم'],
  // «از شما راضیم»
  [
    /(?<=([^.!؟\n]*))(?<![\p{L}‌])(راضی|شاکی|عصبانی)م(?![\p{L}‌])/gu,
    (_, before, quality) =>
      `${quality} ${/(?<!\p{L})(?:ما|همه|(?:ن?می|ب)\S+یم)(?!\p{L})/u.test(before!) ? 'هستیم' : 'هستم'}`,
  ],
]
