import { latinDigits } from '#backend/core/digits.ts'
import { labelOf } from './labelled-entries.ts'
import { withoutMark } from './list-marks.ts'
import { namesRole } from './position-names.ts'
import { isFullName, nameIn } from './read-name.ts'
import { readContact, tidy } from './read-parts.ts'
import { headingOf } from './resume-headings.ts'
import { withHeadingsMarked } from './set-apart.ts'

/** Pictures before headings and between words, and rows of stars. */
const pictures = /(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|[\uFE0F\u200D])+|:?\s*[★☆●○◉◯■□▪▫]{3,}/gu

/** «فتوشاپ ●●●●○» */
const stars = /^([^★☆●○◉◯■□▪▫]*[\p{L}+#)]):?\s*([★☆●○◉◯■□▪▫]{3,5})\s*$/u
const ofFive = ['basic', 'basic', 'basic', 'intermediate', 'advanced', 'advanced']
const withLevel = (line: string): string =>
  line.replace(stars, (_, name: string, row: string) => `${name} (${ofFive[row.replace(/[☆○◯□▫]/g, '').length]})`)

/** What some put in front of each line instead of a dot. */
const marks = /^\s*[\u2190-\u21ff\u25a0-\u25a9\u25b2-\u25ce\u25d0-\u25e5\u2600-\u27bf\u2b00-\u2bff»›>]\s*/

const inlineHeadings =
  /\s(?=(?:(?:Work |Professional )?Experience|Education|Skills|Languages|Summary|Certifications|Projects)(?:\s*:| [A-Z])|(?:سوابق (?:کاری|شغلی|تحصیلی)|سابقهٔ? کار|تحصیلات|مهارت ?‌?ها|زبان ?‌?ها|دوره ?‌?ها)\s*:)/g

/** «ب) سوابق شغلی» */
const lettered = /^\s*(?:الف|[بپجدهوز]|[A-H]|I{1,3}|I?V) ?[).–-]\s*(\S.*)$/u

/** Some copies have lost their ends of lines. */
function withHeadingsApart(text: string): string {
  const isOneBlock = text.split('\n').filter((line) => line.trim()).length < 4
  if (!isOneBlock || (text.match(inlineHeadings)?.length ?? 0) < 2) return text
  return text.replace(inlineHeadings, '\n').replace(/^((?:\S+ )?(?:Experience|Education)) (?=[A-Z])/gm, '$1\n')
}

/** «نام: …» and the like that follow others in the same line. */
const nextLabel =
  / (?=(?:نام خانوادگی|نام پدر|تاریخ تولد|شماره تماس|تلفن|موبایل|ایمیل|رشته(?: تحصیلی)?|مقطع|دانشگاه|معدل|سمت|کد ملی) ?:|(?<=\d )To ?:)/g

/** «اینجانب حسن یوسفی فرزند احمد متولد ۱۳۵۵ دارای مدرک لیسانس عمران از …» */
const introduction =
  /^\s*(?:اینجانب|بنده) (\S+ \S+?(?: \S+)??)[،,]?(?: فرزند \S+[،,]?)?(?: متولد(?: سال)? ([\d۰-۹/]+)[،,]?)?(?: \S+){0,2}? (?:دارای|دارنده|فارغ[ ‌]التحصیل|دانش[ ‌]آموخته)(?:ٔ|‌ی)?(?: مدرک(?: تحصیلی)?)? ((?:فوق|لیسانس|کارشناسی|کاردانی|دیپلم|دکتر|ارشد)(?:(?!\. )[^\n])*?)(?: هستم| می ?‌?باشم)?\.?$/gmu

/** «سوابق شغلی اینجانب لیلا پورحسن» */
const owner =
  /^\s*(?:(?:شرح|خلاصهٔ?) )?(?:سوابق|سابقهٔ?|رزومهٔ?|کارنامهٔ?)(?: (?:کاری|شغلی|تحصیلی|خدمت|خدمتی|و))* (?:اینجانب|آقای|خانم|سرکار خانم|جناب آقای|(?:سرهنگ|سرگرد|سروان|ستوان|سرتیپ)(?: بازنشسته)?) (\S+(?: \S+){1,2})\s*$/gmu

/** «سوابق کاری شهین دخت ملکی» */
const ownerAlone =
  /^\s*(?:سوابق|رزومهٔ?|کارنامهٔ?)(?: (?:کاری|شغلی|تحصیلی|و))+ (?!کاری|شغلی|تحصیلی|و )(\S+(?: \S+){1,2})\s*$/gmu
/** «گروهبان دوم وظیفه ابوالفضل شریفی» */
const ranked =
  /^\s*((?:گروهبان|استوار|ستوان|سروان|سرگرد|سرهنگ|سرباز|ناخدا)(?: (?:یکم|دوم|سوم|وظیفه|بازنشسته))*) (\S.*)$/gm

const isPerson = (name: string) => nameIn(name)?.name === name || isFullName(name)

/** Copies of forms lose what stood between a name and its value. */
const unparted =
  /^[^\S\n]*((?:سطح |آخرین )?(?:تحصیلات|مدرک تحصیلی)|(?:مهارت|توانایی|توانمندی|زبان) ?‌?ها|(?:دوره|مهارت) ?‌?های (?:گذرانده شده|آموزشی|کامپیوتری|نرم ?‌?افزاری)|آدرس|نشانی|محل سکونت|محل تحصیل|تاریخ تولد|وضعیت تاهل|وضعیت تأهل) +(?=[^\s:–-])(?!و |من(?: |$)|ی )/gmu

/** The rows of a table that has lost its cells: «۲ لعاب مشهد سرپرست برق ۱۳۹۱ ۱۳۹۸» */
function withoutRowNumbers(lines: readonly string[]): string[] {
  const numberOf = (line = '') =>
    Number(latinDigits(/^ ?([\d۰-۹]{1,2}) (?!سال|ماه|نفر|[\d۰-۹])(?!.*(?:\t| {2}))/.exec(line)?.[1] ?? ''))
  return lines
    .filter((line, at) => !(/^\s*ردیف [^\t:\d۰-۹]+$/.test(line) && numberOf(lines[at + 1]) === 1))
    .map((line, at, all) => {
      const number = numberOf(line)
      const isRow = number > 0 && (numberOf(all[at - 1]) === number - 1 || numberOf(all[at + 1]) === number + 1)
      return isRow ? line.replace(/^\s*[\d۰-۹]+\s+/, '').replace(/([\d۰-۹]{4}) (?=[\d۰-۹]{4}\s*$)/, '$1 تا ') : line
    })
}

/** «مترو خط ۷ (۱۳۹۲-۱۳۹۶) سرپرست کارگاه» */
const datesWithin =
  /^([^\n(.]*[^\n(. ]) (\([\d۰-۹]{2,4} ?(?:[-–]|تا) ?(?:[\d۰-۹]{2,4}|اکنون|الان|تاکنون)\)):? (\p{L}[^\d۰-۹\n.]*)$/gmu

const wholeYear = (year: string) =>
  /^\D/.test(latinDigits(year)) ? year : `${/^[0۰]/.test(year) ? '۱۴' : '۱۳'}${year}`

/** The lines of an old resume, whatever made them: cells are parted by tabs, tables and columns are read one by one. */
export function pageLines(text: string): string[] {
  const said = withoutRowNumbers(text.replace(/ي/g, 'ی').replace(/ك/g, 'ک').split('\n')).join('\n')
  const lines = withHeadingsMarked(withHeadingsApart(said))
    .replace(/ ـ+ /g, ' – ')
    // «نام ........ رسول»
    .replace(/(?<=\p{L}) ?(?:\.{4,}|_{4,}|…{2,}) ?(?=[\p{L}\d])/gu, ': ')
    // «آرایشگاه کلاسیک ۱۳۹۳-۱۳۹۸ / آرایشگاه یاشار ۱۳۹۸-اکنون»
    .replace(/(?<=[\d۰-۹]{4} ?[–-] ?[\d۰-۹]{4}) \/ (?=\p{L})/gu, '\n')
    // «چاپخانه کیهان : اپراتور … ( ۱۳۷۵ - ۱۳۸۵ )»
    .replace(/^([^:\n]{4,40}?) ?: (?=[^:\n]*\( ?[\d۰-۹]{4} ?[–-])/gmu, '$1، ')
    // «سابقه کاری اینجانب سیدرضا طباطبایی به شرح زیر می‌باشد:»
    .replace(
      /^\s*(?:سوابق|سابقهٔ?)(?: (?:کاری|شغلی))? (?:اینجانب|بنده) (\S+ \S+(?: \S+)?) به (?:شرح|قرار)[^\n]*$/gm,
      'نام: $1\nسوابق کاری',
    )
    // «… از سال ۱۳۷۰ تا ۱۳۸۵ سمت: استادکار»
    .replace(/(?<=[\d۰-۹]{4}[^\n:]*) (?:سمت|با سمت|به سمت) ?: ?(?=\S[^:\n]*$)/gm, '، ')
    // «… - ۱۳۹۶ تا ۱۳۹۸ (طرح)»
    .replace(/(?<=[\d۰-۹]{4}) \((طرح|قراردادی|پیمانی|پاره ?‌?وقت|دورکاری)\)[^\S\n]*$/gm, '')
    // «اینجانب ندا خسروی فارغ‌التحصیل رشته … از دانشگاه …، علاقه‌مند به همکاری …»
    .replace(
      /^\s*(?:اینجانب|بنده) (\S+ \S+) فارغ[ ‌]?التحصیل (?:رشته )?([^،\n]+ از دانشگاه \S+)[^\n]*$/gm,
      'نام: $1\nتحصیلات: $2',
    )
    .replace(/^\s*نام خانوادگی ?: *(\S+(?: \S+)?)\s*\n\s*نام ?: *(\S+)\s*$/m, 'نام: $2 $1')
    // Job sites write each label above its value.
    .replace(
      /^(اسم|نام(?: و نام خانوادگی)?|تلفن(?: تماس| همراه)?|موبایل|شماره (?:تماس|همراه|موبایل)|ایمیل|آدرس|جنسیت|(?:سال|تاریخ) تولد|(?:شهر )?محل سکونت|وضعیت (?:ت[اأ]هل|نظام وظیفه|خدمت\S*(?: سربازی)?)|name|phone|mobile|e-?mail|address|gender|birth date) *:? *\n(?!.*:)/gim,
      '$1: ',
    )
    .replace(/هنوز در (?:این|همین) (?:شرکت|سازمان|مجموعه) مشغول (?:به کار )?هستم/g, 'اکنون')
    .replace(
      /^([\p{L} ]{3,15})\n((?:زبان )?(?:مادری|بومی)|مبتدی|مقدماتی|متوسط|خوب|پیشرفته|عالی|حرفه‌ای|مسلط)$/gmu,
      '$1 ($2)',
    )
    .replace(/(?<=[\d۰-۹] )لغایت(?= (?:[\d۰-۹]|اکنون|کنون|حال|الان))/g, 'تا')
    .replace(/^\s*(?:دانش[ ‌]?آموخته|فارغ[ ‌]?التحصیل)(?:\s*:\s*| (?=[^\n،]+، دانشگاه ))/gm, 'تحصیلات: ')
    .replace(/^\s*(?:ارتباط|راه ارتباطی|شخصی)\s*:\s*/gm, '')
    .replace(/^\s*سوابق (?:کاری|شغلی)[^:\n]* (?:به شرح|به قرار|شامل)[^:\n]*:?\s*$/gm, 'سوابق کاری')
    // «نام ونام خانوادگی:مهدی کارگر»
    .replace(/نام ونام ?خانوادگی/g, 'نام و نام خانوادگی')
    .replace(/(?<=^[\p{L} ‌]{2,25}):(?=[^\s/])/gmu, ': ')
    // «کلینیک توانا، شیراز: ۹۴-۹۸»
    .replace(
      /^([^:\n]{5,}): (?=(?:از )?[\d۰-۹]{2,4} ?(?:[-–]|تا|الی) ?(?:[\d۰-۹]{2,4}|\p{L}+)\s*$|[\d۰-۹]{4} تاکنون\s*$)/gmu,
      (all, before: string) => (labelOf(before) ? all : `${before}، `),
    )
    .replace(/از تاریخ (?=[\d۰-۹])/g, 'از ')
    .replace(/((?:از|تا|الی) [\d۰-۹]{4}\/[\d۰-۹]{1,2})\/[\d۰-۹]{1,2}(?![\d۰-۹])/g, '$1')
    // «وضعیت: دانشجوی سال سوم حقوق»
    .replace(/^\s*(?:وضعیت(?: تحصیلی| فعلی)?|رشته|مقطع|شغل)\s*:\s*(?=دانشجوی )/gm, 'تحصیلات: ')
    .replace(/(?<=دانشجو.*) ورودی (?:سال )?([\d۰-۹]{4})/g, '، $1 تا اکنون')
    // «کارشناس ارشد شیمی - دانشگاه ارومیه» tells of one's studies.
    .replace(
      /^\s*(کارشناس(?: ارشد)?)(?= [^\d۰-۹\n،–-]+(?: [–-]|،) دانشگاه )/gm,
      (_, degree: string) => `تحصیلات: ${degree.replace('کارشناس', 'کارشناسی')}`,
    )
    // «کار: آرایشگر» in a short form
    .replace(/^\s*(?:کار|شغل|حرفه)\s*:\s*(?=\S+(?: \S+){0,3}$)/gm, 'عنوان شغلی: ')
    .replace(/^\s*شهر\s*:\s*/gm, 'ساکن ')
    .replace(/^\s*نام خانوادگی و نام\s*: *(\S+) (\S+)\s*$/gm, 'نام: $2 $1')
    .replace(/^\s*آشنایی با زبان(?:‌?ها)?(?:ی? خارجی)?\s*:/gm, 'زبان:')
    // «سوابق: ۱) … ۲) …»
    .replace(/^(\s*(?:سوابق|سابقه)[^:\n]*): *(?=[1۱]\) )/gm, '$1\n')
    .replace(/(?<=\S) (?=[2-9۲-۹]\) \p{L})/gu, '\n')
    .replace(/^\s*سابقه(?: کار)?\s*:\s*([\d۰-۹]+ سال)\s*$/gm, '$1 سابقه کار')
    // «لیسانس: مدیریت بازرگانی»
    .replace(/^\s*((?:فوق )?(?:لیسانس|دیپلم)|کارشناسی(?: ارشد)?)\s*:\s*/gm, 'تحصیلات: $1 ')
    .replace(/^(\s*(?:تحصیلات: )?(?:(?:فوق )?(?:لیسانس|دیپلم)|کارشناسی) [^\n(]+) \((دانشگاه [^)\n]+)\)\s*$/gm, '$1، $2')
    // «دبستان نور (۹۷-۱۴۰۲) پایه اول»
    .replace(datesWithin, (_, place: string, dates: string, rest: string) =>
      namesRole(rest) ? `${rest} - ${withoutMark(place)} ${dates}` : `${place} ${dates}\n• ${rest}`,
    )
    // «۹۰-۹۴: شرکت برق، سیمبان»
    .replace(
      /^\s*([\d۰-۹]{2}) ?(?:[-–]|تا) ?([\d۰-۹]{2}|الان|اکنون)\s*:\s*/gm,
      (_, start: string, end: string) => `${wholeYear(start)} تا ${wholeYear(end)}، `,
    )
    // «شغل قبلی: معاون شعبه … (۱۳۹۰ تا ۱۳۹۶)»
    .replace(/^\s*(?:شغل|سمت|(?:محل )?کار) (?:فعلی|کنونی|قبلی|پیشین|سابق)(?: من)?\s*:\s*(?=.*[\d۰-۹]{4})/gm, '')
    .replace(introduction, (_, name: string, born: string | undefined, studies: string) =>
      [`نام: ${name}`, born && `تاریخ تولد: ${born}`, `تحصیلات: ${studies}`].filter(Boolean).join('\n'),
    )
    .replace(/^\s*(?:نام|اسم) (?!شرکت|محل|پدر|خانوادگی|کارفرما|دانشگاه|مؤسسه|و |من )(?=\S+ \S+(?: \S+)?$)/gm, 'نام: ')
    // «سابقه کار: ۱۲ سال بهورز …»
    .replace(
      /^\s*(?:سابقهٔ?|سوابق)(?: کاری?)?\s*:\s*(?=[\d۰-۹]+ سال (?!سابقه|تجربه|در |کار)\S+ [^،\n]+$)/gm,
      'سوابق کاری\n',
    )
    .replace(/^\s*Name (?=[A-Z][a-z]+ [A-Z])/gm, 'Name: ')
    .replace(/^(Job|Company|Skills|Tel|Experience) (?=[A-Z\d][^:\n]*$|[a-z]+, )/gm, '$1: ')
    .replace(
      owner,
      (line, name: string) => `نام: ${name}${/(?:سوابق|سابقه).* (?:کاری|شغلی|خدمت) /.test(line) ? '\nسوابق کاری' : ''}`,
    )
    .replace(ranked, (line, rank: string, name: string) => (isPerson(name) ? `نام: ${name}\n${rank}` : line))
    .replace(ownerAlone, (line, name: string) => (isPerson(name) ? `نام: ${name}\n${line.replace(name, '')}` : line))
    // «با احترام اینجانب … دارای مدرک … و ۷ سال سابقه کار به عنوان … در شرکت … متقاضی همکاری … می‌باشم.»
    .replace(
      /^\s*(?:با (?:سلام|احترام)[^\n]*? )?(?:اینجانب|بنده) (\S+ \S+) (?:دارای|با) (?:مدرک )?([^\n]+?) (?:و|با) ([\d۰-۹]+ سال) سابقه(?: کار)? (?:به عنوان|در سمت) ([^\n]+?) در ([^\n]+?)[،,]? (?:متقاضی|خواهان|خواستار|آماده) [^\n]*$/gm,
      'نام: $1\nتحصیلات: $2\nسوابق کاری\n$5: $4 ($3)',
    )
    // «اینجانب مرتضی سلطانی دارای ۱۸ سال سابقه کار در زمینه تاسیسات می‌باشم.»
    .replace(
      /^\s*(?:اینجانب|بنده) (\S+ \S+) (?:دارای|با) ([\d۰-۹]+ سال سابقه[^\n]*?)(?: (?:می ?‌?باشم|هستم))?\.?\s*$/gm,
      'نام: $1\n$2',
    )
    // «…، سوابق کاری خود را به شرح ذیل اعلام می‌دارم:»
    .replace(/[،,]? (?:و )?(?:سوابق|سابقه|خلاصه|مشخصات)[^\n،,]* (?:به شرح|بشرح) (?:ذیل|زیر)[^\n]*$/gm, '')
    // «کارخانه … ۵ سال اپراتور پخت»
    .replace(
      /^(\s*[-•*]\s*(?:شرکت|کارخانه|مغازه|بانک|هتل|رستوران|بیمارستان) [^\n\d۰-۹:،,()]+?) ([\d۰-۹]+ (?:سال|ماه)) ([^\n\d۰-۹:،,()]{3,30})$/gm,
      (line, place: string, years: string, role: string) => (namesRole(role) ? `${place}: ${role} (${years})` : line),
    )
    .replace(/^\s*زبان (انگلیسی|عربی|آلمانی|فرانسه|ترکی)\s*[:–-]\s*/gm, 'زبان: $1 ')
    .replace(/(?<=^|\s{2})خانوادگی\s*:/gm, 'نام خانوادگی:')
    // «… | 1380 | 1385»
    .replace(/(?<=\| ?)([\d۰-۹]{4}) ?\| ?(?:تا ?)?(?=(?:[\d۰-۹]{4}|کنون|اکنون)\s*$)/gm, '$1 تا ')
    .replace(/^\s*نام:? (?:کارجو|متقاضی|داوطلب)\s*:/gm, 'نام:')
    .replace(/^\s*(?:میزان|سطح|آخرین) (?=(?:تحصیلات|مدرک تحصیلی)\s*:)/gm, '')
    .replace(unparted, '$1: ')
    // Marks of lists in fonts of their own.
    .replace(/[\uf000-\uf0ff]|^\s*o (?=[A-Z])/gm, '• ')
    .replace(/^((?:نام|اسم)\s*:\s*\S+)\s*[\n،|-]?\s*(?:فامیل\S*|شهرت|نام خانوادگی)\s*:/m, '$1')
    .split('\n')
    .map((line) =>
      withLevel(line)
        .replace(pictures, ' ')
        .replace(/^\s*\|\s|\s\|\s*$|\*\*/g, '')
        .replace(lettered, (mark, heading: string) => (headingOf(heading) ? heading : mark))
        .replace(/ \| | {2,}(?=\S)/g, '\t')
        .replace(/\s*\t\s*/g, '\t')
        .replace(/(?<! و) /g, ' ')
        .replace(nextLabel, (_, at: number, all: string) => (all.slice(0, at).endsWith(' و') ? ' ' : '\t'))
        .replace(marks, (_mark, _at: number, all: string) =>
          /[\d۰-۹]{4}/.test(all) || headingOf(all.slice(1)) ? '' : '• ',
        )
        // An empty cell in front says that the line belongs to the second column.
        .replace(/^ +|\s+$/g, ''),
    )
    // «رزومه تحصیلی و کاری» is what the page is, and no heading of it.
    .filter((line) => !/^رزومه(?:ٔ|‌ی)?(?: (?:تحصیلی|کاری|شغلی|ورزشی|هنری|علمی|و|من))+$/.test(line))
    .filter(
      (line) => !/^(?:با (?:تشکر|سپاس|احترام)|با سلام.{0,12}|درخواست همکاری|باسمه تعالی|به نام خدا)\.?$/.test(line),
    )
    // Where it was copied from
    .filter(
      (line) =>
        !/^(?:رزومه(?: من)? [–-] )?(?:جاب ?‌?ویژن|جابینجا|ایران ?‌?تلنت|ای ?‌?استخدام|کاربوم|jobinja|jobvision|irantalent|linkedin)$/i.test(
          line,
        ),
    )
    .filter((line) => line !== '' && !/^\s*(?:page \d+(?: of \d+)?|صفحه [\d۰-۹]+(?: از [\d۰-۹]+)?)$/i.test(line))
  return nameFirst(
    fromTables(fromColumns(lines)).flatMap((line, at, all) => {
      // «نام: بابک» and «نام خانوادگی: صدر» from a table
      if (at > 0 && /^نام خانوادگی: /.test(line) && /^نام: \S+$/.test(all[at - 1]!)) return []
      const [, family = ''] = /^نام: \S+$/.test(line) ? (/^نام خانوادگی: (.+)$/.exec(all[at + 1] ?? '') ?? []) : []
      return family ? `${line} ${family}` : line
    }),
  )
}

/** Two columns that were copied as one: both have a heading in the same line. */
function fromColumns(lines: readonly string[]): string[] {
  const start = lines.findIndex((line) => {
    const cells = line.split('\t')
    return cells.length === 2 && cells.every((cell) => headingOf(cell))
  })
  const rows = lines.slice(start).map((line) => line.split('\t'))
  const isColumns = rows.every(({ length }) => length < 3) && rows.filter(({ length }) => length === 2).length > 2
  const read =
    start < 0 || !isColumns
      ? lines
      : [...lines.slice(0, start), ...rows.map(([first]) => first!), ...rows.map(([, second = '']) => second)]
  return read.map((line) => line.trim()).filter(Boolean)
}

/** The rows of a table as «نام شرکت: …», each cell in a line of its own. */
function fromTables(lines: readonly string[]): string[] {
  let header: string[] = []
  return lines.flatMap((line, at) => {
    const cells = line.split('\t')
    if (cells.length > 1 && cells.every((cell) => labelOf(cell))) {
      header = cells
      return at > 0 && headingOf(lines[at - 1]!) ? [] : headingFor(cells.map(labelOf))
    }
    if (header.length > 0 && cells.length === header.length) return cells.map((cell, at) => `${header[at]}: ${cell}`)
    if (cells.length === 1) header = []
    // «تلفن همراه» and its value in cells of their own.
    return cells.length === 2 && (isPersonal.test(cells[0]!) || (labelOf(cells[0]!) && !/[\d۰-۹]/.test(cells[0]!)))
      ? [`${tidy(cells[0]!)}: ${cells[1]}`]
      : [line]
  })
}

/** A table of jobs or of one's studies may stand without any. */
function headingFor(labels: readonly unknown[]): string[] {
  if (labels.includes('degree') || labels.includes('institution')) return ['تحصیلات']
  return labels.includes('company') && labels.includes('role') ? ['سوابق کاری'] : []
}

const isPersonal =
  /^(?:نام و نام خانوادگی|نام خانوادگی|نام|تلفن(?: همراه)?|شماره تماس|ایمیل|محل سکونت|آدرس|(?:تاریخ|سال|محل) تولد|وضعیت (?:تأهل|تاهل|نظام وظیفه))\s*:?$/

/** Where a column with other things was copied first: the name is the line that the addresses say as well. */
function nameFirst(lines: readonly string[]): string[] {
  const addresses =
    lines
      .join(' ')
      .match(/\S*@|linkedin\.com\/in\/\S+/gi)
      ?.join(' ')
      .toLowerCase() ?? ''
  const isEnglishName = (line: string) =>
    /^[A-Z][A-Za-z]+(?: [A-Z][A-Za-z]+){1,2}$/.test(line) &&
    line
      .toLowerCase()
      .split(' ')
      .some((word) => word.length > 2 && addresses.includes(word))
  const isPersian = (line: string) => line.includes(' ') && nameIn(line)?.name === line
  const first = lines.findIndex(headingOf)
  // «معرف: …»: somebody else's name
  const isOwn = !lines.some(
    (line, at) => /^(?:نام|اسم|معرف)/.test(line) || (at < Math.max(first, 2) && isPersian(line)),
  )
  const isName = (line: string, at: number) => {
    const next = lines[at + 1]
    const isHead = !next || namesRole(next) || Object.keys(readContact(next).contact).length > 0
    return isEnglishName(line) || (isOwn && isHead && isPersian(line))
  }
  const at = lines.findIndex(isName)
  if (at < 0 || !lines.slice(0, at).some(headingOf)) return [...lines]
  const length = lines.slice(at).findIndex(headingOf)
  const end = length < 0 ? at + 1 : at + length
  return [...lines.slice(at, end), ...lines.slice(0, at), ...lines.slice(end)]
}
