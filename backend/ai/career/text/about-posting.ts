import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { namesRole } from './position-names.ts'
import { isCity, tidy } from './read-parts.ts'
import { findRoles, findSkills } from './vocabulary.ts'

/** Where the name of a company has ended, or has not begun: "شرکت ما", "شرکت در جلسه‌ها". */
const notInName =
  'جذب|می‌?پذیرد|شعبه|مزیت|امتیاز|الزامی|لازم|نیست|هست|است|نمی[\\p{L}‌]+|ما|ها|تکمیل|می‌?نماید|واجد|فعال|پیشرو|خصوصی|بزرگ|کوچک|شیفت|حوالی|محدوده|منطقه|آشنا\\S*|دارای|نیازمند\\S*|دعوت|واقع|معتبر|خود|در|به|با|از|که|را|و|برای|جهت|دنبال|یک|کار|نیاز|قصد|استخدام|می‌[\\p{L}‌]+'
const companyName = `(?:شرکت|استودیو|فروشگاه|گروه|هلدینگ|بیمارستان|درمانگاه|کلینیک|رستوران|هتل|مؤسسه|موسسه|آموزشگاه|آژانس)(?: (?!(?:${notInName})(?![\\p{L}‌]))[\\p{L}‌]+){1,4}|(?<=(?<!\\w)(?:at|Company:) )(?![ABC][12](?!\\w))[A-Z][\\p{L}\\d&]*(?:!|(?: [A-Z][\\p{L}\\d&]*){0,3})`

/** "Frontend Engineer (React) – Digipay", "Sales Representative - Kalleh Dairy, Karaj", «کارشناس جذب | اسنپ‌مارکت» */
const behindTitle =
  /^(?: \([^)]*\))?(?: [–—|-]|,) ([A-Z]\w+(?: [A-Z]\w+)?|[\p{Script=Arabic}‌]+(?: [\p{Script=Arabic}‌]+)?)(?=,? [–—|-] |, [A-Z]\w+(?:\.|$)|$)/u

/** What a title doesn't go on with: «حسابدار خانم با …», «آشپز نیازمندیم». */
const behindRole =
  /^(?:دو|سه|چهار|پنج|شش|روزی|مورد|بصورت|ریموت|آنلاین|پروژه‌ای|حضوری|در|جهت|با|برای|به|که|از|را|دارای|مسلط|آشنا|خانم|آقا|یک|یا|بازنشسته|نیاز\S*|دعوت|استخدام|شیفت|سطح|نیمه‌?وقت|پاره‌?وقت|تمام‌?وقت|دورکار\S*|هستیم|و|شرکت|آموزشگاه|بیمارستان|هتل|بانک|هلدینگ|کلینیک|مؤسسه|موسسه)$/
