import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { spokenWords } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank, withoutEnding } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isFamilyName } from './latin-names.ts'
import { placeInEnglish } from './places-in-english.ts'
import { areTraits } from './qualities.ts'
import { withWrittenBeing } from './spoken-being.ts'
import { workplaces } from './vocabulary.ts'

/** Nobody of that age writes resumes. */
export const few =
  '[\\d۰-۹]|1[0-7]|۱[۰-۷]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|چند'
const count = `${few}|[\\d۰-۹]{2}|بیست|سی`

const letter = '(?:ای|بی|سی|دی|اف|جی|اچ|آی|جی|کی|ال|ام|ان|او|پی|کیو|آر|اس|تی|یو|وی|دبلیو|ایکس|وای|زد)'
/** «کارگاه ام دی اف» isn't «کارگاهم», «با ام دی» not «آمدی», and «ان وی دی ای» has no «آن». */
const letters = new RegExp(
  `(?<!\\p{L})(?:ب ام و|${letter}(?: ${letter}){2,}|ام (?=(?:دی|آر|اس|پی)(?!\\p{L})))(?!\\p{L})`,
  'gu',
)

/** «ماشینمو», «۲۱ سالمه» */
const joined: [RegExp, string][] = [
  // «هشت سال رو لنج کار کردم»
  [/(?<!\p{L})رو(?= (?:[\p{L}‌]+ ){1,4}کار (?:می‌?)?ک)/gu, 'روی'],
  // «دانشجوام رشتهٔ …»
  [/(?<!\p{L})دانشجو(?:‌?ا|ی|‌ی)?م(?!\p{L})/gu, 'دانشجو هستم'],
  // «سه سال و نیمه با ریکت کار می‌کنم»
  [/(?<=(?:سال|ماه) و نیم)ه(?: که)?(?= (?:در|تو|توی|با|برای|به|مشغول|دارم|همین|این) )/gu, ' است که'],
  // «دنبال کار نیمه وقتم»
  [/(?<=(?:^|[،.]\s*|(?:و|که|من|الان|اکنون) )دنبال [^،.]{3,40}?)(?<!هست|نیست)(?:‌ا)?م(?=[،.]|$)/gu, ' هستم'],
  [/(?<!\p{L})[اأ]وستا(?=(?:م|ش|‌م|‌ام| کار)?(?!\p{L}))/gu, 'استاد'],
  // «اند» is no verb here.
  [/(?<=(?<!\p{L})(?:فرانت|بک|فرونت)) (?=[اآ]ند(?!\p{L}))/gu, '‌'],
  [/(?<=(?<![\p{L}‌])\p{L}{3,}م)و(?= )(?<!(?:لیمو|عمو|زانو|پرومو))/gu, ' را'],
  [/(?<=[\d۰-۹]) ?سالمه?(?= |[،.]|$)/gu, ' ساله هستم'],
  [/(?<![\p{L}‌])الانم(?= )/gu, 'اکنون هم'],
  // «شاگردام ۱۵ تا ۴۰ سالن», «۱۲ نفر زیر دستمن»
  [/(?<=[\d۰-۹]) ?سالن(?=[،.]|$)/gu, ' ساله هستند'],
  [/(?<= (?:دست|ثابت|قدیمی)م)ن(?=[،.]|$)/gu, ' هستند'],
  [/(?<= من)ه(?=[،.]|$)/gu, ' است'],
  [/(?<=(?<!\p{L})(?:تهران|کرج|مشهد|اصفهان|شیراز|تبریز|بازار|منطقه))و(?= )/gu, ' را'],
  // «آرایشگر مردونم», «لباس زنونه»
  [/(?<=(?<!\p{L})(?:مرد|زن|بچ))ونه?(?=(?:‌?ا?م)?(?![\p{L}‌]))/gu, 'انه'],
  [/(?<!\p{L})وی ام ور(?!\p{L})/gu, 'وی‌ام‌ور'],
  // «رستوران عموم»
  [/(?<=(?<!\p{L})(?:مغازه|رستوران|کارگاه|تعمیرگاه|شرکت|پیش|با) )عموم(?![\p{L}‌])/gu, 'عمویم'],
  // «راننده پایه یکم» is no «یه کم».
  [/(?<=(?<!(?:مدرک|پروانه|گواهی|گواهینامه) )(?<!\p{L})(?:پایه|درجه) )یکم(?: هستم)?(?=[ ،.]|$)/gu, 'یک هستم'],
  [/رییس/g, 'رئیس'],
  // «یافت آباد» has no verb.
  [/(?<=(?<!\p{L})(?:یافت|شاد|نازی|سعادت|جنت|دولت|یوسف|امیر|حسن|علی)) (?=آباده?(?!\p{L}))/gu, '‌'],
  // «تخصص اصلیمه»
  [/(?<=\p{L}{3}ی)مه(?=[ ،.]|$)/gu, '‌ام است'],
  // «کارم آهنگسازیه»
  [/(?<=[\p{L} ](?:سازی|کاری|دوزی|فروشی|درمانی|آرایی|نویسی|بافی|پزی))ی?ه(?=[ ،.]|$)/gu, ' است'],
  [/(?<=(?<!\p{L})خودم)م(?= )/gu, ' هم'],
  [/(?<=(?<![\p{L}‌])(?:شاگرد|همکار|مشتری|هنرجو))ام(?= \S)/gu, '‌هایم'],
  // «دست پختم خوبه» has one verb.
  [/(?<!\p{L})دست پخت(?=م|‌ام)/gu, 'دست‌پخت'],
  [/(?<=(?:نفر|نیرو|پرسنل|کارگر|شاگرد|مشتری|دستم|نظرم|من) )بودن(?=[ ،.]|$)/gu, 'بودند'],
]

