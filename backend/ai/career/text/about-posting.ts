import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { beginsWithRole, namesRole } from './position-names.ts'
import { isCity, tidy } from './read-parts.ts'
import { findRoles, findSkills, workplaces } from './vocabulary.ts'

/** Where the name of a company has ended, or has not begun: "شرکت ما", "شرکت در جلسه‌ها". */
const notInName =
  'جذب|بدون|حقوق|یا|می‌?(?:پذیر|خوا|کن|گرد)[\\p{L}]*|توی?|واسه|نیروی|شعبه|مزیت|امتیاز|الزامی|لازم|نیست|هست|است|نمی[\\p{L}‌]+|ما|ها|تکمیل|می‌?نماید|واجد|فعال|پیشرو|خصوصی|بزرگ|کوچک|شیفت|حوالی|محدوده|منطقه|آشنا\\S*|دارای|نیازمند\\S*|دعوت|واقع|معتبر|خود|در|به|با|از|که|را|و|برای|جهت|دنبال|یک|کار|نیاز|قصد|استخدام|می‌[\\p{L}‌]+'
const companyName = `(?<![\\p{L}‌])(?:گروه|${workplaces})(?: (?!(?:${notInName})(?![\\p{L}‌]))[\\p{L}‌]+){1,4}|(?<=(?<!\\w)(?:at|Company:) )(?![ABC][12](?!\\w))[A-Z][\\p{L}\\d&]*(?:!|(?: [A-Z][\\p{L}\\d&]*){0,3})`

/** "Frontend Engineer (React) – Digipay", "Sales Representative - Kalleh Dairy, Karaj", «کارشناس جذب | اسنپ‌مارکت» */
const behindTitle =
  /^(?: \([^)]*\))?(?: [–—|-]|,) ([A-Z]\w+(?: [A-Z]\w+)?|[\p{Script=Arabic}‌]+(?: [\p{Script=Arabic}‌]+)?)(?=\. |,? [–—|-] |, [A-Z]\w+(?:\.|$)|$)/u

/** What a title doesn't go on with: «حسابدار خانم با …», «آشپز نیازمندیم». */
const titleEnd =
  /^(?:در|با|برای|جهت|به|که|از|را|رو|دارای|مسلط|آشنا|ماهر|باتجربه|مجرب|حرفه(?:‌ای\S*)?|سنیور\S*|رتبه|متاهل|متأهل|مجرد|خلاق|خانم|آقا|یا|یک|نیاز\S*|نیمه‌?وقت|پاره‌?وقت|تمام‌?وقت|دورکار\S*|حضوری|شیفت|بازنشسته|شرکت|آموزشگاه|بیمارستان|هتل|بانک|هلدینگ|کلینیک|مؤسسه|موسسه|دبیرستان|دبستان|بصورت|تمام|پاره|نیمه|ریموت|آنلاین|پروژه‌ای|فوری|دو|سه|چهار|پنج|شش|هر|روزی|ساعتی|ماهی|مورد|می‌?خوا\S*|می‌?پذیر\S*|استخدام|دعوت|جذب|هستیم|است|سطح|بدون|مقیم|نمایندگی|واسه|[^\p{L}].*)$/u

/** «راننده پایه دو», «کارشناس ارتباط با مشتری», «کارشناس جذب و استخدام» */
const goesOn = /(?:^| )(?:(?:پایه|درجه|شبانه) \S+|ارتباط با|(?:کارشناس|مسئول|مدیر) جذب|جذب و|و استخدام)$/

/** «حسابدار و انباردار» of «حسابدار و انباردار با …» */
function beforeEnd(words: readonly string[]): string {
  const end = words.findIndex(
    (word, at) =>
      (titleEnd.test(word === 'و' ? (words[at + 1] ?? 'با') : word) || (word !== 'داده' && isVerb(word))) &&
      !goesOn.test(words.slice(0, at + 1).join(' ')),
  )
  // «باریستای حرفه‌ای»
  return end < 0
    ? words.join(' ')
    : words
        .slice(0, end)
        .join(' ')
        .replace(/(?<=[^‌]ا|و)ی$/, '')
}

/** "Assistant Accountant", "Office Manager Assistant": a title ends with what somebody is. */
function wholeEnglishTitle(role: string, behind: string): string {
  const words = /^(?: [A-Z][a-z]+){1,3}/.exec(behind)?.[0].trim().split(' ') ?? []
  const end = words.findLastIndex((word) => namesRole(word))
  return [role, ...words.slice(0, end + 1)].join(' ')
}

/** «یک نیروی خانم» says nothing about the work. */
const isAnybody = /^(?:کمک|نیرو|نیروی|همکار|کارمند|کارشناس|مسئول|متصدی|پرسنل|فرد|افراد)$/

