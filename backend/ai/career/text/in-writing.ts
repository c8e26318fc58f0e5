import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { reworded, type Wording } from '#backend/ai/hub/text-tools/reworded.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isFamilyName } from './latin-names.ts'
import { placeInEnglish } from './places-in-english.ts'
import { areTraits } from './qualities.ts'
import { mayHideVerb, withWrittenBeing } from './spoken-being.ts'
import { workplaces } from './vocabulary.ts'

/** Nobody of that age writes resumes. */
const few = '[\\d۰-۹]|1[0-7]|۱[۰-۷]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|چند'
const count = `${few}|[\\d۰-۹]{2}|بیست|سی`
/** «دو ساله پشت صندوق کار می‌کنم»: nobody of that age writes resumes. */
export const yearsUntilNow = new RegExp(`^((?:(?:من|اکنون|حالا) )?(?:هم )?(?:${few})) ?ساله (?:که )?(?!هستم)`, 'u')

const letter = '(?:ای|بی|سی|دی|اف|جی|اچ|آی|جی|کی|ال|ام|ان|او|پی|کیو|آر|اس|تی|یو|وی|دبلیو|ایکس|وای|زد)'
/** «کارگاه ام دی اف» isn't «کارگاهم», «با ام دی» not «آمدی», and «ان وی دی ای» has no «آن». */
const letters = new RegExp(
  `(?<!\\p{L})(?:ب ام و|${letter}(?: ${letter}){2,}|ام (?=(?:دی|آر|اس|پی)(?!\\p{L})))(?!\\p{L})`,
  'gu',
)

/** What the spelling or the written form would take for something else. */
const beforeWriting: Wording[] = [
  [/(?<!\p{L})دانشجو(?:[ ‌]?ا|ی|‌ی)?م(?!\p{L})/gu, 'دانشجو هستم'],
  // «آیلتسم ۷.۵ هست»
  [/(?<!\p{L})(آیلتس|تافل)م ([\d۰-۹.]+)(?: هست| است|ه|‌ه)?(?=[،.]|$)/gu, '$1 $2 دارم'],
  // «دنبال کار نیمه وقتم»
  [
    /(?<=(?:^|[،.]\s*|(?:و|که|من|الان|اکنون) )دنبال (?!\S*ها )[^،.]{3,40}?)(?<!هست|نیست|گردی?)(?:‌ا)?م(?=[،.]|$)/gu,
    ' هستم',
  ],
  [/(?<=[\d۰-۹]) ?سالمه?(?=[،.]|$)/gu, ' ساله هستم'],
  [/(?<=[\d۰-۹]) ?سالمه? (?!و )/gu, ' ساله هستم، '],
  // «راننده پایه یکم» is no «یه کم».
  [/(?<=(?<!(?:مدرک|پروانه|گواهی|گواهینامه) )(?<!\p{L})(?:پایه|درجه) )یکم(?: هستم)?(?=[ ،.]|$)/gu, 'یک هستم'],
  [/(?<!\p{L})[اأ]وستا(?=(?:م|ش|‌م|‌ام| کار)?(?!\p{L}))/gu, 'استاد'],
  // «اند» is no verb here, and «یافت آباد» has none.
  [/(?<=(?<!\p{L})(?:فرانت|بک|فرونت)) (?=[اآ]ند(?!\p{L}))/gu, '‌'],
  [/(?<=(?<!\p{L})(?:یافت|شاد|نازی|سعادت|جنت|دولت|یوسف|امیر|حسن|علی|نجف|خرم)) (?=آباده?(?!\p{L}))/gu, '‌'],
]

