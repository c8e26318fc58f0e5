import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isParticiple } from '../words/predicates.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { count, howLong } from './how-long.ts'
import { asWord, type Wording } from './reworded.ts'
import { isQuality, owners, writtenForm, writtenWord } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, doubtful, isName, ofThings, units } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

/** «دو قطعه», but «از ۹ تا ۱۲ قطعه» tells when. */
const number = '(?:(?<!تا )(?<![\\d۰-۹])[\\d۰-۹]+|(?<!\\p{L})(?:یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|ده|بیست|سی|چند|هر))'
export const clauseEnd = String.raw`(?=\s*(?:[،؛:.!؟\n)»]|$)| (?:و|یا|ولی|اما|که|چون|تا|پس|اگه|اگر|باید|لطفاً?)(?![\p{L}‌]))`

/** «پسرم», but «سیستم» */
const isOwned = (word: string) =>
  isNoun(word.replace(/‌?ا?(?:[مش]|[متش][وا]ن)$/, '')) && !isNoun(word) && everydayRank(word) === undefined

/** «همه وسایله.»: at the end of a clause «ه» mostly is «است». */
export const stillIs = /(?<![\p{L}\p{M}‌])(?!خوابه|(?<=هی\p{L}{1,2} )مدیره)(\p{L}{2,})ه(?=[.،؛!؟\n]|$)/gu
export const isThingThatIs = (word: string, thing: string): boolean =>
  everydayRank(word) === undefined &&
  everydayRank(thing) !== undefined &&
  isNoun(thing) &&
  // «درآمده»
  !isParticiple(word.replace(/^(?:در|بر|باز)(?=..)/, '')) &&
  !isParticiple(word) &&
  !isPastStem(thing) &&
  !isName(word)