/** "Senior Frontend "; before a Persian role it is another word: «بخش ICU پرستار». */
const ranks =
  '(?:(?!(?:We|The|An?|Our|For|Job|Title|Position|Hiring|Looking|Urgent)\\b)(?:i?[A-Z])[\\w/-]+ ){0,3}(?:[A-Z]+/)?'

/** «مطب متخصص زنان» looks for somebody else. */
const ofOwner = /(?<!\p{L})(?:(?:مطب|دفتر|کلینیک) (?:متخصص|دکتر|پزشک|دندان‌?پزشک|وکیل|مدیر)|مهندسین مشاور) [\p{L}‌]+/gu

/** What always stands before a title. */
const frames = [
  /(?:^|\n)\s*(?:عنوان(?: شغلی| شغل)?|موقعیت(?: شغلی)?|سمت) ?: ?(?=(.+))/,
  /(?:استخدام|جذب|دعوت به همکاری) می‌?(?:کند|کنه|نماید|کنیم) ?: ?(?=(.+))/,
  /(?:^|\n)\s*(?:آگهی |فوری )*استخدام (?:فوری )?(?=(.+))/,
  /(?<!\p{L})به (?:یک|چند|تعدادی|دو|سه)(?: نفر)? (?=(.+))/u,
  /(?<!\p{L})ی[هک] (?=(.+?) می‌?خوا)/u,
  /(?<!\p{L})به (?=(.+) نیاز)/u,
  /^(?=(.+))/,
]
/** «استخدام حسابدار و انباردار در …»: it stands there whole. */
function framedTitle(text: string): string | undefined {
  for (const frame of frames) {
    const [said = ''] = frame.exec(text)?.[1]?.split(/[،,.؛:()|/–-]/) ?? []
    const title = beforeEnd(said.trim().split(' ')).replace(/^.+ (?=نیروی )/, '')
    // «شیشه بر و نصاب سکوریت»
    // «پرده دوز»
    const trade = title.replace(/ (?=(?:بر|زن|ساز|دوز|پز|کش|باف|فروش|بند|شور|تراش|دار|بردار|کار)(?: |$))/, '‌')
    const isRole = namesRole(title) || namesRole(trade) || namesRole(title.split(' و ')[1] ?? '')
    if (languageOf(title) === 'fa' && isRole && !isAnybody.test(title) && title.split(' ').length < 6) return title
  }
  return undefined
}

/** Title and company, as far as a posting names them. */
export function aboutPosting(posting: string): { title: string | null; company: string | null } {
  const text = posting.replaceAll('رییس', 'رئیس').replace(/لپ تاپ/g, 'لپ‌تاپ')
  const framed = framedTitle(text)
  if (framed) {
    const behind = text.slice(text.indexOf(framed) + framed.length).split('\n')[0]
    return { title: framed, company: companyIn(text, framed, behind!)?.replace(/ کمک$/, '') ?? null }
  }
  // "توسعه‌دهندهٔ ارشد فرانت‌اند" is a role with a word in between.
  const role = findRoles(text.replace(ofOwner, ' ').replace(/ ارشد(?![\p{L}‌])/gu, ''))[0]?.text
  const ranked =
    role &&
    new RegExp(
      `(?<!\\w)(?:کمک |${languageOf(role) === 'en' ? ranks : ''})${role.replaceAll(' ', ' (?:ارشد )?')}(?: ارشد| Senior)?(?![\\p{L}‌])`,
      'u',
    ).exec(text)
  const found = ranked?.[0] ?? role
  const [behind = ''] = found
    ? text.slice(((ranked || undefined)?.index ?? text.indexOf(found)) + found.length).split('\n')
    : []
  const named =
    found &&
    (languageOf(found) === 'fa'
      ? beforeEnd(`${found}${/^[^،,.؛:()|/–-]*/.exec(behind)![0]}`.trim().split(' ').slice(0, 6))
      : wholeEnglishTitle(found, behind))
  // "French-speaking tour guides"
  const title = named && !isAnybody.test(named) && !/^[a-z]/.test(named) ? named : undefined
  const company = companyIn(text, title, behind.slice((title?.length ?? 0) - (found?.length ?? 0)))
  // «شرکت بازرگانی کمک حسابدار می‌خواهد»
  return { title: title ?? calledWithoutRole(text), company: company?.replace(/ کمک$/, '') ?? null }
}