/** What people say only when they tell of themselves. */
const told: Wording[] = [
  [/(?<![\p{L}‌])الان(?![\p{L}‌])/gu, 'اکنون'],
  [/(?<![\p{L}‌])بعدش(?![\p{L}‌])/gu, 'بعد'],
  [/(?<![\p{L}‌])قبلش(?![\p{L}‌])|(?<!\p{L})قبل (?:اون|آن)(?= )/gu, 'قبل از آن'],
  [/(?<![\p{L}‌])می‌?باشم(?![\p{L}‌])/gu, 'هستم'],
  [/(?<![\p{L}‌])مشغول(?:م| به کارم)(?=[،.]|$| و )/gu, 'مشغول به کار هستم'],
  [/(?<![\p{L}‌])آشنای?م(?![\p{L}‌])/gu, 'آشنا هستم'],
  [/(?<!\p{L})فریلنسم(?!\p{L})/gu, 'فریلنسر هستم'],
  // «۱۶ سال است که در کار عینکم», «در این شغلم»
  [
    /(?<=(?<!\p{L})در (?:این|کار(?: [\p{L}‌]+)?) )([\p{L}‌]+?)(?:‌ا)?م(?=[،.]|$| و )/gu,
    (word, thing = '') => (isVerb(word) || isNoun(word) ? word : `${thing} هستم`),
  ],
  // «آرایشگر ام», but «ام اس» and «سی ام»
  [/(?<=\p{L})(?<!(?:^|\s)(?:سی|پی|بی|دی|ای|اف|جی|آی)) ام(?=[\s،.؛]|$)(?! (?:اس|آر|دی|پی|وی)(?:\s|$))/gu, ' هستم'],
  // «دو ساله تو …», «هفت ساله که …»
  [
    new RegExp(
      `(?<=(?:^|[\\s،])(?:${count})) ?ساله(?:‌?ست)?(?: که)?(?= (?:در|با|برای|به عنوان|مشغول\\S*|دارم|همین|این) )`,
      'gu',
    ),
    ' سال است که',
  ],
  // «سه سال و نیم است باریستا هستم»
  [/(?<=(?<!\p{L})(?:سال|ماه)(?: و نیم)? است) (?=(?!که |و |تا )\p{L})/gu, ' که '],
  // «ده ساله تو کارخونه کار کردم»: it is over.
  [/(?<=سال) است که (?=(?:(?!می‌|هستم|دارم|بودم|کردم)[^،.])* (?:بودم|کار کردم|تدریس کردم|درس دادم)(?=[،.]|$))/gu, ' '],
  // «فتوشاپ رو دوباره دارم تمرین میکنم»
  [/(?<= را (?:\S+ )?)دارم (?=\S+ می‌\p{L}+م(?!\p{L}))/gu, ''],
  [/(?<!\p{L})آخرش(?= [^،.]+ (?:بودم|شدم))/gu, 'در پایان'],
  // «الان مغازه خودم»
  [
    /(?<=(?:^|[،.؛]\s*)اکنون (?:مغازه|دفتر|کارگاه|سالن|مطب|شرکت|آرایشگاه|تعمیرگاه|آتلیه|کلینیک) )خودم(?=[،.]|$)/gu,
    'خودم را دارم',
  ],
  // «مغازه دارم در ساری ۸ ساله»
  [
    new RegExp(
      `(?<=^|[.؛،]\\s*)((?:(?!م (?!و )|بلدم )[^.؛،]){3,60}?(?: دارم| می‌[\\p{L}‌]+(?<!رد|شت|فت|ود|ند|زد|اد|ید|خت|ست)م)(?: در [^.،\\d۰-۹]{2,25}?)?)،? (${count}) سال(?:ه| است| می‌شود)?(?=[.،]|$)`,
      'gu',
    ),
    '$2 سال است که $1',
  ],
  // «بعد شدم فروشنده»
  [/(?<=^|[،.]\s*|(?:بعد|سپس|اکنون|و|سال|ماه|هم) )شدم ([^،.\d۰-۹]{3,40}?)(?=[،.]|$| (?:و|ولی|تا) )/gu, '$1 شدم'],
]

/** «مدرک درجه یکم», «طبقه دوم» */
const graded =
  /(?<=(?<!\p{L})(?:پایه|درجه|رتبه|مقام|ترم|طبقه|کلاس|سطح|شماره|استوار|ستوان|گروهبان|ناوبان|ناواستوار) )[\p{L}‌]+/gu

/** Invisible around its letters; a word that has it is known to no rule. */
const asItStands = (word: string) => ['', ...word, ''].join('\u2060')

/** «شرکت رهنمون», «کافه نون» */
const named =
  /(?<=(?:^|[\s،])(?:شرکت|استارتاپ|استودیو|کافه|رستوران|برند|مجتمع|برج|پاساژ|بیمارستان|مهدکودک|هلدینگ|آرایشگاه|فروشگاه|هتل|مؤسسه|موسسه|کلینیک|باشگاه|گالری|مزون|نشر|انتشارات|آژانس|آموزشگاه|سالن|پیتزا|فست ?فود|قنادی|کبابی|مهد|کارخانه|تولیدی|سوپرمارکت|هایپر) )(?!خود|یه |یک |ر[وا] |عموم|کوچیک|\p{L}+‌م)[\p{L}‌]+(?=[\s،.؛]|$)/gu

/** Names that only look spoken, for whoever writes the text once more. */
export const withNamesKept = (text: string): string =>
  text
    // «بار خالی کردن», «ذبح و خرد کردن و بسته‌بندی»
    .replace(
      /(?<=^(?:[\p{L}‌]+ ){1,4})(?:کردن|زدن|دادن|گرفتن|پختن|دوختن|بستن|چیدن)(?=\s*$| و | [\p{L}‌]+(?: و [\p{L}‌]+)?$)/gu,
      asItStands,
    )
    .replace(graded, asItStands)
    .replace(named, (word) =>
      // «شرکت ساختمونی»
      isVerb(word) || (word.length > 3 && word.includes('ون') && isWritten(word.replace('ون', 'ان')))
        ? word
        : asItStands(word),
    )

