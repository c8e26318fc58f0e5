import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isShort, itemsIn, type Line } from './lines.ts'
import { openingOrder } from './orders.ts'
import { speaksOfText, withoutWordsToUs } from './said-to-us.ts'
import { isSentence, sentencesOf, withoutStop } from './sentences.ts'

// What people write around a text that they send: greetings, thanks, and what is to be made of it.

const greeting =
  /^(?:ب(?:ه )?نام (?:خدا|خداوند|او|ایزد|یزدان)(?! \p{L}+ (?:است|بود))|بسم ?‌?الله(?:[ ‌]?الرحمن[ ‌]?الرحیم)?|با?سمه(?:[ ‌]?تعالی)?|(?:اول )?(?:با )?(?:عرض )?(?:سلام(?! بر)|درود)|با احترام(?! به)|احترام(?:اً|ا)|(?:وقت|روز|صبح|ظهر|عصر|شب)(?:تون|تان)?(?: (?:همه|همگی|شما|دوستان))? (?:بخیر|به خیر)|hi|hello|dear)(?![\p{L}‌])/iu
/** «آقای مدیر سلام» */
const greetingBehind = /^(?:\p{L}+ ){1,4}(?:سلام|درود)[.!]?$/u
/** «همکلاسی‌ها سلام امتحان عقب افتاد» */
const greetingBetween = /^(?!به )(?:\S+ ){1,3}سلام (?!کن|می|بر|داد|رسان)(?=\S+ \S)/
/** «اینم متن ارائه‌م» */
const handingOver =
  /^این(?:م|[ ‌]?هم)? (?:(?:متن|مطالب|فایل|خلاصه|جزوه)(?:[ ‌]\S+){0,2}|(?:ارائه|پروژه|تحقیق)(?: \S+)? (?:من|ما)(?: هست| است|ه|ست)?)$|^این(?: (?:متن|مطلب|مطالب|نوشته))?(?:و|ا|ها|[ ‌]?ر[او])? (?:برای|واسه) .{3,40} (?:می[ ‌]?خوا(?:م|هم|یم|هیم)|لازم دار(?:م|یم))$/u
/** Goes on with it. */
const courtesy =
  /^(?:(?:و )?(?:عرض می[ ‌]?کن(?:م|یم)|سلام|احترام|ادب|عرض ادب|درود|ارادت|خسته نباشی[دن]?|(?:وقت|روز|شب|صبح|عصر)\S* (?:بخیر|به خیر))|بر شما|(?:خانم|آقای?) معلم|خدمت|حضور|به همه|همه|همگی|(?:به )?(?:بچه|دوست|عزیز|همکار|رفیق|همسایه|مامان|مشتری|همکلاسی)(?:[ ‌]?ها|ان|ا)ی?(?: (?:گل|خوب|مهربون|مهربان|نازنین)(?:م|مون|مان)?(?!\p{L}))?(?: (?:گروه|کلاس|کانال|تیم|مدرسه|شرکت)(?!\p{L}))?|گرامی|عزیز|محترم|استاد|خوب(?:م|ی|ین|ید|ی[دن]؟)|چطور(?:ی|ین|ید)|خوب هستی[دن]|everyone|all|team|there|friends|colleagues)(?![\p{L}‌])/iu
const addressed =
  /^(?:به |خدمت |حضور )?(?:[^.،؟!]{2,40} (?:محترم|گرامی|عزیز|ارجمند)|(?:آقای|خانم|جناب|سرکار|استاد|دکتر|مهندس)(?: \S+){1,3})$/
const farewell =
  /^(?:ارادتمند|نوش جان|با (?:تشکر|سپاس|احترام(?! به))|(?:ممنون|متشکر|مرسی|سپاس|سپاسگزار)(?:م|یم)?|(?:(?:best|kind|warm) )?regards|thanks|thank you|sincerely|cheers)(?![\p{L}‌])|\s(?:ممنون|متشکرم|مرسی)[.!]?$/iu
const informing =
  /^(?:[^،.]{2,40} (?:محترم|گرامی|عزیز)،? )?(?:به (?:استحضار|اطلاع)(?: [^.،]{2,40}?)? می[ ‌]?رسان(?:د|م|یم)،?(?: که)? )/i

