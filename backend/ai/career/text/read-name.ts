import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { cityIn, roleIn, tidy } from './read-parts.ts'

const introduction =
  /^(?:(?:نام(?: و نام خانوادگی)?(?: من)?|اسمم|اسم من|اسم|my name is|name|I am|I['’]m)\s*:?\s+|(?:من|بنده|اینجانب) )?(?:(?:خانم|آقای|سرکار خانم|جناب آقای) (?=\S+ \S))?/iu
const end =
  /^(?:هستم|ام|است|هست|متولد|ساکن|اهل|فرزند|از|دارای|بازنشسته|فارغ\S*|دانش‌?آموخته|دانشجو\S*|لیسانس|فوق|فوق‌\S+|کارشناسی|کاردانی|دیپلم|متأهل|متاهل|مجرد|[\d۰-۹]\S*)[،,]?$/

/** «سارا محمدی» of «من سارا محمدی هستم، …», and what follows. Nothing where no name surely ends. */
export function nameIn(clause: string): { name: string; rest: string } | undefined {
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
  if (!isIntroduced && !givenNames.has(first?.replace(/[،,]$/, '') ?? '')) return undefined
  // «اینجانب مهدی کارگر، …»
  const isFormal = /اینجانب/.test(before) && /[،,]$/.test(words[1] ?? '')
  const length = isFormal
    ? 2
    : words.findIndex(
        (word, at) =>
          at > 0 &&
          (end.test(word) ||
            (at > 1 && cityIn(word) === word) ||
            /[،,]$/.test(words[at - 1]!) ||
            begins(words.slice(at))),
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
    name.every((word) => /^[\p{L}‌.]+[،,]?$/u.test(word) && (givenNames.has(word) || !isVerb(word) || word === 'کردی'))
  // «پیام نور» is a university.
  if (!isName || said.startsWith('پیام نور') || (!isFormal && roleIn(name.join(' ').replace(/^(?:مهندس|استاد) /, ''))))
    return undefined
  const rest = words.slice(name.length).join(' ')
  // «رضا محمدی‌ام»
  return {
    name: tidy(name.join(' ')).replace(/‌ام$/, ''),
    rest: tidy(rest.replace(/^(?:هستم|ام|است|هست)(?=[،,]? |[،,]?$)/, '')),
  }
}

/** What somebody is, right behind their name. */
const begins = (words: readonly string[]): boolean => {
  const text = words.join(' ')
  const role = roleIn(text)
  return role !== undefined && text.startsWith(role)
}

/** «زهره کیانی», but «مینا کاری» */
export const isFullName = (name: string): boolean =>
  /^\S+ \S{2,}(?:ی|یان|زاده|پور|نژاد|نیا|فر|راد|لو|وند)$/.test(name) && !/(?:کار|دوز|ساز|باف|فروش|سنتی)ی$/.test(name)
