import { isName as isGivenName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'

/** How requests name a reader within a sentence. */
export const person =
  '(?:همه[ٔی\u200c]* (?:همکار|کارمند|کارکنان|پرسنل|مشتری|بچه|اعضا|دوست)[^\\s،]*|(?:جناب |سرکار )?(?:آقای|خانم|دکتر|مهندس|استاد)(?: (?:دکتر|مهندس))? (?!(?:بابت|برای|به|از|در|که) )[^\\s،]+|(?!همکاری|دوستی|مدیریت)(?:دوست|رفیق|همکار|همسایه|مدیر|رئیس|مشتری|معلم|مست[اأ]جر)\\S* (?:صمیمی|قدیمی|جدید|بازنشسته|مهربان|مهربون|عزیز|خوب|سابق|قبلی|بالایی|پایینی|عصبانی)\\S*(?: (?:آقای|خانم) \\S+| \\S+(?= که ))?|(?!همکاری|دوستی|دوستانه|پرستاری|رانندگی|مدیریت)(?:مدیر|رئیس|پرستار|راننده|مربی|موکل|شاگرد|استاد|معلم|همکار|مشتری|همسایه|دوست|رفیق|مستأجر|مستاجر|صاحبخانه|صاحبخونه|موجر|کارفرما|والدین)[^\\s،]*(?: (?:ساختم[او]ن|مجتمع|کارخانه|شرکت|مدرسه|کلاس [^\\s،]+|(?:آقای|خانم) \\S+|(?:بچه|پسر|دختر|پدر|مادر|همسر|برادر|خواهر)\\S*(?: ام)?))?)'
/** «سلام استاد وقت بخیر، …» */
export const vocative = new RegExp(
  `^(?:(?:خطاب )?به )?(${person})(?: عزیز| گرامی| محترم| جان| سلام)*(?: (?:وقت|روز|صبح|عصر|شب)(?:تون|تان)? (?:بخیر|به ?‌?خیر)| خسته نباشید)?\\s*[،,!:\\n]\\s*`,
  'u',
)
/** Meant for the writer, though it couldn't be read: «یه جواب مؤدبانه برای …», «خبرش را به همکارها بده». */
const forWriter = new RegExp(
  `(?<!\\p{L})(?:نامه|ایمیل|پیام|متن|تبریک|تسلیت|عذرخواهی|تشکر)(?:\u200cای|ی)?(?: \\S+){0,3} (?:می‌?خوا(?:ه)?م|لازم دارم|بگم|بگویم|بنویسم)(?=[،.]|$)|می‌?خوا(?:ه)?م جواب بد|می‌?خوا(?:ه)?م (?:\\S+ ){1,3}ر[وا] (?:دعوت|باخبر) کنم|^خبر .{2,40} ر[وا] به .{2,20} (?:بده|بدید|بدین)(?= |،|$)|^(?:به|از) .{2,40} (?:پیشنهاد|هشدار|تذکر|قول|گزارش) (?:بده|کن)(?= |$)|^(?:نامه|ایمیل|پیام|پیامک|متن)(?:\u200cای|ی)? (?:به|برای) |^جواب ${person} |^به (?:(?!\\S*[،.:])\\S+ ){1,8}?(?:در ?مورد|درباره|راجع به) |^(?:جواب|پاسخ) (?:رد|منفی|مثبت|محترمانه|مودبانه|مؤدبانه) |چ[یه]\\S*(?: \\S+){0,2} (?:بنویسم|بگم|بگویم)(?= |[؟?،]|$)|^(?:یه|یک) (?:نامه|ایمیل|پیام|متن|جواب|پاسخ)\\S* .*(?:برای|به|که) |(?:به|برای) ${person} (?:بده|بزن|بفرست)(?![\\p{L}‌])|^(?:من )?می‌?خوا(?:م|هم|ستم) (?:از|به) ${person} |^از ${person} می‌?خوا(?:م|هم|ستم) (?!.*ید(?: |$))`,
  'u',
)
const toReader = new RegExp(`(?:^| )(?:به|برای) (${person})$`, 'u')
const toReaderWithin = new RegExp(`(?:^| )(?:به|برای) (${person})(?=[ ،]|$)`, 'u')
/** «یادآوری پرداخت به شرکت پارس»; a letter of introduction is for somebody else. */
const toOffice =
  /(?<!پیوستن|ورود|راهیابی|صعود|بازگشت|دعوت)(?:^| )به ((?:هی[أئ]ت مدیره|شورای|دادگاه|دادسرای|پلیس|کلانتری|تیم|گروه|اعضای|کارکنان|بچه‌های|ثبت احوال|شرکت|اداره|بانک|سازمان|شهرداری|دانشگاه|مدرسه|بیمه|فروشگاه)(?: (?!(?:بابت|برای|به|از|در|که|تا|و)(?: |$))[^\s،]+)*)(?=،|$)/u
const fromOffice =
  /^از ((?:شرکت|اداره|بانک|سازمان|شهرداری|دانشگاه|مدرسه|بیمه|فروشگاه|بیمارستان|هتل|رستوران)(?: (?!بابت |برای |به )[^\s،]+){0,3}) (?=بابت |برای |به خاطر )/u
const requestedFrom =
  /(?<!(?:دریافت|خرید|گرفتن|حمایت|بازدید|شکایت|پذیرایی|قدردانی|تقدیر) (?:.* )?) از ((?:جناب |سرکار )?(?:آقای|خانم|دکتر|مهندس|استاد|مدیر|رئیس|معلم|صاحب‌?خ[او]نه|موجر|کارفرما)[^\s،]*(?: (?!(?:به|برای|بابت|بخاطر|در|از) )[^\s،]+){0,2})(?=$| (?:به (?:دلیل|خاطر|علت)|برای|بابت|بخاطر) )/u
/** «درخواست وام از بانک ملت», «درخواست وام برای بانک ملت» */
const requestedOf =
  /(?<!(?:انصراف|انتقال\S*|خروج|ترخیص|جابجایی|تغییر|حذف|لغو|استعفا|دریافت|خرید|گرفتن|بازدید|حمایت|شکایت|معرفی\S*) (?:.* )?)(?: از|(?<=(?:وام|تسهیلات)(?: .*)?) (?:برای|به)) ((?:بانک|صندوق|شرکت|اداره|دانشگاه|شهرداری|بیمه|سازمان|کلانتری|خیریه|بهزیستی|مخابرات|حسابداری)(?: (?!(?:به|برای|بابت|بخاطر|در|از|مبلغ|چون) )[^\s،]+){0,3})(?=$|،| (?:به (?:دلیل|خاطر|علت)|برای|بابت|بخاطر|مبلغ|چون) )/u
const forOthers = /معرفی|گواهی|انتقال|تأییدیه|تاییدیه/
/** «از معلم کلاس اول پسرم خانم ابراهیمی»: the name ends where the reason begins. */
const fromReader = new RegExp(
  `^(?:از|به) (${person}[^،]*?)(?=،| (?:بابت|برای|به خاطر|بخاطر|به دلیل|به مناسبت|به پاس|که|در) |$)`,
  'u',
)
const ofKin =
  /^از ((?:پدر و |مامان و |بابا و )?(?:خاله|عمه|عمو|دایی|خواهر|برادر|داداش|مادر|پدر|مامان|بابا|همسر|شوهر|خانم|پسر|دختر)(?:[ \u200c]?(?:زن|شوهر|بزرگ|همسر))?\u200c?(?:م|ام|مون)|(?:داماد|عروس|باجناق)(?:م|مون)?)(?=،|$| (?:بابت|برای|به خاطر|بخاطر|به مناسبت) )/u
/** «از کارگرهای شرکت در روز کارگر» */
const thankedTogether =
  /^از ((?:همه[ٔ‌ی]* )?(?:مهم[او]ن|دوستا|همسایه‌?ها|مشتری‌?ها|والدین|کارگر|کارمند|کارکن|پرسنل|پرستار|پزشک|داوطلب|آتش‌نشان|تیم|گروه|اعضا|کادر)[^\s،]*(?: (?!(?:در|بابت|برای|به|که) )[^\s،]+)*)(?=،|$| (?:در|بابت|برای|به مناسبت|به خاطر) )/u
/** «تبریک قبولی به پسرخاله‌ام» */
const toRelative =
  / (?:به|برای) ((?:پدر و |مامان و |بابا و )?(?:(?:پسر|دختر)[ \u200c]?)?(?:خاله|عمه|عمو|دایی|خواهر|برادر|داداش|مادر|پدر|مامان|بابا|همسر|پسر|دختر|نوه)(?:[ \u200c]?(?:زن|شوهر|بزرگ))?\u200c?(?:م|ام|مون|جون|جان))(?=،|$| در )/u
const ofReader = new RegExp(`(?<=\\S)(?<!(?<!\\p{L})(?:روز|هفته|سال|جشن)) (${person})$`, 'u')
const addressesReader: readonly Matter[] = [
  'reminder',
  'thanks',
  'apology',
  'invitation',
  'congratulation',
  'condolence',
]

export const isForWriter = (text: string): boolean => forWriter.test(text)

/** Takes the reader out of a noun's text: «درخواست مرخصی به آقای رضایی», «تسلیت درگذشت پدر همکارم» («پدر شما»). */
export function withoutReader(text: string, matter: Matter): { text: string; reader?: string } {
  const isToReader = addressesReader.includes(matter)
  const family =
    matter === 'condolence' &&
    /^(?:به|برای) (خانوادهٔ?(?: (?!(?:بابت|برای|به|بخاطر|که) )[^\s،]+)+)(?: که .*(?:فوت|درگذشت|از دنیا|از دست|مرد).*)?$/u.exec(
      text,
    )
  if (family) return { text: '', reader: family[1] }
  // «از مشتری که ما رو به دوستش معرفی کرد»
  const isOfOne = matter === 'thanks' && /^از \S+(?: \S+)? که /.test(text)
  const to = isOfOne ? null : (isToReader ? toReaderWithin : toReader).exec(text)
  if (to) {
    const [before, after] = [text.slice(0, to.index), text.slice(to.index + to[0].length).trim()]
    // «به دوستم نازنین»
    const [name = ''] =
      (/[^ا]م$/.test(to[1]!) && /^(?!بابت|برای|به|بخاطر)\S+(?= (?:بابت|برای|به خاطر|بخاطر) |$)/u.exec(after)) || []
    // «همکارانم در بخش مالی»
    const [place = ''] = /^در .+?(?= (?:بابت|به خاطر|بخاطر) )/u.exec(after) ?? []
    if (place) return { text: `${before} ${after.slice(place.length)}`.trim(), reader: `${to[1]} ${place}` }
    // «به رئیس هیئت مدیره و همکاران»: where nothing else follows, all of it is their name.
    const isName = /^(?!.*(?:^| )(?:بابت|برای|به|بخاطر|که|از|در)(?: |$))[^،]+$/u.test(after)
    if (isName && (matter === 'congratulation' || matter === 'condolence')) {
      return { text: before, reader: `${to[1]} ${after}` }
    }
    // «به همکاران و خانواده‌هایشان»
    if (isToReader && /^و \S+(?: \S+)?$/.test(after)) return { text: before, reader: to[1] }
    // «خانم سپیده عزیزی، …»
    const [full = ''] = /^[^\s،]+(?=،|$| (?:برای|بابت|به|در|از) )/u.exec(after) ?? []
    if (full && /(?:^| )(?:آقای|خانم) \S+$/.test(to[1]!) && isGivenName(to[1]!.split(' ').at(-1)!))
      return { text: `${before} ${after.slice(full.length)}`.replace(/ (?=،)/, '').trim(), reader: `${to[1]} ${full}` }
    // «آقای نیک نام», «همه همکاران فنی»
    if (/^\S+$/.test(after) && /(?:آقای|خانم) \S+$|(?:ان|ها)$/.test(to[1]!))
      return { text: before, reader: `${to[1]} ${after}` }
    // «رئیس دانشکده برای فوت …»
    const [rest] =
      (isToReader &&
        /^(?!(?:بابت|برای|به|بخاطر|که|از|در) )\S+(?= (?:بابت|برای|به خاطر|بخاطر|به مناسبت) )/u.exec(after)) ||
      []
    if (rest) return { text: `${before} ${after.slice(rest.length)}`.trim(), reader: `${to[1]} ${rest}` }
    return name
      ? { text: `${before} ${after.slice(name.length)}`.trim(), reader: `${to[1]} ${name}` }
      : { text: `${before} ${after}`.trim(), reader: to[1] }
  }
  const office = matter !== 'invitation' && !forOthers.test(text) && toOffice.exec(text)
  if (office) {
    const rest = text.slice(0, office.index) + text.slice(office.index + office[0].length)
    return { text: rest.replace(/^[،\s]+/u, ''), reader: office[1] }
  }
  // «درخواست کمک از همسایه‌ها برای …»
  const helper = matter === 'request' && /^درخواست کمک (از ([^،]+?)) برای /u.exec(text)
  if (helper) return { text: text.replace(`${helper[1]} `, ''), reader: helper[2] }
  // «درخواست یک هفته مرخصی از آقای کاظمی»
  const asked = matter === 'request' ? (requestedFrom.exec(text) ?? requestedOf.exec(text)) : null
  if (asked) return { text: text.replace(asked[0], ''), reader: asked[1] }
  if (!isToReader) return { text }
  const guests = matter === 'invitation' && /^(?:از )?(?!به |برای )(\S+(?: \S+){0,5}?) (?=(?:به|برای) )/u.exec(text)
  if (guests) return { text: text.slice(guests[0].length), reader: guests[1] }
  // «یادآوری به اعضای کتابخانه که …», «به اعضای تیم، …»
  const told = matter === 'invitation' ? null : /^به ([^،:]+?)(?: (?=که )|[،:] )/u.exec(text)
  if (told) return { text: text.slice(told[0].length), reader: told[1] }
  // «یادآوری نوبت دندان‌پزشکی به بیمارها»
  const ofVisit =
    matter === 'reminder' &&
    / به ((?:بیمار|مراجع|دانش‌آموز|والدین|کارمند|ساکن|مهم[او]ن|شاگرد)[^\s،]*)(?=،|$)/u.exec(text)
  if (ofVisit) return { text: text.replace(ofVisit[0], ''), reader: ofVisit[1] }
  // «یادآوری به بیمار: …»
  const reminded = matter === 'reminder' && /^به (\S+(?: \S+)?)$/u.exec(text)
  if (reminded) return { text: '', reader: reminded[1] }
  // «از شهرداری بابت آسفالت کوچه»
  const [thanksTo, one] = (matter === 'thanks' && fromOffice.exec(text)) || []
  if (thanksTo) return { text: text.slice(thanksTo.length), reader: one }
  // One apologises to nobody but the reader: «از مهمانان هتل به دلیل …».
  const sorry = matter === 'apology' && /^از ([^،]{2,30}?) (?=(?:بابت|به دلیل|به خاطر|بخاطر|برای|که) )/u.exec(text)
  if (sorry) return { text: text.slice(sorry[0].length), reader: sorry[1] }
  // «از مامانم به خاطر نگهداری از بچه‌ها»
  const kin = (matter === 'thanks' || matter === 'apology') && ofKin.exec(text)
  if (kin) return { text: text.slice(kin[0].length).trim(), reader: kin[1] }
  const many = matter === 'thanks' && thankedTogether.exec(text)
  if (many) return { text: text.slice(many[0].length).trim(), reader: many[1] }
  const from = fromReader.exec(text)
  if (from) return { text: text.slice(from[0].length).trim(), reader: from[1] }
  // «تشکر از آتش‌نشانی که …»
  const thanked =
    matter === 'thanks' ? /^از (?!.*(?:شما|لطف|زحم|کمک|همکاری).* که )([^،\d۰-۹]{2,40}?) (?=که )/u.exec(text) : null
  if (thanked) return { text: text.slice(thanked[0].length), reader: thanked[1] }
  const relative = matter === 'invitation' ? null : toRelative.exec(text)
  if (relative) return { text: text.replace(relative[0], ''), reader: relative[1] }
  const bereaved = matter === 'condolence' ? / به (خانواد[^،]+)$/u.exec(text) : null
  if (bereaved) return { text: text.slice(0, bereaved.index), reader: bereaved[1] }
  const whole =
    matter === 'condolence' || matter === 'congratulation'
      ? /^به ([^،]+?)(?= (?:بابت|برای|به خاطر|بخاطر|به مناسبت) |$)/u.exec(text)
      : null
  if (whole) return { text: text.slice(whole[0].length).trim(), reader: whole[1] }
  // «تولد ۶۰ سالگی بابام»
  const born =
    matter === 'congratulation' &&
    /^(تولد(?: .+)?) ((?:پدر|مادر|مامان|بابا|خواهر|برادر|همسر|خاله|دایی|عمو|عمه)\S*م)$/u.exec(text)
  if (born) return { text: `${born[1]} شما`, reader: born[2] }
  const of = ofReader.exec(text)
  // «تبریک ازدواج به پسر همکارم»
  return of ? { text: `${text.slice(0, of.index)} شما`.replace(/ به (?=\S+ شما$)/, ' '), reader: of[1] } : { text }
}