/** «همسایه‌های عزیز، از اول ماه …», «مدیر محترم، …» */
const toAll =
  /^(?:خانم[ ‌]?ها،?(?: و)? آقایان|آقایان،?(?: و)? خانم[ ‌]?ها)،?\s*|^(?:(?:\S+[ ‌]?های?|\S+ان|اعضای|اهالی) (?:[^،.]{0,25} )?عزیز(?: [^،.]{2,25})?|[^،.]{2,35} (?:محترم|گرامی|ارجمند))،\s*|^(?:[آا]قای|خانم|استاد|مهندس|دکتر|جناب) (?:\S+ ){1,2}(?=این(?:ا|و|م)? )|^(?:مقدمه|چکیده)\s*[:：]\s+(?=\S+ \S+ \S)/

/** The line without its greeting; nothing where it only greets. */
export function withoutGreeting(line: string): string {
  const trimmed = (text: string) => text.replace(/^[\s،,.!؟?:؛-]+/, '')
  if (greetingBehind.test(line)) return ''
  if (handingOver.test(line)) return ''
  if (!greeting.test(line)) return line.replace(greetingBetween, '').replace(toAll, '').replace(informing, '')
  let rest = trimmed(line.replace(greeting, ''))
  for (let before = ''; before !== rest; ) {
    before = rest
    rest = trimmed(rest.replace(courtesy, ''))
  }
  // «سلام به اعضای کمپین»
  const isToAll = rest.startsWith('به ') && !readWords(rest).hasVerb()
  return isToAll || addressed.test(rest) || handingOver.test(rest) ? '' : rest.replace(informing, '')
}

/** «مدیریت محترم شرکت» */
const isAddressee = (line: string): boolean =>
  line.length <= 60 &&
  /(?<![\p{L}‌])(?:محترم|گرامی|ارجمند|جناب|سرکار)(?![\p{L}‌])|^(?:(?:مادر|پدر|مامان)[ ‌]?ها\S*|دوستان|خانواده\S*|همکاران|اعضای|والدین|اولیای|همسایه\S*|مشتری\S*|کاربران|بچه\S*|ساکن\S+|هنرجو\S*|فرزندان|دختران|پسران|شاگردان|دانش[ ‌]?آموزان|هموطنان|حضار|می?همانان) (?:.+ )?عزیز(?:م|مان|مون)?(?![\p{L}‌])/u.test(
    line,
  )

const isFarewell = (line: string): boolean => farewell.test(line)

const announcements = [
  // «نمودار فروش هفتگی می‌خوام»
  /^(?:لطفاً? )?(?:یه |یک )?((?:نمودار|چارت|جدول|لیست|برنامه|خلاصه|گزارش|طرح) \S.*?) (?:می[ ‌]?خوا(?:م|ستم|هم|یم|هیم)|لازم دار(?:م|یم)|(?:درست|آماده) کن(?:ید)?|بکش(?:ید)?)$/,
  /^(?:این ?هم|اینم|here (?:is|are)(?: the| my)?) (\S.*)$/i,
  /^این(?:ها)? (\S.*) (?:هست|است)$/,
  /^این ((?:گزارش|لیست|برنامه|خلاصه|آمار|نتایج|شرح|صورت|فهرست) \S.*[^اوی])ه$/,
  /^(\S.*?) (?:رو|را) (?:\S+ )?(?:می[ ‌]?(?:ذارم|گذارم|فرستم|نویسم)|گذاشتم|فرستادم|نوشتم)(?:(?: \S+){1,2})?$/,
  /^(?:(?:در|توی?) این \S+ |امروز )?(?:من )?(?:امروز )?(?:می[ ‌]?خوا(?:م|هم|یم|هیم)|قصد دار(?:م|یم)) (?:درباره|در مورد|راجع به)(?:ٔ|[ ‌]?ی)? (\S.*?) (?:صحبت|حرف|توضیح|براتون|برایتان|ارائه)(?: .*)?$/,
  /^(\S.*) (?:به شرح (?:زیر|ذیل)|به این (?:شکل|صورت|شرح|ترتیب)|شامل (?:این موارد|موارد زیر))(?: (?:است|بود|بوده(?: است)?|می[ ‌]?باشد))?\s*[:：]?$/,
  /^در این (?:مقاله|متن|تحقیق|گزارش|پژوهش|نوشته|ارائه|مطلب|نوشتار)،? (?:قصد داریم )?(?:به )?(?:بررسی |معرفی |موضوع )?(.+?)(?: را)? (?:می[ ‌]?پردازیم|بپردازیم|پرداخته(?: می[ ‌]?شود| شده است| شده)?|(?:بررسی|معرفی|مطالعه) (?:می[ ‌]?(?:کنیم|شود)|شده است|کرده[ ‌]?ایم|شد))$/,
  /^(?:موضوع|عنوان|انشا|نام (?:محصول|کتاب|فیلم|شرکت|طرح|پروژه|برند|استارتاپ)|title|topic|subject)(?: \S+){0,2}\s*[:：]\s*(\S.*)$/i,
  /^(?:بدین[ ‌]?وسیله|به پیوست|با احترام،?|پیرو درخواست شما،?) (\S.*?) (?:به حضور\S*(?: \S+){0,3} |خدمت\S*(?: \S+){0,3} )?(?:تقدیم|ارسال|اعلام|ارائه) (?:می[ ‌]?(?:گردد|شود|کنم|کنیم|دارم|داریم)|شد)\s*[:：]?$/,
  /^موضوع (?:سخنرانی|ارائه|بحث|صحبت|کنفرانس)(?:[ ‌]?(?:ا?م|من|ما|مون|امروز|گروه \S+))* (\S.*?)(?:ست| است)$/,
  /^(?:این )?(?:پروژه|تحقیق|مقاله|گزارش|ارائه|جلسه|کنفرانس)(?: \S+){0,3} (?:درباره|در مورد|راجع به|در خصوص)(?:ٔ|‌ی|ی| ی)? (\S.*?)(?: (?:هست|است|بود|می[ ‌]?باشد))$/,
]

