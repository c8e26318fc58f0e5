import { latinDigits } from '#backend/core/digits.ts'
import { type Fact, languageOf, type ReadCareer, textIn } from '../career-facts.ts'
import { isBusiness, isCraftsman } from './crafts.ts'
import { personInEnglish } from './latin-names.ts'
import { placeInEnglish } from './places-in-english.ts'
import { isClean, isTold, namesRole } from './position-names.ts'
import { isHome, readFact, roleIn, waiting } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

/**
 * Whatever is ticked has two signs: where it was told, and what it is called. An employer that nothing calls one waits
 * as a job that only wants its tick; a name or title with anything else in it shrinks to what is surely one.
 */
export function keepSure(career: ReadCareer, story: string): void {
  const typed = wordsOf(story)
  const { experiences } = career.sections
  for (const job of experiences) {
    const [role, company] = job.company ? [] : partedPost(textIn(job, 'role'))
    if (company) Object.assign(job, { role, company })
  }
  // «منشی دفتر وکالت آقای صابری»: a title, and where.
  const [post, place] = partedPost(career.professional_title)
  const isKnown = experiences.some(({ company }) => company && place?.startsWith(String(company)))
  if (place && (isKnown || experiences.length === 0)) {
    career.professional_title = post
    if (!isKnown) experiences.push(readFact({ role: post, company: place }))
  }
  for (const job of experiences) {
    if (job.status !== 'confirmed') continue
    const doubts = [
      ...(job.company && !isEmployer(job, typed) ? ['company'] : []),
      ...(job.role && (!isPost(textIn(job, 'role')) || isUnheard(job)) ? ['role'] : []),
    ]
    if (doubts.length > 0)
      Object.assign(job, waiting(job), { uncertain: [...new Set([...(job.uncertain ?? []), ...doubts])] })
  }
  // «اسمش الهه جعفری»
  career.display_name = career.display_name.replace(/^(?:اسم|نام)[مش]? /, '')
  const { display_name: name, professional_title: title } = career
  if (name && !isPerson(name, story)) {
    career.display_name = ''
    career.about.push(waiting(readFact({ name })))
  }
  if (title && !isPost(title)) {
    const post = postIn(title)
    const entries = experiences.map((job) => `${textIn(job, 'role')} ${textIn(job, 'company')}`).join()
    const rest = title.slice(post.length).replace(/^ (?:در )?/, '')
    career.professional_title = post
    if (!post || !entries.includes(rest)) career.about.push(waiting(readFact({ name: title })))
  }
}

const wordsOf = (text: string): string[] => text.replaceAll('‌', '').split(/[\s،,.؛:()/+–-]+/)

/** What stays of a word when spoken Persian is written: «خونه», «خانه». */
const soundsOf = (text: string): string =>
  latinDigits(text)
    .replace(/[\sاآأوؤیيئهةءًّ‌]/g, '')
    .replaceAll('ك', 'ک')

/** Ties a sentence together, and never a name: «سالن پریا در گیشا بعد», «ادمین اینستاگرام چند تا پیج». */
const loose =
  /(?:^| )(?:از|در|توی?|تا|تاکنون|را|که|چند|بعد|قبل|پیش|آخر|پایان|وسط|هم(?! افزا)|هر|نه|خودم|خودمان|سال|ساله|ماه|هفته‌?(?:ها)?|روزی|شب‌ها|صبح‌ها|عصرها|هزار|روبروی|کنار|جنب|نزدیک|اکنون|حالا|فقط|بیشتر|کلاً?|جمعاً?)(?: |$)| (?:و|بود|بوده|است|حاج|حاجی|شهید|سید|آقای|خانم|امام)$|\S نمایشگاه(?: |$)/

const otherPlaces =
  /^(?:ارکستر|انجمن|استخر|برج|بازرگانی|صنایع|صندوق|سیمان|لبنیات|هواپیمایی|حمل و نقل|لابراتوار|شبکه|رادیو|کانون|ارتش|اورژانس|کشتارگاه|نساجی|پیش‌دبستانی|جهاد|سرمایه‌گذاری|آموزش|ترخیص|توزیع برق|آب و فاضلاب|هیئت|هیات|بیمه|تجهیزات پزشکی|مسافربری|پروژه|سد|متروی?|بندر|پخش|روستای|فست ?‌?فود|پیتزا|بازار|تیم|گروه|مسجد|هلال‌احمر|پلیس|خانه|سرای|بنیاد|واحد|بخش|مزرعه|ویلای?|چاپ|تعویض روغنی|دبستان‌های|مدارس)(?: |$)/

