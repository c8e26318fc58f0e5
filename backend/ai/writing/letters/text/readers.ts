import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** Those whom the form offers to write to. */
export const roles = {
  manager: 'مدیر محترم',
  colleague: 'همکار گرامی',
  customer: 'مشتری گرامی',
  teacher: 'استاد گرامی',
  organisation: 'مسئول محترم',
}

const title = /^(?:جناب |سرکار )?(?:آقای|خانم|دکتر|مهندس|استاد) (?!\S*(?:مدرسه|دانشگاه|راهنما|مشاور|پسرم|دخترم|بچه))/

/** How plain words name somebody, and how a letter calls one of them and several. */
const people: [RegExp, string, string][] = [
  [/^(?:رییس|مدیر|سرپرست|صاحب ?کار|کارفرما)/, 'مدیر محترم', 'مدیران محترم'],
  [/^محل ?کار/, 'مدیر محترم', 'مدیران محترم'],
  [/^استاد/, 'استاد گرامی', 'استادان گرامی'],
  [/^(?:معلم|اموزگار|دبیر(?!خانه|ستان))/, 'معلم گرامی', 'معلمان گرامی'],
  [/^(?:همکار|کارمند(?! ))/, 'همکار گرامی', 'همکاران گرامی'],
  [/^مشتری/, 'مشتری گرامی', 'مشتریان گرامی'],
  [/^همسایه/, 'همسایهٔ گرامی', 'همسایگان گرامی'],
  [/^(?:ساختمان|مجتمع)(?= |$)/, 'ساکنان گرامی', 'ساکنان گرامی'],
  [/^ساکن/, 'ساکن محترم', 'ساکنان محترم'],
  [/^دانش ?اموز/, 'دانش‌آموز عزیز', 'دانش‌آموزان عزیز'],
  [/^(?:فامیل|اقوام|بستگان)/, 'بستگان گرامی', 'بستگان گرامی'],
  [/^اولیا/, 'اولیای گرامی', 'اولیای گرامی'],
  [/^مهم[او]ن(?!دار|ی)/, 'مهمان گرامی', 'مهمانان گرامی'],
  [/^بیمار(?!ستان)/, 'بیمار گرامی', 'بیماران گرامی'],
  [/^(?:دوست|رفیق)/, 'دوست عزیز', 'دوستان عزیز'],
  [/^پرستار/, 'پرستار گرامی', 'پرستاران گرامی'],
  [/^پزشک(?!ی)/, 'پزشک گرامی', 'پزشکان گرامی'],
  [/^مربی/, 'مربی گرامی', 'مربیان گرامی'],
  [/^راننده/, 'رانندهٔ گرامی', 'رانندگان گرامی'],
  [/^دانشجو/, 'دانشجوی گرامی', 'دانشجویان گرامی'],
  [/^(?:صاحب ?خ[او]نه?|موجر)/, 'صاحب‌خانهٔ گرامی', 'صاحب‌خانه‌های گرامی'],
  [/^مستاجر/, 'مستأجر گرامی', 'مستأجران گرامی'],
  [/^(?:(?:پدر و مادر|مامان و بابا|بابا و مامان)(?:م|ام|مون|مان)(?= |$))/, 'پدر و مادر عزیزم', 'پدر و مادر عزیزم'],
  [/^(?:والدین|پدر و مادر(?:ها|ای| ))/, 'والدین گرامی', 'والدین گرامی'],
  [/^مسئول/, 'مسئول محترم', 'مسئولان محترم'],
  [/^کارگر(?!دان)/, 'کارگر گرامی', 'کارگران گرامی'],
  [/^(?:مامان|مادر)(?:م|ام|مون|مان|جون|جان)?$/, 'مادر عزیزم', 'مادران عزیز'],
  [/^(?:بابا|پدر)(?:م|ام|مون|مان|جون|جان)?$/, 'پدر عزیزم', 'پدران عزیز'],
  [/^(?:زن|خانم|شوهر|همسر)(?:م|ام)$/, 'همسر عزیزم', 'همسر عزیزم'],
  [/^خواهر(?:م|ام)?$/, 'خواهر عزیزم', 'خواهران عزیز'],
  [/^(?:برادر|داداش)(?:م|ام)?$/, 'برادر عزیزم', 'برادران عزیز'],
  [
    /^(?:اداره|بانک|شرکت|سازمان|پزشکی قانونی|شهرداری|دانشگاه|مدرسه|مهد|نانوایی|دبیرستان|دبستان|هنرستان|پشتیبانی|حسابداری|بیمه(?! ?گذار)|سفارت|دادگاه|هییت|هیات|مدیریت|واحد|دفتر|کارگزینی|منابع|دبیرخانه|گارانتی|نمایندگی|خدمات|هتل|رستوران|فروشگاه|بیمارستان|درمانگاه|کلینیک|آژانس|تأسیسات|تاسیسات|نگهبانی|حراست|اتحادیه|وزارت|تعزیرات|باشگاه|آموزشگاه|مؤسسه|موسسه|صندوق|پلیس|کلانتری|مخابرات|امور|فرمانداری|استانداری|بخشداری|دهیاری|دادگستری|کتابخانه|فدراسیون|کمیته|بنیاد|دانشکده|اموزشگاه|اژانس|تعاونی|خیریه|ت[اأ]مین|شورای|ثبت|نظام|اموزش و|کارخ[او]نه|معاونت|اورژانس|انجمن|تعمیرگاه|کارگاه|مطب|کافه|داروخانه|پست(?!چی)|کارگزاری|بهزیستی|نشریه|مجله|روزنامه|مرکز|ستاد|کنسولگری|فرهنگسرا|نشر |انتشارات|باغ وحش|موزه)/,
    roles.organisation,
    'مسئولان محترم',
  ],
]
/** Whether a phrase names people or an office, and no thing. */
export const isSomebody = (name: string): boolean =>
  /^(?:خانواده|صاحب|مالک|هم ?‌?کلاسی|بچه‌?ها|آتش|کادر|تیم|گروه|اعضا|کارکنان|پرسنل|وکیل|حسابدار|طراح|عکاس|نجار|آرایشگر|پیمانکار|تعمیرکار|کارشناس|نماینده|مشاور|مترجم|خیاط|ناشر|سردبیر|منشی|سرایدار|نگهبان|مکانیک|سرپرست|ناظم|معاون)(?!ی )/.test(
    name,
  ) ||
  title.test(name) ||
  people.some(([word]) => word.test(plainText(name).replaceAll('\u200c', ''))) ||
  isClose(name) ||
  isName(name.split(' ')[0]!)

