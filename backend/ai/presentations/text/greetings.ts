import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { linesOf } from './lines.ts'
import { sentencesOf, withoutStop } from './sentences.ts'

// What letters and talks begin and end with.

const greeting =
  /^(?:ب(?:ه |ا )?نام (?:خدا(?:ی \p{L}+)?|خداوند|او|ایزد|یزدان)(?! \p{L}+ (?:است|بود))|بسم ?‌?الله(?:[ ‌]?الرحمن[ ‌]?الرحیم)?|با?سمه(?:[ ‌]?تعالی)?|(?:با ?)?(?:عرض )?(?:سلام(?! بر(?! (?:شما|همه)))|درود)|با (?:عرض )?ادب(?: و احترام)?|با عرض احترام|با احترام(?! به)|خدایا شکرت?|احترام(?:اً|ا)|(?:وقت|روز|صبح|ظهر|عصر|شب)(?:تون|تان)?(?: (?:همه|همگی|شما|دوستان))? (?:بخیر|به خیر)|hi|hello|dear)(?![\p{L}‌])/iu
/** «آقای مدیر سلام» */
const greetingBehind = /^(?:\p{L}+ ){1,4}(?:سلام|درود)[.!]?$/u
/** «به نام خداوند رنگین‌کمان» */
const inHisName = /^ب(?:ه |ا )?نام (?:خدا|خداوند|ایزد|یزدان)(?:ی)?(?: \p{L}+){0,5}[.!]?$/u
/** «بچه‌ها سلام، خوش اومدین» */
const welcome = /^(?:\S+ ){0,3}سلام(?: \S+){0,3}،? خوش (?:آمدید|اومدی[دن]|آمدی[دن])[.!]?$/
/** «سلام دخترای گلم», «سلام و نور» */
const greetingOfMine =
  /^سلام(?: و (?!خداحافظی)\p{L}+| (?!(?:گرم|کردن|دادن|بر|به)(?!\p{L}))(?:\p{L}+[ ‌]?){1,3}(?:مون|عزیز|م))[.!]?$/u
/** «همکلاسی‌ها سلام امتحان عقب افتاد» */
const greetingBetween = /^(?!به )(?:\S+ ){1,3}سلام (?!کن|می|بر|داد|رسان|و )(?=\S+ \S)/
/** «اینم متن ارائه‌م» */
const handingOver =
  /^این(?:م|[ ‌]?هم)? (?:(?:متن|مطالب|فایل|خلاصه|جزوه)(?:[ ‌]\S+){0,2}|(?:ارائه|پروژه|تحقیق)(?: \S+)? (?:من|ما)(?: هست| است|ه|ست)?)$|^این(?: (?:متن|مطلب|مطالب|نوشته))?(?:و|ا|ها|[ ‌]?ر[او])? (?:برای|واسه) .{3,40} (?:می[ ‌]?خوا(?:م|هم|یم|هیم)|لازم دار(?:م|یم))$/u
/** Goes on with it. */
const courtesy =
  /^(?:(?:و )?(?:عرض می[ ‌]?کن(?:م|یم)|سلام|احترام|ادب|عرض ادب|درود|ارادت|خسته نباشی[دن]?|(?:وقت|روز|شب|صبح|عصر)\S* (?:بخیر|به خیر))|بر (?:شما|همه)(?: عزیزان(?: دل)?)?|علیکم(?: و رحم\p{L}+ ?\p{L}*(?: و برکاته)?)?|(?:خانم|آقای?) معلم|(?:مهندس|دکتر|ر[ئی]یس)(?= این|،|$)|خدمت|حضور|به همه|همه|همگی|(?:به )?(?:بچه|دوست|عزیز|همکار|رفیق|همسایه|مامان|مشتری|همکلاسی|رفقا)(?:[ ‌]?ها|ان|ا)ی?(?: (?:گل|خوب|مهربون|مهربان|نازنین)(?:م|مون|مان)?(?!\p{L}))?(?: (?:گروه|کلاس|کانال|تیم|مدرسه|شرکت)(?!\p{L}))?|گرامی|عزیز|محترم|استاد|حاج ?(?:آقا|خانم)|خوب(?:م|ی|ین|ید|ی[دن]؟)|چطور(?:ی|ین|ید)|خوب هستی[دن]|امیدوارم(?: حال\S+)? (?:خوب|عالی) باشی[دن]|هوش مصنوعی|ربات|everyone|all|team|there|friends|colleagues)(?![\p{L}‌])/iu