/** What people say only when they tell of themselves. */
const spoken: [RegExp, string][] = [
  [/(?<![\p{L}‌])توی?(?= )/gu, 'در'],
  [/(?<![\p{L}‌])برا(?= )/gu, 'برای'],
  [/(?<![\p{L}‌])الان(?![\p{L}‌])/gu, 'اکنون'],
  [/(?<![\p{L}‌])بعدش(?![\p{L}‌])/gu, 'بعد'],
  [/(?<![\p{L}‌])قبلش(?![\p{L}‌])/gu, 'قبل از آن'],
  [/(?<=(?:در|از) )با سلام(?![\p{L}‌])/gu, 'باسلام'],
  // «دو ساله تو …», «هفت ساله که …»
  [
    new RegExp(
      `(?<=(?:^|[\\s،])(?:${count})) ?ساله(?:‌?ست)?(?: که)?(?= (?:در|با|برای|به عنوان|مشغول\\S*|دارم|همین|این) )`,
      'gu',
    ),
    ' سال است که',
  ],
  [/(?<![\p{L}‌])می‌?باشم(?![\p{L}‌])/gu, 'هستم'],
  // «کارآموزیم در … بود»
  [/(?<!\p{L})کارآموزی(?:م|‌ام| من)? (?:را )?(در [^،.]+?) بود(?=[ ،.]|$)/gu, '$1 کارآموز بودم'],
  [/ رو(?= (?:هم|کار|که) )/gu, ' را'],
  [/(?<![\p{L}‌])تابستونا(?![\p{L}‌])/gu, 'تابستان‌ها'],
  // «سرعتم خوبه داروها …»
  [/(?<=(?<![\p{L}‌])(?:خوب|عالی|مناسب|بالا|کامل|تند|تمیز|زیاد|مهم|سبک|سنگین|سالم))(?:ه|ست)(?=[ ،.]|$)/gu, ' است'],
  [/(?<!\p{L})صدام(?= )/gu, 'صدایم'],
  // «استخدامم کردن»
  [/(?<=(?:استخدام|اخراج|انتخاب|معرفی|دعوت|بیرون)م )کردن(?=[ ،.]|$)/gu, 'کردند'],
  [/(?<=می‌)چرخون/gu, 'چرخان'],
  // «بازنشسته آموزش و پرورشم، …»
  [/(?<=(?<!\p{L})(?:بازنشسته|بازنشستهٔ|دانشجوی|عضو) [^،.]{3,30})(?<!ن|هست|بود|شد)م(?=[،.]|$)/gu, ' هستم'],
  // «ترم ۶ حقوقم»
  [
    /(?<!\p{L})(?<!دانشجوی )(ترم (?:[\d۰-۹]+|آخر|\p{L}+) [\p{L}‌]{3,}(?: [\p{L}‌]{3,})?)م(?=[،.]|$| و )/gu,
    'دانشجوی $1 هستم',
  ],
  // «مغازه دارم در ساری ۸ ساله»
  [
    new RegExp(
      `(?<=^|[.؛،]\\s*)((?:(?!م (?!و )|بلدم )[^.؛،]){3,60}?(?: دارم| می‌[\\p{L}‌]+(?<!رد|شت|فت|ود|ند|زد|اد|ید|خت|ست)م)(?: در [^.،\\d۰-۹]{2,25}?)?)،? (${count}) سال(?:ه| می‌شود)?(?=[.،]|$)`,
      'gu',
    ),
    '$2 سال است که $1',
  ],
  [/(?<![\p{L}‌])مشغول(?:م| به کارم)(?=[،.]|$| و )/gu, 'مشغول به کار هستم'],
  // «رادیاتورم نصب می‌کنم»
  [/(?<=\p{L}{3}[^اویه])م(?= (?:نصب|تعمیر|سرویس) می‌)/gu, ' هم'],
  // «بلدم با دستگاه پرس کار کنم»
  [/(?<!\p{L})(?:بلدم|می‌توانم) با ([^،.]{3,40}) کار کنم(?![\p{L}‌])/gu, 'کار با $1 را بلدم'],
  // «بعد شدم فروشنده»
  [/(?<=^|[،.]\s*|(?:بعد|سپس|اکنون|و|سال|ماه|هم) )شدم ([^،.\d۰-۹]{3,40}?)(?=[،.]|$| (?:و|ولی|تا) )/gu, '$1 شدم'],
  [/(?<![\p{L}‌])آشنای?م(?![\p{L}‌])/gu, 'آشنا هستم'],
  // «روابط عمومیم خوب است»
  [/(?<=[\p{L}‌]{3}ی)م(?= (?:[^\s،.]+ ){1,5}است(?![\p{L}‌]))/gu, '‌ام'],
  [/(?<!\p{L})قبل ?‌?ترش(?!\p{L})/gu, 'پیش از آن'],
  [/(?<!\p{L})برونم(?!\p{L})/gu, 'برانم'],
  // «جایزه رو گرفتم»
  [/(?<=\p{L}) رو(?= [\p{L}‌]+(?:م|یم)(?:[ ،.]|$))/gu, ' را'],
  // «گلخونه», «قهوه‌خونه», «خونه‌دار»
  [/(?<=[\p{L}‌]{2})خونه(?![\p{L}])|خونه(?=‌)/gu, 'خانه'],
  [/(?<!\p{L})فریلنسم(?!\p{L})/gu, 'فریلنسر هستم'],
  // «مدیر یه رستوران ۲۰۰ نفره‌ام»
  [/(?<= نفره)‌ام(?= |[،.])/gu, ' هستم'],
  // «پیجا», «شرکتا»
  [
    /(?<=(?<![\p{L}‌])(?:شرکت|مغازه|برند|نرم‌افزار|پروژه|کلاس|شاگرد|پیج|ماشین|دستگاه|لباس|غذا|بیمار|مریض|سفارش|گل|کیک|کار|بچه|کشاورز|کارگر|دانش‌آموز|مشتری|همکار|مسافر|معلم|پرستار|مهندس|خانم|درخت|کتاب|ساختمان))ا(?=ی?(?![\p{L}‌]))/gu,
    '‌ها',
  ],
  [/(?<=[ادذرزژو])‌(?=ها(?:ی|یم|یی)?(?![\p{L}]))/gu, ''],
  // «آرایشگر ام», but not «ام اس», «سی ام»
  [/(?<=[\p{L}])(?<!(?:^|\s)(?:سی|پی|بی|دی|ای|اف|جی|آی)) ام(?=[\s،.؛]|$)(?! (?:اس|آر|دی|پی|وی)(?:\s|$))/gu, ' هستم'],
]

