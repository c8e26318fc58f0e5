import type { Wording } from './reworded.ts'

const digit = '[\\d۰-۹]'
const number = `${digit}+(?:[./٫]${digit}+)?`
const form = (pattern: string) =>
  new RegExp(
    pattern.replaceAll('NUMBER', number).replaceAll('DIGIT', digit).replaceAll('END', '(?![\\p{L}\u200c])'),
    'gu',
  )

const days: Record<string, string> = {
  ش: 'شنبه',
  ی: 'یکشنبه',
  د: 'دوشنبه',
  س: 'سه‌شنبه',
  چ: 'چهارشنبه',
  پ: 'پنجشنبه',
  ج: 'جمعه',
}
const numbered = ['', 'یک', 'دو', 'سه‌', 'چهار', 'پنج']
const hours: Record<string, string> = { ص: 'صبح', ظ: 'ظهر', ع: 'عصر', ش: 'شب' }

/** Letters that stand for words in price lists, timetables and advertisements, where what is beside them tells for which. */
export const shortForms: Wording[] = [
  [
    /(?<!\p{L})([شیدسچپج])\s?(تا|الی|[-–])\s?([شیدسچپج])(?![\p{L}.])/gu,
    (_, first, to, last) => `${days[first!]} ${/[-–]/.test(to!) ? 'تا' : to} ${days[last!]}`,
  ],
  // «کلاس زبان ی و س ساعت ۱۷»
  [
    /(?<!(?:گزین\S+|کلاس|بند|گروه|بخش|حروف?)\s)(?<![\p{L}.])[شیدسچپج](?:(?:\sو\s|،\s?)[شیدسچپج])+(?=\s(?:ساعت|از|[\d۰-۹]))/gu,
    (list) => list.replace(/[شیدسچپج]/g, (day) => days[day]!),
  ],
  [/(?<!\p{L})ج(?=\s?:?\s(?:تعطیل|بسته))/gu, 'جمعه'],
  [form('(?<=(?:شنبه|جمعه)[^.\\n]*[،,؛]\\s)پ(?=\\s?(?:از |تا )?DIGIT)'), 'پنجشنبه'],
  [
    /(?<![\d۰-۹])([1-5۱-۵])[\s\u200c]?شنبه/gu,
    (_, count) => `${numbered['۱۲۳۴۵'.indexOf(count!) + 1 || Number(count)]}شنبه`,
  ],
  [
    form('(?<=(?:ساعت|شنبه|جمعه|فردا|امروز)(?!\\p{L})[^\\n]{0,25}NUMBER\\s?)([صظعش])END'),
    (_, hour) => ` ${hours[hour!]}`,
  ],
  [/(?<!\p{L})ط\.?\s(?=(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|همکف)(?!\p{L}))/gu, 'طبقهٔ '],
  // «قیمت ۳۵۰ م», «حقوق ۱۸ تا ۲۲ م», «۸ م ماهانه»
  [
    form(
      '(?<=(?:قیمت|فی|مبلغ|رهن|ودیعه|پیش|پرداخت|ماهی|ماهانه|اجاره|کرایه|حقوق|درآمد|بودجه|وام|شهریه|هزینه|دستمزد)(?:\\s(?:ماهی|ماهانه|کل|کامل|نقد|پایه|ثابت))?\\s?:?\\s?(?:NUMBER\\s?(?:تا|الی|[-–])\\s?)?NUMBER\\s?)مEND|(?<=NUMBER\\s?)م(?=\\s?(?:تومان|تومن|ت(?!\\p{L})|ماهانه|ماهیانه|در ماه|پیش|ودیعه|وام|نقد))',
    ),
    ' میلیون',
  ],
  // «آپارتمان ۹۵ م», «قد: ۱.۷۵ م»
  [
    form(
      '(?<=(?:متراژ|زمین|بنا|آپارتمان|واحد|خانه|خونه|مغازه|سوله|ویلا|باغ|دفتر|انبار|سالن|سوئیت|قد|طول|عرض|ارتفاع|عمق)(?:\\S{0,2}| \\p{L}+)\\s?:?\\s?NUMBER\\s?)مEND\\.?',
    ),
    ' متر',
  ],
  [form('(?<=متر[^\\n]{0,12}(?<!DIGIT)[1-4۱-۴]\\s?)خ(?=\\s?(?:[،,.\\n]|$))'), ' خوابه'],
  [form('(?<=NUMBER\\s?)ه\\s?کEND'), ' هزار کیلومتر'],
  [
    form(
      '(?<!(?:(?<!\\p{L})خ(?!\\p{L})|خیابان|کوچهٔ?|پلاک|کارکرد)[^\\n]*)(?<=(?:NUMBER|نیم|یک|دو|سه)\\s?)ک(?=\\s?(?:[،,.\\n]|$|\\s\\p{L}{2}|\\sDIGIT))',
    ),
    ' کیلو',
  ],
  [form('(?<=NUMBER\\s?)ل(?=\\s?(?:[،,.\\n]|$|\\s\\p{L}{2}))'), ' لیتر'],
]

/** «گزینهٔ ب», «ب) …»: letters that are meant as such. */
const named =
  '(?:بند|گزین\\S+|کلاس|بخش|گروه|بلوک|سالن|حرف|ردیف|قسمت|ویتامین|هپاتیت|ورودی|نوع|تیپ|جزء?|مورد|پیوست|پلاک|الف|حروف)\\S*'
const alone = new RegExp(
  `(?<![\\p{L}\\p{M}\u200c«"'(/])(?<!${named} (?:\\S (?:و|یا|تا) |\\S، )*)([بپتثجچحخدذرژسشصضطظعغفقکگلمنهی])(?![\\p{L}\\p{M}\u200c»"')/]|\\s?[:)]|\\s[\\d۰-۹]{3}(?![\\d۰-۹]))`,
  'gu',
)

/** Letters that stand for words nobody can be sure of. */
export const unreadLetters = (spoken: string): string[] => [...spoken.matchAll(alone)].map(([, letter]) => letter!)