/** Whoever speaks says «است» with a letter at the end of the word before it: «خرابه», «آمادس». */
export const spokenIs: Wording[] = [
  [/(?<=(?:سیستم|سایت|اینترنت|برق|آب|گاز|تلفن|خط) )قطعه(?!\p{L})/gu, 'قطع است'],
  [new RegExp(`(?<=(?<!\\p{L})(?:قیمت|مبلغ|شرایط|روال|شماره|آدرس|برنامه|ساعت) )قبله${clauseEnd}`, 'gu'), 'قبل است'],
  [new RegExp(`(?<=(?<!\\p{L})طرف )مقابله${clauseEnd}`, 'gu'), 'مقابل است'],
  [/(?<=(?:کارش|کارم|کارمون|خیلی|موضوع|مسئله) )فوریه(?!\p{L})/gu, 'فوری است'],
  [new RegExp(`(?<=ظرفیت\\S* [\\d۰-۹]+ نفر)ه${clauseEnd}`, 'gu'), ' است'],
  [new RegExp(`(?<=(?<!\\p{L})ضد[ ‌]?(?!ضرب|گلول|حمل)\\p{L}{2,})ه${clauseEnd}`, 'gu'), ' است'],
  [/(?<=(?<!\p{L})منتظر (?:\p{L}+ )?\p{L}{2,}[تش])(?<! هست)یم(?!\p{L})/gu, ' هستیم'],
  // «تازه‌ان», «رفته‌ان»
  [/(?<=\p{L}ه‌)ا?ن(?!\p{L})|(?<=\p{L}{2}ی‌)ان(?!\p{L})/gu, 'اند'],
  [/(?<=(?:[\d۰-۹]|(?<!\p{L})(?:دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند)) ?نفر)ن(?!\p{L})/gu, ' هستند'],
  // «نرفته‌یم»
  [/(?<=\p{L}ه‌)(?=ی[مد](?!\p{L}))/gu, 'ا'],
  [
    /(?<=(?:(?:حال|دوخت|کیفیت|وضع|رنگ|طعم|مزه|بو|رفتار|اخلاق|صدا|جنس|آنتن)(?:م|ت|ش|شون|مون|تون)?|خیلی|وضعش?|واقعاً?|اوضاع) )بده(?![\p{L}‌])/gu,
    'بد است',
  ],
  howLong,
  [
    new RegExp(
      `(?<=(?:^|[.،؛!؟\\n]\\s*|(?:و|خیلی|زیادی|هنوز|کاملاً?|[\\p{L}‌]{2,}(?:ش|شون|تون|مون)) ))(${ofThings})ه${clauseEnd}`,
      'gu',
    ),
    '$1 است',
  ],
  // «من ۳۰ سالمه»; «سالمه» alone is "healthy".
  [
    /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|\p{L}+زده|هفده|هجده|چند)) ?)(سال|ماه|روز|هفته)([متش])ه(?!\p{L})/gu,
    (_, unit, owner) => `${unit} ${{ م: 'دارم', ت: 'داری', ش: 'دارد' }[owner!]}`,
  ],
  // «شماره‌ش ۴۵۲ئه», «خیلی وقته», «دستم بنده»
  [
    /(?<=[\d۰-۹])‌?ئ?ه(?!\p{L})|(?<=(?<!\p{L})دنبال (?:کار|وام|جا))ه(?!\p{L})|(?<=(?<!\p{L})(?:(?:خیلی|چند) وقت|(?:دست(?:م|ت|ش|شون|مون)|راه) بند|کار(?:م|ت|ش|مون|تون|شون) گیر))ه(?!\p{L})/gu,
    ' است',
  ],
  // «منتظر جوابتونم», «منتظرتن»
  [
    /(?<=(?<!\p{L})(?:منتظر|نگران|مدیون|ممنون|شرمنده‌?|مزاحم|خدمت|در خدمت|دلتنگ|مخلص)(?: \p{L}{2,})?[تش])ون(ی?م)(?!\p{L})/gu,
    (_, person) => `ان هست${person}`,
  ],
  [/(?<=(?<!\p{L})(?:منتظر|نگران|عاشق)[متش])ن(?!\p{L})/gu, ' هستند'],
  // «بار چهارمه»
  [
    /(?<=(?<!\p{L})(?:بار|دفعه|روز|طبقه|سال|ترم|ماه|کلاس|پایه) (?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|آخر))ه(?!\p{L})/gu,
    ' است',
  ],
  [/(?<=(?<!\p{L})(?:ماه|هفته|سال|روز|دفعه|بار|ترم|شب) (?:قبل|بعد|پیش))ه(?!\p{L})/gu, ' است'],
  // «پراید سفیده»
  [
    new RegExp(`(?<=(?<![\\p{L}‌])([\\p{L}‌]{3,}) )(سفید|سبز|سرخ|صاف|پهن)ه${clauseEnd}`, 'gu'),
    (word, thing, quality) =>
      isNoun(thing!) && !/^(?:تخم‌?مرغ|زرده|چند|پنج|چهار)$/.test(thing!) ? `${quality} است` : word,
  ],
  // «دستم ورم کرده. دو روزه.»
  [new RegExp(`(?<=(?:^|[.!؟\\n]\\s*)${count} (?:سال|ماه|روز|هفته|شب))ه(?=[.،!؟]|$)`, 'gu'), ' است'],
  // «سابقه‌م هشت ساله»
  [
    new RegExp(
      `(?<=(?<!\\p{L})(?:سابقه|عمر|گارانتی|ضمانت|مهلت)\\S* (?:[\\p{L}‌]+ ){0,2}[\\p{L}\\d۰-۹]+ (?:سال|ماه|روز|هفته))ه${clauseEnd}`,
      'gu',
    ),
    ' است',
  ],
  // «دخترم که دبستانیه دنبال …»
  [
    /(?<=(?<!\p{L})که )(\p{L}{3,}ی)ه(?= \p{L})/gu,
    (word, quality) =>
      isWritten(quality!) && everydayRank(word) === undefined && !isWritten(word) && !isName(word)
        ? `${quality} است`
        : word,
  ],
  // «هر کدوم ربع ساعته»
  [new RegExp(`(?<=(?<!\\p{L})(?:ربع|نیم) ساعت)ه${clauseEnd}`, 'gu'), ' است'],
  // «پنج دقیقه کاره»
  [new RegExp(`(?<!(?:همه|هیچ|نیمه|چه|این|نصفه) )${asWord('کاره')}${clauseEnd}`, 'gu'), 'کار است'],
  // «لپ‌تاپی که دادین کنده»
  [new RegExp(`(?<=(?<!\\p{L})که [\\p{L}‌]+ )کنده${clauseEnd}`, 'gu'), 'کند است'],
  // «گوشیم تو شوشه»
  [
    new RegExp(`(?<=(?<!\\p{L})(?:تو|توی|در) )([\\p{L}]{3,})ه${clauseEnd}`, 'gu'),
    (word, place) =>
      isNoun(place!) && everydayRank(place!) !== undefined && everydayRank(word) === undefined ? `${place} است` : word,
  ],
  // «خیلی دوره», «پسرم مجرده»; but «خیلی خسته» and «همسرم آزاده»
  [
    new RegExp(`(?<=(?<![\\p{L}‌])([\\p{L}‌]{2,}) )([\\p{L}]{2,})ه${clauseEnd}`, 'gu'),
    (word, before, quality) =>
      (/^(?:خیلی|واقعاً?|کاملاً?|چقدر)$/.test(before!) || isOwned(before!)) &&
      quality !== 'بد' &&
      isAdjective(quality!) &&
      !isAdjective(word) &&
      !isName(word)
        ? `${quality} است`
        : word,
  ],
  // «آخر ساله و سرمون شلوغه»
  [new RegExp(`(?<=(?<!\\p{L})(?:آخر|اول|وسط|اواخر|اوایل) )(سال|ماه|ترم|برج|فصل)ه${clauseEnd}`, 'gu'), '$1 است'],
  // «منتظرشه»
  [
    new RegExp(asWord('(\\p{L}{2,}(?=[شتم]ه))([شتم])ه'), 'gu'),
    (word, thing, owner) =>
      !isWritten(word) && (isQuality(thing!) || /^(?:سال|وضع|کار|حق|مال|یاد)$/.test(thing!))
        ? `${thing}${/[^او]ی$/.test(thing!) ? '‌ا' : ''}${owner} است`
        : word,
  ],
  // «بچه خوابه», but «زعفرانیه» is a place, «اون پسره که» that boy, and «دو خوابه» a flat.
  [
    new RegExp(`(?<!${number} )${asWord('([\\p{L}‌]{3,})ه')}(?! که)${clauseEnd}`, 'gu'),
    (word, stem) =>
      /^\S+$/.test(writtenForm(stem!) ?? '') &&
      everydayRank(word) === undefined &&
      !isName(word) &&
      !isWritten(word) &&
      !isVerb(word) &&
      writtenWord(word) === word
        ? `${writtenForm(stem!)} است`
        : word,
  ],
  [/(?<=(?:دست|مال|پیش|کار|اسم|نام|حق|با|تقصیر|مقصر|مسئول) )اونه(?!\p{L})/gu, 'اوست'],
  [
    /(?<=(?<!\p{L})(?:درجه|شماره|نمره|لیگ|ردیف|طبقه|واحد|پلاک|ساعت) )(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده)ه(?!\p{L})/gu,
    '$1 است',
  ],
  // «من همسایه‌تونم»
  [
    new RegExp(`(?<=(?:^|[.،!؟\\n]\\s*)من [^.،!؟\\n]*)(?<![\\p{L}‌])([\\p{L}‌]+[متش]ون)م${clauseEnd}`, 'gu'),
    (word, whose) => (writtenVerb(word) || isVerb(word) ? word : `${whose} هستم`),
  ],
  // «گفتین ضدخشه»
  [
    new RegExp(`(?<![\\p{L}‌])(ضد‌?(?!ضرب|گلول|حمل)[\\p{L}]{2,})ه${clauseEnd}`, 'gu'),
    (word, quality) => (everydayRank(word) === undefined && !isWritten(word) ? `${quality} است` : word),
  ],
  // «بعد از ۵ آزاده», «برام عزیزه»; both are names too.
  [new RegExp(`(?<=(?:[\\d۰-۹]|(?<!\\p{L})(?:بعد|وقتم|وقتش|جا|راه|روزا?)) )آزاده${clauseEnd}`, 'gu'), 'آزاد است'],
  [new RegExp(`(?<=(?<!\\p{L})(?:برا\\p{L}+|خیلی) )عزیزه${clauseEnd}`, 'gu'), 'عزیز است'],
  [/(?<=در )بازه(?=\s*(?:[.،!؟]|$)| و )/gu, 'باز است'],
  [new RegExp(`(?<!(?:مدرسه|دوره|دبیرستان|مقطع|آموزش) )متوسطه${clauseEnd}`, 'gu'), 'متوسط است'],
  // «رمزش توشه»
  [new RegExp(`(?<!(?:ره|زاد|یک|این|و) )${asWord('توشه')}${clauseEnd}`, 'gu'), 'در آن است'],
  [/(?<![\p{L}‌])آزاده(?= (?:ولی|اما)(?!\p{L}))/gu, 'آزاد است'],
  [/(?<=(?<!\p{L})دل(?:م|ت|ش|تون|مون|شون) )راضیه(?!\p{L})/gu, 'راضی است'],
  // «تو شعبه مرکزیه خیلی»
  [
    new RegExp(`${asWord('(\\p{L}{3,}ی)ه')}(?= (?!ر[وا] |که )\\p{L})`, 'gu'),
    (word, quality) => (isAdjective(quality!) && !isWritten(word) && !isName(word) ? `${quality} است` : word),
  ],
  [/(?<=[\d۰-۹\p{L}] و نیم)ه(?![\p{L}‌])/gu, ' است'],
  // «پسریه که»
  [
    /(?<![\p{L}‌])(\p{L}{2,})یه(?= که )/gu,
    (word, thing) => (isNoun(thing!) && !isWritten(word) && !isName(word) && word !== 'مهریه' ? `${thing}ی است` : word),
  ],
  // «عالیه!», «از کارش راضیه», and two names of women
  [
    new RegExp(
      `(?<!(?<!\\p{L})(?:خانم|با|به|برای|از|و|اسم\\S*|نام\\S*|دخترم|مادرم|همسرم) )${asWord('(عالی|راضی)ه')}(?! (?:و|جان|جون|خانم) )${clauseEnd}`,
      'gu',
    ),
    '$1 است',
  ],
  // «از کارش راضیه و میخواد …»
  [/(?<=(?<!\p{L})از [\p{L}‌ ]{2,25} )راضیه(?!\p{L})/gu, 'راضی است'],
  // «کلید دست مریمه»
  [
    /(?<=(?<!\p{L})(?:دست|پیش|مال|با|اسم[متش]?|نام(?:م|ش)?|(?:اسم|نام) [\p{L}‌]+) )(\p{L}{2,})ه(?![\p{L}‌])/gu,
    (word, name) =>
      givenNames.has(name!) && !givenNames.has(word) && everydayRank(word) === undefined ? `${name} است` : word,
  ],
  [/(?<=(?:دست|مال|پیش|کار|اسم|نام|حق|با|تقصیر) )منه(?!\p{L})/gu, 'من است'],
  [/(?<=(?:خیلی|کاملاً|کاملا|اصلاً|واقعاً) )(راضی|عالی)ه(?!\p{L})/gu, '$1 است'],
  // «بسته س», «آمادس»
  [/(?<=\p{L}{2}ه)(?:[ ‌]?س|‌ست)(?![\p{L}‌])/gu, ' است'],
  // «گرمه», «هزار تومنه»
  [
    new RegExp(asWord('(\\p{L}{2,})ه'), 'gu'),
    (word, stem) => (adjectives.has(stem!) || units.has(stem!) ? `${stem} است` : word),
  ],
  [
    new RegExp(
      `(?<!${number} |(?<!\\p{L})(?:این|آن|از|در|داخل|به|یک|ضد) )${asWord(`(${[...doubtful].join('|')})ه`)}${clauseEnd}`,
      'gu',
    ),
    '$1 است',
  ],
  // «۲۵ بهمنه»
  [new RegExp(`(?<=[\\d۰-۹] (?:${months.join('|')}))ه(?![\\p{L}‌])`, 'gu'), ' است'],
  [/(?<=(?<!\p{L})(?:با|مال|دست|برای|تقصیر) خود[متش])ه(?!\p{L})/gu, ' است'],
  // «مال خودتونه»
  [
    new RegExp(asWord('(خود|مال|برای|با|دست|پیش)(تون|مون|شون)ه'), 'gu'),
    (_, word, owner) => `${word}${owners.get(owner!)} است`,
  ],
]
