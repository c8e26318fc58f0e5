import { languageOf } from '../career-facts.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { namesRole } from './position-names.ts'
import { isCity, roleIn, tidy } from './read-parts.ts'
import { findSkills } from './vocabulary.ts'

interface PostingClause {
  line: string
  clause: string
  /** Says what whoever applies must have or be able to do. */
  isWanted: boolean
}

const ofWants =
  /^(?:شرایط|نرم ?‌?افزار|ابزار|مهارت|نیازمندی(?!م)|الزامات|توانایی|ویژگی|انتظارات|requirements?|qualifications?|skills?|must have|what (?:we expect|you need|you(?:['’]ll)? bring|we(?:['’]re)? look(?:ing)? for)|who you are|you have|nice to have|required)/i
const ofOthers =
  /^(?:عنوان|موقعیت شغلی|نام شرکت|شرکت$|مزایا|حقوق(?! و دستمزد)|درباره|معرفی|وظایف|شرح|مسئولیت|تسهیلات|آدرس|محل|ساعت|تماس|ارسال|رزومه|سن|جنسیت|benefits?|about|responsibilit|what (?:you|we)|salary|location|contact|apply|perks|duties)/i

const marks =
  'بلد (?:باش\\S*|هست)|کار با|(?:حداقل |با )*(?:[\\d۰-۹]+|یک|دو|سه|چهار|پنج|ده)(?: تا [\\d۰-۹]+)? سال (?:سابقه|تجربه)|آشنایی|آشنا|تسلط|مسلط|توانایی|مهارت|قادر|دارای|داشتن|دارا بودن|حداقل|سابقه|(?<!با )تجربه|مدرک|گواهی\\S*|پروانه|کارت|^ارشد|^مهندسی \\S+ یا|دیپلم|دکتری|دکترا|لیسانس|کاردانی|کارشناسی|روابط عمومی|خوش‌?\\S+|خوش (?:بیان|برخورد|اخلاق|رو|پوش|قول)|منظم|صبور|باحوصله|با حوصله|مسئولیت‌پذیر|متعهد|پرانرژی|پیگیر|خلاق\\S*|ضامن|با (?:ون|مینی ?‌?بوس|خاور|سواری|تاکسی|ضامن|وسیله|خودرو|نیسان|موتور|ماشین|پراید|وانت)|وسیله نقلیه|بومی|ساکن|متأهل|متاهل|(?:عدم|فاقد|نداشتن) (?:سوء\\S*|اعتیاد|محکومیت)|نمره|[\\p{L}‌]+ داشته باش(?:د|ند|ه)|زیر [\\d۰-۹]+ سال|فارغ ?‌?التحصیل|(?:غیر ?‌?)?سیگاری|زبان (?:انگلیسی|عربی|آلمانی|فرانسه|ترکی|روسی|چینی)|معرف|پورتفولیو|نمونه ?‌?کار|ترجیحا(?:ً)?|بازنشسته|ابزار|نظم|ظاهر|آراسته|فن بیان|تایپ|گواهی|پایان خدمت|معاف'