/** «نمایندگی اسنوا سرویسکار بودم», «اکنون کافه دوستم کمک می‌کنم»: spoken without «در». */
const places = `${workplaces}|مهد|کارگزاری|مغازه|املاک|قالی‌شویی|گمرک|نمایندگی|تولیدی|بخش|اورژانس`
const placeless = new RegExp(
  `(?<=(?:^|[.،؛]\\s*| و (?=\\S+ (?:سال|ماه) ))(?:(?:من|اکنون|قبلاً?|بعد|سپس|(?:\\S+ )?\\S+ (?:سال|ماه)(?: و نیم)?(?: است که)?(?: هم)?) )?)(?=(?:${places}) (?!دار |را |ها(?:ی|یی)? )(?:(?! (?:در|را|به|(?<!یکی )از|با|ن?دارم|ن?داشتم) )[^.،؛])*? (?:(?<!(?<!الل|آگا|پنا)ه )بودم|کار (?:می‌)?کرد|کار می‌کنم|کار کرده|کمک می‌|شیفت می‌|درس (?:می‌ده|داد)|تدریس ))`,
  'gu',
)

/** «فضای سبز شهرداری ۸ سال قراردادی بودم» */
const placeBeforeLong = new RegExp(
  `(?<=^|[.؛]\\s*)(?=(?:(?!(?:در|را|به|از|با) )[\\p{L}‌]+ ){0,3}(?:${workplaces}) (?:(?!(?:در|را|به|از|با) )[\\p{L}‌]+ ){0,4}(?:${count}) سال (?:[\\p{L}‌]+ )?(?:بودم|کار کردم)(?!\\p{L}))`,
  'gu',
)

/** «الان نمایندگی سایپا هستم» */
const placeOfNow = new RegExp(
  `(?<=(?:^|[.؛،]\\s*)(?:اکنون |حالا )?(?:هم )?)(?=(?:${workplaces}) (?!دار )(?:(?!(?:در|را|به|از|با) )[^،.؛ ]+ ){1,5}هستم(?=[.،]|$))`,
  'gu',
)

/** «تا ۱۴۰۲ اسنپ‌فود بودم» */
const withIn = (all: string, name: string) => (placeInEnglish(name) && !isAdjective(name) ? `در ${all}` : all)

/** «شرکت آسانسور بهران», «ستار عبیات»: what looks like a mistake may be a name. */
const behindPlace = new RegExp(`(?<=(?<!\\p{L})(?:${workplaces}) (?:[\\p{L}‌]+ ){0,3})[\\p{L}‌]{3,}`, 'gu')
const withOddNamesKept = (word: string, at: number, text: string): string => {
  const { output } = correctPersian(word, ['spelling'])
  const isName = isFamilyName(word) && /^(?:[،.]|\s*$)/.test(text.slice(at + word.length))
  return (output === word || isVerb(output)) && !isName ? word : asItStands(word)
}

/** A story as one would write it: the resume says what was told, and not as it was said. */
export function inWriting(text: string): string {
  const spaced = reworded(
    correctPersian(
      text
        .replace(/ ?[:;=]-?[()D]+/g, '.')
        .replace(/الآن/g, 'الان')
        .replace(/(?<!\p{L})ور دست(?!\p{L})/gu, 'وردست')
        .replace(behindPlace, withOddNamesKept)
        .replace(/(?<=(?<![\p{L}‌])([\p{L}‌]+) )\p{L}{3,}/gu, (word, given: string, at: number, all: string) =>
          givenNames.has(given) ? withOddNamesKept(word, at, all) : word,
        )
        // «شرکت سرویس کاران»
        .replace(/(?<= )(?:کاران|سازان|پردازان|گستران|آوران|رسان)(?!\p{L})/gu, asItStands)
        .replace(letters, (name) => name.replaceAll(' ', '‌')),
    ).output,
    beforeWriting,
  )
  return withWrittenTraits(
    reworded(inWrittenPersian(withNamesKept(withWrittenBeing(spaced)), true), told)
      // «دانشجوی حسابداری دانشگاه پیام نورم», but «دانشگاه ایلام»
      .replace(/(?<=(?<!\p{L})(?:بازنشستهٔ?|دانشجوی|عضو) (?:[^،.]{1,45} )?)[\p{L}‌]{3,}م(?=[،.]|$)/gu, (word) =>
        mayHideVerb(word) && !isVerb(word) ? word.replace(/(?:‌ا)?م$/, ' هستم') : word,
      )
      .replace(placeless, 'در ')
      .replace(placeBeforeLong, 'در ')
      .replace(placeOfNow, 'در ')
      .replace(/(?<=(?:[\d۰-۹]{4}|سال|ماه|است که|اکنون) )(\p{L}[\p{L}‌]+) (?:بودم|کار می‌کنم)/gu, withIn),
  )
}

/** «خوش‌قولم», «پیگیر و منظمم» */
const withWrittenTraits = (text: string): string =>
  text.replace(
    /(?<=^|[،.؛]\s*|\sو )((?:من |خیلی |آدم |بسیار )*)((?:(?! (?:است|هستم|دارم|بلدم) )[^،.؛\d۰-۹]){3,40}?)م(?=[،.؛]|$)/gu,
    (all, before: string, traits: string) =>
      areTraits(traits) && !isNoun(`${traits}م`) ? `${before}${traits} هستم` : all,
  )
