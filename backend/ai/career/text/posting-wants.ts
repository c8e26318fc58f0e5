import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { beginsWithRole } from './position-names.ts'
import { areTraits } from './qualities.ts'
import { isCity, isHome, tidy } from './read-parts.ts'
import { findDegrees, findSkills, workplaces } from './vocabulary.ts'
import { isWork } from './wish-removals.ts'

/** What a posting asks of whoever applies, in its own words. */
interface Want {
  text: string
  isOptional: boolean
  /** Not only left over from what was surely something else. */
  isSure: boolean
}

const headings: [kind: 'wants' | 'optional' | 'others', pattern: RegExp][] = [
  ['optional', /^(?:مزیت|امتیاز|nice to have|plus|bonus|preferred)/i],
  [
    'others',
    /^(?:عنوان|موقعیت شغلی|نام شرکت|شرکت$|مزایا|حقوق(?! و دستمزد)|درباره|معرفی|تسهیلات|[آا]درس|نشانی|محل|ساعا?ت|تماس|ارسال|رزومه|نوع همکاری|benefits?|about|what we|salary|location|contact|apply|perks|job title|company)/i,
  ],
  [
    'wants',
    /^(?:شرایط|نرم ?‌?افزار|ابزار|مهارت|نیازمندی(?!م)|الزامات|ویژگی|انتظارات|وظایف|شرح|مسئولیت|آنچه از شما|requirements?|required|qualifications?|skills?|must have|what you|who you are|you have|responsibilit|duties)/i,
  ],
]

/** Heads what follows without a colon. */
const bareHeading =
  /^(?:شرایط|مهارت|وظایف|شرح|مسئولیت|مزایا|الزامات|نیازمندی|ویژگی|requirements|qualifications|skills|responsibilities|benefits|about us|perks)\S*(?: (?:احراز|لازم|مورد نیاز|وظایف|شغلی|ضروری|شغل|ما|کاری|عمومی|تخصصی|و \S+))*$/i

const hiring =
  /استخدام|می‌?پذیر|جذب|نیازمند|نیاز (?:دار|است|هست)|می‌?خوا|دنبال|دعوت|جهت تکمیل|we (?:are|re|’re)|looking for|hiring|wanted|needed|\bneeds?\b|seeking/i

/** «… استخدام می‌کند», «… نیازمندیم» */
const hiringEnd =
  /(?: را| رو)?(?: (?:استخدام|جذب|دعوت(?: به (?:همکاری|مصاحبه|کار))?))?(?: می‌?(?:کن|نما|پذیر|خوا|خا|باش|گرد)[\p{L}]*| نیازمند\S*(?: است| هست\S*| می‌?باش\S*)?| نیاز (?:دار\S+|است)| لازم (?:دار\S+|است)| هستیم| needed| wanted| required)\s*[.!]*$/u

/** Where what is wanted begins behind a title: «حسابدار در … مسلط به اکسل». */
const begins =
  /(?<![\p{L}‌])(?:(?:آشنا|مسلط|تسلط|دارای|داشتن|حداقل|ساکن|بومی|مقیم|کار با|لیسانس|دیپلم|کاردانی|مدرک|گرایش|طرح|محجبه|بازنشسته|باتجربه|باسابقه|صبور|منظم|تمیز|باسلیقه|مودب|مؤدب|خلاق)(?![\p{L}‌])|خوش[ ‌]?\p{L}+|بدون (?:سوء|سو |اعتیاد)|زیر [\d۰-۹]+ سال|(?<!(?:مادر|پدر|بزرگ|بچه|پسر|دختر|همسر)م )(?:که|با)(?! (?:حقوق|بیمه|درآمد|شرایط|جای خواب|پورسانت|مزایا|پاداش|ما |شرکت)) (?=\p{L}|[\d۰-۹]))|\b(?:with|who|must|fluent|having|able to)\b/u

/** «مسلط به دیاگ برای تعمیرگاه در همدان» */
const forWhom = new RegExp(
  ` (?:(?:جهت|برای|در|واسه) (?:کار |همکاری |در |یک |یه |شعبه |یکی از )*(?:${workplaces}|شیفت|محدوده|منطقه|حوالی|تهران|شرق|غرب|شمال|جنوب)(?![\\p{L}‌])|(?:for|at) (?:an?|our|the) ).*$`,
  'u',
)