/** «شرکت رهنمون», «کافه نون» */
const named =
  /(?<=(?:^|[\s،])(?:شرکت|استودیو|کافه|رستوران|برند|مجتمع|برج|پاساژ|بیمارستان|مهدکودک|هلدینگ|آرایشگاه|فروشگاه|هتل|مؤسسه|موسسه|کلینیک|باشگاه|گالری|مزون|نشر|انتشارات|آژانس|آموزشگاه|سالن) )(?!خود|\p{L}+‌م)[\p{L}‌]+(?=[\s،.؛]|$)/gu

/** «شرکت رویداد سازان پارس» */
const namedFurther = /(?<=(?:^|[\s،])(?:شرکت|گروه|مؤسسه|موسسه|کارگاه) [\p{L}‌]+ )[\p{L}‌]+ان(?=[\s،.؛]|$)/gu

/** «تعطیلیش», but «نمایش» */
const withWrittenOwner = (word: string) =>
  isNoun(word) || isVerb(word) || !isNoun(word.slice(0, -1)) ? word : `${word.slice(0, -1)}‌اش`

const aged =
  /(?<=(?<![\d۰-۹])[2-9۲-۹][\d۰-۹] )ساله(?= (?!(?:که|در|توی?|با|به|برای|همین|این|مشغول\S*) )(?:(?!می|دار[مد]|کرد|زد)[^،.؛\n])+(?:[،.؛\n]|$))/gu