const isOfTitle = (word: string) =>
  /^[\p{L}‌][\p{L}\d‌.+#&/-]*$/u.test(word) &&
  !behindRole.test(word) &&
  (!isVerb(word) || word === 'داده') &&
  (/ی$|^(?:دیجیتال|دقیق|سبز|مجازی)$/.test(word) || !isAdjective(word)) &&
  !/^(?:ماهر|باتجربه|حرفه‌ای|ساده|با‌تجربه|مجرب|فوری|جوان|بومی)$/.test(word)

/** «مدیر فروش سازمانی» of «مدیر فروش سازمانی با …», «کارشناس جذب و استخدام» */
function wholeTitle(role: string, behind: string): string {
  const words = /^(?: [\p{L}‌](?:[\p{L}\d‌.+#&/-]*[\p{L}\d‌+#])?)+/u.exec(behind)?.[0].trim().split(' ').slice(0, 4) ?? []
  const end = words.findIndex(
    (word, at) =>
      !(
        isOfTitle(word) ||
        /^(?:و|پایه)$/.test(words[at - 1] ?? '') ||
        isJoint(words, at) ||
        // «کارشناس ارتباط با مشتری»
        `${words[at - 1]} ${word}` === 'ارتباط با' ||
        `${words[at - 2]} ${words[at - 1]}` === 'ارتباط با'
      ),
  )
  return [role, ...words.slice(0, end < 0 ? undefined : end)].join(' ')
}

/** "Assistant Accountant", "Office Manager Assistant": a title ends with what somebody is. */
function wholeEnglishTitle(role: string, behind: string): string {
  const words = /^(?: [A-Z][a-z]+){1,3}/.exec(behind)?.[0].trim().split(' ') ?? []
  const end = words.findLastIndex((word) => namesRole(word))
  return [role, ...words.slice(0, end + 1)].join(' ')
}

/** «یک نیروی خانم» says nothing about the work. */
const isAnybody = /^(?:نیرو|نیروی|همکار|کارمند|کارشناس|مسئول|متصدی|پرسنل|فرد|افراد)$/

const isJoint = (words: readonly string[], at: number) =>
  (at > 0 || isOfTitle(words[1] ?? '')) &&
  words[at] === 'و' &&
  words[at + 1] !== undefined &&
  !isVerb(words[at + 1]!) &&
  !findRoles(words[at + 1]!)[0]

/** "Senior Frontend "; before a Persian role it is another word: «بخش ICU پرستار». */
const ranks =
  '(?:(?!(?:We|The|An?|Our|For|Job|Title|Position|Hiring|Looking|Urgent)\\b)(?:i?[A-Z])[\\w/-]+ ){0,3}(?:[A-Z]+/)?'

/** «مطب متخصص زنان» looks for somebody else. */
const ofOwner = /(?<!\p{L})(?:مطب|دفتر|کلینیک) (?:متخصص|دکتر|پزشک|دندان‌?پزشک|وکیل|مدیر) [\p{L}‌]+/gu

/** Title and company, as far as a posting names them. */
export function aboutPosting(posting: string): { title: string | null; company: string | null } {
  const text = posting.replaceAll('رییس', 'رئیس').replace(/لپ تاپ/g, 'لپ‌تاپ')
  // "توسعه‌دهندهٔ ارشد فرانت‌اند" is a role with a word in between.
  const role = findRoles(text.replace(ofOwner, ' ').replace(/ ارشد(?![\p{L}‌])/gu, ''))[0]?.text
  const ranked =
    role &&
    new RegExp(
      `(?<!\\w)(?:کمک |${languageOf(role) === 'en' ? ranks : ''})${role.replaceAll(' ', ' (?:ارشد )?')}(?: ارشد| Senior)?`,
      'u',
    ).exec(text)
  const found = ranked?.[0] ?? role
  const [behind = ''] = found ? text.slice(text.indexOf(found) + found.length).split('\n') : []
  const named = found && (languageOf(found) === 'fa' ? wholeTitle(found, behind) : wholeEnglishTitle(found, behind))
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
    .replace(/^(?:استخدام|فرصت شغلی|آگهی استخدام|نیازمند|به)\s*:? (?:فوری |یک |تعدادی )?/, '')
    .split(
      /[\n،,.(]| در | جهت | برای | با | مسلط | می‌?خوا| لازم | خانم| آقا| ماهر| روزمزد| needed| wanted| required| for | in | at /,
    )
  const title = tidy(first)
  return (namesRole(title) || /^همکار /.test(title)) && title.split(' ').length < 6 ? title : null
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
  const at = languageOf(name) === 'fa' ? (findRoles(name)[0]?.index ?? -1) : -1
  return at > 0 && name.slice(0, at).trim().includes(' ') ? name.slice(0, at).trim() : name
}

function companyIn(text: string, title: string | undefined, behind: string): string | null {
  const flat = text.replace(pairs, (pair) => pair.replaceAll(' ', 'ـ'))
  const named =
    flat.match(new RegExp(companyName, 'gu'))?.map((name) => beforeRole(beforeVerb(tidy(name.replaceAll('ـ', ' '))))) ??
    []
  // «رستوران ایتالیایی» says what kind, not which.
  const known = named.find((name) => {
    if (languageOf(name) === 'en') return true
    const [, ...own] = name.split(' ')
    return !title?.includes(name) && !own.every((word) => /ی$/.test(word) || kindsOfCompany.test(word))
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