const persianWant = new RegExp(`(?<![\\p{L}‌])(?:${marks})(?![\\p{L}])`, 'u')
const englishWant =
  /\b(?:must (?:speak|have|know)|experience|ability|degree|diploma|bachelor|master['’]s|knowledge|familiar\w*|fluent|proficien\w+|licen[cs]e|skills?|\d\+? years|years (?:in|of)|excellent|good command|certificate|required|preferred|a (?:plus|bonus)|or equivalent|BSc|MSc)\b/i

/** Says who is looked for, not what they need: «به یک حسابدار …», "We are looking for". */
const hiring =
  /استخدام|می‌?پذیرد|جذب می|نیازمند|نیاز دار|می‌?خوا(?:م|یم|هیم|هم)(?= )|دنبال|دعوت|جهت (?:کار|تکمیل)|we (?:are|re|’re)|looking for|hiring|wanted|needed/i
const offers =
  /بیمه تکمیلی|پورسانت|(?<!(?:کارشناسی|ارشد|لیسانس|دکتری|دکترای|رشته|رشتهٔ) )حقوق(?! (?:خصوصی|تجارت|عمومی|بین|جزا|و دستمزد|کار(?: |$)))|درآمد|ناهار|سرویس|پاداش|رایگان|آموزش می‌|واتساپ|تماس|@|insurance|lunch|(?<!a )bonus(?!:)/i

/** What a posting says, clause by clause. */
export function clausesOfPosting(posting: string): PostingClause[] {
  let isAmongWants = false
  let isAmongOthers = false
  const isPersian = languageOf(posting) === 'fa'
  // «- …» in a posting without headings
  const isList = posting.split('\n').filter(isBullet).length > 1
  return posting.split(/\n|(?<=[.؛!])\s/).flatMap((text, at) => {
    const line = tidy(withoutMark(text))
    const [, heading = '', behind = ''] = /^([^:]{2,30}):(.*)$/.exec(`${line}${/:\s*$/.test(text) ? ':' : ''}`) ?? []
    const label = heading || (line.split(' ').length < 4 ? line : '')
    const begins = ofWants.test(label) ? 'wants' : ofOthers.test(label) ? 'others' : ''
    // «توانایی نگارش لایحه» is a want by itself.
    const isWant = heading === '' && /^(?:توانایی|مهارت|نرم ?‌?افزار|ابزار) (?!‌?ها)/.test(line)
    const isHeading = begins !== '' && !isWant && (heading !== '' || !persianWant.test(line.replace(ofWants, '')))
    // «حقوق ۲۰ میلیون» says it all and heads nothing.
    const isAlone = heading ? behind.trim() === '' : line === label && !/[\d۰-۹]| (?:است|دارد|داریم)$/.test(line)
    if (isHeading && isAlone) {
      isAmongWants = begins === 'wants'
      isAmongOthers = begins === 'others'
    }
    const said = isHeading && heading ? behind : isHeading ? '' : line
    const isWish = isAmongWants || (isList && !isAmongOthers && isBullet(text))
    const ofLine = isHeading ? begins : isWish ? 'wants' : isAmongOthers ? 'others' : ''
    const clauses = said
      .replace(oneDegree, (degrees) => degrees.replace('، ', ' یا '))
      .split(/[،,؛;](?![^(]*\))| [–|-] |(?<=\S) و (?=(?:آشنا|مسلط|تسلط|دارای|داشتن|سابقه|مدرک|قادر|توانایی) )/)
      .map(tidy)
      .filter((clause) => clause && (!offers.test(clause) || knows.test(clause)))
    // «متره و برآورد، صورت وضعیت، اتوکد»: a known skill tells what all of them are.
    const isEnumeration = clauses.length > 2 || (clauses.length > 1 && persianWant.test(said))
    const isLatin =
      clauses.length > 1 && !namesRole(said) && clauses.every((clause) => /^[A-Z][\w.+#/ -]*$/.test(clause))
    // "BGP, OSPF, MPLS"
    const areTerms = clauses.length > 1 && clauses.every((clause) => /^[A-Z][A-Z\d/+.-]+$/.test(clause))
    const isToolbox = areTerms || ((isEnumeration || isLatin) && findSkills(said).length > 0 && !hiring.test(said))
    // «آشنا به اینکوترمز، ثبت سفارش و …»
    const known = clauses.findIndex((clause) => knows.test(clause))
    return clauses.map((clause, place) => {
      const isKnowledge = known >= 0 && place > known
      // «کنترل پروژه با MSP» in a Persian posting, below its title
      const hasTool = at > 0 && isPersian && ofTools.test(clause) && !/شرکت|گروه|هلدینگ|استودیو/.test(clause)
      const isAmong = ofLine === 'wants' || hasTool || ((isToolbox || isKnowledge) && !ofTerms.test(clause))
      return { line, ...wantIn(clause, isAmong, ofLine === 'others') }
    })
  })
}

const knows = /(?<!\p{L})(?:آشنا|آشنایی|مسلط|تسلط) (?:به|با|بر) /u

/** «Search Console», but not an address */
const ofTools = /^(?!.*(?:@|http|www|\.(?:com|ir))).*(?<![\w.])[A-Z]\w{2,}/

/** «کارشناسی عمران، صنایع یا مکانیک» */
const oneDegree = /^(?:مدرک |دارای |حداقل )*(?:کارشناسی|لیسانس|ارشد|دکتری|فوق)[^،]*، [^،]* یا [^،]*$/

/** When, where and whom, behind what one must know. */
const ofTerms =
  /شیفت|ساعت|سال|خانم|آقا|وقت|دورکار|حضوری|محدوده|ترجیح|(?:از|با) شرکت|شنبه|در هفته|خوابگاه|اسکان|^هفته‌ای|^روزانه|^[\d۰-۹]|\b(?:a|per) (?:week|day|month|page)\b|shift|morning|evening|weekend/i

/** «پاساژ پروانه», «کارخانه در اشتهارد» */
const ofPlace = /^(?:پاساژ|خیابان|میدان|بلوار|کوچه|شهرک|مجتمع|محدودهٔ?|حدود|کارخانه در|دفتر در|بدون محدودیت) /

/** «نسخه‌پیچی» is no «نسخه‌پیچ». */
const ofCraft = /^[\p{L}‌]+(?:نویسی|پیچی|کاری|سازی|دوزی|گیری|درمانی|کشی|بندی|آرایی|بافی|پزی)(?: |$)/u

/** «تکنسین تعمیر موبایل مسلط به لحیم‌کاری» wants what begins with «مسلط». */
function wantIn(clause: string, isAmongWants: boolean, isAmongOthers: boolean): Omit<PostingClause, 'line'> {
  const at = persianWant.exec(clause)?.index ?? -1
  const before = clause.slice(0, Math.max(at, 0))
  if (ofPlace.test(clause)) return { clause, isWanted: false }
  const isOfHiring = hiring.test(clause) || namesRole(clause) || roleIn(before) !== undefined
  const end =
    / (?:استخدام می‌?\S+|می‌?پذیر\S+|نیازمندیم|نیازمند است|نیاز (?:داریم|دارد|داره)|هستیم|دعوت به همکاری.*|دعوت \S+ \S+)$/
  // «یک برنامه‌نویس که لاراول و ری‌اکت بلد باشد»
  const [, known] = /(?: که |: )([^:]+ بلد .+)$/.exec(clause) ?? []
  if (at >= 0)
    return {
      // «پرستار (کارشناسی پرستاری) با سابقه …»
      clause: tidy((known ?? (isOfHiring ? clause.slice(at) : clause)).replace(end, '').replace(/^([^()]*)\)/, '$1')),
      isWanted: !isAmongOthers,
    }
  // «…، اکتیو دایرکتوری و VMware نیازمندیم»
  const said = isAmongWants ? tidy(clause.replace(end, '')) : clause
  const isWanted =
    (englishWant.test(clause) &&
      !(hiring.test(clause) && (namesRole(clause) || /^we |looking|hiring/i.test(clause)))) ||
    (isAmongWants && (!(hiring.test(said) || namesRole(said)) || ofCraft.test(said)) && !isCity(said))
  return { clause: said, isWanted: isWanted && !isAmongOthers }
}