/** «مراسم چهلم پدربزرگم» reads no letters. */
export const isNobody = (name: string): boolean => !isSomebody(name) && !addressed(name.replace(/^(?:یه|یک) /, ''))

/** «شهرداری منطقه ۵» */
const isOffice = (one: string) => one === roles.organisation
/** Behind a word: «همکارها», «همکارا», «همکاران», «همسایه‌هامون». */
const several = /^(?:ی?ان(?:م|مان|مون)?|ین|ها\S*|ایی?|ا(?:م|مون)?)(?: |$)/

/** How a letter calls the one that its writer calls «خانم کریمی», «رئیسم» or «همکارم سارا»; nothing where that isn't sure. */
export function addressed(called: string): string | undefined {
  const typed = called.replace(/ (?:برای|بابت|به|از|که)$/, '')
  if (/[A-Za-z]/.test(typed)) return typed
  if (/^همه[ٔ‌ی]* ./u.test(typed)) return addressed(typed.replace(/^همه[ٔ‌ی]* /u, ''))
  if (/^(?:کس|اون|آن|او$|ایش|همه$|عروسی$|جشن|خانم (?:داداش|برادر|عمو|دایی|پسر)|زن ?‌?(?:دایی|عمو|داداش))/.test(typed))
    return undefined
  // «خانم همسایه»; «از دکتری که …» thanks a doctor.
  const plainly = typed
    .replace(/^(?:خانم|آقای?) (?=(?:همسایه|راننده|فروشنده|تعمیرکار|آرایشگر|نگهبان|سرایدار|باغبان|لوله‌کش)(?: |$))/u, '')
    .replace(/^(?:خانم|آقای?) (?=(?:معلم|مربی|پرستار|مدیر) \S+م$)/u, '')
    .replace(/^(دکتر|پزشک|معلم|پرستار|وکیل|مهندس|استاد|مکانیک|خیاط|(?:راننده|همسایه|فروشنده)(?=‌ا))‌?ا?ی$/u, '$1')
  if (plainly !== typed) return addressed(plainly)
  const corrected = correctPersian(typed.replace(/^رییس/, 'رئیس').replace(/:$/, '')).output
  const inWriting = inWrittenPersian(corrected, true)
  // «آقای احمدی صاحب‌خانه‌مان»; «اتحادیهٔ رستوران داران» says nothing.
  const name = (/ (?:است|هستند)$/.test(inWriting) ? corrected : inWriting).replace(
    /(?<=(?:آقای|خانم) \S+) (?:صاحب‌?خانه|مدیر|معلم|همسایه|همکار|رئیس|استاد|موجر|مستأ?ا?جر|پیمانکار|وکیل|دوست|مشتری|کارمند|شریک)(?:‌?ا?م|‌?مان|ٔ?‌?ی? .*)?$/u,
    '',
  )
  // «داوطلب‌هایی که …»
  if (/‌هایی$/.test(name)) return `${name.slice(0, -1)} گرامی`
  // «استاد سابقم خانم نیکو», «وکیلم آقای نادری»
  const [, titled] = /^(?!آقای|خانم|خانواد)\S+(?: \S+){0,3}? ((?:آقای|خانم) (?:دکتر |مهندس )?\S+)$/u.exec(name) ?? []
  if (titled) return addressed(titled)
  if (/^دوست[ ‌]?(?:دختر|پسر)‌?ا?م$/.test(name)) return 'عزیزم'
  // «خواهرم مریم», «پسرخاله‌م رضا»
  const [, own = ''] = /^(?:دوست|رفیق|خواهر|برادر|داداش|پسر|دختر|نوه)\S*(?: \S+)?م (\S+)$/u.exec(name) ?? []
  if (isName(own)) return `${joinedOn(own)} عزیز`
  // «دکتر قلبم»
  if (/^دکتر \S+[^ا]م$/.test(name) && !isName(name.split(' ')[1]!)) return 'دکتر گرامی'
  if (/^(?:دکتر|مهندس|استاد) /.test(name) && title.test(name)) return `${name} گرامی`
  if (/^خانوادهٔ? /.test(name)) return /[^ا]م$/.test(name) ? 'خانوادهٔ گرامی' : name.replace(/^خانوادهٔ?/, 'خانوادهٔ')
  if (title.test(name)) return name.replace(/^آقای/, 'جناب آقای').replace(/^خانم/, 'سرکار خانم')
  if (/^(?:فرماندار|استاندار|شهردار|بخشدار|دهیار|دادستان|وزیر|قاضی)(?= |$)/.test(name))
    return `${name.replace(/ \S+(?:مان|م)$/, '')} محترم`
  const plain = plainText(name).replaceAll('\u200c', '')
  for (const [word, one, many] of people) {
    const [known] = word.exec(plain) ?? []
    if (known === undefined) continue
    const titled = name.split(' ').slice(1).join(' ')
    if (title.test(titled) && !isOffice(one)) return addressed(titled)
    if (isOffice(one) && !/(?:قبلی|سابق|خود)‌?ا?(?:م|مان)?$/.test(name) && /^[^\s]*[^\sم] /u.test(name))
      return `${one} ${name}`
    // «همکارم سارا»
    if (/^\S+(?:م|مون) \S+$/.test(name) && /^(?:همکار|دوست|رفیق|مشتری)/.test(name)) return addressed(titled)
    // «همسایه‌ام» is one.
    const rest = plain.slice(known.length)
    return several.test(rest) && !(known.endsWith('ه') && /^ام(?: |$)/.test(rest)) ? many : one
  }
  // «خاله مریم»
  if (/^(?:خاله|عمه|عمو|دایی) \S+$/.test(name) && isName(name.split(' ')[1]!)) return `${joinedOn(name)} عزیز`
  // «عروسم», «شریکم»
  const [, whom = ''] = /^(\S+?)‌?(?:ا?م|مان)$/.exec(name) ?? []
  if (whom && (isNoun(whom) || isCousin.test(whom)) && !isName(name) && !/^(?:تیم|انجم)/.test(name))
    return `${joinedOn(whom)} ${isClose(name) ? 'عزیزم' : 'گرامی'}`
  // «همه» is nobody's name.
  return isName(name) || /^(?!همه$)\S+(?<![مش])$/.test(name) ? `${joinedOn(name)} گرامی` : undefined
}