/** «در این مقاله به بررسی … می‌پردازیم», «موضوع انشا: …»: only the subject is a title. */
export const announcedSubject = (line: string): string | undefined =>
  announcements
    .map((pattern) => pattern.exec(line.replace(/\.$/, ''))?.[1])
    .find(Boolean)
    ?.replace(/^[a-z]/, (letter) => letter.toUpperCase())

/** Who made it, for whom and where, as school reports begin: «تهیه‌کننده: …», «دانشگاه …». */
export const byline =
  /^(?:(?:تهیه|ارائه|جمع[ ‌]?آوری)(?: و تنظیم)?[ ‌]?(?:کننده|دهنده)|گردآورنده|نویسنده|پژوهشگر|محقق|دانشجو|دانش[ ‌]?آموز|استاد(?: \S+)?|دبیر(?: \S+)?|معلم|نام(?: و نام خانوادگی| (?:دانش[ ‌]?آموز|دانشجو|استاد|دبیر|معلم))?|درس|کلاس|پایه|رشته|ترم|نیم[ ‌]?سال|سال تحصیلی|دانشگاه|دانشکده|مدرسه|دبیرستان)(?:[ ‌]?(?:گان|ان|ها))?\s*[:：]\s*\S/

/** «دانشگاه پیام نور» beside the names of who made it. */
export const school = /^(?:دانشگاه|دانشکده|دبیرستان|هنرستان|رشته) (?!کوه)\S+(?: \S+){0,4}$/

/** Below a title, what the work was for; else it is the title. */
export const coursework =
  /^(?:تحقیق|پروژه|مقاله|کنفرانس)(?: پایانی| کلاسی)? درس [^:]{2,30}$|^(?:پاورپوینت|ارائه|اسلاید(?:های)?) گروه \S+$/

/** «سلام مامان‌های گل» */
const isOnlyGreeting = (line: string): boolean =>
  greeting.test(line) && line.length <= mostInFarewell && !readWords(line).hasVerb()

/** «معلم دخترم گفته یه پاورپوینت … بیاره. …» */
function withoutHandingOver(line: string): string {
  const [, opening = line, rest = ''] = /^(.+?[.!؟?:：])\s+(\S.*)$/s.exec(line) ?? []
  return speaksOfText(opening) ? rest : line
}

