import { isAdjective, isNoun } from '../words/dictionary.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import { asWord, renamed, type Wording } from './reworded.ts'
import { verbLast } from './word-order.ts'

const word = (pattern: string) => new RegExp(asWord(pattern), 'gu')
/** Also takes the space behind a word. */
const before = (pattern: string) => new RegExp(`(?<![\\p{L}\\p{M}‌])(?:${pattern})`, 'gu')

const persons = new Map(Object.entries({ م: 'م', ت: 'ی', ش: '', مان: 'یم', تان: 'ید', شان: 'ند' }))
const owner = `(${[...persons.keys()].join('|')})`

/** Not «۵ تا شنبه». */
const isCounted = (thing: string) =>
  isNoun(thing) && !/شنبه|جمعه|ظهر|شب|صبح|عصر|آخر|پایان|اول|روز|ماه|سال|ساعت|درصد|تومان/.test(thing)

/** What is written Persian, but has no place where one writes formally. */
export const formalWordings: Wording[] = [
  ...verbLast,
  // «پولش را بریزم»
  [
    word(
      `(?<=(?:پول|اجاره|مبلغ|حقوق|شارژ|شهریه|قسط|بیعانه|هزینه)\\S* (?:را )?(?:به حساب\\S* )?)(ن?(?:می‌)?|ب)(ریخت|ریز)(?=(?:م|ی|د|یم|ید|ند)?(?!\\p{L}))([مید]*)`,
    ),
    (_, prefix, stem, ending) => `واریز ${prefix!.replace('ب', '')}${stem === 'ریخت' ? 'کرد' : 'کن'}${ending}`,
  ],
  [word(`حواس${owner} نبود`), (_, whose) => `متوجه نبود${persons.get(whose!)}`],
  [word('حواسش نیست'), 'متوجه نیست'],
  [word(`حال${owner} ((?:خیلی |بسیار )?)بد(?= (?:شد|شده|است|بود|می‌شود))`), 'حال$1 $2نامساعد'],
  [word(`گیر(م|مان) (ن?)ی?آمد`), (_, whose, not) => `پیدا ${not}کرد${persons.get(whose!)}`],
  [word('چیزی(?:‌ا)?ش نشد(ه?)'), 'آسیبی ندید$1'],
  [word('کاری(?:‌ا)?ش کرد'), 'برایش کاری کرد'],
  [word('در ترافیک گیر (?:کرد|افتاد)(م|یم|ند|ه)?'), (_, ending = '') => `در ترافیک ماند${ending}`],
  [word('از بس ((?:[\\p{L}‌]+ ){1,4}?)(بود|شد)(?! که)'), 'به‌قدری $1$2 که'],
  [word('(?<=\\p{L}[مشن] )خارج است'), 'خارج از کشور است'],
  // «یک فکری», «سه تا کارتن», but «۵ تا ۷»
  [
    before('یک (?=([\\p{L}]{2,})ی(?!\\p{L}))'),
    (all, thing) =>
      /^(?:کار|فکر|راه|حرف|آقای|جای)$/.test(thing!) ||
      (isNoun(thing!) && !isNoun(`${thing}ی`) && !isAdjective(`${thing}ی`))
        ? ''
        : all,
  ],
  [
    before('(?<!(?:از|ساعت) )([\\d۰-۹]+|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|بیست|چند) تا (?=([\\p{L}‌]+))'),
    (all, count, thing) => (isVerb(thing!) ? `${count} عدد ` : isCounted(thing!) ? `${count} ` : all),
  ],
  // «کلی کار», but «به طور کلی» and «مدیر کلی»
  [
    word('(?<=([\\p{L}‌]*) ?)کلی ([\\p{L}‌]+)'),
    (all, previous, thing) => {
      if (isNoun(previous!) || /^(?:به|طور)$/.test(previous!)) return all
      return isVerb(thing!) ? `بسیار ${thing}` : isNoun(thing!) ? `${thing} زیادی` : all
    },
  ],
  [before('هی (?=(?:[\\p{L}‌]+ ){0,4}ن?می‌)'), 'مدام '],
  // «کی می‌آیید», «کی گفته»
  [before('کی (?=(?:[\\p{L}‌]+ ){0,3}[\\p{L}‌]{2,}(?:یم|ید|م)(?:تان|تون|ش)?(?:[.،؟]| بالاخره|$)|وقت دار)'), 'چه زمانی '],
  // «کی می‌توانید بیایید قیمت بدهید؟», but «کی می‌آید» may ask for somebody
  [before('کی (?=(?:ن?می‌)(?!(?:گوی|آی|جوی)د(?!\\p{L}))[\\p{L}]+(?:ید|یم)(?!\\p{L}))'), 'چه زمانی '],
  [before('کی (?=[\\p{L}‌]+ه(?: بود| است)?؟)'), 'چه کسی '],
  [
    before(
      'کی (?=(?:[\\p{L}‌]+ ){0,3}(?:باید|دارد|گفته?|می‌گوید|می‌دهد|می‌داد|داده|کرده|برده|مسئول|بلد|می‌خواهد|می‌داند)(?!\\p{L}))',
    ),
    'چه کسی ',
  ],
  // «خسته شده دیگه.»
  [/(?<=([\p{L}‌]+)) دیگر(?=[.!؟]|$)/gu, (word, verb) => (isVerb(verb!) && !isDenial(verb!) ? '' : word)],
  [before('راستش،?(?! را) '), ''],
  [word('دم(?= (?:در|خانه))'), 'جلوی'],
  ...renamed(`
    از الان > از هم‌اکنون, مجانی > رایگان, الکی > بی‌دلیل, قشنگ > زیبا, خوشگل > زیبا, گنده > بزرگ, تا حالا > تاکنون, تا الان > تاکنون, نصفه? شب > نیمه‌شب
    مامان > مادر, بابا > پدر, سر وقت > به‌موقع, خواهشاً > لطفاً, یک عالمه > مقدار زیادی, بعدش > پس از آن, تا کی > تا چه زمانی
    این جوری > این‌طور, چه جوری > چگونه, یک جوری > طوری, همین جوری > همین‌طور
  `),
]
