import { isAdjective } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'

/** "friendly" is still written Persian, "spoken" is how friends type. */
export type Tone = 'formal' | 'friendly' | 'simple' | 'spoken'

const word = (pattern: string) => new RegExp(asWord(pattern), 'gu')
const words = (table: string): Wording[] =>
  table
    .trim()
    .split(/\s*[,\n]\s*/)
    .map((entry) => {
      const [from = '', to = ''] = entry.split(' > ')
      return [word(from), to]
    })

const spokenStems: Record<string, string> = {
  خواه: 'خوا',
  توان: 'تون',
  دان: 'دون',
  گوی: 'گ',
  رو: 'ر',
  شو: 'ش',
  ده: 'د',
  گذار: 'ذار',
  خوان: 'خون',
  مان: 'مون',
  رسان: 'رسون',
}
const spokenEndings: Record<string, string> = { د: 'ه', ند: 'ن' }

const simpler: Wording[] = [
  ...words(
    'می‌باشد > است, نمی‌باشد > نیست, می‌باشند > هستند, می‌باشم > هستم, می‌باشیم > هستیم, می‌باشید > هستید, گردید > شد, نمایید > کنید, (?<!(?:اجازه|دستور|مقرر|مبذول|عنایت) )فرمایید > کنید',
  ),
  [word('(بررسی|پیگیری|پرداخت|ضبط|ارسال|انجام|برگزار|اعلام|ثبت|محسوب|صادر|تحویل) می\\u200cگردد'), '$1 می‌شود'],
  // Other «جهت» are directions.
  [
    word(
      'جهت(?= (?:اطلاع|دریافت|خرید|ثبت|رزرو|هماهنگی|کسب|پیگیری|مشاوره|سفارش|تماس|ارسال|انجام|تهیه|استفاده|پرداخت|مراجعه)(?!\\p{L}))',
    ),
    'برای',
  ],
]

/** Only what means the same wherever it stands; a word with two roles is known by its neighbours. */
export const wordings: Record<Tone, Wording[]> = {
  formal: [
    [/^سلام(?=[،,.!]|\s*$|\n)/gmu, 'با سلام و احترام'],
    [/^سلام(?= (?:خسته|وقت|روز|صبح|شب|عصر))/gmu, 'سلام،'],
    [word('(?:ممنون|مرسی) می\\u200cشوم'), 'سپاسگزار می‌شوم'],
    [word('ممنون می\\u200cشویم'), 'سپاسگزار می‌شویم'],
    [word('(?:ممنون|مرسی)(?= از )'), 'با سپاس'],
    [word('(?:ممنون|مرسی)(?! (?:می|هست|خواه|بود))'), 'سپاسگزارم'],
    ...words('ممنونم > سپاسگزارم, ممنونیم > سپاسگزاریم, خیلی(?! وقت) > بسیار, الان > اکنون'),
  ],
  friendly: [
    ...simpler,
    [/^با سلام و احترام/gmu, 'سلام'],
    ...words(
      'بسیار > خیلی, اکنون > الان, زیرا > چون, سپاسگزارم > ممنونم, سپاسگزاریم > ممنونیم, خواهشمند است > لطفاً, لطفاً بفرمایید > لطفاً بگویید, را بفرمایید > را بگویید',
    ),
  ],
  simple: simpler,
  spoken: [
    ...simpler,
    [
      // «می‌روید» is also what plants do, and «می‌خواند» may be a past.
      word(
        '(?<!(?:استحضار|اطلاع) )(ن?می)\\u200c(?!(?:خوان|مان|رسان)د(?!\\p{L}))(خواه|توان|دان|گوی|رو(?!ید)|شو|ده|گذار|خوان|مان|رسان)(م|ی|د|یم|ید|ند)',
      ),
      (_, prefix, stem, ending) =>
        `${prefix}\u200c${spokenStems[stem!]}${stem === 'خواه' && ending === 'د' ? 'د' : (spokenEndings[ending!] ?? ending)}`,
    ],
    [
      word('(ن?می\\u200c(?:کن|زن|گیر|بین|دار|خواب|کش|رس|نویس|فرست|پرس|فروش|گرد|ترس|فهم|پوش|ساز|افت))(د|ند)'),
      (_, verb, ending) => verb + spokenEndings[ending!],
    ],
    [word('(\\p{L}{2,}ه) است'), (all, participle) => (isVerb(`${participle}\u200cاست`) ? participle! : all)],
    [word('(\\p{L}{2,}) است'), (all, stem) => (isAdjective(stem!) || stem!.endsWith('ی') ? `${stem}ه` : all)],
    ...words(`
      دارد > داره, دارند > دارن, ندارد > نداره, ندارند > ندارن, کند > کنه, کنند > کنن, باشد > باشه, باشند > باشن, شود > بشه, شوند > بشن, هستند > هستن, نیستند > نیستن
      آن را > اون رو, را > رو, اگر > اگه, دیگر > دیگه, تومان است > تومنه, تومان > تومن, آن‌ها > اونا, این‌ها > اینا, می‌آید > میاد, می‌آیم > میام, نمی‌آید > نمیاد, نمی‌آیم > نمیام
      بسیار > خیلی, اکنون > الان, زیرا > چون, سپاسگزارم > ممنونم, سپاسگزاریم > ممنونیم
    `),
    [/^با سلام و احترام/gmu, 'سلام'],
  ],
}