/** What a letter begins and ends with is nothing to show people. */
export function withoutCourtesies(lines: Line[]): Line[] {
  const left = [...lines]
  let [wanted, speaker] = ['', '']
  while (left.length > 0) {
    const { text } = left[0]!
    const isAbove = isAddressee(text) && left.length > 1 && !readWords(text).hasVerb()
    const greeted = isAbove ? '' : withoutGreeting(text)
    const order = greeted === text ? openingOrder(text) : undefined
    // «اینو برای جشن مدرسه می‌خوام» names no subject.
    const isNamed = order?.subject && /درباره|در مورد|راج[عب]|موضوع|خصوص/.test(text)
    const told = greeted === text && !isNamed ? withoutWordsToUs(text, 'first') : greeted
    const isOrder = order !== undefined && told === text
    const rest = isOrder ? order.rest : told === text ? withoutHandingOver(text) : told
    if (isOrder) {
      wanted ||= order.subject
      speaker ||= order.speaker ?? ''
    }
    if (rest) left[0] = { text: rest, isApart: true }
    else left.shift()
    if (rest === text) break
  }
  while (left.length > 1) {
    const last = left.at(-1)!
    const rest = withoutWordsToUs(last.text, 'last')
    if (rest) left[left.length - 1] = { ...last, text: rest }
    else left.pop()
    if (rest) break
  }
  if (speaker) left.unshift({ text: `ارائه‌دهنده: ${speaker}`, isApart: true })
  const [title] = left
  // It may be called so already.
  if (title && wanted && !(isShort(title.text) && title.text.includes(wanted)))
    left.unshift({ text: `# ${wanted}`, isApart: true })
  const end = left.findIndex(
    // The writer's name may follow it.
    ({ text }, index) =>
      index > 0 &&
      index >= left.length - 3 &&
      isFarewell(text) &&
      left.slice(index).every((line) => line.text.length <= mostInFarewell),
  )
  // A greeting may also stand below the title.
  const [first, ...others] = (end < 0 ? left : left.slice(0, end)).filter(
    ({ text }, index) =>
      index === 0 ||
      index > 2 ||
      (withoutGreeting(text) !== '' && !isOnlyGreeting(text) && !(isAddressee(text) && text.length <= mostInFarewell)),
  )
  if (!first) return lines
  // «با توجه به جلسهٔ دیشب», and what follows from it in the next line.
  if (others[0] && leadingUp.test(first.text) && !readWords(first.text).hasVerb()) {
    others[0] = { ...first, text: `${first.text} ${others[0].text}` }
    return withoutCourtesies(others)
  }
  // «دانشجو: …», «رشته …» and only then «عنوان پروژه: …»
  const ofGroup = announcedSubject(first.text) ?? first.text
  const titleAt =
    byline.test(first.text) || coursework.test(ofGroup)
      ? others.findIndex(({ text }) => !byline.test(text) && !school.test(text))
      : -1
  if (titleAt >= 0 && /^(?:موضوع|عنوان)/.test(others[titleAt]!.text) && announcedSubject(others[titleAt]!.text))
    return withoutCourtesies([
      others[titleAt]!,
      { ...first, text: byline.test(first.text) ? first.text : ofGroup },
      ...others.filter((_, index) => index !== titleAt),
    ])
  const last = others.at(-1) ?? first
  last.text = withoutFarewell(last.text)
  return [...withTitle(first, others), ...others]
}

/** «درس اخلاق: امانت‌داری. امانت یعنی …» */
function withTitle(line: Line, others: readonly Line[]): Line[] {
  const [sentence = '', ...rest] = sentencesOf(line.text)
  const title = titleBehindLabel(sentence, others)
  if (!title.startsWith('#')) return [line]
  return [{ ...line, text: withoutStop(title) }, ...(rest.length > 0 ? [{ text: rest.join(' '), isApart: true }] : [])]
}

const mostInFarewell = 40
const mostInTitle = 110
const leadingUp = /^(?:با توجه به|طبق|پیرو|بر ?اساس|در پی|بنا ?به) /

/** Also as the last sentence of a paragraph. */
function withoutFarewell(text: string): string {
  const sentences = sentencesOf(text)
  const last = sentences.at(-1) ?? ''
  return sentences.length > 1 && last.length <= mostInFarewell && isFarewell(last)
    ? sentences.slice(0, -1).join(' ')
    : text
}

/** «موضوع: …», «تحقیق درس علوم: آتشفشان»: what the whole text is about, though it looks like one of several pairs. */
function titleBehindLabel(text: string, others: readonly Line[]): string {
  const named = announcedSubject(text)
  const kind =
    /^(معرفی|هدف|دفاع|استارتاپ|ایده|اپلیکیشن|خلاصه|داستان|تحقیق|پژوهش|گزارش|مقاله|پروژه|طرح|مناظره|کارگاه|سمینار|پایان[ ‌]?نامه|رساله|پروپوزال|جلسه|درس|فصل|کنفرانس|ارائه|(?:\S+ )?(?:lesson|report|project|workshop|study))[^:：]{0,30}[:：]\s*\S/i.exec(
      text,
    )?.[1]
  // «جلسه اول: …» may be one of several.
  const told = text.replace(/^[^:：]+[:：]\s*/, '')
  const isList = itemsIn(told) !== undefined || isSentence(told)
  const isTitle =
    named || (kind && !isList && text.length <= mostInTitle && !others.some((line) => line.text.startsWith(kind)))
  return isTitle ? `# ${named ?? text}` : text
}