/** «مدرک درجه یکم», «طبقه دوم» */
const graded = /(?<=(?<!\p{L})(?:پایه|درجه|رتبه|مقام|ترم|طبقه|کلاس|سطح|شماره) )[\p{L}‌]+/gu

/** Invisible around its letters; a word that has it is known to no rule. */
const asItStands = (word: string) => ['', ...word, ''].join('\u2060')

/** A word that many use, or a long one that can't be taken for another. */
const isUsual = (word: string) =>
  everydayRank(word) !== undefined || isAdjective(word) || (word.length > 4 && isNoun(word))

/** «جنگو», «پیلاتس», «هامون» and «بوش» only look like «جنگ را», «پیلاته است», «هایمان» and «بویش». */
const looksSpoken = (word: string): boolean => {
  // «نگین» is told to say nothing.
  if (givenNames.has(word) && word.endsWith('ین')) return true
  if (isVerb(word)) return false
  const written = inWrittenPersian(word, true)
  if (/^\p{L}ویش$/u.test(written) || /^(?:متره|خبره|اینورتر|راسته)$/.test(word)) return true
  if (written === word || isVerb(written) || spokenWords.has(word) || everydayRank(word) !== undefined) return false
  // «نواندیش» is a name.
  if (givenNames.has(word) || word.endsWith('اندیش')) return true
  const [first = ''] = written.split(' ')
  return !isUsual(first) && !isUsual(withoutEnding(first)[0]) && !isUsual(first.replace(/(?:م|ش|‌ا[مش])$/, ''))
}