const addressed =
  /^(?:به |خدمت |حضور )?(?:[^.،؟!]{2,40} (?:محترم|گرامی|عزیز|ارجمند)|(?:آقای|خانم|جناب|سرکار|استاد|دکتر|مهندس)(?: \S+){1,3})$/
const farewell =
  /^(?:ارادتمند|نوش جان|از (?:توجه|همراهی|حضور|وقت)\S*(?: \S+){0,4} (?:سپاس|ممنون|متشکر|تشکر)\S*|با احترام(?! به)|(?:با تشکر|با سپاس|(?:ممنون|متشکر|مرسی|سپاس|سپاسگزار)(?:م|یم)?)(?! که |(?: فراوان)? از (?!توجه|همراهی|حضور|وقت|صبر|لطف|شما|زحم|همه))|(?:(?:best|kind|warm) )?regards|thanks|thank you|sincerely|cheers)(?![\p{L}‌])|(?<!^از .*)\s(?:ممنون|متشکرم|مرسی)[.!]?$/iu
const informing =
  /^(?:[^،.]{2,40} (?:محترم|گرامی|عزیز)،? )?(?:به (?:استحضار|اطلاع|عرض)(?: [^.،]{2,40}?)? می[ ‌]?رسان(?:د|م|یم)،?(?: که)? )/i

/** «همسایه‌های عزیز، از اول ماه …», «مدیر محترم، …» */
const toAll =
  /^(?:جناب|سرکار|[آا]قای|خانم|استاد|دکتر|مهندس)(?: \S+){1,5}? (?:با )?(?:عرض )?سلام(?: و (?:احترام|ادب|خسته نباشید|وقت بخیر))?،?\s+(?=\S+ \S)|^(?:خانم[ ‌]?ها،?(?: و)? آقایان|آقایان،?(?: و)? خانم[ ‌]?ها)،?\s*|^(?:(?:\S+[ ‌]?های?|\S+ان|اعضای|اهالی) (?:[^،.]{0,25} )?عزیز(?: [^،.]{2,25})?|[^،.]{2,35} (?:محترم|گرامی|ارجمند)(?: [^،.]{2,25})?)،\s*|^(?:[آا]قای|خانم|استاد|مهندس|دکتر|جناب) (?:\S+ ){1,2}(?=این(?:ا|و|م)? )|^(?:مقدمه|چکیده)\s*[:：]\s+(?=\S+ \S+ \S)/

/** The line without its greeting; nothing where it only greets. */
export function withoutGreeting(line: string): string {
  const trimmed = (text: string) => text.replace(/^[\s،,.!؟?:؛-]+/, '')
  if (greetingBehind.test(line) || welcome.test(line)) return ''
  // «دوستان عزیز سلام. برنامه سفر …»
  const [hello = '', text] = line.split(/(?<=^[^.!؟]{3,40}[.!])\s+(.*)/s)
  if (text && greetingBehind.test(hello)) return withoutGreeting(text)
  if ((greetingOfMine.test(line) || inHisName.test(line)) && !readWords(line).hasVerb()) return ''
  if (handingOver.test(line)) return ''
  if (!greeting.test(line)) return line.replace(greetingBetween, '').replace(toAll, '').replace(informing, '')
  let rest = trimmed(line.replace(greeting, ''))
  for (let before = ''; before !== rest; ) {
    before = rest
    rest = trimmed(rest.replace(courtesy, ''))
  }
  // «سلام به اعضای کمپین»
  const isToAll = rest.startsWith('به ') && !readWords(rest).hasVerb()
  if (isToAll || addressed.test(rest) || handingOver.test(rest)) return ''
  // «خدمت اعضای محترم تعاونی. در سال گذشته …»
  const [, whom = '', told = ''] = /^([^.!]{3,40})[.!]\s+(\S.*)$/s.exec(rest) ?? []
  return (isAddressee(whom) && !readWords(whom).hasVerb() ? told : rest).replace(informing, '')
}

