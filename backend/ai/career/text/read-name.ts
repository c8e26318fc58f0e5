import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isCraftsman } from './crafts.ts'
import { isFamilyName } from './latin-names.ts'
import { cityIn, isHome, roleIn, tidy } from './read-parts.ts'
import { findDegrees, findSkills, workplaces } from './vocabulary.ts'

const introduction =
  /^(?:(?:نامم|نام(?: و نام خانوادگی)?(?: من)?|اسم اصلی\S*|اسمم|اسم من|اسم|my name is|name|I am|I['’]m)\s*:?\s+|(?:من|بنده|اینجانب) )?(?:(?:خانم|آقای|سرکار خانم|جناب آقای) (?=\S+ \S))?/iu
const end =
  /^(?:هستم|ام|است|هست|ست|متولد|ساکن|اهل|فرزند|از|دارای|بازنشسته|فارغ\S*|دانش‌?آموخته|دانشجو\S*|لیسانس|فوق|فوق‌\S+|کارشناسی|کاردانی|دیپلم|متأهل|متاهل|مجرد|در|با|برای|حدود|اکنون|الان|شغلم|کارم|سنم|دفتر|مطب|تلفن|شماره\S*|آدرس|موبایل|[\d۰-۹]\S*)[،,]?$/

/** «سارا محمدی» of «من سارا محمدی هستم، …», and what follows. Nothing where no name surely ends. */
export function nameIn(clause: string): { name: string; rest: string } | undefined {
  // «ایمان کشاورز»
  if (tradeName.test(clause) && givenNames.has(clause.split(' ')[0]!)) return { name: clause, rest: '' }
  const said = clause.replace(introduction, '').replace(/ (?=الله(?: |$))/, '‌')
  const words = said.split(' ')
  const before = clause.slice(0, clause.length - said.length)
  // «خانم سادات حسینی هستم»
  const isIntroduced = /نام|اسم|name/i.test(before) || (/خانم|آقای/.test(before) && /^\S+ \S+ هستم/.test(said))
  const first = words[/^(?:سیده?|دکتر|مهندس|حاج|استاد|مش|اوستا)$/.test(words[0]!) ? 1 : 0]
  // "Sara Ahmadi, accountant"
  const [, english, behind = ''] = /^([A-Z][a-z]+(?: [A-Z][a-z]+){1,2})(?:, (.+))?$/.exec(said) ?? []
  const [only] = /^[A-Z][a-z]+$/.exec(said) ?? []
  if (only && /^(?:my name is|I am|I['’]m) $/i.test(before)) return { name: only, rest: '' }
  if (english && !roleIn(english) && (behind === '' || roleIn(behind))) return { name: english, rest: behind }
  const given = first?.replace(/[،,]$/, '') ?? ''
  // «ماشا الله رشیدی»
  const isGiven =
    givenNames.has(given) || givenNames.has(given.replaceAll('‌', '')) || /^عبدال\S{3}|^\S{2,}‌الله$/.test(given)
  if (!isIntroduced && !isGiven) return undefined
  // «اینجانب مهدی کارگر، …», «نام: مهدی کارگر»
  const isFormal =
    (/اینجانب/.test(before) && /[،,]$/.test(words[1] ?? '')) || (/:/.test(before) && isGiven && words.length === 2)
  const length = isFormal
    ? 2
    : words.findIndex(
        (word, at) =>
          at > 0 &&
          (end.test(word) || (at > 1 && isHome(word)) || /[،,]$/.test(words[at - 1]!) || begins(words.slice(at))),
      )
  const name = words.slice(0, length < 0 ? undefined : length)
  // «اسمم نگار صادقیه», «اسمم رضاست»
  const last = name.at(-1)!
  const bareLast = last.replace(/[،,]$/, '')
  if (isIntroduced && !givenNames.has(bareLast)) {
    const isGiven = givenNames.has(bareLast.replace(/ه$/, ''))
    name.splice(-1, 1, bareLast.replace(isGiven ? /ه$/ : /(?<=ی|یان|پور|نژاد|نیا)ه$|(?<=ا)ست$/, ''))
  }
  const isName =
    name.length <= 4 &&
    !name.includes('و') &&
    name.every(
      (word) =>
        /^[\p{L}‌.]+[،,]?$/u.test(word) &&
        (givenNames.has(word) || isFamilyName(word) || !isVerb(word) || word === 'کردی'),
    )
  // «مهندس کشاورزی» is what somebody is.
  if (name.length === 2 && name[0] === 'مهندس' && fieldOfEngineers.test(name[1]!)) return undefined
  // «پیام نور» is a university.
  if (!isName || said.startsWith('پیام نور') || (!isFormal && roleIn(name.join(' ').replace(/^(?:مهندس|استاد) /, ''))))
    return undefined
  const rest = words.slice(name.length).join(' ')
  // «پروانه‌ام را سال ۹۳ گرفتم»
  if (/^را(?: |$)/.test(rest)) return undefined
  // «رضا محمدی‌ام»
  return {
    name: tidy(name.join(' ')).replace(/‌ام$/, ''),
    rest: tidy(rest.replace(/^(?:هستم|ام|است|هست|ست)(?=[،,]? |[،,]?$)/, '')),
  }
}

const fieldOfEngineers =
  /^(?:کشاورزی|عمران|برق|مکانیک|صنایع|شیمی|کامپیوتر|نرم|نرم‌افزار|معدن|نفت|پلیمر|مواد|معمار|معماری|ناظر|فروش|طراح|پزشکی|شبکه|پروژه)$/

/** What somebody is, right behind their name. */
const begins = (words: readonly string[]): boolean => {
  const text = words.join(' ')
  const role = roleIn(text)
  return role !== undefined && text.startsWith(role)
}

const honorific = /^(?:سرهنگ|سرگرد|سروان|ستوان|سرتیپ|حاج|حاجی|سیده?|دکتر|مهندس|استاد|بازنشسته|آقای|خانم)$/

/** Not a word that people use for anything else. */
const isOnlyName = (word: string) =>
  givenNames.has(word) ||
  // «محمدی»
  givenNames.has(word.replace(/ی$/, '')) ||
  isFamilyName(word) ||
  isSurname.test(word) ||
  (everydayRank(word) === undefined && !isCraftsman(word))

/** «نظم کاریم عالیه», though «عالیه» and «آزاده» are names too */
export const isPraise = (first: string, last: string): boolean =>
  !givenNames.has(first) && last.endsWith('ه') && isAdjective(last.slice(0, -1))

/** «صفر علی نژاد», «سرهنگ بازنشسته ناصر کرمی», «عطیه موحد، قزوین»: where people sign. */
export function signatureIn(said: string): string | undefined {
  const [text = '', home] = said.split(/[،,] /)
  const words = text.split(' ')
  // «الهه کشاورز»
  if (tradeName.test(said) && givenNames.has(words[0]!)) return said
  const name = words.slice(words.findIndex((word) => !honorific.test(word)))
  // «دکتر کسری بامداد»
  const isTitled = name.length < words.length && /^(?:دکتر|مهندس|سرهنگ|استاد|حاج|سید)$/.test(words[0]!)
  const isName =
    (!home || isHome(home)) &&
    !name.slice(1).some(isHome) &&
    !(name.length > 1 && isPraise(name[0]!, name.at(-1)!)) &&
    (name.length === 2 || name.length === 3 || (name.length === 1 && isOnlyName(name[0]!) && !roleIn(said))) &&
    name.every(
      (word) =>
        /^[\p{Script=Arabic}‌]{2,}$/u.test(word) &&
        !/^(?:از|اهل|ساکن|در|به|با|مت[اأ]هلم|مجردم)$/.test(word) &&
        (givenNames.has(word) || isFamilyName(word) || !isVerb(word) || isSurname.test(name.at(-1)!)),
    ) &&
    (isTitled ||
      name.every(isOnlyName) ||
      // «مهدیس نوری»
      (isFullName(name.join(' ')) && !isNoun(name[0]!) && !isAdjective(name[0]!) && !isCraftsman(name[0]!)) ||
      (name.some((word) => givenNames.has(word)) && isOnlyName(name.at(-1)!))) &&
    roleIn(name.join(' ')) === undefined &&
    cityIn(name.slice(1).join(' ')) === undefined &&
    findSkills(text).length === 0 &&
    findDegrees(text).length === 0 &&
    !new RegExp(`(?:^| )(?:${workplaces})(?: |$)`, 'u').test(text)
  return isName ? [...words.filter((word) => word === 'دکتر'), ...name].join(' ') : undefined
}

const tradeName = /^\S+ (?:کشاورز|نجار|خباز|عطار|زرگر|صراف|حداد|معمار|آهنگر|چوپان|ملاح|کارگر)$/

/** Nothing else ends so. */
export const isSurname = /^\S{3,}(?:پناه|منش|خواه|پور|زاده|نژاد|نیا|یان|فر|فرد|وند)$/

/** «زهره کیانی», but «مینا کاری» */
export const isFullName = (name: string): boolean =>
  /^\S+ \S{2,}(?:ی|یان|زاده|پور|نژاد|نیا|فر|راد|لو|وند)$/.test(name) && !/(?:کار|دوز|ساز|باف|فروش|سنتی)ی$/.test(name)
