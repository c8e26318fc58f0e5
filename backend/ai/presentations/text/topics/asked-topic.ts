import { subjectOf } from '#backend/ai/hub/text-tools/subject-of-request.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { announcedSubject } from '../announced.ts'
import { withoutGreeting } from '../greetings.ts'
import { readOrder } from '../orders.ts'
import { knownText } from './known-texts.ts'

const about = '(?:درباره|در مورد|راجع به|راجب(?: به)?|در خصوص|با موضوع)(?:ٔ| ?ی)? '
const talk = '(?:پاور ?پوینت|اسلاید|پرزنت(?:یشن)?|ارا[ئی]ه|کنفرانس|سمینار|تحقیق|مقاله)(?: ?(?:های|ها|هایی|ای|ی))?'
const like =
  '(?:کلاسی|درسی|دانشجویی|پایانی|آماده|رایگان|کامل|کوتاه|خوب|ساده|[\\d۰-۹]+ (?:دقیقه|اسلاید|صفحه)(?: ?ای| ?ی)?|فارسی)'
const grade = '(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|یازدهم|دوازدهم|[\\d۰-۹]+م?)'

/** A space stands for a half-space too. */
const pattern = (source: string) =>
  new RegExp(source.replaceAll(' ?', '[ \\u200c]?').replaceAll(/(?<!\[) /g, '[ \\u200c]+'), 'u')

/** What stands before a topic and is said to us: «سلام، یه ارائه کلاسی درباره …». */
const before = [
  // «ارائه می‌خوام برای درس بازاریابی، موضوع …», «اسلاید برای جلسه اولیا درباره …»
  `^(?:یه |یک )?${talk} (?:[^،,.]*[،,.] ?|(?:می ?خوا\\S+|لازم دارم)(?: \\S+){0,4} )موضوع(?: ?ش| ?م| ?مون)? ?:? ?(?!و )(?=\\S)`,
  `^(?:یه |یک )?(?:دانلود )?(?:${talk}|برای|واسه)(?: \\S+){0,8}? ${about}`,
  '^(?:لطفاً?|سلام|برام|برایم|برای من|فقط|یه|یک|چند(?: تا)?)[،,.:]? (?=\\S)',
  `^(?:دانلود )?${talk}(?: ${like})+ (?!از |و )`,
  '^(?:دانلود )?(?:پاور ?پوینت|اسلاید(?: ?های)?|پرزنت(?:یشن)?|سمینار) (?:ی )?',
  '^ارا[ئی]ه(?:ٔ| ?ی)? (?!خدمات|راه|پیشنهاد|تسهیلات|محصول|کالا|لایحه|گزارش|طرح|یک )',
  '^تحقیق (?!و |در |میدانی|کمی|کیفی|علمی)',
  `^(?:(?:یه |یک )?چیزی|چند نکته|توضیح(?:ات)?(?: ?ی)?|مطالب(?: ?ی)?|مطلب(?: ?ی)?|اطلاعات(?: ?ی)?|همه ?چیز|همه ?چی|نکات) ${about}`,
  '^توضیح (?!المسائل|و )',
  `^(?:دختر|پسر|بچه|برادر|خواهر|خواهرزاده|نوه)(?: ?ا?م| ?مون) (?:باید|می ?خواد|فردا) ${about}`,
  `^${about}`,
  '^برای (?=جلسه |مراسم |جشن )',
  `^(?:برای )?درس \\S+ ${about}`,
  '^(?:موضوع|عنوان)(?: (?:ارا[ئی]ه|تحقیق|کنفرانس|من|ما))? ?[:：] ?',
  '^(?:موضوع|عنوان) (?!انشا)(?=\\S+ \\S|\\S{4})',
  '^موضوع ?(?:مون|مان|م) ',
  '^["«-] ?',
].map(pattern)

const behind = [
  ' ?["»!]$',
  ' (?:ممنونم?|مرسی|لطفاً?|تشکر|متشکرم)$',
  ` (?:برای|واسه|جهت) (?:یه |یک )?(?:مدرسه|دانشگاه|کلاس|درس|پایه|کنفرانس|ارا[ئی]ه|فردا|امروز|جلسه|پسر ?م|دختر ?م|بچه ?(?:ا?م|مون)|نوه ?ا?م|خواهر ?م|برادر ?م)(?: \\S+){0,3}$`,
  ` (?:پایهٔ?|کلاس) ${grade}(?: (?:ابتدایی|دبستان|دبیرستان|متوسطه))?$`,
  ` (?:علوم|ریاضی|فارسی|مطالعات|زیست|شیمی|فیزیک) ${grade}$`,
  ' (?:تو|توی) (?:کلاس|جلسه)$',
  ' (?:برای|واسه) (?:علوم|ریاضی|فارسی|دینی|تاریخ|جغرافیا?|زیست|شیمی|فیزیک|هنر|مطالعات|زبان)$',
  ' با (?:عکس|تصویر|عکس و متن)$',
  `(?:[،,]| )\\s*(?:در |تو |توی )?(?:حدود )?[\\d۰-۹]+ ?(?:تا )?(?:اسلاید|صفحه)(?: ?ای| ?ی)?(?: باشد| باشه)?$`,
  ` (?:یه |یک )?(?:${talk}|صحبت)(?: ${like})* (?:بده|بدم|بدهم|بدیم|کنه|کنم|کنیم|می ?خوام|می ?خواهم|لازم دارم)$`,
  ` (?:یه|یک) ${talk}(?: ${like})*$`,
  ' (?:برام|برایم|واسم|رو|را|بدم|بدیم|بده)$',
  // «چرا خواب مهم است»
  '(?<!^(?:چرا|آیا|چه|چگونه|چطور) .*) (?:هست|است)$',
  ' (?:به (?:صورت|طور) (?:خلاصه|کامل|کوتاه)|خلاصه)$',
].map(pattern)

/** «خداحافظی با کلاس ششم», «درس پنجم علوم» */
const isCut = /(?:^|\s)(?:با|از|به|در|بر|و|برای|(?:درس|فصل|بخش)(?: \S+)?)$/

function withoutOrder(request: string): string {
  let topic = request
  for (let was = ''; was !== topic; ) {
    was = topic
    for (const one of [...before, ...behind]) {
      const rest = topic.replace(one, '').trim()
      if (rest.length > 1 && !isCut.test(rest)) topic = rest
    }
  }
  return topic
}

/** What is said of the talk, the lesson and who gives it, and never of what it is about. */
const besideTopic = wordSet(
  `سلام وقت بخیر لطفا یه یک چند من برام برایم برای واسه در تو توی با درباره درمورد مورد موضوع موضوعش راجع به راجب خصوص عنوان
  پاورپوینت پاور پوینت اسلاید ارائه ارایه کنفرانس تحقیق سمینار مقاله پروژه پرزنت کلاس کلاسی کلاسم درس درسی مدرسه دانشگاه
  دانشگاهی دانشجویی پایه ترم زنگ جغرافیای علوم ریاضی فارسی شیمی فیزیک زیست تاریخ جغرافیا مطالعات اجتماعی دینی دین و زندگی
  هنر زبان عربی ادبیات بازاریابی روانشناسی حسابداری تربیت بدنی پرستاری کارشناسی ارشد اول دوم سوم چهارم پنجم ششم هفتم هشتم نهم
  دهم یازدهم دوازدهم ابتدایی دبستان دبیرستان متوسطه استان شناسی پسرم دخترم خواهرم برادرم نوه ام میخوام میخواهم میخواد می خوام
  می خواد دارم لازم باید بدم بده بدهد کنه کنم ساده کوتاه کامل خوب دقیقه ای فردا`,
)
const talking = /^(?:سلام|لطفا|یه|یک|برای|واسه|درس|پاور|اسلاید|ارا[ئی]ه|کنفرانس|تحقیق|سمینار|مقاله|پروژه|پرزنت|موضوع)/

const aboutIt = pattern(`^${about}`)

/** «ارائه درس زیست دهم گوارش», «برای کنفرانس پسرم درباره شیر پاورپوینت میخوام»: as much of it as a text is about. */
function knownWithin(request: string): string | undefined {
  const words = request.split(/\s+/)
  const isBeside = (word: string) => /^[\d۰-۹]+$/.test(word) || besideTopic.has(word)
  const first = talking.test(request) ? words.findIndex((word) => !isBeside(word)) : 0
  const last = words.findLastIndex((word) => !isBeside(word))
  if (first < 0) return undefined
  const ends = words.map((_, at) => at + 1).filter((end) => end > last)
  // «تاریخ ایران» is also called by the lesson's name, and «شهروند خوب» ends in a word for talks.
  return Array.from({ length: first + 1 }, (_, from) => from)
    .flatMap((from) => ends.toReversed().map((end) => words.slice(from, end).join(' ')))
    .map((topic) => topic.replace(aboutIt, ''))
    .find((topic) => topic !== request && topic.length > 2 && !isCut.test(topic) && knownText(topic))
}

/** «یه ارائه کلاسی درباره دیابت برای دخترم» asks for «دیابت». */
export function askedTopic(request: string): string {
  const line = request.trim()
  return knownText(line) ? line : (knownWithin(line) ?? topicOf(line))
}

function topicOf(request: string): string {
  const line = withoutGreeting(request.trim()) || request.trim()
  const named = announcedSubject(line) || readOrder(line)?.subject || subjectOf(withoutOrder(line))
  return withoutOrder(named).replace(/[.:،]$/, '')
}