/** «مدیریت محترم شرکت» */
export const isAddressee = (line: string): boolean =>
  line.length <= 60 &&
  /(?<![\p{L}‌])(?:محترم|گرامی|ارجمند|جناب|سرکار)(?![\p{L}‌])|^(?:(?:مادر|پدر|مامان)[ ‌]?ها\S*|دوستان|خانواده\S*|همکاران|اعضای|والدین|اولیای|همسایه\S*|مشتری\S*|کاربران|بچه\S*|ساکن\S+|هنرجو\S*|فرزندان|دختران|پسران|شاگردان|دانش[ ‌]?آموزان|هموطنان|حضار|می?همانان) (?:.+ )?عزیز(?:م|مان|مون)?(?![\p{L}‌])/u.test(
    line,
  )

const listeners =
  /^((?:همکاران|دوستان|حضار|می?همانان|والدین|اولیای?|دانش[ ‌]?آموزان|همشهریان|بازنشستگان|هم[ ‌]?کلاسی[ ‌]?ها)(?: \S+)? (?:گرامی|عزیز|محترم|ارجمند))(?:م|مان)?\s*[،!:]/mu
/** «همکاران گرامی، …»: to whom a talk is given. */
export const listenersIn = (text: string): string => listeners.exec(text)?.[1] ?? ''

/** «با احترام در بستهٔ مرتب» says how. */
export const isFarewell = (line: string): boolean => farewell.test(line) && !/^با احترام در /.test(line)

export const mostInFarewell = 40

const thanking =
  /^(?:(?:با )?(?:کمال |نهایت )?(?:تشکر|سپاس|احترام)(?: (?:فراوان|بسیار|ویژه|و (?:احترام|سپاس|تشکر|قدردانی)))*|ارادتمند(?: شما)?|(?:ممنون|متشکر|مرسی|سپاسگزار)(?:م|یم)?|(?:(?:best|kind|warm) )?regards|sincerely|thanks|thank you|cheers)(?![\p{L}‌])/iu
const thanked =
  /(?<!\p{L})(?:از|شما|تون|همه|همگی|همراهی|توجه|عزیز|دوستان|فراوان|بسیار|خیلی|قبلا?|پیشاپیش|بابت|لطف|زحم\p{L}*|موفق|خدا\p{L}*|مرسی|ممنون\p{L}*|you|all|lot|much|again|advance)(?!\p{L})/iu

/** «تهیه‌کننده: نرگس فلاحی», which below everything signs it. */
export const madeBy =
  /^(?:(?:تهیه|ارائه|جمع[ ‌]?آوری)(?: و تنظیم)?[ ‌]?(?:کننده|دهنده)(?:[ ‌]?گان)?|گردآورنده|تهیه و تنظیم)\s*[:：]\s*\S/

/** «حسینی» in «با تشکر، حسینی»: who has written it, and what else stands there. */
export function signatureIn(text: string): string {
  const last = linesOf(text)
    .slice(1)
    .slice(-3)
    .map((line) => line.text)
  if (last.length > 1 && madeBy.test(last.at(-1)!)) return withoutStop(last.at(-1)!)
  const at = last.findIndex((line) => thanking.test(line) && isFarewell(line))
  const beside = last[at]?.replace(thanking, '') ?? ''
  const signed = at < 0 ? [] : [thanked.test(beside) ? '' : beside, ...last.slice(at + 1)]
  const names = signed.map((line) => line.replace(/^[\s،,.!؛:-]+|[\s.،]+$/g, '')).filter(Boolean)
  const isName = (name: string) =>
    name.length > 2 &&
    name.length <= mostInFarewell &&
    !/^(?:در|به|از|با|تا) /.test(name) &&
    !thanked.test(name) &&
    !readWords(name).hasVerb()
  return names.every(isName) ? names.join('، ') : ''
}

/** Also as the last sentence of a paragraph. */
export function withoutFarewell(text: string): string {
  const sentences = sentencesOf(text)
  const last = sentences.at(-1) ?? ''
  return sentences.length > 1 && last.length <= mostInFarewell && isFarewell(last)
    ? sentences.slice(0, -1).join(' ')
    : text
}