/** What is offered, and where, when and how one applies. */
const terms =
  /(?<!(?:لیسانس|کارشناسی|ارشد|رشته|دانشجوی) )حقوق(?! (?:خصوصی|تجارت|عمومی|بین|جزا|و دستمزد|کار(?: |$)))|پورسانت|درآمد|ناهار|نهار|سرویس (?:رفت|ایاب|دار)|^سرویس$|^اضافه[ ‌]?کار|^(?:یک|دو|سه|تک) شیفت|^مصاحبه حضوری|^خانه سازمانی|^بیمه|با بیمه|پاداش|رایگان|تسویه|پرداخت|وام |جای خواب|اسکان|غذا (?:دار|با ما)|(?:میلیون|تومان|تومن)|^ماهی |^روزی |^شبی |^انعام |آموزش می‌|آموزش داده|واتس ?‌?اپ|تلگرام|^دایرکت(?! جواب| پاسخ)|تماس|زنگ|پیام|^رزومه|رزومه (?:خود|به|را|رو)|ارسال|@|http|(?:[\d۰-۹] ?){8}|روز کار|هم داریم|^مترو |^جاده |^[\d۰-۹]+ (?:بعدازظهر|بعد از ظهر)|^[\d۰-۹: ]+(?:تا|الی)|^ثابت |مرخصی|استراحت|^کار دائم|ثبت[ ‌]?نام|^فرم |دورکاری$|^(?:سلام(?!ت)|ممنون|با تشکر|لطفا)|مراجعه|؟|یاد (?:داده|می)|^از خ[او]نه$|^پیمانی|(?:با|از) (?:ما|شرکت)$|^شروع |^شام$|و غذا$|^از [\d۰-۹]+ تا [\d۰-۹]+$|دستمزد|^سرویس|^(?:خانم|آقا)(?: و | یا | |\/)(?:خانم|آقا)$|^فوری|^دورکار|^امکان |^(?:تمام|پاره|نیمه)[ ‌]?وقت|^حضوری|درصد|^متری|^پروژه|^شیفت|^ساعت|^از ساعت|شنبه|در هفته|^هفته|^روز|^(?:صبح|عصر|ظهر|شب)(?:ها|‌ها|انه‌?روزی)?(?: |$)|^(?:از )?[\d۰-۹: ]+ (?:صبح|عصر|شب|ظهر)|^[\d۰-۹: ]+(?:تا|الی|-) ?[\d۰-۹: ]+(?:شب|عصر|ظهر)?$|(?:داریم|میدیم|می‌دهیم|می‌دیم|هستیم)$|^(?:محدوده|خیابان|میدان|بلوار|کوچه|پاساژ|شهرک|منطقه|حوالی|واقع|نزدیک|شرق|غرب|شمال|جنوب|سرویس از) |\b(?:salary|insurance|lunch|visa|housing|provided|remote|hybrid|full[- ]time|part[- ]time|apply|send|contact|location|shifts?|per (?:day|week|month|page)|contract|project based)\b|^(?:we|our|you['’]ll|you will|join|urgent|please|about)\b/i

const contact =
  /@|http|[\d۰-۹]{7}|تماس بگیر|تومان|تومن|میلیون|^حقوق (?!و )|(?:ارسال|بفرست\S*).*رزومه|رزومه.*(?:ارسال|بفرست)/

const unwanted =
  /نیاز(?:ی)? (?:به|نیست)|لازم نیست|(?:ضروری|الزامی|مهم|مطرح|ملاک|شرط) نیست|فرقی? ?ندار|بدون (?:سابقه(?! (?:تصادف|کیفری|محکومیت|سوء))|نیاز|محدودیت)|هم (?:قبول|پذیرفته)|^یک نفر$|not (?:required|needed|necessary)|don.?t need|no need|^no /i

const optional =
  /(?:[،,] ?| |^)(?:یک |دارای |در )?(?:مزیت|امتیاز|ارجح|اولویت|بهتر)(?: (?:است|دارد|داره|محسوب (?:می )?\S+|می‌باشد|هست|ویژه)|ه)?$|^ترجیحاً? |^nice to have:? ?|(?:is |are )?(?:a (?:plus|bonus)|preferred)$/i
const needless =
  / (?:با|به عهدهٔ?|بر عهدهٔ?) شما(?:ست)?$|(?: برای ما)?(?: (?:is required|ضروری|الزامی|لازم|مهم|required|needed|is a must)(?:ه| است| می‌باشد| هست)?)+$|^(?:فقط|لطفا|خیلی|که|و|and) /i

const splitClauses = (text: string) =>
  text
    .split(
      /[،,؛;](?![^(]*\))| [–|-] |(?<=\S) و (?=(?:آشنا|مسلط|تسلط|دارای|داشتن|سابقه|مدرک|قادر|توانایی)\S* )|(?<=\S) (?=با (?:(?:حداقل )?[\d۰-۹]+ سال )?(?:سابقه|تجربه|توانایی|تسلط|مهارت) )|(?<=\S{2}) (?=(?:دارای|(?:آشنا|مسلط) (?:به|با|بر)|تسویه|تماس|پرداخت هر|بیمه دار(?:د|یم)|حقوق (?:ماه|روز|هفت|از|توافقی|ثابت|پایه|[\d۰-۹])\S*)(?: |$))/,
    )
    .map(tidy)

/** «خانم نظافتچی برای …»: who is wanted may stand before it too. */
function behindTitle(line: string, title: string): string {
  const [before = '', ...behind] = line.split(title)
  return (/(?:^| )(?:خانم|آقای?) $/.exec(before)?.[0].trimEnd() ?? '') + behind.join(title)
}

/** Of the sentence that names the title only what is asked of its bearer: «… خانم … مسلط به اکسل نیازمندیم». */
function besideTitle(said: string): string[] {
  const [first = '', ...others] = said
    // «… هستیم که سئو بلد باشه»
    .replace(
      / (?:هستیم|می‌?خو?ا\S+|می‌?گرد\S+|نیازمندیم|نیازمند است) (?=(?:که|برای|جهت|کار با|مسلط|آشنا|تسلط|دارای|حداقل) )/,
      '، ',
    )
    .replace(hiringEnd, '')
    // «دنبال … است»
    .replace(/ است$/, '')
    .replace(/^ [–|-] /, '')
    // «جهت ثبت فاکتور», but «برای شرکت»
    .replace(/ (?:جهت|برای?|واسه)(?: انجام)? (\S+)/g, (whole, word) =>
      (isWork(word) || isWork(`${word} از`)) && !/^(?:کار|تکمیل|ت[أا]مین)$/.test(word) ? `، ${word}` : whole,
    )
    .split(/: ?/)
    .flatMap(splitClauses)
  const at = begins.exec(first)?.index ?? first.length
  const [sex] =
    /(?<![\p{L}‌]|(?:برای|به|از) )(?:خانم|آقا)(?! (?:و|یا|آقا|خانم)(?![\p{L}‌]))(?![\p{L}‌])/u.exec(first.slice(0, at)) ??
    []
  const isEither = /خانم.*آقا|آقا.*خانم/.test(first)
  return [
    ...(sex && !isEither ? [sex] : []),
    ...[first.slice(at), ...others].map((want) =>
      // «نصب نرده در کرج»
      tidy(want.replace(forWhom, '').replace(/ در (\S+)$/, (place, city) => (isCity(city) ? '' : place))),
    ),
  ]
}

/** «🏢 کافه‌بازار», «کارخانه لبنیات در مشهد» */
const ofCompany = /^\s*(?:برند |استارتاپ )|^\s*[🏢📍💰📞📩📧☎📱⏰🕐]/u
const namesPlace = new RegExp(
  `^(?:(?:جهت|برای|در) (?:کار در )?)?(?:${workplaces}|استخر|باغ|گل[ ‌]?فروشی)(?![\\p{L}‌])`,
  'u',
)

const beginsAnew =
  /(?<![،؛.:!؟\n-]|(?:^|[\s،])(?:با|و|به|از|در|برای|جهت|کار|حق|اضافه|تا|یا|که|ما|\d+)) (?=(?:(?:از )?ساعت|حقوق(?! و دستمزد)|بیمه|شیفت|تماس|محدوده|خیاب[او]ن|جاده|سرویس|پورسانت|مراجعه|انعام|شام|ثابت|ناها?ر|رزومه|فوری|مترو|جای خواب|روابط عمومی|حداکثر|ماهی|روزی|درآمد|آموزش|زنگ|پیام|ماشین|موتور|(?:(?:صبح|عصر|شب)(?:‌?ها)? )?[\d۰-۹:.]+ (?:تا|الی) [\d۰-۹]+)(?![\p{L}‌]))/gu

/** Who types a posting on a phone sets no marks: «… نیازمندیم ساعت ۱۰ تا ۲۱ حقوق توافقی بیمه». */
const withMarks = (posting: string): string =>
  posting
    .split(/(\n|[،؛.!؟:])/)
    .map((stretch) => (stretch.split(' ').length > 9 ? stretch.replace(beginsAnew, '، ') : stretch))
    .join('')

/** All that a posting wants. What isn't surely something else counts as wanted: whoever applies reads it. */
export function wantsOf(posting: string, { title, company }: { title: string | null; company: string | null }): Want[] {
  const wants: Want[] = []
  let section: (typeof headings)[number][0] | undefined
  let isTitleDue = title !== null
  for (const text of withMarks(posting)
    .replace(/(?<![\p{L}‌])(ن?می) (?=\p{L})/gu, '$1‌')
    .split(/\n|(?<=[.!؟?؛])(?<!\b[A-Z][a-z]?\.)\s/)) {
    if (ofCompany.test(text)) continue
    const line = tidy(withoutMark(text.replace(/\p{Extended_Pictographic}\uFE0F?/gu, '')))
    const [, label = '', behind = ''] = /^([^:]{2,40}):(.*)$/.exec(`${line}${/:\s*$/.test(text) ? ':' : ''}`) ?? []
    const [kind] = headings.find(([, pattern]) => pattern.test(label || (isBullet(text) ? '' : line))) ?? []
    const isHeading = kind !== undefined && (label ? behind.trim() === '' : bareHeading.test(line))
    if (isHeading) section = kind
    const isOfTitle = isTitleDue && line.includes(title!)
    if (isOfTitle) isTitleDue = false
    const ofLine = label && kind ? kind : section
    // "Zarin Tech, Tehran"
    const isOfTown = !section && splitClauses(line).length === 2 && isCity(splitClauses(line)[1]!)
    if (!line || isOfTown || isHeading || (ofLine === 'others' && !isOfTitle)) continue
    const clauses = isOfTitle
      ? besideTitle(behindTitle(line, title!))
      : // «توانایی جذب مشتری» below «شرایط» looks for nobody.
        ofLine !== 'wants' && (isTitleDue || hiring.test(line.split(/[،,]/)[0]!) || namesPlace.test(line))
        ? besideTitle(line)
        : splitClauses(label && kind ? behind : line)
    for (const clause of clauses) {
      const said = tidy(clause.replace(hiringEnd, '').replace(needless, ''))
      const want = tidy(said.replace(optional, '').replace(/[\s+*]+$/, ''))
      // «غربال رزومه» is a duty where duties are listed.
      const isOffered = ofLine === 'wants' ? contact.test(want) : terms.test(want) || namesPlace.test(want)
      const isOther = isOffered && !knows.test(want)
      const isPlace = isAddress(want) && !knows.test(want)
      if (!/\p{L}{2}/u.test(want) || isOther || isPlace || unwanted.test(said) || isHome(want.replace(/ /g, '‌')))
        continue
      if (
        (beginsWithRole(want) &&
          !/ (?:خانم|آقا|باش\S+)/.test(want) &&
          want.split(' ').length < 4 &&
          ofLine !== 'wants') ||
        want === title ||
        want === company
      )
        continue
      const isOptional = want !== said || ofLine === 'optional'
      wants.push({ text: want, isOptional, isSure: ofLine === 'wants' || isOptional || asksSurely(want) })
    }
  }
  return wants
}

/** «تبریز ولیعصر», «قزوین خیابون نوروزیان» */
const isAddress = (want: string) =>
  isCity(want.split(' ')[0]!) ||
  // «گلسار رشت»
  (/^\S+ \S+$/.test(want) && isCity(want.split(' ')[1]!) && !isNoun(want.split(' ')[0]!)) ||
  /(?<![\p{L}‌])(?:خیاب[او]ن|کوچه|پلاک|بلوار|چهارراه|سه‌?راه|پاساژ|جنب|روبروی|نبش|[آا]درس|نشانی)(?![\p{L}‌])/u.test(want)

/** «لیسانس حسابداری», «رسیدگی به خسارت», «صبور»; but neither «یک شرکت بیمه‌ای» nor «با خودتون» */
const asksSurely = (want: string) =>
  want.split(' ').length < 10 &&
  !/(?:^| )(?:خود|شما)(?:تون|تان)?$/.test(want) &&
  (begins.exec(want)?.index === 0 ||
    /^(?:خانم|آقا|سابقه|تجربه|گواهی|کارت|پروانه|مجوز|توان|روحیه|مهارت|متعهد|دارا|ظاهر|روابط عمومی|فن بیان|عدم|سن |بازه سنی|ضامن|معرف |فارغ|دانشجو|طرح )|^\S+ی (?:به|از|با) |[a-z]{2}/i.test(
      want,
    ) ||
    want.split(' ').some(isWork) ||
    areTraits(want) ||
    findDegrees(want).length > 0 ||
    findSkills(want).length > 0)

const knows = /(?<!\p{L})(?:آشنا|آشنایی|مسلط|تسلط) (?:به|با|بر) /u