/** «نمایندگی اسنوا سرویسکار بودم», «اکنون کافه دوستم کمک می‌کنم»: spoken without «در». */
const placeless = new RegExp(
  `(?<=(?:^|[.،؛]\\s*)(?:(?:من|اکنون|قبلاً?|بعد|سپس|(?:\\S+ )?\\S+ (?:سال|ماه)(?: هم)?) )?)(?=(?:${workplaces}) (?!دار |را |ها)(?:(?! (?:در|را|به|از|با) )[^.،؛])*? (?:(?<!ه )بودم|کار (?:می‌)?کرد|کار می‌کنم|کار کرده|کمک می‌))`,
  'gu',
)

/** «تا ۱۴۰۲ اسنپ‌فود بودم» */
const withIn = (all: string, name: string) => (placeInEnglish(name) && !isAdjective(name) ? `در ${all}` : all)

/** A story as one would write it: the resume says what was told, and not as it was said. */
export function inWriting(text: string): string {
  const spaced = replaced(
    correctPersian(
      text
        .replace(/ ?[:;=]-?[()D]+/g, '.')
        .replace(/(?<= )هامون(?= )/g, asItStands)
        // «عباس میری»
        .replace(/(?<=(?<![\p{L}‌])([\p{L}‌]+) )\p{L}+(?=[،.]|\s*$)/gu, (word, given: string) =>
          givenNames.has(given) && isFamilyName(word) ? asItStands(word) : word,
        )
        // «منو طراحی می‌کنم»: nobody does that to themselves.
        .replace(/(?<!\p{L})منو(?= (?:\S+ ){0,2}(?:می[ ‌]?\S+|کرد|نوشت|داد|چید)م(?!\p{L}))/gu, asItStands)
        .replace(/(?<=آرایی)ه(?![\p{L}‌])/gu, ' است')
        .replace(letters, (name) => name.replaceAll(' ', '‌')),
    ).output,
    joined,
  )
  const safe = withWrittenBeing(spaced)
    .replace(/(?<![\p{L}‌])\p{L}{4,}یش(?![\p{L}‌])/gu, withWrittenOwner)
    // «خودم دارم» isn't «خود هم دارم»; «۳۷ ساله کارشناس …» tells an age.
    .replace(/(?<!\p{L})خودم(?= )/gu, asItStands)
    .replace(aged, asItStands)
    .replace(graded, asItStands)
    .replace(namedFurther, asItStands)
    .replace(named, (word) => (isVerb(word) ? word : asItStands(word)))
    .replace(/[\p{L}‌]{3,}/gu, (word) => (looksSpoken(word) ? asItStands(word) : word))
  return withWrittenTraits(
    replaced(inWrittenPersian(safe, true), spoken)
      .replace(placeless, 'در ')
      .replace(/(?<=(?:[\d۰-۹]{4}|سال|ماه) )(\p{L}[\p{L}‌]+) بودم/gu, withIn),
  ).replace(/(?<![\p{L}‌])[\p{L}‌]{2,}ون(?=‌?(?:ها|ی)?(?!\p{L}))/gu, (word) => {
    // «زمستون‌ها»
    const other = word.replace(/ون$/, 'ان')
    return !isNoun(word) && !isWritten(word) && isNoun(other) ? other : word
  })
}

/** «خوش‌قولم», «پیگیر و منظمم» */
const withWrittenTraits = (text: string): string =>
  text.replace(
    /(?<=^|[،.؛]\s*|\sو )((?:من |خیلی |آدم |بسیار )*)((?:(?! (?:است|هستم|دارم|بلدم) )[^،.؛\d۰-۹]){3,40}?)م(?=[،.؛]|$)/gu,
    (all, before: string, traits: string) =>
      areTraits(traits) && !isNoun(`${traits}م`) ? `${before}${traits} هستم` : all,
  )

const replaced = (text: string, rules: readonly [RegExp, string][]): string =>
  rules.reduce((written, [pattern, words]) => written.replace(pattern, words), text)