/** «نیروی بسته‌بندی خانم، …», «همکار فروش تلفنی در …» */
function calledWithoutRole(text: string): string | null {
  const [, called = ''] = /(?:hiring|looking for|need) (?:an? )?((?:[A-Z][\w/]+ ?){2,4})/.exec(text) ?? []
  if (namesRole(called)) return called.trim()
  const [first = ''] = text
    .trim()
    .replace(/^(?:(?:استخدام|فرصت شغلی|آگهی استخدام|نیازمند|به)\s*:? (?:فوری |یک |تعدادی )?|we need (?:an? )?)/i, '')
    .split(
      /[\n،,.(]| در | جهت | برای | با | مسلط | می‌?خوا| لازم | خانم| آقا| ماهر| روزمزد| needed| wanted| required| for | in | at /,
    )
  // «دبستان … آموزگار پایه اول می‌پذیرد»
  const words = text.split(/[\n،,.:(]/)[0]!.split(' ')
  const at =
    languageOf(text) === 'fa' ? words.findIndex((_, place) => beginsWithRole(words.slice(place).join(' '))) : -1
  const title = at < 0 ? tidy(first) : beforeEnd(words.slice(at)).replace(/^.+ (?=نیروی )/, '')
  return (namesRole(title) || /^همکار /.test(title)) && !isAnybody.test(title) && title.split(' ').length < 6
    ? title
    : null
}

/** Joins two words in the names of companies. */
const pairs = /حمل و نقل|کشت و صنعت|راه و ساختمان|پخش و توزیع|آب و فاضلاب|پوست و مو/g

/** «آموزشگاه ایران‌زمین مدرس زبان …» names whom it looks for as well. */
const beforeVerb = (name: string): string => {
  const words = name.split(' ')
  // «رستوران ایتالیایی هستیم»
  const at = words.findIndex((word) => /(?:یم|ند|م)$/.test(word) && isVerb(word))
  return words.slice(0, at < 0 ? undefined : at).join(' ')
}

const beforeRole = (name: string): string => {
  const words = languageOf(name) === 'fa' ? name.split(' ') : []
  const at = words.findIndex((_, place) => place > 1 && beginsWithRole(words.slice(place).join(' ')))
  return at > 0 ? words.slice(0, at).join(' ') : name
}

function companyIn(text: string, title: string | undefined, behind: string): string | null {
  const flat = text.replace(title ?? '\n', '|').replace(pairs, (pair) => pair.replaceAll(' ', 'ـ'))
  const named =
    flat.match(new RegExp(companyName, 'gu'))?.map((name) => beforeRole(beforeVerb(tidy(name.replaceAll('ـ', ' '))))) ??
    []
  // «رستوران ایتالیایی» says what kind, not which.
  // «کارخانه رنگ و رزین پارس»: a line of its own
  const line = text
    .split('\n')
    .slice(0, -1)
    .find((other) => new RegExp(`^(?:${workplaces})(?: [\\p{L}‌]+){2,6}$`, 'u').test(other.trim()))
  if (line && / و /.test(line) && !/ (?:در|به|از) |استخدام|می‌?کن/.test(line)) return line.trim()
  const known = named.find((name) => {
    if (languageOf(name) === 'en') return true
    const [, ...own] = name.split(' ')
    return (
      own.length > 0 &&
      !/^(?:پاساژ|مرکز (?:خرید|شهر))/.test(name) &&
      !title?.includes(name) &&
      !own.every((word) => /ی$/.test(word) || kindsOfCompany.test(word))
    )
  })
  const beside = behindTitle.exec(behind.trimEnd())?.[1]
  return (
    known ??
    (beside &&
    !isCity(beside) &&
    !namesRole(beside) &&
    !notCompany.test(beside) &&
    findSkills(beside).length === 0 &&
    !beside.split(' ').every(isOrdinary)
      ? beside
      : null)
  )
}

/** «دفتر فنی» and «خط تولید» say where in the company. */
const isOrdinary = (word: string) => isNoun(word) || isAdjective(word) || word.endsWith('ی')

const kindsOfCompany =
  /^(?:لوازم|قطعات|تجهیزات|خدمات|خودرو|دارو|پوست|مو|موبایل|لباس|کفش|طلا|کتاب|گل|زیبایی|کامپیوتر|نرم‌افزار|تبلیغات|طراحی|مشاوره|مهندسین|حمل|نقل|پخش|و|تولید|فروش|ساختمان|بیمه|پوشاک|غذا|سنتی|مواد|بزرگ|معتبر|مدرن|لوکس|جدید|معروف|شیک)$|ـ/
const notCompany =
  /^(?:دورکار\S*|حضوری|تمام ?‌?وقت|پاره ?‌?وقت|شیفت\S*|فوری|خانم|آقا|remote|hybrid|urgent|full|part|dairy|shoes|clothes|fashion|furniture|cosmetics|electronics|toys|books|carpets|tiles|steel|cement|logistics|services|export|import|retail|food|pharma|construction|textile|mining|oil|gas|sales|finance|print|web|mobile|night|morning|evening)/i