const isCousin = /^(?:پسر|دختر)‌?(?:خاله|عمه|عمو|دایی)$/

/** «سارا» becomes «سارای», «خاله» «خالهٔ». */
const joinedOn = (name: string) => (/[^او]ه$/.test(name) ? `${name}ٔ` : /[او]$/.test(name) ? `${name}ی` : name)

/** Offices and whoever leads: nobody writes «تو» to them. */
export const isOfficial = (name: string): boolean => / محترم(?: |$)/.test(addressed(name) ?? '')

/** To them one writes as one speaks. */
export const isClose = (name: string): boolean =>
  !/^(?:پدر|مادر)(?:ها|ان| و (?!مادر(?:م|مون|مان)(?= |$))| (?!و |جان|جون|عزیز|بزرگ|شوهر|زن|خانم))/.test(name) &&
  /^(?:دوست|رفیق|(?:گروه )?(?:خانواده(?!ٔ| )|خانوادگی|فامیل|دوستان|رفقا)|مامان|مادر|بابا|پدر|خواهر|برادر|داداش|خاله|عمه|عمو|دایی|همسر|نامزد|شوهر|خانمم|زنم|زن ?‌?(?:دایی|عمو|داداش)|عروسم|دامادم|پسر|دختر)/.test(
    name,
  )

/** Who has signed an e-mail: its last line, unless that says something. */
export function readSender(incoming: string): string | undefined {
  const lines = incoming.trim().split('\n')
  const last = lines.at(-1)!.replace(/^(?:با احترام|با تشکر|با سپاس|ارادتمند|ممنون|Regards|Thanks),?،?\s*/i, '')
  const isName =
    /^\p{L}+(?: \p{L}+){0,2}$/u.test(last) &&
    !/شما|پاسخ|منتظر|احترام|تشکر|ممنون|سپاس|سلام|\b(?:you|regards|thanks)\b/i.test(last)
  return lines.length > 1 && isName ? last : undefined
}