function isEmployer(job: Fact, typed: readonly string[]): boolean {
  // «مرکز مشاوره آرامش در کرج»
  const name = textIn(job, 'company').replace(/ در (\S+)$/, (all, town) => (isHome(town) ? '' : all))
  if (languageOf(name) === 'en') return true
  if (loose.test(name) || !isClean(name) || holdsPost(name) || /^(?:کار|خانه|بازار|آزاد|خصوصی)$/.test(name))
    return false
  // «رستوران شاطر عباس», «شرکت مشاور پایش سبز»: their names only look like titles.
  const role = textIn(job, 'role')
  if (!name.includes(' ') && role.includes(' ') && roleIn(role) !== role && isWorkplace(name)) return false
  // «کارخانه لبنیات پاک کنترل کیفیت»
  if (/ کنترل کیفیت$/.test(name)) return false
  // «قلم چی» is no «قلم چه چیزی».
  const story = soundsOf(typed.join(''))
  if (!wordsOf(name).every((word) => story.includes(soundsOf(word)))) return false
  // «کابینت سازی مهر»
  const [first = '', second = ''] = name.split(' ')
  const [word = ''] = wordsOf(name)
  const isCalledSo =
    isWorkplace(name) ||
    isBusiness(first) ||
    isBusiness(`${first}‌${second}`) ||
    otherPlaces.test(name) ||
    placeInEnglish(name) !== undefined
  // «شرکت آسانبر البرز», «تو دیجی‌کالا»
  const isToldSo = typed.some(
    (other, at) =>
      other === word && (/^(?:در|توی?|واسه|برای)$/.test(typed[at - 1] ?? '') || isWorkplace(`${typed[at - 1]}`)),
  )
  return isCalledSo || isToldSo || (namesRole(textIn(job, 'role')) && Boolean(job.start))
}

/** «دفتر طراحی خط سوم کارآموز», «سالن دار شاندیز»: where does the title end? */
function holdsPost(place: string): boolean {
  const words = place.replace('مهندسین مشاور', 'مهندسین').split(' ')
  const last = words.at(-1)!
  return (
    (words.length > 2 && !/^(?:دکتر|مهندس|استاد|معلم|کارگر)$/.test(last) && !isHome(last) && isCraftsman(last)) ||
    / (?:دار|کار|زن|دوز|پز|کش|بند|شور|باف)(?: |$)/.test(words.slice(0, 2).join(' '))
  )
}

/** «کمک مربی مهدکودک غنچه» in two. */
function partedPost(title: string): [string, string?] {
  const words = title.split(' ')
  const at = words.findIndex((_, at) => at > 0 && at < words.length - 1 && isWorkplace(words.slice(at).join(' ')))
  const [post, place] = [words.slice(0, at).join(' ').replace(/ در$/, ''), words.slice(at).join(' ')]
  const isParted =
    at > 0 &&
    namesRole(post) &&
    !/^(?:مدیر|مسئول|رئیس|سرپرست|متصدی|معاون|کارشناس)$| و$/.test(post) &&
    !/^\S+ و |^(?:مرکز|انبار) | (?:بازنشسته|سابق)$/.test(place) &&
    !holdsPost(place)
  return isParted ? [post, place] : [title]
}

/** «آشپز», «کارشناس فروش»: nothing but what somebody is called at work. */
const isPost = (name: string): boolean =>
  languageOf(name) === 'en' ||
  (!loose.test(name) &&
    !isWorkplace(name) &&
    !otherPlaces.test(name) &&
    // «مترو تهران تکنسین برق», but «پایش هوا، مشاور بهکارآب»
    (namesRole(name) || name.includes('،') || /^همکار /.test(name) || roleIn(name) === undefined) &&
    // «آبدارچی شرکت»
    !/(?<!مدیر|رئیس|معاون) شرکت$| [–-] /.test(name) &&
    !isTold(name))

/** «آبفا همدان شرکتی»: what names no post may be the employer. */
const isUnheard = ({ role, company }: Fact): boolean => {
  const name = String(role)
  return !company && !name.includes('،') && !namesRole(name) && !isBusiness(name.split(' ')[0]!)
}

/** The longest part that is one. */
function postIn(title: string): string {
  const words = title.split(' ')
  const parts = words.map((_, at) => words.slice(0, words.length - at).join(' '))
  return parts.find((part) => isPost(part) && namesRole(part) && !/ (?:یک|این|آن|و)$/.test(part)) ?? ''
}

const honorifics = /^(?:(?:دکتر|مهندس|استاد|حاج|حاجی|سیده?|سرهنگ|خانم|آقای?) )+/

/** «مریم حسنی», but not «مریم حسنی ده سال»: known names alone, or whatever stands where people give theirs. */
function isPerson(name: string, story: string): boolean {
  if (languageOf(name) === 'en') return true
  const words = name.replace(honorifics, '').split(' ')
  if (words.length > 4 || loose.test(name) || /[^\p{L}‌. ]/u.test(name)) return false
  if (personInEnglish(words.join(' ')) !== undefined) return true
  const typed = words.map((word) => word.replaceAll('‌', '[\\s‌]?')).join('[\\s‌]+')
  const before = '^|[^\\p{L}\\s]|\\n|(?<!\\p{L})(?:اسم[مش]?|نام[مش]?|من|خانم|آقای?|دکتر|مهندس|استاد|حاج|سیده?)'
  const behind = new RegExp(`(?:${before})\\s*${typed}(?!\\p{L})(.*)`, 'u').exec(
    story.replaceAll('ي', 'ی').replaceAll('ك', 'ک'),
  )?.[1]
  const next = behind?.trim().split(/[\s،,.]/)[0]
  return next !== undefined && (!/^\p{L}/u.test(next) || /^(?:هستم|از|اهل|ساکن|متولد)$/.test(next) || isHome(next))
}
